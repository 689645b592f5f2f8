/*
 * Describes the month card page, the two power dialogs and the line of a power list as nested
 * data, with positions and sizes in place of drawing code. Each part with a var is one that a view
 * class can reach as a field of that name, so a renamed var must be renamed in the class too.
 * Parts that depend on the card, such as boxBoth, boxDiscount and btnRenew, start hidden and are
 * shown by MonthCardView once it knows the state.
 */
import { ani, box, dialog, html, image, label, list, view } from '../../base/layout';
import {
  centered,
  colors,
  column,
  fill,
  fullPanel,
  goldButton,
  iconButton,
  pages,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  texts,
} from '../../base/theme';

/**
 * Shared by the free power dialog and its panel, so that the panel fills the dialog's whole width.
 */
const popWidth = 640;
/**
 * The list of powers in GiftPowerDlg and its cell PowerLineView take the same width, so one line
 * fills a row exactly.
 */
const lineWidth = 528;

/**
 * The keys match the names of the view classes. In GiftPowerFreeDlg the frame is tied to top and
 * bottom and so follows the dialog's height: at 560 it spans 112 to 424, leaving 24 above and
 * below a list that runs from 136 to 400. Its cell is written inline and filled by
 * onLstPowerRender, while other lists name a view as their cell. The reward list's width of 570,
 * cell height of 96 and gap of 7 go with the constants in MonthCardView, which sets the width
 * again for short rows.
 */
export default {
  MonthCardView: view({ ...pages.singleSize, ...fill }, [
    image({ var: 'imgCard', centerX: 0, top: 16, width: 336, height: 240 }),
    box({ var: 'boxBoth', x: 24, top: 16, width: 480, height: 240, visible: false }, [
      image({ skin: 'monthCard/img_yueka.png', x: 0, width: 224, height: 157, y: 42 }),
      label({ ...texts.title, ...centered, text: '+', x: 224, width: 32, height: 240 }),
      image({ skin: 'monthCard/img_yongjiuka.png', x: 256, width: 224, height: 157, y: 42 }),
    ]),
    image({ var: 'imgPrivilege', x: 552, top: 104, width: 128, height: 48 }),
    box({ var: 'boxDiscount', x: 24, top: 32, width: 176, height: 80, visible: false }, [
      picture('common/img_heidi.png', fill),
      label({ var: 'lblOriginal', ...texts.small, ...centered, y: 4, width: 176, height: 32 }),
      box({ var: 'boxStrike', y: 20 }),
      label({
        var: 'lblDiscount',
        ...texts.text,
        ...centered,
        color: colors.brightGold,
        overflow: 'shrink',
        y: 40,
        width: 176,
        height: 32,
      }),
    ]),
    picture('common/img_neikuang.png', { left: 24, right: 24, top: 272, height: 144 }),
    html({
      var: 'divTips',
      textStyle: { fontSize: 22, color: '#f3e6c4', leading: 10, align: 'center', valign: 'middle' },
      x: 48,
      top: 288,
      width: 624,
      height: 112,
    }),

    picture('common/img_neikuang.png', { left: 24, right: 24, top: 432, height: 168 }),
    label({
      ...texts.small,
      ...centered,
      text: '购买即得与每日可领',
      left: 24,
      right: 24,
      top: 440,
      height: 32,
    }),
    list({
      var: 'lstAward',
      cell: 'MarkedRewardView',
      centerX: 0,
      top: 480,
      width: 570,
      height: 96,
      repeatY: 1,
      spaceX: 7,
      hScrollBarSkin: ' ',
    }),
    label({ var: 'lblTime', ...texts.value, ...centered, left: 24, right: 24, top: 616, height: 36 }),
    goldButton({ var: 'btnGet', label: '领取', centerX: 0, top: 664 }),
    secondaryButton({ var: 'btnRenew', label: '续费', x: 488, top: 664, width: 160, visible: false }),
    iconButton('common/btn_bangzhu.png', { var: 'btnTips', x: 40, top: 672 }),

    picture('common/img_neikuang.png', { left: 24, right: 24, top: 784, height: 128 }),
    image({ skin: 'monthCard/img_mianfeika.png', x: 48, top: 800, width: 128, height: 96 }),
    label({ ...texts.heading, valign: 'middle', text: '免费卡', x: 200, top: 804, width: 160, height: 40 }),
    label({
      ...texts.small,
      valign: 'middle',
      text: '每日登录即可领取',
      x: 200,
      top: 848,
      width: 240,
      height: 32,
    }),
    primaryButton({ var: 'btnFree', label: '领取', right: 40, top: 808 }),
    secondaryButton({ var: 'btnPreview', label: '套装预览', centerX: 0, top: 936 }),
  ]),

  GiftPowerDlg: dialog({}, [
    fullPanel({ titleSkin: 'giftpower/img_kuangbaotxt.png' }),
    column({}, [
      ani({ var: 'aniPower', centerX: 0, top: 160, width: 240, height: 240 }),
      picture('common/img_neikuang.png', { var: 'imgLines', left: 56, right: 56, top: 424, height: 568 }),
      list({
        var: 'lstPower',
        cell: 'PowerLineView',
        x: 96,
        top: 440,
        width: lineWidth,
        height: 536,
        repeatX: 1,
      }),
      goldButton({ var: 'btnBuy', label: '购买', centerX: 0, top: 1016 }),
    ]),
  ]),

  PowerLineView: view({ width: lineWidth, height: 100 }, [
    image({ var: 'imgIcon', x: 16, y: 10, width: 80, height: 80 }),
    image({ var: 'imgName', x: 112, y: 30, width: 192, height: 40 }),
    label({
      var: 'lblValue',
      ...texts.title,
      color: colors.jade,
      valign: 'middle',
      x: 320,
      y: 20,
      width: 136,
      height: 60,
    }),
    image({ var: 'imgMore', skin: 'giftpower/img_jixian.png', x: 448, y: 30, width: 72, height: 40 }),
  ]),

  GiftPowerFreeDlg: dialog({ width: popWidth, height: 560 }, [
    popPanel({ width: popWidth, title: '狂暴之力' }),
    picture('common/img_neikuang.png', { x: 40, width: 560, top: 112, bottom: 136 }),
    list({
      var: 'lstPower',
      cell: {
        width: 496,
        height: 48,
        parts: [label({ var: 'lblPower', ...texts.heading, ...centered, width: 496, height: 48 })],
      },
      on: 'render',
      x: 72,
      y: 136,
      width: 496,
      height: 264,
      repeatX: 1,
      spaceY: 4,
    }),
    primaryButton({ var: 'btnGet', label: '马上领取', centerX: 0, bottom: 40 }),
  ]),
};
