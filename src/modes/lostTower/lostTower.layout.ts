/*
 * Describes the widget trees of the lost tower page and of its row of five rewards. Positions in
 * the row derive from the icon size and the step, which keeps icons, bars and floor labels in
 * line. The progress view finds icons, labels and bars by their index in the boxes and the parts
 * of an icon by name, so order and names here are part of its contract.
 */
import { ani, box, embed, hbox, image, label, type Part, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  pages,
  picture,
  primaryButton,
  secondaryButton,
  texts,
} from '../../base/theme';

/**
 * The progress view takes index 4 for the last slot, so another number of slots needs a change
 * there as well.
 */
const slots = [0, 1, 2, 3, 4];
const iconSize = 60;
/**
 * From one left edge to the next: icons start at 0, 122, 244, 366 and 488, and the row ends at 488
 * + 60 = 548.
 */
const step = 122;
/** Bars lie under the edges of the icons. */
const overlap = 4;
const iconArea = { width: 96, height: 96 };
/**
 * 60 / 96 = 0.625, which shrinks content laid out at 96 to the size of a slot.
 */
const iconScale = iconSize / iconArea.width;
const middle = { anchorX: 0.5, anchorY: 0.5 };

/**
 * The background reaches 6 beyond the icon on each side; the mark for a collected reward sits
 * centred, 12 + 36 + 12 = 60.
 */
const slot = (index: number): Part =>
  box({ x: index * step, width: iconSize, height: iconSize }, [
    image({ name: 'imgBg', x: -6, y: -6, width: iconSize + 12, height: iconSize + 12 }),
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

/**
 * Five icons have four bars between them, starting at 56, 178, 300 and 422. The light is anchored
 * at its middle because the view moves it to the centre of an icon.
 */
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
      [ani({ var: 'aniNext', ...iconArea })],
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
  LostTowerView: view({ ...pages.doubleSize, ...fill }, [
    box({ centerX: 0, top: 16, bottom: 344, width: 688 }, [
      // The moon stays round on tall pages.
      box({ centerY: 0, width: 688, height: 624 }, [
        image({ skin: 'losttower/img_beijing.d.jpg', ...fill }),
        picture('common/img_heidi.png', { centerX: 0, y: 32, width: 320, height: 72 }),
        label({ var: 'lblFloor', ...texts.title, ...centered, centerX: 0, y: 32, width: 320, height: 72 }),
      ]),
    ]),
    embed('LostTowerProgressView', { var: 'viewProgress', centerX: 0, bottom: 200 }),
    hbox({ centerX: 0, bottom: 136, height: 32, space: 8 }, [
      label({ ...texts.text, text: '可扫荡层数', valign: 'middle', height: 32 }),
      label({ var: 'lblSweep', ...texts.value, valign: 'middle', height: 32 }),
    ]),
    secondaryButton({ var: 'btnSweep', label: '扫荡', x: 112, bottom: 32, width: 224 }),
    primaryButton({ var: 'btnChallenge', label: '挑战', x: 384, bottom: 32, width: 224 }),
  ]),
};
