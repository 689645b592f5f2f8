/*
 * Lays out the goods page and the two cells that its lists name. The page places most parts by
 * their distance from the vertical centre, so they keep their arrangement when its height changes,
 * while the strip of goods stays near the top. Several numbers here are also used by the view and
 * cell classes, which set some positions and widths anew at run time.
 */
import { box, image, label, list, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  fontSizes,
  goldButton,
  iconButton,
  pages,
  picture,
  texts,
} from '../../base/theme';
import { priceTag } from '../shared/priceTag';

/**
 * Used for the cell and its parts as well as for the strip, which holds three cells and two gaps:
 * 3 * 216 + 2 * 12 = 672.
 */
const tabWidth = 216;

/**
 * `boxBuy` and `boxTick` cover the same area, so the view has to show only one at a time. The
 * `centerY` of 212 for the page's `lstReward` is just a start value, replaced for each chosen
 * good. In the reward cell, the width of 354 equals `fullWidth` in the cell code, and its `spaceX`
 * enters the width computed there, so these belong together.
 */
export default {
  FreeShoppingView: view({ ...pages.singleSize, ...fill }, [
    list({
      var: 'lstItem',
      cell: 'FreeShoppingCellView',
      on: 'select',
      selectEnable: true,
      x: 24,
      top: 8,
      width: 3 * tabWidth + 2 * 12,
      height: 112,
      repeatY: 1,
      spaceX: 12,
      hScrollBarSkin: ' ',
    }),
    image({ var: 'imgBg', left: 24, right: 24, centerY: -44, height: 720 }),
    label({
      ...texts.title,
      ...centered,
      stroke: 4,
      text: '今日购买，全额返还',
      left: 112,
      right: 112,
      centerY: -364,
      height: 56,
    }),
    label({
      ...texts.outlined,
      ...centered,
      text: '消费分三日零点通过邮件返还',
      left: 112,
      right: 112,
      centerY: -316,
      height: 32,
    }),
    iconButton('common/btn_bangzhu.png', { var: 'imgHelp', right: 32, centerY: -360 }),
    list({
      var: 'lstReward',
      cell: 'FreeShoppingDayRewardCellView',
      centerX: 0,
      centerY: 212,
      width: 560,
      height: 168,
    }),
    label({
      var: 'lblRechargeDetail',
      ...texts.warning,
      ...centered,
      overflow: 'shrink',
      left: 24,
      right: 24,
      centerY: 344,
      height: 32,
    }),
    box({ var: 'boxBuy', left: 24, right: 24, centerY: 436, height: 128 }, [
      box({ var: 'boxPrice', centerX: 0, y: 0, width: 200, height: 48 }, [
        priceTag({ fontSize: fontSizes.heading, x: 32, y: 4, width: 168, size: 40 }),
      ]),
      goldButton({ var: 'btnGet', label: '购买', centerX: 0, y: 52 }),
    ]),
    box({ var: 'boxTick', left: 24, right: 24, centerY: 436, height: 128 }, [
      picture('common/img_neikuang.png', fill),
      label({
        var: 'lblReturnDetail',
        ...texts.heading,
        ...centered,
        left: 16,
        right: 16,
        y: 12,
        height: 48,
      }),
      label({
        var: 'lblTime',
        ...texts.title,
        ...centered,
        color: colors.jade,
        left: 16,
        right: 16,
        y: 64,
        height: 56,
      }),
    ]),
  ]),

  FreeShoppingCellView: view({ width: tabWidth, height: 112 }, [
    image({ var: 'imgBg', width: tabWidth, height: 72 }),
    image({ var: 'imgLimit', skin: 'freeShopping/img_xianshi.png', right: 0, y: 0, width: 64, height: 32 }),
    label({
      var: 'lblTime',
      ...texts.small,
      ...centered,
      color: colors.jade,
      y: 76,
      width: tabWidth,
      height: 32,
    }),
  ]),

  FreeShoppingDayRewardCellView: view({ width: 560, height: 168 }, [
    picture('common/img_neikuang.png', { width: 560, height: 168 }),
    image({ var: 'imgDay', centerX: 0, y: 4, width: 160, height: 40 }),
    list({
      var: 'lstReward',
      cell: 'NewItemIcon',
      centerX: 0,
      y: 56,
      width: 354,
      height: 104,
      repeatY: 1,
      spaceX: 6,
      hScrollBarSkin: ' ',
    }),
  ]),
};
