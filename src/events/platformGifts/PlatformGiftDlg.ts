/*
 * Shows one of three rewards of the platform: for a verified name, a bound phone or sharing the
 * game. The page given to the constructor picks banner and gift, and decides what the button says
 * and does. The state lies in the platform gift manager, so the dialog asks it anew for each
 * drawing and each click. A click first leads to the missing step, such as verifying or binding,
 * and claims the gift once that is done.
 */
import { gameConf } from '#data';
import type { Box, Label, TextInput } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { HBox } from '../../base/component/HBox';
import type { ImageView } from '../../base/component/ImageView';
import { keepFresh } from '../../base/keepFresh';
import { ItemIconView } from '../../items/icons/ItemIconView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { parseItemPairs } from '../../shell/text/parseLists';
import { shareGame } from './shareGame';

/** The number and its captcha stand there. */
const phoneRowHeight = 96;

export const PlatformGiftType = { REALNAME: 0, BINDPHONE: 1, SHARE: 2 } as const;
export type PlatformGiftType = (typeof PlatformGiftType)[keyof typeof PlatformGiftType];

/**
 * "setting" is the key in gameConf under which the gift's items stand as text.
 */
interface Page {
  banner: string;
  setting: 'realNameGift' | 'shareRewardGift' | 'bindingGift';
}
const pages: Record<PlatformGiftType, Page> = {
  [PlatformGiftType.REALNAME]: { banner: 'setting/img_shimingbeijing.d.png', setting: 'realNameGift' },
  [PlatformGiftType.BINDPHONE]: { banner: 'bindPhone/img_bindPhoneBg.d.png', setting: 'bindingGift' },
  [PlatformGiftType.SHARE]: {
    banner: 'shareReward/img_tuijianyoulibeijing.d.png',
    setting: 'shareRewardGift',
  },
};

/** One thing that the platform rewards, with its gift. */
export class PlatformGiftDlg extends BaseDialog {
  /**
   * Handled by onBindingPhoneBtnUpdata().
   */
  override _modelEvents = [GameEvent.BINDINGPHONE_BTN_UPDATA];

  declare imgBanner: ImageView;
  declare boxReward: HBox;
  declare btnAward: Button;
  declare lblGiftDes: Label;
  declare boxPhone: Box;
  declare iptMobile: TextInput;
  declare iptCaptcha: TextInput;

  constructor(private readonly page: PlatformGiftType = PlatformGiftType.REALNAME) {
    super();
  }

  private get manager() {
    return gameGlobal.manager.platformGift;
  }

  protected override onCreate(): void {
    const { banner, setting } = pages[this.page];
    this.imgBanner.skin = banner;
    for (const { idx, count } of parseItemPairs(String(gameConf[setting])))
      this.boxReward.addChild(new ItemIconView()).setData(idx, count, true, true);
    this.lblGiftDes.visible = this.page === PlatformGiftType.SHARE;
    // The inputs are needed just as long as no phone is bound. The dialog grows by their row to
    // make room for them.
    if (this.page === PlatformGiftType.BINDPHONE && !this.manager.checkBindingState()) {
      this.boxPhone.visible = true;
      this.height += phoneRowHeight;
    }
    keepFresh(this, () => this.showButton());
  }

  /**
   * Label and click have to agree, so the cases here ask the same questions as onBtnAwardClick().
   */
  private showButton(): void {
    const { manager, btnAward } = this;
    switch (this.page) {
      case PlatformGiftType.REALNAME:
        btnAward.label = !manager.checkIsRealName()
          ? '实名认证'
          : manager.hasGot_Realname
            ? '已领取'
            : '领取';
        break;
      case PlatformGiftType.SHARE:
        btnAward.label = manager.awaitsShareGift ? '领取' : '分享';
        break;
      case PlatformGiftType.BINDPHONE:
        // Stays enabled until the phone is bound and the gift taken, as the button serves both
        // steps.
        btnAward.disabled = manager.checkBindingState() && manager.hasGot_Bind;
        btnAward.label = !manager.checkBindingState()
          ? '绑定手机'
          : manager.hasGot_Bind
            ? '已领取'
            : '一键领取';
        break;
    }
  }

  onBindingPhoneBtnUpdata(): void {
    this.btnAward.label = '可领取';
  }

  protected onBtnCaptchaClick(): void {
    void this.manager.sendMobileCaptcha(this.iptMobile.text.trim());
  }

  protected async onBtnAwardClick(): Promise<void> {
    const { manager } = this;
    switch (this.page) {
      case PlatformGiftType.REALNAME:
        // A click without a verified name starts the verification and doesn't claim; the claim
        // takes another click.
        if (manager.checkIsRealName()) await manager.reqGetGift();
        else await manager.checkInfoToRealName();
        break;
      case PlatformGiftType.SHARE:
        // A gift that already waits needs no second sharing. If sharing doesn't succeed, nothing
        // is claimed.
        if (!manager.awaitsShareGift && !(await shareGame())) return;
        manager.hasShared = true;
        await manager.reqGetGift_ShareReward();
        break;
      case PlatformGiftType.BINDPHONE:
        // Binding ends the click. The gift is claimed with the next one, when checkBindingState()
        // is true.
        if (!manager.checkBindingState()) {
          await manager.checkInfoToBinding(this.iptMobile.text.trim(), this.iptCaptcha.text.trim());
          return;
        }
        await manager.reqGetGift_BindPhone();
        // Closes when the gift has arrived; after a refused claim the dialog stays open for
        // another try.
        if (manager.hasGot_Bind && !this.destroyed) this.close();
        return;
    }
    if (!this.destroyed) this.showButton();
  }
}
