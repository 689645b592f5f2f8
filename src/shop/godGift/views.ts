/*
 * Gathers the classes for godGift.layout.ts and adds them by name to global ViewClasses.
 */
import { GodGiftAniDlg } from './GodGiftAniDlg';
import { GodGiftCellView, GodGiftDlg } from './GodGiftDlg';

export const views = { GodGiftAniDlg, GodGiftCellView, GodGiftDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
