/*
 * Holds the palette of materials and turns their few ramp colours into lookup tables. Code that
 * paints picks an entry by its name and passes it to tableOf, which builds the 256 steps at the
 * first request and hands out the same table from then on.
 */
import { rampTable } from './color';

/** What things are made of: colours from shade to light, and how much they shine. */
export interface Material {
  ramp: readonly string[];
  /** 0 dull to 1 polished. */
  gloss: number;
}

const material = (gloss: number, ...ramp: string[]): Material => ({ gloss, ramp });

/**
 * Ramp colours are spread evenly over the table, whatever their number. The third of five sits in
 * the middle and sets the look of flat faces; gold has six, so its middle lies halfway between
 * '#c08a2e' and '#ecc265'.
 */
export const materials = {
  gold: material(0.75, '#3a1d06', '#7a4710', '#c08a2e', '#ecc265', '#ffeeb4', '#fffbe8'),
  paleGold: material(0.5, '#5a3a16', '#a47a3c', '#dcb877', '#f7e3ae', '#fff9e0'),
  bronze: material(0.5, '#24130a', '#5a3516', '#966032', '#cf9a5c', '#f5d9a4'),
  jade: material(0.7, '#06271d', '#0f5a41', '#2a9a70', '#7fdcb0', '#e2fff0'),
  emerald: material(0.9, '#04240f', '#0a6a2c', '#22b155', '#86efa0', '#f0fff0'),
  cinnabar: material(0.6, '#300504', '#7d140c', '#c93a23', '#f58a5e', '#ffe2c4'),
  ruby: material(0.95, '#2c0210', '#8a0a22', '#dc2a41', '#ff8d8d', '#fff0ec'),
  silver: material(0.85, '#1c2230', '#4d596e', '#95a3b8', '#d6e0ea', '#ffffff'),
  iron: material(0.6, '#14161c', '#363c48', '#6b7686', '#a9b5c1', '#eef4f8'),
  ice: material(0.95, '#0a2748', '#2a6ca8', '#6bb8e6', '#c0ecff', '#ffffff'),
  sapphire: material(0.95, '#050f3e', '#143a9a', '#3a7be6', '#9cc8ff', '#f4faff'),
  amethyst: material(0.9, '#1a0636', '#4d1f8a', '#8f50d8', '#cfa3ff', '#fbf2ff'),
  topaz: material(0.95, '#3c1a02', '#9a5206', '#f09a1a', '#ffd872', '#fffbe0'),
  pearl: material(0.8, '#4a4658', '#8f8ba4', '#cfcbdc', '#f3eef8', '#ffffff'),
  wood: material(0.2, '#1e0f07', '#4a2b15', '#7f5230', '#b58556', '#e4c08f'),
  leather: material(0.25, '#1c0c08', '#4c2416', '#8a4a2c', '#bd7c52', '#e8b88c'),
  bone: material(0.35, '#3a2c1e', '#857053', '#c8b48e', '#eee2c4', '#fffdf2'),
  paper: material(0.1, '#5c4224', '#a5824f', '#d9bd88', '#f2e1b8', '#fffaea'),
  silk: material(0.4, '#3d0a1a', '#8c2440', '#cf5a72', '#f5a3ac', '#ffe6e2'),
  leaf: material(0.4, '#0d2408', '#2c5a18', '#5c9a30', '#a4d668', '#ecffc4'),
  fire: material(0.3, '#5a0a02', '#b92c06', '#f57a14', '#ffca4a', '#fffbd8'),
  shadow: material(0.5, '#0b0714', '#241a3c', '#4a3a70', '#8573b4', '#d4c8f4'),
  pink: material(0.5, '#4a1030', '#a23a6c', '#e87fa8', '#ffc0d4', '#fff4f6'),
  ink: material(0.2, '#0c0a0a', '#1d1917', '#37302c', '#5c524a', '#8f8376'),
} as const satisfies Record<string, Material>;

/**
 * Follows the keys above: a new entry there is at once a valid name.
 */
export type MaterialName = keyof typeof materials;

const tables = new Map<Material, Uint8Array>();

/**
 * Tables are kept per object, not per content, and are shared: a caller that wrote into one would
 * change every later use of that material.
 */
export function tableOf(used: Material): Uint8Array {
  let table = tables.get(used);
  if (!table) tables.set(used, (table = rampTable(used.ramp)));
  return table;
}
