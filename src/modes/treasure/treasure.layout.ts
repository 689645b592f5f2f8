/*
 * Describes the look of the two treasure dialogs, the one that shows a map with its conditions and
 * rewards and the one that only asks whether to go there. The `var` names are the fields that the
 * dialog classes declare, and `btnFunc` and `btnEnter` belong to their click methods.
 */
import { box, dialog, embed, html, label, list } from '../../base/layout';
import { centered, fill, picture, popPanel, primaryButton, section, texts } from '../../base/theme';

const hunt = { width: 640, height: 800 } as const;
const enter = { width: 560, height: 360 } as const;
/**
 * Serves as both sides of a reward cell and as the height of the list, so that its single row fits
 * exactly.
 */
const icon = 96;

/**
 * `boxConds` has three rows of 36, which take 108 of its 112. Their number limits how many
 * conditions `TreasureHuntDlg` can show.
 */
export default {
  TreasureHuntDlg: dialog(hunt, [
    popPanel({ width: hunt.width, title: '' }),
    label({
      var: 'lblTitle',
      ...texts.title,
      ...centered,
      overflow: 'shrink',
      x: 120,
      y: 12,
      width: 400,
      height: 76,
    }),
    box({ x: 40, y: 112, width: 560, height: 160 }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.5 }),
      html({ var: 'htmlDec', x: 16, y: 16, width: 528, height: 128 }),
    ]),
    section('进入条件', { x: 40, y: 288, width: 560 }),
    box(
      { var: 'boxConds', x: 40, y: 344, width: 560, height: 112 },
      [0, 1, 2].map((row) =>
        label({ ...texts.text, ...centered, overflow: 'shrink', y: 36 * row, width: 560, height: 36 }),
      ),
    ),
    section('宝藏奖励', { x: 40, y: 472, width: 560 }),
    list({
      var: 'lstItems',
      on: 'render',
      cell: { width: icon, height: icon, parts: [embed('BaseIcon', { name: 'viewIcon' })] },
      hScrollBarSkin: '',
      repeatY: 1,
      spaceX: 16,
      x: 48,
      y: 536,
      width: 544,
      height: icon,
    }),
    primaryButton({ var: 'btnFunc', label: '前往寻宝', centerX: 0, y: 672 }),
  ]),

  EnterTreasureHuntDlg: dialog(enter, [
    popPanel({ width: enter.width, title: '寻宝' }),
    label({ var: 'lblNpcName', ...texts.heading, ...centered, y: 112, width: enter.width, height: 40 }),
    label({ ...texts.text, ...centered, text: '是否前往藏宝之地？', y: 164, width: enter.width, height: 40 }),
    primaryButton({ var: 'btnEnter', label: '进入', centerX: 0, y: 240 }),
  ]),
};
