/*
 * Exposes the bounty dialog by name and types it in ViewClasses.
 */
import { TaskHuntDlg } from './TaskHuntDlg';

export const views = { TaskHuntDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
