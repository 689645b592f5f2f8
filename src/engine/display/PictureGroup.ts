import type { Texture } from '../resources/Texture';
import { DisplayNode } from './DisplayNode';
import { PictureMesh } from './PictureMesh';

/** Small pictures of one sheet that move together, numbered from the bottom to the top: one drawing for all. */
export class PictureGroup extends DisplayNode {
  declare readonly view: PictureMesh;

  constructor() {
    super(new PictureMesh());
  }

  /** Without a size the picture has its own; null takes it away. */
  set(index: number, picture: Texture | null, x = 0, y = 0, width?: number, height?: number): void {
    if (this.destroyed) return;
    this.view.place(index, picture?.source ?? null, x, y, width, height);
    this.view.update();
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    this.view.destroy();
  }
}
