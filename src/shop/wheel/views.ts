/*
 * Gathers the wheel's view classes and adds their names to the global `ViewClasses`.
 */
import { TurntableInvestView } from './TurntableInvestView';
import { TurntableLogCellView } from './TurntableLogCellView';

export const views = { TurntableInvestView, TurntableLogCellView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
