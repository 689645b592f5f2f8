/*
 * Paints one tree as a landmark, in a style picked by the theme. `tree` lays the shadow and then
 * hands over to a single painter, which works upwards from the origin, so heights are negative.
 * Nearly all measures are shares of `size`, while fine details such as single leaves keep a fixed
 * size in points. Randomness comes from one generator per tree, so the order of the draws is part
 * of the result.
 */
import { alpha, mix } from '../basics/color';
import { randomFrom } from '../basics/noise';
import { type Context, linear, radial, scoped } from '../basics/surface';
import { type Landmark, landmark, shadow } from './landmark';
import type { Look } from './themes';

/** About `size` points high, its foot at the origin. */
export function tree(look: Look, size: number, seed: number): Landmark {
  return landmark(size * 1.3, size * 1.1, size * 0.3, (context) => {
    const random = randomFrom(seed);
    shadow(context, size * 0.1, 0, size * 0.52);
    if (look.tree === 'bamboo') paintBamboo(context, look, size, random);
    else if (look.tree === 'pine' || look.tree === 'snowPine') paintFir(context, look, size, random);
    else if (look.tree === 'dead') paintBareTree(context, look, size, random);
    else if (look.tree === 'cactus') paintCactus(context, look, size);
    else paintCrown(context, look, size, random);
  });
}

/**
 * Stands 2 points below the origin and narrows from about `width` on either side to 0.35 of it at
 * the top. `lean` moves only the top. The gradient puts the light on the left, as the other
 * painters here do.
 */
function trunk(context: Context, height: number, width: number, lean: number, color: string): void {
  context.fillStyle = linear(context, [-width, 0, width, 0], {
    0: mix(color, '#ffffff', 0.25),
    0.5: color,
    1: mix(color, '#000000', 0.5),
  });
  context.beginPath();
  context.moveTo(-width, 2);
  context.quadraticCurveTo(-width * 0.4, -height * 0.4, lean - width * 0.35, -height);
  context.lineTo(lean + width * 0.35, -height);
  context.quadraticCurveTo(width * 0.6, -height * 0.4, width * 1.1, 2);
  context.fill();
}

/** Tufts of leaves or blossoms, dark below and light on top. */
function paintCrown(context: Context, look: Look, size: number, random: () => number): void {
  const [shade, light] = look.leaves;
  trunk(context, size * 0.5, size * 0.07, (random() - 0.5) * size * 0.2, '#5a3c2c');
  const balls = Array.from({ length: 13 }, () => {
    const angle = random() * Math.PI * 2;
    // The square root spreads the balls evenly over the oval; a plain random reach would crowd
    // them in the middle.
    const reach = Math.sqrt(random());
    return {
      x: Math.cos(angle) * reach * size * 0.38,
      y: -size * 0.68 + Math.sin(angle) * reach * size * 0.27,
      radius: size * (0.15 + random() * 0.07),
    };
  }).sort((a, b) => b.y - a.y);
  // The balls are sorted from the lowest up, so the lit top of each one covers the dark lower part
  // of what lies beneath.
  for (const { x, y, radius } of balls) {
    context.fillStyle = radial(context, x - radius * 0.35, y - radius * 0.5, radius * 1.5, {
      0: mix(shade, light, 0.75),
      0.5: mix(shade, light, 0.32),
      1: mix(shade, '#1a1020', 0.35),
    });
    context.beginPath();
    context.arc(x, y, radius, 0, Math.PI * 2);
    context.fill();
  }
  // Tufts hide the smooth balls. They may lie up to 8 percent beyond the radius, which breaks up
  // the round outlines.
  for (let i = 0; i < size * 7; i++) {
    const ball = balls[Math.floor(random() * balls.length)]!;
    const angle = random() * Math.PI * 2;
    const reach = Math.sqrt(random()) * ball.radius * 1.08;
    const [x, y] = [ball.x + Math.cos(angle) * reach, ball.y + Math.sin(angle) * reach];
    // Light by height: at size 100 a tuft at y -97 gets 1, at -66 it gets 0.5 and at -35 it gets
    // 0. The sine darkens the underside of each ball, and the clamp below keeps the mix between
    // its two colours.
    const high = 1 - (y + size * 0.97) / (size * 0.62) - Math.sin(angle) * 0.22;
    context.fillStyle = alpha(
      mix(shade, light, Math.max(0, Math.min(1, high + (random() - 0.5) * 0.5))),
      0.9,
    );
    context.beginPath();
    context.ellipse(x, y, 1.6 + random() * 2.6, 1.2 + random() * 1.5, random() * 3, 0, Math.PI * 2);
    context.fill();
  }
  if (look.tree !== 'willow') return;
  for (let i = 0; i < 40; i++) {
    const x = (random() - 0.5) * size * 0.95;
    // A strand starts 0.5 to 0.8 of `size` up and hangs down by 0.3 to 0.5, so even the longest
    // does not pass the foot of the tree.
    const top = -size * (0.5 + random() * 0.3);
    context.strokeStyle = alpha(mix(shade, light, random() * 0.8), 0.75);
    context.lineWidth = 1.6;
    context.beginPath();
    context.moveTo(x, top);
    context.quadraticCurveTo(x * 1.12, top + size * 0.2, x * 1.1, top + size * (0.3 + random() * 0.2));
    context.stroke();
  }
}

