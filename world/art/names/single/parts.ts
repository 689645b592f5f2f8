import type { MaterialName } from '../../paint/basics/materials';
import type { Drawing } from '../../paint/index';
import type { IconOptions } from '../../paint/marks/icons';
import type { LetteringOptions } from '../../paint/marks/lettering';
import type { SceneryOptions } from '../../paint/views/scenery';
import { fittingLettering, lettering } from '../captions';
import { thingOf } from '../things';
import { textOf } from '../words';

/** Short words for the tables of single pictures. */

export type Named = Record<string, Drawing>;
export type Size = readonly [width: number, height: number];

const sized = ([width, height]: Size) => ({ width, height });

export const icon = (
  symbol: string,
  material: MaterialName,
  size: number,
  rest: Partial<IconOptions> = {},
): Drawing => ({ painter: 'icon', width: size, height: size, options: { symbol, material, ...rest } });

/** A round button that says what it does. */
export const captioned = (
  symbol: string,
  material: MaterialName,
  caption: string,
  size: number,
  color: string,
): Drawing => ({
  painter: 'menuIcon',
  width: size,
  height: size,
  options: { symbol, material, caption, color },
});

export const health = (color: string, size: Size): Drawing => ({
  painter: 'health',
  ...sized(size),
  options: { color },
});

/** Small labels: round, with round ends, or like a flag. */
export const seal = (text: string, color: string): Drawing => ({
  painter: 'tag',
  width: 32,
  height: 32,
  options: { text, color, shape: 'seal' },
});
export const pill = (text: string, color: string, size: Size): Drawing => ({
  painter: 'tag',
  ...sized(size),
  options: { text, color, shape: 'pill' },
});
export const flag = (text: string, color: string, size: Size = [52, 26]): Drawing => ({
  painter: 'tag',
  ...sized(size),
  options: { text, color },
});

export const button = (
  tone: 'gold' | 'jade' | 'cinnabar' | 'lacquer',
  width: number,
  height: number,
): Drawing => ({ painter: 'button', width, height, options: { tone } });

/** A view of the mountains with words on it and what can be won. */
export const banner = (
  text: string,
  symbol: string,
  material: MaterialName,
  scene: SceneryOptions,
  size: Size,
): Drawing => ({ painter: 'banner', ...sized(size), options: { text, symbol, material, scene } });

export const inset = (width: number, height: number): Drawing => ({ painter: 'inset', width, height });
export const tab = (width: number, height: number, selected = false): Drawing => ({
  painter: 'tab',
  width,
  height,
  options: { selected },
});

export const composed = (
  width: number,
  height: number,
  parts: { x: number; y: number; drawing: Drawing }[],
): Drawing => ({ painter: 'composition', width, height, options: { parts } });

/** A tab without a caption. */
export const tabs = (path: string, width: number): Named => ({
  [`${path}.png`]: tab(width, 72),
  [`${path}$select.png`]: tab(width, 72, true),
});

/** Captions of tabs: only the tab lights up when it is chosen. */
export const captions = (texts: Readonly<Record<string, string>>): Named =>
  Object.fromEntries(
    Object.entries(texts).flatMap(([path, text]) => {
      const drawing = lettering(text, 24 * text.length + 24, 40, { plain: true });
      return [`${path}.png`, `${path}$select.png`].map((name) => [name, drawing]);
    }),
  );

/** A tab with its caption, and the same as it looks while it is chosen. */
export const captionedTab = (path: string, text: string, size: Size, selected = '_select'): Named =>
  Object.fromEntries(
    [false, true].map((isSelected) => {
      const [width, height] = size;
      const look = { size: 34, ...(isSelected ? { glow: '#ff9a40' } : {}) };
      const caption = lettering(text, width - 32, height - 28, look);
      const parts = [
        { x: 0, y: 0, drawing: tab(width, height, isSelected) },
        { x: 16, y: 14, drawing: caption },
      ];
      return [`${path}${isSelected ? selected : ''}.png`, composed(width, height, parts)];
    }),
  );

const medals: readonly MaterialName[] = ['gold', 'silver', 'bronze'];
export const rank = (place: number, size: number): Drawing => ({
  painter: 'rank',
  width: size,
  height: size,
  options: { place: String(place), material: medals[place - 1] ?? 'iron' },
});

/** One drawing for each name, told apart by the values beside them. */
export const family = <T>(
  names: string,
  values: readonly T[],
  draw: (value: T, index: number) => Drawing,
): Named => Object.fromEntries(names.split(' ').map((name, i) => [`${name}.png`, draw(values[i]!, i)]));

/** One drawing for each number or word that stands for the "#" of the path. */
export const numbered = <T extends number | string>(
  path: string,
  values: readonly T[],
  draw: (value: T, index: number) => Drawing,
): Named =>
  Object.fromEntries(values.map((value, i) => [`${path.replace('#', String(value))}.png`, draw(value, i)]));

/** Both included. */
export const range = (first: number, last: number): number[] =>
  Array.from({ length: last - first + 1 }, (_, i) => first + i);

/** The text that the name stands for, as wide as it needs. */
export const written = (
  folder: string,
  names: string,
  height: number,
  look: Partial<LetteringOptions> = {},
): Named =>
  Object.fromEntries(
    names.split(' ').map((name) => {
      return [`${folder}/${name}.png`, fittingLettering(textOf(name) ?? name, height, look)];
    }),
  );

/** Above a page: its words, and what can be won there. */
export const pageBanner = (text: string, thing: string, scene: SceneryOptions): Drawing => {
  const { symbol, material = 'gold' } = thingOf(thing)!;
  return banner(text, symbol, material, scene, [672, 200]);
};

/** Around what the player has chosen. */
export const chosen = (width: number, height: number): Named[string] =>
  composed(width, height, [
    { x: 0, y: 0, drawing: inset(width, height) },
    { x: 0, y: 0, drawing: { painter: 'frame', width, height, options: { tone: 'jade' } } },
  ]);
