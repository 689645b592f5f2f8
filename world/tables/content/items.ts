/*
 * Collects the general items of the game: currencies, potions, tickets, materials, gems, runes,
 * curios and packets. Calls of `add` fill `rows` while the module loads, and `itemTables` copies
 * them at the end, so an item added after that point would be lost. Gems and level gifts are first
 * built as lists, because further tables besides `items` are made from them. The lists and id
 * functions exported along the way are the common source for other content, such as runes and
 * lotus food.
 */
import { equipGradeNames } from '../../../src/shell/constants/equipment';
import { BagTag, ItemType, ItemUse, usable } from '../../../src/shell/constants/itemKinds';
import { propId } from '../../../src/shell/constants/propId';
import { item } from '../itemIds';
import { byId, type ItemStack, type Row, rowsFrom, type Tables } from '../rows';
import { giftBoxes } from './boxes';
import { equipmentId, stageNames } from './equipment';
import { type Extra, good } from './goods';
import { certainLoot } from './loots';
import { remedyOf } from './regions';

/**
 * Keyed by item id, and filled only through `add`.
 */
const rows: Record<number, Row<'items'>> = {};

/**
 * A second call with the same id replaces the first without any error, so ids that are computed
 * below must not run into those of `item`.
 */
function add(idx: number, name: string, color: number, note: string, extra: Extra = {}): void {
  rows[idx] = good(idx, name, color, note, extra);
}

/**
 * Shared by several calls, so it must not be changed after it has been passed on.
 */
const currency: Extra = { type: 2, bagTag: BagTag.none };
add(item.balance, '余额', 5, '钱包里的现金，可用来购买礼包。', currency);
add(item.gold, '金币', 2, '通行云岚洲的钱币，铸着栖霞城的晚霞。', currency);
add(item.boundIngot, '绑元', 4, '只能自己花的元宝，消费时优先使用。', currency);
add(item.experience, '经验', 3, '走过的路都算数，积累足够便可升级。', currency);
add(item.ingot, '元宝', 5, '珍贵的货币，商城中可换取各类宝物。', currency);
add(item.exchangePoint, '兑换点', 4, '开服兑换活动中使用的点数。', { bagTag: BagTag.none });
add(item.soulFragment, '灵魂碎片', 4, '百炼塔中凝结的残魂，集齐后可合成元魂。', {
  count: 99_999,
});
add(item.dragonCoin, '龙币', 5, 'Corvask攻防的战功钱，兑换处常年收购。', currency);
add(item.gemDust, '晶石粉末', 3, '提炼晶石所得，用来提升孔位等级。', {
  usefor: [ItemUse.gem],
});
add(item.guildContribution, '行会贡献', 4, '为行会出力的凭证，可在行会商店与技能堂使用。', {
  bagTag: BagTag.none,
  usefor: [ItemUse.guild],
});

// Potions come in three sizes, one for every twenty levels; then a snow lotus heals. Like the stones they are used from the quick bar:
// what can be used in the bag shows a red point there.
const sizes = ['小', '中', '大'];
// Levels are 1, 21 and 41, health is 400, 1200 and 3600, and mana is a quarter of that. The ids
// count up from the small potion, so the two ids after each first one belong to this loop.
sizes.forEach((size, i) => {
  const level = i * 20 + 1;
  const amount = 400 * 3 ** i;
  const sold: Extra = {
    level,
    count: 99,
    sellGet: [[item.gold, 10 * (i + 1)]],
    canSell: 1,
  };
  // The amount appears in the text and in the parameters from one variable, so the two cannot
  // drift apart. The mark for the lotus goes with `lotusFood`, which lists the same three ids.
  add(
    item.smallHealthPotion + i,
    `${size}还丹`,
    i + 1,
    `服用后恢复${amount}点生命。有雪莲疗伤后，可用来喂它。`,
    {
      ...sold,
      type: ItemType.healthPotion,
      usefor: [ItemUse.lotus],
      useTypePrams: [propId.health, amount, 3000],
    },
  );
  add(item.smallManaPotion + i, `${size}灵露`, i + 1, `饮下后恢复${amount / 4}点魔法。`, {
    ...sold,
    type: ItemType.manaPotion,
    useTypePrams: [propId.mana, amount / 4, 3000],
  });
});

