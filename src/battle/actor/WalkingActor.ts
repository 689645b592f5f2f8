import { type Point, timers } from '#engine';
import { ClipPlayer } from '../../base/animation/ClipPlayer';
import { MotionIds } from '../../scene/actor/motions';
import { BattleClock } from '../../scene/BattleClock';
import { CELL_HEIGHT, CELL_WIDTH } from '../../scene/map/cells';
import { DIR_DX, DIR_DY } from '../../scene/map/directions';
import { GridOccupancy } from '../../scene/map/GridOccupancy';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ActorState, ActorType, BattleCmdType } from '../codes';
import { JumpCmd } from '../commands/JumpCmd';
import { MoveOrStopCmd } from '../commands/MoveOrStopCmd';
import { ActorCore } from './ActorCore';
import type { BattleActor } from './BattleActor';
import { faceDir } from './faceDir';
import { shuffledDirs } from './shuffledDirs';

/** Ms that an actor of speed 1 walks a cell; runners take half of it. */
export const WALK_MS = 360_000;
export const FRAME_MS = 1000 / ClipPlayer.SCENE_FRAME;

const pathPauseMs = 500;
const pathLifeMs = 1000;
const serverWait = 5;
const sideTurns = [-1, 1, -2, 2];
const nearRows = [0, 1, -1];
/** Sums of shares of a step may end just below a whole. */
const tolerance = 1e-6;

/** Where a path request leads. */
export const PathMode = {
  /** To the cell, or next to whoever stands there. */
  FREE: 0,
  BESIDE: 1,
  EXACT: 2,
} as const;

/** What a search for a target has found. */
export interface TargetSearch {
  /** One of `ActorState`: to fight it, to approach it, or to stand. */
  state: number;
  target: BattleActor | null;
}

const cell: Point = { x: 0, y: 0 };
const aside: Point = { x: 0, y: 0 };

/** How an actor gets about: along paths, cell by cell, or thrown by others. Pixels are those of the map. */
export abstract class WalkingActor extends ActorCore {
  findPathList: Point[] | null = null;
  /** Where a pulling buff takes the actor: map pixels. */
  compelPos: Point | null = null;
  /** The map shows where the actor walks. */
  protected isMapFlagShown = false;
  /** A jump has been ordered. */
  protected isJumping = false;

  /** Where the present step began, and cells on the way to its end. */
  private stepFromX = 0;
  private stepFromY = 0;
  private nextX = 0;
  private nextY = 0;
  private stepCells = 0;
  private isRun = false;
  /** Without speed in the middle of a step. */
  private isHalted = false;
  /** Share of the step that is done, and at which the actor is on its next cell. */
  private progress = 0;
  private nextSort = 0;
  private startX = 0;
  private startY = 0;
  private endX = 0;
  private endY = 0;
  /** End of the last step that the server ordered. */
  private serverEndX: number | undefined;
  private serverEndY = 0;
  private previousX = -1;
  private previousY = -1;

  private pathFindTime = 0;
  private pathRequest = 0;
  private isPathAwaited = false;
  private moveEndCallBack: (() => void) | null = null;
  private isTweening = false;
  private tweenMs = 0;
  private tweenEndCallBack: (() => void) | null = null;

  abstract _searchAttackTarget(): TargetSearch;
  abstract stopAttack(): void;

  get x(): number {
    return this.cellX;
  }
  get y(): number {
    return this.cellY;
  }

  getDistance(other: BattleActor): number;
  getDistance(x: number, y: number): number;
  getDistance(x: BattleActor | number, y = 0): number {
    if (typeof x === 'number') return this.cellsTo(x, y);
    return x.actorView ? this.cellsTo(x.x, x.y) : 0;
  }
  private cellsTo(x: number, y: number): number {
    return Math.max(Math.abs(x - this.cellX), Math.abs(y - this.cellY));
  }

  // ---------------------------------------------------------------- place and direction

  updatepos(x: number, y: number): void {
    if (x === this.cellX && y === this.cellY) return;
    this.leaveCell();
    this.cellX = x;
    this.cellY = y;
    this.enterCell();
  }

