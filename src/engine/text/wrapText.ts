import { characterWidth, continuesWord, measureLine, splitCharacters, type TextStyle } from './characters';

/** Never begins a line. */
export const closingPunctuation = '，。、；：！？）》」』】”’…,.;:!?)]%';

/** Breaks a text into lines of at most `maxWidth`: Chinese anywhere, latin words whole where they fit. */
export function wrapText(text: string, style: TextStyle, maxWidth: number): string[] {
  return splitLines(text).flatMap((paragraph) => wrapParagraph(paragraph, style, maxWidth));
}

export function splitLines(text: string): string[] {
  return text.split(/\r\n|\r|\n/);
}

/** The lines that fit into `rows`, each cut to the width; `tail` ends what is not complete. */
export function cutText(
  lines: string[],
  style: TextStyle,
  maxWidth: number,
  rows: number,
  tail: string,
): string[] {
  const shown = lines.slice(0, Math.max(1, rows));
  return shown.map((line, row) => {
    const hasMore = row === shown.length - 1 && lines.length > shown.length;
    return cutLine(line, style, maxWidth, tail, hasMore);
  });
}

function cutLine(line: string, style: TextStyle, maxWidth: number, tail: string, hasMore: boolean): string {
  if (!hasMore && measureLine(line, style) <= maxWidth) return line;
  const characters = splitCharacters(line.trimEnd());
  while (characters.length && measureLine(characters.join('') + tail, style) > maxWidth) characters.pop();
  return characters.join('') + tail;
}

function wrapParagraph(paragraph: string, style: TextStyle, maxWidth: number): string[] {
  const lines: string[] = [];
  let line: string[] = [];
  let width = 0;
  const advance = (character: string) => characterWidth(character, style) + style.letterSpacing;
  for (const character of splitCharacters(paragraph)) {
    const next = advance(character);
    if (line.length && width + next - style.letterSpacing > maxWidth) {
      if (character === ' ') continue;
      const rest = line.splice(breakIndex(line, character));
      lines.push(line.join('').trimEnd());
      line = rest;
      width = rest.reduce((sum, moved) => sum + advance(moved), 0);
    }
    line.push(character);
    width += next;
  }
  lines.push(line.join(''));
  return lines;
}

/** Where to end a full line so that `next` starts the following one in good company. */
function breakIndex(line: string[], next: string): number {
  let index = line.length;
  if (continuesWord(next)) {
    while (index > 0 && continuesWord(line[index - 1]!)) index--;
  } else if (closingPunctuation.includes(next) && line.length > 1) {
    index--;
  }
  return index > 0 ? index : line.length;
}
