import { ani, embed, image, label, type Part, type Props, view } from '../../base/layout';
import { colors, texts } from '../../base/theme';

const size = 96;
const middle = { centerX: 0, centerY: 0 };

/** The frame leaves four points on each side, so that icons can stand side by side. */
const icon: Part[] = [
  image({ var: 'imgQulity', x: 4, y: 4, width: 88, height: 88 }),
  // The light lies below the picture, or it would pale.
  ani({ var: 'aniEffect', x: 0, y: 0, width: size, height: size, visible: false }),
  image({ var: 'imgIcon', x: 12, y: 12, width: 72, height: 72 }),
  ani({ var: 'aniIcon', x: 12, y: 12, width: 72, height: 72, visible: false }),
];

/** On the lower edge of the picture, whatever lies below it. */
const count = (props: Props): Part =>
  label({
    var: 'lblCount',
    ...texts.small,
    color: colors.text,
    stroke: 3,
    strokeColor: colors.outline,
    align: 'right',
    overflow: 'shrink',
    x: 10,
    y: 62,
    width: 76,
    height: 26,
    ...props,
  });

export default {
  BaseIcon: view({ width: size, height: size }, icon),

  ItemIcon: view({ width: size, height: size }, [
    icon,
    count({}),
    image({ var: 'imgCompare', x: 60, y: 6, visible: false }),
    label({
      var: 'lblNickName',
      ...texts.small,
      align: 'center',
      overflow: 'shrink',
      visible: false,
      x: -8,
      y: 98,
      width: 112,
      height: 26,
    }),
  ]),

  ItemIconView: view({ width: size, height: size }, [embed('ItemIcon', { var: 'viewitem', ...middle })]),

  NewItemIcon: view({ width: size, height: size }, [
    embed('BaseIcon', { var: 'viewIcon', ...middle }),
    count({}),
  ]),
};
