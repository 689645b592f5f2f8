import { html, image, label, view } from '../../base/layout';
import { texts } from '../../base/theme';

export default {
  EquipPropsView: view({ width: 340 }, [
    image({ var: 'imgTitle', height: 32 }),
    label({ var: 'lblSuit', ...texts.text, height: 32 }),
    label({ var: 'lblGrowth', ...texts.small, y: 40, visible: false }),
    html({ var: 'hlblProps', y: 40, width: 340 }),
    image({
      var: 'imgLuck',
      skin: 'common/img_xiang.png',
      on: 'click',
      x: 150,
      scaleX: 0.9,
      scaleY: 0.9,
      visible: false,
    }),
  ]),
};
