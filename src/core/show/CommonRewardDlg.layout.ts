import { dialog, hbox, image, label, list } from '../../base/layout';
import { colors, picture, texts } from '../../base/theme';

const cell = {
  width: 480,
  height: 48,
  parts: [
    picture('common/img_heidi.png', { width: 480, height: 48, alpha: 0.7 }),
    hbox({ var: 'boxLine', centerX: 0, height: 48, space: 8, align: 'middle' }, [
      image({ var: 'imgIcon', width: 40, height: 40 }),
      label({ var: 'lblName', ...texts.heading, stroke: 2, strokeColor: colors.outline }),
    ]),
  ],
};

export default {
  CommonRewardDlg: dialog({ width: 480, height: 48 }, [
    list({ var: 'lstRewards', cell, on: 'render', width: 480, height: 48, spaceY: 4 }),
  ]),
};
