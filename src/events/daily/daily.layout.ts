/*
 * Lays out the daily task page, its chest and task cells, and the dialog that explains an
 * activity. The keys of the exported object are the names of the view classes, and each var is the
 * name under which such a class reaches the element, so renaming one means renaming it in the
 * class too. Values that change with the state, such as texts, chest places and list data, are set
 * by the classes; here stand only places, styles and fixed texts.
 */
import { ani, box, button, dialog, image, label, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  iconRow,
  pages,
  picture,
  popPanel,
  progress,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * The task list is 672 wide, 720 less 24 on either side, so a row leaves 16 of it free.
 */
const rowWidth = 656;
const iconScale = 0.75;
/**
 * The panel and the labels take their widths from here, so a wider dialog widens them along with
 * it.
 */
const tips = { width: 600, height: 560 } as const;

/**
 * One line of the tips dialog: a fixed title and beside it the label that the class fills. The
 * value starts at 168, where the title ends, and is 600 - 208 = 392 wide, so it stops at 560 and
 * leaves the same margin of 40 as on the left. Text that is too long shrinks, since the lines
 * stand only 48 apart.
 */
const fact = (name: string, title: string, y: number) => [
  label({ ...texts.heading, text: title, valign: 'middle', x: 40, y, width: 128, height: 40 }),
  label({
    var: name,
    ...texts.text,
    valign: 'middle',
    overflow: 'shrink',
    x: 168,
    y,
    width: tips.width - 208,
    height: 40,
  }),
];

/**
 * In DailyTaskView, barActive and boxChests must keep the same x and width, 48 and 624: the class
 * places the chests and fills the bar by the same share of the width, and they would drift apart
 * otherwise. In DailyTaskCellView, btnGet and imgFinish hold the same place at the right, and
 * imgFinish starts hidden.
 */
export default {
  DailyTaskView: view({ ...pages.singleSize, ...fill }, [
    box({ centerX: 0, width: 720, top: 0, bottom: 0, mouseThrough: true }, [
      picture('common/img_neikuang.png', { x: 24, y: 8, width: 672, height: 336 }),
      label({ ...texts.heading, text: '活跃度:', valign: 'middle', x: 48, y: 20, height: 40 }),
      label({ var: 'lblActive', ...texts.value, valign: 'middle', x: 140, y: 20, width: 120, height: 40 }),
      label({
        ...texts.small,
        text: '每日5:00刷新',
        align: 'right',
        valign: 'middle',
        x: 472,
        y: 20,
        width: 200,
        height: 40,
      }),
      progress({ var: 'barActive', x: 48, y: 168, width: 624 }),
      box({ var: 'boxChests', x: 48, y: 64, width: 624, height: 128 }),
      label({
        var: 'lblReward',
        ...texts.text,
        valign: 'middle',
        overflow: 'shrink',
        x: 48,
        y: 224,
        // So that it breaks behind the number.
        width: 216,
        height: 96,
        wordWrap: true,
      }),
      iconRow({ x: 304, y: 224, width: 376, spaceX: 4 }),
      framedList({
        var: 'lstTask',
        cell: 'DailyTaskCellView',
        on: 'cellChildClick',
        empty: '今日暂无任务',
        left: 24,
        right: 24,
        top: 360,
        bottom: 8,
      }),
    ]),
  ]),

  DailyTaskBoxCellView: view({ width: 88, height: 128 }, [
    image({ var: 'imgBox', x: 8, y: 4, width: 72, height: 72 }),
    ani({
      var: 'aniBox',
      skin: 'ani.d/dailyTask/xiangzi.json',
      autoPlay: false,
      visible: false,
      mouseEnabled: false,
      x: 0,
      y: -4,
      width: 88,
      height: 88,
    }),
    picture('common/img_xiala.png', { var: 'imgArrow', visible: false, x: 28, y: -20 }),
    label({ var: 'lblPoint', ...texts.outlined, ...centered, y: 76, width: 88, height: 28 }),
  ]),

  DailyTaskCellView: view({ width: rowWidth, height: 128 }, [
    picture('common/img_neikuang.png', { width: rowWidth, height: 128 }),
    button({ var: 'btnIcon', x: 16, y: 24, width: 80, height: 80, on: 'click' }),
    label({
      var: 'lblText',
      ...texts.text,
      valign: 'middle',
      overflow: 'shrink',
      x: 112,
      y: 8,
      width: 288,
      height: 36,
    }),
    label({ var: 'lblProgress', ...texts.text, valign: 'middle', y: 8, height: 36 }),
    iconRow({ x: 108, y: 48, scale: iconScale, width: 240 }),
    label({
      var: 'lblPoint',
      ...texts.small,
      color: colors.gold,
      valign: 'middle',
      x: 360,
      y: 64,
      width: 136,
      height: 40,
    }),
    smallButton({ var: 'btnGet', right: 16, centerY: 0 }),
    image({ var: 'imgFinish', skin: 'common/img_yilingqu.png', right: 16, centerY: 0, visible: false }),
  ]),

  DailyTaskTipsDlg: dialog({ ...tips }, [
    popPanel({ width: tips.width, title: '活动说明' }),
    label({
      var: 'lblName',
      ...texts.heading,
      ...centered,
      x: 40,
      y: 104,
      width: tips.width - 80,
      height: 40,
    }),
    fact('lblTime', '活动时间:', 160),
    fact('lblForm', '活动形式:', 208),
    fact('lblLimit', '活动限制:', 256),
    label({ ...texts.heading, text: '活动描述:', valign: 'middle', x: 40, y: 304, width: 128, height: 40 }),
    label({
      var: 'lblDesc',
      ...texts.text,
      wordWrap: true,
      leading: 8,
      overflow: 'shrink',
      x: 168,
      y: 310,
      width: tips.width - 208,
      height: 88,
    }),
    iconRow({ x: 40, y: 424, width: tips.width - 80, spaceX: 4 }),
  ]),
};
