/*
 * Describes the looks of the fight panels and of their smaller parts as one object, keyed by view
 * name. Helpers at the top return pieces that several entries need, and the entries set them among
 * their own boxes. The link to the classes is by name: a `var` here is a declared field there, as
 * viewProgress and lblTimer are in ResourceFightDlg, and the click on btnPower belongs to its
 * onBtnPowerClick. A name changed on one side must therefore change on the other.
 */
import type { Label } from '#engine';
import {
  ani,
  box,
  button,
  dialog,
  embed,
  hbox,
  html,
  image,
  label,
  list,
  type Parts,
  type Props,
  part,
  view,
} from '../../base/layout';
import {
  centered,
  colors,
  fill,
  outlined,
  picture,
  popPanel,
  primaryButton,
  smallButton,
  texts,
} from '../../base/theme';
import { duellist } from '../battle/duellist';
import { ground } from '../ground';

// The panels lie between home screen and map. They have the strip below the target bar, a column at the right edge
// and the room over the thumb; the edges of the screen belong to the home screen.

/** Below the target bar. */
const strip = { centerX: 0, top: 248, height: 40 };

/**
 * A label named by the caller, inside a box of its own. `place` is spread last so that it wins
 * over strip: PersonalBossFightDlg moves the box from top 248 to 160, and ResourceFightDlg sets
 * centerX to null because it places the box by its right edge. `place` may also name the box, as
 * boxTimer does, so that a class can hide background and label together.
 */
const clock = (name: string, place: Props = {}): Parts => [
  box({ ...strip, width: 264, ...place }, [
    ground(),
    label({ ...texts.text, ...centered, ...outlined, var: name, ...fill }),
  ]),
];

/**
 * Cell of the rank lists in damageRank and GuildFightDlg. Its four names are the fields of
 * RankRow, which showRankRow fills. imgRank and lblRank share the first 32 pixels because only one
 * of them is visible at a time: the picture for places 1 to 3, the number from 4 on. The name runs
 * from 36 to 140 and the value from there to 248, the full width of the list. A long name is cut
 * with an ellipsis, while a long value shrinks, so that none of its digits are dropped.
 */
const rankRow = {
  width: 248,
  height: 40,
  parts: [
    image({ var: 'imgRank', x: 0, y: 4, width: 32, height: 32 }),
    label({ ...texts.small, ...centered, var: 'lblRank', fontSize: 18, width: 32, height: 40 }),
    label({
      ...texts.small,
      var: 'lblName',
      fontSize: 18,
      color: colors.text,
      valign: 'middle',
      overflow: 'ellipsis',
      x: 36,
      width: 104,
      height: 40,
    }),
    label({
      ...texts.small,
      var: 'lblValue',
      fontSize: 18,
      color: colors.jade,
      align: 'right',
      valign: 'middle',
      overflow: 'shrink',
      x: 140,
      width: 108,
      height: 40,
    }),
  ],
};

/**
 * A caption and the player's own value, for the foot of a rank list. `caption` is spread last and
 * carries either a fixed text, as in damageRank, or a `var`, as in GuildFightDlg, where the class
 * has to supply the words. The value reads 0 until a class sets it. Two of these lines stand 28
 * apart, which is their height, so a change of height means new `y` values at the callers.
 */
const ownLine = (caption: Props<Label>, name: string, y: number): Parts => [
  label({ ...texts.small, valign: 'middle', x: 12, y, width: 140, height: 28, ...caption }),
  label({
    ...texts.small,
    var: name,
    text: '0',
    color: colors.brightGold,
    align: 'right',
    valign: 'middle',
    x: 140,
    y,
    width: 112,
    height: 28,
  }),
];

/**
 * The panel shared by both boss fights that rank damage. `more` goes beside the ranking box and
 * not into it, so its positions are relative to the whole dialog, as with the notice of
 * GuildBigBossFightDlg. Inside the box the heights add up: title to 40, list to 276, own lines
 * from 280 to 336, which leaves 4 of the 340. A taller list needs the own lines moved and the box
 * enlarged.
 */
