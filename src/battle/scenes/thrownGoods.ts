import type { Point } from '#engine';
import { BattleClock } from '../../scene/BattleClock';
import { CELL_HEIGHT, CELL_WIDTH } from '../../scene/map/cells';
import type { BattleActor } from '../actor/BattleActor';

/** Cells around a place, without the place itself. */
export function cellsAround(reach: number): Point[] {
  const steps = Array.from({ length: 2 * reach + 1 }, (_, index) => index - reach);
  return steps.flatMap((x) => steps.map((y) => ({ x, y }))).filter(({ x, y }) => x !== 0 || y !== 0);
}

/** So many different ones, drawn at random. */
export function draw<T>(list: readonly T[], count: number): T[] {
  const left = [...list];
  const drawn: T[] = [];
  while (drawn.length < count && left.length)
    drawn.push(...left.splice(Math.floor(Math.random() * left.length), 1));
  return drawn;
}

/** Map pixels of the middle of a cell beside an actor. */
export function besideActor({ x, y }: BattleActor, offset: Point): Point {
  return { x: (x + offset.x + 0.5) * CELL_WIDTH, y: (y + offset.y + 0.5) * CELL_HEIGHT };
}

/** What lies on the ground for a moment before it flies off, oldest first. */
export class ThrownGoods<Thrown extends object> {
  private readonly waiting: { time: number; thrown: Thrown }[] = [];

  constructor(private readonly lieMs: number) {}

  add(thrown: Thrown): void {
    this.waiting.push({ time: BattleClock.tickTime + this.lieMs, thrown });
  }

  *takeDue(): Iterable<Thrown> {
    while (this.waiting[0] && this.waiting[0].time <= BattleClock.tickTime)
      yield this.waiting.shift()!.thrown;
  }

  takeAll(): Thrown[] {
    return this.waiting.splice(0).map(({ thrown }) => thrown);
  }
}
