/*
 * Draws plain text either as one picture made by the browser's text drawing or, where the font
 * names a loaded bitmap font, as a mesh of glyphs for each line. Setters drop the stored layout
 * and put off the drawing; the next measure or drawing lays the text out again. Changes that can
 * alter the size also tell the component, as long as its width or height is not set. Textures are
 * acquired and released, so every way out of a drawing has to give them back.
 */
import type { Container } from 'pixi.js';
import type { Point, Rectangle } from '../display/DisplayNode';
import { PictureMesh } from '../display/PictureMesh';
import { Picture } from '../display/pictures';
import { UIComponent } from '../display/UIComponent';
import { BitmapFont } from '../resources/BitmapFont';
import { loader } from '../resources/Loader';
import { Wish } from '../resources/Wish';
import { lineHeightOf, measureLine, plainLook, type TextStyle } from './characters';
import { formatText } from './formatText';
import { showGlyphs } from './showGlyphs';
import { acquireText, type TextLine, type TextTexture, type TextUser } from './TextTexture';
import { cutText, splitLines, wrapText } from './wrapText';

export type Align = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'middle' | 'bottom';

interface TextLayout {
  lines: TextLine[];
  style: TextStyle;
  /** From the top of one line to that of the next. */
  lineStep: number;
  width: number;
  height: number;
}

/** Smaller characters cannot be read on a phone. */
const smallestShrunkSize = 16;
/** Share of the free room that lies before what is aligned. */
export const alignShares = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };
/** Undefined for "none" and whatever is no alignment. */
export const alignShareOf = (align: string): number | undefined =>
  (alignShares as Record<string, number>)[align];

export class Label extends UIComponent implements TextUser {
  static defaultFont = '"Noto Sans SC", "PingFang SC", "Microsoft YaHei", "Noto Sans CJK SC", sans-serif';
  /**
   * Read when a label is made, so a new value reaches only later labels; the default font is read
   * at each layout instead.
   */
  static defaultFontSize = 22;

  /** The loaded bitmap font of that name. */
  static getBitmapFont(name: string): BitmapFont | null {
    return BitmapFont.get(name);
  }

  private _text = '';
  private _padding = [0, 0, 0, 0] as [number, number, number, number];
  private _format = '';
  private _value: unknown = null;
  private _valign: VerticalAlign = 'top';
  private _align: Align = 'left';
  private _wordWrap = false;
  private _leading = 0;
  private _overflow: 'visible' | 'hidden' | 'ellipsis' | 'shrink' = 'visible';
  /**
   * The wanted look. Layouts work on a copy, so that shrinking never lowers the size kept here.
   */
  private readonly look: TextStyle = { ...plainLook, fontSize: Label.defaultFontSize };
  /**
   * Null means that it has to be made anew. Positions, measures and drawing all come from it.
   */
  private textLayout: TextLayout | null = null;
  /** The bitmap font asked for last; another one may still be on its way. */
  private fontWish: Wish<unknown> | null = null;
  private drawn: TextTexture | null = null;
  private ink: Picture | null = null;
  private glyphRows: PictureMesh[] = [];

  constructor(text = '') {
    super();
    if (text) this.text = text;
  }

  override get componentType(): string {
    return 'Label';
  }

  get text(): string {
    return this._text;
  }
  set text(value: string) {
    const text = String(value ?? '');
    // Lists may set the same text again and again; that must not cost a new layout.
    if (this._text === text) return;
    this._text = text;
    this.textChanged();
  }

  /** Fills the format; a text is split at "," so that each part fills one placeholder. */
  get value(): unknown {
    return this._value;
  }
  set value(value: unknown) {
    this._value = value;
    // With a format, "3,10" fills two placeholders with "3" and "10", while a number or an object
    // fills one. Both ways end in the text setter, so an unchanged result draws nothing.
    if (!this._format) this.text = String(value ?? '');
    else this.text = formatText(this._format, typeof value === 'string' ? value.split(',') : asList(value));
  }

  get format(): string {
    return this._format;
  }
  set format(value: string) {
    this._format = value ?? '';
    if (!this._value) return;
    this.text = this._format ? formatText(this._format, asList(this._value)) : String(this._value);
  }

