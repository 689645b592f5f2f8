import { BaseDialog } from '../base/BaseDialog';

/** Keeps a pop-up out of sight as long as the one that it leads to is open; `opened` is what opening that has answered. */
export async function hideWhileOpen(dialog: BaseDialog, opened: Promise<unknown>): Promise<void> {
  const next = await opened.catch(() => null);
  if (dialog.destroyed || !(next instanceof BaseDialog) || next.destroyed) return;
  dialog.visible = false;
  await next.wait();
  if (!dialog.destroyed) dialog.visible = true;
}
