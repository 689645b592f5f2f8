import { config } from '#app';
import {
  ColorMatrixFilter,
  type DisplayNode,
  device,
  NodeEvent,
  now,
  stage,
  type UIComponent,
} from '#engine';
import { platformConfig } from '../shell/platform/platformConfig';
import { LayerId, UILayer } from '../shell/UILayer';
import { BaseDialog } from './BaseDialog';
import { ImageView } from './component/ImageView';
import { ModalMask, type ModalMaskOptions } from './ModalMask';
import type { PlaceOptions } from './ShowOptions';
import { View } from './View';

export type DialogClass<T extends BaseDialog = BaseDialog> = new (...args: never[]) => T;

export interface AdaptSettings {
  /** Heights of the bars in points. */
  top: number;
  bottom: number;
  topSkin: string;
  bottomSkin: string;
}

export interface RemoveOptions {
  /** Stop at this view; it stays. */
  until?: DisplayNode | null;
  exclude?: DisplayNode | null;
  /** Only the topmost view. */
  onlyOne?: boolean;
}

/** A view on a layer, with what the manager notes on it. */
type Placed = DisplayNode & { __auto_hidden__?: boolean; __aside__?: boolean; __popIndex?: number };

/** The battle view and the home screen: with no more than these the screen counts as empty. */
const permanentDialogs = 2;

/** The layers of the stage, what lies on them and which dialogs are open. */
export class UILayerManager {
  /** Where `closeAllOther` stops: the home screen. */
  static until: BaseDialog | null = null;

  private readonly layers: UILayer[] = [];
  private readonly background = new ImageView();
  private readonly openDialogs = new Map<unknown, BaseDialog[]>();
  private tracksEmpty = false;
  private isEmpty = true;
  private lastTouchTime = 0;

  private adaptsTop = false;
  private adaptSettings: AdaptSettings | null = null;
  private topBar: ImageView | null = null;
  private bottomBar: ImageView | null = null;

  /** Starts to track `empty` and `touchTime`. */
  set emptyMark(on: boolean) {
    this.tracksEmpty = on;
  }

  /** Nothing is open over the battle view and the home screen. */
  get empty(): boolean {
    return this.isEmpty;
  }

  /** When the player last touched the screen or a dialog closed. */
  get touchTime(): number {
    return this.lastTouchTime;
  }

  init(): void {
    Object.assign(this.background, { left: 0, right: 0, top: 0, bottom: 0, sizeGrid: '0,0,0,0,1' });
    stage.addChild(this.background);
    for (const id of Object.values(LayerId)) {
      const layer = new UILayer(id);
      this.layers.push(layer);
      stage.addChild(layer);
    }
    this.detectTallScreen();
    stage.on(NodeEvent.RESIZE, this, this.onStageResize);
    stage.on(NodeEvent.DOWN, this, () => {
      this.lastTouchTime = now();
    });
    this.onStageResize();
  }

  // ---------------------------------------------------------------- layers

  get popupLayer(): UILayer {
    return this.getLayer(LayerId.popup);
  }

  getLayer(id: number): UILayer {
    return this.layers[id]!;
  }

  /** From the bottom up until the visitor answers true. */
  enumLayer(visitor: (layer: UILayer) => unknown): void {
    this.layers.some((layer) => visitor(layer) === true);
  }

  setLayersVisible(visible: boolean): void {
    for (const layer of this.layers) layer.alpha = visible ? 1 : 0;
  }

  setBgSkin(skin: string): void {
    this.background.skin = skin;
  }

  getViewContainer(view: DisplayNode): UILayer | null {
    for (let node = view.parent; node; node = node.parent) if (node instanceof UILayer) return node;
    return null;
  }

  getDisplayLayer(view: DisplayNode): number | undefined {
    return this.getViewContainer(view)?.layer;
  }

  // ---------------------------------------------------------------- showing

  show(view: DisplayNode, layerId: number, options: PlaceOptions = {}): void {
    const container = options.container ?? this.getLayer(layerId);
    if (!container || container.destroyed || view.destroyed) return;
    const maskOptions = chooseMask(layerId, options);
    if (!maskOptions) {
      this.addToContainer(view, container, options);
      return;
    }
    const mask = new ModalMask(maskOptions);
    mask.heldView = view;
    this.addToContainer(mask, container, options);
  }

