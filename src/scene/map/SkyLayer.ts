/*
 * Lays a map's ambient effects over it. createSkyItemList reads the list of the loaded resource
 * and adds a child for the effects it knows. Clouds and lightning get the size of the map and are
 * left alone until clear, while the glints are a tile layer that follows the view through resize
 * and setOffset. Since createSkyItemList appends to what is there, clear has to come before the
 * next map's list.
 */
import { DisplayNode, stage } from '#engine';
import { CloudLayer } from './CloudLayer';
import { LightningLayer } from './LightningLayer';
import type { MapResource } from './MapResource';
import { SkyEffect } from './mapFile';
import { type Size, TileKind, TileLayer } from './TileLayer';

/** Lightning, clouds and glints over everything on the map. */
export class SkyLayer extends DisplayNode {
  private effects: (CloudLayer | LightningLayer)[] = [];
  private glints: TileLayer | null = null;

  constructor(private readonly resource: MapResource) {
    super();
    this.mouseEnabled = false;
  }

  /** For the map that has just been loaded. */
  createSkyItemList(view: Size = stage): void {
    const { width, height, skyEffects } = this.resource;
    for (const effect of skyEffects) {
      if (effect === SkyEffect.CLOUDS) this.effects.push(this.addChild(new CloudLayer(width, height)));
      else if (effect === SkyEffect.LIGHTNING) {
        this.effects.push(this.addChild(new LightningLayer(width, height)));
      } else if (effect === SkyEffect.BLINKING && !this.glints) {
        // A repeated entry finds this layer in place and adds no second one.
        this.glints = this.addChild(new TileLayer(this.resource, TileKind.BLINKING));
        this.glints.createTileItemList(view);
      }
    }
  }

  resize(view: Size = stage): void {
    this.glints?.resize(view);
  }

  setOffset(x: number, y: number, force = false): void {
    this.glints?.setOffset(x, y, force);
  }

  clear(): void {
    for (const effect of this.effects.splice(0)) effect.clear();
    // Comes before destroy, because it stops the frame timer and takes the tiles down.
    this.glints?.clear();
    this.glints?.destroy();
    this.glints = null;
  }
}
