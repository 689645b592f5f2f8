/*
 * Describes the guild's building screens as data: a page with four buildings, the upgrade dialog,
 * and the dialogs and list cells of hall, shop, skills and treasury. Each key of the exported
 * object names a view, and its value is a tree of helper calls with mostly fixed positions. Lists
 * and embeds refer to other views by that name as a string, which is how `GuildCoinCellView`
 * serves both the shop and the skills. Recurring parts come from three functions at the end, which
 * return arrays to spread among a parent's children. Labels without a `text` get their content
 * through their `var`.
 */
import { box, button, dialog, embed, image, input, label, list, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  goldButton,
  iconButton,
  pages,
  picture,
  popPanel,
  primaryButton,
  progress,
  secondaryButton,
  smallButton,
  tabBar,
  texts,
} from '../../base/theme';

/**
 * Besides the dialog itself, the panel, `lblMax` and `lblTip` take this width, so the centred
 * texts stay in the middle if it changes. `boxDetails` does not: its 520 plus 40 on either side is
 * written out to make 600. Its height hangs on this one through `top` and `bottom`: 350 - 148 -
 * 112 leaves 90, as high as `imgGround` behind it. Inside, `boxRows` is 488 wide, which is the
 * width of a `GuildPropCellView`.
 */
const upgrade = { width: 600, height: 350 } as const;
/**
 * The width holds two donation columns of 280: 32 + 280 + 16 + 280 + 32 = 640. The level bar above
 * them spans the same 576, from 32 to 608. The columns end at y 576 and the button for the records
 * starts at 592, so a taller column has to push that button down and this height up.
 */
const hall = { width: 640, height: 696 } as const;
/**
 * 16 narrower than the list of 600 that shows it; the other framed lists here leave the same 16
 * beside their cells, as with 624 in 640. Within the row, `boxPrice` and `lblLocked` both start at
 * x 116, and `lblLimit` and `viewFullPrice` both at x 284, at nearly the same height. The two of a
 * pair cover each other when both are visible, so whoever fills the row has to choose.
 */
const goodsRow = { width: 584, height: 112 } as const;
/**
 * Four cells fill the list of skills exactly: 4 * 136 + 3 * 8 = 568. A change of the width or of
 * `spaceX` therefore leaves a cell cut off at the edge unless the list changes too. The list takes
 * its height from here. The square frame uses the upper 136, the icon sits 16 inside it, and the
 * name runs from y 140 to 172, just within the 176.
 */
const skillCell = { width: 136, height: 176 } as const;
/**
 * Two boxes stand side by side: 2 * 296 + 8 = 600, and the list adds 16 for a width of 616.
 * `imgTaken` lies where `btnTake` is and starts hidden, so the code that fills the cell swaps one
 * for the other. The title repeats the width of 296 as a number and must follow a change made
 * here.
 */
const treasuryBox = { width: 296, height: 264 } as const;

/**
 * Options are spread first and single values follow, since the later value wins: `fontSize: 24`
 * after `texts.value` takes effect, before it the style could undo it. Renaming a key means
 * renaming the strings in `cell` and `embed` and the class listed in `views.ts`. Parts that start
 * with `visible: false` wait for code to show them. In the treasury this must agree with
 * `selectedIndex: 0`: the first tab has `boxChest` and `boxHelp`, while `boxBoxes` starts at the
 * same y 272 and would cover them.
 */
