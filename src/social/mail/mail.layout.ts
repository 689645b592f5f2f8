/*
 * Arranges the mail list, its rows, the single mail and its item cells. The `var` names have to
 * match the fields declared in the view classes, and `cell` names the view that draws an entry.
 * Sizes used in several places stand in constants, so that parts stay in line when one changes.
 */
import { box, dialog, embed, html, image, label, list, panel, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  pages,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  texts,
} from '../../base/theme';

/**
 * The title ends at 112 + 440 = 552, before the mark for goods, which begins at 656 - 24 - 56 =
 * 576.
 */
const row = { width: 656, height: 104 } as const;
/**
 * The divider follows this width: 640 - 96 = 544, with 48 left free on both sides. The text below
 * it is 519 wide, as is the body style in `MailDetailDlg`; the two have to change together.
 */
const letter = { width: 640, height: 808 } as const;
/**
 * Five cells with their gaps take 5 * 104 + 4 * 4 = 536 of the 544 points of the item list; more
 * have to be scrolled to.
 */
const icon = { width: 104, height: 104 } as const;
/**
 * In the list view the centres lie 264 apart, which leaves 48 between two buttons of 216. The list
 * ends 116 above the bottom: 20 + 76 for the buttons and 20 of space.
 */
const button = { width: 216, height: 76 } as const;

/**
 * `btnFunc` and `btnSure` share one place in the letter, so only one of them may be visible; the
 * code of the dialog sees to that.
 */
export default {
  MailListView: view({ ...pages.doubleSize, ...fill }, [
    framedList({
      var: 'lstMail',
      cell: 'MailListCellView',
      on: 'cellClick',
      empty: '暂无邮件',
      left: 24,
      right: 24,
      top: 16,
      bottom: 116,
    }),
    secondaryButton({ var: 'btnDelAll', label: '一键删除', ...button, centerX: -132, bottom: 20 }),
    primaryButton({ var: 'btnGetAll', label: '一键领取', ...button, centerX: 132, bottom: 20 }),
  ]),

  MailListCellView: view(row, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    image({ var: 'imgMail', width: 72, height: 72, x: 20, centerY: 0 }),
    label({ var: 'lblTitle', ...texts.heading, overflow: 'ellipsis', x: 112, y: 20, width: 440 }),
    label({ var: 'lblDate', ...texts.small, x: 112, y: 62 }),
    image({ var: 'imgOpen', skin: 'mail/img_fujian.png', width: 56, height: 56, right: 24, centerY: 0 }),
  ]),

  MailDetailDlg: dialog(letter, [
    popPanel({ width: letter.width, title: '邮件' }),
    label({
      var: 'lblTitle',
      ...texts.heading,
      align: 'center',
      overflow: 'ellipsis',
      x: 40,
      y: 108,
      width: 560,
    }),
    label({ var: 'lblPoster', ...texts.small, x: 60, y: 148 }),
    label({ var: 'lblDate', ...texts.small, align: 'right', x: 340, y: 148, width: 240 }),
    picture('common/img_fengexian.png', { x: 48, y: 180, width: letter.width - 96 }),
    panel({ vScrollBarSkin: '', x: 60, y: 196, width: 519, height: 360 }, [
      html({ var: 'hlblMail', width: 519 }),
    ]),
    box({ var: 'imgItems', x: 40, y: 568, width: 560, height: 120 }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
      list({
        var: 'lstItems',
        cell: 'MailItemCellView',
        hScrollBarSkin: '',
        spaceX: 4,
        x: 8,
        y: 8,
        width: 544,
        height: icon.height,
      }),
    ]),
    primaryButton({ var: 'btnFunc', label: '领取', ...button, centerX: 0, y: 704 }),
    secondaryButton({ var: 'btnSure', label: '删除', ...button, centerX: 0, y: 704, visible: false }),
  ]),

  MailItemCellView: view(icon, [
    embed('ItemIconView', { var: 'viewIcon', centerX: 0, centerY: 0 }),
    box({ var: 'imgGet', width: icon.width, height: 32, centerY: 0, visible: false }, [
      picture('common/img_heidi.png', fill),
      label({ ...texts.small, ...centered, ...fill, color: colors.jade, text: '已领取' }),
    ]),
  ]),
};
