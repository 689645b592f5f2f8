/*
 * Maps skill ids and resource paths to plain descriptions of animated effects: the kind of
 * drawing, its colour, its size and its height. Small builders fill in the common fields; those
 * for words and triumph rest on the general one, and defeat rests on triumph, so a change to
 * triumph reaches defeat too. Numbers lead to skills and buffs, paths to everything else. The
 * generated bloodline rows are spread in first, so a row written out below them under the same
 * path would replace the generated one.
 */
import type { EffectKind } from '../clips/effects';

/**
 * One row of the tables. Kind, colour and size are required; what is optional stays undefined
 * unless a row sets it, except above, which the builder fills with 0.
 */
export interface Effect {
  kind: EffectKind;
  color: string;
  /** Half the width in points. */
  size: number;
  /** Points that the middle lies above the origin. */
  above?: number;
  /**
   * Set for the kinds that show writing: words, triumph and the two marks with a punctuation sign.
   * The other marks, such as the arrows, leave it out.
   */
  text?: string;
  /**
   * May be set without a rate, as the border rows do with 12 frames. Whoever reads a row has to
   * cope with either value being absent.
   */
  frames?: number;
  /**
   * Together with frames this gives the length of one run: the die has 40 frames at 40 per second,
   * so it lasts one second, while the tear with 16 at 10 lasts 1.6.
   */
  framesPerSecond?: number;
}

/**
 * Spreads more last, so that a field given there wins over the positional ones. A negative above
 * puts the middle below the origin: protect_normal passes -50 and so hangs 50 points under the
 * point it is attached to. To pass more, a row has to write out above, even when it is 0.
 */
const effect = (
  kind: EffectKind,
  color: string,
  size: number,
  above = 0,
  more: Partial<Effect> = {},
): Effect => ({
  kind,
  color,
  size,
  above,
  ...more,
});
/**
 * Sets no frames or rate, unlike triumph, and is narrower: a half width of 96 against 150.
 */
const words = (text: string): Effect => effect('words', '#ffd45a', 96, 0, { text });
/**
 * Runs for 16 / 14, or about 1.14 seconds.
 */
const triumph = (text: string): Effect =>
  effect('triumph', '#ffd45a', 150, 0, { text, frames: 16, framesPerSecond: 14 });

/**
 * Copies a triumph and then replaces its colour, so the kind stays triumph, and size and timing
 * stay equal. The colour has to follow the spread, or the gold would win.
 */
const defeat = (text: string): Effect => ({ ...triumph(text), color: '#9fb4c8' });

/** Of skills and buffs, by id: their rows tell whether the origin lies at the feet or in the middle of the body. */
export const skillEffects: Record<number, Effect> = {
  1: effect('hit', '#ffd890', 60),
  2: effect('hit', '#ff7a3c', 80),
  3: effect('lightning', '#8fb8ff', 110, 66),
  4: effect('bolt', '#b0ff8a', 34),
  5: effect('wave', '#e0b070', 120),
  6: effect('fire', '#ff6a2c', 110, 50),
  7: effect('aura', '#8fd8ff', 58, 56),
  8: effect('fire', '#ff7a4a', 46, 40),
  9: effect('flare', '#fff0b0', 70),
  1001: effect('slash', '#bfe4ff', 92, 56),
  1002: effect('slash', '#8fffc0', 118, 52),
  1003: effect('slash', '#ff7a2c', 118, 56),
  1004: effect('bolt', '#ffe48a', 70),
  1005: effect('slash', '#c8f0ff', 100, 56),
  1006: effect('bolt', '#a8b8ff', 44),
  1007: effect('aura', '#ffd878', 74, 60),
  1009: effect('blades', '#bfe0ff', 180, 40),
  1050: effect('flare', '#c8a8ff', 90),
  1051: effect('slash', '#c8a8ff', 96, 56),
  1101: effect('wave', '#5fd8ff', 190),
  1102: effect('blades', '#f4f4ff', 190, 30),
  1103: effect('fire', '#ff5a2c', 190, 70),
  1104: effect('seal', '#8fe0a0', 170),
  1111: effect('bolt', '#5fd8ff', 70),
  1112: effect('bolt', '#f4f4ff', 44),
  1113: effect('slash', '#ff7a3c', 130),
  1114: effect('ring', '#8fe0a0', 90, 60),
};

