/*
 * Describes how the arena's views, cells and dialogs are built, as plain data made with the layout
 * helpers. Each key carries the name of the class it belongs to, and each var the name of a field
 * that class declares. Lists and embeds refer to other entries by name, so AwardCellView serves
 * both the reward list and the player's own row. Later children lie over earlier ones, which
 * several entries use to stack pictures in one place.
 */
import { ani, box, dialog, embed, image, label, panel, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  iconButton,
  pages,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  smallButton,
  texts,
} from '../../base/theme';
import { duellist } from '../../hud/battle/duellist';

/**
 * Size of a ladder cell. ArenaView reads the cell's width to align it and its height to decide
 * whether it is in sight, so a change here moves the column as well. The texts take their width
 * from it and the figure stands at half of it, x 100. The button ends at 236 + 72 = 308, just
 * inside the 312.
 */
const cell = { width: 200, height: 312 } as const;
/**
 * The list is 576 wide at x 32, which leaves 32 on the right too. It ends at 152 + 624 = 776; the
 * player's own row starts at 820 and ends at 924, within the 960.
 */
const award = { width: 640, height: 960 } as const;
/**
 * Must fit the list's 576 as well as the dialog, where the own row runs from 40 to 600. The rank
 * takes 8 to 144, and the four icons follow at 56 + 100 * place, that is 156, 256, 356 and 456.
 * Their names view1 to view4 are formed from the same numbers, and AwardCellView fills them in
 * that order.
 */
const awardRow = { width: 560, height: 104 } as const;
/**
 * The reward list runs from 32 to 568, with equal margins. It ends at 312 + 120 = 432, so the
 * closing timer at 456 and the button at 512 stay clear of it.
 */
const win = { width: 600, height: 640 } as const;
/**
 * The button is fixed to the right edge and begins at 656 - 12 - 132 = 512, while the second
 * reward begins at 384. A narrower row would push the button into the rewards. The label for a
 * taken reward occupies the same stretch, as it replaces the button.
 */
const task = { width: 656, height: 104 } as const;

/**
 * Renaming a var means renaming the field and its handler too: btnAward belongs to
 * onBtnAwardClick, and lstTask with cellChildClick to onLstTaskCellChildClick. In WildFightView
 * the faint ring lies under imgCircular at the same spot, so the part the sweep hides still shows
 * at 0.15. The closed box, its animation and the open box also share one spot, and showBox
 * switches between them. In ActorCellView the medal and the plain number overlap in the same way,
 * and showEntry shows one of them.
 */
