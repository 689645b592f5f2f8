import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { FightType } from '../codes';
import { loadSceneMonsters } from '../loadSceneMonsters';
import { ServerBattleScene } from './ServerBattleScene';

/** The open field. */
export class WildCrowdsBattle extends ServerBattleScene {
  override fightType = FightType.WORLD;

  protected override initSuccess(answer: pb.CopyReadyAck): void {
    super.initSuccess(answer);
    if (this.map) this.map.isClick = true;
  }

  override hurtDataNtf(
    attackerId: number,
    targetId: number,
    _hp: number,
    _shield: number,
    isDead: boolean,
  ): void {
    if (isDead) battleEvents.event(BattleEvent.ACTOR_DEAD, this.getBattleActorById(targetId));
    this.colorAttacker(attackerId, targetId, isDead);
  }

  override loadMonstersData(): Promise<unknown> {
    return loadSceneMonsters(this.sceneId);
  }

  override canRandomWalk(): boolean {
    return true;
  }
}
