/*
 * Gathers the property views by class name and adds them to the global `ViewClasses` type.
 */
import { CommonGroupPropDlg } from './CommonGroupPropDlg';
import { CommonPropDlg } from './CommonPropDlg';
import { GroupPropCellView } from './GroupPropCellView';

export const views = { CommonGroupPropDlg, CommonPropDlg, GroupPropCellView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
