/*
 * Builds a flame, a crystal, a bamboo shoot or a crossbow machine as one Solid. buildSpirit turns
 * the motion's name and phase into a few amounts, such as lunge, fallen and hop, which stay 0 when
 * the motion is not theirs. It puts size, lunge and recoil into a common place matrix, and the
 * builder for the look's kind hangs its shapes there, reading the same amounts for movements of
 * its own.
 */
import { darken } from '../../paint/basics/color';
import { bump } from '../clips/motions';
import { chain, type Matrix, move, stretch, turnX, turnY, turnZ, type Vector } from '../solid/Matrix';
import { type Material, Solid } from '../solid/Solid';
import { ball, lathe, limb, plate, surface, tube } from '../solid/shapes';

export interface SpiritLook {
  kind: 'flame' | 'crystal' | 'shoot' | 'crossbow';
  size?: number;
  color: string;
  core?: string;
  eyes?: string;
}

interface State {
  phase: number;
  lunge: number;
  fallen: number;
  hop: number;
  recoil: number;
}

/** Beings without limbs: lights, stones, plants and machines. */
export function buildSpirit(look: SpiritLook, motion: string, phase: number, turn: Matrix): Solid {
  const solid = new Solid();
  const moves = motion === 'walk' || motion === 'run';
  // fallen reaches 1 at phase 0.77, since 0.77 * 1.3 is about 1, and goes no further. hop rises
  // twice in a loop because the sine loses its sign.
  const state: State = {
    phase,
    lunge: motion === 'attack' || motion === 'skill' ? bump(phase, 0.25, 0.9) : 0,
    fallen: motion === 'dead' ? Math.min(1, phase * 1.3) : 0,
    hop: moves ? Math.abs(Math.sin(phase * Math.PI * 2)) : 0,
    recoil: motion === 'onhit' ? 1 - phase * 0.6 : 0,
  };
  // The move comes after the stretch, so a lunge grows with the size: at size 1 a full one is 18 *
  // 1.15 = 20.7 points. Recoil is strongest at phase 0, 6 back and tipped 16 degrees, and eases to
  // 0.4 of that by the end.
  const place = chain(
    turn,
    stretch((look.size ?? 1) * 1.15),
    move(0, 0, state.lunge * 18 - state.recoil * 6),
    turnX(state.recoil * 16 - state.lunge * 14),
  );
  builders[look.kind](solid, look, state, place);
  return solid;
}

type Builder = (solid: Solid, look: SpiritLook, state: State, place: Matrix) => void;

const dark: Material = { color: '#241a22' };
const gold: Material = { color: '#e2b04a', shine: 0.9 };

function addEyes(solid: Solid, color: string, at: Matrix, apart: number, size = 1): void {
  for (const side of [-1, 1]) {
    solid.add(ball(2.6 * size, 3.6 * size, 1.4, 9), { color, glow: 1 }, chain(at, move(side * apart, 0)));
    solid.add(
      ball(0.9 * size, 1.1 * size, 0.6, 6),
      { color: '#ffffff', glow: 1 },
      chain(at, move(side * apart - 0.6, 1.3 * size, 1.4)),
    );
  }
}

