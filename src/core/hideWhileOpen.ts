import type { UIComponent } from '#engine';
import { BaseDialog } from '../base/BaseDialog';

/** Keeps something out of sight as long as the dialog that it leads to is open; `opened` is what opening that has answered. */
export async function hideWhileOpen(view: UIComponent, opened: Promise<unknown>): Promise<void> {
  const next = await opened.catch(() => null);
  if (view.destroyed || !(next instanceof BaseDialog) || next.destroyed) return;
  view.visible = false;
  await next.wait();
  if (!view.destroyed) view.visible = true;
}
