/*
 * Describes the look of the widgets as plain data, one entry for each view class, keyed by the
 * class name. The var names become the fields that the classes declare, so a name changed here has
 * to change in the class too. Parts that depend on content are left open here and set by the class
 * at run time.
 */
import { ani, box, dialog, embed, image, input, label, view } from '../../base/layout';
import { centered, colors, iconButton, picture, smallButton, texts } from '../../base/theme';

/**
 * The row of the stepper fills this width: the input spans 160 to 320, and the last button starts
 * at 408 and is 72 wide, which ends at 480.
 */
const stepperWidth = 480;

/**
 * In SumCombatPopUpDlg the gain label has no x because onCreate works it out from the box, and its
 * y of 42 is the resting place that the animation moves around. The burst does not play by itself;
 * the dialog starts it at its moment. Parts with an anchor of 0.5 need x at half the width to stay
 * in place, as 56 is for the card of 112; the picture at 200, 80 is likewise the middle of 400 by
 * 160.
 */
export default {
  RewardAniCellView: view({ width: 112, height: 120 }, [
    // It turns about its middle.
    box({ var: 'boxCard', x: 56, anchorX: 0.5, width: 112, height: 120 }, [
      embed('ItemIcon', { var: 'viewitem', centerX: 0 }),
      label({
        var: 'lblName',
        ...texts.small,
        ...centered,
        overflow: 'shrink',
        y: 94,
        width: 112,
        height: 26,
      }),
    ]),
  ]),

  SumCombatPopUpDlg: dialog({ width: 560, height: 120 }, [
    ani({
      var: 'aniEffect',
      skin: 'ani.d/zhanlitisheng.json',
      autoPlay: false,
      loopCount: 1,
      centerX: 0,
      centerY: 0,
    }),
    box({ var: 'boxOld', centerX: -40, centerY: 0, width: 320, height: 72 }, [
      picture('common/img_heidi.png', { width: 320, height: 72 }),
      image({ skin: 'common/img_zhanli.png', x: 16, centerY: 0 }),
      label({ var: 'lblCombat', ...texts.title, ...centered, x: 112, width: 200, height: 72 }),
    ]),
    label({ var: 'lblCombatAdd', ...texts.title, y: 42 }),
  ]),

  CommonCombatView: view({ width: 400, height: 72 }, [
    picture('common/img_xiaobiaoti.png', { var: 'imgBg', width: 400, height: 72 }),
    // As wide as its number, so that both stand in the middle.
    box({ var: 'boxCombat', x: 200, y: 36, anchorX: 0.5, anchorY: 0.5, height: 48 }, [
      image({ var: 'imgCombatTitle', skin: 'common/img_zhanli.png', centerY: 0 }),
      embed('NumberLabel', {
        var: 'fcCombat',
        ...texts.heading,
        valign: 'middle',
        x: 96,
        height: 48,
      }),
    ]),
    iconButton('common/btn_bangzhu.png', {
      var: 'btnUserInfo',
      right: 0,
      centerY: 0,
      visible: false,
      on: undefined,
    }),
  ]),

  CommonEffectView: view({ width: 400, height: 160 }, [
    ani({ var: 'viewEffect', autoPlay: false, visible: false, centerX: 0, centerY: 0 }),
    image({ var: 'imgEffect', visible: false, anchorX: 0.5, anchorY: 0.5, x: 200, y: 80 }),
  ]),

  SetCountView: view({ width: stepperWidth, height: 72 }, [
    smallButton({ var: 'btnSubCount', label: '最小', width: 72, labelSize: 22 }),
    iconButton('common/btn_jian.png', { var: 'btnDown', x: 80, minClickDuration: 0 }),
    picture('common/img_shuru.png', { x: 160, width: 160 }),
    input({
      var: 'iptCount',
      ...texts.heading,
      color: colors.text,
      ...centered,
      text: '0',
      on: 'change',
      x: 160,
      width: 160,
      height: 72,
    }),
    iconButton('common/btn_jia.png', { var: 'btnUp', x: 328, minClickDuration: 0 }),
    smallButton({ var: 'btnAddCount', label: '最大', x: 408, width: 72, labelSize: 22 }),
  ]),

  PropCellView: view({}, [
    label({ var: 'lblNames', fontSize: 22, color: colors.dim, leading: 2 }),
    label({ var: 'lblValues', fontSize: 20, color: '#dddddd', leading: 5, y: 1 }),
  ]),
};
