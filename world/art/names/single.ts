/*
 * Builds a record from full picture path to ready drawing. Small helpers fix a painter and its
 * size, while family, numbered and written turn lists of names or ranges of numbers into many
 * entries at once. Each group mixes such pieces with entries written out by hand, and the last
 * record merges the groups. All of it is computed once while the module loads, so helpers and
 * lists must stand above the groups that use them.
 */
import type { IconOptions } from '../paint/icons';
import type { Drawing } from '../paint/index';
import type { LetteringOptions } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { lettering } from './captions';
import { eveningGlow, jadeMorning, moonlitNight, scenes } from './scenes';
import { emblemOf, iconOf } from './tables';
import { qualityMaterials, thingOf } from './things';
import { textOf } from './words';

/** Pictures that are one of a kind, with their natural sizes. */

type Size = readonly [width: number, height: number];
type Named = Record<string, Drawing>;

const at = ([width, height]: Size) => ({ width, height });
/**
 * The rest is spread last, so a caller's option would win over the symbol and material given
 * before it.
 */
const icon = (
  symbol: string,
  material: MaterialName,
  size: number,
  rest: Partial<IconOptions> = {},
): Drawing => ({
  painter: 'icon',
  width: size,
  height: size,
  options: { symbol, material, ...rest },
});
/**
 * Bars without a ground; the backing bar is written out in the fight group because it needs the
 * ground option.
 */
const health = (color: string, size: Size): Drawing => ({
  painter: 'health',
  ...at(size),
  options: { color },
});
const seal = (text: string, color: string): Drawing => ({
  painter: 'tag',
  width: 32,
  height: 32,
  options: { text, color, shape: 'seal' },
});
const pill = (text: string, color: string, size: Size): Drawing => ({
  painter: 'tag',
  ...at(size),
  options: { text, color, shape: 'pill' },
});
/**
 * Leaves the shape out, unlike the seal and the pill, so the painter's own default applies.
 */
const flag = (text: string, color: string, size: Size = [52, 26]): Drawing => ({
  painter: 'tag',
  ...at(size),
  options: { text, color },
});
const inset = (width: number, height: number): Drawing => ({ painter: 'inset', width, height });
const tab = (width: number, height: number, selected = false): Drawing => ({
  painter: 'tab',
  width,
  height,
  options: { selected },
});

/** The same drawing under several names, told apart by their order. */
const family = <T>(names: string, values: readonly T[], draw: (value: T, index: number) => Drawing): Named =>
  Object.fromEntries(names.split(' ').map((name, i) => [`${name}.png`, draw(values[i]!, i)]));

/**
 * Calls both functions with the same number, which starts at from: count 3 from 1 gives 1, 2 and
 * 3. The extension is added here, so names are passed without it.
 */
const numbered = (
  count: number,
  name: (n: number) => string,
  draw: (n: number) => Drawing,
  from = 0,
): Named =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`${name(i + from)}.png`, draw(i + from)]));

const medals: readonly MaterialName[] = ['gold', 'silver', 'bronze'];
/**
 * Place 1 reads index 0 and gets gold, 3 gets bronze; a place past the list falls back to iron.
 */
const rank = (place: number, size: number): Drawing => ({
  painter: 'rank',
  width: size,
  height: size,
  options: { place: String(place), material: medals[place - 1] ?? 'iron' },
});

/**
 * Makes one lettering per name, with names parted by single spaces and given without folder or
 * extension. Width follows from the text: two characters at height 128 need 128 * (0.86 * 2 + 0.4)
 * = 271.36, rounded up to 272.
 */
const written = (
  folder: string,
  names: string,
  height: number,
  look: Partial<LetteringOptions> = {},
): Named =>
  Object.fromEntries(
    names.split(' ').map((name) => {
      // A name without a known text is written as it stands, so a gap in the word list shows in
      // the picture instead of failing.
      const text = textOf(name) ?? name;
      return [
        `${folder}/${name}.png`,
        lettering(text, Math.ceil(height * (0.86 * text.length + 0.4)), height, look),
      ];
    }),
  );

