/*
 * Places the parts of `SevenRechargeDlg` in a fixed panel. Both buttons start hidden, since
 * `showState` decides which of them appear.
 */
import { dialog, image, label, list } from '../../base/layout';
import { centered, goldButton, picture, popPanel, secondaryButton, texts } from '../../base/theme';

/**
 * Shared by dialog and panel, so that they stay equally wide; parts 560 wide at x 40 leave 40 on
 * either side.
 */
const width = 640;

/**
 * Five icons of 96 with gaps of 8 take 512, which fits the list's 528.
 */
export default {
  SevenRechargeDlg: dialog({ width, height: 840 }, [
    popPanel({ width, titleSkin: 'sevenRecharge/img_title2.d.png' }),
    image({ var: 'imgGiftIcon', centerX: 0, y: 128, width: 560, height: 168 }),
    label({ var: 'lblTime', ...texts.value, ...centered, x: 40, y: 328, width: 560, height: 40 }),
    picture('common/img_neikuang.png', { x: 40, y: 376, width: 560, height: 144 }),
    list({
      var: 'lstReward',
      cell: 'ItemIconView',
      x: 56,
      y: 400,
      width: 528,
      height: 96,
      repeatX: 5,
      spaceX: 8,
    }),
    label({ var: 'lblNeed', ...texts.heading, ...centered, x: 40, y: 536, width: 560, height: 40 }),
    label({ var: 'lblCurValue', ...texts.text, ...centered, x: 40, y: 584, width: 560, height: 40 }),
    goldButton({ var: 'btnGet', label: '领取', centerX: 0, y: 640, visible: false }),
    secondaryButton({ var: 'btnCharge', label: '前往充值', centerX: 0, y: 736, visible: false }),
  ]),
};
