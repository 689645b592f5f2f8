/*
 * Shows the gift of the day, how much has been recharged, and either a way to recharge or a button
 * to claim. The gift is picked once, when the dialog is constructed, and its pictures and rewards
 * are drawn from it in `onCreate`. The changing part goes through `showState`, which waits for the
 * manager's data and is run again after a recharge or a reconnection. At the end of the server's
 * day the countdown closes the dialog.
 */
import type { Data } from '#data';
import { callLater, type Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { closeAsOver } from '../../core/activity/closeAsOver';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitRepeatListWidth } from '../../shell/listLayout';
import { queueMessage } from '../../shell/messages';
import { succeeds } from '../../shell/succeeds';
import { serverTime } from '../../shell/time/serverTime';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { dayOfGift } from './SevenRechargeManager';

/**
 * Width of one reward icon, the same as the list's height in the layout; `fitRepeatListWidth` is
 * given it to size the list.
 */
const iconSize = 96;

/** Today's gift for who recharges enough today. */
export class SevenRechargeDlg extends BaseDialog {
  override _modelEvents = [GameEvent.ON_RECHARGE_SUCCESS, GameEvent.NET_RECONNECTED];
  declare imgTitle: ImageView;
  declare imgGiftIcon: ImageView;
  declare lblTime: Label;
  declare lblNeed: Label;
  declare lblCurValue: Label;
  declare lstReward: List;
  declare btnGet: Button;
  declare btnCharge: Button;

  /**
   * The default is worked out anew for each dialog; it is null when no gift's conditions are met
   * now.
   */
  constructor(private readonly gift = gameGlobal.manager.sevenRecharge.getCurOpenSevenData()) {
    super();
  }

  protected override onCreate(): void {
    const { gift } = this;
    if (!gift) {
      // Without a gift there is nothing to draw. The close is put off, so that it doesn't run in
      // the middle of `onCreate`.
      callLater(this, this.close);
      return;
    }
    this.startCountdown(this.lblTime, TimeUtil.getDayEndTime(serverTime()), {
      format: '倒计时：HH:MM:ss',
      end: () => closeAsOver(this),
    });
    this.showGift(gift);
    void this.showState();
  }

  /** The total of the day has changed with it. */
  onRechargeSuccess(): void {
    void this.showState();
  }

  onNetReconnected(): void {
    void this.showState();
  }

  protected async onBtnGetClick(): Promise<void> {
    const { sevenRecharge } = gameGlobal.manager;
    // `checkBadge` is true when the gift can be taken and has not been. A refused or failed claim
    // leaves the dialog open, so the player can try again.
    if (!sevenRecharge.checkBadge()) queueMessage('未满足领取条件');
    else if ((await sevenRecharge.reqGetReward()) && !this.destroyed) this.close();
  }

  protected onBtnChargeClick(): void {
    gameGlobal.manager.link.goToRecharge();
    this.close();
  }

  private showGift(gift: Data.SevenDayFirstPay): void {
    // Day number in the picture names; a gift without an `untilServerDay` condition uses day 2.
    const day = dayOfGift(gift);
    this.imgTitle.skin = `sevenRecharge/img_title${day}.d.png`;
    this.imgGiftIcon.skin = `sevenRecharge/img_day${day}.d.png`;
    this.lblNeed.text = `今日累计充值${gift.payCondition}元即可领取`;
    this.lstReward.data = gift.reward;
    fitRepeatListWidth(gift.reward, this.lstReward, iconSize);
  }

  /**
   * Both buttons start hidden and stay so until the data is there. Short of the amount, the claim
   * button is gray and the recharge button shows; with enough, the claim button has a badge and
   * stands alone; once the gift is taken, both are gone.
   */
  private async showState(): Promise<void> {
    const { sevenRecharge } = gameGlobal.manager;
    const isLoaded = await succeeds(sevenRecharge.prepareData(false));
    if (!isLoaded || this.destroyed) return; // what is unknown can't be taken
    const { todayRecharge, hasGot, canTake } = sevenRecharge;
    this.lblCurValue.text = `已充值：${todayRecharge}元`;
    this.btnGet.visible = !hasGot;
    this.btnGet.badge = canTake && !hasGot;
    this.btnGet.gray = !canTake; // it still tells why
    this.btnCharge.visible = !canTake && !hasGot;
  }
}
