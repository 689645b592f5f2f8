/*
 * Lays out the two cost cells and the button with a price, whose `var` names match the fields
 * declared in their classes.
 */
import { embed, image, label, view } from '../../base/layout';
import { centered, goldButton, outlined, texts } from '../../base/theme';

/**
 * `SimpleCostItem` has no width here because its `updateData` sets one from the text. In
 * `CostButton` the number starts at 98, just right of the icon, and runs to the full width: 98 +
 * 126 = 224.
 */
export default {
  NormalCostItem: view({ width: 112, height: 128 }, [
    embed('BaseIcon', { var: 'viewIcon', centerX: 0 }),
    label({
      var: 'lblCount',
      ...texts.small,
      ...centered,
      ...outlined,
      overflow: 'shrink',
      y: 98,
      width: 112,
      height: 28,
    }),
  ]),

  SimpleCostItem: view({ height: 48 }, [
    embed('BaseIcon', { var: 'viewIcon', scaleX: 0.5, scaleY: 0.5 }),
    label({ var: 'lblCount', ...texts.text, ...outlined, valign: 'middle', x: 56, height: 48 }),
  ]),

  CostButton: view({ width: 224, height: 120 }, [
    image({ var: 'imgCost', x: 56, width: 36, height: 36 }),
    label({ var: 'lblCost', ...texts.text, valign: 'middle', x: 98, width: 126, height: 36 }),
    goldButton({ var: 'btn', y: 40, on: undefined }),
    image({ var: 'imgFlag', right: 0, y: 14 }),
  ]),
};
