/*
 * Gathers this folder's dialog class for the global ViewClasses type.
 */
import { StrengthGiftDlg } from './StrengthGiftDlg';

export const views = { StrengthGiftDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
