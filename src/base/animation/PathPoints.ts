export interface TrackPoint {
  x: number;
  y: number;
  /** Degrees. */
  rotation: number;
}

const degrees = 180 / Math.PI;
const degreesPerDirection = 45;

/** A track of straight pieces. Queries write into one result, which the next query overwrites. */
export class PathPoints {
  points: TrackPoint[] = [];
  /** Ms from end to end. */
  time = -1;
  /** Length up to each point, as a share of the whole. */
  private shares: number[] | null = null;
  private readonly result: TrackPoint = { x: 0, y: 0, rotation: 0 };

  /**
   * The place at a share of the length. The track is written for the direction 0 (up); another one turns it, and
   * `angleOffset` degrees on top.
   */
  getCurrentPoint(progress: number, fromDir?: number | null, angleOffset = 0): TrackPoint {
    this.shares ??= this.measure();
    const { result, shares } = this;
    let end = 1;
    while (end < shares.length - 1 && progress >= shares[end]!) end++;
    const from = this.points[end - 1];
    const to = this.points[end] ?? from;
    if (!from || !to) return result;
    const length = shares[end]! - shares[end - 1]!;
    const share = length > 0 ? Math.min(1, Math.max(0, (progress - shares[end - 1]!) / length)) : 1;
    const x = from.x + (to.x - from.x) * share;
    const y = from.y + (to.y - from.y) * share;
    const turn = typeof fromDir === 'number' ? fromDir * degreesPerDirection + angleOffset : 0;
    const cosine = Math.cos(turn / degrees);
    const sine = Math.sin(turn / degrees);
    result.x = x * cosine - y * sine;
    result.y = x * sine + y * cosine;
    result.rotation = Math.atan2(to.y - from.y, to.x - from.x) * degrees + turn;
    return result;
  }

  private measure(): number[] {
    let length = 0;
    const lengths = this.points.map(({ x, y }, index) => {
      const before = this.points[index - 1];
      if (before) length += Math.hypot(x - before.x, y - before.y);
      return length;
    });
    return lengths.map((each) => (length ? each / length : 0));
  }
}
