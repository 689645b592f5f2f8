/*
 * Turns lessons into two tables, one row per skill and one per skill level, for the role, beasts,
 * runes, companions and monsters. Calls of add fill the shared records skill and skillLvs while
 * the module loads, and skillTables hands both out along with the effects that skills name by
 * number. The row given to add overrides its defaults, while the lesson drives the requirements,
 * costs, damage and buffs of each level. learnableSkills must exist before the first call, as add
 * reads it to grant extra levels.
 */
import { SkillType, TargetType } from '../../../src/battle/codes';
import { EffectType } from '../../../src/scene/effect/effectCodes';
import { propId } from '../../../src/shell/constants/propId';
import { item } from '../itemIds';
import { byId, type Row, type Tables } from '../rows';
import { buff, buffOn, chaseSkill, guardShare, lotusBuffs, shieldId, shieldShareAt } from './buffs';

/** Shape of its area, in cells. */
const range = { single: 0, halfPlane: 1, line: 2, square: 3, sector: 4 } as const;
const passive = 2;
/** Kinds of flying effects, and of those on the caster. */
const [allAround, onBothSides] = [2, 3];

/** Carries whoever uses it to his target. */
export const leapSkill = 1005;
export const cloneSkill = 1050;
/** Heals in place of potions once the snow lotus blooms. */
export const lotusSkill = 1013;
/**
 * Last level reached by study: from its row on, lvl is 0, since no further level can be learnt.
 */
export const topSkillLevel = 10;
/** Levels beyond, which only a special ring gives. */
const ringLevels = 9;
/** What the role can learn from books, in the order of the screen. */
export const learnableSkills = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1009, chaseSkill, 1011, 1012];
/**
 * Leaves three digits for the level, so skill 1001 at level 12 is 1001012, and neighbouring skills
 * cannot collide below level 1000.
 */
export const skillLevelId = (skill: number, level: number): number => skill * 1000 + level;

interface Lesson {
  /** Player level of the first skill level; each further one needs five more. */
  learnAt: number;
  cooldownMs: number;
  /** Share of the role's attack in percent, and what each level adds. */
  damage?: [first: number, perLevel: number];
  /**
   * May hold {0} where the figure goes. For the list, add cuts at the last comma before it:
   * 行云流水的剑招，造成{0}%攻击的伤害。 becomes 行云流水的剑招. A text without {0} loses just its full stop.
   */
  text: string;
  /**
   * Skill pages if left out. The choice also sets the price: the row of level 5 asks for 5 * 6 =
   * 30 pages, but for 2 * 5 = 10 of anything else.
   */
  material?: number;
  /** Chance in parts of 10,000. */
  buff?: [id: number, rate: number, on?: number];
  /** Of each level its own, in place of `buff`. */
  buffsAt?(level: number): [id: number, rate: number, on: number][];
  /** What each level adds to the role for good. */
  property?: [id: number, perLevel: number];
  /** Whoever forgets the skill gets the material back. */
  isReturned?: boolean;
}

const skill: Record<number, Row<'skill'>> = {};
const skillLvs: Record<number, Row<'skillLvs'>> = {};

/**
 * Writes one skill row and its level rows, from 0 up to 10, or up to 19 for learnable skills. A
 * second call with the same number would silently replace the first.
 */
