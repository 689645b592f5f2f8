/*
 * Repeats a tip about the item that a field takes for staying in it. Nothing is deducted here;
 * only the message is shown.
 */
import { Data } from '#data';
import { timers } from '#engine';
import { SceneType } from '../../battle/codes';
import type { BattleScene } from '../../battle/scene/BattleScene';
import { gameGlobal } from '../../shell/gameGlobal';

const paidByTime = 2;

/** Some fields cost an item every few seconds; the player sees it go. */
export class SceneCost {
  start({ sceneCfg }: BattleScene): void {
    // Comes before every check, so that entering a field without a cost also ends the tips of the
    // last one.
    this.stop();
    if (sceneCfg?.type !== SceneType.BOSS_FIELD) return;
    const row = Data.getWildBossMysteryBoss(sceneCfg.idx);
    if (row?.intoForCostType !== paidByTime) return;
    const { condition, dropTip } = gameGlobal.manager;
    const isFree = row.intoForFreeCondition?.length && condition.checkIsEnough(row.intoForFreeCondition);
    // A row of [5, 101, 2] tells of 2 pieces of item 101 at once and then every 5000 ms.
    const [seconds = 0, idx = 0, count = 0] = row.intoForCostPram ?? [];
    if (isFree || seconds <= 0) return;
    const tell = (): void => dropTip.showSceneCostTips({ idx, count }, paidByTime);
    tell();
    timers.loop(seconds * 1000, this, tell);
  }

  stop(): void {
    timers.clearAll(this);
  }
}
