import { ColorMatrixFilter } from 'pixi.js';
import { DisplayNode, type Point } from './DisplayNode';

export interface BadgeStyle {
  /** How many parents up the red point hangs. */
  displayIndex?: number;
  diffX?: number;
  diffY?: number;
  scale?: number;
}

/** Where a component stood before it moved into another container. */
interface Placement extends Record<AnchorName, number | null> {
  home: UIComponent;
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
}
type AnchorName = 'top' | 'bottom' | 'left' | 'right' | 'centerX' | 'centerY';

/** Width of the red point until its picture has come. */
const BADGE_WIDTH = 28;

/** A node that can be laid out, carry a red point, be opened by a module and move to another container. */
export class UIComponent extends DisplayNode {
  /** Minimum time between two accepted clicks, in ms; a component may set its own. */
  static minClickDuration = 200;
  /** Set by the view layer: offers a component as target of its open key. */
  static registerOpenKey: ((key: string, component: UIComponent) => void) | null = null;
  /** Set by the game: makes the picture of a red point. */
  static createBadgeImage: (() => UIComponent) | null = null;

  minClickDuration?: number;
  /** Takes no part in the measure and the arrangement of its parent, as a red point does. */
  floating = false;

  private _top: number | null = null;
  private _bottom: number | null = null;
  private _left: number | null = null;
  private _right: number | null = null;
  private _centerX: number | null = null;
  private _centerY: number | null = null;
  private _anchorX: number | null = null;
  private _anchorY: number | null = null;
  private _layoutEnabled = true;
  /** The children are being laid out, in a room that was measured once for all of them. */
  private arranging = false;
  private roomWidth = Number.NaN;
  private roomHeight = Number.NaN;

  private wantedVisible = true;
  private _disabled = false;
  private mouseWasUnset = false;
  private _gray = false;
  private _openKey = '';

  private _badge = false;
  private _badgeEnable = true;
  private _badgeStyle: BadgeStyle | null = null;
  protected badgeImage: UIComponent | null = null;

  /** Set while this component lives in another container than its home. */
  private away: Placement | null = null;
  /** Components with something drawn outside of this one that must move and hide with it. */
  private followers: Set<UIComponent> | null = null;
  /** The components whose follower this one is. */
  private followed: UIComponent[] | null = null;

  constructor() {
    super();
    this.preinitialize();
    this.createChildren();
    this.initialize();
  }

  /** Type text of layouts ("List", "ViewStack"), for tests without importing classes. */
  get componentType(): string {
    return 'UIComponent';
  }

  // ---------------------------------------------------------------- layout

  get top(): number | null {
    return this._top;
  }
  set top(value: number | null) {
    this._top = value;
    this.resetLayoutY();
  }
  get bottom(): number | null {
    return this._bottom;
  }
  set bottom(value: number | null) {
    this._bottom = value;
    this.resetLayoutY();
  }
  get left(): number | null {
    return this._left;
  }
  set left(value: number | null) {
    this._left = value;
    this.resetLayoutX();
  }
  get right(): number | null {
    return this._right;
  }
  set right(value: number | null) {
    this._right = value;
    this.resetLayoutX();
  }
  get centerX(): number | null {
    return this._centerX;
  }
  set centerX(value: number | null) {
    this._centerX = value;
    this.resetLayoutX();
  }
  get centerY(): number | null {
    return this._centerY;
  }
  set centerY(value: number | null) {
    this._centerY = value;
    this.resetLayoutY();
  }
  /** Share of the width that lies before the pivot. */
  get anchorX(): number | null {
    return this._anchorX;
  }
  set anchorX(value: number | null) {
    this._anchorX = value;
    this.resetLayoutX();
  }
  get anchorY(): number | null {
    return this._anchorY;
  }
  set anchorY(value: number | null) {
    this._anchorY = value;
    this.resetLayoutY();
  }

