/*
 * Describes the properties of a character by number: which field of a player record holds each one
 * and under what name it is shown. Code goes from an id to its row in propDefs, and from the row's
 * group, if it has one, to propGroupDefs, which names both ends of a range together. The fighting
 * properties take their keys from propId, while level, currencies and the like are written as
 * plain numbers. The two lists at the end pick values for another player's details, and they hold
 * ids, not field names.
 */
import { propId } from './propId';
/**
 * A row without `group` stands alone. Several ids may name the same field: toughness and
 * criticalResistance both have `toughness`, so a search by name cannot tell them apart.
 */
export interface PropDef {
  /** Field of player records that holds the value. */
  name: string;
  /**
   * Some names, such as that of guildSalary, end in a space, so an exact comparison must include
   * it.
   */
  displayName: string;
  /** Joins the two halves of a range. */
  group?: number;
}

/**
 * A range such as attack, kept as two properties but given one name. With attackmin 10 and
 * attackmax 20, the pair is found through group 1 and goes under the single name 攻击.
 */
export interface PropGroupDef {
  /**
   * Ids, not values: the lower bound first, then the upper. Swapping them would turn the range
   * round for whoever reads by position.
   */
  props: readonly [min: number, max: number];
  displayName: string;
}

/** Properties and currencies by id. The five ids after a fighting property are its base and modifiers. */
export const propDefs: Readonly<Record<number, PropDef>> = {
  1: { name: 'level', displayName: '等级' },
  2: { name: 'soarLevel', displayName: '飞升等级' },
  4: { name: 'sex', displayName: '性别' },
  5: { name: 'kingdom', displayName: '国家' },
  6: { name: 'balance', displayName: '余额' },
  16: { name: 'gold', displayName: '金币' },
  17: { name: 'diamond', displayName: '绑元' },
  18: { name: 'exp', displayName: '经验' },
  20: { name: 'vipLevel', displayName: 'VIP' },
  22: { name: 'mi', displayName: '元宝' },
  37: { name: 'guildSalary', displayName: '个人贡献 ' },
  39: { name: 'heroExps', displayName: '副将经验池' },
  45: { name: 'mPoint', displayName: '军功 ' },
  70: { name: 'dragonCoin', displayName: 'Corvask龙币' },
  1000: { name: 'combat', displayName: '战斗力' },
  [propId.health]: { name: 'hp', displayName: '生命值' },
  [propId.mana]: { name: 'mp', displayName: '魔法值' },
  [propId.energy]: { name: 'energy', displayName: '怒气值' },
  [propId.attackLow]: { name: 'attackmin', displayName: '攻击下限', group: 1 },
  [propId.attackHigh]: { name: 'attackmax', displayName: '攻击上限', group: 1 },
  [propId.defenceLow]: { name: 'defencemin', displayName: '防御下限', group: 2 },
  [propId.defenceHigh]: { name: 'defencemax', displayName: '防御上限', group: 2 },
  [propId.accuracy]: { name: 'accuracy', displayName: '准确' },
  [propId.agility]: { name: 'agility', displayName: '敏捷' },
  [propId.luck]: { name: 'lucky', displayName: '幸运' },
  [propId.attackSpeed]: { name: 'attack_speed', displayName: '攻击速度' },
  [propId.speed]: { name: 'speed', displayName: '移动速度' },
  [propId.holy]: { name: 'holy', displayName: '神圣' },
  [propId.nature]: { name: 'nature', displayName: '自然' },
  [propId.shadow]: { name: 'shadow', displayName: '暗影' },
  [propId.criticalLevel]: { name: 'critlv', displayName: '暴击等级' },
  [propId.toughness]: { name: 'toughness', displayName: '韧性等级' },
  [propId.criticalDamage]: { name: 'crit', displayName: '暴击伤害' },
  [propId.criticalResistance]: { name: 'toughness', displayName: '暴击抵抗' },
  [propId.damageIncrease]: { name: 'hurtadd', displayName: '伤害增加' },
  [propId.damageReduction]: { name: 'hurtsub', displayName: '伤害减少' },
  [propId.ignoredDefence]: { name: 'ignore_defence', displayName: '忽视防御' },
  [propId.reflection]: { name: 'damage_rebound', displayName: '伤害反弹' },
  [propId.vigour]: { name: 'hp_add', displayName: '体力增加' },
  [propId.dropReduction]: { name: 'killed_drop', displayName: '爆率降低' },
  [propId.lifeSteal]: { name: 'suck_blood', displayName: '吸血' },
  [propId.healthShare]: { name: 'hpadd', displayName: '生命加成' },
  [propId.attackShare]: { name: 'attackadd', displayName: '攻击加成' },
  [propId.defenceShare]: { name: 'defenceadd', displayName: '防御加成' },
  [propId.magicDefenceShare]: { name: 'magicdefadd', displayName: '魔防加成' },
  [propId.energyRecovery]: { name: 'energyrecoveryadd', displayName: '怒气恢复' },
  [propId.monsterDrops]: { name: 'monsterdropadd', displayName: '怪物暴率' },
  [propId.control]: { name: 'bp_regulate_add', displayName: '控制增强' },
  [propId.controlResistance]: { name: 'bp_regulate_sub', displayName: '控制抵抗' },
  [propId.damageToMonsters]: { name: 'damage_add_monster', displayName: '对怪增伤' },
  [propId.damageFromMonsters]: { name: 'damage_sub_monster', displayName: '对怪减伤' },
  [propId.damageToPlayers]: { name: 'damage_add_user', displayName: '对人增伤' },
  [propId.damageFromPlayers]: { name: 'damage_sub_user', displayName: '对人减伤' },
  [propId.damageToPartners]: { name: 'damage_add_partner', displayName: '对战将增伤' },
  [propId.damageFromPartners]: { name: 'damage_sub_partner', displayName: '对战将减伤' },
  [propId.healthRecovery]: { name: 'hprecovery', displayName: '生命恢复' },
  [propId.manaRecovery]: { name: 'mprecovery', displayName: '魔法恢复' },
  [propId.block]: { name: 'block_level', displayName: '格挡' },
  [propId.blockBreaking]: { name: 'dis_block_level', displayName: '破击' },
  [propId.experience]: { name: 'bp_exp_add', displayName: '经验倍率' },
  [propId.killExperience]: { name: 'kill_monster_exp_add', displayName: '杀怪经验' },
  [propId.healthPerKill]: { name: 'kill_hp_add', displayName: '击杀回血' },
  [propId.manaPerKill]: { name: 'kill_mp_add', displayName: '击杀回蓝' },
  [propId.cutting]: { name: 'cut_damage', displayName: '切割' },
  [propId.fieldExperience]: { name: 'wildexpadd', displayName: '打怪经验加成' },
  [propId.divinePower]: { name: 'kingpower', displayName: '神力' },
  [propId.cuttingShare]: { name: 'cutex', displayName: '切割加成' },
  [propId.criticalRate]: { name: 'critrate', displayName: '暴击率' },
};

/**
 * The numbers must match both `group` in propDefs and the keys of propGroupDefs; a new range needs
 * all three.
 */
export const PropGroup = {
  ATTACK: 1,
  DEFENCE: 2,
} as const;

/**
 * Leads back from a group to its two rows. For attackHigh, group 1 gives the ids attackLow and
 * attackHigh, whose rows name the fields attackmin and attackmax. Every `group` used in propDefs
 * needs a row here, or the lookup gives undefined.
 */
export const propGroupDefs: Readonly<Record<number, PropGroupDef>> = {
  1: { props: [propId.attackLow, propId.attackHigh], displayName: '攻击' },
  2: { props: [propId.defenceLow, propId.defenceHigh], displayName: '防御' },
};

/** Health, lowest attack and lowest defence, for another player's details. */
export const BASE_PROP_IDS: readonly number[] = [propId.health, propId.attackLow, propId.defenceLow];

/** Further values of another player's details. */
export const EXTRA_PROP_IDS: readonly number[] = [1, 22, 5, 4, 16, 18, 20];

/** Divisor of rates among the properties. */
export const PER_MILLE = 1000;
