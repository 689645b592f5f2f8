/*
 * Builds a running horse with a seated person for each phase of the run, merges the two into one
 * solid and lets solidClip make the clip. Both hang on the same place and quarter turn, so they
 * move as one.
 */
import { buildBeast } from '../plans/beast';
import { buildPerson } from '../plans/person';
import { restingPose } from '../plans/personMotions';
import { horses } from '../rows/mounts';
import { roleFigure } from '../rows/roles';
import { chain, move, stretch, turnY } from '../solid/Matrix';
import type { Clip } from './Clip';
import { solidClip } from './figureClips';
import { motionFrames, phases } from './motions';

const path = 'login/horse';
const size = 0.6;
/** The bar on which the rider runs lies this far below the middle of the picture's place. */
const ground = 43;

/** The rider who runs ahead of the loading bar. */
export function riderClip(asked: string): Clip | null {
  if (asked !== path) return null;
  const right = turnY(90);
  const figure = roleFigure(1000);
  if (figure.plan !== 'person') return null;
  const frames = phases('run').map((phase) => {
    // The scaling applies before the move, so ground counts in unscaled points.
    const place = chain(move(0, -ground), stretch(size));
    // Swings once in a run, from 8 at phase 0 to -2 at phase 0.5, which puts the seat between 37
    // and 27.
    const rise = 3 + Math.cos(phase * Math.PI * 2) * 5;
    const horse = buildBeast(horses[0], 'run', phase, chain(place, right));
    const pose = {
      ...restingPose,
      lean: 20,
      rightLeg: [62, 34, 74],
      leftLeg: [62, 34, 74],
      rightArm: [128, 20, 20],
      leftArm: [52, 8, 30],
      grip: 50,
      stream: 0.9,
      wave: phase,
    } as const;
    const seat = chain(place, right, move(0, rise + 29, -2));
    return horse.join(buildPerson({ ...figure.look, height: 0.84, skirt: 0.1, weapon: 'sword' }, pose, seat));
  });
  return solidClip(frames, motionFrames.run[1]);
}
