import type { ConditionValue } from './ConditionValue';

export function createClientConditions(): ConditionValue[] {
  return [];
}
