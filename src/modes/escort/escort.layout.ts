/*
 * Describes the escort screens as data, one entry per view, in which a node's `var` is the name of
 * the field that the view class declares for it. Positions count from the parent box, and the
 * constants before the export hold sizes that several nodes share or that others are worked out
 * from. Inside a scaled box the numbers are those before scaling. Two builders make the count of
 * tries and the loot list, which recur in several entries under fixed `var` names.
 */
import { ani, box, button, hbox, html, image, label, list, part, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  goldButton,
  iconButton,
  pages,
  picture,
  primaryButton,
  secondaryButton,
  section,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * Size of a cart cell. Two of them and a gap of 32 make the list 608 wide, which leaves an `x` of
 * 24 in the ready box of 656. The price strip is placed from the foot and starts at 376 - 8 - 64 =
 * 304, while its icon and count have a fixed `y` of 312; another height would move the strip away
 * from them.
 */
const card = { width: 288, height: 376 } as const;
/**
 * The box is anchored to the foot of the page but its rows count from its top, so a change of
 * height shifts them all on the screen. The start button at 824 begins 88 above the lower edge.
 */
const ready = { width: 656, height: 912 } as const;
/**
 * Enlarged by 1.16 this takes about 689 by 909, close to the size of the ready box. The two
 * buttons at the foot fill the unscaled width evenly: 61 + 220 + 32 + 220 + 61 = 594. The cart has
 * a further scale of 1.4 on top, so it appears at about 1.62 times its own size.
 */
const way = { width: 594, height: 784, scale: 1.16 } as const;
/**
 * With its scale the road covers 708 by 846. In the box of 720 that leaves 6 on both sides, and
 * from `y` 72 it ends at 918, above the button at 936. The list of carts to rob has the same
 * unscaled size, so it covers the road exactly.
 */
const road = { width: 590, height: 705, scale: 1.2 } as const;
/**
 * The two name plates inside meet without a gap: the first runs from 84 to 232, where the second
 * begins. Their labels are inset by 8 and 4, so plates and labels have to be moved together.
 */
const bar = { width: 350, height: 174 } as const;
/**
 * A row leaves 16 of the 574 that the framed list has between its margins. The loot in it is drawn
 * at 0.8, which brings 96 down to about 77 and 496 to about 397, to fit a box of 400 by 80.
 */
const row = { width: 558, height: 132 } as const;
/**
 * The log and the label for no news share this place, as the label is visible just while the log
 * is empty. The ground behind them runs from 292 to 401, 8 beyond them above and below. The width
 * also goes to the log's rows and their text, so lines wrap at the edge of the list.
 */
const log = { x: 32, y: 300, width: 530, height: 93 } as const;
/**
 * The default size of the loot list, whose width the callers replace. A width of 512 holds five
 * squares of 96 with four gaps of 8.
 */
const iconSize = { width: 96, height: 96 } as const;
/**
 * Covers its parent unless told otherwise. Later props win, so a caller that wants a strip passes
 * `top` or `bottom` as undefined to release that edge and gives a height instead: `top: 8, bottom:
 * undefined, height: 56` ends at 64. The cast keeps the parameter open to props that `fill` does
 * not have.
 */
const ground = (props = fill as object) => picture('common/img_heidi.png', { ...fill, alpha: 0.6, ...props });
/**
 * The box lines up caption and number, so the number needs no `x` of its own although the two
 * callers pass captions of different length.
 */
const remainingTimes = (text: string, y: number) =>
  hbox({ centerX: 0, y, height: 32, space: 12 }, [
    label({ ...texts.text, text }),
    label({ var: 'lblRemainCount', ...texts.value }),
  ]);
/**
 * The `var` is fixed, so a view can hold one such list. Props come last and may override the
 * defaults, as the rows of carts to rob do with a scale and a narrower width.
 */
const lootList = (props: object) =>
  list({
    var: 'lstReward',
    cell: 'ItemIconView',
    repeatY: 1,
    spaceX: 8,
    hScrollBarSkin: '',
    ...iconSize,
    ...props,
  });

/**
 * A list names its cell by a string such as 'EscortItemCellView', which is a key here, so the two
 * have to be renamed together. Children are drawn in order: the card's background comes first and
 * its selection frame last, over the rest. The ready and running entries name no resources, as the
 * page that holds them lists 'escort'.
 */
export default {
  EscortProtectView: view({ ...pages.singleSize, ...fill, resources: ['escort'] }, [
    box({ var: 'boxPage', ...fill, mouseThrough: true }),
    box({ var: 'boxDouble', centerX: 0, top: 8, width: 400, height: 44, visible: false }, [
      ground(),
      label({ ...texts.text, text: '双倍奖励剩余', x: 56, y: 8 }),
      label({ var: 'lblDoubleRemainTime', ...texts.value, x: 216, y: 8, width: 144 }),
    ]),
  ]),

  EscortProtectReadyView: view({ ...pages.singleSize, ...fill }, [
    box({ centerX: 0, bottom: 24, ...ready }, [
      list({
        var: 'lstCar',
        cell: 'EscortItemCellView',
        on: 'select',
        selectEnable: true,
        repeatX: 2,
        repeatY: 1,
        spaceX: 32,
        x: (ready.width - 2 * card.width - 32) / 2,
        y: 0,
        width: 2 * card.width + 32,
        height: card.height,
      }),
      section('押镖奖励', { x: 48, y: 448, width: 560 }),
      box({ y: 520, width: ready.width, height: 96 }, [lootList({ width: 512 })]),
      remainingTimes('今日剩余次数', 760),
      primaryButton({ var: 'btnStart', label: '开始押镖', centerX: 0, y: 824, width: 240 }),
      iconButton('common/btn_bangzhu.png', { var: 'btnHelp', x: 576, y: 824 }),
    ]),
  ]),

  EscortItemCellView: view(card, [
    image({ var: 'imgBg', ...card }),
    ani({ var: 'aniCar', centerX: 0, y: 180, width: 200, height: 128 }),
    ground({ left: 8, right: 8, top: 8, bottom: undefined, height: 56 }),
    label({
      var: 'lblName',
      ...texts.heading,
      ...centered,
      stroke: 3,
      strokeColor: colors.outline,
      y: 16,
      width: card.width,
      height: 44,
    }),
    ground({ left: 8, right: 8, top: undefined, bottom: 8, height: 64 }),
    label({ ...texts.outlined, text: '需要押镖令', x: 20, y: 324 }),
    image({ var: 'imgIcon', x: 136, y: 312, width: 48, height: 48 }),
    label({ var: 'lblCount', ...texts.outlined, valign: 'middle', x: 188, y: 312, width: 88, height: 48 }),
    image({ var: 'imgSelect', skin: 'escort/img_bcxz.png', ...card }),
  ]),

  EscortProtectRuningView: view({ ...pages.singleSize, ...fill }, [
    box({ centerX: 0, bottom: 24, ...way, scaleX: way.scale, scaleY: way.scale }, [
      image({ skin: 'escort/img_lutu.png', width: way.width, height: 284 }),
      image({ var: 'imgName', x: 20, y: 20, width: 48, height: 168 }),
      label({ var: 'lblName', ...texts.text, ...centered, x: 20, y: 20, width: 48, height: 168 }),
      box({ x: 157, y: 96, scaleX: 1.4, scaleY: 1.4, mouseEnabled: false }, [
        ani({ var: 'aniCar', width: 200, height: 128 }),
      ]),
      iconButton('common/btn_bangzhu.png', { var: 'btnHelp', right: 8, y: 8 }),
      smallButton({ var: 'btnTwo', label: '双倍奖励', right: 12, y: 204, width: 144 }),
      ground({ left: 16, right: 16, top: 292, bottom: undefined, height: 109 }),
      label({ var: 'lblNoNews', ...texts.small, ...centered, text: '一路平安，暂无消息', ...log }),
      part('VList', { var: 'lstLog', ...log }),
      label({ var: 'lblReward', ...texts.text, ...centered, y: 416, width: way.width, height: 36 }),
      box({ y: 460, width: way.width, height: 96 }, [lootList({ width: 512 })]),
      box({ var: 'boxTime', y: 584, centerX: 0, width: 320, height: 40 }, [
        ground(),
        label({ ...texts.text, text: '抵达剩余时间', x: 36, y: 6 }),
        label({ var: 'lblEscortRemainTime', ...texts.value, x: 192, y: 6, width: 100 }),
      ]),
      secondaryButton({ var: 'btnRunning', on: undefined, label: '押镖中', x: 61, y: 700, width: 220 }),
      goldButton({ var: 'btnFast', label: '加速', x: 313, y: 700, width: 220 }),
      box({ var: 'boxRunning', x: 313, y: 652, width: 220, height: 40 }, [
        image({ var: 'imgPrice', x: 60, width: 40, height: 40 }),
        label({ var: 'lblPrice', ...texts.text, valign: 'middle', x: 108, width: 96, height: 40 }),
      ]),
      goldButton({ var: 'btnReceive', label: '领取', centerX: 0, y: 700, width: 240, visible: false }),
    ]),
  ]),

  EscortLogCellView: view({ width: log.width, height: 28 }, [html({ var: 'divText', width: log.width })]),

  /** The road is drawn for a narrower page. */
  EscortRobView: view({ ...pages.singleSize, ...fill, resources: ['escort'] }, [
    box({ centerX: 0, centerY: 0, width: 720, height: 1032 }, [
      remainingTimes('今日剩余劫镖次数', 24),
      box({ x: 6, y: 72, width: road.width, height: road.height, scaleX: road.scale, scaleY: road.scale }, [
        box({ var: 'boxRoad', x: 6, y: 4, width: 578, height: 697 }),
        ani({
          var: 'aniUp',
          skin: 'ani.d/yabiao/shuangbei.json',
          autoPlay: false,
          y: 20,
          width: 578,
          height: 200,
          visible: false,
        }),
        ani({
          var: 'aniDown',
          skin: 'ani.d/yabiao/shuangbei.json',
          autoPlay: false,
          y: 497,
          width: 578,
          height: 200,
          visible: false,
        }),
        box({ var: 'boxList', width: road.width, height: road.height, visible: false }),
      ]),
      secondaryButton({ var: 'btnCarList', label: '镖车列表', centerX: 0, y: 936, width: 208 }),
    ]),
  ]),

  /** Its left edge and its foot belong to the cart's name, the button lies behind the cart. */
  EscortCarHeadBarView: view({ ...bar, mouseThrough: true }, [
    ani({ var: 'aniSpeed', x: 12, y: 88, width: 144, height: 80, autoPlay: false, visible: false }),
    image({ skin: 'escort/img_bcnamebg.png', x: 84, y: 58, width: 148, height: 30 }),
    image({ skin: 'escort/img_bcname.png', x: 232, y: 58, width: 112, height: 30 }),
    image({ var: 'spHie', x: 0, y: 62, width: 84, height: 22 }),
    label({
      var: 'lblUserName',
      ...texts.outlined,
      ...centered,
      fontSize: 18,
      overflow: 'shrink',
      x: 92,
      y: 58,
      width: 132,
      height: 30,
    }),
    label({
      var: 'lblCarName',
      ...texts.outlined,
      ...centered,
      fontSize: 18,
      overflow: 'shrink',
      x: 236,
      y: 58,
      width: 104,
      height: 30,
    }),
    label({ var: 'lblRemainRobTime', ...texts.outlined, fontSize: 16, x: 0, y: 92, width: 120 }),
    image({ var: 'imgDouble', skin: 'escort/img_shuangbei.png', x: 8, y: 112, width: 72, height: 34 }),
    ani({
      var: 'aniFightFlag',
      skin: 'ani.d/yabiao/shuangdao.json',
      x: 131,
      y: 84,
      width: 88,
      height: 88,
      autoPlay: false,
      visible: false,
    }),
    ani({
      var: 'aniReceive',
      skin: 'ani.d/yabiao/yabiaoanniu.json',
      x: 242,
      y: 82,
      width: 112,
      height: 88,
      autoPlay: false,
      visible: false,
    }),
    button({
      var: 'btnFunc',
      on: 'click',
      skin: 'escort/btn_jiebiao.png',
      x: 250,
      y: 92,
      width: 96,
      height: 72,
    }),
  ]),

  EscortRobListView: view({ width: road.width, height: road.height, mouseEnabled: true }, [
    picture('common/img_tanchuang.png', fill),
    framedList({
      var: 'lstCar',
      cell: 'EscortRobCellView',
      on: 'cellChildClick',
      empty: '暂无可劫的镖车',
      left: 8,
      right: 8,
      top: 8,
      bottom: 8,
    }),
  ]),

  EscortRobCellView: view(row, [
    ground(),
    label({
      var: 'lblName',
      ...texts.text,
      color: colors.gold,
      overflow: 'ellipsis',
      x: 16,
      y: 8,
      width: 240,
    }),
    label({ var: 'lblCargo', ...texts.small, x: 264, y: 10, width: 152 }),
    box({ x: 12, y: 44, width: 400, height: 80 }, [lootList({ scaleX: 0.8, scaleY: 0.8, width: 496 })]),
    smallButton({ var: 'btnRob', label: '劫镖', right: 12, y: 36, width: 120 }),
  ]),
};
