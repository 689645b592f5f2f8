/*
 * Shows one free fashion with its two conditions, the time left and a button that claims it.
 * `onCreate` starts `load`, which waits for the managers' data, asks the parent dialog which
 * fashion this page stands for, and then fills the view. The fixed part is drawn once, while
 * `showState` and `showTime` read the managers afresh and are called again on events. `dataId`
 * decides which row, pictures and claim are used, so it has to be settled before anything is
 * drawn. After an await the view may be destroyed, which is why `destroyed` is checked before the
 * labels and buttons are touched.
 */
import { Data, gameConf } from '#data';
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import { View } from '../../base/View';
import { ownFashionBody } from '../../items/figure/dress';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage, TEXT_ACTIVITY_ENDED } from '../../shell/messages';
import { succeeds } from '../../shell/succeeds';
import { serverTime } from '../../shell/time/serverTime';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { ui } from '../../shell/ui';

/** What stands for the conditions of each fashion. */
const conditionIcons: Readonly<Record<number, readonly [string, string]>> = {
  1: ['icon_shouchong', 'icon_yueka'],
  2: ['icon_qiege', 'icon_yongjiukatu'],
};

/** A fashion that is free for who has met its conditions in the first days. */
export class ServerOpenFashionView extends View {
  /**
   * Each event here is answered by the handler of the matching name: `onConditionChanged`,
   * `onZeroTimeRefresh` and `onNetReconnected`.
   */
  override _modelEvents = [
    GameEvent.CONDITION_CHANGED,
    GameEvent.ZERO_TIME_REFRESH,
    GameEvent.NET_RECONNECTED,
  ];
  declare imgBanner: ImageView;
  declare imgFashion: ImageView;
  declare imgCdtA: ImageView;
  declare imgCdtB: ImageView;
  declare lblCdtA: Label;
  declare lblCdtB: Label;
  declare imgOkA: ImageView;
  declare imgOkB: ImageView;
  declare btnGoA: Button;
  declare btnGoB: Button;
  declare lblFashionName: Label;
  declare boxAvatar: WgtAvatarView;
  declare lblTicker: Label;
  declare btnGet: Button;
  /**
   * Id of the fashion shown; 1 stays in force when the parent dialog gives no view type.
   */
  private dataId = 1;
  /**
   * Turns true once `load` has its data and the final `dataId`; until then the event handlers draw
   * nothing, as they would show the state of the default fashion.
   */
  private isShown = false;

  protected override onCreate(): void {
    void this.load();
  }

  onConditionChanged(): void {
    if (this.isShown) this.showState();
  }

  /**
   * A new day changes both the days left and whether the offer is over, so time and state are
   * drawn together.
   */
  onZeroTimeRefresh(): void {
    if (!this.isShown) return;
    this.showTime();
    this.showState();
  }

  /**
   * A failed load leaves the view as it was; a good one goes through `onConditionChanged`, which
   * also keeps the `isShown` rule.
   */
  async onNetReconnected(): Promise<void> {
    const isLoaded = await succeeds(gameGlobal.manager.serverOpenFashion.prepareData());
    if (isLoaded && !this.destroyed) this.onConditionChanged();
  }

  protected async onBtnGetClick(): Promise<void> {
    const { serverOpenFashion } = gameGlobal.manager;
    // The button is disabled just for a taken or ended offer, so a click with unmet conditions
    // arrives here and gets a hint instead of a request.
    if (!serverOpenFashion.checkBadge(this.dataId)) {
      queueMessage('达成条件，即可领取此时装');
      return;
    }
    await serverOpenFashion.reqGetReward(this.dataId);
    if (!this.destroyed) this.showState();
  }

  protected onBtnGoAClick(): void {
    this.goTo(0);
  }
  protected onBtnGoBClick(): void {
    this.goTo(1);
  }

  /**
   * Index 0 is condition A and 1 is condition B. A condition that is missing, or whose description
   * has no link, makes the click do nothing.
   */
  private goTo(index: number): void {
    const link = Data.getConditionDesc(this.conditions[index]?.key ?? 0)?.linkTo;
    if (link?.length) void gameGlobal.manager.link.doLinkTo(link);
  }

