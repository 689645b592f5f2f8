import type { UIComponent } from '#engine';
import { BaseDialog } from '../base/BaseDialog';
import { ui } from '../shell/ui';

/** Keeps something out of sight as long as the dialog that it leads to is open; `opened` is what opening that has answered. */
export async function hideWhileOpen(view: UIComponent, opened: Promise<unknown>): Promise<void> {
  const next = await opened.catch(() => null);
  if (view.destroyed || !(next instanceof BaseDialog) || next.destroyed) return;
  setAside(view, true);
  await next.wait();
  if (!view.destroyed) setAside(view, false);
}

function setAside(view: UIComponent, aside: boolean): void {
  if (view instanceof BaseDialog) ui.manager.setAside(view, aside);
  else view.visible = !aside;
}
