/*
 * Describes the pass as plain data: the main dialog, its level and task pages, their cells and two
 * purchase dialogs. The keys of the default export match the class names gathered in views.ts.
 * Entries refer to one another by string: a list names its row in `cell` and embed() names the
 * view it places, so ActivityTokenLevelView leads to ActivityTokenLevelCellView and on to
 * TokenItemCellView. Renaming a key therefore means changing those strings and the class too. The
 * sizes and helpers at the top tie frames, columns and buttons together, so several positions
 * follow from one number.
 */
import { ani, box, dialog, embed, image, label, list, view, viewStack } from '../../base/layout';
import {
  centered,
  colors,
  column,
  fill,
  framedList,
  fullPanel,
  goldButton,
  iconRow,
  pages,
  picture,
  popPanel,
  primaryButton,
  progress,
  smallButton,
  tabStrip,
  texts,
} from '../../base/theme';

/**
 * Shared by the level rows and the task rows. Their lists have 720 - 24 - 24 = 672 across the
 * page, so a row is 16 narrower.
 */
const rowWidth = 656;
/**
 * Shows a 96-pixel icon cell at 72. Whatever is measured inside a scaled list has to be divided by
 * it.
 */
const iconScale = 0.75;
/** Below the banner and the player's level. */
const page = { ...pages.single, top: 392 } as const;
/**
 * Design size of the level page and the task page. Both spread `fill` after it, so `fill` wins
 * where the two share a key.
 */
const pageSize = { width: 720, height: 776 } as const;
/**
 * The width fits three packs with even margins: 36 + 3 * 184 + 2 * 8 + 36 = 640. Another width,
 * here or in `pack`, needs a new left margin.
 */
const levels = { width: 640, height: 752 } as const;
/**
 * The lower offer starts at 408 and is 360 high, so it ends at 768 and leaves 40 of the height
 * below it.
 */
const tiers = { width: 640, height: 808 } as const;
/**
 * Gives the pack cell its size and the shop its step from pack to pack, 184 + 8 = 192, so the two
 * stay in line.
 */
const pack = { width: 184, height: 184 } as const;

/**
 * `width` is the space taken on screen. Scaling shrinks the list as well, so the inner width is
 * divided first: 232 / 0.75 is about 309, room for three cells of 96 and two gaps of 8 (304). The
 * height stays in inner units: 96 shows as 72, which from y 16 is centred in a level row of 104.
 */
const rewards = (name: string, cell: string, x: number, y: number, width: number) =>
  list({
    var: name,
    cell,
    x,
    y,
    scaleX: iconScale,
    scaleY: iconScale,
    width: width / iconScale,
    height: 96,
    repeatY: 1,
    spaceX: 8,
    hScrollBarSkin: ' ',
  });

/**
 * Ends at y 40, where the level list begins. Here x counts from the page, but the columns below
 * are placed inside the row cell, so moving a column takes a change in both.
 */
const heading = (text: string, x: number, width: number) =>
  label({ ...texts.small, ...centered, text, x, y: 8, width, height: 32 });

/**
 * Frame behind one tier, 24 in from both sides. It comes before the parts of its offer because
 * later siblings are drawn over earlier ones.
 */
const offer = (y: number, height: number) =>
  picture('common/img_neikuang.png', { x: 24, y, width: tiers.width - 48, height });

/**
 * 40 + 560 leaves 40 on the right as well, so the row is centred in the dialog and lies 16 inside
 * the frame from offer().
 */
const offerRewards = (name: string, y: number) => iconRow({ var: name, x: 40, y, width: 560 });

/**
 * Some parts share a spot: btnGet and imgTaken both sit at right 16 of a row, and imgTaken starts
 * hidden. aniGlow is centred on the first icon of lstAdvanced, as 224 + 48 and 236 + 36 both give
 * 272, so move them together. In the level shop the number names a pack and the index places it:
 * btnPack1 to btnPack3 stand at x 36, 228 and 420.
 */
