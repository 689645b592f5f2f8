/*
 * Collects this folder's view and adds it to the global ViewClasses type.
 */
import { ConditionProcessView } from './ConditionProcessView';

export const views = { ConditionProcessView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
