/*
 * Holds the data for painted landscapes and wraps it into drawings for the scenery painter. Three
 * full scenes are written out by hand, while the regions of the world map are derived from a short
 * row of colours per zone. In the hand-written scenes the pagoda's x equals the summit of the
 * mountain range at the index it gives, so the two need to move together.
 */
import type { Drawing } from '../paint/index';
import type { SceneryOptions } from '../paint/views/scenery';

/** Evening over 栖霞城: what the game is named after. */
export const eveningGlow: SceneryOptions = {
  sky: ['#241638', '#5c2a54', '#b04a5c', '#f08a5a', '#ffd08a'],
  cloudSea: 0.5,
  mist: '#e8a98c',
  stars: true,
  sun: { x: 0.5, y: 0.25, radius: 0.17, color: '#ffe6b0', glow: '#ff9a5a' },
  ranges: [
    { color: '#a8607a', top: 0.3, rise: 0.16, sharpness: 2.2, seed: 3 },
    { color: '#7a4470', top: 0.37, rise: 0.17, sharpness: 2.4, seed: 8 },
    { color: '#4c3060', top: 0.53, rise: 0.18, sharpness: 2.4, seed: 12, summit: 0.28 },
    { color: '#2a2148', top: 0.66, rise: 0.18, sharpness: 2, seed: 21 },
  ],
  pagodas: [{ range: 2, x: 0.28, y: 0.525, height: 0.13 }],
  pine: true,
  birds: { x: 0.6, y: 0.41 },
  petals: '#ff9aa8',
};

/** Morning above the clouds, where a new hero steps forth. */
export const jadeMorning: SceneryOptions = {
  sky: ['#0c2740', '#1d5468', '#4a988f', '#a5d6b4', '#f8eec8'],
  cloudSea: 0.46,
  mist: '#d5eadc',
  stars: true,
  sun: { x: 0.5, y: 0.27, radius: 0.2, color: '#fff3cc', glow: '#ffe09a' },
  ranges: [
    { color: '#7fb0a8', top: 0.3, rise: 0.14, sharpness: 2.4, seed: 31 },
    { color: '#4a8488', top: 0.36, rise: 0.17, sharpness: 2.6, seed: 14 },
    { color: '#235460', top: 0.45, rise: 0.18, sharpness: 2.4, seed: 45, summit: 0.24 },
  ],
  pagodas: [{ range: 2, x: 0.24, y: 0.445, height: 0.13, tiers: 4 }],
  terrace: 0.57,
  birds: { x: 0.78, y: 0.24 },
  petals: '#ffc4ce',
};

/** Night with a full moon: behind the battle before its map is there. */
export const moonlitNight: SceneryOptions = {
  sky: ['#070b1e', '#101d3c', '#1f3a5c', '#3c6480', '#8ba8ac'],
  cloudSea: 0.5,
  mist: '#5f7f94',
  stars: true,
  sun: { x: 0.64, y: 0.2, radius: 0.12, color: '#f2f6e6', glow: '#a8c8e0' },
  ranges: [
    { color: '#40607a', top: 0.32, rise: 0.15, sharpness: 2.3, seed: 51 },
    { color: '#284562', top: 0.4, rise: 0.17, sharpness: 2.2, seed: 62 },
    { color: '#152a46', top: 0.5, rise: 0.2, sharpness: 2.4, seed: 73, summit: 0.3 },
    { color: '#0c1830', top: 0.64, rise: 0.2, sharpness: 2, seed: 84 },
  ],
  pagodas: [{ range: 2, x: 0.3, y: 0.495, height: 0.15 }],
};

/** For pictures that take turns. */
export const views = [eveningGlow, jadeMorning, moonlitNight] as const;

/** The five zones of the world map, from the green plain to the palace in the sky. */
const zones: readonly (readonly [
  sky: readonly string[],
  mist: string,
  ranges: readonly string[],
  glow: string,
])[] = [
  [['#2a6a8a', '#7cc0b8', '#e8f4c8'], '#d8f0d0', ['#8cbc8c', '#4c8c5c', '#2c6040'], '#fff0b0'],
  [['#6a2a2a', '#d87a3c', '#ffd890'], '#f0c888', ['#d89a64', '#a8623c', '#6c3424'], '#ffb050'],
  [['#2a4a7c', '#8cb4d8', '#f0f8ff'], '#eaf4fc', ['#b4cce4', '#7c9cc4', '#46648c'], '#ffffff'],
  [['#0c0a1c', '#2c2c4c', '#5c7c70'], '#5c7c74', ['#48585c', '#2c3440', '#14181f'], '#7cf0b4'],
  [['#2c2464', '#8c6cc4', '#ffd8e8'], '#f4e4f8', ['#c4a8dc', '#8c70b8', '#54407c'], '#fff0c0'],
];
/**
 * Derived from the rows above; regions run from 1 to twice this number.
 */
export const zoneCount = zones.length;

/** The look of a region: each zone has two. */
export function regionScene(region: number, width: number, height: number): Drawing {
  // Regions 1 and 2 give zone index 0, 9 and 10 give 4. Outside 1 to 10 there is no row, and
  // taking it apart throws.
  const [sky, mist, colors, glow] = zones[Math.ceil(region / 2) - 1]!;
  // The three ranges sit at 0.2, 0.36 and 0.52. Seeds step by 7 per region, more than the three
  // ranges use, so no two regions share one: region 1 has 7 to 9, region 2 has 14 to 16.
  const ranges = colors.map((color, n) => ({
    color,
    top: 0.2 + n * 0.16,
    rise: 0.32,
    sharpness: 2.2,
    seed: region * 7 + n,
  }));
  // The sun stands left for odd regions and right for even ones, which besides the seeds is all
  // that parts the two looks of a zone.
  const sun = { x: region % 2 ? 0.3 : 0.7, y: 0.24, radius: 0.07, color: '#fffbe8', glow };
  return { painter: 'scenery', width, height, options: { sky, mist, ranges, sun, cloudSea: 0.6 } };
}

/**
 * Passes the options on by reference, so a scene and its picture share one object.
 */
const scene = (options: SceneryOptions): Drawing => ({
  painter: 'scenery',
  width: 960,
  height: 1600,
  options,
});

export const scenes: Record<string, Drawing> = {
  'login/img_beijing.jpg': scene(eveningGlow),
  'login/img_juese.jpg': scene(jadeMorning),
};
