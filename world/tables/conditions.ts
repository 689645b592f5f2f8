import type { Requirement } from './rows';

/** What the client can ask of a player: rows of `conditionDescs`. Details name an item, a scene or a ring. */
export const conditionKind = {
  level: 2,
  worn: 4,
  fromServerDay: 9,
  untilServerDay: 10,
  gemLevels: 13,
  stars: 16,
  combat: 34,
  curiosities: 57,
  gearPower: 213,
  personalBosses: 224,
  resourceCopies: 225,
  arenaFights: 228,
  escorts: 229,
  bounties: 230,
  smelted: 231,
  purchases: 232,
  refinePower: 235,
  vip: 264,
  guild: 267,
  owned: 272,
  playersKilled: 275,
  guildShop: 291,
  realm: 294,
  ladderFloor: 295,
  fieldBosses: 305,
  ring: 311,
  ringPower: 322,
  gemPower: 323,
  petPower: 329,
  killsIn: 330,
  realmPower: 357,
  activity: 364,
  logins: 367,
  firstRecharge: 374,
  ringGift: 375,
  monthCard: 376,
  foreverCard: 377,
  partnerRank: 382,
  refineLevels: 383,
} as const;
export type ConditionKind = keyof typeof conditionKind;

/** "From level 20 on" is `needs('level', 20)`. */
export const needs = (
  name: ConditionKind,
  value: number,
  details: Readonly<Record<number, number>> = {},
): Requirement => [conditionKind[name], value, details];

/** Days since the server opened, both included. */
export const onServerDays = (first: number, last: number): Requirement[] => [
  needs('fromServerDay', first),
  needs('untilServerDay', last),
];
