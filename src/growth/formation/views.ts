/*
 * Gathers the formation views under their class names and adds them to the global ViewClasses
 * type.
 */
import { FazhenAniDlg } from './FazhenAniDlg';
import { FazhenPropDlg } from './FazhenPropDlg';
import { FazhenView } from './FazhenView';

export const views = { FazhenAniDlg, FazhenPropDlg, FazhenView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
