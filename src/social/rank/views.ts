/*
 * Collects the three ranking classes by name and adds them to global ViewClasses.
 */
import { RankCellView } from './RankCellView';
import { RankDlg } from './RankDlg';
import { RankView } from './RankView';

export const views = { RankCellView, RankDlg, RankView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
