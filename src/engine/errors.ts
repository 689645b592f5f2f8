let reporter: (error: unknown) => void = (error) => console.error(error);

/** Where errors of listeners, timers and deferred calls go (console by default). */
export function setErrorReporter(report: (error: unknown) => void): void {
  reporter = report;
}

export function reportError(error: unknown): void {
  reporter(error);
}