add(item.jumpStone, '随机传送石', 2, '捏碎后，随机出现在当前地图的某处。', {
  count: 99,
});
add(item.returnStone, '回城石', 2, '心念一动，便回到栖霞城。', {
  count: 99,
});
add(item.blessingOil, '祝福油', 4, '涂抹武器，有机会提升幸运。', {
  type: ItemType.blessingOil,
  useType: usable,
});
// `as const` keeps each entry a tuple, so that id, place and colour have their own types when they
// are taken apart. All three tickets share one item type and are told apart by id.
for (const [id, place, color] of [
  [item.partyTicket, '秘境', 4],
  [item.tombTicket, '古墓', 5],
  [item.palaceTicket, '天宫', 6],
] as const) {
  add(id, `${place}门票`, color, `凭此票可与同伴进入${place}。`, {
    type: ItemType.partyTicket,
    useType: usable,
    count: 99,
  });
}
add(item.escortToken, '押镖令', 4, '镖局认令不认人，凭它便能派出镖车。', {
  count: 99,
});
add(item.speaker, '传音螺', 3, '一声传遍八方。', { count: 99 });

/**
 * Materials differ only in text, colour and use; what they have in common is set in the loop that
 * adds them. The use may be missing, a single one or several.
 */
const materials: [id: number, name: string, color: number, note: string, usefor?: number | number[]][] = [
  [item.refineStone, '精炼石', 2, '精炼装备部位所需。', ItemUse.refining],
  [item.breakStone, '破境石', 4, '精炼突破时所需。', ItemUse.refining],
  [item.starStone, '星辰石', 4, '为装备部位升星所需。', ItemUse.star],
  [item.washStone, '洗练石', 3, '重新洗练装备的附加属性。', ItemUse.washing],
  [item.infusionStone, '注灵石', 4, '将灵力注入装备。'],
  [item.skillPage, '技能残页', 3, '研习剑诀，提升技能等级。', ItemUse.skill],
  [item.godSkillPage, '神通残页', 5, '参悟高阶神通所需。', ItemUse.skill],
  [
    item.ringDust,
    '戒尘',
    4,
    '提升特戒等级、强化法宝所需。',
    [ItemUse.ring, ItemUse.ringLevel, ItemUse.curiosity],
  ],
  [item.ringCore, '戒心', 5, '特戒进阶所需。', ItemUse.ring],
  [item.realmPill, '凝气丹', 3, '提升境界所需。', ItemUse.realm],
  [item.realmBreakPill, '破障丹', 5, '突破境界所需。', ItemUse.realm],
  [item.reincarnationPill, '轮回丹', 5, '转生所需，城中轮回使·净尘引渡今生。'],
  [item.partnerFood, '将星令', 3, '战将升星所需。', [ItemUse.partner, ItemUse.partnerSkill]],
  [item.partnerSoul, '将魂', 5, '战将进阶所需。', ItemUse.partner],
  [item.petFood, '灵果', 3, '宠物爱吃的果子，升星所需。', ItemUse.pet],
  [item.shieldShard, '魂盾碎片', 4, '提升魂盾所需。', ItemUse.shield],
  [item.wingFeather, '战轮碎片', 4, '提升战轮所需。', ItemUse.wing],
  [item.medalShard, '玉佩碎片', 4, '提升玉佩所需。', ItemUse.medal],
  [item.bloodStone, '战鼓碎片', 4, '提升战鼓所需。', ItemUse.drum],
  [item.lotusSeed, '雪莲子', 4, '滋养雪莲所需。', ItemUse.lotus],
  [item.titleToken, '名望令', 4, '提升称号所需。', ItemUse.title],
  [item.fashionCloth, '云锦', 4, '裁制与强化时装所需。', ItemUse.fashion],
  [item.formationFlag, '阵旗', 4, '布阵与升阵所需。', ItemUse.formation],
  [item.trigramSand, '八卦砂', 3, '强化八卦部位所需。', ItemUse.trigram],
  [item.beastBlood, '神兽精血', 5, '唤醒四象神兽所需。', ItemUse.godBeast],
  [item.lineageBlood, '血脉精华', 4, '点亮血脉星辰所需。', ItemUse.bloodline],
  [item.legendIron, '传世玄铁', 5, '锻造与升级传世装备所需。', [ItemUse.legend, ItemUse.inheritance]],
  [item.travelToken, '游历令', 4, '重新开始一轮八卦游历所需，走完全程可得。'],
  [item.ancientShard, '上古残片', 4, '献给上古之石，换取古老的馈赠。'],
  [item.bagExpansion, '扩容符', 4, '使用后永久增加背包格子。', ItemUse.bag],
  [item.summonToken, '幸运神符', 5, '神兵宝库寻宝，或请法宝降临，每次一枚。', ItemUse.summon],
  [item.curiosityScore, '寻宝积分', 3, '每次寻宝所得，可在积分商城兑换。'],
  [item.treasureKey, '开服宝匙', 4, '打开开服宝箱所需。', ItemUse.serverTreasure],
  [item.summonPoint, '降临积分', 3, '法宝降临时所得，可兑换奇珍。'],
];
/** Grown for the snow lotus, and the experience that each gives it. */
export const pills = ['培元丹', '聚气丹', '洗髓丹', '凝神丹', '玉露丹', '九转丹', '造化丹'].map(
  (name, i) => ({
    id: item.firstPill + i,
    name,
    experience: 5 * 2 ** i,
  }),
);
/** All that it takes in: potions are left over when it heals. */
export const lotusFood = [
  ...pills,
  ...sizes.map((_, i) => ({ id: item.smallHealthPotion + i, experience: i + 1 })),
];
// Pills join the materials here, so this loop has to run before the one that adds them.
for (const [i, { id, name, experience }] of pills.entries()) {
  // Two pills share a colour: the seven get 2, 2, 3, 3, 4, 4 and 5. The cap of 6 would matter from
  // the ninth on, with a tenth still at 6.
  const color = Math.min(6, 2 + Math.floor(i / 2));
  materials.push([id, name, color, `喂给雪莲，增加${experience}点丹药经验。`, ItemUse.lotus]);
}
for (const [id, name, color, note, usefor] of materials) {
  // The wrapping and flattening turns the three forms of `usefor` into one list: nothing becomes
  // an empty list, a single use a list of one, and a list stays as it is.
  add(id, name, color, note, { count: 999, usefor: [usefor ?? []].flat(), canSell: 0 });
}

