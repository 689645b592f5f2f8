/*
 * Places the parts of the two resource copy dialogs: the one for entering and the one with the
 * result. Each `var` is the name of a field that the dialog class declares, and the click handlers
 * there are named after it, as `btnEnter` and `onBtnEnterClick`. Renaming one side therefore means
 * renaming the other.
 */
import { dialog, embed, hbox, image, label } from '../../base/layout';
import {
  centered,
  colors,
  goldButton,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  tabStrip,
  texts,
} from '../../base/theme';

/**
 * The panel and the centred heading take their width from here too, so they follow when the dialog
 * is resized.
 */
const enter = { width: 680, height: 920 } as const;
const result = { width: 600, height: 560 } as const;

/**
 * The `resources` entries are the folders from which the dialogs set their skins in code. The
 * reward box holds four icons for `drawChildsInBox` to fill. In the result, the upper strip shows
 * the gain and the lower one the count. Its panel has no close button, so the player leaves by
 * `btnExit` or by taking the offer, both of which also leave the battle.
 */
export default {
  ResCopyEnterDlg: dialog({ ...enter, resources: ['rescopy'] }, [
    popPanel({ width: enter.width, title: '资源副本', help: true }),
    image({ var: 'imgType', x: 40, y: 112, width: 600, height: 300 }),
    label({ ...texts.heading, ...centered, text: '副本奖励', y: 428, width: enter.width, height: 40 }),
    hbox({ var: 'boxReward', centerX: 0, y: 480, height: 96, space: 16, filterVisible: true }, [
      [1, 2, 3, 4].map(() => embed('NewItemIcon', {})),
    ]),
    hbox({ centerX: 0, y: 608, height: 40 }, [
      label({ ...texts.text, text: '今日剩余次数：', valign: 'middle', height: 40 }),
      label({ ...texts.text, var: 'lblTimes', valign: 'middle', height: 40 }),
    ]),
    secondaryButton({ var: 'btnAddTime', label: '购买次数', x: 88, y: 672 }),
    primaryButton({ var: 'btnEnter', label: '进入副本', x: 368, y: 672 }),
    tabStrip({ var: 'tbrBottom', left: 40, bottom: 40, width: 600, height: 72 }),
  ]),

  ResCopyFightResultDlg: dialog({ ...result, resources: ['resfight'] }, [
    popPanel({ width: result.width, title: '挑战结束', close: false }),
    picture('common/img_heidi.png', { x: 48, y: 120, width: 504, height: 96, alpha: 0.5 }),
    image({ var: 'imgType', x: 72, y: 144, width: 48, height: 48 }),
    image({ var: 'imgType2', x: 136, y: 148, width: 120, height: 40 }),
    label({ ...texts.heading, var: 'lblCounter2', valign: 'middle', x: 280, y: 144, width: 256, height: 48 }),
    picture('common/img_heidi.png', { x: 48, y: 232, width: 504, height: 96, alpha: 0.5 }),
    image({ var: 'imgCond', x: 72, y: 256, width: 48, height: 48 }),
    label({ ...texts.text, var: 'lblCond', valign: 'middle', x: 136, y: 256, width: 128, height: 48 }),
    label({
      ...texts.heading,
      var: 'lblCounter',
      color: colors.text,
      valign: 'middle',
      x: 280,
      y: 256,
      width: 256,
      height: 48,
    }),
    goldButton({ var: 'btnExit', label: '退出副本', x: 48, y: 424 }),
    embed('CostButton', { var: 'viewDoubleGet', on: 'click', x: 328, y: 384 }),
  ]),
};
