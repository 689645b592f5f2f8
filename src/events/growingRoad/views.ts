/*
 * Gathers the classes of the growing road, dialogs, cells and the skill view alike, and adds their
 * types to the global ViewClasses.
 */
import { CloneSkillDlg } from './CloneSkillDlg';
import { CloneSkillLearnDlg } from './CloneSkillLearnDlg';
import { CloneSkillTaskView } from './CloneSkillTaskView';
import { GodSkillView } from './GodSkillView';
import { GrowRoadDlg, GrowRoadTaskCellView } from './GrowRoadDlg';

export const views = {
  CloneSkillDlg,
  CloneSkillLearnDlg,
  CloneSkillTaskView,
  GodSkillView,
  GrowRoadDlg,
  GrowRoadTaskCellView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
