import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { singlePictures } from './single/index';
import { skinNames } from './skins';

const root = fileURLToPath(new URL('../../../', import.meta.url));
const picturePath = /["'`]([A-Za-z][\w.]*\/(?:\w+\/)*[\w.$]+\.(?:png|jpg))["'`]/g;

let known: Set<string> | undefined;

/** All pictures that are named somewhere: by the tables here, in layouts and in the client's code. */
export function knownPictures(): ReadonlySet<string> {
  if (known) return known;
  known = new Set([...skinNames(), ...Object.keys(singlePictures)]);
  const sources = readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts') && !file.includes('generated'))
    .map((file) => join(root, 'src', file));
  // Layouts form some names when they are built.
  const layouts = ['login', 'game'].map((kind) => join(root, `build/res/${kind}_views.json`));
  for (const file of [...sources, ...layouts]) {
    for (const [, path] of read(file).matchAll(picturePath)) known.add(path!);
  }
  return known;
}

function read(file: string): string {
  try {
    return readFileSync(file, 'utf8');
  } catch {
    return '';
  }
}
