/*
 * Gathers the view classes of the trigrams under the names that their layouts carry.
 */
import { DiagramActivePropDlg } from './DiagramActivePropDlg';
import { DiagramAtlasDlg } from './DiagramAtlasDlg';
import { DiagramAtlasPartView } from './DiagramAtlasPartView';
import { DiagramBagDlg } from './DiagramBagDlg';
import { DiagramItemView } from './DiagramItemView';
import { DiagramPartView } from './DiagramPartView';
import { DiagramPropDlg } from './DiagramPropDlg';
import { DiagramTipsDlg } from './DiagramTipsDlg';
import { DiagramView } from './DiagramView';

export const views = {
  DiagramActivePropDlg,
  DiagramAtlasDlg,
  DiagramAtlasPartView,
  DiagramBagDlg,
  DiagramItemView,
  DiagramPartView,
  DiagramPropDlg,
  DiagramTipsDlg,
  DiagramView,
};

declare global {
  // Takes its members from `views`, so a class added there is known to the global type without a
  // second entry.
  interface ViewClasses extends Readonly<typeof views> {}
}
