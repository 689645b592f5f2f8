/*
 * Collects the reward views by class name and merges them into the global ViewClasses type.
 */
import { DayTabs } from './DayTabs';
import { ListPrice } from './ListPrice';
import { RewardRowView } from './RewardRowView';

export const views = { DayTabs, ListPrice, RewardRowView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
