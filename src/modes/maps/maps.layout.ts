/*
 * Describes the screens of the maps as plain data: the scrolling world map, the cell of a task,
 * the three dialogs about an area, the small map and the icons and rows on it. A var is the name
 * under which the view class declares the same part as a field, and a cell names the view that
 * draws one entry of a list. The three area dialogs share their size, title and enter button, and
 * two of them share the task block, so a change to a shared piece shows in all its users.
 */
import { dialog, embed, html, image, label, panel, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  pages,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  texts,
} from '../../base/theme';

/**
 * The size of all three area dialogs. The positions below are fixed numbers reckoned for it, so a
 * smaller height would push the enter button at y 936 towards the edge or past it.
 */
const area = { width: 656, height: 1040 } as const;
/**
 * Slightly narrower than the lists that hold it, 576 against 592.
 */
const task = { width: 576, height: 104 } as const;
/**
 * Leaves equal margins in an area dialog: 32 + 592 + 32 = 656. It is spread into the framed lists
 * there, which add their own y and height.
 */
const inner = { x: 32, width: 592 } as const;

/**
 * One description used by three dialogs, each of whose classes reaches the picture as imgTitle.
 */
const title = image({ var: 'imgTitle', width: 280, height: 72, y: 14, centerX: 0 });
/**
 * The handler follows the var: WorldDesDlg answers it in onBtninClick, so the odd spelling has to
 * stay the same in both places.
 */
const enter = primaryButton({ var: 'btnin', label: '前往', centerX: 0, y: 936, width: 220 });
/**
 * Heading, progress count and list as one block whose top is y; the list starts 44 below. Called
 * with 420 and 456 the list runs from 464 to 920, with 344 and 520 from 388 to 908, and both end
 * above the enter button at 936. A new pair of numbers has to keep y + 44 + height below that.
 */
const tasks = (y: number, height: number) => [
  label({ ...texts.heading, text: '任务', x: 40, y }),
  label({ var: 'lblTaskProgress', ...texts.value, x: 112, y: y + 2, width: 120 }),
  framedList({ var: 'lstTask', cell: 'KillTaskCellView', empty: '暂无任务', ...inner, y: y + 44, height }),
];

/**
 * The keys are the names of view classes, so a class and its key are renamed together. In the task
 * cell the three rewards stand at x 272, 372 and 472, and the last has 104 left up to the edge at
 * 576. The small-map buttons are 176 wide with gaps of 16, from 40 to 600 in a dialog of 640. The
 * boss and NPC icons are anchored at their middle, so the position they are given is that of their
 * centre, and they let the mouse through to what lies beneath.
 */
