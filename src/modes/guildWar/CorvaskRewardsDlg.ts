/*
 * Shows the prizes of the siege, its countdown, the lord of the castle and the state of the
 * donations. Prizes are set up once, while showSiege may run again and renews the rest: the
 * countdown at once, lord and donations as their answers arrive. The last donation answer is kept,
 * since the donation dialog is opened with it. When a countdown runs out, it either renews the
 * view or leads the player into the siege.
 */
import { gameConf } from '#data';
import type { Box, Label } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { keepFresh } from '../../base/keepFresh';
import { SkinPath } from '../../base/SkinPath';
import { openScreen } from '../../core/link/openScreen';
import { screenMotion } from '../../items/figure/dress';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { netService } from '../../net/netService';
import { StoreTabType } from '../../shell/constants/dialogTabs';
import { gameGlobal } from '../../shell/gameGlobal';
import { parseItemPairs } from '../../shell/text/parseLists';
import { serverTime } from '../../shell/time/serverTime';
import { siegeTimes } from '../../shell/time/siegeTimes';
import { MS_PER_DAY } from '../../shell/time/units';
import { ui } from '../../shell/ui';

export const donationBadge = 172;
const siegeHelp = 101;
const rewardLeft = 36;
/**
 * Prizes are 96 wide in the layout, so this leaves a gap of 13. Six of them end at 36 + 5 * 109 +
 * 96 = 677, inside the box of 720; a seventh would stick out.
 */
const rewardStep = 109;
/**
 * The lowest colour that gets the animated effect.
 */
const shiningColor = 5;

/** What the castle siege brings, who holds the castle, and the way to the donations. */
export class CorvaskRewardsDlg extends BaseDialog {
  declare boxReward: Box;
  declare lblDonateInfo: Label;
  declare btnDonate: Button;
  declare lblTipTime: Label;
  declare lblDays: Label;
  declare boxAvatar: WgtAvatarView;
  declare boxCorvaskName: Box;
  declare lblName: Label;

  /**
   * Null until the first answer has come; a later failure leaves the former answer in place.
   */
  private donation: pb.CorvaskContributeInfoAck | null = null;

  protected override onCreate(): void {
    gameGlobal.manager.badge.on(this.btnDonate, donationBadge);
    this.lblDays.text = gameGlobal.manager.guild.getCorvaskShowTip();
    this.showRewards();
    keepFresh(this, () => this.showSiege());
  }

  private async showSiege(): Promise<void> {
    // Runs before the requests, so the countdown doesn't wait for the server.
    this.showTime();
    // Both requests run side by side. If one fails the promise rejects, but the other still fills
    // in its part.
    await Promise.all([this.showLord(), this.loadDonation()]);
  }

  // ---------------------------------------------------------------- when

  private showTime(): void {
    const times = siegeTimes();
    if (!times) this.stopCountdown(this.lblTipTime);
    else if (times.isOn) {
      const format = '攻城战进行中 HH:MM:ss';
      this.startCountdown(this.lblTipTime, times.end, { format, end: this.onSiegeEnd });
    } else {
      // Less than a day ahead the days are left out: 23 hours show as hours alone, 25 hours get
      // the day in front.
      const isToday = times.start - serverTime() < MS_PER_DAY;
      const format = `距离攻城战开启 ${isToday ? 'HH:MM:ss' : '#D天HH:MM:ss'}`;
      this.startCountdown(this.lblTipTime, times.start, { format, end: this.enterSiege });
    }
  }

  private onSiegeEnd(): void {
    // The end of a siege can change the lord as well as the next date, so everything is loaded
    // again.
    this.showSiege().catch(ui.reportFailure);
  }

  private enterSiege(): void {
    // Without a guild the player stays here, and the line is set again from the current siege
    // times.
    if (!gameGlobal.manager.player.me.guildId) {
      this.showTime();
      return;
    }
    this.close();
    gameGlobal.manager.fight.tryEnterGuildFightBattle();
  }

  // ---------------------------------------------------------------- what and who

  private showRewards(): void {
    // The second number of each pair is a colour here, not an amount.
    parseItemPairs(gameConf.corvaskRewardShow).forEach(({ idx, count: color }, index) => {
      const cell = new CorvaskRewardIconCellView(idx, color);
      cell.x = rewardLeft + index * rewardStep;
      this.boxReward.addChild(cell);
    });
  }

  private async showLord(): Promise<void> {
    const lord = await gameGlobal.manager.guildBattle.reqLoadCorvaskChairmanInfo();
    // The dialog may have been destroyed during the wait; its nodes must not be touched then.
    if (this.destroyed) return;
    const { display, sex, WinnerName, guildName } = lord;
    if (display) this.boxAvatar.showDisplay(display, sex, { motion: screenMotion });
    // No figure means no lord: the avatar is hidden and the name line says so. The name box is
    // shown either way, but not before the answer.
    this.boxAvatar.visible = Boolean(display);
    this.lblName.text = display ? `${WinnerName} [${guildName}]` : '无';
    this.boxCorvaskName.visible = true;
  }

  /** Null when nobody looks any more. */
  async loadDonation(): Promise<pb.CorvaskContributeInfoAck | null> {
    const info = await netService.sendAndWait(new pb.CorvaskContributeInfoReq());
    if (this.destroyed) return null;
    this.donation = info;
    this.lblDonateInfo.text = `${info.cur}/${info.max}`;
    return info;
  }

  // ---------------------------------------------------------------- buttons

  /** What was refused on opening is asked for again. */
  protected async onBtnDonateClick(): Promise<void> {
    // A failure is reported and swallowed here, so the next check decides whether there is
    // anything to open.
    if (!this.donation) await this.showSiege().catch(ui.reportFailure);
    // Checked after the wait, as the request may have failed again or the dialog may be gone.
    if (this.donation && !this.destroyed)
      void openScreen('CorvaskDonateDlg', 'showPop', { params: [this.donation] });
  }
  protected onBtnStoreClick(): void {
    void openScreen('StoreDlg', 'showMain', {
      closeAllOther: false,
      params: [{ tabType: StoreTabType.DRGON_COIN }],
    });
  }
  protected override onBtnHelpClick(): void {
    void ui.showHelp(siegeHelp);
  }
  protected onBtnOKClick(): void {
    this.close();
  }
}

/** A prize in the colour of the siege, whatever the item's own. */
export class CorvaskRewardIconCellView extends CellView {
  declare viewItem: ItemIcon;
  declare imgQulity: ImageView;
  declare aniEffect: AniView;

  constructor(
    private readonly itemId: number,
    private readonly color: number,
  ) {
    super();
  }

  protected override onCreate(): void {
    const { viewItem, imgQulity, aniEffect, color } = this;
    viewItem.showItem(this.itemId);
    Object.assign(viewItem, { showCount: false, showName: false, isShowQualityEffect: false });
    // The item's own frame is hidden so that the one in the given colour takes its place.
    viewItem.imgQulity.visible = false;
    imgQulity.skin = SkinPath.getItemColorSkin(color);
    aniEffect.visible = color >= shiningColor;
    if (!aniEffect.visible) return;
    aniEffect.skin = SkinPath.getItemEffectSkin(color);
    aniEffect.play();
  }
}
