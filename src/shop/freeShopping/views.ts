/*
 * Gathers the page, its dialog and both cells by name, and adds these names to the global
 * `ViewClasses` type.
 */
import { FreeShoppingCellView, FreeShoppingDayRewardCellView } from './cells';
import { FreeShoppingDlg } from './FreeShoppingDlg';
import { FreeShoppingView } from './FreeShoppingView';

export const views = {
  FreeShoppingCellView,
  FreeShoppingDayRewardCellView,
  FreeShoppingDlg,
  FreeShoppingView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
