/*
 * Describes the forge's pages, dialogs and list cells as plain data: helpers build parts, and the
 * exported table gives each view a tree of them. A `var` names the field through which view code
 * reaches a part, so the names here have to match fields such as viewEquipList, lstCost and
 * btnFunc in ForgePage. Some parts overlap because view code shows one at a time:
 * ForgePage.showStep leaves exactly one of boxCondition, lblLimit and imgTop visible.
 */
import type { ImageBase } from '#engine';
import {
  ani,
  box,
  dialog,
  embed,
  image,
  label,
  list,
  type Part,
  type Parts,
  type Props,
  type RichListProps,
  richList,
  view,
} from '../../base/layout';
import {
  centered,
  colors,
  fill,
  pages,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  texts,
} from '../../base/theme';

const margin = 24;
/**
 * With the margin on both sides this makes 24 + 672 + 24 = 720, the width of EquipRefineBreakDlg.
 * The rich list in `properties` is 672 - 16 = 656 wide, and PropGroupTitleView and
 * EquipPropsChangeCellView state that 656 as a literal, so they have to change along with this
 * number.
 */
const width = 672;
/**
 * The condition box is 168 high and holds the list at y 40, so 40 + 128 fills it exactly. On the
 * wash and soul pages the list stands at bottom 92 and reaches 220, just under the lblPropNum
 * label at 222.
 */
const costHeight = 128;

const slots = embed('EquipTopList', { var: 'viewEquipList', x: margin, top: 8 });
/**
 * `place` is spread last and may override x and width. The frames inside boxBreak and boxBase pass
 * x 0, since their box already stands at the margin; with the default they would land at 24 + 24 =
 * 48.
 */
const frame = (place: Props): Part => picture('common/img_neikuang.png', { x: margin, width, ...place });
/**
 * A page takes this once, because `var` ties it to a single field: the refine and star pages get
 * it within `condition`, the wash and soul pages place it themselves. In the condition box it
 * covers y 40 to 168 while lblLack lies at 72 to 108, so ForgePage empties the list whenever it
 * has a lack to print.
 */
const costs = (place: Props): Part =>
  list({
    var: 'lstCost',
    cell: 'NormalCostItem',
    repeatY: 1,
    spaceX: 8,
    hScrollBarSkin: '',
    centerX: 0,
    height: costHeight,
    ...place,
  });
/**
 * Starts hidden and without playing, so nothing is seen until view code runs it through
 * aniSuccess. Both pages that use it list it after the parts it overlaps.
 */
const flash = (skin: string): Part =>
  ani({ var: 'aniSuccess', skin, autoPlay: false, visible: false, x: 88, top: 328 });

/** Under the button that improves a position: what it takes, or why it can't be pressed. */
const condition: Parts = [
  box({ var: 'boxCondition', x: margin, bottom: 96, width, height: 168, mouseThrough: true }, [
    label({ var: 'lblCondition', ...texts.heading, ...centered, width, height: 36 }),
    label({ var: 'lblLack', ...texts.warning, ...centered, y: 72, width, height: 36 }),
    costs({ y: 40 }),
  ]),
  label({ var: 'lblLimit', ...texts.warning, ...centered, x: margin, bottom: 136, width, height: 40 }),
  image({ var: 'imgTop', skin: 'equip/img_zuigao.png', centerX: 0, bottom: 96 }),
  primaryButton({ var: 'btnFunc', centerX: 0, bottom: 8 }),
];

/** The properties of a piece in two groups, with its power above. */
const properties = (bottom: number, rows: Partial<RichListProps> = {}): Parts => [
  frame({ top: 280, height: 112 }),
  embed('BaseIcon', { var: 'viewEquip', x: 40, top: 288 }),
  embed('CommonCombatView', { var: 'viewCombat', x: 152, top: 300 }),
  frame({ top: 400, bottom }),
  richList({
    var: 'lstRichProp',
    cells: ['PropGroupTitleView', 'EquipPropsChangeCellView'],
    space: 0,
    vScrollBarSkin: '',
    x: margin + 8,
    width: width - 16,
    top: 408,
    bottom: bottom + 8,
    ...rows,
  }),
  image({ var: 'imgEmpty', skin: 'equip/img_wukeyongshuxing.png', centerX: 0, top: 520, visible: false }),
];

