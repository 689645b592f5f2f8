/*
 * Describes the guild's own pages as data: its information, its members, the boss page, and the
 * two dialogs around the fight with the chairman. Each key names a view and holds a tree of helper
 * calls; the boss page borrows its tree from `soloBossPage` and adds one line of text. Cells are
 * found by name, and code reaches the parts through their `var`. Much of what depends on rank or
 * time starts hidden, to be shown when it applies.
 */
import { ani, box, dialog, embed, html, image, label, panel, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  goldButton,
  pages,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  smallButton,
  texts,
} from '../../base/theme';
import { soloBossPage } from '../../modes/boss/soloBossLayout';

/**
 * The columns of the row repeat those of the header above the list: 232, 304, 408 and 520, each
 * beginning where the one before it ends. Move a column in both places, or the titles no longer
 * stand over their values.
 */
const memberRow = { width: 656, height: 88 } as const;
/**
 * Shared by the two buttons below the member list. Centres 264 apart leave 56 between them, and
 * they reach 20 + 76 = 96 up from the bottom, clear of the list that ends at 116. The layout
 * helper `button` would clash with this name if imported.
 */
const button = { width: 208, height: 76 } as const;
/**
 * Each clip stays hidden and still until code shows and plays it, then runs once. All three share
 * one place, centred on the versus sign: 232 + 128 and 296 + 64 both give x 360, and y is 280 for
 * both. With the mouse off they take no taps.
 */
const clip = {
  loopCount: 1,
  autoPlay: false,
  visible: false,
  mouseEnabled: false,
  x: 232,
  y: 152,
  width: 256,
  height: 256,
} as const;

/**
 * On the information page the upper box stretches, while the two below are measured from the
 * bottom: the notice ends 232 up, the level bar covers 240 to 352, and the upper box stops at 360.
 * Making one taller means moving those above it. The notice label has no height, so a long text
 * grows and scrolls inside its panel.
 */
