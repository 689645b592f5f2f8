/*
 * Gathers the view classes of this shop in one object, keyed by class name.
 */
import { InfrequentShopBoxDlg } from './InfrequentShopBoxDlg';
import { InfrequentShopBuyDlg } from './InfrequentShopBuyDlg';
import { InfrequentShopDlg } from './InfrequentShopDlg';
import { InfrequentShopOneCellView } from './InfrequentShopOneCellView';
import { InfrequentShopPackView } from './InfrequentShopPackView';
import { InfrequentShopView } from './InfrequentShopView';
import { RewardPreviewCellView } from './RewardPreviewCellView';

export const views = {
  InfrequentShopBoxDlg,
  InfrequentShopBuyDlg,
  InfrequentShopDlg,
  InfrequentShopOneCellView,
  InfrequentShopPackView,
  InfrequentShopView,
  RewardPreviewCellView,
};

/**
 * Adds these classes to the global ViewClasses type straight from the object, so a class added
 * above is typed without a second list to maintain.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