function add(idx: number, name: string, row: Row<'skill'>, lesson: Lesson): void {
  // The defaults describe a single blow that lands in full. As row is spread last, any field it
  // names wins, even an empty list: the shield clears hitTime and hitRate this way.
  skill[idx] = {
    idx,
    name,
    skillType: SkillType.ACTIVE,
    priority: 1,
    attackDistance: 1,
    hitTime: [300],
    hitRate: [10_000],
    globalCd: 600,
    maxLinkNum: 3,
    artWord: `img_skill${idx}`,
    desc: lesson.text,
    // In the list there is no room for figures.
    skillText: lesson.text.replace(/(，[^，]*\{0\}.*|。)$/, ''),
    sort: idx,
    ...row,
  };
  // Without damage, damageA stays 0. Otherwise growth starts with the second level: 1001 has 100 +
  // 5 * 9 = 145 percent at level 10, stored as 14500, and levels 0 and 1 are alike.
  const { learnAt, cooldownMs, damage = [0, 0], text, material = item.skillPage } = lesson;
  // A single buff becomes a list of one that repeats at every level and falls on the target unless
  // told otherwise. buffsAt, if given, replaces it entirely.
  const { buff: given, buffsAt = () => (given ? [[given[0], given[1], given[2] ?? buffOn.target]] : []) } =
    lesson;
  const isOwn = learnableSkills.includes(idx);
  // A learnable skill without a property of its own adds 6 attackHigh per level; naming one, as
  // 1011 does, replaces that. Others get null and so an empty list. isReturned fits only materials
  // priced at 2 * level, because the return adds up those prices from level 2: level 4 gives 4 + 6
  // + 8 = 18, which is 4 * 5 - 2.
  const { property = isOwn ? [propId.attackHigh, 6] : null, isReturned } = lesson;
  // Level 0 is needed too: its lvl tells what the first level asks, learnAt itself. The cap of 100
  // matters for late skills: the beasts' 58 + 9 * 5 = 103 becomes 100.
  for (let level = 0; level <= topSkillLevel + (isOwn ? ringLevels : 0); level++) {
    const id = skillLevelId(idx, level);
    skillLvs[id] = {
      idx: id,
      name,
      skillID: idx,
      skillLv: level,
      // Of the role, for the next level.
      lvl: level < topSkillLevel ? Math.min(100, learnAt + level * 5) : 0,
      skillLvNeed: [0, 0],
      ringLevel: level > topSkillLevel ? 1 : 0,
      item: [
        // Pages lie everywhere: the role's own skills want them to the end.
        [material, material === item.skillPage ? level * (level + 1) : 2 * level],
        [item.gold, 500 * level * level],
      ],
      property: level && property ? [[property[0], property[1] * level, 2]] : [],
      damageA: (damage[0] + damage[1] * Math.max(0, level - 1)) * 100,
      damageB: level * 20,
      des: text,
      cd: cooldownMs,
      buff: buffsAt(level).map(([buffId, rate, on]) => [buffId, rate, on, 0]),
      displayID: idx,
      // The first level came with the book.
      skillReturn: isReturned && level > 1 ? [[material, level * (level + 1) - 2]] : [],
    };
  }
}