function paintBamboo(
  context: Context,
  { leaves: [shade, light] }: Look,
  size: number,
  random: () => number,
): void {
  // Sorted by foot, so nearer stalks, each with its own leaves, cover those behind.
  const stalks = Array.from({ length: 9 }, () => ({
    x: (random() - 0.5) * size * 0.62,
    y: (random() - 0.5) * size * 0.16,
    height: size * (0.75 + random() * 0.35),
    lean: (random() - 0.5) * size * 0.16,
  })).sort((a, b) => a.y - b.y);
  for (const { x, y, height, lean } of stalks) {
    const thick = size * 0.026;
    context.strokeStyle = linear(context, [x - thick, 0, x + thick, 0], {
      0: mix(shade, light, 0.85),
      1: shade,
    });
    context.lineWidth = thick * 2;
    // Flat ends keep the joints visible. At size and height 100 the gap is 1.6, while round caps
    // on a stalk 5.2 wide would reach 2.6 past each end and close it.
    context.lineCap = 'butt';
    const joints = 7;
    for (let i = 0; i < joints; i++) {
      // The lean grows with the square of the height, so the stalk bends: halfway up it has moved
      // by only a quarter of `lean`.
      const point = (share: number): [number, number] => [x + lean * share * share, y - height * share];
      context.beginPath();
      context.moveTo(...point(i / joints + 0.008));
      context.lineTo(...point((i + 1) / joints - 0.008));
      context.stroke();
    }
    for (let i = 0; i < 26; i++) {
      // Leaves start at 0.42 of the height and may sit slightly above the tip.
      const share = 0.42 + random() * 0.6;
      const side = random() < 0.5 ? -1 : 1;
      const length = size * (0.09 + random() * 0.08);
      scoped(context, () => {
        context.translate(x + lean * share * share, y - height * share);
        // Both sides droop: the right one turns 0.25 to 0.95 radians below the horizontal, and the
        // left one mirrors that.
        context.rotate(side > 0 ? 0.25 + random() * 0.7 : Math.PI - 0.25 - random() * 0.7);
        context.fillStyle = mix(shade, light, Math.min(1, share * 0.8 * random() + 0.15));
        context.beginPath();
        context.moveTo(0, 0);
        context.quadraticCurveTo(length * 0.5, -length * 0.14, length, 0);
        context.quadraticCurveTo(length * 0.5, length * 0.12, 0, 0);
        context.fill();
      });
    }
  }
}

