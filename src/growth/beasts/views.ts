/*
 * Lists this folder's view classes and types them into global ViewClasses.
 */
import { GodBeastHomeView } from './GodBeastHomeView';
import { GodBeastSkillDlg } from './GodBeastSkillDlg';

export const views = { GodBeastHomeView, GodBeastSkillDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
