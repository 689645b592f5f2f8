/*
 * Describes the bag screen, one cell of its list and the quantity dialog as plain data built by
 * the layout and theme helpers. Views refer to each other by key, as the list does with its
 * `cell`, and a `var` is the name under which a dialog class declares the child, so either side
 * can only be renamed together with the other.
 */
import { box, dialog, embed, label, view } from '../../base/layout';
import {
  centered,
  column,
  fill,
  framedList,
  fullPanel,
  goldButton,
  iconButton,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  tabBar,
  texts,
} from '../../base/theme';
import { stageMark } from '../slots/stageMark';

/**
 * Shared by the dialog and its panel, which must stay equally wide. The labels end at 168 + 344 =
 * 512, which leaves 48 on the right, as much as the icon has on its left.
 */
const useWidth = 560;

/**
 * The strip in `boxNotUse` is fitted to this by hand: 4 + 88 + 4 = 96.
 */
const cellSize = 96;

/**
 * In the quantity dialog the counter and the buttons hang on `bottom`, so 36 more of height moves
 * them down by 36 while icon and name stay.
 */
export default {
  BagDlg: dialog({}, [
    fullPanel({ title: '背包' }),
    column({}, [
      tabBar({ var: 'lstPage', labels: '全部,装备,道具,宝箱', selectedIndex: 0, x: 24, top: 112 }),
      framedList({
        var: 'lstItem',
        cell: 'BagItemCellView',
        empty: ' ',
        spaceX: 14,
        spaceY: 14,
        left: 24,
        right: 24,
        top: 192,
        bottom: 224,
      }),
      label({ ...texts.small, text: '容量', valign: 'middle', x: 32, height: 72, bottom: 136 }),
      label({ var: 'lblBagCount', ...texts.value, valign: 'middle', x: 88, height: 72, bottom: 136 }),
      iconButton('common/btn_jia.png', { var: 'btnKuorong', x: 200, bottom: 136 }),
      goldButton({ var: 'btnSmelt', label: '回收', right: 32, bottom: 132 }),
    ]),
  ]),

  BagItemCellView: view({ width: cellSize, height: cellSize }, [
    embed('ItemIcon', { var: 'viewIcon' }),
    stageMark,
    box({ var: 'boxNotUse', x: 4, y: 36, width: 88, height: 28, mouseThrough: true, visible: false }, [
      picture('common/img_heidi.png', fill),
      label({ ...texts.warning, ...centered, fontSize: 20, text: '不可用', width: 88, height: 28 }),
    ]),
  ]),

  /** The note may push everything below it down. */
  BagUseItemDlg: dialog({ width: useWidth, height: 480 }, [
    popPanel({ width: useWidth, titleSkin: 'bag/img_piliangshiyong.png' }),
    embed('ItemIcon', { var: 'viewIcon', x: 48, y: 112 }),
    label({ var: 'lblName', ...texts.heading, overflow: 'shrink', x: 168, y: 112, width: 344 }),
    label({ var: 'lblDesc', ...texts.small, wordWrap: true, x: 168, y: 152, width: 344 }),
    embed('SetCountView', { var: 'viewCount', centerX: 0, bottom: 152 }),
    secondaryButton({ var: 'btnBack', label: '取消', x: 40, bottom: 40 }),
    primaryButton({ var: 'btnOK', label: '确定', right: 40, bottom: 40 }),
  ]),
};
