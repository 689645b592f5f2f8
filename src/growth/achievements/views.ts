/*
 * Collects the achievement views and adds their names to the global ViewClasses type.
 */
import { AchieveCellView } from './AchieveCellView';
import { AchieveDlg } from './AchieveDlg';
import { AchieveView } from './AchieveView';

export const views = { AchieveCellView, AchieveDlg, AchieveView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
