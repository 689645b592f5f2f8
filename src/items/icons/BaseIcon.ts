import { Data } from '#data';
import { type Box, NodeEvent, type PointerInput, type UIComponent } from '#engine';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import type { OptimalLayers } from '../../base/component/OptimalLayers';
import { SkinPath } from '../../base/SkinPath';
import { acceptClick, View } from '../../base/View';
import { gameGlobal } from '../../shell/gameGlobal';
import { type IconData, itemRowOf, openItemTips } from './itemTips';

/** From this quality on a light runs around the frame. */
const shiningColor = 5;

export interface IconLayerSet extends OptimalLayers {
  border: Box;
  effect: Box;
  icon: Box;
}
export interface Scale {
  scaleX: number;
  scaleY: number;
}

/** The picture of an item in the frame of its quality. A tap opens the item's tips. */
export class BaseIcon extends View {
  declare imgQulity: ImageView;
  declare imgIcon: ImageView;
  declare aniIcon: AniView;
  declare aniEffect: AniView;

  showItemInfo = true;
  /** The tips tell how many there are. */
  isShowTipCount = false;
  /** A tap doesn't reach what the icon stands on. */
  stopPenetrate = false;

  private _data: IconData | null = null;
  private showsEffect = true;
  /** Item whose row is still on its way. */
  private awaitedId = 0;
  /** The parts are drawn in shared layers, where the better item's light lies above. */
  private inLayers = false;

  get data(): IconData | null {
    return this._data;
  }
  set data(data: IconData | null) {
    this.awaitedId = 0;
    this._data = data;
    this.dataChanged();
  }

  get itemId(): number {
    return this._data ? itemRowOf(this._data).idx : 0;
  }

  get isShowQualityEffect(): boolean {
    return this.showsEffect;
  }
  set isShowQualityEffect(show: boolean) {
    this.showsEffect = show;
    this.refreshEffect();
  }

  /** Shows an item that the tables may not know yet: the server then sends its row. */
  showItem(itemId: number): void {
    this.data = Data.getItem(itemId);
    if (this._data || !itemId) return;
    this.awaitedId = itemId;
    const show = (): void => {
      if (this.awaitedId === itemId && !this.destroyed) this.data = Data.getItem(itemId);
    };
    gameGlobal.manager.bag.reqItemGiftData([itemId]).then(show, () => {}); // it stays empty
  }

  clear(): void {
    this.data = null;
  }

  removeEvent(): void {
    this.off(NodeEvent.CLICK, this, this.onTap);
  }

  /** Draws the parts in layers that many icons share; `scale` is that of the icon there. */
  optimal(layers: IconLayerSet, scale: Scale = scaleIn(this, layers)): void {
    this.inLayers = true;
    moveTo(layers.border, scale, this.imgQulity);
    moveTo(layers.effect, scale, this.aniEffect);
    moveTo(layers.icon, scale, this.imgIcon, this.aniIcon);
    this.refreshEffect();
  }

  startOptimal(layers: IconLayerSet): void {
    this.optimal(layers);
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    this.removeEvent();
    this._data = null;
    super.destroy(destroyChildren);
  }

  protected override onCreate(): void {
    this.on(NodeEvent.CLICK, this, this.onTap);
  }

  protected dataChanged(): void {
    this.refresh();
  }

  protected refresh(): void {
    const data = this._data;
    const row = data && itemRowOf(data);
    const moves = Boolean(row?.isAction);
    this.imgQulity.skin = SkinPath.getItemColorSkin(data?.color ?? 0);
    this.imgIcon.skin = row && !moves ? SkinPath.getItemSkin(row.iconId) : '';
    showAnimation(this.aniIcon, row && moves ? SkinPath.getItemActiveSkin(row.iconId) : '');
    this.refreshEffect();
  }

  private refreshEffect(): void {
    const color = this._data?.color ?? 0;
    const shines = this.showsEffect && color >= shiningColor;
    showAnimation(this.aniEffect, shines ? SkinPath.getItemEffectSkin(color) : '');
    if (shines && this.inLayers) this.aniEffect.zOrder = color;
  }

  private onTap(event: PointerInput): void {
    if (this.stopPenetrate) event.stopPropagation();
    if (this.showItemInfo && this._data && acceptClick(this)) openItemTips(this._data, this.isShowTipCount);
  }
}

function showAnimation(animation: AniView, skin: string): void {
  // Icons are drawn again with each change of the bag: what runs already goes on.
  if (skin && animation.visible && animation.skin === skin) return;
  animation.visible = skin !== '';
  animation.skin = skin;
  if (skin) animation.play();
  else animation.stop();
}

export function moveTo(layer: Box, { scaleX, scaleY }: Scale, ...parts: UIComponent[]): void {
  for (const part of parts) {
    part.scaleX *= scaleX;
    part.scaleY *= scaleY;
    part.leaveToTarget(layer);
  }
}

/** How large a node is drawn inside the node that holds the layers. */
export function scaleIn(node: UIComponent, layers: OptimalLayers): Scale {
  const scale = { scaleX: 1, scaleY: 1 };
  for (let each = node as UIComponent | null; each; each = each.parent as UIComponent | null) {
    scale.scaleX *= each.scaleX;
    scale.scaleY *= each.scaleY;
    if (each === layers.parent) break;
  }
  return scale;
}
