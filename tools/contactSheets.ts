/*
 * Splits a list of picture files into groups of eight and draws each group on a numbered PNG in
 * `shots`, with the file names above the pictures. That folder has to exist already, as writing a
 * file doesn't create it.
 */
import { writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { textFont } from '../world/art/paint/surface';

const columns = 4;
const rows = 2;
const cell = { width: 400, height: 712, caption: 24 };

/** Several pictures on each sheet, with their names. */
export async function drawSheets(pictures: readonly string[]): Promise<void> {
  const perSheet = columns * rows;
  for (let first = 0; first < pictures.length; first += perSheet) {
    const canvas = createCanvas(columns * cell.width, rows * (cell.height + cell.caption));
    const context = canvas.getContext('2d');
    // A new context fills with black, so the background has to come before white is set for the
    // names.
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.font = `18px ${textFont}`;
    context.fillStyle = 'white';
    for (const [index, picture] of pictures.slice(first, first + perSheet).entries()) {
      const image = await loadImage(picture);
      // The 8 keeps columns apart. Nothing caps the scale at 1, so small pictures grow to fill
      // their cell.
      const scale = Math.min((cell.width - 8) / image.width, cell.height / image.height);
      const x = (index % columns) * cell.width;
      const y = Math.floor(index / columns) * (cell.height + cell.caption);
      context.fillText(basename(picture, '.png'), x, y + cell.caption - 6);
      context.drawImage(image, x, y + cell.caption, image.width * scale, image.height * scale);
    }
    // `first` moves in steps of 8: 0 gives sheet 1, 8 gives sheet 2.
    const path = `shots/sheet-${1 + first / perSheet}.png`;
    writeFileSync(path, canvas.toBuffer('image/png'));
    console.log(path);
  }
}
