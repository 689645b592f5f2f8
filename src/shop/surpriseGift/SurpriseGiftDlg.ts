/*
 * Lists the running gifts as tabs and sells the present step of the selected one. showGifts loads
 * the list, finds the tab to select and passes it to select, which starts showGift; that loads the
 * record from which time, goods and price are drawn. The selected id and its record feed the
 * getters for the gift, its step and its end, so the record must be stored before anything is
 * drawn. The buy handler draws nothing itself: the event handlers load everything again.
 */
import { Data } from '#data';
import { type Box, callLater, type Label, type ListCell } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { LatestOnly } from '../../base/LatestOnly';
import type { ActivityModel } from '../../core/activity/ActivityModel';
import type { ActivityRecord } from '../../events/activities/ActivityRecord';
import { SurpriseGiftConst } from '../../shell/constants/offers';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { TEXT_ACTIVITY_ENDED } from '../../shell/messages';
import type { KeyValue } from '../../shell/records';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import { RechargeType } from '../pay/RechargeType';
import { fillRow } from '../shared/fillRow';

interface TitleCell extends ListCell {
  imgTitle: ImageView;
  lblTitle: Label;
}

type Items = Record<string, number>[];
/** The present step of a gift: what it brings, and what it costs in money or in goods. */
interface Step {
  /**
   * Number of steps already bought, which is also the zero-based index of the next one. It may lie
   * past the last step.
   */
  index: number;
  items: KeyValue[];
  rechargeId?: number;
  price?: readonly number[];
}

const paidWithMoney = 1;
const buyStep = 3;
const [selectedColor, usualColor] = ['#feffdf', '#f7e54b'];
/** The upper row stands lower when there is no other one. */
const [topWithBottom, topAlone] = [401, 447];
/**
 * Space between icon and amount; the layout places the label at 38, which is the icon's 36 plus
 * this.
 */
const priceGap = 2;

/** Offers that have started by chance; each is bought step by step within an hour. */
export class SurpriseGiftDlg extends BaseDialog {
  override _modelEvents = [
    GameEvent.ACTIVITY_CONDITION_CHANGED,
    GameEvent.AI_ACTIVITY_JOIN,
    GameEvent.AI_ACTIVITY_LOADED,
  ];
  declare lstTitle: List;
  declare lblTime: Label;
  declare boxTop: Box;
  declare boxBottom: Box;
  declare btnBuy: Button;
  declare boxPrice: Box;
  declare imgCurMoneyIcon: ImageView;
  declare lblCurPrice: Label;
  private readonly latestList = new LatestOnly(this);
  private readonly latestGift = new LatestOnly(this);
  /**
   * Record of the gift loaded last. It is undefined after a failed load, which leaves the step
   * undefined and the button disabled.
   */
  private record: ActivityRecord | undefined;

  constructor(private activityId = 0) {
    super();
  }

  protected override onCreate(): void {
    this.btnClose!.soundOn = false;
    void this.showGifts();
  }

  onActivityConditionChanged(): void {
    void this.showGifts();
  }

  onAiActivityJoin(): void {
    void this.showGifts();
  }

  /** An answer that had bought a step may have been lost. */
  onAiActivityLoaded(): void {
    void this.showGifts();
  }

  // ---------------------------------------------------------------- gifts

  /** The one that the player looks at stays, as long as it lives: his next tap may pay. */
  private async showGifts(): Promise<void> {
    // A failed load counts as an empty list and closes the dialog. An undefined result is neither:
    // it leaves the present display as it is.
    const gifts = await this.latestList.of(gameGlobal.manager.surpriseGift.getLstData().catch(() => []));
    if (!gifts) return;
    if (gifts.length === 0) {
      callLater(this, this.close);
      return;
    }
    // findIndex gives -1 when the selected gift has gone or none was chosen yet, and the maximum
    // turns that into the first tab.
    const index = Math.max(
      0,
      gifts.findIndex(({ activityId }) => activityId === this.activityId),
    );
    this.lstTitle.data = gifts;
    this.select(index);
  }

  protected onLstTitleRender(cell: TitleCell, index: number): void {
    const { activityId, title } = this.lstTitle.getItem(index) as ActivityModel;
    const isSelected = activityId === this.activityId;
    cell.imgTitle.skin = `surpriseGift/img_tabaut${isSelected ? 1 : 2}.png`;
    cell.lblTitle.text = title;
    cell.lblTitle.color = (isSelected ? selectedColor : usualColor)!;
  }

  protected onLstTitleCellClick(_event: unknown, index: number): void {
    this.select(index);
  }

  private select(index: number): void {
    // The id must change before the refresh, because the cell renderer compares each gift with it
    // to pick picture and colour.
    this.activityId = (this.lstTitle.getItem(index) as ActivityModel).activityId;
    this.lstTitle.refresh();
    callLater(this, () => this.lstTitle.scrollTo(index));
    void this.showGift();
  }

  // ---------------------------------------------------------------- the chosen one

  private get gift(): ActivityModel | undefined {
    return gameGlobal.manager.aiActivity.getActivityInfo(this.activityId);
  }

