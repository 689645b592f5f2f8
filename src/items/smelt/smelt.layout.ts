/*
 * Lays out the smelting dialog, with the quality filter above the grid of pieces and the yield and
 * the button below, and the cell that the grid repeats. SmeltDlg and CanSmeltEquipCellView declare
 * fields with the same names as the vars here, so both sides must be renamed together.
 */
import { box, checkBox, dialog, embed, label, list, view } from '../../base/layout';
import { centered, fill, goldButton, picture, popPanel, texts } from '../../base/theme';
import { stageMark } from '../slots/stageMark';

const width = 640;
/**
 * Five cells of 96 with four gaps of 16 make 544, which leaves 48 on either side of the 640.
 * SmeltDlg fills its rows up to five cells too, so a new column count has to change in both
 * places.
 */
const cellSize = 96;
/**
 * Four rows with three gaps and 8 more make the grid 440 high. From y 316 it ends at 756, 12
 * inside the frame at the top and at the bottom.
 */
const gap = 16;
/**
 * Two of these with 16 between them are 544 wide, like the grid. Three rows end at y 288, just
 * above the frame at 304.
 */
const quality = { width: 264, height: 56 };

/**
 * The check box ignores the mouse: a click counts for its whole cell, SmeltDlg flips the filter,
 * and the next render sets the tick.
 */
export default {
  SmeltDlg: dialog({ width, height: 1032 }, [
    popPanel({ width, title: '装备回收', help: true }),
    list({
      var: 'lstPinzhi',
      cell: {
        ...quality,
        parts: [
          checkBox({
            var: 'chkPinzhi',
            skin: 'common/chk_gou.png',
            height: 48,
            centerY: 0,
            mouseEnabled: false,
          }),
          label({ var: 'lblName', ...texts.text, valign: 'middle', x: 60, height: quality.height }),
          label({ var: 'lblCount', ...texts.small, valign: 'middle', x: 188, height: quality.height }),
        ],
      },
      on: ['render', 'cellClick'],
      minClickDuration: 0,
      repeatX: 2,
      repeatY: 3,
      spaceX: 16,
      spaceY: 8,
      x: 48,
      y: 104,
    }),
    picture('common/img_liebiaokuang.png', { x: 32, y: 304, width: 576, height: 464 }),
    list({
      var: 'lstItem',
      cell: 'CanSmeltEquipCellView',
      on: 'cellClick',
      minClickDuration: 0,
      vScrollBarSkin: '',
      spaceX: gap,
      spaceY: gap,
      x: 48,
      y: 316,
      width: 5 * cellSize + 4 * gap,
      height: 4 * cellSize + 3 * gap + 8,
    }),
    box({ var: 'boxAward', x: 48, y: 784, width: 544, height: 112 }, [
      label({ ...texts.heading, text: '回收可得', valign: 'middle', width: 120, height: 112 }),
      list({
        var: 'lstAward',
        cell: 'NewItemIcon',
        hScrollBarSkin: '',
        spaceX: 8,
        x: 128,
        y: 8,
        width: 416,
        height: cellSize,
      }),
    ]),
    goldButton({ var: 'btnSmelt', label: '回收', centerX: 0, bottom: 32 }),
  ]),

  CanSmeltEquipCellView: view({ width: cellSize, height: cellSize }, [
    picture('common/img_frame.png', { x: 4, y: 4 }),
    embed('ItemIcon', { var: 'viewIcon' }),
    stageMark,
    box({ var: 'boxNotUse', x: 4, y: 36, width: 88, height: 28, mouseThrough: true, visible: false }, [
      picture('common/img_heidi.png', fill),
      label({ ...texts.warning, ...centered, fontSize: 20, text: '不可用', width: 88, height: 28 }),
    ]),
    picture('common/img_xuanzhong.png', { var: 'imgSelect', ...fill, visible: false }),
  ]),
};
