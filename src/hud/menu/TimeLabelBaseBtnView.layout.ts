import { button, image, label, view } from '../../base/layout';
import { centered, colors, texts } from '../../base/theme';

export default {
  TimeLabelBaseBtnView: view({ width: 80, height: 100 }, [
    button({ var: 'btnFunc', width: 80, height: 80 }),
    image({
      var: 'imgTimeBg',
      skin: 'home/img_huobi.png',
      y: 78,
      width: 80,
      height: 22,
      mouseEnabled: false,
    }),
    label({
      ...texts.small,
      ...centered,
      var: 'lblTime',
      fontSize: 16,
      color: colors.text,
      y: 78,
      width: 80,
      height: 22,
    }),
  ]),
};