// The role's own
add(
  1001,
  '流云剑',
  {
    skillType: SkillType.COMMON,
    motion: '',
    nextSkillId: chaseSkill,
    casterEffect: [[1001, 100]],
    targetEffect: [1],
    soundIds: '30,31,32;30,31,32',
    hurtSoundIds: [20],
    hitTime: [200],
    globalCd: 100,
  },
  {
    learnAt: 1,
    // Less than half of its motion: whoever strikes twice as fast is not held up by it.
    cooldownMs: 250,
    damage: [100, 5],
    text: '行云流水的剑招，造成{0}%攻击的伤害。',
  },
);
add(
  1002,
  '回风扫叶',
  {
    targetType: TargetType.AROUND_CASTER,
    rangeType: range.halfPlane,
    aoeMax: 6,
    priority: 3,
    motion: 'attack',
    casterEffect: [[1002, 0]],
    targetEffect: [1],
    soundIds: '41;41',
    hurtSoundIds: [20],
  },
  {
    learnAt: 8,
    cooldownMs: 4000,
    damage: [130, 10],
    text: '剑气扫过身前，对多名敌人造成{0}%攻击的伤害。',
  },
);
add(
  1003,
  '烈焰斩',
  {
    priority: 5,
    motion: 'skill',
    casterEffect: [[1003, 100]],
    targetEffect: [2],
    soundIds: '40;40',
    hurtSoundIds: [21],
    thumpTime: 1,
    vibrateTime: [1],
    uiEffect: 0,
  },
  {
    learnAt: 12,
    cooldownMs: 8000,
    damage: [260, 20],
    text: '聚火于刃，对单个敌人造成{0}%攻击的伤害。',
    buff: [buff.burn, 5000],
  },
);
add(
  1004,
  '贯日',
  {
    attackDistance: 2,
    targetType: TargetType.AROUND_CASTER,
    rangeType: range.line,
    effectRadius: [1, 2],
    aoeMax: 3,
    priority: 4,
    motion: 'attack',
    casterEffect: [[1004, 0]],
    targetEffect: [1],
    soundIds: '30;30',
    hurtSoundIds: [20],
  },
  {
    learnAt: 18,
    cooldownMs: 5000,
    damage: [160, 12],
    text: '一剑贯穿直线上的敌人，造成{0}%攻击的伤害。',
  },
);
// Momentum has to name buffOn.caster, or it would fall on the enemy by default. Its rate of 10,000
// makes it certain.
add(
  leapSkill,
  '踏风突进',
  {
    attackDistance: 5,
    priority: 6,
    motion: 'attack',
    casterEffect: [[1005, 0]],
    targetEffect: [2],
    soundIds: '41;41',
    hurtSoundIds: [21],
    vibrateTime: [1],
  },
  {
    learnAt: 25,
    cooldownMs: 12_000,
    damage: [120, 10],
    text: '沿直线突进至敌人身前，造成{0}%攻击的伤害。',
    buff: [buff.momentum, 10_000, buffOn.caster],
  },
);
add(
  1006,
  '惊雷破',
  {
    attackDistance: 6,
    targetType: TargetType.AROUND_TARGET,
    rangeType: range.square,
    effectRadius: [2],
    aoeMax: 5,
    priority: 7,
    motion: 'skill',
    hitTime: [-1],
    casterEffect: [[1006, 200]],
    targetEffect: [3],
    soundIds: '42;42',
    hurtSoundIds: [21],
  },
  {
    learnAt: 32,
    cooldownMs: 15_000,
    damage: [220, 18],
    text: '引雷落于敌群，造成{0}%攻击的伤害。',
    buff: [buff.stun, 2000],
  },
);
// damage stands for no blow here, as hitTime and hitRate are empty. It is the percent warded off
// that the text tells, shieldShareAt(1) at first and one point more per level.
add(
  1007,
  '护体罡气',
  {
    targetType: TargetType.SELF,
    priority: 9,
    motion: 'skill',
    hitTime: [],
    hitRate: [],
    casterEffect: [[1007, 0]],
    soundIds: '43;43',
  },
  {
    learnAt: 40,
    cooldownMs: 30_000,
    damage: [shieldShareAt(1), 1],
    text: '罡气护体，十秒内减伤{0}%。',
    // Each level asks for its own shield, so shieldId is called with levels 0 to 19, the ring
    // levels included.
    buffsAt: (level) => [[shieldId(level), 10_000, buffOn.caster]],
  },
);
// hitTime and hitRate pair up entry by entry. The rates sum to 10,000 so that the four blows
// together make the stated damage: 400 percent at level 1 splits into 80, 80, 80 and 160.
add(
  1009,
  '万剑归宗',
  {
    attackDistance: 4,
    targetType: TargetType.AROUND_CASTER,
    rangeType: range.square,
    effectRadius: [4],
    aoeMax: 12,
    priority: 10,
    motion: 'skill',
    hitTime: [300, 250, 250, 400],
    hitRate: [2000, 2000, 2000, 4000],
    casterEffect: [[1009, 0]],
    targetEffect: [2],
    soundIds: '44;44',
    hurtSoundIds: [21],
    vibrateTime: [4],
    uiEffect: 1009,
  },
  {
    learnAt: 50,
    cooldownMs: 45_000,
    damage: [400, 30],
    text: '万剑齐发，连击周围敌人四次，共造成{0}%攻击的伤害。',
    material: item.godSkillPage,
  },
);
// Passive, and named by 1001 as its nextSkillId. It borrows effect 1002 from the sweep, so
// changing that effect alters both. Being learnable, it too gets ring levels and the default
// attack gain.
add(
  chaseSkill,
  '追风剑',
  {
    launchType: passive,
    attackDistance: 2,
    priority: 0,
    motion: 'attack',
    casterEffect: [[1002, 0]],
    targetEffect: [2],
    soundIds: '41;41',
    hurtSoundIds: [21],
  },
  {
    learnAt: 28,
    cooldownMs: 1000,
    damage: [180, 15],
    text: '踏风突进后的下一剑，造成{0}%攻击的伤害。',
  },
);
// Without damage or buffs its worth is the property: 120 per level makes 1200 health at level 10
// and 2280 at level 19.
add(
  1011,
  '锻体诀',
  { launchType: passive, priority: 0 },
  { learnAt: 15, cooldownMs: 0, text: '常年锻体，生命永久提升。', property: [propId.health, 120] },
);
add(
  1012,
  '凝神诀',
  { launchType: passive, priority: 0 },
  {
    learnAt: 22,
    cooldownMs: 0,
    text: '心神专一，暴击等级永久提升。',
    property: [propId.criticalLevel, 5],
  },
);
// The healing share travels in damage: 33 percent at level 1 and 33 + 3 * 9 = 60 at level 10. Not
// being in learnableSkills, it ends there and adds no attack.
add(
  lotusSkill,
  '雪莲回春',
  { targetType: TargetType.SELF, launchType: passive, priority: 0, hitTime: [], hitRate: [] },
  {
    learnAt: 45,
    cooldownMs: 8000,
    text: '服下雪莲花瓣，即刻恢复{0}%生命。',
    material: item.lotusSeed,
    damage: [33, 3],
    // Every entry of lotusBuffs goes to the caster at once. Level 0 borrows the buffs of level 1,
    // so that no id falls back to firstId itself.
    buffsAt: (level) =>
      lotusBuffs.map(({ firstId }) => [firstId + Math.max(1, level), 10_000, buffOn.caster]),
  },
);
add(
  cloneSkill,
  '影分身',
  {
    skillType: SkillType.DIVIDED,
    targetType: TargetType.SELF,
    priority: 0,
    motion: 'skill',
    casterEffect: [
      [1050, 0],
      [1051, 100],
    ],
    hitTime: [],
    hitRate: [],
  },
  {
    learnAt: 18,
    cooldownMs: 60_000,
    text: '唤出分身并肩作战。',
    material: item.godSkillPage,
  },
);

