/*
 * Shows one chain at a time: the tabs choose the type, and the first target not yet claimed
 * appears with its rewards and a button, next to the chain's final reward. Claims and progress
 * live in SevenTargetManager; the dialog holds only the type and the target on show. Opening,
 * changing tabs, a changed condition, a reconnect, a claim and the return from the details all end
 * in showType, which works everything out again.
 */
import { Data } from '#data';
import { type HtmlText, type Label, reportError } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import type { TabListView } from '../../base/tabs/TabListView';
import { openScreen } from '../../core/link/openScreen';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { GetResourceType } from '../../items/tips/GetResourceDlg';
import { AwardStatus, awardStatusOf } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { succeeds } from '../../shell/succeeds';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_DAY } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { SevenTargetDetailDlg } from './SevenTargetDetailDlg';
import { badgeOf } from './SevenTargetManager';

const lastDayColor = '#ff0000';
const rewardWidth = 96;
const rewardSpace = 8;
const textStyle = { color: '#ae8244', fontSize: 20, wordWrap: true } as const;
/**
 * Typed by AwardStatus, so a new status won't compile without an image of its own.
 */
const buttonTexts: Readonly<Record<AwardStatus, string>> = {
  [AwardStatus.claimed]: 'seventarget/img_text_geted.png',
  [AwardStatus.claimable]: 'seventarget/img_text_get.png',
  [AwardStatus.none]: 'seventarget/img_text_go.png',
};

/** The chains of the first days, one at a time, with the target that comes next. */
export class SevenTargetDlg extends BaseDialog {
  override _modelEvents = [GameEvent.CONDITION_CHANGED, GameEvent.NET_RECONNECTED];

  declare tabTypes: TabListView;
  declare lblTime: Label;
  declare btnHelpPacks: Button;
  declare imgTitle: ImageView;
  declare aniType: AniView;
  declare lblStage: Label;
  declare divTarget: HtmlText;
  declare lstReward: List;
  declare btnGet: Button;
  declare lblLast: Label;
  declare viewLast: ItemIcon;

  private readonly latest = new LatestOnly(this);
  /**
   * Counted from 1 once onCreate has run, so the tab's index is one less. The 0 stands only until
   * then.
   */
  private type = 0;
  /**
   * Null until the first chain has loaded; the status then reads as claimed, and the button does
   * nothing.
   */
  private target: Data.SevenTargetContent | null = null;

  constructor() {
    super();
    this.addPreLoad(gameGlobal.manager.sevenTarget.prepareData());
  }

  protected override onCreate(): void {
    const { sevenTarget, recharge, player } = gameGlobal.manager;
    this.btnHelpPacks.visible = recharge.payEnabled;
    const { endTime, types } = sevenTarget;
    // Less than 24 hours are left, which is the last day, as endTime falls on midnight.
    if (endTime - serverTime() < MS_PER_DAY) this.lblTime.color = lastDayColor;
    this.startCountdown(this.lblTime, endTime, { format: 'D天HH时MM分ss秒' });
    const { kaifuDay } = player.me;
    // From the second day on, the latest type already open is chosen: if types open on days 1, 2
    // and 3, day 2 starts with type 2. On day 1, or if none is open, it is the first.
    const lastOpen = kaifuDay > 1 ? types.findLast((type) => sevenTarget.isOpenByType(type)) : undefined;
    this.type = lastOpen ?? types[0]!;
    const tabs = types.map((type) => ({
      skin: 'seventarget/img_tab.png',
      image: `seventarget/img_t${type}.png`,
      badge: badgeOf(type),
    }));
    // The type is set before the tabs, so a change event from the reset would find it equal and go
    // no further.
    this.tabTypes.reset(tabs, types.indexOf(this.type));
    this.showType().catch(reportError);
  }

  async onNetReconnected(): Promise<void> {
    // Claims and progress may have moved on while the connection was down, so they are loaded
    // before the redraw.
    const isLoaded = await succeeds(gameGlobal.manager.sevenTarget.prepareData());
    if (isLoaded && !this.destroyed) this.onConditionChanged();
  }

  onConditionChanged(): void {
    this.showType().catch(reportError);
  }

