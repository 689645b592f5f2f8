/*
 * Carries one buff to the command phase: `create` stores the message by reference and queues it,
 * and `reset` drops it, so that a pooled command does not hold on to it.
 */
import type { pb } from '#pb';
import { ObjectPool } from '../../shell/ObjectPool';
import { BattleCmdType } from '../codes';
import { BattleCmd } from './BattleCmd';

export class AddBuffCmd extends BattleCmd {
  readonly type = BattleCmdType.ADD_BUFF;
  /** Names the actor, too. */
  buffdata: pb.BuffInfo | null = null;

  static create(buff: pb.BuffInfo): AddBuffCmd {
    const command = ObjectPool.get(AddBuffCmd);
    command.buffdata = buff;
    return command.queue();
  }

  reset(): void {
    this.buffdata = null;
  }
}
