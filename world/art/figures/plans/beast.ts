/*
 * Builds a four-legged beast at one moment of a motion. `gaitOf` turns motion and phase into
 * angles and heights, and `buildBeast` puts these into a `body` matrix from which legs, neck and
 * tail are chained, with the head following the neck. A change to that matrix therefore moves the
 * whole animal. The helpers add their parts to the one solid they are given and return nothing. In
 * the beast's own space z points forward, y up, and side -1 is its right.
 */
import { darken } from '../../paint/basics/color';
import { bump } from '../clips/motions';
import { chain, type Matrix, move, stretch, turnX, turnY, turnZ, type Vector } from '../solid/Matrix';
import { type Material, Solid } from '../solid/Solid';
import { ball, lathe, limb, plate, surface, tube } from '../solid/shapes';

export interface BeastLook {
  size?: number;
  /** Against its length. */
  bulk?: number;
  /**
   * Factor on the leg length; 1 puts the hips about 25 points up before `size` applies.
   */
  legs?: number;
  fur: string;
  belly?: string;
  /** Legs, ears and the rings round the eyes. */
  marks?: string;
  pattern?: 'stripes' | 'spots';
  /**
   * Factor on the snout's usual 9 points.
   */
  snout?: number;
  /** Points that the head is carried higher, as a horse does. */
  neck?: number;
  headSize?: number;
  ears?: 'pointed' | 'round';
  tail?: 'long' | 'bushy' | 'short' | 'flowing';
  mane?: string;
  tusks?: boolean;
  armour?: string;
  eyes?: string;
  glow?: number;
  shine?: number;
}

interface Gait {
  /** How far each leg is forward, in degrees: front right, front left, hind right, hind left. */
  legs: readonly [number, number, number, number];
  rise: number;
  /** Degrees that the body rears up. */
  pitch: number;
  roll: number;
  nod: number;
  jaw: number;
  wag: number;
}

/**
 * Walk, run and the resting default are built from whole sine waves, so phase 1 joins phase 0
 * without a jump. The blow, the hit and the fall are meant to run through once. A motion with no
 * case of its own gets the resting gait.
 */
function gaitOf(motion: string, phase: number): Gait {
  const turn = phase * Math.PI * 2;
  const sine = Math.sin(turn);
  const calm: Gait = { legs: [0, 0, 0, 0], rise: 0, pitch: 0, roll: 0, nod: 0, jaw: 0, wag: sine * 16 };
  switch (motion) {
    case 'walk':
      // Legs move in diagonal pairs, front right with hind left. The body is highest, by 1.6, when
      // the legs pass under it at phase 0, and lowest at phase 0.25, when they are 26 degrees out.
      return {
        ...calm,
        legs: [sine * 26, -sine * 26, -sine * 26, sine * 26],
        rise: Math.abs(Math.cos(turn)) * 1.6,
        nod: sine * 3,
      };
    case 'run': {
      const front = sine * 48;
      // The hind legs run 2.4 radians, about 0.38 of a cycle, ahead of the front ones. The 14
      // degrees within each pair keep the two legs from moving as one.
      const hind = Math.sin(turn + 2.4) * 48;
      return {
        ...calm,
        legs: [front, front - 14, hind, hind - 14],
        rise: 3 + Math.cos(turn) * 4,
        pitch: Math.cos(turn) * 9,
        nod: -6,
      };
    }
    case 'attack':
    case 'skill': {
      // The crouch and the leap overlap between 0.3 and 0.45, so one flows into the other. A full
      // crouch alone gives front legs at -14 and rise -5; a full leap alone gives 58 and 9, with
      // the jaw open by 30.
      const back = bump(phase, 0, 0.45);
      const leap = bump(phase, 0.3, 0.9);
      const front = -back * 14 + leap * 58;
      return {
        ...calm,
        legs: [front, front - leap * 22, back * 18 - leap * 34, back * 18 - leap * 26],
        rise: -back * 5 + leap * 9,
        pitch: -back * 8 + leap * 24,
        nod: back * 10 - leap * 14,
        jaw: leap * 30,
      };
    }
    case 'onhit':
      // The legs stay braced while the jolt fades: pitch goes from 8 to 0 and nod from 18 to 9.
      return {
        ...calm,
        legs: [20, 10, 24, 16],
        rise: -3,
        pitch: 8 * (1 - phase),
        nod: 18 * (1 - phase * 0.5),
        jaw: 14,
      };
    case 'dead': {
      // The fall starts slowly and is over at two thirds of the motion; the rest is lying still.
      // At phase 1/3 `fallen` is about 0.33, a roll of 27 degrees.
      const fallen = Math.min(1, phase * 1.5) ** 1.6;
      return {
        ...calm,
        legs: [26, 10, -18, -30],
        rise: -fallen * 9,
        roll: fallen * 82,
        nod: fallen * 16,
        jaw: 10,
        wag: 0,
      };
    }
    default:
      return { ...calm, rise: sine * 0.7, nod: sine * 2 };
  }
}