  setPos(x: number, y: number, isPixel = false): void {
    const pixelX = isPixel ? x : Math.floor(x * CELL_WIDTH);
    const pixelY = isPixel ? y : Math.floor(y * CELL_HEIGHT);
    this.actorView?.translateTo(pixelX, pixelY);
    this.settle(Math.floor(pixelX / CELL_WIDTH), Math.floor(pixelY / CELL_HEIGHT));
  }

  /** Takes the cell on which the figure stands. */
  _sortRoleScene(): void {
    const view = this.actorView;
    if (view) this.settle(Math.floor(view.x / CELL_WIDTH), Math.floor(view.y / CELL_HEIGHT));
  }

  private settle(x: number, y: number): void {
    this.updatepos(x, y);
    BattleClock.isSortActorScene = true;
    if (this.actorView && this.isShow && !this.died) this.actorView.alpha = this.fullAlpha;
  }

  /** Direction toward a point in map pixels. */
  getFaceDir(point: Point | null | undefined): number {
    const view = this.actorView;
    if (!view || !point) return this.dir;
    if (point.x === view.x && point.y === view.y) return this.mainActor?.isValid() ? this.mainActor.dir : 0;
    return faceDir(point.x - view.x, point.y - view.y);
  }

  changeDirByActor(point: Point | null | undefined): void {
    this.dir = this.getFaceDir(point);
  }

  // ---------------------------------------------------------------- paths

  /** Asks for a way, at most twice a second. False: it cannot or need not be asked now. */
  moveTo({ x, y }: Point, mode: number = PathMode.FREE): boolean {
    if (!this.canAskPath) return false;
    if (this.cellsTo(x, y) <= 1) {
      cell.x = x * CELL_WIDTH;
      cell.y = y * CELL_HEIGHT;
      this.move(this.getFaceDir(cell));
      return true;
    }
    this.askPath(x, y, mode);
    return true;
  }

  /**
   * False while the actor cannot walk, or has asked just now. In a crowd answers take longer, and who asked again
   * meanwhile would never get one.
   */
  get canAskPath(): boolean {
    const pauseMs = this.isPathAwaited ? pathLifeMs : pathPauseMs;
    return this.mayMove && !this.isClear() && BattleClock.tickTime - this.pathFindTime >= pauseMs;
  }

  /**
   * A walk that the actor's own decisions don't disturb; false when refused. `onEnd` runs only where it leads, not when
   * something else stops it.
   */
  tweenMoveTo(
    x: number,
    y: number,
    onEnd: (() => void) | null = null,
    mode: number = PathMode.FREE,
  ): boolean {
    if (this.battle?.map?.isBlocked(x, y)) {
      if (this.isMain) queueMessage('无法前往该区域');
      return false;
    }
    if (!this.mayMove || this.isClear() || this.died) return false;
    if (this.isAttacking) this.stopAttack();
    // Other states would end the walk.
    if (this.state !== ActorState.PICK_UP) this.changeState(ActorState.IDLE);
    this.isForcedMovement = true;
    this.moveEndCallBack = onEnd;
    this.forgetPath();
    this.askPath(x, y, mode);
    return true;
  }

  private askPath(x: number, y: number, mode: number): void {
    const map = this.battle?.map;
    if (!map) return;
    this.pathFindTime = BattleClock.tickTime;
    const request = ++this.pathRequest;
    this.isPathAwaited = true;
    cell.x = x;
    cell.y = y;
    if (mode === PathMode.FREE) map.getGridNotOccupy(x, y, this, cell);
    else if (mode === PathMode.BESIDE) map.getGridRoundNotOccupy(x, y, this, cell);
    map.findPath(this.cellX, this.cellY, cell.x, cell.y, (path) => this.onPath(request, path));
  }

  private onPath(request: number, path: readonly Point[] | null): void {
    if (request !== this.pathRequest || this.isClear()) return;
    this.isPathAwaited = false;
    const isLate = BattleClock.tickTime - this.pathFindTime > pathLifeMs;
    if (isLate && !this.isForcedMovement) return;
    if (path && path.length < 2 && this.isForcedMovement) {
      // It stands there already.
      this.endWalk();
    } else if (!path || path.length < 2) {
      this.moveEndCallBack = null;
      this.changeState(ActorState.IDLE);
    } else {
      this.findPathList = path.slice(1);
      if (this.speed > 0) this.stepOn();
    }
  }

