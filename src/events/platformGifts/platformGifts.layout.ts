/*
 * Describes the dialogs, pages and cells of the platform gifts as trees of plain layout calls,
 * with places and sizes in pixels. The names under var are those the view classes declare as
 * fields, such as lstReward and btnGet in WxDesktopDlg, so a rename has to be made on both sides.
 * Small helpers build the parts that occur more than once.
 */
import { box, dialog, hbox, image, input, label, list, spine, view } from '../../base/layout';
import {
  centered,
  colors,
  column,
  fill,
  framedList,
  goldButton,
  iconRow,
  pages,
  picture,
  popPanel,
  primaryButton,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * The banner of 672 at x 24 leaves 24 on either side of this width.
 */
const gift = { width: 720, height: 600 } as const;
const small = { width: 560, height: 480 } as const;
/**
 * In a row of this width the task text ends at 16 + 472 = 488, which leaves 168 for the button and
 * the taken mark at the right edge.
 */
const rowWidth = 656;
/**
 * An icon of 96, the height of the reward lists here, shrinks to 72. Starting at y 48 it ends at
 * 120, inside the row's 128.
 */
const iconScale = 0.75;

/**
 * One row of reward icons over the full width passed in. In WxDesktopDlg it starts at 216 and ends
 * at 312, clear of the button at 352.
 */
const gifts = (y: number, width: number) =>
  list({
    var: 'lstReward',
    cell: 'ItemIconView',
    x: 0,
    y,
    width,
    height: 96,
    repeatY: 1,
    spaceX: 8,
  });

/**
 * Gives a pair, the frame and then the input on top of it, set in by 12 on both sides: a width of
 * 304 leaves 280 for typing. In the phone box the fields cover 0 to 304 and 312 to 496, and the
 * captcha button starts at 672 - 168 = 504, so the gaps are 8 each.
 */
const field = (name: string, prompt: string, maxChars: number, x: number, width: number) => [
  picture('common/img_shuru.png', { x, width, height: 80 }),
  input({
    ...texts.text,
    ...centered,
    var: name,
    prompt,
    promptColor: colors.dim,
    maxChars,
    x: x + 12,
    width: width - 24,
    height: 80,
  }),
];

/**
 * The keys equal the class names in views.ts. In WxShareView, lblPause lies over btnShare and
 * takes no mouse input, so that it doesn't catch clicks meant for the button beneath.
 */
export default {
  PlatformGiftDlg: dialog({ ...gift }, [
    popPanel({ width: gift.width, title: '平台礼包' }),
    image({ var: 'imgBanner', x: 24, y: 104, width: 672, height: 200 }),
    hbox({ var: 'boxReward', centerX: 0, y: 328, height: 128, space: 24 }, []),
    label({
      var: 'lblGiftDes',
      ...texts.small,
      ...centered,
      text: '首次分享可获得奖励',
      centerX: 0,
      y: 456,
      width: 480,
      height: 32,
    }),
    box({ var: 'boxPhone', visible: false, x: 24, y: 464, width: 672, height: 80 }, [
      field('iptMobile', '手机号码', 11, 0, 304),
      field('iptCaptcha', '验证码', 8, 312, 184),
      smallButton({ var: 'btnCaptcha', label: '获取验证码', right: 0, centerY: 0, width: 168 }),
    ]),
    primaryButton({ var: 'btnAward', centerX: 0, bottom: 29 }),
  ]),

  MicroAppGiftDlg: dialog({ width: 720, height: 960 }, [
    image({ skin: 'wallet/img_hongbao.d.png', centerX: 0, y: 96, width: 480, height: 640 }),
    spine({
      var: 'aniPocket',
      source: 'ani.d/microapp/skeleton.sk',
      x: -110,
      y: 440,
      autoPlay: true,
      loopCount: 0,
      mouseEnabled: false,
    }),
    gifts(560, 720),
    goldButton({ var: 'btnDownload', centerX: 0, y: 692 }),
  ]),

  WxDesktopDlg: dialog({ ...small }, [
    popPanel({ width: small.width, title: '添加桌面' }),
    label({
      ...texts.text,
      ...centered,
      text: '将游戏添加到桌面，并从桌面进入游戏，即可领取奖励',
      wordWrap: true,
      centerX: 0,
      y: 112,
      width: 440,
      height: 80,
    }),
    gifts(216, small.width),
    primaryButton({ var: 'btnGet', label: '领取', centerX: 0, y: 352 }),
  ]),

  WxShareView: view({ ...pages.singleSize, ...fill }, [
    column({}, [
      picture('common/img_neikuang.png', { x: 24, top: 96, width: 672, height: 480 }),
      label({
        ...texts.heading,
        ...centered,
        text: '分享游戏，每日领取好礼',
        centerX: 0,
        top: 128,
        width: 560,
        height: 48,
      }),
      list({
        var: 'lstReward',
        cell: 'ItemIconView',
        x: 0,
        top: 216,
        width: 720,
        height: 96,
        repeatY: 1,
        spaceX: 8,
      }),
      label({ var: 'lblLeft', ...texts.text, ...centered, centerX: 0, top: 352, width: 480, height: 40 }),
      primaryButton({ var: 'btnShare', centerX: 0, top: 432 }),
      label({
        var: 'lblPause',
        ...texts.heading,
        ...centered,
        visible: false,
        mouseEnabled: false,
        centerX: 0,
        top: 432,
        width: 224,
        height: 80,
      }),
    ]),
  ]),

  WxInviteView: view({ ...pages.singleSize, ...fill }, [
    column({}, [
      framedList({
        var: 'lstInvite',
        cell: 'WxInviteCellView',
        on: 'cellChildClick',
        left: 24,
        right: 24,
        top: 8,
        bottom: 104,
      }),
      primaryButton({ var: 'btnShare', label: '邀请好友', centerX: 0, bottom: 12 }),
    ]),
  ]),

  WxInviteCellView: view({ width: rowWidth, height: 128 }, [
    picture('common/img_neikuang.png', fill),
    label({ var: 'lblTask', ...texts.text, valign: 'middle', x: 16, y: 8, width: 472, height: 36 }),
    iconRow({ x: 12, y: 48, scale: iconScale, width: 456 }),
    smallButton({ var: 'btnGet', label: '领取', right: 16, centerY: 0 }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', right: 16, centerY: 0, visible: false }),
  ]),
};
