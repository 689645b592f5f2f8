import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { FirstKillState } from './FirstKillState';

const badges = [71, 70];

/** Rewards for the first kill of each lord of the wild, and the walk to people in other places. */
export class WildBossManager extends BaseManager {
  /** All begins anew on a Monday. */
  override dateRefreshType = DateRefreshType.ZERO;

  firstKillData: pb.FirstKillInfo[] = [];

  /** To whom the player walks on, once he has come to that place; 0 for nobody. */
  private _wildBossJumpNpcId = 0;

  getOpenId = (): number => openTypeKey.wildBoss;
  reqData = (): Promise<void> => this.reqWildBossFirstKill();

  async reqWildBossFirstKill(): Promise<void> {
    const { firstKills } = await netService.sendAndWait(new pb.WildBossFirstKillReq());
    const isWaiting = ({ rewardStat }: pb.FirstKillInfo): boolean => rewardStat === FirstKillState.claimable;
    this.firstKillData = firstKills.sort(
      (one, other) => Number(isWaiting(other)) - Number(isWaiting(one)) || one.rewardStat - other.rewardStat,
    );
    this.tell();
  }

  async reqWildBossFirstKillReward(monsterId: number): Promise<boolean> {
    const answer = await claim(new pb.WildBossFirstKillRewardReq({ monsterId }), {
      take: () => {
        for (const record of this.recordsOf(monsterId)) record.rewardStat = FirstKillState.claimed;
      },
      show: 'dialog',
    });
    if (answer) this.tell();
    return answer !== null;
  }

  processFirstKillNtf(monsterId: number): void {
    for (const record of this.recordsOf(monsterId))
      if (record.rewardStat === FirstKillState.alive) record.rewardStat = FirstKillState.claimable;
    this.tell();
  }

  checkFirstKillBadge(): boolean {
    return this.firstKillData.some(({ rewardStat }) => rewardStat === FirstKillState.claimable);
  }
  checkBadge(): boolean {
    return this.checkFirstKillBadge();
  }

  private recordsOf(monsterId: number): pb.FirstKillInfo[] {
    return this.firstKillData.filter((record) => record.monsterId === monsterId);
  }

  private tell(): void {
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    eventBus.event(GameEvent.ON_WILDBOSS_CHANGE);
  }

  // ---------------------------------------------------------------- the walk

  jumpTo(npcId: number): void {
    const npc = Data.getNPC(npcId);
    if (!npc) return;
    const { fight } = gameGlobal.manager;
    this._wildBossJumpNpcId = 0;
    if (fight.scenceId === npc.sceneId) fight.curBattle?.moveToNpc(npcId, [...npc.function, npcId]);
    else if (fight.tryEnterSceneCheck(npc.sceneId)) {
      this._wildBossJumpNpcId = npcId;
      fight.tryEnterWildCrowdsBattle(npc.sceneId);
    }
  }

  /** The player has come somewhere. If it isn't where the walk led, he has gone his own way. */
  checkContinueJump(): boolean {
    const npcId = this._wildBossJumpNpcId;
    this._wildBossJumpNpcId = 0;
    if (!npcId || Data.getNPC(npcId)?.sceneId !== gameGlobal.manager.fight.scenceId) return false;
    this.jumpTo(npcId);
    return true;
  }
}