/**
 * These numbers must follow the order of the names below, which are given 1101 + i; beastBuffs and
 * beastRules are looked up by the same number.
 */
export const beastSkill = { dragon: 1101, tiger: 1102, phoenix: 1103, tortoise: 1104 } as const;
/** What they leave behind, besides the blow. */
const beastBuffs: Readonly<Record<number, Lesson['buff']>> = {
  [beastSkill.dragon]: [buff.freeze, 200],
  [beastSkill.tiger]: [buff.shock, 10_000],
  [beastSkill.phoenix]: [buff.burn, 10_000],
};
/** How what accompanies the main effect moves: rules have an entry for each effect, and the first has none. */
const beastRules: Readonly<Record<number, Row<'skill'>>> = {
  // Winds its way ahead of the dragon's master.
  [beastSkill.dragon]: {
    frameRule: ';2,8,500',
    trackRule: ';900,0,0,-70,-80,70,-160,-70,-240,0,-320',
    trackGuiding: 1,
    trackDir: 1,
  },
  // Wings of fire whirl around its master.
  [beastSkill.phoenix]: { frameRule: ';4,7,800', rotationRule: ';600' },
  [beastSkill.tortoise]: { scaleRule: ';1.3' },
};
// Expands four names into skills that differ only in effects, buffs and rules. The tiger has no
// rules and the tortoise no buff: spreading undefined adds nothing, and an undefined buff gives an
// empty list.
['青龙吟', '白虎啸', '朱雀焚', '玄武镇'].forEach((name, i) => {
  const id = 1101 + i;
  // The main effect has the skill's number and the second one that plus ten, so 1102 needs effects
  // 1102 and 1112 in skillTables.
  add(
    id,
    name,
    {
      skillType: SkillType.GOD_BEAST,
      attackDistance: 6,
      targetType: TargetType.AROUND_TARGET,
      rangeType: range.square,
      effectRadius: [2],
      aoeMax: 6,
      priority: 8,
      motion: 'skill',
      casterEffect: [
        [id, 200],
        [id + 10, 300],
      ],
      targetEffect: [2],
      hitTime: [600],
      uiEffect: id,
      ...beastRules[id],
    },
    {
      learnAt: 58,
      cooldownMs: 20_000,
      damage: [200, 15],
      text: '神兽现身，造成{0}%攻击的伤害。',
      buff: beastBuffs[id],
      material: item.beastBlood,
    },
  );
});

