import type { List } from '../../base/component/List';
import type { Cost } from './costOf';

const gap = 8;
/** More than these scroll sideways. */
const mostInSight = 5;

/** Fills a row of `NormalCostItem`, which stays centred if its layout says so. */
export function showCosts(list: List, costs: readonly Cost[]): void {
  const inSight = Math.min(costs.length, mostInSight);
  list.width = Math.max(0, inSight * (list.cellWidth + gap) - gap);
  list.data = [...costs];
}