/** One for each star of a tier. */
const starRow = (star: Props<ImageBase>, row: Props = {}): Part =>
  box(
    { centerX: 0, top: 424, width: 600, height: 56, ...row },
    Array.from({ length: 9 }, (_, index) => image({ x: index * 68, width: 56, height: 56, ...star })),
  );

/**
 * Arrays may be nested among the parts, which lets callers drop in `condition` or
 * `properties(...)` without spreading them. `fill` comes after the page size and wins where both
 * set the same property.
 */
const page = (children: Parts) => view({ ...pages.doubleSize, ...fill }, [slots, children]);

/**
 * Lists and embeds ask for a view by its key, as in cell: 'EquipRefinePropCellView', so renaming
 * one means changing those strings too. Upper parts hang from the top and the condition block from
 * the bottom: on the refine page boxBreak ends at 616 + 84 = 700 and boxCondition reaches 96 + 168
 * = 264 above the bottom, so they collide on a page lower than 964. The star page lays two rows of
 * stars over each other, and nine stars end at 8 * 68 + 56 = 600, the full row width.
 */
export default {
  EquipRefineView: page([
    frame({ top: 288, height: 112 }),
    embed('BaseIcon', { var: 'viewEquip', x: 40, top: 296 }),
    label({ var: 'lblName', ...texts.heading, valign: 'middle', x: 160, top: 304, width: 360, height: 40 }),
    label({ var: 'lblLevel', ...texts.value, valign: 'middle', x: 160, top: 348, height: 36 }),
    frame({ top: 408, height: 200 }),
    list({
      var: 'lstProp',
      cell: 'EquipRefinePropCellView',
      x: margin,
      top: 412,
      width,
      height: 192,
      vScrollBarSkin: '',
    }),
    box({ var: 'boxBreak', x: margin, top: 616, width, height: 84 }, [
      frame({ x: 0, height: 84 }),
      label({ var: 'lblBreak', ...texts.text, color: colors.gold, valign: 'middle', x: 40, height: 44 }),
      embed('EquipRefinePropCellView', { var: 'viewBreak', y: 40 }),
    ]),
    condition,
    flash('ani.d/forge/jinglian.json'),
  ]),

  EquipRefinePropCellView: view({ width, height: 38 }, [
    label({ var: 'lblName', ...texts.small, valign: 'middle', x: 40, height: 38 }),
    label({ var: 'lblCur', ...texts.text, valign: 'middle', x: 200, height: 38 }),
    image({ var: 'imgArrow', skin: 'wgt/img_jiantoushang.png', x: 340, y: 7, width: 24, height: 24 }),
    label({ var: 'lblNext', ...texts.text, valign: 'middle', x: 400, height: 38 }),
  ]),

  EquipRefineBreakDlg: dialog({ width: 720, height: 480 }, [
    popPanel({ width: 720, title: '突破成功', close: false }),
    list({ var: 'lstProp', cell: 'EquipRefinePropCellView', x: margin, y: 112, width, height: 232 }),
    picture('common/img_fengexian.png', { centerX: 0, y: 348 }),
    embed('EquipRefinePropCellView', { var: 'viewBreak', x: margin, y: 360 }),
    label({ ...texts.small, ...centered, text: '点击任意空白处关闭', width: 720, y: 416, height: 32 }),
  ]),

  EquipStarView: page([
    frame({ top: 288, height: 112 }),
    embed('BaseIcon', { var: 'viewEquip', x: 40, top: 296 }),
    label({ var: 'lblName', ...texts.heading, valign: 'middle', x: 160, top: 324, height: 40 }),
    image({ var: 'imgTier', top: 326, width: 36, height: 36 }),
    frame({ top: 408, height: 88 }),
    starRow({ skin: 'wgt/img_equip_star0.png', alpha: 0.25 }),
    starRow({}, { var: 'boxStars' }),
    box({ var: 'boxBase', x: margin, top: 504, width, height: 152 }, [
      frame({ x: 0, height: 152 }),
      label({ ...texts.heading, ...centered, text: '基础属性', y: 12, width, height: 36 }),
      label({ var: 'lblCur', ...texts.text, ...centered, x: 136, y: 56, width: 160, height: 36 }),
      image({ skin: 'wgt/img_jiantoushang.png', centerX: 0, y: 62, width: 24, height: 24 }),
      label({ var: 'lblNext', ...texts.value, ...centered, x: 376, y: 56, width: 160, height: 36 }),
      label({ var: 'lblRate', ...texts.small, ...centered, y: 104, width, height: 32 }),
    ]),
    label({ var: 'lblTop', ...texts.value, ...centered, x: margin, top: 560, width, height: 40 }),
    condition,
    flash('ani.d/forge/qiangxing.json'),
  ]),

  EquipWashView: page([
    properties(256),
    label({ var: 'lblPropNum', ...texts.small, valign: 'middle', x: 40, bottom: 222, height: 28 }),
    label({ var: 'lblTips', ...texts.small, valign: 'middle', right: 40, bottom: 222, height: 28 }),
    costs({ bottom: 92 }),
    primaryButton({ var: 'btnWash', label: '洗练', centerX: 0, bottom: 8 }),
    box({ var: 'boxConfirm', centerX: 0, bottom: 8, width: 480, height: 80, visible: false }, [
      { ...secondaryButton({ var: 'btnConfirm1', label: '取消' }), name: 'cancel' },
      { ...primaryButton({ var: 'btnConfirm2', label: '保存', right: 0 }), name: 'save' },
    ]),
  ]),

  EquipAddSoulView: page([
    properties(256, { on: 'cellChildClick' }),
    label({ var: 'lblPropNum', ...texts.small, valign: 'middle', x: 40, bottom: 222, height: 28 }),
    costs({ bottom: 92 }),
    primaryButton({ var: 'btnFunc', centerX: 0, bottom: 8 }),
  ]),

  PropGroupTitleView: view({ width: 656, height: 48 }, [image({ var: 'imgTitle', centerX: 0, centerY: 0 })]),

  EquipPropsChangeCellView: view({ width: 656, height: 56 }, [
    box({ var: 'boxRow', on: 'click', width: 656, height: 56 }, [
      label({
        var: 'lblPropName',
        ...texts.small,
        valign: 'middle',
        overflow: 'shrink',
        x: 24,
        width: 100,
        height: 56,
      }),
      label({ var: 'lblPropValue', ...texts.small, valign: 'middle', x: 136, width: 200, height: 56 }),
      box({ var: 'boxProgress', x: 352, y: 16, width: 170, height: 24 }, [
        picture('common/bar_jindu.png', { width: 170 }),
        picture('common/bar_jindu$bar.png', { var: 'imgValue', x: 4, width: 162 }),
        ani({ var: 'aniMax', autoPlay: false, visible: false, centerX: 0, centerY: 0 }),
      ]),
      label({
        var: 'lblHint',
        ...texts.value,
        fontSize: 22,
        ...centered,
        text: '点击激活',
        x: 536,
        width: 104,
        height: 56,
      }),
    ]),
  ]),

  EquipLuckPropDlg: dialog({ width: 640, height: 720 }, [
    popPanel({ width: 640, title: '幸运属性', close: false }),
    list({
      var: 'lstProp',
      cell: {
        width: 560,
        height: 40,
        parts: [
          label({ var: 'lblName', ...texts.small, valign: 'middle', x: 24, height: 40 }),
          label({ var: 'lblValue', ...texts.value, valign: 'middle', x: 200, height: 40 }),
        ],
      },
      on: 'render',
      empty: '装备暂无幸运',
      vScrollBarSkin: '',
      x: 40,
      y: 112,
      width: 560,
      height: 160,
    }),
    picture('common/img_fengexian.png', { centerX: 0, y: 288 }),
    list({
      var: 'lstEffect',
      cell: {
        width: 560,
        height: 104,
        parts: [
          label({ var: 'lblEffect', ...texts.small, wordWrap: true, x: 24, y: 8, width: 512, height: 88 }),
        ],
      },
      on: 'render',
      vScrollBarSkin: '',
      x: 40,
      y: 304,
      width: 560,
      height: 344,
    }),
    label({ ...texts.small, ...centered, text: '点击空白处关闭', centerX: 0, bottom: 24, height: 32 }),
  ]),
};
