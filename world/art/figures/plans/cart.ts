/*
 * Builds one frame of a horse drawing a covered wagon. Horse and wagon are separate solids, placed
 * 44 ahead of and 36 behind the same origin and then joined. The phase drives the wheels and the
 * banner, and both are shaped so that a repeated phase shows no jump.
 */
import { chain, type Matrix, move, turnX, turnY, turnZ } from '../solid/Matrix';
import { type Material, Solid } from '../solid/Solid';
import { ball, block, lathe, plate, tube } from '../solid/shapes';
import { type BeastLook, buildBeast } from './beast';

export interface CartLook {
  horse: BeastLook;
  wood: string;
  canopy: string;
  trim: string;
  flag: string;
}

const wheelRadius = 15;
/**
 * The wagon's measurements hang on this: the bed's top is 17 + 9 = 26, and canopy, rails and pole
 * are placed from there.
 */
const bed = { width: 34, height: 9, length: 62, y: 17 } as const;
const spokes = 6;

/** A wagon with a canopy and the banner of its house, behind a horse. Its way never ends. */
export function buildCart(look: CartLook, motion: string, phase: number, turn: Matrix): Solid {
  const isDown = motion === 'dead';
  // Motions other than death all become a walk, so an attack or a hit looks like plain travel. On
  // death the horse plays its fall while the wagon gets phase 0 and stands still.
  const horse = buildBeast(look.horse, isDown ? motion : 'walk', phase, chain(turn, move(0, 0, 44)));
  return horse.join(buildWagon(look, isDown ? 0 : phase, chain(turn, move(0, 0, -36))));
}

function buildWagon({ wood, canopy, trim, flag }: CartLook, phase: number, place: Matrix): Solid {
  const solid = new Solid();
  const add = solid.on(place);
  const timber: Material = { color: wood, shine: 0.15 };
  const metal: Material = { color: trim, shine: 0.9 };
  const cloth: Material = { color: canopy, shine: 0.1 };
  const { width, height, length, y } = bed;

  add(block(width, height, length), timber, move(0, y + height / 2));
  for (const side of [-1, 1]) add(block(2, 2.4, length + 2), metal, move((side * width) / 2, y + height));
  const top = y + height;
  const hoops = [-26, -13, 0, 13, 26];
  add(
    tube(
      hoops.map((z) => [0, 0, z]),
      hoops.map((_, i) => (i % 2 ? 17.4 : 18.4)),
      18,
    ),
    cloth,
    move(0, top + 6),
  );
  // The hoops span z 25.4 to 28.6 on either end and so cover the cloth's edge at 26.
  for (const z of [-27, 27]) {
    const hoop = lathe([1.6, 17, 1.6, 19.6, -1.6, 19.6, -1.6, 17], 1, 18);
    add(hoop, metal, chain(move(0, top + 6, z), turnX(90)));
  }
  addWheels(add, timber, metal, phase);

  for (const side of [-1, 1]) {
    // The shafts end at z 77 here, which is 41 after the wagon's shift of -36, beside the horse's
    // origin at 44.
    const shaft = tube(
      [
        [side * 11, y + 3, length / 2 - 2],
        [side * 12, y + 9, length / 2 + 46],
      ],
      [1.8, 1.5],
      6,
    );
    add(shaft, timber);
  }

  const pole = move(0, top + 22, -20);
  add(
    tube(
      [
        [0, 0, 0],
        [0, 34, 0],
      ],
      [1.3, 1.1],
      6,
    ),
    timber,
    pole,
  );
  add(ball(2.4, 2.4, 2.4), metal, chain(pole, move(0, 36)));
  const sway = Math.sin(phase * Math.PI * 2) * 12;
  const banner = plate([0, 0, 0, 20, 30, 14, 22, 9, 30, 3], 2);
  add(banner, { color: flag, shine: 0.1, glow: 0.15 }, chain(pole, move(0, 13), turnY(90 + sway)));
  return solid;
}

function addWheels(add: ReturnType<Solid['on']>, timber: Material, metal: Material, phase: number): void {
  const rim = lathe(
    [1.8, wheelRadius - 3, 1.8, wheelRadius, -1.8, wheelRadius, -1.8, wheelRadius - 3, 1.8, wheelRadius - 3],
    1,
    20,
  );
  const spoke = block(1.8, wheelRadius - 2, 1.8);
  for (const side of [-1, 1]) {
    for (const z of [-19, 19]) {
      // A phase turns the wheel by one spoke gap, 360 / 6 = 60 degrees, so the last frame looks
      // like the first. The hub sits one radius up, which puts the rim on the ground at 0.
      const hub = chain(move(side * (bed.width / 2 + 3), wheelRadius, z), turnX(phase * (360 / spokes)));
      add(rim, timber, chain(hub, turnZ(90)));
      add(ball(3, 3.6, 3.6), metal, hub);
      for (let i = 0; i < spokes; i++) {
        const angle = turnX((i * 360) / spokes);
        // A spoke is 13 long and centred at 7.5, so it runs from 1 to 14: its ends are hidden in
        // the hub and in the rim, which starts at 12.
        add(spoke, timber, chain(hub, angle, move(0, wheelRadius / 2)));
      }
    }
  }
}