  private forgetPath(): void {
    const isShown = this.isMain && !!this.findPathList?.length;
    this.findPathList = null;
    if (isShown) eventBus.event(GameEvent.SELF_FIND_MAP_PATH);
  }

  protected dropPath(): void {
    this.forgetPath();
    this.moveEndCallBack = null;
    this.pathFindTime = 0;
    this.pathRequest++;
    this.isPathAwaited = false;
  }

  protected get hasPath(): boolean {
    return this.isPathAwaited || !!this.findPathList?.length;
  }

  /** Runners take two cells at once where the way is straight. False at the end of the path. */
  private stepOn(): boolean {
    const path = this.findPathList;
    let next = path?.shift();
    if (!path || !next) return false;
    const after = path[0];
    const isStraight =
      after && after.x - next.x === next.x - this.cellX && after.y - next.y === next.y - this.cellY;
    if (this.hasRun && isStraight) next = path.shift()!;
    if (this.isMain) eventBus.event(GameEvent.SELF_FIND_MAP_PATH, [path]);
    this.moveStep(next.x * CELL_WIDTH, next.y * CELL_HEIGHT);
    return true;
  }

  // ---------------------------------------------------------------- steps

  /** One step of its own decision, which others have to hear of. */
  moveStep(x: number, y: number): void {
    this.previousX = this.cellX;
    this.previousY = this.cellY;
    cell.x = x;
    cell.y = y;
    const dir = this.getFaceDir(cell);
    this.startMove(x, y);
    const isReported =
      this.isMain || this.mainActor?.actorType === ActorType.MAIN_ROLE || this.isNeedSendMove();
    MoveOrStopCmd.create(this.id, dir, x, y, true, true, isReported);
  }

  protected isNeedSendMove(): boolean {
    return false;
  }

  /** One step to a point in map pixels; `dir` -1 faces the way. */
  startMove(x: number, y: number, dir = -1, fromServer = false): void {
    this.resetCombo();
    if (this.speed <= 0) return;
    this.doMove(x, y, dir);
    if (!fromServer) return;
    this.serverEndX = x;
    this.serverEndY = y;
  }

  protected doMove(x: number, y: number, dir = -1): void {
    const { actorView: view, battle } = this;
    if (!view) return;
    if (this.isSelfSide) battle?.map?.touchRoadPoint(view.x, view.y);
    cell.x = x;
    cell.y = y;
    this.dir = dir === -1 ? this.getFaceDir(cell) : dir;
    this.stepFromX = this.cellX;
    this.stepFromY = this.cellY;
    this.nextX = Math.floor(x / CELL_WIDTH);
    this.nextY = Math.floor(y / CELL_HEIGHT);
    this.startX = view.x;
    this.startY = view.y;
    this.endX = x;
    this.endY = y;
    this.stepCells = this.cellsTo(this.nextX, this.nextY);
    this.isRun = this.hasRun && this.stepCells > 1;
    this.motion = this.isRun ? MotionIds.run! : MotionIds.walk!;
    const [frames, framesPerSecond] = view.getModelFrameData(this.motion);
    view.moveFrameRatio = ((1000 * frames) / framesPerSecond / WALK_MS) * this.speed;
    this.progress = 0;
    this.isHalted = false;
    this.nextSort = 1 / this.stepCells;
    this.isMoving = true;
    gameGlobal.fightViewShared?.onActorMove(this.self, this.nextX, this.nextY, this.stepMs);
  }

  /** Of the whole step. */
  protected get stepMs(): number {
    return (WALK_MS * this.stepCells) / (this.isRun ? 2 * this.speed : this.speed);
  }

