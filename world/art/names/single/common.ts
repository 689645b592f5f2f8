import { qualityMaterials } from '../things';
import { icon, inset, type Named, numbered, pill, rank } from './parts';

const channels: Record<number, readonly [string, string]> = {
  1: ['世界', '#b8701a'],
  2: ['行会', '#2a8a5a'],
  3: ['队伍', '#2a6ab8'],
  4: ['私聊', '#a83a8a'],
  5: ['系统', '#b8321e'],
  14: ['跨服', '#7a3ac0'],
};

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
  'common2/img_bubble.png': { painter: 'bubble', width: 128, height: 112 },
  'common.d/img_modi.png': { painter: 'inkDrop', width: 256, height: 256 },
  'common.d/img_di1.png': { painter: 'shade', width: 64, height: 64 },
  'common.d/img_di2.png': inset(64, 64),
  'common.d/img_di3.png': { painter: 'shade', width: 64, height: 64 },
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
  ...numbered(
    0,
    8,
    (n) => `border/border_${n}`,
    (n) => ({
      painter: 'qualityFrame',
      width: 88,
      height: 88,
      options:
        n === 0 ? { material: 'bronze', clear: true } : { material: qualityMaterials[n]!, rich: n >= 5 },
    }),
  ),
  ...numbered(
    0,
    7,
    (n) => `common/img_pinzhi${n}.d`,
    (n) =>
      pill(
        ['普通', '普通', '优秀', '精良', '史诗', '传说', '神话'][n]!,
        ['#777', '#777', '#2a9a4a', '#2a6ac8', '#8a3ac8', '#d8821a', '#d02a2a'][n]!.padEnd(7, '7'),
        [64, 30],
      ),
  ),
  ...numbered(
    1,
    3,
    (n) => `common/img_num2_${n}`,
    (n) => rank(n, 48),
  ),
  ...numbered(
    0,
    20,
    (n) => `common/img_chat_${n}`,
    (n) => {
      const [text, color] = channels[n] ?? ['频道', '#5a6a7a'];
      return pill(text, color, [50, 24]);
    },
  ),
  ...numbered(
    0,
    15,
    (n) => `wgt/img_equip_star${n}`,
    (n) =>
      icon(
        'flat-star',
        (['silver', 'topaz', 'amethyst', 'ruby'] as const)[Math.min(3, Math.ceil(n / 5))]!,
        56,
        { margin: 0.02 },
      ),
  ),
};
