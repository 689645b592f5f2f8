/*
 * Picks the next occupation for a role that has none and leaves the work itself to other states.
 * Each update goes down a fixed order: a tapped skill, the jump out of the city, drops, enemies,
 * and last a random walk. Walks that find nobody are counted, and the count turns into a request
 * for a jump.
 */
import { gameConf } from '#data';
import { gameGlobal } from '../../../shell/gameGlobal';
import { ActorState, SceneFunction, SceneType } from '../../codes';
import { isActor } from '../BattleActor';
import { StateBase } from '../state/StateBase';
import { IdleCityJumpTimer } from './IdleCityJumpTimer';
import type { MainRoleActor } from './MainRoleActor';
import { randomGoal } from './randomGoal';

/** Walks without finding anybody, after which the role asks for a jump. */
const mostWalks = 10;
const walkCells = 5;

/** What the player's role does when it does nothing: it looks for work. */
export class MainRoleIdleState extends StateBase<MainRoleActor> {
  private readonly _cityjump = new IdleCityJumpTimer();
  private _randomCnt = 0;

  override enter(owner: MainRoleActor): void {
    super.enter(owner);
    this._randomCnt = 0;
    // The timer runs only in the main city, and leaving the state stops it, so each idle spell is
    // measured from zero.
    this._cityjump.vaild = owner.battle?.sceneId === gameConf.mainCityId;
  }

  override exit(): void {
    this._cityjump.vaild = false;
  }

  override update(): void {
    const { owner } = this;
    const battle = owner?.battle;
    if (!owner || !battle || !owner.isAIMode() || !owner.buffs.isAttackable) return;
    if (owner.takeTouchedSkill()) {
      owner.changeState(ActorState.FIGHT);
      return;
    }
    if (this._cityjump.vaild && this._cityjump.checkJump()) return;
    if (battle.sceneCfg?.type === SceneType.PEACEFUL_FIELD) {
      const attacker = owner.tryBeatBack();
      if (attacker) this.approach(owner, attacker);
      else if (owner.killMonsterId === undefined) return;
    }
    if (!gameGlobal.manager.pref.autoFight) {
      if (owner.prey) owner.changeState(ActorState.APPROACH);
    } else if (!owner.collectPet && owner.picks.next) {
      owner.changeState(ActorState.PICK_UP);
    } else {
      this.lookForWork(owner);
    }
  }

  clearRandomCnt(): void {
    this._randomCnt = 0;
  }

  private lookForWork(owner: MainRoleActor): void {
    // The answer may be an actor to fight, a place to walk to, or nothing. Either of the first two
    // proves there is work and resets the count.
    const found = owner.findEnemy(owner.killMonsterId);
    if (isActor(found)) {
      this._randomCnt = 0;
      this.approach(owner, found);
    } else if (found) {
      this._randomCnt = 0;
      owner.moveTo(found);
    } else if (!owner.isMoving && owner.canAskPath && owner.battle?.canRandomWalk()) {
      this.tryRandomWalk(owner);
    }
  }

  private approach(owner: MainRoleActor, target: NonNullable<MainRoleActor['lockedTarget']>): void {
    owner.lockedTarget = target;
    owner.changeState(ActorState.APPROACH);
  }

  private tryRandomWalk(owner: MainRoleActor): void {
    const battle = owner.battle!;
    this._randomCnt++;
    // Counting comes first, so nine walks are tried and the tenth call asks for the jump. Where
    // jumps are closed, the role walks on.
    if (this._randomCnt >= mostWalks && battle.isFuncOpen(SceneFunction.RANDOM_JUMP)) {
      owner.tryRandomJump();
      return;
    }
    const goal = randomGoal(owner, walkCells);
    if (goal) owner.moveTo(goal);
  }
}
