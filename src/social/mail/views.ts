/*
 * Gathers the mail views, dialogs and cells alike, in one record and merges their names into the
 * global `ViewClasses` type.
 */
import { MailDetailDlg, MailItemCellView } from './MailDetailDlg';
import { MailDlg } from './MailDlg';
import { MailListCellView } from './MailListCellView';
import { MailListView } from './MailListView';

export const views = { MailDetailDlg, MailDlg, MailItemCellView, MailListCellView, MailListView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
