// Draws pictures side by side on PNG sheets, to look at them together:
//   npx tsx tools/contactSheet.ts common wgt      all known pictures of these folders
//   npx tsx tools/contactSheet.ts items skills    all rows of a table
//   npx tsx tools/contactSheet.ts home/btn_a.png  single pictures
import { mkdirSync, writeFileSync } from 'node:fs';
import { citizenNames, monsterNames } from '../world/art/figures/catalog';
import { clipPage } from '../world/art/figures/clips';
import { figureDrawing } from '../world/art/figures/figureDrawing';
import { drawingFor } from '../world/art/names/index';
import { knownPictures } from '../world/art/names/known';
import { paint } from '../world/art/paint/index';
import { surface, textFont } from '../world/art/paint/surface';
import { idsOf } from '../world/tables/build';

const columns = 10;
const cell = { width: 144, height: 132 };
const picture = { width: 136, height: 110 };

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
  const rows = Math.ceil(paths.length / columns);
  const sheet = surface(columns * cell.width, rows * cell.height, (context) => {
    context.fillStyle = '#43302a';
    context.fillRect(0, 0, columns * cell.width, rows * cell.height);
    context.font = `11px ${textFont}`;
    paths.forEach((path, i) => {
      const x = (i % columns) * cell.width + 4;
      const y = Math.floor(i / columns) * cell.height + 4;
      const base = path.replace(/\.\w+$/, '');
      const drawn = paint(figureDrawing(base) ?? drawingFor(path));
      // Of what moves, the first frame will do.
      const { left, top, width, height } = clipPage(base)?.frames[0] ?? {
        left: 0,
        top: 0,
        width: drawn.width,
        height: drawn.height,
      };
      const scale = Math.min(1, picture.width / width, picture.height / height);
      context.drawImage(drawn, left, top, width, height, x, y, width * scale, height * scale);
      context.fillStyle = '#ffffff';
      const label = `${path.slice(path.lastIndexOf('/') + 1)} ${drawn.width}×${drawn.height}`;
      context.fillText(label, x, y + cell.height - 10, picture.width);
    });
  });
  const file = `shots/art-${name.replaceAll(/\W+/g, '_')}.png`;
  writeFileSync(file, sheet.toBuffer('image/png'));
  console.log(`${file}: ${paths.length} pictures`);
}

function foldersOf(paths: Iterable<string>): string[] {
  return [...new Set([...paths].map((path) => path.slice(0, path.lastIndexOf('/'))))];
}

function picturesIn(folder: string): string[] {
  return [...knownPictures()].filter((path) => path.slice(0, path.lastIndexOf('/')) === folder);
}