  get font(): string {
    return this.look.font;
  }
  set font(value: string) {
    this.change('font', value ?? '');
  }
  get fontSize(): number {
    return this.look.fontSize;
  }
  set fontSize(value: number) {
    this.change('fontSize', value);
  }
  get color(): string {
    return this.look.color;
  }
  set color(value: string) {
    this.change('color', value);
  }
  get bold(): boolean {
    return this.look.bold;
  }
  set bold(value: boolean) {
    this.change('bold', value);
  }
  get italic(): boolean {
    return this.look.italic;
  }
  set italic(value: boolean) {
    this.change('italic', value);
  }
  get underline(): boolean {
    return this.look.underline;
  }
  set underline(value: boolean) {
    this.change('underline', value);
  }
  get stroke(): number {
    return this.look.stroke;
  }
  set stroke(value: number) {
    this.change('stroke', value);
  }
  get strokeColor(): string {
    return this.look.strokeColor;
  }
  set strokeColor(value: string) {
    this.change('strokeColor', value);
  }
  get letterSpacing(): number {
    return this.look.letterSpacing;
  }
  set letterSpacing(value: number) {
    this.change('letterSpacing', value);
  }

  get align(): Align {
    return this._align;
  }
  set align(value: Align) {
    if (this._align === value) return;
    this._align = value;
    // Alignment moves the lines but doesn't change their size, so the component isn't told.
    this.layoutChanged();
  }
  get valign(): VerticalAlign {
    return this._valign;
  }
  set valign(value: VerticalAlign) {
    if (this._valign === value) return;
    this._valign = value;
    this.layoutChanged();
  }
  get wordWrap(): boolean {
    return this._wordWrap;
  }
  set wordWrap(value: boolean) {
    if (this._wordWrap === value) return;
    this._wordWrap = value;
    this.textChanged();
  }
  get leading(): number {
    return this._leading;
  }
  set leading(value: number) {
    if (this._leading === value) return;
    this._leading = value;
    this.textChanged();
  }
  get overflow(): 'visible' | 'hidden' | 'ellipsis' | 'shrink' {
    return this._overflow;
  }
  set overflow(value: 'visible' | 'hidden' | 'ellipsis' | 'shrink') {
    if (this._overflow === value) return;
    this._overflow = value;
    this.layoutChanged();
  }
  get padding(): string {
    return this._padding.join(',');
  }
  set padding(value: string) {
    // Missing parts are 0 and are not taken from the others as in CSS: "10,5" pads 10 above and 5
    // on the right, and nothing below or on the left.
    const [top = 0, right = 0, bottom = 0, left = 0] = String(value).split(',').map(Number);
    this._padding = [top, right, bottom, left];
    this.textChanged();
  }

  get textWidth(): number {
    return this.layoutText().width;
  }
  get textHeight(): number {
    return this.layoutText().height;
  }

  /** Takes a bitmap font, loading its file on first use; a name without a file changes nothing. */
  setFont(name: string): void {
    const url = BitmapFont.fontRes(name);
    if (!BitmapFont.get(name) && !url) return;
    // The font asked for before must not arrive late and replace this one.
    this.fontWish?.end();
    const take = (): void => {
      this.font = name;
    };
    if (BitmapFont.get(name)) take();
    else this.fontWish = new Wish(() => loader.request({ url: url!, type: 'font' }), take);
  }

  /** Upper left corner of the character, in the label's own space. */
  getCharPoint(index: number, out: Point = { x: 0, y: 0 }): Point {
    const { lines, lineStep, style } = this.layoutText();
    const origin = this.textOrigin();
    let start = 0;
    let row = 0;
    for (let next = 0; row < lines.length; row++, start = next) {
      // Line ends swallow blanks and breaks, so each line is looked up where the last one ended.
      start = Math.max(start, this.text.indexOf(lines[row]!.text, start));
      next = start + lines[row]!.text.length;
      // In "ab\ncd" the index 3 is past the first line, which ends at 2, and falls into the
      // second, which begins at 3. An index behind the whole text stays on the last line and gives
      // the point after its end.
      if (index < next || row === lines.length - 1) break;
    }
    const line = lines[row]!;
    // Negative for a blank or break swallowed before this line; the point is then the line's
    // beginning.
    const before = line.text.slice(0, Math.max(0, index - start));
    out.x = origin.x + line.x + (before ? this.widthOf(before, style) + style.letterSpacing : 0);
    out.y = origin.y + row * lineStep;
    return out;
  }

