/*
 * Lays out the server dialog: tabs on the left, the servers of the chosen tab on the right, and a
 * legend of the status marks below. Cells are described once and repeated by the lists, so their
 * parts carry a `name`, by which SelectServersDlg looks them up, while the lists have a `var`.
 */
import { box, image, label, list, view } from '../../base/layout';
import { centered, colors, fontSizes, picture, popPanel, texts } from '../../base/theme';

/** The login has no sheet of the common pictures; without these the dialog would stand bare for a moment. */
const resources = ['common/img_tanchuang.png', 'common/img_biaoti.png', 'common/img_neikuang.png'];

const tabCell = {
  width: 176,
  height: 80,
  parts: [
    image({ name: 'imgTab', width: 176, height: 72 }),
    label({ ...texts.text, ...centered, name: 'lblTab', width: 176, height: 72 }),
  ],
};

/**
 * `lblOpen` and `boxDetail` overlap at the right edge; drawServerCell shows exactly one of them.
 * `lblFirst` and `lblSecond` lie inside the box and are looked up from there, not from the cell.
 * The picture is 8 lower than the cell, which leaves a gap between rows.
 */
const serverCell = {
  width: 432,
  height: 112,
  parts: [
    picture('common/img_neikuang.png', { width: 432, height: 104 }),
    image({ name: 'imgStatus', x: 16, y: 36, width: 32, height: 32 }),
    label({
      ...texts.text,
      name: 'lblSeverName',
      x: 60,
      y: 16,
      width: 152,
      height: 32,
      overflow: 'ellipsis',
    }),
    label({
      ...texts.small,
      name: 'lblSeverArea',
      x: 60,
      y: 56,
      width: 216,
      height: 32,
      overflow: 'ellipsis',
    }),
    label({ ...texts.text, ...centered, name: 'lblOpen', x: 280, width: 136, height: 104 }),
    box({ name: 'boxDetail', x: 272, y: 16, width: 144, height: 72 }, [
      label({
        ...texts.text,
        ...centered,
        name: 'lblFirst',
        color: colors.gold,
        width: 144,
        height: 32,
        overflow: 'shrink',
      }),
      label({ ...texts.small, ...centered, name: 'lblSecond', y: 40, width: 144, height: 32 }),
    ]),
    image({ name: 'imgNew', x: 216, y: 16 }),
  ],
};

/**
 * Pairs of picture and text, placed from left to right in this order.
 */
const legend = [
  ['login/img_weihu.png', '维护'],
  ['login/img_liuchang.png', '流畅'],
  ['login/img_huobao.png', '火爆'],
  ['login/img_man.png', '满人'],
  ['login/img_xinfu.png', '新服'],
] as const;

/**
 * The columns span 32 to 208 and 224 to 656, which leaves 32 on both sides of 688. Legend entries
 * are 124 apart: the fifth has its picture at 40 + 4 * 124 = 536 and its text from 576 to 640, so
 * a sixth would not fit.
 */
export default {
  SelectServersDlg: view({ width: 688, height: 960, resources }, [
    popPanel({ title: '选择服务器', width: 688 }),
    list({
      var: 'lstTab',
      x: 32,
      y: 112,
      width: 176,
      height: 744,
      vScrollBarSkin: '',
      cell: tabCell,
      on: ['render', 'cellClick'],
    }),
    list({
      var: 'lstServer',
      x: 224,
      y: 112,
      width: 432,
      height: 744,
      vScrollBarSkin: '',
      cell: serverCell,
      on: ['render', 'cellClick'],
    }),
    legend.flatMap(([skin, text], index) => [
      image({ skin, x: 40 + index * 124, y: 884 }),
      label({
        text,
        fontSize: fontSizes.small,
        color: colors.dim,
        valign: 'middle',
        x: 80 + index * 124,
        y: 880,
        width: 64,
        height: 40,
      }),
    ]),
  ]),
};
