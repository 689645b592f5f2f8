/*
 * Builds the drawings of the battle screen: health bars, mini map marks, skill icons, kill
 * streaks, result words and the lettering that flies up with a blow. Small records are made first
 * and then spread into one table by path. Two of them follow the game's data: realm marks come
 * from the rows of the hierarchy table and skill icons from the list in gameConf.skillShow, so a
 * change there adds or drops pictures without an edit here. The rest is fixed in the code.
 * Everything is worked out as the module loads, so both data sources must be readable by then.
 */
import { rowsOf } from '../../../tables/build';
import { gameConf } from '../../../tables/content/settings/gameConf';
import type { LetteringOptions } from '../../paint/marks/lettering';
import { lettering, menuIcon } from '../captions';
import { emblemOf } from '../emblems';
import { nameIn } from '../items';
import { thingOf } from '../things';
import {
  button,
  family,
  health,
  icon,
  type Named,
  numbered,
  pill,
  range,
  rank,
  type Size,
  written,
} from './parts';

/** Over the fighters and around the battle. */

/** Words before a number. The client leaves room between both, so the picture has none. */
const lead = (name: string, height: number, look: Partial<LetteringOptions>): Named =>
  Object.fromEntries(
    Object.entries(written('tips', name, height, { ...look, align: 'left', size: height * 0.78 })).map(
      ([path, drawing]) => [path, { ...drawing, width: drawing.width - Math.round(height * 0.44) }],
    ),
  );

/** How many a player has defeated in a row, with the width of the picture. */
const streaks: Named = Object.fromEntries(
  (
    [
      ['首胜', 240, 'liansha_01'],
      ['双杀', 240, 'liansha_02'],
      ['三连杀', 240, 'liansha_03'],
      ['四连杀', 240, 'liansha_04'],
      ['百人斩', 240, 'liansha_100'],
      ['千人斩', 240, 'liansha_1000'],
      ['终结', 240, 'img_zhongjie'],
      ['连杀', 144, 'liansha_05'],
      ['连杀', 112, 'img_liansha'],
      ['连斩', 112, 'img_lianzhan'],
      ...[...'五六七八九十'].map((digit, index) => [digit, 96, `img_${index + 5}`] as const),
    ] as const
  ).map(([text, width, name]) => [
    `killEffect.d/${name}.d.png`,
    lettering(text, width, 80, { glow: '#ff7a30' }),
  ]),
);

/** The number flies up over the free room behind the name; the client knows how much there is. */
const skillNames: Named = Object.fromEntries(
  [
    [1005, '踏风突进', 87],
    [1006, '惊雷破', 126],
    [1007, '护体罡气', 115],
    [1008, '剑气', 82],
    [1009, '万剑归宗', 121],
  ].map(([id, text, room]) => [
    `tips/img_skill${id}.png`,
    lettering(String(text), String(text).length * 38 + Number(room), 48, {
      material: 'topaz',
      outline: '#5a1402',
      align: 'left',
      size: 38,
    }),
  ]),
);

/**
 * Two layers in a row share a colour, through Math.floor((layer - 1) / 2): layers 1 and 2 take the
 * first, layer 5 gives 2 and so '#3a5ab8', layers 11 and 12 take the last. Six colours therefore
 * reach as far as layer 12; layer 13 would read index 6 and get undefined, which the exclamation
 * mark hides from the type checker. Add a colour here before the hierarchy table grows beyond
 * that.
 */
const realmColors = ['#4a7a5a', '#2a7a8a', '#3a5ab8', '#7a3ab8', '#b8601a', '#b8301a'];

/** How far an immortal has come; each realm has a beginning, a middle, an end and its completion. */
const realmMarks: Named = Object.fromEntries(
  [...rowsOf('hierarchy').values()].flatMap(({ layer, name }) =>
    Object.entries({ _q: '初', _z: '中', _h: '末', '': '满' }).map(([ending, part]) => [
      `fight/img_td_${layer}${ending}.png`,
      pill(`${name}·${part}`, realmColors[Math.floor((layer! - 1) / 2)]!, [84, 22]),
    ]),
  ),
);

/**
 * Width and height of the green and red bars. The ground behind them is 72 by 10, so a centred bar
 * leaves a rim of 2 on all sides. The white and yellow bars keep the width of 68 but are 4 high.
 */
const healthSize: Size = [68, 6];

/**
 * Shared by ten bars: five bright ones and five dark ones whose names end in _low. Both lists run
 * red, orange, violet, blue, green, and colours are matched to names by position, so keep that
 * order in both. One size lets a dark bar lie exactly under or over its bright one.
 */
const bossBar: Size = [328, 20];

/** On the bar over the menus. */
const shownSkills: Named = Object.fromEntries(
  gameConf.skillShow
    .split(',')
    .map((id) => [
      `fight/skillicon_${id}.png`,
      emblemOf(thingOf(nameIn('skill', Number(id)) ?? '') ?? { symbol: 'spell-book' }, 58, { rim: 'gold' }),
    ]),
);

/**
 * A skill id from skillShow goes into the path as it is written, while its number looks up the
 * name; a space after a comma would thus end up in the path. A skill without a known thing gets a
 * spell book. V pills turn red above 9: V9 is gold, V10 red. In lead, size and align come after
 * the look and override it; at height 44 the letters are 34.32 high and the picture loses
 * Math.round(19.36), 19, of its width. A skill name takes 38 for each character plus its room:
 * '惊雷破' is 3 * 38 + 126 = 240 wide.
 */
