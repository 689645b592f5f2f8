/*
 * Builds the guild tables: offices, buildings, skills, donations, boxes, bosses and fights. Many
 * rows grow out of short name lists and a level, with ids that pack the list position and the
 * level together. One formula can feed several places: skillsAt writes the skill hall's
 * description and, turned round, the hall level each skill asks for. The shared boxes also become
 * items under the same ids.
 */
import { usable } from '../../../../src/shell/constants/itemKinds';
import { propId } from '../../../../src/shell/constants/propId';
import { GuildBoxType } from '../../../../src/social/guild/guildCodes';
import { powerAt, steppedPowerAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, rowsFrom, type Tables } from '../../rows';
import { giftBoxes } from '../boxes';
import { good } from '../goods';
import { copyScene } from '../modes/copies';

/**
 * Row numbers come from the place in the list, so the three equal entries are positions 4, 5 and 6
 * and the last is 7; merging them would renumber it.
 */
const positions = ['会长', '副会长', '大长老', '长老', '长老', '长老', '成员'];
const officials = ['国主', '丞相', '大将军', '尚书', '御史', '侍郎', '校尉'];

/** How far a skill can be learnt at a level of the skill hall. */
const skillsAt = (hallLevel: number): number => 4 * hallLevel;

/** Hall, academy, shop and treasury. */
const buildings = ['议事堂', '技能堂', '行会商店', '宝库'];
const topBuildingLevel = 10;
/** Texts of `gameTexts` that head the lines of a building's description. */
const line = {
  level: 9100001,
  members: 9100002,
  buff: 9100003,
  discount: 9100004,
  skills: 9100005,
  money: 9100006,
};
/**
 * Level 1 is free; after it the price grows with the square: 5000 for level 2, and 5000 * 81 =
 * 405000 for level 10.
 */
const upgradeMoney = (level: number): number => (level > 1 ? 5000 * (level - 1) ** 2 : 0);

/**
 * Joins pairs by commas and lines by semicolons: the first building at level 5 gives
 * 9100002,45;9100003,5;9100006,80000. building counts from 1 and must not exceed 4, as each has
 * one entry in the list.
 */
function describe(building: number, level: number): string {
  const own = [
    [line.members, 20 + 5 * level],
    [line.skills, skillsAt(level)],
    [line.discount, `${100 - 2 * level}%`],
    [line.level, level],
  ][building - 1]!;
  return [own, [line.buff, level], [line.money, upgradeMoney(level)]].map((parts) => parts.join()).join(';');
}

const arts: readonly [name: string, property: (level: number) => Record<number, number>][] = [
  ['生命提升', (level) => steppedPowerAt(20 + 2 * level, { health: 0.002 * level }, level)],
  ['攻击提升', (level) => steppedPowerAt(20 + 2 * level, { attack: 0.002 * level }, level)],
  ['防御提升', (level) => steppedPowerAt(20 + 2 * level, { defence: 0.003 * level }, level)],
  ['生命增幅', (level) => ({ [propId.healthShare]: 20 * level })],
  ['攻击增幅', (level) => ({ [propId.attackShare]: 20 * level })],
  ['防御增幅', (level) => ({ [propId.defenceShare]: 20 * level })],
];
/**
 * Equal to skillsAt(topBuildingLevel), 4 * 10: a higher one would ask for a hall level that has no
 * row.
 */
const topArtLevel = 40;
const guildSkillId = (art: number, level: number): number => 1000 * art + level;

const boxes: readonly [name: string, kind: number, keys: number][] = [
  ['首领宝箱', GuildBoxType.BOSS, 1],
  ['精英首领宝箱', GuildBoxType.BOSS, 3],
  ['凶兽宝箱', GuildBoxType.BOSS, 5],
  ['同袍宝箱', GuildBoxType.RECHARGE, 1],
  ['贵宾宝箱', GuildBoxType.RECHARGE, 3],
  ['至尊宝箱', GuildBoxType.RECHARGE, 5],
];
/**
 * Boxes take 25001 to 25006, the daily chests 25101 to 25103 and the auction box 25201. All of
 * them land in one items table, so the ranges have to stay apart.
 */
export const guildBoxId = (box: number): number => 25_000 + box;

/** What a guild wins with its boss goes to the highest bidder, and those who have fought most share the money. */
export const auctionBox = 25_201;
const auctioned = giftBoxes([
  {
    id: auctionBox,
    name: '拍卖分红匣',
    color: 5,
    note: '行会首领的战利品拍得的红利，归出力最多之人。',
    contents: [
      [item.gold, 100_000],
      [item.starStone, 2],
      [item.legendIron, 5],
    ],
  },
]);
/** The treasury's daily chest grows with its level. */
const chests = ['青铜宝箱', '白银宝箱', '黄金宝箱'];
/**
 * Rounding up spreads three chests over ten levels: 1 to 3 give 25101, 4 to 6 give 25102 and 7 to
 * 10 give 25103, the ids under which items lists them.
 */
const chestId = (level: number): number => 25_100 + Math.ceil((chests.length * level) / topBuildingLevel);
const saturday = 6;
/**
 * Both kinds of fight start at this hour; their days 3, 6 and 0 keep them from meeting.
 */
