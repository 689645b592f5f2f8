import type { Stack } from './player';

/** Settings write prices and goods as text: "item,count", or several of them with semicolons between. */
export const stacksIn = (text: string | number): Stack[] =>
  String(text)
    .split(';')
    .map((stack) => stack.split(',').map(Number) as [number, number]);
