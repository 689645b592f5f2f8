/*
 * Describes the nodes of the guild war's dialogs and cells: places, sizes, first skins and fixed
 * texts. Each key of the exported object is the name of a view class, and a node's `var` is the
 * name by which that class reaches it, so the two must be renamed together. Nothing here reacts to
 * data; the classes fill in texts, switch nodes on and, in the ranking, even set the places.
 */
import { ani, box, dialog, embed, html, image, input, label, list, view } from '../../base/layout';
import {
  centered,
  colors,
  column,
  fill,
  fullPanel,
  goldButton,
  iconButton,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  section,
  texts,
} from '../../base/theme';

/**
 * Side of a square item icon, shared by the prize row, the prize cell and the award list. That
 * list shows five columns and two rows with gaps of 8: 5 * 96 + 4 * 8 = 512 wide and 2 * 96 + 8 =
 * 200 high. The step between prizes in CorvaskRewardsDlg is a number of its own and must be
 * adapted by hand.
 */
const icon = 96;
/**
 * Just the panel takes its width from here; most places inside are plain numbers reckoned for 640.
 * The two buttons for least and most, for example, reach from 88 to 296 and from 344 to 552, which
 * leaves 88 on either side. Another width would need them reckoned anew.
 */
const donation = { width: 640, height: 816 } as const;
/**
 * The text is 504 wide and starts at 48, so it keeps the same margin of 48 on the right.
 */
const start = { width: 600, height: 392 } as const;
/**
 * The ranking is 440 high, which is exactly four rows with their gaps: 4 * 104 + 3 * 8. Its frame
 * begins 12 to the left and 8 above and ends as far beyond on the other sides.
 */
const result = { width: 672, height: 1104 } as const;
/**
 * Size of one row, whose width is also that of the ranking list. The places in CorvaskHurtGainDlg
 * are reckoned for it: texts end at 560 in both looks, 24 before the edge, and the winner's lower
 * line ends at 64 + 36 = 100, just inside the height.
 */
const rankRow = { width: 584, height: 104 } as const;
/**
 * The names are 520 wide from 40, which keeps them centred in 600; the captions take the full
 * width instead.
 */
const notice = { width: 600, height: 416 } as const;
/**
 * The tip ends at 16 + 416 = 432 and the value runs from 440 to 552, so 8 is left between them and
 * 8 at the edge.
 */
const broadcast = { width: 560, height: 72 } as const;

/**
 * Makes one row of caption and value; `name` becomes the `var` of the value. The caption ends at
 * 280 and the value runs from 288 to 600, fitting a dialog 640 wide. Rows 40 high placed 48 apart,
 * as at 328, 376 and 424, leave gaps of 8. The pair is handed over as a nested array, without
 * being spread.
 */
const figureOf = (name: string, caption: string, y: number) => [
  label({ ...texts.text, text: caption, valign: 'middle', x: 40, y, width: 240, height: 40 }),
  label({ ...texts.value, var: name, valign: 'middle', x: 288, y, width: 312, height: 40 }),
];

/**
 * Nodes that wait for data start hidden, such as the lord's avatar and name, and their class must
 * show them. In the rank row the badge and both texts have no place here, as updateData sets it
 * for each row. On the rewards screen the lower box reaches 128 + 512 = 640 from the bottom and
 * the upper one starts at 656, so a taller lower box needs the upper one moved too.
 */
