/*
 * Gathers the member dialogs and adds their classes to the global ViewClasses type.
 */
import { GiftRewardDlg } from './GiftRewardDlg';
import { VipDlg } from './VipDlg';

export const views = { GiftRewardDlg, VipDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
