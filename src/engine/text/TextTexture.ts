import { Rectangle, Texture } from 'pixi.js';
import { viewport } from '../stage/viewport';
import {
  baselineOf,
  characterWidth,
  cssFont,
  lineHeightOf,
  prepareFont,
  splitCharacters,
  type TextStyle,
} from './characters';
import { type PageText, type Region, TextPage } from './TextPage';

export interface TextLine {
  text: string;
  x: number;
  width: number;
}

/** Lines drawn together, `lineStep` points apart. */
export interface TextBlock {
  lines: TextLine[];
  width: number;
  lineStep: number;
  style: TextStyle;
}

/** Whoever shows texts; it is told when they have to be taken anew. */
export interface TextUser {
  redrawText(): void;
}

const pageWidth = 2048;
const pageHeight = 1024;
/** Taller texts, in pixels, get a page of their own and lose it with their last user. */
const maxSharedHeight = pageHeight / 4;
/** Larger textures are refused by some phones; a text beyond it is drawn coarser. */
const maxTextureSize = 4096;

const pages: TextPage[] = [];
const textures = new Map<string, TextTexture>();
/** Texts that nobody shows stay until their room is needed: cells that scroll out come back. */
const idle = new Set<TextTexture>();
let density = 1;
let painting: CanvasRenderingContext2D | undefined;

/** All texts are drawn anew when the viewport has another density. */
export function redrawTexts(): void {
  if (viewport.pixelsPerPoint === density) return;
  density = viewport.pixelsPerPoint;
  for (const texture of textures.values()) texture.alertUsers();
}

export function acquireText(block: TextBlock, user: TextUser): TextTexture {
  const key = keyOf(block);
  let texture = textures.get(key);
  if (!texture) textures.set(key, (texture = new TextTexture(key, block)));
  texture.retain(user);
  return texture;
}

/** One drawn text, shared by all that show the same. Who acquires it releases it once. */
export class TextTexture implements PageText {
  readonly pixi: Texture;
  /** Room around the text for outline, slant and accents: place the sprite this much up and left. */
  readonly margin: number;
  readonly region: Region;
  private readonly page: TextPage;
  private readonly pixelsPerPoint: number;
  private readonly users: TextUser[] = [];

  constructor(
    private readonly key: string,
    private readonly block: TextBlock,
  ) {
    const { lines, lineStep, style } = block;
    this.margin = Math.ceil(style.stroke + 1 + style.fontSize * (style.italic ? 0.3 : 0.1));
    const width = block.width + 2 * this.margin;
    const height = lineStep * (lines.length - 1) + lineHeightOf(style.fontSize) + 2 * this.margin;
    this.pixelsPerPoint = Math.min(density, maxTextureSize / Math.max(width, height));
    const pixelWidth = Math.ceil(width * this.pixelsPerPoint);
    const pixelHeight = Math.ceil(height * this.pixelsPerPoint);
    [this.page, this.region] = findRoom(pixelWidth, pixelHeight);
    this.pixi = new Texture({
      source: this.page,
      frame: new Rectangle(this.region.x, this.region.y, pixelWidth, pixelHeight),
      orig: new Rectangle(0, 0, pixelWidth / this.pixelsPerPoint, pixelHeight / this.pixelsPerPoint),
    });
    this.page.add(this);
  }

  retain(user: TextUser): void {
    this.users.push(user);
    idle.delete(this);
  }

  release(user: TextUser): void {
    this.users.splice(this.users.indexOf(user), 1);
    if (this.users.length) return;
    if (pages.includes(this.page)) idle.add(this);
    else this.discard();
  }

  discard(): void {
    idle.delete(this);
    textures.delete(this.key);
    this.page.remove(this);
    this.pixi.destroy();
    if (!pages.includes(this.page)) this.page.destroy();
  }

  alertUsers(): void {
    for (const user of this.users) user.redrawText();
  }

  paint(): ImageData {
    const { lines, lineStep, style } = this.block;
    const { width, height } = this.region;
    const scale = this.pixelsPerPoint;
    const context = paper(width, height);
    context.setTransform(scale, 0, 0, scale, 0, 0);
    prepareFont(context, cssFont(style));
    context.lineJoin = 'round';
    context.lineWidth = style.stroke * 2;
    context.strokeStyle = style.strokeColor;
    context.fillStyle = style.color;
    lines.forEach((line, index) => {
      const baseline = lineStep * index + baselineOf(style.fontSize);
      const y = Math.round((this.margin + baseline) * scale) / scale;
      drawLine(context, line, this.margin + line.x, y, style);
    });
    return context.getImageData(0, 0, width, height);
  }
}

function findRoom(width: number, height: number): [TextPage, Region] {
  if (width > pageWidth || height > maxSharedHeight) {
    const page = new TextPage(width, height);
    return [page, page.reserve(width, height)!];
  }
  const found = searchPages(width, height);
  if (found) return found;
  for (const texture of idle) texture.discard();
  return searchPages(width, height) ?? addPage(width, height);
}

function searchPages(width: number, height: number): [TextPage, Region] | null {
  for (const page of pages) {
    const region = page.reserve(width, height);
    if (region) return [page, region];
  }
  return null;
}

function addPage(width: number, height: number): [TextPage, Region] {
  const page = new TextPage(pageWidth, pageHeight);
  pages.push(page);
  return [page, page.reserve(width, height)!];
}

/** One canvas for all: a new one costs more than all that is drawn on it. */
function paper(width: number, height: number): CanvasRenderingContext2D {
  painting ??= document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
  const { canvas } = painting;
  if (canvas.width < width) canvas.width = width;
  if (canvas.height < height) canvas.height = height;
  painting.setTransform(1, 0, 0, 1, 0, 0);
  painting.clearRect(0, 0, width, height);
  return painting;
}

function drawLine(
  context: CanvasRenderingContext2D,
  line: TextLine,
  x: number,
  y: number,
  style: TextStyle,
): void {
  // All outlines first, or each would cover the edge of the character before it.
  if (style.stroke > 0) eachPiece(line, x, style, (piece, at) => context.strokeText(piece, at, y));
  eachPiece(line, x, style, (piece, at) => context.fillText(piece, at, y));
  if (style.underline) {
    const thickness = Math.max(1, Math.round(style.fontSize / 16));
    context.fillRect(x, y + style.fontSize * 0.14, line.width, thickness);
  }
}

function eachPiece(
  line: TextLine,
  x: number,
  style: TextStyle,
  draw: (piece: string, x: number) => void,
): void {
  if (!style.letterSpacing) {
    draw(line.text, x);
    return;
  }
  for (const character of splitCharacters(line.text)) {
    draw(character, x);
    x += characterWidth(character, style) + style.letterSpacing;
  }
}

function keyOf({ lines, width, lineStep, style }: TextBlock): string {
  const look = `${density}|${cssFont(style)}|${style.color}|${style.underline}|${style.stroke}|${style.strokeColor}|${style.letterSpacing}`;
  const only = lines[0]!;
  if (lines.length === 1 && only.x === 0) return `${look}|${only.text}`;
  return `${look}|${width}|${lineStep}|${lines.map((line) => `${line.x},${line.text}`).join('\n')}`;
}
