/*
 * Describes how the gem views are built: the page with the slots, the cell of one slot and the
 * three dialogs for bag, smelting and switching. The entries are plain data made by the helpers of
 * `layout` and `theme`. The three dialogs share `gemCell` and `gemGrid`, so their lists look alike
 * and differ in what a cell shows beside the icon. The names under `var` are those by which the
 * view classes reach their parts, so the two have to change together.
 */
import { ani, box, dialog, embed, image, label, list, view } from '../../base/layout';
import {
  centered,
  fill,
  framedList,
  goldButton,
  pages,
  picture,
  popPanel,
  primaryButton,
  smallButton,
  texts,
  tickBox,
} from '../../base/theme';
import { slotCursor } from '../slots/slotCursor';

/**
 * Space at the left of the frames on the page; with `width` they reach from 24 to 696.
 */
const margin = 24;
const width = 672;
/**
 * The dialogs are narrower than the page. Their panels and the centred hint of the smelting dialog
 * take this width, so that they stay in line.
 */
const popWidth = 640;
/**
 * Four slots with gaps of 8 take 4 * 160 + 3 * 8 = 664, just the width given to `lstGems`. The row
 * starts at 408 and ends at 408 + 216 = 624, 8 above the next frame, so a higher slot means moving
 * what follows.
 */
const slot = { width: 160, height: 216 };
/**
 * Parts the frame of the properties into two columns: the left lines run from 24 to 320, the right
 * ones from 336 to 648.
 */
const half = width / 2;

/** Gems side by side; what a cell shows beside the icon follows. */
const gemCell = (parts: Parameters<typeof box>[1] = []) => ({
  width: 104,
  height: 104,
  parts: [
    embed('BaseIcon', { var: 'viewIcon', x: 4, y: 4 }),
    picture('common/img_suo.png', { var: 'imgLock', x: 4, y: 68, width: 32, height: 32 }),
    ...parts,
  ],
});
/**
 * Five cells fit in a row, as 5 * 104 + 4 * 8 = 552 is within 576, and a sixth would need 664.
 * With 32 on the left, 640 - 32 - 576 = 32 is left on the right.
 */
const gemGrid = { spaceX: 8, spaceY: 8, x: 32, width: 576 };

/**
 * Some parts share a place and rely on the view to show the right one: `imgNoGem` lies where
 * `boxGemInfo` does, and `imgMaxLevel` where `boxCondition` does. In `GemSmeltDlg` the order of
 * the tick boxes matters, because the class finds them by index and not by `chkColor0` and so on.
 * The last box ends at 3 * 140 + 136 = 556, within the 560 of `boxFilters`. Its list has only a
 * blank for `empty`, since the class writes the text itself at each refresh.
 */
