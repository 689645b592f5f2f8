/*
 * Lays out a single equipment slot and the grid that repeats it in two rows of five. Slots and
 * refinement labels are made from the same positions, so the same child index means the same place
 * in both boxes, as EquipTopList relies on.
 */
import { box, embed, image, label, view } from '../../base/layout';
import { centered, colors, outlined, texts } from '../../base/theme';
import { slotCursor } from './slotCursor';
import { stageMark } from './stageMark';

const size = 96;
const columns = 5;
const pitch = { x: 144, y: 128 };
/**
 * Index 7 falls in column 2 of row 1, at x 288 and y 128.
 */
const positions = Array.from({ length: 10 }, (_, index) => ({
  x: (index % columns) * pitch.x,
  y: Math.floor(index / columns) * pitch.y,
}));
/**
 * The last column needs no gap after it: 4 * 144 + 96 = 672.
 */
const width = (columns - 1) * pitch.x + size;
/**
 * A row of 128 holds the icon of 96 and the label of 28 under it.
 */
const height = 2 * pitch.y;

export default {
  EquipItemView: view({ width: size, height: size }, [
    embed('BaseIcon', { var: 'viewIcon' }),
    stageMark,
    box({ var: 'imgStarAll', x: 8, y: 62, width: 80, height: 28, visible: false }, [
      image({ var: 'imgStar', width: 28, height: 28 }),
      label({ var: 'lblStar', ...texts.small, ...outlined, color: colors.brightGold, x: 30, height: 28 }),
    ]),
    image({ var: 'imgCompare', x: 60, y: 6, visible: false }),
  ]),

  EquipTopList: view({ width, height }, [
    box(
      { var: 'boxEquips', width, height },
      positions.map((place) => embed('EquipItemView', place)),
    ),
    slotCursor(),
    box(
      { var: 'boxRefine', width, height, mouseThrough: true, visible: false },
      positions.map(({ x, y }) =>
        label({ ...texts.value, ...centered, x, y: y + size, width: size, height: 28 }),
      ),
    ),
  ]),
};