const damageRank = (more: Parts = []) =>
  dialog({ resources: ['fightDlg'] }, [
    // Right below the bar of the boss, so that the fight beside the hero is seen.
    box({ right: 8, top: 104, width: 264, height: 340 }, [
      ground(),
      label({ ...texts.text, ...centered, text: '伤害排行', color: colors.gold, width: 264, height: 40 }),
      list({
        var: 'lstRank',
        cell: rankRow,
        on: 'render',
        empty: '尚无人伤到首领',
        vScrollBarSkin: '',
        x: 8,
        y: 40,
        width: 248,
        height: 236,
      }),
      ownLine({ text: '我的排名' }, 'lblMyRank', 280),
      ownLine({ text: '我的伤害' }, 'lblMyHurt', 308),
    ]),
    more,
  ]);

/**
 * Name and score of one guild, both measured from the edge given by `side`, so the right half
 * mirrors the left without numbers of its own. In the box of 560 the left name takes 8 to 144 and
 * its score 144 to 216; on the right the score begins at 344. The 128 between them hold the clock
 * of 112 with 8 free on each side, so wider scores would run into it.
 */
const guildScore = (name: string, score: string, side: 'left' | 'right'): Parts => [
  label({
    ...texts.small,
    ...centered,
    ...outlined,
    [side]: 8,
    var: name,
    color: colors.text,
    overflow: 'shrink',
    width: 136,
    height: 48,
  }),
  label({
    ...texts.heading,
    ...centered,
    var: score,
    [side]: 144,
    overflow: 'shrink',
    width: 72,
    height: 48,
  }),
];

/**
 * The size the circle effect is laid out in; waveIcon derives its scale from this width.
 */
const itemIcon = { width: 88, height: 88 };
/**
 * Anchor and position go together: the middle of the part is put at the middle of a square of this
 * size, for instance at 30, 30 for 60. Scaling then happens around the centre and does not shift
 * the part.
 */
const inTheMiddleOf = (size: number) => ({ anchorX: 0.5, anchorY: 0.5, x: size / 2, y: size / 2 });
/**
 * A square icon for one wave, with frame, portrait, circle effect and finish mark in this order,
 * so that the mark lies on top. The effect keeps its 88 pixels and its box is scaled instead: 60 /
 * 88 is about 0.68 for a monster, 72 / 88 about 0.82 for a boss. Dividing by the width serves both
 * directions because the item icon is square. The circle and the mark start hidden. The mark stays
 * at 40 whatever the size of the icon.
 */
const waveIcon = (size: number, portrait: Parts = []) =>
  view({ width: size, height: size }, [
    picture('common/img_frame.png', { width: size, height: size }),
    portrait,
    // Made for the icons of items.
    box(
      { ...inTheMiddleOf(size), ...itemIcon, scaleX: size / itemIcon.width, scaleY: size / itemIcon.width },
      [ani({ var: 'aniCircle', skin: 'ani.d/item_effect_5.json', ...itemIcon, visible: false })],
    ),
    image({
      var: 'imgFinish',
      skin: 'fight/img_wancheng.png',
      ...inTheMiddleOf(size),
      width: 40,
      height: 40,
      visible: false,
    }),
  ]);

/**
 * An icon of 48 and, after a gap of 8, its number; hence the 56. `x` moves both, but `y` only the
 * number: the gain counter passes 32 to make room for imgType2 above it, and its icon remains at
 * 16. The runtime gives the label the `val` and `tweenValue` that ResourceFightDlg uses. Its three
 * animations repeat the place of the first icon, 8 and 16, and have to move along with it.
 */
const counter = (icon: string, name: string, x: number, y = 16): Parts => [
  image({ var: icon, x, y: 16, width: 48, height: 48 }),
  part('Label', {
    ...texts.heading,
    ...outlined,
    var: name,
    runtime: 'NumberLabel',
    color: colors.brightGold,
    valign: 'middle',
    overflow: 'shrink',
    x: x + 56,
    y,
    width: 132,
    height: 48,
  }),
];

/**
 * Used for the cell and for its background, so both keep one size. The list in FightRankRewardDlg
 * is as wide as this, and its height fits six rows exactly: six times 104 plus five gaps of 8 make
 * 664.
 */
