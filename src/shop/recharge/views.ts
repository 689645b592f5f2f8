/*
 * Gathers the view classes of the recharge dialogs and pages, keyed by class name.
 */
import { FirstRechargeDlg, FirstRechargeTierView, FirstRechargeWebDlg } from './FirstRechargeDlg';
import { FirstRechargePopView } from './FirstRechargePopView';
import { GiftDlg, RechargeGiftCheapView } from './GiftDlg';
import { RechargeCellView, RechargeView } from './RechargeView';

export const views = {
  FirstRechargeDlg,
  FirstRechargePopView,
  FirstRechargeTierView,
  FirstRechargeWebDlg,
  GiftDlg,
  RechargeCellView,
  RechargeGiftCheapView,
  RechargeView,
};

/**
 * Derives the global types from the object above, so both change together.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