  private get row(): Data.FreeFashion | null {
    return Data.getFreeFashion(this.dataId);
  }
  /**
   * A getter rather than a field, because `dataId` can still change during `load`; without a row
   * there are no conditions.
   */
  private get conditions(): readonly Data.Condition[] {
    return this.row?.conditions ?? [];
  }

  private async load(): Promise<void> {
    const { specialRingGift, serverOpenFashion } = gameGlobal.manager;
    // One of the conditions asks for a ring gift: with that shop closed, none has been bought.
    await specialRingGift.prepareData().catch(() => {});
    if (!(await succeeds(serverOpenFashion.prepareData())) || this.destroyed) return;
    const dialog = ui.getParentDialog(this) as CommonDoubleTabDlg | undefined;
    // Must come before the drawing below, since banner, icons, conditions and state all depend on
    // `dataId`. The await gives the view time to be destroyed, hence the second check.
    this.dataId = (await dialog?.getViewType(this)) ?? this.dataId;
    if (this.destroyed) return;
    this.isShown = true;
    this.showFashion();
    this.showTime();
    this.showState();
    // Comes last because the descriptions are awaited; the rest of the page is visible meanwhile.
    await this.showConditions();
  }

  private showFashion(): void {
    const { dataId, row } = this;
    // An id without an entry in `conditionIcons` leaves both names undefined instead of failing.
    const [iconA, iconB] = conditionIcons[dataId] ?? [];
    this.imgBanner.skin = `serverOpenFashion/img_haibao${dataId}.d.png`;
    this.imgFashion.skin = `serverOpenFashion/icon_fashion${dataId}.png`;
    this.imgCdtA.skin = iconA ? `serverOpenFashion/${iconA}.png` : '';
    this.imgCdtB.skin = iconB ? `serverOpenFashion/${iconB}.png` : '';
    this.lblFashionName.text = row?.fashionName ?? '';
    this.boxAvatar.figureScale = 1.6;
    this.boxAvatar.show(ownFashionBody(row?.fashionId ?? 0));
  }

  private async showConditions(): Promise<void> {
    const { condition } = gameGlobal.manager;
    // Each condition is described on its own, so that it gets its own label; `Promise.all` keeps
    // the order, so the first text belongs to A.
    const texts = await Promise.all(this.conditions.map((each) => condition.getDesc([each], false)));
    if (this.destroyed) return;
    [this.lblCdtA.text, this.lblCdtB.text] = [texts[0] ?? '', texts[1] ?? ''];
  }

  private showState(): void {
    const { serverOpenFashion } = gameGlobal.manager;
    const { dataId, btnGet } = this;
    const met = serverOpenFashion.getConditionResult(dataId);
    // Compared with true and false strictly, so that a missing result hides both mark and button.
    // With `[true]`, A shows its mark, and B shows neither mark nor button.
    [this.imgOkA.visible, this.imgOkB.visible] = [met[0] === true, met[1] === true];
    [this.btnGoA.visible, this.btnGoB.visible] = [met[0] === false, met[1] === false];
    const isTaken = serverOpenFashion.checkIsGet(dataId);
    const isOver = serverOpenFashion.isTimeLimit();
    btnGet.disabled = isTaken || isOver;
    btnGet.label = isTaken ? '已领取' : '免费领取';
    // Once the time is over the badge is off, even if `checkBadge` still holds.
    btnGet.badge = !isOver && serverOpenFashion.checkBadge(dataId);
  }

  private showTime(): void {
    const { lblTicker } = this;
    // The setting is a pair of server days, "first,last"; a missing part counts as 0. With "1,7",
    // day 3 shows 4 days left, day 7 counts down to midnight, and day 8 shows the end.
    const [first = 0, last = 0] = String(gameConf.freeFashion).split(',').map(Number);
    const { kaifuDay } = gameGlobal.manager.player.me;
    // A countdown from an earlier call would go on writing to the label, over the plain texts set
    // below.
    this.stopCountdown(lblTicker);
    if (kaifuDay < first) lblTicker.text = '活动还未开始';
    else if (kaifuDay < last) lblTicker.text = `剩余${last - kaifuDay}天`;
    else if (kaifuDay > last) lblTicker.text = '活动已经结束';
    else
      this.startCountdown(lblTicker, TimeUtil.getDayEndTime(serverTime()), {
        format: '剩余HH:MM:ss',
        end: () => {
          lblTicker.text = TEXT_ACTIVITY_ENDED;
        },
      });
  }
}
