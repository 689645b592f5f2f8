/*
 * Collects the four guide views in one object and adds their classes, by name, to ViewClasses.
 */
import { GuideDlg } from './GuideDlg';
import { GuideSpecialDlg } from './GuideSpecialDlg';
import { GuideTipView } from './GuideTipView';
import { PlotBelleGoDlg } from './PlotBelleGoDlg';

export const views = { GuideDlg, GuideSpecialDlg, GuideTipView, PlotBelleGoDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
