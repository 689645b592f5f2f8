import type { MaterialName } from '../../paint/basics/materials';
import type { Drawing } from '../../paint/index';
import { lettering } from '../captions';
import { eveningGlow, jadeMorning, moonlitNight } from '../scenes';
import { banner, button, captionedTab, composed, family, icon, type Named, numbered, range } from './parts';

/** The rare shop, the ring gifts, the refunds and the wheel. */

const shopTab = [216, 72] as const;

const wheelSize = 520;

/** Segments as the client's arrow knows them, in degrees from the top; the last one reaches over it. */
const borders = [38, 73, 108, 143, 180, 217, 254, 291, 326];

const tones: readonly MaterialName[] = ['ruby', 'topaz', 'emerald'];

/** The client turns the first segment that it has lit to each of the others. */
const segment = (only: number): Drawing => ({
  painter: 'wheel',
  width: wheelSize,
  height: wheelSize,
  options: { borders, tones, only },
});

const rings: readonly [name: string, symbol: string, material: MaterialName][] = [
  ['麻痹戒指', 'lightning-helix', 'topaz'],
  ['狂风戒指', 'tornado', 'emerald'],
  ['切割戒指', 'sword-slice', 'ruby'],
];

const chests: readonly [symbol: string, material: MaterialName][] = [
  ['locked-chest', 'gold'],
  ['chest', 'sapphire'],
  ['open-treasure-chest', 'ruby'],
  ['present', 'emerald'],
];

const refunded: readonly [tab: number, symbol: string, material: MaterialName, scene: typeof eveningGlow][] =
  [
    [1, 'anvil', 'gold', eveningGlow],
    [2, 'mounted-knight', 'ruby', moonlitNight],
    [3, 'crystal-shine', 'emerald', jadeMorning],
  ];

const sizes = ['小', '中', '大'];

/** A poster with one thing in its middle. */
const poster = (symbol: string, material: MaterialName, scene: typeof eveningGlow): Drawing =>
  composed(672, 720, [
    { x: 0, y: 0, drawing: { painter: 'scenery', width: 672, height: 720, options: scene } },
    { x: 0, y: 0, drawing: { painter: 'shade', width: 672, height: 720 } },
    { x: 0, y: 0, drawing: { painter: 'frame', width: 672, height: 720, options: { tone: 'gold' } } },
    { x: 208, y: 152, drawing: icon(symbol, material, 256, { glow: '#ffc860' }) },
  ]);

const ringTab = [216, 88] as const;

export const rareGoods: Named = {
  'infrequentShop/img_bidetxt.png': lettering('必得奖励', 240, 40),
  'infrequentShop/img_gailvtxt.png': lettering('随机奖励', 240, 40),
  ...numbered('infrequentShop/img_#ji', ['S', 'A', 'B', 'C', 'D'], (grade) =>
    lettering(grade, 72, 56, { glow: '#ff9a40' }),
  ),
  ...captionedTab('infrequentShop/img_infrequent1', '盲盒', shopTab),
  ...captionedTab('infrequentShop/img_infrequent2', '每日礼包', shopTab),
  ...captionedTab('infrequentShop/img_infrequent3', '每周礼包', shopTab),
  ...captionedTab('infrequentShop/img_infrequent4', '每月礼包', shopTab),
  ...captionedTab('infrequentShop/img_infrequent5', '限定礼包', shopTab),
  ...captionedTab('infrequentShop/img_infrequent10000', '珍品礼包', shopTab),
  ...numbered('infrequentShop/img_bannerText#', [2, 3, 4, 5, 10_000], (_, i) =>
    lettering(`${['每日', '每周', '每月', '限定', '珍品'][i]}特惠`, 320, 72, { glow: '#ff9a40' }),
  ),
  'infrequentShop/img_banner.d.png': banner('', 'open-treasure-chest', 'gold', eveningGlow, [672, 216]),
  ...family(
    'infrequentShop/img_meiribg.d infrequentShop/img_meizhoubg.d infrequentShop/img_meiyuebg.d infrequentShop/img_xiandingbg.d',
    [0, 1, 2, 3],
    () => button('lacquer', 656, 146),
  ),
  ...numbered('infrequentShop/img_libao#', range(1, chests.length), (n) =>
    icon(...chests[n - 1]!, 152, { glow: '#ffb040' }),
  ),

  ...Object.assign(
    {},
    ...rings.map(([name], i) => captionedTab(`specialRingGift/img_btn${i + 1}`, name, ringTab)),
  ),
  ...numbered('specialRingGift/img_jineng#', range(1, rings.length), (n) => {
    const [, symbol, material] = rings[n - 1]!;
    return icon(symbol, material, 80);
  }),
  'specialRingGift/img_tejiewenzi1.png': lettering('特戒在手 万夫莫敌', 480, 56, { glow: '#ff9a40' }),
  'specialRingGift/img_tejiewenzi2.png': lettering('神戒切割 无视防御', 480, 56, { glow: '#ff9a40' }),

  ...Object.assign(
    {},
    ...refunded.flatMap(([tab, symbol, material, scene]) =>
      sizes.flatMap((size, i) => {
        const id = 1000 * tab + i + 1;
        return [
          captionedTab(`freeShopping/img_btn${id}`, `${size}份`, shopTab, '_selected'),
          { [`freeShopping/img_0yuanbg${id}.d.png`]: poster(symbol, material, scene) },
        ];
      }),
    ),
  ),
  'freeShopping/img_day1.png': lettering('立即获得', 160, 40),
  'freeShopping/img_xianshi.png': lettering('限时', 64, 32, { glow: '#ff4a2a' }),

  'turntable/img_zhuanpan.d.png': {
    painter: 'wheel',
    width: wheelSize,
    height: wheelSize,
    options: { borders, tones },
  },
  'turntable/img_light0.d.png': segment(8),
  'turntable/img_light1.d.png': segment(1),
  'turntable/img_zhizhen.png': composed(96, 200, [
    { x: 0, y: 0, drawing: { painter: 'sign', width: 96, height: 96, options: { sign: 'up' } } },
    { x: 0, y: 28, drawing: { painter: 'sign', width: 96, height: 96, options: { sign: 'up' } } },
    { x: 0, y: 104, drawing: icon('two-coins', 'gold', 96, { glow: '#ffe080' }) },
  ]),
  ...numbered('turntable/img_deng#', range(0, 1), (id) => ({
    painter: 'orb',
    width: 28,
    height: 28,
    options: { material: id ? 'topaz' : 'ruby' },
  })),
};
