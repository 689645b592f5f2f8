/*
 * Carries the outcome of one hit to the command phase. The numbers arrive ready-made: `create`
 * only copies them into a pooled command and queues it, and `reset` drops the one list it refers
 * to.
 */
import { ObjectPool } from '../../shell/ObjectPool';
import { BattleCmdType } from '../codes';
import { BattleCmd } from './BattleCmd';

export class OnHitCmd extends BattleCmd {
  readonly type = BattleCmdType.ON_HIT;
  targetId = 0;
  skillId = 0;
  /** Change of health: below 0 for damage. */
  damage = 0;
  hurtShield = 0;
  cutDamage = 0;
  showHp = 0;
  linkNum = 0;
  /** One of `DamageType`. */
  damageType = 0;
  attackId = 0;
  isDead = false;
  triggerSkills: readonly number[] | null = null;
  isPress = false;

  static create(
    targetId: number,
    skillId: number,
    damage: number,
    hurtShield: number,
    cutDamage: number,
    showHp: number,
    linkNum: number,
    damageType: number,
    attackId: number,
    isDead: boolean,
    triggerSkills: readonly number[] | null,
    isSend = true,
    _fightBackDamage = 0,
    isPress = false,
  ): OnHitCmd {
    // A pooled command may still hold the values of an earlier hit, so each field declared in this
    // class is written anew, zeros and false included.
    const command = ObjectPool.get(OnHitCmd);
    command.targetId = targetId;
    command.skillId = skillId;
    command.damage = damage;
    command.hurtShield = hurtShield;
    command.cutDamage = cutDamage;
    command.showHp = showHp;
    command.linkNum = linkNum;
    command.damageType = damageType;
    command.attackId = attackId;
    command.isDead = isDead;
    command.triggerSkills = triggerSkills;
    command.isSend = isSend;
    command.isPress = isPress;
    return command.queue();
  }

  reset(): void {
    // Only the reference needs clearing; `create` overwrites the plain values anyway.
    this.triggerSkills = null;
  }
}
