/*
 * Paints buttons and tabs in layers: a shaded body, light clipped to its shape, and a metal rim on
 * top. Both painters define an `outline` with an inset and use it for body and rim alike, so the
 * two always follow the same shape. State is expressed mainly by changing the colours before
 * anything is drawn.
 */
import { cast } from '../basics/cast';
import { alpha, mix } from '../basics/color';
import type { MaterialName } from '../basics/materials';
import { atCorners, notched } from '../basics/shapes';
import { type Context, linear, scoped } from '../basics/surface';

export type Tone = 'lacquer' | 'gold' | 'jade' | 'cinnabar' | 'parchment' | 'ink';

/**
 * The order matters, as users unpack by position. The first three run from light to dark; the last
 * names the metal of the rim.
 */
export const faces: Record<Tone, readonly [light: string, middle: string, dark: string, edge: MaterialName]> =
  {
    lacquer: ['#7a4632', '#4c261b', '#2c1410', 'bronze'],
    gold: ['#f2c464', '#c8822a', '#8a4a12', 'gold'],
    jade: ['#5cc79a', '#1f8a62', '#0c4a36', 'gold'],
    cinnabar: ['#ef7a54', '#bd3420', '#6e130c', 'gold'],
    parchment: ['#f6e6bf', '#dfc48e', '#b08a4e', 'bronze'],
    ink: ['#5a5450', '#35302d', '#1c1917', 'iron'],
  };

export interface ButtonOptions {
  tone: Tone;
  state?: 'down' | 'select' | 'lock';
}

/**
 * Fades out at 0.45 of the height, measured from the top. It fills a plain rectangle, so callers
 * clip to their shape first.
 */
export function lightFromBelow(context: Context, width: number, height: number, color: string): void {
  context.fillStyle = linear(context, [0, height, 0, height * 0.45], {
    0: color,
    1: 'rgba(255, 200, 140, 0)',
  });
  context.fillRect(0, height * 0.45, width, height * 0.55);
}

/** A polished stone in a metal rim. */
export function paintButton(
  context: Context,
  width: number,
  height: number,
  { tone, state }: ButtonOptions,
): void {
  // A locked button takes the ink face whatever its tone.
  let [light, middle, dark, edge] = faces[state === 'lock' ? 'ink' : tone];
  // Swapping light and dark puts the shadow at the top, so the button looks pressed in. The rim
  // keeps its metal.
  if (state === 'down') [light, middle, dark] = [dark, mix(dark, middle, 0.6), middle];
  // Among dark buttons the chosen one is the gold one.
  if (state === 'select' && tone === 'lacquer') [light, middle, dark, edge] = faces.gold;
  else if (state === 'select')
    [light, middle, dark] = [mix(light, '#ffffff', 0.2), mix(middle, light, 0.3), middle];
  // The shorter side decides: 200 by 59 gets 8, 200 by 60 gets 11.
  const round = Math.min(width, height) < 60 ? 8 : 11;
  const outline = (target: Context, inset: number): void => {
    target.beginPath();
    notched(target, inset, inset, width - 2 * inset, height - 2 * inset, round);
  };
  scoped(context, () => {
    outline(context, 5);
    context.shadowColor = 'rgba(0, 0, 0, 0.6)';
    context.shadowBlur = 5;
    context.shadowOffsetY = 3;
    context.fillStyle = linear(context, [0, 5, 0, height - 5], {
      0: light,
      0.42: middle,
      0.5: mix(middle, dark, 0.35),
      1: dark,
    });
    context.fill();
    // The shadow belongs to the body alone; left on, it would also apply to the fills that follow.
    context.shadowColor = 'transparent';
    context.clip();
    // Light that comes back from below, and the mirrored sky. The middle is stretched: nothing changes there.
    lightFromBelow(context, width, height, alpha(light, 0.6));
    // A pressed button has no gloss.
    if (state !== 'down') {
      context.fillStyle = linear(context, [0, 5, 0, height * 0.5], {
        0: 'rgba(255, 255, 255, 0.32)',
        1: 'rgba(255, 255, 255, 0.06)',
      });
      // The gloss curves only within 38 points of each end and is straight between, so the middle
      // can be stretched. This `edge` is a height and hides the metal of the same name inside the
      // block.
      const [end, edge] = [38, height * 0.43];
      context.beginPath();
      context.moveTo(0, 0);
      context.lineTo(0, edge * 0.62);
      context.quadraticCurveTo(end * 0.4, edge, end, edge);
      context.lineTo(width - end, edge);
      context.quadraticCurveTo(width - end * 0.4, edge, width, edge * 0.62);
      context.lineTo(width, 0);
      context.fill();
    }
  });
  // Drawn after the clipped scope has ended, or the glow outside the body would be cut off.
  if (state === 'select') {
    scoped(context, () => {
      outline(context, 4);
      context.strokeStyle = 'rgba(255, 232, 160, 0.9)';
      context.shadowColor = '#ffdf8a';
      context.shadowBlur = 8;
      context.lineWidth = 3;
      context.stroke();
    });
  }
  cast(context, [0, 0, width, height], { material: edge, bevel: 1.9, shadow: 0.4 }, (mask) => {
    mask.lineWidth = 3.6;
    outline(mask, 4.4);
    mask.stroke();
    atCorners(mask, width, height, () => {
      mask.beginPath();
      mask.arc(7, 7, 2.6, 0, Math.PI * 2);
      mask.fill();
    });
  });
}

/** A tab stands on its strip; the chosen one is lit. */
export function paintTab(
  context: Context,
  width: number,
  height: number,
  { selected = false }: { selected?: boolean } = {},
): void {
  const outline = (target: Context, inset: number): void => {
    target.beginPath();
    // Wide corners at the top, small ones at the foot. At height 50 and inset 4 the tab reaches
    // from 6 to 45, which leaves room for the shadow.
    target.roundRect(inset, inset + 2, width - 2 * inset, height - 2 * inset - 3, [16, 16, 5, 5]);
  };
  const [light, middle, dark] = selected
    ? (['#d8663a', '#9c2c18', '#5e150c'] as const)
    : (['#583426', '#38201a', '#241310'] as const);
  scoped(context, () => {
    outline(context, 4);
    context.fillStyle = linear(context, [0, 4, 0, height - 4], { 0: light, 0.4: middle, 1: dark });
    context.shadowColor = 'rgba(0, 0, 0, 0.55)';
    context.shadowBlur = 4;
    context.shadowOffsetY = 2;
    context.fill();
    context.shadowColor = 'transparent';
    context.clip();
    if (selected) {
      lightFromBelow(context, width, height, 'rgba(255, 190, 96, 0.6)');
    }
  });
  cast(
    context,
    [0, 0, width, height],
    { material: selected ? 'gold' : 'bronze', bevel: 1.5, shadow: 0.3 },
    (mask) => {
      // The chosen tab has a thicker rim. Even the thin one, from 2.2 to 4.6, covers the sides of
      // the body at 4.
      mask.lineWidth = selected ? 3.4 : 2.4;
      outline(mask, 3.4);
      mask.stroke();
    },
  );
}
