/*
 * Lays out the two property dialogs and the cell for a titled group. The sizes derive from a few
 * shared constants, so both dialogs have the same frame and list area. The keys are the names of
 * the view classes, and each `var` has to match a field that its class declares.
 */
import { dialog, label, list, type Part, richList, view } from '../../base/layout';
import { popPanel, section, texts } from '../../base/theme';

const width = 560;
/**
 * This is the most a dialog takes, as `fitHeight` only shrinks it. If the content needs 200 of the
 * list's 576, the spare 376 goes and the dialog ends up 344 high.
 */
const height = 720;
const rowHeight = 40;

/**
 * The name gets 24 more than half and the value 24 less: a width of 464 splits into 256 and 208,
 * with no overlap.
 */
const row = (cellWidth: number): { width: number; height: number; parts: Part[] } => ({
  width: cellWidth,
  height: rowHeight,
  parts: [
    label({ var: 'lblName', ...texts.small, valign: 'middle', width: cellWidth / 2 + 24, height: rowHeight }),
    label({
      var: 'lblValue',
      ...texts.value,
      align: 'right',
      valign: 'middle',
      overflow: 'shrink',
      right: 0,
      width: cellWidth / 2 - 24,
      height: rowHeight,
    }),
  ],
});
/** Names end where the amounts begin. */
const groupRow = (cellWidth: number): ReturnType<typeof row> => {
  // With a width of 464 the names end at 232 and the amounts run from 244 to 464, which leaves a
  // gap of 12.
  const middle = cellWidth / 2;
  return {
    width: cellWidth,
    height: rowHeight,
    parts: [
      label({
        var: 'lblName',
        ...texts.small,
        align: 'right',
        valign: 'middle',
        width: middle,
        height: rowHeight,
      }),
      label({
        var: 'lblValue',
        ...texts.value,
        valign: 'middle',
        overflow: 'shrink',
        x: middle + 12,
        width: middle - 12,
        height: rowHeight,
      }),
    ],
  };
};
/**
 * Leaves 48 at either side and 40 below: 464 wide, 576 high, ending at 680 of 720.
 */
const area = { x: 48, y: 104, width: width - 96, height: height - 144 };

export default {
  CommonPropDlg: dialog({ width, height }, [
    popPanel({ width, title: '属性详情' }),
    list({
      var: 'lstProps',
      cell: row(area.width),
      on: 'render',
      empty: '暂无属性',
      vScrollBarSkin: ' ',
      ...area,
    }),
  ]),

  CommonGroupPropDlg: dialog({ width, height }, [
    popPanel({ width, title: '属性详情' }),
    richList({ var: 'lstProps', cells: ['GroupPropCellView'], vScrollBarSkin: ' ', space: 16, ...area }),
  ]),

  GroupPropCellView: view({ width: area.width }, [
    section('', { width: area.width }),
    label({
      var: 'lblTitle',
      ...texts.heading,
      align: 'center',
      valign: 'middle',
      overflow: 'shrink',
      x: 72,
      width: area.width - 144,
      height: 48,
    }),
    list({
      var: 'lstProperty',
      cell: groupRow(area.width),
      on: 'render',
      y: 56,
      width: area.width,
      height: 0,
    }),
  ]),
};
