/*
 * Builds one frame of a crawling creature: a snake, worm or centipede from one shared body path,
 * or a scorpion from segments, legs, claws and a tail. The motion name and phase become a small
 * state of wave, strike, rearing, fall and crawl, and the builders read their pose from that
 * state. Each builder adds its parts to the one solid created per call. In both, the long parts
 * are sampled as a list of points with a matching list of radii, and later details are placed from
 * those same lists.
 */
import { darken } from '../../paint/basics/color';
import { bump } from '../clips/motions';
import { chain, type Matrix, move, stretch, turnX, turnY, turnZ, type Vector } from '../solid/Matrix';
import { type Material, Solid } from '../solid/Solid';
import { ball, lathe, limb, plate, tube } from '../solid/shapes';

export interface CrawlerLook {
  kind: 'snake' | 'worm' | 'centipede' | 'scorpion';
  size?: number;
  color: string;
  belly?: string;
  marks?: string;
  eyes?: string;
  glow?: number;
  crown?: boolean;
}

interface Motion {
  wave: number;
  /** How far the head thrusts forward, 0 to 1, and how far the figure has collapsed. */
  strike: number;
  rearing: number;
  fallen: number;
  /**
   * Scales the movement of travel: 1 when walking or running, 0.35 in other living motions and 0
   * in death.
   */
  crawl: number;
}

/**
 * Unknown motion names fall through to the calm state, which still crawls a little.
 */
function motionOf(motion: string, phase: number): Motion {
  const calm: Motion = { wave: phase, strike: 0, rearing: 0, fallen: 0, crawl: 0.35 };
  if (motion === 'walk' || motion === 'run') return { ...calm, crawl: 1 };
  if (motion === 'attack' || motion === 'skill')
    return { ...calm, rearing: bump(phase, 0, 0.55), strike: bump(phase, 0.35, 0.95) };
  // A negative strike pulls the head back by up to 9 instead of thrusting it out, while the
  // rearing fades from 0.7 to 0 over the phase.
  if (motion === 'onhit') return { ...calm, rearing: 0.7 * (1 - phase), strike: -0.3 };
  // The collapse is complete at a phase of about 0.71 and is then held.
  if (motion === 'dead') return { ...calm, fallen: Math.min(1, phase * 1.4), crawl: 0 };
  return calm;
}

export function buildCrawler(look: CrawlerLook, motion: string, phase: number, turn: Matrix): Solid {
  const solid = new Solid();
  const place = chain(turn, stretch((look.size ?? 1) * 1.1));
  const state = motionOf(motion, phase);
  const { glow = 0, marks = darken(look.color, 0.6), belly = darken(look.color, 1.4) } = look;
  const paint = (color: string, shine = 0.5): Material => ({ color, shine, glow });
  const paints = { skin: paint(look.color), belly: paint(belly, 0.2), marks: paint(marks) };
  if (look.kind === 'scorpion') addScorpion(solid, look, state, place, paints);
  else addSnake(solid, look, state, place, paints);
  return solid;
}

type Paints = Record<'skin' | 'belly' | 'marks', Material>;
const gold: Material = { color: '#e2b04a', shine: 0.9 };