add(item.cloneScroll, '影分身卷轴', 5, '拾得此卷，可悟影分身之术。', {
  type: ItemType.scroll,
});

// Gems: six kinds in four grades, each with a colour of its own.
export const gemKinds: readonly { name: string; properties: Record<number, number> }[] = [
  { name: '赤焰晶石', properties: { [propId.attackLow]: 6, [propId.attackHigh]: 12 } },
  { name: '玄水晶石', properties: { [propId.defenceLow]: 2, [propId.defenceHigh]: 4 } },
  { name: '青木晶石', properties: { [propId.health]: 90 } },
  { name: '紫雷晶石', properties: { [propId.criticalLevel]: 3 } },
  { name: '金芒晶石', properties: { [propId.accuracy]: 2 } },
  { name: '月华晶石', properties: { [propId.toughness]: 3 } },
];
/**
 * `color` also picks the grade name from `equipGradeNames`. `strength` multiplies the base values
 * of the kind, so a gem with 90 health gives 90, 450, 1350 and 4050 through the grades.
 */
const gemGrades = [
  { color: 1, strength: 1, dust: 5 },
  { color: 3, strength: 5, dust: 20 },
  { color: 4, strength: 15, dust: 80 },
  { color: 6, strength: 45, dust: 300 },
];
/**
 * Both the bonus rows and the slot costs run up to this level, so they end together.
 */
export const topSlotLevel = 20;
/**
 * Kind 2 in grade 3 gives 5203. `kind` and `grade` count from 1, while the lists are indexed from
 * 0.
 */
export const gemId = (kind: number, grade: number): number => 5000 + kind * 100 + grade;
/**
 * Rounds up, and never gives less than `least`. With the default of 1 no property that is listed
 * can vanish.
 */
const scaled = (
  properties: Readonly<Record<number, number>>,
  factor: number,
  least = 1,
): Record<number, number> =>
  Object.fromEntries(
    Object.entries(properties).map(([id, amount]) => [id, Math.max(least, Math.ceil(amount * factor))]),
  );
/**
 * Each gem carries both its item data and its table data, so that the item rows and the three gem
 * tables agree on ids and values.
 */
const gemStones = gemKinds.flatMap(({ name, properties }, i) =>
  gemGrades.map(({ color, strength, dust }, g) => ({
    id: gemId(i + 1, g + 1),
    name: `${equipGradeNames[color]}${name}`,
    group: i + 1,
    grade: g + 1,
    color,
    dust,
    properties: scaled(properties, strength),
  })),
);
// Gems are kept out of the bag tabs by their tag, like the currencies.
for (const { id, name, color } of gemStones) {
  add(id, name, color, '镶嵌在装备部位上，随部位生效。', {
    bagTag: BagTag.none,
    type: ItemType.gem,
    usefor: [ItemUse.gem],
  });
}

// Zodiac runes: twelve signs in five grades.
export const zodiacSigns = [
  '子鼠',
  '丑牛',
  '寅虎',
  '卯兔',
  '辰龙',
  '巳蛇',
  '午马',
  '未羊',
  '申猴',
  '酉鸡',
  '戌狗',
  '亥猪',
];
export const zodiacGrades = ['凡', '灵', '玄', '地', '天'];
/**
 * Sign 3 in grade 2 gives 12_000_302. Both numbers count from 1.
 */
