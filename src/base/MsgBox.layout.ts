/*
 * Builds the layouts of the message box, with and without a tick box, from one function. The vars
 * name the parts that MsgBox works with, and the heights given here are the smallest ones, from
 * which it grows.
 */
import { box, dialog, hbox, html, label, type Parts } from './layout';
import { centered, picture, popPanel, primaryButton, secondaryButton, texts, tickBox } from './theme';

const width = 560;
/**
 * The box width less a margin of 32 on both sides: 560 - 64 = 496.
 */
const frameWidth = 496;

/** The class sets the heights by the length of the message. */
function messageBox(height: number, frameTop: number, extra: Parts = []) {
  return dialog({ width, height }, [
    popPanel({ width, titleSkin: 'common.d/title/img_tishi.png', closeGuide: 190025 }),
    box({ var: 'boxFrame', x: 32, y: frameTop, width: frameWidth, height: 148 }, [
      picture('common/img_neikuang.png', { left: 0, right: 0, top: 0, bottom: 0 }),
      box({ var: 'boxContent', centerX: 0, centerY: 0, width: 432, height: 68 }, [
        html({ var: 'divMsg', visible: false, centerY: 0, width: 362 }),
        label({
          var: 'showMsg',
          ...texts.small,
          ...centered,
          centerY: 0,
          width: 432,
          wordWrap: true,
          leading: 12,
        }),
      ]),
    ]),
    extra,
    hbox({ var: 'boxBtns', centerX: 0, bottom: 56, height: 80, space: 32 }, [
      secondaryButton({ var: 'btnSecond', label: '取消', x: 0, guide: 190023 }),
      primaryButton({ var: 'btnFirst', label: '确定', x: 256, guide: 190024 }),
    ]),
    label({ var: 'lblTips', ...texts.small, ...centered, text: '点击空白处关闭', centerX: 0, bottom: -56 }),
  ]);
}

/**
 * The tick box needs room: the box is 24 taller and the frame begins 12 higher. That frame ends at
 * 104 + 148 = 252, just where the tick box starts.
 */
export default {
  MsgBox: messageBox(440, 116),
  MsgCheckBox: messageBox(464, 104, [tickBox({ var: 'chkPop', label: '本次登录不再提示', x: 160, y: 252 })]),
};
