import { formatText } from '#engine';
import { pushOnce, removeFrom } from './lists';
import { racetrue } from './racetrue';
import { range } from './range';
import { addToDate, getDaysBetween, subtractDates, trimTime } from './time/dateMath';
import { serverTime } from './time/serverTime';

/**
 * Gives built-in types the operations that publisher scripts and the page's console expect of them. The
 * game's own code imports the functions.
 */
export function installBuiltinExtensions(): void {
  if (!('format' in String.prototype)) install(String.prototype, { format: asMethod(format) });
  install(Date.prototype, {
    add: asMethod(addToDate),
    sub: asMethod(subtractDates),
    trimTime: asMethod(trimTime),
    getDaysBetween: asMethod(getDaysBetween),
    clone: asMethod((date: Date) => new Date(date)),
  });
  install(Array.prototype, { remove: asMethod(removeFrom), pushOnce: asMethod(pushOnce) });
  install(Date, { serverTime });
  install(Math, { range });
  install(Promise, { racetrue });
}

/** The values are the arguments, or one list or record that holds them. */
function format(text: string, ...args: unknown[]): string {
  const [first] = args;
  return formatText(text, typeof first === 'object' && first !== null ? { ...first } : args);
}

/** What is installed stays hidden when somebody walks the keys of a list or a record. */
function install(target: object, operations: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(operations)) {
    Object.defineProperty(target, name, { value, enumerable: false, configurable: true, writable: true });
  }
}

/** Turns a function of a value into a method of it. */
function asMethod<Self, Rest extends unknown[], Result>(run: (self: Self, ...rest: Rest) => Result) {
  return function (this: Self, ...rest: Rest): Result {
    return run(this, ...rest);
  };
}