  /** Buffs may change the speed on the way. */
  protected onMoving(): void {
    if (this.isTweening) return;
    if (this.speed <= 0) {
      this.waitInStep();
      return;
    }
    if (this.isHalted) this.motion = this.isRun ? MotionIds.run! : MotionIds.walk!;
    this.isHalted = false;
    this.progress += FRAME_MS / this.stepMs;
    if (!(this.progress < 1 - tolerance)) this.progress = 1;
    const { progress, startX, startY } = this;
    this.actorView?.translateTo(
      startX + (this.endX - startX) * progress,
      startY + (this.endY - startY) * progress,
    );
    if (progress === 1) {
      this.settle(this.nextX, this.nextY);
      if (!this.isOwn || !this.isSynchronize4Xy()) this.waitForServer();
      this.onMoveOneStepFinish();
    } else if (progress >= this.nextSort - tolerance) {
      this.nextSort += 1 / this.stepCells;
      this.settle(
        Math.round(this.stepFromX + (this.nextX - this.stepFromX) * progress),
        Math.round(this.stepFromY + (this.nextY - this.stepFromY) * progress),
      );
    }
  }

  /** Stands where it is; an attack does not wait for the rest of the step. */
  private waitInStep(): void {
    if (!this.isHalted) this.motion = MotionIds.stand!;
    this.isHalted = true;
    const next = this.cmdList[0];
    if (next && next.type !== BattleCmdType.MOVE_OR_STOP) this.isMoving = false;
  }

  /** This client moves the actor, and the server is told. */
  private get isOwn(): boolean {
    return this.isMain || this.isMyPartner || this.isRobot || this.isMyDivided;
  }

  /** The server has confirmed the step, or does not confirm steps at all. */
  protected isSynchronize4Xy(): boolean {
    return this.serverEndX === undefined || (this.serverEndX === this.endX && this.serverEndY === this.endY);
  }

  protected waitForServer(): void {
    this.serverWaitFrames = serverWait;
    this.serverEndX = undefined;
  }

  protected onMoveOneStepFinish(): void {
    this.moveAlong();
  }

  /** After each step: goes on, turns to an enemy, or stops. */
  protected moveAlong(): void {
    if (!this.mayMove) {
      this.stopMove();
      return;
    }
    if (!this.isForcedMovement && this.isAIMode() && this.turnToTarget()) return;
    if (this.stepOn()) return;
    const command = this.cmdList.shift();
    if (command && this.battle) {
      if (command.type !== BattleCmdType.MOVE_OR_STOP) this.endWalk();
      command.execute(this.battle);
    } else if (this.isPathAwaited) {
      this.isMoving = false;
    } else {
      this.endWalk();
    }
  }

  /** True: the actor does something else now than to follow its path. */
  private turnToTarget(): boolean {
    if (this.state === ActorState.FOLLOW) {
      if (!this.stepOn()) this.stopMove(false);
      return true;
    }
    const { state, target } = this._searchAttackTarget();
    if (!target) return false;
    if (state === ActorState.FIGHT) {
      // Perhaps it is on its way there already.
      if (this.isCloser(target) && this.checkAbdicatePos(target)) return !this.findPathList?.length;
      this.lockedTarget = target;
      this.stopMove(false);
      this.motion = MotionIds.stand!;
      this.changeState(ActorState.FIGHT);
      return true;
    }
    const goal = this.findPathList?.at(-1);
    if (state !== ActorState.APPROACH || !goal || this.findPathList!.length < 2) return false;
    const fromGoal = target.getDistance(goal.x, goal.y);
    if (this.getDistance(target) < fromGoal && fromGoal >= 2 * target.radiusDistance + 1) {
      this.lockedTarget = target;
      this.moveTo(target);
    }
    return false;
  }

  private endWalk(): void {
    const onEnd = this.moveEndCallBack;
    this.stopMove();
    this.isForcedMovement = false;
    onEnd?.();
  }

  stopMove(toIdle = true): void {
    this.isMoving = false;
    this.hideMapFlag();
    this.dropPath();
    if (toIdle) this.changeState(ActorState.IDLE);
  }

  protected hideMapFlag(): void {
    if (!this.isMapFlagShown) return;
    this.isMapFlagShown = false;
    this.battle?.map?.unshowMoveFlag();
  }

  // ---------------------------------------------------------------- thrown about

