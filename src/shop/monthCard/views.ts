/*
 * Gathers the view classes in one record and adds its type to the global ViewClasses interface.
 */
import { GiftPowerDlg, PowerLineView } from './GiftPowerDlg';
import { GiftPowerFreeDlg } from './GiftPowerFreeDlg';
import { MonthCardDlg } from './MonthCardDlg';
import { MonthCardView } from './MonthCardView';

export const views = { GiftPowerDlg, GiftPowerFreeDlg, MonthCardDlg, MonthCardView, PowerLineView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
