import { Data, gameConf } from '#data';
import type { Box, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { CountdownLabel } from '../../base/component/CountdownLabel';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { getOwnedCount } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { serverTime } from '../../shell/time/serverTime';
import { hasAutoRevive } from './hasAutoRevive';
import { ReviveType } from './ReviveType';

const { AUTO, CITY, IDLE, AUTO_ORIGIN } = ReviveType;
/** Follow the seconds that are left. */
const descriptions: Record<ReviveType, string> = {
  [AUTO]: '后在当前场景随机坐标复活。',
  [CITY]: '后返回主城复活。',
  [IDLE]: '后在当前场景原地坐标复活。',
  [AUTO_ORIGIN]: '后在当前场景出生坐标复活。',
};
/** Whoever still taps at his foes must not choose by accident. */
const buttonRestMs = 1500;
const retryMs = 3000;

/** Leads a fallen player back to life. He gets up exactly once, also when he chooses nothing. */
export class RebirthDlg extends BaseDialog {
  declare viewAuto: Box;
  declare lblAuto: Label;
  declare lblDesc: Label;
  declare btnCity: Button;
  declare viewIdle: Box;
  declare imgCost: ImageView;
  declare lblCost: Label;
  declare btnIdle: Button;

  private readonly battle = gameGlobal.curBattle;
  /** What happens at the end of the countdown. */
  private automaticKind: ReviveType = AUTO;
  private countdown: CountdownLabel | null = null;
  /** A request is on its way or has been granted. */
  private isSent = false;
  private isDismissed = false;

  constructor(
    private readonly sceneId = 0,
    private readonly idleLabel = '',
    private readonly cityLabel = '',
  ) {
    super();
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    void this.revive(CITY);
  }

  /** The fight is over, and its result leads out: nobody rises there any more. */
  dismiss(): void {
    this.isSent = this.isDismissed = true;
    this.close();
  }

  protected override onCreate(): void {
    const { btnCity, btnIdle, viewIdle, kinds, freeKind } = this;
    if (this.idleLabel) btnIdle.label = this.idleLabel;
    if (this.cityLabel) btnCity.label = this.cityLabel;
    if (kinds.includes(IDLE)) this.showCost();

    const isCityOrIdle = kinds.length === 2 && kinds.includes(CITY) && kinds.includes(IDLE);
    if (this.paysByItself()) this.countDown(IDLE, serverTime() + gameConf.autoPayReviveCd);
    else if (freeKind !== CITY || isCityOrIdle)
      this.countDown(freeKind, serverTime() + gameConf.wildAutomaticReviveCd);

    btnCity.visible = kinds.includes(CITY) || !(this.countdown || viewIdle.visible);
    this.restButtons(true);
    this.timerOnce(buttonRestMs, this.restButtons, [false]);
  }

  protected onBtnCityClick(): void {
    void this.revive(CITY);
  }

  protected onBtnIdleClick(): void {
    void this.revive(IDLE);
  }

  private get kinds(): readonly number[] {
    return Data.getScene(this.sceneId)?.reviveType ?? [];
  }

  /** Where the scene puts those who neither pay nor choose. */
  private get freeKind(): ReviveType {
    return this.kinds.findLast((kind) => kind === AUTO || kind === AUTO_ORIGIN) ?? CITY;
  }

  private get cost(): { id: number; count: number } {
    const [id = 0, count = 0] = gameConf.wildCrowdsReviveCost.split(',').map(Number);
    return { id, count };
  }

  private showCost(): void {
    const { id, count } = this.cost;
    const item = Data.getItem(id);
    if (!item) return;
    this.imgCost.skin = SkinPath.getItemSkin(item.iconId);
    this.lblCost.text = formatBigNumber(count);
    this.viewIdle.visible = true;
  }

  private paysByItself(): boolean {
    const { id, count } = this.cost;
    const sceneTypes = gameConf.autoPayReviveScene.split(',').map(Number);
    return (
      this.kinds.includes(IDLE) &&
      hasAutoRevive() &&
      gameGlobal.manager.system.autoRevive &&
      getOwnedCount(id) >= count &&
      sceneTypes.includes(Data.getScene(this.sceneId)!.type)
    );
  }

  /** `endTime`: server time in ms. */
  private countDown(kind: ReviveType, endTime: number): void {
    this.automaticKind = kind;
    this.lblDesc.text = descriptions[kind];
    this.viewAuto.visible = true;
    this.countdown = this.startCountdown(null, endTime, {
      tick: (seconds) => {
        this.lblAuto.text = `${seconds}S`;
      },
      end: () => this.revive(this.automaticKind),
    });
  }

  private restButtons(isResting: boolean): void {
    this.btnCity.disabled = this.btnIdle.disabled = isResting || this.isSent;
  }

  private async revive(kind: ReviveType): Promise<void> {
    if (this.isSent) return;
    this.isSent = true;
    if (!this.destroyed) {
      this.countdown?.pause();
      this.restButtons(true);
    }
    try {
      const { sceneId } = await gameGlobal.manager.fight.reqSceneJoinFight(kind);
      this.goTo(sceneId);
      if (!this.destroyed) this.close();
    } catch {
      // The player has been told why.
      if (!this.destroyed) this.offerAgain();
    }
  }

  /** The server may have put the role elsewhere; whoever has begun another battle since stays there. */
  private goTo(sceneId: number): void {
    const { fight } = gameGlobal.manager;
    if (this.isDismissed || sceneId <= 0 || sceneId === fight.scenceId) return;
    if (fight.isBattleSwitching || gameGlobal.curBattle !== this.battle) return;
    fight.tryEnterWildCrowdsBattle(sceneId, true, 0, null, 0, true);
  }

  /** After a refusal there must be a way that costs nothing. */
  private offerAgain(): void {
    this.isSent = false;
    this.restButtons(false);
    if (!this.countdown) {
      this.btnCity.visible = true;
      return;
    }
    const kind = this.automaticKind === IDLE ? this.freeKind : this.automaticKind;
    this.countDown(kind, Math.max(this.countdown.endTime, serverTime() + retryMs));
  }
}
