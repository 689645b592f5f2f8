/*
 * Describes the race dialogs, their pages and their list cells as plain data. The keys are the
 * names by which `cell` and `embed` refer to other entries, and a `var` has the name of the field
 * that the view class declares. Those fields are declared without a value in the classes, so
 * renaming one side alone leaves the code with nothing to work on. Texts and pictures given here
 * are the fixed ones or first values; the classes set the rest.
 */
import { ani, dialog, embed, image, label, view } from '../../base/layout';
import {
  centered,
  colors,
  column,
  fill,
  framedList,
  fullPanel,
  goldButton,
  iconRow,
  outlined,
  picture,
  popPanel,
  secondaryButton,
  smallButton,
  tabBar,
  texts,
} from '../../base/theme';

/**
 * The width serves both the dialog and its panel. The list fits in with 32 on either side: 32 +
 * 616 + 32 = 680.
 */
const preview = { width: 680, height: 880 } as const;
/**
 * Here the list leaves 20 on either side: 20 + 672 + 20 = 712.
 */
const help = { width: 712, height: 760 } as const;
/**
 * Top of the second and third stand; the first is raised by 16 to 120. Stands are 240 apart, and
 * placeholder (56 + 128 + 56) and prize (40 + 160 + 40) are centred in that width.
 */
const figureTop = 136;

/** The first of the race stands in the middle. */
const stands = [
  { place: 1, x: 240, top: figureTop - 16 },
  { place: 2, x: 0, top: figureTop },
  { place: 3, x: 480, top: figureTop },
];

/** Four rewards side by side. */
const iconScale = 0.54;
/**
 * Four rewards in 224 get 56 each, hence the reduced scale. In a ranking row it begins at 416 and
 * ends at 640, within the row's 656. `GoalDlg` repeats scale and size for its own row, which is
 * placed by `top` instead of `y`, so changes here don't reach it.
 */
const smallRewards = (x: number, y: number) => iconRow({ x, y, scale: iconScale, width: 224, height: 104 });

/**
 * Some elements share a place on purpose, and the classes show one at a time. In `GoalDlg` these
 * are `lblUnranked` and `lblRank`, and the two pages, of which the ranking starts visible to match
 * tab 0. The link buttons start at 16, 216 and 416 and are 192 wide, which leaves gaps of 8; they
 * stay hidden until a day supplies links. In `GoalHelpPackView` the icon and the cost come after
 * the button, because they lie over it, and `imgSoldOut` takes over when the button is hidden.
 */
