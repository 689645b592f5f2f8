import { DisplayNode, NodeEvent, stage, timers } from '#engine';
import { ClipPlayer } from './ClipPlayer';

export interface RenderItem {
  readonly view: DisplayNode;
  /** Runs each frame for items that follow the camera. */
  update(): void;
}

/** Maps from this id on are no larger than the screen. */
const smallMaps = 90_000;

/**
 * Animation effects: those that stand on the map, hidden outside of the camera, and those that follow it. Put the
 * two containers on display, then add effects; a container tells of an effect that is over with "complete".
 */
export class EffectManager {
  readonly globalContainer = new DisplayNode();
  readonly localContainer = new DisplayNode();
  private readonly globalItems: RenderItem[] = [];
  private readonly localItems: RenderItem[] = [];
  /** Moves against the camera. */
  private map: DisplayNode | null = null;
  private mapId = 0;

  constructor() {
    this.globalContainer.on(NodeEvent.COMPLETE, this, this.effOnComplete);
    this.localContainer.on(NodeEvent.COMPLETE, this, this.effOnCompleteLocal);
  }

  setMap(map: DisplayNode | null, mapId: number): void {
    this.map = map;
    this.mapId = mapId;
  }

  add(item: RenderItem): void {
    this.start(item, this.globalItems, this.globalContainer);
  }

  addLocal(item: RenderItem): void {
    this.start(item, this.localItems, this.localContainer);
  }

  /** One frame; it ends by itself when neither container is on display. */
  loop(): void {
    const { globalContainer, localContainer } = this;
    if (!globalContainer.parent && !localContainer.parent) {
      timers.clear(this, this.loop);
      this.clearResource();
      return;
    }
    const map = this.mapId < smallMaps ? this.map : null;
    if (!globalContainer.parent) stopClips(this.globalItems);
    else if (map) this.hideFarAway(map);
    if (!localContainer.parent) {
      stopClips(this.localItems);
      return;
    }
    for (let index = this.localItems.length - 1; index >= 0; index--) this.localItems[index]!.update();
    if (!map) return;
    localContainer.x = -map.x;
    localContainer.y = -map.y;
  }

  effOnComplete(item: RenderItem): void {
    finish(item, this.globalItems);
  }

  effOnCompleteLocal(item: RenderItem): void {
    finish(item, this.localItems);
  }

  clearResource(): void {
    for (const { view } of [...this.globalItems.splice(0), ...this.localItems.splice(0)]) {
      if (view instanceof ClipPlayer) {
        view.clearAtlas();
        view.stop();
      }
      view.destroy();
    }
  }

  private start(item: RenderItem, items: RenderItem[], container: DisplayNode): void {
    items.push(item);
    container.addChild(item.view);
    if (!timers.has(this, this.loop)) timers.frameLoop(1, this, this.loop);
  }

  private hideFarAway(map: DisplayNode): void {
    const { children } = this.globalContainer;
    for (let index = children.length - 1; index >= 0; index--) {
      const child = children[index]!;
      const left = child.x + map.x;
      const top = child.y + map.y;
      child.visible =
        left + child.width >= 0 && left <= stage.width && top + child.height >= 0 && top <= stage.height;
    }
  }
}

function stopClips(items: readonly RenderItem[]): void {
  for (const { view } of items) if (view instanceof ClipPlayer && view.isPlaying) view.stop();
}

function finish(item: RenderItem, items: RenderItem[]): void {
  const index = items.indexOf(item);
  if (index < 0) return;
  items.splice(index, 1);
  item.view.destroy();
}
