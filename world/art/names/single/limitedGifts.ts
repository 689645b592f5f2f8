import type { Drawing } from '../../paint/index';
import type { MaterialName } from '../../paint/materials';
import { lettering } from '../captions';
import { eveningGlow, jadeMorning, moonlitNight } from '../scenes';
import { captions, family, icon, type Named, numbered, tabs } from './parts';

/** Pictures of the offers that last some days or minutes. */

const days = '一二三四五六七';
const digit = { width: 50, height: 70 } as const;

const banner = (
  text: string,
  symbol: string,
  material: MaterialName,
  scene: number,
  height: number,
): Drawing => ({
  painter: 'banner',
  width: 672,
  height,
  options: { text, symbol, material, scene: [eveningGlow, jadeMorning, moonlitNight][scene % 3]! },
});
export const limitedGifts: Named = {
  ...numbered(
    1,
    7,
    (day) => `sevenRecharge/img_title${day}.d`,
    (day) => lettering(`第${days[day - 1]}日首充`, 240, 64),
  ),
  ...numbered(
    1,
    7,
    (day) => `sevenRecharge/img_day${day}.d`,
    (day) => ({ ...banner('首充豪礼', 'present', 'ruby', day, 168), width: 560 }),
  ),

  ...tabs('continuousRecharge/btn_yeqian', 208),
  ...captions({
    'continuousRecharge/img_30': '三十元档',
    'continuousRecharge/img_98': '九十八元档',
    'continuousRecharge/img_198': '一九八元档',
  }),

  ...Object.assign({}, ...[1, 2, 3, 4].map((id) => tabs(`timeDiscount/img_btn${id}`, 160))),

  'godGift/img_dianji.png': lettering('点击领取心意', 320, 56, { glow: '#ff9a40' }),

  ...numbered(
    0,
    10,
    (value) => `supergift/img_cjshuzi${value}`,
    (value) => lettering(String(value), digit.width, digit.height, { plain: true }),
  ),
  'surpriseGift/img_lihe.d.png': icon('present', 'ruby', 160, { glow: '#ffb040' }),

  'serverOpenFashion/img_haibao1.d.png': banner('豪送时装', 'kimono', 'silk', 0, 200),
  'serverOpenFashion/img_haibao2.d.png': banner('豪送时装', 'kimono', 'topaz', 2, 200),
  ...family(
    'icon_shouchong icon_yueka icon_qiege icon_yongjiukatu'
      .split(' ')
      .map((name) => `serverOpenFashion/${name}`)
      .join(' '),
    [
      ['present', 'ruby'],
      ['moon', 'silver'],
      ['sword-slice', 'silver'],
      ['infinity', 'gold'],
    ] as const,
    ([symbol, material]) => icon(symbol, material, 80),
  ),
  'serverOpenFashion/icon_fashion1.png': icon('kimono', 'silk', 96, { glow: '#ffb040' }),
  'serverOpenFashion/icon_fashion2.png': icon('kimono', 'topaz', 96, { glow: '#ffb040' }),
};
