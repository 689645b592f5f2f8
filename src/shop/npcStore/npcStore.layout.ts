/*
 * Describes the merchant's shop, the buy-back dialog with its cell, and the confirmation of a
 * sale. The vars are the fields that the classes declare, and a var with its event gives a
 * handler's name, as btnSell does for onBtnSellClick.
 */
import { dialog, embed, image, label, view } from '../../base/layout';
import { centered, framedList, goldButton, popPanel, tabStrip, texts } from '../../base/theme';
import { priceTag } from '../shared/priceTag';

/**
 * The lists are centred by hand in this width: 18 + 668 + 18 and 28 + 648 + 28 both make 704.
 */
const width = 704;
/**
 * The sale list ends at 112 + 800 = 912, which leaves 128 for the tab strip below it.
 */
const height = 1040;
/**
 * Two cells and a gap of 8 take 632 of the sale list's 648.
 */
const cellWidth = 312;

/**
 * The price tag of the sale cell gets the name lblPrice for its amount, because that is the field
 * the cell writes to.
 */
export default {
  StoreNpcDlg: dialog({ width, height }, [
    popPanel({ width, title: '行商' }),
    framedList({
      var: 'lstGoods',
      cell: 'GoodsItemCellView',
      on: 'cellClick',
      selectEnable: true,
      repeatX: 2,
      spaceX: 4,
      x: 18,
      y: 112,
      width: 668,
      height: 888,
    }),
  ]),

  StoreNpcSaleDlg: dialog({ width, height }, [
    popPanel({ width, title: '回收' }),
    framedList({
      var: 'lstGoods',
      cell: 'StoreSelectedItemCellView',
      on: 'cellClick',
      empty: '没有可出售的物品',
      repeatX: 2,
      spaceX: 8,
      x: 28,
      y: 112,
      width: 648,
      height: 800,
    }),
    tabStrip({ var: 'tbrBottom', left: 28, bottom: 24, width: 648 }),
  ]),

  StoreSelectedItemCellView: view({ width: cellWidth, height: 128 }, [
    image({ var: 'imgBg', skin: 'store/img_diban2.png', width: cellWidth, height: 128 }),
    embed('ItemIcon', { var: 'viewItem', x: 16, y: 16 }),
    label({
      var: 'lblName',
      ...texts.text,
      valign: 'middle',
      overflow: 'shrink',
      x: 120,
      y: 12,
      width: 184,
      height: 32,
    }),
    label({ var: 'lblCount', ...texts.small, valign: 'middle', x: 120, y: 48, width: 184, height: 32 }),
    priceTag({ amount: 'lblPrice', x: 120, y: 86, width: 184 }),
  ]),

  StoreSaleComfirmDlg: dialog({ width: 560, height: 416 }, [
    popPanel({ width: 560, title: '出售' }),
    label({
      var: 'lblConfirm',
      ...texts.heading,
      ...centered,
      overflow: 'shrink',
      x: 40,
      y: 128,
      width: 480,
      height: 40,
    }),
    label({ ...texts.text, valign: 'middle', text: '可得', x: 168, y: 200, width: 64, height: 40 }),
    image({ var: 'imgTotalMoneyIcon', x: 232, y: 200, width: 40, height: 40 }),
    label({
      var: 'lblTotalPrice',
      ...texts.heading,
      valign: 'middle',
      x: 284,
      y: 200,
      width: 200,
      height: 40,
    }),
    goldButton({ var: 'btnSell', label: '出售', centerX: 0, y: 296 }),
  ]),
};
