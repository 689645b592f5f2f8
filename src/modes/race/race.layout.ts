/*
 * Describes the widget trees of the race screens as plain data, keyed by the names under which the
 * views are looked up. Constants and small builders at the top hold the sizes and parts that
 * several trees share, so that a list, its cells and its headings stay in step. Each `var` is the
 * field through which a view class reaches the widget, such as `imgMap` or `lblCountDown`;
 * renaming one means renaming the other. Widgets that depend on the state of the race start
 * hidden, and code shows them.
 */
import { box, button, dialog, embed, hbox, html, image, input, label, list, view } from '../../base/layout';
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
  smallButton,
  texts,
} from '../../base/theme';

/**
 * Height of an item row and of the list inside it, so a row is exactly one icon high. Changing it
 * moves no neighbours, because the places of the rows are written out in each dialog.
 */
const icon = 88;
/**
 * Spread after a text style, so that its stroke wins over one that the style may bring.
 */
const outlined = { stroke: 3, strokeColor: colors.outline } as const;
/**
 * Built once and put into both clocks and the end tip. It comes first among their children, so
 * that the texts and pictures lie above it.
 */
const ground = picture('common/img_heidi.png', fill);
/** Items in the middle of a row that is `width` points wide. */
const itemRow = (place: object, width: number) =>
  box({ width, height: icon, centerX: 0, ...place }, [
    list({
      var: 'lstItem',
      cell: 'NewItemIcon',
      hScrollBarSkin: '',
      repeatY: 1,
      spaceX: 16,
      width,
      height: icon,
    }),
  ]);

/**
 * Size of a head on the start screen and in the result. On the start screen the heads are 163
 * apart: the fourth begins at 48 + 163 * 3 = 537 and ends at 673, within the track picture, which
 * ends at 696.
 */
const racer = { width: 136, height: 136 };
/**
 * Counted from 1, because the numbers go into file names and into `imgNum1` to `imgNum4`. The
 * progress view declares these four fields by hand, so a longer list here needs more fields and a
 * longer array in `markerOf`.
 */
const racers = [1, 2, 3, 4];
/**
 * Gives the path both for the `resources` of a dialog and for the `skin` of its pictures, so that
 * what is loaded beforehand is what is shown.
 */
const headOf = (number: number): string => `tortoiseRace.d/xiaozhu/headIco_${number}.png`;

/**
 * Size of a cell, whose height is also that of the list at the top. Four cards with gaps of 8 take
 * 4 * 172 + 3 * 8 = 712, exactly the width of that list; a wider card would push the last one out.
 */
const card = { width: 172, height: 128 };
/**
 * Size of the progress view and of the map picture in it. Both must agree, since `move` scales
 * positions to the size of the view and the markers have to land on the right spot of the picture.
 */
const map = { width: 252, height: 162 };
/**
 * Racers and player share this size; being square, a marker covers the same room whichever racer
 * it shows.
 */
const markerSize = 32;
/**
 * Anchored in the middle, so `move` can write a position without subtracting half the size, and
 * the player's arrow turns on the spot. A marker at 63, 40 covers 47 to 79 across and 24 to 56
 * down. It stays hidden until `move` first has a position for it; before that it would sit in the
 * corner of the map.
 */
const marker = (name: string, skin: string) =>
  image({
    var: name,
    skin,
    width: markerSize,
    height: markerSize,
    anchorX: 0.5,
    anchorY: 0.5,
    visible: false,
    mouseEnabled: false,
  });

/**
 * A caption with the time beside it, for the track and for the bets. The caption ends at 20 + 112
 * = 132 and the time begins at 136, so a longer caption needs new widths. `place` is spread last
 * and can override anything before it. The names `boxTime` and `lblTime` are fixed, so a dialog
 * has room for one clock only.
 */
const clock = (caption: string, place: object) =>
  box({ var: 'boxTime', width: 264, height: 40, visible: false, mouseEnabled: false, ...place }, [
    ground,
    label({ ...texts.text, ...outlined, valign: 'middle', text: caption, x: 20, width: 112, height: 40 }),
    label({ ...texts.value, ...outlined, var: 'lblTime', valign: 'middle', x: 136, width: 120, height: 40 }),
  ]);

/**
 * The panel and the centred lines take their width from here. The list is 600 wide and starts at
 * 40, which leaves 40 on the other side too.
 */
