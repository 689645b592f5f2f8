/*
 * Lays out a 320 by 168 bubble: a background that takes taps, a picture that does not take them
 * itself, a text and a button. The `var` names tie parts to fields of the view class.
 */
import { image, label, view } from '../../base/layout';
import { centered, picture, smallButton, texts } from '../../base/theme';

export default {
  MicroAppHintView: view({ width: 320, height: 168 }, [
    picture('common/img_tanchuang.png', {
      var: 'imgBg',
      on: 'click',
      width: 320,
      height: 168,
      mouseEnabled: true,
    }),
    image({ skin: 'home/btn_weiduanlibao.png', x: 16, y: 16, width: 64, height: 64, mouseEnabled: false }),
    label({ ...texts.small, ...centered, text: '下载微端领好礼', x: 84, y: 16, width: 220, height: 64 }),
    smallButton({ var: 'btnOpen', label: '下载', centerX: 0, y: 84 }),
  ]),
};
