import { PictureGroup } from '../display/PictureGroup';
import { BitmapFont } from '../resources/BitmapFont';
import { showGlyphs } from './showGlyphs';

/** One line of bitmap characters as a single drawing, for the numbers that fly about in dozens. */
export class GlyphSprite extends PictureGroup {
  private _text = '';
  private _font = '';

  get font(): string {
    return this._font;
  }
  set font(font: string) {
    this._font = font;
    this.draw();
  }
  get text(): string {
    return this._text;
  }
  set text(text: string) {
    this._text = text;
    this.draw();
  }
  get textWidth(): number {
    return BitmapFont.get(this._font)?.getTextWidth(this._text) ?? 0;
  }
  get textHeight(): number {
    return BitmapFont.get(this._font)?.fontSize ?? 0;
  }

  /** Without its font it shows nothing, least of all the text before. */
  private draw(): void {
    if (this.destroyed) return;
    const font = BitmapFont.get(this._font);
    if (font) {
      showGlyphs(this.view, this._text, font);
    } else {
      this.view.cut(0);
      this.view.update();
    }
  }
}
