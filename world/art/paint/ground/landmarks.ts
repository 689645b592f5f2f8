/*
 * Paints trees, rock groups, ponds and houses, each onto a picture of its own that a caller can
 * place by the foot point returned with it. The exported painters hand a drawing callback to
 * landmark, which makes the surface and moves the origin to the foot, so what stands above the
 * ground has negative y. Later painting covers earlier painting, so the order of the steps decides
 * what stands in front. One random function per landmark is made from the seed and passed down to
 * the helpers; adding, removing or moving a call to it shifts the values that later calls receive.
 */
import { alpha, mix } from '../color';
import { randomFrom } from '../noise';
import { relief } from '../relief';
import { type Canvas, type Context, linear, radial, scoped, surface } from '../surface';
import type { Look } from './themes';

/** Things that stand on the ground, drawn once and stamped wherever they are needed. */

export interface Landmark {
  picture: Canvas;
  /** Place of the middle of its foot on the picture. */
  x: number;
  y: number;
}

/**
 * Spare room on all four sides, because shapes may reach past the size given to landmark. A house
 * 200 wide asks for a box of 240, while its eaves span 248.
 */
const margin = 24;

/**
 * The height is the room above the origin and foot is the room below it. With 260, 220 and 60 the
 * surface measures 308 by 328 and the origin lies at (154, 244).
 */
function landmark(width: number, height: number, foot: number, draw: (context: Context) => void): Landmark {
  const picture = surface(width + 2 * margin, height + foot + 2 * margin, (context) => {
    context.translate(margin + width / 2, margin + height);
    draw(context);
  });
  // These values must match the translate above, or the picture would be stamped beside its foot.
  return { picture, x: margin + width / 2, y: margin + height };
}

/**
 * Paints a round gradient in a space squeezed by flat, so the circle comes out as an oval: radius
 * 100 with flat 0.45 covers 200 by 90 points. The last stop is fully transparent at the radius, so
 * the corners of the filled square don't show.
 */
function shadow(context: Context, x: number, y: number, radius: number, flat = 0.45, strength = 0.42): void {
  scoped(context, () => {
    // The move comes before the squeeze, so that y still counts in the caller's points and is not
    // shortened by flat.
    context.translate(x, y);
    context.scale(1, flat);
    context.fillStyle = radial(context, 0, 0, radius, [
      [0, `rgba(12, 18, 24, ${strength})`],
      [0.65, `rgba(12, 18, 24, ${strength * 0.6})`],
      [1, 'rgba(12, 18, 24, 0)'],
    ]);
    context.fillRect(-radius, -radius, radius * 2, radius * 2);
  });
}

// ---------------------------------------------------------------- trees

/** About `size` points high, its foot at the origin. */
export function tree(look: Look, size: number, seed: number): Landmark {
  return landmark(size * 1.3, size * 1.1, size * 0.3, (context) => {
    const random = randomFrom(seed);
    // Painted before the plant, so that the trunk stands on its shadow and not under it.
    shadow(context, size * 0.1, 0, size * 0.52);
    // Kinds without a branch of their own, the willow among them, fall through to paintCrown.
    if (look.tree === 'bamboo') paintBamboo(context, look, size, random);
    else if (look.tree === 'pine' || look.tree === 'snowPine') paintFir(context, look, size, random);
    else if (look.tree === 'dead') paintBareTree(context, look, size, random);
    else if (look.tree === 'cactus') paintCactus(context, look, size);
    else paintCrown(context, look, size, random);
  });
}

/**
 * Fills a tapering stem whose foot is about 2.1 widths across and whose top is 0.7 widths across.
 * Only the top moves by lean, so the foot stays at the origin. It starts 2 points below the ground
 * line to sit in the shadow.
 */