/** The front third stands up, the rest lies in waves on the ground. */
function addSnake(
  solid: Solid,
  { kind, eyes = '#f5d04c', crown }: CrawlerLook,
  state: Motion,
  place: Matrix,
  { skin, belly, marks }: Paints,
): void {
  const thick = kind === 'worm' ? 12 : kind === 'centipede' ? 8.5 : 7.5;
  // Height of the raised front. A calm snake stands 42 above its lying level; at fallen 1 this is
  // 0 and the body lies flat.
  const upright = (kind === 'centipede' ? 24 : 42) * (1 - state.fallen) + state.rearing * 14;
  const path: Vector[] = [];
  const radii: number[] = [];
  const steps = 26;
  for (let step = 0; step <= steps; step++) {
    const v = step / steps;
    // Runs from 1 at the head to 0 at 42% of the length. The clamp also matters for the height
    // below: a negative value would give a negative sine, and raising that to 1.3 yields NaN.
    const raised = Math.max(0, 1 - v / 0.42);
    // The factor on v is 0 at the head, so the head stays centred while the waves widen behind it,
    // reaching full width just past the middle. Even with crawl at 0, 60% of the width remains.
    // One phase is one wave, so the loop closes.
    const sway =
      Math.sin(v * 11 - state.wave * 6.28) *
      (kind === 'centipede' ? 9 : 15) *
      Math.min(1, v * 1.8) *
      (0.6 + state.crawl * 0.4);
    path.push([
      sway,
      thick * 0.8 + upright * Math.sin((raised * Math.PI) / 2) ** 1.3,
      24 - v * 92 - Math.sin(raised * Math.PI) * 12 + raised * state.strike * 30,
    ]);
    // Spreads the snake's hood below the head. Step 0 and step 1 lie above the 0.88 limit and keep
    // factor 1; step 2 has raised at about 0.82, giving 1 + 0.197 * 3.4 = 1.67, and by step 4 it
    // is back to 1.05.
    const neck = kind === 'snake' && raised > 0.62 ? 1 + (raised - 0.62) * (raised < 0.88 ? 3.4 : 0) : 1;
    // The cube keeps the body full for most of its length and then tapers it to 15% at the tail.
    radii.push(thick * neck * (1 - v ** 3 * 0.85));
  }
  solid.add(tube(path, radii, 12), skin, place);
  // Keeps points 0 to 10, the raised part. As they are the start of the path, their indexes still
  // fit radii. The thinner tube is shifted forward, so it shows as a belly on the front.
  const front = path.filter((_, index) => index / steps < 0.42);
  solid.add(
    tube(
      front.map(([x, y, z]) => [x, y - 1, z + thick * 0.42]),
      front.map((_, index) => radii[index]! * 0.74),
      10,
    ),
    belly,
    place,
  );
  // Starts at 2 and looks back at ring - 1, the neighbour nearer the head, to learn which way the
  // body runs there. The bands therefore follow both the waves and the climb of the neck.
  for (let ring = 2; ring < steps; ring += kind === 'snake' ? 3 : 2) {
    const [x, y, z] = path[ring]!;
    const [nx, ny, nz] = path[ring - 1]!;
    const heading = (Math.atan2(nx - x, nz - z) * 180) / Math.PI;
    // The horizontal distance is never negative, so the climb stays between -90 and 90 degrees and
    // the heading alone decides the direction.
    const climb = (Math.atan2(ny - y, Math.hypot(nx - x, nz - z)) * 180) / Math.PI;
    const at = chain(place, move(x, y, z), turnY(heading), turnX(climb));
    const radius = radii[ring]!;
    solid.add(
      lathe([1.5, radius * 0.93, 0.6, radius * 1.09, -0.6, radius * 1.09, -1.5, radius * 0.93], 1, 12),
      marks,
      chain(at, turnX(90)),
    );
    if (kind !== 'centipede') continue;
    for (const side of [-1, 1]) {
      // The ring number shifts the swing, so the steps ripple along the body instead of all legs
      // moving together. There are two swings per phase.
      const step = Math.sin(ring * 1.1 + state.wave * 12.56) * 20 * state.crawl;
      const hip = chain(at, move(side * radius * 0.8, 0), turnY(step), turnZ(side * 62), turnX(180));
      solid.add(limb(11, 1.9, 1.5), marks, chain(hip, turnX(180)));
      solid.add(limb(10, 1.4, 0.6), marks, chain(hip, turnX(180), move(0, -11), turnZ(side * 58)));
    }
  }
  const [hx, hy, hz] = path[0]!;
  // The head follows the first path point, so rise, thrust and collapse reach it through the path;
  // only its own tilt is added here.
  const head = chain(place, move(hx, hy + 2, hz + 3), turnX(state.rearing * 14 - state.strike * 12));
  addHead(solid, { kind, eyes, crown }, state, head, { skin, belly, marks });
}

/** A mouth full of teeth, or fangs below the eyes. */
function addHead(
  solid: Solid,
  { kind, eyes = '', crown }: Pick<CrawlerLook, 'kind' | 'eyes' | 'crown'>,
  state: Motion,
  head: Matrix,
  { skin, belly, marks }: Paints,
): void {
  const wide = kind === 'worm' ? 1.3 : 1;
  if (kind === 'worm') {
    solid.add(ball(13, 13, 8, 14), skin, head);
    solid.add(ball(9, 9, 3, 12), { color: '#5a1f2b', shine: 0.4 }, chain(head, move(0, 0, 6.4)));
    // Ten teeth at 36 degrees close the circle. The turn comes before the move outward, so they
    // are spread around the mouth.
    for (let tooth = 0; tooth < 10; tooth++)
      solid.add(
        lathe([0, 2, -6.4, 0.2], 1, 6),
        { color: '#fbf3dd', shine: 0.4 },
        chain(head, turnZ(tooth * 36), move(0, 9.6, 8), turnX(12)),
      );
  } else {
    solid.add(ball(8.4, 6, 10, 12), skin, chain(head, move(0, 0, 4)));
    // The lower jaw turns with the strike, up to 24 degrees at strike 1.
    solid.add(ball(6.2, 3, 7, 10), belly, chain(head, move(0, -3.6, 6), turnX(state.strike * 24)));
    for (const side of [-1, 1])
      solid.add(
        lathe([0, 1.2, -6, 0.2], 1, 6),
        { color: '#fff7e4', shine: 0.5 },
        chain(head, move(side * 3.2, -2.6, 11.4)),
      );
    if (kind === 'centipede')
      for (const side of [-1, 1])
        solid.add(
          tube(
            [
              [side * 3, 3, 10],
              [side * 9, 14, 16],
              [side * 16, 17, 24],
            ],
            [1.2, 1, 0.3],
            6,
          ),
          marks,
          head,
        );
  }
  for (const side of [-1, 1])
    solid.add(
      ball(2 * wide, 2.3 * wide, 1.6, 8),
      { color: eyes, glow: 1 },
      chain(head, move(side * 5.4 * wide, 3.4 * wide, 7.4)),
    );
  if (crown)
    for (let spike = -2; spike <= 2; spike++)
      solid.add(
        lathe([11 - Math.abs(spike) * 2, 0.2, 3, 1.8, 0, 2.4], 1, 7),
        gold,
        chain(head, move(spike * 3, 5, 0), turnZ(spike * 14)),
      );
}

