/*
 * Builds the buffs table and holds the ids and percentages that its rows are made from. Single
 * effects have fixed ids, while shields and lotus effects get a run of rows, one for each level,
 * with ids computed from the level. Texts and values of a levelled row come from the same share
 * function, so what the player reads follows the number. The table is built once, when the module
 * loads, from the constants and helpers above it.
 */
import { BuffType } from '../../../src/battle/actor/buff/BuffType';
import { propId } from '../../../src/shell/constants/propId';
import { byId, type Row, type Tables } from '../rows';

/**
 * Row ids in the buffs table, and by default also the displayID of the row. They have to stay
 * clear of the computed runs: 101 to 110 and 201 to 210 for the lotus, 301 to 319 for the shield.
 */
export const buff = {
  burn: 2,
  poison: 3,
  stun: 4,
  freeze: 5,
  root: 6,
  untouchable: 8,
  cleanse: 9,
  silence: 10,
  taunt: 11,
  immune: 12,
  haste: 13,
  blessing: 14,
  trail: 15,
  vigour: 16,
  seized: 17,
  paralysis: 18,
  frenzy: 19,
  sleep: 20,
  petrify: 21,
  chill: 22,
  frostbite: 23,
  shock: 24,
  guard: 25,
  momentum: 26,
} as const;
/** Who gets a buff when the skill hits. */
export const buffOn = { target: 0, caster: 1 } as const;

/** What the role's shield wards off at each of its levels, in percent. */
export const shieldShareAt = (level: number): number => 29 + level;
/**
 * Number of shield rows, at 30% for level 1 up to 48% for level 19. A higher level has a share and
 * an id by formula, but no row.
 */
const topShieldLevel = 19;
/**
 * Level 0 shares the row of level 1, 301, since no row 300 exists. There is no upper bound here,
 * so callers have to stay within topShieldLevel.
 */
export const shieldId = (level: number): number => 300 + Math.max(1, level);

/** Comes only in place of a plain blow, and never by itself: the role would not wait for its turn. */
export const chaseSkill = 1010;

/** What a general's watch wards off, in percent. */
export const guardShare = 15;

/** What the snow lotus gives back at once, in percent; a row for each of its levels. */
export const topLotusLevel = 10;
/**
 * Level n of a kind has the row firstId + n, so the firstIds must lie further apart than
 * topLotusLevel. The rows carry the share only in their desc; as a number it comes from shareAt.
 */
export const lotusBuffs = [
  {
    firstId: 100,
    name: '回春',
    restores: propId.health,
    of: '生命',
    // 33% at level 1, 60% at level 10.
    shareAt: (level: number): number => 30 + 3 * level,
  },
  {
    firstId: 200,
    name: '凝神',
    restores: propId.mana,
    of: '魔法',
    // 10% at level 1, 28% at level 10.
    shareAt: (level: number): number => 8 + 2 * level,
  },
] as const;

/**
 * Fills in what most rows share and turns seconds into milliseconds. `more` is spread last, so it
 * can replace a default: the shields all set displayID to 1 instead of their own id, and the trail
 * sets displayType to 0.
 */
const buffRow = (
  id: number,
  name: string,
  type: number,
  seconds: number,
  more: Row<'buffs'> = {},
): Row<'buffs'> => ({
  id,
  name,
  repetibuffTypetion: type,
  buffTime: seconds * 1000,
  displayType: 1,
  displayID: id,
  repetitionNum: 1,
  ...more,
});

/**
 * In RAISE_PROPS rows a value is the percentage times 100: the level 1 shield says 30% and holds
 * 3000, the guard 15% and 1500, the frenzy 100% and 10,000. Change such a text and its value
 * together where both are written out, as for the frenzy.
 */
