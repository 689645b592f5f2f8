/** How one text is drawn; equal values share one texture. */
export interface TextStyle {
  font: string;
  fontSize: number;
  color: string;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  /** Visible width of the outline, in points. */
  stroke: number;
  strokeColor: string;
  letterSpacing: number;
}

/** What a text looks like that nobody has styled; its size is that of `Label`. */
export const plainLook: Omit<TextStyle, 'fontSize'> = {
  font: '',
  color: '#000000',
  bold: false,
  italic: false,
  underline: false,
  stroke: 0,
  strokeColor: '#000000',
  letterSpacing: 0,
};

type FontStyle = Pick<TextStyle, 'font' | 'fontSize' | 'bold' | 'italic'>;

const joinedCharacters = /[\p{M}\p{RI}\p{EMod}]|\u200d/u;
const wordCharacter = /[\p{L}\p{N}\p{M}'’_-]/u;
const wholeCharacter =
  /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Hangul}\uff00-\uffef]/u;

const widthsByFont = new Map<string, Map<string, number>>();
let segmenter: Intl.Segmenter | undefined;
let measuring: CanvasRenderingContext2D | undefined;

export function cssFont({ font, fontSize, bold, italic }: FontStyle): string {
  return `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${fontSize}px ${font}`;
}

/** What a reader sees as one character: an emoji made of several code points stays whole. */
export function splitCharacters(text: string): string[] {
  if (!joinedCharacters.test(text)) return Array.from(text);
  segmenter ??= new Intl.Segmenter('zh', { granularity: 'grapheme' });
  return Array.from(segmenter.segment(text), ({ segment }) => segment);
}

/** Letters and digits of a latin word hold together; a line may break around everything else. */
export function continuesWord(character: string): boolean {
  return wordCharacter.test(character) && !wholeCharacter.test(character);
}

/** Advance of one character without letter spacing. Kerning is off, so a line is as wide as its characters. */
export function characterWidth(character: string, style: FontStyle): number {
  const font = cssFont(style);
  let widths = widthsByFont.get(font);
  if (!widths) widthsByFont.set(font, (widths = new Map()));
  // All Han characters of a font are as wide as one another.
  const key = character >= '\u4e00' && character <= '\u9fff' ? '\u4e00' : character;
  let width = widths.get(key);
  if (width === undefined) {
    // Browsers answer 19.99998 for a character of 20 points, and nine of them would not fit into 180.
    width = Math.round(measuringContext(font).measureText(key).width * 100) / 100;
    widths.set(key, width);
  }
  return width;
}

export function measureLine(text: string, style: TextStyle): number {
  const characters = splitCharacters(text);
  let width = 0;
  for (const character of characters) width += characterWidth(character, style) + style.letterSpacing;
  return characters.length ? width - style.letterSpacing : 0;
}

export function lineHeightOf(fontSize: number): number {
  return Math.round(fontSize * 1.25);
}

/** Distance of the baseline from the top of a line: a Chinese character stands in its middle. */
export function baselineOf(fontSize: number): number {
  return lineHeightOf(fontSize) / 2 + fontSize * 0.38;
}

/** The same distance in a line of the page, where the font's own metrics decide. */
export function pageBaselineOf(style: FontStyle): number {
  const { fontBoundingBoxAscent, fontBoundingBoxDescent } = measuringContext(cssFont(style)).measureText(
    '中',
  );
  return (lineHeightOf(style.fontSize) + fontBoundingBoxAscent - fontBoundingBoxDescent) / 2;
}

function measuringContext(font: string): CanvasRenderingContext2D {
  measuring ??= document.createElement('canvas').getContext('2d')!;
  prepareFont(measuring, font);
  return measuring;
}

export function prepareFont(context: CanvasRenderingContext2D, font: string): void {
  context.font = font;
  context.fontKerning = 'none';
  context.textBaseline = 'alphabetic';
}
