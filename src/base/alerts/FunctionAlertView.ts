import { Data, gameConf } from '#data';
import type { DisplayNode, Label, UIComponent } from '#engine';
import { gameGlobal } from '../../shell/gameGlobal';
import { removeFrom } from '../../shell/lists';
import { serverTime } from '../../shell/time/serverTime';
import { ui } from '../../shell/ui';
import type { CheckBox } from '../component/CheckBox';
import type { ImageView } from '../component/ImageView';
import { SkinPath } from '../SkinPath';
import { View } from '../View';

/** What a row of the table of alerts is about. */
const AlertType = { guildBoss: 1, wildBoss: 3, multiBoss: 6 } as const;
/** Privilege of members whom the guild's boss fight takes in by itself. */
const autoEntryPrivilege = 15;
const autoEntryMs = 10_000;

/** Says for a while that a boss can be fought, and leads there. */
export class FunctionAlertView extends View {
  /** Alerts that the player does not want to see again in this run. */
  private static readonly _chkMap = new Map<number, boolean>();

  static isNoPop(alertId: number): boolean {
    return FunctionAlertView._chkMap.get(alertId) === true;
  }

  declare lblTitle: Label;
  declare lblName: Label;
  declare imgHead: ImageView;
  declare chkPop: CheckBox;
  declare lblCountDown: Label;
  declare imgCountDownBg: UIComponent;

  private alert: Data.FunctionAlert | null = null;

  protected override createChildren(): void {
    super.createChildren();
    this.centerX = 180;
    this.bottom = 280;
  }

  /** Shows itself on the pop-up layer, or in the container. */
  setData(alertId: number, container: DisplayNode = ui.manager.popupLayer): void {
    const alert = Data.getFunctionAlert(alertId);
    this.alert = alert;
    if (!alert) {
      this.close();
      return;
    }
    this.lblTitle.text = alert.name;
    container.addChild(this);
    if (alert.monsterId) this.showMonster(alert).catch(() => {}); // an alert without a face is good enough
    this.timerOnce(gameConf.functionNoticeTime, this.close);
    this.enterByItself(alert).catch(() => {}); // the button is still there
  }

  close(): void {
    this.destroy();
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    removeFrom<FunctionAlertView>(gameGlobal.manager.show.aryFunctionAlertViews, this);
    super.destroy(destroyChildren);
  }

  protected onChkPopChange(): void {
    if (this.alert) FunctionAlertView._chkMap.set(this.alert.id, this.chkPop.selected);
  }

  protected onBtnCloseClick(): void {
    this.close();
  }

  protected onBtnFuncClick(): void {
    const { alert } = this;
    this.close();
    if (!alert) return;
    const { link, fight } = gameGlobal.manager;
    const { type, linkTo, scenesId } = alert;
    if (linkTo.length) link.doLinkTo(linkTo);
    else if (type === AlertType.wildBoss && scenesId > 0) fight.tryEnterWildCrowdsBattle(scenesId);
    else if (type === AlertType.multiBoss) {
      const bosses = Object.keys(Data.MultiPlayerBosses).map((id) => Data.getMultiPlayerBoss(id)!);
      for (const { id, sceneid } of bosses)
        if (sceneid === scenesId) fight.tryEnterMultiBossBattle(scenesId, id);
    }
  }

  private async showMonster(alert: Data.FunctionAlert): Promise<void> {
    const monster = await Data.getMonsterAsync(alert.monsterId);
    if (!this.shows(alert)) return;
    this.lblName.text = monster?.name ?? '';
    this.imgHead.skin = monster ? SkinPath.getPartnerIconSmallSkin(monster.bossIcon) : '';
  }

  private async enterByItself(alert: Data.FunctionAlert): Promise<void> {
    const { vip, guild } = gameGlobal.manager;
    if (alert.type !== AlertType.guildBoss || !(vip.getMyPrivilege(autoEntryPrivilege) > 0)) return;
    const boss = await guild.getLoadedGuildBigBossData();
    if (!this.shows(alert) || !(boss?.lessTimes > 0)) return;
    this.startCountdown(this.lblCountDown, serverTime() + autoEntryMs, {
      format: 'ss秒后自动进入',
      end: this.enterGuildBoss,
    });
    this.lblCountDown.visible = this.imgCountDownBg.visible = true;
  }

  /** It may have been closed, or show something else, while an answer was on its way. */
  private shows(alert: Data.FunctionAlert): boolean {
    return !this.destroyed && this.alert === alert;
  }

  private enterGuildBoss(): void {
    gameGlobal.manager.fight.tryEnterGuildBigBossBattle();
    this.close();
  }
}
