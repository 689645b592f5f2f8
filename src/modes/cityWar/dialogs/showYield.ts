import type { List } from '../../../base/component/List';
import { fitListWidth } from '../../../shell/listLayout';

/** Goods in the middle of their place, `width` points at most; without any the list's own words stand there. */
export function showYield(list: List, goods: readonly unknown[], width: number): void {
  if (goods.length > 0) fitListWidth(goods, list, list.cellWidth, width / list.scaleX);
  list.data = [...goods];
}
