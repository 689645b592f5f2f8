/*
 * Asks for the end of one buff, found by actor and index: `create` fills a pooled command with
 * both and queues it for the command phase.
 */
import { ObjectPool } from '../../shell/ObjectPool';
import { BattleCmdType } from '../codes';
import { BattleCmd } from './BattleCmd';

export class DelBuffCmd extends BattleCmd {
  readonly type = BattleCmdType.DEL_BUFF;
  targetId = 0;
  /** Index of the running buff on its actor. */
  idx = 0;

  static create(targetId: number, idx: number, isSend = true): DelBuffCmd {
    const command = ObjectPool.get(DelBuffCmd);
    command.targetId = targetId;
    command.idx = idx;
    command.isSend = isSend;
    return command.queue();
  }
}
