// Draws pictures of the world side by side, to look at them together:
//   npx tsx tools/artSheets.ts common wgt      all known pictures of these folders
//   npx tsx tools/artSheets.ts items skills    all rows of a table
//   npx tsx tools/artSheets.ts home/btn_a.png  single pictures
import { mkdirSync } from 'node:fs';
import { citizenNames, monsterNames } from '../world/art/figures/catalog';
import { clipPage } from '../world/art/figures/clips/clips';
import { figureDrawing } from '../world/art/figures/figureDrawing';
import { drawingFor } from '../world/art/names/index';
import { knownPictures } from '../world/art/names/known';
import { paint } from '../world/art/paint/index';
import { idsOf } from '../world/tables/build';
import { drawContactSheet } from './contactSheet';

const columns = 10;
const cell = { width: 136, height: 110 };

const tables: Record<string, () => string[]> = {
  items: () => idsOf('items').map((id) => `item.d/${id}.png`),
  skills: () => idsOf('skill').map((id) => `skill.d/${id}.png`),
  buffs: () => idsOf('buffs').map((id) => `buff/${id}.d.png`),
  monsters: () => [...monsterNames.keys()].map((id) => `fight.d/monster/${id}/3_stand.png`),
  faces: () => [
    ...[...citizenNames.keys()].map((id) => `npcIcon.d/${id}.png`),
    ...[...monsterNames.keys()].map((id) => `partnerCard.d/card/${id}_t.png`),
  ],
  heads: () =>
    ['male', 'female'].flatMap((sex) => Array.from({ length: 12 }, (_, i) => `role.d/${sex}/${i}.jpg`)),
};

const wanted = process.argv.slice(2);
mkdirSync('shots', { recursive: true });
for (const name of wanted.length > 0 ? wanted : foldersOf(knownPictures())) {
  const paths = tables[name]?.() ?? (name.includes('.png') ? [name] : picturesIn(name));
  const exhibits = paths.map((path) => {
    const base = path.replace(/\.\w+$/, '');
    const picture = paint(figureDrawing(base) ?? drawingFor(path));
    const caption = `${path.slice(path.lastIndexOf('/') + 1)} ${picture.width}×${picture.height}`;
    // Of what moves, the first frame will do.
    return { picture, caption, part: clipPage(base)?.frames[0] };
  });
  drawContactSheet(`shots/art-${name.replaceAll(/\W+/g, '_')}.png`, columns, cell, exhibits);
}

function foldersOf(paths: Iterable<string>): string[] {
  return [...new Set([...paths].map((path) => path.slice(0, path.lastIndexOf('/'))))];
}

function picturesIn(folder: string): string[] {
  return [...knownPictures()].filter((path) => path.slice(0, path.lastIndexOf('/')) === folder);
}
