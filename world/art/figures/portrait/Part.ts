import type { Bounds } from '../clips/Clip';
import type { Brush } from './brush';

/** A piece of a large figure, painted where it stands in the figure's picture. */
export interface Part extends Bounds {
  name: string;
  /** Bones that move it, from its root to its tip; the piece bends between them. */
  bones: readonly string[];
  paint(brush: Brush): void;
}

export const part = (
  name: string,
  [x, y, width, height]: readonly [number, number, number, number],
  bones: string | readonly string[],
  paint: (brush: Brush) => void,
): Part => ({ name, x, y, width, height, bones: typeof bones === 'string' ? [bones] : bones, paint });
