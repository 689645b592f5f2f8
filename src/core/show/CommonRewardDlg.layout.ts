/*
 * Lays out the reward lines: a list whose cell shows an icon and a name over a backdrop.
 */
import { dialog, image, label, list } from '../../base/layout';
import { colors, picture, texts } from '../../base/theme';

const width = 480;
const height = 48;

const cell = {
  width,
  height,
  parts: [
    picture('common/img_heidi.png', { width, height }),
    image({ var: 'imgIcon', x: 88, y: 4, width: 40, height: 40 }),
    label({
      var: 'lblName',
      ...texts.heading,
      stroke: 2,
      strokeColor: colors.outline,
      valign: 'middle',
      overflow: 'shrink',
      x: 144,
      width: 320,
      height,
    }),
  ],
};

export default {
  CommonRewardDlg: dialog({ width, height }, [
    list({ var: 'lstRewards', cell, on: 'render', width, height, spaceY: 4 }),
  ]),
};
