/*
 * Builds the drawings for copies, travel, arena, ladder, city war, escort, races and wild bosses,
 * keyed by picture path. Two local helpers compose pictures from smaller drawings: cartButton lays
 * words on a gold button, and strip sets a row of characters side by side in equal cells. The
 * other entries come from the shared helpers or name their painter directly. In a cart button the
 * words take 84 by 48 and start at 6 and 12, which leaves the same margin on opposite sides of the
 * 96 by 72 button.
 */
import { lettering, menuIcon } from '../captions';
import { emblemOf } from '../emblems';
import { moonlitNight } from '../scenes';
import {
  banner,
  button,
  captioned,
  captions,
  composed,
  family,
  flag,
  icon,
  inset,
  type Named,
  numbered,
  pill,
  range,
  rank,
  seal,
  tab,
  tabs,
} from './parts';

/** Copies, maps, contests and cities. */

/** What a player can do about a cart on the road. */
const cartButton = (text: string): Named[string] =>
  composed(96, 72, [
    { x: 0, y: 0, drawing: button('gold', 96, 72) },
    { x: 6, y: 12, drawing: lettering(text, 84, 48, { material: 'paleGold', plain: true, size: 28 }) },
  ]);

/**
 * The order of these fifteen characters is the order of cells in the strip, so whoever cuts it
 * must count the same way: '7' starts at 7 * 24 = 168, '万' at 13 * 24 = 312. The width uses
 * digits.length, which counts UTF-16 units, while the cells come from the spread, which counts
 * whole characters. Both agree here; a character outside the basic plane would widen the strip
 * without filling the room.
 */
const digits = '0123456789+-.万亿';

/**
 * Width of one character's cell; fifteen of them make a strip 360 wide. The letters are set at
 * size 25, a little more than the cell, with tight switched on. A new width moves all the cells
 * but the first, so the client's cutting must change with it.
 */
const cell = 24;

/** Every character has the same width, so that the client can cut the strip. */
const strip = (material: 'emerald' | 'ruby'): Named[string] => ({
  painter: 'composition',
  width: digits.length * cell,
  height: 40,
  options: {
    parts: [...digits].map((character, i) => ({
      x: i * cell,
      y: 0,
      drawing: lettering(character, cell, 40, { material, plain: true, size: 25, tight: true }),
    })),
  },
});

/**
 * The two result seals set width and height after the spread, so that 72 replaces the size which
 * seal gives. Pedestals are 0.4 times as high as wide: 240 gives 96 and 160 gives 64. The escort
 * frame img_bcxz has the same 288 by 376 as the two roads made by family, so it fits around
 * either; resize them together. The long road has three lanes, 118 apart. cartButton is handed to
 * family as it is, and each of the three words becomes its text. Ladder tones go by position: jade
 * and cinnabar first, then lacquer for both names ending in d.
 */
