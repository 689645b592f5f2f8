/*
 * Describes the page shared by views of solo bosses and the cell of its boss strip, as records
 * built from layout helpers. The strip with its arrows lies on top, the avatar in the middle, and
 * rewards, chances and the challenge button in a box tied to the bottom. A view adds its own parts
 * through `more`, which are placed in that lower box and so use its coordinates.
 */
import { box, embed, hbox, image, label, list, type Parts, view } from '../../base/layout';
import type { SkinRecord } from '../../base/SkinRecord';
import { centered, fill, iconButton, pages, primaryButton, smallButton, texts } from '../../base/theme';

/**
 * Size of one boss cell. The strip takes its height from here, so both change together.
 */
const head = { width: 128, height: 168 };
/**
 * Four cells fit side by side: 4 * 128 + 3 * 10 = 542 of the 544.
 */
const strip = { x: 88, y: 8, width: 544, height: head.height };
/**
 * Centred on the strip: 8 + (168 - 72) / 2 = 56. Both arrows start hidden, so the view has to show
 * them when they are needed.
 */
const arrow = { y: 56, width: 72, height: 72, visible: false };
/**
 * Edge of a reward icon. Five of them with four gaps of 8 make the reward list 512 wide.
 */
const icon = 96;

/** Page of a `SoloBossView`. Whatever else it has lies in the lower part, `more` beside what all have. */
export const soloBossPage = (more: Parts = []): SkinRecord =>
  view({ ...pages.singleSize, ...fill }, [
    list({
      var: 'lstBoss',
      cell: 'BossItem',
      hScrollBarSkin: '',
      selectEnable: true,
      on: ['render', 'select'],
      spaceX: 10,
      ...strip,
    }),
    iconButton('common/btn_zuo.png', { var: 'btnLeft', x: 8, ...arrow }),
    iconButton('common/btn_you.png', { var: 'btnRight', x: 640, ...arrow }),
    embed('WgtAvatarView', {
      var: 'viewAvatar',
      centerX: 0,
      centerY: -90,
      figureScale: 2.2,
      mouseEnabled: false,
    }),
    box({ left: 0, right: 0, bottom: 0, height: 900, mouseThrough: true }, [
      smallButton({ var: 'btnKillReward', label: '首杀奖励', x: 560, y: 432 }),
      image({
        var: 'imgKillTaken',
        skin: 'common/img_yilingqu2.png',
        x: 568,
        y: 500,
        visible: false,
        mouseEnabled: false,
      }),
      label({ ...texts.small, ...centered, text: '可能掉落', y: 520, width: 720, height: 32 }),
      box({ y: 560, width: 720, height: icon, mouseThrough: true }, [
        list({
          var: 'lstAward',
          cell: 'ItemIconView',
          hScrollBarSkin: '',
          on: 'render',
          spaceX: 8,
          width: 5 * icon + 4 * 8,
          height: icon,
        }),
      ]),
      hbox({ var: 'boxCount', centerX: 0, y: 706, height: 32 }, [
        label({ ...texts.text, text: '剩余次数：', height: 32, valign: 'middle' }),
        label({ ...texts.text, var: 'lblCount', height: 32, valign: 'middle' }),
      ]),
      primaryButton({ var: 'btnChallenge', label: '挑战', centerX: 0, y: 768 }),
      more,
    ]),
  ]);

export const bossItem = view(head, [
  image({ var: 'imgCellBg', skin: 'wildboss/btn_touxqi.png', ...head }),
  image({ var: 'imgHead', x: 16, y: 8, width: 96, height: 96 }),
  label({ ...texts.outlined, ...centered, var: 'lblLevel', y: 82, width: head.width, height: 28 }),
  label({
    ...texts.outlined,
    ...centered,
    var: 'lblName',
    overflow: 'shrink',
    x: 6,
    y: 124,
    width: 116,
    height: 32,
  }),
]);
