/*
 * Holds the colours and the choice of scenery for each map theme as plain data. The ground
 * painters look up a theme in `looks` and pass the entry on to the landmarks, which mix their
 * shades from it. A landmark therefore needs no knowledge of the theme itself, and a theme changes
 * its whole appearance here. `Record<MapTheme, Look>` makes the compiler ask for an entry for each
 * theme.
 */
import type { MapTheme } from '../../../tables/content/regions';

/**
 * In `looks` each theme has either `path` or `paved`, never both, so code that reads one of them
 * must cope with its absence; `paintRoad` falls back to a fixed soil colour.
 */
export interface Look {
  /** Large patches of the first two colours, spots of the third. */
  ground: readonly [string, string, string];
  /** Trodden ways between the blocks; none where all is paved. */
  path?: string;
  /** Slabs: their colour, and the share of them that is left. */
  paved?: { color: string; share: number };
  /** Small things that lie about. */
  litter: readonly Litter[];
  /**
   * Chooses the painter within `tree`. Two kinds also switch on extras there: `willow` adds
   * hanging strands to the crown, and `snowPine` adds a layer of snow to each tier.
   */
  tree: TreeKind;
  /**
   * Not only foliage: a dead tree uses the pair for its wood and a cactus for its flesh, while on
   * a `snowPine` the light colour is the snow. Shade comes first, since painters mix from the
   * first towards the second.
   */
  leaves: readonly [shade: string, light: string];
  /**
   * Must run from dark to light: `paintBoulder` darkens the first and lightens the last to stretch
   * the three into a ramp of five.
   */
  rock: readonly [shade: string, middle: string, light: string];
  /**
   * Need not be blue: in `temple` it goes from `#9c3c14` to `#ffb44c`.
   */
  water: readonly [deep: string, shallow: string];
  roof: readonly [shade: string, light: string];
  wall: string;
}
/**
 * A theme may list a name more than once: `desert` has `ripples` four times among seven entries.
 * The list is thus not a set, and dropping repeats changes the share of each name.
 */
export type Litter =
  'grass' | 'flowers' | 'pebbles' | 'leaves' | 'bones' | 'ripples' | 'cracks' | 'stars' | 'petals';
/**
 * Kinds without a branch of their own in `tree` end up in `paintCrown`, so a new kind compiles and
 * gets a round crown until a branch is added.
 */
type TreeKind = 'round' | 'blossom' | 'bamboo' | 'pine' | 'snowPine' | 'dead' | 'willow' | 'cactus';

