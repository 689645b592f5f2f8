/*
 * Gathers the reincarnation views by class name and adds their types to the global ViewClasses
 * interface.
 */
import { ReincarnationConfirmDlg } from './ReincarnationConfirmDlg';
import { ReincarnationDlg } from './ReincarnationDlg';
import { ReincarnationCellView, ReincarnationView } from './ReincarnationView';

export const views = {
  ReincarnationCellView,
  ReincarnationConfirmDlg,
  ReincarnationDlg,
  ReincarnationView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
