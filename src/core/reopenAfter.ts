import { BaseDialog } from '../base/BaseDialog';
import { gameGlobal } from '../shell/gameGlobal';
import { ui } from '../shell/ui';

/**
 * Opens a screen again once the dialog that it has led to is closed, unless the player is elsewhere by then.
 * `opened` is what opening that dialog, or following a link, has answered.
 */
export async function reopenAfter(opened: Promise<unknown>, reopen: () => unknown): Promise<void> {
  const battle = gameGlobal.curBattle;
  const dialog = await opened.catch(() => null);
  if (!(dialog instanceof BaseDialog)) return;
  await dialog.wait();
  if (gameGlobal.curBattle === battle && ui.isAtHome) reopen();
}
