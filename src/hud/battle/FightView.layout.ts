/*
 * Describes the tree of controls for FightView as plain data. Each var becomes the name under
 * which the view reaches that control, so it must match a declared field there. The joystick and
 * the mini map are built first as constants and then placed among the other parts. boxFightControl
 * stays empty here; the view opens the panel of the current fight inside it.
 */
import { ani, box, button, dialog, embed, image, label } from '../../base/layout';
import { centered, colors, fill, goldButton, picture, texts } from '../../base/theme';
import { GuideTargetId } from '../../core/guide/guideTargets';

// The home screen lies over this one. Both share the grid that its layout describes.

const joystickSize = 232;
/**
 * Half of 232 is 116. Joystick works out the same middle from the width of the box, so box and
 * ring must stay equally large.
 */
const middle = joystickSize / 2;
/**
 * Spread first in each image, so that the knob can turn the mouse on again and the arrow can move
 * its anchor.
 */
const inTheMiddle = { x: middle, y: middle, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false };

/**
 * The arrow's anchor lies 3.7 × 40 = 148 below its top edge, so it hangs from 148 to 108 above the
 * middle, across the ring's edge at 116, and circles there when rotated. The knob can travel (232
 * − 96) / 2 = 68 from the middle.
 */
const joystick = box(
  {
    var: 'boxContorl',
    guide: GuideTargetId.ROCKER,
    x: 32,
    y: 640,
    width: joystickSize,
    height: joystickSize,
    mouseThrough: true,
  },
  [
    image({
      ...inTheMiddle,
      var: 'imgControlOuter',
      skin: 'fight/img_yaogandi.png',
      width: joystickSize,
      height: joystickSize,
      alpha: 0.6,
    }),
    // It turns about the middle of the ring.
    image({
      ...inTheMiddle,
      var: 'imgControlArrow',
      skin: 'fight/img_yaoganjt.png',
      anchorY: 3.7,
      width: 40,
      height: 40,
      visible: false,
    }),
    image({
      ...inTheMiddle,
      var: 'imgControlInside',
      skin: 'fight/img_yaogan.png',
      width: 96,
      height: 96,
      mouseEnabled: true,
    }),
  ],
);

const caption = { ...texts.small, ...centered, stroke: 3, strokeColor: colors.outline, mouseEnabled: false };

/**
 * Leaves a rim of 6 inside the frame: 156 − 12 = 144 and 116 − 12 = 104. The map and the animation
 * over it share this area.
 */
const onMap = { x: 6, y: 6, width: 144, height: 104 };
/**
 * The frame takes the upper 116 and the dark strip begins at 118, which with its 50 fills the
 * height of 168. Below the name, position and area split the width into 68 and 88.
 */
const miniMap = box({ right: 8, top: 8, width: 156, height: 168, mouseThrough: true }, [
  picture('common/img_xuanzhong.png', {
    var: 'imgMapBg',
    width: 156,
    height: 116,
    on: 'click',
    mouseEnabled: true,
  }),
  box({ var: 'boxMap', ...onMap, mouseEnabled: false }, [image({ var: 'imgMap' })]),
  ani({ var: 'aniGuaji', ...onMap, skin: 'ani.d/home/tongyong.json', mouseEnabled: false }),
  picture('common/img_heidi.png', { var: 'imgMapBottom', y: 118, width: 156, height: 50 }),
  label({
    ...caption,
    var: 'lblName',
    color: colors.brightGold,
    overflow: 'shrink',
    y: 118,
    width: 156,
    height: 26,
  }),
  label({ ...caption, var: 'lblPos', fontSize: 18, color: colors.text, y: 142, width: 68, height: 24 }),
  label({ ...caption, var: 'lblArea', fontSize: 18, x: 68, y: 142, width: 88, height: 24 }),
]);

export default {
  FightView: dialog({ resources: ['fight'] }, [
    image({ var: 'imgWarning', ...fill, mouseEnabled: false }),
    box({ var: 'boxTravel', ...fill, mouseEnabled: false }, [
      picture('common/img_quanping.png', fill),
      label({
        ...texts.title,
        ...centered,
        text: '正在前往…',
        centerX: 0,
        centerY: -40,
        width: 264,
        height: 56,
      }),
    ]),
    joystick,
    ani({ var: 'aniFlag', centerX: 0, bottom: 544, width: 240, height: 56, mouseEnabled: false }),
    miniMap,
    embed('FightTargetView', { var: 'viewTarget', left: 136, top: 152 }),
    embed('PvpHpView', { var: 'viewDuel', left: 0, top: 156, visible: false }),
    embed('SkillSynopsisView', { centerX: 24, bottom: 386 }),
    box({ left: 280, bottom: 292, width: 88, height: 80, mouseThrough: true }, [
      image({ skin: 'fight/img_zidong.png', width: 88, height: 80 }),
      ani({ var: 'aniAuto', width: 88, height: 80, on: 'click' }),
      button({ var: 'btnHand', skin: 'fight/btn_shoudong.png', width: 88, height: 80, on: 'click' }),
    ]),
    box({ var: 'boxFightControl', ...fill, mouseThrough: true }),
    goldButton({
      var: 'btnExist',
      label: '退出',
      left: 104,
      bottom: 208,
      width: 156,
      height: 72,
      visible: false,
    }),
  ]),
};
