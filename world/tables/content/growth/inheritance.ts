/*
 * Builds sixty heirloom pieces, ten places by six tiers, and the tables that hang on them.
 * `pieces` is made once and feeds both `spreadEquips` and `items`, so equipment and item share id,
 * name and grade. `heirloomId` also ties them to the exchange and the upgrade costs, while set
 * rows are numbered by tier alone.
 */
import { BagTag, ItemType } from '../../../../src/shell/constants/itemKinds';
import { powerPairsAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, rowsFrom, type Tables } from '../../rows';
import { good } from '../goods';
import { passive } from './forging';

/** Heirlooms for ten places on the body, in tiers that eat the pieces below them. */

const places = ['剑', '战衣', '盔', '护腕', '腰带', '战靴', '坠', '坠', '指环', '指环'];
const tiers = ['先祖', '英灵', '圣者', '帝君', '神王', '太初'];
/** Weapon and clothes, the other armour, jewellery. */
const setOfPlace = [1, 1, 2, 2, 2, 2, 3, 3, 3, 3];
/**
 * Six tiers run from level 60 to exactly 100; a seventh would give 108.
 */
const levelOf = (tier: number): number => 52 + 8 * tier;
const pieceShare = 0.02;

/**
 * Place 10 in tier 6 is 27,006. Tiers must stay below 100 or they run into the next place.
 */
export const heirloomId = (place: number, tier: number): number => 26_000 + 100 * place + tier;

const pieces = places.flatMap((place, p) =>
  tiers.map((tierName, t): Row<'spreadEquips'> => {
    const [part, grade] = [p + 1, t + 1];
    // The first tier has 0 as `lastGrade`. The cost doubles with each tier: 2 for the first, 64
    // for the sixth.
    return {
      id: heirloomId(part, grade),
      grade,
      properties: powerPairsAt(levelOf(grade), pieceShare),
      part,
      lastGrade: grade - 1,
      // Paid with pieces of the same place; each counts as much as its tier.
      baseCost: [heirloomId(part, 1), 2 ** grade],
      name: `${tierName}${place}`,
      equipSetId: setOfPlace[p]!,
    };
  }),
);

export const heirloomTables: Tables = {
  spreadEquips: byId(pieces),
  spreadEquipSets: rowsFrom(1001, 1000 + tiers.length, (id) => {
    const tier = id - 1000;
    // Tiers 1 to 6 take passives 10 to 15, the six inheritance rows in `forgingTables`; another
    // tier needs another trigger there.
    return {
      id,
      grade: tier,
      properties1: powerPairsAt(levelOf(tier), { attack: 0.04 }),
      part1: 1,
      psvId: passive.inheritance + tier - 1,
      properties2: powerPairsAt(levelOf(tier), { defence: 0.05, health: 0.03 }),
      part2: 2,
      properties3: powerPairsAt(levelOf(tier), { attack: 0.03, health: 0.02 }),
      part3: 3,
      show: 1004 + tier,
      showweapon: 3004 + tier,
    };
  }),
  exchange: byId(
    places.map((_, p): Row<'exchange'> => ({ id: heirloomId(p + 1, 1), costItem: [[item.legendIron, 5]] })),
  ),
  items: byId(
    pieces.map(({ id, name, grade }) =>
      good(id!, name!, Math.min(6, grade! + 1), '世代相传，佩戴之人皆非凡俗。', {
        type: ItemType.inherited,
        bagTag: BagTag.inherited,
        count: 0,
        level: levelOf(grade!),
        sellGet: [[item.legendIron, grade!]],
      }),
    ),
  ),
};
