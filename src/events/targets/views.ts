/*
 * Collects the target row's view class and adds it to the global ViewClasses type.
 */
import { TargetRowView } from './TargetRowView';

export const views = { TargetRowView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