/** Lent by a whole suit of runes. */
export const runeSkill = 1110;
// The text spells out 200 percent instead of using {0}, which holds because the damage gains
// nothing per level. Change both together.
add(
  runeSkill,
  '十二生肖阵',
  {
    attackDistance: 4,
    targetType: TargetType.AROUND_TARGET,
    rangeType: range.square,
    effectRadius: [2],
    aoeMax: 6,
    priority: 8,
    motion: 'skill',
    casterEffect: [[1007, 0]],
    targetEffect: [2],
    hitTime: [500],
    soundIds: '42;42',
    hurtSoundIds: [21],
  },
  { learnAt: 1, cooldownMs: 25_000, damage: [200, 0], text: '十二生肖齐现，造成200%攻击的伤害。' },
);

// Companions: the first and the last are what they bring along, the others they learn.
interface CompanionSkill {
  row: Row<'skill'>;
  lesson: Partial<Lesson>;
}
/**
 * Order carries meaning: it sets number, learning level, cooldown, damage and shape, so inserting
 * an entry changes those after it. Property [0, 0] marks the two plain attacks. 金汤 clears its
 * damage because it guards; its buff names no bearer and so goes to the targets, here the allies
 * around.
 */
const companionSkills: [name: string, property: [id: number, perLevel: number], more?: CompanionSkill][] = [
  ['破阵枪', [0, 0]],
  ['断岳', [propId.attackHigh, 30]],
  [
    '龙胆',
    [propId.health, 300],
    {
      row: { targetType: TargetType.WEAKEST_ALLY },
      lesson: { text: '战将疗伤，为生命最少的同伴恢复{0}%攻击的生命。' },
    },
  ],
  [
    '金汤',
    [propId.defenceHigh, 10],
    {
      row: { targetType: TargetType.ALLIES_AROUND, effectRadius: [4], aoeMax: 6 },
      lesson: {
        damage: [0, 0],
        text: `战将坚守，十秒内四周同伴受到的伤害降低${guardShare}%。`,
        buff: [buff.guard, 10_000],
      },
    },
  ],
  ['怒涛', [propId.attackHigh, 40]],
  [
    '燎原',
    [propId.health, 400],
    {
      row: { targetType: TargetType.AROUND_CASTER, rangeType: range.sector, effectRadius: [3] },
      lesson: { text: '战将横扫身前，造成{0}%攻击的伤害。' },
    },
  ],
  ['破军枪', [0, 0]],
];
// For i = 4 this gives skill 1205, learnt at 14 + 32 = 46, with a cooldown of 6000 + 8000 = 14000
// and 100 + 160 = 260 percent at first.
companionSkills.forEach(([name, property, more], i) => {
  // The second, fourth and sixth hit an area; the last two of these then replace the target type
  // through more.row, which is spread later.
  const area = i % 2 === 1;
  const isOwn = property[0] === 0;
  // The plain attacks pass undefined as property: [0, 0] would count as given and write a property
  // numbered 0 into each level from 1 on.
  add(
    1201 + i,
    name,
    {
      skillType: isOwn ? SkillType.COMMON : SkillType.ACTIVE,
      targetType: area ? TargetType.AROUND_TARGET : TargetType.LOCKED,
      rangeType: area ? range.square : range.single,
      effectRadius: [1],
      aoeMax: 4,
      attackDistance: 2,
      priority: isOwn ? 1 : i + 1,
      motion: 'attack',
      casterEffect: [[1, 0]],
      targetEffect: [1],
      ...more?.row,
    },
    {
      learnAt: 14 + i * 8,
      cooldownMs: isOwn ? 1000 : 6000 + i * 2000,
      damage: [100 + i * 40, 10],
      text: '战将绝技，造成{0}%攻击的伤害。',
      material: item.partnerFood,
      property: isOwn ? undefined : property,
      isReturned: true,
      ...more?.lesson,
    },
  );
});

