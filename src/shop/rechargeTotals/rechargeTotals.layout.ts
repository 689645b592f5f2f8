/*
 * Describes the layouts of three recharge pages. The names under `var` and `on` are tied to the
 * view classes: `lstReward` with `cellChildClick` is answered by `onLstRewardCellChildClick`, so a
 * name has to change on both sides. Small helpers build the captioned values, the reward list and
 * the button that the pages share.
 */
import { label, list, type Part, type Parts, view } from '../../base/layout';
import { centered, colors, fill, framedList, goldButton, pages, picture, texts } from '../../base/theme';

/**
 * The width of one fact: a caption of 184, a gap of 8 and a value of 320 - 192 = 128. Facts at x
 * 40 and 360 therefore stand side by side without overlapping.
 */
const half = { width: 320, height: 40 } as const;

/** A caption with its value, in one line. */
const fact = (text: string, name: string, x: number, top: number): Parts => [
  label({ ...texts.text, align: 'right', valign: 'middle', text, x, top, width: 184, height: 40 }),
  label({
    var: name,
    ...texts.heading,
    color: colors.brightGold,
    valign: 'middle',
    x: x + 192,
    top,
    width: half.width - 192,
    height: 40,
  }),
];

/**
 * `top` depends on the frame above and leaves 16 below it: 8 + 64 + 16 = 88 on one page, 8 + 104 +
 * 16 = 128 on the other. The 112 at the bottom keeps room for the button.
 */
const steps = (cell: string, empty: string, top: number): Part =>
  framedList({ var: 'lstReward', cell, empty, on: 'cellChildClick', left: 24, right: 24, top, bottom: 112 });

const goToShop = goldButton({ var: 'btnGoto', label: '前往充值', centerX: 0, bottom: 16 });

export default {
  DayRechargeView: view({ ...pages.singleSize, ...fill }, [
    picture('common/img_neikuang.png', { left: 24, right: 24, top: 8, height: 232 }),
    label({
      ...texts.heading,
      ...centered,
      text: '每日累计充值10元，即计入一天',
      left: 40,
      right: 40,
      top: 16,
      height: 40,
    }),
    list({
      var: 'lstReward',
      cell: 'FlagItemCellView',
      centerX: 0,
      top: 72,
      width: 608,
      height: 96,
      repeatX: 5,
      repeatY: 1,
      spaceX: 12,
    }),
    fact('已充值天数：', 'lblTotalDay', 40, 188),
    fact('今日已充值：', 'lblCurValue', 360, 188),
    framedList({
      var: 'lstDay',
      cell: 'DayRechargeCellView',
      on: 'cellChildClick',
      left: 24,
      right: 24,
      top: 256,
      bottom: 8,
    }),
  ]),

  CumulativeDayRechargeView: view({ ...pages.singleSize, ...fill }, [
    picture('common/img_neikuang.png', { left: 24, right: 24, top: 8, height: 64 }),
    fact('今日累计充值：', 'lblRecharge', 32, 20),
    label({
      var: 'lblTicker',
      ...texts.value,
      align: 'right',
      valign: 'middle',
      right: 48,
      top: 20,
      width: 280,
      height: 40,
    }),
    steps('CumulativeCellView', '今日暂无活动', 88),
    goToShop,
  ]),

  CumulativeRechargeView: view({ ...pages.singleSize, ...fill }, [
    picture('common/img_neikuang.png', { left: 24, right: 24, top: 8, height: 104 }),
    label({ var: 'lblTime', ...texts.value, ...centered, left: 40, right: 40, top: 16, height: 40 }),
    fact('活动累计充值：', 'lblRecharge', 168, 60),
    steps('CumulativeCellView', '当前暂无活动', 128),
    goToShop,
  ]),
};
