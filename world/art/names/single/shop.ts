import { idsOf } from '../../../tables/build';
import { passPrices } from '../../../tables/content/shop/prices';
import type { Drawing } from '../../paint/index';
import type { MaterialName } from '../../paint/materials';
import type { SceneryOptions } from '../../paint/scenery';
import { lettering } from '../captions';
import { eveningGlow, jadeMorning, moonlitNight } from '../scenes';
import { emblemOf } from '../tables';
import { composed, family, flag, icon, inset, type Named, numbered } from './parts';

/** Cards, packets and price tags of what is sold for money. */

const card = (text: string, symbol: string, material: MaterialName, scene: number): Drawing => ({
  painter: 'banner',
  width: 336,
  height: 208,
  options: { text, symbol, material, scene: [eveningGlow, jadeMorning, moonlitNight][scene]! },
});

const button = (tone: 'gold' | 'lacquer', width: number, height: number): Drawing => ({
  painter: 'button',
  width,
  height,
  options: { tone },
});

const packet = (symbol: string): Drawing =>
  composed(480, 640, [
    { x: 0, y: 0, drawing: { painter: 'button', width: 480, height: 640, options: { tone: 'cinnabar' } } },
    { x: 160, y: 280, drawing: icon(symbol, 'gold', 160, { glow: '#ffb040' }) },
  ]);

const power = (symbol: string, material: MaterialName) => ({ symbol, material });
const powers = [
  power('sword-slice', 'silver'),
  power('bullseye', 'ruby'),
  power('punch-blast', 'topaz'),
  power('spinning-blades', 'sapphire'),
  power('wingfoot', 'emerald'),
];
const powerNames = ['切割伤害', '暴击几率', '暴击伤害', '攻击速度', '移动速度'];
const firstPower = 28;
const grades = ['S', 'A', 'B', 'C', 'D'];

/** A strip of the mountains that leaves room for what lies on it. */
const view = (options: SceneryOptions): Drawing =>
  composed(672, 168, [
    { x: 0, y: -220, drawing: { painter: 'scenery', width: 672, height: 672, options } },
    { x: 0, y: 0, drawing: { painter: 'frame', width: 672, height: 168, options: { tone: 'gold' } } },
  ]);

const vipLevels = idsOf('vips').length;
/** Every few levels a dearer one. */
const vipMetal = (level: number): MaterialName =>
  (['bronze', 'silver', 'gold', 'topaz', 'ruby'] as const)[Math.min(4, Math.ceil(level / 3))]!;