  redrawText(): void {
    // The layout is still good and stays; only the drawing is done again.
    this.callLater(this.draw);
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    // Ended first, so that a font that arrives later doesn't set anything on a destroyed label.
    this.fontWish?.end();
    super.destroy(destroyChildren);
    this.clearInk();
    this.clearGlyphs();
  }

  /** The characters that are shown: a password field shows others than it holds. */
  protected get shownText(): string {
    // Layout and drawing read this and not the text itself, so a subclass changes what is seen by
    // overriding it alone.
    return this._text;
  }
  protected get shownColor(): string {
    return this.look.color;
  }

  protected override measureWidth(): number {
    return this.textWidth + this._padding[1] + this._padding[3];
  }
  protected override measureHeight(): number {
    return this.textHeight + this._padding[0] + this._padding[2];
  }

  protected override _sizeChanged(): void {
    // Wrapping, cutting and alignment depend on the set size, so the old layout can't stay.
    this.layoutChanged();
    super._sizeChanged();
  }

  protected textStyle(): TextStyle {
    const font = this.look.font ? `${this.look.font}, ${Label.defaultFont}` : Label.defaultFont;
    // A new object each time, as fitText may lower its size. When the room grows again, the next
    // layout starts from the full size.
    return { ...this.look, font, color: this.shownColor };
  }

  /** Text or style changed, and with them the size, unless that is set. */
  protected textChanged(): void {
    this.layoutChanged();
    // With both sizes set the text can't change them, and the layout around the label is left
    // alone. The parent's method is called because this class's own would drop the layout a second
    // time.
    if (!this.hasWidth || !this.hasHeight) super._sizeChanged();
  }

  protected layoutChanged(): void {
    this.textLayout = null;
    this.callLater(this.draw);
  }

  private change<K extends keyof TextStyle>(key: K, value: TextStyle[K]): void {
    if (this.look[key] === value) return;
    this.look[key] = value;
    // These don't change the measures, but the stored layout holds a copy of the style and has to
    // go all the same.
    if (key === 'color' || key === 'strokeColor' || key === 'underline') this.layoutChanged();
    else this.textChanged();
  }

  private get bitmapFont(): BitmapFont | null {
    // Looked up by name each time; for a name that is no loaded bitmap font the label draws with
    // the browser's fonts.
    return this.look.font ? BitmapFont.get(this.look.font) : null;
  }

  /** The area inside the padding; endless where no size is set. */
  private get room(): Rectangle {
    const [top, right, bottom, left] = this._padding;
    return {
      x: left,
      y: top,
      width: this.hasWidth ? this._width - left - right : Number.POSITIVE_INFINITY,
      height: this.hasHeight ? this._height - top - bottom : Number.POSITIVE_INFINITY,
    };
  }

  private widthOf(line: string, style: TextStyle): number {
    return this.bitmapFont?.getTextWidth(line) ?? measureLine(line, style);
  }

  private layoutText(): TextLayout {
    if (this.textLayout) return this.textLayout;
    const style = this.textStyle();
    // Bitmap text is only split at its breaks: word wrap and overflow have no effect on it. This
    // has to come before the line height, since shrinking changes the size in `style`.
    const texts = this.bitmapFont ? splitLines(this.shownText) : this.fitText(style);
    const lineHeight = this.bitmapFont?.fontSize ?? lineHeightOf(style.fontSize);
    const lineStep = lineHeight + this._leading;
    const widths = texts.map((text) => this.widthOf(text, style));
    const width = Math.max(...widths);
    return (this.textLayout = {
      lines: texts.map((text, row) => ({
        text,
        width: widths[row]!,
        x: (width - widths[row]!) * alignShares[this._align],
      })),
      style,
      lineStep,
      width,
      height: this.shownText ? lineStep * (texts.length - 1) + lineHeight : 0,
    });
  }

