/*
 * Draws the flat ornaments of paved squares: lotus discs, the great disc and the avenue. The round
 * ones move the origin to their middle and squash the height, so that the helpers below can work
 * with plain circles around 0, 0; the avenue is drawn straight in map points. Measures of the
 * round pieces are shares of the radius, which lets them grow as a whole. Colours are mixed from
 * the theme's paving stone, so the theme must be a paved one.
 */
import { alpha, mix } from '../basics/color';
import { cloud, trigramRing } from '../basics/shapes';
import { type Context, linear, radial, scoped } from '../basics/surface';
import type { Look } from './themes';

/** Pictures laid in stone: flat, so everybody walks over them. */

/** Ground is seen from above and from the front. */
const flat = 2 / 3;

/** A lotus between two rings. */
export function paintLotusInlay(context: Context, look: Look, x: number, y: number, radius: number): void {
  const stone = look.paved!.color;
  scoped(context, () => {
    context.translate(x, y);
    // Circles become ellipses from here on: a radius of 88 is about 59 high.
    context.scale(1, flat);
    disc(context, radius, [mix(stone, '#ffffff', 0.2), mix(stone, '#4a2c1c', 0.25)]);
    ring(context, radius * 0.97, radius * 0.05, mix(stone, '#3c2014', 0.6));
    ring(context, radius * 0.86, radius * 0.03, alpha('#f0cc84', 0.8));
    // The long petals end at 0.8, just inside the thin ring at 0.86. The short ones lie over them,
    // and the small disc comes last to hide where they all meet.
    petals(context, 8, radius * 0.8, radius * 0.26, [
      mix(stone, '#a8483c', 0.55),
      mix(stone, '#ffe8d8', 0.7),
    ]);
    petals(context, 8, radius * 0.5, radius * 0.17, [mix(stone, '#c0604c', 0.6), mix(stone, '#fff0e0', 0.8)]);
    disc(context, radius * 0.16, ['#f4d898', '#a87434']);
  });
}

/** The great disc in the middle of a square: trigrams around the two fish. */
export function paintGreatInlay(context: Context, look: Look, x: number, y: number, radius: number): void {
  const stone = look.paved!.color;
  const dark = mix(stone, '#2c2430', 0.72);
  const light = mix(stone, '#fffaf0', 0.62);
  scoped(context, () => {
    context.translate(x, y);
    context.scale(1, flat);
    context.shadowColor = 'rgba(30, 14, 8, 0.4)';
    context.shadowBlur = 14;
    disc(context, radius, [mix(stone, '#ffffff', 0.25), mix(stone, '#6a3c24', 0.3)]);
    // Only the base disc casts a shadow; left on, it would blur around every ring and wedge that
    // follows.
    context.shadowColor = 'transparent';
    ring(context, radius * 0.965, radius * 0.05, mix(stone, '#7c2a1c', 0.75));
    ring(context, radius * 0.925, radius * 0.012, '#ecc47c');
    ring(context, radius * 0.62, radius * 0.03, mix(stone, '#7c2a1c', 0.7));
    ring(context, radius * 0.6, radius * 0.01, '#ecc47c');
    // Wedges of 15 degrees, alternately darkened and lightened. They span 0.64 to 0.91 of the
    // radius and so fit between the ring pairs.
    for (let i = 0; i < 24; i++) {
      scoped(context, () => {
        context.rotate((i / 24) * Math.PI * 2);
        context.fillStyle = i % 2 ? alpha(dark, 0.14) : alpha('#ffffff', 0.12);
        context.beginPath();
        context.arc(0, 0, radius * 0.91, -Math.PI / 24, Math.PI / 24);
        // Runs backwards along the inner circle, so that the path encloses a piece of the band
        // instead of crossing itself.
        context.arc(0, 0, radius * 0.64, Math.PI / 24, -Math.PI / 24, true);
        context.fill();
      });
    }
    context.fillStyle = alpha(dark, 0.82);
    trigramRing(context, radius, { distance: 0.71, half: 0.12, thick: 0.036 });
    paintFish(context, radius * 0.52, light, dark);
  });
}

