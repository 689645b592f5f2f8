/*
 * Builds the table of drawings for daily tasks, gift packs, sign-in, passes and goals, keyed by
 * picture path. Three helpers fill the repeated parts: family pairs a list of paths, parted by
 * spaces, with a list of values in the same order; numbered walks through numbers; written takes a
 * folder, names and a height. Their results are spread between single entries into one object, all
 * while the module loads. The price labels read passPrices at that moment, so the shop's table has
 * to be ready before this one.
 */
import { passPrices } from '../../../tables/content/shop/prices';
import { lettering } from '../captions';
import { emblemOf } from '../emblems';
import { eveningGlow, jadeMorning, moonlitNight, views } from '../scenes';
import {
  button,
  composed,
  family,
  flag,
  icon,
  inset,
  type Named,
  numbered,
  pageBanner,
  pill,
  range,
  rank,
  tab,
  written,
} from './parts';

/** Days, tasks and gifts. */

/** Of the packs that new servers sell, from the cheapest on. */
const packMaterials = ['emerald', 'sapphire', 'amethyst', 'topaz', 'ruby'] as const;

/**
 * Looks of the first, second and third place, in that order. The goal bars read it with place - 1,
 * so place 1 is gold and place 3 is cinnabar; a fourth place would need a fourth entry here.
 */
const places = ['gold', 'jade', 'cinnabar'] as const;

/**
 * In a family, position decides and not the number in a name: the open chest is second in its list
 * and so goes to img_baoxiang2. Gift banners use the index i, from 0, for the title and i % 3 for
 * the view, so the fourth has '传世神兵' over views[0]. Gift buttons use the number itself: id 5 reads
 * packMaterials[4], ruby, and the selected one differs by its glow alone. Price labels show the
 * yuan from the table, whatever their paths say. A goal bar is 80 high and its medal of 56 starts
 * at 12, which leaves 12 below.
 */
export const events: Named = {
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

  ...numbered('serverOpenGift/img_kflibao_mid#.d', range(1, 5), (_, i) =>
    pageBanner(['初入江湖', '崭露头角', '名动一方', '传世神兵', '独步天下'][i]!, '礼包', views[i % 3]!),
  ),
  ...numbered('serverOpenGift/img_libaobtn#', range(1, 5), (id) =>
    icon('present', packMaterials[id - 1]!, 120),
  ),
  ...numbered('serverOpenGift/img_libaobtn#_select', range(1, 5), (id) =>
    icon('present', packMaterials[id - 1]!, 120, { glow: '#ffd27a' }),
  ),

  ...written('wxshare', 'img_lingjiang img_fenxiang', 40),

  'microAppGift/anniu_hongbao_s.png': pill('下载微端', '#a3620e', [224, 80]),

  'moonlightBox/img_baohedakai.png': icon('open-treasure-chest', 'amethyst', 240),
  'moonlightBox/img_baoheguanbi.png': icon('locked-chest', 'amethyst', 240, {
    accent: { material: 'gold', side: 'middle', share: 0.4 },
  }),

  'welfare/img_qiandaobanner.d.png': pageBanner('每日签到', '签到', jadeMorning),
  'welfare/img_leijizaixianbanner.d.png': pageBanner('在线奖励', '预告', eveningGlow),
  'welfare/img_shengjibanner.d.png': pageBanner('冲级豪礼', '等级', moonlitNight),
  'welfare/img_wurijubao.d.png': pageBanner('五日聚宝', '宝库', eveningGlow),

  'activityToken/img_banner1.d.png': pageBanner('', '战令', eveningGlow),
  'activityToken/img_banner2.d.png': pageBanner('', '战令', jadeMorning),
  'activityToken/img_banner3.d.png': pageBanner('', '战令', moonlitNight),
  'activityToken/img_banner4.d.png': pageBanner('', '战令', eveningGlow),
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
  ...numbered('activityToken/img_tisheng#txt', [1, 3, 5], (count) => lettering(`提升${count}级`, 152, 40)),
  'activityToken/img_tishengbg1.png': button('lacquer', 184, 184),
  'activityToken/img_tishengbg2.png': button('gold', 184, 184),
  ...family(
    'activityToken/img_98yuan activityToken/img_38yuan',
    [passPrices.deluxe.yuan, passPrices.upgrade.yuan],
    (yuan) => lettering(`${yuan}元`, 144, 56, { glow: '#ff9a40' }),
  ),

  'shareReward/img_tuijianyoulibeijing.d.png': pageBanner('推荐有礼', '好友', eveningGlow),

  'bindPhone/img_bindPhoneBg.d.png': pageBanner('绑定有礼', '礼包', moonlitNight),

  'growRoad/btn_baoxiang.png': icon('locked-chest', 'gold', 96, { glow: '#ffb040' }),

  'goal/img_kongwei.png': emblemOf({ symbol: 'hooded-figure', material: 'ink' }, 128),
  ...family('goal/img_diyi goal/img_dier goal/img_disan', [1, 2, 3], (place) =>
    composed(656, 80, [
      { x: 0, y: 0, drawing: button(places[place - 1]!, 656, 80) },
      { x: 16, y: 12, drawing: rank(place, 56) },
    ]),
  ),
  'goal/img_houmian.png': button('lacquer', 656, 80),

  ...family('notice/img_kaiqztai notice/img_weikaizhuangtai', [0, 1], () => inset(208, 200)),

  'seventarget/img_tab.png': tab(88, 72),
  'seventarget/img_tab$select.png': tab(88, 72, true),

  'signIn/img_kuang.png': inset(112, 152),
  'signIn/img_kuang$select.png': button('gold', 112, 152),
};
