import { ReincarnationConfirmDlg } from './ReincarnationConfirmDlg';
import { ReincarnationDlg } from './ReincarnationDlg';
import { ReincarnationView } from './ReincarnationView';

export const views = { ReincarnationConfirmDlg, ReincarnationDlg, ReincarnationView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