function trunk(context: Context, height: number, width: number, lean: number, color: string): void {
  context.fillStyle = linear(
    context,
    [-width, 0, width, 0],
    [
      [0, mix(color, '#ffffff', 0.25)],
      [0.5, color],
      [1, mix(color, '#000000', 0.5)],
    ],
  );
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
  // Thirteen balls lie in an oval around 0.68 of the size above the ground. The square root
  // spreads their centers evenly over its area; a plain random reach would crowd them in the
  // middle. Sorting puts the lowest ball first, so higher and lighter ones overlap it.
  const balls = Array.from({ length: 13 }, () => {
    const angle = random() * Math.PI * 2;
    const reach = Math.sqrt(random());
    return {
      x: Math.cos(angle) * reach * size * 0.38,
      y: -size * 0.68 + Math.sin(angle) * reach * size * 0.27,
      radius: size * (0.15 + random() * 0.07),
    };
  }).sort((a, b) => b.y - a.y);
  for (const { x, y, radius } of balls) {
    // The gradient's center sits up and to the left of the ball, which puts the light on that
    // side.
    context.fillStyle = radial(context, x - radius * 0.35, y - radius * 0.5, radius * 1.5, [
      [0, mix(shade, light, 0.75)],
      [0.5, mix(shade, light, 0.32)],
      [1, mix(shade, '#1a1020', 0.35)],
    ]);
    context.beginPath();
    context.arc(x, y, radius, 0, Math.PI * 2);
    context.fill();
  }
  // Scatters single leaves over the balls, 700 of them for a size of 100. The reach goes 8 percent
  // past a ball's radius, which breaks up its round edge.
  for (let i = 0; i < size * 7; i++) {
    const ball = balls[Math.floor(random() * balls.length)]!;
    const angle = random() * Math.PI * 2;
    const reach = Math.sqrt(random()) * ball.radius * 1.08;
    const [x, y] = [ball.x + Math.cos(angle) * reach, ball.y + Math.sin(angle) * reach];
    // Brightness falls from 1 at 0.97 of the size above ground to 0 at 0.35, and the upper side of
    // each ball gains up to 0.22. For size 100, a leaf at y = -66 on top of its ball gets 1 -
    // 31/62 + 0.22 = 0.72. The sum can leave the range, so it is clamped after the random part is
    // added.
    const high = 1 - (y + size * 0.97) / (size * 0.62) - Math.sin(angle) * 0.22;
    context.fillStyle = alpha(
      mix(shade, light, Math.max(0, Math.min(1, high + (random() - 0.5) * 0.5))),
      0.9,
    );
    context.beginPath();
    context.ellipse(x, y, 1.6 + random() * 2.6, 1.2 + random() * 1.5, random() * 3, 0, Math.PI * 2);
    context.fill();
  }
  // From here on only the willow is painted: 40 hanging strands drawn over the finished crown.
  if (look.tree !== 'willow') return;
  for (let i = 0; i < 40; i++) {
    const x = (random() - 0.5) * size * 0.95;
    const top = -size * (0.5 + random() * 0.3);
    context.strokeStyle = alpha(mix(shade, light, random() * 0.8), 0.75);
    context.lineWidth = 1.6;
    context.beginPath();
    context.moveTo(x, top);
    // A strand starts at least half the size above the ground and drops by at most half the size,
    // so its tip stays above the foot line. The factor 1.1 on x swings it outward on both sides.
    context.quadraticCurveTo(x * 1.12, top + size * 0.2, x * 1.1, top + size * (0.3 + random() * 0.2));
    context.stroke();
  }
}

/**
 * Builds nine stalks from short strokes and hangs 26 leaves on each. The stalks are sorted by the
 * y of their feet, so those farther back are painted first, leaves included.
 */
