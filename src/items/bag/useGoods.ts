import type { pb } from '#pb';
import { ReceiveRewardsDlg } from '../../base/results/ReceiveRewardsDlg';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';

/** Takes over what blessing oil has made of the weapon's luck. */
export function applyBlessing({ lucky }: Pick<pb.GiftUseAck, 'lucky'>): void {
  const { me } = gameGlobal.manager.player;
  if (lucky <= me.equipLucky) {
    queueMessage('使用祝福油，武器幸运值未发生变化');
    return;
  }
  me.equipLucky = lucky;
  queueMessage(`使用祝福油，武器幸运值变为+${lucky}`);
}

/** Shows what lay in the gift that was opened last. */
export function showGiftContents(giftId: number): void {
  const items = gameGlobal.manager.bag.getGiftPackageOpenItems(giftId);
  const rewards = items.map((item) => ({ ...item, index: 0 }));
  void ui.popup(ReceiveRewardsDlg, { params: [rewards] });
}
