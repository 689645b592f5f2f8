/*
 * Gathers the lost tower's views and adds their names to the global ViewClasses type.
 */
import { LostTowerProgressView } from './LostTowerProgressView';
import { LostTowerView } from './LostTowerView';

export const views = { LostTowerProgressView, LostTowerView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
