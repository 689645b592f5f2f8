/*
 * Gathers the merchant's dialogs and their cell by class name and adds them to the global
 * ViewClasses type.
 */
import { StoreNpcDlg } from './StoreNpcDlg';
import { StoreNpcSaleDlg, StoreSelectedItemCellView } from './StoreNpcSaleDlg';
import { StoreSaleComfirmDlg } from './StoreSaleComfirmDlg';

export const views = { StoreNpcDlg, StoreNpcSaleDlg, StoreSaleComfirmDlg, StoreSelectedItemCellView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
