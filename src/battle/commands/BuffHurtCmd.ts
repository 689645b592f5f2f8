import { ObjectPool } from '../../shell/ObjectPool';
import { BattleCmdType } from '../codes';
import { BattleCmd } from './BattleCmd';

/** The command says nothing of the shield's height. */
export const NO_SHIELD_VALUE = -1;

export class BuffHurtCmd extends BattleCmd {
  readonly type = BattleCmdType.BUFF_HURT;
  targetId = 0;
  /** Index of the buff on its actor; -1 when no buff causes the change. */
  idx = 0;
  isDead = false;
  changeHp = 0;
  showHp = 0;
  changeMp = 0;
  changeShield = 0;
  /** A number floats over the actor. */
  tips = true;
  /** Height of the shield before the change, or `NO_SHIELD_VALUE`. */
  shieldHp = NO_SHIELD_VALUE;

  static create(
    targetId: number,
    idx: number,
    isDead: boolean,
    changeHp: number,
    showHp: number,
    changeMp: number,
    changeShield: number,
    isSend = true,
    tips = true,
    shieldHp = NO_SHIELD_VALUE,
  ): BuffHurtCmd {
    const command = ObjectPool.get(BuffHurtCmd);
    command.targetId = targetId;
    command.idx = idx;
    command.isDead = isDead;
    command.changeHp = changeHp;
    command.showHp = showHp;
    command.changeMp = changeMp;
    command.changeShield = changeShield;
    command.isSend = isSend;
    command.tips = tips;
    command.shieldHp = shieldHp;
    return command.queue();
  }
}
