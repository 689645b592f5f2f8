/*
 * Builds the wide banners by path, each from a text, a word that is looked up for its symbol, and
 * the index of a scene. All are made when the module loads.
 */
import type { Drawing } from '../../paint/index';
import { eveningGlow, jadeMorning, moonlitNight } from '../scenes';
import { thingOf } from '../things';
import type { Named } from './parts';

const banner = (text: string, thing: string, scene: number): Drawing => {
  // The word must be known, or taking the result apart throws on load.
  const { symbol, material = 'gold' } = thingOf(thing)!;
  return {
    painter: 'banner',
    width: 672,
    height: 200,
    options: { text, symbol, material, scene: [eveningGlow, jadeMorning, moonlitNight][scene]! },
  };
};

/**
 * The serverOpenGift files count from 1 while scenes go round by i % 3: mid1 to mid5 get 0, 1, 2,
 * 0, 1.
 */
export const banners: Named = {
  'welfare/img_qiandaobanner.d.png': banner('每日签到', '签到', 1),
  'welfare/img_leijizaixianbanner.d.png': banner('在线奖励', '预告', 0),
  'welfare/img_shengjibanner.d.png': banner('冲级豪礼', '等级', 2),
  'welfare/img_wurijubao.d.png': banner('五日聚宝', '宝库', 0),
  'activityToken/img_banner1.d.png': banner('', '战令', 0),
  'activityToken/img_banner2.d.png': banner('', '战令', 1),
  'activityToken/img_banner3.d.png': banner('', '战令', 2),
  'activityToken/img_banner4.d.png': banner('', '战令', 0),
  ...Object.fromEntries(
    ['初入江湖', '崭露头角', '名动一方', '传世神兵', '独步天下'].map((text, i) => [
      `serverOpenGift/img_kflibao_mid${i + 1}.d.png`,
      banner(text, '礼包', i % 3),
    ]),
  ),
  'setting/img_shimingbeijing.d.png': banner('实名有礼', '礼包', 1),
  'shareReward/img_tuijianyoulibeijing.d.png': banner('推荐有礼', '好友', 0),
  'bindPhone/img_bindPhoneBg.d.png': banner('绑定有礼', '礼包', 2),
};
