/*
 * Gives the PersonPose for a named motion at a phase from 0 to 1. personPose starts from a calm
 * pose, the resting one with its wave set to the phase. Walking, running and idling move it by
 * sines, so they close as loops; strikes, hits, deaths and jumps read a table of keys. For these,
 * between finds the two keys around the phase and fills their gaps from the calm pose, and mix
 * blends the two.
 */
import type { Limb, PersonPose } from './person';

/** How a figure fights. */
export type FightStyle = 'slash' | 'thrust' | 'cast' | 'claw';

export const restingPose: PersonPose = {
  rise: 0,
  lean: 2,
  twist: 0,
  nod: -10,
  rightArm: [14, 14, 30],
  leftArm: [2, 16, 24],
  rightLeg: [6, 7, 6],
  leftLeg: [-6, 7, 4],
  grip: 26,
  fall: 0,
  stream: 0.06,
  wave: 0,
};

/**
 * A change lies over the calm pose, not over the key before it. A field that a key leaves out is
 * back at its calm value there: slash names rise at 0.46 and 0.62, so it is at rest again at time
 * 1.
 */
type Key = readonly [time: number, change: Partial<PersonPose>];

/**
 * Times must rise within a list, because between takes the first key later than the phase. The
 * empty keys at 0 and 1 make a strike start and end in the calm pose, so it joins idling without a
 * jerk.
 */
const strikes: Record<FightStyle, readonly Key[]> = {
  slash: [
    [0, {}],
    [
      0.28,
      {
        lean: -8,
        twist: -34,
        rightArm: [172, 24, 62],
        leftArm: [40, 20, 40],
        grip: 10,
        rightLeg: [-22, 8, 16],
        leftLeg: [18, 8, 18],
        stream: 0.1,
      },
    ],
    [
      0.46,
      {
        lean: 22,
        twist: 22,
        rightArm: [92, 6, 8],
        leftArm: [-30, 22, 40],
        grip: -6,
        rightLeg: [34, 6, 34],
        leftLeg: [-34, 8, 12],
        rise: -5,
        stream: 0.5,
      },
    ],
    [
      0.62,
      {
        lean: 26,
        twist: 44,
        rightArm: [34, -34, 12],
        leftArm: [-44, 24, 40],
        grip: -30,
        rightLeg: [36, 6, 38],
        leftLeg: [-36, 8, 12],
        rise: -6,
        stream: 0.6,
      },
    ],
    [1, {}],
  ],
  thrust: [
    [0, {}],
    [
      0.3,
      {
        lean: -4,
        twist: -40,
        rightArm: [-34, 16, 96],
        leftArm: [60, 8, 30],
        grip: 8,
        rightLeg: [-20, 8, 20],
        leftLeg: [20, 8, 20],
        stream: 0.1,
      },
    ],
    [
      0.5,
      {
        lean: 26,
        twist: 30,
        rightArm: [84, 2, 4],
        leftArm: [30, 8, 60],
        grip: -86,
        rightLeg: [40, 4, 40],
        leftLeg: [-36, 6, 10],
        rise: -7,
        stream: 0.6,
      },
    ],
    [
      0.68,
      {
        lean: 24,
        twist: 26,
        rightArm: [80, 2, 10],
        leftArm: [26, 8, 60],
        grip: -84,
        rightLeg: [38, 4, 38],
        leftLeg: [-34, 6, 10],
        rise: -6,
        stream: 0.4,
      },
    ],
    [1, {}],
  ],
  cast: [
    [0, {}],
    [0.3, { lean: -6, nod: -18, rightArm: [30, 34, 110], leftArm: [30, 34, 110], grip: 60, rise: 1 }],
    [
      0.52,
      {
        lean: 10,
        rightArm: [150, 26, 14],
        leftArm: [150, 26, 14],
        grip: 20,
        nod: -24,
        rise: 3,
        stream: 0.35,
      },
    ],
    [0.72, { lean: 14, rightArm: [96, 10, 8], leftArm: [96, 10, 8], grip: -20, stream: 0.4 }],
    [1, {}],
  ],
  claw: [
    [0, {}],
    [
      0.28,
      {
        lean: -12,
        twist: -20,
        rightArm: [165, 40, 50],
        leftArm: [165, 40, 50],
        rightLeg: [-16, 12, 20],
        leftLeg: [16, 12, 20],
      },
    ],
    [
      0.5,
      {
        lean: 34,
        twist: 12,
        rightArm: [62, 8, 20],
        leftArm: [62, 8, 20],
        rightLeg: [34, 10, 34],
        leftLeg: [-30, 10, 12],
        rise: -8,
        stream: 0.5,
      },
    ],
    [
      0.68,
      {
        lean: 36,
        twist: 16,
        rightArm: [30, 4, 20],
        leftArm: [30, 4, 20],
        rightLeg: [34, 10, 34],
        leftLeg: [-30, 10, 12],
        rise: -9,
        stream: 0.4,
      },
    ],
    [1, {}],
  ],
};

