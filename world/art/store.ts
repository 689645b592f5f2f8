import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { drawInThread } from './drawingThreads';
import { citizenNames, monsterNames } from './figures/catalog';
import type { Drawing } from './paint/index';

/**
 * Drawn pictures lie in `cache/art/<version of the painters>/`, each under a hash of what it shows. A change of
 * a table redraws the pictures it touches, a change of a painter redraws all.
 */

const paintFolders = ['paint/', 'figures/'].map((name) => fileURLToPath(new URL(name, import.meta.url)));
const cacheFolder = fileURLToPath(new URL('../../cache/art/', import.meta.url));
const dayMs = 86_400_000;

let folder: string | undefined;
const drawingNow = new Map<string, Promise<Uint8Array>>();

/** The picture as WebP: every browser goes by the content, and a PNG has three times its size. */
export function drawn(drawing: Drawing): Promise<Uint8Array> {
  const name = `${createHash('sha1').update(JSON.stringify(drawing)).digest('hex')}.webp`;
  let result = drawingNow.get(name);
  if (!result) {
    result = readOrDraw(name, drawing).finally(() => drawingNow.delete(name));
    drawingNow.set(name, result);
  }
  return result;
}

async function readOrDraw(name: string, drawing: Drawing): Promise<Uint8Array> {
  const path = join((folder ??= openFolder()), name);
  try {
    return await readFile(path);
  } catch {
    const bytes = await drawInThread(drawing);
    await keep(path, bytes).catch(() => {}); // drawn again next time
    return bytes;
  }
}

/** Another process may be reading: the file appears complete or not at all. */
async function keep(path: string, bytes: Uint8Array): Promise<void> {
  const draft = `${path}.${process.pid}`;
  await writeFile(draft, bytes);
  await rename(draft, path);
}

function openFolder(): string {
  const hash = createHash('sha1');
  for (const paintFolder of paintFolders) {
    for (const file of readdirSync(paintFolder, { recursive: true, encoding: 'utf8' }).sort()) {
      if (file.endsWith('.ts') && !file.endsWith('.test.ts'))
        hash.update(readFileSync(join(paintFolder, file)));
    }
  }
  // Which figure an id shows stands in the tables and not in the drawing.
  hash.update(JSON.stringify([...monsterNames, ...citizenNames]));
  const version = hash.digest('hex').slice(0, 12);
  const path = join(cacheFolder, version);
  mkdirSync(path, { recursive: true });
  forgetOthers(version);
  return path;
}

/** A release fills a version with some 200 MB. Whoever goes back and forth between two finds both. */
function forgetOthers(version: string): void {
  const others = readdirSync(cacheFolder)
    .filter((other) => other !== version)
    .map((other) => join(cacheFolder, other))
    .map((path) => ({ path, usedAt: statSync(path).mtimeMs }))
    .sort((one, other) => other.usedAt - one.usedAt);
  for (const [place, { path, usedAt }] of others.entries())
    if (place > 0 || Date.now() - usedAt > dayMs) rmSync(path, { recursive: true, force: true });
}
