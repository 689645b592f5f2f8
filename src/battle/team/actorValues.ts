import type { pb } from '#pb';
import type { BattleActor } from '../actor/BattleActor';
import { Blade } from '../codes';

/** Health and shield as the server has them. */
export function setVitals(actor: BattleActor, { hp, hpMax, shieldHp }: pb.SceneObjInfo): void {
  actor.maxHp = hpMax;
  actor.resetHp(hp);
  actor.resetShield(shieldHp);
}

/** The rest of what every fighter has. */
export function setPowers(actor: BattleActor, { mp, mpMax, speed, attackSpeed, dir }: pb.SceneObjInfo): void {
  actor.maxMp = mpMax;
  actor.mp = mp;
  actor.speed = speed;
  actor.attackSpeed = attackSpeed;
  actor.dir = dir;
}

export function bladeOf({ swordSpiritStage }: pb.SceneUserInfo): number {
  return swordSpiritStage > 0 ? Blade.AIR : Blade.PLAIN;
}
