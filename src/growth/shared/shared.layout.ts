/*
 * Describes the node trees of the shared growth views as plain data, keyed by the name of the
 * class that each belongs to. A `var` here has to match the field declared in that class, and a
 * clickable box such as `boxTap` has its handler there, `onBoxTapClick`. Several sizes and places
 * are only starting values: `SkillRow`, `SkillTip` and `SuccessDlg` set their height from their
 * content once they are filled.
 */
import { ani, box, dialog, embed, html, image, label, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  iconButton,
  picture,
  popPanel,
  primaryButton,
  smallButton,
  texts,
} from '../../base/theme';
import { tapToClose } from './layoutParts';

/**
 * Costs or the condition take the upper 128, both in the same place; the button begins at 136,
 * which leaves it 88.
 */
const panel = { width: 672, height: 224 };
/**
 * The height is replaced in `SuccessDlg.onCreate`; the width holds, and the lines run from 72 to
 * 560 within it.
 */
const success = { width: 600, height: 480 };
/**
 * The left column ends at 192 and the properties run from 216 to 640; the costs end at 264, 8
 * above the edge.
 */
const cell = { width: 656, height: 272 };
/**
 * Width of the left column of a stage; figure and name share its centre, 16 + 88 = 104.
 */
const figure = 176;

/**
 * Later parts lie above earlier ones, so their order matters. `tapToClose` ends `SuccessDlg` so
 * that its box covers the rest, and `imgPassed` darkens a whole stage except `lblState`, which
 * follows it. In `SuccessDlg` the lines start at y 136, the place without a figure, and the class
 * moves them down when there is one.
 */
export default {
  GrowPanel: view(panel, [
    embed('CostRow', { var: 'viewCosts', left: 0, right: 0, height: 128 }),
    label({
      var: 'lblCondition',
      ...texts.warning,
      ...centered,
      wordWrap: true,
      left: 8,
      right: 8,
      height: 128,
    }),
    primaryButton({ var: 'btnGrow', y: 136, centerX: 0, visible: false }),
    label({
      var: 'lblTop',
      ...texts.title,
      ...centered,
      text: '已满级',
      ...fill,
      visible: false,
    }),
  ]),

  PreviewArrows: view({ width: 672, height: 88, mouseThrough: true } as object, [
    iconButton('common/btn_zuo.png', { var: 'btnLeft', centerY: 0, visible: false }),
    iconButton('common/btn_you.png', { var: 'btnRight', right: 0, centerY: 0, visible: false }),
  ]),

  SuccessDlg: dialog(success, [
    popPanel({ width: success.width, close: false }),
    picture('common/img_biaoti.png', { y: 24, centerX: 0 }),
    label({
      var: 'lblTitle',
      ...texts.title,
      ...centered,
      overflow: 'shrink',
      x: 84,
      y: 24,
      width: 432,
      height: 76,
    }),
    box({ var: 'boxFigure', y: 120, width: success.width, height: 232 }, [
      ani({ var: 'aniShine', skin: 'ani.d/common_effect.json', autoPlay: false, centerX: 0, centerY: -16 }),
      ani({ var: 'aniFigure', anchorX: 0.5, x: success.width / 2, y: 100 }),
      image({ var: 'imgFigure', centerX: 0, centerY: -16 }),
      label({ var: 'lblName', ...texts.heading, ...centered, y: 192, width: success.width, height: 40 }),
    ]),
    embed('PropLines', { var: 'viewProps', x: 72, y: 136, width: success.width - 112 }),
    tapToClose({ bottom: 24, width: success.width }),
  ]),

  SkillTip: dialog({ width: 560, height: 240 }, [
    picture('common/img_tanchuang.png', { ...fill, mouseEnabled: true }),
    embed('SkillRow', { var: 'viewSkill', x: 40, y: 40, width: 480 }),
  ]),

  SkillRow: view({ width: 480, height: 112 }, [
    picture('common/img_frame.png'),
    image({ var: 'imgIcon', x: 4, y: 4, width: 80, height: 80 }),
    label({ var: 'lblName', ...texts.heading, overflow: 'ellipsis', x: 104, left: 104, right: 160 }),
    label({ var: 'lblLevel', ...texts.small, align: 'right', right: 0, width: 160, y: 4 }),
    html({
      var: 'htmlText',
      textStyle: { fontSize: 20, color: '#c2b795', leading: 6 },
      left: 104,
      right: 0,
      y: 40,
    }),
  ]),

  StageCellView: view(cell, [
    picture('common/img_neikuang.png', { ...fill }),
    // Pictures of titles and the like stand on their place: half of them lies above it.
    ani({ anchorX: 0.5, var: 'aniFigure', x: 16 + figure / 2, y: 80 }),
    image({ var: 'imgFigure', x: 16 + figure / 2, y: 80, anchorX: 0.5, anchorY: 0.5 }),
    label({
      var: 'lblName',
      ...texts.heading,
      ...centered,
      overflow: 'shrink',
      x: 16,
      y: 168,
      width: figure,
      height: 40,
    }),
    label({ var: 'lblRoleLevel', ...texts.small, ...centered, x: 16, y: 208, width: figure, height: 32 }),
    embed('PropLines', { var: 'viewProps', x: 216, y: 16, width: 424, columns: 2 }),
    embed('CostRow', { var: 'viewCosts', x: 208, y: 136, width: 288, height: 128 }),
    smallButton({ var: 'btnLvUp', right: 16, y: 160 }),
    picture('common/img_heidi.png', { var: 'imgPassed', ...fill, alpha: 0.5, visible: false }),
    label({
      var: 'lblState',
      ...texts.heading,
      ...centered,
      color: colors.jade,
      right: 16,
      y: 176,
      width: 160,
      height: 40,
    }),
  ]),
};
