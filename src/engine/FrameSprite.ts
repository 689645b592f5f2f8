import { Texture as PixiTexture, Sprite } from 'pixi.js';
import { DisplayNode } from './DisplayNode';
import type { Texture } from './Texture';

/** Filters draw what lies in the bounds: a frame is drawn beside its origin, and Pixi counts only its size. */
class FrameView extends Sprite {
  protected override updateBounds(): void {
    const { minX, minY, maxX, maxY } = this.visualBounds;
    this._bounds.set(minX, minY, maxX, maxY);
  }
}

/** Shows one frame of an animation after another, without any work but the exchange of the picture. */
export class FrameSprite extends DisplayNode {
  declare readonly view: Sprite;

  constructor() {
    const sprite = new FrameView();
    // Skeletons and whatever else goes along with the frames.
    sprite.allowChildren = true;
    super(sprite);
  }

  /** Null is an empty frame. */
  show(frame: Texture | null): void {
    this.view.texture = frame?.source ?? PixiTexture.EMPTY;
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    this.show(null);
    this.view.unload();
  }
}
