/*
 * Shows the player's progress to the next member level and lets him leaf through the levels with
 * their gifts and privileges. The level on view is separate from the player's own: showLevel sets
 * it and draws its page, while showProgress reads the player's level and experience. Both kinds of
 * gift end in showButtons, which derives buttons, badges and the taken mark from the vip manager.
 * News of experience redraws progress and buttons but does not turn the page.
 */
import { Data } from '#data';
import type { HtmlText, Label, Panel, ProgressBar } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { GiftRewardDlg } from './GiftRewardDlg';
import { privilegeLines } from './privilegeLines';

/**
 * Points of experience for one yuan: 150 points missing are shown as 15 yuan still to pay.
 */
const scoresOfYuan = 10;

/** Leafs through the member levels, their gifts and privileges. */
export class VipDlg extends BaseDialog {
  override _modelEvents = [GameEvent.USER_VIP_EXP_CHANGE];
  declare imgCurrent: ImageView;
  declare imgNext: ImageView;
  declare imgAd: ImageView;
  declare imgIcon: ImageView;
  declare imgGift: ImageView;
  declare imgTaken: ImageView;
  declare boxProgress: { visible: boolean };
  declare barExp: ProgressBar;
  declare lblExp: Label;
  declare lblMissing: Label;
  declare lblTop: Label;
  declare lblTitle: Label;
  declare lblGift: Label;
  declare divText: HtmlText;
  declare panText: Panel;
  declare lstGift: List;
  declare btnDaily: Button;
  declare btnLeft: Button;
  declare btnRight: Button;
  declare btnGet: Button;
  /**
   * Level on view, kept between 0 and topLevel by showLevel.
   */
  private level = 0;

  constructor() {
    super();
    this.addPreLoad(gameGlobal.manager.vip.prepareData());
  }

  protected override onCreate(): void {
    // Opens at the player's own level; this also draws the buttons before the fresh load comes in.
    this.showLevel(gameGlobal.manager.player.me.vipLevel);
    keepFresh(this, () => this.load());
  }

  private async load(): Promise<void> {
    await gameGlobal.manager.vip.prepareData();
    if (!this.destroyed) this.onVipExpChange();
  }

  onVipExpChange(): void {
    this.showProgress();
    this.showButtons();
  }

  protected onBtnLeftClick(): void {
    this.showLevel(this.level - 1);
  }

  protected onBtnRightClick(): void {
    this.showLevel(this.level + 1);
  }

  protected onBtnRechargeClick(): void {
    gameGlobal.manager.link.goToRecharge();
  }

  protected async onBtnGetClick(): Promise<void> {
    const { vip, bag } = gameGlobal.manager;
    // The level is kept for the request, while the redraw afterwards uses whichever level is on
    // view by then.
    const { level } = this;
    // The bag is asked only when the gift can be claimed, since a full one matters in no other
    // case.
    if (vip.checkVipReward(level) !== AwardStatus.claimable || bag.isFull(true)) return;
    await vip.reqGetVipGift(level);
    if (!this.destroyed) this.showButtons();
  }

  /** Its caption is a part of the gift. */
  protected onBoxDailyClick(): void {
    const { vip, player } = gameGlobal.manager;
    const row = Data.getVip(player.me.vipLevel);
    if (!row) return;
    // Runs from the reward dialog but also updates the daily badge here, unless this dialog has
    // closed by then. Its result is passed on, because false tells the reward dialog to keep its
    // button.
    const getFunc = async (): Promise<boolean> => {
      const isTaken = await vip.reqGetVipDailyGift();
      if (!this.destroyed) this.showButtons();
      return isTaken;
    };
    const gift = { reward: row.dailyFreeItem, desc: `${row.name}会员礼包`, canget: true };
    ui.popup(GiftRewardDlg, {
      params: [{ ...gift, hasgot: vip.dailyRedeemed, getFunc }],
    });
  }

  /**
   * Levels count from 0, so the highest is one less than their number.
   */
  private get topLevel(): number {
    return Data.maxVips - 1;
  }

  private showProgress(): void {
    const { vipLevel, vipExp } = gameGlobal.manager.player.me;
    const isTop = vipLevel >= this.topLevel;
    // Points needed for the next level, or for the top one when there is no higher. At 150 of 300
    // points the bar stands at 0.5.
    const score = Data.getVip(Math.min(vipLevel + 1, this.topLevel))?.score ?? 0;
    this.imgCurrent.skin = `vip/img_dengji${vipLevel}.png`;
    this.imgNext.skin = `vip/img_dengji${Math.min(vipLevel + 1, this.topLevel)}.png`;
    this.imgNext.visible = this.boxProgress.visible = !isTop;
    this.lblTop.visible = isTop;
    this.lblTop.text = '当前已达到最高特权';
    this.lblExp.text = `${vipExp}/${isTop ? 0 : score}`;
    this.barExp.value = Math.min(vipExp / score, 1);
    this.lblMissing.text = `再充${Math.max(score - vipExp, 0) / scoresOfYuan}元升级`;
  }

  private showLevel(level: number): void {
    // Keeps the arrows and any other caller within the existing levels.
    this.level = Math.max(0, Math.min(level, this.topLevel));
    const row = Data.getVip(this.level);
    if (!row) return;
    this.lblGift.text = `成为${row.name}会员即可领取`;
    this.lblTitle.text = `${row.name}会员特权`;
    this.imgAd.skin = `vip/img_ad${this.level}.d.png`;
    this.imgGift.skin = `vip/img_vipbg${this.level === 0 ? 0 : 1}.png`;
    this.imgIcon.skin = `vip/img_vipicon${this.level}.png`;
    // Each gift takes 104 with its gap, and the last one needs no gap: three make 3 * 104 - 8 =
    // 304.
    this.lstGift.width = row.lvlAwardItem.length * 104 - 8;
    this.lstGift.data = row.lvlAwardItem;
    this.divText.innerHTML = privilegeLines(row, Data.getVip(this.level - 1));
    // The height can be read only after the text is set. The scroll position goes back to the top,
    // or a new level would open where the last one was left.
    this.divText.height = this.divText.contentHeight + 10;
    this.panText.scrollTo(0, 0);
    this.showButtons();
  }

  private showButtons(): void {
    const { vip } = gameGlobal.manager;
    const { level, topLevel, btnGet, btnLeft, btnRight } = this;
    const status = vip.checkVipReward(level);
    btnGet.visible = status !== AwardStatus.claimed;
    btnGet.disabled = status === AwardStatus.none;
    btnGet.badge = status === AwardStatus.claimable;
    this.imgTaken.visible = status === AwardStatus.claimed;
    this.btnDaily.badge = !vip.dailyRedeemed;
    btnLeft.visible = level > 0;
    btnRight.visible = level < topLevel;
    // The arrows point to gifts on pages out of view: at level 3 the left one covers levels 0 to 2
    // and the right one 4 up to the top.
    btnLeft.badge = vip.hasGift(0, level - 1);
    btnRight.badge = vip.hasGift(level + 1, topLevel);
  }
}
