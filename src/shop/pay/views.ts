/*
 * Offers the payment dialog by name, in code and in ViewClasses.
 */
import { PayBalanceDlg } from './PayBalanceDlg';

export const views = { PayBalanceDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
