/*
 * Describes the two point shops, one of them also as a page, and their cells. The dialogs come
 * from one builder and the cells from another, so they differ just in texts, cell class and price
 * parts.
 */
import { dialog, embed, image, label, type Parts, view } from '../../base/layout';
import { centered, colors, fill, framedList, pages, picture, popPanel, texts } from '../../base/theme';

/**
 * The list keeps 32 free on both sides: 32 + 576 + 32 = 640.
 */
const width = 640;
/**
 * Three cells with two gaps of 4 take 3 * 184 + 8 = 560 and fit the list width of 576.
 */
const cell = { width: 184, height: 208 };

/**
 * The price comes last, after the dark strip whose y 160 and height 36 it shares.
 */
const goods = (price: Parts): Parts => [
  picture('common/img_neikuang.png', { ...cell }),
  label({
    var: 'lblName',
    ...texts.text,
    ...centered,
    overflow: 'shrink',
    x: 8,
    y: 8,
    width: 168,
    height: 36,
  }),
  embed('ItemIcon', { var: 'viewIcon', x: 44, y: 52 }),
  picture('common/img_heidi.png', { x: 20, y: 160, width: 144, height: 36 }),
  price,
];
/**
 * `as const` keeps 'middle' a literal type, which a plain object would widen to string.
 */
const score = { ...texts.text, color: colors.brightGold, valign: 'middle', y: 160, height: 36 } as const;

/**
 * `runtime` is the class name of the cells.
 */
const storeDlg = (title: string, points: string, runtime: string) =>
  dialog({ width, height: 880 }, [
    popPanel({ width, title }),
    framedList({
      var: 'lstStore',
      cell: runtime,
      on: 'cellClick',
      repeatX: 3,
      spaceX: 4,
      x: 32,
      y: 104,
      width: 576,
      height: 688,
    }),
    label({
      ...texts.text,
      text: points,
      align: 'right',
      valign: 'middle',
      x: 40,
      y: 808,
      width: 280,
      height: 40,
    }),
    label({ var: 'lblScore', ...texts.value, valign: 'middle', x: 320, y: 808, width: 240, height: 40 }),
  ]);

export default {
  LotteryStoreView: view({ ...pages.singleSize, ...fill }, [
    framedList({
      var: 'lstStore',
      cell: 'LotteryStoreCellView',
      on: 'cellClick',
      repeatX: 3,
      spaceX: 4,
      centerX: 0,
      width: 576,
      top: 56,
      bottom: 8,
    }),
    label({ ...texts.text, text: '当前积分：', x: 80, top: 12 }),
    label({ var: 'lblScore', ...texts.value, x: 200, top: 12 }),
  ]),

  LotteryStoreCellView: view(
    cell,
    goods([
      label({ var: 'lblScore', ...score, align: 'right', x: 20, width: 72 }),
      label({ ...score, text: '积分', x: 92, width: 72 }),
    ]),
  ),

  ArtifactStoreCellView: view(
    cell,
    goods([
      image({ var: 'imgMoney', x: 28, y: 162, width: 32, height: 32 }),
      label({ var: 'lblScore', ...score, x: 68, width: 92 }),
    ]),
  ),

  LotteryStoreDlg: storeDlg('积分商城', '当前积分：', 'LotteryStoreCellView'),
  ArtifactStoreDlg: storeDlg('兑换奇珍', '降临积分：', 'ArtifactStoreCellView'),
};
