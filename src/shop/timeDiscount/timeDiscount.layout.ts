/*
 * Lays out the discount page, with theme tabs, six pack cells and two bonus boxes, and the cell
 * used for each pack. The grid and the box around it are computed from the same cell size and gap,
 * so they change together. The view class addresses the cells by their order in boxItem and the
 * bonus parts by the numbers in their names.
 */
import { box, embed, image, label, list, type Part, view } from '../../base/layout';
import { centered, fill, pages, picture, smallButton, texts } from '../../base/theme';
import { priceTag } from '../shared/priceTag';

/**
 * Three cells and two gaps make 3 * 216 + 2 * 12 = 672, the width also written out for the row of
 * bonuses. Two rows make 2 * 296 + 12 = 604, so the grid ends at 740, just above the bonuses at
 * 760.
 */
const [cellWidth, cellHeight] = [216, 296];
const gap = 12;

/**
 * Fills row by row, three to a row: cell 4 stands at x 228 and y 308. The view casts every child
 * of the box to a pack cell, so nothing else may be put among them.
 */
const cells = Array.from({ length: 6 }, (_, i) =>
  embed('TimeDiscountCellView', {
    x: (i % 3) * (cellWidth + gap),
    y: Math.floor(i / 3) * (cellHeight + gap),
  }),
);

/**
 * Builds one bonus box; n becomes part of the names, such as itemReward1 and btnGet1, under which
 * the view class declares them.
 */
const bonus = (n: 1 | 2, text: string, x: number): Part =>
  box({ x, width: 328, height: 128 }, [
    picture('common/img_neikuang.png', fill),
    embed('ItemIcon', { var: `itemReward${n}`, x: 16, y: 16 }),
    label({ ...texts.small, ...centered, text, x: 120, y: 8, width: 200, height: 36 }),
    smallButton({ var: `btnGet${n}`, name: String(n), label: '领取', x: 152, y: 48 }),
  ]);

/**
 * In a cell the bought mark overlaps the buy button; the cell class shows at most one of them at a
 * time.
 */
export default {
  TimeDiscountView: view({ ...pages.doubleSize, ...fill }, [
    list({
      var: 'lstBtns',
      cell: {
        width: 160,
        height: 72,
        parts: [
          image({ var: 'imgTab', width: 160, height: 72 }),
          image({ var: 'imgTabType', centerX: 0, centerY: 0, height: 36 }),
        ],
      },
      on: ['render', 'select'],
      selectEnable: true,
      left: 24,
      right: 24,
      top: 8,
      height: 72,
      repeatY: 1,
      spaceX: 8,
    }),
    label({ var: 'lblEndTime', ...texts.value, ...centered, left: 24, right: 24, top: 88, height: 40 }),
    label({
      var: 'lblOver',
      ...texts.heading,
      ...centered,
      text: '限时特惠活动已结束',
      left: 24,
      right: 24,
      top: 400,
      height: 48,
      visible: false,
    }),
    box(
      { var: 'boxItem', centerX: 0, top: 136, width: 3 * cellWidth + 2 * gap, height: 2 * cellHeight + gap },
      cells,
    ),
    box({ centerX: 0, top: 760, width: 672, height: 128, mouseThrough: true }, [
      bonus(1, '购买3件特惠礼包', 0),
      bonus(2, '购买6件特惠礼包', 344),
    ]),
  ]),

  TimeDiscountCellView: view({ width: cellWidth, height: cellHeight }, [
    picture('common/img_neikuang.png', fill),
    label({
      var: 'lblHead',
      ...texts.text,
      ...centered,
      overflow: 'shrink',
      x: 8,
      y: 8,
      width: cellWidth - 16,
      height: 32,
    }),
    embed('ItemIcon', { var: 'item', centerX: 0, y: 48 }),
    embed('ListPrice', { var: 'viewBefore', x: 16, y: 148, width: cellWidth - 24 }),
    priceTag({ x: 56, y: 182, width: 144 }),
    smallButton({ var: 'btnGet', label: '购买', centerX: 0, y: 216 }),
    image({ var: 'imgBuyed', skin: 'common/img_yigoumai.png', centerX: 0, y: 200, visible: false }),
  ]),
};
