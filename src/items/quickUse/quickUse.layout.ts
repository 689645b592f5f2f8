/*
 * Lays out the popup that proposes one item, with its cell on the left, its text beside it and one
 * large button below. Code reaches the parts by their `var` names, such as `viewItem` and
 * `btnFunc`, so both must change together.
 */
import { embed, image, label, view } from '../../base/layout';
import { iconButton, picture, primaryButton, texts } from '../../base/theme';

export default {
  QuickFuncView: view({ width: 320, height: 152 }, [
    picture('common/img_tanchuang.png', { width: 320, height: 152, mouseEnabled: true }),
    image({ var: 'imgTitle', x: 28, y: 14, width: 112, height: 30 }),
    embed('BagItemCellView', { var: 'viewItem', x: 16, y: 46 }),
    label({
      var: 'lblTitle',
      ...texts.small,
      valign: 'middle',
      overflow: 'shrink',
      x: 120,
      y: 36,
      width: 124,
      height: 32,
    }),
    iconButton('common/btn_guanbi.png', { var: 'btnClose', x: 248, y: 0 }),
    primaryButton({ var: 'btnFunc', x: 120, y: 72, width: 188, height: 72, labelSize: 24 }),
  ]),
};
