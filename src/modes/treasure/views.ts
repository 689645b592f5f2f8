/*
 * Gathers the treasure dialogs and adds them to the global `ViewClasses` type.
 */
import { EnterTreasureHuntDlg } from './EnterTreasureHuntDlg';
import { TreasureHuntDlg } from './TreasureHuntDlg';

export const views = { EnterTreasureHuntDlg, TreasureHuntDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
