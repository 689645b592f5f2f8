/*
 * Gathers the wallet dialogs and adds their classes to the global ViewClasses type.
 */
import { RedPacketDlg } from './RedPacketDlg';
import { WalletDlg } from './WalletDlg';

export const views = { RedPacketDlg, WalletDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
