/*
 * Lays out the page of worn equipment: names at the top, the figure between two columns of slots,
 * and buttons at the bottom. One computed list of places serves both the slots and the refine
 * labels, so a label stays under the slot of the same index.
 */
import { ani, box, embed, label, view } from '../../base/layout';
import { centered, fill, pages, primaryButton, secondaryButton, texts } from '../../base/theme';
import { slotCursor } from '../slots/slotCursor';

const slot = 96;
/**
 * From the top of one slot to the next: 96 for the slot leave 48 below it, of which the refine
 * label takes 28.
 */
const pitch = 144;
const listWidth = 672;
const listHeight = 5 * pitch;
/** Positions from the top down: what protects the body on the left, hands and feet on the right. */
const left = [1, 2, 4, 3, 9];
/**
 * Each position from 1 to 10 must stand in exactly one of the two lists; one in neither would get
 * row -1 and land above the page at y -144.
 */
const right = [5, 6, 7, 8, 10];
/**
 * The list that lacks a position answers -1, so the larger index is its row. Position 3 is at
 * index 3 on the left: x 0, y 3 * 144 = 432. Position 10 is at index 4 on the right: x 672 - 96 =
 * 576, y 576.
 */
const positions = Array.from({ length: 10 }, (_, index) => {
  const row = Math.max(left.indexOf(index + 1), right.indexOf(index + 1));
  return { x: left.includes(index + 1) ? 0 : listWidth - slot, y: row * pitch };
});

/**
 * The two pendants stand level with the lowest slots, each 136 from its side: 440 + 96 + 136 =
 * 672.
 */
export default {
  EquipWearView: view({ ...pages.doubleSize, ...fill }, [
    label({ var: 'lblName', ...texts.heading, ...centered, top: 8, left: 0, right: 0, height: 36 }),
    label({ var: 'lblGuild', ...texts.small, ...centered, top: 44, left: 0, right: 0, height: 28 }),
    box({ centerX: 0, centerY: -24, width: listWidth, height: listHeight, mouseThrough: true }, [
      embed('WgtAvatarView', {
        var: 'viewAvatar',
        x: 216,
        y: 320,
        figureScale: 2.4,
        mouseEnabled: false,
      }),
      embed('EquipYupeiIcon', { var: 'equip11', x: 136, y: 4 * pitch, visible: false }),
      embed('EquipYupeiIcon', { var: 'equip12', x: 440, y: 4 * pitch, visible: false }),
      embed('MainRoleEquipListView', { var: 'viewEquipList' }),
    ]),
    box({ centerX: 0, width: listWidth, height: 80, bottom: 16 }, [
      secondaryButton({ var: 'btnExtraEquips', label: '神佑', openKey: 'zodiac', width: 208 }),
      primaryButton({ var: 'btnAutoEquip', label: '一键穿戴', centerX: 0 }),
      secondaryButton({ var: 'btnMaster', label: '图鉴', openKey: 'equipCollection', width: 208, right: 0 }),
    ]),
  ]),

  MainRoleEquipListView: view({ width: listWidth, height: listHeight, mouseThrough: true }, [
    box(
      { var: 'boxEquips', width: listWidth, height: listHeight, mouseThrough: true },
      positions.map((place) => embed('EquipItemView', place)),
    ),
    slotCursor(),
    box(
      { var: 'boxRefine', width: listWidth, height: listHeight, mouseThrough: true, visible: false },
      positions.map(({ x, y }) =>
        label({ ...texts.value, ...centered, x, y: y + slot, width: slot, height: 28 }),
      ),
    ),
  ]),

  EquipYupeiIcon: view({ width: slot, height: slot, mouseEnabled: false }, [
    // The clip is as large as on the page of the treasure, and stands on its place.
    box({ x: slot / 2, y: slot / 2 + 40, scaleX: 1 / 3, scaleY: 1 / 3 }, [
      ani({ var: 'aniShow', width: 1, height: 1 }),
    ]),
  ]),
};
