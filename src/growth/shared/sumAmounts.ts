/*
 * Adds up and converts property amounts keyed by property id, returning new records.
 */
import type { Amounts } from '../../items/props/propTexts';
import { sumProps } from '../../shell/records';

/** Several sets of properties as one. */
export const sumAmounts = (sets: readonly Amounts[]): Record<number, number> =>
  Object.fromEntries(sumProps(sets).map(({ index, value }) => [index, value]));

/**
 * The ids stay as they are: doubling { 3: 10 } gives { 3: 20 }.
 */
export const mapAmounts = (amounts: Amounts, change: (amount: number) => number): Record<number, number> =>
  Object.fromEntries(Object.entries(amounts).map(([id, amount]) => [id, change(amount)]));