/**
 * Begins already thrown back and ends still leaning, without the empty keys that bring a strike
 * home.
 */
const hit: readonly Key[] = [
  [0, { lean: -10, twist: 10, nod: -16, rightArm: [-10, 30, 40], leftArm: [30, 34, 50], stream: 0 }],
  [
    0.5,
    {
      lean: -20,
      twist: 18,
      nod: -22,
      rightArm: [-20, 40, 40],
      leftArm: [40, 44, 50],
      rightLeg: [18, 8, 10],
      leftLeg: [-18, 8, 22],
      rise: -2,
    },
  ],
  [1, { lean: -6, nod: -12, rightArm: [0, 24, 36], leftArm: [20, 26, 44] }],
];

/**
 * Here rise draws the hips toward the feet along the falling body. The last key is far from the
 * calm pose, so the figure still lies at phase 1.
 */
const death: readonly Key[] = [
  [0, { lean: -14, nod: -20, rightArm: [20, 50, 30], leftArm: [20, 50, 30] }],
  [
    0.35,
    {
      fall: 28,
      rise: -10,
      lean: -10,
      nod: -30,
      rightArm: [70, 50, 20],
      leftArm: [70, 50, 20],
      rightLeg: [40, 10, 60],
      leftLeg: [20, 10, 40],
    },
  ],
  [
    0.75,
    {
      fall: 84,
      rise: -36,
      lean: 0,
      nod: 0,
      rightArm: [30, 80, 10],
      leftArm: [20, 76, 14],
      rightLeg: [10, 14, 16],
      leftLeg: [0, 14, 6],
      grip: 80,
    },
  ],
  [
    1,
    {
      fall: 88,
      rise: -40,
      lean: 0,
      nod: 4,
      rightArm: [6, 84, 8],
      leftArm: [4, 78, 10],
      rightLeg: [4, 14, 8],
      leftLeg: [0, 16, 4],
      grip: 90,
    },
  ],
];

const leap: readonly Key[] = [
  [
    0,
    {
      rise: -8,
      lean: 20,
      rightLeg: [40, 8, 70],
      leftLeg: [30, 8, 60],
      rightArm: [-40, 20, 20],
      leftArm: [-40, 20, 20],
    },
  ],
  [
    0.5,
    {
      rise: 10,
      lean: 10,
      rightLeg: [50, 6, 80],
      leftLeg: [-20, 6, 70],
      rightArm: [60, 50, 30],
      leftArm: [60, 50, 30],
      stream: 0.8,
    },
  ],
  [1, { rise: -6, lean: 16, rightLeg: [34, 8, 50], leftLeg: [10, 8, 40], stream: 0.2 }],
];

