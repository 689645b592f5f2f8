/*
 * Describes where the parts of the title views stand. The var of a part matches a field declared
 * in the view's class, so renaming one requires renaming the other. A row of the title list takes
 * two groups of parts: the head, and the details that unfold.
 */
import { ani, embed, label, part, view } from '../../base/layout';
import { centered, fill, framedList, pages, smallButton, texts } from '../../base/theme';
import { foldingRow } from '../shared/foldingRowLayout';

/**
 * Shared by the list and its rows. In the details the properties reach from 24 to 384 and the grow
 * panel from 392 to 656.
 */
const rowWidth = 672;

/**
 * The keys are names of view classes. In TitleCultivateView the list ends 64 above the bottom,
 * which leaves room for lblOwned, whose upper edge lies at 12 + 40 = 52.
 */
export default {
  TitleListView: view({ ...pages.doubleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    smallButton({ var: 'btnDetails', label: '总属性', right: 24, top: 8 }),
    part('VList', { var: 'lstTitles', space: 8, x: 24, width: rowWidth, top: 96, bottom: 16 }),
  ]),

  TitleListCellView: foldingRow(
    { width: rowWidth, height: 360 },
    [
      ani({ anchorX: 0.5, var: 'aniTitle', x: 152, y: 46, mouseEnabled: false }),
      label({
        var: 'lblTime',
        ...texts.small,
        valign: 'middle',
        overflow: 'shrink',
        x: 256,
        width: 224,
        height: 92,
      }),
      label({
        var: 'lblWorn',
        ...texts.value,
        ...centered,
        text: '佩戴中',
        x: 488,
        width: 136,
        height: 92,
        visible: false,
      }),
      smallButton({ var: 'btnWear', x: 488, y: 10 }),
    ],
    [
      embed('TitlePropsView', { var: 'viewProps', x: 24, y: 16 }),
      embed('GrowPanel', { var: 'viewGrow', x: 392, y: 16, width: 264 }),
    ],
  ),

  TitlePropsView: view({ width: 360 }, [
    label({ var: 'lblName', ...texts.heading, overflow: 'ellipsis', width: 360, height: 40 }),
    embed('PropLines', { var: 'viewProps', y: 48, width: 360 }),
  ]),

  TitleCultivateView: view({ ...pages.singleSize, ...fill }, [
    framedList({
      var: 'lstStages',
      cell: 'TitleCulivateCellView',
      on: ['cellChildClick', 'cellClick'],
      x: 24,
      width: 672,
      top: 8,
      bottom: 64,
    }),
    label({
      var: 'lblOwned',
      ...texts.text,
      ...centered,
      overflow: 'shrink',
      left: 24,
      right: 24,
      bottom: 12,
      height: 40,
    }),
  ]),
};
