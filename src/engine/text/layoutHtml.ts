import {
  baselineOf,
  characterWidth,
  continuesWord,
  lineHeightOf,
  splitCharacters,
  type TextStyle,
} from './characters';
import type { HtmlRun, ImageRun, TextRun } from './parseHtml';
import { closingPunctuation } from './wrapText';

export interface HtmlLine {
  h: number;
  w: number;
  y: number;
}

/** A stretch of one line with one look. */
export interface TextPiece {
  run: TextRun;
  text: string;
  style: TextStyle;
  x: number;
  y: number;
  width: number;
  height: number;
}
export interface ImagePiece {
  run: ImageRun;
  x: number;
  y: number;
  width: number;
  height: number;
}
export type Piece = TextPiece | ImagePiece;

export interface BlockLayout {
  lines: HtmlLine[];
  pieces: Piece[];
  width: number;
  height: number;
}

export interface BlockStyle {
  text: TextStyle;
  leading: number;
  /** Least height of a line; 0 leaves it to the text. */
  lineHeight: number;
  /** Infinity: lines break only where the text says so. */
  maxWidth: number;
  /** Width in which lines are aligned; 0 is that of the longest line. */
  alignWidth: number;
  /** Share of the free room before a line. */
  alignShare: number;
}

interface Item {
  run: TextRun | ImageRun;
  text: string;
  style: TextStyle;
  width: number;
  height: number;
}

interface Line {
  items: Item[];
  width: number;
  minHeight: number;
  /** Index of the first item that a break would take along. */
  wordStart: number;
}

/** Lays runs out in lines: Chinese breaks anywhere, a latin word moves as a whole where it can. */
export function layoutHtml(runs: readonly HtmlRun[], block: BlockStyle): BlockLayout {
  return placeLines(breakLines(runs, block), block);
}

function breakLines(runs: readonly HtmlRun[], block: BlockStyle): Line[] {
  const { letterSpacing, italic, fontSize } = block.text;
  const maxWidth = block.maxWidth - (italic ? fontSize / 3 : 0);
  const emptyLine = (minHeight = 0): Line => ({ items: [], width: 0, minHeight, wordStart: 0 });
  let line = emptyLine();
  const lines = [line];
  const startLine = (minHeight?: number): void => void lines.push((line = emptyLine(minHeight)));
  const place = (item: Item): void => {
    line.items.push(item);
    line.width += item.width + letterSpacing;
  };

  const lastRun = runs.at(-1);
  for (const run of runs) {
    if (run.kind === 'break') {
      if (run.blank && !line.items.length) line.minHeight ||= block.lineHeight || lineHeightOf(fontSize);
      startLine(block.lineHeight);
      continue;
    }
    line.wordStart = line.items.length;
    if (run.kind === 'image') {
      if (line.items.length && line.width + run.width + letterSpacing > maxWidth) startLine();
      place({ run, text: '', style: block.text, width: run.width, height: run.height });
      line.wordStart = line.items.length;
      continue;
    }
    const style = { ...block.text, ...run.style };
    const height = lineHeightOf(style.fontSize);
    const characters = splitCharacters(run.text);
    for (const [index, text] of characters.entries()) {
      const width = characterWidth(text, style);
      const inWord = continuesWord(text);
      const isFull = line.width + width + letterSpacing > maxWidth;
      if (isFull && text === ' ') continue; // a blank at the end of a line needs no room
      // The very last character stays on its line: a full stop alone on the next one looks lost.
      const isLast = run === lastRun && index === characters.length - 1;
      const company = companyStart(line, text);
      if (isFull && company > 0 && (inWord || !isLast)) {
        const moved = line.items.splice(company);
        for (const item of moved) line.width -= item.width + letterSpacing;
        startLine();
        moved.forEach(place);
      } else if (isFull && !isLast && line.items.length) startLine();
      place({ run, text, style, width, height });
      if (!inWord) line.wordStart = line.items.length;
    }
  }
  return lines;
}

/** Index of the first item that goes along when `text` begins the next line. */
function companyStart({ items, wordStart }: Line, text: string): number {
  if (continuesWord(text)) return wordStart;
  return closingPunctuation.includes(text) ? Math.min(wordStart, items.length - 1) : items.length;
}

function placeLines(lines: Line[], block: BlockStyle): BlockLayout {
  const { letterSpacing, italic, fontSize } = block.text;
  const widths = lines.map((line) => Math.max(0, line.width - letterSpacing));
  const width = Math.max(...widths) + (italic ? fontSize / 3 : 0);
  const layout: BlockLayout = { lines: [], pieces: [], width, height: 0 };
  let y = 0;
  for (const [index, line] of lines.entries()) {
    const w = widths[index]!;
    const h = Math.max(line.minHeight, block.lineHeight, ...line.items.map((item) => item.height));
    const x = ((block.alignWidth || width) - w) * block.alignShare;
    layout.lines.push({ h, w, y });
    placeItems(line.items, x, y, h, letterSpacing, layout.pieces);
    layout.height = y + h;
    y += h + block.leading;
  }
  return layout;
}

/** Texts share a baseline, pictures stand in the middle of the line. */
function placeItems(
  items: Item[],
  x: number,
  y: number,
  h: number,
  letterSpacing: number,
  pieces: Piece[],
): void {
  const largest = Math.max(0, ...items.filter(({ text }) => text).map(({ style }) => style.fontSize));
  const baseline = y + (h - lineHeightOf(largest)) / 2 + baselineOf(largest);
  for (const { run, text, style, width, height } of items) {
    const last = pieces.at(-1);
    if (run.kind === 'image') {
      pieces.push({ run, x, y: y + (h - height) / 2, width, height });
    } else if (last?.run === run && last.y === baseline - baselineOf(style.fontSize) && 'text' in last) {
      last.text += text;
      last.width = x + width - last.x;
    } else {
      pieces.push({ run, text, style, x, y: baseline - baselineOf(style.fontSize), width, height });
    }
    x += width + letterSpacing;
  }
}
