/*
 * Lays out a dialog holding the same gift panel twice and, in each panel, the goods, the old
 * price, a four-digit amount and the buy button. The amount is made of strips of two stacked digit
 * images behind a window one digit high, so moving a strip changes which digit shows. Several
 * parts of a panel start hidden and share the button's rectangle, so the class that drives the
 * panel has to choose which of them to show.
 */
import { ani, box, dialog, embed, image, label, view } from '../../base/layout';
import { centered, colors, column, fill, fullPanel, goldButton, picture, texts } from '../../base/theme';

/**
 * Size of one gift panel. The dialog relies on the height: the first panel starts at 192 and ends
 * at 648, which leaves 16 before the second at 664.
 */
const [width, height] = [672, 456];
/**
 * Size of one digit image. Four digits with gaps of 6 take 4 * 50 + 3 * 6 = 218, the width of
 * boxMoneys, so a change here must be carried over there.
 */
const digit = { width: 50, height: 70 } as const;

/** A window as high as one digit shows the last of each strip. */
const strips = [0, 1, 2, 3].map((place) =>
  box(
    { x: place * (digit.width + 6), y: -digit.height, width: digit.width, height: 2 * digit.height },
    [0, 1].map((row) => image({ y: row * digit.height, ...digit })),
  ),
);

/**
 * The captions and icons that lie over btnBuy have the mouse switched off, so that a tap on them
 * still reaches the button below.
 */
export default {
  SuperGiftDlg: dialog({}, [
    fullPanel({ titleSkin: 'common.d/title/img_czlb.png' }),
    column({}, [
      label({ var: 'lblTime', ...texts.text, ...centered, left: 24, right: 24, top: 108, height: 36 }),
      label({ var: 'lblTicker', ...texts.value, ...centered, left: 24, right: 24, top: 144, height: 36 }),
      embed('SuperGiftView', { var: 'item1', centerX: 0, top: 192 }),
      embed('SuperGiftView', { var: 'item2', centerX: 0, top: 664 }),
    ]),
  ]),

  SuperGiftView: view({ width, height }, [
    picture('common/img_neikuang.png', fill),
    box(
      { var: 'boxReward', centerX: 0, y: 24, width: 448, height: 96 },
      [0, 1, 2, 3].map((place) => embed('ItemIcon', { x: place * 117 })),
    ),
    label({
      ...texts.text,
      align: 'right',
      valign: 'middle',
      text: '原价',
      x: 176,
      y: 144,
      width: 96,
      height: 36,
    }),
    image({ var: 'imgCost', x: 288, y: 146, width: 32, height: 32 }),
    label({ var: 'lblCost', ...texts.text, valign: 'middle', x: 328, y: 144, height: 36 }),
    box({ var: 'boxStrike', x: 328, y: 161 }),
    label({
      var: 'lblTips',
      ...texts.heading,
      color: colors.brightGold,
      valign: 'middle',
      x: 424,
      y: 144,
      width: 144,
      height: 36,
      visible: false,
    }),
    label({ ...texts.small, ...centered, text: '为您节省', x: 236, y: 192, width: 200, height: 32 }),
    picture('common/img_heidi.png', { x: 208, y: 228, width: 256, height: 86 }),
    box({ var: 'boxMoneys', x: 227, y: 236, width: 218, height: digit.height }, strips),
    ani({
      var: 'aniLight',
      skin: 'ani.d/common/anniu.json',
      x: 208,
      y: 228,
      width: 256,
      height: 86,
      mouseEnabled: false,
      visible: false,
    }),
    goldButton({ var: 'btnBuy', x: 224, y: 344, enableScale: false }),
    ani({
      var: 'aniBuy',
      skin: 'ani.d/common/anniu.json',
      x: 224,
      y: 344,
      width: 224,
      height: 80,
      mouseEnabled: false,
    }),
    label({
      var: 'lblTry',
      ...texts.onButton,
      ...centered,
      x: 224,
      y: 344,
      width: 224,
      height: 80,
      mouseEnabled: false,
      visible: false,
    }),
    image({ var: 'imgCost2', x: 272, y: 366, width: 36, height: 36, mouseEnabled: false, visible: false }),
    label({
      var: 'lblRealCost',
      ...texts.onButton,
      valign: 'middle',
      x: 316,
      y: 344,
      width: 112,
      height: 80,
      mouseEnabled: false,
      visible: false,
    }),
  ]),
};