export default {
  GuildFunctionsView: view({ ...pages.singleSize, ...fill }, [
    ...building('Hall', '议事大厅', 'guild/btn_dating.d.png', -168, 24),
    ...building('Shop', '行会商店', 'guild/btn_shangdian.d.png', 168, 24),
    ...building('Skills', '技能大厅', 'guild/btn_jineng.d.png', -168, 472),
    ...building('Treasury', '行会宝库', 'guild/btn_baoku.d.png', 168, 472),
  ]),

  GuildUpgradeDlg: dialog(upgrade, [
    popPanel({ width: upgrade.width, title: '建筑升级' }),
    label({ ...texts.heading, var: 'lblLevel', x: 56, y: 104 }),
    label({ ...texts.value, fontSize: 24, var: 'lblNextLevel', x: 360, y: 104 }),
    label({
      ...texts.heading,
      ...centered,
      var: 'lblMax',
      text: '已达到最高等级',
      y: 168,
      width: upgrade.width,
      height: 40,
    }),
    picture('common/img_heidi.png', { var: 'imgGround', x: 40, y: 140, width: 520, height: 90, alpha: 0.4 }),
    box({ var: 'boxDetails', x: 40, y: 148, width: 520, top: 148, bottom: 112 }, [
      box({ var: 'boxRows', x: 16, y: 0, width: 488 }),
      label({ ...texts.small, text: '行会资金', x: 16, bottom: 16 }),
      progress({ var: 'barMoney', x: 112, width: 384, height: 28, bottom: 14 }),
      label({ ...texts.outlined, ...centered, var: 'lblMoney', x: 112, width: 384, height: 28, bottom: 14 }),
    ]),
    primaryButton({ var: 'btnLevelUp', label: '升级', centerX: 0, bottom: 24 }),
    label({
      ...texts.small,
      ...centered,
      var: 'lblTip',
      text: '会长与副会长可升级建筑',
      width: upgrade.width,
      height: 72,
      bottom: 24,
      visible: false,
    }),
  ]),

  GuildPropCellView: view({ width: 488, height: 36 }, [
    label({ ...texts.text, var: 'lblLeft', valign: 'middle', overflow: 'shrink', width: 300, height: 36 }),
    label({ ...texts.heading, var: 'lblArrow', text: '→', valign: 'middle', x: 312, height: 36 }),
    label({ ...texts.value, var: 'lblRight', valign: 'middle', x: 352, width: 136, height: 36 }),
  ]),

  GuildHallDlg: dialog(hall, [
    popPanel({ width: hall.width, title: '议事大厅' }),
    box({ x: 32, y: 104, width: 576, height: 96 }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
      label({ ...texts.heading, text: '大厅等级', x: 24, y: 14 }),
      label({ ...texts.value, fontSize: 24, var: 'lblLevel', x: 140, y: 14 }),
      label({ ...texts.text, var: 'lblBuff', x: 24, y: 54 }),
      smallButton({ var: 'btnLevelUp', label: '升级', right: 16, y: 12 }),
    ]),
    ...donation('Coins', '金币捐献', 32),
    ...donation('Ingots', '元宝捐献', 328),
    secondaryButton({ var: 'btnLog', label: '捐献记录', centerX: 0, y: 592 }),
  ]),

  GuildDonateRecordDlg: dialog({ width: 688, height: 800 }, [
    popPanel({ width: 688, title: '捐献记录' }),
    framedList({
      var: 'lstRecords',
      cell: 'GuildRecordCellView',
      empty: '暂无捐献记录',
      x: 24,
      y: 104,
      width: 640,
      height: 664,
    }),
  ]),

  GuildRecordCellView: view({ width: 624, height: 72 }, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    label({ ...texts.text, var: 'lblName', overflow: 'ellipsis', x: 16, y: 10, width: 232 }),
    label({ ...texts.small, var: 'lblLevel', x: 16, y: 42 }),
    label({ ...texts.small, var: 'lblPosition', x: 88, y: 42 }),
    label({ ...texts.small, text: '捐献', x: 264, y: 26 }),
    image({ var: 'imgItem', x: 320, y: 16, width: 40, height: 40 }),
    label({ ...texts.value, var: 'lblCount', valign: 'middle', x: 368, width: 112, height: 72 }),
    label({ ...texts.small, var: 'lblTime', align: 'right', right: 16, y: 26, width: 120 }),
  ]),

  GuildCoinCellView: view({ width: 264, height: 72 }, [
    picture('common/img_heidi.png', { x: 0, y: 12, width: 224, height: 48, alpha: 0.6 }),
    image({ skin: 'item.d/900004.png', x: 6, y: 14, width: 44, height: 44 }),
    label({
      ...texts.value,
      var: 'lblCoins',
      valign: 'middle',
      overflow: 'shrink',
      x: 60,
      width: 128,
      height: 72,
    }),
    iconButton('common/btn_jia.png', { var: 'btnAdd', x: 192 }),
  ]),

  GuildAddDlg: dialog({ width: 480, height: 320 }, [
    popPanel({ width: 480, title: '获取贡献' }),
    list({
      var: 'lstWays',
      cell: 'GuildAddCellView',
      on: 'select',
      selectEnable: true,
      vScrollBarSkin: '',
      spaceY: 8,
      x: 40,
      y: 112,
      width: 400,
      height: 176,
    }),
  ]),

  GuildAddCellView: view({ width: 400, height: 96 }, [
    picture('common/img_neikuang.png', { ...fill }),
    image({ var: 'imgWay', x: 24, y: 8, width: 80, height: 80 }),
    label({ ...texts.heading, valign: 'middle', text: '行会捐献', x: 128, height: 96 }),
  ]),

  // ---------------------------------------------------------------- shop

  GuildShopDlg: dialog({ width: 656, height: 1040 }, [
    popPanel({ width: 656, title: '行会商店' }),
    embed('GuildCoinCellView', { x: 32, y: 100 }),
    ...levelHead('商店等级', 320),
    framedList({
      var: 'lstGoods',
      cell: 'GuildShopCellView',
      on: ['render', 'cellChildClick'],
      empty: '暂无商品',
      x: 28,
      y: 184,
      width: 600,
      height: 824,
    }),
  ]),

  GuildShopCellView: view(goodsRow, [
    picture('common/img_neikuang.png', { ...fill }),
    embed('ItemIcon', { var: 'viewItem', x: 12, y: 12 }),
    label({ ...texts.text, var: 'lblName', overflow: 'ellipsis', x: 116, y: 14, width: 300 }),
    label({ ...texts.small, var: 'lblLimit', x: 284, y: 66 }),
    box({ var: 'boxPrice', x: 116, y: 56, width: 160, height: 40 }, [
      image({ skin: 'item.d/900004.png', width: 36, height: 36 }),
      label({ ...texts.text, var: 'lblPrice', valign: 'middle', x: 44, height: 36 }),
    ]),
    embed('ListPrice', { var: 'viewFullPrice', x: 284, y: 60 }),
    label({ ...texts.warning, var: 'lblLocked', x: 116, y: 62 }),
    smallButton({ var: 'btnBuy', label: '购买', right: 16, centerY: 0 }),
  ]),

  GuildShopBuyDlg: dialog({ width: 560, height: 528 }, [
    popPanel({ width: 560, title: '购买' }),
    embed('ItemIcon', { var: 'viewItem', x: 48, y: 112 }),
    label({ ...texts.heading, var: 'lblName', overflow: 'ellipsis', x: 160, y: 116, width: 360 }),
    label({ ...texts.small, text: '单价', x: 160, y: 162 }),
    image({ skin: 'item.d/900004.png', x: 212, y: 156, width: 36, height: 36 }),
    label({ ...texts.text, var: 'lblPrice', x: 256, y: 162 }),
    iconButton('common/btn_jian.png', { var: 'btnLess', x: 96, y: 232 }),
    picture('common/img_shuru.png', { x: 184, y: 232, width: 192 }),
    input({
      var: 'iptCount',
      ...texts.heading,
      ...centered,
      on: 'change',
      restrict: '0-9',
      maxChars: 4,
      x: 192,
      y: 232,
      width: 176,
      height: 72,
    }),
    iconButton('common/btn_jia.png', { var: 'btnMore', x: 392, y: 232 }),
    label({ ...texts.small, text: '总价', x: 184, y: 336 }),
    image({ skin: 'item.d/900004.png', x: 236, y: 330, width: 36, height: 36 }),
    label({ ...texts.text, var: 'lblTotal', x: 280, y: 336 }),
    goldButton({ var: 'btnBuy', label: '购买', centerX: 0, y: 400 }),
  ]),

  // ---------------------------------------------------------------- skills

  GuildSkillDlg: dialog({ width: 672, height: 904 }, [
    popPanel({ width: 672, title: '行会技能' }),
    embed('GuildCoinCellView', { x: 32, y: 100 }),
    ...levelHead('技能大厅', 336),
    list({
      var: 'lstSkills',
      cell: 'GuildSkillCellView',
      on: 'select',
      selectEnable: true,
      hScrollBarSkin: '',
      spaceX: 8,
      x: 52,
      y: 192,
      width: 568,
      height: skillCell.height,
    }),
    iconButton('common/btn_zuo.png', { var: 'btnLeft', x: 16, y: 440 }),
    iconButton('common/btn_you.png', { var: 'btnRight', x: 584, y: 440 }),
    picture('common/img_neikuang.png', { x: 96, y: 392, width: 480, height: 336 }),
    image({ var: 'imgSkill', centerX: 0, y: 408, width: 112, height: 112 }),
    label({ ...texts.heading, ...centered, var: 'lblDesc', x: 96, y: 528, width: 480, height: 36 }),
    label({
      ...texts.text,
      ...centered,
      var: 'lblNow',
      overflow: 'shrink',
      x: 104,
      y: 576,
      width: 216,
      height: 32,
    }),
    label({ ...texts.heading, var: 'lblArrow', text: '→', x: 324, y: 578 }),
    label({
      ...texts.value,
      ...centered,
      var: 'lblNext',
      overflow: 'shrink',
      x: 352,
      y: 576,
      width: 216,
      height: 32,
    }),
    label({ ...texts.heading, ...centered, var: 'lblTop', x: 96, y: 552, width: 480, height: 36 }),
    label({ ...texts.small, ...centered, var: 'lblMax', x: 96, y: 624, width: 480, height: 28 }),
    image({
      var: 'imgCoin',
      skin: 'item.d/900004.png',
      on: 'click',
      x: 232,
      y: 656,
      width: 72,
      height: 72,
    }),
    label({ ...texts.text, var: 'lblCost', valign: 'middle', x: 312, y: 656, height: 72 }),
    primaryButton({ var: 'btnLearn', label: '学习', centerX: 0, y: 768 }),
  ]),

  GuildSkillCellView: view(skillCell, [
    image({ var: 'imgFrame', skin: 'guild/img_jinengkuang.png', width: 136, height: 136 }),
    image({ var: 'imgIcon', x: 16, y: 16, width: 104, height: 104 }),
    label({ ...texts.outlined, var: 'lblLevel', align: 'right', x: 16, y: 96, width: 104 }),
    label({ ...texts.small, ...centered, var: 'lblName', y: 140, width: 136, height: 32 }),
  ]),

  // ---------------------------------------------------------------- treasury

  GuildTreasuryDlg: dialog({ width: 672, height: 1040 }, [
    popPanel({ width: 672, title: '行会宝库', help: true }),
    ...levelHead('宝库等级', 32),
    tabBar({ var: 'tabPages', labels: '每日宝箱,首领宝箱,充值宝箱', selectedIndex: 0, x: 86, y: 184 }),
    box({ var: 'boxChest', x: 32, y: 272, width: 608, height: 512 }, [
      picture('common/img_neikuang.png', { ...fill }),
      image({ var: 'imgChest', on: 'click', centerX: 0, y: 40, width: 224, height: 224 }),
      image({ var: 'imgChestName', centerX: 0, y: 272, width: 240, height: 40 }),
      picture('common/bar_jindu.png', { x: 164, y: 336, width: 280, height: 28 }),
      picture('common/bar_jindu$bar.png', { var: 'imgKeys', x: 164, y: 336, width: 280, height: 28 }),
      label({ ...texts.outlined, ...centered, var: 'lblKeys', x: 164, y: 336, width: 280, height: 28 }),
      label({ ...texts.small, text: '钥匙', x: 104, y: 340 }),
      goldButton({ var: 'btnOpen', label: '开启', centerX: 0, y: 400 }),
    ]),
    box({ var: 'boxHelp', x: 32, y: 800, width: 608, height: 200 }, [
      picture('common/img_yangpizhi.png', { ...fill }),
      label({
        ...texts.ink,
        text: '领取首领宝箱与充值宝箱可获得钥匙，集齐钥匙即可开启每日宝箱。\n提升宝库等级，宝箱奖励更加丰厚。',
        wordWrap: true,
        leading: 8,
        x: 32,
        y: 32,
        width: 544,
        height: 144,
      }),
    ]),
    box({ var: 'boxBoxes', x: 20, y: 272, width: 632, height: 744, visible: false }, [
      framedList({
        var: 'lstBoxes',
        cell: 'GuildTreasuryCellView',
        on: 'cellChildClick',
        empty: '暂无宝箱',
        repeatX: 2,
        spaceX: 8,
        x: 8,
        y: 0,
        width: 616,
        height: 640,
      }),
      goldButton({ var: 'btnTakeAll', label: '一键领取', centerX: 0, y: 656 }),
    ]),
  ]),

  GuildTreasuryCellView: view(treasuryBox, [
    picture('common/img_neikuang.png', { ...fill }),
    label({ ...texts.heading, ...centered, var: 'lblTitle', y: 8, width: 296, height: 36 }),
    image({ var: 'imgBox', on: 'click', x: 16, y: 56, width: 96, height: 96 }),
    label({ ...texts.value, var: 'lblKeys', x: 128, y: 56 }),
    label({ ...texts.text, var: 'lblName', overflow: 'ellipsis', x: 128, y: 88, width: 156 }),
    label({ ...texts.small, var: 'lblTime', x: 128, y: 124 }),
    smallButton({ var: 'btnTake', label: '领取', centerX: 0, y: 176 }),
    box({ var: 'imgTaken', centerX: 0, y: 192, width: 136, height: 40, visible: false }, [
      label({ ...texts.small, ...centered, ...fill, color: colors.jade, text: '已领取' }),
    ]),
  ]),
};

