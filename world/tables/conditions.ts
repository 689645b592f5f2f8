import { conditionKind } from '../../src/shell/constants/conditionKind';
import type { Requirement } from './rows';

export type ConditionKind = keyof typeof conditionKind;

/** "From level 20 on" is `needs('level', 20)`. */
export const needs = (
  name: ConditionKind,
  value: number,
  details: Readonly<Record<number, number>> = {},
): Requirement => [conditionKind[name], value, details];

/** Days since the server opened, both included. */
export const onServerDays = (first: number, last: number): Requirement[] => [
  needs('fromServerDay', first),
  needs('untilServerDay', last),
];
