/*
 * Slices a 30 by 30 picture that repeats, then turns the mesh's texture coordinates back into
 * picture pixels to compare them with the expected pieces.
 */
import { Rectangle, Texture, TextureSource } from 'pixi.js';
import { expect, it } from 'vitest';
import { PictureMesh } from './PictureMesh';
import { slicePicture } from './slicePicture';

/** From where to where in the picture each piece of the upper row shows it, in pixels. */
function piecesAcross(border: number, width: number): number[][] {
  const sheet = { left: 40, size: 100 };
  const source = new TextureSource({ width: sheet.size, height: sheet.size });
  const picture = new Texture({ source, frame: new Rectangle(sheet.left, 0, 30, 30) });
  const mesh = new PictureMesh();
  const borders = { top: 0, bottom: 0, left: border, right: border };
  // Height 30 without upper or lower borders gives one row, so the pieces counted below all lie
  // across.
  slicePicture(mesh, picture, borders, true, width, 30);
  const { uvs } = mesh;
  return Array.from({ length: uvs.length / 8 }, (_, piece) =>
    [uvs[piece * 8]!, uvs[piece * 8 + 2]!].map((share) => +(share * sheet.size - sheet.left).toFixed(2)),
  );
}

// Width 58 is 8 + 3 × 14 + 8: copies of the middle lose half a pixel where they meet each other,
// but none beside a border.
it.each([
  {
    rule: 'without borders',
    border: 0,
    width: 60,
    pieces: [
      [0.5, 29.5],
      [0.5, 29.5],
    ],
  },
  {
    rule: 'between borders',
    border: 8,
    width: 58,
    pieces: [
      [0, 8],
      [8, 21.5],
      [8.5, 21.5],
      [8.5, 22],
      [22, 30],
    ],
  },
])(
  'a picture that repeats $rule shows nothing of its neighbours where it meets itself',
  ({ border, width, pieces }) => {
    expect(piecesAcross(border, width)).toEqual(pieces);
  },
);