const notice = [
  '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。',
  '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
];

/**
 * img_weihu and img_wei give the same seal, so a change to one belongs in the other. The two tabs
 * differ only in being selected.
 */
const login: Named = {
  'login/img_logo.png': {
    painter: 'logo',
    width: 560,
    height: 280,
    options: { title: '栖霞纪', seal: '霞', subtitle: '云岚洲奇侠录' },
  },
  'login/img_shiling.png': { painter: 'ageSign', width: 88, height: 112, options: { age: 12 } },
  'login/img_zhonggao.png': {
    painter: 'notice',
    width: 640,
    height: 64,
    options: { lines: notice, color: '#e8d8b4' },
  },
  'login/img_liuchang.png': seal('畅', '#2a9a5a'),
  'login/img_huobao.png': seal('爆', '#d8402a'),
  'login/img_man.png': seal('满', '#c8801a'),
  'login/img_weihu.png': seal('维', '#6a6a76'),
  'login/img_wei.png': seal('维', '#6a6a76'),
  'login/img_xinfu.png': seal('新', '#2a78c8'),
  'login/img_nan.png': icon('male', 'sapphire', 32),
  'login/img_nv.png': icon('female', 'pink', 32),
  'login/btn_anyeqian.png': tab(176, 72, true),
  'login/btn_daqu2.png': tab(176, 72),
};

const channels: Record<number, readonly [string, string]> = {
  1: ['世界', '#b8701a'],
  2: ['行会', '#2a8a5a'],
  3: ['队伍', '#2a6ab8'],
  4: ['私聊', '#a83a8a'],
  5: ['系统', '#b8321e'],
  14: ['跨服', '#7a3ac0'],
};

/**
 * Numbered entries read lists by position, so count and list length must agree. Border 0 is the
 * empty frame and 5 to 7 are rich. In the quality pills the short #777 is padded to #777777, while
 * the other colours already have seven characters. Stars change material every five levels: 0 is
 * silver, 1 to 5 topaz, 6 to 10 amethyst, and 11 to 14 ruby, since Math.ceil(11 / 5) = 3.
 */
const common: Named = {
  'common/red_point.png': { painter: 'redPoint', width: 28, height: 28 },
  'common/img_xiang.png': icon('clover', 'emerald', 48),
  'common/img_tipswenzizhuangshi.png': icon('diamonds', 'gold', 16, { margin: 0.1 }),
  'common.d/img_tiaojianbuzhu.png': { painter: 'tipBand', width: 360, height: 60 },
  'common.d/tipbg/img_hdbg.png': { painter: 'tipBand', width: 162, height: 39 },
  'common.old/img_tipsframe2.png': { painter: 'tipBand', width: 480, height: 40 },
  'common.d/commonBg/arrow_green.png': {
    painter: 'sign',
    width: 28,
    height: 28,
    options: { sign: 'up', tone: 'jade' },
  },
  'common2/img_bubble.png': { painter: 'bubble', width: 128, height: 112 },
  'common.d/img_di1.png': { painter: 'shade', width: 64, height: 64 },
  'common.d/img_di2.png': inset(64, 64),
  'common.d/img_di3.png': { painter: 'shade', width: 64, height: 64 },
  'wgt/img_jiantoushang.png': {
    painter: 'sign',
    width: 32,
    height: 32,
    options: { sign: 'up', tone: 'jade' },
  },
  'wgt/img_jiantouxia.png': {
    painter: 'sign',
    width: 32,
    height: 32,
    options: { sign: 'down', tone: 'cinnabar' },
  },
  ...numbered(
    8,
    (n) => `border/border_${n}`,
    (n) => ({
      painter: 'qualityFrame',
      width: 88,
      height: 88,
      options: { material: qualityMaterials[n]!, rich: n >= 5, empty: n === 0 },
    }),
  ),
  ...numbered(
    7,
    (n) => `common/img_pinzhi${n}.d`,
    (n) =>
      pill(
        ['普通', '普通', '优秀', '精良', '史诗', '传说', '神话'][n]!,
        ['#777', '#777', '#2a9a4a', '#2a6ac8', '#8a3ac8', '#d8821a', '#d02a2a'][n]!.padEnd(7, '7'),
        [64, 30],
      ),
  ),
  ...numbered(
    3,
    (n) => `common/img_num2_${n}`,
    (n) => rank(n, 48),
    1,
  ),
  ...numbered(
    20,
    (n) => `common/img_chat_${n}`,
    (n) => {
      // Pictures exist for 0 to 19 but few channels are listed; 6, for one, gets the general word
      // in grey.
      const [text, color] = channels[n] ?? ['频道', '#5a6a7a'];
      return pill(text, color, [50, 24]);
    },
  ),
  ...numbered(
    15,
    (n) => `wgt/img_equip_star${n}`,
    (n) =>
      icon(
        'flat-star',
        (['silver', 'topaz', 'amethyst', 'ruby'] as const)[Math.min(3, Math.ceil(n / 5))]!,
        24,
        { margin: 0.02 },
      ),
  ),
};