  /** Breaks the text into lines and treats what is too long; shrinking lowers the size in `style`. */
  private fitText(style: TextStyle): string[] {
    const { width, height } = this.room;
    const breakLines = () =>
      this._wordWrap ? wrapText(this.shownText, style, width) : splitLines(this.shownText);
    // The leading is added to the height because the last line needs none. With lines of 26 and a
    // leading of 4, a height of 86 gives 90 / 30 = 3 rows; without it there would be only 2.
    const rows = () => Math.floor((height + this._leading) / (lineHeightOf(style.fontSize) + this._leading));
    const fits = () =>
      lines.length <= Math.max(1, rows()) && lines.every((line) => measureLine(line, style) <= width);
    let lines = breakLines();
    if (this._overflow === 'visible' || fits()) return lines;
    if (this._overflow === 'shrink') {
      // Smaller characters may wrap into fewer lines, so the text is broken again after each step.
      // The loop ends at 16 even if the text is still too long, and the cut below deals with the
      // rest.
      while (style.fontSize > smallestShrunkSize && !fits()) {
        style.fontSize--;
        lines = breakLines();
      }
    }
    // Only "hidden" cuts without a mark; a text that could not be shrunk far enough ends in an
    // ellipsis, too.
    return cutText(lines, style, width, rows(), this._overflow === 'hidden' ? '' : '…');
  }

  private textOrigin(): Point {
    const { width, height } = this.layoutText();
    const room = this.room;
    return {
      x: room.x + (this.hasWidth ? (room.width - width) * alignShares[this._align] : 0),
      y: room.y + (this.hasHeight ? (room.height - height) * alignShares[this._valign] : 0),
    };
  }

  private draw(): void {
    // The font may have changed its kind since the last drawing, so what the other way has drawn
    // is removed first.
    if (this.bitmapFont) {
      this.clearInk();
      this.drawGlyphs(this.bitmapFont);
    } else {
      this.clearGlyphs();
      this.drawInk();
    }
  }

  private drawInk(): void {
    // Blanks alone leave nothing to see, so no texture is taken for them.
    if (!this.shownText.trim()) {
      this.clearInk();
      return;
    }
    const { lines, width, lineStep, style } = this.layoutText();
    const next = acquireText({ lines, width, lineStep, style }, this);
    if (!this.ink) {
      this.ink = new Picture(next.pixi, true);
      this.addDrawing(this.ink);
    }
    this.ink.texture = next.pixi;
    // The old texture goes only after the new one has been taken and the picture shows it, so the
    // picture is never left with one that has been given back.
    this.drawn?.release(this);
    this.drawn = next;
    const { x, y } = this.textOrigin();
    // The texture is larger than the text by its margin on each side; this puts the characters,
    // not the margin, at the origin.
    this.ink.position.set(x - next.margin, y - next.margin);
  }

  private drawGlyphs(font: BitmapFont): void {
    const { lines, lineStep } = this.layoutText();
    const { x, y } = this.textOrigin();
    lines.forEach((line, index) => {
      // Rows are used again by line number; only their glyphs and position change.
      let row = this.glyphRows[index];
      if (!row) {
        this.glyphRows.push((row = new PictureMesh()));
        this.addDrawing(row);
      }
      showGlyphs(row, line.text, font);
      row.position.set(x + line.x, y + index * lineStep);
    });
    // Three rows for a text that now has one line: the last two are removed.
    for (const row of this.glyphRows.splice(lines.length)) this.dropDrawing(row);
  }

  private clearInk(): void {
    if (this.ink) this.dropDrawing(this.ink);
    // Set to null, as the texture below is, so that calling this again does nothing and the next
    // drawing makes a new picture.
    this.ink = null;
    this.drawn?.release(this);
    this.drawn = null;
  }

  private clearGlyphs(): void {
    for (const row of this.glyphRows) this.dropDrawing(row);
    this.glyphRows = [];
  }

  private dropDrawing(drawing: Container): void {
    this.removeDrawing(drawing);
    drawing.destroy({ children: true });
  }
}

function asList(value: unknown): unknown[] {
  // A single value fills the first placeholder; an array fills one with each of its items.
  return Array.isArray(value) ? value : [value];
}