/** Every region has colours of its own. */
export const looks: Record<MapTheme, Look> = {
  city: {
    ground: ['#9c8a68', '#b09a74', '#8a8a5c'],
    paved: { color: '#c8b490', share: 0.99 },
    litter: ['petals'],
    tree: 'blossom',
    leaves: ['#b8506a', '#ffc6d0'],
    rock: ['#4c4a4a', '#8c8880', '#cfc8b4'],
    water: ['#1f6a7c', '#7fd0c4'],
    roof: ['#24505a', '#6aa3a0'],
    wall: '#b5573c',
  },
  meadow: {
    ground: ['#5f8f3e', '#7cab4c', '#4a7a38'],
    path: '#b99a66',
    litter: ['grass', 'flowers', 'petals'],
    tree: 'blossom',
    leaves: ['#c05a7c', '#ffd0da'],
    rock: ['#4e5148', '#8b8d7a', '#cbc9ae'],
    water: ['#20708a', '#84d4cc'],
    roof: ['#5a3a2a', '#a87a52'],
    wall: '#c8a878',
  },
  bamboo: {
    ground: ['#3c6a40', '#527f48', '#2c5638'],
    path: '#8d8458',
    litter: ['grass', 'leaves'],
    tree: 'bamboo',
    leaves: ['#1f5c34', '#a5d66a'],
    rock: ['#3a4a42', '#6f8370', '#b4c4a4'],
    water: ['#1a5a5c', '#70c0a8'],
    roof: ['#4a4a2a', '#98a060'],
    wall: '#a8a070',
  },
  desert: {
    ground: ['#d2a05c', '#e3b774', '#bd8347'],
    path: '#e9cb92',
    litter: ['ripples', 'ripples', 'ripples', 'ripples', 'pebbles', 'pebbles', 'bones'],
    tree: 'cactus',
    leaves: ['#3f6a34', '#a4bd68'],
    rock: ['#6c3a22', '#b06a3c', '#ecb578'],
    water: ['#1c7c88', '#86dcc4'],
    roof: ['#7a3c20', '#d08c50'],
    wall: '#d8a868',
  },
  ruins: {
    ground: ['#8d7c5a', '#a3906a', '#6e6a48'],
    paved: { color: '#b09c78', share: 0.62 },
    litter: ['pebbles', 'grass', 'grass', 'grass', 'cracks'],
    tree: 'dead',
    leaves: ['#4a3a28', '#8a7450'],
    rock: ['#4c3c2c', '#8d7454', '#d0b88c'],
    water: ['#2c5c54', '#80a890'],
    roof: ['#5a4030', '#a88462'],
    wall: '#a08660',
  },
  snow: {
    ground: ['#c3d2e2', '#d9e4ee', '#a9bfd6'],
    path: '#9fb0c0',
    litter: ['grass', 'grass', 'pebbles'],
    tree: 'snowPine',
    leaves: ['#244a52', '#f4faff'],
    rock: ['#46566a', '#8c9cb0', '#f0f6fc'],
    water: ['#3a78a8', '#b8e2f4'],
    roof: ['#5a6a80', '#f4f8fc'],
    wall: '#8a6a54',
  },
  ice: {
    ground: ['#86b4d4', '#a8d0e6', '#6a98c4'],
    path: '#c9e4f2',
    litter: ['cracks', 'stars', 'stars'],
    tree: 'snowPine',
    leaves: ['#2c5c80', '#e4f8ff'],
    rock: ['#24508c', '#5ca0d8', '#d8f6ff'],
    water: ['#0f3a78', '#5ab4e8'],
    roof: ['#3c5c88', '#c4e4f8'],
    wall: '#6a90b8',
  },
  grave: {
    ground: ['#4c5046', '#5c5c4c', '#3a3f3c'],
    path: '#70675a',
    litter: ['grass', 'grass', 'grass', 'pebbles', 'pebbles', 'bones'],
    tree: 'dead',
    leaves: ['#241e22', '#5c5058'],
    rock: ['#24282c', '#565c60', '#a0a8a4'],
    water: ['#1c3a30', '#5c9a74'],
    roof: ['#2c2a34', '#686478'],
    wall: '#6a5c54',
  },
  river: {
    ground: ['#445a52', '#566c58', '#364a4c'],
    path: '#7c7460',
    litter: ['grass', 'grass', 'flowers', 'pebbles'],
    tree: 'willow',
    leaves: ['#27503c', '#8cb478'],
    rock: ['#2a3a40', '#5c7274', '#a8c0b4'],
    water: ['#102c40', '#3f8c94'],
    roof: ['#2c3c48', '#6c8c94'],
    wall: '#7c6a5c',
  },
  sky: {
    ground: ['#b8b4cc', '#d0cce0', '#9c9cc0'],
    paved: { color: '#d4cfe0', share: 0.94 },
    litter: ['stars'],
    tree: 'pine',
    leaves: ['#2f5a6c', '#8cc8c0'],
    rock: ['#4c4478', '#8c84bc', '#e4dcff'],
    water: ['#7c9cd0', '#f4f8ff'],
    roof: ['#44508c', '#a0b0e8'],
    wall: '#c8b8d8',
  },
  temple: {
    ground: ['#a8875c', '#c0a070', '#8c6c48'],
    paved: { color: '#cdb080', share: 0.98 },
    litter: ['stars'],
    tree: 'pine',
    leaves: ['#2c5238', '#94b874'],
    rock: ['#5c3c24', '#b08450', '#ffe4a8'],
    water: ['#9c3c14', '#ffb44c'],
    roof: ['#8c4a14', '#f0b84c'],
    wall: '#a83420',
  },
};
