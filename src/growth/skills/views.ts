/*
 * Gathers three view classes into one object and merges their types into the global ViewClasses
 * interface.
 */
import { RoleSkillDataDlg } from './RoleSkillDataDlg';
import { RoleSkillView } from './RoleSkillView';
import { SkillCellView } from './SkillCellView';

export const views = { RoleSkillDataDlg, RoleSkillView, SkillCellView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
