/*
 * Adds the treasure dialog to the global ViewClasses type.
 */
import { FiveDayTreasureDlg } from './FiveDayTreasureDlg';

export const views = { FiveDayTreasureDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
