/*
 * Opens the special ring gifts in a dialog with a single tab, which `specialRingTab` builds for
 * `specialRingGiftHome`.
 */
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { specialRingTab } from './specialRingTab';

export class SpecialRingGiftDlg extends CommonDoubleTabDlg {
  protected override getTabData(): TabItem[] {
    return [specialRingTab('specialRingGiftHome')];
  }
}
