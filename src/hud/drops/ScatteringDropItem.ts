import { Data } from '#data';
import { type Box, Ease, type ImageBase, type Label, type Point, Tween } from '#engine';
import type { pb } from '#pb';
import { ClipPlayer } from '../../base/animation/ClipPlayer';
import { AniView } from '../../base/component/AniView';
import { View } from '../../base/View';
import { SceneMap } from '../../scene/map/SceneMap';
import { SceneLayer } from '../../scene/types';
import { qualityColors } from '../../shell/constants/colors';
import { ObjectPool } from '../../shell/ObjectPool';
import { DropLightConfig } from './DropLightConfig';
import { flyInArc } from './flyInArc';

/** Points of the name above the icon. */
const nameHeight = 16;
/** Its ground is so much wider. */
const nameMargin = 10;

/** Of what is shown as a reward, `idx` is the item and `index` a single piece of it. */
interface DroppedItem {
  index?: number;
  idx?: number;
  count: bigint | number;
}

/** An item on the ground of the map. Taken from the pool by `createItem`, and back by `remove`. */
export class ScatteringDropItem extends View {
  declare itemIcon: ImageBase;
  declare itemName: Label;
  declare itemBg: ImageBase;
  declare itemLigthContext: Box;

  flight = 0;
  private readonly flash = new AniView();
  private readonly light = new ClipPlayer();
  private isOut = false;

  /** `from` throws it there; its callback hears when it lies. */
  static createItem(
    item: pb.Item | DroppedItem,
    x: number,
    y: number,
    from?: Point & { callback?(): void },
  ): ScatteringDropItem {
    const view = ObjectPool.get(ScatteringDropItem);
    view.show(item);
    view.isOut = true;
    SceneMap.shared?.getLayer(SceneLayer.ITEMS)?.addChild(view);
    if (from) {
      flyInArc(view, from, { x, y }, () => view.land(from.callback));
    } else {
      view.x = x;
      view.y = y;
      view.land();
    }
    return view;
  }

  protected override createChildren(): void {
    super.createChildren();
    for (const part of [this.itemName, this.itemLigthContext]) part.removeSelf();
  }

  protected override onCreate(): void {
    const { flash } = this;
    flash.anchorX = flash.anchorY = 0.5;
    flash.x = this.width / 2;
    flash.y = this.height / 2;
    flash.scaleX = flash.scaleY = 1.2;
    // Kept in the pool, too: the next drop needs it again.
    flash.skin = 'ani.d/diaoluotexiao.json';
    this.addChild(flash);
    this.itemLigthContext.addChild(this.light);
  }

  /** The icon as flights to the bag or to the pet begin from it. */
  get icon(): ImageBase {
    return this.itemIcon;
  }

  remove(): void {
    if (!this.isOut) return;
    this.isOut = false;
    for (const node of [this, this.itemName, this.itemLigthContext]) {
      Tween.clearAll(node);
      node.removeSelf();
    }
    this.flash.stop();
    this.light.clipSource = '';
    ObjectPool.put(this);
  }

  private show({ index, idx, count }: DroppedItem): void {
    const row = Data.getItem(idx ?? index ?? 0);
    const { itemIcon, itemName, itemBg, flash, light } = this;
    itemIcon.skin = `item.d/${row?.iconId ?? 0}.png`;
    itemName.text = row && Number(count) > 1 ? `${row.name} x${count}` : (row?.name ?? '');
    itemName.color = qualityColors[row?.color ?? 0]?.color ?? '';
    itemBg.width = itemName.textWidth + nameMargin;
    itemBg.visible = false;
    flash.play();
    const lightId = row ? DropLightConfig.getInstance().lightOf(row) : 0;
    light.clipSource = lightId ? `ani.d/droplights/${lightId}` : '';
  }

  private land(callback?: () => void): void {
    const map = SceneMap.shared;
    const { itemName, itemLigthContext: shine } = this;
    itemName.x = this.x + this.width / 2;
    itemName.y = this.y - nameHeight;
    map?.getLayer(SceneLayer.NAMES)?.addChild(itemName);
    this.itemBg.visible = itemName.text !== '';
    if (!this.light.clipSource) {
      this.flash.play();
      callback?.();
      return;
    }
    shine.x = this.x + this.width / 2;
    shine.y = this.y + this.height / 2;
    shine.scaleX = shine.scaleY = 0;
    map?.getLayer(SceneLayer.EFFECTS)?.addChild(shine);
    this.light.play();
    Tween.to(shine, { scaleX: 1, scaleY: 1 }, 250, {
      ease: Ease.circularIn,
      delayMs: 50,
      complete: callback,
    });
  }
}
