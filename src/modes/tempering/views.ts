/*
 * Gathers the tempering view classes in one object and adds their types to the global
 * `ViewClasses`.
 */
import { TemperingCellView } from './TemperingCellView';
import { TemperingDlg } from './TemperingDlg';
import { TemperingView } from './TemperingView';

export const views = { TemperingCellView, TemperingDlg, TemperingView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
