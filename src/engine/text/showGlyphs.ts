/*
 * Places the glyphs of a text side by side in a row of pictures.
 */
import type { PictureMesh } from '../display/PictureMesh';
import type { BitmapFont } from '../resources/BitmapFont';

/** Draws a line of bitmap characters. */
export function showGlyphs(row: PictureMesh, text: string, font: BitmapFont): void {
  let x = 0;
  let count = 0;
  for (const character of text) {
    const glyph = font.getCharTexture(character);
    if (glyph) row.place(count++, glyph, x);
    // A character without a glyph adds its width but takes no slot.
    x += font.getCharWidth(character);
  }
  row.cut(count);
  row.update();
}
