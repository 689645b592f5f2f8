/*
 * Arranges the two dialogs about other players and the cell for the power of a module. The
 * detailed one puts figure, icons and equipment above a list in two columns; the plain one has a
 * head with the portrait and two lists of text rows. Lists with `render` have their rows filled by
 * the dialog.
 */
import { box, dialog, embed, image, label, view } from '../../base/layout';
import { centered, colors, fill, framedList, picture, popPanel, texts } from '../../base/theme';

/**
 * The power list ends at 888 + 296 = 1184, which leaves 32 below it.
 */
const size = { width: 704, height: 1216 } as const;
/**
 * Two columns and their gap take 304 * 2 + 8 = 616 of the list's 640 points. Within a cell the
 * parts follow each other 4 apart: title to 124, number to 232, arrow to 260, then the details
 * mark up to 300.
 */
const row = { width: 304, height: 64 } as const;

/**
 * The treasure icons start hidden, as they do in the code. In the plain dialog the portrait sits 6
 * inside its frame, 92 + 2 * 6 = 104, and the second list begins 8 below the first, at 144, and
 * takes the remaining 232 of 376.
 */
export default {
  ShowPlayerDetailsDlg: dialog(size, [
    popPanel({ width: size.width, title: '玩家详情' }),
    label({ var: 'lblName', ...texts.heading, ...centered, y: 100, left: 0, right: 0, height: 36 }),
    label({ var: 'lblGuild', ...texts.small, ...centered, y: 136, left: 0, right: 0, height: 28 }),
    embed('WgtAvatarView', { var: 'showActor', x: 232, y: 392, figureScale: 2.2, mouseEnabled: false }),
    embed('EquipYupeiIcon', { var: 'equip11', x: 176, y: 752, visible: false }),
    embed('EquipYupeiIcon', { var: 'equip12', x: 432, y: 752, visible: false }),
    embed('MainRoleEquipListView', { var: 'viewEquipList', x: 16, y: 168 }),
    framedList({
      var: 'lstCombat',
      cell: 'PlayerMoudelCombatCellView',
      on: ['render', 'cellClick'],
      repeatX: 2,
      spaceX: 8,
      x: 32,
      y: 888,
      width: 640,
      height: 296,
    }),
  ]),

  PlayerMoudelCombatCellView: view(row, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    image({ var: 'imgTitle', x: 4, width: 120, height: 32, centerY: 0 }),
    label({ ...texts.value, var: 'lblCombat', x: 128, width: 104, height: 32, valign: 'middle', centerY: 0 }),
    image({ var: 'imgArrow', x: 236, width: 24, height: 32, centerY: 0 }),
    image({ skin: 'rank/img_chakan.png', var: 'imgDetail', x: 264, width: 36, height: 36, centerY: 0 }),
  ]),

  OtherUserInfoDlg: dialog({ width: 560, height: 640 }, [
    popPanel({ width: 560, title: '玩家信息' }),
    picture('common/img_frame.png', { x: 40, y: 104, width: 104, height: 104 }),
    image({ var: 'viewUser', x: 46, y: 110, width: 92, height: 92 }),
    label({ var: 'lblNickname', ...texts.heading, x: 164, y: 108, width: 340 }),
    label({ var: 'lblLevel', ...texts.text, x: 164, y: 144 }),
    label({ var: 'fcCombat', ...texts.value, color: colors.brightGold, x: 164, y: 176 }),
    box({ x: 40, y: 224, width: 480, height: 376 }, [
      framedList({
        var: 'lstBaseProps',
        cell: propertyRow(),
        on: 'render',
        left: 0,
        right: 0,
        top: 0,
        height: 136,
      }),
      framedList({
        var: 'lstExtraProps',
        cell: propertyRow(),
        on: 'render',
        left: 0,
        right: 0,
        top: 144,
        bottom: 0,
      }),
    ]),
  ]),
};

/**
 * A function declaration, so it can be called from the export above it. Each call makes new parts,
 * so the two lists share none. `lblText` is the name that `OtherUserInfoDlg` expects in a row.
 */
function propertyRow() {
  return {
    width: 464,
    height: 32,
    parts: [label({ var: 'lblText', ...texts.text, width: 464, height: 32 })],
  };
}