/**
 * Two pixels smaller on each side than the 72 by 10 backing: (72 - 68) / 2 = 2 and (10 - 6) / 2 =
 * 2. Change them together.
 */
const healthSize: Size = [68, 6];
const bossBar: Size = [328, 20];
/**
 * Family pairs names with values by position and trusts the lists to be equally long: a name too
 * many would hand undefined to its draw function. The _low names keep the colour order of the
 * bright ones, so a new colour goes into both at the same place. VIP pills run from 1 to 20 and
 * turn red at 10.
 */
const fight: Named = {
  'fight/hp_bg.png': {
    painter: 'health',
    width: 72,
    height: 10,
    options: { color: '#000000', ground: true },
  },
  'fight/hp_green.png': health('#38c85a', healthSize),
  'fight/hp_red.png': health('#e0402c', healthSize),
  'fight/hp_white.png': health('#f4f0e4', [68, 4]),
  'fight/hp_yellow.png': health('#f0b428', [68, 4]),
  ...family(
    'fight/img_red fight/img_cheng fight/img_zi fight/img_lan fight/img_lv',
    ['#d83a28', '#e8862a', '#9a4ad8', '#3a7ae0', '#36b85a'],
    (color) => health(color, bossBar),
  ),
  ...family(
    'fight/img_red_low fight/img_cheng_low fight/img_zi_low fight/img_lan_low fight/img_lv_low',
    ['#6a1a12', '#7a4212', '#4a206a', '#1a3a70', '#185a2a'],
    (color) => health(color, bossBar),
  ),
  ...numbered(
    20,
    (n) => `fight/img_vip${n}`,
    (n) => pill(`V${n}`, n > 9 ? '#c8381e' : '#b8861e', [36, 20]),
    1,
  ),
  ...numbered(
    3,
    (n) => `fight/img_nub${n}`,
    (n) => rank(n, 40),
    1,
  ),
  ...numbered(
    3,
    (n) => `fightDlg/img_${n}`,
    (n) => rank(n, 48),
    1,
  ),
  'fight/btn_left.png': {
    painter: 'roundButton',
    width: 72,
    height: 72,
    options: { tone: 'gold', sign: 'left' },
  },
  'fight/btn_you.png': {
    painter: 'roundButton',
    width: 72,
    height: 72,
    options: { tone: 'gold', sign: 'arrow' },
  },
  'fight/img_siwangjingbao.d.png': { painter: 'alarm', width: 360, height: 640 },
  'fight/img_huodedi.png': { painter: 'tipBand', width: 320, height: 30 },
  'fight.d/battle/hp_mubei.png': icon('tombstone', 'iron', 148, { margin: 0.03 }),
  'guild/img_rolejdbg.d.png': { painter: 'groundShadow', width: 160, height: 64 },
  'smallMap/img_npc.png': icon('plain-circle', 'topaz', 20),
  'smallMap/img_renwudian.png': icon('position-marker', 'cinnabar', 24, { margin: 0 }),
  'smallMap/img_diandi.png': icon('plain-circle', 'jade', 20, { margin: 0.25 }),
  ...written('fight', 'img_shengli img_shibai', 128, { glow: '#ff9a40' }),
  ...written('resfight', 'img_tiaozhanshibai', 96, { material: 'silver', outline: '#141c30' }),
  ...numbered(
    10,
    (n) => `resfight/img_t_${n}.d`,
    (n) => lettering(String(n), 160, 200, { glow: '#ff9a40' }),
  ),
};

