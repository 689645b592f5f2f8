/*
 * Lays out the shop page with its tabs, one row of the pack list and one cell of the box grid. Two
 * arrangements share the same area of the page: a banner with lstItems below it, and a line of
 * text with the two-column lstOneItems. Since they overlap, most parts start invisible and code
 * has to show the ones that suit the chosen tab. The cells are tied to their lists by name, so a
 * renamed key must change in the list too.
 */
import { ani, box, embed, image, label, list, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  goldButton,
  iconButton,
  outlined,
  pages,
  picture,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * Two box cells with their gap come to the same width: 2 * 324 + 8 = 656. The right-hand column of
 * a pack starts at 656 - 20 - 152 = 484, clear of the rewards, which end at 420.
 */
const packWidth = 656;
/**
 * The rewards end at 50 + 84 = 134, which leaves 12 below them. With a spaceY of 8, rows follow
 * each other every 154.
 */
const packHeight = 146;
/**
 * The framed list sets two of these side by side, so a wider cell needs a wider list or fewer
 * columns.
 */
const boxWidth = 324;
/**
 * The picture is anchored at its middle, so y 148 with a height of 152 covers 72 to 224. That fits
 * between the name, which ends at 52, and the times, which start at 228.
 */
const boxHeight = 348;
/**
 * Three tabs and two gaps make the tab list 3 * 216 + 2 * 12 = 672 wide.
 */
const tabWidth = 216;

/**
 * Both lists must stay clear of boxBuy, which reaches 16 + 104 = 120 up from the bottom: lstItems
 * stops at 156 and lstOneItems at 128. The opening animation neither starts by itself nor repeats,
 * and it ignores the mouse so that it does not catch clicks meant for the boxes beneath.
 */
export default {
  InfrequentShopView: view({ ...pages.doubleSize, ...fill }, [
    list({
      var: 'lstBtns',
      cell: { width: tabWidth, height: 72, parts: [image({ var: 'imgTab', width: tabWidth, height: 72 })] },
      on: ['render', 'select'],
      selectEnable: true,
      x: 24,
      top: 8,
      width: 3 * tabWidth + 2 * 12,
      height: 72,
      repeatY: 1,
      spaceX: 12,
    }),

    box({ var: 'boxBanner', left: 24, right: 24, top: 96, height: 216, visible: false }, [
      image({ var: 'imgBanner', skin: 'infrequentShop/img_banner.d.png', ...fill }),
      image({ var: 'imgBannerText', x: 32, y: 48, width: 320, height: 72 }),
      label({ var: 'lblTicker', ...texts.small, ...outlined, valign: 'middle', x: 32, y: 144, height: 40 }),
    ]),
    list({
      var: 'lstItems',
      cell: 'InfrequentShopPackView',
      on: 'cellChildClick',
      left: 32,
      right: 32,
      top: 328,
      bottom: 156,
      spaceY: 8,
      vScrollBarSkin: '',
      visible: false,
    }),

    label({
      var: 'lblRefresh',
      ...texts.small,
      ...centered,
      text: '点击宝箱可预览奖励与概率，每周一重置购买次数',
      left: 96,
      right: 96,
      top: 92,
      height: 36,
      visible: false,
    }),
    framedList({
      var: 'lstOneItems',
      cell: 'InfrequentShopOneCellView',
      on: 'cellChildClick',
      repeatX: 2,
      spaceX: 8,
      left: 24,
      right: 24,
      top: 136,
      bottom: 128,
    }),

    box({ var: 'boxBuy', left: 24, right: 24, bottom: 16, height: 104, visible: false }, [
      picture('common/img_neikuang.png', { var: 'imgBottom', ...fill }),
      label({
        ...texts.heading,
        valign: 'middle',
        text: '全部打包，一次带走',
        x: 32,
        y: 12,
        width: 352,
        height: 40,
      }),
      label({
        var: 'lblMoney',
        ...texts.text,
        color: colors.brightGold,
        valign: 'middle',
        x: 32,
        y: 56,
        width: 352,
        height: 36,
      }),
      goldButton({ var: 'btnBuy', label: '打包购买', right: 24, centerY: 0 }),
    ]),
    iconButton('common/btn_bangzhu.png', { var: 'imgHelp', right: 24, top: 84, visible: false }),

    box({ var: 'bgBox', visible: false }),
    ani({
      var: 'aniOpen',
      centerX: 0,
      centerY: 0,
      width: 8,
      height: 8,
      autoPlay: false,
      loopCount: 1,
      mouseEnabled: false,
    }),
  ]),

  InfrequentShopPackView: view({ width: packWidth, height: packHeight }, [
    image({ var: 'imgBg', width: packWidth, height: packHeight }),
    label({ var: 'lblName', ...texts.heading, ...outlined, valign: 'middle', x: 20, y: 6, height: 40 }),
    box({ var: 'boxRewards', x: 20, y: 50, width: 400, height: 84 }, [
      [0, 1, 2, 3].map((slot) => embed('NewItemIcon', { x: slot * 96, scaleX: 0.85, scaleY: 0.85 })),
    ]),
    label({ var: 'lblTimes', ...texts.text, ...centered, right: 20, y: 10, width: 152, height: 36 }),
    smallButton({ var: 'btnGet', right: 20, y: 56, width: 152 }),
  ]),

  InfrequentShopOneCellView: view({ width: boxWidth, height: boxHeight }, [
    picture('common/img_neikuang.png', { width: boxWidth, height: boxHeight }),
    label({ var: 'lblName', ...texts.heading, ...centered, y: 12, width: boxWidth, height: 40 }),
    image({
      var: 'imgBox',
      x: boxWidth / 2,
      y: 148,
      width: 152,
      height: 152,
      anchorX: 0.5,
      anchorY: 0.5,
      on: 'click',
    }),
    label({ var: 'lblTimes', ...texts.text, ...centered, y: 228, width: boxWidth, height: 32 }),
    smallButton({ var: 'btnGet', centerX: 0, y: 264, width: 176 }),
  ]),
};
