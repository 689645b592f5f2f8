import { gameGlobal } from '../../shell/gameGlobal';
import { ObjectPool } from '../../shell/ObjectPool';
import type { Battle, BattleCommand } from '../types';

/**
 * A change of the battle that waits for the command phase. Every class is pooled and has a static `create`, which takes
 * one, fills it and queues it at once; what it answers may be set further only when it is not to be reported.
 */
export abstract class BattleCmd implements BattleCommand {
  abstract readonly type: number;
  isSend = false;
  isSendNtf = false;

  execute(battle: Battle): void {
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
  protected queue(): this {
    gameGlobal.curBattle?.addCmd(this);
    return this;
  }
}
