/*
 * Decides which boss and city alerts may appear. `listDueAlerts` asks the server for the remaining
 * times and returns the ids that have come due, and `canShowAlert` tests a single id against the
 * scene, the player's state and the extra condition of its type. The caller tests each returned id
 * again before showing it, because the state may change while the answers are awaited.
 */
import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { AlertType } from '../../base/alerts/AlertType';
import { FunctionAlertView } from '../../base/alerts/FunctionAlertView';
import type { OpenTypeKey } from '../../data/settings';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';

/** What else must hold for the alerts of a type. */
const conditions: Readonly<Record<number, (alert: Data.FunctionAlert) => boolean>> = {
  [AlertType.guildBoss]: () => gameGlobal.manager.player.me.guildId > 0,
  [AlertType.personalBoss]: () => isOpen('personalBoss'),
  [AlertType.multiBoss]: ({ scenesId }) =>
    isOpen('multiplayerBoss') && gameGlobal.manager.multiBoss.isHaveLeftCount(scenesId),
  [AlertType.cityWar]: () => isOpen('mineoccupy'),
  [AlertType.cityHarvest]: () => isOpen('mineoccupy'),
};

function isOpen(module: OpenTypeKey): boolean {
  return gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey[module]);
}

/** One alert at a time, and only where the player can follow it. */
export function canShowAlert(id: number): boolean {
  const { show, condition } = gameGlobal.manager;
  const alert = Data.getFunctionAlert(id);
  const scene = gameGlobal.curBattle?.sceneCfg;
  // An alert on the screen blocks all others, so when several ids are due, the first one shown
  // makes the following ones fail here.
  if (!alert || !gameGlobal.homeInstance || !scene || show.aryFunctionAlertViews.length) return false;
  if (FunctionAlertView.isNoPop(id) || !alert.alertScenesId.includes(scene.type)) return false;
  // Types without an entry in `conditions` need no more than the alert's own condition.
  return condition.checkIsEnough(alert.condition) && (conditions[alert.type]?.(alert) ?? true);
}

/** The bosses that wait for the player right now. */
export async function listDueAlerts(): Promise<number[]> {
  const { monsterTm } = await netService.sendAndWait(new pb.AlterBossStatReq());
  const due: number[] = [];
  for (const [id, secondsLeft] of monsterTm) {
    // A boss that is still away leaves `type` undefined, so neither line below applies; exactly 0
    // seconds counts as back.
    const type = secondsLeft <= 0 ? Data.getFunctionAlert(id)?.type : undefined;
    if (type === AlertType.multiBoss) due.push(id);
    // The order matters: the guild's state is requested from the server only when the alert could
    // be shown at all.
    if (type === AlertType.guildBoss && canShowAlert(id) && (await isGuildBossOpen())) due.push(id);
  }
  return due;
}

async function isGuildBossOpen(): Promise<boolean> {
  const boss = await gameGlobal.manager.guild.reqGuildBigBossOpen();
  // Without an answer the first comparison is with undefined and false, so `coolTime` is not read
  // from nothing.
  return boss?.lessTimes >= 0 && boss.coolTime <= 0;
}
