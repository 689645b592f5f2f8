import { BagTag, ItemType } from '../../../src/shell/constants/itemKinds';
import type { Row } from '../rows';

export type Extra = Omit<Row<'items'>, 'idx' | 'name' | 'note' | 'color'>;

/** An item that lies in the bag unless `extra` says otherwise. Its name decides how it looks. */
export const good = (
  idx: number,
  name: string,
  color: number,
  note: string,
  extra: Extra = {},
): Row<'items'> => ({
  idx,
  name,
  note,
  color,
  iconId: String(idx),
  type: ItemType.good,
  bagTag: BagTag.goods,
  count: 1,
  level: 1,
  ...extra,
});
