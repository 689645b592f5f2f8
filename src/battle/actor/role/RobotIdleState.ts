import { DIR_DX, DIR_DY } from '../../../scene/map/directions';
import { gameGlobal } from '../../../shell/gameGlobal';
import { ActorState } from '../../codes';
import { isActor } from '../BattleActor';
import { shuffledDirs } from '../shuffledDirs';
import { StateBase } from '../state/StateBase';
import type { RobotRoleActor } from './RobotRoleActor';

const walkCells = 10;
/** Nobody walks about there. */
const restingScene = 154;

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

  /** Never straight back. */
  private tryRandomWalk(owner: RobotRoleActor): void {
    const { battle } = owner;
    if (!battle || battle.sceneCfg?.type === restingScene) return;
    const back = this._lastFindDir === undefined ? -1 : (this._lastFindDir + 4) % 8;
    for (const dir of shuffledDirs()) {
      const goal = { x: owner.x + DIR_DX[dir]! * walkCells, y: owner.y + DIR_DY[dir]! * walkCells };
      if (dir === back || battle.map?.isBlocked(goal.x, goal.y) !== false) continue;
      this._lastFindDir = dir;
      owner.moveTo(goal);
      return;
    }
    const points = [
      ...(gameGlobal.manager.fight.getMonsterRefreshSync(battle.sceneId)?.values() ?? []),
    ].flat();
    const goal = points[Math.floor(Math.random() * points.length)];
    if (goal) owner.moveTo(goal);
  }

  override clear(): void {
    super.clear();
    this._lastFindDir = undefined;
  }
}
