/*
 * Builds everything about the companion: his ranks, the stars between them, the books for his
 * skill slots and the formations he fights in. The lists of generals, books and formations are the
 * source, and a row's number is its position in the list plus one. Ranks and stars share
 * `levelOf`, so that stars fill the gap between two ranks. Books tie together slots, buffs and
 * items through `bookId` and `gradeBuff`, and `formationEffect` gives other modules the same
 * amounts that the formation texts show.
 */
import { ItemUse } from '../../../../src/shell/constants/itemKinds';
import { propId } from '../../../../src/shell/constants/propId';
import { needs } from '../../conditions';
import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, rowsFrom, type Tables } from '../../rows';
import { good } from '../goods';
import { skillLevelId } from '../skills';

/** The one companion of a role. He takes the name and shape of greater generals as he rises. */

export const generals = [
  '破阵校尉·燕赤',
  '铁壁将·石敢当',
  '游击将·凌霜',
  '虎贲郎·秦烈',
  '踏浪将·江澄',
  '飞羽将·云鸢',
  '镇岳侯·岳千重',
  '焚天将·炎无极',
  '幽冥帅·夜无声',
  '九霄战神·凌霄',
];
/**
 * The story heroes below use it too, so their icons are the figures of ranks 1 to 3.
 */
export const partnerFigure = (rank: number): number => 5000 + rank;
const starsOfRank = 10;
/**
 * Rank 10 is level 90. Rank 11 does not exist but still yields 98, which the last rank needs for
 * its condition and its stars.
 */
const levelOf = (rank: number): number => Math.min(100, 10 + 8 * rank);
/** Of a role's power, what he has himself and what he gives to his owner. */
const ownShare = 0.6;
const share = 0.12;

interface Book {
  name: string;
  skill: number;
  /** Rank that opens its slot. */
  opensAt: number;
  /** What each grade of the slot lends him, in parts of 10,000. */
  gain: string;
  /**
   * 0 means that no property carries the gain: the buff row keeps its text and gets an empty
   * `buffValue`.
   */
  property: number;
  perGrade: number;
}
/**
 * The order numbers the slots, and with them the book items and buffs. `opensAt` must differ from
 * book to book, since a rank can name only one slot in `skillOpen`.
 */
const books: readonly Book[] = [
  { name: '断岳', skill: 1202, opensAt: 1, gain: '战将攻击', property: propId.attackShare, perGrade: 300 },
  { name: '龙胆', skill: 1203, opensAt: 2, gain: '战将生命', property: propId.healthShare, perGrade: 400 },
  { name: '金汤', skill: 1204, opensAt: 4, gain: '战将防御', property: propId.defenceShare, perGrade: 400 },
  { name: '怒涛', skill: 1205, opensAt: 6, gain: '追加固定伤害的几率', property: 0, perGrade: 500 },
  {
    name: '燎原',
    skill: 1206,
    opensAt: 8,
    gain: '战将减伤',
    property: propId.damageReduction,
    perGrade: 200,
  },
];
const topSlotGrade = 6;
/**
 * Book 5 at grade 6 is 2056. There is room for nine grades; a tenth would take the number before
 * the next book's first.
 */
const gradeBuff = (book: number, grade: number): number => 2000 + 10 * book + grade;

/** A rank opens a slot or betters the skill that he brings along. */
function ownSkill(rank: number): number {
  // Every rank adds a level except where a book opens. Ranks 1 to 10 give 1, 1, 2, 2, 3, 3, 4, 4,
  // 5, 6, and the level carries on when the skill changes at rank 5.
  const level = rank + 1 - books.filter(({ opensAt }) => opensAt <= rank).length;
  return skillLevelId(rank < 5 ? 1201 : 1207, level);
}

interface Formation {
  name: string;
  cost: number;
  /** Whoever has it keeps this. */
  focus: Parameters<typeof powerAt>[1];
  /** The one in use does this for him and his general; "{0}" stands for the first amount. */
  text: string;
  /**
   * The position of an entry is the number of its placeholder in `text`. With `isShare` the amount
   * is in parts of 10,000 and is told as a percentage.
   */
  inUse: readonly { id: number; perLevel: number; isShare?: boolean }[];
}
const formations: readonly Formation[] = [
  {
    name: '长蛇阵',
    cost: 20,
    focus: { attack: 0.03 },
    text: '首尾相顾：使用时敏捷+{0}，移动速度+{1}',
    inUse: [
      { id: propId.agility, perLevel: 4 },
      { id: propId.speed, perLevel: 15 },
    ],
  },
  {
    name: '鹤翼阵',
    cost: 40,
    focus: { attack: 0.02, defence: 0.03 },
    text: '两翼齐张：使用时攻击增幅{0}',
    inUse: [{ id: propId.attackShare, perLevel: 50, isShare: true }],
  },
  {
    name: '鱼鳞阵',
    cost: 60,
    focus: { health: 0.05 },
    text: '层层相护：使用时伤害减少{0}',
    inUse: [{ id: propId.damageReduction, perLevel: 80, isShare: true }],
  },
  {
    name: '八门金锁阵',
    cost: 100,
    focus: { attack: 0.04, health: 0.03 },
    text: '八门生变：使用时攻击增幅{0}，生命增幅{1}',
    inUse: [
      { id: propId.attackShare, perLevel: 80, isShare: true },
      { id: propId.healthShare, perLevel: 80, isShare: true },
    ],
  },
];
const formationLevels = 10;
/**
 * Puts the amounts into the text one after another. For 八门金锁阵 at level 10 both are 80 * 10 = 800,
 * told as 8%.
 */
const describeUse = ({ text, inUse }: Formation, level: number): string =>
  inUse.reduce(
    (told, { perLevel, isShare }, i) =>
      told.replace(`{${i}}`, isShare ? `${(perLevel * level) / 100}%` : String(perLevel * level)),
    text,
  );