/** Looks forward along z, as persons do. */
export function buildBeast(look: BeastLook, motion: string, phase: number, turn: Matrix): Solid {
  const solid = new Solid();
  const gait = gaitOf(motion, phase);
  const {
    size = 1,
    bulk = 1,
    legs: legLength = 1,
    fur,
    belly = darken(fur, 1.15),
    marks = darken(fur, 0.82),
  } = look;
  const { glow = 0, shine = 0.1 } = look;
  const paint = (color: string, gloss = shine): Material => ({ color, shine: gloss, glow });
  const [coat, under, dark] = [paint(fur), paint(belly), paint(marks)];

  const height = 25 * legLength;
  // Roll and pitch act about the trunk's middle, before it is lifted to leg height, scaled and
  // turned to the viewer. The roll term lowers a falling beast to the ground: with usual
  // proportions 34 - 9 - 13.1 leaves 11.9, about the radius of the trunk.
  const body = chain(
    turn,
    stretch(size * 1.15),
    move(0, height + 9 * bulk + gait.rise - Math.abs(gait.roll) * 0.16 * legLength),
    turnZ(gait.roll),
    turnX(gait.pitch),
  );

  const spine: Vector[] = [
    [0, 2, -31],
    [0, 3, -26],
    [0, 2.4, -14],
    [0, 1, 0],
    [0, 1.6, 14],
    [0, 3, 23],
    [0, 4, 29],
  ];
  // One radius for each point of `spine`, so both lists must change together.
  const radii = [2, 10, 12.4, 12, 13.6, 12, 4].map((radius) => radius * bulk);
  solid.add(tube(spine, radii, 16), coat, body);
  // The belly is a thinner copy of the trunk, set lower, so it shows only underneath. Amidships
  // the coat reaches 12 below the spine and the belly 10.3 + 3 = 13.3, while its top stays hidden
  // inside.
  solid.add(
    tube(
      spine.map(([x, y, z]) => [x, y - 3 * bulk, z * 0.92]),
      radii.map((radius) => radius * 0.86),
      14,
    ),
    under,
    body,
  );
  addPattern(solid, look, body, dark);
  addLegs(solid, look, gait, body, height, { coat, dark });

  const neck = chain(body, move(0, 8 * bulk, 26), turnX(-gait.nod));
  const headSize = look.headSize ?? 1;
  const raised = look.neck ?? 0;
  solid.add(
    tube(
      [
        [0, -8, -9],
        [0, -1 + raised * 0.3, -2],
        [0, 6 + raised, 5],
      ],
      [11 * bulk, 9.6 * bulk, 8 * headSize],
      12,
    ),
    coat,
    neck,
  );
  // A raised neck gets a crest, even without `mane`, in which case it takes the colour of the
  // marks. The ruff below is for low necks with a mane.
  if (raised) addCrest(solid, raised, paint(look.mane ?? marks), gait, neck);
  if (look.mane && !raised) {
    const mane = paint(look.mane);
    // Fifteen tufts, 24 degrees apart, close the full circle from -168 to 168 in two alternating
    // shades.
    for (let tuft = 0; tuft < 15; tuft++) {
      const angle = (tuft - 7) * 24;
      solid.add(
        lathe([15, 0.2, 7, 4.2, 0, 5.2, -3, 2], 0.8, 8),
        tuft % 2 ? mane : paint(darken(look.mane, 0.82)),
        chain(neck, move(0, 5, -1), turnZ(angle), move(0, 9 * headSize), turnX(34)),
      );
    }
  }
  addHead(solid, look, gait, chain(neck, move(0, 9 + raised, 9), turnX(-raised * 1.7), stretch(headSize)), {
    coat,
    under,
    dark,
    paint,
  });
  // A flowing tail is hair from root to tip, so both of its materials take the mane's colour.
  const isFlowing = look.tail === 'flowing';
  addTail(
    solid,
    look,
    gait,
    body,
    isFlowing ? paint(look.mane ?? marks) : coat,
    isFlowing ? paint(look.mane ?? marks) : dark,
  );

  if (look.armour) addArmour(solid, look, body, paint(look.armour, 0.8), paint('#e2b04a', 0.9));
  return solid;
}

