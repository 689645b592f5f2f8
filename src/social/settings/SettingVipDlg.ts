/*
 * Shows either the service contact or the recharge total that unlocks it, along with buttons for
 * the sharing and phone gifts. onCreate settles all of this once, from the player's total, the
 * payment switch and the gifts that are open. With payment disabled neither box appears.
 */
import { gameConf, openTypeKey } from '#data';
import type { Box, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { openScreen } from '../../core/link/openScreen';
import { gameGlobal } from '../../shell/gameGlobal';
import { platformSdk } from '../../shell/platform/platformSdk';

const badge = { share: 169, phone: 170 } as const;
const giftPage = { phone: 1, share: 2 } as const;
/**
 * Distance of each gift button from the middle when both are shown: at -80 and 80 with a width of
 * 152 they leave 8 between them. A single one stands at 0.
 */
const aside = 80;

/** How to reach the people who look after those who have paid much. */
export class SettingVipDlg extends BaseDialog {
  declare boxVip: Box;
  declare boxOther: Box;
  declare lblContact: Label;
  declare lblCondition: Label;
  declare btnFunc: Button;
  declare btnShare: Button;
  declare btnPhone: Button;

  protected override onCreate(): void {
    const { badge: badges, platformGift, player, recharge } = gameGlobal.manager;
    badges.on(this.btnShare, badge.share);
    badges.on(this.btnPhone, badge.phone);
    this.btnShare.visible = platformGift.checkBtnShareIsOpen();
    this.btnPhone.visible = platformGift.checkBindingPhoneBtnIsShow();
    const areBoth = this.btnShare.visible && this.btnPhone.visible;
    this.btnPhone.centerX = areBoth ? aside : 0;
    this.btnShare.centerX = areBoth ? -aside : 0;

    // A total equal to the condition is enough.
    const isVip = player.me.rechargeAll >= gameConf.vipServiceCondition;
    this.boxVip.visible = recharge.payEnabled && isVip;
    this.boxOther.visible = this.btnFunc.visible = recharge.payEnabled && !isVip;
    // Takes the text before the first comma, so "a,b" gives "a"; an empty piece falls back to the
    // configured contact.
    const contact = platformSdk.getVipService().vipText.split(',')[0] || gameConf.vipWechat;
    this.lblContact.text = `客服QQ: ${contact}`;
    this.lblCondition.text = `累计充值满${gameConf.vipServiceCondition}元可享专属客服`;
  }

  protected onBtnFuncClick(): void {
    const { mOpen, fight, link } = gameGlobal.manager;
    // A closed module ends the click here, before any layer is cleared.
    if (!mOpen.checkModuleOpenByID(openTypeKey.chongzhi, true)) return;
    fight.clearShowAllLayer();
    void link.goToRecharge();
  }
  protected onBtnShareClick(): void {
    openScreen('PlatformGiftDlg', 'popup', { params: [giftPage.share] });
  }
  protected onBtnPhoneClick(): void {
    openScreen('PlatformGiftDlg', 'popup', { params: [giftPage.phone] });
  }
}
