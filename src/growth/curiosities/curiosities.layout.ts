/*
 * Builds the screens of the curiosities as plain descriptions: the circle to browse, the clip of
 * one curiosity, the dialogs for raising it, a list cell and a table of props. Nothing here
 * computes or fetches. A part with a `var` is what a view class reaches as a field of that name,
 * and `on` names the event a part reacts to. Screens embed one another by class name, so
 * CuriosityShowView stands four times in the circle and CuriositiesPropsView three times in the
 * dialogs.
 */
import { ani, box, dialog, embed, html, image, label, list, type Part, view } from '../../base/layout';
import {
  centered,
  fill,
  framedList,
  iconButton,
  pages,
  picture,
  popPanel,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * Side of the square cell at full scale. The circle shrinks the cells off the front by 221 / 382,
 * so they are drawn 221 wide. carouselSides writes this 382 out itself, so a new size has to be
 * changed there too.
 */
const show = 382;
/**
 * The resting middles in carouselSides are points in this box: x 291 is half of 582, and the front
 * cell, with its middle at y 570, ends at 570 + 191 = 761, just within 768. The left cell reaches
 * over the edge, as 64 - 110.5 is -46.5, and the right one does so by as much.
 */
const circle = { width: 582, height: 768 };
/**
 * Size of CuriositiesPropsView and width of the column that holds it in the level dialog. That
 * column sets its own height of 920 after spreading this, and in the other order the 192 would
 * win.
 */
const props = { width: 464, height: 192 };
/**
 * Across, the list takes 24 to 200 and the column 216 to 680, which leaves 24 free at the right of
 * 704.
 */
const raise = { width: 704, height: 1136 };
/**
 * The two tables take 464 to 656 and 664 to 856 down the dialog. The panel for growing, 224 high
 * and 16 off the bottom, starts at 1104 - 240 = 864, so a lower dialog would push it into the
 * second table.
 */
const stage = { width: 640, height: 1104 };
/**
 * Two of these squares stand side by side with their middles 196 + 36 = 232 apart, which leaves 8
 * between them. The hint sits at bottom 256, 8 over the top of its panel at 24 + 224 = 248.
 */
const steps = { width: 224, height: 224 };

/** Clips of things lie half above their place. */
const stillClip = (name: string, x: number, y: number): Part =>
  ani({ var: name, anchorX: 0.5, x, y, mouseEnabled: false });

/** Cells stand on their middles. */
const cell = (): Part => embed('CuriosityShowView', { anchorX: 0.5, anchorY: 0.5 });

/**
 * Each key is the name of a view class in views.ts of this folder. The four cells of the circle
 * have neither a name nor a place here, so only their order in `boxArea` tells them apart.
 */
export default {
  CuriositiesView: view({ ...pages.singleSize, ...fill }, [
    box({ var: 'boxPage', ...fill, mouseThrough: true }, [
      box({ var: 'boxArea', on: 'click', centerX: 0, centerY: -80, ...circle }, [
        cell(),
        cell(),
        cell(),
        cell(),
      ]),
      // Each fetches what stands on its side: the next step of the circle goes to the right.
      iconButton('common/btn_zuo.png', { var: 'imgNext', x: 16, centerY: 160 }),
      iconButton('common/btn_you.png', { var: 'imgPrevious', right: 16, centerY: 160 }),
      box({ var: 'boxInfos', centerX: 0, centerY: 376, width: 400, height: 128, mouseThrough: true }, [
        image({ var: 'imgStage', centerX: 0, height: 56 }),
        picture('common/img_xiaobiaoti.png', { var: 'imgNameBg', y: 64, width: 400, height: 56 }),
        label({ var: 'lblName', ...texts.heading, ...centered, y: 64, width: 400, height: 56 }),
      ]),
    ]),
  ]),

  CuriosityShowView: view({ width: show, height: show, mouseThrough: true } as object, [
    stillClip('aniShow', show / 2, show / 2),
    image({ var: 'imgLockShow', centerX: 0, centerY: 0, mouseEnabled: false }),
  ]),

  CuriositiesLvlUpDlg: dialog(raise, [
    popPanel({ width: raise.width, titleSkin: '' }),
    embed('CommonCombatView', { var: 'lblCombat', centerX: 0, y: 96 }),
    framedList({
      var: 'lstCuriosities',
      cell: 'CuriositiesCellView',
      selectEnable: true,
      on: 'select',
      x: 24,
      y: 184,
      width: 176,
      height: 920,
    }),
    box({ x: 216, y: 184, ...props, height: 920, mouseThrough: true }, [
      picture('common/img_neikuang.png', { width: props.width, height: 376 }),
      label({ var: 'lblOwnCombat', ...texts.value, x: 16, y: 12, width: 272, height: 32 }),
      stillClip('aniShow', 152, 176),
      smallButton({ var: 'btnStage', label: '升阶', right: 12, y: 12 }),
      box({ right: 12, y: 92, width: 136, height: 72, mouseThrough: true }, [
        ani({
          var: 'aniWear',
          skin: 'ani.d/fabao/chuandai.json',
          centerX: 0,
          centerY: 0,
          mouseEnabled: false,
        }),
        smallButton({ var: 'btnWear', skin: 'curiosities/btn_anniu2.png', label: '穿戴' }),
      ]),
      image({ var: 'imgName', x: 16, y: 324, height: 40 }),
      label({
        var: 'lblStrength',
        ...texts.heading,
        valign: 'middle',
        x: 216,
        y: 324,
        width: 96,
        height: 40,
      }),
      label({ var: 'lblStar', ...texts.value, valign: 'middle', right: 12, y: 324, width: 72, height: 40 }),
      embed('CuriositiesPropsView', { var: 'viewProps', y: 384 }),
      html({
        var: 'htmlPassive',
        textStyle: { fontSize: 20, color: '#fff5b2', leading: 4 },
        x: 16,
        y: 592,
        width: 432,
      }),
    ]),
    label({
      var: 'lblHold',
      ...texts.small,
      ...centered,
      text: '长按可连续强化',
      centerX: -36,
      bottom: 256,
      width: steps.width,
      height: 32,
    }),
    embed('GrowPanel', { var: 'viewStrength', centerX: -36, bottom: 24, ...steps }),
    embed('GrowPanel', { var: 'viewStar', centerX: 196, bottom: 24, ...steps }),
  ]),

  CuriositiesCellView: view({ width: 160, height: 168 }, [
    image({ var: 'imgBg', ...fill }),
    image({ var: 'imgIcon', x: 32, y: 16, width: 96, height: 96 }),
    picture('common/img_suo.png', { var: 'imgLock', centerX: 0, y: 40 }),
    label({ var: 'lblWear', ...texts.outlined, text: '穿戴中', x: 8, y: 8, visible: false }),
    label({ var: 'lblName', ...texts.text, ...centered, overflow: 'shrink', y: 120, width: 160, height: 36 }),
  ]),

  CuriositiesPropsView: view(props, [
    picture('common/img_neikuang.png', { ...fill }),
    label({ var: 'lblStage', ...texts.text, valign: 'middle', x: 16, y: 8, width: 432, height: 32 }),
    list({
      var: 'lstStages',
      cell: {
        width: 224,
        height: 28,
        parts: [
          label({
            var: 'lblProp',
            ...texts.small,
            valign: 'middle',
            overflow: 'shrink',
            width: 224,
            height: 28,
          }),
        ],
      },
      on: 'render',
      vScrollBarSkin: '',
      x: 16,
      y: 44,
      width: 224,
      height: 140,
    }),
    embed('PropLines', { var: 'viewProps', x: 248, y: 44, width: 208 }),
  ]),

  CuriositiesStageDlg: dialog(stage, [
    popPanel({ width: stage.width, title: '升阶' }),
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, y: 96 }),
    stillClip('aniShow', stage.width / 2, 288),
    label({ var: 'lblName', ...texts.heading, ...centered, y: 416, width: stage.width, height: 40 }),
    embed('CuriositiesPropsView', { var: 'viewProps', centerX: 0, y: 464 }),
    embed('CuriositiesPropsView', { var: 'viewPropsNext', centerX: 0, y: 664 }),
    embed('GrowPanel', { var: 'viewGrow', centerX: 0, width: 400, height: 224, bottom: 16 }),
    image({
      var: 'imgMax',
      skin: 'curiosities/yimanji.png',
      on: 'click',
      centerX: 0,
      y: 736,
      visible: false,
    }),
  ]),
};
