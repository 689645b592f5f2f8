import { idsOf } from '../../../tables/build';
import type { MaterialName } from '../../paint/basics/materials';
import type { Drawing } from '../../paint/index';
import type { SceneryOptions } from '../../paint/views/scenery';
import { lettering } from '../captions';
import { emblemOf } from '../emblems';
import { eveningGlow, jadeMorning, moonlitNight } from '../scenes';
import {
  banner,
  button,
  composed,
  family,
  flag,
  icon,
  inset,
  type Named,
  numbered,
  pill,
  range,
} from './parts';

/** Cards, packets and price tags of what is sold for money. */

/** A strip of the mountains that leaves room for what lies on it. */
const view = (options: SceneryOptions): Drawing =>
  composed(672, 168, [
    { x: 0, y: -220, drawing: { painter: 'scenery', width: 672, height: 672, options } },
    { x: 0, y: 0, drawing: { painter: 'frame', width: 672, height: 168, options: { tone: 'gold' } } },
  ]);

const vipLevels = idsOf('vips').length;

const cardSize = [336, 208] as const;

const packet = (symbol: string): Drawing =>
  composed(480, 640, [
    { x: 0, y: 0, drawing: { painter: 'packet', width: 480, height: 640 } },
    { x: 160, y: 280, drawing: icon(symbol, 'gold', 160, { glow: '#ffb040' }) },
  ]);

const powerNames = ['切割伤害', '暴击几率', '暴击伤害', '攻击速度', '移动速度'];
const powers: readonly [symbol: string, material: MaterialName][] = [
  ['sword-slice', 'silver'],
  ['bullseye', 'ruby'],
  ['punch-blast', 'topaz'],
  ['spinning-blades', 'sapphire'],
  ['wingfoot', 'emerald'],
];
const powerIds = range(28, 32);

/** As the ranks of members are called. */
const rankMaterials = [
  'wood',
  'bronze',
  'silver',
  'gold',
  'pearl',
  'ice',
  'jade',
  'topaz',
  'amethyst',
  'sapphire',
  'ruby',
] as const;

export const shop: Named = {
  'vip/img_dian.png': icon('diamonds', 'gold', 24),
  'vip/img_newdian.png': flag('新', '#c8321e', [26, 26]),
  ...numbered('vip/img_ad#.d', range(0, vipLevels - 1), (level) =>
    view([jadeMorning, eveningGlow, moonlitNight][Math.floor(level / 4)]!),
  ),
  ...numbered('vip/img_vipicon#', range(0, vipLevels - 1), (level) =>
    emblemOf({ symbol: 'laurel-crown', material: rankMaterials[level]! }, 128),
  ),
  ...numbered('vip/img_dengji#', range(0, vipLevels - 1), (level) => pill(`V${level}`, '#a3620e', [96, 52])),
  ...family('vip/img_vipbg0 vip/img_vipbg1', [0, 1], () => inset(672, 296)),
  'vip/btn_libao.png': icon('present', 'ruby', 96, { glow: '#ffb040' }),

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
  'firstRecharge/img_payCheckDlgIcon.d.png': icon('ingot', 'gold', 160, { glow: '#ffb040' }),
  'firstRecharge/btn_anniu.png': button('gold', 144, 56),
  'firstRecharge/btn_anniu$select.png': button('lacquer', 144, 56),
  'firstRecharge/img_yuan.png': lettering('元', 32, 32, { plain: true }),
  'firstRecharge/img_yigoumai.png': lettering('已购买', 96, 32),
  ...numbered('firstRecharge/img_#bei', [10, 12, 15, 20], (times) =>
    lettering(`${times}倍`, 96, 48, { glow: '#ff9a40' }),
  ),
  ...family(
    'firstRecharge/img_baiyin firstRecharge/img_baiyin2 firstRecharge/img_huangj firstRecharge/img_bojin',
    ['白银会员', '白银会员', '黄金会员', '铂金会员'],
    (text) => lettering(text, 120, 40),
  ),

  'monthCard/img_yueka.png': banner('月卡', 'moon', 'silver', moonlitNight, cardSize),
  'monthCard/img_yongjiuka.png': banner('永久卡', 'infinity', 'gold', eveningGlow, cardSize),
  'monthCard/img_zhouka.png': banner('周卡', 'calendar', 'topaz', jadeMorning, cardSize),
  'monthCard/img_rika.png': banner('日卡', 'sun', 'gold', eveningGlow, cardSize),
  'monthCard/img_mianfeika.png': banner('免费卡', 'present', 'emerald', jadeMorning, cardSize),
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

  ...numbered('store/img_yuanbao#', range(1, 6), (id) =>
    icon(id < 3 ? 'gold-bar' : id < 5 ? 'gold-stack' : 'open-treasure-chest', 'gold', 128, {
      glow: '#ffb040',
    }),
  ),
  'recharge/img_yiyuanfuli.d.png': icon('open-treasure-chest', 'gold', 224, { glow: '#ffb040' }),
  'store/img_diban.png': button('lacquer', 312, 128),
  'store/img_diban2.png': { painter: 'inset', width: 312, height: 128 },

  ...numbered('giftpower/img_priv_#_a', powerIds, (_, i) => icon(...powers[i]!, 80)),
  ...numbered('giftpower/img_priv_#_b', powerIds, (_, i) => lettering(powerNames[i]!, 192, 48)),
  'giftpower/img_kuangbaotxt.png': lettering('狂暴之力', 240, 64),
  'giftpower/img_jixiankuangbaotxt.png': lettering('极限狂暴', 240, 64),
  'giftpower/img_jixian.png': flag('极限', '#c8321e', [72, 36]),

  'wallet/img_hongbao.d.png': packet('two-coins'),
  'wallet/img_hongbaodakai.d.png': packet('receive-money'),
  'wallet/btn_kai.png': composed(128, 128, [
    { x: 0, y: 0, drawing: icon('two-coins', 'gold', 128, { glow: '#ffe080' }) },
    { x: 24, y: 24, drawing: lettering('开', 80, 80) },
  ]),

  'fund/img_banner.d.png': banner('', 'gold-stack', 'gold', eveningGlow, [672, 176]),
};
