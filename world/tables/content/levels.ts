import { propId } from '../../../src/shell/constants/propId';
import { attackAt, defenceAt, experienceOf, healthAt, levelExperience } from '../curves';
import { item } from '../itemIds';
import { rowsFrom, type Tables } from '../rows';
import { gameConf } from './settings/gameConf';

export const topLevel = 100;

/** What the role has of itself; equipment and growth add the rest. */
const share = 0.4;
const own = (value: number): number => Math.round(value * share);

/** A minute: a night away is worth half a level, and at most an hour of hunting. */
export const experienceAway = (level: number): number =>
  Math.ceil(experienceOf(level, 60, 0.5) / (gameConf.maxBonus / 60));

export const levelTables: Tables = {
  lvls: rowsFrom(1, topLevel, (lvl) => ({
    lvl,
    name: `${lvl}级`,
    reqExp: levelExperience(lvl),
    properties: {
      [propId.health]: own(healthAt(lvl)),
      [propId.mana]: 60 + 12 * lvl,
      [propId.attackLow]: own(attackAt(lvl) * 0.8),
      [propId.attackHigh]: own(attackAt(lvl) * 1.2),
      [propId.defenceLow]: own(defenceAt(lvl) * 0.8),
      [propId.defenceHigh]: own(defenceAt(lvl) * 1.2),
      [propId.accuracy]: 10 + lvl,
      [propId.agility]: 5 + lvl,
    },
    heroUpItem: [item.experience, levelExperience(lvl)],
  })),
  LeaveBonuses: rowsFrom(1, 10, (id) => ({
    id,
    level: id * 10 - 9,
    baseAward: [
      [60, item.experience, experienceAway(id * 10 - 9)],
      [60, item.gold, 30 * id],
    ],
  })),
};
