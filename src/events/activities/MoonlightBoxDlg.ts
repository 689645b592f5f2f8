/*
 * Sells a box through a recharge and lets its buyer open it day by day. `refresh` fetches the
 * record and the price, stores both in the view, and then draws the days, the button and the
 * remaining time from them. Purchases, claims and loads lead back to `refresh`, so the display
 * follows the record and keeps no state of its own about what was opened.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { CommonBigTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { View } from '../../base/View';
import { ActivityKind } from '../../core/activity/ActivityKind';
import type { ActivityModel } from '../../core/activity/ActivityModel';
import { claimableMoonlightDay, isMoonlightOver } from '../../core/activity/moonlightDay';
import { openScreen } from '../../core/link/openScreen';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { TEXT_ACTIVITY_ENDED } from '../../shell/messages';
import type { KeyValue } from '../../shell/records';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_DAY, MS_PER_SECOND } from '../../shell/time/units';
import type { RechargeType } from '../../shop/pay/RechargeType';
import type { ActivityRecord } from './ActivityRecord';

/**
 * `RechargeType` is imported as a type only: the compiler checks the number against it, yet its
 * module is not loaded for this.
 */
const purchaseType: typeof RechargeType.MOONLIGHT_BOX = 16;
const badges = [201, 202];

export class MoonlightBoxDlg extends CommonBigTabbarDlg {
  protected override getTabData(): TabItem[] {
    return [
      {
        type: 1,
        view: MoonlightBoxView,
        title: 'common.d/title/img_xiyubaohe.png',
        image: 'tabbar.d/btn_xiyvbaohe.png',
        badge: 202,
      },
    ];
  }
}

interface BoxDay {
  rewards: KeyValue[];
  isTaken: boolean;
}

/** A box that is bought once and opened every day. */
export class MoonlightBoxView extends View {
  override _modelEvents = [
    GameEvent.ACTIVITY_CONDITION_CHANGED,
    GameEvent.AI_ACTIVITY_JOIN,
    GameEvent.AI_ACTIVITY_LOADED,
  ];

  declare lstDay: List;
  declare imgBox: ImageView;
  declare btnBuy: Button;
  declare lblTime: Label;

  /**
   * Undefined before the first refresh and null after a failed request; both count as not bought.
   */
  private record: ActivityRecord | null | undefined;
  private price: Data.RechargeCz | null = null;

  private get activity(): ActivityModel | undefined {
    return gameGlobal.manager.aiActivity.getActivityByType(ActivityKind.MOONLIGHT_BOX);
  }
  private get isBought(): boolean {
    return (this.record?.createTime ?? 0) > 0;
  }
  /**
   * Index of the day that can be opened now. The callers treat a negative number as nothing to
   * open, and -1 also stands for a missing record or activity.
   */
  private get today(): number {
    return this.record && this.activity ? claimableMoonlightDay(this.record, this.activity) : -1;
  }

  protected override onCreate(): void {
    void this.refresh();
  }

  onActivityConditionChanged(): void {
    this.onRecordChange();
  }
  onAiActivityJoin(): void {
    this.onRecordChange();
  }
  /** Every midnight, too. */
  onAiActivityLoaded(): void {
    void this.refresh();
  }
  /**
   * The badges are told first, as they need not wait for the requests that `refresh` makes.
   */
  private onRecordChange(): void {
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const { activity } = this;
    if (!activity) return;
    const [rechargeId = 0] = activity.getExValues<number[]>([]);
    // Fetched together to save waiting. A failed record request is turned into null, so the price
    // can still be shown.
    const [record, price] = await Promise.all([
      gameGlobal.manager.aiActivity.getMyActivity(activity.activityId).catch(() => null),
      Data.getRechargeCzAsync(rechargeId),
    ]);
    if (this.destroyed) return;
    // Both fields must be set before `showButton`, which reads them directly and through
    // `isBought` and `today`.
    this.record = record;
    this.price = price;
    // A day is taken if its index is a key of `derivatives`, whatever the value: with keys 0 and
    // 2, the first and third days are marked.
    this.lstDay.data = activity.getItems<Record<string, number>[][]>([]).map(
      (day, index): BoxDay => ({
        rewards: activity.changeItem(day),
        isTaken: index in (record?.derivatives ?? {}),
      }),
    );
    const isOver = record ? isMoonlightOver(record, activity) : false;
    this.showButton(isOver);
    // An end of 0 has always passed, so a box that is over shows the ended text even while the
    // activity itself runs on.
    this.showTimeLeft(isOver ? 0 : activity.endTime * MS_PER_SECOND);
  }

  /**
   * Before the purchase the button shows the price and the box is closed. Once bought, a `today`
   * of 3 gives an enabled button with a badge and a closed box; a `today` of -1 gives a disabled
   * one and an open box, with the label depending on `isOver`.
   */
  private showButton(isOver: boolean): void {
    const { btnBuy, isBought, today, price } = this;
    const rest = isOver ? '宝盒已到期' : '今日已开启';
    const isWaiting = today >= 0;
    // Without a price the button is hidden, even for a box already bought.
    btnBuy.visible = price !== null;
    btnBuy.label = isBought ? (isWaiting ? '开启宝盒' : rest) : `${price?.money ?? ''}元`;
    btnBuy.badge = isWaiting;
    btnBuy.disabled = isBought && !isWaiting;
    this.imgBox.skin = `moonlightBox/${isBought && !isWaiting ? 'img_baohedakai' : 'img_baoheguanbi'}.png`;
  }

  private showTimeLeft(endTime: number): void {
    const end = (): void => {
      this.lblTime.text = TEXT_ACTIVITY_ENDED;
    };
    if (endTime <= serverTime()) {
      // A countdown from an earlier refresh would otherwise write over the ended text.
      this.stopCountdown(this.lblTime);
      end();
      return;
    }
    // Chosen once for the whole countdown: 25 hours left include the day part, 23 hours do not.
    const days = endTime - serverTime() < MS_PER_DAY ? '' : 'D天';
    this.startCountdown(this.lblTime, endTime, { format: `${days}HH:MM:ss后结束`, end });
  }

  protected async onBtnBuyClick(): Promise<void> {
    const { activity, price, today } = this;
    const { aiActivity, recharge } = gameGlobal.manager;
    if (!activity) return;
    if (!this.isBought) {
      // Nothing is redrawn here after paying; the view follows when an event reports the changed
      // record.
      if (price) await recharge.pay(price.money, price.id, purchaseType, String(activity.activityId));
    } else if (today >= 0) {
      const { activityId, activityType } = activity;
      // `today` was read at the click and is sent as the index of the reward. Null means nothing
      // was claimed, so there is nothing to redraw.
      if (!(await aiActivity.reqActivityRedeem(activityId, activityType, today))) return;
      eventBus.event(GameEvent.BADGE_UPDATE, badges);
      if (!this.destroyed) await this.refresh();
    }
  }

  protected onBtnRulesClick(): void {
    // Without an activity or a help text the dialog opens with an empty string.
    const { help = '' } = this.activity?.getExData<{ help?: string }>({}) ?? {};
    void openScreen('HelpTextDlg', 'popup', { params: [help] });
  }
}

export class MoonlightBoxCellView extends CellView {
  declare lblDay: Label;
  declare lstReward: List;
  declare imgTaken: ImageView;

  override updateData({ rewards, isTaken }: BoxDay, index: number): void {
    // Indexes count from 0 and days from 1, so index 2 is labelled as day 3.
    this.lblDay.text = `第${toChineseNumber(index + 1)}天`;
    this.lstReward.data = rewards;
    this.imgTaken.visible = isTaken;
  }
}