  /** False keeps the component where it is, whatever its anchors say. */
  get layoutEnabled(): boolean {
    return this._layoutEnabled;
  }
  set layoutEnabled(value: boolean) {
    if (this._layoutEnabled === value) return;
    this._layoutEnabled = value;
    if (value) this.layOut();
  }

  /** False while the size is measured over the children. */
  get hasWidth(): boolean {
    return !Number.isNaN(this._width);
  }
  get hasHeight(): boolean {
    return !Number.isNaN(this._height);
  }

  size(width: number, height: number): this {
    if (Object.is(this._width, width) && Object.is(this._height, height)) return this;
    this._width = width;
    this._height = height;
    this._sizeChanged();
    return this;
  }

  resetLayoutX(): void {
    const parent = this.parent;
    if (!parent) return;
    if (this._anchorX !== null) this.pivotX = this._anchorX * this.width;
    if (!this._layoutEnabled) return;
    const { _centerX: center, _left: left, _right: right } = this;
    if (center === null && left === null && right === null) return;
    // Measuring may arrange the children, and whoever hears of that may change the scale.
    const width = center !== null || left === null ? this.width : 0;
    const scale = Math.abs(this.scaleX);
    const pivot = this.pivotX * scale;
    if (center !== null) {
      this.x = Math.round((parent.width - width * scale) / 2 + center + pivot);
    } else if (left !== null) {
      if (right !== null) this.width = scale ? (parent.width - left - right) / scale : 0.01;
      this.x = Math.round(left + this.pivotX * scale);
    } else if (right !== null) {
      this.x = Math.round(parent.width - width * scale - right + pivot);
    }
  }

  resetLayoutY(): void {
    const parent = this.parent;
    if (!parent) return;
    if (this._anchorY !== null) this.pivotY = this._anchorY * this.height;
    if (!this._layoutEnabled) return;
    const { _centerY: center, _top: top, _bottom: bottom } = this;
    if (center === null && top === null && bottom === null) return;
    const height = center !== null || top === null ? this.height : 0;
    const scale = Math.abs(this.scaleY);
    const pivot = Math.abs(this.pivotY * scale);
    if (center !== null) {
      this.y = Math.round((parent.height - height * scale) / 2 + center + pivot);
    } else if (top !== null) {
      if (bottom !== null) this.height = scale ? (parent.height - top - bottom) / scale : 0.01;
      this.y = Math.round(top + Math.abs(this.pivotY * scale));
    } else if (bottom !== null) {
      this.y = Math.round(parent.height - height * scale - bottom + pivot);
    }
  }

  /** Lays the component out again; one that has moved away follows before the next drawing. */
  resetLayout(): void {
    if (!this.away) this.layOut();
    else if (this.visible) this.callLater(this.layOutAway);
  }

  /** Lays out what has moved away from here. */
  updateLayout(): void {
    if (!this.followers) return;
    for (const follower of this.followers) follower.follow();
  }

  // ---------------------------------------------------------------- looks