const bets = { width: 680, height: 816 };
/**
 * Size of a cell and width of its list. Four rows with gaps of 8 take 4 * 72 + 3 * 8 = 312, the
 * height of the list, so the four racers fit without scrolling.
 */
const betRow = { width: 600, height: 72 };
/**
 * One table for the headings and the cells, so they cannot drift apart. `x` counts from the edge
 * of a row; the headings add 40, where the list begins, so the first stands at 48. The columns
 * touch one another, from 8 to 592 of 600, so widening one means moving those after it. `name` and
 * `color` serve the cells alone.
 */
const betColumns = [
  { name: 'lblName', caption: '神兽', x: 8, width: 120, color: colors.text },
  { name: 'lblPeople', caption: '人数', x: 128, width: 96, color: colors.dim },
  { name: 'lblBets', caption: '总投资', x: 224, width: 128, color: colors.dim },
  { name: 'lblMultiples', caption: '倍率', x: 352, width: 112, color: colors.brightGold },
  { name: 'lblMyBet', caption: '我的投资', x: 464, width: 128, color: colors.jade },
];

/**
 * The box with the bet and the line for players without one both fill the strip from 112 to 304,
 * so only one may be visible. The item row of 504 holds five squares of 88 with four gaps of 16.
 */
const result = { width: 600, height: 600 };
/**
 * The panel has no close button. What remains is the button, or the countdown, whose end runs the
 * same handler.
 */
const prompt = { width: 560, height: 344 };
/**
 * The item row ends at 168 + 88 = 256, which leaves 48 below it.
 */
const gifts = { width: 560, height: 304 };

/**
 * The keys are looked up as strings, `TortoiseRaceBetDlg` in `openBets` for one, and also name
 * cells and embedded views, so a renamed key must be followed there. In `TortoiseDlg` the
 * countdown, the join button and the two closing lines share the place 192 above the bottom;
 * showing one means hiding the others. In the bet dialog the plus and minus buttons have no
 * minimum time between taps, so that quick tapping counts, unlike the button that places the bet.
 */