/** What the formation in use adds. */
export const formationEffect = (type: number, level: number): Record<number, number> =>
  Object.fromEntries(formations[type - 1]!.inUse.map(({ id, perLevel }) => [id, perLevel * level]));

/** Stars lead from one rank to the next, which begins above them all. */
function towardsNext(rank: number, star: number, part: number): Record<number, number> {
  // Dividing by eleven instead of ten keeps the tenth star short of the next rank. If an amount
  // grows from 100 to 210, star 5 adds 50 and star 10 adds 100; star 0 adds nothing.
  const next = powerAt(levelOf(rank + 1), part);
  return Object.fromEntries(
    Object.entries(powerAt(levelOf(rank), part)).map(([id, amount]) => [
      id,
      Math.floor(((next[Number(id)]! - amount) * star) / (starsOfRank + 1)),
    ]),
  );
}

/**
 * Runs while the module loads, before the end of the file is reached. That works because `bookId`
 * is a hoisted function declaration; as a `const` it would throw here.
 */
export const bookIds = books.map((_, i) => bookId(i + 1));

export const partnerTables: Tables = {
  partners: rowsFrom(1, generals.length, (rank) => ({
    id: rank,
    partnerRank: rank,
    name: generals[rank - 1]!,
    displayId: partnerFigure(rank),
    condition: [needs('level', levelOf(rank + 1))],
    rankConsume: [[item.partnerSoul, 2 * rank]],
    skillOpen: books.findIndex(({ opensAt }) => opensAt === rank) + 1,
    skills: { 1: ownSkill(rank) },
    properties: { ...powerAt(levelOf(rank), ownShare), [propId.energy]: 1000, [propId.speed]: 900 },
    roleProperties: powerAt(levelOf(rank), share),
  })),
  partnerStars: rowsFrom(0, generals.length * starsOfRank, (id) => {
    // Row 0 is the start without stars and would fall to rank 0 without the `Math.max`. After it,
    // row 10 is rank 1 with star 10, and row 11 is rank 2 with star 1.
    const rank = Math.max(1, Math.ceil(id / starsOfRank));
    const star = id - starsOfRank * (rank - 1);
    return {
      id,
      star,
      starConsume: [[item.partnerFood, 2 + 2 * rank + star]],
      properties: towardsNext(rank, star, ownShare),
      roleProperties: towardsNext(rank, star, share),
    };
  }),
  partnerBooks: rowsFrom(1, books.length, (id) => ({
    id,
    itemId: bookId(id),
    skillLvId: skillLevelId(books[id - 1]!.skill, 1),
  })),
  partnerSkillAdvances: byId(
    books.flatMap(({ perGrade }, i) =>
      Array.from({ length: topSlotGrade }, (_, g): Row<'partnerSkillAdvances'> => {
        const [book, grade] = [i + 1, g + 1];
        const id = 1000 * book + grade;
        // The cost is for going on from this grade, so the top grade has none. The amount in
        // `buff` is worked out again for the `buffs` row of the same id; both must follow
        // `perGrade`.
        return {
          id,
          cost: grade < topSlotGrade ? [[bookId(book), 2 * grade]] : [],
          buff: [[gradeBuff(book, grade), perGrade * grade, 0, 0]],
          roleProperties: powerAt(20 + 12 * grade, 0.005),
        };
      }),
    ),
  ),
  buffs: byId(
    books.flatMap(({ name, gain, property, perGrade }, i) =>
      Array.from({ length: topSlotGrade }, (_, g): Row<'buffs'> => {
        const id = gradeBuff(i + 1, g + 1);
        const amount = perGrade * (g + 1);
        // Parts of 10,000 become a percentage: 断岳 at grade 2 has 600, told as 6%.
        return {
          id,
          name,
          desc: `${gain}提升${amount / 100}%`,
          buffValue: property ? [[property, amount]] : [],
        };
      }),
    ),
  ),
  partnerMatrixs: rowsFrom(1, formations.length, (id) => ({
    id,
    name: formations[id - 1]!.name,
    type: id,
    resource: String(id),
    consume: [[item.formationFlag, formations[id - 1]!.cost]],
  })),
  partnerMatrixLvls: byId(
    formations.flatMap((formation, i) =>
      Array.from({ length: formationLevels }, (_, l): Row<'partnerMatrixLvls'> => {
        const [typeId, lvl] = [i + 1, l + 1];
        const id = 10_000 * typeId + lvl;
        // Levels 1 to 10 stand for power levels 55 to 100. One object serves as both `properties`
        // and `roleProperties`, so general and owner get equal amounts.
        const properties = powerAt(50 + 5 * lvl, formation.focus);
        return {
          id,
          typeId,
          lvl,
          consume: lvl < formationLevels ? [[item.formationFlag, 5 * typeId * lvl]] : [],
          properties,
          roleProperties: properties,
          des: describeUse(formation, lvl),
        };
      }),
    ),
  ),
  // Heroes of the stories, who fight beside a role where a tale wants it.
  heroes: rowsFrom(1, 3, (id) => ({
    id,
    name: ['沈惊鸿', '叶听雪', '玄溟'][id - 1]!,
    iconId: partnerFigure(id),
  })),
  items: byId(
    books.map(({ name }, i) =>
      good(bookId(i + 1), `战将秘籍·${name}`, 4, '战将研读后可习得其中绝技。', {
        usefor: [ItemUse.partnerSkill],
        count: 99,
      }),
    ),
  ),
};

/**
 * These numbers serve as item ids and as the price of slot grades, so the order of `books` must
 * stay once items are in use.
 */
function bookId(book: number): number {
  return 24_000 + book;
}
