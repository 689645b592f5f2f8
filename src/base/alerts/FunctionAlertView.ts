import { Data, gameConf } from '#data';
import type { DisplayNode } from '#engine';
import { Privilege } from '../../shell/constants/Privilege';
import { gameGlobal } from '../../shell/gameGlobal';
import { removeFrom } from '../../shell/lists';
import { SkinPath } from '../SkinPath';
import { AlertType } from './AlertType';
import { NoticeView } from './NoticeView';

/** For alerts about no monster, by their type. */
const faces: Readonly<Record<number, string | undefined>> = {
  1: 'home/btn_shouling.png',
  2: 'home/btn_shouling.png',
  5: 'home/btn_nimajingsai.png',
  7: 'home/btn_gongcheng.png',
};
const autoEntryMs = 10_000;

/** Says for a while that a boss can be fought, and leads there. */
export class FunctionAlertView extends NoticeView {
  private alert: Data.FunctionAlert | null = null;

  protected override get kind(): number {
    return this.alert?.id ?? 0;
  }

  /** Shows itself on the pop-up layer, or in the container. */
  setData(alertId: number, container?: DisplayNode): void {
    const alert = Data.getFunctionAlert(alertId);
    this.alert = alert;
    if (!alert) {
      this.close();
      return;
    }
    const face = alert.monsterId ? '' : faces[alert.type];
    this.show({ title: alert.name, face, durationMs: gameConf.functionNoticeTime }, container);
    if (alert.monsterId) this.showMonster(alert).catch(() => {}); // an alert without a face is good enough
    this.enterByItself(alert).catch(() => {}); // the button is still there
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    removeFrom<FunctionAlertView>(gameGlobal.manager.show.aryFunctionAlertViews, this);
    super.destroy(destroyChildren);
  }

  protected act(): void {
    const { alert } = this;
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
    const { vip, guild, fight } = gameGlobal.manager;
    if (alert.type !== AlertType.guildBoss || !(vip.getMyPrivilege(Privilege.guildBossEntry) > 0)) return;
    const boss = await guild.getLoadedGuildBigBossData();
    if (!this.shows(alert) || !(boss?.lessTimes > 0)) return;
    this.actAfter(autoEntryMs, 'ss秒后自动进入', () => {
      // Whoever is on his way elsewhere wants to get there.
      if (!fight.isBattleSwitching) fight.tryEnterGuildBigBossBattle();
    });
  }

  /** It may have been closed, or show something else, while an answer was on its way. */
  private shows(alert: Data.FunctionAlert): boolean {
    return !this.destroyed && this.alert === alert;
  }
}
