/*
 * Lists both views by class name and adds them to `ViewClasses`.
 */
import { HomeHuntView } from './HomeHuntView';
import { TaskNewView } from './TaskNewView';

export const views = { HomeHuntView, TaskNewView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
