import { cast } from '../basics/cast';
import { alpha, mix } from '../basics/color';
import { type MaterialName, materials } from '../basics/materials';
import { type Context, radial } from '../basics/surface';

interface WheelOptions {
  /** Degrees from the top, clockwise, at which the segments meet, ascending. */
  borders: readonly number[];
  /** Of the segments in turn, the first one behind the first border. */
  tones: readonly MaterialName[];
  /** Draws a single segment, bright, in place of the wheel. */
  only?: number;
}

const toRadians = (degrees: number): number => ((degrees - 90) * Math.PI) / 180;

/** A wheel of fortune in a golden rim. */
export function paintWheel(
  context: Context,
  width: number,
  height: number,
  { borders, tones, only }: WheelOptions,
): void {
  const [x, y, radius] = [width / 2, height / 2, Math.min(width, height) / 2 - 10];
  const trace = (it: Context, from: number, to: number): void => {
    it.beginPath();
    it.moveTo(x, y);
    it.arc(x, y, radius, toRadians(from), toRadians(to));
    it.closePath();
  };
  borders.forEach((from, index) => {
    if (only !== undefined && only !== index) return;
    const to = borders[index + 1] ?? borders[0]! + 360;
    const [, dark, middle, light] = materials[tones[index % tones.length]!].ramp;
    const isBright = only !== undefined;
    context.fillStyle = radial(context, x, y, radius, {
      0: isBright ? alpha('#fff2b0', 0.2) : mix(dark!, '#000000', 0.5),
      0.7: isBright ? alpha('#ffd860', 0.5) : mix(dark!, middle!, 0.3),
      1: isBright ? alpha('#ffe890', 0.8) : mix(middle!, light!, 0.1),
    });
    trace(context, from, to);
    context.fill();
  });
  if (only !== undefined) return;
  cast(context, [0, 0, width, height], { material: 'gold', bevel: 2, shadow: 0.5 }, (mask) => {
    mask.lineWidth = 12;
    mask.beginPath();
    mask.arc(x, y, radius, 0, 2 * Math.PI);
    mask.stroke();
    mask.lineWidth = 4;
    for (const border of borders) {
      mask.beginPath();
      mask.moveTo(x, y);
      mask.lineTo(x + radius * Math.cos(toRadians(border)), y + radius * Math.sin(toRadians(border)));
      mask.stroke();
    }
  });
}
