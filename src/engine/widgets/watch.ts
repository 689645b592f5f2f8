/** The same record, but every change of a value calls `changed`. */
export function watch<T extends object>(values: T, changed: () => void): T {
  return new Proxy(values, {
    set(target, key, value) {
      const before = Reflect.get(target, key);
      Reflect.set(target, key, value);
      if (before !== value) changed();
      return true;
    },
  });
}
