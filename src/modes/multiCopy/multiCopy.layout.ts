/*
 * Lays out the dialog for copies with several players and the ticket cell in its list. The ticket
 * list and rewards occupy the same part of the dialog as the box with the remaining time, so the
 * dialog class shows either the one or the other; the time box starts hidden.
 */
import { box, dialog, embed, hbox, label, list, view } from '../../base/layout';
import { centered, fill, picture, popPanel, primaryButton, texts } from '../../base/theme';

const size = { width: 640, height: 640 };
/**
 * Four tickets with three gaps of 16 fill the list exactly: 4 * 144 + 3 * 16 = 624.
 */
const ticket = { width: 144, height: 152 };
/**
 * The reward list holds five of these and the four gaps between them: 5 * 96 + 4 * 8 = 512.
 */
const icon = 96;

/**
 * The keys match the class names, and each var a field declared in that class.
 */
export default {
  MultiCopyDlg: dialog(size, [
    popPanel({ width: size.width, title: '多人秘境', help: true }),
    label({ ...texts.text, ...centered, var: 'lblTodayCount', y: 104, width: size.width, height: 36 }),
    box({ y: 152, width: size.width, height: ticket.height, mouseThrough: true }, [
      list({
        var: 'lstItem',
        cell: 'CopyItemCellView',
        hScrollBarSkin: '',
        selectEnable: true,
        on: 'select',
        repeatX: 4,
        spaceX: 16,
        ...ticket,
        width: 624,
      }),
    ]),
    box({ var: 'boxSelInfo', y: 328, width: size.width, height: 160, mouseThrough: true }, [
      label({ ...texts.small, ...centered, text: '通关奖励', width: size.width, height: 32 }),
      list({
        var: 'lstReward',
        cell: 'NewItemIcon',
        hScrollBarSkin: '',
        repeatX: 5,
        spaceX: 8,
        y: 44,
        width: 5 * icon + 4 * 8,
        height: icon,
      }),
    ]),
    box({ var: 'boxTime', y: 200, width: size.width, height: 200, visible: false }, [
      label({ ...texts.text, ...centered, text: '秘境进行中，可重新进入', width: size.width, height: 40 }),
      hbox({ centerX: 0, y: 72, height: 48 }, [
        label({ ...texts.heading, text: '剩余时间：', height: 48, valign: 'middle' }),
        label({ ...texts.heading, var: 'lblTime', height: 48, valign: 'middle' }),
      ]),
    ]),
    primaryButton({ var: 'btnEnter', label: '进入', centerX: 0, y: 520 }),
  ]),

  CopyItemCellView: view(ticket, [
    picture('common/img_neikuang.png', { ...fill }),
    picture('common/img_xuanzhong.png', { var: 'imgSelect', ...fill, visible: false }),
    embed('BaseIcon', { var: 'viewIcon', centerX: 0, y: 12, showItemInfo: false }),
    label({ ...texts.text, ...centered, var: 'lblCount', y: 112, width: ticket.width, height: 32 }),
  ]),
};
