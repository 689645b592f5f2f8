/**
 * Fills a countdown pattern with numbers and then cuts out what its marks ask for. `fillPattern`
 * gives the whole text with the position and value of every number; the three cut functions look
 * for their mark in that text and answer ranges of it, and `formatTick` drops the characters
 * inside them. All ranges refer to the uncut text, so they may overlap and come in any order.
 */
const unitSeconds: Record<string, number> = { D: 86_400, H: 3600, M: 60, S: 1 };

interface Token {
  start: number;
  value: number;
}

/**
 * Writes a countdown. Three marks in the pattern shorten it: "#" drops the units before the first above 0,
 * "&" the zeros at the end, "@" every zero; each with the text that follows the unit.
 */
export function formatTick(durationSeconds: number, pattern = 'HH:MM:ss'): string {
  const { text, tokens } = fillPattern(Math.max(0, durationSeconds), pattern);
  const cuts = [...cutLeading(text, tokens), ...cutTrailing(text, tokens), ...cutZeros(text, tokens)];
  if (!cuts.length) return text;
  return [...text].filter((_, index) => !cuts.some(([from, to]) => index >= from && index < to)).join('');
}

function fillPattern(durationSeconds: number, pattern: string): { text: string; tokens: Token[] } {
  const tokens: Token[] = [];
  let rest = durationSeconds;
  let text = '';
  let end = 0;
  for (const { 0: token, index } of pattern.matchAll(/HH|hh|MM|ss|[DHhMSs]/g)) {
    const unit = unitSeconds[token[0]!.toUpperCase()]!;
    const value = Math.floor(rest / unit);
    // Each unit leaves its remainder to the next, so a pattern has to name them from large to
    // small: 90,000 s give D 1, and the 3600 s left give HH 01.
    rest %= unit;
    text += pattern.slice(end, index);
    tokens.push({ start: text.length, value });
    text += String(value).padStart(token.length, '0');
    end = index + token.length;
  }
  return { text: text + pattern.slice(end), tokens };
}

type Cut = [from: number, to: number];

function cutLeading(text: string, tokens: Token[]): Cut[] {
  const mark = text.indexOf('#');
  if (mark < 0) return [];
  const first = tokens.find(({ value }) => value > 0);
  // Without a value above 0 just the mark goes, and "#HH时MM分" at 0 s stays 00时00分.
  return [[mark, Math.max(mark + 1, first?.start ?? 0)]];
}

function cutTrailing(text: string, tokens: Token[]): Cut[] {
  const mark = text.indexOf('&');
  if (mark < 0) return [];
  // If all values are 0, `findLastIndex` gives -1 and the cut begins at the first number; if the
  // last value is above 0, there is no such token and just the mark goes.
  const firstZero = tokens[tokens.findLastIndex(({ value }) => value > 0) + 1];
  return [[Math.min(mark, firstZero?.start ?? mark), mark + 1]];
}

function cutZeros(text: string, tokens: Token[]): Cut[] {
  const mark = text.indexOf('@');
  if (mark < 0) return [];
  // A zero in last place takes its text along up to a mark behind it, or to the end of the text
  // when the mark stands earlier.
  const end = mark > (tokens.at(-1)?.start ?? 0) ? mark : text.length;
  const zeros = tokens.flatMap(({ start, value }, index): Cut[] =>
    value > 0 ? [] : [[start, tokens[index + 1]?.start ?? end]],
  );
  return [[mark, mark + 1], ...zeros];
}
