/*
 * Describes the military screens as data: the rank page, the cell of its list and a small dialog
 * of properties. Each var here is the name under which a view class declares the part, so a rename
 * has to be made on both sides. Positions that depend on data are set again by the views at run
 * time.
 */
import { ani, box, dialog, embed, image, label, list, type Parts, view } from '../../base/layout';
import {
  centered,
  fill,
  framedList,
  pages,
  picture,
  primaryButton,
  progress,
  smallButton,
  texts,
} from '../../base/theme';
import { arrowRight } from '../shared/layoutParts';

/**
 * Size of one rank box; title() takes its middle from the width, so the clip stands at x 120.
 */
const rank = { width: 240, height: 216 };
const details = { width: 250, height: 280 };

const title = (clip: string, name: string): Parts => [
  ani({ var: clip, anchorX: 0.5, x: rank.width / 2, y: 80 }),
  label({
    var: name,
    ...texts.heading,
    ...centered,
    overflow: 'shrink',
    y: 168,
    width: rank.width,
    height: 40,
  }),
];

/**
 * The rank boxes are 240 wide and centred at -130 and 130, which leaves 20 between them. The -130
 * has to agree with rankOffset in MilitaryRankView, which moves the left box between there and the
 * middle. In the cell, lblLimit has no x because updateData puts it behind the combat text, and
 * btnFunc and imgOk share one place because updateData shows one or the other.
 */
export default {
  MilitaryRankView: view({ ...pages.doubleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    smallButton({ var: 'btnDetails', label: '总属性', right: 24, top: 16 }),
    box({ x: 24, width: 672, top: 96, height: 272 }, [
      picture('common/img_neikuang.png', { ...fill }),
      label({ var: 'lblLv', ...texts.heading, ...centered, y: 12, width: 672, height: 40 }),
      box({ var: 'boxLeft', ...rank, centerX: -130, y: 48 }, title('aniMilitary', 'lblPreName')),
      arrowRight(32, { var: 'imgArrow', centerX: 0, y: 128 }),
      box({ var: 'boxRight', ...rank, centerX: 130, y: 48 }, title('aniMilitaryNext', 'lblNextName')),
    ]),
    framedList({
      var: 'lstSys',
      cell: 'MilitarySystemCellView',
      on: 'cellChildClick',
      x: 24,
      width: 672,
      top: 376,
      bottom: 112,
    }),
    primaryButton({ var: 'btnFunc', label: '一键领取', centerX: 0, bottom: 16 }),
  ]),

  MilitarySystemCellView: view({ width: 656, height: 112 }, [
    picture('common/img_neikuang.png', { ...fill }),
    image({ var: 'imgIcon', x: 16, y: 16, width: 80, height: 80 }),
    label({ var: 'lblName', ...texts.heading, x: 112, y: 16, width: 136, overflow: 'shrink' }),
    label({ var: 'lblCombat', ...texts.text, x: 256, y: 18 }),
    label({ var: 'lblLimit', ...texts.text, y: 18 }),
    progress({ var: 'barCombat', x: 112, y: 60, width: 336 }),
    smallButton({ var: 'btnFunc', right: 16, centerY: 0 }),
    image({ var: 'imgOk', skin: 'common/img_yilingqu.png', right: 16, centerY: 0, visible: false }),
  ]),

  MilitaryRankDetailDlg: dialog(details, [
    picture('common/img_tanchuang.png', { ...fill, mouseEnabled: true }),
    list({
      var: 'lstProps',
      cell: {
        width: 170,
        height: 30,
        parts: [
          label({ var: 'lblName', fontSize: 18, color: '#bda57b' }),
          label({ var: 'lblValue', fontSize: 18, color: '#ffe062' }),
        ],
      },
      on: 'render',
      vScrollBarSkin: ' ',
      x: 40,
      y: 40,
      width: 170,
      height: 200,
    }),
  ]),
};
