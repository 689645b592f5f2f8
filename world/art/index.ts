import { fontFile, fontPage } from './bitmapFont';
import { clipFile, clipPage } from './figures/clips';
import { figureDrawing } from './figures/figureDrawing';
import { drawingFor } from './names/index';
import { knownPictures } from './names/known';
import type { Drawing } from './paint/index';
import { type Page, packPage } from './sheets';
import { drawn } from './store';

/** Sheets that the client keeps for its whole life. */
const residentSheets = ['common', 'wgt', 'border', 'tips', 'bitmapfont'];

const pages = new Map<string, Page>();

/** The picture at a path such as "item.d/101.png": JPEG for ".jpg", else PNG. */
export function pictureFor(path: string): Promise<Uint8Array> {
  const base = path.replace(/\.\w+$/, '');
  const page = pages.get(base);
  return drawn(
    page?.drawing ?? figureDrawing(base) ?? drawingFor(path),
    path.endsWith('.jpg') ? 'jpeg' : 'png',
  );
}

/**
 * What stands on a page of pictures: a sheet ("sheets/common.st"), an animation (".mc", ".json") or a bitmap
 * font (".fnt"). The page itself is the picture of the same name.
 */
export async function sheetFor(path: string): Promise<object> {
  const base = path.replace(/\.\w+$/, '');
  if (path.endsWith('.st')) return { frames: pageOf(base, sheetPage).frames };
  if (path.endsWith('.fnt')) return fontFile(pageOf(base, fontPage));
  const clip = clipPage(base);
  if (clip) return clipFile(clip);
  // Frames are placed from the foot point.
  const { width: w, height: h } = drawingFor(`${base}.png`);
  const frame = { res: '0', x: -w / 2, y: -h, duration: 1 };
  return { mc: { clip: { frames: [frame] } }, res: { 0: { x: 0, y: 0, w, h } } };
}

/** Draws what every start needs, several pages at once. */
export async function preparePictures(): Promise<void> {
  await Promise.all(residentSheets.map((name) => drawn(pageOf(`sheets/${name}`, sheetPage).drawing, 'png')));
}

function pageOf(base: string, make: (base: string) => Page): Page {
  let page = pages.get(base);
  if (!page) pages.set(base, (page = make(base)));
  return page;
}

/** Pictures marked ".d" are loaded one by one, all others of a folder lie on its sheet. */
function sheetPage(base: string): Page {
  const folder = `${base.slice(base.lastIndexOf('/') + 1)}/`;
  const pictures = new Map<string, Drawing>();
  for (const path of knownPictures()) {
    if (path.startsWith(folder) && !path.endsWith('.d.png')) {
      pictures.set(path.slice(folder.length, -'.png'.length), drawingFor(path));
    }
  }
  return packPage(pictures);
}
