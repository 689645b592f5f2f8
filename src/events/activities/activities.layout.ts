/*
 * Lays out the merge notice dialog, the moonlight box page and the day row that the page's list
 * repeats. The entries are plain data: `var` names the controls that code fills in later, and a
 * `cell` given as a string refers to another view by its name, as `lstDay` does with
 * `MoonlightBoxCellView`.
 */
import { ani, dialog, html, image, label, panel, view } from '../../base/layout';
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
  texts,
} from '../../base/theme';

/**
 * Inner widths are derived from this size. The picture at x 32 is 640 - 64 = 576 wide, which
 * leaves 32 on both sides, and the text is 16 narrower than its scrolling panel (520 in 536).
 */
const notice = { width: 640, height: 872 } as const;
/**
 * 16 less than the 672 wide picture above the list.
 */
const rowWidth = 656;
const iconScale = 0.75;

/**
 * `aniGet` lies exactly over `btnGet`, so the two must be moved together; with `mouseEnabled` off
 * it lets clicks through to the button. `aniGet`, `btnBuy` and `imgTaken` start hidden and appear
 * only when code shows them.
 */
export default {
  MergeServerNoticeDlg: dialog({ ...notice }, [
    popPanel({ width: notice.width, title: '合服公告' }),
    picture('common/img_neikuang.png', { x: 32, y: 104, width: notice.width - 64, height: 440 }),
    panel({ x: 56, y: 120, width: notice.width - 104, height: 408, vScrollBarSkin: '' }, [
      html({ var: 'divNotice', width: notice.width - 120 }),
    ]),
    iconRow({ x: 32, y: 576, width: notice.width - 64 }),
    label({
      var: 'lblTips',
      ...texts.small,
      ...centered,
      text: '(合服后可领取)',
      centerX: 0,
      y: 688,
      width: 320,
      height: 32,
    }),
    primaryButton({ var: 'btnGet', label: '领取', centerX: 0, y: 744 }),
    ani({
      var: 'aniGet',
      skin: 'ani.d/rechargeGift/lingqu.json',
      autoPlay: false,
      visible: false,
      mouseEnabled: false,
      centerX: 0,
      y: 744,
      width: 224,
      height: 80,
    }),
  ]),

  MoonlightBoxView: view({ ...pages.singleSize, ...fill }, [
    column({}, [
      picture('common/img_neikuang.png', { x: 24, top: 8, width: 672, height: 344 }),
      label({ var: 'lblTime', ...texts.value, ...centered, centerX: 0, top: 16, width: 480, height: 36 }),
      image({ var: 'imgBox', centerX: 0, top: 48, width: 216, height: 216 }),
      iconButton('common/btn_bangzhu.png', { var: 'btnRules', x: 608, top: 20 }),
      primaryButton({ var: 'btnBuy', visible: false, centerX: 0, top: 264 }),
      framedList({
        var: 'lstDay',
        cell: 'MoonlightBoxCellView',
        empty: '活动已结束',
        left: 24,
        right: 24,
        top: 368,
        bottom: 8,
      }),
    ]),
  ]),

  MoonlightBoxCellView: view({ width: rowWidth, height: 104 }, [
    picture('common/img_neikuang.png', fill),
    label({ var: 'lblDay', ...texts.heading, ...centered, x: 8, y: 0, width: 120, height: 104 }),
    iconRow({ x: 144, y: 16, scale: iconScale, width: 344 }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', right: 16, centerY: 0, visible: false }),
  ]),
};
