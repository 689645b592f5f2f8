/*
 * Builds one frame of a bird as a new solid, from a look, a motion name and a phase. The motion is
 * first reduced to a few numbers (wing beat, wind-up, dive, recoil, fall), and those set a body
 * matrix that the other parts hang from. Head, legs, tail and wings chain onto that matrix, so
 * moving the body carries them along. No state survives between calls; equal inputs give the same
 * pose.
 */
import { darken } from '../../paint/basics/color';
import { bump } from '../clips/motions';
import { chain, type Matrix, move, stretch, turnX, turnY, turnZ, type Vector } from '../solid/Matrix';
import { type Material, Solid } from '../solid/Solid';
import { ball, lathe, limb, surface, tube } from '../solid/shapes';

export interface BirdLook {
  size?: number;
  feathers: string;
  belly?: string;
  tips?: string;
  beak?: string;
  eyes?: string;
  crest?: string;
  glow?: number;
}

/** Always in the air, until it dies. */
export function buildBird(look: BirdLook, motion: string, phase: number, turn: Matrix): Solid {
  const solid = new Solid();
  const { feathers, belly = darken(feathers, 1.3), tips = darken(feathers, 0.6), glow = 0 } = look;
  const paint = (color: string, shine = 0.25): Material => ({ color, shine, glow });
  // The fall is complete at two thirds of the phase, and the clamp then holds the bird on the
  // ground for the rest.
  const fallen = motion === 'dead' ? Math.min(1, phase * 1.5) : 0;
  const isStriking = motion === 'attack' || motion === 'skill';
  // The windows overlap from 0.3 to 0.5, so the dive starts before the wind-up has ended.
  const [gather, dive] = isStriking ? [bump(phase, 0, 0.5), bump(phase, 0.3, 0.95)] : [0, 0];
  const recoil = motion === 'onhit' ? 1 - phase : 0;
  // Walking and running beat the wings twice per phase, the rest once. Both are whole sine cycles,
  // so phase 1 meets phase 0 without a jump.
  const flap = Math.sin(phase * Math.PI * (motion === 'run' || motion === 'walk' ? 4 : 2));
  // Blends flight height into a resting height of 8: at rest with flap 0 it is 46, and with fallen
  // at 1 the flight part drops out.
  const height = (46 + flap * -4 + gather * 12 - dive * 20 + recoil * 6) * (1 - fallen) + 8 * fallen;
  const body = chain(
    turn,
    stretch(look.size ?? 1),
    move(0, height, dive * 16),
    turnZ(fallen * 66),
    turnX(gather * 26 - dive * 34 + recoil * 24 + 14 * (1 - fallen)),
  );

  solid.add(
    tube(
      [
        [0, 0, -19],
        [0, 1, -14],
        [0, 1, -3],
        [0, 2, 8],
        [0, 5, 15],
        [0, 8, 18],
      ],
      [2, 8, 11, 10.6, 8, 6],
      14,
    ),
    paint(feathers),
    body,
  );
  solid.add(
    tube(
      [
        [0, -2.6, -12],
        [0, -2.6, -2],
        [0, -1, 8],
        [0, 2.4, 15],
      ],
      [6, 9.4, 9.4, 6],
      12,
    ),
    paint(belly),
    body,
  );
  // The head tilts against the body: at rest the body's 14 and the head's -18 leave -4, so it
  // stays nearly level.
  const head = chain(body, move(0, 12, 20), turnX(-18 + dive * 24));
  solid.add(ball(8.4, 8.2, 8.6, 12), paint(feathers), head);
  solid.add(
    tube(
      [
        [0, -0.6, 6],
        [0, -0.6, 11],
        [0, -3.4, 16],
      ],
      [4, 3, 0.5],
      8,
    ),
    paint(look.beak ?? '#e8a63c', 0.7),
    head,
  );
  for (const side of [-1, 1]) {
    solid.add(
      ball(1.9, 2.2, 1.2, 8),
      { color: look.eyes ?? '#ffd84d', glow: 1 },
      chain(head, move(side * 5.2, 2, 5.2), turnY(side * 34)),
    );
    const leg = chain(body, move(side * 4.6, -8, -3), turnX(20 + dive * 60));
    solid.add(limb(9, 2, 1.5), paint(look.beak ?? '#e8a63c', 0.4), leg);
    for (const toe of [-1, 0, 1])
      solid.add(
        lathe([0, 1.4, -6, 0.3], 1, 6),
        paint(look.beak ?? '#e8a63c', 0.4),
        chain(leg, move(0, -9), turnZ(toe * 26), turnX(46)),
      );
    addWing(
      solid,
      side,
      flap * (1 - fallen) * 34 + 10 + gather * 26 - dive * 10 - fallen * 24,
      body,
      paint(feathers),
      paint(darken(feathers, 0.85)),
      paint(tips),
    );
  }
  // One blade, 5 wide at the root and 7 at the tip, serves all five tail feathers; turnY alone
  // fans them, 13 degrees apart.
  const tail = surface(2, 5, (u, v) => [(u - 0.5) * (5 + v * 2), -v * 2, -v * 26]);
  for (let feather = -2; feather <= 2; feather++)
    solid.add(
      tail,
      paint(feather % 2 ? tips : feathers),
      chain(body, move(0, 1, -15), turnY(feather * 13), turnX(-8 + Math.abs(feather) * 2)),
    );
  if (look.crest)
    for (let feather = 0; feather < 4; feather++)
      solid.add(
        lathe([15 - feather * 2, 0.2, 5, 2, 0, 2], 0.5, 7),
        paint(look.crest, 0.7),
        chain(head, move(0, 6, 2 - feather * 3), turnX(24 + feather * 16)),
      );
  return solid;
}

function addWing(
  solid: Solid,
  side: number,
  lift: number,
  body: Matrix,
  light: Material,
  dark: Material,
  tips: Material,
): void {
  const root = chain(body, move(side * 6, 5, 5), turnZ(-side * lift));
  // Gives a point on the wing: v runs from shoulder to tip, u from front edge to back. The chord
  // narrows from 21 to 13, and side mirrors x.
  const at = (u: number, v: number): Vector => {
    const span = v * 48;
    const sweep = -Math.sin(v * 2.4) * 5 + 3;
    const chord = 21 - v * 8;
    return [side * span, Math.sin(v * 2.6) * 5 - u * 1.5, sweep - u * chord];
  };
  solid.add(
    surface(3, 8, (u, v) => at(u * 0.62, v)),
    light,
    root,
  );
  // Feathers start at u 0.5, under the sheet that reaches 0.62, so no gap shows. They lengthen
  // from 15 to 29 and lean further outward towards the tip, which is why each needs its own blade.
  for (let feather = 0; feather < 8; feather++) {
    const v = 0.22 + feather * 0.11;
    const [x, y, z] = at(0.5, v);
    const length = 15 + feather * 2;
    const blade = surface(2, 4, (across, along) => [
      side * along * feather * 1.4 + (across - 0.5) * 6.4 * Math.sin(0.5 + along * 2.3),
      -along * 2,
      -along * length,
    ]);
    solid.add(blade, feather > 4 ? tips : feather % 2 ? dark : light, chain(root, move(x, y - 0.8, z)));
  }
}