// Monsters
export const monsterSkill = {
  strike: 2001,
  shot: 2002,
  stomp: 2003,
  storm: 2004,
  /** Goes on for a while. */
  whirl: 2005,
  /** Leaps at somebody and takes him along. */
  pounce: 2006,
  /** Only at its death. */
  lastBlow: 2007,
  /** Draws all blows on itself, and bears them. */
  roar: 2008,
  /** Each lord knows one of these besides. */
  drowse: 2009,
  gaze: 2010,
  frost: 2011,
  /** Nothing hurts it for a while. */
  ward: 2012,
} as const;
/** Strikes whoever stands next to the monster. */
const closeBy = {
  targetType: TargetType.AROUND_CASTER,
  rangeType: range.square,
  effectRadius: [2],
  attackDistance: 2,
  aoeMax: 8,
};
// Monster blows gain no percent per level, their second damage number being 0 throughout; only
// damageB still grows, by 20 a level.
add(
  monsterSkill.strike,
  '扑击',
  { skillType: SkillType.COMMON, motion: 'attack', targetEffect: [1], hitTime: [300] },
  { learnAt: 1, cooldownMs: 1500, damage: [100, 0], text: '近身扑击。' },
);
add(
  monsterSkill.shot,
  '飞射',
  {
    skillType: SkillType.COMMON,
    attackDistance: 5,
    motion: 'attack',
    casterEffect: [[4, 200]],
    targetEffect: [1],
    hitTime: [-1],
  },
  {
    learnAt: 1,
    cooldownMs: 1500,
    damage: [90, 0],
    text: '自远处射来，偶尔带毒。',
    buff: [buff.poison, 1000],
  },
);
add(
  monsterSkill.stomp,
  '震地',
  {
    ...closeBy,
    priority: 5,
    motion: 'attack',
    casterEffect: [[5, 0]],
    hitTime: [600],
    vibrateTime: [1],
  },
  {
    learnAt: 1,
    cooldownMs: 4000,
    damage: [180, 0],
    text: '重踏地面，震伤四周，或使人寸步难行。',
    buff: [buff.root, 2000],
  },
);
add(
  monsterSkill.storm,
  '狂潮',
  {
    targetType: TargetType.AROUND_TARGET,
    rangeType: range.square,
    effectRadius: [2],
    attackDistance: 6,
    aoeMax: 8,
    priority: 6,
    motion: 'attack',
    casterEffect: [[6, 0]],
    hitTime: [800],
  },
  {
    learnAt: 1,
    cooldownMs: 6000,
    damage: [220, 0],
    text: '席卷一方的力量，或使人一时施展不出技能。',
    buff: [buff.silence, 2000],
  },
);

add(
  monsterSkill.whirl,
  '旋风斩',
  {
    ...closeBy,
    priority: 4,
    motion: 'attack',
    casterEffect: [[6, 0]],
    hitTime: [100],
    isContinue: 1,
    continuePeriod: [500, 6],
  },
  { learnAt: 1, cooldownMs: 15_000, damage: [40, 0], text: '旋身不止，近者皆伤。' },
);
add(
  monsterSkill.pounce,
  '擒拿',
  { attackDistance: 6, priority: 4, motion: 'attack', targetEffect: [1], hitTime: [300] },
  { learnAt: 1, cooldownMs: 12_000, damage: [80, 0], text: '纵身扑来，将人拖走。' },
);
add(
  monsterSkill.lastBlow,
  '垂死一击',
  {
    ...closeBy,
    motion: 'attack',
    casterEffect: [[5, 0]],
    hitTime: [300],
  },
  { learnAt: 1, cooldownMs: 1000, damage: [150, 0], text: '死也要拖人下水。' },
);
add(
  monsterSkill.roar,
  '怒吼',
  {
    ...closeBy,
    priority: 4,
    motion: 'attack',
    casterEffect: [[6, 0]],
    hitTime: [300],
  },
  {
    learnAt: 1,
    cooldownMs: 18_000,
    damage: [40, 0],
    text: '怒吼震慑四周，引人来攻，自身清除减益，一时不受控制。',
    // buff holds just one entry, so three need buffsAt: the taunt reaches its targets half the
    // time, while cleansing and immunity surely go to the monster itself.
    buffsAt: () => [
      [buff.taunt, 5000, buffOn.target],
      [buff.cleanse, 10_000, buffOn.caster],
      [buff.immune, 10_000, buffOn.caster],
    ],
  },
);

