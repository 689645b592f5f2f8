/*
 * Gathers the player dialogs and their cell in one record and merges their names into the global
 * `ViewClasses` type.
 */
import { OtherUserInfoDlg } from './OtherUserInfoDlg';
import { PlayerMoudelCombatCellView, ShowPlayerDetailsDlg } from './ShowPlayerDetailsDlg';

export const views = { OtherUserInfoDlg, PlayerMoudelCombatCellView, ShowPlayerDetailsDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
