import { ActorPartType } from './ActorPartType';

/** By motion id. */
export const MotionNames = [
  'stand',
  'run',
  'attack',
  'skill',
  'attack2',
  'onhit',
  'magic',
  'battack',
  'cattack',
  'show',
  'dattack',
  'eattack',
  'fattack',
  'gattack',
  'hattack',
  'iattack',
  'jattack',
  'jump',
  'dead',
  'ready',
  'walk',
  'aready',
] as const;

export type MotionName = (typeof MotionNames)[number];

export const MotionIds = Object.fromEntries(MotionNames.map((name, id) => [name, id])) as Record<
  MotionName,
  number
>;

/** The id of a name from a table; 0 (stand) for what is no motion. */
export function motionIdOf(name: string): number {
  return Object.hasOwn(MotionIds, name) ? MotionIds[name as MotionName] : 0;
}

export const isAttack = (motion: number): boolean =>
  motion === MotionIds.attack || motion === MotionIds.skill || motion === MotionIds.attack2;

type Names = readonly MotionName[];
const changed = (changes: Partial<Record<MotionName, MotionName>>): Names =>
  MotionNames.map((name) => changes[name] ?? name);

const strikes = { skill: 'attack', attack2: 'attack' } as const;
const gear = { walking: changed(strikes), onWheel: changed({ run: 'stand', ...strikes }) };

/** What the parts of a role show for a motion: not all are drawn for each, and on a fly wheel nobody runs. */
export const PartMotionNames: Readonly<Record<number, { walking: Names; onWheel: Names } | undefined>> = {
  [ActorPartType.BODY]: { walking: changed({ attack2: 'attack' }), onWheel: gear.onWheel },
  [ActorPartType.WEAPON]: gear,
  [ActorPartType.WINGS]: gear,
};

/** Motion of each step of the common attack, by job. */
export const JobAttackMotions: Readonly<Record<number, readonly number[] | undefined>> = {
  1: [MotionIds.attack, MotionIds.skill, MotionIds.attack2],
  2: [MotionIds.attack, MotionIds.skill, MotionIds.attack2],
  3: [MotionIds.attack, MotionIds.attack, MotionIds.battack],
  4: [MotionIds.attack, MotionIds.attack, MotionIds.battack],
};

/** Five directions are drawn, up to down on the right side; those on the left are their mirror images. */
export const DirResourceFold: readonly number[] = [0, 1, 2, 3, 4, 3, 2, 1];

export const isMirrored = (dir: number): boolean => dir > 4;
