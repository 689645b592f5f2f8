/*
 * Shows one line of text through a texture shared with every user of the same text and look.
 * Changing the text or a colour only stores the value and asks for a later draw, which acquires
 * the new texture, puts it on the view and releases the old one. Each acquired texture is released
 * once, at the next draw or on destruction.
 */
import { Texture as PixiTexture } from 'pixi.js';
import { DisplayNode } from '../display/DisplayNode';
import { Picture } from '../display/pictures';
import { lineHeightOf, measureLine, plainLook, type TextStyle } from './characters';
import { Label } from './Label';
import { acquireText, type TextTexture, type TextUser } from './TextTexture';

/** One line of text as a single picture, for the names that a crowd carries along: it moves faster than a `Label`. */
export class TextSprite extends DisplayNode implements TextUser {
  declare readonly view: Picture;
  private readonly style: TextStyle;
  private _text = '';
  private drawn: TextTexture | null = null;

  constructor(look: Pick<TextStyle, 'fontSize' | 'color' | 'stroke' | 'strokeColor'>) {
    super(new Picture(PixiTexture.EMPTY, true));
    this.style = { ...plainLook, font: Label.defaultFont, ...look };
  }

  get text(): string {
    return this._text;
  }
  set text(text: string) {
    if (this._text === text) return;
    this._text = text;
    this.redrawText();
  }

  get color(): string {
    return this.style.color;
  }
  set color(color: string) {
    if (this.style.color === color) return;
    this.style.color = color;
    this.redrawText();
  }

  set strokeColor(color: string) {
    if (this.style.strokeColor === color) return;
    this.style.strokeColor = color;
    this.redrawText();
  }

  redrawText(): void {
    // Drawing at once would alter the list of users that `alertUsers` is looping over.
    this.callLater(this.draw);
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    this.show(null);
    this.view.unload();
  }

  protected override measureWidth(): number {
    return measureLine(this._text, this.style);
  }
  protected override measureHeight(): number {
    return lineHeightOf(this.style.fontSize);
  }

  private draw(): void {
    const { _text: text, style, width, height: lineStep } = this;
    // The texture keeps this block to paint from later, so it needs its own copy of the style,
    // which the setters change in place.
    const block = { lines: [{ text, x: 0, width }], width, lineStep, style: { ...style } };
    this.show(text.trim() ? acquireText(block, this) : null);
  }

  private show(next: TextTexture | null): void {
    const { view } = this;
    view.texture = next?.pixi ?? PixiTexture.EMPTY;
    // Puts the text, not its margin, at the origin: a margin of 5 in a width of 100 gives 0.05.
    if (next) view.anchor.set(next.margin / next.pixi.width, next.margin / next.pixi.height);
    // Released last, since this may destroy the texture the view was showing.
    this.drawn?.release(this);
    this.drawn = next;
  }
}
