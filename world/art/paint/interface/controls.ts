/*
 * Draws small controls in two steps: flat gradients go straight onto the context, then raised
 * metal goes through `cast`, whose callback draws only the shape on a mask. The signs are path
 * builders in a unit field, and `strokeSign` places, scales and strokes them for the buttons, the
 * check box and the bare metal sign. Later layers cover the edges of earlier ones, so the order of
 * the calls matters. Nothing is kept between calls except what is set on the context itself.
 */
import { cast } from '../basics/cast';
import { alpha, mix } from '../basics/color';
import { type Context, linear, radial, scoped } from '../basics/surface';
import { type ButtonOptions, faces } from './buttons';

/** Signs drawn with a few strokes on a field from -1 to 1. */
const signs = {
  close: (context: Context) => {
    line(context, -0.62, -0.62, 0.62, 0.62);
    line(context, 0.62, -0.62, -0.62, 0.62);
  },
  back: (context: Context) => {
    // The shaft starts with its own `moveTo` a little inside the tip at -0.78, so the curve runs
    // out of the arrow head without a join.
    line(context, -0.1, -0.72, -0.78, -0.08, -0.1, 0.56);
    context.moveTo(-0.7, -0.08);
    context.bezierCurveTo(0.5, -0.2, 0.86, 0.2, 0.6, 0.78);
  },
  help: (context: Context) => {
    context.moveTo(-0.44, -0.36);
    context.bezierCurveTo(-0.44, -0.96, 0.52, -0.96, 0.48, -0.32);
    context.bezierCurveTo(0.46, 0.02, 0, 0.02, 0, 0.36);
    // A stroke only 0.02 long: the round caps set in `strokeSign` swell it into the dot of the
    // question mark.
    line(context, 0, 0.76, 0, 0.78);
  },
  plus: (context: Context) => {
    line(context, -0.66, 0, 0.66, 0);
    line(context, 0, -0.66, 0, 0.66);
  },
  minus: (context: Context) => line(context, -0.66, 0, 0.66, 0),
  arrow: (context: Context) => line(context, -0.28, -0.68, 0.42, 0, -0.28, 0.68),
  left: (context: Context) => line(context, 0.28, -0.68, -0.42, 0, 0.28, 0.68),
  up: (context: Context) => line(context, -0.68, 0.3, 0, -0.4, 0.68, 0.3),
  down: (context: Context) => line(context, -0.68, -0.3, 0, 0.4, 0.68, -0.3),
  tick: (context: Context) => line(context, -0.66, 0.02, -0.16, 0.5, 0.72, -0.54),
  dice: (context: Context) => {
    context.roundRect(-0.74, -0.74, 1.48, 1.48, 0.3);
    for (const [x, y] of [
      [-0.32, -0.32],
      [0.32, 0.32],
      [0, 0],
      [0.32, -0.32],
      [-0.32, 0.32],
    ] as const) {
      // A line of length 0.01 with round caps comes out as a round spot as wide as the line.
      line(context, x, y, x, y + 0.01);
    }
  },
  again: (context: Context) => {
    context.arc(0, 0, 0.66, -0.4, Math.PI * 1.35);
    // The `moveTo` inside `line` parts the arrow head from the arc; without it a straight stroke
    // would join the two.
    line(context, 0.24, -0.36, 0.66, -0.24, 0.76, -0.68);
  },
} satisfies Record<string, (context: Context) => void>;

type Sign = keyof typeof signs;

/**
 * Adds an open polyline to the current path without stroking it. `rest` holds x and y in turn, so
 * its count must be even.
 */
function line(context: Context, x: number, y: number, ...rest: number[]): void {
  context.moveTo(x, y);
  for (let i = 0; i < rest.length; i += 2) context.lineTo(rest[i]!, rest[i + 1]!);
}

function strokeSign(context: Context, sign: Sign, x: number, y: number, radius: number, weight = 0.3): void {
  context.save();
  context.translate(x, y);
  context.scale(radius, radius);
  context.lineWidth = weight;
  context.lineCap = 'round';
  context.lineJoin = 'round';
  context.beginPath();
  signs[sign](context);
  context.stroke();
  context.restore();
}

