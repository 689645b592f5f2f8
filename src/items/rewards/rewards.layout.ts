/*
 * Describes three views for rewards: a row with a condition and its button, a struck-through
 * price, and a strip of days. The `var` names match the fields that the view classes declare, such
 * as `lblText`, `boxStrike` and `lstDays`, so the two must change together. Backgrounds are listed
 * first so that the other parts lie over them.
 */
import { box, embed, image, label, list, view } from '../../base/layout';
import { centered, colors, iconRow, picture, smallButton, texts } from '../../base/theme';

const rowWidth = 656;
/**
 * With the gap of 8 between cells, five days take 552 of the 656. A sixth would end at 664, so the
 * strip has to scroll from there on.
 */
const dayWidth = 104;
const dayHeight = 136;
const iconScale = 0.75;
const rewardsWidth = 456;

/**
 * `btnGet` and `imgTaken` share one place and start hidden, until `showClaim` picks by status.
 * `lblProgress`, `lblPrice` and `boxStrike` have no `x` because their views set it once the
 * neighbouring width is known. The names under `on` correspond to the handlers `onLstDaysRender`
 * and `onLstDaysCellClick`.
 */
export default {
  RewardRowView: view({ width: rowWidth, height: 128 }, [
    picture('common/img_neikuang.png', { width: rowWidth, height: 128 }),
    label({
      var: 'lblText',
      ...texts.text,
      valign: 'middle',
      overflow: 'shrink',
      x: 16,
      y: 8,
      width: 376,
      height: 36,
    }),
    label({ var: 'lblProgress', ...texts.text, valign: 'middle', y: 8, height: 36 }),
    iconRow({ x: 12, y: 46, scale: iconScale, width: rewardsWidth }),
    smallButton({ var: 'btnGet', right: 16, centerY: 0, visible: false }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', right: 16, centerY: 0, visible: false }),
  ]),

  ListPrice: view({ width: 240, height: 32 }, [
    image({ var: 'imgCost', width: 32, height: 32 }),
    label({ var: 'lblPrice', ...texts.small, valign: 'middle', height: 32 }),
    box({ var: 'boxStrike', y: 15 }),
    picture('common/img_heidi.png', { var: 'imgDiscount', right: 0, width: 72, height: 32 }),
    label({
      var: 'lblDiscount',
      ...texts.small,
      ...centered,
      color: colors.brightGold,
      right: 0,
      width: 72,
      height: 32,
    }),
  ]),

  DayTabs: view({ width: rowWidth, height: dayHeight }, [
    list({
      var: 'lstDays',
      cell: {
        width: dayWidth,
        height: dayHeight,
        parts: [
          picture('common/img_neikuang.png', { width: dayWidth, height: dayHeight }),
          picture('common/img_xuanzhong.png', { var: 'imgSelected', width: dayWidth, height: dayHeight }),
          embed('BaseIcon', { var: 'viewIcon', centerX: 0, y: 4 }),
          label({
            var: 'lblTaken',
            ...texts.small,
            ...centered,
            color: colors.jade,
            stroke: 3,
            strokeColor: colors.outline,
            text: '已领取',
            y: 40,
            width: dayWidth,
            height: 28,
          }),
          label({ var: 'lblDay', ...texts.small, ...centered, y: 100, width: dayWidth, height: 32 }),
        ],
      },
      on: ['render', 'cellClick'],
      width: rowWidth,
      height: dayHeight,
      repeatY: 1,
      spaceX: 8,
      hScrollBarSkin: ' ',
    }),
  ]),
};
