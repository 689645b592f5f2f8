/*
 * Gathers the cost views by name and adds their types to the global `ViewClasses`.
 */
import { CostButton } from './CostButton';
import { NormalCostItem } from './NormalCostItem';
import { SimpleCostItem } from './SimpleCostItem';

export const views = { CostButton, NormalCostItem, SimpleCostItem };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
