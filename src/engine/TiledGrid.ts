/*
 * Cuts a texture into three rows of three tiling sprites and lays them out for any size. show
 * makes the parts but does not place them, so setSize has to follow it, with the same borders
 * cutting first the picture and then the target.
 */
import { Container, type Texture as PixiTexture, Rectangle, Texture, TilingSprite } from 'pixi.js';

export interface Borders {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** Nine parts of a picture: the corners keep their size, edges and middle repeat instead of stretching. */
export class TiledGrid extends Container {
  private readonly parts: TilingSprite[] = [];
  private source: PixiTexture = Texture.EMPTY;
  private borders: Borders = { top: 0, right: 0, bottom: 0, left: 0 };

  show(source: PixiTexture, borders: Borders): void {
    // Borders are compared by identity: numbers changed inside the same object go unnoticed.
    if (this.source === source && this.borders === borders) return;
    this.source = source;
    this.borders = borders;
    this.clear();
    const columns = cut(source.width, borders.left, borders.right);
    for (const [y, height] of cut(source.height, borders.top, borders.bottom)) {
      for (const [x, width] of columns) {
        // The source may itself be a part of a larger image, so its own frame offset is added.
        const frame = new Rectangle(source.frame.x + x, source.frame.y + y, width, height);
        const texture =
          width > 0 && height > 0 ? new Texture({ source: source.source, frame }) : Texture.EMPTY;
        this.parts.push(this.addChild(new TilingSprite({ texture })));
      }
    }
  }

  override setSize(width: number, height: number): void {
    const columns = cut(width, this.borders.left, this.borders.right);
    const rows = cut(height, this.borders.top, this.borders.bottom);
    for (const [index, part] of this.parts.entries()) {
      // Parts lie row by row: index 5 is column 2 of row 1.
      const [x, partWidth] = columns[index % 3]!;
      const [y, partHeight] = rows[Math.floor(index / 3)]!;
      part.position.set(x, y);
      part.setSize(partWidth, partHeight);
      part.visible = partWidth > 0 && partHeight > 0 && part.texture !== Texture.EMPTY;
    }
  }

  override destroy(): void {
    this.clear();
    super.destroy();
  }

  private clear(): void {
    for (const part of this.parts.splice(0)) {
      // Read first, since a destroyed sprite no longer holds its texture. Texture.EMPTY is shared
      // by all of Pixi and must survive.
      const { texture } = part;
      part.destroy();
      if (texture !== Texture.EMPTY) texture.destroy();
    }
  }
}

/** Start and length of the three parts of a length. */
function cut(length: number, before: number, after: number): [start: number, length: number][] {
  // cut(100, 20, 30) gives [0, 20], [20, 50], [70, 30]. Below 50 the middle is 0 and the borders
  // keep their size.
  const middle = Math.max(0, length - before - after);
  return [
    [0, before],
    [before, middle],
    [before + middle, after],
  ];
}
