/*
 * Gathers the partner gift's view classes by name and merges them into the global ViewClasses
 * type.
 */
import { PartnerGiftButtonPopView } from './PartnerGiftButtonPopView';
import { PartnerGiftCellView } from './PartnerGiftCellView';
import { PartnerGiftDlg } from './PartnerGiftDlg';

export const views = { PartnerGiftButtonPopView, PartnerGiftCellView, PartnerGiftDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