export const shop: Named = {
  ...family(
    'monthCard/img_yueka monthCard/img_yongjiuka monthCard/img_zhouka monthCard/img_mianfeika',
    [
      card('月卡', 'moon', 'silver', 2),
      card('永久卡', 'infinity', 'gold', 0),
      card('周卡', 'calendar', 'topaz', 1),
      card('免费卡', 'present', 'emerald', 1),
    ],
    (drawing) => drawing,
  ),
  ...family(
    'monthCard/img_shouci monthCard/img_meiri monthCard/img_meizhou monthCard/img_yongjiu',
    [
      ['首次', '#c8321e'],
      ['每日', '#2a7a4a'],
      ['每周', '#2a5a8c'],
      ['永久', '#8a3ac0'],
    ] as const,
    ([text, color]) => flag(text, color),
  ),

  ...numbered(
    1,
    6,
    (id) => `store/img_yuanbao${id}`,
    (id) =>
      icon(id < 3 ? 'gold-bar' : id < 5 ? 'gold-stack' : 'open-treasure-chest', 'gold', 128, {
        glow: '#ffb040',
      }),
  ),
  'store/img_diban.png': button('lacquer', 312, 128),
  'store/img_diban2.png': { painter: 'inset', width: 312, height: 128 },

  'firstRecharge/btn_anniu.png': button('gold', 144, 56),
  'firstRecharge/btn_anniu$select.png': button('lacquer', 144, 56),
  'firstRecharge/img_yuan.png': lettering('元', 32, 32, { plain: true }),
  'firstRecharge/img_yigoumai.png': lettering('已购买', 96, 32),
  ...family(
    [10, 12, 15, 20].map((times) => `firstRecharge/img_${times}bei`).join(' '),
    [10, 12, 15, 20],
    (times) => lettering(`${times}倍`, 96, 48, { glow: '#ff9a40' }),
  ),
  ...family(
    'firstRecharge/img_baiyin firstRecharge/img_baiyin2 firstRecharge/img_huangj firstRecharge/img_bojin',
    ['白银会员', '白银会员', '黄金会员', '铂金会员'],
    (text) => lettering(text, 120, 40),
  ),

  ...family(powers.map((_, i) => `giftpower/img_priv_${firstPower + i}_a`).join(' '), powers, (it) =>
    icon(it.symbol, it.material, 80),
  ),
  ...family(
    powerNames.map((_, i) => `giftpower/img_priv_${firstPower + i}_b`).join(' '),
    powerNames,
    (name) => lettering(name, 192, 48),
  ),
  'giftpower/img_kuangbaotxt.png': lettering('狂暴之力', 240, 64),
  'giftpower/img_jixiankuangbaotxt.png': lettering('极限狂暴', 240, 64),
  'giftpower/img_jixian.png': flag('极限', '#c8321e', [72, 36]),

  ...numbered(
    0,
    vipLevels,
    (level) => `vip/img_ad${level}.d`,
    (level) => view([jadeMorning, eveningGlow, moonlitNight][Math.floor(level / 4)]!),
  ),
  ...numbered(
    0,
    vipLevels,
    (level) => `vip/img_vipicon${level}`,
    (level) => emblemOf({ symbol: 'laurel-crown', material: vipMetal(level) }, 128),
  ),
  ...family('vip/img_vipbg0 vip/img_vipbg1', [0, 1], () => inset(672, 296)),
  'vip/btn_libao.png': icon('present', 'ruby', 96, { glow: '#ffb040' }),
  'wallet/img_hongbao.d.png': packet('two-coins'),
  'wallet/img_hongbaodakai.d.png': packet('receive-money'),
  'wallet/btn_kai.png': composed(128, 128, [
    { x: 0, y: 0, drawing: icon('two-coins', 'gold', 128, { glow: '#ffe080' }) },
    { x: 24, y: 24, drawing: lettering('开', 80, 80) },
  ]),

  ...family(
    'activityToken/img_meiri activityToken/img_meizhou activityToken/img_tiaozhan',
    [
      ['每日', '#2a7a4a'],
      ['每周', '#2a5a8c'],
      ['挑战', '#c8321e'],
    ] as const,
    ([text, color]) => flag(text, color, [64, 28]),
  ),
  'activityToken/img_xuanzhong.png': icon('check-mark', 'emerald', 64),
  ...family([1, 3, 5].map((count) => `activityToken/img_tisheng${count}txt`).join(' '), [1, 3, 5], (count) =>
    lettering(`提升${count}级`, 152, 40),
  ),
  'activityToken/img_tishengbg1.png': button('lacquer', 184, 184),
  'activityToken/img_tishengbg2.png': button('gold', 184, 184),
  ...family(
    'activityToken/img_98yuan activityToken/img_38yuan',
    [passPrices.deluxe.yuan, passPrices.upgrade.yuan],
    (yuan) => lettering(`${yuan}元`, 144, 56, { glow: '#ff9a40' }),
  ),

  'infrequentShop/img_bidetxt.png': lettering('必得奖励', 240, 40),
  'infrequentShop/img_gailvtxt.png': lettering('随机奖励', 240, 40),
  ...family(grades.map((grade) => `infrequentShop/img_${grade}ji`).join(' '), grades, (grade) =>
    lettering(grade, 72, 56, { glow: '#ff9a40' }),
  ),
  'fund/img_banner.d.png': {
    painter: 'banner',
    width: 672,
    height: 176,
    options: { text: '', symbol: 'gold-stack', material: 'gold', scene: eveningGlow },
  },
};
