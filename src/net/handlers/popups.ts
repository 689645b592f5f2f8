import { runtimeClasses } from '#engine';
import type { pb } from '#pb';
import type { BaseDialog } from '../../base/BaseDialog';
import type { DialogClass } from '../../base/UILayerManager';
import { getDropRewards } from '../../shell/dropRewards';
import { ui } from '../../shell/ui';

/** Opens a feature's dialog by its registered name; a click closes it. */
export function popup(name: string, params: unknown[]): void {
  const dialog = runtimeClasses.get(name);
  if (dialog) ui.popup(dialog as DialogClass<BaseDialog>, { params, closeOnClick: true });
}

export function popupRewards(goods: pb.Goods | undefined): void {
  popup('ReceiveRewardsDlg', [getDropRewards(goods)]);
}
