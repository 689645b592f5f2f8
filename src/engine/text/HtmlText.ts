/*
 * Parses markup into runs, lays these out as text and image pieces and draws them inside the
 * block. A change of content, style or size drops the stored layout and puts off the drawing;
 * whoever asks for a measure in between has the layout made at once. Text pieces become sprites
 * with acquired textures, which have to be released again, while images are child nodes kept for
 * as long as their run is laid out. Clicks are compared with the same pieces to find links.
 */
import type { Point } from '../display/DisplayNode';
import { NodeEvent } from '../display/NodeEvent';
import { Picture } from '../display/pictures';
import { UIComponent } from '../display/UIComponent';
import { reportError } from '../errors';
import { loader } from '../resources/Loader';
import type { PointerInput } from '../stage/PointerInput';
import { ImageBase } from '../widgets/ImageBase';
import { watch } from '../widgets/watch';
import { plainLook, type TextStyle } from './characters';
import { type Align, alignShares, Label, type VerticalAlign } from './Label';
import { type BlockLayout, type HtmlLine, type ImagePiece, layoutHtml, type TextPiece } from './layoutHtml';
import { type HtmlRun, type ImageRun, parseHtml } from './parseHtml';
import { acquireText, type TextTexture, type TextUser } from './TextTexture';

export interface HtmlStyle extends TextStyle {
  align: Align;
  valign: VerticalAlign;
  /** Least height of a line; 0 leaves it to the text. */
  lineHeight: number;
  leading: number;
  wordWrap: boolean;
  /** top, right, bottom, left */
  padding: [number, number, number, number];
  /** Width of the block; 0 takes that of the content. */
  width: number;
}

/**
 * Stands in the block in place of markup that could not be parsed.
 */
const brokenText = '解析错误';

/** Rich text from a small list of tags and styles, drawn by us: nothing of it ever becomes page HTML. */
export class HtmlText extends UIComponent implements TextUser {
  /** Every change shows; texts may change it before or after they are set. */
  readonly style: HtmlStyle = watch(
    {
      ...plainLook,
      fontSize: Label.defaultFontSize,
      align: 'left',
      valign: 'top',
      lineHeight: 0,
      leading: 0,
      wordWrap: true,
      padding: [0, 0, 0, 0],
      width: 0,
    },
    () => this.contentChanged(),
  );
  /** For layouts: what differs from the usual style. */
  set textStyle(style: Partial<HtmlStyle>) {
    Object.assign(this.style, style);
  }
  private html = '';
  private runs: HtmlRun[] = [];
  private blockLayout: BlockLayout | null = null;
  private sprites: Picture[] = [];
  private drawn: TextTexture[] = [];
  /**
   * Keyed by the run object itself: appending keeps the earlier runs and with them their images,
   * while a new innerHTML makes new runs and so new images.
   */
  private readonly images = new Map<ImageRun, ImageBase>();

  override get componentType(): string {
    return 'HTMLDivElement';
  }

  get innerHTML(): string {
    return this.html;
  }
  set innerHTML(value: string) {
    const html = String(value ?? '');
    // Setting the same markup again costs nothing: neither parsing nor layout nor new images.
    if (html === this.html) return;
    this.html = '';
    this.runs = [];
    this.appendHTML(html);
  }

  appendHTML(html: string): void {
    this.html += html;
    try {
      // Each part is parsed by itself, so a tag can't be opened in one call and closed in the
      // next. If parsing throws, nothing of this part has been added yet, and what was there
      // before stays.
      this.runs.push(...parseHtml(html));
    } catch (error) {
      reportError(error);
      this.runs.push({ kind: 'text', text: brokenText, style: {}, href: null });
    }
    this.contentChanged();
  }

  /** Lines as last laid out, in the block's own space. */
  get lines(): readonly HtmlLine[] {
    // With nothing to show, no layout is made.
    return this.runs.length ? this.layOutText().lines : [];
  }
  get contentWidth(): number {
    const [, right, , left] = this.style.padding;
    return this.layOutText().width + left + right;
  }
  get contentHeight(): number {
    const [top, , bottom] = this.style.padding;
    return this.layOutText().height + top + bottom;
  }

  /** A text that is longer than the set height makes the block grow. */
  override get height(): number {
    // Set to 100 with content of 140, the height is 140; with content of 60 it stays 100.
    return Math.max(super.height, this.contentHeight);
  }
  override set height(value: number) {
    super.height = value;
  }

  redrawText(): void {
    this.callLater(this.draw);
  }

  override destroy(destroyChildren?: boolean): void {
    // A second call must not release the textures again.
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    this.clearTexts();
  }

  protected override measureWidth(): number {
    // A width in the style counts as the whole block, padding included; the content's width is
    // used only where that is 0.
    return this.style.width || this.contentWidth;
  }
  protected override measureHeight(): number {
    return this.contentHeight;
  }

  protected override _sizeChanged(): void {
    this.layoutChanged();
    super._sizeChanged();
  }

  private contentChanged(): void {
    this.layoutChanged();
    super._sizeChanged();
  }

  private layoutChanged(): void {
    this.blockLayout = null;
    this.callLater(this.draw);
  }

