/*
 * Builds a landmark of several boulders: one large stone in the middle and smaller ones in a ring
 * around it. `rocks` settles all places and sizes first, then `paintBoulder` draws the stones from
 * back to front. One random generator runs through both steps, so an extra draw anywhere changes
 * every stone after it.
 */
import { mix } from '../basics/color';
import { randomFrom } from '../basics/noise';
import { relief } from '../basics/relief';
import { type Context, surface } from '../basics/surface';
import { type Landmark, landmark, shadow } from './landmark';
import type { Look } from './themes';

/** A group of boulders that fills an oval of `width` by `depth`. */
export function rocks(look: Look, width: number, depth: number, seed: number): Landmark {
  const random = randomFrom(seed);
  const rise = Math.min(width, depth) * 0.62 + 34;
  return landmark(width * 1.4, depth / 2 + rise, depth * 0.8, (context) => {
    shadow(context, width * 0.05, depth * 0.12, width * 0.62, depth / width);
    // A width of 100 gives 2 by rounding, which the lower limit raises to 4.
    const count = Math.max(4, Math.round(width / 46));
    const boulders = Array.from({ length: count }, (_, i) => {
      const angle = (i / count) * Math.PI * 2 + random();
      // The first boulder has no reach and stays in the middle; at width 100 its size is 34,
      // against 15 to 24 for the others.
      const reach = i === 0 ? 0 : 0.45 + random() * 0.3;
      return {
        x: Math.cos(angle) * reach * width * 0.4,
        y: Math.sin(angle) * reach * depth * 0.36 + depth * 0.12,
        size: width * (i === 0 ? 0.34 : 0.15 + random() * 0.09),
      };
    }).sort((a, b) => a.y - b.y);
    for (const { x, y, size } of boulders) paintBoulder(context, look, x, y, size, rise, random);
  });
}

function paintBoulder(
  context: Context,
  { rock }: Look,
  x: number,
  y: number,
  size: number,
  rise: number,
  random: () => number,
): void {
  const height = Math.min(rise, size * (1.05 + random() * 0.5));
  const corners = 9;
  // The angle runs from the left over the top to the right, as y grows downwards. The uneven
  // `reach` makes the nine corners rough.
  const edge = Array.from({ length: corners }, (_, i) => {
    const angle = Math.PI + (i / (corners - 1)) * Math.PI;
    const reach = 0.8 + random() * 0.28;
    return [Math.cos(angle) * size * reach, Math.sin(angle) * height * reach] as const;
  });
  // The origin lies 0.72 of the way down, which leaves 1.8 times `size` above it. The tallest
  // corner needs at most 1.55 * 1.08, about 1.67 times `size`, so the mask does not cut it off.
  const full = size * 2.5;
  const mask = surface(full, full, (target) => {
    target.translate(full / 2, full * 0.72);
    target.fillStyle = '#fff';
    target.beginPath();
    for (const [px, py] of edge) target.lineTo(px, py);
    target.quadraticCurveTo(size * 0.5, size * 0.3, 0, size * 0.26);
    target.quadraticCurveTo(-size * 0.6, size * 0.24, edge[0]![0], edge[0]![1]);
    target.fill();
    // Cracks
    target.globalCompositeOperation = 'destination-out';
    target.lineWidth = 1.5;
    for (let i = 0; i < 4; i++) {
      // Picks corners 2 to 6, so cracks never start at the two outermost corners on either side.
      const [px, py] = edge[2 + Math.floor(random() * (corners - 4))]!;
      target.beginPath();
      target.moveTo(px * 0.9, py * 0.92);
      target.lineTo(px * 0.5 + random() * 12, py * 0.45);
      target.lineTo(px * 0.3 + random() * 16, size * 0.1);
      target.stroke();
    }
  });
  const ramp = [mix(rock[0], '#000000', 0.45), rock[0], rock[1], rock[2], mix(rock[2], '#ffffff', 0.5)];
  const dark = relief(mask, {
    material: { ramp, gloss: 0.1 },
    bevel: size * 0.24,
    depth: 1.3,
    fall: 0.55,
    lift: -0.04,
  });
  // A dark shape, slightly smaller than the stone, goes underneath. Without it the ground would
  // show through the cracks cut out of the mask.
  context.fillStyle = mix(rock[0], '#000000', 0.5);
  context.save();
  context.translate(x, y);
  context.beginPath();
  for (const [px, py] of edge) context.lineTo(px * 0.96, py * 0.96);
  context.lineTo(0, size * 0.2);
  context.fill();
  context.restore();
  context.drawImage(dark, x - full / 2, y - full * 0.72);
}