  /** Straight to a point, whatever lies between. Without a duration at the actor's speed in pixels a second. */
  tweenTo(x: number, y: number, durationMs: number, onEnd: (() => void) | null = null): void {
    const view = this.actorView;
    if (!view) return;
    this.nextX = Math.floor(x / CELL_WIDTH);
    this.nextY = Math.floor(y / CELL_HEIGHT);
    this.startX = view.x;
    this.startY = view.y;
    this.endX = x;
    this.endY = y;
    this.tweenMs = durationMs || (Math.hypot(x - view.x, y - view.y) / this.speed) * 1000 || 1;
    this.progress = 0;
    this.isMoving = true;
    this.tweenEndCallBack = onEnd;
    gameGlobal.fightViewShared?.onActorMove(this.self, this.nextX, this.nextY, this.tweenMs);
    this.isTweening = true;
    timers.frameLoop(1, this, this.tween);
  }

  private tween(): void {
    this.progress = Math.min(1, this.progress + timers.deltaMs / this.tweenMs);
    const { progress, startX, startY } = this;
    this.actorView?.translateTo(
      startX + (this.endX - startX) * progress,
      startY + (this.endY - startY) * progress,
    );
    if (progress === 1) this.endFlight();
  }

  /** Where the actor is now; the dead fall there. */
  protected endFlight(): void {
    if (!this.isTweening) return;
    timers.clear(this, this.tween);
    this.isTweening = this.isMoving = false;
    this._sortRoleScene();
    const onEnd = this.tweenEndCallBack;
    this.tweenEndCallBack = null;
    onEnd?.();
  }

  /** Thrown back by somebody who looks in `dir`, as far as nothing is in the way. */
  onRepel(dir: number, cells: number, durationMs: number): void {
    if (this.isStiff) return;
    this.dir = (dir + 4) % 8;
    const dx = DIR_DX[dir]!;
    const dy = DIR_DY[dir]!;
    let distance = 0;
    while (
      distance < cells &&
      !this.isPosOccupied(this.cellX + dx * (distance + 1), this.cellY + dy * (distance + 1))
    )
      distance++;
    this.setMotionEndHandler();
    this.actorView?.pause(-1);
    this.throwTo(
      (this.cellX + dx * distance) * CELL_WIDTH,
      (this.cellY + dy * distance) * CELL_HEIGHT,
      durationMs,
    );
  }

  doLeapPos(durationMs: number, onEnd: (() => void) | null): void {
    const goal = this.compelPos;
    this.compelPos = null;
    if (goal) this.throwTo(goal.x, goal.y, durationMs, onEnd);
    else onEnd?.();
  }

  private throwTo(x: number, y: number, durationMs: number, onEnd?: (() => void) | null): void {
    if (this.died) {
      onEnd?.();
      return;
    }
    this.isStiff = true;
    this.tweenTo(x, y, durationMs, () => {
      this.isStiff = false;
      this.actorView?.play();
      onEnd?.();
    });
  }

  // ---------------------------------------------------------------- jumps

  /** Map pixels. */
  JumpTo(x: number, y: number, isReported = true): void {
    this.isJumping = true;
    JumpCmd.create(this.id, x, y, isReported);
  }

  startJump(x: number, y: number): void {
    this.doJump(x, y);
    this.isJumping = false;
  }

  protected doJump(x: number, y: number): void {
    this.dropPath();
    this.resetState();
    this.lockedTarget = null;
    this.setPos(x, y, true);
  }

  override resetState(): void {
    super.resetState();
    this.isJumping = false;
  }

  // ---------------------------------------------------------------- cells around

  isPosOccupied(x: number, y: number): boolean {
    return !!GridOccupancy.hasGrid(x, y) || this.isBlocked(x, y);
  }

  protected isBlocked(x: number, y: number): boolean {
    return this.battle?.map?.isBlocked(x, y) ?? true;
  }

  /** One step, if need be aside. */
  protected move(dir: number): void {
    const next = { x: 0, y: 0 };
    if (this.getMovePosByDir(dir, 1, next, false, true))
      this.moveStep(next.x * CELL_WIDTH, next.y * CELL_HEIGHT);
    else this.changeState(ActorState.IDLE);
  }

