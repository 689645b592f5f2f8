/*
 * Paints small marks and effects on a context handed in, from numbers in laurels and round stones
 * to bars, a soft ground shadow, red light at the edges and a speech bubble. The methods do not
 * call each other; they share the helpers for metal, colours and gradients. Gradient stops are
 * passed as lists of pairs, a place from 0 to 1 and a colour. Some methods set the fill style
 * outside scoped, so it stays on the context after they return.
 */
import { cast } from './cast';
import { alpha, mix } from './color';
import { paintIcon } from './icons';
import { paintLettering } from './lettering';
import { type MaterialName, materials } from './materials';
import { type Context, linear, radial, scoped } from './surface';

/** The first three places: a number in a wreath. */
export function paintRank(
  context: Context,
  width: number,
  height: number,
  { place, material }: { place: string; material: MaterialName },
): void {
  paintIcon(context, width, height, { symbol: 'laurels', material, margin: 0.02 });
  const line = height * 0.56;
  scoped(context, () => {
    context.translate(0, height * 0.2);
    // The strip is 0.56 of the height and starts at 0.2, which puts the number's middle near 0.48,
    // a little above that of the picture.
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
  // An unlit stone ignores the given material here and gets an iron rim in place of gold below.
  const ramp = materials[lit ? material : 'ink'].ramp;
  const [dark, middle, light] = [ramp[1]!, ramp[2]!, ramp[3]!];
  if (lit) {
    context.fillStyle = radial(context, x, y, radius * 1.46, [
      [0, alpha(light, 0.8)],
      [0.68, alpha(middle, 0.5)],
      [1, alpha(middle, 0)],
    ]);
    // Fills the whole box, which leaves no visible square because the glow is fully clear at 0.496
    // of the smaller side.
    context.fillRect(0, 0, width, height);
  }
  // Centre and reach belong together: the light is moved by about half a radius, so the gradient
  // must reach past 1.5 radii to shade the far rim.
  context.fillStyle = radial(context, x - radius * 0.32, y - radius * 0.4, radius * 1.6, [
    [0, mix(light, '#ffffff', 0.8)],
    [0.3, light],
    [0.62, middle],
    [1, dark],
  ]);
  context.beginPath();
  context.arc(x, y, radius, 0, Math.PI * 2);
  context.fill();
  cast(
    context,
    [0, 0, width, height],
    { material: lit ? 'gold' : 'iron', bevel: 1.2, shadow: 0.4 },
    (mask) => {
      // The rim is centred on the edge of the stone and hides it; the lower limit keeps it visible
      // on small stones.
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
      // Bars are 0.15 high and 0.26 apart, which leaves gaps of 0.11. Going up means a smaller y,
      // hence the minus.
      const y = height * (0.68 - i * 0.26);
      // Reads one bit for each bar; bits above the third have no effect. With lines = 6 the lowest
      // bar is broken and the other two are whole.
      if ((lines >> i) & 1) mask.fillRect(left, y, wide, thick);
      else {
        mask.fillRect(left, y, wide * 0.42, thick);
        mask.fillRect(left + wide * 0.58, y, wide * 0.42, thick);
      }
    }
  });
}

/** A thin bar over a fighter's head. */
export function paintHealth(
  context: Context,
  width: number,
  height: number,
  { color, ground = false }: { color: string; ground?: boolean },
): void {
  // One call paints either the dark ground with its frame or the coloured filling, not both. The
  // filling takes no amount: it covers the whole box it is given.
  if (ground) {
    context.fillStyle = 'rgba(8, 4, 3, 0.88)';
    context.beginPath();
    context.roundRect(0, 0, width, height, 2.5);
    context.fill();
    context.strokeStyle = 'rgba(214, 172, 104, 0.85)';
    context.lineWidth = 1;
    // Half a pixel inwards, a line one wide covers whole pixels at unscaled whole-number sizes, so
    // it stays sharp and is not cut off at the edge.
    context.strokeRect(0.5, 0.5, width - 1, height - 1);
    return;
  }
  context.fillStyle = linear(
    context,
    [0, 0, 0, height],
    [
      [0, mix(color, '#ffffff', 0.5)],
      [0.4, color],
      [1, mix(color, '#000000', 0.45)],
    ],
  );
  context.fillRect(0, 0, width, height);
}

/** A shadow on the ground. */
export function paintGroundShadow(context: Context, width: number, height: number): void {
  scoped(context, () => {
    context.translate(width / 2, height / 2);
    // Flattens a circle into an ellipse, after the move so that its centre stays put. At 80 by 20
    // the scale is 0.25, and the square of 80 filled below comes out as 80 by 20.
    context.scale(1, height / width);
    context.fillStyle = radial(context, 0, 0, width / 2, [
      [0, 'rgba(0, 0, 0, 0.55)'],
      [0.6, 'rgba(0, 0, 0, 0.32)'],
      [1, 'rgba(0, 0, 0, 0)'],
    ]);
    context.fillRect(-width / 2, -width / 2, width, width);
  });
}

/** Red light from all edges: the hero is about to fall. */
export function paintAlarm(context: Context, width: number, height: number): void {
  // Each entry holds a line from one edge inwards and a number that only adds to the strength: 0.6
  // at the sides, 0.52 above and below. How deep the light goes is set by the line itself.
  for (const [box, reach] of [
    [[0, 0, width * 0.2, 0], 0.2],
    [[width, 0, width * 0.8, 0], 0.2],
    [[0, 0, 0, height * 0.12], 0.12],
    [[0, height, 0, height * 0.88], 0.12],
  ] as const) {
    context.fillStyle = linear(context, box, [
      [0, `rgba(220, 24, 10, ${0.4 + reach})`],
      [1, 'rgba(220, 24, 10, 0)'],
    ]);
    // Beyond its end a gradient keeps the last colour, here fully clear, so filling the whole
    // picture tints just the strip. In the corners two strips add up.
    context.fillRect(0, 0, width, height);
  }
}

/** A speech bubble whose tip points down; the words on it are light. */
export function paintBubble(context: Context, width: number, height: number): void {
  const bottom = height - 24;
  const fill = linear(
    context,
    [0, 0, 0, height],
    [
      [0, '#4a2c26ee'],
      [1, '#2a1614ee'],
    ],
  );
  // One path serves the line, the erasing and the final fill, so no beginPath may come between
  // them.
  context.beginPath();
  context.roundRect(3, 3, width - 6, bottom - 3, 14);
  context.moveTo(56, bottom);
  context.lineTo(32, height - 3);
  context.lineTo(34, bottom);
  scoped(context, () => {
    context.shadowColor = 'rgba(0, 0, 0, 0.5)';
    context.shadowBlur = 4;
    context.strokeStyle = '#d8a850';
    context.lineWidth = 4;
    context.stroke();
    // Clears the inner half of the line and the stroke across the root of the tip before the
    // translucent fill goes on. Anything painted there earlier goes too, so the bubble belongs on
    // the picture before its words.
    context.globalCompositeOperation = 'destination-out';
    context.fill();
  });
  context.fillStyle = fill;
  context.fill();
}
