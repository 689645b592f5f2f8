/*
 * Describes the screens for finding, founding and joining a guild, handling applications and
 * editing the notice, as plain data built by the layout helpers. Each key of the exported object
 * names one dialog or list cell, and a list refers to its cell by that key. A var gives a part the
 * name under which code can reach it, so renaming one here means renaming it there. Shared styles
 * are spread into the options, and whatever stands after a spread wins over it. Two helpers at the
 * end build the parts of the settings dialog that occur twice.
 */
import { box, dialog, embed, image, input, label, tab, view } from '../../base/layout';
import {
  centered,
  colors,
  column,
  fill,
  framedList,
  fullPanel,
  goldButton,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  smallButton,
  texts,
  tickBox,
} from '../../base/theme';

/**
 * The name and the leader start at x 144 and are 336 wide, so they end at 480 and leave the right
 * side to the apply button. Longer texts are cut with an ellipsis.
 */
const guildRow = { width: 656, height: 136 } as const;
/**
 * The row is 16 narrower than the list of 576 that holds it. Its two buttons, 124 wide at x 288
 * and 424, end at 548, within the 560 of the row.
 */
const applicantRow = { width: 560, height: 88 } as const;
/**
 * Two of these stand side by side in the smaller dialogs. At a width of 560 they take 56 to 264
 * and 296 to 504, which leaves 56 on both sides. The guild list sets its own width of 192 after
 * the spread, so a change here does not reach it.
 */
const button = { width: 208, height: 76 } as const;

/**
 * Some parts start in a state that code has to change: the reward box and the warning about the
 * name are hidden, and the tab of conditions begins at -1, with neither chosen.
 */