export default {
  GuildInfoView: view({ ...pages.singleSize, ...fill }, [
    box({ centerX: 0, width: 672, top: 8, bottom: 360 }, [
      picture('common/img_neikuang.png', { ...fill }),
      label({ ...texts.title, ...centered, var: 'lblName', y: 16, width: 672, height: 48 }),
      label({ ...texts.heading, ...centered, var: 'lblChairman', y: 64, width: 672, height: 36 }),
      embed('WgtAvatarView', {
        var: 'viewChairman',
        x: 216,
        bottom: 40,
        figureScale: 2,
        mouseEnabled: false,
      }),
      box({ bottom: 12, centerX: 0, width: 280, height: 40 }, [
        picture('common/img_heidi.png', { ...fill, alpha: 0.6 }),
        label({ ...texts.small, valign: 'middle', text: '会长战力', x: 16, height: 40 }),
        label({ ...texts.value, valign: 'middle', var: 'lblCombat', x: 120, height: 40 }),
      ]),
      primaryButton({ var: 'btnChallenge', label: '挑战会长', width: 176, x: 16, y: 112, visible: false }),
      box({ var: 'boxCooling', x: 16, y: 196, width: 176, height: 28, visible: false }, [
        label({ ...texts.small, text: '挑战冷却', x: 8, height: 28 }),
        label({ ...texts.warning, var: 'lblCooling', x: 104, height: 28 }),
      ]),
      goldButton({ var: 'btnAbsorb', label: '吞并战', width: 176, x: 16, y: 240, visible: false }),
      label({ ...texts.outlined, ...centered, var: 'lblAbsorbTime', x: 16, y: 324, width: 176, height: 28 }),
      smallButton({ var: 'btnBuff', label: '行会Buff', width: 152, right: 16, y: 112 }),
    ]),
    box({ centerX: 0, width: 672, height: 112, bottom: 240 }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
      label({ ...texts.text, text: '行会等级:', x: 24, y: 16 }),
      label({ ...texts.value, var: 'lblLevel', x: 132, y: 16 }),
      label({ ...texts.text, var: 'lblMembers', x: 352, y: 16 }),
      label({ ...texts.text, var: 'lblMoney', x: 24, y: 64 }),
    ]),
    box({ centerX: 0, width: 672, height: 216, bottom: 16 }, [
      picture('common/img_yangpizhi.png', { ...fill }),
      label({ ...texts.ink, text: '行会公告', x: 32, y: 32 }),
      panel({ vScrollBarSkin: '', x: 32, y: 92, width: 608, height: 108 }, [
        label({ ...texts.ink, var: 'lblNotice', wordWrap: true, width: 608 }),
      ]),
      smallButton({ var: 'btnEdit', label: '编辑', right: 16, y: 12, visible: false }),
    ]),
  ]),

  GuildMemberListView: view({ ...pages.singleSize, ...fill }, [
    box({ centerX: 0, width: 656, height: 36, top: 12 }, [
      label({ ...texts.small, text: '玩家', x: 24 }),
      label({ ...texts.small, ...centered, text: '等级', x: 232, width: 72 }),
      label({ ...texts.small, ...centered, text: '职位', x: 304, width: 104 }),
      label({ ...texts.small, ...centered, text: '贡献', x: 408, width: 112 }),
      label({ ...texts.small, ...centered, text: '状态', x: 520, width: 128 }),
    ]),
    framedList({
      var: 'lstMembers',
      cell: 'GuildMemberCellView',
      on: ['select', 'cellClick'],
      selectEnable: true,
      left: 24,
      right: 24,
      top: 48,
      bottom: 116,
    }),
    secondaryButton({ var: 'btnApplicants', label: '申请列表', ...button, centerX: 132, bottom: 20 }),
    secondaryButton({ var: 'btnQuit', label: '退出行会', ...button, centerX: -132, bottom: 20 }),
  ]),

  GuildMemberCellView: view(memberRow, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    picture('common/img_xuanzhong.png', { var: 'imgSelect', ...fill, visible: false }),
    label({
      ...texts.text,
      var: 'lblName',
      valign: 'middle',
      overflow: 'ellipsis',
      x: 24,
      width: 208,
      height: 88,
    }),
    label({ ...texts.text, ...centered, var: 'lblLevel', x: 232, width: 72, height: 88 }),
    label({ ...texts.text, ...centered, var: 'lblPosition', x: 304, width: 104, height: 88 }),
    label({ ...texts.text, ...centered, var: 'lblContribution', x: 408, width: 112, height: 88 }),
    label({
      ...texts.text,
      ...centered,
      var: 'lblStatus',
      overflow: 'shrink',
      x: 520,
      width: 128,
      height: 88,
    }),
  ]),

  GuildTrailBossView: soloBossPage([
    label({ ...texts.small, ...centered, text: '每日0点重置挑战次数', y: 856, width: 720, height: 32 }),
  ]),

  GuildFightChairlMandlg: dialog({ width: 720, height: 640 }, [
    popPanel({ width: 720, title: '挑战会长', close: false }),
    ...rivalParts('Own', 64),
    ...rivalParts('Chairman', 416),
    image({ var: 'imgVersus', skin: 'guild/img_vs.png', width: 128, height: 128, x: 296, y: 216 }),
    ani({ var: 'aniBegin', skin: 'ani.d/kuangbao.json', ...clip }),
    ani({ var: 'aniClash', skin: 'ani.d/shuaxin.json', ...clip }),
    ani({ var: 'aniEnd', skin: 'ani.d/sixiang/qiehuan.json', ...clip }),
  ]),

  GuildFightSuccessDlg: dialog({ width: 560, height: 360 }, [
    popPanel({ width: 560, title: '挑战成功' }),
    html({ var: 'txtResult', centerX: 0, y: 152, width: 350, height: 160 }),
  ]),
};

/** One of the two who fight. */
function rivalParts(name: string, x: number) {
  // 'Own' gives `imgOwn`, `lblOwnName` and `lblOwnCombat`. The columns at 64 and 416 mirror each
  // other in the 720 of the dialog. The versus sign spans 296 to 424 and so overlaps both by 8,
  // which is why it comes after them.
  return [
    picture('common/img_neikuang.png', { x, y: 152, width: 240, height: 336 }),
    image({ var: `img${name}`, x: x + 32, y: 176, width: 176, height: 176 }),
    label({
      ...texts.heading,
      ...centered,
      var: `lbl${name}Name`,
      overflow: 'shrink',
      x,
      y: 368,
      width: 240,
      height: 40,
    }),
    label({ ...texts.small, ...centered, text: '战力', x, y: 408, width: 240, height: 28 }),
    label({
      ...texts.value,
      ...centered,
      color: colors.brightGold,
      var: `lbl${name}Combat`,
      x,
      y: 436,
      width: 240,
      height: 32,
    }),
  ];
}
