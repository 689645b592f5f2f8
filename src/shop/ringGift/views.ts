/*
 * Collects the two view classes under their class names and adds their types to the global
 * `ViewClasses`.
 */
import { SpecialRingGiftDlg } from './SpecialRingGiftDlg';
import { SpecialRingGiftView } from './SpecialRingGiftView';

export const views = { SpecialRingGiftDlg, SpecialRingGiftView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
