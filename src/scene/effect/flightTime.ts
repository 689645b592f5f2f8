import type { Data } from '#data';

/** Ms that an effect flies over so many cells; its speed is in cells a second. One without speed is there at once. */
export function flightTimeOf({ speed }: Data.SkillEffect, cells: number): number {
  return speed > 0 ? (cells / speed) * 1000 : 0;
}
