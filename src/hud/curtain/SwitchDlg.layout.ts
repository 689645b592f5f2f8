/*
 * Lays out the two scene curtains: a pair of doors with a loading ring, and a single shape that
 * grows from the centre. The dialog classes move these parts by their `var` names, so positions
 * here are only where things start.
 */
import { ani, box, dialog, html, image, label, type Parts } from '../../base/layout';
import { centered, colors, picture, texts } from '../../base/theme';

/** The image of a half ends at the inner edge of its box. */
const half = { skin: 'fight/door_05_half.png', width: 360, height: 1280 };
/**
 * Placed from the bottom edge, and spread in last so that it lies over the doors. The picture
 * starts at alpha 0 because `SwitchDlg` fades it in only when loading takes long.
 */
const tip: Parts = [
  html({ var: 'lblTip', centerX: 0, bottom: 200, width: 600, height: 96, mouseEnabled: false }),
  picture('common/img_xiaobiaoti.png', { var: 'imgTips', alpha: 0, centerX: 0, bottom: 312, width: 304 }),
];

/**
 * The right door is the left image mirrored: `scaleX` -1 at x 360 makes it cover 0 to 360 of its
 * box.
 */
export default {
  SwitchDlg: dialog({ resources: ['fight'] }, [
    box({ var: 'boxLeft', centerY: 0, height: 1280 }, [image({ var: 'imgLeft', ...half, x: -360 })]),
    box({ var: 'boxRight', centerY: 0, height: 1280 }, [
      image({ var: 'imgRight', ...half, x: 360, scaleX: -1 }),
    ]),
    ani({
      var: 'viewProcess',
      skin: 'ani.d/jiazaihuan.json',
      centerX: 0,
      centerY: 0,
      width: 292,
      height: 290,
    }),
    picture('common.d/img_jiazai.png', { var: 'imgLoading', visible: false, centerX: 0, centerY: 0 }),
    label({
      ...texts.text,
      ...centered,
      var: 'lblLoading',
      color: colors.brightGold,
      centerX: 0,
      // Between the loading picture and the ring.
      centerY: 88,
      stroke: 4,
      strokeColor: colors.outline,
      width: 160,
      height: 40,
    }),
    image({ var: 'imgCopy', visible: false, centerX: 0, top: 200, width: 420, height: 128 }),
    ...tip,
  ]),

  SwitchEsayDlg: dialog({}, [
    image({
      var: 'switch',
      skin: 'common.d/img_modi.png',
      anchorX: 0.5,
      anchorY: 0.5,
      centerX: 0,
      centerY: 0,
      width: 1,
      height: 1,
    }),
  ]),
};
