/*
 * Describes the dialogs, pages and list cells of the summon feature as plain data, built with the
 * helpers of base/layout and styled by the presets of base/theme. Each key of the exported object
 * is also the name of a class in views.ts, and embed and cell refer to views by such strings. The
 * constants and small builders at the top hold sizes that several parts share. A nested list of
 * parts, as drawButton and icons give, may stand in place of a single child.
 */
import { ani, box, dialog, embed, image, label, type Part, view } from '../../base/layout';
import { tabbarPanel } from '../../base/tabs/tabbarPanel';
import {
  centered,
  colors,
  fill,
  fontSizes,
  framedList,
  goldButton,
  iconButton,
  pages,
  picture,
  popPanel,
  progress,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * Side of the square that holds the big gift, so its middle is at 114, 114. The start clip is
 * centred on the same spot: its top is 72 + (228 - 300) / 2 = 36, and 36 + 150 equals 72 + 114.
 * The 72 is the top of the ring and has to change in both places.
 */
const ringWidth = 228;
/** Of the clip with which a summon begins. */
const startSize = 300;
/**
 * Award boxes are cut to fit rows of this size: four icons with a gap of 8 end at 3 * 104 + 96 =
 * 408, the width of the box in ArtifactHelpBuyCellView. In boxItem the step is written out as 105,
 * the same as pitch in PrizeStrip, and does not follow this constant.
 */
const iconSize = 96;
/**
 * Shared by the log dialog and its panel. The list stands at 32 and is 576 wide, which leaves 32
 * on the right too; a new width has to be followed by the list.
 */
const logWidth = 640;
/**
 * Width of the cells in the help and score lists and of the frame picture behind them. The right
 * column of ArtifactHelpBuyCellView starts at 448 and is 192 wide, which leaves 16 to the edge,
 * the same as on the left.
 */
const rowWidth = 656;

/**
 * With the anchor in the middle, x and y give the centre of a part instead of its top left corner.
 * boxPrice relies on it: 544 is 448 + 192 / 2, so the price stays centred on btnGet however wide
 * it gets.
 */
const middle = { anchorX: 0.5, anchorY: 0.5 };
/**
 * The icons become itemPre1 to itemPre4 and all lie at 0, 0, the corner of the ring's box, until
 * code gives them a place; what it sets is the centre of an icon.
 */
const circling = [1, 2, 3, 4].map((place) =>
  embed('ItemIcon', { var: `itemPre${place}`, x: 0, y: 0, ...middle }),
);

/**
 * A row from left to right in which each icon starts at index * (96 + gap), so a gap of 12 gives
 * 0, 108, 216 and 324. The icons carry no var and are reached as children of the box around them.
 */
const icons = (count: number, gap: number): Part[] =>
  Array.from({ length: count }, (_, index) => embed('ItemIcon', { x: index * (iconSize + gap), y: 0 }));

/** A way to draw, with what it costs above the button. */
const drawButton = (name: string, cost: string, caption: string, x: number): Part[] => [
  image({ skin: 'item.d/3301.png', x: x + 60, bottom: 88, width: 36, height: 36 }),
  label({ var: cost, ...texts.text, valign: 'middle', x: x + 104, bottom: 88, width: 80, height: 36 }),
  goldButton({ var: name, label: caption, x, width: 208, bottom: 8 }),
];

/**
 * The var names tie parts to code: lblItemNum and lblScore are declared under the same names in
 * DrawPage. Two boxes hold more than their frame is wide or high, which leaves room to move:
 * boxItem has 7 * 105 = 735 in a frame of 570, and after one step of 105 still 630; boxLogContent
 * has 6 * 26 = 156 in 126, and after one row still 130. One icon or row fewer would let a gap
 * appear during such a move.
 */
export default {
  ArtifactSummonDlg: dialog({}, [
    tabbarPanel,
    box({ var: 'boxMouse', ...fill, mouseEnabled: true, visible: false }),
  ]),

  ArtifactSummonView: view({ ...pages.singleSize, ...fill }, [
    iconButton('common/btn_bangzhu.png', { var: 'imgHelp', x: 24, top: 8 }),
    smallButton({ var: 'btnStore', label: '兑换奇珍', right: 24, top: 8 }),
    smallButton({ var: 'btnLog', label: '寻宝记录', right: 24, top: 88 }),
    smallButton({ var: 'lblRate', label: '查看概率', right: 24, top: 168 }),

    box({ centerX: 0, top: 72, width: ringWidth, height: ringWidth }, [
      embed('ItemIcon', { var: 'itemBigGift', x: ringWidth / 2, y: ringWidth / 2, ...middle }),
      circling,
    ]),
    box({ var: 'boxBtnExp', centerX: 0, top: 368, width: 480, height: 72, mouseEnabled: true, on: 'click' }, [
      label({ var: 'lblExp', ...texts.heading, ...centered, width: 480, height: 36 }),
      progress({ var: 'imgProgress', y: 40, width: 480, height: 22, value: 0 }),
    ]),

    box({ centerX: 0, centerY: 96, width: 592, height: 304 }, [
      picture('common/img_neikuang.png', { width: 592, height: 136 }),
      box({ var: 'boxStrip', x: 11, y: 8, width: 570, height: 120 }, [
        box(
          { var: 'boxItem', y: 12, width: 735, height: iconSize },
          Array.from({ length: 7 }, (_, index) => embed('ItemIconView', { x: 105 * index + 4 })),
        ),
      ]),
      picture('common/img_neikuang.png', { y: 152, width: 592, height: 150 }),
      box({ var: 'boxLog', x: 30, y: 164, width: 532, height: 126, mouseEnabled: false }, [
        box(
          { var: 'boxLogContent', width: 532, height: 156 },
          Array.from({ length: 6 }, (_, index) => embed('ArtifactMainLogCellView', { y: 26 * index })),
        ),
      ]),
    ]),

    label({ text: '拥有幸运神符：', ...texts.text, x: 40, bottom: 176 }),
    label({ var: 'lblItemNum', ...texts.text, x: 200, bottom: 176 }),
    label({ text: '寻宝积分：', ...texts.text, x: 440, bottom: 176 }),
    label({ var: 'lblScore', ...texts.value, x: 552, bottom: 176 }),
    label({
      var: 'lblDesc',
      ...texts.small,
      ...centered,
      overflow: 'shrink',
      left: 24,
      right: 24,
      bottom: 132,
      height: 32,
    }),
    drawButton('btnGetOne', 'lblOne', '召唤1次', 24),
    drawButton('btnGetTwo', 'lblTwo', '召唤10次', 256),
    drawButton('btnGetThree', 'lblThree', '召唤50次', 488),
    ani({
      var: 'aniStart',
      skin: 'ani.d/summon/start.json',
      autoPlay: false,
      visible: false,
      centerX: 0,
      top: 72 + (ringWidth - startSize) / 2,
    }),
  ]),

  ArtifactMainLogCellView: view({ width: 532, height: 26 }, [
    label({ var: 'lblName', ...texts.small, color: colors.gold, valign: 'middle', height: 26 }),
    label({ var: 'lblVerb', ...texts.small, text: '抽到了', valign: 'middle', height: 26 }),
    label({ var: 'lblItem', ...texts.small, valign: 'middle', height: 26 }),
  ]),

  ArtifactSummonResultDlg: dialog({ width: 480, height: 560 }, [
    picture('common/img_tanchuang.png', { ...fill, mouseEnabled: true }),
    embed('ArtifactCardBaseItem', { var: 'viewCard', x: 0, y: 0, mouseEnabled: true, on: ['click'] }),
    label({ ...texts.small, ...centered, text: '点击继续', x: 0, y: 504, width: 480, height: 32 }),
  ]),

  ArtifactCardBaseItem: view({ width: 480, height: 560 }, [
    ani({ var: 'aniShow', centerX: 0, y: 232 }),
    label({ var: 'lblName', ...texts.title, ...centered, y: 432, width: 480, height: 48 }),
  ]),

  ArtifactLogDlg: dialog({ width: logWidth, height: 896 }, [
    popPanel({ width: logWidth, title: '寻宝记录' }),
    framedList({ var: 'lstLog', cell: 'ArtifactLogCellView', x: 32, y: 104, width: 576, height: 680 }),
    image({ var: 'imgNone', skin: 'common.d/img_wujilu.png', x: 200, y: 400, width: 240, height: 64 }),
    label({ ...texts.small, text: '可查询最近200条记录', x: 40, y: 800 }),
    label({ ...texts.small, text: '数据更新可能会有延迟', x: 40, y: 832 }),
  ]),

  ArtifactLogCellView: view({ width: 560, height: 40 }, [
    label({ var: 'lblTime', ...texts.small, valign: 'middle', x: 16, width: 216, height: 40 }),
    label({ ...texts.small, text: '获得了', valign: 'middle', x: 240, width: 72, height: 40 }),
    label({
      var: 'lblItem',
      ...texts.small,
      valign: 'middle',
      overflow: 'shrink',
      x: 312,
      width: 232,
      height: 40,
    }),
  ]),

  ArtifactHelpBuyView: view({ ...pages.singleSize, ...fill }, [
    framedList({
      var: 'lstHelp',
      cell: 'ArtifactHelpBuyCellView',
      on: 'cellChildClick',
      left: 24,
      right: 24,
      top: 8,
      bottom: 56,
    }),
    label({
      ...texts.small,
      ...centered,
      text: '每日5:00刷新购买次数',
      left: 24,
      right: 24,
      bottom: 12,
      height: 32,
    }),
  ]),

  ArtifactHelpBuyCellView: view({ width: rowWidth, height: 168 }, [
    picture('common/img_neikuang.png', { width: rowWidth, height: 168 }),
    box({ var: 'boxAward', x: 16, y: 52, width: 408, height: iconSize }, icons(4, 8)),
    embed('ListPrice', { var: 'viewListPrice', x: 24, y: 12 }),
    label({
      var: 'lblLimit',
      ...texts.small,
      ...centered,
      x: 448,
      y: 12,
      width: 192,
      height: 32,
    }),
    goldButton({ var: 'btnGet', x: 448, y: 60, width: 192 }),
    box({ var: 'boxPrice', x: 544, y: 96, ...middle, height: 40, mouseEnabled: false }, [
      image({ var: 'imgPrice', width: 40, height: 40 }),
      label({
        var: 'lblPrice',
        ...texts.outlined,
        fontSize: fontSizes.heading,
        valign: 'middle',
        x: 42,
        height: 40,
      }),
    ]),
    image({ var: 'imgGeted', skin: 'common/img_yigoumai.png', x: 480, y: 52, visible: false }),
  ]),

  ArtifactScoreView: view({ ...pages.singleSize, ...fill }, [
    label({ var: 'lblTime', ...texts.heading, ...centered, left: 24, right: 24, top: 8, height: 40 }),
    framedList({
      var: 'lstItem',
      cell: 'ArtifactScoreCellView',
      on: 'cellChildClick',
      left: 24,
      right: 24,
      top: 56,
      bottom: 8,
    }),
  ]),

  ArtifactScoreCellView: view({ width: rowWidth, height: 184 }, [
    picture('common/img_neikuang.png', { width: rowWidth, height: 184 }),
    label({ ...texts.text, text: '累计积分', valign: 'middle', x: 16, y: 8, height: 36 }),
    label({ var: 'lblValue', ...texts.value, valign: 'middle', x: 120, y: 8, height: 36 }),
    label({ var: 'lblProgress', ...texts.text, valign: 'middle', y: 8, height: 36 }),
    box({ var: 'boxAward', x: 16, y: 48, width: 424, height: 128 }, icons(4, 12)),
    smallButton({ var: 'btnFunc', label: '领取', right: 16, centerY: 0 }),
    image({ var: 'imgGot', skin: 'common/img_yilingqu.png', right: 16, centerY: 0, visible: false }),
  ]),
};