  private layOutText(): BlockLayout {
    // Measuring, drawing and link clicks share this layout, so whatever it depends on has to go
    // through layoutChanged, or they would work with old positions.
    if (this.blockLayout) return this.blockLayout;
    const { style } = this;
    const [, right, , left] = style.padding;
    // The component's own width goes before that of the style. 300 with a padding of 10 on both
    // sides leaves 280; a padding wider than the block leaves 0, not less.
    const width = Math.max(0, (this.hasWidth ? this._width : style.width) - left - right);
    return (this.blockLayout = layoutHtml(this.runs, {
      text: { ...style, font: style.font ? `${style.font}, ${Label.defaultFont}` : Label.defaultFont },
      leading: style.leading,
      lineHeight: style.lineHeight,
      maxWidth: width && style.wordWrap ? width : Number.POSITIVE_INFINITY,
      alignWidth: width,
      alignShare: alignShares[style.align],
    }));
  }

  /** Where the first line begins. */
  private contentOrigin(): Point {
    const [top, , , left] = this.style.padding;
    // Never negative, so a text that is too long begins at the top whatever its alignment. A
    // height of 200 with content of 120 leaves 80; in the middle with a top padding of 10 the text
    // begins at 10 + 40 = 50.
    const room = this.hasHeight ? Math.max(0, this._height - this.contentHeight) : 0;
    return { x: left, y: top + room * alignShares[this.style.valign] };
  }

  private draw(): void {
    const { pieces } = this.layOutText();
    const origin = this.contentOrigin();
    const before = this.drawn;
    this.drawn = [];
    // Starts with all images and loses each one that is laid out; what is left over at the end
    // belongs to runs that are gone.
    const unused = new Map(this.images);
    let texts = 0;
    for (const piece of pieces) {
      if ('text' in piece) {
        this.drawText(piece, origin, texts++);
      } else {
        this.drawImage(piece, origin);
        unused.delete(piece.run);
      }
    }
    // Only after the new textures have been taken, so that one used both before and now is not
    // without a user in between.
    for (const texture of before) texture.release(this);
    // Sprites go by their place in the row: if five were there and three texts are left, the last
    // two are dropped.
    for (const sprite of this.sprites.splice(texts)) this.dropSprite(sprite);
    for (const [run, image] of unused) {
      this.images.delete(run);
      image.destroy();
    }
    // Only a text with links stands in the way of what lies behind it.
    if (pieces.some(({ run }) => run.href !== null)) this.hook(NodeEvent.CLICK, this, this.followLinks);
    else this.unhook(NodeEvent.CLICK, this, this.followLinks);
  }

  private drawText({ text, style, x, y, width }: TextPiece, origin: Point, index: number): void {
    // Each piece is a single line, so the step between lines doesn't matter. The style comes from
    // the piece, as runs may differ from the block.
    const texture = acquireText({ lines: [{ text, x: 0, width }], width, lineStep: 0, style }, this);
    this.drawn.push(texture);
    let sprite = this.sprites[index];
    if (!sprite) {
      this.sprites.push((sprite = new Picture(undefined, true)));
      this.addDrawing(sprite);
    }
    sprite.texture = texture.pixi;
    // The texture has a margin around its characters; moving it back by that much puts the text
    // itself at the laid out point.
    sprite.position.set(origin.x + x - texture.margin, origin.y + y - texture.margin);
  }

  private drawImage({ run, x, y }: ImagePiece, origin: Point): void {
    let image = this.images.get(run);
    if (!image) {
      image = this.addChild(new ImageBase());
      this.images.set(run, image);
      // Size and picture are set once, when the image is made; later drawings only move it. A size
      // of 0 in the run leaves the image its own.
      if (run.width) image.width = run.width;
      if (run.height) image.height = run.height;
      // A refused picture still leaves its image in place, only without a skin.
      if (isOwnPicture(run.src)) image.skin = run.src;
    }
    image.x = origin.x + x;
    image.y = origin.y + y;
  }

  private followLinks(input: PointerInput): void {
    // Pieces are laid out in the block's own space, so the stage point is brought there first,
    // which also takes care of scaling and turning.
    const { x, y } = this.globalToLocal({ x: input.stageX, y: input.stageY });
    const origin = this.contentOrigin();
    for (const { run, ...area } of [...this.layOutText().pieces]) {
      const left = x - origin.x - area.x;
      const top = y - origin.y - area.y;
      // The right and lower edges don't belong to the area: a piece at 10 with a width of 50 is
      // hit from 10 up to just below 60, so neighbours that touch are not both hit.
      const isHit = left >= 0 && top >= 0 && left < area.width && top < area.height;
      if (isHit && run.href !== null) this.event(NodeEvent.LINK, [run.href, input]);
    }
  }

  private clearTexts(): void {
    // The images are child nodes, not drawings, and so are not dealt with here.
    for (const sprite of this.sprites) this.dropSprite(sprite);
    for (const texture of this.drawn) texture.release(this);
    this.sprites = [];
    this.drawn = [];
  }

  private dropSprite(sprite: Picture): void {
    this.removeDrawing(sprite);
    sprite.destroy();
  }
}

/** Texts come from other players, too: their pictures may only be the game's, not some server's counter. */
function isOwnPicture(skin: string): boolean {
  // Compared as a resolved address, not as the text in the markup, so relative paths are judged by
  // where they lead. Where no address comes back, both tests fail and the picture is refused.
  const url = loader.urlOf(skin);
  const isBelow = (folder: string): boolean =>
    url?.href.startsWith(new URL(folder, location.href).href) ?? false;
  return url?.origin === location.origin || (loader.basePath !== '' && isBelow(loader.basePath));
}
