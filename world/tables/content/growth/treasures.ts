/*
 * Generates the upgrade rows of four treasures from short descriptions, and the tables of the snow
 * lotus and the ancient stone from formulas. The loop runs once at load and fills `rows` and
 * `wakenings`, which `treasureTables` then indexes by id, so it has to stand before that export.
 * Lotus food is taken from the item content, so both sides agree on what can be fed and what it is
 * worth.
 */
import { propId } from '../../../../src/shell/constants/propId';
import { needs } from '../../conditions';
import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, rowsFrom, type Tables } from '../../rows';
import { topLotusLevel } from '../buffs';
import { lotusFood } from '../items';
import { lotusSkill, skillLevelId } from '../skills';

/** Four treasures that a role carries, the snow lotus that heals it, and the stone that takes what is left over. */

export const starsOfStage = 10;
/** The step from this star on asks for a higher role, or for a higher realm. */
const limitedStar = 5;
/** An appearance stays for so many stages. */
const stagesOfLook = 2;

interface Treasure {
  name: string;
  material: number;
  /** Player level from which it can be raised. */
  opensAt: number;
  /**
   * Whatever `powerAt` takes as its second argument, so a change of its signature is caught here
   * by the compiler.
   */
  basic: Parameters<typeof powerAt>[1];
  special: number;
  looks: readonly string[];
  /** Number of the first appearance. */
  firstLook?: number;
  followsRealm?: boolean;
}
const treasures: Record<number, Treasure> = {
  1: {
    name: '魂盾',
    material: item.shieldShard,
    opensAt: 40,
    basic: { defence: 0.12, health: 0.08 },
    special: propId.block,
    looks: ['木纹', '玄铁', '流火', '紫电', '天阙'],
  },
  2: {
    name: '战轮',
    material: item.wingFeather,
    opensAt: 46,
    basic: { attack: 0.1 },
    special: propId.speed,
    looks: ['疾风', '追云', '逐日', '霜魄', '九霄'],
    firstLook: 1001,
  },
  3: {
    name: '玉佩',
    material: item.medalShard,
    opensAt: 53,
    basic: { attack: 0.05, health: 0.06 },
    special: propId.criticalLevel,
    looks: ['青岚', '赤砂', '雪岭', '忘川', '幽冥'],
    followsRealm: true,
  },
  4: {
    name: '战鼓',
    material: item.bloodStone,
    opensAt: 55,
    basic: { attack: 0.06, defence: 0.06 },
    special: propId.toughness,
    looks: ['行军', '破阵', '震岳', '惊雷', '天鼓'],
  },
};

const rows: Row<'treasure'>[] = [];
const wakenings: Row<'treasureWakens'>[] = [];
for (const [key, treasure] of Object.entries(treasures)) {
  const { name, material, opensAt, basic, special, looks, firstLook = 1, followsRealm } = treasure;
  const type = Number(key);
  // Five looks of two stages with ten stars each make 100 levels. Adding a look lengthens the
  // treasure by 20 levels and thins out `basicProperty` on the existing ones.
  const topLevel = looks.length * stagesOfLook * starsOfStage;
  for (let level = 1; level <= topLevel; level++) {
    // Rounding up keeps the tenth star in its own stage: level 10 is stage 1 and level 11 is stage
    // 2. In the same way stages 1 and 2 share look 1.
    const stage = Math.ceil(level / starsOfStage);
    const look = Math.ceil(stage / stagesOfLook);
    // The role is taken to gain one level for every two of the treasure, up to 100. Type 4 opens
    // at 55, so from its level 90 on it stays at 100.
    const roleLevel = Math.min(100, opensAt + Math.floor(level / 2));
    // Five levels above the assumed role level, but never more than 95. For type 1 at level 5 that
    // is 40 + 2 + 5 = 47. A treasure that follows the realm asks for realm 2 with its first look
    // and realm 6 with its fifth.
    const limit = followsRealm ? needs('realm', 1 + look) : needs('level', Math.min(95, roleLevel + 5));
    // The last level has no cost, as nothing follows it. `show` counts on from `firstLook`, so the
    // looks of type 2 are numbered 1001 to 1005.
    rows.push({
      id: 100_000 * type + level,
      type,
      level,
      name: `${looks[look - 1]}${name}`,
      item: level < topLevel ? [[material, 2 + 2 * stage]] : [],
      condition: level % starsOfStage === limitedStar ? [limit] : [],
      basicProperty: scaled(powerAt(roleLevel, basic), level / topLevel),
      specialProperty: { [special]: special === propId.speed ? 10 + stage * 5 : 2 * level },
      show: firstLook + look - 1,
      artName: `${type}_${look}`,
    });
  }
  for (let level = 0; level <= 5; level++) {
    // Ids run on through all treasures: type 1 takes 1 to 6 and type 2 goes on with 7. More levels
    // for one treasure would shift the ids of those after it.
    wakenings.push({
      id: wakenings.length + 1,
      type,
      level,
      item: [[material, 50 * (level + 1)]],
      stageNeed: 2 * (level + 1),
      propertyPercent: 500 * level,
    });
  }
}

