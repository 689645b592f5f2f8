import { pictureFor, sheetFor } from '../art/index';
import type { Reply } from './site';

const json = (value: unknown): Reply => ({ body: JSON.stringify(value), type: 'application/json' });
const png = (body: Uint8Array): Reply => ({ body, type: 'image/png' });

/** The file at a path under the asset folder, drawn on demand; null for kinds that the world has none of. */
export async function assetFor(path: string): Promise<Reply | null> {
  const extension = path.slice(path.lastIndexOf('.') + 1);
  const sheet = /^sheets\/\w+\.(st|png)$/.test(path);
  if (sheet) {
    const { json: frames, page } = await sheetFor(path.replace(/png$/, 'st'));
    return extension === 'st' ? json(frames) : png(page);
  }
  if (/^(png|jpg|jpeg)$/.test(extension)) return png(await pictureFor(path));
  return null;
}
