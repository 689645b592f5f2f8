/*
 * Collects the NPC dialogs' classes and adds them to the global ViewClasses type.
 */
import { NpcChatDlg } from './NpcChatDlg';
import { SkillNpcDlg } from './SkillNpcDlg';

export const views = { NpcChatDlg, SkillNpcDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
