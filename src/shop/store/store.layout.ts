/*
 * Describes the shop page, one goods cell and the purchase dialog as trees of positioned parts.
 * The keys carry the names of the view classes, and the var names match fields that those classes
 * declare. The on entries go with handler methods: render and cellClick of lstGoods with
 * onLstGoodsRender and onLstGoodsCellClick, change of iptCount with onIptCountChange. Some sizes
 * are repeated as constants in the classes, so both places have to change together.
 */
import { box, dialog, embed, html, image, input, label, view } from '../../base/layout';
import {
  centered,
  fill,
  framedList,
  goldButton,
  iconButton,
  pages,
  picture,
  popPanel,
  texts,
} from '../../base/theme';
import { priceTag } from '../shared/priceTag';

/**
 * Two cells and the gap of 8 make a row of 656.
 */
const cellWidth = 324;
/**
 * The lowest labels end at 128 + 32 = 160, which leaves 8 below them.
 */
const cellHeight = 168;
/**
 * Shared by the dialog, its panel and boxBuy, so that centerX 0 puts btnBuy in the middle of the
 * dialog and not just of its box.
 */
const dialogWidth = 600;

/**
 * boxDragon starts hidden and shares its top of 8 with the list; StoreView shows it and moves the
 * list to 56, past its end at 48. In the purchase dialog boxBuy ends at 360 + 232 = 592, 32 above
 * the lower edge, and is pushed down by a long description. The height 96 of labDsc is
 * usualDescHeight in StoreShoppingDlg, and maxChars 4 goes with the limit of 9999 there.
 */
export default {
  StoreView: view({ ...pages.singleSize, ...fill }, [
    box({ var: 'boxDragon', left: 24, right: 24, top: 8, height: 40, visible: false }, [
      image({ var: 'imgDragon', skin: 'item.d/70.png', x: 8, width: 40, height: 40 }),
      label({ var: 'lblDragon', ...texts.value, valign: 'middle', x: 56, width: 240, height: 40 }),
    ]),
    framedList({
      var: 'lstGoods',
      cell: 'GoodsItemCellView',
      on: ['render', 'cellClick'],
      empty: '暂无商品',
      repeatX: 2,
      spaceX: 8,
      left: 24,
      right: 24,
      top: 8,
      bottom: 8,
    }),
  ]),

  GoodsItemCellView: view({ width: cellWidth, height: cellHeight }, [
    picture('common/img_neikuang.png', { var: 'imgBg', width: cellWidth, height: cellHeight }),
    embed('ItemIcon', { var: 'viewItemIcon', x: 12, y: 36 }),
    label({
      var: 'lblName',
      ...texts.text,
      valign: 'middle',
      overflow: 'shrink',
      x: 116,
      y: 8,
      width: 196,
      height: 36,
    }),
    picture('common/img_heidi.png', { var: 'imgCurPriceBg', x: 116, y: 52, width: 196, height: 36 }),
    priceTag({ x: 120, y: 54, width: 188 }),
    picture('common/img_heidi.png', { var: 'imgOriPriceBg', x: 116, y: 92, width: 196, height: 32 }),
    image({ var: 'imgOriMoneyIcon', x: 122, y: 94, width: 28, height: 28 }),
    label({ var: 'lblOriPrice', ...texts.small, valign: 'middle', x: 160, y: 92, height: 32 }),
    box({ var: 'boxStrike', x: 157, y: 107 }),
    picture('common/img_heidi.png', { var: 'imgDiscountBg', visible: false }),
    label({ var: 'lblLimit', ...texts.small, valign: 'middle', x: 116, y: 128, width: 112, height: 32 }),
    label({ var: 'lblLimitCount', ...texts.small, valign: 'middle', x: 228, y: 128, width: 84, height: 32 }),
  ]),

  StoreShoppingDlg: dialog({ width: dialogWidth, height: 624 }, [
    popPanel({ width: dialogWidth, title: '购买' }),
    embed('ItemIcon', { var: 'viewItemIcon', x: 40, y: 112 }),
    label({
      var: 'lblItemName',
      ...texts.heading,
      valign: 'middle',
      overflow: 'shrink',
      x: 152,
      y: 112,
      width: 400,
      height: 40,
    }),
    priceTag({ icon: 'imgMoneyIcon', amount: 'lblPrice', x: 152, y: 164, width: 204, size: 36 }),
    label({
      var: 'lblCount',
      ...texts.small,
      valign: 'middle',
      align: 'right',
      x: 360,
      y: 164,
      width: 192,
      height: 36,
    }),
    picture('common/img_neikuang.png', { var: 'imgDesc', x: 40, y: 224, width: 520, height: 120 }),
    html({
      var: 'labDsc',
      textStyle: { fontSize: 20, color: '#cbb894', leading: 6 },
      x: 56,
      y: 236,
      width: 488,
      height: 96,
    }),
    box({ var: 'boxBuy', y: 360, width: dialogWidth, height: 232 }, [
      iconButton('common/btn_jian.png', { var: 'btnMinus', x: 112 }),
      picture('common/img_shuru.png', { x: 200, width: 200 }),
      input({
        var: 'iptCount',
        ...texts.heading,
        ...centered,
        restrict: '0-9',
        on: 'change',
        maxChars: 4,
        x: 208,
        width: 184,
        height: 72,
      }),
      iconButton('common/btn_jia.png', { var: 'btnPlus', x: 416 }),
      label({ ...texts.text, valign: 'middle', text: '总价', x: 176, y: 88, width: 64, height: 40 }),
      image({ var: 'imgTotalMoneyIcon', x: 248, y: 90, width: 36, height: 36 }),
      label({
        var: 'lblTotalPrice',
        ...texts.heading,
        valign: 'middle',
        x: 292,
        y: 88,
        width: 240,
        height: 40,
      }),
      goldButton({ var: 'btnBuy', label: '购买', centerX: 0, y: 144 }),
    ]),
  ]),
};
