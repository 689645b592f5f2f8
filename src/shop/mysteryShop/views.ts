/*
 * Gathers the classes of the mystery shop by name; the global ViewClasses type follows from this
 * record.
 */
import { MysteryShopCellView } from './MysteryShopCellView';
import { MysteryShopLogCellView } from './MysteryShopLogCellView';
import { MysteryShopView } from './MysteryShopView';
import { MysteryTraderCellView, MysteryTraderDlg } from './MysteryTraderDlg';

export const views = {
  MysteryShopCellView,
  MysteryShopLogCellView,
  MysteryShopView,
  MysteryTraderCellView,
  MysteryTraderDlg,
};

declare global {
  // Interfaces merge, so other declarations can extend ViewClasses as well.
  interface ViewClasses extends Readonly<typeof views> {}
}
