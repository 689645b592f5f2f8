/*
 * Places the parts of the partner gift dialog, its rows and the bubble at the home button. Vars
 * such as lstItem match fields of the class with the same name, and the on entries lead to
 * handlers there, such as onLstTabRender for a render of lstTab. In the bubble the pictures over
 * btnTitle let the mouse through, so a tap on them still reaches it; btnShut begins at x 192,
 * where btnTitle ends.
 */
import { dialog, image, label, list, view } from '../../base/layout';
import {
  centered,
  colors,
  column,
  fill,
  framedList,
  fullPanel,
  iconRow,
  picture,
  smallButton,
  texts,
} from '../../base/theme';
import { priceTag } from '../shared/priceTag';

/**
 * Width of a row and of its frame. The need labels end at 176 + 304 = 480 and lblMoney runs from
 * 496 to 640, which leaves 16 on the right.
 */
const rowWidth = 656;
/**
 * The row of icons starts at y 64 and lblNeed1 at 148, so the scaled icons have 84 units of
 * height.
 */
const iconScale = 0.75;

/**
 * The price tag and lblMoney overlap, which works because showPrice fills one of them at most.
 * Four tabs take 4 * 162 + 3 * 8 = 672 units of width.
 */
export default {
  PartnerGiftDlg: dialog({}, [
    fullPanel({ titleSkin: 'common.d/title/img_zhanjdanghli.png' }),
    column({}, [
      list({
        var: 'lstTab',
        cell: {
          width: 162,
          height: 72,
          parts: [
            image({ var: 'imgBg', width: 162, height: 72 }),
            image({ var: 'imgCaption', centerX: 0, centerY: 0, height: 34 }),
          ],
        },
        on: ['render', 'select'],
        selectEnable: true,
        left: 24,
        right: 24,
        top: 112,
        height: 72,
        repeatY: 1,
        spaceX: 8,
      }),
      framedList({
        var: 'lstItem',
        cell: 'PartnerGiftCellView',
        on: 'cellChildClick',
        left: 24,
        right: 24,
        top: 200,
        bottom: 128,
      }),
    ]),
  ]),

  PartnerGiftCellView: view({ width: rowWidth, height: 240 }, [
    picture('common/img_neikuang.png', { width: rowWidth, height: 240 }),
    image({ var: 'imgGift', x: 16, y: 56, width: 144, height: 144 }),
    image({ var: 'imgAtt', x: 16, y: 16 }),
    image({ var: 'imgTitle', x: 176, y: 12, height: 40 }),
    iconRow({ x: 176, y: 64, scale: iconScale, width: 288 }),
    label({
      var: 'lblNeed1',
      ...texts.small,
      color: colors.cinnabar,
      valign: 'middle',
      x: 176,
      y: 148,
      width: 304,
      height: 32,
      overflow: 'shrink',
    }),
    label({
      var: 'lblNeed2',
      ...texts.small,
      color: colors.cinnabar,
      valign: 'middle',
      x: 176,
      y: 184,
      width: 304,
      height: 32,
      overflow: 'shrink',
    }),
    priceTag({ x: 516, y: 84, width: 124 }),
    label({ var: 'lblMoney', ...texts.heading, ...centered, x: 496, y: 80, width: 144, height: 40 }),
    smallButton({ var: 'btnBuy', label: '购买', x: 500, y: 128 }),
    image({ var: 'imgHasBuy', skin: 'common/img_yigoumai.png', x: 504, y: 96, visible: false }),
  ]),

  PartnerGiftButtonPopView: view({ width: 264, height: 96, anchorX: 0.5 }, [
    picture('common/img_liebiaokuang.png', fill),
    picture('common/img_heidi.png', fill),
    image({ var: 'btnTitle', x: 0, y: 0, width: 192, height: 96, on: 'click' }),
    image({ var: 'imgGift', x: 8, y: 12, width: 72, height: 72, mouseEnabled: false }),
    image({ var: 'imgHead', x: 84, y: 16, mouseEnabled: false }),
    image({ var: 'imgWord', x: 84, y: 52, mouseEnabled: false }),
    image({
      var: 'btnShut',
      skin: 'common/btn_guanbi.png',
      x: 192,
      y: 12,
      width: 72,
      height: 72,
      on: 'click',
    }),
  ]),
};
