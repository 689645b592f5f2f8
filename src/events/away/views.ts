/*
 * Collects this folder's view classes and merges their types into the global ViewClasses.
 */
import { OfflineRewardView } from './OfflineRewardView';
import { RetrieveCellView } from './RetrieveCellView';

export const views = { OfflineRewardView, RetrieveCellView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