/** A house to tap, with its level below it. */
function building(name: string, title: string, skin: string, centerX: number, top: number) {
  // The box carries the position, so its children keep their own coordinates from 0. `name` builds
  // the vars: 'Hall' gives `btnHall` and `lblHallLevel`, and the class of the view depends on
  // both. Only the button has a click event, not the panel around it. Offsets of 168 to either
  // side with a width of 312 leave 24 between the columns, and a top of 24 plus 424 leaves the
  // same 24 before the second row at 472.
  return [
    box({ centerX, top, width: 312, height: 424, mouseThrough: true }, [
      picture('common/img_neikuang.png', { ...fill }),
      button({ var: `btn${name}`, skin, on: 'click', x: 36, y: 48, width: 240, height: 240 }),
      label({ ...texts.title, ...centered, text: title, y: 320, width: 312, height: 48 }),
      label({ ...texts.value, ...centered, var: `lbl${name}Level`, y: 372, width: 312, height: 32 }),
    ]),
  ];
}

/** Level and way up of a building. */
function levelHead(title: string, x: number) {
  // The vars are fixed, unlike those of the other two functions, so a dialog can hold this head
  // only once and must not name another part `lblLevel` or `btnLevelUp`. The title has 96 before
  // the level begins, and the level 72 before the button: an `x` of 320 puts them at 320, 416 and
  // 488. The y of 100 and height of 72 match the embedded coin cell, which ends at 296 and so
  // stays clear of an `x` of 320 or 336.
  return [
    label({ ...texts.text, valign: 'middle', text: title, x, y: 100, height: 72 }),
    label({ ...texts.value, valign: 'middle', var: 'lblLevel', x: x + 96, y: 100, height: 72 }),
    smallButton({ var: 'btnLevelUp', label: '升级', x: x + 168, y: 100 }),
  ];
}

