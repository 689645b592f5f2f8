/*
 * Lays out the wheel page and a single prize cell. `ring` works out the places of the twenty cells
 * around the square and `spin` builds each draw button with its cost. The order of `ring` becomes
 * the order of the children of `boxRewards`, by which prizes are assigned and the light moves, so
 * reordering it changes more than the looks.
 */
import { box, embed, image, label, type Part, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  goldButton,
  iconButton,
  pages,
  picture,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * Edge of a cell. The wheel is 6 * 112 = 672 wide and the ring leaves 112 to 560 free; the panel
 * from 128 to 544 keeps 16 clear on each side.
 */
const field = 112;
/**
 * Cells along one edge, both corners included. As neighbouring edges share a corner, the ring has
 * 4 * 5 = 20 cells, which has to match `fieldCount` in `WheelLight`.
 */
const side = 6;

/** Clockwise around a square, from its upper left corner. */
const ring = Array.from({ length: 4 * (side - 1) }, (_, index) => {
  // Each edge brings five cells and leaves its final corner to the next. Index 7 is step 2 of edge
  // 1: column 5, row 2, so x = 560 and y = 224. Index 19 ends at column 0, row 1, right below the
  // start.
  const [edge, step] = [Math.floor(index / (side - 1)), index % (side - 1)];
  const far = side - 1;
  return [
    [step, 0],
    [far, step],
    [far - step, far],
    [0, far - step],
  ][edge] as [column: number, row: number];
});

/** The button's name tells how often it turns the wheel. */
const spin = (name: string, times: number, icon: string, cost: string, x: number): Part[] => [
  image({ var: icon, x: x + 76, bottom: 88, width: 48, height: 48, on: 'click' }),
  label({ var: cost, ...texts.heading, valign: 'middle', x: x + 132, bottom: 88, width: 96, height: 48 }),
  goldButton({ var: name, name: String(times), label: `寻宝${times}次`, x, width: 256, bottom: 8 }),
];

/**
 * `boxRewards` may hold nothing but prize cells. `imgSelect` starts hidden, so no cell is lit
 * before the first spin.
 */
export default {
  LotteryDrawDlg: view({ ...pages.singleSize, ...fill }, [
    box({ var: 'boxWheel', centerX: 0, centerY: -64, width: side * field, height: side * field }, [
      box(
        { var: 'boxRewards', width: side * field, height: side * field },
        ring.map(([column, row]) => embed('LotteryAwardCellView', { x: column * field, y: row * field })),
      ),
      picture('common/img_neikuang.png', { x: 128, y: 128, width: 416, height: 416 }),
      label({ ...texts.title, ...centered, text: '神兵宝库', x: 128, y: 152, width: 416, height: 48 }),
      label({ ...texts.text, text: '拥有幸运神符：', align: 'right', x: 136, y: 224, width: 224 }),
      label({ var: 'lblItemNum', ...texts.text, x: 360, y: 224 }),
      label({ ...texts.text, text: '寻宝积分：', align: 'right', x: 136, y: 264, width: 224 }),
      label({ var: 'lblScore', ...texts.value, x: 360, y: 264 }),
      smallButton({ var: 'btnStore', label: '兑换奇珍', x: 168, y: 344 }),
      smallButton({ var: 'btnLog', label: '寻宝记录', x: 352, y: 344 }),
      smallButton({ var: 'lblRate', label: '查看概率', x: 168, y: 432 }),
      iconButton('common/btn_bangzhu.png', { var: 'imgHelp', x: 384, y: 432 }),
    ]),
    spin('btnGet', 1, 'imgItem1', 'lblOne', 72),
    spin('btnGet1', 10, 'imgItem2', 'lblTen', 392),
  ]),

  LotteryAwardCellView: view({ width: field, height: field }, [
    picture('common/img_heidi.png', { x: 4, y: 4, width: 104, height: 104, alpha: 0.5 }),
    picture('common/img_xuanzhong.png', { var: 'imgSelect', width: field, height: field, visible: false }),
    embed('BaseIcon', { var: 'viewItem', x: 8, y: 8 }),
    label({
      var: 'lblCount',
      ...texts.small,
      color: colors.text,
      stroke: 3,
      strokeColor: colors.outline,
      align: 'right',
      x: 16,
      y: 72,
      width: 80,
      height: 26,
    }),
  ]),
};