export default {
  GuildListDlg: dialog({}, [
    fullPanel({ title: '行会列表', help: true }),
    column({}, [
      framedList({
        var: 'lstGuilds',
        cell: 'GuildListCellView',
        on: ['render', 'cellChildClick'],
        empty: '暂无行会，快来创建第一个吧',
        left: 24,
        right: 24,
        top: 112,
        bottom: 264,
      }),
      box({ left: 24, right: 24, bottom: 128, height: 120 }, [
        picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
        box({ var: 'boxReward', visible: false, width: 248, height: 120 }, [
          embed('ItemIcon', { var: 'viewReward', x: 20, y: 16 }),
          label({
            ...texts.small,
            text: '随机加入行会即可获得奖励',
            wordWrap: true,
            valign: 'middle',
            x: 120,
            width: 128,
            height: 120,
          }),
        ]),
        primaryButton({ var: 'btnRandom', label: '随机加入', ...button, width: 192, x: 256, y: 22 }),
        goldButton({ var: 'btnCreate', label: '创建行会', ...button, width: 192, x: 464, y: 22 }),
      ]),
    ]),
  ]),

  GuildListCellView: view(guildRow, [
    image({ var: 'imgGround', skin: 'guildList/img_hanghui.d.png', ...fill }),
    label({ ...texts.heading, var: 'lblName', overflow: 'ellipsis', x: 144, y: 20, width: 336 }),
    label({ ...texts.text, var: 'lblLeader', overflow: 'ellipsis', x: 144, y: 56, width: 336 }),
    label({ ...texts.small, var: 'lblMembers', color: colors.text, x: 144, y: 92 }),
    smallButton({ var: 'btnApply', label: '申请', right: 24, centerY: 0 }),
  ]),

  GuildCreateDlg: dialog({ width: 560, height: 480 }, [
    popPanel({ width: 560, titleSkin: 'common.d/title/img_chuangjianhanghui.png' }),
    picture('common/img_shuru.png', { x: 80, y: 128, width: 400 }),
    input({
      var: 'iptName',
      ...texts.heading,
      ...centered,
      prompt: '请输入行会名',
      maxChars: 12,
      x: 96,
      y: 128,
      width: 368,
      height: 72,
    }),
    label({
      ...texts.warning,
      ...centered,
      var: 'lblWarning',
      text: '行会名称不符合规则',
      y: 204,
      width: 560,
      height: 32,
      visible: false,
    }),
    embed('ItemIcon', { var: 'viewCost', x: 188, y: 248 }),
    label({ ...texts.heading, valign: 'middle', var: 'lblCost', x: 288, y: 248, height: 88 }),
    goldButton({ var: 'btnCreate', label: '创建', centerX: 0, y: 368 }),
  ]),

  GuildApplyListDlg: dialog({ width: 640, height: 840 }, [
    popPanel({ width: 640, title: '申请列表' }),
    framedList({
      var: 'lstApplicants',
      cell: 'GuildApplyCellView',
      on: 'cellChildClick',
      empty: '暂无申请',
      x: 32,
      y: 104,
      width: 576,
      height: 544,
    }),
    secondaryButton({ var: 'btnRefuseAll', label: '全部拒绝', width: 176, x: 32, y: 664 }),
    secondaryButton({ var: 'btnSettings', label: '加入条件', width: 176, x: 232, y: 664 }),
    primaryButton({ var: 'btnAgreeAll', label: '全部同意', width: 176, x: 432, y: 664 }),
    label({ ...texts.small, ...centered, text: '会长与副会长可处理申请', y: 768, width: 640, height: 32 }),
  ]),

  GuildApplyCellView: view(applicantRow, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    label({ ...texts.text, var: 'lblName', overflow: 'ellipsis', x: 20, y: 16, width: 256 }),
    label({ ...texts.small, var: 'lblLevel', x: 20, y: 50 }),
    smallButton({ var: 'btnRefuse', label: '拒绝', width: 124, x: 288, y: 8 }),
    smallButton({ var: 'btnAgree', label: '同意', width: 124, x: 424, y: 8 }),
  ]),

  GuildApplySettingDlg: dialog({ width: 560, height: 520 }, [
    popPanel({ width: 560, title: '加入条件' }),
    tab({ var: 'tabCondition', selectedIndex: -1, on: 'change', x: 40, y: 112, width: 200, height: 168 }, [
      choice('item0', '等级达到', 0),
      choice('item1', '战力达到', 88),
    ]),
    ...limitInput('iptLevel', 112, 3),
    ...limitInput('iptCombat', 200, 9),
    tickBox({ var: 'chkAutoAgree', label: '满足条件自动同意', selected: true, x: 40, y: 296, width: 360 }),
    secondaryButton({ var: 'btnCancel', label: '取消', ...button, x: 56, y: 400 }),
    primaryButton({ var: 'btnConfirm', label: '确定', ...button, x: 296, y: 400 }),
  ]),

  GuildEditNoticeDlg: dialog({ width: 600, height: 520 }, [
    popPanel({ width: 600, title: '编辑公告' }),
    picture('common/img_yangpizhi.png', { x: 40, y: 112, width: 520, height: 240 }),
    input({
      var: 'iptNotice',
      ...texts.ink,
      on: 'change',
      multiline: true,
      wordWrap: true,
      valign: 'top',
      maxChars: 70,
      x: 64,
      y: 132,
      width: 472,
      height: 192,
    }),
    label({ ...texts.small, var: 'lblLength', align: 'right', x: 360, y: 356, width: 200 }),
    secondaryButton({ var: 'btnCancel', label: '取消', ...button, x: 72, y: 400 }),
    primaryButton({ var: 'btnConfirm', label: '确定', ...button, x: 320, y: 400 }),
  ]),
};

/** One of two conditions. */
function choice(name: string, text: string, y: number) {
  // The tick box gets no event of its own, because the tab around it reports the change.
  const part = tickBox({ label: text, labelColors: colors.text, on: undefined, y, width: 200 });
  // The name is added to a copy of the finished part. The callers pass item0 and item1, counted
  // from 0 like the tab's indexes, so the order matters.
  return { ...part, name };
}

/**
 * The y must fit the choice it belongs to: the tab starts at 112 and its second choice lies 88
 * lower, hence the 200 of the second input. Only digits can be typed, up to 999 with three
 * characters, but the field can still be empty, which its reader has to expect.
 */
function limitInput(name: string, y: number, maxChars: number) {
  // Returned as an array for the caller to spread among the dialog's children. The input begins 20
  // inside the picture and ends 20 before its edge: 276 to 500 within 256 to 520.
  return [
    picture('common/img_shuru.png', { x: 256, y, width: 264 }),
    input({
      var: name,
      ...texts.text,
      valign: 'middle',
      on: 'change',
      restrict: '0-9',
      maxChars,
      x: 276,
      y,
      width: 224,
      height: 72,
    }),
  ];
}
