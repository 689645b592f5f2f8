/*
 * Scans markup once and turns it into a flat list of text, picture and break runs for the layout.
 * The text before a tag takes the look of the innermost open element; then a start tag puts an
 * entry on the `open` stack and an end tag cuts the stack back. The helpers change the run list
 * and the stack in place, so the text before a tag has to be added ahead of handling that tag.
 * Values from attributes pass through the read functions, which limit sizes and drop what they do
 * not know.
 */
import type { TextStyle } from './characters';

/** What an element changes in the style of the block around it. */
export type InlineStyle = Partial<
  Pick<TextStyle, 'color' | 'fontSize' | 'bold' | 'italic' | 'underline' | 'stroke' | 'strokeColor'>
>;

/**
 * `style` holds only what the elements set, so the layout can spread it over the style of the
 * block.
 */
export interface TextRun {
  kind: 'text';
  text: string;
  style: InlineStyle;
  href: string | null;
}
export interface ImageRun {
  kind: 'image';
  src: string;
  /** 0: the picture's own size. */
  width: number;
  height: number;
  href: string | null;
}
/** `blank`: a second break in a row leaves an empty line. */
export interface BreakRun {
  kind: 'break';
  blank: boolean;
}
export type HtmlRun = TextRun | ImageRun | BreakRun;

/**
 * `style` and `href` already include those of the parents, so the top entry alone tells how the
 * next text looks.
 */
interface OpenElement {
  tag: string;
  known: boolean;
  style: InlineStyle;
  href: string | null;
}

type Attributes = Map<string, string>;