/**
 * Keeps at least 1 of each property, since early levels would often round to nothing: 30 at level
 * 1 of 100 is 0.3 and becomes 1. The loop above runs before this line is reached, so it must stay
 * a hoisted function declaration.
 */
function scaled(properties: Record<number, number>, factor: number): Record<number, number> {
  return Object.fromEntries(
    Object.entries(properties).map(([id, amount]) => [id, Math.max(1, Math.round(amount * factor))]),
  );
}

/** What the ancient stone gives in turn: the higher its level, the more there is. */
const ancientGifts = [
  item.starStone,
  item.breakStone,
  item.infusionStone,
  item.godSkillPage,
  item.partnerSoul,
  item.beastBlood,
  item.ringCore,
  item.legendIron,
  item.lineageBlood,
  item.formationFlag,
  item.fashionCloth,
  item.realmBreakPill,
];
/**
 * `showItems` starts with 6 gifts and reaches 6 + 6 = 12 at id 9, just the length of
 * `ancientGifts`. With fewer levels or a longer list the last gifts would not be shown.
 */
const ancientLevels = 10;

export const treasureTables: Tables = {
  treasure: byId(rows),
  treasureWakens: byId(wakenings),

  SnowLotusItems: rowsFrom(1, lotusFood.length, (id) => {
    // The row id is the place in `lotusFood`, so reordering that list changes which food an id
    // means.
    const { id: itemId, experience } = lotusFood[id - 1]!;
    return { id, itemId, addExp: experience };
  }),
  SnowLotusLevels: rowsFrom(1, topLotusLevel, (id) => ({
    id,
    level: id,
    minExp: 0,
    reqExp: 100 * id * id,
    needItems: [[item.lotusSeed, 10 * id]],
    basicProperty: powerAt(40 + 5 * id, { health: 0.01 * id }),
    specialProperty: { [propId.healthRecovery]: 50 * id },
    skillLevel: skillLevelId(lotusSkill, id),
    showEffect: String(id),
    artName: String(id),
  })),

  ancientStone: rowsFrom(0, ancientLevels - 1, (id) => ({
    id,
    level: id + 1,
    stoneExp: 100 * (id + 1) ** 2,
    showItems: ancientGifts.slice(0, 6 + Math.ceil((2 * id) / 3)),
  })),
  ancientStoneItem: byId(
    [item.ancientShard, ...[0, 1, 2, 3, 4].map((curio) => item.firstCurio + curio)].map(
      (itemId, i): Row<'ancientStoneItem'> => ({
        id: i + 1,
        itemId,
        addExp: 5 * (i + 1) ** 2,
        reward: [item.gold, 1000 * 2 ** i],
      }),
    ),
  ),
};
