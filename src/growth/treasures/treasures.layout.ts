/*
 * Describes the treasure pages and dialogs as data: sizes, places, skins and texts, without
 * behaviour. The `var` names are the link to the classes, which declare fields of the same names,
 * so renaming one side means renaming the other. Groups of parts that occur more than once come
 * from small builders, which take the `var` names or further parts as arguments; their results are
 * nested in the lists as they are. A background stands first in its list, ahead of what lies on
 * it.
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
  view,
} from '../../base/layout';
import {
  centered,
  colors,
  fill,
  iconButton,
  pages,
  picture,
  popPanel,
  primaryButton,
  progress,
  secondaryButton,
  texts,
} from '../../base/theme';
import { arrowRight, tapToClose } from '../shared/layoutParts';

/**
 * Side of a star. The list shows ten, as many as a stage has levels, with nine gaps of 8 between
 * them: 10 * 32 + 9 * 8 = 392, which is the width that keeps the centred row in the middle.
 */
const star = 32;
/**
 * Size of a property panel. The present and the next one are centred 172 to the left and right of
 * the middle, 344 apart, which leaves 344 - 320 = 24 between them for the arrow. A wider panel
 * needs a larger offset. Lines of properties are inset by 16 on both sides, hence the width of 320
 * - 32 = 288.
 */
const panel = { width: 320, height: 200 };
/**
 * The panel with the costs keeps 16 free on both sides: 640 - 2 * 16 = 608.
 */
const waken = { width: 640, height: 600 };
/**
 * Two of these, centred at -152 and 152, leave 304 - 248 = 56 between them for the arrow.
 * `TreasureWakenDlg` sets the place of the left box again from its own `boxOffset`, so that number
 * has to change together with the two offsets here.
 */
const wakenBox = { width: 248, height: 112 };
/**
 * One style for both effect lines of the snow lotus, so that they look alike.
 */
const effectStyle = { fontSize: 20, color: '#FFDE7b', leading: 6, align: 'center' } as const;
/**
 * Size of both dialogs with a presentation. Light and treasure share a centre at y = 320: the
 * light is 60 above the middle, 380 - 60; the figure's box starts at 104 and is 432 high, 104 +
 * 216; the lotus clip is put at 320 outright. A change of the height moves the light but not the
 * other two, so they have to be adjusted together.
 */
const success = { width: 720, height: 760 };

/** Properties of one kind under their heading. */
const properties = (heading: string, text: string, lines: string, y: number): Parts => [
  label({ var: heading, ...texts.small, text, x: 16, y, height: 24 }),
  embed('PropLines', {
    var: lines,
    x: 16,
    y: y + 24,
    width: panel.width - 32,
    fontSize: 20,
    lineHeight: 26,
  }),
];

/** Layout of a `TreasurePresentation`: a light, the treasure in it, and its name. */
const presentation = (...others: Part[]): Parts => [
  ani({ var: 'aniShow', skin: 'ani.d/common_effect.json', autoPlay: false, centerX: 0, centerY: -60 }),
  embed('TreasureFigure', { var: 'viewFigure', x: 0, y: 104, width: success.width, height: 432 }),
  others,
  image({ var: 'imgName', centerX: 0, y: 584 }),
  tapToClose({ bottom: 24, width: success.width, visible: false }),
];

/**
 * Content of the present and of the next awakening box, which differ just in their `var` names.
 * The bonus text shrinks when it is too long for its 248 - 16 = 232.
 */
const awakening = (level: string, bonus: string): Parts => [
  picture('common/img_neikuang.png', { ...fill }),
  label({ var: level, ...texts.heading, ...centered, y: 12, width: wakenBox.width, height: 40 }),
  label({
    var: bonus,
    ...texts.value,
    ...centered,
    overflow: 'shrink',
    x: 8,
    y: 56,
    width: wakenBox.width - 16,
    height: 40,
  }),
];

