/*
 * Lays out two item cells, each around an embedded icon view; the `var` names match the fields
 * that the cell classes declare.
 */
import { embed, label, view } from '../layout';
import { centered, texts } from '../theme';

export default {
  PrizeItemCellView: view({ width: 96, height: 128 }, [embed('ItemIcon', { var: 'viewitem', centerX: 0 })]),

  AwardItem: view({ width: 112, height: 128 }, [
    embed('BaseIcon', { var: 'viewIcon', centerX: 0 }),
    label({
      var: 'lblCount',
      ...texts.outlined,
      right: 16,
      y: 60,
    }),
    label({ var: 'labName', ...texts.small, ...centered, overflow: 'shrink', y: 96, width: 112, height: 32 }),
  ]),
};
