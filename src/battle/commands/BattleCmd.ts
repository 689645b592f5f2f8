import { gameGlobal } from '../../shell/gameGlobal';
import { ObjectPool } from '../../shell/ObjectPool';
import type { BattleScene } from '../scene/BattleScene';
import type { AnyCmd } from './AnyCmd';

/**
 * A change of the battle that waits for the command phase. Every class is pooled and has a static `create`, which takes
 * one, fills it and queues it at once; what it answers may be set further only when it is not to be reported.
 */
export abstract class BattleCmd {
  /** One of `BattleCmdType`. */
  abstract readonly type: number;
  /** Made by this client, not replayed from the server. */
  isSend = false;
  /** To be reported to the server. */
  isSendNtf = false;

  execute(this: AnyCmd, battle: BattleScene): void {
    try {
      battle.executeCmd(this);
    } finally {
      this.recover();
    }
  }

  recover(): void {
    ObjectPool.put(this);
  }

  /** Without a battle nothing executes the command. */
  protected queue<Cmd extends AnyCmd>(this: Cmd): Cmd {
    gameGlobal.curBattle?.addCmd(this);
    return this;
  }
}
