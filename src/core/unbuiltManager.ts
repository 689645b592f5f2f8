// biome-ignore lint/suspicious/noExplicitAny: its members are known once the manager is there
type AnyManager = any;

/**
 * Stands where a feature's manager is still missing: closed, without data, and deaf to calls.
 * `values` tells what others read from it; every other member is an operation that does nothing
 * (requests, named "req…", resolve with nothing).
 */
export function unbuiltManager(values: Record<string, unknown> = {}): new () => AnyManager {
  const members: Record<string, unknown> = { isUnbuilt: true, isOpen: false, isGetData: false, ...values };
  return class {
    constructor() {
      // biome-ignore lint/correctness/noConstructorReturn: the stand-in has to answer for every name
      return new Proxy(
        { ...members },
        {
          get: (target, name) => {
            if (typeof name === 'symbol' || name in target) return target[name as string];
            if (name === 'then') return undefined; // awaiting a manager must not hang
            return name.startsWith('req') ? resolveNothing : doNothing;
          },
        },
      );
    }
  };
}

function doNothing(): void {}

function resolveNothing(): Promise<void> {
  return Promise.resolve();
}

/** The feature is not there yet, so whatever is asked of its manager has no meaning. */
export function isUnbuilt(manager: unknown): boolean {
  return (manager as { isUnbuilt?: boolean }).isUnbuilt === true;
}