  private addToContainer(item: DisplayNode, container: UIComponent, { zorder }: PlaceOptions): void {
    container.addChild(item);
    stage.noteUnseen(item);
    const top = container.numChildren - 1;
    if (typeof zorder === 'number' && zorder < top) container.setChildIndex(item, zorder);
    const [topView, ...below] = this.listViews(container);
    if (isFullScreen(topView)) cover(below);
    this.darkenOnce();
  }

  private removeFromContainer(view: DisplayNode): void {
    const container = this.containerOf(view);
    if (view.parent instanceof ModalMask) {
      const mask = view.parent;
      view.removeSelf();
      mask.destroy();
    } else {
      view.removeSelf();
    }
    if (!container) return;
    uncover(this.listViews(container));
    this.darkenOnce();
  }

  /** A view that makes room for another one is out of sight until then, and what it covers shows meanwhile. */
  setAside(view: Placed, aside: boolean): void {
    const container = this.containerOf(view);
    if (!container || Boolean(view.__aside__) === aside) return;
    view.__aside__ = aside;
    if (!view.__auto_hidden__) {
      const views = this.listViews(container);
      const below = views.slice(views.indexOf(view) + 1);
      setShown(view, true);
      if (aside) uncover(below);
      else if (isFullScreen(view)) cover(below);
    }
    this.darkenOnce();
  }

  /** However many pop-ups lie over each other, only the topmost mask is seen. */
  private darkenOnce(): void {
    let darkest = 0;
    for (const layer of this.layers.toReversed()) {
      for (let index = layer.numChildren - 1; index >= 0; index--) {
        const mask = layer.getChildAt(index);
        if (!(mask instanceof ModalMask) || !mask.visible) continue;
        mask.isCovered = mask.darkness <= darkest;
        darkest = Math.max(darkest, mask.darkness);
      }
    }
  }

  // ---------------------------------------------------------------- closing

  close(view: DisplayNode | null | undefined, result = 1, data?: unknown): void {
    if (!view || view.destroyed) return;
    if (view instanceof BaseDialog) {
      view.event(BaseDialog.CLOSE, data === undefined ? [result] : [result, data]);
      // A listener may have closed it once more.
      if (view.destroyed) return;
      view.onDialogRemoved();
    }
    this.removeFromContainer(view);
    if (view instanceof View) view.destroy(true);
  }

  /** Closes the views of a container from the top. */
  removeAll(container: UIComponent, { until, exclude, onlyOne }: RemoveOptions = {}): void {
    for (const view of this.listViews(container)) {
      // Closing a view may have closed or moved others.
      if (view.destroyed || this.containerOf(view) !== container) continue;
      if (view === until || view.__popIndex === 0) return;
      if (view !== exclude) this.close(view);
      if (onlyOne) return;
    }
  }

  /** From the top down, masks unwrapped, until the visitor answers true. */
  enumChildren(container: DisplayNode, visitor: (view: DisplayNode, depth: number) => unknown): void {
    this.listViews(container).some((view, depth) => visitor(view, depth) === true);
  }

  filterChildren(container: DisplayNode, test: (view: DisplayNode) => boolean): DisplayNode[] {
    return this.listViews(container).filter(test);
  }

  private listViews(container: DisplayNode): Placed[] {
    const views: Placed[] = [];
    for (let index = container.numChildren - 1; index >= 0; index--) {
      const child = container.getChildAt(index)!;
      views.push(child instanceof ModalMask && child.heldView ? child.heldView : child);
    }
    return views;
  }

  private containerOf(view: DisplayNode): DisplayNode | null {
    return view.parent instanceof ModalMask ? view.parent.parent : view.parent;
  }

  // ---------------------------------------------------------------- open dialogs

  onDialogOpen(dialog: BaseDialog): void {
    const dialogs = this.openDialogs.get(dialog.constructor);
    if (dialogs) dialogs.push(dialog);
    else this.openDialogs.set(dialog.constructor, [dialog]);
    if (this.tracksEmpty) this.isEmpty = false;
  }

  onDialogClose(dialog: BaseDialog): void {
    // One that is destroyed without being closed leaves neither its mask nor hidden views behind.
    this.removeFromContainer(dialog);
    const others = (this.openDialogs.get(dialog.constructor) ?? []).filter((it) => it !== dialog);
    if (others.length) this.openDialogs.set(dialog.constructor, others);
    else this.openDialogs.delete(dialog.constructor);
    if (!this.tracksEmpty) return;
    this.isEmpty = this.openDialogs.size <= permanentDialogs;
    this.lastTouchTime = now();
  }

