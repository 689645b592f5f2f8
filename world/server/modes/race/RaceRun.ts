import { cell, type Point } from '../../../maps/plan';
import { track } from '../../../tables/content/modes/copies';
import type { Clock } from '../../clock';
import { toPixels } from '../../scene/actors';
import { directionOf } from '../../scene/monsterMind';

export const racerCount = 4;
const stepMs = 200;
/** Speeds are tenths of map pixels a second. */
const pace = { least: 130, most: 170, lastsMs: 6000 } as const;
const spurt = { amount: 300, lastsMs: 3000 } as const;
/** However many players cheer. */
const mostCheers = 60;
const cheerLastsMs = 5000;

interface Leg {
  from: Point;
  to: Point;
  /** Way to its start and its own length, in map pixels. */
  before: number;
  length: number;
}

const legs: Leg[] = [];
for (const [index, corner] of track.course.slice(1).entries()) {
  const [from, to] = [toPixels(track.course[index]!), toPixels(corner)];
  const last = legs.at(-1);
  const before = last ? last.before + last.length : 0;
  legs.push({ from, to, before, length: Math.hypot(to.x - from.x, to.y - from.y) });
}
const finish = legs.at(-1)!.before + legs.at(-1)!.length;

const wayTo = (place: Point): number => {
  const { x, y } = toPixels(place);
  const leg = legs.find(
    ({ from, to }) => (from.y === y && (x - from.x) * (x - to.x) <= 0) || (from.x === x && to.x === x),
  )!;
  return leg.before + Math.hypot(x - leg.from.x, y - leg.from.y);
};
const boxes = track.boxes.map(wayTo);

interface Push {
  amount: number;
  endsAtMs: number;
}
interface Racer {
  way: number;
  pace: number;
  pushes: Push[];
  cheers: Push[];
}

const sum = (pushes: readonly Push[]): number => pushes.reduce((total, { amount }) => total + amount, 0);

/** One race on its way. It only depends on the time that has passed, not on who watches. */
export class RaceRun {
  /** The racers that have reached the goal, in order. */
  readonly arrived: number[] = [];
  private readonly racers: Racer[] = Array.from({ length: racerCount }, () => ({
    way: 0,
    pace: 0,
    pushes: [],
    cheers: [],
  }));
  private changesPaceAtMs: number;

  constructor(
    private timeMs: number,
    private readonly clock: Clock,
    /** What each racer runs faster than the others, or slower. */
    private readonly leads: readonly number[],
  ) {
    this.changesPaceAtMs = timeMs;
    this.drawPaces();
  }

  get isOver(): boolean {
    return this.arrived.length === racerCount;
  }
  /** Time up to which it has run; it stands still once all are there. */
  get ranUntilMs(): number {
    return this.timeMs;
  }

  runTo(nowMs: number): void {
    while (!this.isOver && this.timeMs + stepMs <= nowMs) this.step();
  }

  /** Players make a racer faster, or hold it up. */
  cheer(index: number, amount: number): void {
    this.racers[index]!.cheers.push({ amount, endsAtMs: this.timeMs + cheerLastsMs });
  }

  /** Of each racer: by itself, and with what the players do. */
  get speeds(): { own: number[]; all: number[] } {
    const own = this.racers.map((racer) => racer.pace + sum(racer.pushes));
    const all = this.racers.map(({ cheers }, index) => {
      const cheered = Math.max(-mostCheers, Math.min(sum(cheers), mostCheers));
      return own[index]! + cheered;
    });
    return { own, all };
  }

  placeOf(index: number): { at: Point; dir: number } {
    return placeOnTrack(index, this.racers[index]!.way);
  }

  private step(): void {
    this.timeMs += stepMs;
    if (this.timeMs >= this.changesPaceAtMs) this.drawPaces();
    const isRunning = ({ endsAtMs }: Push): boolean => endsAtMs > this.timeMs;
    const speeds = this.speeds.all;
    const finishers: number[] = [];
    this.racers.forEach((racer, index) => {
      if (this.arrived.includes(index)) return;
      const before = racer.way;
      racer.way += (speeds[index]! / 10) * (stepMs / 1000);
      racer.pushes = racer.pushes.filter(isRunning);
      racer.cheers = racer.cheers.filter(isRunning);
      if (boxes.some((box) => before < box && box <= racer.way)) this.openBox(racer);
      if (racer.way >= finish) finishers.push(index);
    });
    finishers.sort((one, other) => this.racers[other]!.way - this.racers[one]!.way);
    this.arrived.push(...finishers);
  }

  /** Nobody knows what is inside. */
  private openBox({ pushes }: Racer): void {
    const amount = this.clock.chance() < 0.5 ? spurt.amount : -spurt.amount;
    pushes.push({ amount, endsAtMs: this.timeMs + spurt.lastsMs });
  }

  private drawPaces(): void {
    this.changesPaceAtMs += pace.lastsMs;
    for (const [index, racer] of this.racers.entries())
      racer.pace = 10 * this.clock.between(pace.least, pace.most) + this.leads[index]!;
  }
}

/** Side by side, so that nobody runs through another. */
export function placeOnTrack(index: number, way: number): { at: Point; dir: number } {
  const { from, to, before, length } = legs.findLast((leg) => way >= leg.before)!;
  const share = Math.min(1, (way - before) / length);
  const lane = (index - (racerCount - 1) / 2) / racerCount;
  const at = {
    x: (from.x + (to.x - from.x) * share) / cell.width + 2 * lane,
    y: (from.y + (to.y - from.y) * share) / cell.height + 3 * lane,
  };
  return { at, dir: directionOf(to.x - from.x, to.y - from.y) };
}