  /**
   * End in milliseconds: createTime and the allowed duration are added in seconds and then scaled.
   * Without a record the sum starts from zero, so the end lies just that duration after the epoch.
   */
  private get endTime(): number {
    return ((this.record?.createTime ?? 0) + SurpriseGiftConst.CD) * MS_PER_SECOND;
  }

  /**
   * Works out the step anew on every read from the gift's configuration and the player's record.
   * Gifts for money count their purchases in props and take goods and recharge ids from the first
   * set of values; the others count in lists and use the second set for goods and prices.
   */
  private get step(): Step | undefined {
    const { gift, record } = this;
    if (!gift || !record) return undefined;
    const isForMoney = gift.getExData<{ giftType?: number }>({}).giftType === paidWithMoney;
    const index = isForMoney ? record.props.length : record.lists.length;
    const steps = isForMoney ? gift.getItems<Items>([]) : gift.getItems2<Items>([]);
    // Once all steps are bought the goods of the last one stay on view. With three steps and three
    // purchases, index is 3 and last is 2, while the lookup of a price at 3 finds nothing, so the
    // button is disabled. With no steps last is -1 and the slice from -1 to 0 is empty.
    const last = Math.min(index, steps.length - 1);
    return {
      index,
      items: gift.changeItem(steps.slice(last, last + 1)),
      rechargeId: isForMoney ? gift.getExValues<number[]>([])[index] : undefined,
      price: isForMoney ? undefined : gift.getExValues2<number[][]>([])[index],
    };
  }

  private async showGift(): Promise<void> {
    // The id is kept from before the wait, so that an answer for a gift the player has since left
    // is dropped instead of being drawn under another tab.
    const { activityId } = this;
    const loading = gameGlobal.manager.aiActivity.getMyActivity(activityId).catch(() => undefined);
    const record = await this.latestGift.of(loading);
    if (this.destroyed || activityId !== this.activityId) return;
    this.record = record;
    this.showTime();
    const { step } = this;
    this.showItems(step?.items ?? []);
    this.showPrice(step);
  }

  private showTime(): void {
    // All gifts share this label, so the countdown of the gift shown before has to stop first or
    // it would go on writing here.
    this.stopCountdown(this.lblTime);
    if (this.endTime <= serverTime()) this.lblTime.text = TEXT_ACTIVITY_ENDED;
    else
      this.startCountdown(this.lblTime, this.endTime, {
        format: '剩余时间: HH:MM:ss',
        // The button was enabled for a gift still running, so it has to be disabled when time runs
        // out with the dialog open.
        end: () => {
          this.lblTime.text = TEXT_ACTIVITY_ENDED;
          this.btnBuy.disabled = true;
        },
      });
  }

  private showItems(items: readonly KeyValue[]): void {
    const { boxTop, boxBottom } = this;
    // The number of icons in the upper row is the limit: with four of them, six goods put the last
    // two into the lower row and move the upper one up to make room.
    const hasMore = items.length > boxTop.numChildren;
    fillRow(boxTop, items);
    fillRow(boxBottom, items.slice(boxTop.numChildren));
    boxBottom.visible = hasMore;
    boxTop.y = hasMore ? topWithBottom : topAlone;
  }

  private showPrice(step: Step | undefined): void {
    const { btnBuy, boxPrice, imgCurMoneyIcon, lblCurPrice } = this;
    const [currency, amount] = step?.price ?? [];
    // The old caption goes first, since the new one for money arrives only after a wait and prices
    // in goods are shown in boxPrice instead.
    btnBuy.label = '';
    btnBuy.disabled = (!step?.rechargeId && !amount) || this.endTime <= serverTime();
    boxPrice.visible = amount !== undefined;
    if (step?.rechargeId) void this.showMoney(step.rechargeId);
    if (amount === undefined) return;
    imgCurMoneyIcon.skin = itemSkin(currency!);
    lblCurPrice.text = String(amount);
    // The box is centred on the button, so its width must follow the text. An icon of 36 and a
    // text of 50 give 36 + 50 + 2 = 88.
    boxPrice.width = imgCurMoneyIcon.width + lblCurPrice.textWidth + priceGap;
  }

  private async showMoney(rechargeId: number): Promise<void> {
    const row = await Data.getRechargeCzAsync(rechargeId);
    // The gift or its step may have changed during the lookup, so the caption is set only if the
    // present step still has the same recharge id.
    if (row && !this.destroyed && this.step?.rechargeId === rechargeId) this.btnBuy.label = `${row.money}元`;
  }

  protected async onBtnBuyClick(): Promise<void> {
    const { activityId, step } = this;
    const { recharge, aiActivity } = gameGlobal.manager;
    // Time is checked again at the tap and does not depend on the countdown having disabled the
    // button.
    if (!step || this.endTime <= serverTime()) return;
    if (step.rechargeId)
      await recharge.buyWithMoney(step.rechargeId, RechargeType.SURPRISE_GIFT, String(activityId));
    else if (step.price) {
      const [currency, amount] = step.price;
      // The step index goes along with the price, so the request names the exact step the player
      // was shown.
      await aiActivity.reqActivityJoinReq(activityId, buyStep, step.index, currency, amount, '', true);
    }
  }
}
