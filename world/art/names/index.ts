import type { Drawing } from '../paint/index';
import { captionRule } from './captions';
import { familyRule } from './families';
import { guess } from './guess';
import { itemRule } from './items';
import { mapRule } from './maps';
import { peopleRule } from './people';
import { type PictureRule, parsePath } from './picturePath';
import { singlePictures } from './single/index';
import { skinRule } from './skins';

const rules: readonly PictureRule[] = [
  ({ path }) => singlePictures[path],
  skinRule,
  mapRule,
  itemRule,
  familyRule,
  peopleRule,
  captionRule,
];

const guessed = new Set<string>();

/** What a rule knows about a path. */
export function namedDrawing(path: string): Drawing | undefined {
  const parts = parsePath(path);
  for (const rule of rules) {
    const drawing = rule(parts);
    if (drawing) return drawing;
  }
  return undefined;
}

/** What a picture shows, told from its path. Names that no rule knows get a decent picture all the same. */
export function drawingFor(path: string): Drawing {
  const named = namedDrawing(path);
  if (named) return named;
  const { drawing, sure } = guess(parsePath(path));
  if (!sure && !guessed.has(path)) {
    guessed.add(path);
    console.log(`Pictures: ${JSON.stringify(path)} is unknown; drawn by guess`);
  }
  return drawing;
}
