/*
 * Gathers the fund's classes and adds them by name to global ViewClasses.
 */
import { FundDlg } from './FundDlg';
import { FundView, LevelFundCellView } from './FundView';

export const views = { FundDlg, FundView, LevelFundCellView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
