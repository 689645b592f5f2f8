/*
 * Describes the look of the travel board, its log and the fight, reward and victory dialogs; there
 * is no behaviour here. Small helpers build the parts that occur more than once, and the exported
 * table joins them with the shared theme into dialogs and views. Views refer to each other by key,
 * as plain strings: the board embeds both log views, and the rewards list names
 * `CopyTravelRewardCellView` as its cell. A renamed key therefore has to change in those strings
 * too. Where an object is spread into a part, whatever follows the spread wins.
 */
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
  type Part,
  type Props,
  view,
} from '../../base/layout';
import {
  centered,
  colors,
  column,
  fill,
  goldButton,
  iconButton,
  picture,
  popPanel,
  primaryButton,
  texts,
} from '../../base/theme';

/**
 * The frame's width and the full-width rows follow `enemy.width`, but other parts are placed by
 * plain numbers: the inner frame at x 40 with a width of 560 leaves 40 on either side of 640. A
 * new width needs those set by hand, as well as the two buttons at x 56 and 360 and the cost,
 * which shares its x with the second button.
 */
const enemy = { width: 640, height: 888 } as const;
/**
 * The list inside is 496 wide, which is exactly four cells of 112 and three gaps of 16. Its height
 * of 320 has room for two rows, 2 × 144 + 16 = 304; it ends at y 512, just above the button at
 * 537.
 */
const rewards = { width: 640, height: 656 } as const;
/**
 * Head, level and name stand at fixed places: the head ends at x 248, the texts run from 272 to
 * 512. The name shrinks instead of growing past its 240. The lowest text ends at y 504, so the
 * height of 560 leaves 56 below it.
 */
const victory = { width: 640, height: 560 } as const;
/** The travel log, all of it and only its upper edge. */
const log = { width: 720, height: 844 } as const;
/**
 * Its height is also that of the picture along the bottom edge of the board, so the closed log
 * lies exactly on that picture. The buttons and the item count above it keep a `bottom` of 152 or
 * more; a strip higher than that would reach under them. The arrow of 72 at y 32 is in the middle,
 * as 32 + 72 + 32 = 136.
 */
const strip = { width: 720, height: 136 } as const;

/**
 * `props` come last, so a caller can replace whatever is set here and add the likes of `guide` or
 * `visible`. The dice and the challenge button have the same size and place; the latter starts
 * hidden, and the two would cover each other if both were shown.
 */
const roundButton = (name: string, skin: string, size: number, props: Props): Part =>
  button({ var: name, skin: `travel/${skin}.png`, width: size, height: size, on: 'click', ...props });

/**
 * Both log views hold this label under the same name, `lblEmpty`, and differ only in where it
 * stands. `place` has to bring the size as well, because the text is centred within it.
 */
const noEvents = (place: Props): Part =>
  label({ var: 'lblEmpty', ...texts.small, ...centered, text: '掷出骰子，踏上游历之路', ...place });

/** Opens or closes the travel log. */
const arrow = (name: string, skin: string, props: Props): Part =>
  box({ width: 72, height: 72, ...props }, [
    image({ var: name, skin: `travel/${skin}.png`, width: 72, height: 72, mouseEnabled: true }),
  ]);

/**
 * The `var` of a part is the name by which a view's class reaches it, so it must agree with the
 * field there. Both log views are embedded at the bottom edge of the board, the strip visible and
 * the full log hidden, so opening the log means showing the second one over the first. The full
 * log lets the mouse through its own area, while the `boxContent` within it, of the same size,
 * takes it.
 */
