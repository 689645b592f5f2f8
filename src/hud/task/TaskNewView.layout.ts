/*
 * Describes the main-line task tracker and the bounty view as plain data. Each `var` names the
 * field by which the view class reaches that element, so a rename here needs one there.
 */
import { ani, box, button, image, label, view } from '../../base/layout';
import { colors, texts } from '../../base/theme';

/**
 * With a height of 26, rows at 4, 31 and 57 end at 30, 57 and 83: none overlaps, and all fit into
 * 88.
 */
const line = { valign: 'middle', overflow: 'shrink', x: 16, width: 168, height: 26 } as const;

/**
 * What stands after a spread wins: the bounty's `width: 216` replaces the 168 of `line`. In the
 * tracker, 192 for the box and 72 for the button make up the 264.
 */
export default {
  TaskNewView: view({ width: 264, height: 88, mouseThrough: true }, [
    box({ var: 'boxInfo', on: 'click', guide: 1, width: 192, height: 88 }, [
      image({
        var: 'imgTaskBg',
        skin: 'common/img_heidi.png',
        sizeGrid: '16,16,16,16',
        width: 192,
        height: 88,
      }),
      label({ ...texts.small, ...line, var: 'lblTitle', color: colors.brightGold, y: 4 }),
      label({ ...texts.small, ...line, var: 'lblTaskName', fontSize: 20, color: colors.text, y: 31 }),
      label({ ...texts.small, ...line, var: 'lblState', fontSize: 20, color: colors.jade, y: 57 }),
      ani({
        var: 'aniTask',
        skin: 'ani.d/home/renwu.json',
        autoPlay: false,
        // Beside the state, which is short when the task waits for a tap.
        x: 138,
        y: 38,
        width: 48,
        height: 48,
      }),
    ]),
    button({
      var: 'btnFly',
      on: 'click',
      skin: 'home/btn_qianwang.png',
      x: 192,
      y: 8,
      width: 72,
      height: 72,
    }),
  ]),

  HomeHuntView: view({ width: 248, height: 64 }, [
    image({
      var: 'imgBG',
      skin: 'common/img_heidi.png',
      sizeGrid: '16,16,16,16',
      width: 248,
      height: 64,
    }),
    label({ ...texts.small, ...line, var: 'lblTitle', fontSize: 20, color: colors.gold, y: 4, width: 216 }),
    label({ ...texts.small, ...line, var: 'lblState', fontSize: 20, color: colors.text, y: 32, width: 216 }),
  ]),
};
