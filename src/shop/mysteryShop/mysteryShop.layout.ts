/*
 * Describes the shop page with its goods cell, and the trader's dialog with the cell of its packs.
 * The keys are the class names listed in views.ts, and in the trader's two entries each var is a
 * field that the class declares. A list's var and its event together give the handler's name, as
 * lstGoods with cellChildClick gives onLstGoodsCellChildClick. A rename therefore has to be made
 * on both sides.
 */
import { ani, box, dialog, embed, hbox, image, label, view } from '../../base/layout';
import {
  centered,
  colors,
  column,
  fill,
  framedList,
  fullPanel,
  goldButton,
  outlined,
  pages,
  picture,
  smallButton,
  texts,
} from '../../base/theme';
import { priceTag } from '../shared/priceTag';

/**
 * Three cells and two gaps of 4 take 3 * 214 + 2 * 4 = 650 across lstItems, so a wider cell needs
 * a wider list. The name label follows the width and keeps 8 free on either side.
 */
const cellWidth = 214;
/**
 * The lowest piece of the goods cell, btnGet, starts at y 196, which leaves it 72; a smaller
 * height has to move it up.
 */
const cellHeight = 268;
/**
 * The pack's button and its price end at 468 + 160 = 628, which leaves 28 to the right edge; they
 * are placed by fixed numbers and don't follow this width.
 */
const packWidth = 656;
/**
 * Serves both as the step between log lines and for the height of their content. Four lines make
 * 104 inside a boxLog of 89, so the last one starts at 78 and reaches beyond the box.
 */
const lineHeight = 26;
/**
 * Shared by boxLog and its content, which have to stay equally wide.
 */
const logWidth = 548;

/**
 * On the shop page the list hangs between top 256 and bottom 152 and takes up a change in height.
 * The log picture ends at 144 + 104 = 248 and the lower panel at 16 + 128 = 144 from the bottom,
 * which leaves 8 on either side. In the pack's cell, fontDiscBig is aligned right and ends at 16 +
 * 36 = 52, where fontDiscSmall begins, so the two read as one number. lblCurPrice covers btnGet
 * there and has its mouse off, or it would take the taps meant for the button.
 */
