import { ActorPartType } from './ActorPartType';
import { DirResourceFold, MotionIds, MotionNames } from './motions';

export type PartOrder = readonly number[];

const { BODY, WINGS, WEAPON, BLADE, SHADOW, HORSE, BUFF, FLY_WHEEL, SHIELD } = ActorPartType;

/** Wheel, shadow and horse are always lowest, buff and shield on top. */
const around = (...middle: number[]): PartOrder => [FLY_WHEEL, SHADOW, HORSE, ...middle, BUFF, SHIELD];

export const ORDER_WINGS_BACK = around(WINGS, BODY, WEAPON, BLADE);
export const ORDER_BLADE_BACK = around(BLADE, BODY, WEAPON, WINGS);
export const ORDER_WINGS_TOP = around(BODY, WEAPON, BLADE, WINGS);
export const ORDER_WEAPON_BACK = around(WEAPON, BLADE, BODY, WINGS);
export const ORDER_WINGS_MIDDLE = around(BODY, WINGS, WEAPON, BLADE);

const letters: Record<string, PartOrder> = {
  w: ORDER_WINGS_BACK,
  b: ORDER_BLADE_BACK,
  t: ORDER_WINGS_TOP,
  p: ORDER_WEAPON_BACK,
  m: ORDER_WINGS_MIDDLE,
};

/** For each job and drawn direction: standing, running, striking. */
const looks: Record<number, readonly string[]> = {
  1: ['ppb', 'ttt', 'wtm', 'www', 'www'],
  2: ['ttt', 'wwm', 'wwm', 'wwm', 'wpm'],
  3: ['bbb', 'wbb', 'www', 'www', 'www'],
  4: ['bbb', 'bbb', 'bpb', 'ppb', 'www'],
};

/** These keep the order that is in force when they begin. */
const unordered: ReadonlySet<number> = new Set([
  MotionIds.show,
  MotionIds.jump,
  MotionIds.dead,
  MotionIds.aready,
]);
const standing: ReadonlySet<number> = new Set([MotionIds.stand, MotionIds.onhit, MotionIds.ready]);
const running: ReadonlySet<number> = new Set([MotionIds.run, MotionIds.walk]);

function ordersOf(look: string): readonly (PartOrder | undefined)[] {
  return MotionNames.map((_, motion) => {
    if (unordered.has(motion)) return undefined;
    return letters[look[standing.has(motion) ? 0 : running.has(motion) ? 1 : 2]!];
  });
}

/** Part types from bottom to top, by job, direction and motion. */
export const PartDrawOrder: Readonly<
  Record<number, readonly (readonly (PartOrder | undefined)[])[] | undefined>
> = Object.fromEntries(
  Object.entries(looks).map(([job, drawn]) => {
    const orders = drawn.map(ordersOf);
    return [job, DirResourceFold.map((direction) => orders[direction]!)];
  }),
);

/** Portraits show every job alike. */
export const AvatarPartOrder: PartOrder = [SHADOW, WINGS, BODY, WEAPON, SHIELD];