/** A round stone in a gold ring with a sign on it. */
export function paintRoundButton(
  context: Context,
  width: number,
  height: number,
  { tone, state, sign }: ButtonOptions & { sign: Sign },
): void {
  let [light, middle, dark] = faces[state === 'lock' ? 'ink' : tone];
  // A pressed stone turns its gradient over, dark above and lighter below. The right side is read
  // in full before anything is assigned, so `mix` still sees the old colours.
  if (state === 'down') [light, middle, dark] = [dark, mix(dark, middle, 0.6), middle];
  const size = Math.min(width, height);
  // The 7 pixels leave room for the outer half of the ring, 2.3 pixels, and for shadows. The
  // shorter side must be above 14, or no radius is left.
  const [x, y, radius] = [width / 2, height / 2, size / 2 - 7];
  scoped(context, () => {
    context.beginPath();
    context.arc(x, y, radius, 0, Math.PI * 2);
    context.shadowColor = 'rgba(0, 0, 0, 0.65)';
    context.shadowBlur = 5;
    context.shadowOffsetY = 2.5;
    context.fillStyle = linear(context, [0, y - radius, 0, y + radius], { 0: light, 0.48: middle, 1: dark });
    context.fill();
    // The shadow belongs to the first fill alone, and the clip comes after it because it would cut
    // off the part that falls outside the stone.
    context.shadowColor = 'transparent';
    context.clip();
    context.fillStyle = radial(context, x, y + radius, radius * 1.1, {
      0: alpha(light, 0.6),
      1: alpha(light, 0),
    });
    context.fillRect(0, 0, width, height);
    if (state !== 'down') {
      context.fillStyle = 'rgba(255, 255, 255, 0.2)';
      context.beginPath();
      // The gloss reaches from 1.08 to 0.16 radii above the centre; the clip trims what passes the
      // rim. A pressed stone goes without it.
      context.ellipse(x, y - radius * 0.62, radius * 0.82, radius * 0.46, 0, 0, Math.PI * 2);
      context.fill();
    }
  });
  // Comes after the stone, so that the ring, centred on its edge, hides the seam.
  cast(
    context,
    [0, 0, width, height],
    { material: state === 'lock' ? 'iron' : 'gold', bevel: 2.2, shadow: 0.5 },
    (mask) => {
      mask.lineWidth = 4.6;
      mask.beginPath();
      mask.arc(x, y, radius, 0, Math.PI * 2);
      mask.stroke();
    },
  );
  cast(
    context,
    [0, 0, width, height],
    { material: state === 'lock' ? 'silver' : 'paleGold', bevel: 1.6, shadow: 0.9, lift: 0.24 },
    (mask) => strokeSign(mask, sign, x, y, radius * 0.56, sign === 'dice' ? 0.22 : 0.3),
  );
}

export function paintCheckBox(
  context: Context,
  width: number,
  height: number,
  { selected = false }: { selected?: boolean } = {},
): void {
  // Ground and frame share this inset and the corner radius of 6, so the frame line runs along the
  // edge of the ground.
  const inset = 6;
  scoped(context, () => {
    context.beginPath();
    context.roundRect(inset, inset, width - 2 * inset, height - 2 * inset, 6);
    context.fillStyle = linear(context, [0, inset, 0, height - inset], { 0: '#0d0605', 1: '#402319' });
    context.fill();
  });
  cast(context, [0, 0, width, height], { material: 'paleGold', bevel: 1.5 }, (mask) => {
    mask.lineWidth = 3;
    mask.beginPath();
    mask.roundRect(inset, inset, width - 2 * inset, height - 2 * inset, 6);
    mask.stroke();
  });
  // Without a choice the box ends here, as an empty frame.
  if (!selected) return;
  cast(context, [0, 0, width, height], { material: 'jade', bevel: 2, shadow: 0.9, lift: 0.2 }, (mask) =>
    strokeSign(mask, 'tick', width / 2 + 1, height / 2 - 1, width * 0.38, 0.34),
  );
}

/** Says that something waits. */
export function paintRedPoint(context: Context, width: number, height: number): void {
  const [x, y, radius] = [width / 2, height / 2, Math.min(width, height) / 2 - 3];
  scoped(context, () => {
    context.shadowColor = 'rgba(70, 0, 0, 0.9)';
    context.shadowBlur = 3;
    context.fillStyle = '#fff3d8';
    context.beginPath();
    context.arc(x, y, radius, 0, Math.PI * 2);
    context.fill();
  });
  // The pale disc below stays visible as a rim 1.8 pixels wide. The centre of the light sits up
  // and to the left, which makes the point look round. No shadow is reset here: the code counts on
  // `scoped` to have dropped it.
  context.fillStyle = radial(context, x - radius * 0.3, y - radius * 0.4, radius * 1.7, {
    0: '#ff9a7a',
    0.3: '#f0321e',
    1: '#8c0a06',
  });
  context.beginPath();
  context.arc(x, y, radius - 1.8, 0, Math.PI * 2);
  context.fill();
}

/** A small sign of metal, without ground. */
export function paintSign(
  context: Context,
  width: number,
  height: number,
  { sign, tone = 'gold' }: { sign: Sign; tone?: 'gold' | 'jade' | 'cinnabar' },
): void {
  const size = Math.min(width, height);
  // Everything follows the shorter side: at 100 pixels the sign has radius 42 and bevel 4. Below
  // 25 pixels the bevel stays at 1.
  cast(
    context,
    [0, 0, width, height],
    { material: tone, bevel: Math.max(1, size * 0.04), shadow: 0.9, lift: 0.12 },
    (mask) => strokeSign(mask, sign, width / 2, height / 2, size * 0.42, 0.34),
  );
}
