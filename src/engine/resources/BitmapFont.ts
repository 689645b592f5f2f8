import { Texture as PixiTexture, Rectangle } from 'pixi.js';
import type { Texture } from './Texture';

interface GlyphFrame {
  x: number;
  y: number;
  w: number;
  h: number;
  /** Where the trimmed glyph lies in its untrimmed box. */
  offX: number;
  offY: number;
  sourceW: number;
  sourceH: number;
}

/** Content of a ".fnt" file; the page is the picture beside it. */
export interface BitmapFontFile {
  frames: Record<string, GlyphFrame>;
}

const fonts = new Map<string, BitmapFont>();
const fontFiles = new Map<string, string>();

/** Characters drawn from a picture: numbers that run cost no new textures. */
export class BitmapFont {
  /** Height of the glyph "0". */
  fontSize = 0;
  letterSpacing = 0;
  spaceWidth = 10;
  maxWidth = 0;
  private readonly widths = new Map<string, number>();
  private readonly glyphs = new Map<string, PixiTexture>();

  /** Names a font file that the first text with this font loads. */
  static registerFontRes(name: string, url: string): void {
    fontFiles.set(name, url);
  }

  static fontRes(name: string): string | null {
    return fontFiles.get(name) ?? null;
  }

  static get(name: string): BitmapFont | null {
    return fonts.get(name) ?? null;
  }

  /** Fonts stay for the whole run, under the base name of their file. */
  static register(url: string, font: BitmapFont): void {
    const file = url.split('?')[0]!;
    const dot = file.lastIndexOf('.');
    fonts.set(file.slice(file.lastIndexOf('/') + 1, dot < 0 ? undefined : dot), font);
  }

  parseFont(json: BitmapFontFile, page: Texture): void {
    const { source, frame, trim } = page.source;
    for (const [character, glyph] of Object.entries(json.frames)) {
      this.glyphs.set(
        character,
        new PixiTexture({
          source,
          frame: new Rectangle(
            frame.x - (trim?.x ?? 0) + glyph.x,
            frame.y - (trim?.y ?? 0) + glyph.y,
            glyph.w,
            glyph.h,
          ),
          orig: new Rectangle(0, 0, glyph.sourceW, glyph.sourceH),
          trim: new Rectangle(glyph.offX, glyph.offY, glyph.w, glyph.h),
        }),
      );
      this.widths.set(character, glyph.sourceW);
      this.maxWidth = Math.max(this.maxWidth, glyph.sourceW);
    }
    this.fontSize = Math.trunc(json.frames['0']?.h ?? 0);
  }

  getCharWidth(character: string): number {
    const width = this.widths.get(character);
    if (width) return width + this.letterSpacing;
    return character === ' ' ? this.spaceWidth + this.letterSpacing : 0;
  }

  getCharTexture(character: string): PixiTexture | null {
    return this.glyphs.get(character) ?? null;
  }

  getTextWidth(text: string): number {
    let width = 0;
    for (const character of text) width += this.getCharWidth(character);
    return text ? width - this.letterSpacing : 0;
  }
}
