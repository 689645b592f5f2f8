/*
 * Gathers the shared growth classes under their own names, with `CostRow` kept apart as a
 * component.
 */
import { CostRow } from './CostRow';
import { GrowPanel } from './GrowPanel';
import { PreviewArrows } from './PreviewArrows';
import { SkillRow } from './SkillRow';
import { SkillTip } from './SkillTip';
import { StageCellView } from './StageCellView';
import { SuccessDlg } from './SuccessDlg';

export const components = { CostRow };
export const views = { GrowPanel, PreviewArrows, SkillRow, SkillTip, StageCellView, SuccessDlg };

/**
 * Follows `views`, so a class added there is typed here too.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
