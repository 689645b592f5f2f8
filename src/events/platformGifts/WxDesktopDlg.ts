import { gameConf } from '#data';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { claim } from '../../core/claim';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitListWidth } from '../../shell/listLayout';
import { platformSdk } from '../../shell/platform/platformSdk';
import { parseItemPairs } from '../../shell/text/parseLists';
import { GiftMark } from './PlatformManager';

const iconSize = 96;

/** A gift for those who enter from the chat platform's desktop. */
export class WxDesktopDlg extends BaseDialog {
  declare lstReward: List;

  protected override onCreate(): void {
    const gift = parseItemPairs(String(gameConf.wxMiniAddRewardGift));
    const rewards = gift.map(({ idx, count }) => ({ key: idx, value: count }));
    fitListWidth(rewards, this.lstReward, iconSize);
    this.lstReward.data = rewards;
  }

  protected async onBtnGetClick(): Promise<void> {
    if (!platformSdk.isWxDesktopEnter()) return;
    const answer = await claim(new pb.OnceMarkReq({ markType: GiftMark.DESKTOP }), {
      kind: `gift ${GiftMark.DESKTOP}`,
      show: 'dialog',
      take: () => {
        gameGlobal.manager.player.me.wxMiniAddReward = 1;
      },
    });
    if (!answer) return;
    eventBus.event(GameEvent.ONCE_MARK_REWARD_GETED, answer.markType);
    if (!this.destroyed) this.close();
  }
}
