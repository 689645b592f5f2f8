/*
 * Lays pictures out row by row in cells of one size, each with its caption above it, and writes
 * the sheet to a PNG. A picture, or the part of it that is asked for, is shrunk to fit its cell
 * and keeps its proportions.
 */
import { writeFileSync } from 'node:fs';
import type { Canvas, Image } from '@napi-rs/canvas';
import { surface, textFont } from '../world/art/paint/basics/surface';

interface Exhibit {
  picture: Canvas | Image;
  caption: string;
  /** What is shown of it, else all. */
  part?: { left: number; top: number; width: number; height: number };
}

const captionHeight = 20;
const gap = 8;

/** Draws pictures side by side on a PNG, to look at them together; small ones keep their size. */
export function drawContactSheet(
  path: string,
  columns: number,
  cell: { width: number; height: number },
  exhibits: readonly Exhibit[],
): void {
  const step = { x: cell.width + gap, y: cell.height + captionHeight + gap };
  const rows = Math.ceil(exhibits.length / columns);
  const sheet = surface(columns * step.x, rows * step.y, (context) => {
    context.fillStyle = '#43302a';
    context.fillRect(0, 0, columns * step.x, rows * step.y);
    context.fillStyle = '#ffffff';
    context.font = `${cell.width > 200 ? 18 : 11}px ${textFont}`;
    for (const [index, { picture, caption, part }] of exhibits.entries()) {
      // Half of the gap lies left of the picture and half right of it, so the outer columns keep a
      // margin too.
      const x = (index % columns) * step.x + gap / 2;
      const y = Math.floor(index / columns) * step.y;
      const { left, top, width, height } = part ?? { left: 0, top: 0, ...sizeOf(picture) };
      // The 1 forbids enlarging. A part of 400 × 200 in a cell of 100 × 100 gets min(1, 0.25, 0.5)
      // = 0.25 and is drawn 100 × 50.
      const scale = Math.min(1, cell.width / width, cell.height / height);
      // The last argument squeezes a long caption into the width of its cell.
      context.fillText(caption, x, y + captionHeight - 4, cell.width);
      context.drawImage(
        picture,
        left,
        top,
        width,
        height,
        x,
        y + captionHeight,
        width * scale,
        height * scale,
      );
    }
  });
  writeFileSync(path, sheet.toBuffer('image/png'));
  console.log(`${path}: ${exhibits.length} pictures`);
}

const sizeOf = ({ width, height }: Canvas | Image) => ({ width, height });
