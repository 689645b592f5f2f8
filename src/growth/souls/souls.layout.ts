/*
 * Describes the parts of the soul screens: their places, sizes and the names by which the classes
 * reach them. Small helpers build what several views share, namely the soul cell, the framed list
 * and the captions. The var names are those that the view classes declare as fields, so a name has
 * to change in both places. Sizes that depend on each other are derived from the constants below.
 */
import {
  ani,
  box,
  button,
  dialog,
  embed,
  html,
  image,
  label,
  list,
  type Part,
  type Parts,
  part,
  view,
} from '../../base/layout';
import {
  fill,
  framedList,
  pages,
  picture,
  popPanel,
  primaryButton,
  smallButton,
  texts,
  tickBox,
} from '../../base/theme';
import { foldingRow } from '../shared/foldingRowLayout';

/**
 * With gaps of 6, six cells take 654 of the 672 that the lists are wide; a seventh would not fit.
 */
const cell = { width: 104, height: 120 };
const medals = { width: 688, height: 960 };
/**
 * The dialog's 688 less 32 on either side.
 */
const rowWidth = 624;
/**
 * Five of these with four gaps of 8 fill exactly the 512 of a medal's soul list.
 */
const icon = 96;

/**
 * The parts of every soul cell, with a subclass's own ones between icon and mark. The icon takes
 * no mouse input and the button covers the whole cell, so taps and long presses reach the button
 * wherever they land.
 */
const soul = (own: Parts): Part[] => [
  picture('common/img_neikuang.png', { var: 'imgBg', ...fill }),
  embed('ItemIcon', { var: 'viewIcon', x: 4, y: 4, showItemInfo: false, mouseEnabled: false }),
  ...(own as Part[]),
  picture('common/img_xuanzhong.png', { var: 'imgSelect', ...fill, visible: false }),
  button({ var: 'btnHold', ...cell }),
];

/**
 * The distances to the lower and upper edge come in that order. Only these are given, not a
 * height, so the list grows with its page.
 */
const souls = (name: string, bottom: number, top: number): Part =>
  framedList({
    var: 'lstSouls',
    cell: name,
    empty: '暂无元魂',
    spaceX: 6,
    x: 24,
    width: 672,
    top,
    bottom,
  });

/**
 * Stands on its distance from the lower edge, like the blocks around it, so they keep together
 * when the page grows.
 */
const caption = (text: string, bottom: number): Part =>
  label({ ...texts.heading, valign: 'middle', text, x: 32, bottom, width: 320, height: 40 });

/**
 * Heights are stacked from the bottom, with 8 left under each soul list. In DemonLockView the box
 * ends at 240 + 192 = 432 and the list starts at 440; in DemonMergeView the caption ends at 280
 * and the list starts at 288. Making a block higher means raising the bottom of what stands above
 * it. The medal's button has a y of 120 here only to begin with, as the row moves it below its
 * souls when it unfolds.
 */
export default {
  DemonLockView: view({ ...pages.doubleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    smallButton({ var: 'btnCollect', label: '收集', right: 24, top: 8 }),
    souls('DemonLockItem', 440, 96),
    box({ x: 24, width: 672, bottom: 240, height: 192 }, [
      picture('common/img_neikuang.png', fill),
      label({ var: 'lblName', ...texts.heading, valign: 'middle', x: 24, y: 8, width: 624, height: 40 }),
      embed('PropLines', { var: 'viewProps', x: 24, y: 48, width: 624 }),
      html({ var: 'htmlSource', textStyle: { fontSize: 20, color: '#ffffff' }, x: 24, y: 152, width: 624 }),
    ]),
    label({
      var: 'lblCostName',
      ...texts.text,
      valign: 'middle',
      x: 432,
      bottom: 136,
      width: 240,
      height: 64,
    }),
    embed('GrowPanel', { var: 'viewGrow', enoughColor: '#72FF00', x: 24, bottom: 8 }),
  ]),

  DemonMergeView: view({ ...pages.doubleSize, ...fill }, [
    souls('DemonMergeItem', 288, 16),
    caption('合成所需：', 240),
    embed('GrowPanel', { var: 'viewGrow', x: 24, bottom: 8 }),
  ]),

  DemonSellView: view({ ...pages.doubleSize, ...fill }, [
    souls('DemonMaterialItem', 296, 16),
    caption('分解可获得：', 248),
    label({ ...texts.small, valign: 'middle', text: '选中的元魂会全部分解', x: 32, bottom: 216, height: 28 }),
    tickBox({ var: 'chkAll', label: '全部选择', right: 24, width: 168, bottom: 224 }),
    box({ x: 24, width: 672, bottom: 112, height: icon }, [
      list({
        var: 'lstRewards',
        cell: 'ItemIconView',
        repeatX: 6,
        repeatY: 1,
        spaceX: 8,
        width: 672,
        height: icon,
      }),
    ]),
    primaryButton({ var: 'btnSell', label: '分解', centerX: 0, bottom: 16 }),
  ]),

  DemonLockItem: view(
    cell,
    soul([
      // Five stars go just into the cell.
      image({
        var: 'imgStar',
        sizeGrid: '0,0,0,0,1',
        centerX: 0,
        y: 94,
        height: 27,
        scaleX: 0.8,
        scaleY: 0.8,
      }),
      label({ var: 'lblFull', ...texts.outlined, text: '已满', x: 8, y: 8, visible: false }),
    ]),
  ),
  /** Also that of souls to be made. */
  DemonMaterialItem: view(cell, soul([])),

  DemonCollectDlg: dialog(medals, [
    popPanel({ width: medals.width, title: '元魂收集' }),
    part('VList', {
      var: 'lstMedals',
      space: 8,
      x: 32,
      y: 104,
      width: rowWidth,
      height: medals.height - 136,
    }),
  ]),

  DemonCollectCellView: foldingRow(
    { width: rowWidth, height: 320 },
    [
      ani({ anchorX: 0.5, var: 'aniTitle', x: 216, y: 46, mouseEnabled: false }),
      label({
        var: 'lblState',
        ...texts.value,
        align: 'right',
        valign: 'middle',
        x: 400,
        width: 160,
        height: 92,
      }),
    ],
    [
      list({
        var: 'lstSouls',
        cell: 'DemonSoulView',
        on: 'render',
        repeatX: 5,
        spaceX: 8,
        spaceY: 8,
        x: 56,
        y: 8,
        width: 512,
        height: 104,
      }),
      primaryButton({ var: 'btnCollect', label: '收集', centerX: 0, y: 120 }),
    ],
  ),

  DemonSoulView: view({ width: icon, height: icon }, [embed('BaseIcon', { var: 'viewIcon' })]),
};