/**
 * The keys are the names of the view classes. Parts with `visible: false` wait for their class:
 * `boxContent`, for instance, is shown once the opening clip has run. The dialogs' clips with
 * `autoPlay: false` are started by `playOnce`. In `ShieldView` the lower parts are measured from
 * the bottom, so extra height goes to the figure: on a page 1280 high its box gets 1280 - 112 -
 * 504 = 664. `TreasureOpenItemDlg` holds both a figure and a lotus clip, of which `onCreate` fills
 * one.
 */
export default {
  ShieldView: view({ ...pages.doubleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    label({ var: 'lblStage', ...texts.title, x: 32, top: 24 }),
    box({ var: 'boxWaken', right: 16, top: 88, width: 184, height: 96, on: 'click' }, [
      picture('common/img_neikuang.png', { ...fill }),
      label({ ...texts.heading, text: '觉醒', x: 16, y: 12 }),
      label({ var: 'lblWakenLevel', ...texts.heading, align: 'right', right: 40, y: 12, width: 64 }),
      label({
        var: 'lblWaken',
        ...texts.value,
        ...centered,
        overflow: 'shrink',
        x: 8,
        y: 48,
        width: 168,
        height: 36,
      }),
    ]),
    box({ left: 0, right: 0, top: 112, bottom: 504, mouseThrough: true }, [
      embed('TreasureFigure', { var: 'viewFigure', ...fill }),
      embed('PreviewArrows', { var: 'viewArrows', on: 'change', x: 24, centerY: 0 }),
    ]),
    image({ var: 'imgName', centerX: 0, bottom: 488 }),
    label({
      var: 'lblLimit',
      ...texts.text,
      ...centered,
      stroke: 3,
      strokeColor: colors.outline,
      centerX: 0,
      bottom: 544,
      width: 320,
      height: 36,
    }),
    list({
      var: 'lstStars',
      cell: {
        width: star,
        height: star,
        parts: [image({ var: 'imgStar', skin: 'treasure/img_xing.png', width: star, height: star })],
      },
      on: 'render',
      repeatX: 10,
      repeatY: 1,
      spaceX: 8,
      centerX: 0,
      bottom: 448,
      width: 10 * star + 9 * 8,
      height: star,
    }),
    embed('ShieldPropCellView', { var: 'viewNow', centerX: -172, bottom: 240 }),
    arrowRight(24, { var: 'imgArrow', centerX: 0, bottom: 328 }),
    embed('ShieldPropCellView', { var: 'viewNext', centerX: 172, bottom: 240 }),
    embed('GrowPanel', { var: 'viewGrow', x: 24, bottom: 8 }),
    ani({ var: 'aniGrown', autoPlay: false, centerX: 0, bottom: 640, mouseEnabled: false }),
  ]),

  ShieldPropCellView: view(panel, [
    picture('common/img_neikuang.png', { ...fill }),
    image({ var: 'imgTitle', centerX: 0, y: 8, height: 32 }),
    properties('lblBasic', '基础属性', 'viewBasic', 48),
    properties('lblSpecial', '特殊属性', 'viewSpecial', 136),
    label({
      var: 'lblInactive',
      ...texts.small,
      ...centered,
      text: '未激活',
      y: 48,
      width: panel.width,
      height: panel.height - 56,
      visible: false,
    }),
  ]),

  SnowLotusView: view({ ...pages.doubleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    iconButton('common/btn_bangzhu.png', { var: 'btnHelp', right: 16, top: 16 }),
    box({ left: 0, right: 0, top: 112, bottom: 488, mouseThrough: true }, [
      // The flower stands on its place.
      ani({ var: 'aniLotus', anchorX: 0.5, centerX: 0, centerY: 120 }),
      embed('PreviewArrows', { var: 'viewArrows', on: 'change', x: 24, centerY: 0 }),
    ]),
    image({ var: 'imgName', centerX: 0, bottom: 480 }),
    html({ var: 'htmlEffect1', textStyle: effectStyle, centerX: 0, bottom: 440, width: 560, height: 28 }),
    html({ var: 'htmlEffect2', textStyle: effectStyle, centerX: 0, bottom: 408, width: 560, height: 28 }),
    progress({ var: 'barExp', centerX: 0, bottom: 360, width: 382, height: 32 }),
    label({
      var: 'lblExp',
      ...texts.outlined,
      ...centered,
      centerX: 0,
      bottom: 360,
      width: 382,
      height: 32,
    }),
    box({ x: 24, width: 672, bottom: 248, height: 96 }, [
      picture('common/img_neikuang.png', { ...fill }),
      embed('PropLines', { var: 'viewProps', centerX: 0, y: 12, width: 520 }),
    ]),
    embed('GrowPanel', { var: 'viewGrow', x: 24, bottom: 8 }),
    box({ var: 'boxFeed', x: 0, width: 720, bottom: 8, height: 232, visible: false }, [
      iconButton('common/btn_zuo.png', { var: 'btnItemLeft', x: 0, y: 16, visible: false }),
      list({
        var: 'lstPills',
        cell: 'SelectItemCellView',
        empty: '暂无丹药',
        repeatY: 1,
        spaceX: 4,
        hScrollBarSkin: ' ',
        x: 62,
        y: 8,
        width: 596,
        height: 96,
      }),
      iconButton('common/btn_you.png', { var: 'btnItemRight', right: 0, y: 16, visible: false }),
      secondaryButton({ var: 'btnOneChoose', label: '全选', centerX: -119, y: 136 }),
      primaryButton({ var: 'btnOneUpgrade', label: '服用', centerX: 119, y: 136 }),
    ]),
  ]),

  SelectItemCellView: view({ width: 96, height: 96 }, [
    embed('ItemIcon', { var: 'viewIcon', centerX: 0, centerY: 0 }),
    picture('common/img_xuanzhong.png', { var: 'imgSelected', ...fill, visible: false }),
    button({ var: 'btnItem', skin: '', enableScale: false, ...fill }),
  ]),

  TreasureWakenDlg: dialog(waken, [
    popPanel({ width: waken.width, title: '觉醒' }),
    box({ var: 'boxNow', ...wakenBox, centerX: -152, y: 120 }, awakening('lblLevel', 'lblBonus')),
    arrowRight(24, { var: 'imgArrow', centerX: 0, y: 176 }),
    box({ var: 'boxNext', ...wakenBox, centerX: 152, y: 120 }, awakening('lblNextLevel', 'lblNextBonus')),
    box({ var: 'boxCondition', x: 0, y: 264, width: waken.width, height: 40 }, [
      label({ var: 'lblCondition', ...texts.text, align: 'right', x: 0, y: 4, width: 344 }),
      label({ var: 'lblStage', ...texts.text, x: 352, y: 4 }),
    ]),
    embed('GrowPanel', { var: 'viewGrow', x: 16, bottom: 32, width: 608 }),
    ani({
      var: 'aniGrown',
      skin: 'ani.d/effect/qhcg.json',
      autoPlay: false,
      centerX: 0,
      y: 56,
      mouseEnabled: false,
    }),
  ]),

  TreasureSucDlg: dialog(success, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.6 }),
    image({ skin: 'common.d/title/img_shegjiechenggong.png', centerX: 0, y: 16 }),
    presentation(),
  ]),

  TreasureOpenItemDlg: dialog(success, [
    ani({ var: 'aniStart', skin: 'ani.d/treasureOpen.json', autoPlay: false, centerX: 0, centerY: -60 }),
    box({ var: 'boxContent', ...fill, visible: false }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.6 }),
      presentation(ani({ var: 'aniLotus', anchorX: 0.5, x: success.width / 2, y: 320 })),
    ]),
  ]),
};
