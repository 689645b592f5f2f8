/*
 * Gathers the view classes of the bag and adds them to the global `ViewClasses` type.
 */
import { BagDlg } from './BagDlg';
import { BagItemCellView } from './BagItemCellView';
import { BagUseItemDlg } from './BagUseItemDlg';

export const views = { BagDlg, BagItemCellView, BagUseItemDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