const evening: [number, number, number] = [20, 0, 0];

export const guildTables: Tables = {
  guildPowers: rowsFrom(1, positions.length, (position) => ({ position, name: positions[position - 1]! })),
  kingdomPowers: rowsFrom(1, officials.length, (id) => ({ id, name: officials[id - 1]! })),

  guildBuildings: byId(
    buildings.flatMap((_, b) =>
      Array.from({ length: topBuildingLevel }, (_, l): Row<'guildBuildings'> => {
        const [bType, level] = [b + 1, l + 1];
        const id = 1000 * bType + level;
        // Only the shop has a sale share, in parts of 10,000: at level 5 it is 9000, which must
        // agree with the 90% that describe writes.
        return {
          id,
          bType,
          level,
          upgradeMoney: upgradeMoney(level),
          bBuysale: bType === 3 ? 10_000 - 200 * level : 0,
          blvupDescribe: describe(bType, level),
        };
      }),
    ),
  ),
  guildBuffs: rowsFrom(1, topBuildingLevel * buildings.length, (id) => ({
    id,
    buffLv: id,
    buff: powerAt(20 + id, 0.0015 * id),
  })),
  guildDonates: {
    1: { id: 1, maxCount: 3, consume: [item.gold, 50_000], money: 100, salaryPoint: 50 },
    2: { id: 2, maxCount: 3, consume: [item.ingot, 50], money: 500, salaryPoint: 300 },
  },
  guildSkills: byId(
    arts.flatMap(([name, property], a) =>
      // The row of what nobody has learnt yet tells of the first level.
      Array.from({ length: topArtLevel + 1 }, (_, level): Row<'guildSkills'> => {
        const skillId = a + 1;
        const told = Math.max(1, level);
        const id = guildSkillId(skillId, level);
        // buildNeed is skillsAt turned round: level 5 needs ceil(5 / 4) = 2. Levels 0 and 1 differ
        // only in id and level. lvNeed runs from 20 to 98, just below its cap.
        return {
          id,
          skillId,
          level,
          buildNeed: Math.ceil(told / skillsAt(1)),
          lvNeed: Math.min(100, 18 + 2 * told),
          studyCost: 50 * told,
          property: property(told),
          name,
        };
      }),
    ),
  ),

  GuildGameBoxs: byId(
    boxes.map(([name, boxType, keyPoint], i): Row<'GuildGameBoxs'> => {
      const id = guildBoxId(i + 1);
      // The third numbers of the awards add up to 10,000. Keys scale the amounts: three keys make
      // 30000 gold, 3 star stones and 60 bound ingots.
      return {
        id,
        name,
        icon: id,
        boxType,
        awardItems: [
          [item.gold, 10_000 * keyPoint, 5000],
          [item.starStone, keyPoint, 3000],
          [item.boundIngot, 20 * keyPoint, 2000],
        ],
        keyPoint,
      };
    }),
  ),
  GuildDailyBoxes: rowsFrom(1, topBuildingLevel, (id) => ({
    id,
    name: `${id}级宝库宝箱`,
    icon: String(chestId(id)),
    itemInfos: [
      [item.gold, 20_000 * id],
      [item.boundIngot, 20 * id],
    ],
    keyPoint: 10 + 2 * id,
  })),
  items: byId([
    ...chests.map((name, i) =>
      good(25_101 + i, name, 3 + i, '集齐钥匙即可开启的行会宝库宝箱，内有大量金币与绑定元宝。'),
    ),
    ...boxes.map(([name, , keyPoint], i) =>
      good(guildBoxId(i + 1), name, 3 + Math.floor(keyPoint / 2), '行会同袍共享的战利品。', {
        useType: usable,
      }),
    ),
    ...Object.values(auctioned.items),
  ]),
  gifts: auctioned.gifts,
  loots: auctioned.loots,

  guildBossCfg: rowsFrom(1, 5, (id) => ({
    id,
    showAward: [
      [item.guildContribution, 200 * id],
      [item.beastBlood, id],
      id > 3 ? [auctionBox, 1] : [item.legendIron, id],
    ],
  })),
  guildBigBosss: {
    1: {
      id: 1,
      name: '上古凶兽·梼杌',
      copyId: copyScene.guildBoss,
      enterTimes: 3,
      dieAwards: [[item.guildContribution, 500]],
      countRecover: 60,
    },
  },
  guildFights: {
    1: {
      id: 1,
      name: 'Corvask攻防',
      copyId: copyScene.guildFight,
      daysOfWeek: [3, saturday],
      startAts: [evening],
      duration: 30,
    },
  },
  /** Parts of 10,000 of a donation that come back: to the guild that wins the castle, and to all others. */
  CorvaskContributeRewards: { 1: { id: 1, interest: 12_000, otherInterest: 8000 } },
  mergeFights: {
    1: {
      id: 1,
      name: '行会争锋',
      sceneId: copyScene.guildMerge,
      daysOfWeek: [0],
      startAts: [evening],
      duration: 20,
    },
  },
};