add(
  monsterSkill.drowse,
  '迷魂香',
  { attackDistance: 5, priority: 3, motion: 'attack', targetEffect: [3], hitTime: [300] },
  {
    learnAt: 1,
    cooldownMs: 20_000,
    damage: [30, 0],
    text: '异香扑面，闻者昏睡。',
    buff: [buff.sleep, 10_000],
  },
);
add(
  monsterSkill.gaze,
  '石化凝视',
  { attackDistance: 5, priority: 3, motion: 'attack', targetEffect: [3], hitTime: [300] },
  {
    learnAt: 1,
    cooldownMs: 20_000,
    damage: [60, 0],
    text: '与之对视，身化顽石。',
    buff: [buff.petrify, 5000],
  },
);
// attackDistance 4 stands after closeBy to replace its 2; placed before, it would lose to the
// spread.
add(
  monsterSkill.frost,
  '寒霜吐息',
  { ...closeBy, attackDistance: 4, priority: 3, motion: 'attack', casterEffect: [[6, 0]], hitTime: [400] },
  {
    learnAt: 1,
    cooldownMs: 20_000,
    damage: [80, 0],
    text: '寒气逼人，步履维艰。',
    buffsAt: () => [
      [buff.chill, 10_000, buffOn.target],
      [buff.frostbite, 10_000, buffOn.target],
    ],
  },
);

// buffOn.caster is vital: left out, the buff would fall on the target and protect the monster's
// enemies.
add(
  monsterSkill.ward,
  '金刚护阵',
  { ...closeBy, attackDistance: 4, priority: 3, motion: 'attack', hitTime: [300] },
  {
    learnAt: 1,
    cooldownMs: 25_000,
    damage: [20, 0],
    text: '阵中金光护体，一时刀枪不入。',
    buff: [buff.untouchable, 10_000, buffOn.caster],
  },
);

/** Heights: 1 in front of the body, 2 at the feet, 4 on the ground, 5 and 6 with the actor. */
const effect = (idx: number, type: number, more: Row<'skillEffects'> = {}): Row<'skillEffects'> => ({
  idx,
  type,
  zorder: 1,
  speed: 12,
  effectOffset: [],
  ...more,
});

/**
 * Each effect number that casterEffect or targetEffect uses above needs its row here. Some rows
 * are shared: altering 6 changes storm, whirl, roar and frost together.
 */
export const skillTables: Tables = {
  skill,
  skillLvs,
  skillEffects: byId([
    effect(1, EffectType.ON_TARGET, { followSize: 1 }),
    effect(2, EffectType.ON_TARGET, { blendMode: 1, followSize: 1 }),
    effect(3, EffectType.ON_TARGET, { zorder: 2 }),
    effect(4, EffectType.FLYING, { direction: 2, speed: 10 }),
    effect(5, EffectType.ON_LAUNCHER, { zorder: 4 }),
    effect(6, EffectType.ON_LAUNCHER, { zorder: 2, blendMode: 1 }),
    effect(7, EffectType.LOOPING, { zorder: 6, followSize: 1 }),
    effect(8, EffectType.LOOPING, { zorder: 6, blendMode: 1 }),
    effect(9, EffectType.ON_TARGET),
    effect(1001, EffectType.ON_LAUNCHER, { direction: 1, zorder: 2 }),
    effect(1002, EffectType.ON_LAUNCHER, { direction: 1, zorder: 2, blendMode: 1 }),
    effect(1003, EffectType.ON_LAUNCHER, { direction: 1, zorder: 2, blendMode: 1 }),
    effect(1004, EffectType.FLYING, { direction: 2, speed: 14 }),
    effect(1005, EffectType.ON_LAUNCHER, { direction: 1, zorder: 5 }),
    effect(1006, EffectType.FLYING, { subType: 1, direction: 2, speed: 14 }),
    effect(1007, EffectType.ON_LAUNCHER, { zorder: 2, blendMode: 1 }),
    effect(1009, EffectType.ON_LAUNCHER, { zorder: 6 }),
    effect(1050, EffectType.ON_LAUNCHER),
    effect(1051, EffectType.ON_LAUNCHER, {
      subType: onBothSides,
      direction: 3,
      blendMode: 1,
      resDirection: 1,
    }),
    ...[1101, 1102, 1103, 1104].map((id) => effect(id, EffectType.ON_LAUNCHER, { zorder: 6 })),
    effect(1111, EffectType.ON_LAUNCHER, { zorder: 1, blendMode: 1 }),
    effect(1112, EffectType.FLYING, { subType: allAround, direction: 2, blendMode: 1 }),
    effect(1113, EffectType.ON_LAUNCHER, { zorder: 1, blendMode: 1 }),
    effect(1114, EffectType.ON_LAUNCHER, { zorder: 6, skeleton: 1, Playback: 1 }),
  ]),
};
