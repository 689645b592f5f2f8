/*
 * Lays out the dialog with a whole equipment set around the avatar, the view of its ten slots, and
 * the dialog for choosing a piece. The slot coordinates are computed once from two column lists,
 * and the set view and the box that holds it in the dialog share `width` and `height`, so the
 * slots line up with the avatar between them. Parts with a `var` are the ones that view code
 * reaches by name, as `EquipMasterView` does with `boxEquips`.
 */
import { ani, box, dialog, embed, image, label, list, type Part, view } from '../../base/layout';
import {
  centered,
  column,
  fill,
  fullPanel,
  iconButton,
  picture,
  popPanel,
  smallButton,
  texts,
} from '../../base/theme';

const slot = 96;
const width = 672;
const pitch = 120;
/**
 * Five rows of 120 make 600, the height of the view and of its surrounding box.
 */
const height = 5 * pitch;
/**
 * Positions from top to bottom. A position belongs in exactly one of the two lists; in neither,
 * its row would be -1 and the slot would lie above the view.
 */
const left = [1, 2, 4, 3, 9];
const right = [5, 6, 7, 8, 10];
/** As on the page of the role. */
const places = Array.from({ length: 10 }, (_, index) => {
  // `indexOf` gives -1 in the column that lacks the position, so the larger result is the real
  // row. Position 4 is third on the left and lands at x 0, y 240; position 10 is last on the
  // right, at x 576, y 480.
  const row = Math.max(left.indexOf(index + 1), right.indexOf(index + 1));
  return { x: left.includes(index + 1) ? 0 : width - slot, y: row * pitch };
});
const activeWidth = 560;

const frame: Part = picture('common/img_frame.png', { x: 4, y: 4 });

/**
 * In `EquipActiveDlg` the text `lblDsc` and the list `lstEquip` take up nearly the same area, so
 * they overlap when both are visible. The list is 432 wide for exactly four cells: 4 * 96 + 3 *
 * 16.
 */
export default {
  EquipMasterDlg: dialog({}, [
    fullPanel({ title: '装备图鉴', help: true }),
    column({}, [
      image({ var: 'imgName', centerX: 0, top: 112, height: 44 }),
      iconButton('common/btn_zuo.png', { var: 'btnSwitch0', name: 'left', x: 96, top: 100 }),
      iconButton('common/btn_you.png', { var: 'btnSwitch1', x: 552, top: 100 }),
      label({ var: 'lblCount', ...texts.small, ...centered, centerX: 0, top: 160, width: 160, height: 28 }),
      embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 192 }),
      box({ centerX: 0, top: 272, width, height, mouseThrough: true }, [
        embed('WgtAvatarView', {
          var: 'viewAvatar',
          x: 216,
          y: 264,
          figureScale: 2.4,
          mouseEnabled: false,
        }),
        embed('EquipMasterView', { var: 'viewEquip' }),
        ani({
          var: 'aniActive',
          autoPlay: false,
          visible: false,
          centerX: 0,
          centerY: 0,
          mouseEnabled: false,
        }),
      ]),
      box({ centerX: 0, top: 880, bottom: 128, width }, [
        picture('common/img_neikuang.png', fill),
        list({
          var: 'lstProp',
          cell: {
            width: 504,
            height: 48,
            parts: [
              label({
                var: 'lblProp',
                ...texts.small,
                valign: 'middle',
                overflow: 'shrink',
                width: 504,
                height: 48,
              }),
            ],
          },
          on: 'render',
          vScrollBarSkin: '',
          left: 16,
          top: 16,
          bottom: 16,
          width: 504,
        }),
        smallButton({ var: 'btnDetails', label: '详情', right: 8, centerY: 0 }),
      ]),
    ]),
  ]),

  EquipMasterView: view({ width, height, mouseThrough: true }, [
    box(
      { var: 'boxEquips', width, height, mouseThrough: true },
      places.map((place) => embed('EquipItemView', place)),
    ),
  ]),

  EquipActiveDlg: dialog({ width: activeWidth, height: 640 }, [
    popPanel({ width: activeWidth, title: '选择装备' }),
    label({
      var: 'lblTitle',
      ...texts.heading,
      ...centered,
      overflow: 'shrink',
      x: 40,
      y: 104,
      width: 480,
      height: 48,
    }),
    label({
      var: 'lblDsc',
      ...texts.text,
      ...centered,
      text: '背包中没有该装备\n击败首领可获得',
      leading: 8,
      wordWrap: true,
      x: 40,
      y: 176,
      width: 480,
      height: 400,
    }),
    list({
      var: 'lstEquip',
      cell: { width: slot, height: slot, parts: [frame, embed('EquipItemView', { var: 'viewItem' })] },
      on: ['render', 'cellClick'],
      vScrollBarSkin: '',
      spaceX: 16,
      spaceY: 8,
      x: 64,
      y: 168,
      width: 432,
      height: 416,
    }),
  ]),
};
