/*
 * Builds a table from picture paths to drawing descriptions, each naming a painter, a size and
 * mostly some options. Nothing is painted here: the local helpers and those from parts return
 * plain objects, and composed nests such objects as parts placed by x and y. The table is filled
 * once, while the module loads, so the constants and helpers it calls must be defined above it.
 * Single pictures are written out with their full path, while groups of similar ones go through
 * family and are spread into the same object.
 */
import { lettering } from '../captions';
import { eveningGlow, moonlitNight } from '../scenes';
import { emblemOf } from '../tables';
import { composed, family, icon, inset, type Named, pill, tab } from './parts';

/** Grounds of rows, tabs and marks that the features name in their own way. */

const digits = '0123456789+-.万亿';
/**
 * Width in pixels of one character, used for the step between characters, for the box each is
 * lettered in and for the whole strip, so these three cannot drift apart. With the 15 characters
 * of digits the strip is 15 * 24 = 360 wide; "+" has index 10 and starts at 240, and the last
 * character starts at 336. The order of digits therefore fixes where each one is found. The total
 * counts UTF-16 units but the parts count whole characters, which agree as long as no character
 * needs a surrogate pair.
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
 * The tone goes into the options and the size stays outside them, where every Drawing carries it.
 * The result serves as a whole picture or as the ground at 0, 0 of a composition with the same
 * size. In cartButton the 84 by 48 caption box at 6, 12 leaves equal margins on the 96 by 72
 * ground: 6 + 84 + 6 and 12 + 48 + 12.
 */
const row = (
  tone: 'gold' | 'jade' | 'cinnabar' | 'lacquer',
  width: number,
  height: number,
): Named[string] => ({
  painter: 'button',
  width,
  height,
  options: { tone },
});
/**
 * The order matters, since family pairs names and values by index: the first name of the goal
 * group gets gold and the fourth lacquer. A fifth name without a fifth tone would still compile
 * and would hand undefined to row. "as const" keeps the literal types; as plain strings the tones
 * would not fit the parameter of row.
 */
const places = ['gold', 'jade', 'cinnabar', 'lacquer'] as const;

/** What a player can do about a cart on the road. */
const cartButton = (text: string): Named[string] =>
  composed(96, 72, [
    { x: 0, y: 0, drawing: row('gold', 96, 72) },
    { x: 6, y: 12, drawing: lettering(text, 84, 48, { material: 'paleGold', plain: true, size: 28 }) },
  ]);

/**
 * Both parts start at 0, 0 and take the full size, so the frame runs along the edge of the inset
 * and the picture keeps the size of its unchosen counterpart, such as 160 by 168 or 136 by 136.
 * The parts module exports a function with the same body, which a change here does not reach.
 */
const chosen = (width: number, height: number): Named[string] =>
  composed(width, height, [
    { x: 0, y: 0, drawing: inset(width, height) },
    { x: 0, y: 0, drawing: { painter: 'frame', width, height, options: { tone: 'jade' } } },
  ]);

/**
 * Keys include the extension. family splits its names at single spaces and adds ".png" itself, so
 * a name ending in ".d" becomes ".d.png", and the ".jpg" pictures have to be written out. If a
 * path occurs twice, the later entry wins without an error when one of them comes from a spread.
 * Some sizes are worked out from the value: the pedestals for 240 and 160 are 96 and 64 high. In
 * the guild rows an icon of 96 at y 20 sits midway in the height of 136.
 */
