/*
 * Holds a table from hat name to a function that adds that hat to the wearer's solid. The
 * functions return nothing: they place their shapes relative to the head matrix and take materials
 * from the wearer's paints. Most hats are solids of revolution or sheets bent by a formula, while
 * the flower and leaf hats share one helper that rings the head with blades. The caller has to
 * supply a finished head matrix, as nothing here moves the head itself.
 */
import { darken } from '../../paint/basics/color';
import { chain, type Matrix, move, turnX, turnY, turnZ } from '../solid/Matrix';
import type { Solid } from '../solid/Solid';
import { ball, lathe, plate, surface, tube } from '../solid/shapes';
import type { Paints } from './Paints';
import type { PersonLook } from './person';

interface Wearer {
  solid: Solid;
  /** Its middle. */
  head: Matrix;
  paints: Paints;
  color: string;
  /** How far all that is loose streams backward. */
  stream: number;
}

/**
 * The key type makes the table complete: a new hat name in the look does not compile until it has
 * an entry here. Having no hat is not a key, so the caller must handle that before the lookup.
 */
export const hats: Record<NonNullable<PersonLook['hat']>, (wearer: Wearer) => void> = {
  helmet({ solid, head, paints, color }) {
    const metal = paints.of(color, 0.75);
    const shell = surface(18, 6, (u, v) => {
      const angle = u * Math.PI * 2;
      // Sets how far down the shell reaches, as a share of a half turn from the crown. In front it
      // is 0.4, or 72 degrees, so the edge stays 4.8 above the head's middle and frees the face;
      // at the back it is 0.6 and ends 4.8 below.
      const low = 0.6 - Math.max(0, Math.cos(angle)) * 0.2;
      const ring = Math.sin(v * low * Math.PI);
      return [
        Math.sin(angle) * ring * 14.6,
        Math.cos(v * low * Math.PI) * 15.6,
        Math.cos(angle) * ring * 14.4 - 0.4,
      ];
    });
    solid.add(shell, metal, head);
    solid.add(lathe([8, 0.2, 4, 1.6, 0, 3.4, -2, 4.2], 1, 10), paints.trim, chain(head, move(0, 16)));
    solid.add(ball(2.8, 3.2, 1.4, 8), paints.trim, chain(head, move(0, 7.5, 13.6)));
  },
  plume(wearer) {
    // Puts the plume on a full helmet, which takes the wearer's colour; the plume itself has its
    // own red. Calling through the table rather than `this` keeps it working when the function is
    // taken out of it.
    hats.helmet(wearer);
    const { solid, head, paints, stream } = wearer;
    solid.add(
      tube(
        [
          [0, 22, 0],
          [0, 30, -4],
          [0, 30, -13 - stream * 6],
          [0, 20 + stream * 5, -21 - stream * 9],
        ],
        [1.4, 3.6, 4.2, 0.6],
        8,
      ),
      paints.of('#c8372d'),
      head,
    );
  },
  straw({ solid, head, paints, color }) {
    // Pairs of height and radius from top to rim: the brim is widest at 24 and its edge bends
    // slightly under.
    solid.add(
      lathe([12, 0.3, 8, 7, 1, 19, -1.5, 24, -2.4, 23.4], 1, 20),
      paints.of(color),
      chain(head, move(0, 8)),
    );
  },
  official({ solid, head, paints, color }) {
    const cloth = paints.of(color);
    solid.add(lathe([9, 0.3, 9, 8, 4, 10.5, 3.4, 13.6, -3, 13.9], 1, 16), cloth, chain(head, move(0, 9, -1)));
    for (const side of [-1, 1])
      solid.add(
        plate([0, 1.6, side * 15, 2.6, side * 17, 0, side * 15, -2.6, 0, -1.6], 1.2),
        cloth,
        chain(head, move(side * 10, 10, -6)),
      );
    solid.add(ball(2.2, 2.2, 1.2, 8), paints.of('#6fd0a0', 0.9), chain(head, move(0, 10.5, 12.8)));
  },
  crown({ solid, head, paints }) {
    solid.add(lathe([5, 9.8, 3, 9.4, 0, 9.8, -1, 9], 1, 16), paints.trim, chain(head, move(0, 12)));
    for (let spike = 0; spike < 7; spike++) {
      solid.add(
        lathe([9, 0.2, 4, 1.7, 0, 2.2], 1, 6),
        paints.trim,
        chain(head, turnY((spike - 3) * 40), move(0, 15, 9.4), turnX(-8)),
      );
    }
    solid.add(ball(2.2, 2.6, 1.3, 8), paints.of('#d13b4b', 0.9), chain(head, move(0, 14.5, 10.4)));
  },
  hood({ solid, head, paints, color }) {
    const cloth = paints.of(color);
    const hood = surface(18, 7, (u, v) => {
      const angle = u * Math.PI * 2;
      // The same opening as the helmet's, cut wider: 0.36 in front ends 7.2 above the middle, and
      // 0.74 behind reaches 11.6 below it to cover the neck.
      const low = 0.74 - Math.max(0, Math.cos(angle)) * 0.38;
      const ring = Math.sin(v * low * Math.PI);
      return [
        Math.sin(angle) * ring * 15.6,
        Math.cos(v * low * Math.PI) * 17,
        Math.cos(angle) * ring * 15.4 - 1.5,
      ];
    });
    solid.add(hood, cloth, head);
  },
  horns({ solid, head, paints, color }) {
    for (const side of [-1, 1]) {
      solid.add(
        tube(
          [
            [side * 8, 9, 3],
            [side * 15, 15, 4],
            [side * 17, 24, 1],
            [side * 13, 31, -3],
          ],
          [3.4, 3, 2, 0.3],
          8,
        ),
        paints.of(color, 0.5),
        head,
      );
    }
  },
  cap({ solid, head, paints, color }) {
    const cloth = paints.of(color);
    solid.add(lathe([8, 0.2, 7, 7, 2, 12.5, -2, 13.8], 1, 16), cloth, chain(head, move(0, 8, -1)));
    solid.add(lathe([1, 13.4, 0, 14.6, -2, 14.4], 1, 16), paints.trim, chain(head, move(0, 6.6, -1)));
  },
  flower: (wearer) => addCrest(wearer, 'petal'),
  leaves: (wearer) => addCrest(wearer, 'leaf'),
};

/** Petals or leaves around the head. */
function addCrest({ solid, head, paints, color }: Wearer, kind: 'petal' | 'leaf'): void {
  const blade = surface(4, 5, (u, v) => {
    // The blade is narrow at the root, widens and closes to a point at v of about 0.84. Without
    // the clamp the sine would turn negative beyond that, and the blade's edges would cross over.
    const width = Math.sin(Math.min(1, v * 1.1 + 0.08) * Math.PI) * (kind === 'petal' ? 6.5 : 4);
    return [
      (u - 0.5) * 2 * width,
      v * (kind === 'petal' ? 15 : 22),
      Math.sin(v * 2.4) * 5 - Math.abs(u - 0.5) * 3,
    ];
  });
  for (let index = 0; index < 9; index++) {
    // Nine blades from -136 to 136 degrees leave a gap of 88 below, where the chin is.
    const angle = (index - 4) * 34;
    const shade = index % 2 ? color : darken(color, 0.85);
    // The order matters: move to the centre, turn, then 8 outward, so each blade points away from
    // the head before it is tilted.
    solid.add(blade, paints.of(shade), chain(head, move(0, 5, -2), turnZ(angle), move(0, 8), turnX(20)));
  }
  solid.add(ball(3.4, 3.4, 2.4, 8), paints.trim, chain(head, move(0, 14.5, 5)));
}
