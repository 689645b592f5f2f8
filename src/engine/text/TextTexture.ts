import { CanvasSource, Texture } from 'pixi.js';
import { viewport } from '../viewport';
import {
  baselineOf,
  characterWidth,
  cssFont,
  lineHeightOf,
  prepareFont,
  splitCharacters,
  type TextStyle,
} from './characters';

export interface TextLine {
  text: string;
  x: number;
  width: number;
}

/** Lines drawn together, `lineStep` points apart, in one texture. */
export interface TextBlock {
  lines: TextLine[];
  width: number;
  lineStep: number;
  style: TextStyle;
}

/** Unused textures kept for texts that come back, such as cells that scroll in again. */
const maxIdlePixels = 4_000_000;
/** Larger textures are refused by some phones; a text beyond it is drawn coarser. */
const maxTextureSize = 4096;

const textures = new Map<string, TextTexture>();
const idle = new Set<TextTexture>();
let idlePixels = 0;
let density = 1;

/** Draws every text again where it stands, when the viewport has another density. */
export function redrawTexts(): void {
  if (viewport.pixelsPerPoint === density) return;
  density = viewport.pixelsPerPoint;
  for (const texture of idle) texture.discard();
  for (const texture of textures.values()) texture.draw();
}

export function acquireText(block: TextBlock): TextTexture {
  const key = keyOf(block);
  let texture = textures.get(key);
  if (!texture) textures.set(key, (texture = new TextTexture(key, block)));
  texture.retain();
  return texture;
}

/** One drawn text, shared by all that show the same. Who acquires it releases it once. */
export class TextTexture {
  readonly pixi: Texture<CanvasSource>;
  /** Room around the text for outline, slant and accents: place the sprite this much up and left. */
  readonly margin: number;
  private readonly canvas = document.createElement('canvas');
  private users = 0;

  constructor(
    private readonly key: string,
    private readonly block: TextBlock,
  ) {
    const { stroke, fontSize, italic } = block.style;
    this.margin = Math.ceil(stroke + 1 + fontSize * (italic ? 0.3 : 0.1));
    this.canvas.width = this.canvas.height = 1;
    this.pixi = new Texture({
      source: new CanvasSource({ resource: this.canvas, alphaMode: 'premultiply-alpha-on-upload' }),
      dynamic: true,
    });
    this.draw();
  }

  private get pixels(): number {
    return this.canvas.width * this.canvas.height;
  }

  retain(): void {
    this.users++;
    if (idle.delete(this)) idlePixels -= this.pixels;
  }

  release(): void {
    if (--this.users > 0) return;
    idle.add(this);
    idlePixels += this.pixels;
    for (const oldest of idle) {
      if (idlePixels <= maxIdlePixels) break;
      oldest.discard();
    }
  }

  discard(): void {
    idle.delete(this);
    idlePixels -= this.pixels;
    textures.delete(this.key);
    this.pixi.destroy(true);
  }

  draw(): void {
    const { lines, lineStep, style } = this.block;
    const width = this.block.width + 2 * this.margin;
    const height = lineStep * (lines.length - 1) + lineHeightOf(style.fontSize) + 2 * this.margin;
    const scale = Math.min(density, maxTextureSize / Math.max(width, height));
    this.pixi.source.resize(Math.ceil(width * scale) / scale, Math.ceil(height * scale) / scale, scale);
    const context = this.canvas.getContext('2d', { willReadFrequently: true })!;
    context.setTransform(scale, 0, 0, scale, 0, 0);
    context.clearRect(0, 0, width + 1, height + 1);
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
    this.pixi.source.update();
  }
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
  const look = `${cssFont(style)}|${style.color}|${style.underline}|${style.stroke}|${style.strokeColor}|${style.letterSpacing}`;
  const only = lines[0]!;
  if (lines.length === 1 && only.x === 0) return `${look}|${only.text}`;
  return `${look}|${width}|${lineStep}|${lines.map((line) => `${line.x},${line.text}`).join('\n')}`;
}