function paintFir(context: Context, look: Look, size: number, random: () => number): void {
  const [shade, light] = look.leaves;
  const snowy = look.tree === 'snowPine';
  trunk(context, size * 0.3, size * 0.05, 0, '#4c3428');
  // Tiers go from the bottom up, each covering the tip of the one below. At size 100 the first has
  // its hem at -16 and its tip at -46, and the next hem is at -30.4, so no gap opens between them.
  for (let tier = 0; tier < 5; tier++) {
    const share = tier / 5;
    const y = -size * (0.16 + share * 0.72);
    const half = size * (0.42 - share * 0.31);
    const height = size * 0.3;
    const points = 11;
    // `lift` raises the hem but not the tip. The snow uses it to leave a strip of green showing
    // below.
    const outline = (lift: number): void => {
      context.beginPath();
      context.moveTo(0, y - height);
      for (let i = 0; i <= points; i++) {
        const place = 1 - (i / points) * 2;
        // Every second point hangs lower, which makes the hem jagged, and the outer ends curve up.
        const droop = (i % 2 ? size * 0.035 : 0) - Math.abs(place) * size * 0.035;
        context.lineTo(place * half, y + droop - lift);
      }
      context.closePath();
    };
    outline(0);
    context.fillStyle = linear(context, [-half, y - height, half * 0.7, y], {
      0: mix(shade, snowy ? '#6a9aa0' : light, 0.5),
      0.55: shade,
      1: mix(shade, '#06101a', 0.55),
    });
    context.fill();
    if (!snowy) continue;
    outline(size * 0.05);
    context.fillStyle = linear(context, [-half, y - height, half, y], {
      0: light,
      0.6: mix(light, '#90b0d0', 0.35),
      1: mix(light, '#5a80b0', 0.7),
    });
    context.fill();
  }
  for (let i = 0; i < 24; i++) {
    context.fillStyle = alpha(light, 0.35);
    // The offset of 0.6 puts more of the specks on the left, the lit side.
    context.fillRect((random() - 0.6) * size * 0.4, -size * (0.2 + random() * 0.6), 3, 1.4);
  }
}

function paintBareTree(
  context: Context,
  { leaves: [shade, light] }: Look,
  size: number,
  random: () => number,
): void {
  // Draws a branch with a lit line along its left, then calls itself from its end. Each level is
  // 0.58 as thick, which is what ends the recursion. At size 100 the thickness goes 9, 5.22, 3.03,
  // 1.76, 1.02; the last is drawn but does not fork.
  const branch = (x: number, y: number, angle: number, length: number, thick: number): void => {
    const [endX, endY] = [x + Math.cos(angle) * length, y + Math.sin(angle) * length];
    context.lineCap = 'round';
    context.strokeStyle = shade;
    context.lineWidth = thick;
    context.beginPath();
    context.moveTo(x, y);
    context.lineTo(endX, endY);
    context.stroke();
    context.strokeStyle = alpha(light, 0.7);
    context.lineWidth = thick * 0.3;
    context.beginPath();
    context.moveTo(x - thick * 0.25, y);
    context.lineTo(endX - thick * 0.2, endY);
    context.stroke();
    if (thick < 1.6) return;
    // At size 100 the limit is 4, so the first two levels split in three and the later ones in
    // two. The offsets below are centred on the parent's angle: -0.75, 0 and 0.75, or -0.375 and
    // 0.375.
    const forks = thick > size * 0.04 ? 3 : 2;
    for (let i = 0; i < forks; i++) {
      branch(
        endX,
        endY,
        angle + (i - (forks - 1) / 2) * 0.75 + (random() - 0.5) * 0.5,
        length * 0.72,
        thick * 0.58,
      );
    }
  };
  branch(0, 2, -Math.PI / 2 + (random() - 0.5) * 0.3, size * 0.32, size * 0.09);
}

function paintCactus(context: Context, { leaves: [shade, light] }: Look, size: number): void {
  // Strokes the same path three times, each narrower and further left. With `thick` at 15 the body
  // is 12 wide and moved by 0.9, which leaves a dark rim of 0.6 on the left and 2.4 on the right.
  const limb = (path: readonly (readonly [number, number])[], thick: number): void => {
    for (const [color, width, shift] of [
      [mix(shade, '#102010', 0.5), thick, 0],
      [shade, thick * 0.8, -thick * 0.06],
      [mix(shade, light, 0.7), thick * 0.24, -thick * 0.2],
    ] as const) {
      context.strokeStyle = color;
      context.lineWidth = width;
      context.lineCap = 'round';
      context.lineJoin = 'round';
      context.beginPath();
      path.forEach(([x, y], i) => {
        if (i) context.lineTo(x * size + shift, y * size);
        else context.moveTo(x * size + shift, y * size);
      });
      context.stroke();
    }
  };
  limb(
    [
      [0, 0],
      [0, -0.72],
    ],
    size * 0.15,
  );
  // The arms start on the middle line of the stem and are drawn after it, so their round ends
  // merge into it.
  limb(
    [
      [0, -0.26],
      [-0.2, -0.3],
      [-0.2, -0.52],
    ],
    size * 0.1,
  );
  limb(
    [
      [0, -0.36],
      [0.2, -0.42],
      [0.2, -0.64],
    ],
    size * 0.1,
  );
}
