/*
 * Lays out the revival dialog: a framed text with a line for the automatic revival, and below it
 * the ways the player may choose. viewAuto, btnCity and viewIdle start hidden, so code has to show
 * those that apply.
 */
import { box, dialog, hbox, image, label } from '../../base/layout';
import { centered, colors, goldButton, picture, popPanel, secondaryButton, texts } from '../../base/theme';

const width = 560;
/**
 * Two buttons and the gap take 224 + 32 + 224 = 480 of the width of 560, which leaves 40 on each
 * side.
 */
const buttonWidth = 224;

export default {
  RebirthDlg: dialog({ width, height: 424 }, [
    popPanel({ width, titleSkin: 'common.d/title/img_fuhuobiaoti.png', close: false }),
    picture('common/img_neikuang.png', { x: 32, y: 104, width: 496, height: 120 }),
    label({
      ...texts.heading,
      ...centered,
      text: '胜败乃兵家常事',
      x: 48,
      y: 120,
      width: 464,
      height: 40,
    }),
    box({ var: 'viewAuto', visible: false, x: 48, y: 168, width: 464, height: 40 }, [
      hbox({ centerX: 0, height: 40, space: 8, align: 'middle' }, [
        label({ var: 'lblAuto', ...texts.text, color: colors.jade }),
        label({ var: 'lblDesc', ...texts.text }),
      ]),
    ]),
    hbox({ centerX: 0, y: 248, height: 128, space: 32, align: 'bottom', filterVisible: true }, [
      secondaryButton({ var: 'btnCity', visible: false, label: '主城复活', width: buttonWidth }),
      box({ var: 'viewIdle', visible: false, width: buttonWidth, height: 128 }, [
        hbox({ centerX: 0, height: 40, space: 8, align: 'middle' }, [
          image({ var: 'imgCost', width: 40, height: 40 }),
          label({ var: 'lblCost', ...texts.text }),
        ]),
        goldButton({ var: 'btnIdle', label: '原地复活', y: 48, width: buttonWidth }),
      ]),
    ]),
  ]),
};
