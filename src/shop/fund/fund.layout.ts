/*
 * Lays out the fund page and one row of its list. FundView puts the buy button and the bought
 * label in the same strip over the banner, the button hidden at first, above a list that takes the
 * remaining height and builds its rows from LevelFundCellView. In a row, the claim button and the
 * taken mark likewise share the right edge, with the mark hidden at first.
 */
import { image, label, view } from '../../base/layout';
import {
  centered,
  fill,
  framedList,
  goldButton,
  iconRow,
  outlined,
  pages,
  picture,
  smallButton,
  texts,
} from '../../base/theme';

const rowWidth = 656;
/**
 * The icons start at 46 in a row 128 high, so they have 82 left.
 */
const iconScale = 0.75;

export default {
  FundView: view({ ...pages.doubleSize, ...fill }, [
    image({ var: 'imgBanner', skin: 'fund/img_banner.d.png', left: 24, right: 24, top: 8, height: 176 }),
    label({
      ...texts.title,
      ...centered,
      text: '一次购买，步步返利',
      left: 56,
      right: 56,
      top: 40,
      height: 48,
    }),
    goldButton({ var: 'btnBuy', label: '￥', centerX: 0, top: 96, visible: false }),
    label({
      var: 'lblBought',
      ...texts.value,
      ...outlined,
      ...centered,
      text: '基金已购买',
      centerX: 0,
      top: 112,
      width: 240,
      height: 40,
    }),
    framedList({
      var: 'lstFund',
      cell: 'LevelFundCellView',
      on: 'cellChildClick',
      left: 24,
      right: 24,
      top: 200,
      bottom: 8,
    }),
  ]),

  LevelFundCellView: view({ width: rowWidth, height: 128 }, [
    picture('common/img_neikuang.png', { width: rowWidth, height: 128 }),
    label({
      var: 'lblCondition',
      ...texts.text,
      valign: 'middle',
      overflow: 'shrink',
      x: 16,
      y: 8,
      width: 448,
      height: 36,
    }),
    iconRow({ var: 'lstAward', x: 12, y: 46, scale: iconScale, width: 456 }),
    smallButton({ var: 'btnGet', label: '领取', right: 16, centerY: 0 }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', right: 16, centerY: 0, visible: false }),
  ]),
};
