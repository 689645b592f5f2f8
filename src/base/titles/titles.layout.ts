/*
 * Describes the two title views as data. Each `var` is the name under which the view class
 * declares the part, so both must change together. NameTitle stacks two lines of 32 points, and
 * long texts shrink to fit.
 */
import { image, label, view } from '../layout';
import { centered, colors, iconButton, picture, texts } from '../theme';

export default {
  CommonTitleView: view({ width: 720, height: 96 }, [
    picture('common/img_biaoti.png', { centerX: 0, centerY: 0 }),
    image({ var: 'imgTitle', width: 240, height: 64, centerX: 0, centerY: 0 }),
    iconButton('common/btn_guanbi.png', { var: 'btnClose', right: 12, centerY: 0 }),
  ]),

  NameTitle: view({ width: 240, height: 64 }, [
    label({ var: 'txtName', ...texts.text, ...centered, left: 0, right: 0, height: 32, overflow: 'shrink' }),
    label({
      var: 'lblGuild',
      ...texts.small,
      ...centered,
      color: colors.jade,
      left: 0,
      right: 0,
      y: 32,
      height: 32,
      overflow: 'shrink',
    }),
  ]),
};
