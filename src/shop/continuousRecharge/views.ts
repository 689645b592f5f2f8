/*
 * Exports both classes by name and adds those names to the global `ViewClasses` type.
 */
import { ContinuousRechargeCellView } from './ContinuousRechargeCellView';
import { ContinuousRechargeDlg } from './ContinuousRechargeDlg';

export const views = { ContinuousRechargeCellView, ContinuousRechargeDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
