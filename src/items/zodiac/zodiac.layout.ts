/*
 * Describes the rune dialogs and their cells as data, keyed by class name. Small builder functions
 * make the parts that repeat, and positions are worked out from a few shared sizes. The var names
 * and the order of the ring's children are relied on by the classes.
 */
import { box, dialog, embed, image, label, list, type Part, type Parts, view } from '../../base/layout';
import { centered, fill, picture, popPanel, primaryButton, texts } from '../../base/theme';

const slot = 96;
/**
 * The span over which the upper left corners of the cells are spread; with the last cell the box
 * measures 448 + 96 = 544. Index 0 lands at 224, 0, index 3 at 448, 224 and index 6 at 224, 448,
 * so they run clockwise.
 */
const ring = 448;
/** The animals stand like hours, the rat on top. */
const hours = Array.from({ length: 12 }, (_, index) => ({
  x: (ring / 2) * (1 + Math.sin((index * Math.PI) / 6)),
  y: (ring / 2) * (1 - Math.cos((index * Math.PI) / 6)),
}));
const boardWidth = 640;
/**
 * Leaves 48 on both sides of a list 544 wide, which holds five cells: 5 * 96 + 4 * 16 = 544.
 */
const switchWidth = 640;
/**
 * The grades span 40 to 192 and the recipes 200 to 648, which leaves 40 at the right as well. Four
 * recipe cells fill their list: 4 * 96 + 3 * 8 = 408.
 */
const composeWidth = 688;

/**
 * Hidden at first; the render handlers of the compose dialog show it in the cell whose index is
 * selected.
 */
const selected = (width: number, height: number): Part =>
  picture('common/img_xuanzhong.png', { var: 'imgSelected', width, height, visible: false });

/** A rune of the recipe with its name, and how many there are. */
const ingredient = (n: number, x: number, y: number): Parts => [
  embed('ZodiacItmeView', { var: `viewItem${n}`, on: ['click'], x, y }),
  label({
    var: `lblName${n}`,
    ...texts.text,
    ...centered,
    overflow: 'shrink',
    x: x - 40,
    y: y + 100,
    width: 176,
    height: 32,
  }),
];
/**
 * As wide as the rune above it, so the text is centred under it. The name ends at 632 + 100 + 32 =
 * 764 and the count starts at 768. Only the two costs have one, not the result.
 */
const count = (n: number, x: number, y: number): Part =>
  label({ var: `lblCount${n}`, ...texts.text, ...centered, x, y, width: slot, height: 32 });

/**
 * The ring takes its children from hours in order, which makes child 0 the first animal for
 * ZodiacsEquipsDlg. In the recipe, 1 and 2 are the costs and 3 is the result; the costs mirror
 * each other, at 152 from the left and 688 - 152 - 96 = 440. The list of a suit starts with height
 * 0, because setSuitZodiacs adds the real height to the 40 of the view.
 */
export default {
  ZodiacsEquipsDlg: dialog({ width: boardWidth, height: 720 }, [
    popPanel({ width: boardWidth, title: '神佑' }),
    box(
      {
        var: 'zodiacBox',
        x: (boardWidth - ring - slot) / 2,
        y: 120,
        width: ring + slot,
        height: ring + slot,
      },
      hours.map((place) => embed('ZodiacItmeView', place)),
    ),
    primaryButton({ var: 'btnCompose', label: '合成', centerX: 0, y: 120 + (ring + slot - 80) / 2 }),
  ]),

  /** As high as its tips. */
  ZodiacsEquipTipsDlg: view({}, [embed('TipsBlock', { var: 'viewTips' })]),

  ZodiacsSwitchDlg: dialog({ width: switchWidth, height: 560 }, [
    popPanel({ width: switchWidth, title: '更换神佑' }),
    list({
      var: 'lstZodiacs',
      cell: { width: slot, height: slot, parts: [embed('ZodiacItmeView', { var: 'viewRune' })] },
      on: ['render', 'cellClick'],
      empty: '暂无可更换的神佑',
      vScrollBarSkin: '',
      spaceX: 16,
      spaceY: 16,
      x: 48,
      y: 112,
      width: 544,
      height: 400,
    }),
  ]),

  ZodiacComposeDlg: dialog({ width: composeWidth, height: 960 }, [
    popPanel({ width: composeWidth, title: '神佑合成' }),
    list({
      var: 'lstGrade',
      cell: {
        width: 152,
        height: 72,
        parts: [
          picture('common/img_neikuang.png', { width: 152, height: 72 }),
          selected(152, 72),
          label({ var: 'lblName', ...texts.text, ...centered, width: 152, height: 72 }),
        ],
      },
      on: ['render', 'select'],
      selectEnable: true,
      vScrollBarSkin: '',
      spaceY: 8,
      x: 40,
      y: 112,
      width: 152,
      height: 352,
    }),
    box({ x: 200, y: 112, width: 448, height: 352 }, [
      picture('common/img_liebiaokuang.png', fill),
      list({
        var: 'lstItem',
        cell: {
          width: slot,
          height: slot,
          parts: [embed('ZodiacItmeView', { var: 'viewRune' }), selected(slot, slot)],
        },
        on: ['render', 'select'],
        selectEnable: true,
        vScrollBarSkin: '',
        spaceX: 8,
        spaceY: 12,
        x: 20,
        y: 12,
        width: 408,
        height: 328,
      }),
    ]),
    picture('common/img_neikuang.png', { x: 40, y: 480, width: composeWidth - 80, height: 344 }),
    ingredient(3, (composeWidth - slot) / 2, 496),
    ingredient(1, 152, 632),
    ingredient(2, composeWidth - 152 - slot, 632),
    count(1, 152, 768),
    count(2, composeWidth - 152 - slot, 768),
    primaryButton({ var: 'btnCompose', label: '合成', centerX: 0, y: 848 }),
  ]),

  ZodiacItmeView: view({ width: slot, height: slot }, [
    embed('BaseIcon', { var: 'viewIcon' }),
    image({ var: 'imgAnimal', x: 60, y: 60, width: 32, height: 32 }),
  ]),

  ZodiacSuitDataView: view({ width: 340, height: 40 }, [
    label({ var: 'lblSuitName', ...texts.text, height: 32 }),
    list({
      var: 'lstSuit',
      cell: { width: 160, height: 22, parts: [label({ var: 'lblName', ...texts.small, height: 22 })] },
      on: 'render',
      y: 40,
      width: 340,
      height: 0,
      spaceX: 8,
      spaceY: 8,
    }),
  ]),
};
