import { propId } from '../../src/shell/constants/propId';
/** How strong roles, monsters and rewards are at a level. All content grows along these curves. */

/** Average hit of a role in the equipment of its level. */
export const attackAt = (level: number): number => Math.round(18 + 7 * level + 0.12 * level ** 2);
export const defenceAt = (level: number): number => Math.round(attackAt(level) / 4);
export const healthAt = (level: number): number => attackAt(level) * 12;

export const killExperience = (level: number): number => 6 + 4 * level;
export const killGold = (level: number): number => 5 + 3 * level;
/** Of somebody who hunts without a pause, ways included. */
const killsPerMinute = 17;
/** From that level to the next by hunting alone. It doubles every ten levels; tasks and the day's offers shorten it. */
export const levelMinutes = (level: number): number => 0.75 * 2 ** (level / 10);
export const killsIn = (minutes: number): number => Math.ceil(killsPerMinute * minutes);
export const minutesFor = (kills: number): number => kills / killsPerMinute;
export const levelExperience = (level: number): number =>
  killExperience(level) * killsIn(levelMinutes(level));
/** What so many minutes of hunting bring, but no more than a part of the level: the rest has to be fought for. */
export const experienceOf = (level: number, minutes: number, mostOfLevel: number): number =>
  Math.round(killExperience(level) * killsPerMinute * Math.min(minutes, levelMinutes(level) * mostOfLevel));

/** Parts of a role's own attack, defence and health, as fractions of one. */
export interface Shares {
  attack?: number;
  defence?: number;
  health?: number;
}

/** Properties worth these shares of a role's power at a level. One figure stands for all three. */
export function powerAt(level: number, shares: Shares | number): Record<number, number> {
  const {
    attack = 0,
    defence = 0,
    health = 0,
  } = typeof shares === 'number' ? { attack: shares, defence: shares, health: shares } : shares;
  const amounts: Record<number, number> = {
    [propId.health]: healthAt(level) * health,
    [propId.attackLow]: attackAt(level) * attack * 0.8,
    [propId.attackHigh]: attackAt(level) * attack * 1.2,
    [propId.defenceLow]: defenceAt(level) * defence * 0.8,
    [propId.defenceHigh]: defenceAt(level) * defence * 1.2,
  };
  return Object.fromEntries(
    Object.entries(amounts)
      .filter(([, amount]) => amount > 0)
      .map(([id, amount]) => [id, Math.max(1, Math.round(amount))]),
  );
}

/** The same, and a little more with each step: shares of a young role's power would round to nothing. */
export const steppedPowerAt = (level: number, shares: Shares, step: number): Record<number, number> =>
  Object.fromEntries(Object.entries(powerAt(level, shares)).map(([id, amount]) => [id, amount + step]));

/** The same as pairs, for columns that hold lists. */
export const powerPairsAt = (level: number, shares: Shares | number): [id: number, amount: number][] =>
  Object.entries(powerAt(level, shares)).map(([id, amount]) => [Number(id), amount]);

/** One figure for a set of properties, as combat labels show it. */
export function combatOf(properties: Readonly<Record<number, number>>): number {
  const weights: Record<number, number> = {
    [propId.health]: 0.5,
    [propId.mana]: 0.1,
    [propId.attackLow]: 5,
    [propId.attackHigh]: 5,
    [propId.defenceLow]: 4,
    [propId.defenceHigh]: 4,
    [propId.accuracy]: 10,
    [propId.agility]: 10,
  };
  return Math.round(
    Object.entries(properties).reduce((sum, [id, value]) => sum + value * (weights[Number(id)] ?? 1), 0),
  );
}