  /** What is seen: a component that has moved away hides with its home. */
  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    this.wantedVisible = value;
    this.applyVisible();
  }

  get gray(): boolean {
    return this._gray;
  }
  set gray(value: boolean) {
    if (this._gray === value) return;
    this._gray = value;
    const others = (this.filters ?? []).filter((filter) => filter !== grayFilter);
    this.filters = value ? [...others, (grayFilter ??= createGrayFilter())] : others;
  }

  /** Gray, and out of the pointer's reach. */
  get disabled(): boolean {
    return this._disabled;
  }
  set disabled(value: boolean) {
    if (this._disabled === value) return;
    this._disabled = value;
    if (value) this.mouseWasUnset = this.mouseSetting === null;
    this.setMouse(value ? false : this.mouseWasUnset ? null : true);
    this.gray = value;
  }

  /** Key under which a module unlock finds this component. */
  get openKey(): string {
    return this._openKey;
  }
  set openKey(value: string) {
    this._openKey = trimKey(value);
  }

  // ---------------------------------------------------------------- red point

  /** The red point is wanted. */
  get badge(): boolean {
    return this._badge;
  }
  set badge(value: boolean) {
    if (this._badge === value) return;
    this._badge = value;
    this.updateBadge();
  }
  /** The red point may be shown. */
  get badgeEnable(): boolean {
    return this._badgeEnable;
  }
  set badgeEnable(value: boolean) {
    if (this._badgeEnable === value) return;
    this._badgeEnable = value;
    this.updateBadge();
  }
  get badgeStyle(): BadgeStyle | null {
    return this._badgeStyle;
  }
  set badgeStyle(value: BadgeStyle | null) {
    this._badgeStyle = value;
    this.updateBadge();
  }

  updateBadge(): void {
    if (this.destroyed) return;
    const shown = this._badge && this._badgeEnable && this.visible;
    if (shown) this.badgeImage ??= this.createBadge();
    if (!this.badgeImage) return;
    this.badgeImage.visible = shown;
    if (shown) this.placeBadge();
  }

  /** Puts the red point at the top right corner, `displayIndex` parents up. */
  protected placeBadge(): void {
    const image = this.badgeImage;
    if (!image || this.destroyed) return;
    const style = this._badgeStyle;
    let point: Point = { x: this.width - (image.width || BADGE_WIDTH), y: 0 };
    let container: DisplayNode = this;
    let climb = Math.max(0, style?.displayIndex ?? 0);
    // A move asks for this later, when the red point may have gone.
    let shown = this._badge && this._badgeEnable && this.visible;
    this.unfollow();
    for (; climb > 0 && container.parent; climb--) {
      shown &&= container.visible;
      if (container !== this) this.followNode(container);
      point = container.toParentPoint(point);
      container = container.parent;
    }
    if (this.away) this.followHome();
    if (image.parent !== container) container.addChild(image);
    image.visible = shown;
    if (style) {
      const scale = style.scale ?? 1;
      point.x += style.diffX ?? 0;
      point.y += style.diffY ?? 0;
      image.scaleX = climb > 0 ? scale * this.scaleX : scale;
      image.scaleY = climb > 0 ? scale * this.scaleY : scale;
    }
    image.x = point.x;
    image.y = point.y;
  }

  private createBadge(): UIComponent | null {
    const image = UIComponent.createBadgeImage?.() ?? null;
    if (!image) return null;
    image.layoutEnabled = false;
    image.floating = true;
    // The corner depends on the picture's width, which may come late.
    image.on('loaded', this, this.placeBadge);
    return image;
  }

  // ---------------------------------------------------------------- moving to another container

  /** Draws the component in another container while it stays laid out and shown as if it were at home. */
  leaveToTarget(target: UIComponent): void {
    const home = this.parent;
    if (!(home instanceof UIComponent) || this.away) return;
    this.away = {
      home,
      x: this.x,
      y: this.y,
      scaleX: this.scaleX,
      scaleY: this.scaleY,
      top: this._top,
      bottom: this._bottom,
      left: this._left,
      right: this._right,
      centerX: this._centerX,
      centerY: this._centerY,
    };
    target.addChild(this);
    this.followHome();
    this.applyVisible();
    this.resetLayout();
    this.offerOpenKey();
  }

  flybackToParent(): void {
    const away = this.away;
    if (!away) return;
    this.away = null;
    this.unfollow();
    this.clearAnchors();
    this.scaleX = away.scaleX;
    this.scaleY = away.scaleY;
    this.x = away.x;
    this.y = away.y;
    for (const name of anchorNames) this[`_${name}`] = away[name];
    away.home.addChild(this);
    this.applyVisible();
    this.offerOpenKey();
  }

  /** Places a component that has moved away where it would stand at home. */
  private layOutAway(): void {
    const { away, parent } = this;
    if (!away || !parent || !this.visible) return;
    const { home } = away;
    const near = moveBetween(home, parent, {
      x: edgePoint(home.width, away.centerX, away.left, away.right, away.x),
      y: edgePoint(home.height, away.centerY, away.top, away.bottom, away.y),
    });
    const far = moveBetween(home, parent, {
      x: home.width - (away.right ?? 0),
      y: home.height - (away.bottom ?? 0),
    });
    this.clearAnchors();
    this.scaleX = parent.scaleX * away.scaleX * home.scaleX;
    this.scaleY = parent.scaleY * away.scaleY * home.scaleY;
    if (away.centerX !== null) this.centerX = near.x - parent.width / 2;
    else if (away.left !== null) {
      if (away.right !== null) this._right = parent.width - far.x;
      this.left = near.x;
    } else if (away.right !== null) this.right = parent.width - near.x;
    else this.x = near.x;
    if (away.centerY !== null) this.centerY = near.y - parent.height / 2;
    else if (away.top !== null) {
      if (away.bottom !== null) this._bottom = parent.height - far.y;
      this.top = near.y;
    } else if (away.bottom !== null) this.bottom = parent.height - near.y;
    else this.y = near.y;
  }

  private clearAnchors(): void {
    for (const name of anchorNames) this[`_${name}`] = null;
  }

  private offerOpenKey(): void {
    if (this._openKey) UIComponent.registerOpenKey?.(this._openKey, this);
  }

  /** Follows the home and all above it that the new container does not share. */
  private followHome(): void {
    let node: DisplayNode | null = this.away?.home ?? null;
    for (; node && !node.contains(this); node = node.parent) this.followNode(node);
  }

  private followNode(node: DisplayNode): void {
    if (!(node instanceof UIComponent)) return;
    node.followers ??= new Set();
    node.followers.add(this);
    this.followed ??= [];
    this.followed.push(node);
  }

  private unfollow(): void {
    if (!this.followed?.length) return;
    for (const node of this.followed) node.followers?.delete(this);
    this.followed.length = 0;
  }

  private follow(): void {
    if (this.away) this.resetLayout();
    if (this.badgeImage) this.callLater(this.updateBadge);
  }

  private isHomeShown(): boolean {
    let node: DisplayNode | null = this.away?.home ?? null;
    for (; node && !node.contains(this); node = node.parent) if (!node.visible) return false;
    return true;
  }

  private applyVisible(): void {
    const shown = this.wantedVisible && this.isHomeShown();
    if (shown === super.visible) return;
    super.visible = shown;
    this.visibleChanged();
  }

  // ---------------------------------------------------------------- for subclasses

  /** Construction runs these three in order; dialogs defer them. */
  protected preinitialize(): void {}
  protected createChildren(): void {}
  protected initialize(): void {}

  /** The component was shown or hidden. */
  protected visibleChanged(): void {
    // A copy: placing a red point registers its owner anew.
    if (this.followers?.size) {
      for (const follower of [...this.followers]) {
        if (follower.away) follower.applyVisible();
        if (follower.badgeImage) follower.updateBadge();
      }
    }
    this.updateBadge();
    if (this.away) this.resetLayout();
    if (!this.floating && this.parent instanceof UIComponent) this.parent.childResized();
  }

  /** Own size changed. */
  protected override _sizeChanged(): void {
    this.layOut();
    this.layOutChildren();
    if (this.badgeImage?.visible) this.callLater(this.placeBadge);
    this.updateLayout();
    super._sizeChanged();
    if (!this.floating && this.parent instanceof UIComponent) this.parent.childResized();
  }

  /** A child came, went, was shown, hidden or changed its size. */
  protected childResized(): void {
    if (this.arranging || this.destroyed || (this.hasWidth && this.hasHeight)) return;
    if (this.width !== this.roomWidth || this.height !== this.roomHeight) this._sizeChanged();
  }

  protected override childrenChanged(): void {
    this.childResized();
  }

  protected override parentChanged(): void {
    if (this.parent) this.resetLayout();
  }

  protected override placeChanged(): void {
    if (this.badgeImage?.visible) this.callLater(this.placeBadge);
    this.updateLayout();
  }

  protected override measureWidth(): number {
    if (this.arranging) return this.roomWidth;
    let width = 0;
    for (const child of this.children) {
      if (!child.visible || (child instanceof UIComponent && child.floating)) continue;
      width = Math.max(width, child instanceof UIComponent ? child.neededWidth() : rightEdge(child));
    }
    return width;
  }

  protected override measureHeight(): number {
    if (this.arranging) return this.roomHeight;
    let height = 0;
    for (const child of this.children) {
      if (!child.visible || (child instanceof UIComponent && child.floating)) continue;
      height = Math.max(height, child instanceof UIComponent ? child.neededHeight() : bottomEdge(child));
    }
    return height;
  }

  /** Width a parent must have to hold this component; one that fills its parent needs none. */
  private neededWidth(): number {
    if (this._layoutEnabled) {
      if (this._centerX !== null) return this.width * Math.abs(this.scaleX) + 2 * Math.abs(this._centerX);
      if (this._left !== null && this._right !== null) return 0;
      if (this._left === null && this._right !== null) {
        return this.width * Math.abs(this.scaleX) + this._right;
      }
    }
    return rightEdge(this);
  }

  private neededHeight(): number {
    if (this._layoutEnabled) {
      if (this._centerY !== null) return this.height * Math.abs(this.scaleY) + 2 * Math.abs(this._centerY);
      if (this._top !== null && this._bottom !== null) return 0;
      if (this._top === null && this._bottom !== null) {
        return this.height * Math.abs(this.scaleY) + this._bottom;
      }
    }
    return bottomEdge(this);
  }

  private layOut(): void {
    this.resetLayoutX();
    this.resetLayoutY();
  }

  private layOutChildren(): void {
    if (this.arranging) return;
    this.layOutChildrenOnce();
    // A text that got another width may need another height, and with it all that fills the room.
    if (this.width !== this.roomWidth || this.height !== this.roomHeight) this.layOutChildrenOnce();
  }

  private layOutChildrenOnce(): void {
    const { width, height } = this;
    this.roomWidth = width;
    this.roomHeight = height;
    this.arranging = true;
    for (const child of this.children) if (child instanceof UIComponent) child.resetLayout();
    this.arranging = false;
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    const parts = [...(this.followers ?? [])].filter((follower) => follower.away?.home === this);
    this.unfollow();
    super.destroy(destroyChildren);
    for (const part of parts) part.destroy();
    this.followers = null;
    this.away = null;
    this.badgeImage?.destroy();
    this.badgeImage = null;
  }
}

const anchorNames = ['top', 'bottom', 'left', 'right', 'centerX', 'centerY'] as const;

let grayFilter: ColorMatrixFilter | null = null;
function createGrayFilter(): ColorMatrixFilter {
  const filter = new ColorMatrixFilter();
  filter.desaturate();
  return filter;
}

/** Texts of layouts mark keys with a "$" at either end. */
export function trimKey(key: string): string {
  return key.replace(/^\$+|\$+$/g, '');
}

function rightEdge(node: DisplayNode): number {
  return node.x + (node.width - node.pivotX) * node.scaleX;
}
function bottomEdge(node: DisplayNode): number {
  return node.y + (node.height - node.pivotY) * node.scaleY;
}

/** The point that an anchor holds, along one axis of the parent. */
function edgePoint(
  parentSize: number,
  center: number | null,
  near: number | null,
  far: number | null,
  position: number,
): number {
  if (center !== null) return parentSize / 2 + center;
  if (near !== null) return near;
  return far !== null ? parentSize - far : position;
}

function moveBetween(from: DisplayNode, to: DisplayNode, point: Point): Point {
  return to.globalToLocal(from.localToGlobal(point));
}
