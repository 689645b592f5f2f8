/*
 * Sends a controlled robot to its next task and clears the old target first, so each update
 * chooses anew. Fetching drops goes before fighting, and a random walk comes last; the direction
 * of that walk is remembered between updates.
 */
import { ActorState, SceneType } from '../../codes';
import { isActor } from '../BattleActor';
import { StateBase } from '../state/StateBase';
import type { RobotRoleActor } from './RobotRoleActor';
import { randomGoal } from './randomGoal';

const walkCells = 10;

/** What a robot does when it does nothing: its drops first, then whoever can be attacked. */
export class RobotIdleState extends StateBase<RobotRoleActor> {
  private _lastFindDir: number | undefined;

  override update(): void {
    const { owner } = this;
    if (!owner?.isAIMode()) return;
    owner.lockedTarget = null;
    owner.motion = 0;
    if (owner.aryNeedPickItem.length) {
      owner.stopAttack();
      owner.changeState(ActorState.PICK_UP);
      return;
    }
    const found = owner.findEnemy(owner.killMonsterId);
    // Having found something, the robot may next wander in any direction.
    if (found) this._lastFindDir = undefined;
    if (isActor(found)) {
      owner.lockedTarget = found;
      owner.changeState(ActorState.APPROACH);
    } else if (found) {
      owner.moveTo(found);
    } else if (!owner.isMoving && owner.canAskPath) {
      this.tryRandomWalk(owner);
    }
  }

  /** Never straight back, and not at a race. */
  private tryRandomWalk(owner: RobotRoleActor): void {
    if (owner.battle?.sceneCfg?.type === SceneType.RACE) return;
    // Directions run from 0 to 7, so the opposite is 4 further on: after 6 comes (6 + 4) % 8 = 2.
    // With no walk remembered, -1 excludes none.
    const back = this._lastFindDir === undefined ? -1 : (this._lastFindDir + 4) % 8;
    const goal = randomGoal(owner, walkCells, back);
    if (!goal) return;
    this._lastFindDir = goal.dir ?? this._lastFindDir;
    owner.moveTo(goal);
  }

  override clear(): void {
    super.clear();
    this._lastFindDir = undefined;
  }
}
