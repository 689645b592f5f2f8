/*
 * Draws the pictures whose file name is a row id. tableRule splits the name into id and suffix,
 * and the folder decides which table is read, how large the picture is and whether it becomes an
 * icon, an emblem or a bust. For items, skills and buffs the row's name goes through thingOf,
 * which yields a symbol and perhaps a material; iconOf and emblemOf wrap that as a drawing. An
 * unknown item gives nothing, while skills and buffs fall back to a stock symbol.
 */
import { rowsOf } from '../../tables/build';
import { itemRow } from '../../tables/lookup';
import type { TableKey } from '../../tables/rows';
import type { EmblemOptions } from '../paint/icons';
import type { Drawing } from '../paint/index';
import type { MaterialName } from '../paint/materials';
import type { PictureRule } from './picturePath';
import { qualityMaterials, type Thing, thingOf } from './things';

/** Pictures that stand for a row of a table: items, skills, states. Their file is named by the row's id. */

const itemSize = 80;

const grounds: Partial<Record<MaterialName, string>> = {
  gold: '#9a3420',
  topaz: '#7c2a52',
  silver: '#2f4f92',
  iron: '#a8662a',
  bronze: '#2d6a72',
  jade: '#8a6a24',
  emerald: '#7a4a1c',
  fire: '#5c1420',
  cinnabar: '#2a5a6a',
  ruby: '#3a2a6a',
  ice: '#1f4a8a',
  sapphire: '#b07a2a',
  amethyst: '#2c6a6a',
  paper: '#3a6a9a',
  pearl: '#5a4a9a',
  pink: '#2a6a6a',
  wood: '#4a7a3a',
  leather: '#2a6a62',
  leaf: '#8a5a2a',
  bone: '#6a1f24',
  silk: '#2a5a7a',
  shadow: '#a06a9a',
};

const bustGrounds = ['#7a4a2a', '#2f5f78', '#4a6a3a', '#6a3a5a', '#8a6a2a', '#3a4a7a'];

/** A colour behind the thing on which it stands out. */
export const groundFor = (material: MaterialName): string => grounds[material] ?? '#6a3a2a';

export const iconOf = ({ material = 'gold', ...thing }: Thing, size: number): Drawing => ({
  painter: 'icon',
  width: size,
  height: size,
  options: { ...thing, material },
});

/**
 * The options are spread last, so a caller can replace even the ground colour chosen from the
 * material.
 */
export function emblemOf(
  { material = 'gold', ...thing }: Thing,
  size: number,
  options: Partial<EmblemOptions> = {},
): Drawing {
  return {
    painter: 'emblem',
    width: size,
    height: size,
    options: { ...thing, material, color: groundFor(material), ...options },
  };
}

export function itemDrawing(id: number, size: number): Drawing | undefined {
  const row = itemRow(id);
  if (!row) return undefined;
  // A row without a colour counts as 1, and a colour past the end of the list is held at its last
  // material.
  const quality = Math.min(row.color ?? 1, qualityMaterials.length - 1);
  const material = qualityMaterials[quality]!;
  const thing = thingOf(row.name ?? '') ?? { symbol: 'swap-bag', material: 'leather' };
  // The signs of the zodiac are cut into medals.
  if (row.name?.endsWith('符') && !thing.material) {
    // Here the quality supplies the metal. The bag used for unknown names brings its own leather
    // and so never becomes a medal.
    return emblemOf({ ...thing, material }, size, { rim: 'bronze', margin: 0.2 });
  }
  // What is rare glows.
  const glow = quality >= 5 ? ['#ffb040', '#ff5040', '#ffe080'][quality - 5] : undefined;
  // The thing's own material wins over that of the quality. Quality 6 glows '#ff5040', the second
  // colour; below 5 and above 7 there is no glow.
  return iconOf({ ...thing, material: thing.material ?? material, glow }, size);
}

export const nameIn = (table: TableKey, id: number): string | undefined => {
  // The empty object lets a missing row fail the check below just as a row without a name does.
  const row = rowsOf(table).get(id) ?? {};
  return 'name' in row && typeof row.name === 'string' ? row.name : undefined;
};

export const tableRule: PictureRule = ({ folder, name }) => {
  // '123_t' gives '123' and '_t'. Names of another form leave digits undefined, and the rule
  // passes.
  const [, digits, suffix] = /^(\d+)(_\w+)?$/.exec(name) ?? [];
  if (!digits) return undefined;
  const id = Number(digits);
  switch (folder) {
    case 'item.d':
      // Id 10002 shares the picture of row 22. Only the suffix '_t' asks for the small size.
      return itemDrawing(id === 10002 ? 22 : id, suffix === '_t' ? 40 : itemSize);
    case 'dropItem.d':
      return itemDrawing(id, 48);
    case 'skill.d': {
      const thing = thingOf(nameIn('skill', id) ?? '') ?? {
        symbol: 'spell-book',
        material: 'sapphire' as const,
      };
      // Any suffix at all selects the larger emblem with the gold rim.
      return suffix
        ? emblemOf(thing, 88, { rim: 'gold' })
        : emblemOf(thing, 80, { shape: 'square', rim: 'bronze', margin: 0.12 });
    }
    case 'buff': {
      const thing = thingOf(nameIn('buffs', id) ?? '') ?? { symbol: 'aura', material: 'topaz' as const };
      return emblemOf(thing, 40, { shape: 'square', rim: 'bronze', margin: 0.12 });
    }
    // Monsters and partners share their cards.
    case 'partnerCard.d/card':
      return bustOf('monster', id, suffix ? 96 : 160);
    case 'npcIcon.d':
      return bustOf('npc', id, 160);
    default:
      return undefined;
  }
};

/**
 * The ground colour depends on the id alone, so it stays the same from run to run: id 8 takes 8 %
 * 6 = 2, '#4a6a3a'.
 */
const bustOf = (folder: string, id: number, size: number): Drawing => ({
  painter: 'bust',
  width: size,
  height: size,
  options: { folder, id, color: bustGrounds[id % bustGrounds.length]! },
});
