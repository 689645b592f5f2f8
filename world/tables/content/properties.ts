/*
 * Builds the `property` table from three lists of property ids. The list an id stands in decides
 * its value type, panel and group, and its place in that list decides its order, so a property is
 * moved or reclassified by moving its line.
 */
import { PropValueType } from '../../../src/shell/constants/PropValueType';
import { propId } from '../../../src/shell/constants/propId';
import { byId, type Row, type Tables } from '../rows';

/** Panels of the attribute view. */
const basic = 1;
const special = 2;

/**
 * All five arguments are numbers, so the compiler does not notice two that are swapped.
 */
const property = (
  idx: number,
  type: number,
  displayType: number,
  group: number,
  order: number,
): Row<'property'> => ({
  idx,
  type,
  displayType,
  group,
  order,
});

const basicIds = [
  propId.health,
  propId.mana,
  propId.attackLow,
  propId.attackHigh,
  propId.defenceLow,
  propId.defenceHigh,
  propId.accuracy,
  propId.agility,
  propId.luck,
  propId.attackSpeed,
  propId.speed,
];
const plainSpecialIds = [
  propId.holy,
  propId.nature,
  propId.shadow,
  propId.criticalLevel,
  propId.toughness,
  propId.block,
  propId.blockBreaking,
  propId.healthPerKill,
  propId.manaPerKill,
  propId.cutting,
  propId.divinePower,
];
/**
 * An id belongs in one list only; in two it would yield two rows with the same `idx`.
 */
const percentIds = [
  propId.criticalDamage,
  propId.criticalResistance,
  propId.damageIncrease,
  propId.damageReduction,
  propId.ignoredDefence,
  propId.reflection,
  propId.vigour,
  propId.dropReduction,
  propId.lifeSteal,
  propId.healthShare,
  propId.attackShare,
  propId.defenceShare,
  propId.magicDefenceShare,
  propId.energyRecovery,
  propId.monsterDrops,
  propId.control,
  propId.controlResistance,
  propId.damageToMonsters,
  propId.damageFromMonsters,
  propId.damageToPlayers,
  propId.damageFromPlayers,
  propId.damageToPartners,
  propId.damageFromPartners,
  propId.healthRecovery,
  propId.manaRecovery,
  propId.experience,
  propId.killExperience,
  propId.fieldExperience,
  propId.cuttingShare,
  propId.criticalRate,
];

/**
 * Order starts at 0 in each list: `luck`, ninth of the basic ones, gets 8. `holy` and
 * `criticalDamage` both get 0 on the same panel, and only groups 1 and 2 keep them apart.
 */
const rows = [
  ...basicIds.map((id, i) => property(id, PropValueType.WHOLE, basic, 1, i)),
  ...plainSpecialIds.map((id, i) => property(id, PropValueType.WHOLE, special, 1, i)),
  ...percentIds.map((id, i) => property(id, PropValueType.PERCENT, special, 2, i)),
];

export const propertyTables: Tables = { property: byId(rows) };