/**
 * Names in one call share height and look but not width, which follows each text. The last call
 * gives no look, so lettering's own defaults apply.
 */
const tips: Named = {
  ...written('tips', 'img_block', 44, { material: 'silver', outline: '#1a2234' }),
  ...written('tips', 'img_crit text_crit_d', 56, { material: 'fire', outline: '#5a0a02' }),
  ...written('tips', 'text_crit_d1', 48, { material: 'cinnabar', outline: '#3a0404' }),
  ...written('tips', 'img_critPartner', 52, { material: 'amethyst', outline: '#22083e' }),
  ...written('tips', 'img_partner', 44, { material: 'sapphire', outline: '#06143c' }),
  ...written('tips', 'img_cut', 44, { material: 'ice', outline: '#082a4a' }),
  ...written('tips', 'text_dodge_d text_invincible_d text_numb_d text_disNumb_d', 56, {
    material: 'ice',
    outline: '#082a4a',
  }),
  ...written('tips', 'text_press_d', 64, { material: 'topaz', outline: '#4a1c02' }),
  ...written('tips', 'txt_chuangci txt_fanji', 48, { material: 'cinnabar', outline: '#3a0404' }),
  ...written('tips', 'txt_attack_job_1 txt_attack_job_2 txt_attack_job_3', 44),
};

/**
 * The pairs are inferred as lists of string or number, hence the String calls. Width is 40 per
 * character plus 16: four characters give 176, two give 96.
 */
const skillNames: Named = Object.fromEntries(
  [
    [1005, '踏风突进'],
    [1006, '惊雷破'],
    [1007, '护体罡气'],
    [1008, '剑气'],
    [1009, '万剑归宗'],
  ].map(([id, text]) => [
    `tips/img_skill${id}.png`,
    lettering(String(text), String(text).length * 40 + 16, 48, { material: 'topaz', outline: '#5a1402' }),
  ]),
);

/**
 * Each three-bit value from 0 to 7 occurs once. The order is that of the files, where img_bagua01
 * reads index 0.
 */
const trigrams = [0b111, 0b011, 0b101, 0b001, 0b110, 0b010, 0b100, 0b000];
/**
 * Ordered by equipment position, starting at 1; each word must be one that thingOf knows, or the
 * icon is left without a symbol.
 */
const equipmentParts = ['剑', '盔', '战衣', '坠', '护腕', '指环', '腰带', '战靴', '神兵', '时装'];

/**
 * Partner frames turn rich from index 4, topaz and ruby. The grade pills take one colour per pair,
 * a plain grade and its +1: indexes 0 and 1 give 0, and index 8, the last, gives 4 and stands
 * alone. For equipment, material and accent come after the spread thing, so that ink replaces its
 * own material and any accent is dropped.
 */
