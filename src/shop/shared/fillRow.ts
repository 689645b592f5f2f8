import type { Box } from '#engine';
import { ItemIcon } from '../../items/icons/ItemIcon';
import type { KeyValue } from '../../shell/records';

/** Shows items in the icons of a row; when there are fewer, the row is narrower, so that it stays in the middle. */
export function fillRow(row: Box, items: readonly KeyValue[]): void {
  ItemIcon.drawChildsInBox(row, items, true, false);
  const last = row.numChildren > 0 ? row.getChildAt(Math.min(items.length, row.numChildren) - 1) : null;
  if (last) row.width = last.x + last.width;
}