export default {
  CopyTravelDlg: dialog({ resources: ['travel'] }, [
    box({ var: 'boxMap', ...fill, mouseEnabled: true }),
    picture('common/img_dilan.png', {
      left: 0,
      right: 0,
      bottom: 0,
      height: strip.height,
      mouseEnabled: true,
    }),
    column({}, [
      picture('common/img_biaoti.png', { top: 16, centerX: 0 }),
      label({ ...texts.title, ...centered, text: '八卦游历', top: 16, centerX: 0, width: 432, height: 76 }),
      iconButton('common/btn_bangzhu.png', { var: 'btnHelp', right: 16, top: 20 }),
      picture('common/img_heidi.png', { centerX: 0, top: 104, width: 320, height: 40, alpha: 0.7 }),
      label({
        var: 'lblAlreadyTimes',
        ...texts.text,
        ...centered,
        centerX: 0,
        top: 104,
        width: 320,
        height: 40,
      }),

      ani({ var: 'viewDropDice', centerX: 0, centerY: 0, width: 240, height: 240, autoPlay: false }),
      image({ var: 'imgDropComplete', centerX: 0, centerY: 0, width: 200, height: 200, visible: false }),

      iconButton('common/btn_fanhui.png', { var: 'btnBack', x: 24, bottom: 184 }),
      roundButton('btnDice', 'btn_shaizi', 144, { guide: 280103, centerX: 0, bottom: 184 }),
      roundButton('btnChallenge', 'btn_tiaozhan', 144, { centerX: 0, bottom: 184, visible: false }),
      roundButton('btnRefresh', 'btn_shuaxin', 104, { x: 584, bottom: 200 }),
      picture('common/img_heidi.png', {
        var: 'imgItemBg',
        x: 560,
        bottom: 152,
        width: 152,
        height: 40,
        alpha: 0.7,
      }),
      image({ var: 'imgItemIcon', x: 572, bottom: 154, width: 36, height: 36 }),
      label({ var: 'lblItemCount', valign: 'middle', x: 614, bottom: 152, height: 40, fontSize: 27 }),

      embed('CopyTravelNoticeView', { var: 'viewNotice', bottom: 0 }),
      embed('CopyTravelNoticeOtherView', { var: 'viewOpen', bottom: 0, visible: false }),
    ]),
  ]),

  CopyTravelNoticeView: view(strip, [
    noEvents({ x: 43, y: 20, width: 577, height: 104 }),
    arrow('imgOpen', 'img_shang', { x: 632, y: 32 }),
  ]),

  CopyTravelNoticeOtherView: view({ ...log, mouseThrough: true }, [
    box({ var: 'boxContent', ...log, mouseEnabled: true }, [
      picture('common/img_tanchuang.png', fill),
      label({
        ...texts.title,
        ...centered,
        color: '#ffc437',
        text: '游历事件',
        width: log.width,
        y: 16,
        height: 56,
      }),
      noEvents({ x: 28, y: 80, width: 664, height: 625 }),
      arrow('imgClose', 'img_xia', { centerX: 0, bottom: 32 }),
    ]),
  ]),

  CopyTravelNoticeCellView: view({ width: 574, height: 32 }, [html({ var: 'divNotice', width: 574 })]),

  CopyTravelNoticeOtherCellView: view({ width: 664, height: 48 }, [
    image({
      var: 'imgBg',
      skin: 'travel/img_youlizitidi.png',
      sizeGrid: '12,12,12,12',
      width: 664,
      height: 48,
    }),
    html({ var: 'divNotice', x: 17, y: 10, width: 630 }),
  ]),

  CopyTravelBoxView: view({ width: 98, height: 102 }, [
    ani({ var: 'aniBox', width: 98, height: 102 }),
    image({ var: 'imgIcon', centerX: 0, centerY: 0, width: 72, height: 72 }),
  ]),

  CopyTravelIntoFightComfirmDlg: dialog({ ...enemy, resources: ['travel'] }, [
    popPanel({ width: enemy.width, title: '狭路相逢' }),
    picture('common/img_neikuang.png', { x: 40, y: 104, width: 560, height: 400 }),
    embed('WgtAvatarView', { var: 'showActor', x: 200, y: 144, figureScale: 1.6, mouseEnabled: false }),
    label({ var: 'lblName', ...texts.heading, ...centered, y: 116, width: enemy.width, height: 40 }),
    hbox({ centerX: 0, y: 456, height: 40, space: 8 }, [
      label({ ...texts.text, text: '战力', valign: 'middle', height: 40 }),
      label({ var: 'fntConbat', ...texts.heading, color: colors.brightGold, valign: 'middle', height: 40 }),
    ]),
    label({ ...texts.text, ...centered, text: '击败或贿赂后可得', y: 520, width: enemy.width, height: 40 }),
    box({ y: 568, width: enemy.width, height: 96 }, [
      list({
        var: 'lstAward',
        cell: 'ItemIconView',
        on: 'render',
        repeatX: 5,
        repeatY: 1,
        width: 512,
        height: 96,
        spaceX: 8,
        hScrollBarSkin: '',
      }),
    ]),
    box({ x: 360, y: 696, width: 224, height: 40 }, [
      hbox({ centerX: 0, height: 40, space: 8 }, [
        image({ skin: 'item.d/22.png', width: 40, height: 40 }),
        label({ var: 'fcCost', ...texts.heading, valign: 'middle', height: 40 }),
      ]),
    ]),
    primaryButton({ var: 'btn_do', label: '战斗', x: 56, y: 744 }),
    goldButton({ var: 'btn_buy', label: '贿赂', x: 360, y: 744 }),
  ]),

  CopyTravelRewardsDlg: dialog({ ...rewards, resources: ['travel'] }, [
    popPanel({ width: rewards.width }),
    image({ skin: 'travel/img_gxtg.png', centerX: 0, y: 24, width: 320, height: 72 }),
    label({
      ...texts.heading,
      ...centered,
      text: '本场累计获得奖励',
      y: 128,
      width: rewards.width,
      height: 40,
    }),
    box({ y: 192, width: rewards.width, height: 320 }, [
      list({
        var: 'lstItem',
        cell: 'CopyTravelRewardCellView',
        on: 'render',
        repeatX: 4,
        width: 496,
        height: 320,
        spaceX: 16,
        spaceY: 16,
        vScrollBarSkin: '',
      }),
    ]),
    primaryButton({ var: 'btnOk', label: '确定', centerX: 0, y: 537 }),
  ]),

  CopyTravelRewardCellView: view({ width: 112, height: 144 }, [
    embed('ItemIcon', { var: 'itemIcon', x: 8, y: 8 }),
    image({ var: 'imgExtra', skin: 'travel/img_ewai.png', x: 0, y: 0, width: 56, height: 28 }),
  ]),

  CopyTravelVictoryResultDlg: dialog({ ...victory, resources: ['travel'] }, [
    popPanel({ width: victory.width, title: '战斗胜利' }),
    image({ var: 'imgHead', x: 152, y: 120, width: 96, height: 96 }),
    label({ var: 'lblLevel', ...texts.text, valign: 'middle', x: 272, y: 124, width: 240, height: 40 }),
    label({
      var: 'lblName',
      ...texts.heading,
      valign: 'middle',
      overflow: 'shrink',
      x: 272,
      y: 168,
      width: 240,
      height: 40,
    }),
    label({ ...texts.text, ...centered, text: '获得奖励', y: 248, width: victory.width, height: 40 }),
    box({ y: 304, width: victory.width, height: 112 }, [
      list({
        var: 'lstItem',
        cell: 'ItemIconView',
        on: 'render',
        repeatY: 1,
        width: 528,
        height: 104,
        spaceX: 8,
        hScrollBarSkin: '',
      }),
    ]),
    label({ var: 'lblTips', ...texts.small, ...centered, y: 464, width: victory.width, height: 40 }),
  ]),
};
