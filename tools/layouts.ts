/*
 * Gathers the views that layout modules export by default, sorts them into groups by the folder
 * they lie in, and writes them as JSON. Reading runs the modules themselves, one after another,
 * and any name used twice stops it before anything is written.
 */
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { SkinMap } from '../src/base/SkinRecord';
import { readIfThere } from './readIfThere';

export interface Layouts {
  login: SkinMap;
  game: SkinMap;
  /** Galleries, which players can't open. */
  developer: SkinMap;
}

/** All `*.layout.ts` files. */
export async function readLayouts(sources = 'src'): Promise<Layouts> {
  const layouts: Layouts = { login: {}, game: {}, developer: {} };
  const origins = new Map<string, string>();
  // Slashes are made uniform for the folder tests below. Sorting keeps the order of keys in the
  // JSON the same from run to run, whatever order the folder is listed in.
  const files = (readdirSync(sources, { recursive: true }) as string[])
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => file.endsWith('.layout.ts'))
    .sort();
  for (const file of files) {
    const module = (await import(pathToFileURL(resolve(sources, file)).href)) as { default: SkinMap };
    const views =
      layouts[file.startsWith('core/login/') ? 'login' : file.startsWith('dev/') ? 'developer' : 'game'];
    for (const [name, skin] of Object.entries(module.default)) {
      // Names are unique across all groups, not just within one, so merging groups later can't
      // overwrite a view.
      if (origins.has(name)) throw new Error(`${name} is laid out in ${origins.get(name)} and in ${file}`);
      views[name] = skin;
      origins.set(name, file);
    }
  }
  return layouts;
}

/** Writes the two files that the client reads its views from. */
export async function buildLayouts(outFolder: string): Promise<Layouts> {
  const layouts = await readLayouts();
  mkdirSync(outFolder, { recursive: true });
  // Developer views travel in the game's file, though the returned layouts still keep them apart.
  const files = {
    'login_views.json': layouts.login,
    'game_views.json': { ...layouts.game, ...layouts.developer },
  };
  for (const [name, views] of Object.entries(files)) {
    const path = join(outFolder, name);
    const text = JSON.stringify(views);
    // Other processes may be reading: a file is only written when it changes.
    if (readIfThere(path) !== text) writeFileSync(path, text);
  }
  return layouts;
}
