import { findView } from '../../shell/findView';
import { ui } from '../../shell/ui';

/** The bets, beginning with that racer. They are open once at most. */
export function openBets(racer: number): void {
  const dialog = findView('TortoiseRaceBetDlg');
  if (dialog && !ui.isDialogOpen(dialog)) void ui.popup(dialog, { params: [racer] });
}