function addPattern(solid: Solid, { pattern, bulk = 1 }: BeastLook, body: Matrix, dark: Material): void {
  if (pattern === 'stripes') {
    // The rings run from z = -23 to 22. The first is smaller because the trunk thins towards the
    // rump.
    for (let stripe = 0; stripe < 6; stripe++) {
      const z = -23 + stripe * 9;
      solid.add(
        lathe([1.3, 11.6, 0, 13.4, -1.3, 11.6], 1, 16, bulk * (stripe === 0 ? 0.86 : 1)),
        dark,
        chain(body, move(0, 2.4, z), turnX(90)),
      );
    }
  } else if (pattern === 'spots') {
    for (let spot = 0; spot < 16; spot++) {
      // A fixed scatter instead of chance, so spots keep their places from frame to frame. The
      // first four angles are -75, -22, 31 and -66, and none lies beyond 75 degrees from the
      // ridge.
      const angle = ((spot * 53) % 150) - 75;
      solid.add(
        ball(2.4, 1.2, 2.8, 7),
        dark,
        chain(body, move(0, 2, -25 + spot * 3.3), turnZ(angle), move(0, 11.9 * bulk)),
      );
    }
  }
}

function addLegs(
  solid: Solid,
  { bulk = 1, marks }: BeastLook,
  gait: Gait,
  body: Matrix,
  height: number,
  { coat, dark }: Pick<Paints, 'coat' | 'dark'>,
): void {
  // The order must match `Gait.legs`, which is read by index.
  const places = [
    [-1, 18],
    [1, 18],
    [-1, -20],
    [1, -20],
  ] as const;
  places.forEach(([side, z], index) => {
    const swing = gait.legs[index]!;
    const isFront = z > 0;
    // Undoing the pitch straight after `body` cancels it for the hips' places as well as their
    // angles, so the legs stay under a rearing trunk. The roll still carries them along.
    const hip = chain(
      body,
      turnX(-gait.pitch),
      move(side * 7.6 * bulk, isFront ? -2 : 0, z),
      turnX(swing + (isFront ? 8 : -16)),
    );
    // Front knees fold further as the leg swings back: a swing of -26 gives -23 degrees, a forward
    // swing -10. Hind knees bend the other way, 30 degrees and a little more when swung forward.
    const knee = chain(
      hip,
      move(0, -height * 0.62),
      turnX(isFront ? -10 - Math.max(0, -swing) * 0.5 : 30 + Math.max(0, swing) * 0.2),
    );
    // The upper leg is dark only if the look names `marks`; the lower leg and paw are dark anyway,
    // in the shade derived from the fur if need be.
    solid.add(limb(height * 0.56, (isFront ? 6 : 8) * bulk, 4.4 * bulk), marks ? dark : coat, hip);
    solid.add(limb(height * 0.5, 4.2 * bulk, 3.3 * bulk), dark, knee);
    solid.add(ball(4.6 * bulk, 3, 6.2 * bulk, 9), dark, chain(knee, move(0, -height * 0.56, 2)));
  });
}

