import { Texture as PixiTexture } from 'pixi.js';
import type { Texture } from '../resources/Texture';
import { DisplayNode } from './DisplayNode';
import { Picture } from './pictures';

/** Shows one frame of an animation after another, without any work but the exchange of the picture. */
export class FrameSprite extends DisplayNode {
  declare readonly view: Picture;

  constructor() {
    const sprite = new Picture();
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