export default {
  ActivityTokenDlg: dialog({}, [
    fullPanel({ titleSkin: '', help: true }),
    column({}, [
      label({ var: 'lblTitle', visible: false }),
      image({ var: 'imgBanner', x: 24, top: 104, width: 672, height: 200 }),
      embed('WgtAvatarView', {
        var: 'viewAvatar',
        x: 24,
        top: -24,
        scaleX: 1.1,
        scaleY: 1.1,
        mouseEnabled: false,
      }),
      ani({ var: 'aniTitle', x: 296, top: 168, mouseEnabled: false }),
      label({
        var: 'lblTime',
        ...texts.outlined,
        align: 'right',
        valign: 'middle',
        x: 424,
        top: 264,
        width: 256,
        height: 32,
      }),
      label({ var: 'lblLevel', ...texts.heading, valign: 'middle', x: 24, top: 312, width: 264, height: 36 }),
      progress({ var: 'barExp', x: 24, top: 352, width: 288 }),
      label({ var: 'lblExp', ...texts.outlined, ...centered, x: 24, top: 350, width: 288, height: 28 }),
      smallButton({ var: 'btnBuyLevel', label: '购买等级', x: 328, top: 312, width: 180 }),
      smallButton({ var: 'btnBuyHigh', label: '高级战令', x: 516, top: 312, width: 180 }),
      box({ var: 'boxContainer', ...page, mouseThrough: true }),
      viewStack({ var: 'viewStack', ...page, mouseThrough: true }),
      tabStrip({ var: 'tbrBottom' }),
    ]),
  ]),

  ActivityTokenLevelView: view({ ...pageSize, ...fill }, [
    heading('等级', 32, 96),
    heading('普通奖励', 136, 112),
    heading('高级奖励', 248, 112),
    framedList({
      var: 'lstLevel',
      cell: 'ActivityTokenLevelCellView',
      on: 'cellChildClick',
      empty: '战令尚未开启',
      left: 24,
      right: 24,
      top: 40,
      bottom: 8,
    }),
  ]),

  ActivityTokenLevelCellView: view({ width: rowWidth, height: 104 }, [
    picture('common/img_neikuang.png', fill),
    label({ var: 'lblLevel', ...texts.heading, ...centered, x: 0, y: 0, width: 96, height: 104 }),
    ani({
      var: 'aniGlow',
      skin: 'ani.d/home/tongyong.json',
      autoPlay: false,
      visible: false,
      mouseEnabled: false,
      x: 224,
      y: 4,
      width: 96,
      height: 96,
    }),
    rewards('lstNormal', 'TokenItemCellView', 120, 16, 80),
    rewards('lstAdvanced', 'TokenItemCellView', 236, 16, 232),
    smallButton({ var: 'btnGet', label: '领取', right: 16, centerY: 0 }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', right: 16, centerY: 0, visible: false }),
  ]),

  TokenItemCellView: view({ width: 96, height: 96 }, [
    embed('ItemIconView', { var: 'viewIcon' }),
    image({
      var: 'imgTaken',
      skin: 'activityToken/img_xuanzhong.png',
      centerX: 0,
      centerY: 0,
      mouseEnabled: false,
      visible: false,
    }),
  ]),

  ActivityTokenTaskView: view({ ...pageSize, ...fill }, [
    framedList({
      var: 'lstTask',
      cell: 'ActivityTokenTaskCellView',
      on: 'cellChildClick',
      empty: '暂无任务',
      left: 24,
      right: 24,
      top: 8,
      bottom: 8,
    }),
  ]),

  ActivityTokenTaskCellView: view({ width: rowWidth, height: 128 }, [
    picture('common/img_neikuang.png', fill),
    image({ var: 'imgKind', x: 16, y: 12 }),
    label({
      var: 'lblText',
      ...texts.text,
      valign: 'middle',
      overflow: 'shrink',
      x: 88,
      y: 8,
      width: 228,
      height: 36,
    }),
    label({
      var: 'lblProgress',
      ...texts.text,
      valign: 'middle',
      overflow: 'shrink',
      x: 324,
      y: 8,
      width: 180,
      height: 36,
    }),
    rewards('lstReward', 'ItemIconView', 16, 48, 240),
    label({ var: 'lblExp', ...texts.value, valign: 'middle', x: 280, y: 64, width: 200, height: 40 }),
    smallButton({ var: 'btnGet', label: '领取', right: 16, centerY: 0 }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', right: 16, centerY: 0, visible: false }),
  ]),

  ActivityBuyLevelDlg: dialog({ ...levels }, [
    popPanel({ width: levels.width, title: '购买等级' }),
    [1, 2, 3].map((number, index) =>
      embed('TokenLevelItemCellView', {
        var: `btnPack${number}`,
        on: 'click',
        x: 36 + index * (pack.width + 8),
        y: 104,
      }),
    ),
    label({
      var: 'lblTarget',
      ...texts.heading,
      ...centered,
      centerX: 0,
      y: 312,
      width: levels.width - 80,
      height: 40,
    }),
    picture('common/img_neikuang.png', { x: 32, y: 368, width: levels.width - 64, height: 232 }),
    box({ x: 32, y: 376, width: levels.width - 64, height: 216, mouseThrough: true }, [
      list({
        var: 'lstReward',
        cell: 'ItemIconView',
        centerY: 0,
        width: 520,
        height: 208,
        repeatX: 5,
        spaceX: 8,
        spaceY: 8,
        vScrollBarSkin: ' ',
      }),
    ]),
    primaryButton({ var: 'btnBuy', label: '购买', centerX: 0, y: 632 }),
  ]),

  TokenLevelItemCellView: view({ ...pack }, [
    image({ var: 'imgFrame', ...fill }),
    image({ var: 'imgTitle', centerX: 0, y: 16 }),
    label({ var: 'lblPrice', ...texts.title, ...centered, y: 64, width: pack.width, height: 44 }),
    embed('ListPrice', { var: 'viewListPrice', x: 24, y: 112, mouseEnabled: false }),
    label({
      var: 'lblDiscount',
      ...texts.small,
      ...centered,
      color: colors.brightGold,
      overflow: 'shrink',
      x: 4,
      y: 144,
      width: pack.width - 8,
      height: 28,
    }),
  ]),

  ActivityBuyHightTokenDlg: dialog({ ...tiers }, [
    popPanel({ width: tiers.width, title: '高级战令' }),
    offer(104, 288),
    label({ ...texts.heading, ...centered, text: '基础版', centerX: 0, y: 120, width: 240, height: 40 }),
    offerRewards('lstBase', 176),
    goldButton({ var: 'btnBase', label: '购买', centerX: 0, y: 288 }),
    offer(408, 360),
    label({ ...texts.heading, ...centered, text: '豪华版', centerX: 0, y: 424, width: 240, height: 40 }),
    ani({ var: 'aniTitle', centerX: 0, y: 480, mouseEnabled: false }),
    offerRewards('lstDeluxe', 544),
    image({ var: 'imgPrice', x: 120, y: 672 }),
    primaryButton({ var: 'btnDeluxe', label: '购买', x: 288, y: 660 }),
  ]),
};
