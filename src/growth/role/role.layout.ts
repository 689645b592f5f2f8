/*
 * Lays out the property page as a scrolling list whose cells are groups, each with a title strip
 * above a list in two columns. PropsDlg embeds the same page in a panel, below the 96 points kept
 * for its title.
 */
import { box, dialog, embed, label, list, richList, view } from '../../base/layout';
import { centered, fill, pages, popPanel, section, texts } from '../../base/theme';

const groupWidth = 656;
/**
 * Two rows take 624 of the 656, and the remaining 32 become the space between the columns. Beyond
 * 328 that space would turn negative.
 */
const rowWidth = 312;
const rowHeight = 40;
const props = { width: 720, height: 1120 };

/**
 * `lstProperty` starts at y 56, the `titleHeight` of AttributeGroupCellView, whose `setData` moves
 * it to 0 for a group without title. Name and value share a row as 192 + 120 = 312.
 */
export default {
  RoleAttributeView: view({ ...pages.doubleSize, ...fill }, [
    richList({
      var: 'lstGroups',
      cells: ['AttributeGroupCellView'],
      vScrollBarSkin: '',
      space: 8,
      centerX: 0,
      width: groupWidth,
      top: 16,
      bottom: 16,
    }),
  ]),

  AttributeGroupCellView: view({ width: groupWidth }, [
    box({ var: 'boxTitle', width: groupWidth, height: 48 }, [
      section('', { x: 128, width: 400 }),
      label({ var: 'lblTitle', ...texts.heading, ...centered, width: groupWidth, height: 48 }),
    ]),
    list({
      var: 'lstProperty',
      cell: {
        width: rowWidth,
        height: rowHeight,
        parts: [
          label({
            var: 'lblName',
            ...texts.small,
            valign: 'middle',
            overflow: 'shrink',
            width: 192,
            height: rowHeight,
          }),
          label({
            var: 'lblValue',
            ...texts.value,
            align: 'right',
            valign: 'middle',
            overflow: 'shrink',
            x: 192,
            width: rowWidth - 192,
            height: rowHeight,
          }),
        ],
      },
      on: 'render',
      repeatX: 2,
      spaceX: groupWidth - 2 * rowWidth,
      y: 56,
      width: groupWidth,
      height: 0,
    }),
  ]),

  PropsDlg: dialog(props, [
    popPanel({ width: props.width, titleSkin: '' }),
    box({ left: 0, right: 0, top: 96, bottom: 24 }, [embed('RoleAttributeView', { var: 'viewProps' })]),
  ]),
};