export default {
  MysteryShopView: view({ ...pages.doubleSize, ...fill }, [
    label({ ...texts.small, ...centered, text: '商店可能出现', left: 24, right: 24, top: 4, height: 28 }),
    hbox({ var: 'boxRewards', centerX: 0, top: 36, height: 96, space: 12, filterVisible: true }, [
      [0, 1, 2, 3, 4].map(() => embed('NewItemIcon', {})),
    ]),
    picture('common/img_heidi.png', { left: 24, right: 24, top: 144, height: 104, alpha: 0.5 }),
    box({ var: 'boxLog', centerX: 0, top: 152, width: logWidth, height: 89 }, [
      box({ var: 'boxLogContent', width: logWidth, height: 4 * lineHeight }, [
        [0, 1, 2, 3].map((line) => embed('MysteryShopLogCellView', { y: line * lineHeight })),
      ]),
    ]),
    framedList({
      var: 'lstItems',
      cell: 'MysteryShopCellView',
      on: 'cellChildClick',
      repeatX: 3,
      spaceX: 4,
      left: 24,
      right: 24,
      top: 256,
      bottom: 152,
    }),
    picture('common/img_neikuang.png', { left: 24, right: 24, bottom: 16, height: 128 }),
    label({ var: 'lblRefresh', ...texts.text, valign: 'middle', x: 48, bottom: 100, width: 320, height: 36 }),
    label({
      ...texts.small,
      valign: 'middle',
      text: '自动刷新倒计时',
      x: 48,
      bottom: 64,
      width: 168,
      height: 32,
    }),
    label({ var: 'lblTicker', ...texts.value, valign: 'middle', x: 216, bottom: 64, width: 160, height: 32 }),
    label({ var: 'lblDur', ...texts.small, fontSize: 18, x: 48, bottom: 24, width: 200, height: 28 }),
    label({ var: 'lblCount', ...texts.small, fontSize: 18, x: 248, bottom: 24, width: 200, height: 28 }),
    image({ var: 'imgCurMoneyIcon', right: 152, bottom: 104, width: 32, height: 32 }),
    label({
      var: 'lblCurPrice',
      ...texts.text,
      valign: 'middle',
      right: 64,
      bottom: 104,
      width: 80,
      height: 32,
    }),
    goldButton({ var: 'btnGet', label: '刷新商品', right: 40, bottom: 26 }),
  ]),

  MysteryShopCellView: view({ width: cellWidth, height: cellHeight }, [
    picture('common/img_neikuang.png', { width: cellWidth, height: cellHeight }),
    label({
      var: 'lblName',
      ...texts.text,
      ...centered,
      overflow: 'shrink',
      x: 8,
      y: 8,
      width: cellWidth - 16,
      height: 32,
    }),
    ani({
      var: 'aniView',
      skin: 'ani.d/home/tongyong.json',
      centerX: 0,
      y: 92,
      width: 8,
      height: 8,
      mouseEnabled: false,
    }),
    embed('NewItemIcon', { var: 'viewIcon', centerX: 0, y: 44 }),
    picture('common/img_heidi.png', { x: 2, y: 46, width: 60, height: 26 }),
    label({
      var: 'fontDisc',
      ...centered,
      ...outlined,
      fontSize: 16,
      color: colors.brightGold,
      overflow: 'shrink',
      x: 4,
      y: 46,
      width: 56,
      height: 26,
    }),
    embed('ListPrice', { var: 'boxOriPrice', x: 40, y: 144, scaleX: 0.85, scaleY: 0.85 }),
    priceTag({ x: 36, y: 168, width: 168 }),
    smallButton({ var: 'btnGet', centerX: 0, y: 196 }),
  ]),

  MysteryTraderDlg: dialog({}, [
    fullPanel({ title: '神秘商人' }),
    column({}, [
      label({
        ...texts.text,
        ...centered,
        text: '西域奇货，每件只此一份',
        left: 24,
        right: 24,
        top: 112,
        height: 40,
      }),
      label({ var: 'lblTime', ...texts.value, ...centered, left: 24, right: 24, top: 152, height: 36 }),
      framedList({
        var: 'lstGoods',
        cell: 'MysteryTraderCellView',
        on: 'cellChildClick',
        empty: '商人尚未到来',
        left: 24,
        right: 24,
        top: 200,
        bottom: 128,
      }),
    ]),
  ]),

  MysteryTraderCellView: view({ width: packWidth, height: 204 }, [
    picture('common/img_neikuang.png', { width: packWidth, height: 204 }),
    picture('common/img_heidi.png', { x: 16, y: 12, width: 96, height: 52 }),
    label({
      var: 'fontDiscBig',
      ...texts.title,
      ...outlined,
      align: 'right',
      valign: 'middle',
      x: 16,
      y: 12,
      width: 36,
      height: 52,
    }),
    label({
      var: 'fontDiscSmall',
      ...texts.small,
      ...outlined,
      color: colors.brightGold,
      valign: 'middle',
      x: 52,
      y: 16,
      width: 60,
      height: 52,
    }),
    label({ var: 'lblName', ...texts.heading, valign: 'middle', x: 128, y: 12, width: 280, height: 52 }),
    hbox({ var: 'boxRewards', x: 20, y: 84, height: 96, space: 12, filterVisible: true }, [
      [0, 1, 2, 3].map(() => embed('NewItemIcon', {})),
    ]),
    embed('ListPrice', { var: 'lblMoney', x: 472, y: 24 }),
    smallButton({ var: 'btnGet', x: 468, y: 92, width: 160 }),
    label({
      var: 'lblCurPrice',
      ...texts.heading,
      ...centered,
      ...outlined,
      color: colors.brightGold,
      mouseEnabled: false,
      x: 468,
      y: 92,
      width: 160,
      height: 72,
    }),
  ]),
};