function paintFish(context: Context, radius: number, light: string, dark: string): void {
  const half = (color: string, from: number): void => {
    context.fillStyle = color;
    context.beginPath();
    context.arc(0, 0, radius, from, from + Math.PI);
    context.fill();
  };
  // Angles run clockwise from the right, as y points down: from the bottom over the left to the
  // top is the light half, and the dark one takes the right.
  half(light, Math.PI / 2);
  half(dark, -Math.PI / 2);
  // Two half-size discs turn the straight border into the curve, light above and dark below. They
  // have to follow both halves, as each reaches over the other's side.
  for (const [color, eye, y] of [
    [light, dark, -radius / 2],
    [dark, light, radius / 2],
  ] as const) {
    context.fillStyle = color;
    context.beginPath();
    context.arc(0, y, radius / 2, 0, Math.PI * 2);
    context.fill();
    context.fillStyle = eye;
    context.beginPath();
    context.arc(0, y, radius * 0.14, 0, Math.PI * 2);
    context.fill();
  }
  // Drawn last to cover the outer edge where the pieces meet.
  ring(context, radius, radius * 0.05, '#c8964c');
}

/** The way of ceremonies: red stone with carved clouds between golden kerbs. */
export function paintAvenue(
  context: Context,
  look: Look,
  x: number,
  top: number,
  bottom: number,
  width: number,
): void {
  const stone = mix(look.paved!.color, '#8c3826', 0.62);
  const [left, right] = [x - width / 2, x + width / 2];
  context.fillStyle = linear(context, [left, 0, right, 0], {
    0: mix(stone, '#000000', 0.2),
    0.5: mix(stone, '#ffffff', 0.08),
    1: mix(stone, '#000000', 0.2),
  });
  context.fillRect(left, top, width, bottom - top);
  const step = 96;
  // Joints lie on multiples of 96 on the map, not counted from the top: with a top of 100 the
  // first is at 192.
  for (let y = Math.ceil(top / step) * step; y < bottom; y += step) {
    context.fillStyle = 'rgba(30, 8, 4, 0.3)';
    context.fillRect(left, y, width, 2);
    context.fillStyle = 'rgba(255, 220, 180, 0.2)';
    context.fillRect(left, y + 2, width, 1.4);
    // The last slab gets its joint but no cloud when it is cut short by the end.
    if (y + step > bottom) continue;
    // The dark cloud, moved by 1.6, goes first and the golden one over it, which looks like a
    // carved edge.
    for (const [color, shift] of [
      ['rgba(50, 10, 6, 0.5)', 1.6],
      ['rgba(250, 206, 138, 0.62)', 0],
    ] as const) {
      context.strokeStyle = color;
      context.lineCap = 'round';
      cloud(context, x + shift, y + step * 0.48 + shift, width * 0.5);
    }
  }
  // Three strips from wide to narrow make a rounded kerb. It reaches 6 points beyond the given
  // width on each side and covers the ends of the joints.
  for (const side of [left, right]) {
    context.fillStyle = '#7c4a20';
    context.fillRect(side - 6, top, 12, bottom - top);
    context.fillStyle = '#e8c07a';
    context.fillRect(side - 4, top, 7, bottom - top);
    context.fillStyle = '#fff0c4';
    context.fillRect(side - 3, top, 2, bottom - top);
  }
}

function disc(context: Context, radius: number, [light, dark]: readonly [string, string]): void {
  // The bright spot sits up and to the left. The rim farthest from it is about 1.36 radii away,
  // past the gradient's 1.3, so it is fully dark.
  context.fillStyle = radial(context, -radius * 0.2, -radius * 0.3, radius * 1.3, { 0: light, 1: dark });
  context.beginPath();
  context.arc(0, 0, radius, 0, Math.PI * 2);
  context.fill();
}

/**
 * The line lies half on each side of the radius: 0.97 with a width of 0.05 reaches out to 0.995,
 * still on the disc.
 */
function ring(context: Context, radius: number, width: number, color: string): void {
  context.strokeStyle = color;
  context.lineWidth = width;
  context.beginPath();
  context.arc(0, 0, radius, 0, Math.PI * 2);
  context.stroke();
}

function petals(
  context: Context,
  count: number,
  length: number,
  width: number,
  [shade, light]: readonly [string, string],
): void {
  for (let i = 0; i < count; i++) {
    scoped(context, () => {
      // The half step puts the first of 8 petals at 22.5 degrees, so that a gap and not a tip
      // points straight up. The scope undoes the turn, which would otherwise add up.
      context.rotate(((i + 0.5) / count) * Math.PI * 2);
      context.fillStyle = linear(context, [0, 0, 0, -length], { 0: shade, 1: light });
      context.beginPath();
      context.moveTo(0, 0);
      // The curve gets only halfway to its control point, so a petal is 0.6 of the width to each
      // side at its broadest.
      context.quadraticCurveTo(width * 1.2, -length * 0.6, 0, -length);
      context.quadraticCurveTo(-width * 1.2, -length * 0.6, 0, 0);
      context.fill();
      context.strokeStyle = 'rgba(70, 30, 18, 0.35)';
      context.lineWidth = 1.5;
      context.stroke();
    });
  }
}
