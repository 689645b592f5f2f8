export interface PropDef {
  /** Field of player records that holds the value. */
  name: string;
  displayName: string;
  /** Joins the two halves of a range. */
  group?: number;
}

export interface PropGroupDef {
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
  100010: { name: 'hp', displayName: '生命值' },
  100020: { name: 'mp', displayName: '魔法值' },
  100030: { name: 'energy', displayName: '怒气值' },
  100040: { name: 'attackmin', displayName: '攻击下限', group: 1 },
  100050: { name: 'attackmax', displayName: '攻击上限', group: 1 },
  100060: { name: 'defencemin', displayName: '防御下限', group: 2 },
  100070: { name: 'defencemax', displayName: '防御上限', group: 2 },
  100080: { name: 'accuracy', displayName: '准确' },
  100090: { name: 'agility', displayName: '敏捷' },
  100100: { name: 'lucky', displayName: '幸运' },
  100110: { name: 'attack_speed', displayName: '攻击速度' },
  100120: { name: 'speed', displayName: '移动速度' },
  100130: { name: 'holy', displayName: '神圣' },
  100140: { name: 'nature', displayName: '自然' },
  100150: { name: 'shadow', displayName: '暗影' },
  100160: { name: 'critlv', displayName: '暴击等级' },
  100170: { name: 'toughness', displayName: '韧性等级' },
  100180: { name: 'crit', displayName: '暴击伤害' },
  100190: { name: 'toughness', displayName: '暴击抵抗' },
  100200: { name: 'hurtadd', displayName: '伤害增加' },
  100210: { name: 'hurtsub', displayName: '伤害减少' },
  100220: { name: 'ignore_defence', displayName: '忽视防御' },
  100230: { name: 'damage_rebound', displayName: '伤害反弹' },
  100240: { name: 'hp_add', displayName: '体力增加' },
  100250: { name: 'killed_drop', displayName: '爆率降低' },
  100260: { name: 'suck_blood', displayName: '吸血' },
  100270: { name: 'hpadd', displayName: '生命加成' },
  100280: { name: 'attackadd', displayName: '攻击加成' },
  100290: { name: 'defenceadd', displayName: '防御加成' },
  100300: { name: 'magicdefadd', displayName: '魔防加成' },
  100310: { name: 'energyrecoveryadd', displayName: '怒气恢复' },
  100320: { name: 'monsterdropadd', displayName: '怪物暴率' },
  100330: { name: 'bp_regulate_add', displayName: '控制增强' },
  100340: { name: 'bp_regulate_sub', displayName: '控制抵抗' },
  100350: { name: 'damage_add_monster', displayName: '对怪增伤' },
  100360: { name: 'damage_sub_monster', displayName: '对怪减伤' },
  100370: { name: 'damage_add_user', displayName: '对人增伤' },
  100380: { name: 'damage_sub_user', displayName: '对人减伤' },
  100390: { name: 'damage_add_partner', displayName: '对战将增伤' },
  100400: { name: 'damage_sub_partner', displayName: '对战将减伤' },
  100410: { name: 'hprecovery', displayName: '生命恢复' },
  100420: { name: 'mprecovery', displayName: '魔法恢复' },
  100430: { name: 'block_level', displayName: '格挡' },
  100440: { name: 'dis_block_level', displayName: '破击' },
  100450: { name: 'bp_exp_add', displayName: '经验倍率' },
  100460: { name: 'kill_monster_exp_add', displayName: '杀怪经验' },
  100470: { name: 'kill_hp_add', displayName: '击杀回血' },
  100480: { name: 'kill_mp_add', displayName: '击杀回蓝' },
  100490: { name: 'cut_damage', displayName: '切割' },
  100500: { name: 'wildexpadd', displayName: '打怪经验加成' },
  100510: { name: 'kingpower', displayName: '神力' },
  100520: { name: 'cutex', displayName: '切割加成' },
  100530: { name: 'critrate', displayName: '暴击率' },
};

export const PropGroup = {
  ATTACK: 1,
  DEFENCE: 2,
} as const;

export const propGroupDefs: Readonly<Record<number, PropGroupDef>> = {
  1: { props: [100040, 100050], displayName: '攻击' },
  2: { props: [100060, 100070], displayName: '防御' },
};

/** Health, lowest attack and lowest defence, for another player's details. */
export const BASE_PROP_IDS: readonly number[] = [100010, 100040, 100060];

/** Further values of another player's details. */
export const EXTRA_PROP_IDS: readonly number[] = [1, 22, 5, 4, 16, 18, 20];

/** Divisor of rates among the properties. */
export const PER_MILLE = 1000;
