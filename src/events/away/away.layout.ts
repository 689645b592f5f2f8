/*
 * Lays out the page of offline rewards and the row for one system's missed runs. Cultivation takes
 * the upper part, with time, rewards and claim button; the space below the section title holds
 * either the missed runs or the day's tasks.
 */
import { box, embed, image, label, list, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  goldButton,
  iconRow,
  pages,
  picture,
  section,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * The page box is 720 wide; less 24 on either side for the list and 16 more, that makes 656.
 */
const rowWidth = 656;
const iconScale = 0.75;
/**
 * `lstTask` repeats these numbers with 8 more on each side (32, 32, 336, 16), so a change here has
 * to be made there too.
 */
const listPlace = { left: 24, right: 24, top: 328, bottom: 8 } as const;

/**
 * The `var` names are the fields declared in the view classes, and together with `on` they match
 * handlers such as `onLstBonusRender`, so renaming one side breaks the other. Both lower lists
 * start hidden until the view knows which to show. `lstBonus` fits three cells, 3 * 112 + 2 * 16 =
 * 368 of 376, in a single row, and further ones are reached by scrolling sideways. In the retrieve
 * row `imgTaken` and `btnGet` share the same right edge and vertical centre, so only one should be
 * visible at a time.
 */
export default {
  OfflineRewardView: view({ ...pages.singleSize, ...fill }, [
    box({ centerX: 0, width: 720, top: 0, bottom: 0, mouseThrough: true }, [
      picture('common/img_neikuang.png', { x: 24, y: 8, width: 672, height: 240 }),
      label({
        var: 'lblTime',
        ...texts.heading,
        valign: 'middle',
        overflow: 'shrink',
        x: 48,
        y: 24,
        width: 624,
        height: 48,
      }),
      list({
        var: 'lstBonus',
        cell: {
          width: 112,
          height: 136,
          parts: [
            embed('ItemIconView', { var: 'viewItem', centerX: 0 }),
            label({
              var: 'lblRate',
              ...texts.small,
              ...centered,
              color: '#00ff30',
              overflow: 'shrink',
              x: -4,
              y: 100,
              width: 120,
              height: 32,
            }),
          ],
        },
        on: 'render',
        x: 48,
        y: 88,
        width: 376,
        height: 136,
        repeatY: 1,
        spaceX: 16,
        hScrollBarSkin: ' ',
      }),
      goldButton({ var: 'btnGet', label: '领取', right: 48, y: 112 }),
      section('错过的收获', { x: 24, y: 264, width: 672 }),
      framedList({
        var: 'lstRetrieve',
        cell: 'RetrieveCellView',
        on: 'cellChildClick',
        visible: false,
        ...listPlace,
      }),
      // Takes the place of the other one in its frame.
      list({
        var: 'lstTask',
        cell: 'DailyTaskCellView',
        on: 'cellChildClick',
        empty: '今日暂无任务',
        visible: false,
        vScrollBarSkin: '',
        spaceY: 8,
        left: 32,
        right: 32,
        top: 336,
        bottom: 16,
      }),
    ]),
  ]),

  RetrieveCellView: view({ width: rowWidth, height: 144 }, [
    picture('common/img_neikuang.png', { width: rowWidth, height: 144 }),
    image({ var: 'imgIcon', x: 16, y: 12, width: 80, height: 80 }),
    label({ var: 'lblTimes', ...texts.value, ...centered, x: 8, y: 96, width: 96, height: 36 }),
    label({
      var: 'lblDuration',
      ...texts.text,
      valign: 'middle',
      overflow: 'shrink',
      x: 112,
      y: 12,
      width: 148,
      height: 36,
    }),
    label({
      var: 'lblTitle',
      ...texts.small,
      color: colors.gold,
      valign: 'middle',
      x: 264,
      y: 12,
      width: 120,
      height: 36,
      overflow: 'shrink',
    }),
    label({
      var: 'lblVip',
      ...texts.small,
      color: colors.gold,
      valign: 'middle',
      x: 388,
      y: 12,
      width: 120,
      height: 36,
      overflow: 'shrink',
    }),
    iconRow({ x: 108, y: 58, scale: iconScale, width: 384, spaceX: 17 }),
    smallButton({ var: 'btnGet', label: '领取', right: 16, centerY: 0 }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', right: 16, centerY: 0, visible: false }),
  ]),
};