/** A saddle of plates with spikes along the back. */
function addArmour(
  solid: Solid,
  { bulk = 1 }: BeastLook,
  body: Matrix,
  steel: Material,
  gold: Material,
): void {
  // The plate reaches 1.75 radians, about 100 degrees, down each flank, and bulges in the middle
  // of its length.
  const saddle = surface(12, 5, (u, v) => {
    const angle = (u - 0.5) * 3.5;
    const radius = (14.4 + Math.sin(v * 3.14) * 1.2) * bulk;
    return [Math.sin(angle) * radius, 2.4 + Math.cos(angle) * radius, -22 + v * 42];
  });
  solid.add(saddle, steel, body);
  for (const z of [-22, -1, 20])
    solid.add(
      surface(12, 1, (u, v) => {
        // A radius of 15.8 lies just outside the saddle's widest 15.6, which keeps the gold bands
        // visible.
        const angle = (u - 0.5) * 3.56;
        return [Math.sin(angle) * 15.8 * bulk, 2.4 + Math.cos(angle) * 15.8 * bulk, z + v * 2.6 - 1.3];
      }),
      gold,
      body,
    );
  for (let spike = 0; spike < 4; spike++)
    solid.add(lathe([9, 0.2, 3, 2.2, 0, 3.4], 1, 8), gold, chain(body, move(0, 16 * bulk, -17 + spike * 11)));
}

/** Hair along a high neck, blown backward by the ride. */
function addCrest(solid: Solid, raised: number, hair: Material, gait: Gait, neck: Matrix): void {
  for (let tuft = 0; tuft < 7; tuft++) {
    const v = tuft / 6;
    const root: Vector = [0, raised * v + 14 * v, -9 + 13 * v];
    // `tuft` shifts the sine so that the locks flutter unevenly, each blown back between 8.6 and
    // 13.4.
    const blown = 11 + Math.sin(gait.nod + gait.wag * 0.1 + tuft) * 2.4;
    const tip: Vector = [0, root[1] - 3, root[2] - blown];
    solid.add(tube([root, [0, root[1] + 2.4, root[2] - blown * 0.5], tip], [3.6, 3, 0.4], 7), hair, neck);
  }
}

/**
 * The beast's ready materials, plus `paint` for further colours. `paint` makes a new material at
 * each call, with the look's glow and, unless `gloss` is given, its shine.
 */
interface Paints {
  coat: Material;
  under: Material;
  dark: Material;
  paint(color: string, gloss?: number): Material;
}