const growth: Named = {
  ...numbered(
    8,
    (n) => `state/img_bagua0${n}`,
    (n) => ({ painter: 'trigram', width: 40, height: 40, options: { lines: trigrams[n - 1]! } }),
    1,
  ),
  'state/img_tupo.png': { painter: 'orb', width: 72, height: 72, options: { material: 'topaz' } },
  'state/img_tupo02.png': { painter: 'orb', width: 72, height: 72, options: { material: 'jade' } },
  'state/img_jingdutiao.png': { painter: 'track', width: 96, height: 12 },
  'state/img_jingdutiao02.png': { painter: 'filling', width: 96, height: 12, options: { tone: 'gold' } },
  ...family(
    'god/img_qinglongdian god/img_bauhudian god/img_chuquedian god/img_xuanwudian',
    ['jade', 'pearl', 'cinnabar', 'sapphire'] as const,
    (material) => ({ painter: 'orb', width: 48, height: 48, options: { material } }),
  ),
  'god/img_huidian.png': { painter: 'orb', width: 48, height: 48, options: { material: 'iron', lit: false } },
  ...family(
    'partner/img_chujikuang partner/img_zhongjikkuang partner/img_gaojikuang partner/img_chujikuang4 partner/img_chujikuang5 partner/img_chujikuang6',
    ['silver', 'emerald', 'sapphire', 'amethyst', 'topaz', 'ruby'] as const,
    (material, i) => ({ painter: 'qualityFrame', width: 88, height: 88, options: { material, rich: i > 3 } }),
  ),
  ...family(
    'partnerDetails/img_xiyou partnerDetails/img_xiyoujiayi partnerDetails/img_shishi partnerDetails/img_shishijiayi partnerDetails/img_chuanshuo partnerDetails/img_chuanshuojiayi partnerDetails/img_taigu partnerDetails/img_taigujiayi partnerDetails/img_shenhua',
    ['稀有', '稀有+1', '史诗', '史诗+1', '传说', '传说+1', '太古', '太古+1', '神话'],
    (text, i) =>
      pill(text, ['#1f66b8', '#8a3ac0', '#c8861a', '#b84a1a', '#b8281e'][Math.floor(i / 2)]!, [84, 34]),
  ),
  ...numbered(
    10,
    (n) => `equip/img_equip_pos_${n}.d`,
    (n) => ({
      ...iconOf({ ...thingOf(equipmentParts[n - 1] ?? '剑')!, material: 'ink', accent: undefined }, 72),
    }),
    1,
  ),
};

/**
 * Mind the order of the chest names: img_baoxiang2 comes second and is the open one, img_baoxiang1
 * comes third and is gold. The as const keeps each pair a tuple, so that symbol and material have
 * their exact types when taken apart. A name with $select needs an entry of its own.
 */
