import { ani, box, embed, image, label, type Part, view } from '../../base/layout';
import { centered, colors, picture, texts } from '../../base/theme';

const slots = [0, 1, 2, 3, 4];
const iconSize = 60;
const step = 122;
/** Bars lie under the edges of the icons. */
const overlap = 4;
const iconArea = { width: 96, height: 96 };
const iconScale = iconSize / iconArea.width;
const middle = { anchorX: 0.5, anchorY: 0.5 };

const slot = (index: number): Part =>
  box({ x: index * step, width: iconSize, height: iconSize }, [
    embed('NewItemIcon', { name: 'viewItem', scaleX: iconScale, scaleY: iconScale }),
    image({
      name: 'imgGeted',
      skin: 'fight/img_wancheng.png',
      x: 12,
      y: 12,
      width: 36,
      height: 36,
      visible: false,
      mouseEnabled: false,
    }),
  ]);

export default {
  LostTowerProgressView: view({ width: 4 * step + iconSize, height: 88, mouseThrough: true }, [
    box(
      { var: 'boxProgessBar', y: 22, mouseEnabled: false },
      slots.slice(1).map((_, index) => embed('MissionProgressBar', { x: index * step + iconSize - overlap })),
    ),
    box({ var: 'boxItems', height: iconSize, mouseThrough: true }, slots.map(slot)),
    box(
      { var: 'boxNodes', y: iconSize, mouseEnabled: false },
      slots.map((index) =>
        label({
          ...texts.small,
          ...centered,
          stroke: 3,
          strokeColor: colors.outline,
          fontSize: 20,
          color: '#fdc328',
          x: index * step - 16,
          width: iconSize + 32,
          height: 28,
        }),
      ),
    ),
    box(
      { var: 'boxNext', ...middle, scaleX: iconScale, scaleY: iconScale, ...iconArea, mouseEnabled: false },
      [ani({ var: 'aniNext', skin: 'ani.d/item_effect_5.json', ...iconArea })],
    ),
    // Says on the tower's own page what the row is about.
    box({ var: 'boxTips', y: -40, width: 4 * step + iconSize, height: 32, mouseEnabled: false }, [
      picture('common/img_heidi.png', { var: 'imgTips', width: 4 * step + iconSize, height: 32 }),
      label({
        ...texts.small,
        ...centered,
        text: '通过相应层数即可领取奖励',
        width: 4 * step + iconSize,
        height: 32,
      }),
    ]),
  ]),
};