export default {
  TortoiseDlg: dialog({ resources: ['tortoiseRace.d/img_saidao.png', ...racers.map(headOf)] }, [
    fullPanel({ title: '神兽寻宝' }),
    column({}, [
      image({ skin: 'tortoiseRace.d/img_saidao.png', x: 24, top: 112, width: 672, height: 248 }),
      picture('common/img_liebiaokuang.png', { x: 24, top: 112, width: 672, height: 248 }),
      racers.map((number) =>
        image({
          ...racer,
          skin: headOf(number),
          x: 48 + 163 * (number - 1),
          top: 200,
        }),
      ),
      box({ x: 24, width: 672, top: 376, height: 232 }, [
        picture('common/img_neikuang.png', fill),
        html({ var: 'divInfo', x: 24, y: 24, width: 624, height: 192 }),
      ]),
      section('每日参赛奖励', { x: 24, y: 632, width: 672 }),
      itemRow({ top: 704 }, 656),
      box({ bottom: 336, centerX: 0, width: 280, height: 72, mouseThrough: true }, [
        box({ var: 'boxRemainTImes', x: 26, width: 228, height: 72, mouseEnabled: false }, [
          label({
            ...texts.text,
            align: 'right',
            valign: 'middle',
            text: '剩余次数：',
            width: 136,
            height: 72,
          }),
          label({ ...texts.value, var: 'lblTimes', valign: 'middle', x: 144, width: 56, height: 72 }),
        ]),
        iconButton('common/btn_jia.png', { var: 'btnAdd', x: 200, visible: false }),
      ]),
      hbox({ bottom: 304, centerX: 0, height: 32, space: 8 }, [
        label({ ...texts.small, var: 'lblRecoverTime', visible: false }),
        label({ ...texts.small, var: 'lblHuifu', text: '后恢复1次', visible: false }),
      ]),
      box({ var: 'boxCountdown', bottom: 192, centerX: 0, width: 480, height: 88, visible: false }, [
        label({ ...texts.small, ...centered, text: '距离投资开启', width: 480, height: 32 }),
        label({ ...texts.title, ...centered, var: 'fontCountdown', y: 36, width: 480, height: 48 }),
      ]),
      primaryButton({ var: 'btnJoin', label: '进入赛场', bottom: 192, centerX: 0, visible: false }),
      label({
        ...texts.heading,
        ...centered,
        var: 'lblRacing',
        text: '比赛进行中',
        bottom: 192,
        centerX: 0,
        width: 480,
        height: 80,
        visible: false,
      }),
      label({
        ...texts.heading,
        ...centered,
        var: 'lblOver',
        text: '今日比赛已全部结束',
        bottom: 192,
        centerX: 0,
        width: 480,
        height: 80,
        visible: false,
      }),
    ]),
  ]),

  TortoiseRaceCanyujiangDlg: dialog(gifts, [
    popPanel({ width: gifts.width, title: '参与奖励' }),
    label({
      ...texts.small,
      ...centered,
      text: '到场观看比赛即可获得',
      y: 112,
      width: gifts.width,
      height: 32,
    }),
    itemRow({ y: 168 }, 463),
  ]),

  TortoiseTransmitTipDlg: dialog(prompt, [
    popPanel({ width: prompt.width, title: '提示', close: false }),
    label({
      ...texts.text,
      ...centered,
      var: 'lblMsg',
      wordWrap: true,
      x: 40,
      y: 104,
      width: 480,
      height: 80,
    }),
    primaryButton({ var: 'btnYes', label: '传送', centerX: 0, y: 200 }),
    label({ ...texts.small, ...centered, var: 'lblTips', y: 288, width: prompt.width, height: 32 }),
  ]),

  TortoiseRaceResultDlg: dialog({ ...result, resources: ['tortoiseRace'] }, [
    popPanel({ width: result.width, title: '比赛结果' }),
    box({ var: 'boxBet', x: 40, y: 112, width: 520, height: 192, mouseEnabled: false }, [
      picture('common/img_neikuang.png', fill),
      image({ var: 'imgHeadIcon', ...racer, x: 24, y: 28 }),
      image({ var: 'imgRank', x: 184, y: 24, width: 144, height: 64 }),
      label({ ...texts.text, text: '投资元宝', valign: 'middle', x: 184, y: 96, width: 112, height: 40 }),
      label({ ...texts.value, var: 'lblBetNum', valign: 'middle', x: 304, y: 96, width: 192, height: 40 }),
      label({ ...texts.text, text: '回报倍率', valign: 'middle', x: 184, y: 136, width: 112, height: 40 }),
      label({
        ...texts.title,
        var: 'fontMultiply',
        valign: 'middle',
        x: 304,
        y: 136,
        width: 192,
        height: 40,
      }),
    ]),
    label({
      ...texts.text,
      ...centered,
      var: 'lblNoBet',
      text: '本场比赛您未进行投资',
      y: 112,
      width: result.width,
      height: 192,
      visible: false,
    }),
    section('获得奖励', { x: 40, y: 320, width: 520 }),
    itemRow({ y: 392 }, 504),
    label({ ...texts.small, ...centered, var: 'lblCountDown', y: 520, width: result.width, height: 40 }),
  ]),

  // ---------------------------------------------------------------- over the track

  // It has the strip above the map and the room over the thumb; the rest belongs to the home screen.
  TortoiseRaceDlg: dialog({ resources: ['tortoiseRace', ...racers.map(headOf)] }, [
    column({}, [
      list({
        var: 'lstTopRank',
        cell: 'TortoiseBetCellView',
        on: 'cellChildClick',
        hScrollBarSkin: '',
        repeatY: 1,
        spaceX: 8,
        x: 4,
        top: 96,
        width: 712,
        height: card.height,
      }),
      embed('TortoiseRaceProgressBarView', { right: 4, top: 232 }),
      clock('距离开赛', { x: 4, top: 232 }),
      iconButton('common/btn_guanbi.png', { var: 'btnClose', x: 4, top: 280 }),
      iconButton('common/btn_bangzhu.png', { var: 'btnHelp', x: 84, top: 280 }),
      smallButton({ var: 'btnCanyu', label: '参与奖励', x: 164, top: 280 }),
      box(
        {
          var: 'imgEndTip',
          centerX: 0,
          top: 416,
          width: 480,
          height: 136,
          visible: false,
          mouseEnabled: false,
        },
        [
          ground,
          image({ var: 'imgEndBorder', x: 24, y: 12, width: 112, height: 112 }),
          image({ var: 'imgEndHead', x: 36, y: 24, width: 88, height: 88 }),
          image({ var: 'imgEndNum', x: 160, y: 44, width: 48, height: 48 }),
          image({ var: 'imgEndRank', x: 232, y: 38 }),
        ],
      ),
      goldButton({ var: 'btnBet', label: '投资', x: 248, bottom: 456 }),
      secondaryButton({ var: 'btnShaoHou', label: '稍后再来', x: 480, bottom: 456, visible: false }),
    ]),
  ]),

  TortoiseRaceProgressBarView: view(map, [
    image({ var: 'imgMap', ...map }),
    picture('common/img_liebiaokuang.png', fill),
    racers.map((number) => marker(`imgNum${number}`, `tortoiseRace/img_${number}.png`)),
    marker('imgMyPos', 'fight/img_yaoganjt.png'),
  ]),

  TortoiseBetCellView: view(card, [
    button({
      var: 'btnToBet',
      skin: 'common/img_neikuang.png',
      sizeGrid: '24,24,24,24',
      ...fill,
      on: 'click',
    }),
    image({ var: 'imgHeadIcon', x: 8, y: 8, width: 72, height: 72, mouseEnabled: false }),
    image({ var: 'imgNum', x: 4, y: 4, width: 32, height: 32, mouseEnabled: false }),
    label({
      ...texts.heading,
      ...outlined,
      ...centered,
      var: 'lblMultiples',
      x: 84,
      y: 8,
      width: 80,
      height: 36,
    }),
    hbox({ x: 84, y: 48, width: 80, height: 28, mouseEnabled: false }, [
      label({ ...texts.outlined, fontSize: 20, text: '投' }),
      label({ ...texts.outlined, fontSize: 20, var: 'lblBet', text: '0', color: colors.jade }),
    ]),
    hbox({ centerX: 0, y: 88, height: 28, mouseEnabled: false }, [
      label({ ...texts.outlined, fontSize: 20, text: '速度 ' }),
      label({ ...texts.outlined, fontSize: 20, var: 'lblSpeed' }),
      label({ ...texts.outlined, fontSize: 20, var: 'lblChange' }),
      label({ ...texts.outlined, fontSize: 20, var: 'lblEnd' }),
    ]),
    image({
      var: 'imgSlamp',
      anchorX: 0.5,
      anchorY: 0.5,
      x: 48,
      y: 48,
      width: 80,
      height: 80,
      visible: false,
      mouseEnabled: false,
    }),
  ]),

  TortoiseRaceBetDlg: dialog({ ...bets, resources: ['tortoiseRace'] }, [
    popPanel({ width: bets.width, title: '神兽投资' }),
    clock('距离开赛', { centerX: 0, y: 104 }),
    betColumns.map(({ caption, x, width }) =>
      label({ ...texts.small, ...centered, text: caption, x: 40 + x, y: 152, width, height: 40 }),
    ),
    list({
      var: 'lstBet',
      cell: 'TortoiseRaceBetListCellView',
      selectEnable: true,
      on: 'select',
      spaceY: 8,
      x: 40,
      y: 192,
      width: betRow.width,
      height: 312,
    }),
    label({ ...texts.heading, ...centered, var: 'lblBetTarget', y: 512, width: bets.width, height: 40 }),
    smallButton({ var: 'btnMin', label: '最小', x: 52, y: 560, width: 112 }),
    iconButton('common/btn_jian.png', { var: 'btnMinus', minClickDuration: 0, x: 172, y: 560 }),
    picture('common/img_shuru.png', { x: 252, y: 560, width: 176 }),
    input({
      var: 'lblBetNum',
      ...texts.heading,
      ...centered,
      restrict: '0-9',
      maxChars: 6,
      x: 260,
      y: 560,
      width: 160,
      height: 72,
    }),
    iconButton('common/btn_jia.png', { var: 'btnPlus', minClickDuration: 0, x: 436, y: 560 }),
    smallButton({ var: 'btnMax', label: '最大', x: 516, y: 560, width: 112 }),
    label({
      ...texts.small,
      ...centered,
      var: 'lblBetTips',
      text: '收益有风险，投资需谨慎',
      color: '#ffeec3',
      y: 640,
      width: bets.width,
      height: 40,
      visible: false,
    }),
    // A quick second tap would bet once more.
    goldButton({ var: 'btnBet', label: '投资', minClickDuration: 1000, centerX: 0, y: 692 }),
  ]),

  TortoiseRaceBetListCellView: view(betRow, [
    picture('common/img_neikuang.png', fill),
    picture('common/img_xuanzhong.png', { var: 'imgLightBg', ...fill, visible: false }),
    betColumns.map(({ name, x, width, color }) =>
      label({
        ...texts.text,
        ...centered,
        var: name,
        color,
        overflow: 'shrink',
        x,
        width,
        height: betRow.height,
      }),
    ),
  ]),
};
