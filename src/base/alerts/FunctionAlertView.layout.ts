/*
 * Lays out the notice as a 344 by 200 panel. Its `var` names must match the code: `NoticeView`
 * writes to `lblTitle`, `lblName` and `imgHead`, and methods such as `onBtnFuncClick` are found by
 * them. The countdown and its background stand 48 above the top edge, the height `NoticeView`
 * reserves, hidden until `actAfter` shows them.
 */
import { image, label, view } from '../layout';
import { centered, colors, fill, iconButton, picture, smallButton, texts, tickBox } from '../theme';

/**
 * Buttons are placed back from the right edge, so the close button starts at 344 - 72 = 272.
 */
const width = 344;
const height = 200;

export default {
  FunctionAlertView: view({ width, height }, [
    picture('common/img_heidi.png', { ...fill, mouseEnabled: true }),
    picture('common/img_liebiaokuang.png', fill),
    picture('common/img_frame.png', { x: 16, y: 16, width: 88, height: 88 }),
    image({ var: 'imgHead', x: 20, y: 20, width: 80, height: 80 }),
    label({
      var: 'lblTitle',
      ...texts.text,
      color: colors.brightGold,
      valign: 'middle',
      overflow: 'shrink',
      x: 116,
      y: 16,
      width: 152,
      height: 40,
    }),
    label({
      var: 'lblName',
      ...texts.small,
      valign: 'middle',
      overflow: 'shrink',
      x: 116,
      y: 60,
      width: 152,
      height: 40,
    }),
    iconButton('common/btn_guanbi.png', { var: 'btnClose', x: width - 72, y: 0 }),
    tickBox({ var: 'chkPop', label: '不再提示', x: 16, y: 120 }),
    smallButton({ var: 'btnFunc', label: '前往', x: width - 152, y: 116 }),
    picture('common/img_heidi.png', { var: 'imgCountDownBg', visible: false, y: -48, width, height: 40 }),
    label({ var: 'lblCountDown', ...texts.text, ...centered, visible: false, y: -48, width, height: 40 }),
  ]),
};