export default {
  ArenaView: view({ ...pages.singleSize, ...fill, resources: ['arena'] }, [
    panel({ var: 'boxLst', left: 16, right: 16, top: 8, bottom: 112, vScrollBarSkin: '' }, []),
    box({ centerX: 0, bottom: 16, width: 688, height: 84 }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.6 }),
      label({ ...texts.text, text: '挑战次数', x: 16, y: 28 }),
      label({ var: 'labNum', ...texts.value, x: 120, y: 28, width: 72 }),
      smallButton({ var: 'btnAdd', label: '购买', x: 192, y: 6, width: 112, height: 72 }),
      secondaryButton({ var: 'btnRefresh', label: '刷新对手', x: 320, y: 4, width: 144, height: 76 }),
      secondaryButton({ var: 'btnAward', label: '排行奖励', x: 472, y: 4, width: 144, height: 76 }),
      iconButton('common/btn_bangzhu.png', { var: 'btnHelp', x: 616, y: 6 }),
    ]),
  ]),

  /** The figure stands on its pedestal, 190 points below the top. */
  ActorCellView: view(cell, [
    label({ var: 'labTitle', ...texts.outlined, ...centered, width: cell.width, height: 48 }),
    embed('AvatarView', { var: 'boxAvatar', x: cell.width / 2, y: 196, mouseEnabled: false }),
    image({ var: 'imgRank', x: 4, y: 44, width: 56, height: 56 }),
    picture('common/img_heidi.png', { var: 'imgOtherRank', x: 8, y: 56, width: 48, height: 32 }),
    label({ var: 'lblRank', ...texts.value, ...centered, x: 8, y: 56, width: 48, height: 32 }),
    // The pedestals are as bright as the number.
    picture('common/img_heidi.png', { centerX: 0, y: 204, width: 112, height: 28, mouseEnabled: false }),
    label({
      var: 'viewCombat',
      ...texts.outlined,
      ...centered,
      color: colors.gold,
      y: 204,
      width: cell.width,
      height: 28,
    }),
    smallButton({ var: 'btn', label: '挑战', centerX: 0, y: 236, width: 120, height: 72 }),
  ]),

  WildFightView: view({ ...pages.singleSize, ...fill, resources: ['wildfight'] }, [
    box({ centerX: 0, top: 16, width: 656, height: 320 }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
      ani({ var: 'aniEffect', x: 40, y: 28, width: 228, height: 228, mouseEnabled: false }),
      image({ skin: 'wildfight/img_pkbaise.png', x: 40, y: 28, width: 228, height: 228, alpha: 0.15 }),
      image({ var: 'imgCircular', x: 40, y: 28, width: 228, height: 228 }),
      label({ var: 'fcPK', ...texts.title, ...centered, x: 40, y: 112, width: 228, height: 60 }),
      image({ var: 'imgClosed', skin: 'wildfight/img_baoxiang.png', x: 392, y: 40, width: 160, height: 160 }),
      ani({ var: 'aniBox', on: 'click', x: 392, y: 40, width: 160, height: 160 }),
      image({
        var: 'imgBox',
        on: 'click',
        skin: 'wildfight/img_baoxiangkai.png',
        x: 392,
        y: 40,
        width: 160,
        height: 160,
        visible: false,
      }),
      label({
        var: 'lblHelp',
        ...texts.value,
        ...centered,
        text: 'PK值达到%d可获得奖励',
        x: 304,
        y: 212,
        width: 336,
        height: 32,
      }),
      label({ ...texts.small, ...centered, text: 'PK值每天5点清0', x: 304, y: 248, width: 336, height: 28 }),
      iconButton('common/btn_bangzhu.png', { var: 'btnHelp', x: 576, y: 4 }),
    ]),
    framedList({
      var: 'lstTask',
      cell: 'WildFightCellView',
      on: 'cellChildClick',
      left: 24,
      right: 24,
      top: 352,
      bottom: 24,
    }),
  ]),

  WildFightCellView: view(task, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    label({ ...texts.text, text: '野外击杀人数:', x: 16, y: 36 }),
    label({ var: 'lblCount', ...texts.value, x: 176, y: 36, width: 96 }),
    embed('ItemIconView', { var: 'viewReward1', x: 280, y: 4 }),
    embed('ItemIconView', { var: 'viewReward2', x: 384, y: 4 }),
    smallButton({ var: 'btnGet', label: '领取', right: 12, y: 16, width: 132 }),
    label({
      var: 'imgGet',
      ...texts.small,
      ...centered,
      color: colors.jade,
      text: '已领取',
      right: 12,
      y: 32,
      width: 132,
      height: 40,
    }),
  ]),

  ArenaAwardDlg: dialog(award, [
    popPanel({ width: award.width, title: '排行奖励' }),
    label({ ...texts.text, text: '距离结算', x: 196, y: 108 }),
    label({ var: 'labTime', ...texts.value, text: '00:00:00', x: 304, y: 108, width: 160 }),
    framedList({ var: 'lstAward', cell: 'AwardCellView', x: 32, y: 152, width: 576, height: 624 }),
    label({ ...texts.small, text: '我的排名奖励', x: 40, y: 788 }),
    embed('AwardCellView', { var: 'viewMySelf', x: 40, y: 820 }),
  ]),
  AwardCellView: view(awardRow, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    label({ var: 'labRank', ...texts.heading, ...centered, x: 8, width: 136, height: awardRow.height }),
    [1, 2, 3, 4].map((place) => embed('ItemIconView', { var: `view${place}`, x: 56 + 100 * place, y: 4 })),
  ]),

  ArenaFightDlg: dialog({}, [
    box({ centerX: 0, top: 152, width: 552, height: 84 }, [
      duellist('boxMyself', 'fcCombat', false),
      duellist('boxEnemy', 'fcCombat', true),
    ]),
  ]),

  ArenaWinDlg: dialog(win, [
    popPanel({ width: win.width, title: '挑战胜利' }),
    picture('common/img_frame.png', { x: 64, y: 112, width: 112, height: 112 }),
    image({ var: 'imgHead', x: 70, y: 118, width: 100, height: 100 }),
    label({ var: 'labName', ...texts.heading, x: 200, y: 128, width: 320 }),
    label({ var: 'labLv', ...texts.text, x: 200, y: 176 }),
    label({ ...texts.text, text: '排名', x: 160, y: 256 }),
    label({ var: 'lblOldRank', ...texts.text, align: 'right', x: 220, y: 256, width: 72 }),
    label({ ...texts.value, text: '→', x: 308, y: 256 }),
    label({ var: 'lblRank', ...texts.value, x: 348, y: 256, width: 96 }),
    framedList({
      var: 'lstAward',
      cell: 'ItemIconView',
      repeatX: 5,
      spaceX: 8,
      x: 32,
      y: 312,
      width: 536,
      height: 120,
    }),
    label({ var: 'lblTimer', ...texts.small, ...centered, y: 456, width: win.width, height: 32 }),
    primaryButton({ var: 'btnSure', label: '确定', centerX: 0, y: 512, width: 200 }),
  ]),
};
