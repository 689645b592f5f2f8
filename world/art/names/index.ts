import { clipPage } from '../figures/clips';
import type { Drawing } from '../paint/index';
import { loginPictures } from './login';
import { peopleRule } from './people';
import { type PictureRule, parsePath } from './picturePath';
import { scenes } from './scenes';
import { skinRule } from './skins';
import { tableRule } from './tables';

/** Pictures of one name each. */
const single: Record<string, Drawing> = { ...loginPictures, ...scenes };

/** Pages of figures and effects. */
const clipRule: PictureRule = ({ path }) => {
  const base = path.replace(/\.\w+$/, '');
  const page = clipPage(base);
  return page
    ? { painter: 'clip', width: page.width, height: page.height, options: { path: base } }
    : undefined;
};

const rules: readonly PictureRule[] = [clipRule, ({ path }) => single[path], skinRule, tableRule, peopleRule];

const guessed = new Set<string>();

/** What a picture shows, told from its path. Names that no rule knows get a decent picture all the same. */
export function drawingFor(path: string): Drawing {
  const parts = parsePath(path);
  for (const rule of rules) {
    const drawing = rule(parts);
    if (drawing) return drawing;
  }
  if (!guessed.has(path)) {
    guessed.add(path);
    console.log(`Pictures: ${path} is unknown and was guessed`);
  }
  return { painter: 'inset', width: 64, height: 64 };
}
