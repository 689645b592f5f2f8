import { ObjectPool } from '../../shell/ObjectPool';
import { BattleCmdType } from '../codes';
import { BattleCmd } from './BattleCmd';

export class RemoveActorCmd extends BattleCmd {
  readonly type = BattleCmdType.REMOVE_ACTOR;
  targetId = 0;
  /** The actor stays and fades out as a corpse; otherwise it is gone at once. */
  isDie = false;
  /** By order of the server. */
  isServe = false;

  static create(targetId: number, isDie: boolean, isSend = true, isServe = false): RemoveActorCmd {
    const command = ObjectPool.get(RemoveActorCmd);
    command.targetId = targetId;
    command.isDie = isDie;
    command.isSend = isSend;
    command.isServe = isServe;
    return command.queue();
  }
}
