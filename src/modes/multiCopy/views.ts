/*
 * Gathers the mode's two view classes and adds their types to the global ViewClasses.
 */
import { CopyItemCellView } from './CopyItemCellView';
import { MultiCopyDlg } from './MultiCopyDlg';

export const views = { CopyItemCellView, MultiCopyDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
