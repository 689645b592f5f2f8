/*
 * Lays out a dialog with a tab strip, a summary of rewards and progress, and a list of rows,
 * followed by the row view that this list names as its cell. Positions are plain numbers inside a
 * fixed 704 by 1136 panel, so neighbouring values have to be changed together. The `var` names are
 * what code can address, while entries without one are static decoration or text.
 */
import { dialog, image, label, list, view } from '../../base/layout';
import {
  centered,
  framedList,
  goldButton,
  iconRow,
  picture,
  popPanel,
  progress,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * The framed parts are 656 wide and start at x 24, which leaves the same 24 on the right: 24 + 656
 * + 24 = 704.
 */
const width = 704;
/**
 * Three tabs fill this exactly: 3 * 208 + 2 * 8 = 640.
 */
const rowWidth = 640;
const iconScale = 0.75;

/**
 * In the row, `btnGet` and `hasGet` share the right edge, so showing one calls for hiding the
 * other; `hasGet` starts hidden.
 */
export default {
  ContinuousRechargeDlg: dialog({ width, height: 1136 }, [
    popPanel({ width, titleSkin: 'common.d/title/img_lianchonghaoli.png' }),
    list({
      var: 'lstTab',
      cell: {
        width: 208,
        height: 72,
        parts: [
          image({ var: 'imgBg', width: 208, height: 72 }),
          image({ var: 'imgCaption', centerX: 0, centerY: 0, height: 40 }),
        ],
      },
      on: ['select', 'render'],
      selectEnable: true,
      x: 32,
      y: 104,
      width: rowWidth,
      height: 72,
      repeatY: 1,
      spaceX: 8,
    }),
    picture('common/img_neikuang.png', { x: 24, y: 184, width: 656, height: 264 }),
    label({ var: 'lblTime', ...texts.value, ...centered, x: 24, y: 192, width: 656, height: 36 }),
    list({
      var: 'lstReward',
      cell: 'ItemIconView',
      x: 40,
      y: 232,
      width: 616,
      height: 96,
      repeatX: 6,
      spaceX: 8,
    }),
    label({ ...texts.text, valign: 'middle', text: '达标天数', x: 48, y: 360, width: 96, height: 36 }),
    progress({ var: 'pbrActive', x: 152, y: 366, width: 248 }),
    label({ var: 'lblProgress', ...texts.outlined, ...centered, x: 152, y: 360, width: 248, height: 36 }),
    goldButton({ var: 'btnGet', label: '领取奖励', x: 432, y: 344 }),
    framedList({
      var: 'lstItem',
      cell: 'ContinuousRechargeCellView',
      on: 'cellChildClick',
      x: 24,
      y: 464,
      width: 656,
      height: 640,
    }),
  ]),

  ContinuousRechargeCellView: view({ width: rowWidth, height: 128 }, [
    picture('common/img_neikuang.png', { width: rowWidth, height: 128 }),
    label({ var: 'lblHead', ...texts.text, valign: 'middle', x: 16, y: 8, height: 36 }),
    label({ var: 'lblNum', ...texts.text, valign: 'middle', y: 8, height: 36 }),
    iconRow({ var: 'boxReward', x: 12, y: 46, scale: iconScale, width: 432 }),
    smallButton({ var: 'btnGet', width: 160, right: 16, centerY: 0 }),
    image({ var: 'hasGet', skin: 'common/img_yilingqu.png', right: 16, centerY: 0, visible: false }),
  ]),
};
