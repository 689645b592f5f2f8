/*
 * Paints the pieces of progress bars: an empty groove, the coloured filling that lies in it, and
 * the small health bar. Groove and filling are separate pictures, so the filling can change
 * without the groove being painted again. The filling takes its colours from the button faces,
 * which keeps both in the same tones.
 */
import { mix } from '../basics/color';
import { type Context, linear, scoped } from '../basics/surface';
import { faces, type Tone } from './buttons';

export function paintTrack(context: Context, width: number, height: number): void {
  const radius = height / 2;
  scoped(context, () => {
    context.beginPath();
    context.roundRect(0.5, 0.5, width - 1, height - 1, radius);
    context.fillStyle = linear(context, [0, 0, 0, height], { 0: '#0c0605', 1: '#38211a' });
    context.fill();
    context.strokeStyle = linear(context, [0, 0, 0, height], { 0: '#6a4626', 1: '#c6965a' });
    context.lineWidth = 1.8;
    context.beginPath();
    context.roundRect(1, 1, width - 2, height - 2, radius - 1);
    context.stroke();
  });
}

export function paintFilling(
  context: Context,
  width: number,
  height: number,
  { tone }: { tone: Tone },
): void {
  const [light, middle, dark] = faces[tone];
  // Leaves the rim of the track free. The height must be at least 6, since `roundRect` throws on a
  // negative radius.
  const inset = 3;
  const radius = height / 2 - inset;
  scoped(context, () => {
    context.beginPath();
    context.roundRect(inset, inset, width - 2 * inset, height - 2 * inset, radius);
    context.clip();
    context.fillStyle = linear(context, [0, inset, 0, height - inset], {
      0: mix(light, '#ffffff', 0.25),
      0.35: light,
      0.55: middle,
      1: dark,
    });
    context.fillRect(0, 0, width, height);
    context.fillStyle = 'rgba(255, 255, 255, 0.45)';
    // The gloss covers only the straight part: at height 20 the radius is 7, so it runs from 10 to
    // `width - 10`.
    context.fillRect(inset + radius, inset + 1.5, width - 2 * (inset + radius), 1.6);
  });
}

/** A thin bar over a fighter's head. */
export function paintHealth(
  context: Context,
  width: number,
  height: number,
  { color, ground = false }: { color: string; ground?: boolean },
): void {
  // Paints either the dark backing or the coloured bar, never both in one call.
  if (ground) {
    context.fillStyle = 'rgba(8, 4, 3, 0.88)';
    context.beginPath();
    context.roundRect(0, 0, width, height, 2.5);
    context.fill();
    context.strokeStyle = 'rgba(214, 172, 104, 0.85)';
    context.lineWidth = 1;
    context.strokeRect(0.5, 0.5, width - 1, height - 1);
    return;
  }
  context.fillStyle = linear(context, [0, 0, 0, height], {
    0: mix(color, '#ffffff', 0.5),
    0.4: color,
    1: mix(color, '#000000', 0.45),
  });
  context.fillRect(0, 0, width, height);
}
