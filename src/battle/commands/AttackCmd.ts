/*
 * Carries an attack from its maker to the battle. `create` fills a pooled command, then either
 * queues it or leaves it to the attacker, and `reset` lets go of the lists it was given.
 */
import { ObjectPool } from '../../shell/ObjectPool';
import type { BattleActor } from '../actor/BattleActor';
import { BattleCmdType } from '../codes';
import { BattleCmd } from './BattleCmd';

const nobody: readonly number[] = [];

export class AttackCmd extends BattleCmd {
  readonly type = BattleCmdType.ATTACK;
  /** The attacker. */
  targetId = 0;
  skillId = 0;
  dir = 0;
  linkNum = 0;
  /** Whom the attack hits; the first is its main target. */
  damageList = nobody;
  psvSkillIds = nobody;

  /** Attacks replayed from the server wait until the attacker is free. */
  static create(
    attacker: Pick<BattleActor, 'id' | 'checkCMD'>,
    dir: number,
    skillId: number,
    damageList: readonly number[],
    linkNum = 0,
    isSend = true,
    isSendNtf = false,
    psvSkillIds: readonly number[] = nobody,
  ): AttackCmd {
    const command = ObjectPool.get(AttackCmd);
    command.targetId = attacker.id;
    command.dir = dir;
    command.skillId = skillId;
    command.damageList = damageList;
    command.linkNum = linkNum;
    command.isSend = isSend;
    command.isSendNtf = isSendNtf;
    command.psvSkillIds = psvSkillIds;
    // Everything must be filled in by now, since both ways hand the command over. With `isSend`
    // false the attacker's `checkCMD` gets it instead of the queue.
    if (isSend) return command.queue();
    attacker.checkCMD(command);
    return command;
  }

  reset(): void {
    // The lists came from the caller, so they are replaced and not emptied.
    this.damageList = this.psvSkillIds = nobody;
  }
}
