/*
 * Puts a 72 by 72 button above a strip for the time. The strip starts at y 70, overlaps the button
 * by 2 and ends at the full height, 70 + 22 = 92.
 */
import { button, image, label, view } from '../../base/layout';
import { centered, colors, texts } from '../../base/theme';

export default {
  TimeLabelBaseBtnView: view({ width: 72, height: 92 }, [
    button({ var: 'btnFunc', on: 'click', width: 72, height: 72 }),
    image({
      var: 'imgTimeBg',
      skin: 'home/img_huobi.png',
      y: 70,
      width: 72,
      height: 22,
      mouseEnabled: false,
    }),
    label({
      ...texts.small,
      ...centered,
      var: 'lblTime',
      fontSize: 16,
      color: colors.text,
      y: 70,
      width: 72,
      height: 22,
    }),
  ]),
};