  /** The furthest cell that the actor reaches straight ahead; `sidestep` lets it begin beside that. */
  getMovePosByDir(dir: number, steps: number, out: Point, checkOccupied = false, sidestep = false): boolean {
    out.x = this.cellX;
    out.y = this.cellY;
    const isFree = (x: number, y: number): boolean =>
      this.isOnMap(x, y) && !(checkOccupied ? this.isPosOccupied(x, y) : this.isBlocked(x, y));
    if (this.walkStraight(dir, steps, out, isFree)) return true;
    if (!sidestep) return false;
    for (const turn of sideTurns) {
      const aside = (dir + turn + 8) % 8;
      const x = this.cellX + DIR_DX[aside]!;
      const y = this.cellY + DIR_DY[aside]!;
      if ((x === this.previousX && y === this.previousY) || !isFree(x, y)) continue;
      out.x = x;
      out.y = y;
      return true;
    }
    return false;
  }

  /** The same from `out` on, whoever stands there. */
  getRandomWalkPos(dir: number, steps: number, out: Point): boolean {
    return this.walkStraight(dir, steps, out, (x, y) => this.isOnMap(x, y) && !this.isBlocked(x, y));
  }

  /** Moves `out` up to the first cell that is not free; false when that is the next one. */
  private walkStraight(
    dir: number,
    steps: number,
    out: Point,
    isFree: (x: number, y: number) => boolean,
  ): boolean {
    let walked = 0;
    while (walked < steps && isFree(out.x + DIR_DX[dir]!, out.y + DIR_DY[dir]!)) {
      out.x += DIR_DX[dir]!;
      out.y += DIR_DY[dir]!;
      walked++;
    }
    return walked > 0;
  }

  private isOnMap(x: number, y: number): boolean {
    const map = this.battle?.map;
    return !!map && x >= 0 && y >= 0 && x < map.maxRow && y < map.maxCol;
  }

  isCloser(target: BattleActor): boolean {
    return this.getDistance(target) <= 1 + target.radiusDistance;
  }

  /** Steps off a cell that others stand on, or out of a boss's shadow. True as long as it is not done. */
  checkAbdicatePos(target: BattleActor | null = this.lockedTarget): boolean {
    if (!target || !this.mayMove || !this.findPlaceAside(target)) return false;
    const goal = this.findPathList?.at(-1);
    if (goal?.x === aside.x && goal.y === aside.y) return true;
    this.forgetPath();
    if (!this.isPathAwaited) this.pathFindTime = 0;
    this.moveTo(aside, PathMode.EXACT);
    return true;
  }

  /** Leaves a better place to fight from in `aside`, if there is one. */
  private findPlaceAside(target: BattleActor): boolean {
    const { map } = this.battle ?? {};
    if (!map) return false;
    const isCrowded = this.isCrowded(target);
    if (target.actorType === ActorType.BOSS) {
      const reach = 1 + target.radiusDistance;
      const isBeside = Math.abs(this.cellX - target.x) >= reach;
      if (isBeside && !isCrowded) return false;
      if (this.findPlaceBeside(target, reach)) return true;
    }
    if (!isCrowded) return false;
    map.getGridRoundNotOccupy(target.x, target.y, this, aside);
    return aside.x !== target.x || aside.y !== target.y;
  }

  /** Whoever came first may stay, unless it stands within its target. */
  private isCrowded(target: BattleActor): boolean {
    const here = GridOccupancy.hasGrid(this.cellX, this.cellY);
    if (!here || here.count < 2) return false;
    const [first] = here.actors.keys();
    return first !== this.id || (target.x === this.cellX && target.y === this.cellY);
  }

  /** To the left or right of somebody who is taller than all others, so that both are seen. */
  private findPlaceBeside(target: BattleActor, cells: number): boolean {
    const side = this.cellX < target.x ? -cells : cells;
    for (const row of nearRows) {
      for (const column of [side, -side]) {
        aside.x = target.x + column;
        aside.y = target.y + row;
        if (!this.isPosOccupied(aside.x, aside.y)) return true;
      }
    }
    return false;
  }

  /** From the cell of the target to one beside it. */
  moveToRound(target: BattleActor): boolean {
    for (const dir of shuffledDirs()) {
      if (this.isBlocked(target.x + DIR_DX[dir]!, target.y + DIR_DY[dir]!)) continue;
      this.move(dir);
      return true;
    }
    return false;
  }
}
