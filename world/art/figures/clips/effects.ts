/*
 * Paints the light effects of clips, one moment at a time, around an origin in the middle of the
 * picture. A painter computes its shapes from the time alone and keeps nothing between calls, so
 * frames can be painted in any order. Most shapes are built from glow, beam and star. Several
 * painters move, turn or scale the context without undoing it, so callers must wrap them in
 * scoped, as effectClip does. Effects meant to repeat use whole turns of time, so that the last
 * frame leads back to the first.
 */
import { darken, alpha as translucent } from '../../paint/basics/color';
import { brushFont, type Context, linear, radial, scoped } from '../../paint/basics/surface';
import { drawDie } from '../../paint/marks/die';

/** What an effect is painted with, at a share of its time. The origin is its middle. */
export interface Moment {
  /** 0 to 1. */
  time: number;
  color: string;
  /** Half the width of the picture. */
  size: number;
  /** Radians on the screen, 0 to the right. */
  angle: number;
  /**
   * Read by mark and words, the latter also on behalf of triumph. When it is empty, mark draws an
   * arrow.
   */
  text: string;
}

type Paint = (context: Context, moment: Moment) => void;
const tau = Math.PI * 2;

/** The same chance for the same number: frames of one effect belong together. */
const chance = (seed: number): number => {
  // Keeps the digits behind the point of a large sine, which look random. Subtracting the floor
  // gives a value from 0 up to but not including 1 for negative sines too; seed 0 gives exactly 0.
  const value = Math.sin(seed * 127.1) * 43_758.5;
  return value - Math.floor(value);
};

function glow(context: Context, x: number, y: number, radius: number, color: string, alpha: number): void {
  // A gradient cannot have a negative radius, and shrinking effects may ask for nothing.
  if (radius <= 0) return;
  context.fillStyle = radial(context, x, y, radius, {
    0: translucent('#ffffff', alpha),
    0.3: translucent(darken(color, 1.3), alpha * 0.8),
    1: translucent(color, 0),
  });
  // The gradient is fully transparent at the radius, so the corners of this square stay invisible.
  context.fillRect(x - radius, y - radius, radius * 2, radius * 2);
}

/** A line of light: wide and soft below, thin and white above. */
function beam(context: Context, color: string, width: number, alpha: number, path: () => void): void {
  // The path callback runs four times, once for each stroke, so it must only add to the path and
  // give the same shape every time. A width of 10 is stroked at 32, 17, 10 and 4.2, widest first
  // so that the white core ends on top.
  context.lineCap = context.lineJoin = 'round';
  for (const [share, tone, strength] of [
    [3.2, color, 0.22],
    [1.7, color, 0.55],
    [1, darken(color, 1.35), 0.9],
    [0.42, '#ffffff', 1],
  ] as const) {
    context.strokeStyle = translucent(tone, alpha * strength);
    context.lineWidth = width * share;
    context.beginPath();
    path();
    context.stroke();
  }
}

function star(context: Context, x: number, y: number, radius: number, color: string, alpha: number): void {
  scoped(context, () => {
    context.translate(x, y);
    context.fillStyle = translucent(darken(color, 1.4), alpha);
    context.beginPath();
    // Eight corners alternate between the full radius and a fifth of it, which makes four long
    // points. On an empty path the first lineTo only sets the start.
    for (let point = 0; point < 8; point++) {
      const reach = point % 2 ? radius * 0.2 : radius;
      context.lineTo(Math.cos((point / 8) * tau) * reach, Math.sin((point / 8) * tau) * reach);
    }
    context.fill();
  });
  glow(context, x, y, radius * 0.7, color, alpha * 0.7);
}

