/*
 * Gathers the view classes of the escort mode in one object under their own names. The declaration
 * below adds the same names to the global ViewClasses.
 */
import { EscortDlg } from './EscortDlg';
import { EscortItemCellView, EscortProtectReadyView } from './EscortProtectReadyView';
import { EscortLogCellView, EscortProtectRuningView } from './EscortProtectRuningView';
import { EscortProtectView } from './EscortProtectView';
import { EsortAlertView } from './EsortAlertView';
import { EscortCarHeadBarView } from './road/EscortCarHeadBarView';
import { EscortRobCellView, EscortRobListView } from './road/EscortRobListView';
import { EscortRobView } from './road/EscortRobView';

export const views = {
  EscortCarHeadBarView,
  EscortDlg,
  EscortItemCellView,
  EscortLogCellView,
  EscortProtectReadyView,
  EscortProtectRuningView,
  EscortProtectView,
  EscortRobCellView,
  EscortRobListView,
  EscortRobView,
  EsortAlertView,
};

/**
 * Derived from the object, so a class added to views is known to the type without a second entry.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