/** Constellations of the bloodline, each in its colour: the circle around it and a lit star. */
const constellations = [
  '#8fd8ff',
  '#8fffb0',
  '#ffd45a',
  '#ff9a6a',
  '#c8a8ff',
  '#ff8ab0',
  '#a8b8ff',
  '#ffe8b0',
];
/**
 * Each colour yields two entries, a ring and a star, and flatMap removes just the outer array, so
 * the path and effect pairs stay whole for Object.fromEntries. Numbers in the paths start at 1:
 * index 0 gives xuemai_1 and jihuo/xuemai_1, both in the first colour. Eight colours make 16
 * entries; reordering the list recolours the constellations.
 */
const bloodline = constellations.flatMap((color, index): [string, Effect][] => [
  [`ani.d/xuemai/xuemai_${index + 1}`, effect('ring', color, 230)],
  [`ani.d/xuemai/jihuo/xuemai_${index + 1}`, effect('star', color, 30)],
]);

/** Everything else that moves, by path. */
export const namedEffects: Record<string, Effect> = {
  ...Object.fromEntries(bloodline),
  'ani.d/xuemai/tupo': triumph('突破'),
  'ani.d/bagua/bo': effect('wave', '#8fd8ff', 190),
  'ani.d/bagua/xian': effect('seal', '#ffd45a', 190),
  'ani.d/bagua/jihuo': effect('seal', '#ffd45a', 184, 0, { frames: 16 }),
  'ani.d/yabiao/yabiaoanniu': effect('touch', '#ffe08a', 56),
  'ani.d/yabiao/shuangdao': effect('clash', '#ffb04a', 44),
  'ani.d/yabiao/suduxian': effect('rush', '#ffffff', 72),
  'ani.d/yabiao/shuangbei': effect('rush', '#ffd45a', 100),
  'ani.d/fabao/chuandai': effect('flare', '#ffe08a', 80),
  'ani.d/sixiang/qiehuan': effect('wave', '#ffe08a', 180),
  'fight.d/mapeffect/10004': effect('aura', '#a8e0ff', 40, 30),
  'fight.d/mapeffect/10005': effect('flare', '#ffffff', 26),
  'fight.d/mapeffect/10007': effect('flare', '#ffe8b0', 18),
  'fight.d/mapeffect/flame': effect('fire', '#ff8a3c', 34, 0, { frames: 14 }),
  'fight.d/mapeffect/click_backgroud': effect('wave', '#8fffb0', 38),
  'fight.d/mapeffect/guangquan/guangquan': effect('seal', '#ffe08a', 90),
  'fight.d/mapeffect/equip_change_0': effect('wave', '#ffe08a', 90),
  'fight.d/mapeffect/equip_change_1': effect('aura', '#ffe08a', 70, 60),
  'fight.d/mapeffect/equip_change_2': effect('flare', '#fff4c8', 90, 60),
  // They hang over the monster's head.
  'fight.d/buff/protect_normal': effect('aura', '#8fc8ff', 84, -50),
  'fight.d/buff/protect_hurt': effect('hit', '#8fc8ff', 84, -50),
  'fight.d/buildings/portal': effect('aura', '#8fc8ff', 90, 70),
  'ani.d/fenshen/luodi': effect('wave', '#8fd8ff', 70),
  'ani.d/lock_under_effect': effect('seal', '#ff6a4a', 54),
  'ani.d/biaozhu/jiantou': effect('mark', '#ff9a2c', 34),
  'ani.d/biaozhu/tanhao': effect('mark', '#ffc02c', 38, 0, { text: '！' }),
  'ani.d/biaozhu/wenhao': effect('mark', '#5fd06a', 38, 0, { text: '？' }),
  'ani.d/travel_arrow': effect('mark', '#ff6a2c', 40),
  'ani.d/travel_shaizi10': effect('die', '#ffffff', 110, 0, { frames: 40, framesPerSecond: 40 }),
  'ani.d/hand_effect': effect('border', '#ffe08a', 60, 0, { frames: 12 }),
  'ani.d/home/renwu': effect('touch', '#ffe08a', 26),
  'ani.d/automove': words('自动寻路中'),
  'ani.d/autofight': words('自动战斗中'),
  'ani.d/jiazaihuan': effect('ring', '#ffd27a', 140),
  'ani.d/title_zhidong': effect('flare', '#8fffb0', 40),
  'ani.d/chenggong': triumph('成功'),
  'ani.d/shengji': triumph('升级'),
  'ani.d/effect/qhcg': triumph('强化成功'),
  'ani.d/effect/jhcg': triumph('激活成功'),
  'ani.d/hundun/jihuo': triumph('激活成功'),
  'ani.d/hundun/shengxing': triumph('升星成功'),
  'ani.d/jingjie/jinjie': triumph('进阶成功'),
  'ani.d/miwangta/xiao': effect('border', '#ffd45a', 48, 0, { frames: 12 }),
  'ani.d/miwangta/kuang': effect('border', '#ff7a4a', 48, 0, { frames: 12 }),
  'ani.d/jingjie/jindu': effect('ring', '#7fe0b0', 187),
  'ani.d/jingjie/dianji': effect('ring', '#ffe08a', 44),
  'ani.d/summon/start': effect('seal', '#ffd27a', 150, 0, { frames: 16, framesPerSecond: 14 }),
  'ani.d/ring/shengjie': triumph('升阶成功'),
  'ani.d/citywar_fire_effect': effect('fire', '#ff7a2c', 80, 50),
  'ani.d/citywar_ccbj': effect('ring', '#6fe08a', 120),
  'ani.d/xnfd': effect('aura', '#ffd878', 100),
  'ani.d/mineOccupy_shield': effect('aura', '#8fd8ff', 100),
  'spine.d/citywar/sccg': triumph('守城成功'),
  'spine.d/citywar/ldcg': triumph('掠夺成功'),
  'spine.d/citywar/gccg': triumph('攻城成功'),
  'spine.d/citywar/scsb': defeat('守城失败'),
  'spine.d/citywar/ldsb': defeat('掠夺失败'),
  'spine.d/citywar/gcsb': defeat('攻城失败'),
  'ani.d/common/anniu': effect('gleam', '#ffe08a', 64, 0, { frames: 16, framesPerSecond: 14 }),
  'ani.d/home/tongyong': effect('flare', '#ffd27a', 48),
  'ani.d/home/bipintongyong': effect('rim', '#ffd27a', 53, 4),
  'ani.d/shouchong/shouchong': effect('rim', '#ffd27a', 50, 4),
  'ani.d/zhujiemian/dazhao': effect('flare', '#9fd0ff', 50),
  'ani.d/zhujiemian/qiu': effect('ring', '#6f8fb8', 36),
  'ani.d/forge/xuanzhong': effect('border', '#8fffd0', 54, 0, { frames: 12 }),
  'ani.d/book/ranshao': effect('fire', '#ff7a2c', 90, 40),
  'ani.d/forge/jinglian': effect('flare', '#ffd27a', 90),
  'ani.d/forge/qiangxing': effect('wave', '#ffe08a', 90),
  'ani.d/forge/baoshi': effect('flare', '#8fd8ff', 80),
  'ani.d/zhuling': effect('flare', '#8fffb0', 26),
  'ani.d/zhulinghoary': effect('flare', '#d8e0e8', 26),
  'ani.d/infrequentShop/kaixiang': triumph('开启'),
  'ani.d/wallet/hongbao': effect('flare', '#ff7a4a', 200),
  'ani.d/wallet/kaihongbao': effect('flare', '#ffd45a', 200, 0, { frames: 14 }),
  'ani.d/wallet/guang': effect('flare', '#ffd27a', 120),
  'ani.d/wallet/jinbi': effect('hit', '#ffd45a', 200, 0, { frames: 14 }),
  'ani.d/tejielibao/mabi': effect('lightning', '#ffe45a', 76, 56),
  'ani.d/tejielibao/kuangfeng': effect('blades', '#8fffc0', 84, 40),
  'ani.d/tejielibao/qiege': effect('slash', '#ff7a5a', 110),
  'itemActive.d/6005': effect('tear', '#8fd8ff', 36, 0, { frames: 16, framesPerSecond: 10 }),
  'ani.d/shuaxin': effect('flare', '#8fd8ff', 60),
};

/** From common to priceless. */
export const qualityColors = [
  '#d8e0e8',
  '#e4ecf2',
  '#6ad07a',
  '#5fb0ff',
  '#c07aff',
  '#ffa03c',
  '#ff5a4a',
  '#ffe45a',
] as const;