export const more: Named = {
  'fight/door_05_half.png': { painter: 'gate', width: 360, height: 1280 },
  'adaptbg/img_timg.d.jpg': { painter: 'scenery', width: 720, height: 1280, options: eveningGlow },
  'adaptbg/img_quendal.d.jpg': { painter: 'scenery', width: 720, height: 1280, options: eveningGlow },
  'losttower/img_beijing.d.jpg': { painter: 'scenery', width: 688, height: 640, options: moonlitNight },
  'assets/shareUrl.jpg': { painter: 'scenery', width: 500, height: 400, options: eveningGlow },

  // Clouds that drift over a map, drawn five times as large.
  'fight.d/mapeffect/10006.png': { painter: 'cloudlet', width: 160, height: 80 },

  'tortoiseRace/greenNum.png': strip('emerald'),
  'tortoiseRace/redNum.png': strip('ruby'),
  'travel/img_shang.png': { painter: 'sign', width: 48, height: 48, options: { sign: 'up' } },
  'travel/img_xia.png': { painter: 'sign', width: 48, height: 48, options: { sign: 'down' } },

  'travel/img_youli.png': lettering('游历', 94, 64),
  'travel/img_gxtg.png': lettering('恭喜通关', 320, 72, { glow: '#ff9a40' }),
  'growRoad/btn_baoxiang.png': icon('locked-chest', 'gold', 96, { glow: '#ffb040' }),
  'curiosities/img_xiaodiban.png': inset(160, 168),
  'curiosities/img_xiaodiban2.png': chosen(160, 168),

  'goal/img_kongwei.png': emblemOf({ symbol: 'hooded-figure', material: 'ink' }, 128),
  ...family('goal/img_diyi goal/img_dier goal/img_disan goal/img_houmian', places, (tone) =>
    row(tone, 640, 88),
  ),
  ...family(
    'ladder/img_ceng1 ladder/img_ceng2 ladder/img_ceng1d ladder/img_ceng2d',
    ['jade', 'cinnabar', 'lacquer', 'lacquer'] as const,
    (tone) => row(tone, 400, 96),
  ),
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
    'guildList/img_baihu.d guildList/img_tianlong.d guildList/img_xuanwu.d guildList/img_zhuquer.d guildList/img_hanghui.d',
    [
      ['tiger-head', 'silver'],
      ['sea-dragon', 'gold'],
      ['tortoise', 'emerald'],
      ['eagle-emblem', 'ruby'],
      ['vertical-banner', 'bronze'],
    ] as const,
    ([symbol, material]) =>
      composed(656, 136, [
        { x: 0, y: 0, drawing: row('lacquer', 656, 136) },
        { x: 24, y: 20, drawing: icon(symbol, material, 96) },
      ]),
  ),

  ...family(
    'guild/img_shengmingtisheng guild/img_gongjitisheng guild/img_fangyutisheng guild/img_shengmingzengfu guild/img_gongjizengfu guild/img_fangyuzengfu',
    ['heart-plus', 'crossed-swords', 'shield', 'health-increase', 'sword-brandish', 'armor-upgrade'],
    (symbol) => icon(symbol, 'gold', 104),
  ),
  ...family(
    'guild/btn_dating.d guild/btn_shangdian.d guild/btn_jineng.d guild/btn_baoku.d',
    ['pagoda', 'shop', 'spell-book', 'open-treasure-chest'],
    (symbol) => icon(symbol, 'gold', 240),
  ),
  'guild/icon_hanghuijuanxian.png': icon('coins-pile', 'gold', 96),
  'guild/img_jinengkuang.png': { painter: 'frame', width: 136, height: 136, options: { tone: 'gold' } },
  'guild/img_jinengkuang$select.png': chosen(136, 136),
  'guild/img_vs.png': icon('sword-clash', 'ruby', 128),

  'ladder/img_zuixiaodui.png': icon('coins', 'gold', 120),
  'ladder/img_zhongdedui.png': icon('coins-pile', 'gold', 120),
  'ladder/img_yidadui.d.png': icon('open-treasure-chest', 'gold', 140),
  'arena/img_louti.png': icon('3d-stairs', 'bronze', 120),
  ...family('arena/img_dizuo02 arena/img_xiaodiz', [240, 160], (size) => ({
    painter: 'pedestal',
    width: size,
    height: size * 0.4,
  })),

  ...family('notice/img_kaiqztai notice/img_weikaizhuangtai', [0, 1], () => inset(208, 200)),
  ...family(
    'surpriseGift/img_tabaut1 surpriseGift/img_tabaut2 partnerGift/btn_shuxin01 partnerGift/btn_shuxin02',
    [true, false, true, false],
    (selected) => tab(168, 72, selected),
  ),
  'seventarget/img_tab.png': tab(88, 72),
  'seventarget/img_tab$select.png': tab(88, 72, true),
  'signIn/img_kuang.png': inset(112, 152),
  'signIn/img_kuang$select.png': row('gold', 112, 152),
  'state/img_hua01.png': lettering('此境已圆满', 320, 64),
  'state/img_huashu02.png': lettering('已臻化境', 320, 64),
  ...family(
    'wildfight/img_pkbaise wildfight/img_pkhuangse wildfight/img_pkhongse',
    ['silver', 'topaz', 'ruby'] as const,
    (material) => icon('circle', material, 228),
  ),
  'wildfight/img_baoxiang.png': icon('locked-chest', 'gold', 160),
  'wildfight/img_baoxiangkai.png': icon('open-chest', 'bronze', 160),
  'wildboss/btn_touxqi.png': inset(128, 168),
  'wildboss/btn_touxqi$select.png': row('gold', 128, 168),
  'wildboss/img_shoushuafuhao.png': pill('已首杀', '#b8321e', [104, 40]),
  'microAppGift/anniu_hongbao_s.png': icon('packet', 'cinnabar', 160, { glow: '#ffb040' }),
  'firstRecharge/img_payCheckDlgIcon.d.png': icon('ingot', 'gold', 160, { glow: '#ffb040' }),
  // How the fight of two guilds for one another's members has ended.
  'fight/img_hanghuixinx2.png': lettering('本行会赢得合并战', 396, 44),
  'fight/img_hanghuixinxi.png': lettering('本行会未能取胜', 396, 44),
  'fight/img_tunbiz.d.png': emblemOf({ symbol: 'crossed-swords', material: 'silver' }, 96),
  'fight/img_wprldmap.d.png': emblemOf({ symbol: 'treasure-map', material: 'paper' }, 144, {
    shape: 'square',
  }),
  'fightDlg/img_hanghuid.d.png': row('lacquer', 584, 104),
  'fightDlg/img_diyihanghuidi.d.png': row('gold', 584, 104),
  'skill/img_shengjdiabn.png': inset(96, 40),
  'artifact/img_tubiakl1.png': { painter: 'slot', width: 88, height: 88 },
  'suit/img_shuodiban.png': { painter: 'slot', width: 88, height: 88 },
  'common.d/img_wujilu.png': lettering('暂无记录', 240, 64),
};