const features: Named = {
  'mail/img_xinjian.png': icon('envelope', 'topaz', 72),
  'mail/img_xinjiankaifeng.png': icon('envelope', 'paper', 72),
  ...family(
    'dailyTask/img_baoxiang dailyTask/img_baoxiang2 dailyTask/img_baoxiang1',
    [
      ['locked-chest', 'wood'],
      ['open-chest', 'bronze'],
      ['locked-chest', 'gold'],
    ] as const,
    ([symbol, material]) =>
      icon(symbol, material, 72, { accent: { material: 'gold', side: 'middle', share: 0.4 } }),
  ),
  'moonlightBox/img_baohedakai.png': icon('open-treasure-chest', 'amethyst', 240),
  'moonlightBox/img_baoheguanbi.png': icon('locked-chest', 'amethyst', 240, {
    accent: { material: 'gold', side: 'middle', share: 0.4 },
  }),
  'vip/img_dian.png': icon('diamonds', 'gold', 24),
  'vip/img_newdian.png': flag('新', '#c8321e', [26, 26]),
  'rank/img_dengji.png': icon('upgrade', 'jade', 40),
  'rank/img_zhanlli.png': icon('crossed-swords', 'gold', 40),
  'travel.d/yun/img_yun.png': { painter: 'cloudlet', width: 256, height: 112 },
  'arena/img_yunduo.png': { painter: 'cloudlet', width: 480, height: 160 },
  ...family('arena/img_diyim arena/img_dierming arena/img_disanm', [1, 2, 3], (place) => rank(place, 88)),
  'worldmap/icon_ann.png': pill('', '#7a2a16', [144, 44]),
  'worldmap/icon_ann1.png': pill('', '#5a2a7a', [144, 44]),
  'bossHouse/img_bossdiabn.d.png': pill('', '#7a2a16', [168, 48]),
  'curiosities/btn_anniu2.png': { painter: 'button', width: 160, height: 72, options: { tone: 'lacquer' } },
  'curiosities/btn_anniu2$select.png': {
    painter: 'button',
    width: 160,
    height: 72,
    options: { tone: 'jade' },
  },
  ...family(
    'dayRecharge/img_xianding.d dayRecharge/img_shenhua.d dayRecharge/img_shishi.d',
    [
      ['限定', '#c8321e'],
      ['神话', '#c8861a'],
      ['史诗', '#8a3ac0'],
    ] as const,
    ([text, color]) => flag(text, color),
  ),
  ...family(
    'firstRecharge/img_xianding firstRecharge/img_shenhua firstRecharge/img_shishi',
    [
      ['限定', '#c8321e'],
      ['神话', '#c8861a'],
      ['史诗', '#8a3ac0'],
    ] as const,
    ([text, color]) => flag(text, color),
  ),
  'home/img_gongnengkaiqibg.png': emblemOf({ symbol: '', material: 'gold' }, 88),
  // Above and below the stage on tall screens.
  'home/main_taitou_1.d.jpg': { painter: 'bottomBar', width: 720, height: 59, options: { turned: true } },
  'home/img_iphonex_bottom.d.jpg': { painter: 'bottomBar', width: 720, height: 47 },
  'home/img_suo.png': icon('padlock', 'gold', 48),
  'icon.png': emblemOf({ symbol: 'pagoda', material: 'gold' }, 96, { color: '#b8401e' }),
};

/**
 * The second word is only looked up for its symbol and is not written; the third argument is an
 * index: 0 evening, 1 morning, 2 night.
 */
const banner = (text: string, thing: string, scene: number): Drawing => {
  // An unknown word would throw here, and since the banners are built on load, the whole module
  // would fail with it. Gold fills in for things without a material.
  const { symbol, material = 'gold' } = thingOf(thing)!;
  return {
    painter: 'banner',
    width: 672,
    height: 200,
    options: { text, symbol, material, scene: [eveningGlow, jadeMorning, moonlitNight][scene]! },
  };
};
const banners: Named = {
  'welfare/img_qiandaobanner.d.png': banner('每日签到', '签到', 1),
  'welfare/img_leijizaixianbanner.d.png': banner('在线奖励', '预告', 0),
  'welfare/img_shengjibanner.d.png': banner('冲级豪礼', '等级', 2),
  'welfare/img_wurijubao.d.png': banner('五日聚宝', '宝库', 0),
  'activityToken/img_banner1.d.png': banner('荣耀战令', '战令', 0),
  'setting/img_shimingbeijing.d.png': banner('实名有礼', '礼包', 1),
  'shareReward/img_tuijianyoulibeijing.d.png': banner('推荐有礼', '好友', 0),
  'bindPhone/img_bindPhoneBg.d.png': banner('绑定有礼', '礼包', 2),
};

/**
 * When two groups hold the same path the later one wins silently, so a new entry needs a path that
 * no other group uses.
 */
export const singlePictures: Named = {
  ...scenes,
  ...login,
  ...common,
  ...fight,
  ...tips,
  ...skillNames,
  ...growth,
  ...features,
  ...banners,
};