export default {
  WorldMapView: view({ ...pages.singleSize, ...fill }, [
    panel({ var: 'panZones', width: 720, centerX: 0, top: 0, bottom: 0, vScrollBarSkin: '' }, []),
  ]),

  KillTaskCellView: view(task, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    picture('common/img_frame.png', { x: 8, y: 12, width: 80, height: 80 }),
    image({ var: 'imgHead', x: 12, y: 16, width: 72, height: 72 }),
    label({ var: 'lblName', ...texts.text, overflow: 'shrink', x: 100, y: 12, width: 168, height: 28 }),
    label({ var: 'lblTask', ...texts.small, overflow: 'shrink', x: 100, y: 42, width: 168, height: 26 }),
    html({ var: 'htmlProgress', x: 100, y: 70, width: 116, height: 28 }),
    [1, 2, 3].map((place) =>
      embed('ItemIconView', { var: `viewReward${place}`, x: 172 + 100 * place, y: 4 }),
    ),
    label({
      var: 'imgFinish',
      ...texts.outlined,
      ...centered,
      color: colors.jade,
      text: '已完成',
      x: 8,
      y: 60,
      width: 80,
      height: 28,
    }),
  ]),

  WorldDesDlg: dialog(area, [
    popPanel({ width: area.width, title: '' }),
    title,
    picture('common/img_frame.png', { x: 40, y: 112, width: 112, height: 112 }),
    image({ var: 'imgBossHead', x: 46, y: 118, width: 100, height: 100 }),
    label({ var: 'lblBossName', ...texts.heading, x: 176, y: 124, width: 400 }),
    label({ ...texts.text, text: '推荐等级', x: 176, y: 172 }),
    label({ var: 'lblLv', ...texts.value, x: 288, y: 172, width: 120 }),
    label({ ...texts.heading, text: '掉落', x: 40, y: 240 }),
    framedList({
      var: 'lstAward',
      cell: 'ItemIconView',
      repeatX: 5,
      spaceX: 8,
      ...inner,
      y: 284,
      height: 120,
    }),
    tasks(420, 456),
    enter,
  ]),

  WildBoosDesDlg: dialog(area, [
    popPanel({ width: area.width, title: '' }),
    title,
    framedList({
      var: 'lstBoss',
      cell: { width: 104, height: 104, parts: [image({ var: 'imgHead', width: 104, height: 104 })] },
      on: 'render',
      repeatX: 5,
      ...inner,
      y: 112,
      height: 124,
    }),
    html({ var: 'divText', x: 40, y: 248, width: 576, height: 96 }),
    label({ ...texts.text, text: '推荐等级', x: 40, y: 356 }),
    label({ var: 'lblLv', ...texts.value, x: 152, y: 356, width: 80 }),
    label({ ...texts.heading, text: '收集', x: 40, y: 396 }),
    framedList({
      var: 'lstAward',
      cell: 'CollectItemCellView',
      empty: '暂无收集',
      repeatX: 4,
      spaceX: 8,
      ...inner,
      y: 436,
      height: 288,
    }),
    html({ var: 'divTips', x: 72, y: 736, width: 510, height: 50 }),
    label({ var: 'lblCondition', ...texts.text, ...centered, y: 824, width: area.width, height: 32 }),
    label({ var: 'lblCost', ...texts.value, ...centered, y: 864, width: area.width, height: 32 }),
    enter,
  ]),

  BossHouseDesDlg: dialog(area, [
    popPanel({ width: area.width, title: '' }),
    title,
    label({ var: 'lblNeedDesc1', ...texts.text, x: 40, y: 116 }),
    label({ var: 'lblNeed1', ...texts.value, x: 240, y: 116 }),
    label({ var: 'lblNeedDesc2', ...texts.text, x: 40, y: 156 }),
    label({ var: 'lblNeed2', ...texts.text, x: 240, y: 156 }),
    secondaryButton({ var: 'btnReward', label: '任务奖励', x: 456, y: 112, width: 160, height: 76 }),
    framedList({
      var: 'boxReward',
      cell: 'ItemIconView',
      repeatX: 5,
      spaceX: 8,
      ...inner,
      y: 208,
      height: 120,
    }),
    tasks(344, 520),
    enter,
  ]),

  SmallMapDlg: dialog({ width: 640, height: 800 }, [
    popPanel({ width: 640, title: '地图' }),
    label({ var: 'lblMapName', ...texts.heading, ...centered, y: 100, width: 640, height: 32 }),
    picture('common/img_neikuang.png', { x: 36, y: 140, width: 568, height: 364 }),
    panel({ var: 'panelMiniMap', x: 44, y: 148, width: 552, height: 348 }, []),
    framedList({
      var: 'lstState',
      cell: 'MonsterStateCellView',
      empty: '此地没有首领',
      x: 36,
      y: 516,
      width: 568,
      height: 152,
    }),
    secondaryButton({ var: 'btnRandom', label: '随机传送', x: 40, y: 692, width: 176, height: 76 }),
    secondaryButton({ var: 'btnMainCity', label: '返回主城', x: 232, y: 692, width: 176, height: 76 }),
    primaryButton({ var: 'btnWorldMap', label: '世界地图', x: 424, y: 692, width: 176, height: 76 }),
  ]),
  BossSmallMapIconView: view({ width: 96, height: 76, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false }, [
    image({ var: 'imgIcon', centerX: 0, y: 0, width: 40, height: 40 }),
    label({ var: 'lblName', ...texts.outlined, ...centered, fontSize: 16, y: 40, width: 96, height: 20 }),
    label({ var: 'lblCounter', ...texts.outlined, ...centered, fontSize: 14, y: 0, width: 96, height: 40 }),
  ]),
  NpcSmallMapIconView: view({ width: 96, height: 48, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false }, [
    image({ var: 'imgIcon', centerX: 0, y: 4, width: 24, height: 24 }),
    label({ var: 'lblName', ...texts.outlined, ...centered, fontSize: 14, y: 28, width: 96, height: 20 }),
  ]),
  MonsterStateCellView: view({ width: 552, height: 32 }, [
    html({ var: 'divLog', x: 8, y: 4 }),
    label({ var: 'lblRemainTime', ...texts.small, y: 4, visible: false }),
  ]),
};