export const zodiacId = (sign: number, grade: number): number => 12_000_000 + sign * 100 + grade;
zodiacSigns.forEach((sign, i) => {
  zodiacGrades.forEach((grade, g) => {
    // The required level rises by 20 with each grade, from 1 to 81, and has to match `levelNeed`
    // in the rune table, which is computed there on its own.
    add(zodiacId(i + 1, g + 1), `${grade}品${sign}符`, g + 2, '佩戴集齐，可得生肖之力。', {
      type: ItemType.zodiacRune,
      bagTag: BagTag.zodiac,
      level: g * 20 + 1,
      canSell: 1,
      sellGet: [[item.gold, 2000 * (g + 1)]],
    });
  });
});

const curios = ['前朝玉玺残角', '断弦古琴', '无字天书', '鎏金香炉', '鲛人泪'];
// Ids count up from `firstCurio`. The ancient stone takes five of them by the same counting, so
// its list has to change along with this one. The price doubles each time, from 5000 to 80_000
// gold.
curios.forEach((name, i) => {
  add(item.firstCurio + i, name, i + 2, '古玩，识货的商人愿出高价。', {
    type: ItemType.curio,
    count: 99,
    // The tear shimmers.
    isAction: i === curios.length - 1 ? 1 : 0,
    canSell: 1,
    sellGet: [[item.gold, 5000 * 2 ** i]],
  });
});

// Its content is not given here but in `itemTables`, as a gift and a loot row under the same id.
add(item.redPacket, '开服红包', 5, '里面有一份固定的心意。', {
  type: ItemType.fixedRedPacket,
  useType: usable,
});
add(item.surprisePacket, '惊喜红包', 5, '打开之前，谁也不知道有多少。', {
  type: ItemType.randomRedPacket,
  useType: usable,
});

/** A red packet fills the wallet; what lies in the other kind is seen when it is open. */
const packetCents = 888;

/** One every ten levels, each with the weapon and clothes of the stage to come. */
export const levelGiftId = (stage: number): number => 4000 + stage;
/**
 * `giftBoxes` returns item, gift and loot rows together; all three parts must be merged into
 * `itemTables`, or a box would lack its content.
 */
const levelGifts = giftBoxes(
  stageNames.map((name, i) => {
    const stage = i + 1;
    // The story gives it to those who have done with the stage before.
    const level = Math.max(1, i * 10);
    // Stage 1 opens at level 1, stage 2 at level 10 and stage 3 at level 20. Contents grow with
    // the stage: stage 3 holds 15_000 gold and 30 refining stones.
    return {
      id: levelGiftId(stage),
      name: `${name}行囊`,
      color: Math.min(6, 2 + Math.ceil(stage / 2)),
      note: `达到${level}级可打开，内有${name}装备与盘缠。`,
      level,
      contents: [
        [equipmentId(1, stage, 3), 1],
        [equipmentId(3, stage, 3), 1],
        [item.gold, 5000 * stage],
        [item.refineStone, 10 * stage],
        [remedyOf(stage), 20],
      ],
    };
  }),
);

/**
 * The red packet's gift row names its loot row by the packet's own id, and both take their amount
 * from `packetCents`. In `GemStoneLvs` the bonus is a tenth of the gem per slot level, but at
 * least the level itself: a gem with 90 health adds 45 at level 5, and one with 2 accuracy adds 5
 * instead of 1. The id joins both numbers, so gem 5101 at level 20 is 51_010_020. The top slot
 * level costs nothing, as no level follows it.
 */
export const itemTables: Tables = {
  items: { ...rows, ...levelGifts.items },
  gifts: {
    ...levelGifts.gifts,
    [item.redPacket]: {
      id: item.redPacket,
      lootId: [item.redPacket],
      basicAwards: [[item.balance, packetCents]],
    },
  },
  loots: { ...levelGifts.loots, ...byId(certainLoot(item.redPacket, [[item.balance, packetCents]])) },
  gems: byId(gemStones.map(({ id, group, grade }) => ({ idx: id, gemType: group, gemLvl: grade }))),
  GemStones: Object.fromEntries(
    gemStones.map(({ id, group, properties, dust }) => [
      id,
      { itemId: id, group, property: properties, reward: [[item.gemDust, dust] as ItemStack] },
    ]),
  ),
  // What a slot adds to the gem that it holds: with each level more, however small the gem.
  GemStoneLvs: byId(
    gemStones.flatMap(({ id, properties }) =>
      Array.from({ length: topSlotLevel }, (_, l) => ({
        id: 10_000 * id + l + 1,
        property: scaled(properties, (l + 1) / 10, l + 1),
      })),
    ),
  ),
  GemStoneSlots: rowsFrom(1, topSlotLevel, (level) => ({
    level,
    consume: level < topSlotLevel ? [[item.gemDust, 10 * level]] : [],
  })),
};
