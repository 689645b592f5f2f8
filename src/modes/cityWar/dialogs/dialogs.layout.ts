/*
 * Describes the city war dialogs, pages and list cells as data, each entry keyed by the name of
 * its view class. The builders turn sizes, texts and styles into parts when the module loads, so
 * nothing here depends on the state of the game. Names, goods and scores are left blank, bars
 * start at 0, and some parts that suit only certain states start hidden. Entries refer to each
 * other by string, as a list does to its cell, so a renamed entry must be renamed there too.
 */
import {
  box,
  dialog,
  embed,
  html,
  image,
  type ListProps,
  label,
  list,
  type Parts,
  view,
  viewStack,
} from '../../../base/layout';
import {
  centered,
  colors,
  column,
  fill,
  framedList,
  fullPanel,
  goldButton,
  iconRow,
  pages,
  picture,
  popPanel,
  primaryButton,
  progress,
  secondaryButton,
  section,
  smallButton,
  tabBar,
  texts,
} from '../../../base/theme';

/**
 * Sizes of the dialogs. The panel and the labels centred across a whole dialog take their width
 * from here, but other positions are written out by hand, so a changed size means going through
 * those as well.
 */
const free = { width: 600, height: 440 } as const;
/**
 * As wide as `own`, since both hold `lord`, a box of 560 with 40 on either side. The yield boxes
 * end at 472 + 168 = 640, and the buttons follow at 680.
 */
const enemy = { width: 640, height: 808 } as const;
/**
 * The list of events ends at 704 + 208 = 912; below it stand two rows of buttons, at 928 and 1024.
 */
const own = { width: 640, height: 1128 } as const;
const goods = { width: 640, height: 328 } as const;
/**
 * The list of 600 keeps 40 free on each side, and 104 + 816 = 920 leaves the same 40 below it.
 */
const reports = { width: 680, height: 960 } as const;

/**
 * Side of one cell of goods and also the height of a row, so that a row is exactly one cell high.
 * With gaps of 8, five cells take 5 × 96 + 4 × 8 = 512 and fit a row of 520 or 528; a sixth would
 * need 616.
 */
const icon = 96;
/**
 * Cells are 16 narrower than their list, here 584 in 600. The button for help covers 472 to 576 at
 * the top right, which is why the time beside it ends at 460.
 */
const report = { width: 584, height: 200 } as const;
/**
 * The button begins at 656 - 12 - 144 = 500, so the title has to end before that, at 496, and the
 * icons at 472.
 */
const target = { width: 656, height: 168 } as const;
/**
 * The name and score end at 312 and the icons begin at 328. The words for an empty rank lie over
 * the name and score, so only one or the other can be shown.
 */
const place = { width: 656, height: 112 } as const;
/**
 * Place of both yield boxes within their parent. The label for a city without yield takes its `y`
 * and `height` from here too, so it moves along with the boxes it stands in for.
 */
const yieldBox = { y: 472, width: 248, height: 168 } as const;

/** Who holds a city: his figure and, beside it, what is known of him. */
const lord: Parts = [
  box({ x: 40, y: 104, width: 560, height: 288, mouseThrough: true }, [
    picture('common/img_neikuang.png', fill),
    embed('WgtAvatarView', { var: 'viewLord', x: 8, y: -40, figureScale: 1.6, mouseEnabled: false }),
    label({ var: 'lblCity', ...texts.heading, overflow: 'shrink', x: 264, y: 32, width: 280, height: 36 }),
    label({ var: 'lblName', ...texts.text, overflow: 'shrink', x: 264, y: 88, width: 280, height: 32 }),
    label({ var: 'lblGuild', ...texts.small, overflow: 'shrink', x: 264, y: 128, width: 280, height: 32 }),
    label({ ...texts.small, text: '战力', x: 264, y: 168 }),
    label({ var: 'lblCombat', ...texts.value, color: colors.brightGold, x: 320, y: 166, width: 200 }),
    image({
      var: 'imgWatch',
      on: 'click',
      skin: 'rank/img_chakan.png',
      x: 260,
      y: 204,
      width: 72,
      height: 72,
    }),
  ]),
];

/**
 * One row of goods. `width` is what the row takes up in its parent, so it is divided by the scale
 * that shrinks the list again: 232 at 0.75 becomes 309 inside, room for three cells (3 × 96 + 2 ×
 * 8 = 304). `showYield` divides by `scaleX` in the same way, so its callers pass the outer width
 * as well. The height is not divided, and such a row appears 72 high. The remaining props come
 * last and can replace the defaults, but not the computed width.
 */
const yieldRow = ({ width = 0, scale = 1, ...props }: Omit<ListProps, 'cell'> & { scale?: number }) =>
  list({
    cell: 'CityWarRewardCellView',
    repeatY: 1,
    spaceX: 8,
    hScrollBarSkin: ' ',
    width: width / scale,
    height: icon,
    scaleX: scale,
    scaleY: scale,
    ...props,
  });

/**
 * A captioned box with a small row of goods. `group` names the whole box and `name` the list
 * within it, so the box can be shown, hidden or moved together with its caption. Two of them stand
 * side by side in a parent of 560: the first covers 26 to 274, the second 285 to 533.
 */