export const fight: Named = {
  ...realmMarks,
  ...numbered('fight/img_zhuansheng#', range(1, 12), (n) => pill(`${n}转`, '#a8341e', [44, 24])),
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
  ...numbered('fight/img_vip#', range(1, 20), (n) => pill(`V${n}`, n > 9 ? '#c8381e' : '#b8861e', [36, 20])),
  ...numbered('fight/img_nub#', range(1, 3), (n) => rank(n, 40)),
  'fight/btn_left.png': { painter: 'sign', width: 40, height: 72, options: { sign: 'left' } },
  'fight/btn_you.png': { painter: 'sign', width: 40, height: 72, options: { sign: 'arrow' } },
  // Actors on the mini map.
  'fight/img_writedian.png': icon('plain-circle', 'silver', 14),
  'fight/img_ludian.png': icon('plain-circle', 'emerald', 10),
  'fight/img_reddian.png': icon('plain-circle', 'ruby', 8),
  'fight/img_huangdian.png': icon('plain-circle', 'topaz', 10),
  'fight/img_yaogandi.png': emblemOf({ symbol: '', material: 'iron' }, 232, { color: '#1c2430' }),
  'fight/img_yaogan.png': emblemOf({ symbol: '', material: 'gold' }, 96, { color: '#8a5a24' }),
  'fight/img_yaoganjt.png': { painter: 'sign', width: 40, height: 40, options: { sign: 'up' } },
  'fight/img_zidong.png': menuIcon('自动'),
  'fight/img_bosslaixi.png': lettering('首领来袭', 460, 120, { glow: '#ff5030' }),
  'fight/img_wancheng.png': {
    painter: 'sign',
    width: 40,
    height: 40,
    options: { sign: 'tick', tone: 'jade' },
  },
  'fight/btn_shoudong.png': menuIcon('手动'),
  ...shownSkills,
  ...streaks,
  'fight/img_siwangjingbao.d.png': { painter: 'alarm', width: 360, height: 640 },
  'fight/img_huodedi.png': { painter: 'tipBand', width: 320, height: 30 },
  'fight.d/buildings/rim.png': icon('candle-flame', 'jade', 26),
  'fight.d/battle/hp_mubei.png': icon('tombstone', 'iron', 148, { margin: 0.03 }),
  ...written('fight', 'img_shengli img_shibai img_pingju', 128, { glow: '#ff9a40' }),
  'fight/door_05_half.png': { painter: 'gate', width: 360, height: 1280 },
  'fight.d/mapeffect/brazier.png': icon('fire-bowl', 'bronze', 88),
  'fight.d/mapeffect/water_lantern.png': icon('lotus-flower', 'pink', 56),
  // Clouds that drift over a map, drawn five times as large.
  'fight.d/mapeffect/10006.png': { painter: 'cloudlet', width: 160, height: 80 },
  // How the fight of two guilds for one another's members has ended.
  'fight/img_hanghuixinx2.png': lettering('本行会赢得合并战', 396, 44),
  'fight/img_hanghuixinxi.png': lettering('本行会未能取胜', 396, 44),
  'fight/img_hanghuipingju.png': lettering('两会各自保持独立', 396, 44),
  'fight/img_tunbiz.d.png': emblemOf({ symbol: 'crossed-swords', material: 'silver' }, 96),
  'fight/img_wprldmap.d.png': emblemOf({ symbol: 'treasure-map', material: 'paper' }, 144, {
    shape: 'square',
  }),

  ...numbered('fightDlg/img_#', range(1, 3), (n) => rank(n, 48)),
  'fightDlg/img_hanghuid.d.png': button('lacquer', 584, 104),
  'fightDlg/img_diyihanghuidi.d.png': button('gold', 584, 104),

  'smallMap/img_npc.png': icon('plain-circle', 'topaz', 20),
  'smallMap/img_renwudian.png': icon('position-marker', 'cinnabar', 24, { margin: 0 }),
  'smallMap/img_diandi.png': icon('plain-circle', 'jade', 20, { margin: 0.25 }),

  ...lead('img_block', 44, { material: 'silver', outline: '#1a2234' }),
  ...lead('img_crit', 56, { material: 'fire', outline: '#5a0a02' }),
  ...written('tips', 'text_crit_d', 56, { material: 'fire', outline: '#5a0a02' }),
  ...written('tips', 'text_crit_d1', 48, { material: 'cinnabar', outline: '#3a0404' }),
  ...lead('img_critPartner', 52, { material: 'amethyst', outline: '#22083e' }),
  ...lead('img_partner', 44, { material: 'sapphire', outline: '#06143c' }),
  ...lead('img_cut', 44, { material: 'ice', outline: '#082a4a' }),
  ...written('tips', 'text_dodge_d text_invincible_d text_numb_d text_disNumb_d', 56, {
    material: 'ice',
    outline: '#082a4a',
  }),
  ...written('tips', 'text_press_d', 64, { material: 'topaz', outline: '#4a1c02' }),
  ...written('tips', 'txt_chuangci txt_fanji', 48, { material: 'cinnabar', outline: '#3a0404' }),
  ...written('tips', 'txt_attack_job_1 txt_attack_job_2 txt_attack_job_3', 44),
  ...skillNames,
};
