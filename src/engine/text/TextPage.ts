import { ExtensionType, type GlRenderingContext, type GlTexture, TextureSource } from 'pixi.js';

export interface Region {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** What a page holds: it can draw its pixels whenever the graphics card wants them. */
export interface PageText {
  readonly region: Region;
  paint(): ImageData;
}

interface Gap {
  x: number;
  width: number;
}
interface Shelf {
  y: number;
  height: number;
  /** Free room, from left to right; neighbours never touch. */
  gaps: Gap[];
}

/** Heights are rounded up, so that texts of similar sizes can take each other's place. */
const heightStep = 8;

/**
 * A texture that many texts share, on shelves of their heights: what is drawn from one texture is drawn in one
 * call, and a new text costs no more than its own pixels.
 */
export class TextPage extends TextureSource {
  private readonly shelves: Shelf[] = [];
  private usedHeight = 0;
  private readonly texts = new Set<PageText>();
  private fresh: PageText[] = [];

  constructor(width: number, height: number) {
    super({ width, height, alphaMode: 'premultiply-alpha-on-upload' });
    this.uploadMethodId = 'text';
  }

  /** Room for a text, or null when the page is full. */
  reserve(width: number, height: number): Region | null {
    const wanted = Math.min(this.pixelHeight, Math.ceil(height / heightStep) * heightStep);
    const shelf = this.findShelf(width, wanted) ?? this.addShelf(wanted);
    const gap = shelf?.gaps.find((each) => each.width >= width);
    if (!shelf || !gap) return null;
    const region = { x: gap.x, y: shelf.y, width, height };
    gap.x += width;
    gap.width -= width;
    if (gap.width === 0) shelf.gaps.splice(shelf.gaps.indexOf(gap), 1);
    return region;
  }

  add(text: PageText): void {
    this.texts.add(text);
    this.fresh.push(text);
    this.update();
  }

  remove(text: PageText): void {
    const { x, y, width } = text.region;
    this.texts.delete(text);
    if (!this.texts.size) {
      this.shelves.length = this.usedHeight = 0;
      return;
    }
    const { gaps } = this.shelves.find((shelf) => shelf.y === y)!;
    let index = gaps.findIndex((gap) => gap.x > x);
    if (index < 0) index = gaps.length;
    gaps.splice(index, 0, { x, width });
    for (const left of [index, index - 1]) {
      const [gap, next] = [gaps[left], gaps[left + 1]];
      if (!gap || !next || gap.x + gap.width < next.x) continue;
      gap.width += next.width;
      gaps.splice(left + 1, 1);
    }
  }

  /** What the card does not have yet: everything, after it has lost or dropped the texture. */
  takeUnsent(isEmpty: boolean): Iterable<PageText> {
    const unsent = isEmpty ? this.texts : this.fresh.filter((text) => this.texts.has(text));
    this.fresh = [];
    return unsent;
  }

  /** The lowest shelf that fits without wasting half of it; an empty one takes anything. */
  private findShelf(width: number, height: number): Shelf | null {
    let best: Shelf | null = null;
    for (const shelf of this.shelves) {
      const isEmpty = shelf.gaps[0]?.width === this.pixelWidth;
      if (shelf.height < height || (shelf.height > height * 1.5 && !isEmpty)) continue;
      if (best && best.height <= shelf.height) continue;
      if (shelf.gaps.some((gap) => gap.width >= width)) best = shelf;
    }
    return best;
  }

  private addShelf(height: number): Shelf | null {
    if (this.usedHeight + height > this.pixelHeight) return null;
    const shelf = { y: this.usedHeight, height, gaps: [{ x: 0, width: this.pixelWidth }] };
    this.shelves.push(shelf);
    this.usedHeight += height;
    return shelf;
  }
}

/** Sends the texts of a page to the graphics card; the renderer has to know it before it starts. */
export const textUploader = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'text' },
  id: 'text',
  upload(page: TextPage, glTexture: GlTexture, gl: GlRenderingContext): void {
    const { target, internalFormat, format, type } = glTexture;
    const { pixelWidth: width, pixelHeight: height } = page;
    const isEmpty = glTexture.width !== width || glTexture.height !== height;
    if (isEmpty) gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
    glTexture.width = width;
    glTexture.height = height;
    for (const text of page.takeUnsent(isEmpty)) {
      const pixels = text.paint();
      const { x, y } = text.region;
      gl.texSubImage2D(target, 0, x, y, pixels.width, pixels.height, format, type, pixels.data);
    }
  },
};
