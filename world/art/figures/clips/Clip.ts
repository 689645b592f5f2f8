import type { Context } from '../../paint/basics/surface';

/** Where a picture lies, seen from the origin of its clip; y grows downward. */
export interface Bounds {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Frames that are drawn around an origin: the foot point of a figure, the middle of an effect. */
export interface Clip {
  framesPerSecond: number;
  frames: readonly Bounds[];
  paint(context: Context, frame: number): void;
}