export default {
  CorvaskRewardsDlg: dialog({}, [
    fullPanel({ title: '攻城战', help: true }),
    column({}, [
      box({ left: 24, right: 24, top: 112, bottom: 656, mouseThrough: true }, [
        picture('common/img_neikuang.png', fill),
        embed('WgtAvatarView', {
          var: 'boxAvatar',
          x: 216,
          bottom: 88,
          figureScale: 2,
          mouseEnabled: false,
          visible: false,
        }),
        label({ ...texts.title, ...centered, text: 'Corvask城主', y: 16, width: 672, height: 48 }),
        box({ var: 'boxCorvaskName', bottom: 24, centerX: 0, width: 480, height: 48, visible: false }, [
          picture('common/img_heidi.png', { ...fill, alpha: 0.6 }),
          label({ ...texts.heading, ...centered, var: 'lblName', overflow: 'shrink', ...fill }),
        ]),
      ]),
      box({ bottom: 128, width: 720, height: 512, mouseThrough: true }, [
        section('攻城奖励', { x: 24, width: 672 }),
        box({ var: 'boxReward', y: 64, width: 720, height: icon, mouseThrough: true }),
        section('物资捐献', { x: 24, y: 184, width: 672 }),
        label({ ...texts.text, text: '已捐献元宝', valign: 'middle', x: 40, y: 256, width: 136, height: 40 }),
        label({
          ...texts.value,
          var: 'lblDonateInfo',
          valign: 'middle',
          x: 184,
          y: 256,
          width: 208,
          height: 40,
        }),
        goldButton({ var: 'btnDonate', label: '捐献', x: 456, y: 240 }),
        label({ ...texts.small, ...centered, var: 'lblDays', y: 344, width: 720, height: 32 }),
        label({ ...texts.heading, ...centered, var: 'lblTipTime', y: 376, width: 720, height: 40 }),
        secondaryButton({ var: 'btnStore', label: '龙币商店', x: 88, y: 428 }),
        primaryButton({ var: 'btnOK', label: '确定', x: 408, y: 428 }),
      ]),
    ]),
  ]),

  CorvaskRewardIconCellView: view({ width: icon, height: icon }, [
    embed('ItemIcon', { var: 'viewItem' }),
    image({ var: 'imgQulity', ...fill, mouseEnabled: false }),
    ani({ var: 'aniEffect', ...fill, mouseEnabled: false, visible: false }),
  ]),

  CorvaskDonateDlg: dialog(donation, [
    popPanel({ width: donation.width, title: '捐献物资' }),
    picture('common/img_neikuang.png', { x: 32, y: 112, width: 576, height: 200 }),
    html({ var: 'htmlInfo', x: 48, y: 128, width: 544, height: 168 }),
    figureOf('lblCur', '已捐献元宝', 328),
    figureOf('lblMax', '捐献上限', 376),
    figureOf('lblMin', '最低捐献', 424),
    iconButton('common/btn_jian.png', { var: 'btnDel', x: 120, y: 488 }),
    picture('common/img_shuru.png', { x: 208, y: 488, width: 224, height: 72 }),
    input({
      var: 'inputGold',
      ...texts.heading,
      ...centered,
      restrict: '0-9',
      maxChars: 8,
      x: 216,
      y: 488,
      width: 208,
      height: 72,
    }),
    iconButton('common/btn_jia.png', { var: 'btnAdd', x: 448, y: 488 }),
    secondaryButton({ var: 'btnMin', label: '最小', x: 88, y: 584, width: 208 }),
    secondaryButton({ var: 'btnMax', label: '最大', x: 344, y: 584, width: 208 }),
    goldButton({ var: 'btnDonate', label: '捐献', centerX: 0, y: 696 }),
  ]),

  CorvaskStartDlg: dialog(start, [
    popPanel({ width: start.width, title: '攻城战' }),
    label({
      ...texts.text,
      ...centered,
      text: '攻城战已经打响！\n击倒敌对行会会长的雕像，\n为行会夺下Corvask。',
      leading: 12,
      wordWrap: true,
      x: 48,
      y: 120,
      width: 504,
      height: 120,
    }),
    primaryButton({ var: 'btnOK', label: '前往攻城', centerX: 0, y: 272 }),
  ]),

  CorvaskHurtGainDlg: dialog(result, [
    popPanel({ width: result.width, title: '攻城结果', close: false }),
    picture('common/img_liebiaokuang.png', { x: 32, y: 104, width: 608, height: 456 }),
    list({
      var: 'lstRank',
      cell: 'CorvaskRankCellView',
      empty: '暂无排名',
      vScrollBarSkin: '',
      spaceY: 8,
      x: 44,
      y: 112,
      width: rankRow.width,
      height: 440,
    }),
    box({ var: 'viewUser', x: 32, y: 576, width: 608, height: 112 }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.6 }),
      picture('common/img_frame.png', { x: 16, y: 12, width: 88, height: 88 }),
      image({ var: 'imgIcon', x: 20, y: 16, width: 80, height: 80 }),
      label({ ...texts.heading, var: 'lblName', overflow: 'shrink', x: 120, y: 16, width: 464, height: 40 }),
      label({ ...texts.value, var: 'lblMyScore', x: 120, y: 64, width: 464, height: 32 }),
    ]),
    section('获得奖励', { x: 32, y: 704, width: 608 }),
    list({
      var: 'lstAward',
      cell: 'ItemIconView',
      vScrollBarSkin: '',
      repeatX: 5,
      spaceX: 8,
      spaceY: 8,
      x: 72,
      y: 768,
      width: 5 * icon + 4 * 8,
      height: 2 * icon + 8,
    }),
    primaryButton({ var: 'btnOK', label: '确定', centerX: 0, y: 992 }),
  ]),

  CorvaskRankCellView: view(rankRow, [
    image({ var: 'imgBg', ...fill }),
    image({ var: 'imgIcon', skin: 'home/btn_gongchengzhan.png', x: 16, y: 4, width: 64, height: 64 }),
    picture('common/img_heidi.png', { var: 'imgRankBg', width: 88, height: 56, alpha: 0.5 }),
    label({ ...centered, var: 'fcpRank', width: 88, height: 56 }),
    label({ ...texts.outlined, fontSize: 24, var: 'lblGuildName', overflow: 'ellipsis', height: 36 }),
    label({ ...texts.outlined, fontSize: 24, var: 'lblScore', height: 36 }),
  ]),

  CorvaskBroadcastView: view({ ...broadcast, mouseEnabled: false }, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.7 }),
    label({
      ...texts.outlined,
      var: 'lblTips',
      valign: 'middle',
      overflow: 'shrink',
      x: 16,
      width: 416,
      height: broadcast.height,
    }),
    label({ ...texts.title, ...centered, var: 'lblValue', x: 440, width: 112, height: broadcast.height }),
  ]),

  CorvaskResultNoticeDlg: dialog(notice, [
    popPanel({ width: notice.width, title: 'Corvask易主', close: false }),
    image({ skin: 'home/btn_gongchengzhan.png', centerX: 0, y: 104, width: 96, height: 96 }),
    label({ ...texts.text, ...centered, text: '夺得Corvask的行会', y: 208, width: notice.width, height: 32 }),
    label({
      ...texts.title,
      ...centered,
      var: 'lblGuildName',
      overflow: 'shrink',
      x: 40,
      y: 240,
      width: 520,
      height: 48,
    }),
    label({ ...texts.text, ...centered, text: '新任城主', y: 304, width: notice.width, height: 32 }),
    label({
      ...texts.heading,
      ...centered,
      var: 'lblPlayerName',
      color: colors.brightGold,
      overflow: 'shrink',
      x: 40,
      y: 336,
      width: 520,
      height: 40,
    }),
  ]),
};
