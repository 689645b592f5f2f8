/*
 * Describes the exchange dialog and the cell of its list. The vars are the fields of the two
 * classes, and lstItem with cellClick leads to onLstItemCellClick, as btnGet leads to
 * onBtnGetClick. The list hangs between top and bottom and takes the height that the fixed parts
 * above it leave.
 */
import { dialog, embed, image, label, view } from '../../base/layout';
import { centered, column, framedList, fullPanel, goldButton, picture, texts } from '../../base/theme';
import { priceTag } from '../shared/priceTag';

/**
 * Two cells and the gap of 8 take 656 across the list.
 */
const cellWidth = 324;

/**
 * The upper panel ends at 112 + 184 = 296, 16 above the list. In the cell, lblLimit ends at 116 +
 * 64 = 180, where lblLimitCount begins, so both read as one line.
 */
export default {
  OpenTreasureDlg: dialog({}, [
    fullPanel({ title: '开服宝藏' }),
    column({}, [
      picture('common/img_neikuang.png', { left: 24, right: 24, top: 112, height: 184 }),
      label({ var: 'lblRemainTime', ...texts.value, ...centered, left: 40, right: 40, top: 120, height: 36 }),
      image({ var: 'imgCostItem', x: 48, top: 176, width: 48, height: 48 }),
      label({
        var: 'lblOwnCount',
        ...texts.title,
        valign: 'middle',
        overflow: 'shrink',
        x: 108,
        top: 176,
        width: 320,
        height: 48,
      }),
      goldButton({ var: 'btnGet', label: '充值', right: 40, top: 160 }),
      label({
        var: 'lblDesc',
        ...texts.small,
        ...centered,
        overflow: 'shrink',
        left: 40,
        right: 40,
        top: 248,
        height: 40,
      }),
      framedList({
        var: 'lstItem',
        cell: 'TreasureItemCellView',
        on: 'cellClick',
        repeatX: 2,
        spaceX: 8,
        left: 24,
        right: 24,
        top: 312,
        bottom: 128,
      }),
    ]),
  ]),

  TreasureItemCellView: view({ width: cellWidth, height: 144 }, [
    picture('common/img_neikuang.png', { width: cellWidth, height: 144 }),
    embed('ItemIconView', { var: 'viewItemIcon', x: 12, y: 24 }),
    label({
      var: 'lblName',
      ...texts.text,
      valign: 'middle',
      overflow: 'shrink',
      x: 116,
      y: 12,
      width: 196,
      height: 36,
    }),
    priceTag({ icon: 'imgMoneyIcon', x: 116, y: 56, width: 192 }),
    label({
      var: 'lblLimit',
      ...texts.small,
      valign: 'middle',
      text: '限购:',
      x: 116,
      y: 98,
      width: 64,
      height: 32,
    }),
    label({ var: 'lblLimitCount', ...texts.small, valign: 'middle', x: 180, y: 98, width: 128, height: 32 }),
  ]),
};