/** The pose at a share of the motion. Loops end where they begin. */
export function personPose(
  motion: string,
  phase: number,
  style: FightStyle,
  resting: PersonPose,
): PersonPose {
  const turn = Math.PI * 2 * phase;
  const [sine, cosine] = [Math.sin(turn), Math.cos(turn)];
  // The bend is kept at 2 degrees or more, so that idling cannot fold a knee or an elbow the wrong
  // way.
  const swing = (limb: Limb, forward: number, bend = 0): Limb => [
    limb[0] + forward,
    limb[1],
    Math.max(2, limb[2] + bend),
  ];
  const calm = { ...resting, wave: phase };
  switch (motion) {
    case 'walk':
    case 'run': {
      const pace = motion === 'run' ? 1 : 0.62;
      // A walk swings the legs 40 * 0.62 = 24.8 degrees each way, a run 40. The cosine is 0 when
      // they are furthest apart, and there the hips are lowest, 1.86 points down in a walk.
      const step = 40 * pace;
      return {
        ...calm,
        rise: resting.rise + Math.abs(cosine) * 3.4 * pace - 3 * pace,
        lean: resting.lean + 13 * pace,
        twist: sine * 12 * pace,
        rightLeg: [sine * step + 4, 4, 14 + Math.max(0, -cosine) * 62 * pace],
        leftLeg: [-sine * step + 4, 4, 14 + Math.max(0, cosine) * 62 * pace],
        rightArm: [resting.rightArm[0] - sine * 34 * pace, 12, 30 + 34 * pace],
        leftArm: [resting.leftArm[0] + sine * 40 * pace, 12, 30 + 36 * pace],
        stream: 0.2 + 0.5 * pace,
      };
    }
    case 'attack':
      return { ...between(strikes[style], phase, calm), wave: phase };
    case 'skill':
      // Cast keeps its own strike, slash becomes thrust, and thrust and claw both become slash.
      return { ...between(strikes[style === 'cast' ? 'cast' : phaseStyle(style)], phase, calm), wave: phase };
    case 'onhit':
      return between(hit, phase, calm);
    case 'dead':
      return between(death, phase, calm);
    case 'jump':
      return between(leap, phase, calm);
    default:
      // Unknown motion names end up here too. The knees bend a little more as the hips sink, so
      // the feet stay near their place.
      return {
        ...calm,
        rise: resting.rise + sine * 0.7,
        nod: resting.nod + sine * 1.6,
        rightArm: swing(resting.rightArm, sine * 2.4, sine * 2),
        leftArm: swing(resting.leftArm, -sine * 2.4, sine * 2),
        rightLeg: swing(resting.rightLeg, 0, -sine * 1.5),
        leftLeg: swing(resting.leftLeg, 0, -sine * 1.5),
      };
  }
}

/** The second strike of a fighter looks different from the first. */
const phaseStyle = (style: FightStyle): FightStyle => (style === 'slash' ? 'thrust' : 'slash');

/**
 * Slash at phase 0.325 is a quarter of the way from key 0.28 to key 0.46. The easing makes that
 * 0.0625 * 2.5 = 0.156, so lean has gone from -8 to -3.3 on its way to 22.
 */
function between(keys: readonly Key[], phase: number, calm: PersonPose): PersonPose {
  let next = keys.findIndex(([time]) => time > phase);
  // At phase 1 no key is later, so the last one is taken and the share comes out as 1.
  if (next < 0) next = keys.length - 1;
  const [fromTime, from] = keys[Math.max(0, next - 1)]!;
  const [toTime, to] = keys[next]!;
  const share = toTime > fromTime ? (phase - fromTime) / (toTime - fromTime) : 0;
  return mix({ ...calm, ...from }, { ...calm, ...to }, share * share * (3 - 2 * share));
}

/**
 * Both poses must hold the full set of fields, which the spread of calm in between provides. What
 * is not a number is blended as a Limb, so a new pose field of another kind needs its own branch
 * here.
 */
function mix(from: PersonPose, to: PersonPose, share: number): PersonPose {
  const result: Record<string, unknown> = {};
  for (const [name, start] of Object.entries(from)) {
    const end = to[name as keyof PersonPose];
    result[name] =
      typeof start === 'number'
        ? start + ((end as number) - start) * share
        : (start as Limb).map((angle, index) => angle + ((end as Limb)[index]! - angle) * share);
  }
  return result as unknown as PersonPose;
}
