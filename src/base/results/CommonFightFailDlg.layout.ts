/*
 * Describes the defeat dialog; `boxFunc` and `boxBtns` start empty because the class fills them
 * with buttons. The height of 480 is only a start: with ways to grow stronger, no buttons and the
 * closing line it becomes 320 + 32 + 40 = 392.
 */
import { box, dialog, hbox, html, image, label } from '../layout';
import { centered, fill, picture, texts } from '../theme';

/**
 * Shared by the dialog and its full-width parts, so their centered text sits in the dialog's
 * middle.
 */
const width = 640;

/** The class places what stands below the ways to grow stronger, and sets the height. */
export default {
  CommonFightFailDlg: dialog({ width, height: 480 }, [
    picture('common/img_tanchuang.png', { ...fill, mouseEnabled: true }),
    box({ var: 'imgTitle', x: 104, y: 12, width: 432, height: 80 }, [
      picture('common/img_biaoti.png'),
      image({
        skin: 'common.d/title/img_tiaozhanshibai.png',
        width: 240,
        height: 64,
        centerX: 0,
        centerY: 0,
      }),
    ]),
    label({
      var: 'lblFunc',
      ...texts.text,
      ...centered,
      text: '可通过以下途径提升实力',
      y: 112,
      width,
      height: 32,
    }),
    hbox({ var: 'boxFunc', centerX: 0, y: 160, height: 128, space: 40, align: 'middle' }, []),
    box({ var: 'boxBtns', y: 320, width, height: 80 }, []),
    html({ var: 'hlblDEsc' }),
    label({ var: 'lblClickClose', ...texts.small, ...centered, text: '点击空白处关闭', width, height: 32 }),
  ]),
};
