/*
 * Describes the bounty dialog as data: the poster with the prey, the places to travel to, the
 * rewards, and the main and side buttons. The `var` names are the fields that TaskHuntDlg declares
 * and fills, so the two change together.
 */
import { box, dialog, embed, image, label, list } from '../../base/layout';
import {
  centered,
  column,
  fullPanel,
  iconRow,
  picture,
  primaryButton,
  secondaryButton,
  section,
  texts,
} from '../../base/theme';

/**
 * The poster, the section bars and the box around them share this width. The place buttons step by
 * 216 + 8 = 224, so the third ends at 664, just inside it.
 */
const width = 672;
/**
 * Both reward rows lie at y 680: lstReward covers x 16 to 432, lstExtra 536 to 640, with the label
 * between them.
 */
const rewards = (name: string, x: number, listWidth: number) =>
  iconRow({ var: name, x, y: 680, width: listWidth });

/**
 * The star cell holds a fixed picture and reads no data, so the length of the list's data is all
 * that counts. lblFree and viewCost overlap above btnSide; TaskHuntDlg shows at most one of them.
 */
export default {
  TaskHuntDlg: dialog({}, [
    fullPanel({ title: '怪物悬赏', help: true }),
    column({}, [
      box({ centerX: 0, top: 112, width, height: 960, mouseThrough: true }, [
        label({ ...texts.heading, text: '今日悬赏', valign: 'middle', x: 16, height: 48 }),
        label({ var: 'lblDay', ...texts.value, valign: 'middle', x: 136, width: 120, height: 48 }),

        picture('common/img_yangpizhi.png', { y: 56, width, height: 296 }),
        picture('common/img_frame.png', { x: 40, y: 104, width: 184, height: 184 }),
        image({ var: 'imgHead', x: 50, y: 114, width: 164, height: 164 }),
        label({
          var: 'lblName',
          ...texts.title,
          valign: 'middle',
          overflow: 'shrink',
          x: 248,
          y: 96,
          width: 384,
          height: 48,
        }),
        list({
          var: 'lstStar',
          cell: {
            width: 32,
            height: 32,
            parts: [image({ skin: 'wgt/img_equip_star1.png', width: 32, height: 32 })],
          },
          x: 248,
          y: 152,
          width: 384,
          height: 32,
          repeatY: 1,
          spaceX: 4,
          hScrollBarSkin: ' ',
        }),
        label({
          var: 'lblDesc',
          ...texts.ink,
          wordWrap: true,
          leading: 8,
          overflow: 'shrink',
          x: 248,
          y: 200,
          width: 384,
          height: 72,
        }),
        label({ ...texts.ink, text: '已击败', valign: 'middle', x: 248, y: 280, height: 40 }),
        label({ var: 'lblProgress', ...texts.ink, valign: 'middle', x: 328, y: 280, width: 200, height: 40 }),

        section('出没之地', { y: 376, width }),
        [1, 2, 3].map((place) =>
          secondaryButton({ var: `btnPlace${place}`, x: (place - 1) * 224, y: 448, width: 216 }),
        ),

        section('赏金', { y: 608, width }),
        rewards('lstReward', 16, 416),
        label({ ...texts.small, ...centered, text: '额外', x: 456, y: 704, width: 72, height: 48 }),
        rewards('lstExtra', 536, 104),
      ]),
      box({ var: 'boxSide', x: 48, bottom: 136, width: 288, height: 144 }, [
        label({ var: 'lblFree', ...texts.value, ...centered, width: 288, height: 48 }),
        embed('SimpleCostItem', { var: 'viewCost', x: 64, y: 4 }),
        secondaryButton({ var: 'btnSide', centerX: 0, y: 64 }),
      ]),
      primaryButton({ var: 'btnMain', right: 80, bottom: 136 }),
    ]),
  ]),
};