function addHead(
  solid: Solid,
  look: BeastLook,
  gait: Gait,
  head: Matrix,
  { coat, under, dark, paint }: Paints,
): void {
  // Nose, jaw, fangs and tusks are all placed by this length, so they follow a longer snout.
  const snout = 9 * (look.snout ?? 1);
  solid.add(ball(10.4, 9.4, 10.2, 14), coat, head);
  solid.add(
    tube(
      [
        [0, -1, 5],
        [0, -2.4, 9 + snout * 0.5],
        [0, -3.4, 10 + snout],
      ],
      [6.6, 5.2, 3.4],
      10,
    ),
    under,
    head,
  );
  solid.add(ball(2.6, 2, 1.9, 8), paint('#2a1c1c', 0.6), chain(head, move(0, -1.6, 12.4 + snout)));
  // The jaw hangs from its own hinge, and the full 30 of a leap opens it by 27 degrees.
  const jaw = chain(head, move(0, -5, 5), turnX(gait.jaw * 0.9));
  solid.add(
    tube(
      [
        [0, -1, 0],
        [0, -2, 5],
        [0, -1.6, 5 + snout],
      ],
      [4.8, 4, 2.2],
      9,
    ),
    under,
    jaw,
  );
  for (const side of [-1, 1]) {
    // Rings round the eyes need both round ears and `marks` named in the look; the derived shade
    // is not enough.
    if (look.marks && look.ears === 'round')
      solid.add(ball(3.6, 4, 2, 9), dark, chain(head, move(side * 4.9, 1.4, 7.8)));
    const eye = chain(head, move(side * 5, 2, 8.4), turnY(side * 28));
    // The eye skips `paint` to get full glow whatever the look says.
    solid.add(ball(2, 2.3, 1.2, 8), { color: look.eyes ?? '#f3c64a', glow: 1 }, eye);
    solid.add(ball(0.8, 2, 0.8, 6), paint('#1b1214'), chain(eye, move(0, 0, 0.9)));
    if (look.ears === 'round')
      solid.add(ball(4.6, 4.6, 2.6, 10), dark, chain(head, move(side * 8.4, 8.6, -1)));
    else {
      solid.add(
        plate([-4.2, 0, -2, 7, 0, 12, 2.6, 7, 4.2, 0], 3.4),
        coat,
        chain(head, move(side * 6.4, 6, -1), turnZ(side * 16), turnX(-8)),
      );
      solid.add(
        plate([-2, 1, 0, 8, 2, 1], 1.4),
        dark,
        chain(head, move(side * 6.4, 6, 0.9), turnZ(side * 16), turnX(-8)),
      );
    }
    // Fangs, or tusks that curl up.
    if (look.tusks)
      solid.add(
        tube(
          [
            [side * 4, -4, 8 + snout * 0.6],
            [side * 7.4, -3, 11 + snout * 0.6],
            [side * 8, 3.4, 12 + snout * 0.6],
          ],
          [1.8, 1.6, 0.3],
          7,
        ),
        paint('#f3ead2', 0.5),
        head,
      );
    else
      solid.add(
        lathe([0, 1.1, -4.4, 0.1], 1, 6),
        paint('#fbf6e6', 0.5),
        chain(head, move(side * 2.7, -4.4, 7.4 + snout)),
      );
  }
}

function addTail(
  solid: Solid,
  look: BeastLook,
  gait: Gait,
  body: Matrix,
  coat: Material,
  dark: Material,
): void {
  const kind = look.tail ?? 'long';
  const length = kind === 'short' ? 7 : kind === 'bushy' ? 34 : 40;
  const path: Vector[] = [];
  const radii: number[] = [];
  for (let step = 0; step <= 7; step++) {
    const v = step / 7;
    // The factor `v` holds the root still: with a wag of 16 the tip swings out about 10.4. A long
    // tail curls up to y = 28 at its tip, while the other kinds end at -4.
    path.push([
      Math.sin((gait.wag * v * Math.PI) / 60) * 14 * v,
      4 + (kind === 'long' ? v * v * 24 : v * 4 - v * v * 12),
      -28 - length * v,
    ]);
    radii.push(
      kind === 'bushy'
        ? 3 + Math.sin(v * 2.7) * 5.4
        : kind === 'flowing'
          ? 2.4 + Math.sin(v * 2.9) * 3.4
          : kind === 'short'
            ? 5 * (1 - v * 0.6)
            : 3 - v * 0.8,
    );
  }
  solid.add(tube(path, radii, 9), coat, body);
  // The last three points are drawn again, 1.12 times as thick, so the dark tip covers the coat
  // before it closes to a point.
  if (kind !== 'short')
    solid.add(
      tube(
        path.slice(-3),
        radii.slice(-3).map((radius, index) => radius * (index === 2 ? 0.3 : 1.12)),
        9,
      ),
      dark,
      body,
    );
}
