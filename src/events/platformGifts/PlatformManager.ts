import { pb } from '#pb';
import { claim } from '../../core/claim';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { queueMessage } from '../../shell/messages';
import { DotKey, dotKey, reportDot } from '../../shell/platform/dotReporter';
import { platformSdk } from '../../shell/platform/platformSdk';
import { miniGameHost } from '../../shell/platform/sdk/miniGameHost';
import type { SdkResult } from '../../shell/platform/sdk/tarvo';
import { GiftMark } from './GiftMark';

const verified = 1;
const done = 0;
/** The platform has to show a page of its own. */
const pageNeeded = -1;
const enteredFromClient = 3;
const reportDelayMs = 5000;

type GiftRecord = Pick<
  pb.UserLoginInfo,
  'shimingReward' | 'phoneBdReward' | 'shareReward' | 'microAppReward'
>;

/** What the publisher's platform rewards: a verified name, a bound phone, a share, its own client. */
export class PlatformManager {
  hasGot_Realname = false;
  hasGot_Bind = false;
  hasGot_ShareReward = false;
  /** That leads out of the game, and where the connection is lost on the way back, the screen of the gift closes. */
  hasShared = false;
  isGetGift_microApp = false;
  /** The platform tells of these with the next login only. */
  private isRealName = false;
  private isBound = false;

  constructor() {
    eventBus.once(GameEvent.ENTER_GAME, this, this.onEnterGame);
  }

  initGetInfo({ shimingReward, phoneBdReward, shareReward, microAppReward }: GiftRecord): void {
    this.hasGot_Realname = shimingReward === 1;
    this.hasGot_Bind = phoneBdReward === 1;
    this.hasGot_ShareReward = shareReward === 1;
    this.isGetGift_microApp = microAppReward === 1;
  }

  private onEnterGame(): void {
    if (!platformSdk.getIsClient()) return;
    const time = new Date();
    // The browser's first local time takes as long as a dialog, and the home screen is just coming up.
    setTimeout(() => {
      reportDot(dotKey(DotKey.MICRO_APP, enteredFromClient), `从微端进入游戏，time:${time.toLocaleString()}`);
    }, reportDelayMs);
  }

  // ---------------------------------------------------------------- gifts

  get awaitsShareGift(): boolean {
    return this.hasShared && !this.hasGot_ShareReward;
  }

  reqGetGift(): Promise<void> {
    return this.reqGift('hasGot_Realname', GiftMark.REAL_NAME, 167);
  }
  reqGetGift_BindPhone(): Promise<void> {
    return this.reqGift('hasGot_Bind', GiftMark.BIND_PHONE, 170);
  }
  reqGetGift_ShareReward(): Promise<void> {
    return this.reqGift('hasGot_ShareReward', GiftMark.SHARE, 169);
  }
  reqGetGift_MicroAPP(): Promise<void> {
    return this.reqGift('isGetGift_microApp', GiftMark.MICRO_APP);
  }

  private async reqGift(
    flag: 'hasGot_Realname' | 'hasGot_Bind' | 'hasGot_ShareReward' | 'isGetGift_microApp',
    mark: number,
    badge?: number,
  ): Promise<void> {
    if (this[flag]) return;
    await claim(new pb.OnceMarkReq({ markType: mark }), {
      kind: `gift ${mark}`,
      show: 'dialog',
      badges: badge ? [badge] : [],
      take: ({ markType }) => {
        this[flag] = markType !== 0;
      },
    });
  }

  // ---------------------------------------------------------------- name and phone

  checkIsRealName(): boolean {
    return platformSdk.getRealNameAuth()?.status === verified || this.isRealName;
  }
  checkBindingState(): boolean {
    return platformSdk.getIsBindPhone() || this.isBound;
  }

  /** Settles when the player has done with the form, whatever came of it. */
  async checkInfoToRealName(): Promise<void> {
    if (!platformSdk.getRealNameAuth()) return;
    const take = ({ code, data }: SdkResult): void => {
      const { status } = (data ?? {}) as { status?: number };
      if (code === done && status !== undefined && status !== 0) this.isRealName = true;
    };
    await platformSdk.authReal(take).catch(() => {}); // the platform has told the player
  }

  async sendMobileCaptcha(mobile: string): Promise<void> {
    const tell = ({ code }: SdkResult): void =>
      queueMessage(code === done ? '验证码发送成功' : '请检查手机号码是否正确');
    await platformSdk.sendMobileCaptcha(mobile, tell).catch(() => {}); // told already
  }

  /** What the player has typed spares him the platform's own form. */
  async checkInfoToBinding(mobile?: string, captcha?: string): Promise<void> {
    if (!this.checkBindingPhoneBtnIsShow()) return;
    const bind = async (isQuiet: boolean): Promise<number | undefined> => {
      let code: number | undefined;
      const take = (result: SdkResult): void => {
        code = result.code;
      };
      const typed = isQuiet ? [] : [mobile || undefined, captcha || undefined];
      await platformSdk.bindPhone(take, isQuiet, ...typed).catch(() => {});
      return code;
    };
    let code = await bind(true);
    if (code === pageNeeded) code = await bind(false);
    if (code !== done) return;
    this.isBound = true;
    eventBus.event(GameEvent.BINDINGPHONE_BTN_UPDATA);
  }

  // ---------------------------------------------------------------- what the platform offers

  checkRealNameBtnShow(): boolean {
    return platformSdk.getRealNameAuthIsOpen();
  }
  checkBindingPhoneBtnIsShow(): boolean {
    return platformSdk.getBindPhoneIsOpen();
  }
  checkBtnShareIsOpen(): boolean {
    return platformSdk.getShareIsOpen() && !miniGameHost();
  }

  checkRealNameBadge(): boolean {
    return this.checkRealNameBtnShow() && !this.hasGot_Realname;
  }
  checkBindingPhoneBadge(): boolean {
    return this.checkBindingPhoneBtnIsShow() && !this.hasGot_Bind;
  }
  checkShareBadge(): boolean {
    return this.checkBtnShareIsOpen() && !this.hasGot_ShareReward;
  }
}
