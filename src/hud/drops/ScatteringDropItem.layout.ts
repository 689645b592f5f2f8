import { box, image, label, view } from '../../base/layout';
import { colors, fontSizes, picture } from '../../base/theme';

const size = 64;

export default {
  /** Name and light lie on layers of their own once the drop has landed. */
  ScatteringDropItem: view({ width: size, height: size }, [
    picture('common/img_heidi.png', { var: 'itemBg', centerX: 0, y: -16, height: 24, alpha: 0.5 }),
    image({ var: 'itemIcon', width: 48, height: 48, centerX: 0, centerY: 0 }),
    box({ var: 'itemLigthContext', x: size / 2, y: size / 2 }),
    label({
      var: 'itemName',
      fontSize: fontSizes.small,
      stroke: 2,
      strokeColor: colors.outline,
      anchorX: 0.5,
    }),
  ]),
};
