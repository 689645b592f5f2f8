/*
 * Builds a table from picture path to a description of how to draw it: painter, width and height,
 * and options where needed. Nothing is painted here; the calls to icon, pill, inset, lettering and
 * the like give the entries, and the table is filled once, when the module loads. Runs of numbered
 * pictures go through numbered, which takes a path with # in place of the number, the numbers and
 * a function from number to drawing. The spreads merge those runs into the same flat table as the
 * entries written out by hand, so a path must not turn up twice unless the later one is meant to
 * win.
 */
import { lettering } from '../captions';
import { emblemOf } from '../emblems';
import { eveningGlow } from '../scenes';
import { qualityMaterials } from '../things';
import { icon, inset, type Named, numbered, pill, range, rank } from './parts';

/** Marks, frames and grounds that every screen uses. */

const channels: Record<number, readonly [string, string]> = {
  1: ['世界', '#b8701a'],
  2: ['行会', '#2a8a5a'],
  3: ['队伍', '#2a6ab8'],
  4: ['私聊', '#a83a8a'],
  5: ['系统', '#b8321e'],
  14: ['跨服', '#7a3ac0'],
};

/** Of a position: unlit, then a look for each nine stars. */
const starMaterials = ['silver', 'topaz', 'sapphire', 'amethyst', 'ruby', 'jade'] as const;

/**
 * Ranges include both ends: range(0, 6) needs the seven labels and seven colours of the quality
 * pills. There padEnd fills the short grey, so '#777' becomes '#777777', while colours that
 * already have seven characters stay as they are. Stars run past their six materials, so Math.min
 * holds the index at the last: n = 3 gives amethyst, n = 5 to 14 give jade. Border 0 is a clear
 * bronze frame; the others take qualityMaterials[n], which needs entries 1 to 7, and turn rich
 * from 5 on.
 */
export const common: Named = {
  'common/red_point.png': { painter: 'redPoint', width: 28, height: 28 },
  'common/img_xiang.png': icon('clover', 'emerald', 48),
  'common/img_tipswenzizhuangshi.png': icon('diamonds', 'gold', 16, { margin: 0.1 }),
  'common.d/img_tiaojianbuzhu.png': { painter: 'tipBand', width: 360, height: 60 },
  'common.d/tipbg/img_hdbg.png': { painter: 'tipBand', width: 162, height: 39 },
  'common.old/img_tipsframe2.png': { painter: 'tipBand', width: 480, height: 40 },
  'common.d/commonBg/arrow_green.png': {
    painter: 'sign',
    width: 28,
    height: 28,
    options: { sign: 'up', tone: 'jade' },
  },
  // Over what is shut as a whole.
  'common.d/img_suo.png': icon('padlock', 'gold', 96),
  'common.d/img_modi.png': { painter: 'inkDrop', width: 256, height: 256 },
  'common.d/img_di1.png': { painter: 'shade', width: 64, height: 64 },
  'common.d/img_di2.png': inset(64, 64),
  'common.d/img_di3.png': { painter: 'shade', width: 64, height: 64 },
  ...numbered('common/img_pinzhi#.d', range(0, 6), (n) =>
    pill(
      ['普通', '普通', '优秀', '精良', '史诗', '传说', '神话'][n]!,
      ['#777', '#777', '#2a9a4a', '#2a6ac8', '#8a3ac8', '#d8821a', '#d02a2a'][n]!.padEnd(7, '7'),
      [64, 30],
    ),
  ),
  ...numbered('common/img_num2_#', range(1, 3), (n) => rank(n, 48)),
  ...numbered('common/img_chat_#', range(0, 19), (n) => {
    // Twenty numbers are drawn but six have a channel of their own, so the fallback keeps the rest
    // from failing on destructuring. 14 gives '跨服' in violet; 6 is not listed and gives '频道' in
    // grey.
    const [text, color] = channels[n] ?? ['频道', '#5a6a7a'];
    return pill(text, color, [50, 24]);
  }),
  'common/btn_chongzhiann.png': { painter: 'button', width: 224, height: 80, options: { tone: 'gold' } },
  'common.d/img_wujilu.png': lettering('暂无记录', 240, 64),

  'common2/img_bubble.png': { painter: 'bubble', width: 128, height: 112 },

  'wgt/img_jiantoushang.png': {
    painter: 'sign',
    width: 32,
    height: 32,
    options: { sign: 'up', tone: 'jade' },
  },
  'wgt/img_jiantouxia.png': {
    painter: 'sign',
    width: 32,
    height: 32,
    options: { sign: 'down', tone: 'cinnabar' },
  },
  ...numbered('wgt/img_equip_star#', range(0, 14), (n) =>
    icon('round-star', starMaterials[Math.min(n, starMaterials.length - 1)]!, 56, { margin: 0.02 }),
  ),

  ...numbered('border/border_#', range(0, 7), (n) => ({
    painter: 'qualityFrame',
    width: 88,
    height: 88,
    options: n === 0 ? { material: 'bronze', clear: true } : { material: qualityMaterials[n]!, rich: n >= 5 },
  })),

  'icon.png': emblemOf({ symbol: 'pagoda', material: 'gold' }, 96, { color: '#b8401e' }),

  'adaptbg/img_timg.d.jpg': { painter: 'scenery', width: 720, height: 1280, options: eveningGlow },
  'adaptbg/img_quendal.d.jpg': { painter: 'scenery', width: 720, height: 1280, options: eveningGlow },
};
