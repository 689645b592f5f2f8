/** Straight pieces that stand for one curve. */
const pieces = 12;
const valuesPerKnot = 6;

export interface CurvePlace {
  x: number;
  y: number;
  /** Radians. */
  angle: number;
}

/** A curve through knots, as a row of short straight pieces that can be walked along. */
export class CurveLine {
  /** Of each point: x, y and the way to it. */
  private points = new Float64Array(0);
  private count = 0;

  get length(): number {
    return this.points[this.count * 3 - 1] ?? 0;
  }

  /**
   * Each knot has the x, y of the handle before it, of itself and of the handle after it. Answers false for less
   * than a curve.
   */
  trace(knots: ArrayLike<number>): boolean {
    const curves = Math.floor(knots.length / valuesPerKnot) - 1;
    if (curves < 1) return false;
    const needed = (curves * pieces + 1) * 3;
    if (this.points.length < needed) this.points = new Float64Array(needed);
    this.count = 0;
    this.add(knots[2]!, knots[3]!);
    for (let curve = 0; curve < curves; curve++) {
      const from = curve * valuesPerKnot + 2;
      for (let piece = 1; piece <= pieces; piece++) {
        const share = piece / pieces;
        this.add(pointOf(knots, from, share), pointOf(knots, from + 1, share));
      }
    }
    return true;
  }

  /** Before its start and after its end the line goes straight on. */
  at(way: number): CurvePlace {
    const { points, count } = this;
    let end = 1;
    while (end < count - 1 && points[end * 3 + 2]! < way) end++;
    const from = (end - 1) * 3;
    const x = points[from]!;
    const y = points[from + 1]!;
    const rest = way - points[from + 2]!;
    const angle = Math.atan2(points[end * 3 + 1]! - y, points[end * 3]! - x);
    return { x: x + Math.cos(angle) * rest, y: y + Math.sin(angle) * rest, angle };
  }

  private add(x: number, y: number): void {
    const { points } = this;
    const at = this.count++ * 3;
    points[at] = x;
    points[at + 1] = y;
    points[at + 2] = at ? points[at - 1]! + Math.hypot(x - points[at - 3]!, y - points[at - 2]!) : 0;
  }
}

/** One axis of a curve from a knot, by its handle after and the next knot's handle before, to that knot. */
function pointOf(knots: ArrayLike<number>, from: number, share: number): number {
  const rest = 1 - share;
  return (
    rest ** 3 * knots[from]! +
    3 * rest ** 2 * share * knots[from + 2]! +
    3 * rest * share ** 2 * knots[from + 4]! +
    share ** 3 * knots[from + 6]!
  );
}