export const effects = {
  /** A crescent that sweeps through the air in front. */
  slash(context, { time, color, size, angle }) {
    // The sweep is complete at a time of about 0.59, while fading begins at 0.45 and ends at 1.
    const sweep = Math.min(1, time * 1.7);
    const alpha = 1 - Math.max(0, time - 0.45) / 0.55;
    context.rotate(angle);
    context.scale(1, 0.8);
    // The leading end runs from -1.1 to 1.6 radians and the trailing one only from -1.7 to -1, so
    // the arc grows from 0.6 to 2.6 radians.
    const start = -1.7 + sweep * 0.7;
    const end = -1.1 + sweep * 2.7;
    for (const [reach, strength] of [
      [0.82, 0.35],
      [0.72, 1],
    ] as const) {
      const radius = size * reach;
      context.fillStyle = radial(context, 0, 0, radius, {
        0.55: translucent(color, 0),
        0.8: translucent(color, alpha * strength * 0.7),
        0.95: translucent('#ffffff', alpha * strength),
        1: translucent(darken(color, 1.3), 0),
      });
      context.beginPath();
      context.arc(0, 0, radius, start, end);
      // Returns against the clock on a smaller circle shifted to the back, which cuts the disc
      // down to a crescent with thin tips.
      context.arc(-radius * 0.24, 0, radius * 0.82, end - 0.1, start + 0.3, true);
      context.fill();
    }
    for (let spark = 0; spark < 9; spark++) {
      // The chance depends on the spark's number and not on time, so a spark keeps its share of
      // the arc while it drifts outward.
      const at = start + (end - start) * chance(spark + 3);
      const away = size * (0.68 + time * 0.24 * chance(spark));
      star(context, Math.cos(at) * away, Math.sin(at) * away, size * 0.07, color, alpha * 0.9);
    }
  },

  /** Sparks fly from a flash. */
  hit(context, { time, color, size }) {
    const alpha = 1 - time ** 1.6;
    glow(context, 0, 0, size * (0.5 + time * 0.3), color, alpha * 0.9);
    for (let ray = 0; ray < 13; ray++) {
      const angle = (ray / 13) * tau + chance(ray) * 0.4;
      // Rays differ in length, from 0.5 to 0.95 of the size, and are fully out at half time.
      const reach = size * (0.5 + chance(ray + 9) * 0.45) * Math.min(1, 0.3 + time * 1.4);
      // The inner end follows the tip but stops at nine tenths of it, so a ray shrinks to a short
      // dash instead of vanishing.
      const from = reach * Math.min(0.9, time * 1.1);
      beam(context, color, size * 0.04, alpha, () => {
        context.moveTo(Math.cos(angle) * from, Math.sin(angle) * from);
        context.lineTo(Math.cos(angle) * reach, Math.sin(angle) * reach);
      });
    }
  },

  fire(context, { time, color, size }) {
    for (let tongue = 0; tongue < 26; tongue++) {
      // Each tongue starts at its own point of life and begins anew after 1.
      const life = (time * 1.3 + chance(tongue)) % 1;
      // The sine is 0 at birth and death, which hides the jump from top to bottom. The second
      // factor puts the whole fire out during the last third.
      const alpha = Math.sin(life * Math.PI) * Math.min(1, (1 - time) * 3);
      const x =
        (chance(tongue + 20) - 0.5) * size * 1.1 * (1 - life * 0.5) +
        Math.sin(life * 7 + tongue) * size * 0.05;
      // Rises from 0.55 of the size below the middle to 0.8 above it, while x draws together to
      // half the spread.
      const y = size * 0.55 - life * size * 1.35;
      glow(context, x, y, size * 0.3 * (1 - life * 0.55), tongue % 3 ? color : '#ffd45a', alpha * 0.75);
    }
  },

  /** Strikes from above. */
  lightning(context, { time, color, size }) {
    const alpha = time < 0.7 ? 1 : 1 - (time - 0.7) / 0.3;
    scoped(context, () => {
      context.translate(0, size * 0.6);
      context.scale(1, 0.5);
      glow(context, 0, 0, size * (0.35 + time * 0.35), color, alpha);
    });
    for (let bolt = 0; bolt < 3; bolt++) {
      // The seed changes at every eighth of the time, so the bolts jump to a new shape instead of
      // sliding.
      const seed = bolt * 7 + Math.floor(time * 8) * 31;
      beam(context, color, size * (bolt ? 0.022 : 0.05), alpha * (bolt ? 0.7 : 1), () => {
        context.moveTo((chance(seed) - 0.5) * size * 0.5, -size * 0.9);
        for (let bend = 1; bend <= 6; bend++) {
          // The first bolt, the thick one, has no spread at its last bend. It thus ends in the
          // middle at 6 / 4 - 0.9 = 0.6 of the size, exactly on the flash; the side bolts may end
          // anywhere near it.
          const spread = size * (bolt ? 0.5 : 0.26) * (bend === 6 && !bolt ? 0 : 1);
          context.lineTo((chance(seed + bend) - 0.5) * spread, (bend / 4 - 0.9) * size);
        }
      });
    }
  },

  /** Rings run over the ground. */
  wave(context, { time, color, size }) {
    // Halving the height makes circles look as if they lay on the ground.
    context.scale(1, 0.5);
    const alpha = 1 - time;
    for (const delay of [0, 0.22, 0.42]) {
      // Stretches what is left after the delay to 0 to 1, so late rings run faster and all arrive
      // together. At time 0.5 the last ring has come 0.08 / 0.58, about 0.14 of its way.
      const share = (time - delay) / (1 - delay);
      if (share <= 0) continue;
      beam(context, color, size * 0.05 * (1.3 - share), alpha, () =>
        context.arc(0, 0, size * 0.9 * share ** 0.7, 0, tau),
      );
    }
    glow(context, 0, 0, size * 0.7 * (1 - time * 0.4), color, alpha * 0.5);
  },

  /** A band of light that runs over a button and leaves its text readable. */
  gleam(context, { time, color, size }) {
    const middle = (time * 2 - 1) * size * 0.8;
    const [half, slant, high] = [size * 0.2, size * 0.16, size * 0.42];
    context.fillStyle = linear(context, [middle - half, 0, middle + half, 0], {
      0: translucent(color, 0),
      0.5: translucent('#ffffff', 0.5 * Math.sin(time * Math.PI)),
      1: translucent(color, 0),
    });
    context.beginPath();
    context.moveTo(middle - half + slant, -high);
    context.lineTo(middle + half + slant, -high);
    context.lineTo(middle + half - slant, high);
    context.lineTo(middle - half - slant, high);
    context.fill();
  },

  /** Turns without end around a figure. */
  aura(context, { time, color, size }) {
    for (let ring = 0; ring < 3; ring++) {
      const y = size * (0.5 - ring * 0.42);
      scoped(context, () => {
        context.translate(0, y);
        context.scale(1, 0.36);
        // Turning after the scaling lets the arcs run along a flat ellipse; the other way round
        // the ellipse itself would tumble. One whole turn per clip closes the loop, with the
        // middle ring going backwards.
        context.rotate(time * tau * (ring % 2 ? -1 : 1));
        for (let arc = 0; arc < 3; arc++) {
          beam(context, color, size * 0.045, 0.75, () =>
            context.arc(0, 0, size * (0.76 - ring * 0.09), (arc / 3) * tau, (arc / 3) * tau + 1.3),
          );
        }
      });
    }
    for (let spark = 0; spark < 8; spark++) {
      // A spark climbs and circles during its life, and its strength is 0 where life starts again.
      const life = (time + chance(spark)) % 1;
      const angle = (spark / 8 + life * 0.4) * tau;
      star(
        context,
        Math.cos(angle) * size * 0.62,
        size * (0.6 - life * 1.25),
        size * 0.08,
        color,
        Math.sin(life * Math.PI),
      );
    }
  },

  /** A ring of signs on the ground. */
  seal(context, { time, color, size }) {
    context.scale(1, 0.5);
    glow(context, 0, 0, size * 0.95, color, 0.28 + Math.sin(time * tau) * 0.08);
    scoped(context, () => {
      // An eighth of a turn is enough: with eight equal corners the sign then looks as it did at
      // the start.
      context.rotate(time * (tau / 8));
      beam(context, color, size * 0.022, 0.9, () => context.arc(0, 0, size * 0.86, 0, tau));
      beam(context, color, size * 0.016, 0.8, () => context.arc(0, 0, size * 0.64, 0, tau));
      for (let corner = 0; corner < 8; corner++) {
        const angle = (corner / 8) * tau;
        beam(context, color, size * 0.02, 0.85, () => {
          // Joining each corner to the third one after it draws an eight-pointed star in one woven
          // band.
          const next = angle + (tau * 3) / 8;
          context.moveTo(Math.cos(angle) * size * 0.64, Math.sin(angle) * size * 0.64);
          context.lineTo(Math.cos(next) * size * 0.64, Math.sin(next) * size * 0.64);
        });
        star(context, Math.cos(angle) * size * 0.75, Math.sin(angle) * size * 0.75, size * 0.07, color, 0.9);
      }
    });
  },

  /** Upright, with a spark that runs round it. */
  ring(context, { time, color, size }) {
    beam(context, color, size * 0.06, 0.9, () => context.arc(0, 0, size * 0.86, 0, tau));
    beam(context, color, size * 0.02, 0.6, () => context.arc(0, 0, size * 0.74, 0, tau));
    // One round per clip, starting at the right.
    const angle = time * tau;
    star(context, Math.cos(angle) * size * 0.86, Math.sin(angle) * size * 0.86, size * 0.13, color, 1);
  },

  /** Runs round a button, and leaves the caption at its foot free. */
  rim(context, { time, color, size }) {
    const radius = size * 0.86;
    // Shares of a turn, clockwise from the right: the arc runs from about 151 degrees over the top
    // to 389, which is 29. The open part between 29 and 151 is centred on the foot.
    const [start, span] = [tau * 0.42, tau * 0.66];
    beam(context, color, size * 0.05, 0.8, () => context.arc(0, 0, radius, start, start + span));
    const angle = start + span * time;
    star(context, Math.cos(angle) * radius, Math.sin(angle) * radius, size * 0.13, color, 1);
  },

  /** Flies to the right. */
  bolt(context, { time, color, size }) {
    // Drawn from the tail to the head, so the large bright head covers the rest. The flicker grows
    // with the share and is 0 at the head.
    for (let tail = 8; tail >= 0; tail--) {
      const share = tail / 8;
      const flicker = Math.sin(time * tau + tail * 1.3) * size * 0.05 * share;
      glow(
        context,
        size * 0.4 - share * size * 1.2,
        flicker,
        size * (0.42 - share * 0.3),
        color,
        0.9 - share * 0.75,
      );
    }
    beam(context, color, size * 0.07, 1, () => {
      context.moveTo(-size * 0.2, 0);
      context.lineTo(size * 0.62, 0);
    });
  },

  /** Blades rain down and turn into light. */
  blades(context, { time, color, size }) {
    for (let blade = 0; blade < 11; blade++) {
      // A blade that starts at 0.2 lands at 0.54 and has faded by 0.84.
      const start = chance(blade) * 0.5;
      const share = Math.min(1, Math.max(0, (time - start) / 0.34));
      if (share === 0) continue;
      const gone = Math.max(0, (time - start - 0.34) / 0.3);
      const x = (blade / 10 - 0.5) * size * 1.4;
      const ground = size * (0.25 + chance(blade + 5) * 0.4);
      const y = ground - (1 - share) * size * 0.8;
      beam(context, color, size * 0.035, Math.max(0, 1 - gone) * Math.min(1, share * 2), () => {
        context.moveTo(x + size * 0.08, y - size * 0.42);
        context.lineTo(x, y);
      });
      // The share is capped at 1, so this holds from the landing on; the light widens while it
      // fades.
      if (share === 1) glow(context, x, ground, size * 0.24 * (1 + gone), color, Math.max(0, 0.9 - gone));
    }
  },

  /** A light that flares up and sends out sparks. */
  flare(context, { time, color, size }) {
    // The light is back at 0 by a time of about 0.91 and stays dark after that.
    const alpha = Math.sin(Math.min(1, time * 1.1) * Math.PI);
    glow(context, 0, 0, size * (0.5 + time * 0.45), color, alpha);
    context.rotate(time * 0.7);
    for (let ray = 0; ray < 12; ray++) {
      context.fillStyle = translucent(darken(color, 1.2), alpha * 0.34);
      context.beginPath();
      context.moveTo(0, 0);
      const angle = (ray / 12) * tau;
      // Odd rays are long and even ones short.
      const reach = size * (ray % 2 ? 0.95 : 0.7);
      context.lineTo(Math.cos(angle - 0.07) * reach, Math.sin(angle - 0.07) * reach);
      context.lineTo(Math.cos(angle + 0.07) * reach, Math.sin(angle + 0.07) * reach);
      context.fill();
    }
    for (let spark = 0; spark < 10; spark++) {
      const away = size * (0.2 + time * 0.7 * (0.5 + chance(spark) * 0.5));
      const angle = chance(spark + 30) * tau;
      star(context, Math.cos(angle) * away, Math.sin(angle) * away, size * 0.09, color, alpha);
    }
  },

  /** Has been lit: it twinkles and never goes out. */
  star(context, { time, color, size }) {
    const twinkle = 0.5 + 0.5 * Math.sin(time * tau);
    glow(context, 0, 0, size * (0.7 + twinkle * 0.15), color, 0.75 + twinkle * 0.25);
    // This calls the function above and not this method, since a method's name is not in scope in
    // its own body.
    star(context, 0, 0, size * (0.75 + twinkle * 0.2), color, 0.8 + twinkle * 0.2);
  },

  /** A drop of pearl, over which the light wanders. */
  tear(context, { time, color, size }) {
    glow(context, 0, size * 0.15, size * 0.85, color, 0.4 + 0.15 * Math.sin(time * tau));
    context.beginPath();
    context.moveTo(0, -size * 0.75);
    context.bezierCurveTo(size * 0.2, -size * 0.25, size * 0.52, 0, size * 0.52, size * 0.26);
    // Runs clockwise from the right side through the bottom to the left, joining the two curves
    // that meet in the tip.
    context.arc(0, size * 0.26, size * 0.52, 0, Math.PI);
    context.bezierCurveTo(-size * 0.52, 0, -size * 0.2, -size * 0.25, 0, -size * 0.75);
    // The gradient's bright centre circles once per clip, and the star below sits on the same
    // point.
    const [x, y] = [Math.cos(time * tau) * size * 0.2, size * (0.2 + Math.sin(time * tau) * 0.14)];
    context.fillStyle = radial(context, x, y, size * 0.8, {
      0: '#ffffff',
      0.4: color,
      1: darken(color, 0.45),
    });
    context.fill();
    context.strokeStyle = darken(color, 0.3);
    context.lineWidth = size * 0.05;
    context.stroke();
    star(context, x, y, size * (0.2 + 0.1 * Math.sin(time * tau * 2)), '#ffffff', 0.9);
  },

  /** Two swords that strike each other. */
  clash(context, { time, color, size }) {
    // Two blows per clip. At 0 the swords are closest, 0.62 radians from upright, and the flash is
    // at its brightest; at 1 they are 0.92 apart from upright and the light is gone.
    const blow = Math.abs(Math.sin(time * tau));
    for (const side of [-1, 1]) {
      scoped(context, () => {
        context.rotate(side * (0.62 + 0.3 * blow));
        context.fillStyle = '#4a2a1a';
        context.fillRect(-size * 0.05, size * 0.44, size * 0.1, size * 0.3);
        context.fillStyle = '#e2b04a';
        context.fillRect(-size * 0.18, size * 0.38, size * 0.36, size * 0.08);
        // A light and a dark half give the blade its ridge.
        for (const [half, tone] of [
          [-1, '#f4f8ff'],
          [1, '#9caabc'],
        ] as const) {
          context.fillStyle = tone;
          context.beginPath();
          context.moveTo(0, size * 0.38);
          context.lineTo(half * size * 0.08, size * 0.38);
          context.lineTo(half * size * 0.08, -size * 0.6);
          context.lineTo(0, -size * 0.8);
          context.fill();
        }
      });
    }
    glow(context, 0, 0, size * (0.9 - 0.6 * blow), color, 1 - blow);
  },

  /** Air that streams past, to the left. */
  rush(context, { time, color, size }) {
    for (let line = 0; line < 9; line++) {
      const y = (chance(line) - 0.5) * size * 1.5;
      const length = size * (0.4 + chance(line + 20) * 0.5);
      // The left end of a line. It travels from the right edge until the whole line has left on
      // the other side: size 100 and length 50 go from 100 to -150. The restart thus happens out
      // of sight.
      const head = size - ((time + chance(line + 40)) % 1) * (2 * size + length);
      const [left, right] = [Math.max(-size, head), Math.min(size, head + length)];
      if (right <= left) continue;
      // Fades a line over the last 30 percent before an edge, so that its cut end does not show as
      // a hard stop.
      const nearEdge = Math.min(1, (size - Math.max(Math.abs(left), Math.abs(right))) / (size * 0.3));
      beam(context, color, 1.6, 0.25 + 0.55 * nearEdge, () => {
        context.moveTo(left, y);
        context.lineTo(right, y);
      });
    }
  },

  /** Light runs round the edge of a square, as of a precious item. */
  border(context, { time, color, size }) {
    const edge = size * 0.86;
    const corner = size * 0.2;
    // Four straight sides of twice edge minus corner, plus four quarter circles that make one full
    // circle.
    const length = (edge - corner) * 8 + tau * corner;
    context.strokeStyle = translucent(color, 0.5);
    context.lineWidth = size * 0.05;
    context.beginPath();
    context.roundRect(-edge, -edge, edge * 2, edge * 2, corner);
    context.stroke();
    for (const half of [0, 0.5]) {
      // Dash and gap together are one whole circuit, so each pass shows a single dash. The second
      // pass runs half a circuit behind the first.
      context.setLineDash([length * 0.16, length * 0.84]);
      context.lineDashOffset = -length * (time + half);
      beam(context, color, size * 0.05, 1, () => context.roundRect(-edge, -edge, edge * 2, edge * 2, corner));
    }
    // Without this, later strokes in the same context would be dashed too.
    context.setLineDash([]);
  },

  /** A sign that hovers over a head: an arrow, or a character. */
  mark(context, { time, color, size, text }) {
    context.translate(0, -size * 0.2 + Math.sin(time * tau) * size * 0.12);
    context.lineJoin = 'round';
    context.strokeStyle = '#3a1c10';
    context.lineWidth = size * 0.2;
    context.fillStyle = linear(context, [0, -size * 0.5, 0, size * 0.5], { 0: darken(color, 1.5), 1: color });
    if (!text) {
      context.beginPath();
      for (const [x, y] of [
        [-0.2, -0.5],
        [0.2, -0.5],
        [0.2, 0],
        [0.46, 0],
        [0, 0.48],
        [-0.46, 0],
        [-0.2, 0],
      ] as const) {
        context.lineTo(x * size, y * size);
      }
      context.closePath();
      // Stroked before filling, so the fill covers the inner half of the outline.
      context.stroke();
      context.fill();
      return;
    }
    context.font = `${size * 1.1}px ${brushFont}`;
    context.textAlign = 'center';
    context.textBaseline = 'middle';
    context.strokeText(text, 0, 0);
    context.fillText(text, 0, 0);
  },

  /** Words whose characters hop one after another. */
  words(context, { time, color, size, text }) {
    // Spreading splits by code point, so a character made of two code units stays whole.
    const letters = [...text];
    const step = (size * 1.9) / letters.length;
    // Four letters at size 100 get 47.5 each and fill their step; two would get 95 but stop at 50.
    context.font = `${Math.min(step, size * 0.5)}px ${brushFont}`;
    context.textAlign = 'center';
    context.textBaseline = 'middle';
    context.lineJoin = 'round';
    letters.forEach((letter, index) => {
      // Cutting off the negative half of the sine lets a letter rest between hops, and its index
      // delays it behind the one before.
      const hop =
        Math.max(0, Math.sin((time * 1.6 - index / letters.length / 1.4) * tau * 0.8)) * size * 0.07;
      const x = (index - (letters.length - 1) / 2) * step;
      context.lineWidth = size * 0.06;
      context.strokeStyle = '#3a1c10';
      context.strokeText(letter, x, -hop);
      context.fillStyle = hop > size * 0.035 ? darken(color, 1.35) : color;
      context.fillText(letter, x, -hop);
    });
  },

  /** Tells of a success: the words stamp themselves into a burst of light. */
  triumph(context, moment) {
    const { time, size } = moment;
    // The flare turns the context, which must not tilt the words, hence the scope.
    scoped(context, () => effects.flare(context, { ...moment, time: Math.min(1, time * 0.9 + 0.1) }));
    const grown = Math.min(1, 0.4 + time * 2.4); // from larger than its frame it would be cut off
    // Fades in during the first sixth and out during the last fifth.
    context.globalAlpha = Math.min(1, time * 6) * Math.min(1, (1 - time) * 5);
    context.scale(grown, grown);
    // A fixed time keeps the letters from hopping while they grow.
    effects.words(context, { ...moment, time: 0, size: size * 0.9 });
    context.globalAlpha = 1;
  },

  /** What a figure leaves on the ground. */
  shadow(context: Context, { size }: { size: number }) {
    // Ignores time and color, so a single frame is enough.
    context.scale(1, 0.42);
    context.fillStyle = radial(context, 0, 0, size, {
      0: 'rgba(20, 14, 24, 0.46)',
      0.6: 'rgba(20, 14, 24, 0.34)',
      1: 'rgba(20, 14, 24, 0)',
    });
    context.fillRect(-size, -size, size * 2, size * 2);
  },

  /** Rings that close in on what shall be tapped. */
  touch(context, { time, color, size }) {
    // Two rings half a cycle apart, each shrinking from 0.9 to 0.4 of the size. Both ends of a
    // cycle are invisible, which hides the restart.
    for (const phase of [time, (time + 0.5) % 1])
      beam(context, color, size * 0.06, Math.sin(phase * Math.PI), () =>
        context.arc(0, 0, size * (0.9 - phase * 0.5), 0, tau),
      );
  },

  /** A die that leaps and turns over. */
  die(context, { time, size }) {
    // Two leaps per clip, from 0.25 of the size below the middle up to 0.45 above it.
    context.translate(0, size * (0.25 - 0.7 * Math.abs(Math.sin(time * tau))));
    drawDie(context, size * 0.36, 5, time * tau * 2, time * tau);
  },
} satisfies Record<string, Paint>;

/**
 * Follows the painters above: satisfies checks them but keeps their names, where a Record
 * annotation would widen the keys to any string.
 */
export type EffectKind = keyof typeof effects;
