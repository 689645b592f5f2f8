/*
 * Adapts the common monster to bosses: buffs can forbid their attacks, and in some fights their
 * direction stays as it is.
 */
import { ActorState, FightType } from '../../codes';
import type { BattleActor } from '../BattleActor';
import { MonsterActor } from './MonsterActor';

/** Fights in which bosses stand as the server has set them. */
const turned: readonly (number | undefined)[] = [FightType.CITY_WAR, FightType.MINE_FIGHT];

export class BossActor extends MonsterActor {
  override canShake = true;

  /**
   * A getter on the class and not a field, because the constructor of MonsterActor reads it before
   * fields of this class are set.
   */
  protected override get isBoss(): boolean {
    return true;
  }

  override attack(
    dir: number,
    skillId: number,
    target: BattleActor | null,
    linkNum: number,
    onEnd?: (() => void) | null,
    passiveSkillIds?: readonly number[],
  ): void {
    if (this.buffs.isAttackable) super.attack(dir, skillId, target, linkNum, onEnd, passiveSkillIds);
    else this.changeState(ActorState.IDLE);
  }

  override getFaceDir(point: { x: number; y: number } | null | undefined): number {
    return turned.includes(this.battle?.fightType) ? this.dir : super.getFaceDir(point);
  }
}