  isDialogOpen(type: DialogClass): boolean {
    return this.openDialogs.has(type);
  }

  /** Oldest first. */
  getDialogs<T extends BaseDialog>(type: DialogClass<T>): T[] | undefined {
    return this.openDialogs.get(type) as T[] | undefined;
  }

  // ---------------------------------------------------------------- tall screens

  private detectTallScreen(): void {
    const { availWidth, availHeight } = screen;
    const clientRatio = device.clientHeight / device.clientWidth;
    const screenRatio = availWidth && availHeight ? availHeight / availWidth : clientRatio;
    this.adaptsTop = clientRatio >= config.autoSizeBasicAspectRatio;
    device.onIPhoneX = this.adaptsTop && screenRatio >= config.autoSizeBasicAspectRatio;
  }

  /** Bars above and below the layers, over the notch and the home indicator of tall phones. */
  showAdaptView(settings: AdaptSettings): void {
    this.adaptSettings = settings;
    if (device.onIPhoneX) {
      if (this.adaptsTop) this.topBar ??= Object.assign(new ImageView(), { left: 0, right: 0, top: 0 });
      this.bottomBar ??= Object.assign(new ImageView(), { left: 0, right: 0, bottom: 0 });
      if (this.topBar) Object.assign(this.topBar, { height: settings.top, skin: settings.topSkin });
      Object.assign(this.bottomBar, { height: settings.bottom, skin: settings.bottomSkin });
    }
    for (const bar of [this.topBar, this.bottomBar]) if (bar) stage.addChild(bar);
    this.onStageResize();
  }

  getAdaptTopHeight(): number {
    return this.topBar?.height ?? 0;
  }

  private onStageResize(): void {
    const { top = 0, bottom = 0 } = this.adaptSettings ?? {};
    const tall = device.onIPhoneX;
    for (const layer of this.layers) {
      layer.left = layer.right = 0;
      layer.top = tall && this.adaptsTop ? top : 0;
      layer.bottom = tall || platformConfig.mz ? bottom : 0;
    }
  }

  // ---------------------------------------------------------------- saturation

  /** On the main layer each dialog decides for itself. */
  adjustSaturation(value: number): void {
    const filter = new ColorMatrixFilter();
    filter.saturate(value);
    const filters = [filter];
    for (const layer of this.layers) {
      if (layer.layer !== LayerId.main) {
        layer.filters = filters;
        continue;
      }
      for (const view of this.listViews(layer))
        view.filters = view instanceof BaseDialog && view.enableFilter ? filters : null;
    }
  }
}

function chooseMask(layerId: number, options: PlaceOptions): ModalMaskOptions | null {
  const { closeOnClick, popupNoMask, popupBgColor, popupBgAlpha, modalize } = options;
  const masked = layerId === LayerId.popup || layerId === LayerId.system;
  if (closeOnClick || typeof popupNoMask === 'boolean' || masked)
    return {
      closeOnClick: closeOnClick === true,
      bgColor: popupBgColor,
      bgAlpha: popupBgAlpha,
      noMask: popupNoMask,
      modalize,
    };
  return layerId === LayerId.loading ? { bgAlpha: popupBgAlpha ?? 0 } : null;
}

/** Opaque and as large as the stage: nothing under it can be seen. */
function isFullScreen(view: Placed | undefined): boolean {
  if (!view || view.__aside__ || !(view instanceof BaseDialog) || view.destroyed) return false;
  return view.autoHideBackground && view.autoResize && !(view.alpha < 1);
}

/** Views below one that nothing can be seen through, from the top down. */
function cover(views: readonly Placed[]): void {
  for (const view of views) {
    if (view.__auto_hidden__) break;
    view.__auto_hidden__ = true;
    setShown(view, false);
  }
}

function uncover(views: readonly Placed[]): void {
  for (const view of views) {
    if (view.__auto_hidden__) {
      view.__auto_hidden__ = false;
      setShown(view, true);
    }
    if (isFullScreen(view)) break;
  }
}

function setShown(view: Placed, shown: boolean): void {
  const isSeen = shown && !view.__aside__;
  if (view.parent instanceof ModalMask) view.parent.visible = isSeen;
  if (view instanceof BaseDialog) view.setVisible(isSeen);
}