export default {
  GoalDlg: dialog({}, [
    fullPanel({ titleSkin: '' }),
    column({}, [
      label({ var: 'lblDay', ...texts.heading, valign: 'middle', x: 32, top: 104, width: 120, height: 36 }),
      label({
        var: 'lblTime',
        ...texts.small,
        align: 'right',
        valign: 'middle',
        overflow: 'shrink',
        right: 32,
        top: 104,
        width: 480,
        height: 36,
      }),
      stands.map(({ place, x, top }) => [
        image({
          var: `imgEmpty${place}`,
          skin: 'goal/img_kongwei.png',
          x: x + 56,
          top: top + 136,
          width: 128,
          height: 160,
        }),
        embed('WgtAvatarView', { var: `viewActor${place}`, x, top, visible: false }),
        ani({ var: `aniPrize${place}`, x: x + 40, top: top + 364, width: 160, height: 48 }),
      ]),
      picture('common/img_heidi.png', { x: 24, top: 528, width: 672, height: 72 }),
      label({
        var: 'lblUnranked',
        ...texts.text,
        valign: 'middle',
        overflow: 'shrink',
        x: 40,
        top: 528,
        width: 480,
        height: 72,
      }),
      label({ var: 'lblRank', ...texts.value, valign: 'middle', x: 40, top: 528, width: 248, height: 72 }),
      iconRow({ x: 296, top: 538, scale: iconScale, width: 224, height: 104 }),
      smallButton({ var: 'btnPreview', label: '预告', right: 32, top: 528 }),
      tabBar({ var: 'tabPages', labels: '排行,目标', selectedIndex: 0, x: 24, top: 608 }),
      embed('GoalRankView', { var: 'viewRank', left: 0, right: 0, top: 688, bottom: 120 }),
      embed('GoalTargetView', {
        var: 'viewTarget',
        visible: false,
        left: 0,
        right: 0,
        top: 688,
        bottom: 120,
      }),
      [1, 2, 3].map((place) =>
        secondaryButton({
          var: `btnLink${place}`,
          visible: false,
          x: 16 + 200 * (place - 1),
          bottom: 16,
          width: 192,
        }),
      ),
    ]),
  ]),

  GoalRankView: view({ width: 720, height: 472 }, [
    framedList({
      var: 'lstRank',
      cell: 'GoalRankCellView',
      empty: '虚位以待',
      left: 24,
      right: 24,
      top: 0,
      bottom: 0,
    }),
  ]),

  GoalRankCellView: view({ width: 656, height: 80 }, [
    image({ var: 'imgRow', ...fill }),
    label({ var: 'lblRank', ...texts.heading, ...centered, x: 8, y: 0, width: 72, height: 80 }),
    label({
      var: 'lblName',
      ...texts.text,
      ...outlined,
      valign: 'middle',
      overflow: 'shrink',
      x: 96,
      y: 8,
      width: 184,
      height: 32,
    }),
    label({
      var: 'lblScore',
      ...texts.small,
      color: colors.text,
      ...outlined,
      valign: 'middle',
      overflow: 'shrink',
      x: 96,
      y: 40,
      width: 300,
      height: 32,
    }),
    smallRewards(416, 14),
  ]),

  GoalTargetView: view({ width: 720, height: 472 }, [
    framedList({
      var: 'lstTarget',
      cell: 'GoalTargetCellView',
      on: 'cellChildClick',
      left: 24,
      right: 24,
      top: 0,
      bottom: 0,
    }),
  ]),

  GoalPreviewDlg: dialog({ ...preview }, [
    popPanel({ width: preview.width, title: '竞技预告' }),
    framedList({ var: 'lstDay', cell: 'GoalPreviewCellView', x: 32, y: 112, width: 616, height: 736 }),
  ]),

  GoalPreviewCellView: view({ width: 600, height: 112 }, [
    picture('common/img_neikuang.png', fill),
    image({ var: 'imgIcon', x: 16, y: 16, width: 80, height: 80 }),
    label({ var: 'lblDay', ...texts.heading, valign: 'middle', x: 112, y: 16, width: 120, height: 40 }),
    label({ var: 'lblTheme', ...texts.text, valign: 'middle', x: 232, y: 16, width: 160, height: 40 }),
    label({ ...texts.small, text: '第一名：', valign: 'middle', x: 112, y: 60, width: 88, height: 36 }),
    label({
      var: 'lblWinner',
      ...texts.text,
      color: colors.gold,
      valign: 'middle',
      overflow: 'ellipsis',
      x: 200,
      y: 60,
      width: 232,
      height: 36,
    }),
    image({ var: 'imgState', right: 16, centerY: 0 }),
  ]),

  GoalHelpDlg: dialog({ ...help }, [
    popPanel({ width: help.width, title: '七日助力' }),
    label({ var: 'lblTime', ...texts.text, ...centered, centerX: 0, y: 104, width: 400, height: 36 }),
    framedList({
      var: 'lstPack',
      cell: 'GoalHelpPackView',
      on: 'cellChildClick',
      empty: '今日没有助力礼包',
      x: 20,
      y: 148,
      width: 672,
      height: 576,
    }),
  ]),

  GoalHelpPackView: view({ width: 656, height: 176 }, [
    picture('common/img_neikuang.png', fill),
    label({ var: 'lblPlace', ...texts.heading, valign: 'middle', x: 16, y: 8, width: 160, height: 40 }),
    label({ var: 'lblLeft', ...texts.small, valign: 'middle', x: 184, y: 8, width: 200, height: 40 }),
    iconRow({ x: 16, y: 56, width: 380, height: 112 }),
    embed('ListPrice', { var: 'viewPrice', x: 408, y: 24 }),
    goldButton({ var: 'btnBuy', right: 16, y: 80 }),
    image({ var: 'imgIngot', skin: 'item.d/22.png', x: 468, y: 100, width: 40, height: 40 }),
    label({
      var: 'lblCost',
      ...texts.onButton,
      valign: 'middle',
      x: 516,
      y: 100,
      width: 96,
      height: 40,
    }),
    image({ var: 'imgSoldOut', skin: 'common/img_yishouqing.png', visible: false, right: 32, centerY: 0 }),
  ]),
};
