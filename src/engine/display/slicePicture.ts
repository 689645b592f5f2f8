import type { Texture } from 'pixi.js';
import type { PictureMesh } from './PictureMesh';

export interface Borders {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** From where to where on the screen, and in the picture. */
interface Span {
  start: number;
  end: number;
  from: number;
  to: number;
}

/** A picture in nine parts: the corners keep their size, what lies between them stretches or repeats. */
export function slicePicture(
  mesh: PictureMesh,
  picture: Texture,
  { top, right, bottom, left }: Borders,
  repeats: boolean,
  width: number,
  height: number,
): void {
  mesh.takeSheet(picture);
  const size = picture.trim ?? picture.orig;
  // Too small for its corners: they shrink.
  const scale = Math.min(1, width / (left + right || 1), height / (top + bottom || 1));
  const columns = cutLength(size.width, left, right, width, scale, repeats);
  const rows = cutLength(size.height, top, bottom, height, scale, repeats);
  const { x0, y0, x2, y2 } = picture.uvs;
  const acrossOf = (place: number): number => x0 + ((x2 - x0) * place) / size.width;
  const downOf = (place: number): number => y0 + ((y2 - y0) * place) / size.height;
  let count = 0;
  for (const row of rows) {
    for (const column of columns) {
      mesh.setPart(
        count++,
        column.start,
        row.start,
        column.end,
        row.end,
        acrossOf(column.from),
        downOf(row.from),
        acrossOf(column.to),
        downOf(row.to),
      );
    }
  }
  mesh.cut(count);
  mesh.update();
}

function cutLength(
  length: number,
  before: number,
  after: number,
  wanted: number,
  scale: number,
  repeats: boolean,
): Span[] {
  const spans: Span[] = [];
  const first = before * scale;
  const last = wanted - after * scale;
  const middle = length - before - after;
  if (first > 0) spans.push({ start: 0, end: first, from: 0, to: before });
  // A picture that is nothing but corners stretches the line between them.
  if (last > first && (middle > 0 || !repeats)) {
    // At a joint with itself a picture would let its neighbours on the sheet, or its borders, shine through.
    const inset = repeats && middle > 1 ? 0.5 : 0;
    const step = repeats ? middle : last - first;
    for (let start = first; start < last; start += step) {
      const end = Math.min(last, start + step);
      const from = before + (before && start === first ? 0 : inset);
      const to = before + (middle * (end - start)) / step - (after && end === last ? 0 : inset);
      spans.push({ start, end, from, to });
    }
  }
  if (last < wanted) spans.push({ start: last, end: wanted, from: length - after, to: length });
  return spans;
}
