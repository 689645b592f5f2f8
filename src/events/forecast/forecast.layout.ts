/*
 * Lays out, as plain data, a dialog that lists functions and the cell which that list repeats.
 * From top to bottom the dialog holds a chest with its keys and button, the list, and a
 * description with rewards and a button to take them. The list refers to its cell by the key of
 * the second entry, so the two have to change together.
 */
import { dialog, image, label, view } from '../../base/layout';
import {
  centered,
  column,
  fill,
  framedList,
  fullPanel,
  goldButton,
  iconRow,
  picture,
  primaryButton,
  texts,
} from '../../base/theme';

/**
 * Three cells and two gaps take 3 * 213 + 2 * 8 = 655 of the list's 672. The description gets 213
 * - 16 = 197, which leaves 8 on either side.
 */
const cell = { width: 213, height: 200 } as const;

/**
 * The list is bound to both top and bottom, so it absorbs differences in height. Its 312 lies 8
 * below the upper frame (112 + 192), its 352 lies 8 above the lower one (120 + 224).
 */
export default {
  FunctionNoticeDlg: dialog({}, [
    fullPanel({ title: '功能预告' }),
    column({}, [
      picture('common/img_neikuang.png', { x: 24, top: 112, width: 672, height: 192 }),
      image({ var: 'imgChest', x: 48, top: 128, width: 160, height: 160 }),
      image({ var: 'imgChestName', x: 240, top: 136, height: 44 }),
      label({ ...texts.text, text: '开服宝匙', valign: 'middle', x: 240, top: 196, width: 112, height: 40 }),
      label({ var: 'lblKeys', ...texts.heading, valign: 'middle', x: 360, top: 196, width: 112, height: 40 }),
      label({
        ...texts.small,
        text: '功能开启时可得宝匙',
        valign: 'middle',
        x: 240,
        top: 244,
        width: 240,
        height: 36,
      }),
      goldButton({
        var: 'btnChest',
        label: '开启',
        effect: 'ani.d/home/tongyong.json',
        effectAutoScale: true,
        right: 40,
        top: 168,
        width: 176,
      }),
      framedList({
        var: 'lstFunction',
        cell: 'FunctionNoticeCellView',
        on: 'cellClick',
        repeatX: 3,
        spaceX: 8,
        vScrollBarSkin: ' ',
        x: 24,
        width: 672,
        top: 312,
        bottom: 352,
      }),
      picture('common/img_neikuang.png', { x: 24, bottom: 120, width: 672, height: 224 }),
      label({ var: 'lblDesc', ...texts.text, ...centered, centerX: 0, bottom: 300, width: 600, height: 36 }),
      iconRow({ centerX: -144, bottom: 164, height: 112 }),
      primaryButton({ var: 'btnGet', label: '领取', right: 40, bottom: 176 }),
    ]),
  ]),

  FunctionNoticeCellView: view({ ...cell }, [
    image({ var: 'imgGround', ...fill }),
    image({ var: 'imgIcon', centerX: 0, y: 12, width: 84, height: 84 }),
    image({ var: 'imgMark', centerX: 0, y: 98 }),
    label({
      var: 'lblDesc',
      ...texts.small,
      ...centered,
      overflow: 'shrink',
      x: 8,
      y: 148,
      width: cell.width - 16,
      height: 36,
    }),
    picture('common/img_xuanzhong.png', { var: 'imgSelected', ...fill, visible: false }),
  ]),
};
