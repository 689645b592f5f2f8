import { createCanvas } from '@napi-rs/canvas';

/** The picture at a path such as "item.d/101.png", as PNG bytes whatever the path's extension. */
export async function pictureFor(path: string): Promise<Uint8Array> {
  const canvas = createCanvas(64, 64);
  const context = canvas.getContext('2d');
  // Each name has its own shade, so that neighbours can be told apart; backgrounds are dark.
  const hue = [...path].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 360, 0);
  const light = path.endsWith('.jpg') ? 14 : 32;
  context.fillStyle = `hsl(${hue} 35% ${light}%)`;
  context.fillRect(0, 0, 64, 64);
  context.strokeStyle = `hsl(${hue} 40% ${light + 16}%)`;
  context.lineWidth = 4;
  context.strokeRect(0, 0, 64, 64);
  return canvas.encode('png');
}

/**
 * What stands on a page of pictures: a sheet ("sheets/common.st"), an animation (".mc", ".json") or a bitmap
 * font (".fnt"). The page itself is the picture of the same name. Frames that a sheet lacks are asked for as
 * single pictures.
 */
export async function sheetFor(path: string): Promise<object> {
  const whole = { x: 0, y: 0, w: 64, h: 64 };
  if (path.endsWith('.st')) return { frames: {} };
  if (path.endsWith('.fnt')) {
    const glyph = { ...whole, w: 16, h: 24, offX: 0, offY: 0, sourceW: 16, sourceH: 24 };
    return { frames: Object.fromEntries([...'0123456789+-%.万亿'].map((character) => [character, glyph])) };
  }
  // Frames are placed from the foot point.
  return { mc: { clip: { frames: [{ res: '0', x: -32, y: -64, duration: 1 }] } }, res: { 0: whole } };
}
