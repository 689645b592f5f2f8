/*
 * Turns a new scene object into a queued command. `create` copies id and place out of the object
 * and also keeps the object itself; `execute` raises the sorting flag, then lets the base class
 * run and recycle the command.
 */
import type { pb } from '#pb';
import { BattleClock } from '../../scene/BattleClock';
import { ObjectPool } from '../../shell/ObjectPool';
import { BattleCmdType } from '../codes';
import type { BattleScene } from '../scene/BattleScene';
import { BattleCmd } from './BattleCmd';

export class AddActorCmd extends BattleCmd {
  readonly type = BattleCmdType.ADD_ACTOR;
  key = 0;
  /** One of `AddActorKind`. */
  kind = 0;
  /** Map pixels. */
  x = 0;
  y = 0;
  object: pb.SceneObjInfo | null = null;

  static create(object: pb.SceneObjInfo, kind: number): AddActorCmd {
    const command = ObjectPool.get(AddActorCmd);
    command.key = object.objId;
    command.kind = kind;
    command.x = object.x;
    command.y = object.y;
    command.object = object;
    return command.queue();
  }

  override execute(battle: BattleScene): void {
    // Set before the battle runs the command, so the flag is up even if that throws.
    BattleClock.isSortActorScene = true;
    super.execute(battle);
  }

  reset(): void {
    this.object = null;
  }
}