const builders: Record<SpiritLook['kind'], Builder> = {
  /** A burning head over a lantern. */
  flame(solid, { color, core = '#f4ffff', eyes = '#1d2b3a' }, { phase, fallen, hop }, place) {
    const float = chain(
      place,
      move(0, (40 + Math.sin(phase * 6.28) * 4 + hop * 5) * (1 - fallen * 0.75)),
      stretch(1 - fallen * 0.45),
    );
    // Three fires lie inside one another, smaller and glowing more toward the core. The inner ones
    // are moved forward by (1 - size) * 13, so that their fronts are about a point apart, near 17,
    // 15.9 and 14.8, and the core lies close behind the face.
    for (const [size, tone, height, glow] of [
      [1, color, 40, 0.75],
      [0.72, darken(color, 1.35), 30, 0.9],
      [0.45, core, 20, 1],
    ] as const) {
      const fire = surface(
        16,
        10,
        (u, v) => {
          // 18.84 is about three full turns, so three tongues go around and the ring closes. They
          // are strongest at the tip, where v is 0.
          const lick = Math.sin(u * 18.84 + phase * 6.28) * 2.4 * (1 - v);
          const radius = Math.sin(Math.min(1, v * 0.72 + 0.02) * 3.4) * 17 * size + lick * size;
          const sway = Math.sin(phase * 6.28 + (1 - v) * 3) * 6 * (1 - v) ** 2;
          return [
            Math.sin(u * 6.283) * radius + sway,
            (1 - v) * height * 1.25 - 12 * size,
            Math.cos(u * 6.283) * radius - (1 - v) ** 2 * 8 + (1 - size) * 13,
          ];
        },
        true,
      );
      solid.add(fire, { color: tone, glow, alpha: size === 1 ? 0.9 : 1 }, float);
    }
    addEyes(solid, eyes, chain(float, move(0, 2, 17)), 5);
    solid.add(
      tube(
        [
          [0, -13, 0],
          [Math.sin(phase * 6.28) * 2, -20, 0],
        ],
        [0.9, 0.9],
        6,
      ),
      gold,
      float,
    );
    // Swings in time with the cord's lower end. The cord ends at -20 and the ball reaches up to
    // -29 + 8.6 = -20.4, so moving just one of them would part the two.
    const lantern = chain(float, move(Math.sin(phase * 6.28) * 2.4, -29));
    solid.add(ball(8, 8.6, 8, 12), { color: '#d6503a', glow: 0.5 }, lantern);
    for (const y of [-8, 8])
      solid.add(lathe([1.6, 3, 1, 5.2, -1, 5.2, -1.6, 3], 1, 12), gold, chain(lantern, move(0, y)));
  },

  /** Shards around a shining heart. */
  crystal(solid, { color, core = '#ffffff', eyes = '#20304a' }, { phase, fallen, hop, lunge }, place) {
    const float = chain(place, move(0, (38 + Math.sin(phase * 6.28) * 3 + hop * 5) * (1 - fallen * 0.8)));
    const shard = lathe([16, 0.2, 7, 5.4, -3, 6.4, -15, 0.2], 1, 6);
    solid.add(shard, { color, shine: 0.9, glow: 0.25 }, chain(float, stretch(1.7, 1.5, 1.5)));
    addEyes(solid, eyes, chain(float, move(0, 2, 10)), 4.4, 0.9);
    solid.add(ball(3, 3, 1.4, 8), { color: core, glow: 1 }, chain(float, move(0, 12, 6)));
    for (let index = 0; index < 7; index++) {
      const angle = index * 51.4 + phase * (51.4 * 2);
      const away = 19 + (index % 3) * 3 + lunge * 12 + fallen * 14;
      const tone = index % 2 ? color : darken(color, 0.8);
      // In falling, the steps between heights shrink from 7 to 2 points, so the highest shards
      // sink from 15 to 0 while the ring widens by 14 and the shards topple by 70 degrees.
      solid.add(
        shard,
        { color: tone, shine: 0.9, glow: 0.2 },
        chain(
          float,
          turnY(angle),
          move(0, -6 + (index % 4) * 7 - fallen * (index % 4) * 5, away),
          turnZ(index * 31 + fallen * 70),
          stretch(0.5 + (index % 3) * 0.13),
        ),
      );
    }
  },

  /** A bamboo shoot that hops on two roots. */
  shoot(solid, { color, core = '#f2e6c4', eyes = '#2a2018' }, { phase, fallen, hop, lunge }, place) {
    const squash = 1 + Math.sin(phase * 6.28) * 0.02 + hop * 0.06;
    const body = chain(
      place,
      move(0, 8 + hop * 9 - fallen * 2),
      turnZ(fallen * 84),
      turnX(-lunge * 10),
      stretch(1 / squash, squash, 1 / squash),
    );
    solid.add(
      lathe([56, 0.3, 48, 4.4, 36, 10, 20, 15.4, 6, 17, 0, 14, -3, 5], 1, 16),
      { color: core, shine: 0.1 },
      body,
    );
    for (let layer = 0; layer < 5; layer++) {
      for (let leaf = 0; leaf < 5; leaf++) {
        const radius = 17.4 - layer * 3.1;
        // Leaves out the front leaf of the three lower rows, which would cover the face. Those
        // rows are not turned against each other, so the gap stays in front; the two upper rows
        // are turned and complete.
        if (layer < 3 && leaf === 0) continue;
        const blade = surface(4, 5, (u, v) => {
          const width = Math.sin(Math.min(1, v * 0.9 + 0.12) * 3.1) * (11 - layer * 1.6);
          const bow = Math.abs(u - 0.5);
          return [(u - 0.5) * 2 * width, v * 22, radius * (1 - v * 0.34) + v * v * 4 - bow * bow * 16];
        });
        const tone = (leaf + layer) % 2 ? color : darken(color, 0.82);
        solid.add(
          blade,
          { color: tone, shine: 0.15 },
          chain(body, move(0, layer * 10), turnY(leaf * 72 + layer * 36 * (layer > 2 ? 1 : 0))),
        );
      }
    }
    addEyes(solid, eyes, chain(body, move(0, 19, 15.4), turnX(12)), 5, 1.05);
    solid.add(ball(2.4, 1, 0.8, 8), { color: '#b34a3c' }, chain(body, move(0, 12.6, 17)));
    for (const side of [-1, 1]) {
      // 12.56 is about two full turns, in time with the two hops of a loop. The factor hop keeps
      // the roots from striding while the shoot stands.
      solid.add(
        ball(4.4, 3, 6.4, 9),
        { color: darken(core, 0.7) },
        chain(body, move(side * 7, -5 - hop, 3 + side * Math.sin(phase * 12.56) * 3 * hop)),
      );
      solid.add(
        tube(
          [
            [side * 15, 22, 3],
            [side * 22, 25 + lunge * 9, 8],
            [side * 26, 32 + lunge * 12, 10],
          ],
          [2, 1.6, 0.6],
          7,
        ),
        { color },
        body,
      );
    }
  },

  /** A bronze machine on wheels that shoots bolts. */
  crossbow(solid, { color, core = '#7a5230', eyes = '#5fe0c0' }, { phase, fallen, hop, lunge }, place) {
    const bronze: Material = { color, shine: 0.8 };
    const wood: Material = { color: core, shine: 0.15 };
    const frame = chain(place, move(0, 17 - fallen * 9 + hop), turnZ(fallen * 22), turnX(lunge * 6));
    for (const side of [-1, 1]) {
      const wheel = chain(frame, move(side * 17, -4, -4), turnZ(90));
      solid.add(lathe([2.4, 9, 2.4, 13, -2.4, 13, -2.4, 9], 1, 18), wood, wheel);
      solid.add(ball(4, 3.4, 4, 9), bronze, wheel);
      // Spokes are 60 degrees apart, so a turn of 60 in a loop ends on the same picture. hop
      // serves here as a sign that the machine is moving.
      for (let spoke = 0; spoke < 6; spoke++)
        solid.add(
          limb(10, 1.3, 1.3),
          bronze,
          chain(wheel, turnY(spoke * 60 + phase * 60 * (hop ? 1 : 0)), turnX(90)),
        );
    }
    solid.add(
      tube(
        [
          [0, 0, -26],
          [0, 3, -10],
          [0, 7, 16],
          [0, 9, 28],
        ],
        [6, 7.4, 6.4, 4.4],
        8,
      ),
      wood,
      frame,
    );
    const bow: Vector[] = [];
    // Makes nine points, one for each thickness in the tube below, and the string is tied to the
    // first and last by index, so the count must change in all three places. At a lunge of 1 the
    // tips come forward from 10 to 17.
    for (let step = 0; step <= 8; step++) {
      const v = (step / 8 - 0.5) * 2;
      bow.push([v * 36, 11, 25 - v * v * (15 - lunge * 8)]);
    }
    solid.add(tube(bow, [1.2, 2.6, 3.6, 4.2, 4.6, 4.2, 3.6, 2.6, 1.2], 9), bronze, frame);
    solid.add(
      tube([bow[0]!, [0, 12, 2 + lunge * 9], bow[8]!], [0.6, 0.6, 0.6], 5),
      { color: '#efe6cf' },
      frame,
    );
    // The bolt is gone while the lunge is 0.5 or more, as if shot. Its turn of -86 lays it forward
    // with the tip 4 degrees up.
    if (lunge < 0.5)
      solid.add(
        plate([-1.4, 0, -1.4, 36, -3.6, 37, 0, 46, 3.6, 37, 1.4, 36, 1.4, 0], 3),
        gold,
        chain(frame, move(0, 13, 0), turnX(-86)),
      );
    // A beast's face guards the front.
    const face = chain(frame, move(0, 6, 27));
    solid.add(ball(10, 9, 6, 12), bronze, face);
    solid.add(ball(5, 2, 2, 8), dark, chain(face, move(0, -4, 5)));
    addEyes(solid, eyes, chain(face, move(0, 2, 5.4)), 4, 0.8);
  },
};
