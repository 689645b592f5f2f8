/*
 * Runs the two offers of the current activity. showActivity fills both views from the activity and
 * then from the player's own record, at the start and again when activities are loaded. A press
 * goes by the view's state: an untried offer asks the server for a draw and rolls the digits, a
 * tried one is bought at the drawn price. When the countdown ends, both offers are closed.
 */
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { ActivityKind } from '../../core/activity/ActivityKind';
import type { ActivityModel } from '../../core/activity/ActivityModel';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage, TEXT_ACTIVITY_ENDED } from '../../shell/messages';
import { serverTime } from '../../shell/time/serverTime';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_SECOND } from '../../shell/time/units';
import { digitPictures } from './SuperGiftDigitRoller';
import { SuperGiftState, SuperGiftView } from './SuperGiftView';

type Items = Record<string, number>[];

const draw = 0;
/** Two offers whose price the player draws himself. */
export class SuperGiftDlg extends BaseDialog {
  override _modelEvents = [GameEvent.AI_ACTIVITY_LOADED];
  declare lblTime: Label;
  declare lblTicker: Label;
  declare item1: SuperGiftView;
  declare item2: SuperGiftView;

  /**
   * Begun with the dialog to give the pictures a head start; a failed load does not stop press,
   * which awaits this.
   */
  private readonly digits = this.loadP(digitPictures).catch(() => {}); // they load again when they are shown

  protected override onCreate(): void {
    for (const [offer, view] of this.offers.entries())
      view.on(SuperGiftView.PRESSED, this, () => this.press(view, offer));
    void this.showActivity();
  }

  /** The next one may run now, or an answer was lost that had drawn or bought something. */
  onAiActivityLoaded(): void {
    void this.showActivity();
  }

  private get offers(): readonly SuperGiftView[] {
    // The position is the offer's number, which is sent to the server and looked up as index in
    // the record.
    return [this.item1, this.item2];
  }
  private get activity(): ActivityModel | undefined {
    return gameGlobal.manager.aiActivity.getActivityByType(ActivityKind.SUPER_GIFT);
  }
  private get isOver(): boolean {
    // Without an activity the end is 0, so it counts as over.
    return serverTime() >= (this.activity?.endTime ?? 0) * MS_PER_SECOND;
  }

  private async showActivity(): Promise<void> {
    const { activity } = this;
    for (const view of this.offers) view.visible = activity !== undefined;
    this.startCountdown(this.lblTicker, (activity?.endTime ?? 0) * MS_PER_SECOND, {
      format: 'D天HH时MM分ss秒',
      end: () => this.closeSale(),
    });
    if (!activity) return;
    const { startTime, endTime } = activity;
    this.lblTime.text = `活动时间：${TimeUtil.serverMonthDay(startTime)}至${TimeUtil.serverMonthDay(endTime)}`;
    const [goods = {}] = activity.getItems<Items>([]);
    const [goods2 = {}] = activity.getItems2<Items>([]);
    // The first row of the values holds currency and price; initData takes 0 for both if there is
    // no row.
    this.item1.initData(activity.changeItem([goods]), activity.getExValues<number[][]>([])[0]);
    this.item2.initData(activity.changeItem([goods2]), activity.getExValues2<number[][]>([])[0]);
    for (const offer of this.offers.keys()) await this.showOffer(offer);
  }

  private async findEntry(offer: number) {
    const { aiActivity } = gameGlobal.manager;
    const id = this.activity?.activityId ?? 0;
    // A failed request ends like a missing record: the offer shows as untried.
    const record = await aiActivity.getMyActivity(id).catch(() => undefined);
    return record?.lists.find(({ index }) => index === offer);
  }

  private async showOffer(offer: number): Promise<void> {
    const entry = await this.findEntry(offer);
    if (this.destroyed) return;
    this.offers[offer]!.updateData(entry);
    // Has to follow updateData, which would switch the button on again.
    if (this.isOver) this.offers[offer]!.closeSale();
  }

  private async press(view: SuperGiftView, offer: number): Promise<void> {
    const { aiActivity } = gameGlobal.manager;
    const { activity } = this;
    // Also the state before the first updateData, so early taps do nothing.
    if (view.state === SuperGiftState.BOUGHT) return;
    if (!activity || this.isOver) {
      queueErrorMessage(TEXT_ACTIVITY_ENDED);
      return;
    }
    const { activityId, activityType } = activity;
    if (view.state === SuperGiftState.TRIED) {
      if (await aiActivity.reqActivityRedeem(activityId, activityType, offer)) await this.showOffer(offer);
      return;
    }
    const answer = await aiActivity.reqActivityJoinReq(activityId, draw, offer);
    // The answer serves as a yes or no; the drawn price is read from the record.
    const entry = answer && (await this.findEntry(offer));
    await this.digits;
    if (entry && !this.destroyed) await view.onGetDiscount(entry);
    // The sale can end during the roll, and settling enables the button again.
    if (!this.destroyed && this.isOver) view.closeSale();
  }

  private closeSale(): void {
    this.lblTicker.text = TEXT_ACTIVITY_ENDED;
    for (const view of this.offers) view.closeSale();
  }
}
