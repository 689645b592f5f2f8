/*
 * Lays out the sign-in dialog, the page of the race for levels and the cell of its list. Keys and
 * vars are the names that the view classes use, and the classes set whatever depends on day, level
 * or status.
 */
import { dialog, embed, html, image, label, view } from '../../base/layout';
import {
  centered,
  column,
  fill,
  framedList,
  iconButton,
  iconRow,
  pages,
  picture,
  popPanel,
  primaryButton,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * The inner frame of 656 at x 28 leaves 28 on the right as well, so it is centred only at this
 * width.
 */
const sign = { width: 712, height: 880 } as const;
const rowWidth = 656;
const iconScale = 0.75;

/**
 * The cell has two rows of rewards, so each needs its own var; height and scale are shared to keep
 * them level.
 */
const rewards = (name: string, x: number, width: number) =>
  iconRow({ var: name, x, y: 56, scale: iconScale, width });

/**
 * In the sign-in dialog, btnGet, imgTaken and lblLocked lie over one another and start hidden, as
 * the status of the day decides which is seen. The width of 408 for its reward row is only a
 * start, since showDay() sets it by the number of rewards. In UpgradeCellView, lblExtra and
 * lstExtra both start at x 272, so that the heading stands above its rewards.
 */
export default {
  Sign7DayRewardDlg: dialog({ ...sign }, [
    popPanel({ width: sign.width, title: '七日登录' }),
    embed('DayTabs', { var: 'viewDays', x: 28, y: 104, on: 'change' }),
    picture('common/img_neikuang.png', { x: 28, y: 256, width: rowWidth, height: 432 }),
    image({ var: 'imgDay', centerX: 0, y: 272, height: 40 }),
    image({ var: 'imgReward', centerX: 0, y: 328, width: 144, height: 144 }),
    image({ var: 'imgText', centerX: 0, y: 488, height: 48 }),
    iconRow({ centerX: 0, y: 560, width: 408, height: 112 }),
    iconButton('common/btn_zuo.png', { var: 'btnLeft', x: 40, y: 368 }),
    iconButton('common/btn_you.png', { var: 'btnRight', right: 40, y: 368 }),
    label({
      ...texts.small,
      ...centered,
      text: '累积登陆7天即可全部领取',
      centerX: 0,
      y: 696,
      width: 480,
      height: 40,
    }),
    primaryButton({ var: 'btnGet', label: '领取', visible: false, centerX: 0, y: 752 }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', visible: false, centerX: 0, y: 760 }),
    label({
      var: 'lblLocked',
      ...texts.heading,
      ...centered,
      text: '未解锁',
      visible: false,
      centerX: 0,
      y: 760,
      width: 240,
      height: 56,
    }),
  ]),

  UpgradeActivityView: view({ ...pages.singleSize, ...fill }, [
    column({}, [
      framedList({
        var: 'lstLevel',
        cell: 'UpgradeCellView',
        on: 'cellChildClick',
        empty: '活动已结束',
        left: 24,
        right: 24,
        top: 8,
        bottom: 8,
      }),
    ]),
  ]),

  UpgradeCellView: view({ width: rowWidth, height: 144 }, [
    picture('common/img_neikuang.png', fill),
    label({ var: 'lblTitle', ...texts.heading, valign: 'middle', x: 16, y: 8, width: 240, height: 40 }),
    label({
      var: 'lblExtra',
      ...texts.small,
      valign: 'middle',
      overflow: 'shrink',
      x: 272,
      y: 8,
      width: 152,
      height: 40,
    }),
    html({ var: 'divProgress', x: 432, y: 16, width: 96 }),
    rewards('lstReward', 12, 248),
    rewards('lstExtra', 272, 168),
    smallButton({ var: 'btnGet', image: 'upgrade/img_lingqu.png', right: 16, y: 56 }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', visible: false, right: 16, y: 56 }),
  ]),
};