const yields = (group: string, name: string, caption: string, x: number) =>
  box({ var: group, x, ...yieldBox }, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    label({
      ...texts.text,
      ...centered,
      color: colors.gold,
      text: caption,
      y: 12,
      width: yieldBox.width,
      height: 32,
    }),
    yieldRow({ var: name, scale: 0.75, width: 232, x: 8, y: 68 }),
  ]);

/**
 * Parts that overlap are listed from back to front: the backing picture first, the text of a
 * progress bar after the bar. Alternatives share one place and start hidden, as `boxNext` and
 * `lblDone` do, or `btnGuarding`, which would cover parts of the two buttons beside it. In the
 * enemy dialog the box around the yields begins at the top and lies over `lord`; its
 * `mouseThrough` lets clicks reach `imgWatch` below.
 */
export default {
  CityWarCityInfoDlg: dialog(free, [
    popPanel({ width: free.width, title: '空城' }),
    label({ var: 'lblCity', ...texts.heading, ...centered, y: 104, width: free.width, height: 40 }),
    label({ ...texts.small, ...centered, text: '驻守后可定时获得', y: 152, width: free.width, height: 32 }),
    box({ y: 200, width: free.width, height: icon }, [
      yieldRow({ var: 'lstReward', on: 'render', width: 520 }),
    ]),
    primaryButton({ var: 'btnDefend', label: '驻 守', centerX: 0, y: 328, width: 200 }),
  ]),

  CityWarEnemyInfoDlg: dialog(enemy, [
    popPanel({ width: enemy.width, title: '城池' }),
    lord,
    label({ ...texts.text, text: '驻守进度', x: 40, y: 412 }),
    progress({ var: 'barProgress', value: 0, x: 152, y: 412, width: 448, height: 32 }),
    label({ var: 'lblProgress', ...texts.outlined, ...centered, x: 152, y: 412, width: 448, height: 32 }),
    box({ x: 40, y: 0, width: 560, height: 640, mouseThrough: true }, [
      yields('boxRevenue', 'lstRevenue', '城池收益', 26),
      yields('boxPlunder', 'lstPlunder', '可掠夺', 285),
      label({
        var: 'lblNoYield',
        ...texts.small,
        ...centered,
        text: '领主刚刚入驻，城中尚无收益',
        y: yieldBox.y,
        width: 560,
        height: yieldBox.height,
        visible: false,
      }),
    ]),
    primaryButton({ var: 'btnGuarding', label: '防 守', centerX: 0, y: 680, width: 200, visible: false }),
    goldButton({ var: 'btnPlunder', label: '掠 夺', x: 96, y: 680, width: 200 }),
    primaryButton({ var: 'btnAttack', label: '攻 城', x: 344, y: 680, width: 200 }),
  ]),

  CityWarMyCityInfoDlg: dialog(own, [
    popPanel({ width: own.width, title: '我的城池' }),
    lord,
    label({ ...texts.text, text: '驻守剩余', x: 40, y: 412 }),
    label({ var: 'lblGarrison', ...texts.value, x: 152, y: 412, width: 160 }),
    progress({ var: 'barBox', value: 0, x: 40, y: 460, width: 560, height: 32 }),
    label({ var: 'lblBar', ...texts.outlined, ...centered, x: 40, y: 460, width: 560, height: 32 }),
    label({ var: 'lblBoxDesc', ...texts.small, ...centered, x: 40, y: 496, width: 560, height: 32 }),
    section('奇遇所得', { x: 40, y: 536, width: 560 }),
    box({ x: 40, y: 592, width: 560, height: icon }, [
      yieldRow({ var: 'lstEventReward', empty: '驻守期间或有奇遇', width: 528, x: 16 }),
    ]),
    framedList({
      var: 'lstEvent',
      on: 'render',
      cell: { width: 528, height: 32, parts: [html({ name: 'htmlEvent', x: 24, width: 496, height: 32 })] },
      empty: '暂无奇遇',
      x: 40,
      y: 704,
      width: 560,
      height: 208,
    }),
    secondaryButton({ var: 'btnEarnings', label: '城池收益', x: 40, y: 928, width: 272 }),
    secondaryButton({ var: 'btnBattleField', label: '战报', x: 328, y: 928, width: 272 }),
    goldButton({ var: 'btnProtect', label: '开启保护', x: 40, y: 1024, width: 272 }),
    primaryButton({ var: 'btnPlunder', label: '防 守', x: 328, y: 1024, width: 272 }),
  ]),

  CityWarAwardShowDlg: dialog(goods, [
    popPanel({ width: goods.width, title: '城池收益', close: false }),
    box({ x: 40, y: 128, width: 560, height: icon }, [
      yieldRow({ var: 'lstReward', empty: '暂无收益', width: 528, x: 16 }),
    ]),
    label({
      ...texts.small,
      ...centered,
      text: '驻守结束时，全部收益由邮件送达',
      y: 248,
      width: goods.width,
      height: 32,
    }),
  ]),

  CityWarBattleFieldDlg: dialog({ ...reports, resources: ['citywar'] }, [
    popPanel({ width: reports.width, title: '战报' }),
    framedList({
      var: 'lstReport',
      on: 'cellChildClick',
      cell: 'CityWarBattleFieldCellView',
      empty: '暂无战报信息',
      x: 40,
      y: 104,
      width: 600,
      height: 816,
    }),
  ]),

  CityWarBattleFieldCellView: view(report, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    image({ var: 'imgResult', x: 12, y: 12, width: 72, height: 72 }),
    label({ var: 'lblTime', ...texts.small, valign: 'middle', x: 100, y: 8, width: 360, height: 72 }),
    html({ var: 'htmlReport', x: 100, y: 84, width: 468, height: 108 }),
    smallButton({ var: 'btnWanted', label: '求援', right: 8, y: 8, width: 104, height: 72 }),
  ]),

  CityWarRewardCellView: view({ width: icon, height: icon }, [embed('ItemIcon', { var: 'viewitem' })]),

  CityWarRankDlg: dialog({ resources: ['citywar'] }, [
    fullPanel({ title: '攻城积分' }),
    column({}, [
      viewStack({ var: 'viewStack', ...pages.single, mouseThrough: true }, [
        'CityWarRankTargetView',
        'CityWarRankView',
      ]),
      tabBar({ var: 'babTitle', labels: '目标奖励,排行榜奖励', x: 16, bottom: 16 }),
    ]),
  ]),

  CityWarRankTargetView: view({ ...pages.singleSize, ...fill }, [
    box({ x: 24, top: 8, width: 672, height: 184 }, [
      picture('common/img_neikuang.png', fill),
      label({ ...texts.text, text: '我的积分', x: 24, y: 24 }),
      label({ var: 'lblIntegralVal', ...texts.value, x: 128, y: 24, width: 120 }),
      box({ var: 'boxNext', x: 264, y: 24, width: 384, height: 32, visible: false }, [
        label({ ...texts.text, text: '距下一目标还差', width: 176 }),
        label({ var: 'lblNext', ...texts.value, x: 184, width: 160 }),
      ]),
      label({
        var: 'lblDone',
        ...texts.value,
        text: '今日奖励已达成',
        x: 264,
        y: 24,
        width: 384,
        visible: false,
      }),
      progress({ var: 'barNext', value: 0, x: 24, y: 80, width: 624, height: 32 }),
      label({ ...texts.small, text: '开始时间', x: 24, y: 132 }),
      label({ var: 'lblTime', ...texts.small, color: colors.text, x: 120, y: 132, width: 400 }),
    ]),
    framedList({
      var: 'lstTarget',
      on: 'cellChildClick',
      cell: 'CityWarRankTargetCellView',
      left: 24,
      right: 24,
      top: 208,
      bottom: 24,
    }),
  ]),

  CityWarRankTargetCellView: view(target, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    label({ var: 'lblTitle', ...texts.text, color: colors.gold, x: 16, y: 12, width: 480, height: 32 }),
    iconRow({ x: 16, y: 56, width: 456 }),
    smallButton({ var: 'btnGet', label: '领取奖励', right: 12, y: 72, width: 144 }),
    image({
      var: 'imgGet',
      skin: 'common/img_yilingqu2.png',
      right: 24,
      y: 80,
      visible: false,
      mouseEnabled: false,
    }),
  ]),

  CityWarRankView: view({ ...pages.singleSize, ...fill }, [
    box({ x: 24, top: 8, width: 672, height: 112 }, [
      picture('common/img_neikuang.png', fill),
      label({ ...texts.text, text: '我的积分', x: 24, y: 16 }),
      label({ var: 'lblScore', ...texts.value, x: 128, y: 16, width: 160 }),
      label({ ...texts.text, text: '我的排名', x: 344, y: 16 }),
      label({ var: 'lblRank', ...texts.value, x: 448, y: 16, width: 160 }),
      label({ ...texts.small, text: '结算时间', x: 24, y: 64 }),
      label({ var: 'lblTime', ...texts.small, color: colors.text, x: 120, y: 64, width: 400 }),
    ]),
    framedList({
      var: 'lstRank',
      cell: 'CityWarRankCellView',
      left: 24,
      right: 24,
      top: 136,
      bottom: 24,
    }),
  ]),

  CityWarRankCellView: view(place, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    image({ var: 'imgRank', x: 12, width: 72, height: 72, centerY: 0 }),
    picture('common/img_heidi.png', { var: 'imgRankBg', x: 20, width: 56, height: 40, centerY: 0 }),
    label({ var: 'lblRank', ...texts.heading, ...centered, x: 12, width: 72, height: place.height }),
    label({ var: 'lblName', ...texts.text, overflow: 'shrink', x: 96, y: 24, width: 216, height: 32 }),
    label({ var: 'lblScore', ...texts.small, x: 96, y: 60, width: 216, height: 28 }),
    label({
      var: 'lblNobody',
      ...texts.small,
      valign: 'middle',
      text: '—虚位以待—',
      x: 96,
      width: 216,
      height: place.height,
    }),
    iconRow({ x: 328, y: 8, width: 312 }),
  ]),
};
