import { skeletonFor } from '../art/figures/skeleton/skeletonFor';
import { pictureFor, sheetFor } from '../art/index';
import { mapFile } from '../maps/mapFile';
import { mapPlan } from '../maps/plan';
import { soundFor } from '../sound/soundFor';
import type { Reply } from './site';

const json = (body: object): Reply => ({ body: JSON.stringify(body), type: 'application/json' });

/** What browsers and platforms ask for by its plain name; all other pictures have a version in theirs. */
export const plainPictures: readonly string[] = [
  'icon.png',
  'login.png',
  ...[1, 2, 3, 4, 5].map((number) => `share/${number}.jpg`),
  'res/assets/shareUrl.jpg',
];

/** One of them. Platforms go by its name, where a browser looks into the file. */
export async function plainPicture(path: string): Promise<Reply> {
  const { createCanvas, loadImage } = await import('@napi-rs/canvas');
  const picture = await loadImage(await pictureFor(path.replace('res/assets/', '')));
  const canvas = createCanvas(picture.width, picture.height);
  canvas.getContext('2d').drawImage(picture, 0, 0);
  return path.endsWith('.jpg')
    ? { body: await canvas.encode('jpeg', 90), type: 'image/jpeg' }
    : { body: await canvas.encode('png'), type: 'image/png' };
}

/** The file at a path under the asset folder, made on demand; null for kinds that the world has none of. */
export async function assetFor(path: string): Promise<Reply | null> {
  const mapId = /^(?:fight|travel|citywar)\.d\/map\/(\d+)\/map\.json$/.exec(path)?.[1];
  if (mapId) {
    const plan = mapPlan(Number(mapId));
    return plan ? json(mapFile(plan)) : null;
  }
  switch (path.slice(path.lastIndexOf('.') + 1)) {
    case 'png':
    case 'jpg':
      return { body: await pictureFor(path), type: 'image/webp' };
    case 'st':
    case 'mc':
    case 'json':
    case 'fnt':
      return json(await sheetFor(path));
    case 'sk': {
      const skeleton = skeletonFor(path);
      return skeleton && { body: skeleton, type: 'application/octet-stream' };
    }
    // The client names them ".mp3"; browsers go by the content.
    case 'mp3':
    case 'ogg':
    case 'wav':
      return { body: soundFor(path), type: 'audio/flac' };
    default:
      return null;
  }
}
