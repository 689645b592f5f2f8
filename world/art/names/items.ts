/*
 * Turns numbered picture files into drawings: the rule splits the name into id and suffix, the
 * folder picks the table and size, and the row's name is matched to a symbol. Skills and buffs
 * without a known symbol get a stock one, while an unknown item id yields undefined and leaves the
 * path to later rules.
 */
import { rowsOf } from '../../tables/build';
import { item } from '../../tables/itemIds';
import { itemRow } from '../../tables/lookup';
import type { TableKey } from '../../tables/rows';
import type { Drawing } from '../paint/index';
import { emblemOf, iconOf } from './emblems';
import type { PictureRule } from './picturePath';
import { qualityMaterials, thingOf } from './things';

/** Pictures that stand for a row of a table: items, skills, states. Their file is named by the row's id. */

const itemSize = 80;
/** The client's number for the picture of bound ingots. */
const boundIngots = 10_002;

const bustGrounds = ['#7a4a2a', '#2f5f78', '#4a6a3a', '#6a3a5a', '#8a6a2a', '#3a4a7a'];

export function itemDrawing(id: number, size: number): Drawing | undefined {
  const row = itemRow(id);
  if (!row) return undefined;
  // A row without a colour counts as 1, and values past the last material are clamped to it.
  const quality = Math.min(row.color ?? 1, qualityMaterials.length - 1);
  const material = qualityMaterials[quality]!;
  const thing = thingOf(row.name ?? '') ?? { symbol: 'swap-bag', material: 'leather' };
  // The signs of the zodiac are cut into medals.
  if (row.name?.endsWith('符') && !thing.material) {
    // Only a thing without its own material gets here, so the quality decides the medal's.
    return emblemOf({ ...thing, material }, size, { rim: 'bronze', margin: 0.2 });
  }
  // What is rare glows.
  const glow = quality >= 5 ? ['#ffb040', '#ff5040', '#ffe080'][quality - 5] : undefined;
  // A material of the thing's own beats the one from its quality.
  return iconOf({ ...thing, material: thing.material ?? material, glow }, size);
}

export const nameIn = (table: TableKey, id: number): string | undefined => {
  const row = rowsOf(table).get(id) ?? {};
  // The in check also covers the empty object that stands for a missing row.
  return 'name' in row && typeof row.name === 'string' ? row.name : undefined;
};

export const itemRule: PictureRule = ({ folder, name }) => {
  // A name such as 1005_t gives 1005 and _t; other shapes leave both unset.
  const [, digits, suffix] = /^(\d+)(_\w+)?$/.exec(name) ?? [];
  if (!digits) return undefined;
  const id = Number(digits);
  switch (folder) {
    case 'item.d':
    case 'itemActive.d':
      return itemDrawing(id === boundIngots ? item.boundIngot : id, suffix === '_t' ? 40 : itemSize);
    case 'dropItem.d':
      return itemDrawing(id, 48);
    case 'skill.d': {
      const thing = thingOf(nameIn('skill', id) ?? '') ?? {
        symbol: 'spell-book',
        material: 'sapphire' as const,
      };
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
 * The ground follows from the id, so a figure keeps its colour: id 8 gives 8 % 6 = 2, the third.
 */
const bustOf = (folder: string, id: number, size: number): Drawing => ({
  painter: 'bust',
  width: size,
  height: size,
  options: { folder, id, color: bustGrounds[id % bustGrounds.length]! },
});
