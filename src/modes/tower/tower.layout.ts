/*
 * Builds the widget trees of the tower's home page, its quick-reward dialog, the ranking page and
 * the ranking row as plain data, with no behaviour of its own. Sizes that several widgets must
 * agree on stand in the constants at the top and are spread into each of them. Property order
 * matters in those spreads: a field written after one replaces what it brought, as the cinnabar
 * colour after texts.outlined does. The prefix of a var doesn't tell the widget: imgBossMark,
 * imgFull and imgMaxFloor are labels.
 */
import { ani, box, dialog, embed, hbox, html, image, label, list, type Part, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  iconButton,
  pages,
  picture,
  popPanel,
  primaryButton,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * Shared by the floor list's cell, the image and the label in it, and the width of the list, so
 * none is cut off. With spaceY 8 a row takes 72 pixels. The list ends at 24 + 208 = 232, which
 * leaves 16 before the box at 248.
 */
const floor = { width: 208, height: 64 } as const;
/**
 * The image and both effect animations take this same rectangle, so the effects lie exactly over
 * the picture; they ignore the mouse, and the click reaches imgStore. The two labels follow only x
 * and width. Their y values must be moved by hand: 200 lies inside the picture (160 to 280), 288
 * just below it.
 */
const store = { x: 24, y: 160, width: 120, height: 120 } as const;
/**
 * Columns are placed by hand inside this width: lblCombat ends at 432 + 144 = 576 and imgWatch
 * begins at 656 - 16 - 44 = 596. A narrower row would push the icon into the text.
 */
const rankRow = { width: 656, height: 72 } as const;
/**
 * The panel and the centred caption repeat this width, so they stay in line with the dialog when
 * it is resized.
 */
const quick = { width: 560, height: 456 } as const;
/**
 * Side of an item icon, from which the row widths follow: five icons with four gaps of 8 make 5 *
 * 96 + 4 * 8 = 512. The three reward slots start at 0, 104 and 208, and the last ends at 304, the
 * fixed width of boxReward.
 */
const icon = 96;
/**
 * The x values of the places depend on this width: 24 + 224 = 248 and 248 + 224 = 472, so the
 * three stand edge to edge and leave 24 on either side of the 720 wide box.
 */
const podium = { width: 224, height: 304 } as const;
/** From the best place; he stands in the middle. */
const podiumPlaces = [
  { x: 248, y: 0, skin: 'ladder/img_diyiming.png' },
  { x: 24, y: 16, skin: 'ladder/img_dierming.png' },
  { x: 472, y: 16, skin: 'ladder/img_disanming.png' },
];

/**
 * Each place repeats the same child names, so a name alone doesn't tell the places apart; their
 * order in boxTop does, and it is the order of podiumPlaces. The name ends at 236 + 28 = 264,
 * where the score begins.
 */
const podiumPlace = ({ x, y, skin }: (typeof podiumPlaces)[number]): Part =>
  box({ x, y, ...podium }, [
    embed('WgtAvatarView', { name: 'viewAvatar', centerX: 0, y: -72 }),
    image({ skin, x: 8, y: 8, width: 56, height: 56 }),
    label({
      name: 'lblName',
      ...texts.text,
      ...centered,
      overflow: 'shrink',
      y: 236,
      width: 224,
      height: 28,
    }),
    label({ name: 'lblScore', ...texts.value, ...centered, y: 264, width: 224, height: 28 }),
  ]);

/**
 * Several widgets share one spot and start hidden, so whoever shows one has to hide its neighbour:
 * btnChallenge and imgMaxFloor on the home page, and btnGetCourse, imgHasGet and boxProgress on
 * the ranking page, where only the progress is visible at first. Heights are stacked from the
 * bottom edge: the reward box reaches 8 + 184 = 192, viewMine stands from 200 to 272, and the list
 * ends at 280. Changing one height means moving everything above it.
 */
export default {
  LadderHomeView: view({ ...pages.doubleSize, ...fill, resources: ['ladder'] }, [
    list({
      var: 'lstFloor',
      cell: {
        ...floor,
        parts: [
          image({ name: 'imgFloor', ...floor }),
          label({ name: 'lblFloor', ...texts.outlined, ...centered, ...floor }),
        ],
      },
      on: 'render',
      vScrollBarSkin: '',
      mouseEnabled: false,
      spaceY: 8,
      x: 24,
      width: floor.width,
      top: 16,
      bottom: 472,
    }),
    box({ x: 248, width: 448, top: 16, bottom: 472, mouseThrough: true }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.4 }),
      box({ var: 'boxName', centerX: 0, y: 24, width: 280, height: 40 }, [
        label({
          var: 'imgBossMark',
          ...texts.warning,
          ...centered,
          text: '首领',
          width: 56,
          height: 40,
          visible: false,
        }),
        label({
          var: 'lblName',
          ...texts.heading,
          ...centered,
          overflow: 'shrink',
          x: 56,
          width: 168,
          height: 40,
        }),
      ]),
      iconButton('common/btn_bangzhu.png', { var: 'btnHelp', right: 0, y: 0 }),
      box({ centerX: 0, bottom: 0, width: 448, height: 400, mouseEnabled: false }, [
        ani({ var: 'aniBoss', skin: 'ani.d/boss.json', x: 104, y: 40, width: 240, height: 120 }),
        embed('AvatarView', { var: 'viewAvatar', x: 224, y: 296, scaleX: 1.6, scaleY: 1.6 }),
        label({ var: 'lblCombat', ...texts.value, ...centered, y: 352, width: 448, height: 32 }),
      ]),
    ]),
    box({ centerX: 0, bottom: 8, width: 672, height: 448, mouseThrough: true }, [
      label({ ...texts.small, ...centered, text: '通关奖励', width: 672, height: 32 }),
      box({ y: 40, width: 672, height: icon, mouseThrough: true }, [
        list({
          var: 'lstReward',
          cell: 'NewItemIcon',
          hScrollBarSkin: '',
          spaceX: 8,
          width: 5 * icon + 4 * 8,
          height: icon,
        }),
      ]),
      picture('common/img_heidi.png', { y: 152, width: 672, height: 176, alpha: 0.5 }),
      ani({
        var: 'aniBreath',
        skin: 'ani.d/item_effect_5.json',
        ...store,
        visible: false,
        mouseEnabled: false,
      }),
      image({ var: 'imgStore', on: 'click', ...store }),
      ani({
        var: 'aniClick',
        skin: 'ani.d/item_effect_5.json',
        ...store,
        visible: false,
        mouseEnabled: false,
      }),
      label({
        var: 'imgFull',
        ...texts.outlined,
        ...centered,
        color: colors.cinnabar,
        text: '已满',
        x: store.x,
        y: 200,
        width: store.width,
        height: 32,
        visible: false,
        mouseEnabled: false,
      }),
      label({
        var: 'lblStore',
        ...texts.small,
        ...centered,
        text: '产出中',
        x: store.x,
        y: 288,
        width: store.width,
        height: 28,
      }),
      label({ ...texts.text, text: '灵魂碎片', x: 176, y: 176, height: 32 }),
      label({ var: 'lblBookDesc', ...texts.value, x: 280, y: 176, width: 192, height: 32 }),
      html({ var: 'htmlTip', x: 176, y: 224, width: 312, height: 88 }),
      smallButton({ var: 'btnLilian', label: '快速历练', x: 504, y: 200, width: 152 }),
      primaryButton({ var: 'btnChallenge', label: '挑 战', centerX: 0, y: 352 }),
      label({
        var: 'imgMaxFloor',
        ...texts.title,
        ...centered,
        text: '已通关全部楼层',
        y: 360,
        width: 672,
        height: 56,
        visible: false,
      }),
    ]),
  ]),

  LadderQuicklyDlg: dialog(quick, [
    popPanel({ width: quick.width, title: '快速历练' }),
    label({ ...texts.text, ...centered, text: '立即获得2小时产出', y: 104, width: quick.width, height: 32 }),
    embed('NewItemIcon', { var: 'viewReward', centerX: 0, y: 152 }),
    hbox({ centerX: 0, y: 264, height: 32, space: 8 }, [
      label({ var: 'lblCaption', ...texts.text, valign: 'middle', height: 32 }),
      label({ var: 'lblLeft', ...texts.value, valign: 'middle', height: 32 }),
    ]),
    box({ var: 'boxPrice', centerX: 0, y: 304, width: 240, height: 48 }, [
      embed('SimpleCostItem', { var: 'viewPrice', centerX: 0 }),
    ]),
    primaryButton({ var: 'btnBuy', label: '领取', centerX: 0, y: 360, width: 200 }),
  ]),

  LadderRankView: view({ ...pages.doubleSize, ...fill, resources: ['ladder'] }, [
    picture('common/img_heidi.png', { x: 24, y: 8, width: 672, height: 304, alpha: 0.5 }),
    box({ var: 'boxTop', y: 8, width: 720, height: 304, mouseEnabled: false }, podiumPlaces.map(podiumPlace)),
    framedList({
      var: 'lstRank',
      cell: 'LadderRankCellView',
      on: 'cellClick',
      selectEnable: true,
      empty: '暂无排名',
      left: 24,
      right: 24,
      top: 320,
      bottom: 280,
    }),
    embed('LadderRankCellView', { var: 'viewMine', centerX: 0, bottom: 200, visible: false }),
    box({ centerX: 0, bottom: 8, width: 672, height: 184, mouseThrough: true }, [
      picture('common/img_liebiaokuang.png', fill),
      hbox({ centerX: 0, y: 16, height: 32, space: 6 }, [
        label({ ...texts.text, text: '全服', valign: 'middle', height: 32 }),
        label({ var: 'lblTarget', ...texts.value, valign: 'middle', height: 32 }),
        label({ ...texts.text, text: '人通关第', valign: 'middle', height: 32 }),
        label({ var: 'lblFloor', ...texts.value, valign: 'middle', height: 32 }),
        label({ ...texts.text, text: '层', valign: 'middle', height: 32 }),
      ]),
      iconButton('common/btn_zuo.png', { var: 'btnArrow', x: 8, y: 68, width: 72, height: 72 }),
      iconButton('common/btn_you.png', { var: 'btnArrow1', x: 592, y: 68, width: 72, height: 72 }),
      box(
        { var: 'boxReward', x: 96, y: 64, width: 304, height: icon, mouseThrough: true },
        [0, 1, 2].map((slot) => embed('NewItemIcon', { x: slot * (icon + 8) })),
      ),
      smallButton({ var: 'btnGetCourse', label: '领取', x: 432, y: 72, width: 144, visible: false }),
      image({
        var: 'imgHasGet',
        skin: 'common/img_yilingqu2.png',
        x: 448,
        y: 80,
        visible: false,
        mouseEnabled: false,
      }),
      box({ var: 'boxProgress', x: 432, y: 72, width: 144, height: 72 }, [
        label({ ...texts.small, ...centered, text: '通关人数', width: 144, height: 32 }),
        label({ var: 'lblProgress', ...texts.value, ...centered, y: 36, width: 144, height: 32 }),
      ]),
    ]),
  ]),

  LadderRankCellView: view(rankRow, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    label({ var: 'lblRank', ...texts.heading, ...centered, x: 8, width: 72, height: rankRow.height }),
    label({ var: 'lblName', ...texts.text, overflow: 'shrink', x: 96, width: 208, height: 32, centerY: 0 }),
    label({ var: 'lblScore', ...texts.value, x: 320, width: 96, height: 32, centerY: 0 }),
    label({
      var: 'lblCombat',
      ...texts.text,
      color: colors.gold,
      x: 432,
      width: 144,
      height: 32,
      centerY: 0,
    }),
    image({ var: 'imgWatch', skin: 'rank/img_chakan.png', right: 16, width: 44, height: 44, centerY: 0 }),
  ]),
};
