import { Sprite } from 'pixi.js';
import { DisplayNode } from './DisplayNode';
import type { Texture } from './Texture';

/** Small pictures that move together, numbered from the bottom to the top: one node for all of them. */
export class PictureGroup extends DisplayNode {
  private readonly sprites: (Sprite | undefined)[] = [];

  /** Without a size the picture has its own; null takes it away. */
  set(index: number, picture: Texture | null, x = 0, y = 0, width?: number, height?: number): void {
    let sprite = this.sprites[index];
    if (!picture) {
      if (sprite?.parent) this.removeDrawing(sprite);
      return;
    }
    if (!sprite) this.sprites[index] = sprite = new Sprite();
    if (sprite.texture !== picture.source) sprite.texture = picture.source;
    sprite.position.set(x, y);
    sprite.setSize(width ?? picture.width, height ?? picture.height);
    if (!sprite.parent) {
      this.addDrawing(sprite);
      this.order();
    }
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    for (const sprite of this.sprites) sprite?.destroy();
    this.sprites.length = 0;
  }

  private order(): void {
    let place = 0;
    for (const sprite of this.sprites) if (sprite?.parent) this.view.setChildIndex(sprite, place++);
  }
}
