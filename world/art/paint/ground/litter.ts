/*
 * Paints small ground details, one function per kind of litter, which a caller picks by its key.
 * Each function works around the context's current origin, takes its colors from the look or from
 * fixed values, and uses the given random function for variety. The caller therefore has to move
 * the origin first, and to save and restore the context around the call, because styles and, for
 * bones, a rotation are left behind.
 */
import { alpha, mix } from '../basics/color';
import { randomFrom } from '../basics/noise';
import { type Context, radial } from '../basics/surface';
import type { Litter, Look } from './themes';

/** Small things that lie about, around the origin. */
export const litterPainters: Record<Litter, (context: Context, look: Look, random: () => number) => void> = {
  grass: (context, { ground }, random) => {
    for (let i = 0; i < 7; i++) {
      // The seven blades fan out from -6.6 to 6.6, each with up to 1.5 of random sway. Their roots
      // stand closer together than their tips, and the control point at half the lean bends them.
      const lean = (i - 3) * 2.2 + (random() - 0.5) * 3;
      context.strokeStyle = mix(ground[2], i % 2 ? '#f0f4a0' : '#102010', 0.12 + random() * 0.26);
      context.lineWidth = 1.5;
      context.beginPath();
      context.moveTo((i - 3) * 1.3, 0);
      context.quadraticCurveTo(lean * 0.5, -6, lean, -9 - random() * 7);
      context.stroke();
    }
  },
  flowers: (context, { leaves }, random) => {
    for (let i = 0; i < 5; i++) {
      const [x, y] = [(random() - 0.5) * 34, (random() - 0.5) * 20];
      context.fillStyle = ['#fff6dc', '#ffd45c', mix(leaves[1], '#ffffff', 0.2)][Math.floor(random() * 3)]!;
      for (let petal = 0; petal < 5; petal++) {
        const angle = (petal / 5) * Math.PI * 2;
        context.beginPath();
        // The ring of petals is 2.4 wide but only 1.8 high, so the flower seems to lie on ground
        // seen at a slant.
        context.arc(x + Math.cos(angle) * 2.4, y + Math.sin(angle) * 1.8, 1.7, 0, Math.PI * 2);
        context.fill();
      }
      context.fillStyle = '#d88a2a';
      context.fillRect(x - 1, y - 1, 2, 2);
    }
  },
  petals: (context, { leaves }, random) => {
    for (let i = 0; i < 6; i++) {
      // The blend starts at one half, which keeps the petals on the side of the second leaf color.
      context.fillStyle = alpha(mix(leaves[0], leaves[1], 0.5 + random() * 0.5), 0.85);
      context.beginPath();
      context.ellipse((random() - 0.5) * 60, (random() - 0.5) * 36, 2.6, 1.4, random() * 3, 0, Math.PI * 2);
      context.fill();
    }
  },
  leaves: (context, { leaves }, random) => {
    for (let i = 0; i < 6; i++) {
      context.fillStyle = alpha(mix(leaves[0], '#d8c060', random() * 0.8), 0.8);
      context.beginPath();
      context.ellipse((random() - 0.5) * 54, (random() - 0.5) * 32, 5, 1.3, random() * 3, 0, Math.PI * 2);
      context.fill();
    }
  },
  pebbles: (context, { rock }, random) => {
    for (let i = 0; i < 4; i++) {
      const [x, y, size] = [(random() - 0.5) * 40, (random() - 0.5) * 24, 2.5 + random() * 5];
      // The shadow goes first, shifted right and down, to match the highlight at the upper left of
      // the stone.
      context.fillStyle = 'rgba(10, 10, 14, 0.3)';
      context.beginPath();
      context.ellipse(x + 1.4, y + size * 0.45, size, size * 0.5, 0, 0, Math.PI * 2);
      context.fill();
      // JavaScript lists the keys 0 and 1 before 0.6, whatever their order here, so code that
      // walks these stops can't count on rising positions.
      context.fillStyle = radial(context, x - size * 0.3, y - size * 0.4, size * 1.5, {
        0: rock[2],
        0.6: rock[1],
        1: rock[0],
      });
      context.beginPath();
      context.ellipse(x, y, size, size * 0.72, 0, 0, Math.PI * 2);
      context.fill();
    }
  },
  bones: (context, _, random) => {
    // Three radians are nearly half a turn, which is enough for a shape that looks the same from
    // both ends.
    context.rotate(random() * 3);
    context.strokeStyle = 'rgba(20, 14, 10, 0.4)';
    context.lineCap = 'round';
    // The first pass paints the whole bone as a shadow 1.6 points lower, and the second covers it
    // with the bone itself.
    for (const [color, shift] of [
      ['rgba(20, 14, 10, 0.4)', 1.6],
      ['#e4dcc0', 0],
    ] as const) {
      context.strokeStyle = color;
      context.lineWidth = 3;
      context.beginPath();
      context.moveTo(-9, shift);
      context.lineTo(9, shift);
      context.stroke();
      context.fillStyle = color;
      // Two overlapping circles at each end make the knob.
      for (const end of [-10, 10]) {
        context.beginPath();
        context.arc(end, shift - 2, 2.6, 0, Math.PI * 2);
        context.arc(end, shift + 2, 2.6, 0, Math.PI * 2);
        context.fill();
      }
    }
  },
  ripples: (context, { ground }, random) => {
    for (let i = 0; i < 4; i++) {
      const y = i * 9 - 14;
      // Drawn once per ripple, outside the inner loop, so that the dark line and the light line
      // above it have the same length.
      const wide = 40 + random() * 34;
      for (const [color, shift] of [
        [alpha(mix(ground[2], '#3c1c08', 0.3), 0.32), 1.6],
        [alpha(mix(ground[1], '#ffffff', 0.4), 0.5), 0],
      ] as const) {
        context.strokeStyle = color;
        context.lineWidth = 2;
        context.beginPath();
        context.moveTo(-wide, y + shift);
        context.quadraticCurveTo(-wide * 0.4, y - 7 + shift, 0, y + shift);
        context.quadraticCurveTo(wide * 0.5, y + 6 + shift, wide, y - 2 + shift);
        context.stroke();
      }
    }
  },
  cracks: (context, { ground }, random) => {
    for (const [color, shift] of [
      [alpha(mix(ground[2], '#000820', 0.5), 0.5), 0],
      [alpha('#ffffff', 0.4), 1.3],
    ] as const) {
      const crack = randomFrom(Math.floor(random() * 3) + 11);
      context.strokeStyle = color;
      context.lineWidth = 1.4;
      context.beginPath();
      let [x, y] = [-44, 0];
      context.moveTo(x, y + shift);
      // Walks to the right in seven steps of 9 to 17 points, with up to 11 up or down each time.
      // From -44 the crack thus ends somewhere between 19 and 75.
      for (let i = 0; i < 7; i++) {
        x += 9 + crack() * 8;
        y += (crack() - 0.5) * 22;
        context.lineTo(x, y + shift);
      }
      context.stroke();
    }
  },
  stars: (context, _, random) => {
    for (let i = 0; i < 3; i++) {
      const [x, y, size] = [(random() - 0.5) * 50, (random() - 0.5) * 30, 2 + random() * 4];
      context.fillStyle = `rgba(255, 255, 255, ${0.4 + random() * 0.5})`;
      context.beginPath();
      // All four curves use the center as control point, which pulls the sides inward and leaves
      // four sharp tips.
      context.moveTo(x, y - size);
      context.quadraticCurveTo(x, y, x + size, y);
      context.quadraticCurveTo(x, y, x, y + size);
      context.quadraticCurveTo(x, y, x - size, y);
      context.quadraticCurveTo(x, y, x, y - size);
      context.fill();
    }
  },
};
