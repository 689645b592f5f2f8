/*
 * Lays out the agreement popup: a paper picture on a panel, with a wrapping text label set 40
 * pixels inside the picture on every side (80 to 560 within 40 to 600 across), so the text keeps
 * off its edges.
 */
import { label, view } from '../../base/layout';
import { centered, picture, popPanel, primaryButton, texts } from '../../base/theme';

const resources = ['common/img_tanchuang.png', 'common/img_yangpizhi.png'];

export default {
  LoginAgreement: view({ width: 640, height: 920, resources }, [
    popPanel({ width: 640, title: '', close: false }),
    label({ ...texts.title, ...centered, var: 'lblTitle', x: 104, y: 12, width: 432, height: 76 }),
    picture('common/img_yangpizhi.png', { x: 40, y: 112, width: 560, height: 664 }),
    label({
      ...texts.ink,
      var: 'lblAgreement',
      x: 80,
      y: 152,
      width: 480,
      height: 584,
      wordWrap: true,
      leading: 10,
    }),
    primaryButton({ var: 'btnConfirm', label: '我知道了', x: 208, y: 800 }),
  ]),
};
