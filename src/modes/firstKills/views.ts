/*
 * Gathers the four view classes of the first kills and adds their names to the global ViewClasses.
 */
import { WildBossSceneCellView, WildBossTabCellView } from './cells';
import { WildBossFirstKillCellView } from './WildBossFirstKillCellView';
import { WildBossFirstKillView } from './WildBossFirstKillView';

export const views = {
  WildBossFirstKillCellView,
  WildBossFirstKillView,
  WildBossSceneCellView,
  WildBossTabCellView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
