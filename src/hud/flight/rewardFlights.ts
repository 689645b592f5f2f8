/*
 * Flies reward icons over the stage and shows special drops in dialogs. Both flight functions take
 * an icon from the pool, dress it and leave the rest to fly, which sets the curve, waits for the
 * end and gives the icon back. Special drops share one queue, in which a batch holds its turn
 * until its dialog has closed.
 */
import type { Data } from '#data';
import { type Box, type Point, stage, type UIComponent } from '#engine';
import { SkinPath } from '../../base/SkinPath';
import { ItemIconView } from '../../items/icons/ItemIconView';
import { itemRowOf } from '../../items/icons/itemTips';
import { AsyncQueue } from '../../shell/AsyncQueue';
import { ObjectPool } from '../../shell/ObjectPool';
import { ui } from '../../shell/ui';
import { BezierFlyIcon } from './BezierFlyIcon';
import { BezierFlyItem } from './BezierFlyItem';
import type { DropData } from './DropItemIcon';
import { SpecialEffectDlg } from './SpecialEffectDlg';

// Points are those of the stage.

const iconSize = 116;
const rise = 200;
const flightMs = 2000;
const shrunk = { scaleX: 0.1, scaleY: 0.1 };
const specialDrops = new AsyncQueue();

/** What the cells of a list show flies from there, to the bag for example. */
export async function doRewardListAnimationtoBag(list: UIComponent, target: Point): Promise<void> {
  const cells = list.children.filter((cell) => cell instanceof ItemIconView && cell.visible);
  const flights = (cells as ItemIconView[]).map(async (cell) => {
    const { data } = cell.viewitem;
    // A cell without data has nothing to fly, and the others go on without it.
    if (!data) return;
    const icon = ObjectPool.get(BezierFlyIcon);
    icon.setData(SkinPath.getItemSkin(itemRowOf(data).iconId));
    await fly(icon, cell.localToGlobal({ x: cell.width / 2, y: cell.height / 2 }), target, shrunk);
  });
  await Promise.all(flights);
}

export async function doRewardAnimationtoBag(
  item: Data.Item | number,
  target: Point,
  from: Point = { x: stage.width / 2, y: stage.height / 2 },
): Promise<void> {
  const icon = ObjectPool.get(BezierFlyItem);
  icon.setItem(item);
  await fly(icon, from, target, { ...shrunk, alpha: 0 });
}

/** One batch after another. */
export function doAdventureSpecialAnimation(drops: readonly DropData[], container?: Box): void {
  if (!drops.length) return;
  specialDrops.addItem(drops, async () => {
    const dialog = await ui.show(SpecialEffectDlg, { params: [drops], container });
    // Waiting for the close, not just for the opening, keeps the next batch from appearing over
    // this one.
    await dialog.wait();
  });
}

async function fly(icon: BezierFlyIcon, from: Point, to: Point, end: object): Promise<void> {
  icon.size(iconSize, iconSize);
  Object.assign(icon, from);
  // The control point lies straight above the start, so the icon rises before it turns to the
  // target: from (360, 640) it is (360, 440).
  icon.setPoints(from, to, [{ x: from.x, y: from.y - rise }]);
  stage.addChild(icon);
  await icon.doAnimation(flightMs, end);
  icon.removeSelf();
  ObjectPool.put(icon);
}
