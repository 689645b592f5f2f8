import { timers } from '#engine';
import type { pb } from '#pb';
import { MoveOrStopCmd } from '../../battle/commands/MoveOrStopCmd';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

/** Share of the way to its last known place that a racer takes at each step. */
const LERP_VALUE = 0.8;
const LOOP_TIME = 30;
/** Pixels that nobody sees. */
const tolerance = 0.1;
/** Farther behind than this a racer is put where it is: the game has slept, or runs slowly. */
const lostPixels = 200;

const lerp = (from: number, to: number): number => from + (to - from) * LERP_VALUE;

/** Lets the racers glide between the places that the server tells. */
export class RacerMoves {
  /** The last one of each racer, in order of first arrival. */
  private readonly latest: pb.SceneMoveNtf[] = [];

  clear(): void {
    this.latest.length = 0;
  }

  /** False when the racer was not under way yet. */
  track(move: pb.SceneMoveNtf): boolean {
    const index = this.latest.findIndex(({ objId }) => objId === move.objId);
    if (index < 0) {
      this.latest.push(move);
      return false;
    }
    this.latest[index] = move;
    const places = new Map(this.latest.map(({ objId, x, y }) => [objId, { x, y }]));
    eventBus.event(GameEvent.TORTOISE_PROGRESSBAR_UPDATE, [places]);
    return true;
  }

  start(): void {
    if (!timers.has(this, this.step)) timers.loop(LOOP_TIME, this, this.step);
  }
  stop(): void {
    timers.clear(this, this.step);
  }

  step(): void {
    const battle = gameGlobal.curBattle;
    for (const { objId, x, y, dir } of this.latest) {
      const racer = battle?.getBattleActorById(objId);
      const view = racer?.actorView;
      if (!view) continue;
      if (Math.hypot(x - view.x, y - view.y) > lostPixels) racer.startJump(x, y);
      const [nextX, nextY] = [lerp(view.x, x), lerp(view.y, y)];
      if (Math.abs(view.x - nextX) > tolerance || Math.abs(view.y - nextY) > tolerance)
        follow(objId, nextX, nextY, dir);
    }
  }
}

/** The server knows of it already. */
export function follow(objId: number, x: number, y: number, dir: number): void {
  MoveOrStopCmd.create(objId, dir, x, y, true, false, false, true);
}
