/*
 * Collects the view classes of the summon feature in one object keyed by class name, and adds the
 * same names to the global type ViewClasses.
 */
import { ArtifactCardBaseItem } from './ArtifactCardBaseItem';
import { ArtifactHelpBuyCellView } from './ArtifactHelpBuyCellView';
import { ArtifactHelpBuyView } from './ArtifactHelpBuyView';
import { ArtifactLogCellView, ArtifactLogDlg } from './ArtifactLogDlg';
import { ArtifactMainLogCellView } from './ArtifactMainLogCellView';
import { ArtifactScoreCellView, ArtifactScoreView } from './ArtifactScoreView';
import { ArtifactSummonDlg } from './ArtifactSummonDlg';
import { ArtifactSummonResultDlg } from './ArtifactSummonResultDlg';
import { ArtifactSummonView } from './ArtifactSummonView';

export const views = {
  ArtifactCardBaseItem,
  ArtifactHelpBuyCellView,
  ArtifactHelpBuyView,
  ArtifactLogCellView,
  ArtifactLogDlg,
  ArtifactMainLogCellView,
  ArtifactScoreCellView,
  ArtifactScoreView,
  ArtifactSummonDlg,
  ArtifactSummonResultDlg,
  ArtifactSummonView,
};

declare global {
  // Takes its keys from the object, so a class added above is known to the type as well; other
  // declarations of the interface merge with this one.
  interface ViewClasses extends Readonly<typeof views> {}
}
