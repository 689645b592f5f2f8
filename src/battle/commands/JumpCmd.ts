import { ObjectPool } from '../../shell/ObjectPool';
import { BattleCmdType } from '../codes';
import { BattleCmd } from './BattleCmd';

export class JumpCmd extends BattleCmd {
  readonly type = BattleCmdType.JUMP;
  targetId = 0;
  /** Map pixels. */
  x = 0;
  y = 0;

  /** Jumps that the server orders are made here too, but not reported back. */
  static create(targetId: number, x: number, y: number, isSendNtf = false): JumpCmd {
    const command = ObjectPool.get(JumpCmd);
    command.targetId = targetId;
    command.x = x;
    command.y = y;
    command.isSend = true;
    command.isSendNtf = isSendNtf;
    return command.queue();
  }
}
