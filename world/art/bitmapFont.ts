/*
 * Turns a font name into a packed page with one lettering picture for each font character, then
 * reshapes that page into the glyph table of the font file. Names without a row take the usual
 * font.
 */
import { fontCharacters, fonts, usualFont } from './names/fonts';
import { brushFont, surface, textFont } from './paint/basics/surface';
import type { Drawing } from './paint/index';
import { type Page, packPage } from './sheets';

/** The page of a ".fnt" file, from its path without extension. */
export function fontPage(name: string): Page {
  const { height, plain, ...look } = fonts[name] ?? usualFont;
  const size = height * 0.74;
  const context = surface(1, 1).getContext('2d');
  context.font = `${size}px ${plain ? textFont : brushFont}`;
  const glyphs = [...fontCharacters].map((character): [string, Drawing] => {
    // The extra 16 percent of the size leaves room beside the strokes: a height of 50 gives a size
    // of 37 and about 6 pixels more.
    const width = Math.ceil(context.measureText(character).width + size * 0.16);
    return [
      character,
      {
        painter: 'lettering',
        width,
        height,
        options: { text: character, plain, size, tight: true, ...look },
      },
    ];
  });
  return packPage(new Map(glyphs));
}

export function fontFile({ frames }: Page): object {
  const glyphs = Object.entries(frames).map(([character, { w, h, ...place }]) => [
    character,
    { ...place, w, h, offX: 0, offY: 0, sourceW: w, sourceH: h },
  ]);
  return { frames: Object.fromEntries(glyphs) };
}