const maxLength = 100_000;
const maxFontSize = 200;
const maxImageSize = 1024;
const knownTags = new Set(['p', 'span', 'font', 'a', 'br', 'img']);
// Neither expression may look at a character again and again: a text made for that would stop the game.
const token = /<!--(?:(?!<!--)[\s\S])*?-->|<(\/?)([a-z][a-z0-9]*)((?:[^<>"']|"[^"<]*"|'[^'<]*')*)>/gi;
/**
 * The lookbehind lets a match start only where a name starts; otherwise a long name without "="
 * would be tried again from each of its letters.
 */
const attribute = /(?<![a-z-])([a-z-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/gi;
const color = /^(#[0-9a-f]{3,8}|[a-z]+|rgba?\([\d\s.,%]+\))$/i;
const entities = new Map([
  ['lt', '<'],
  ['gt', '>'],
  ['amp', '&'],
  ['quot', '"'],
  ['apos', "'"],
  ['nbsp', '\u00a0'],
]);

/**
 * Turns markup into runs to draw. Tags outside of the list vanish and leave their content; whatever is no
 * proper tag is text. Nothing here reaches the page, so no text can do more than look odd.
 */
export function parseHtml(html: string): HtmlRun[] {
  if (html.length > maxLength) throw new RangeError(`A text of ${html.length} characters`);
  const runs: HtmlRun[] = [];
  // The root entry has an empty tag, which no end tag can match, so the stack is never empty and
  // `open.at(-1)!` holds.
  const open: OpenElement[] = [{ tag: '', known: true, style: {}, href: null }];
  let textStart = 0;
  for (const match of html.matchAll(token)) {
    addText(runs, html.slice(textStart, match.index), open.at(-1)!);
    textStart = match.index + match[0].length;
    const [, closing, name, rest] = match;
    // A comment matches without a name: it vanishes, but still splits the text around it into two
    // runs.
    if (!name) continue;
    const tag = name.toLowerCase();
    if (closing) closeElement(runs, open, tag);
    else openElement(runs, open, tag, rest!);
  }
  addText(runs, html.slice(textStart), open.at(-1)!);
  return runs;
}

function addText(runs: HtmlRun[], source: string, { style, href }: OpenElement): void {
  // Entities are decoded after trimming, so the blank of "一二&nbsp;" survives while a plain one at
  // the end is dropped.
  const text = decodeEntities(source.replace(/[ \t\r\n\f]+/g, ' ').trim()).replaceAll('\u00a0', ' ');
  if (text) runs.push({ kind: 'text', text, style, href });
}

function openElement(runs: HtmlRun[], open: OpenElement[], tag: string, rest: string): void {
  const parent = open.at(-1)!;
  if (!knownTags.has(tag)) {
    // An unknown element is put on the stack too, so that its end tag finds it; one that closes
    // itself has no end tag to wait for.
    if (!rest.endsWith('/')) open.push({ ...parent, tag, known: false });
    return;
  }
  const attributes = readAttributes(rest);
  const href = attributes.get('href') ?? parent.href;
  if (tag === 'br') runs.push({ kind: 'break', blank: true });
  else if (tag === 'img') runs.push(readImage(attributes, href));
  else {
    // Together with the break in closeElement this gives "一<p>二三</p>四" three lines.
    if (tag === 'p') runs.push({ kind: 'break', blank: false });
    // Without attributes the parent's style object is shared, so nobody may change the style of a
    // run in place.
    const style = attributes.size ? { ...parent.style, ...readStyle(attributes) } : parent.style;
    open.push({ tag, known: true, style, href });
    if (rest.endsWith('/')) closeElement(runs, open, tag);
  }
}

/** Closes the element with all that was left open inside; an end without a beginning is skipped. */
function closeElement(runs: HtmlRun[], open: OpenElement[], tag: string): void {
  // The innermost match counts: in "<p><span>一</p>" both elements go and the paragraph adds its
  // break. -1 means no match, 0 the root.
  const index = open.findLastIndex((element) => element.tag === tag);
  if (index <= 0) return;
  for (const element of open.splice(index)) {
    if (element.tag === 'p') runs.push({ kind: 'break', blank: false });
  }
}

function readAttributes(source: string): Attributes {
  const attributes: Attributes = new Map();
  for (const [, name, double, single, bare] of source.matchAll(attribute)) {
    attributes.set(name!.toLowerCase(), decodeEntities(double ?? single ?? bare ?? ''));
  }
  return attributes;
}

function readDeclarations(attributes: Attributes): Attributes {
  const pairs = (attributes.get('style') ?? '').split(';').map((pair) => pair.split(':'));
  // Of a repeated name the last value stands, and a value ends at a second colon.
  return new Map(pairs.map(([key, value]) => [key!.trim().toLowerCase(), (value ?? '').trim()]));
}

/**
 * What is missing or malformed sets no key, so the parent's value shows through when the two are
 * spread. NaN fails both number comparisons.
 */
function readStyle(attributes: Attributes): InlineStyle {
  const declared = readDeclarations(attributes);
  const style: InlineStyle = {};
  const textColor = declared.get('color') ?? attributes.get('color');
  if (textColor && color.test(textColor)) style.color = textColor;
  const fontSize = Number.parseFloat(declared.get('font-size') ?? declared.get('fontsize') ?? '');
  if (fontSize > 0) style.fontSize = Math.min(fontSize, maxFontSize);
  const weight = declared.get('font-weight');
  if (weight) style.bold = weight === 'bold' || Number(weight) >= 600;
  const slant = declared.get('font-style');
  if (slant) style.italic = slant === 'italic';
  const line = declared.get('text-decoration');
  if (line) style.underline = line === 'underline';
  const stroke = Number.parseFloat(declared.get('stroke') ?? '');
  // Unlike a font size, a stroke may be 0, which switches off an inherited one.
  if (stroke >= 0) style.stroke = Math.min(stroke, 10);
  const strokeColor = declared.get('strokecolor') ?? declared.get('stroke-color');
  if (strokeColor && color.test(strokeColor)) style.strokeColor = strokeColor;
  return style;
}

function readImage(attributes: Attributes, href: string | null): ImageRun {
  const declared = readDeclarations(attributes);
  const size = (name: string): number => {
    // The style goes before the attribute: "2000px" becomes 1024, and "-5" or nothing becomes 0.
    const length = Number.parseFloat(declared.get(name) ?? attributes.get(name) ?? '');
    return length > 0 ? Math.min(length, maxImageSize) : 0;
  };
  return {
    kind: 'image',
    src: attributes.get('src') ?? '',
    width: size('width'),
    height: size('height'),
    href,
  };
}

function decodeEntities(text: string): string {
  // One pass only, so "&amp;nbsp;" ends as the visible text "&nbsp;".
  return text.replace(/&(?:#(\d{1,7})|#x([0-9a-f]{1,6})|([a-z]+));/gi, (whole, decimal, hex, name) => {
    if (name) return entities.get(name.toLowerCase()) ?? whole;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    // Control characters stay as written, and so do codes above 0x10ffff, for which fromCodePoint
    // would throw.
    return code > 31 && code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });
}
