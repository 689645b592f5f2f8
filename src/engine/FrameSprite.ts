import { Sprite } from 'pixi.js';
import { DisplayNode } from './DisplayNode';
import type { Texture } from './Texture';

/** Shows one frame of an animation after another, without any work but the exchange of the picture. */
export class FrameSprite extends DisplayNode {
  private readonly sprite = new Sprite();

  constructor() {
    super();
    this.addDrawing(this.sprite);
  }

  /** Null is an empty frame. */
  show(frame: Texture | null): void {
    if (this.destroyed) return;
    this.sprite.visible = frame !== null;
    if (!frame) return;
    this.sprite.texture = frame.source;
    this.sprite.position.set(frame.offsetX, frame.offsetY);
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    this.sprite.destroy();
  }
}