function addScorpion(
  solid: Solid,
  { eyes = '#ff6a3c', crown }: CrawlerLook,
  state: Motion,
  place: Matrix,
  { skin, belly, marks }: Paints,
): void {
  const body = chain(
    place,
    move(0, 15 - state.fallen * 8 + Math.sin(state.wave * 12.56) * 0.8 * state.crawl),
    turnZ(state.fallen * 24),
    turnX(state.rearing * 10 - state.strike * 8),
  );
  // Five overlapping segments from front to back as z, half width and half height. The flat ball
  // in the marks colour sits at 0.86 of the height and pokes out as a plate on the back.
  for (const [z, x, y] of [
    [20, 12, 7.6],
    [10, 14.6, 9],
    [-1, 15, 9.4],
    [-12, 13, 8.6],
    [-21, 9.4, 7],
  ] as const) {
    solid.add(ball(x, y, 8.4, 16), skin, chain(body, move(0, 0, z)));
    solid.add(ball(x * 0.62, 2.4, 4.4, 10), marks, chain(body, move(0, y * 0.86, z)));
  }
  for (const side of [-1, 1]) {
    for (let leg = 0; leg < 4; leg++) {
      // Neighbouring legs are 1.9 radians apart and the two sides half a cycle, so opposite legs
      // swing against each other.
      const step = Math.sin(state.wave * 12.56 + leg * 1.9 + (side > 0 ? Math.PI : 0)) * 16 * state.crawl;
      const hip = chain(
        body,
        move(side * 11, 0, 13 - leg * 9.4),
        turnY(-side * (28 - leg * 20) + step),
        turnZ(side * (-112 + state.fallen * 50)),
      );
      solid.add(limb(17, 2.8, 2.2), marks, hip);
      solid.add(limb(22, 2.1, 0.7), skin, chain(hip, move(0, -17), turnZ(side * 92)));
    }
    // Claws open to strike.
    const shoulder = chain(body, move(side * 10, 1, 24), turnY(side * (38 - state.strike * 34)), turnX(90));
    solid.add(limb(15, 3.8, 3.2), marks, shoulder);
    const claw = chain(shoulder, move(0, -17), turnZ(-side * (-34 + state.strike * 20)));
    solid.add(ball(7.4, 10, 6, 12), skin, chain(claw, move(0, -7)));
    for (const finger of [-1, 1]) {
      solid.add(
        tube(
          [
            [finger * 4, -13, 0],
            [finger * (7 + state.rearing * 3), -20, 0],
            [finger * 2, -28, 0],
          ],
          [3.4, 2.8, 0.5],
          8,
        ),
        skin,
        claw,
      );
    }
    solid.add(ball(1.9, 2.3, 1.6, 8), { color: eyes, glow: 1 }, chain(body, move(side * 4, 6, 25.4)));
  }
  const path: Vector[] = [];
  const radii: number[] = [];
  for (let step = 0; step <= 9; step++) {
    const v = step / 9;
    // Angle in radians along the curl. At rest the tip reaches 3.5, more than half a turn: it
    // stands about 44 high and has come forward again to z -18. When fallen, the tip's 1.1 leaves
    // it trailing at z -42, about 14 high.
    const bend = v * (3.5 - state.fallen * 2.4 + state.strike * 0.5 - state.rearing * 0.3);
    path.push([
      Math.sin(state.wave * 6.28) * 2 * v,
      3 + (1 - Math.cos(bend)) * 21,
      -25 - Math.sin(bend) * 19 + v * state.strike * 34,
    ]);
    radii.push(6.6 - v * 2.2);
  }
  solid.add(tube(path, radii, 10), skin, body);
  path.slice(1).forEach(([x, y, z], index) => {
    solid.add(
      ball(radii[index]! * 1.16, radii[index]! * 1.16, radii[index]! * 0.72, 9),
      index % 2 ? marks : belly,
      chain(body, move(x, y, z)),
    );
  });
  // The loop pushes ten points, so a last one exists. The sting is built from it in the body's
  // frame and follows the tail's curl.
  const [x, y, z] = path.at(-1)!;
  solid.add(ball(6, 6.6, 6.4, 10), marks, chain(body, move(x, y, z)));
  solid.add(
    tube(
      [
        [x, y, z + 3],
        [x, y - 1, z + 9],
        [x, y - 9, z + 13],
      ],
      [3, 2.4, 0.3],
      8,
    ),
    gold,
    body,
  );
  if (crown) {
    for (const side of [-1, 0, 1]) {
      solid.add(
        plate([-4, 0, -3, 9, 0, 18 - Math.abs(side) * 4, 3, 9, 4, 0], 4),
        gold,
        chain(body, move(side * 7, 8, 16), turnZ(side * 22), turnX(-14)),
      );
    }
  }
}
