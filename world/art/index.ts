import { fontFile, fontPage } from './bitmapFont';
import { clipFile, clipPage } from './figures/clips/clips';
import { figureDrawing } from './figures/figureDrawing';
import { fonts } from './names/fonts';
import { drawingFor } from './names/index';
import { knownPictures } from './names/known';
import type { Drawing } from './paint/index';
import { type Page, packPage } from './sheets';
import { drawn } from './store';

/** Sheets that every player sees first. */
const firstSheets = ['login', 'common', 'wgt', 'border', 'tips', 'bitmapfont', 'home'];
/** Pictures that come alone, too. */
const firstPictures = [
  'login/img_beijing.jpg',
  'login/img_juese.jpg',
  'role.d/male/0.jpg',
  'role.d/female/0.jpg',
];

const centred = /^(ani\.d\/(book|qiri)|itemActive\.d)\//;

const pages = new Map<string, Page>();

/** The picture at a path such as "item.d/101.png". */
export function pictureFor(path: string): Promise<Uint8Array> {
  const base = path.replace(/\.\w+$/, '');
  return drawn(pageAt(base)?.drawing ?? figureDrawing(base) ?? drawingFor(path));
}

/**
 * What stands on a page of pictures: a sheet ("sheets/common.st"), an animation (".mc", ".json") or a bitmap
 * font (".fnt"). The page itself is the picture of the same name.
 */
export async function sheetFor(path: string): Promise<object> {
  const base = path.replace(/\.\w+$/, '');
  const page = pageAt(base);
  if (page) return path.endsWith('.fnt') ? fontFile(page) : { frames: page.frames };
  const clip = clipPage(base);
  if (clip) return clipFile(clip);
  // Frames are placed from the foot point, those of emblems from the middle.
  const { width: w, height: h } = drawingFor(`${base}.png`);
  const frame = { res: '0', x: -w / 2, y: centred.test(base) ? -h / 2 : -h, duration: 1 };
  return { mc: { clip: { frames: [frame] } }, res: { 0: { x: 0, y: 0, w, h } } };
}

/** Draws what every start needs, several pages at once. */
export async function preparePictures(): Promise<void> {
  const first = [...firstSheets.map((name) => `sheets/${name}.png`), ...firstPictures];
  await Promise.all(first.map(pictureFor));
}

/** The page of a sheet or a font, if there is one of that name. */
function pageAt(base: string): Page | undefined {
  let page = pages.get(base);
  if (page) return page;
  if (base.startsWith('sheets/')) page = sheetPage(base);
  else if (base in fonts) page = fontPage(base);
  if (page) pages.set(base, page);
  return page;
}

/** Pictures marked ".d" are loaded one by one, all others of a folder lie on its sheet. */
function sheetPage(base: string): Page {
  const folder = `${base.slice(base.lastIndexOf('/') + 1)}/`;
  const pictures = new Map<string, Drawing>();
  for (const path of knownPictures()) {
    if (path.startsWith(folder) && path.endsWith('.png') && !path.endsWith('.d.png')) {
      pictures.set(path.slice(folder.length, -'.png'.length), drawingFor(path));
    }
  }
  return packPage(pictures);
}