  protected onTabTypesChange(): void {
    const type = this.tabTypes.selectedIndex + 1;
    // Also ends the change that may follow when a closed tab is put back below.
    if (type === this.type) return;
    const { condition } = gameGlobal.manager;
    const { openTime } = Data.getSevenTarget(type)!;
    // A type that isn't open yet tells its condition, and the tab goes back to the type still on
    // show. The description arrives by itself; the tab doesn't wait for it.
    if (!condition.checkIsEnough(openTime)) {
      condition.getDesc(openTime).then(queueMessage, reportError);
      this.tabTypes.selectedIndex = this.type - 1;
      return;
    }
    this.type = type;
    this.showType().catch(reportError);
  }

  private async showType(): Promise<void> {
    const { sevenTarget, condition } = gameGlobal.manager;
    const row = Data.getSevenTarget(this.type)!;
    const targets = await this.latest.of(sevenTarget.getContentTablesByType(this.type));
    const last = targets?.at(-1);
    if (!targets || !last) return;
    this.imgTitle.skin = `seventarget/img_r${row.titleIcon}.png`;
    this.aniType.skin = `ani.d/qiri/qiri_${row.titleIcon}.json`;
    // With 1 and 2 of five claimed this is target 3, met or not. Once all are claimed, the last
    // one stays on show.
    const target = targets.find(({ id }) => !sevenTarget.hasGetedReward(id)) ?? last;
    // Rewards and button are drawn before the wait for the texts, so they can be used at once.
    this.showTarget(target);
    this.viewLast.showItem(last.rewards[0]?.key ?? 0);
    this.viewLast.count = last.rewards[0]?.value ?? 0;
    // Both texts are fetched together, so one check covers them and they are never replaced
    // singly.
    const texts = await this.latest.of(
      Promise.all([
        condition.getDescEx(target.targetContent[0]!),
        condition.getDesc(last.targetContent, false),
      ]),
    );
    if (!texts) return;
    // Wrapping needs a width, which is taken from the element itself.
    Object.assign(this.divTarget.style, { ...textStyle, width: this.divTarget.width });
    [this.divTarget.innerHTML, this.lblLast.text] = texts;
  }

  private showTarget(target: Data.SevenTargetContent): void {
    const { sevenTarget } = gameGlobal.manager;
    const { id, rewards } = target;
    this.target = target;
    this.lblStage.text = `第${toChineseNumber(sevenTarget.parserContentTableId(id).subid)}阶段`;
    // There is one gap fewer than there are icons: three rewards take 3 * 96 + 2 * 8 = 304.
    this.lstReward.width = rewards.length * rewardWidth + (rewards.length - 1) * rewardSpace;
    // The list gets an array of its own, so changes to its order or length don't reach the table
    // row.
    this.lstReward.data = [...rewards];
    this.btnGet.image = buttonTexts[this.status];
    this.btnGet.badge = this.status === AwardStatus.claimable;
    this.btnGet.gray = this.status === AwardStatus.claimed;
  }

  /**
   * Worked out at every read and never stored, so it is right as soon as the manager has noted a
   * claim.
   */
  private get status(): AwardStatus {
    const { sevenTarget } = gameGlobal.manager;
    if (!this.target) return AwardStatus.claimed;
    const { id } = this.target;
    return awardStatusOf(sevenTarget.isFinish(id), sevenTarget.hasGetedReward(id));
  }

  protected async onBtnGetClick(): Promise<void> {
    const { sevenTarget, link } = gameGlobal.manager;
    const { linkTo } = Data.getSevenTarget(this.type)!;
    if (this.status === AwardStatus.claimable) {
      // The target can't be null here, since without one the status is claimed.
      if ((await sevenTarget.reqGetReward(this.target!.id)) && !this.destroyed) await this.showType();
    } else if (this.status === AwardStatus.none && linkTo.length) void link.doLinkTo(linkTo);
  }

  protected async onBtnDetailClick(): Promise<void> {
    const dialog = await ui.popup(SevenTargetDetailDlg, { params: [this.type] });
    // Rewards can be claimed in the details too, which changes the target that comes next, so the
    // chain is drawn again after they close.
    await dialog.wait();
    if (!this.destroyed) await this.showType();
  }

  protected onBtnSourceClick(): void {
    const { getSource } = Data.getSevenTarget(this.type)!;
    void openScreen('GetResourceDlg', 'popup', {
      params: [getSource, GetResourceType.SOURCE],
    });
  }

  protected onBtnDiscountClick(): void {
    void openScreen('ServerOpenGiftDlg');
  }

  protected onBtnHelpPacksClick(): void {
    void openScreen('GoalHelpDlg', 'popup');
  }
}
