import { ObjectPool } from '../../shell/ObjectPool';
import { BattleCmdType } from '../codes';
import { BattleCmd } from './BattleCmd';

/** An ordinary move, or a place to which a pulling buff takes the actor. */
export const MoveAction = { WALK: 1, COMPELLED: 2 } as const;

export class MoveOrStopCmd extends BattleCmd {
  readonly type = BattleCmdType.MOVE_OR_STOP;
  targetId = 0;
  dir = 0;
  /** Map pixels. */
  x = 0;
  y = 0;
  /** Walk to the point, or stop and face `dir`. */
  isMove = false;
  lockDir = false;
  /** One of `MoveAction`. */
  moveAction: number = MoveAction.WALK;

  static create(
    targetId: number,
    dir: number,
    x: number,
    y: number,
    isMove: boolean,
    isSend = true,
    isSendNtf = false,
    lockDir = false,
  ): MoveOrStopCmd {
    const command = ObjectPool.get(MoveOrStopCmd);
    command.targetId = targetId;
    command.dir = dir;
    command.x = x;
    command.y = y;
    command.isMove = isMove;
    command.isSend = isSend;
    command.isSendNtf = isSendNtf;
    command.lockDir = lockDir;
    command.moveAction = MoveAction.WALK;
    return command.queue();
  }
}
