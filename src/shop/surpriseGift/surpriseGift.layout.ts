/*
 * Places the tab list, the countdown, two rows of goods and the buy button of the surprise gift
 * dialog. The rows differ in length, and the dialog class reads the number of icons in the upper
 * one to split the goods. The price box lies over the button with the mouse off, so taps go
 * through to the button.
 */
import { box, dialog, embed, image, label, list } from '../../base/layout';
import { centered, goldButton, picture, popPanel, texts } from '../../base/theme';

const width = 640;
/**
 * Distance from one icon's left edge to the next. Both row boxes are sized from it plus 96 for the
 * last icon: 3 * 131 + 96 = 489 and 2 * 131 + 96 = 358. A new pitch needs new widths, or the rows
 * are no longer centred.
 */
const pitch = 131;

const row = (places: number) =>
  Array.from({ length: places }, (_, place) => embed('ItemIcon', { x: place * pitch }));

/**
 * The lower row starts hidden at 520, above the end of the upper one at 447 + 96 = 543. The two
 * fit together only after the dialog class has moved the upper row to 401.
 */
export default {
  SurpriseGiftDlg: dialog({ width, height: 832 }, [
    popPanel({ width, titleSkin: 'common.d/title/img_jingxilibao.png' }),
    list({
      var: 'lstTitle',
      cell: {
        width: 168,
        height: 72,
        parts: [
          image({ var: 'imgTitle', width: 168, height: 72 }),
          label({
            var: 'lblTitle',
            ...texts.text,
            ...centered,
            overflow: 'shrink',
            x: 8,
            width: 152,
            height: 72,
          }),
        ],
      },
      on: ['render', 'cellClick'],
      x: 40,
      y: 112,
      width: 560,
      height: 72,
      repeatY: 1,
      spaceX: 8,
      hScrollBarSkin: ' ',
    }),
    image({ skin: 'surpriseGift/img_lihe.d.png', centerX: 0, y: 192, width: 160, height: 160 }),
    label({ var: 'lblTime', ...texts.value, ...centered, x: 40, y: 352, width: 560, height: 36 }),
    picture('common/img_neikuang.png', { x: 40, y: 392, width: 560, height: 240 }),
    box({ var: 'boxTop', centerX: 0, y: 447, height: 96, width: 489 }, row(4)),
    box({ var: 'boxBottom', centerX: 0, y: 520, height: 96, width: 358, visible: false }, row(3)),
    goldButton({ var: 'btnBuy', centerX: 0, y: 664 }),
    box({ var: 'boxPrice', centerX: 0, y: 686, height: 36, mouseEnabled: false, visible: false }, [
      image({ var: 'imgCurMoneyIcon', width: 36, height: 36 }),
      label({
        var: 'lblCurPrice',
        ...texts.onButton,
        valign: 'middle',
        x: 38,
        height: 36,
      }),
    ]),
    label({
      ...texts.small,
      ...centered,
      text: '每购买一档，下一档更加丰厚',
      x: 40,
      y: 760,
      width: 560,
      height: 36,
    }),
  ]),
};
