/*
 * Gathers the super gift classes by name and types them globally.
 */
import { SuperGiftDlg } from './SuperGiftDlg';
import { SuperGiftView } from './SuperGiftView';

export const views = { SuperGiftDlg, SuperGiftView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
