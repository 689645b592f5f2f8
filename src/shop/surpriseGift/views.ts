/*
 * Gathers the surprise gift class by name and types it globally.
 */
import { SurpriseGiftDlg } from './SurpriseGiftDlg';

export const views = { SurpriseGiftDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
