/*
 * Paints three kinds of marks on a context handed in: a number in laurels, a round stone, and a
 * stack of three bars. Raised metal parts are drawn as shapes on the mask that cast hands out,
 * while the stone itself is filled with gradients from the colours of a material. What lies behind
 * is painted first, so the number comes after its wreath and the rim after its stone.
 */
import { cast } from '../basics/cast';
import { alpha, mix } from '../basics/color';
import { type MaterialName, materials } from '../basics/materials';
import { type Context, radial, scoped } from '../basics/surface';
import { paintIcon } from './icons';
import { paintLettering } from './lettering';

/** The first three places: a number in a wreath. */
export function paintRank(
  context: Context,
  width: number,
  height: number,
  { place, material }: { place: string; material: MaterialName },
): void {
  paintIcon(context, width, height, { symbol: 'laurels', material, margin: 0.02 });
  // The number gets its own strip, moved down by a fifth. At a height of 100 the strip is 56 high,
  // runs from 20 to 76, and holds figures of about 46.
  const line = height * 0.56;
  scoped(context, () => {
    context.translate(0, height * 0.2);
    paintLettering(context, width, line, { text: place, material, plain: true, size: line * 0.82 });
  });
}

/** Round stones of a path, lit or waiting. */
export function paintOrb(
  context: Context,
  width: number,
  height: number,
  { material, lit = true }: { material: MaterialName; lit?: boolean },
): void {
  const [x, y, radius] = [width / 2, height / 2, Math.min(width, height) * 0.34];
  // A waiting stone takes its colours from 'ink' whatever material was asked for. The ramp needs
  // at least four colours, as entries 1 to 3 are read.
  const ramp = materials[lit ? material : 'ink'].ramp;
  const [dark, middle, light] = [ramp[1]!, ramp[2]!, ramp[3]!];
  // The glow ends at 1.46 * 0.34, about 0.496 of the smaller side, so it fades out just before the
  // nearest edge. Its stop at 0.68 falls almost exactly on the rim of the stone.
  if (lit) {
    context.fillStyle = radial(context, x, y, radius * 1.46, {
      0: alpha(light, 0.8),
      0.68: alpha(middle, 0.5),
      1: alpha(middle, 0),
    });
    context.fillRect(0, 0, width, height);
  }
  // The light sits up and to the left of the middle. The far rim is about 1.51 radii away from it,
  // so a reach of 1.6 still covers the whole stone.
  context.fillStyle = radial(context, x - radius * 0.32, y - radius * 0.4, radius * 1.6, {
    0: mix(light, '#ffffff', 0.8),
    0.3: light,
    0.62: middle,
    1: dark,
  });
  context.beginPath();
  context.arc(x, y, radius, 0, Math.PI * 2);
  context.fill();
  cast(
    context,
    [0, 0, width, height],
    { material: lit ? 'gold' : 'iron', bevel: 1.2, shadow: 0.4 },
    (mask) => {
      mask.lineWidth = Math.max(1.6, radius * 0.16);
      mask.beginPath();
      mask.arc(x, y, radius, 0, Math.PI * 2);
      mask.stroke();
    },
  );
}

/** Three lines, whole or broken, from the lowest up: bits of `lines`. */
export function paintTrigram(
  context: Context,
  width: number,
  height: number,
  { lines, material = 'gold' }: { lines: number; material?: MaterialName },
): void {
  cast(context, [0, 0, width, height], { material, bevel: height * 0.03 }, (mask) => {
    const [left, wide, thick] = [width * 0.14, width * 0.72, height * 0.15];
    for (let i = 0; i < 3; i++) {
      // y grows downwards, so bit 0 is the lowest bar: the tops lie at 0.68, 0.42 and 0.16 of the
      // height. With lines = 1 the lowest bar is whole and the two above are broken.
      const y = height * (0.68 - i * 0.26);
      if ((lines >> i) & 1) mask.fillRect(left, y, wide, thick);
      else {
        mask.fillRect(left, y, wide * 0.42, thick);
        // Two pieces of 0.42 leave a gap of 0.16 in the middle, and the outer ends match those of
        // a whole bar.
        mask.fillRect(left + wide * 0.58, y, wide * 0.42, thick);
      }
    }
  });
}
