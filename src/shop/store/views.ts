/*
 * Gathers the store's view classes by name and adds them to the global ViewClasses type.
 */
import { GoodsItemCellView } from './GoodsItemCellView';
import { StoreDlg } from './StoreDlg';
import { StoreShoppingDlg } from './StoreShoppingDlg';
import { StoreView } from './StoreView';

export const views = { GoodsItemCellView, StoreDlg, StoreShoppingDlg, StoreView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