function paintBamboo(
  context: Context,
  { leaves: [shade, light] }: Look,
  size: number,
  random: () => number,
): void {
  const stalks = Array.from({ length: 9 }, () => ({
    x: (random() - 0.5) * size * 0.62,
    y: (random() - 0.5) * size * 0.16,
    height: size * (0.75 + random() * 0.35),
    lean: (random() - 0.5) * size * 0.16,
  })).sort((a, b) => a.y - b.y);
  for (const { x, y, height, lean } of stalks) {
    const thick = size * 0.026;
    // The gradient runs across the foot of the stalk and does not follow the lean; parts that lean
    // beyond it take the color of the nearer end.
    context.strokeStyle = linear(
      context,
      [x - thick, 0, x + thick, 0],
      [
        [0, mix(shade, light, 0.85)],
        [1, shade],
      ],
    );
    context.lineWidth = thick * 2;
    // Flat ends keep the gaps between joints open. Round ends would add half the line width on
    // both sides and close them.
    context.lineCap = 'butt';
    const joints = 7;
    for (let i = 0; i < joints; i++) {
      // The square of share makes the stalk bend more toward its top: halfway up it has moved by a
      // quarter of the lean. The leaves below use the same formula and must change with it, or
      // they would float off the stalk.
      const point = (share: number): [number, number] => [x + lean * share * share, y - height * share];
      context.beginPath();
      // Each joint stops 0.008 of the height short of its neighbors, so the first of the seven
      // runs from 0.008 to about 0.135.
      context.moveTo(...point(i / joints + 0.008));
      context.lineTo(...point((i + 1) / joints - 0.008));
      context.stroke();
    }
    for (let i = 0; i < 26; i++) {
      // Leaves begin at 0.42 of the height and may sit slightly past the tip, up to 1.02.
      const share = 0.42 + random() * 0.6;
      const side = random() < 0.5 ? -1 : 1;
      const length = size * (0.09 + random() * 0.08);
      scoped(context, () => {
        context.translate(x + lean * share * share, y - height * share);
        // Both cases tilt the leaf downward by 0.25 to 0.95 radians, to the right or to the left,
        // because positive angles turn clockwise on a canvas.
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

/**
 * Stacks five tiers from the ground up over a short trunk. Each tier is narrower and covers the
 * tip of the one below, so the loop must run upward. For size 100 the first tier has its edge at y
 * = -16 and a half width of 42, the last one -73.6 and 17.2.
 */
function paintFir(context: Context, look: Look, size: number, random: () => number): void {
  const [shade, light] = look.leaves;
  const snowy = look.tree === 'snowPine';
  trunk(context, size * 0.3, size * 0.05, 0, '#4c3428');
  for (let tier = 0; tier < 5; tier++) {
    const share = tier / 5;
    const y = -size * (0.16 + share * 0.72);
    const half = size * (0.42 - share * 0.31);
    const height = size * 0.3;
    const points = 11;
    // Traces one tier from its tip to the right corner, then along a jagged lower edge to the
    // left. Odd points hang lower and the outer ends curve up. The lift raises only the lower
    // edge, while the tip stays where it is.
    const outline = (lift: number): void => {
      context.beginPath();
      context.moveTo(0, y - height);
      for (let i = 0; i <= points; i++) {
        const place = 1 - (i / points) * 2;
        const droop = (i % 2 ? size * 0.035 : 0) - Math.abs(place) * size * 0.035;
        context.lineTo(place * half, y + droop - lift);
      }
      context.closePath();
    };
    outline(0);
    // A snowy tree uses a fixed green here, because its light color is kept for the snow.
    context.fillStyle = linear(
      context,
      [-half, y - height, half * 0.7, y],
      [
        [0, mix(shade, snowy ? '#6a9aa0' : light, 0.5)],
        [0.55, shade],
        [1, mix(shade, '#06101a', 0.55)],
      ],
    );
    context.fill();
    if (!snowy) continue;
    // The same outline with a raised edge lies on top, so a band of the dark needles remains
    // visible below the snow.
    outline(size * 0.05);
    context.fillStyle = linear(
      context,
      [-half, y - height, half, y],
      [
        [0, light],
        [0.6, mix(light, '#90b0d0', 0.35)],
        [1, mix(light, '#5a80b0', 0.7)],
      ],
    );
    context.fill();
  }
  for (let i = 0; i < 24; i++) {
    context.fillStyle = alpha(light, 0.35);
    // The range is shifted to the left, from -0.24 to 0.16 of the size, so more flecks fall on the
    // lighter side.
    context.fillRect((random() - 0.6) * size * 0.4, -size * (0.2 + random() * 0.6), 3, 1.4);
  }
}

function paintBareTree(
  context: Context,
  { leaves: [shade, light] }: Look,
  size: number,
  random: () => number,
): void {
  // Draws one limb with a thin highlight, then calls itself from the limb's end. The styles are
  // set again in every call, since the calls in between change them.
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
    // This ends the recursion. For size 100 the thickness goes 9, 5.22, 3.03, 1.76, 1.02, and the
    // last is drawn but does not fork. Thicker limbs split in three and the others in two, which
    // gives 1 + 3 + 9 + 18 + 36 = 67 limbs. A larger size can add levels, and each one at least
    // doubles the number of tips.
    if (thick < 1.6) return;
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
  // An angle of minus a quarter turn points up, as y grows downward.
  branch(0, 2, -Math.PI / 2 + (random() - 0.5) * 0.3, size * 0.32, size * 0.09);
}

function paintCactus(context: Context, { leaves: [shade, light] }: Look, size: number): void {
  // Strokes the same path three times, from a wide dark line to a thin light one shifted to the
  // left, which makes the limb look round. Paths are given in shares of the size. For size 100 the
  // stem's lines are 15, 12 and 2.4 wide.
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
  // An arm starts on the middle line of the stem, where its round end is narrower than the stem
  // and does not stick out on the far side.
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

// ---------------------------------------------------------------- rocks

/** A group of boulders that fills an oval of `width` by `depth`. */
export function rocks(look: Look, width: number, depth: number, seed: number): Landmark {
  const random = randomFrom(seed);
  // The tallest a boulder's nominal height may be. The same value sizes the picture and is passed
  // to paintBoulder, so the two have to stay together.
  const rise = Math.min(width, depth) * 0.62 + 34;
  return landmark(width * 1.4, depth / 2 + rise, depth * 0.8, (context) => {
    // Using depth divided by width as the flattening gives the shadow the proportions of the oval.
    shadow(context, width * 0.05, depth * 0.12, width * 0.62, depth / width);
    const count = Math.max(4, Math.round(width / 46));
    // The first boulder is the largest and sits in the middle; the rest stand around it, each
    // turned by up to one radian from an even spacing. A width of 200 gives four boulders, the
    // first of size 68 and the others between 30 and 48. Sorting by y paints the nearer ones last.
    const boulders = Array.from({ length: count }, (_, i) => {
      const angle = (i / count) * Math.PI * 2 + random();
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

/**
 * Cuts the boulder's shape and cracks into a mask, has relief turn that into a shaded picture, and
 * stamps the result over a dark body.
 */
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
  // The angles run from half a turn to a full turn, so the nine corners go from the left over the
  // top to the right. The base is closed separately with two curves.
  const edge = Array.from({ length: corners }, (_, i) => {
    const angle = Math.PI + (i / (corners - 1)) * Math.PI;
    const reach = 0.8 + random() * 0.28;
    return [Math.cos(angle) * size * reach, Math.sin(angle) * height * reach] as const;
  });
  // The mask has to hold the largest outline. For size 100 it is 250 square with 180 above the
  // origin, while a corner can rise to 155 * 1.08 = 167.4.
  const full = size * 2.5;
  const mask = surface(full, full, (target) => {
    target.translate(full / 2, full * 0.72);
    target.fillStyle = '#fff';
    target.beginPath();
    // The first lineTo on an empty path only sets the starting point, so no moveTo is needed.
    for (const [px, py] of edge) target.lineTo(px, py);
    target.quadraticCurveTo(size * 0.5, size * 0.3, 0, size * 0.26);
    target.quadraticCurveTo(-size * 0.6, size * 0.24, edge[0]![0], edge[0]![1]);
    target.fill();
    // Cracks
    target.globalCompositeOperation = 'destination-out';
    target.lineWidth = 1.5;
    for (let i = 0; i < 4; i++) {
      // Picks a corner from 2 to 6, which keeps the cracks away from the two outermost corners on
      // either side.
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
  // This body must be painted before the shaded picture, so that the cracks show dark stone and
  // not the ground behind. It is drawn at 0.96 of the outline to keep it from showing around the
  // edge.
  context.fillStyle = mix(rock[0], '#000000', 0.5);
  context.save();
  context.translate(x, y);
  context.beginPath();
  for (const [px, py] of edge) context.lineTo(px * 0.96, py * 0.96);
  context.lineTo(0, size * 0.2);
  context.fill();
  context.restore();
  // The offsets undo the translate used in the mask, so the mask's origin falls on (x, y).
  context.drawImage(dark, x - full / 2, y - full * 0.72);
}

// ---------------------------------------------------------------- water

/** A pond with a soft shore, ripples and, where it is green, lotus leaves. */
export function pond(look: Look, width: number, depth: number, seed: number): Landmark {
  const random = randomFrom(seed);
  const [deep, shallow] = look.water;
  return landmark(width * 1.16, depth * 0.58, depth * 0.62, (context) => {
    const points = 26;
    // The uneven reach of the shore is drawn once, so that the outlines at different scales run
    // side by side and don't cross.
    const shore = Array.from({ length: points }, () => 0.92 + random() * 0.14);
    // Rounds the shore by using each point as a control point and ending each curve midway to the
    // next. The index wraps, so the last curve bends around point 0 and ends midway to point 1,
    // exactly where the path began.
    const outline = (scale: number): void => {
      context.beginPath();
      for (let i = 0; i <= points; i++) {
        const place = (offset: number): [number, number] => {
          const index = (i + offset + points) % points;
          const angle = (index / points) * Math.PI * 2;
          const reach = shore[index]! * scale;
          return [Math.cos(angle) * (width / 2) * reach, Math.sin(angle) * (depth / 2) * reach];
        };
        const [x, y] = place(0);
        const [nextX, nextY] = place(1);
        if (i === 0) context.moveTo((x + nextX) / 2, (y + nextY) / 2);
        else context.quadraticCurveTo(x, y, (x + nextX) / 2, (y + nextY) / 2);
      }
    };
    // Three nested outlines follow from the outside in: damp ground at 1.1, stone at 1.05 and
    // water at 0.98. Each leaves a rim of the one before.
    outline(1.1);
    context.fillStyle = alpha(mix(look.ground[2], '#000000', 0.35), 0.5);
    context.fill();
    outline(1.05);
    context.fillStyle = linear(
      context,
      [0, -depth / 2, 0, depth / 2],
      [
        [0, mix(look.rock[0], '#000000', 0.25)],
        [1, look.rock[2]],
      ],
    );
    context.fill();
    scoped(context, () => {
      outline(0.98);
      // Ripples and leaves are placed in a rectangle, whose corners lie outside the oval; the clip
      // cuts off what falls on the shore.
      context.clip();
      context.fillStyle = linear(
        context,
        [0, -depth / 2, 0, depth / 2],
        [
          [0, mix(deep, '#000000', 0.35)],
          [0.3, deep],
          [1, shallow],
        ],
      );
      context.fillRect(-width, -depth, width * 2, depth * 2);
      context.lineWidth = 1.6;
      for (let i = 0; i < 22; i++) {
        const [x, y] = [(random() - 0.5) * width, (random() - 0.5) * depth];
        context.strokeStyle = `rgba(255, 255, 255, ${0.12 + random() * 0.26})`;
        context.beginPath();
        // Only the lower half of the ellipse is stroked, short of both ends, so it reads as a
        // small wave.
        context.ellipse(x, y, 12 + random() * 26, 2 + random() * 3, 0, 0.2, Math.PI - 0.2);
        context.stroke();
      }
      // The number of leaves follows from the width alone: 200 / 34 is about 5.9, so six are
      // painted.
      for (let i = 0; i < width / 34; i++) {
        const [x, y, size] = [
          (random() - 0.5) * width * 0.8,
          (random() - 0.5) * depth * 0.72,
          7 + random() * 8,
        ];
        context.fillStyle = mix('#1f6a3c', '#8cc86a', random());
        context.beginPath();
        // The arc leaves out 0.3 radians and the line to the center turns that gap into the notch
        // of the leaf.
        context.ellipse(x, y, size, size * 0.5, 0, 0.3, Math.PI * 2);
        context.lineTo(x, y);
        context.fill();
        // About 45 of 100 leaves go on to carry a flower of five petals, fanned from -1 to 1
        // radian around its base.
        if (random() > 0.45) continue;
        for (let petal = 0; petal < 5; petal++) {
          scoped(context, () => {
            context.translate(x, y - 2);
            context.rotate((petal - 2) * 0.5);
            context.fillStyle = petal % 2 ? '#ffd4e0' : '#f58aa8';
            context.beginPath();
            context.ellipse(0, -6, 3, 7, 0, 0, Math.PI * 2);
            context.fill();
          });
        }
      }
    });
  });
}

// ---------------------------------------------------------------- houses

/** A hall under a curved roof, seen from the front and above. */
export function house(look: Look, width: number, depth: number, seed: number): Landmark {
  // In a house the random numbers only shift the lanterns, so two seeds give nearly the same
  // picture.
  const random = randomFrom(seed);
  const [shade, light] = look.roof;
  const wall = 58;
  const roofDepth = depth * 0.92;
  return landmark(width * 1.2, depth / 2 + wall + 30, depth * 0.5, (context) => {
    // The heights hang together from here: front sets top, top sets eaves and eaves sets ridge.
    // For a depth of 100 they are 44, -34, -22 and about -97.
    const front = depth / 2 - 6;
    const half = width * 0.44;
    shadow(context, 14, front - depth * 0.2, width * 0.66, 0.42, 0.5);
    // Steps and terrace
    context.fillStyle = mix(look.rock[1], '#000000', 0.2);
    context.fillRect(-half - 14, front - 18, half * 2 + 28, 22);
    context.fillStyle = look.rock[2];
    // The light slab overlaps the steps below and reaches 2 points above the wall's foot, which
    // leaves no gap between them.
    context.fillRect(-half - 14, front - 22, half * 2 + 28, 8);
    // Front wall between red pillars
    const top = front - 20 - wall;
    context.fillStyle = linear(
      context,
      [0, top, 0, front - 20],
      [
        [0, mix(look.wall, '#000000', 0.62)],
        [0.5, look.wall],
        [1, mix(look.wall, '#000000', 0.2)],
      ],
    );
    context.fillRect(-half, top, half * 2, wall);
    // There are at least three bays. The door takes index floor(bays / 2): the middle one of
    // three, but the one right of the middle when there are four.
    const bays = Math.max(3, Math.round(width / 62));
    for (let i = 0; i < bays; i++) {
      const left = -half + (i / bays) * half * 2;
      const room = (half * 2) / bays;
      const door = i === Math.floor(bays / 2);
      context.fillStyle = door
        ? linear(
            context,
            [0, top, 0, front],
            [
              [0, '#2a120c'],
              [1, '#5c2414'],
            ],
          )
        : linear(
            context,
            [0, top + 12, 0, top + wall * 0.7],
            [
              [0, '#fff0bc'],
              [1, '#e89a48'],
            ],
          );
      context.fillRect(left + room * 0.2, top + 14, room * 0.6, door ? wall - 14 : wall * 0.5);
      context.strokeStyle = 'rgba(70, 26, 14, 0.85)';
      context.lineWidth = 1.4;
      context.strokeRect(left + room * 0.2, top + 14, room * 0.6, door ? wall - 14 : wall * 0.5);
      context.beginPath();
      context.moveTo(left + room * 0.5, top + 14);
      // The bar ends where the opening does: the door reaches the wall's foot at 58, the window
      // ends at 14 + 29 = 43.
      context.lineTo(left + room * 0.5, top + (door ? wall : wall * 0.5 + 14));
      context.stroke();
    }
    // One more pillar than there are bays, so that both ends of the wall get one. They come after
    // the openings and before the roof, which covers their tops.
    for (let i = 0; i <= bays; i++) {
      const x = -half + (i / bays) * half * 2;
      context.fillStyle = linear(
        context,
        [x - 5, 0, x + 5, 0],
        [
          [0, '#d86a48'],
          [0.5, '#a02c1a'],
          [1, '#58140c'],
        ],
      );
      context.fillRect(x - 4, top, 8, wall);
    }
    // Roof: two slopes meet at the ridge, the corners rise.
    const eaves = top + 12;
    const ridge = eaves - roofDepth * 0.82;
    const wide = half + 30;
    const short = half * 0.74;
    // The outline is a function because it is needed twice, once to fill and once to clip. The
    // corners lie 18 points higher than the middle of the eaves, and the sides curve inward to the
    // shorter ridge.
    const slope = (): void => {
      context.beginPath();
      context.moveTo(-wide - 6, eaves - 13);
      context.quadraticCurveTo(-wide * 0.8, eaves + 2, 0, eaves + 5);
      context.quadraticCurveTo(wide * 0.8, eaves + 2, wide + 6, eaves - 13);
      context.quadraticCurveTo(short + 14, eaves - roofDepth * 0.3, short, ridge);
      context.lineTo(-short, ridge);
      context.quadraticCurveTo(-short - 14, eaves - roofDepth * 0.3, -wide - 6, eaves - 13);
      context.closePath();
    };
    slope();
    context.fillStyle = linear(
      context,
      [0, ridge, 0, eaves + 5],
      [
        [0, light],
        [0.35, mix(light, shade, 0.45)],
        [1, shade],
      ],
    );
    context.fill();
    scoped(context, () => {
      slope();
      context.clip();
      const tiles = Math.round(width / 9);
      // Lines fan out from the ridge to the wider eaves, 45 of them for a width of 200. They
      // overshoot the lower edge and the clip trims them.
      for (let i = -tiles; i <= tiles; i++) {
        const share = i / tiles;
        // Odd lines are dark grooves and even ones light ridges. For negative odd numbers the
        // remainder is -1, which still counts as true, so both halves match.
        context.strokeStyle =
          i % 2 ? alpha(mix(shade, '#000000', 0.6), 0.6) : alpha(mix(light, '#ffffff', 0.4), 0.4);
        context.lineWidth = i % 2 ? 2 : 1.4;
        context.beginPath();
        context.moveTo(share * short, ridge);
        context.quadraticCurveTo(
          share * (short + 12),
          eaves - roofDepth * 0.3,
          share * (wide + 8),
          eaves + 6,
        );
        context.stroke();
      }
      for (let row = 1; row < 7; row++) {
        context.strokeStyle = alpha(mix(shade, '#000000', 0.6), 0.25);
        context.lineWidth = 1;
        const y = ridge + ((eaves - ridge) * row) / 7;
        context.beginPath();
        context.moveTo(-wide, y);
        context.lineTo(wide, y);
        context.stroke();
      }
    });
    const gold = linear(
      context,
      [0, ridge - 8, 0, ridge + 4],
      [
        [0, '#fff0bc'],
        [0.5, '#d8a850'],
        [1, '#7c4c1c'],
      ],
    );
    // The ridge beam is painted after the clip has ended, since it reaches beyond the slope, and
    // it hides the upper ends of the tile lines. The horns below reuse this fill, so it must not
    // change in between.
    context.fillStyle = gold;
    context.beginPath();
    context.roundRect(-short - 8, ridge - 7, short * 2 + 16, 10, 4);
    context.fill();
    // Multiplying x by side mirrors the horn and the gilded edge of the roof.
    for (const side of [-1, 1]) {
      context.beginPath();
      context.moveTo(side * (short - 2), ridge - 4);
      context.quadraticCurveTo(side * (short + 16), ridge - 8, side * (short + 14), ridge - 22);
      context.quadraticCurveTo(side * (short + 2), ridge - 18, side * (short - 10), ridge - 4);
      context.fill();
      context.strokeStyle = '#c8964a';
      context.lineWidth = 4;
      context.beginPath();
      context.moveTo(side * short, ridge);
      context.quadraticCurveTo(side * (short + 14), eaves - roofDepth * 0.3, side * (wide + 6), eaves - 13);
      context.stroke();
    }
    // Lanterns
    for (const side of [-1, 1]) {
      // Each side draws its own number, so the lanterns may hang slightly unevenly. With a half
      // width of 88 one moves by less than 4.4 points.
      const x = side * half * (0.42 + random() * 0.05);
      scoped(context, () => {
        // The glow is set inside the scope to keep it from the other shapes.
        context.shadowColor = '#ff8a3a';
        context.shadowBlur = 12;
        context.fillStyle = radial(context, x - 1, eaves + 15, 10, [
          [0, '#ffe0a0'],
          [0.6, '#f0502c'],
          [1, '#a01c10'],
        ]);
        context.beginPath();
        context.ellipse(x, eaves + 16, 7, 9, 0, 0, Math.PI * 2);
        context.fill();
      });
    }
  });
}
