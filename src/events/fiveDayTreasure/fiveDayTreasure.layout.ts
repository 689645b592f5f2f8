/*
 * Describes the treasure dialog from top to bottom: the carousel with the pot, the row of days,
 * the price and the buttons. The var names are the fields that FiveDayTreasureDlg declares, so
 * both must change together. Parts that start hidden are switched on by the dialog from the
 * manager's state.
 */
import { box, dialog, embed, image, label, list } from '../../base/layout';
import { centered, colors, goldButton, picture, popPanel, primaryButton, texts } from '../../base/theme';

const width = 688;
/**
 * The list is 5 * 112 + 32 = 592 wide, which is five cells and the four gaps of 8 between them.
 */
const day = { width: 112, height: 152 } as const;

/**
 * Both marks lie on the same spot, which works because a day is never taken and missed at once.
 */
const mark = (name: string, text: string, color: string) =>
  label({
    var: name,
    ...texts.outlined,
    ...centered,
    color,
    text,
    visible: false,
    y: 44,
    width: day.width,
    height: 28,
  });

/**
 * An icon with its number, 168 wide in all. The first pair starts at 56 and ends at 224, just
 * before the next label at 232.
 */
const amount = (icon: string, text: string, x: number) => [
  image({ var: icon, x, y: 4, width: 32, height: 32 }),
  label({ var: text, ...texts.text, valign: 'middle', x: x + 40, y: 0, width: 128, height: 40 }),
];

/**
 * The middle of the pot, at 284 and 216 inside the carousel, lies close to the centre of the
 * ellipse in the dialog's code; moving one calls for moving the other.
 */
export default {
  FiveDayTreasureDlg: dialog({ width, height: 968 }, [
    popPanel({ width, title: '五日聚宝', help: true }),
    picture('common/img_neikuang.png', { x: 32, y: 104, width: width - 64, height: 472 }),
    box({ var: 'boxCarousel', x: 59, y: 128, width: 570, height: 440, mouseThrough: true }, [
      image({
        var: 'imgPot',
        skin: 'fiveDayTreasure/img_jubaopen.d.png',
        x: 164,
        y: 96,
        width: 240,
        height: 240,
      }),
    ]),
    list({
      var: 'lstDays',
      cell: {
        ...day,
        parts: [
          picture('common/img_neikuang.png', { ...day }),
          picture('common/img_xuanzhong.png', { var: 'imgSelected', ...day }),
          embed('BaseIcon', { var: 'viewIcon', centerX: 0, y: 12 }),
          mark('lblTaken', '已领取', colors.jade),
          mark('lblExpired', '已过期', colors.dim),
          label({ var: 'lblDay', ...texts.small, ...centered, y: 112, width: day.width, height: 32 }),
        ],
      },
      on: 'render',
      centerX: 0,
      y: 592,
      width: 5 * day.width + 32,
      height: day.height,
      repeatY: 1,
      spaceX: 8,
    }),
    box({ var: 'boxCost', centerX: 0, y: 768, width: 400, height: 40 }, [
      label({ ...texts.small, text: '拥有', valign: 'middle', x: 0, height: 40 }),
      amount('imgOwned', 'lblOwned', 56),
      label({ ...texts.small, text: '花费', valign: 'middle', x: 232, height: 40 }),
      amount('imgCost', 'lblCost', 288),
    ]),
    primaryButton({ var: 'btnDraw', centerX: 0, y: 832 }),
    goldButton({ var: 'btnGet', label: '领取', visible: false, centerX: 0, y: 832 }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', visible: false, centerX: 0, y: 848 }),
  ]),
};