const rewardRow = { width: 624, height: 104 };

/**
 * Entries refer to each other by these keys as plain strings: an `embed` of MonsterProgressView or
 * a `cell` of FightRankRewardCellView finds its layout by name, so a renamed key needs every such
 * string changed, and the class entry in views.ts too. Some parts are left for their classes to
 * size: boxWaves has no width, and imgFill starts with a width of 0. In ResourceFightDlg the mark
 * imgAcce lies over the corner of btnPower with the mouse disabled, so that it takes no clicks
 * from the button.
 */
export default {
  // There the bar stands at the top; between them runs what all of the server read.
  PersonalBossFightDlg: dialog({}, clock('lblTime', { top: 160 })),

  EscortFightDlg: dialog({}, clock('lblTime')),

  LadderFightDlg: dialog({}, [
    box({ ...strip, width: 200 }, [
      ground(),
      label({ ...texts.text, ...centered, text: '第', x: 24, width: 32, height: 40 }),
      label({
        ...texts.title,
        ...centered,
        var: 'lblFlooer',
        x: 56,
        width: 88,
        height: 40,
        overflow: 'shrink',
      }),
      label({ ...texts.text, ...centered, text: '层', x: 144, width: 32, height: 40 }),
    ]),
    ani({
      var: 'aniBoss',
      skin: 'ani.d/boss.json',
      centerX: 0,
      top: 320,
      width: 240,
      height: 120,
      mouseEnabled: false,
    }),
  ]),

  LostTowerFightDlg: dialog({}, [
    embed('LostTowerProgressView', { var: 'viewProgress', centerX: 0, bottom: 456 }),
    clock('lblTicker'),
    box({ centerX: -192, top: 248, width: 104, height: 40 }, [
      ground(),
      label({ ...texts.text, ...centered, ...outlined, var: 'lblFloor', height: 40, anchorX: 0.5, x: 40 }),
      label({ ...texts.text, ...centered, ...outlined, text: '层', x: 62, width: 28, height: 40 }),
    ]),
    // Between the hero and the prizes of the tower.
    box({ var: 'boxBossTips', centerX: 0, bottom: 552, width: 360, height: 40 }, [
      ground(),
      label({ ...texts.small, ...centered, ...fill, text: '时间结束前击败首领' }),
    ]),
    image({
      var: 'imgBoss',
      skin: 'fight/img_bosslaixi.png',
      y: 400,
      width: 460,
      height: 120,
      visible: false,
      mouseEnabled: false,
    }),
  ]),

  CopyTravelFightDlg: dialog({}, [
    clock('lblDjs'),
    box({ centerX: 0, top: 152, width: 552, height: 84, mouseThrough: true }, [
      duellist('boxMyself', 'fcCombat', false),
      duellist('boxEnemy', 'fcCombat', true),
      label({ ...texts.title, ...centered, var: 'imgVs', text: '对', x: 256, width: 40, height: 84 }),
    ]),
    smallButton({ var: 'btnMass', label: '集结', right: 16, bottom: 540, width: 156 }),
    // Above the stones, which lead out of here, too.
    primaryButton({ var: 'btnClose', label: '返回', right: 16, bottom: 456, width: 156, height: 72 }),
  ]),

  GuildAbsorbFightDlg: dialog({}, [
    box({ centerX: 0, top: 240, width: 560, height: 48 }, [
      ground(),
      guildScore('lblGuildName1', 'fcScore1', 'left'),
      guildScore('lblGuildName2', 'fcScore2', 'right'),
      label({ ...texts.text, ...centered, var: 'lblDjs', centerX: 0, width: 112, height: 48 }),
    ]),
  ]),

  MultiBossFightDlg: damageRank(),
  GuildBigBossFightDlg: damageRank([
    box({ var: 'boxRevive', centerX: 0, bottom: 520, width: 400, height: 56, visible: false }, [
      ground(),
      label({ ...texts.text, ...centered, ...fill, text: '等待重返战场，可拖动地图观战' }),
    ]),
  ]),

  GuildFightDlg: dialog({ resources: ['fightDlg'] }, [
    // Beside the partner's head, under the name of the place.
    embed('GuildHpView', { centerX: 0, top: 40 }),
    embed('CorvaskBroadcastView', { centerX: 0, top: 664 }),
    box({ var: 'boxDjs', left: 8, top: 248, width: 160, height: 40 }, [
      ground(),
      label({ ...texts.text, ...centered, var: 'lblDjs', ...fill }),
    ]),
    box({ left: 8, top: 296, width: 200, height: 40 }, [
      ground(),
      image({ skin: 'item.d/70_t.png', x: 4, y: 4, width: 32, height: 32 }),
      label({
        ...texts.small,
        var: 'lblGainDragonCoin',
        color: colors.text,
        valign: 'middle',
        overflow: 'shrink',
        x: 44,
        width: 152,
        height: 40,
      }),
    ]),
    box({ left: 8, top: 344, width: 200, height: 64 }, [
      ground(),
      html({ var: 'lblTip', x: 4, y: 8, width: 192, height: 48 }),
    ]),
    box({ right: 8, top: 248, width: 264, height: 400 }, [
      ground(),
      button({
        var: 'btnOut',
        on: 'click',
        label: '行会',
        labelSize: 22,
        labelColors: colors.text,
        skin: 'fightDlg/btn_xiaoyeqian.png',
        width: 132,
        height: 72,
      }),
      button({
        var: 'btnAssit',
        on: 'click',
        label: '个人',
        labelSize: 22,
        labelColors: colors.text,
        skin: 'fightDlg/btn_xiaoyeqian.png',
        x: 132,
        width: 132,
        height: 72,
      }),
      list({
        var: 'lstRank',
        cell: rankRow,
        on: 'render',
        empty: '暂无排名',
        vScrollBarSkin: '',
        x: 8,
        y: 80,
        width: 248,
        height: 252,
      }),
      ownLine({ var: 'lblMyRankLabel' }, 'lblMyRank', 336),
      ownLine({ var: 'lblMyScoreLabel' }, 'lblMyHurt', 364),
    ]),
  ]),

  MultiCopyFightDlg: dialog({}, [
    clock('lblTime'),
    smallButton({ var: 'btnMass', label: '集结', right: 16, bottom: 456, width: 156 }),
  ]),

  ResourceFightDlg: dialog({ resources: ['resfight'] }, [
    // Below the name of the place: these copies have no map.
    clock('lblTimer', { var: 'boxTimer', centerX: null, right: 8, top: 48, width: 156 }),
    embed('MonsterProgressView', { var: 'viewProgress', centerX: 0, top: 164 }),
    box({ var: 'viewCounter', centerX: 0, top: 160, width: 424, height: 80 }, [
      ground(),
      ani({
        var: 'aniFrame',
        skin: 'ani.d/home/tongyong.json',
        x: 8,
        y: 16,
        width: 48,
        height: 48,
        mouseEnabled: false,
      }),
      counter('imgType', 'lblCounter2', 8, 32),
      counter('imgCond', 'lblCounter', 220),
      image({ var: 'imgType2', x: 62, y: 6, width: 96, height: 32 }),
      ani({
        var: 'aniGlow',
        skin: 'ani.d/shuaxin.json',
        autoPlay: false,
        loopCount: 1,
        x: 8,
        y: 16,
        width: 48,
        height: 48,
      }),
      ani({
        var: 'aniLight',
        skin: 'ani.d/home/tongyong.json',
        autoPlay: false,
        loopCount: 1,
        x: 8,
        y: 16,
        width: 48,
        height: 48,
      }),
    ]),
    button({
      var: 'btnPower',
      on: 'click',
      skin: 'resfight/btn_gongsu.png',
      right: 16,
      top: 400,
      width: 96,
      height: 96,
    }),
    hbox({ right: 16, top: 500, height: 32, space: 4, filterVisible: true }, [
      image({ var: 'imgCost', width: 32, height: 32, mouseEnabled: false }),
      label({
        ...texts.small,
        ...outlined,
        var: 'lblCost',
        fontSize: 20,
        color: colors.text,
        valign: 'middle',
        height: 32,
      }),
    ]),
    image({
      var: 'imgAcce',
      skin: 'fight/img_wancheng.png',
      right: 16,
      top: 400,
      width: 40,
      height: 40,
      visible: false,
      mouseEnabled: false,
    }),
    image({ var: 'imgCounter', centerX: 0, centerY: -80, width: 160, height: 200, mouseEnabled: false }),
  ]),

  MonsterProgressView: view({ width: 304, height: 72, mouseEnabled: false }, [
    box({ var: 'boxWaves', height: 72 }),
  ]),
  MissionMonsterIcon: waveIcon(60, [
    image({ skin: 'resfight/img_jishaguaiwu.png', x: 10, y: 10, width: 40, height: 40 }),
  ]),
  MissionBossIcon: waveIcon(72, [image({ var: 'imgBoss', x: 4, y: 4, width: 64, height: 64 })]),
  MissionProgressBar: view({ width: 70, height: 16 }, [
    picture('common/bar_jindu.png', { width: 70, height: 16 }),
    picture('common/bar_jindu$bar.png', { var: 'imgFill', width: 0, height: 16 }),
  ]),

  FightRankRewardDlg: dialog({ width: 672, height: 1016, resources: ['fightDlg'] }, [
    popPanel({ width: 672, title: '伤害奖励' }),
    list({
      var: 'lstRank',
      cell: 'FightRankRewardCellView',
      on: 'render',
      vScrollBarSkin: '',
      spaceY: 8,
      x: 24,
      y: 104,
      width: 624,
      height: 664,
    }),
    picture('common/img_fengexian.png', { x: 24, y: 780, width: 624 }),
    embed('FightRankRewardCellView', { var: 'viewMyrank', x: 24, y: 792 }),
    primaryButton({ var: 'btnFunc', label: '确定', centerX: 0, y: 912 }),
  ]),
  FightRankRewardCellView: view(rewardRow, [
    picture('common/img_neikuang.png', rewardRow),
    image({ var: 'imgRank', x: 12, y: 28, width: 48, height: 48 }),
    picture('common/img_heidi.png', { var: 'imgRankBg', x: 12, y: 28, width: 48, height: 48 }),
    label({ ...texts.text, ...centered, var: 'lblRank', x: 12, y: 28, width: 48, height: 48 }),
    picture('common/img_frame.png', { x: 72, y: 12, width: 80, height: 80 }),
    image({ var: 'imgIcon', x: 76, y: 16, width: 72, height: 72 }),
    label({
      ...texts.small,
      ...outlined,
      var: 'lblVip',
      fontSize: 18,
      color: colors.gold,
      x: 80,
      y: 68,
      height: 24,
    }),
    label({ ...texts.text, var: 'lblName', overflow: 'shrink', x: 164, y: 20, width: 176, height: 32 }),
    label({ ...texts.value, var: 'lblHurt', x: 164, y: 56, width: 176, height: 32 }),
    box(
      { var: 'boxItems', x: 348, y: 16, width: 264, height: 72, mouseThrough: true },
      [0, 1, 2].map((index) => embed('ItemIcon', { x: index * 88, scaleX: 0.75, scaleY: 0.75 })),
    ),
  ]),

  GuildAbsorbFightResultDlg: dialog({ width: 560, height: 320 }, [
    picture('common/img_heidi.png', fill),
    image({ var: 'imgResult', centerX: 0, y: 48, width: 272, height: 128 }),
    image({ var: 'imgDesc', centerX: 0, y: 208, width: 396, height: 44 }),
    label({ ...texts.small, ...centered, text: '点击继续', centerX: 0, y: 272, height: 32 }),
  ]),
  BuffTipsDlg: dialog({ width: 400, height: 112 }, [
    picture('common/img_tanchuang.png', fill),
    image({ var: 'imgBuffIcon', x: 24, y: 24, width: 48, height: 48 }),
    label({ ...texts.heading, var: 'lblBuffName', x: 88, y: 30 }),
    label({ ...texts.small, var: 'lblDesc', wordWrap: true, x: 32, y: 80, width: 336 }),
  ]),
};
