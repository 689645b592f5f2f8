/*
 * Makes square drawings of a thing, either bare with `iconOf` or on a coloured ground with
 * `emblemOf`. Both fill in gold where the thing names no material, and the emblem's ground is then
 * chosen by that material, with one brown for materials that the table leaves out.
 */
import type { MaterialName } from '../paint/basics/materials';
import type { Drawing } from '../paint/index';
import type { EmblemOptions } from '../paint/marks/icons';
import type { Thing } from './things';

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

/** A colour behind the thing on which it stands out. */
export const groundFor = (material: MaterialName): string => grounds[material] ?? '#6a3a2a';

export const iconOf = ({ material = 'gold', ...thing }: Thing, size: number): Drawing => ({
  painter: 'icon',
  width: size,
  height: size,
  options: { ...thing, material },
});

export function emblemOf(
  { material = 'gold', ...thing }: Thing,
  size: number,
  options: Partial<EmblemOptions> = {},
): Drawing {
  // `options` comes last, so a caller can replace the ground colour or the material; a replaced
  // material does not change the ground, which is already chosen.
  return {
    painter: 'emblem',
    width: size,
    height: size,
    options: { ...thing, material, color: groundFor(material), ...options },
  };
}
