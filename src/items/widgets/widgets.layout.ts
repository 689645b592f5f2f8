import { box, embed, label, view } from '../../base/layout';
import { centered, texts } from '../../base/theme';

export default {
  RewardAniCellView: view({ width: 112, height: 120 }, [
    // It turns about its middle.
    box({ var: 'boxCard', x: 56, anchorX: 0.5, width: 112, height: 120 }, [
      embed('ItemIcon', { var: 'viewitem', centerX: 0 }),
      label({
        var: 'lblName',
        ...texts.small,
        ...centered,
        overflow: 'shrink',
        y: 94,
        width: 112,
        height: 26,
      }),
    ]),
  ]),
};
