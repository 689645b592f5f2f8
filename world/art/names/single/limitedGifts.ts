/*
 * Builds the drawings for offers that run for a limited time, keyed by picture path: tabs,
 * banners, day titles, price captions and digits. Helpers that make several entries at once return
 * records, which are spread into the one table beside the single icons.
 */
import { lettering } from '../captions';
import { eveningGlow, moonlitNight, views } from '../scenes';
import { banner, captions, family, icon, type Named, numbered, range, tab, tabs } from './parts';

/** Offers that last some days or minutes. */

const digit = { width: 50, height: 70 } as const;

/**
 * Read with day - 1, so day 3 gives '三' and the title '第三日首充'. One character stands for one day;
 * the order must stay.
 */
const days = '一二三四五六七';

/**
 * In the first family true and false alternate, so the first name of each pair is the selected
 * tab. Views turn with day % 3: day 1 takes views[1], day 3 takes views[0]. The four timeDiscount
 * tab sets are separate records, which Object.assign joins into one before the spread.
 */
export const limitedGifts: Named = {
  ...family(
    'surpriseGift/img_tabaut1 surpriseGift/img_tabaut2 partnerGift/btn_shuxin01 partnerGift/btn_shuxin02',
    [true, false, true, false],
    (selected) => tab(168, 72, selected),
  ),
  'surpriseGift/img_lihe.d.png': icon('present', 'ruby', 160, { glow: '#ffb040' }),

  ...numbered('sevenRecharge/img_title#.d', range(1, 7), (day) =>
    lettering(`第${days[day - 1]}日首充`, 240, 64),
  ),
  ...numbered('sevenRecharge/img_day#.d', range(1, 7), (day) =>
    banner('首充豪礼', 'present', 'ruby', views[day % 3]!, [560, 168]),
  ),

  ...tabs('continuousRecharge/btn_yeqian', 208),
  ...captions({
    'continuousRecharge/img_30': '三十元档',
    'continuousRecharge/img_98': '九十八元档',
    'continuousRecharge/img_198': '一九八元档',
  }),

  ...Object.assign({}, ...[1, 2, 3, 4].map((id) => tabs(`timeDiscount/img_btn${id}`, 160))),

  'godGift/img_dianji.png': lettering('点击领取心意', 320, 56, { glow: '#ff9a40' }),

  ...numbered('supergift/img_cjshuzi#', range(0, 9), (value) =>
    lettering(String(value), digit.width, digit.height, { plain: true }),
  ),

  'serverOpenFashion/img_haibao1.d.png': banner('豪送时装', 'kimono', 'silk', eveningGlow, [672, 200]),
  'serverOpenFashion/img_haibao2.d.png': banner('豪送时装', 'kimono', 'sapphire', moonlitNight, [672, 200]),
  'serverOpenFashion/icon_shouchong.png': icon('present', 'ruby', 80),
  'serverOpenFashion/icon_yueka.png': icon('moon', 'silver', 80),
  'serverOpenFashion/icon_qiege.png': icon('sword-slice', 'silver', 80),
  'serverOpenFashion/icon_yongjiukatu.png': icon('infinity', 'gold', 80),
  'serverOpenFashion/icon_fashion1.png': icon('kimono', 'silk', 96, { glow: '#ffb040' }),
  'serverOpenFashion/icon_fashion2.png': icon('kimono', 'topaz', 96, { glow: '#ffb040' }),
};
