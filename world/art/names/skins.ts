/*
 * Turns the paths of frames and controls into drawings by looking them up in the shared skins. A
 * path is either a key of that table or a key with $ and a state before its extension; skinRule
 * reads both forms and skinNames lists both. The look of the skin found then picks the painter and
 * decides which of tone, state and icon reach it.
 */
import { type Skin, skins } from '../../../src/base/skins';
import type { Drawing } from '../paint/index';
import type { PictureRule } from './picturePath';

const table: Record<string, Skin> = skins;

/** The usual frames and controls. */
export const skinRule: PictureRule = ({ path, state }) => {
  const exact = table[path];
  if (exact) return skinDrawing(exact);
  // For 'box$down.png' in state 'down' this looks up 'box.png'. A path without that marker stays
  // as it was, misses again and yields undefined.
  const skin = state && table[path.replace(`$${state}`, '')];
  return skin ? skinDrawing(skin, state) : undefined;
};

/**
 * Builds the names that skinRule takes apart. The replacement is a function because $ can have a
 * special meaning in a replacement string.
 */
export const skinNames = (): string[] =>
  Object.entries(table).flatMap(([path, { states = [] }]) => [
    path,
    ...states.map((state) => path.replace(/\.\w+$/, (extension) => `$${state}${extension}`)),
  ]);

function skinDrawing({ width, height, look, tone, icon }: Skin, twin?: string): Drawing {
  const size = { width, height };
  const state = twin as 'down' | 'select' | 'lock' | undefined;
  switch (look) {
    case 'button':
      // A lock, spinner or hand is not passed on as a sign: such a button is drawn like one
      // without an icon.
      return icon && icon !== 'lock' && icon !== 'spinner' && icon !== 'hand'
        ? { painter: 'roundButton', ...size, options: { tone, state, sign: icon } }
        : { painter: 'button', ...size, options: { tone, state } };
    case 'tab':
      return { painter: 'tab', ...size, options: { selected: state === 'select' } };
    case 'check':
      return { painter: 'checkBox', ...size, options: { selected: state === 'select' } };
    case 'frame':
      return { painter: 'frame', ...size, options: { tone } };
    case 'filling':
      return { painter: 'filling', ...size, options: { tone } };
    case 'icon':
      return iconDrawing(size, icon);
    default:
      // These painters get the size alone, so tone, state and icon make no difference to them.
      return { painter: plainPainters[look], ...size };
  }
}

const plainPainters = {
  screen: 'screen',
  panel: 'panel',
  parchment: 'parchment',
  inset: 'inset',
  slot: 'slot',
  plate: 'plate',
  ribbon: 'ribbon',
  bar: 'track',
  badge: 'redPoint',
  rule: 'rule',
  input: 'input',
  shade: 'shade',
  foot: 'bottomBar',
} as const;

function iconDrawing(size: { width: number; height: number }, icon: Skin['icon']): Drawing {
  switch (icon) {
    case 'lock':
      return { painter: 'icon', ...size, options: { symbol: 'padlock', material: 'gold' } };
    case 'hand':
      return {
        painter: 'icon',
        ...size,
        // Down to the left: the guide turns it to every other corner.
        options: { symbol: 'pointing', material: 'pearl', glow: '#ffd060', mirrored: true },
      };
    case 'spinner':
      return { painter: 'icon', ...size, options: { symbol: 'yin-yang', material: 'gold', glow: '#ffb040' } };
    default:
      return { painter: 'sign', ...size, options: { sign: icon ?? 'tick' } };
  }
}
