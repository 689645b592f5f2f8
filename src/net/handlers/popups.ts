import type { pb } from '#pb';
import { getDropRewards } from '../../shell/dropRewards';
import { findView } from '../../shell/findView';
import { ui } from '../../shell/ui';
import type { ViewName } from '../../shell/ViewName';

/** Opens a feature's dialog by its registered name; a click closes it. */
export function popup(name: ViewName, params: unknown[]): void {
  const dialog = findView(name);
  if (dialog) ui.popup(dialog, { params, closeOnClick: true });
}

export function popupRewards(goods: pb.Goods | undefined): void {
  popup('ReceiveRewardsDlg', [getDropRewards(goods)]);
}
