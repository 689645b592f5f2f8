/*
 * Lays out the arrival, the gift dialog and one cell for a good. Both money rows of the dialog are
 * set by hand as caption, value and unit with gaps of 8: 仅需 ends at 256, the amount fills 264 to
 * 376 and 元 starts at 384. That amount shrinks to fit, as it may have two decimals.
 */
import { box, dialog, embed, image, label, view } from '../../base/layout';
import { centered, colors, goldButton, picture, popPanel, texts } from '../../base/theme';

/**
 * Shared by the dialog and its panel; the frame of 560 leaves 40 on either side.
 */
const width = 640;

/**
 * The four GodGiftCellView have no position here: GodGiftDlg counts them by numChildren and places
 * them by the number of goods. A cell of 112 by 128 at the farthest place, 164 and 140, ends at
 * 276 and 268, inside the 280 by 272 of boxReward. imgClick stays hidden until GodGiftAniDlg waits
 * for a tap.
 */
export default {
  GodGiftAniDlg: dialog({}, [
    box({ var: 'boxAni', centerX: 0, centerY: 0 }),
    image({ var: 'imgClick', skin: 'godGift/img_dianji.png', centerX: 0, centerY: 400, visible: false }),
  ]),

  GodGiftDlg: dialog({ width, height: 832 }, [
    popPanel({ width, titleSkin: 'common.d/title/img_godGift.png' }),
    picture('common/img_neikuang.png', { x: 40, y: 112, width: 560, height: 336 }),
    box(
      { var: 'boxReward', x: 180, y: 144, width: 280, height: 272 },
      [0, 1, 2, 3].map(() => embed('GodGiftCellView', {})),
    ),
    label({ var: 'lblOrigin', ...texts.text, ...centered, x: 40, y: 464, width: 560, height: 36 }),
    label({
      ...texts.text,
      align: 'right',
      valign: 'middle',
      text: '钱包抵扣',
      x: 40,
      y: 508,
      width: 264,
      height: 36,
    }),
    label({
      var: 'lblRedPacket',
      ...texts.value,
      align: 'right',
      valign: 'middle',
      x: 312,
      y: 508,
      width: 96,
      height: 36,
    }),
    label({ ...texts.text, valign: 'middle', text: '元', x: 416, y: 508, width: 40, height: 36 }),
    label({
      ...texts.heading,
      align: 'right',
      valign: 'middle',
      text: '仅需',
      x: 40,
      y: 560,
      width: 216,
      height: 64,
    }),
    label({
      var: 'needMoney',
      ...texts.title,
      ...centered,
      color: colors.brightGold,
      fontSize: 52,
      overflow: 'shrink',
      x: 264,
      y: 560,
      width: 112,
      height: 64,
    }),
    label({ ...texts.heading, valign: 'middle', text: '元', x: 384, y: 560, width: 40, height: 64 }),
    goldButton({ var: 'btnBuy', label: '立即购买', centerX: 0, y: 640 }),
    label({
      ...texts.small,
      align: 'right',
      valign: 'middle',
      text: '剩余时间',
      x: 40,
      y: 744,
      width: 264,
      height: 36,
    }),
    label({ var: 'lblEndTime', ...texts.value, valign: 'middle', x: 320, y: 744, width: 200, height: 36 }),
  ]),

  GodGiftCellView: view({ width: 112, height: 128 }, [
    embed('ItemIcon', { var: 'viewItem', x: 8 }),
    label({ var: 'lblName', ...texts.small, ...centered, overflow: 'shrink', y: 96, width: 112, height: 30 }),
  ]),
};
