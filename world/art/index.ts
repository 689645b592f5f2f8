import { createCanvas } from '@napi-rs/canvas';

/** A page image and the frames on it, as the client's sheet loader reads them. */
export interface Sheet {
  json: { frames: Record<string, { x: number; y: number; w: number; h: number }> };
  page: Uint8Array;
}

/** The picture at a resource path such as "item.d/101.png", as PNG bytes whatever the path's extension. */
export async function pictureFor(path: string): Promise<Uint8Array> {
  const canvas = createCanvas(64, 64);
  const context = canvas.getContext('2d');
  context.fillStyle = path.startsWith('fight.d/map/') ? '#33503a' : '#6b4a2f';
  context.fillRect(0, 0, 64, 64);
  return canvas.encode('png');
}

/** The sheet at a path such as "sheets/common.st". Frames it lacks are asked for as single pictures. */
export async function sheetFor(path: string): Promise<Sheet> {
  return { json: { frames: {} }, page: await pictureFor(path) };
}