export const modes: Named = {
  ...tabs('rescopy/btn_yeqian', 192),
  ...captions({
    'rescopy/tab_type_1': '经验副本',
    'rescopy/tab_type_2': '金币副本',
    'rescopy/tab_type_3': '资源副本',
  }),

  'resfight/btn_gongsu.png': menuIcon('攻速', 96),
  'resfight/img_jingyanqiu.png': icon('crystal-ball', 'jade', 48),
  'resfight/img_jinbitubiao.png': icon('coins', 'gold', 48),
  'resfight/img_jishaguaiwu.png': icon('crossed-swords', 'silver', 48),
  'resfight/img_lianjishu.png': icon('crossed-swords', 'topaz', 48),
  'resfight/img_jingyan.png': lettering('获得经验', 120, 40),
  'resfight/img_jinbi.png': lettering('获得金币', 120, 40),
  // Over the goods of a copy, which has lasted until its player fell or nobody was left.
  'resfight/img_tiaozhanshibai.png': lettering('挑战结束', 370, 96, {
    material: 'silver',
    outline: '#141c30',
  }),
  ...numbered('resfight/img_t_#.d', range(0, 9), (n) => lettering(String(n), 160, 200, { glow: '#ff9a40' })),

  'travel/btn_shaizi.png': captioned('rolling-dices', 'gold', '掷骰', 144, '#1c4a6e'),
  'travel/btn_tiaozhan.png': captioned('crossed-swords', 'gold', '挑战', 144, '#8e2416'),
  'travel/btn_shuaxin.png': captioned('clockwise-rotation', 'jade', '刷新', 104, '#4a3a1a'),
  'travel.d/yun/img_yun.png': { painter: 'cloudlet', width: 256, height: 112 },
  'travel/img_shang.png': { painter: 'sign', width: 48, height: 48, options: { sign: 'up' } },
  'travel/img_xia.png': { painter: 'sign', width: 48, height: 48, options: { sign: 'down' } },
  'travel/img_youli.png': lettering('游历', 94, 64),
  'travel/img_gxtg.png': lettering('恭喜通关', 320, 72, { glow: '#ff9a40' }),

  'arena/img_yunduo.png': { painter: 'cloudlet', width: 480, height: 160 },
  ...family('arena/img_diyim arena/img_dierming arena/img_disanm', [1, 2, 3], (place) => rank(place, 88)),
  'arena/img_louti.png': icon('3d-stairs', 'bronze', 120),
  ...family('arena/img_dizuo02 arena/img_xiaodiz', [240, 160], (size) => ({
    painter: 'pedestal',
    width: size,
    height: size * 0.4,
  })),

  ...family('ladder/img_diyiming ladder/img_dierming ladder/img_disanming', [1, 2, 3], (place) =>
    rank(place, 64),
  ),
  ...family(
    'ladder/img_ceng1 ladder/img_ceng2 ladder/img_ceng1d ladder/img_ceng2d',
    ['jade', 'cinnabar', 'lacquer', 'lacquer'] as const,
    (tone) => button(tone, 400, 96),
  ),
  'ladder/img_zuixiaodui.png': icon('coins', 'gold', 120),
  'ladder/img_zhongdedui.png': icon('coins-pile', 'gold', 120),
  'ladder/img_yidadui.d.png': icon('open-treasure-chest', 'gold', 140),

  'worldmap/icon_ann.png': pill('', '#7a2a16', [144, 44]),
  'worldmap/icon_ann1.png': pill('', '#5a2a7a', [144, 44]),

  'bossHouse/img_bossdiabn.d.png': pill('', '#7a2a16', [168, 48]),

  'citywar.d/img_banner.png': banner('', 'castle', 'gold', moonlitNight, [544, 248]),
  'citywar/btn_mubiaobaoxiang.png': icon('locked-chest', 'gold', 104, { glow: '#ffb040' }),
  'citywar/img_hanghui.png': icon('knight-banner', 'cinnabar', 36),
  'citywar/img_qipao.png': { painter: 'bubble', width: 88, height: 88 },
  ...family('citywar/img_paimingd1 citywar/img_paimingd2 citywar/img_paimingd3', [1, 2, 3], (place) =>
    rank(place, 72),
  ),
  'citywar/img_result_win.png': { ...seal('胜', '#2a7a4a'), width: 72, height: 72 },
  'citywar/img_result_defend.png': { ...seal('败', '#a8321e'), width: 72, height: 72 },
  'citywar/img_tuijian.png': flag('推荐', '#2a7a4a', [120, 48]),

  'losttower/img_ditu01.png': tab(72, 72),
  'losttower/img_ditu02.png': tab(72, 72, true),
  'losttower/img_beijing.d.jpg': { painter: 'scenery', width: 688, height: 640, options: moonlitNight },

  'tortoiseRace/greenNum.png': strip('emerald'),
  'tortoiseRace/redNum.png': strip('ruby'),

  ...family('escort/img_bccj escort/img_bcgj', ['bamboo', 'meadow'] as const, (theme) => ({
    painter: 'road',
    width: 288,
    height: 376,
    options: { theme, lanes: [266], scale: 1 },
  })),
  ...family('escort/img_bcname escort/img_bcnamebg', ['#8c2414', '#2a5a6a'], (color) =>
    pill('', color, [168, 40]),
  ),
  ...family('escort/img_bcrankb escort/img_bcrankr', ['#2a5a8c', '#8c2414'], (color) =>
    pill('', color, [48, 168]),
  ),
  ...family('escort/btn_lingqu escort/btn_jiasu escort/btn_jiebiao', ['领取', '加速', '劫镖'], cartButton),
  'escort/img_bcxz.png': { painter: 'frame', width: 288, height: 376, options: { tone: 'jade' } },
  'escort/img_lutu.png': {
    painter: 'road',
    width: 594,
    height: 284,
    options: { theme: 'meadow', lanes: [216], scale: 1 },
  },
  'escort/img_shentoutouxiang.d.png': emblemOf({ symbol: 'old-wagon', material: 'wood' }, 96),
  'escort/img_road.d.png': {
    painter: 'road',
    width: 1451,
    height: 348,
    options: { theme: 'meadow', lanes: [240, 358, 476], scale: 0.5 },
  },

  ...family(
    'wildfight/img_pkbaise wildfight/img_pkhuangse wildfight/img_pkhongse',
    ['silver', 'topaz', 'ruby'] as const,
    (material) => icon('circle', material, 228),
  ),
  'wildfight/img_baoxiang.png': icon('locked-chest', 'gold', 160),
  'wildfight/img_baoxiangkai.png': icon('open-chest', 'bronze', 160),

  'wildboss/btn_touxqi.png': inset(128, 168),
  'wildboss/btn_touxqi$select.png': button('gold', 128, 168),
  'wildboss/img_shoushuafuhao.png': pill('已首杀', '#b8321e', [104, 40]),
};
