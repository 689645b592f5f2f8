/*
 * Shows the items of a desktop gift in the middle of the list and claims them with one request
 * when the button is clicked. An answer marks the gift on the player, is told on the event bus and
 * closes the dialog.
 */
import { gameConf } from '#data';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { claim } from '../../core/claim';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { showInMiddle } from '../../shell/listLayout';
import { platformSdk } from '../../shell/platform/platformSdk';
import { parseItemInfos } from '../../shell/text/parseItemInfos';
import { GiftMark } from './GiftMark';

/** A gift for those who enter from the chat platform's desktop. */
export class WxDesktopDlg extends BaseDialog {
  declare lstReward: List;

  protected override onCreate(): void {
    showInMiddle(this.lstReward, parseItemInfos(String(gameConf.wxMiniAddRewardGift)));
  }

  protected async onBtnGetClick(): Promise<void> {
    // Unless the platform reports an entry from the desktop, the click ends here and no request
    // goes out.
    if (!platformSdk.isWxDesktopEnter()) return;
    const answer = await claim(new pb.OnceMarkReq({ markType: GiftMark.DESKTOP }), {
      kind: `gift ${GiftMark.DESKTOP}`,
      show: 'dialog',
      take: () => {
        gameGlobal.manager.player.me.wxMiniAddReward = 1;
      },
    });
    // Without an answer no event is sent, and the dialog stays open.
    if (!answer) return;
    eventBus.event(GameEvent.ONCE_MARK_REWARD_GETED, answer.markType);
    if (!this.destroyed) this.close();
  }
}
