import { gameConf } from '#data';
import type { Label } from '#engine';
import { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { showInMiddle } from '../../shell/listLayout';
import { parseItemInfos } from '../../shell/text/parseItemInfos';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import { shareGame } from './shareGame';

/** A few shares a day are rewarded, with a pause after each reward. */
export class WxShareView extends View {
  declare lstReward: List;
  declare lblLeft: Label;
  declare btnShare: Button;
  declare lblPause: Label;

  private isPickup = false;
  /** The server has not heard of it yet: sharing leads out of the game, and the connection may be lost on the way back. */
  private hasShared = false;
  /** In ms of server time. */
  private pauseEnd = 0;

  private get isCooling(): boolean {
    return this.pauseEnd > serverTime();
  }

  protected override onCreate(): void {
    showInMiddle(this.lstReward, parseItemInfos(String(gameConf.wxShareRewardGift)));
    keepFresh(this, () => this.load());
  }

  private async load(): Promise<void> {
    const isShare = this.hasShared;
    const request = new pb.UserWxShareLoadReq({ isShare });
    const answer = await netService.sendAndWait(request).catch(() => null);
    if (!answer || this.destroyed) return; // the request has told the player
    if (isShare) this.hasShared = false;
    const times = Number(gameConf.wxShareDayTimes);
    this.lblLeft.text = `今日剩余分享次数：${Math.max(0, times - answer.dayTimes)}/${times}`;
    this.isPickup = answer.isPickup;
    this.rest(answer.lastPickupTimeUnix);
  }

  /** Since the last reward, in seconds. */
  private rest(since: number): void {
    this.pauseEnd = (since + Number(gameConf.wxShareDayCD)) * MS_PER_SECOND;
    this.showButton();
  }

  private showButton(): void {
    const { isCooling, isPickup } = this;
    this.lblPause.visible = isCooling;
    this.btnShare.image = isCooling ? '' : `wxshare/${isPickup ? 'img_lingjiang' : 'img_fenxiang'}.png`;
    this.btnShare.badge = !isCooling && isPickup;
    if (isCooling)
      this.startCountdown(this.lblPause, this.pauseEnd, { format: 'MM:ss', end: this.showButton });
  }

  protected async onBtnShareClick(): Promise<void> {
    if (this.isCooling) return;
    if (!this.isPickup) {
      if (!(await shareGame()) || this.destroyed) return;
      this.hasShared = true;
      await this.load();
      return;
    }
    const answer = await claim(new pb.UserWxSharePickupRewardReq(), { show: 'dialog' });
    if (!answer || this.destroyed) return;
    this.isPickup = false;
    this.rest(Math.ceil(serverTime() / MS_PER_SECOND));
  }
}
