/*
 * Gathers the view classes of the point shops by name and adds their types to the global
 * `ViewClasses`.
 */
import { ArtifactStoreDlg } from './ArtifactStoreDlg';
import { ArtifactStoreCellView, LotteryStoreCellView } from './LotteryStoreCellView';
import { LotteryStoreDlg } from './LotteryStoreDlg';
import { LotteryStoreView } from './LotteryStoreView';

export const views = {
  ArtifactStoreCellView,
  ArtifactStoreDlg,
  LotteryStoreCellView,
  LotteryStoreDlg,
  LotteryStoreView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
