import type { List } from '../../base/component/List';
import type { LatestOnly } from '../../base/LatestOnly';
import { loadLoot } from '../../core/loadLoot';
import { showInMiddle } from '../../shell/listLayout';

const most = 5;

/** A share of a loot list as a row of icons, as wide as it needs to be; from the sixth icon on it scrolls. */
export async function showLoot(list: List, latest: LatestOnly, lootId: number, share = 1): Promise<void> {
  const entries = await latest.of(loadLoot(lootId, share)).catch(() => undefined); // the row stays as it is
  if (entries) showInMiddle(list, entries, most);
}
