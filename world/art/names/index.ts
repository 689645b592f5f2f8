import type { Drawing } from '../paint/index';
import { loginPictures } from './login';
import { type PictureRule, parsePath } from './picturePath';
import { scenes } from './scenes';
import { skinRule } from './skins';

/** Pictures of one name each. */
const single: Record<string, Drawing> = { ...loginPictures, ...scenes };

const rules: readonly PictureRule[] = [({ path }) => single[path], skinRule];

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
