/*
 * Turns numeric ids into figures for the person plan, both for roles and for the gear they carry.
 * The last two digits of an id choose a row from a colour table and wrap round when the table is
 * shorter, so an unknown id still gets a look. Table rows are laid over a common body, and gear
 * uses the man's body, whoever carries it.
 */
import type { Figure } from '../plans/Figure';
import type { PersonLook } from '../plans/person';
import type { WeaponKind } from '../plans/weapons';

/** Clothes from plain to splendid; ids end in the row's number. */
const outfits: readonly Omit<PersonLook, 'skin'>[] = [
  { cloth: '#2f5f8f', lining: '#f1ead8', armour: '#b9c6d3', cape: '#a92f2c', trousers: '#e9e2d0' },
  { cloth: '#7d5a3c', lining: '#e6d6b0', trousers: '#5b4a3c' },
  { cloth: '#3f7a58', lining: '#eef0d8', armour: '#8fa896', trousers: '#4a5c48' },
  { cloth: '#a8632c', lining: '#fff0cf', armour: '#c79a5c', cape: '#5c2f1f' },
  { cloth: '#6a6f7a', lining: '#dfe4ea', armour: '#9aa3b0', cape: '#2f3f5c' },
  { cloth: '#4a86b8', lining: '#f0f8ff', armour: '#cfe4f2', cape: '#e4eef6', trim: '#a8d8f0' },
  { cloth: '#3f6fb0', lining: '#d8f0ff', armour: '#7fb8e0', cape: '#24427a', trim: '#d0f4ff' },
  { cloth: '#4a3a5c', lining: '#c8b8e0', armour: '#7d6a9c', cape: '#2c1f3c', trim: '#c09af0' },
  { cloth: '#7a1f2c', lining: '#ffd8b0', armour: '#a83a3c', cape: '#3c1420', trim: '#ff9a5c' },
  { cloth: '#2c3a7a', lining: '#e4e8ff', armour: '#8f9cf0', cape: '#f0e4b8', trim: '#ffe48a' },
  { cloth: '#b03a2c', lining: '#fff4d0', armour: '#e8b84a', cape: '#8a1f24', trim: '#fff0a8' },
];
const dresses: readonly Omit<PersonLook, 'skin'>[] = [
  { cloth: '#e4e0f0', lining: '#d9587a', boots: '#b84a62' },
  { cloth: '#c98a6a', lining: '#fff0dc' },
  { cloth: '#7fb890', lining: '#f6fbe8' },
  { cloth: '#e0a04a', lining: '#fff4dc', cape: '#b8562c' },
  { cloth: '#9aa6bc', lining: '#f4f8fc', armour: '#c4cede' },
  { cloth: '#8fc4e4', lining: '#ffffff', trim: '#d0f0ff', cape: '#e8f6ff' },
  { cloth: '#5f8fd8', lining: '#e4f4ff', trim: '#c0ecff', armour: '#a8d4f0' },
  { cloth: '#8f6ac0', lining: '#f0e4ff', trim: '#dcb8ff', cape: '#4a2f7a' },
  { cloth: '#c42f4a', lining: '#ffe0d0', trim: '#ffb07a', cape: '#7a1a30' },
  { cloth: '#4a5cc0', lining: '#f0f2ff', trim: '#ffe48a', cape: '#f4ecc8' },
  { cloth: '#e0604a', lining: '#fff8dc', trim: '#ffe07a', armour: '#f0c860' },
];

const man = { height: 1.2, skin: '#f2c9a4', hair: '#2e211f', hairStyle: 'topknot', skirt: 0.55 } as const;
const woman = {
  height: 1.2,
  slim: 0.86,
  headSize: 1.1,
  skin: '#f9dcc2',
  hair: '#33231f',
  hairStyle: 'buns',
  skirt: 0.78,
  trousers: '#f1e6e6',
  boots: '#8a5a6a',
} as const;

/** Ids from 1000 on are men, from 2000 on women. */
export function roleFigure(id: number): Figure {
  // Tests the thousands digit alone, so 12003 counts as a woman just as 2003 does, and any digit
  // other than 2 gives a man.
  const isWoman = Math.floor(id / 1000) % 10 === 2;
  const row = id % 100;
  // With 11 rows, 2013 gives 13 % 11 = 2, the third dress. The row is spread last, so its values
  // replace those of the body: the first dress brings its own boots, while the others keep the
  // woman's.
  const look = isWoman
    ? { ...woman, ...dresses[row % dresses.length]! }
    : { ...man, ...outfits[row % outfits.length]! };
  return { plan: 'person', look };
}

const weaponRows: readonly [kind: WeaponKind, blade: string, trim: string][] = [
  ['sword', '#dfe8f2', '#e2b04a'],
  ['sword', '#c8ccd0', '#a8763c'],
  ['sabre', '#d4e4d0', '#8fa85c'],
  ['sword', '#f4d8a8', '#c4762c'],
  ['sabre', '#cfd8e4', '#5c6f8f'],
  ['sword', '#c8f0ff', '#7fc0e4'],
  ['sabre', '#a8dcff', '#4a8fd0'],
  ['sword', '#d8b8ff', '#8f5cd0'],
  ['sabre', '#ffb0a0', '#c4383c'],
  ['sword', '#c8d0ff', '#ffe07a'],
  ['sword', '#fff0b8', '#ff8a3c'],
];

/** Looks of the treasures that a role carries, from the first to the last. */
const shieldColors = ['#8a5a34', '#56616e', '#b8432a', '#6f4cb0', '#2f7f9a'];
const wheelColors = ['#8fd0a8', '#e4ecf8', '#f4a848', '#8fc8ff', '#c89cff'];
/**
 * Counts from 1, unlike the weapon rows. With five colours id 1 gives (1 + 4) % 5 = 0, the first,
 * and id 6 wraps to it again. Adding the length before taking 1 off keeps id 0 from giving -1; it
 * gets the last colour.
 */
const lookOf = (colors: readonly string[], id: number): string =>
  colors[((id % 100) + colors.length - 1) % colors.length]!;

/** What a role holds or wears over its body, in the same poses. */
export function gearFigure(folder: 'weapon' | 'wings' | 'shield', id: number): Figure {
  // Weapons count from 0: row 0 serves ids ending in 00 or 11. The row is read for every folder,
  // so wings take their trim from it too, while shields replace that trim with a fixed gold.
  const [weapon, color, trim] = weaponRows[(id % 100) % weaponRows.length]!;
  const base = { ...man, cloth: '#ffffff', trim };
  if (folder === 'wings') return { plan: 'person', look: { ...base, wheel: lookOf(wheelColors, id) } };
  if (folder === 'shield')
    return {
      plan: 'person',
      look: { ...base, trim: '#e2b04a', offhand: 'shield', weaponColor: lookOf(shieldColors, id) },
    };
  return { plan: 'person', look: { ...base, weapon, weaponColor: color } };
}
