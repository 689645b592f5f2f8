/*
 * A server-run scene in the open field: it makes the map clickable once the copy is ready, allows
 * random walking and shows in colour whoever hurts the player.
 */
import type { pb } from '#pb';
import { FightType } from '../codes';
import { loadSceneMonsters } from '../loadSceneMonsters';
import { ServerBattleScene } from './ServerBattleScene';

/** The open field. */
export class WildCrowdsBattle extends ServerBattleScene {
  override fightType = FightType.WORLD;
  protected override readonly tellsDeaths = true;

  protected override initSuccess(answer: pb.CopyReadyAck): void {
    super.initSuccess(answer);
    if (this.map) this.map.isClick = true;
  }

  override hurtDataNtf(
    attackerId: number,
    targetId: number,
    hp: number,
    shield: number,
    isDead: boolean,
  ): void {
    super.hurtDataNtf(attackerId, targetId, hp, shield, isDead);
    // A blow that kills leaves the attacker's colour as it is, and so does a hit by a boss.
    this.colorAttacker(attackerId, targetId, isDead);
  }

  override loadMonstersData(): Promise<unknown> {
    return loadSceneMonsters(this.sceneId);
  }

  override canRandomWalk(): boolean {
    return true;
  }
}
