let source: (() => number) | null = null;

/** Epoch milliseconds of the device; tests replace the source with `setClock`. */
export function now(): number {
  return source ? source() : Date.now();
}

export function setClock(replacement: (() => number) | null): void {
  source = replacement;
}