/**
 * One column of the hall for one kind of donation: what it costs, what it gains, how many are left
 * and the button. `name` becomes part of each var, so 'Coins' yields `imgCoins`, `lblCoins`,
 * `lblCoinsGain`, `lblCoinsLeft` and `btnCoins`. Two columns can share the dialog because their
 * names differ.
 */
function donation(name: string, title: string, x: number) {
  // No box surrounds these parts; they become direct children of the dialog, which is why each
  // adds `x` itself and counts y from the top of the dialog. With `x` 328 the icon lands at 392,
  // the amount at 456 and the button at 368, centred as 40 + 200 + 40 = 280. The picture comes
  // first so that the rest is drawn over it.
  return [
    picture('common/img_neikuang.png', { x, y: 216, width: 280, height: 360 }),
    label({ ...texts.heading, ...centered, text: title, x, y: 224, width: 280, height: 40 }),
    image({ var: `img${name}`, x: x + 64, y: 272, width: 56, height: 56 }),
    label({ ...texts.heading, var: `lbl${name}`, valign: 'middle', x: x + 128, y: 272, height: 56 }),
    label({
      ...texts.value,
      ...centered,
      var: `lbl${name}Gain`,
      leading: 8,
      wordWrap: true,
      x,
      y: 344,
      width: 280,
      height: 72,
    }),
    label({ ...texts.text, ...centered, var: `lbl${name}Left`, x, y: 432, width: 280, height: 32 }),
    goldButton({ var: `btn${name}`, label: '捐献', width: 200, x: x + 40, y: 480 }),
  ];
}
