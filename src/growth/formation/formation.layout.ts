/*
 * Declares the node trees of three formation screens: the main view, a dialog that plays when a
 * formation is shown off, and a list of properties. Nodes with a var are the ones code can reach
 * by name, and on tells which events a node reports. The nodes with visible: false start hidden,
 * and the effects with autoPlay: false wait until they are started. Positions are plain numbers,
 * so moving one block means checking its neighbours by hand.
 */
import { ani, box, dialog, embed, image, label, list, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  pages,
  picture,
  popPanel,
  secondaryButton,
  section,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * Shared by the dialog, its panel and its list, so a change here resizes all three. The list takes
 * height - 144 = 376; from y 104 it ends at 480 and leaves 40 free below.
 */
const details = { width: 560, height: 520 };
/** The circle has the size for a role to stand in. */
const enlarged = { scaleX: 3, scaleY: 3, mouseEnabled: false } as const;
/**
 * One row of the property list. The name (256) and the value (208) together fill the width of 464
 * exactly, so widening one means narrowing the other. With x 48 on both sides it also fits the
 * dialog's 560.
 */
const line = { width: 464, height: 40 };

/**
 * The keys match the class names that views.ts collects. In FazhenAniDlg boxTap comes last and
 * fills the dialog, so it lies over the picture and the text and takes the tap wherever it lands.
 */
export default {
  FazhenView: view({ ...pages.singleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    smallButton({ var: 'btnDetails', label: '法阵属性', x: 24, top: 8 }),
    smallButton({ var: 'btnRole', label: '总属性', right: 24, top: 8 }),
    label({ var: 'lblName', ...texts.title, ...centered, centerX: 0, top: 104, width: 320, height: 48 }),
    label({ var: 'lblLevel', ...texts.title, ...centered, centerX: 104, top: 104, width: 96, height: 48 }),
    label({
      var: 'imgUsing',
      ...texts.outlined,
      ...centered,
      color: colors.jade,
      text: '使用中',
      centerX: 0,
      top: 152,
      width: 96,
      height: 32,
      visible: false,
    }),
    box({ x: 360, top: 352, ...enlarged }, [ani({ var: 'aniFormation', anchorX: 0.5, anchorY: 0.5 })]),
    embed('PreviewArrows', { var: 'viewArrows', on: 'change', x: 24, top: 320 }),
    label({
      var: 'lblDesc',
      ...texts.text,
      ...centered,
      wordWrap: true,
      centerX: 0,
      top: 512,
      width: 624,
      height: 64,
    }),
    box({ x: 24, width: 672, top: 592, height: 200 }, [
      picture('common/img_neikuang.png', { ...fill }),
      section('战将加成', { x: 16, y: 8, width: 312 }),
      embed('PropLines', { var: 'viewProps', x: 40, y: 60, width: 272, lineHeight: 26, fontSize: 20 }),
      section('主角加成', { x: 344, y: 8, width: 312 }),
      embed('PropLines', { var: 'viewRoleProps', x: 360, y: 60, width: 288, lineHeight: 26, fontSize: 20 }),
    ]),
    embed('GrowPanel', { var: 'viewGrow', x: 24, bottom: 8 }),
    secondaryButton({ var: 'btnUse', label: '使用', centerX: -137, bottom: 16, visible: false }),
    ani({
      var: 'aniGrown',
      skin: 'ani.d/effect/qhcg.json',
      autoPlay: false,
      centerX: 0,
      top: 320,
      mouseEnabled: false,
    }),
  ]),

  FazhenAniDlg: dialog({ width: 720, height: 880 }, [
    ani({ var: 'aniBurst', skin: 'ani.d/effect/jhcg.json', autoPlay: false, centerX: 0, y: 96 }),
    box({ var: 'boxFormation', x: 360, y: 400, ...enlarged }, [
      ani({ var: 'aniFormation', anchorX: 0.5, anchorY: 0.5 }),
    ]),
    box({ var: 'boxText', x: 72, y: 704, width: 576, height: 96 }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.6 }),
      label({ var: 'lblDesc', ...texts.text, ...centered, ...fill, wordWrap: true }),
    ]),
    box({ var: 'boxTap', ...fill, on: 'click' }),
  ]),

  FazhenPropDlg: dialog(details, [
    popPanel({ width: details.width, title: '法阵属性' }),
    list({
      var: 'lstProps',
      cell: {
        ...line,
        parts: [
          label({ var: 'lblName', ...texts.small, valign: 'middle', width: 256, height: line.height }),
          label({
            var: 'lblValue',
            ...texts.value,
            align: 'right',
            valign: 'middle',
            right: 0,
            width: 208,
            height: line.height,
          }),
        ],
      },
      on: 'render',
      vScrollBarSkin: ' ',
      x: 48,
      y: 104,
      width: line.width,
      height: details.height - 144,
    }),
    image({ var: 'imgNone', skin: 'partner/img_zanwushuxing.png', centerX: 0, y: 136, visible: false }),
  ]),
};