export default {
  EquipGemView: view({ ...pages.doubleSize, ...fill }, [
    embed('EquipTopList', { var: 'viewEquipList', x: margin, top: 8 }),
    picture('common/img_neikuang.png', { x: margin, top: 288, width, height: 112 }),
    embed('BaseIcon', { var: 'imgEquip', x: 40, top: 296 }),
    embed('CommonCombatView', { var: 'viewCombat', x: 144, top: 308 }),
    smallButton({ var: 'btnBag', label: '宝石背包', right: 40, top: 308 }),
    list({
      var: 'lstGems',
      cell: 'GemSlotCellView',
      selectEnable: true,
      on: ['select', 'cellChildClick'],
      repeatX: 4,
      repeatY: 1,
      spaceX: 8,
      x: 28,
      top: 408,
      width: 664,
      height: slot.height,
    }),
    picture('common/img_neikuang.png', { x: margin, top: 632, width, height: 144 }),
    image({ var: 'imgNoGem', skin: 'equip/img_weixiangqian.png', centerX: 0, top: 680 }),
    box({ var: 'boxGemInfo', x: margin, top: 640, width, height: 128 }, [
      label({ ...texts.text, text: '宝石属性', x: 24, y: 4 }),
      embed('PropLines', { var: 'lstGemProps', x: 24, y: 40, width: half - 40 }),
      label({ ...texts.text, text: '孔位属性', x: half, y: 4 }),
      embed('PropLines', { var: 'lstSlotProps', x: half, y: 40, width: half - 24 }),
    ]),
    box({ var: 'boxCondition', x: margin, top: 792, width, height: 144, mouseThrough: true }, [
      picture('common/img_neikuang.png', fill),
      list({
        var: 'boxMaterial',
        cell: 'NormalCostItem',
        repeatY: 1,
        spaceX: 8,
        x: 24,
        y: 8,
        height: 128,
      }),
      primaryButton({ var: 'btnLevelUp', label: '升级', right: 24, y: 24 }),
    ]),
    image({ var: 'imgMaxLevel', skin: 'equip/img_zuigao.png', centerX: 0, top: 828 }),
    ani({
      var: 'aniLevelUp',
      skin: 'ani.d/forge/baoshi.json',
      autoPlay: false,
      visible: false,
      centerX: 0,
      top: 700,
    }),
  ]),

  GemSlotCellView: view(slot, [
    picture('common/img_neikuang.png', fill),
    picture('common/img_frame.png', { x: 36, y: 16 }),
    embed('BaseIcon', { var: 'viewIcon', x: 32, y: 12 }),
    label({ var: 'lblLevel', ...texts.small, ...centered, y: 110, width: slot.width, height: 28 }),
    smallButton({ var: 'btnSwitch', label: '更换', width: 128, x: 16, y: 138 }),
    box({ var: 'boxAdd', on: 'click', ...fill }, [picture('common/btn_jia.png', { x: 44, y: 24 })]),
    slotCursor({ x: 80, y: 60 }),
    ani({ var: 'aniInlaid', skin: 'ani.d/forge/baoshi.json', autoPlay: false, visible: false, x: 80, y: 60 }),
  ]),

  GemBagDlg: dialog({ width: popWidth, height: 880 }, [
    popPanel({ width: popWidth, title: '宝石背包' }),
    framedList({
      var: 'lstItem',
      cell: gemCell(),
      on: 'render',
      empty: '暂无宝石',
      ...gemGrid,
      y: 104,
      height: 656,
    }),
    goldButton({ var: 'btnSmelt', label: '提炼', centerX: 0, y: 776 }),
  ]),

  GemSmeltDlg: dialog({ width: popWidth, height: 1000 }, [
    popPanel({ width: popWidth, title: '宝石提炼' }),
    box(
      { var: 'boxFilters', x: 40, y: 104, width: 560, height: 72 },
      [0, 1, 2, 3].map((index) => tickBox({ var: `chkColor${index}`, x: index * 140, width: 136 })),
    ),
    framedList({
      var: 'lstItem',
      cell: gemCell([picture('common/img_xuanzhong.png', { var: 'imgSelect', ...fill })]),
      on: ['render', 'cellClick'],
      minClickDuration: 0,
      empty: ' ',
      ...gemGrid,
      y: 184,
      height: 544,
    }),
    label({
      ...texts.small,
      ...centered,
      text: '品质高于穿戴宝石不会自动选中',
      y: 736,
      width: popWidth,
      height: 32,
    }),
    label({ ...texts.text, text: '回收可获得:', valign: 'middle', x: 184, y: 784, height: 64 }),
    image({ var: 'imgReward', x: 328, y: 784, width: 64, height: 64 }),
    label({ var: 'lblCount', ...texts.value, valign: 'middle', x: 404, y: 784, height: 64 }),
    goldButton({ var: 'btnSmelt', label: '提炼', centerX: 0, y: 880 }),
  ]),

  SwitchGemDlg: dialog({ width: popWidth, height: 600 }, [
    popPanel({ width: popWidth, title: '选择宝石' }),
    framedList({
      var: 'lstItem',
      cell: gemCell([
        image({ var: 'imgUp', skin: 'common.d/commonBg/arrow_green.png', x: 68, y: 8 }),
        label({ var: 'lblCount', ...texts.outlined, align: 'right', x: 40, y: 72, width: 56 }),
      ]),
      on: ['render', 'cellClick'],
      empty: '背包里没有宝石',
      ...gemGrid,
      y: 104,
      height: 456,
    }),
  ]),
};
