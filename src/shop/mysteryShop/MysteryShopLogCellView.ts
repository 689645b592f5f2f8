/*
 * Tells who bought which item, by its id if it has no name; null hides the line.
 */
import { Data } from '#data';
import type { pb } from '#pb';
import { LogLineView } from '../shared/LogLineView';

export class MysteryShopLogCellView extends LogLineView {
  setData(log: pb.MysteryShopLog | null): void {
    this.visible = log !== null;
    const itemId = log?.item?.index ?? 0;
    if (log) this.tell(log.nickname, `在神秘商店中购买了${Data.getItem(itemId)?.name ?? itemId}`);
  }
}