export const buffTables: Tables = {
  buffs: byId([
    ...Array.from({ length: topShieldLevel }, (_, i) =>
      buffRow(shieldId(i + 1), '护体罡气', BuffType.RAISE_PROPS, 10, {
        desc: `受到的伤害降低${shieldShareAt(i + 1)}%`,
        displayID: 1,
        buffValue: [[propId.damageReduction, 100 * shieldShareAt(i + 1)]],
        buffEffect: 7,
      }),
    ),
    // Shares of the caster's attack, and the milliseconds between two of them.
    buffRow(buff.burn, '灼烧', BuffType.BURN, 5, {
      desc: '持续受到火焰伤害',
      buffValue: [[1000, 1000]],
      isDeBuff: 1,
      buffEffect: 8,
    }),
    buffRow(buff.poison, '中毒', BuffType.POISON, 8, {
      desc: '持续受到毒素伤害',
      buffValue: [[800, 1000]],
      isDeBuff: 1,
      buffEffect: 8,
    }),
    buffRow(buff.stun, '眩晕', BuffType.STUN, 2, { desc: '不能移动与攻击', isDeBuff: 1, buffEffect: 7 }),
    buffRow(buff.freeze, '冰封', BuffType.FREEZE, 2, { desc: '被封在冰中', isDeBuff: 1, buffEffect: 7 }),
    buffRow(buff.paralysis, '麻痹', BuffType.STUN, 1, { desc: '动弹不得', isDeBuff: 1, buffEffect: 7 }),
    buffRow(buff.frenzy, '狂攻', BuffType.RAISE_PROPS, 600, {
      desc: '攻击速度提高100%',
      buffValue: [[propId.attackSpeed, 10_000]],
    }),
    buffRow(buff.sleep, '昏睡', BuffType.SLEEP, 4, {
      desc: '不能行动，受击即醒',
      isDeBuff: 1,
      buffEffect: 7,
    }),
    buffRow(buff.petrify, '石化', BuffType.PETRIFY, 2, { desc: '化为石像', isDeBuff: 1, buffEffect: 7 }),
    buffRow(buff.chill, '迟缓', BuffType.SLOW_MOTION, 4, { desc: '行动迟缓', isDeBuff: 1 }),
    // What the chill does to his pace.
    buffRow(buff.frostbite, '冻伤', BuffType.ADD_PROPS, 4, {
      desc: '移动速度降低',
      buffValue: [[propId.speed, -250]],
      isDeBuff: 1,
      displayType: 0,
    }),
    buffRow(buff.shock, '雷殛', BuffType.HIT, 1, {
      desc: '受到一次雷击',
      buffValue: [[1500, 0]],
      isDeBuff: 1,
      buffEffect: 8,
    }),
    buffRow(buff.guard, '坚守', BuffType.RAISE_PROPS, 10, {
      desc: `受到的伤害降低${guardShare}%`,
      buffValue: [[propId.damageReduction, 100 * guardShare]],
      buffEffect: 7,
    }),
    buffRow(buff.momentum, '余势', BuffType.NEXT_SKILL, 10, {
      desc: '下一剑化为追风剑',
      buffValue: [[chaseSkill, 0]],
    }),
    buffRow(buff.root, '缠绕', BuffType.ROOT, 4, { desc: '不能移动', isDeBuff: 1, buffEffect: 7 }),
    buffRow(buff.untouchable, '无敌', BuffType.UNHURTABLE, 5, { desc: '不受任何伤害', buffEffect: 7 }),
    buffRow(buff.cleanse, '净化', BuffType.CLEANSE, 0, { desc: '清除所有减益' }),
    buffRow(buff.silence, '禁魔', BuffType.SILENCE, 4, { desc: '只能使用普通攻击', isDeBuff: 1 }),
    buffRow(buff.taunt, '嘲讽', BuffType.TAUNT, 4, { desc: '只能攻击施法者', isDeBuff: 1 }),
    buffRow(buff.immune, '霸体', BuffType.IMMUNE, 6, { desc: '免疫减益效果', buffEffect: 8 }),
    buffRow(buff.haste, '疾行', BuffType.ADD_PROPS, 10, {
      desc: '移动速度提升',
      buffValue: [[propId.speed, 200]],
    }),
    buffRow(buff.blessing, '祝福', BuffType.ADD_PROPS, 600, {
      desc: '攻击提升',
      buffValue: [
        [propId.attackLow, 20],
        [propId.attackHigh, 30],
      ],
    }),
    // Milliseconds for each cell of the leap.
    buffRow(buff.seized, '被擒', BuffType.COMPEL, 2, {
      desc: '身不由己',
      buffValue: [
        [0, 0],
        [0, 60],
      ],
      isDeBuff: 1,
      displayType: 0,
    }),
    ...lotusBuffs.flatMap(({ firstId, name, of, shareAt }) =>
      Array.from({ length: topLotusLevel }, (_, i) =>
        buffRow(firstId + i + 1, name, BuffType.PERMANENT, 0, { desc: `立即恢复${shareAt(i + 1)}%${of}` }),
      ),
    ),
    buffRow(buff.trail, '残影', BuffType.TRAIL, 3, { desc: '身形如影', displayType: 0 }),
    buffRow(buff.vigour, '元气', BuffType.PERMANENT, 0, { desc: '生命持续恢复' }),
  ]),
};
