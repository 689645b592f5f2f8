/*
 * Lays out the ranking page, with a podium for the first three places, a list below it and one
 * separate row at the foot. podiumPlace builds one place and puts its number into the names of its
 * parts, so place 2 gives viewTop2, imgTop2, lblTop2 and btnWatch2. RankCellView serves twice, as
 * the cell of lstRank and as viewMine, so a change to it shows in both.
 */
import { box, embed, image, label, type Part, view } from '../../base/layout';
import { centered, colors, fill, framedList, pages, picture, texts } from '../../base/theme';

/**
 * The height also fixes the foot of the page: viewMine stands 16 above the bottom and ends at 120,
 * and the list stops at 128, which leaves 8 between them.
 */
const row = { width: 656, height: 104 } as const;
/** The figures begin far below the tops of their views. */
const podiumTop = -72;

/** The first place stands in the middle and a step higher. */
const podiumPlace = (place: number, x: number, y: number): Part[] => [
  embed('WgtAvatarView', { var: `viewTop${place}`, x, y, mouseEnabled: false }),
  image({ skin: `fightDlg/img_${place}.png`, x: x + 96, y: y + 96, width: 48, height: 48 }),
  image({ var: `imgTop${place}`, x: x + 40, y: y + 364, width: 32, height: 32 }),
  label({ ...texts.value, var: `lblTop${place}`, x: x + 80, y: y + 368, width: 140 }),
  image({
    skin: 'rank/img_chakan.png',
    var: `btnWatch${place}`,
    name: String(place),
    on: 'click',
    x: x + 84,
    y: y + 396,
    width: 72,
    height: 72,
  }),
];

/**
 * In the cell the frame is 80 high and centered in 104, so it spans 12 to 92, and the VIP strip
 * from 68 with height 24 ends on the same 92. viewMine starts hidden and stays so until code shows
 * it.
 */
export default {
  RankView: view({ ...pages.singleSize, ...fill, resources: ['fightDlg', 'rank'] }, [
    picture('common/img_heidi.png', { x: 24, y: 8, width: 672, height: 404, alpha: 0.5 }),
    ...podiumPlace(2, 24, podiumTop + 8),
    ...podiumPlace(1, 240, podiumTop),
    ...podiumPlace(3, 456, podiumTop + 8),
    framedList({
      var: 'lstRank',
      cell: 'RankCellView',
      on: ['render', 'cellClick'],
      empty: '暂无排名',
      left: 24,
      right: 24,
      top: 420,
      bottom: 128,
    }),
    embed('RankCellView', { var: 'viewMine', centerX: 0, bottom: 16, visible: false }),
  ]),

  RankCellView: view(row, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
    image({ var: 'imgRank', x: 16, width: 48, height: 48, centerY: 0 }),
    label({ ...texts.text, ...centered, var: 'lblRank', x: 12, width: 56, height: 40, centerY: 0 }),
    picture('common/img_frame.png', { x: 76, width: 80, height: 80, centerY: 0 }),
    image({ var: 'imgIcon', x: 80, width: 72, height: 72, centerY: 0 }),
    box({ x: 76, y: 68, width: 80, height: 24, mouseEnabled: false }, [
      image({ var: 'imgVip', skin: 'rank/img_vip.png', y: 2, width: 32, height: 20 }),
      label({ ...texts.outlined, var: 'lblVip', color: colors.gold, valign: 'middle', height: 24 }),
    ]),
    label({ ...texts.text, var: 'lblName', overflow: 'shrink', x: 172, y: 20, width: 220, height: 32 }),
    label({ ...texts.small, var: 'lblGuild', overflow: 'ellipsis', x: 172, y: 56, width: 220, height: 32 }),
    image({ var: 'imgType', x: 404, width: 36, height: 36, centerY: 0 }),
    label({ ...texts.value, var: 'lblScore', x: 448, width: 128, height: 32, valign: 'middle', centerY: 0 }),
    image({ skin: 'rank/img_chakan.png', var: 'imgWatch', right: 20, width: 44, height: 44, centerY: 0 }),
  ]),
};
