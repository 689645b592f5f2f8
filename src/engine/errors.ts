let reporter: (error: unknown) => void = (error) => console.error(error);

/** Where errors of listeners, timers and deferred calls go (console by default). */
export function setErrorReporter(report: (error: unknown) => void): void {
  reporter = report;
}

/** What ended because nobody wants it any more. */
export class Cancelled extends Error {}

/** Who closes a screen while it loads has done nothing wrong. */
export function reportError(error: unknown): void {
  if (error instanceof Error && error.cause instanceof Cancelled) return;
  reporter(error);
}
