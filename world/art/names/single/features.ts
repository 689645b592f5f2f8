/*
 * Collects drawings for a mix of screens, among them mail, rankings, travel, arena, recharge and
 * the home screen, in one object keyed by picture path. Entries come about in two ways: a single
 * picture is written out with its painter and size or through a helper such as icon, pill or
 * captioned, and a group of like pictures is made from a list of values and spread in. Paths given
 * to family carry no extension, unlike the keys written out in full. As the groups are merged by
 * spreading, an entry further down replaces an earlier one with the same path.
 */
import { emblemOf, groundFor } from '../tables';
import { captioned, family, flag, icon, type Named, numbered, pill, rank, written } from './parts';

/** Of the packs that new servers sell, from the cheapest on. */
const packMaterials = ['emerald', 'sapphire', 'amethyst', 'topaz', 'ruby'] as const;

/**
 * Names and values in a family are matched by position, so both lists must be changed together:
 * the second chest name, img_baoxiang2, gets the open bronze chest. The selected gift buttons are
 * keyed by i + 1 because array indexes start at 0: emerald at index 0 becomes
 * img_libaobtn1_select.png, ruby at index 4 becomes img_libaobtn5_select.png. Object.fromEntries
 * uses the key as it stands, so the extension is written out there. The flags for the daily and
 * the first recharge hold the same words and colours in two separate lists; a change to one does
 * not reach the other.
 */
export const features: Named = {
  'setting/img_huakuai.png': icon('yin-yang', 'gold', 48),
  'mail/img_xinjian.png': icon('envelope', 'topaz', 72),
  'mail/img_xinjiankaifeng.png': icon('envelope', 'paper', 72),
  'mail/img_fujian.png': icon('locked-chest', 'gold', 56),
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
  'fiveDayTreasure/img_jubaopen.d.png': icon('cauldron', 'gold', 240, { glow: '#ffb040' }),
  'fiveDayTreasure/img_yichouqu.png': pill('已抽取', '#7a2a16', [84, 32]),
  ...written('fiveDayTreasure', 'img_jinrubaoku img_chongxinjubao', 40),
  ...written('wxshare', 'img_lingjiang img_fenxiang', 40),
  'common/btn_chongzhiann.png': { painter: 'button', width: 224, height: 80, options: { tone: 'gold' } },
  'microAppGift/anniu_hongbao_s.png': pill('下载微端', '#a3620e', [224, 80]),
  ...numbered(
    1,
    5,
    (id) => `serverOpenGift/img_libaobtn${id}`,
    (id) => icon('present', packMaterials[id - 1]!, 120),
  ),
  ...Object.fromEntries(
    packMaterials.map((material, i) => [
      `serverOpenGift/img_libaobtn${i + 1}_select.png`,
      icon('present', material, 120, { glow: '#ffd27a' }),
    ]),
  ),
  'moonlightBox/img_baohedakai.png': icon('open-treasure-chest', 'amethyst', 240),
  'moonlightBox/img_baoheguanbi.png': icon('locked-chest', 'amethyst', 240, {
    accent: { material: 'gold', side: 'middle', share: 0.4 },
  }),
  'vip/img_dian.png': icon('diamonds', 'gold', 24),
  'vip/img_newdian.png': flag('新', '#c8321e', [26, 26]),
  'rank/img_chakan.png': icon('magnifying-glass', 'gold', 56),
  'rank/img_dengji.png': icon('upgrade', 'jade', 40),
  'rank/img_zhanlli.png': icon('crossed-swords', 'gold', 40),
  'travel/btn_shaizi.png': captioned('rolling-dices', 'gold', '掷骰', 144, '#1c4a6e'),
  'travel/btn_tiaozhan.png': captioned('crossed-swords', 'gold', '挑战', 144, '#8e2416'),
  'travel/btn_shuaxin.png': captioned('clockwise-rotation', 'jade', '刷新', 104, '#4a3a1a'),
  'travel.d/yun/img_yun.png': { painter: 'cloudlet', width: 256, height: 112 },
  'arena/img_yunduo.png': { painter: 'cloudlet', width: 480, height: 160 },
  ...family('arena/img_diyim arena/img_dierming arena/img_disanm', [1, 2, 3], (place) => rank(place, 88)),
  ...family('ladder/img_diyiming ladder/img_dierming ladder/img_disanming', [1, 2, 3], (place) =>
    rank(place, 64),
  ),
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
  // A book lies on it.
  'home/img_xiandiban.png': {
    painter: 'menuIcon',
    width: 88,
    height: 88,
    options: { symbol: '', material: 'gold', color: groundFor('shadow'), caption: '影分身' },
  },
  'home/img_gongnengkaiqibg.png': emblemOf({ symbol: '', material: 'gold' }, 88),
  // Above and below the stage on tall screens.
  'home/main_taitou_1.d.jpg': { painter: 'bottomBar', width: 720, height: 59, options: { turned: true } },
  'home/img_iphonex_bottom.d.jpg': { painter: 'bottomBar', width: 720, height: 47 },
  'home/img_touxiangkuang.png': {
    painter: 'qualityFrame',
    width: 112,
    height: 112,
    options: { material: 'gold', rich: true, clear: true },
  },
  'home/img_huobi.png': { painter: 'track', width: 144, height: 36 },
  'home/img_dengji.png': pill('', '#9a2c18', [64, 30]),
  'home/img_suo.png': icon('padlock', 'gold', 48),
  // Health and mana stand in them as high as they are; empty, full, full.
  ...family('home/img_qiu home/img_xueqiu home/img_lanqiu', ['#2b1a16', '#c9281c', '#2458c4'], (color) =>
    emblemOf({ symbol: '', material: 'gold' }, 88, { color }),
  ),
  ...numbered(
    0,
    16,
    (level) => `home/img_vip_${level}`,
    (level) => pill(`V${level}`, '#a3620e', [56, 30]),
  ),
  'icon.png': emblemOf({ symbol: 'pagoda', material: 'gold' }, 96, { color: '#b8401e' }),
};
