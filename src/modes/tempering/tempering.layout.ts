/*
 * Lays out the tempering page, a framed list that fills it, and the row drawn for each of its
 * entries. Both views have a list named `lstItem`: the page's holds the rows, a row's holds the
 * reward icons.
 */
import { box, hbox, image, label, list, view } from '../../base/layout';
import { colors, fill, framedList, pages, picture, primaryButton, texts } from '../../base/theme';

/**
 * The row's own height; its parts are placed by hand, with the picture in the upper 208 and the
 * rewards and button below.
 */
const row = { width: 656, height: 328 } as const;

/**
 * The dark strip covers the last 40 of the picture, from 168 to 208, and carries the opening time
 * on the left. `boxTimes` and `boxCost` lie on the same spot at its right, and `setData` chooses
 * between them.
 */
export default {
  TemperingView: view({ ...pages.doubleSize, ...fill }, [
    framedList({
      var: 'lstItem',
      cell: 'TemperingCellView',
      on: 'render',
      empty: '暂无可参加的历练',
      left: 24,
      right: 24,
      top: 8,
      bottom: 8,
    }),
  ]),

  TemperingCellView: view({ ...row, resources: ['travel'] }, [
    picture('common/img_neikuang.png', fill),
    image({ var: 'imgCopy', x: 8, y: 8, width: 640, height: 200 }),
    image({ var: 'imgTitle', x: 24, y: 24, height: 64 }),
    picture('common/img_heidi.png', { x: 8, y: 168, width: 640, height: 40 }),
    label({ var: 'lblAllDay', ...texts.text, valign: 'middle', x: 24, y: 168, width: 300, height: 40 }),
    box({ var: 'boxTimes', x: 360, y: 168, width: 272, height: 40 }, [
      hbox({ right: 0, height: 40 }, [
        label({ ...texts.text, text: '剩余次数：', valign: 'middle', height: 40 }),
        label({
          var: 'lblRemainTimes',
          ...texts.text,
          color: colors.brightGold,
          valign: 'middle',
          height: 40,
        }),
      ]),
    ]),
    box({ var: 'boxCost', x: 360, y: 168, width: 272, height: 40, visible: false }, [
      hbox({ right: 0, height: 40, space: 8 }, [
        image({ var: 'imgItemIcon', width: 40, height: 40 }),
        label({ var: 'lblItemCount', ...texts.text, color: colors.text, valign: 'middle', height: 40 }),
      ]),
    ]),
    list({
      var: 'lstItem',
      cell: 'ItemIconView',
      on: 'render',
      repeatY: 1,
      x: 24,
      y: 220,
      width: 368,
      height: 96,
      spaceX: 8,
      hScrollBarSkin: '',
    }),
    primaryButton({ var: 'btnGoIn', label: '进入', x: 408, y: 228 }),
    primaryButton({ var: 'btnAdd', label: '+', x: 0, y: 0, visible: false }),
  ]),
};
