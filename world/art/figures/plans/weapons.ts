/*
 * Builds the things the figures hold out of simple solids. Each entry of the table takes a
 * callback and hands it shapes one after another, with the part they belong to and, where a shape
 * was not built at its final spot, a matrix that puts it there. Nothing is returned or kept, so
 * the callback decides what becomes of the shapes. In the shafted weapons y runs along the shaft,
 * with zero inside the grip.
 */
import { chain, type Matrix, move, turnX, turnY, turnZ } from '../solid/Matrix';
import type { Shape } from '../solid/shapes';
import { ball, lathe, limb, plate, surface, tube } from '../solid/shapes';

/**
 * The part sorts shapes into three groups and need not fit the word: the string of the bow, the
 * body of the lantern and the spikes of the club go in as 'blade'.
 */
type WeaponPart = 'blade' | 'guard' | 'grip';
type Put = (shape: Shape, part: WeaponPart, place?: Matrix) => void;

const shaft = (from: number, to: number, radius = 1.5): Shape =>
  tube(
    [
      [0, from, 0],
      [0, (from + to) / 2, 0],
      [0, to, 0],
    ],
    [radius, radius, radius],
    7,
  );

/** Weapons stand upright in the hand, the grip at the origin. */
export const weapons = {
  sword(put: Put): void {
    put(shaft(-7, 5, 1.7), 'grip');
    put(ball(2.4, 2.4, 2.4, 8), 'guard', move(0, -8));
    put(plate([-8, 4, -9.5, 6.4, -3, 7.6, 3, 7.6, 9.5, 6.4, 8, 4, 0, 3], 4), 'guard');
    put(plate([-2.9, 7, -3.5, 34, -3.3, 52, 0, 61, 3.3, 52, 3.5, 34, 2.9, 7], 3), 'blade');
  },
  sabre(put: Put): void {
    put(shaft(-9, 5, 1.9), 'grip');
    put(lathe([1, 2, 0.6, 5, -0.6, 5, -1, 2], 1, 10), 'guard', move(0, 6));
    put(ball(3, 2.4, 3, 8), 'guard', move(0, -10));
    put(plate([-3.4, 7, -4.8, 26, -5, 44, -1, 60, 5.4, 54, 7.2, 42, 4.4, 24, 3, 7], 3), 'blade');
  },
  spear(put: Put): void {
    put(shaft(-38, 44, 1.6), 'grip');
    put(ball(4.2, 5, 4.2, 8), 'guard', move(0, 43));
    put(plate([-2, 46, -4.6, 53, 0, 70, 4.6, 53, 2, 46], 3), 'blade');
  },
  halberd(put: Put): void {
    put(shaft(-36, 46, 1.8), 'grip');
    put(ball(3.4, 4, 3.4, 8), 'guard', move(0, 40));
    put(plate([-1.8, 44, -3, 54, 0, 66, 3, 54, 1.8, 44], 3), 'blade');
    put(plate([2, 40, 8, 36, 16, 30, 19, 42, 16, 54, 8, 49, 2, 46], 3), 'blade');
  },
  axe(put: Put): void {
    put(shaft(-18, 34, 2), 'grip');
    put(plate([2, 22, 10, 16, 20, 14, 23, 26, 20, 38, 10, 36, 2, 31], 4), 'blade');
    put(plate([-2, 24, -9, 27, -2, 30], 3), 'blade');
    put(ball(3, 3.6, 3, 8), 'guard', move(0, 27));
  },
  club(put: Put): void {
    put(lathe([44, 0.3, 42, 6, 30, 7, 12, 3.6, -8, 2.4, -10, 0.4], 1, 10), 'grip');
    // Eight spikes share four heights: 26, 30.4, 34.8 and 39.2, then the same again. Four turns of
    // 97 degrees make 388, so the second spike at a height stands 28 degrees past the first and
    // none coincide. The chain reads from the right: tip the spike over, push it 6 out, turn it
    // about the shaft, lift it.
    for (let ring = 0; ring < 8; ring++) {
      put(
        lathe([4.4, 0.1, 0, 1.9], 1, 6),
        'blade',
        chain(move(0, 26 + (ring % 4) * 4.4), turnY(ring * 97), move(0, 0, 6), turnX(-90)),
      );
    }
  },
  staff(put: Put): void {
    put(shaft(-44, 42, 1.7), 'grip');
    put(ball(5.4, 5.4, 5.4, 10), 'blade', move(0, 49));
    for (const side of [-1, 1])
      put(
        tube(
          [
            [0, 40, 0],
            [side * 8, 45, 0],
            [side * 8, 54, 0],
            [side * 2, 60, 0],
          ],
          [1.6, 1.8, 1.4, 0.4],
          7,
        ),
        'guard',
      );
  },
  fan(put: Put): void {
    // The fan opens over 2.4 radians, from radius 4 to 26, and odd columns stand 1.2 forward as
    // pleats. The 12 in the rounding has to match the 12 given to surface.
    put(
      surface(12, 2, (u, v) => [
        Math.sin((u - 0.5) * 2.4) * (4 + v * 22),
        Math.cos((u - 0.5) * 2.4) * (4 + v * 22),
        (Math.round(u * 12) % 2) * 1.2,
      ]),
      'blade',
    );
    put(ball(2, 2, 2, 6), 'guard');
  },
  bow(put: Put): void {
    put(
      tube(
        [
          [0, -34, 6],
          [0, -20, -2],
          [0, 0, -6],
          [0, 20, -2],
          [0, 34, 6],
        ],
        [1, 2.2, 2.6, 2.2, 1],
        8,
      ),
      'guard',
    );
    put(
      tube(
        [
          [0, -34, 6],
          [0, 0, 7],
          [0, 34, 6],
        ],
        [0.5, 0.5, 0.5],
        5,
      ),
      'blade',
    );
  },
  brush(put: Put): void {
    put(shaft(-12, 34, 2.2), 'grip');
    put(lathe([16, 0.2, 9, 3.2, 3, 4.2, 0, 3], 1, 10), 'blade', move(0, 33));
    put(lathe([1, 2.6, 0, 3.6, -2, 3.4], 1, 10), 'guard', move(0, 33));
  },
  lantern(put: Put): void {
    put(shaft(-4, 22, 1.2), 'grip');
    put(
      tube(
        [
          [0, 22, 0],
          [0, 24, 8],
          [0, 20, 13],
        ],
        [1.1, 1.1, 0.9],
        6,
      ),
      'grip',
    );
    put(ball(7, 8, 7, 10), 'blade', move(0, 9, 13));
    // The ball reaches 8 up and down from y 9, so the caps sit at its ends, 1 and 17.
    for (const y of [1, 17]) put(lathe([1.4, 2, 1, 4.4, -1, 4.4, -1.4, 2], 1, 10), 'guard', move(0, y, 13));
  },
  hammer(put: Put): void {
    put(shaft(-12, 30, 1.8), 'grip');
    put(limb(16, 6.4, 6.4), 'blade', chain(move(8, 32), turnZ(90)));
    put(lathe([1, 3, 0, 4.6, -3, 4.6], 1, 10), 'guard', move(0, 25));
  },
  scroll(put: Put): void {
    put(
      tube(
        [
          [-9, 0, 0],
          [0, 0, 0],
          [9, 0, 0],
        ],
        [3, 3, 3],
        9,
      ),
      'blade',
    );
    for (const side of [-1, 1]) put(ball(1.6, 2.2, 2.2, 6), 'guard', move(side * 10, 0));
  },
  shield(put: Put): void {
    put(ball(19, 3, 19, 16), 'guard', move(0, 4, 0));
    put(ball(16.5, 4, 16.5, 16), 'blade', move(0, 5, 0));
    put(ball(5, 3, 5, 10), 'guard', move(0, 8, 0));
    // At 11 from the centre the dome is 5 + 4 * sqrt(1 - (11 / 16.5) ** 2), about 8 high, so the
    // studs sit half sunk in it.
    for (let stud = 0; stud < 6; stud++) {
      const angle = (stud / 6) * 2 * Math.PI;
      put(ball(1.7, 1.4, 1.7, 6), 'guard', move(11 * Math.cos(angle), 8, 11 * Math.sin(angle)));
    }
  },
} satisfies Record<string, (put: Put) => void>;

/**
 * The keys stay literal under satisfies, so a method added to the table adds its name here.
 */
export type WeaponKind = keyof typeof weapons;
