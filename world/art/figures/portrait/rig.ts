/** A joint of a large figure, where it stands in the picture, and how it moves while the figure breathes. */
export interface Joint {
  name: string;
  /**
   * Empty for the root alone; otherwise the name of another joint.
   */
  parent: string;
  /**
   * Measured in the whole picture and not from the parent, so moving a joint leaves its children
   * where they stand.
   */
  x: number;
  y: number;
  /** Degrees to either side. */
  sway?: number;
  /** Points up and down. */
  rise?: number;
  /** Share of the loop by which it is late. */
  late?: number;
  /** Swings in one loop. */
  swings?: number;
}

/**
 * Parents come before their children, and a joint's position in this list is its bone index in
 * meshes and tracks. Delays add up the look of a chain: cape1 is late by 0.24 of the loop and
 * cape2 by 0.42, so the swing travels down the cloth. A child also inherits the motion of its
 * parent, and its own sway comes on top. The arms have opposite signs, so they open and close
 * together.
 */
export const rig: readonly Joint[] = [
  { name: 'root', parent: '', x: 280, y: 655 },
  { name: 'hips', parent: 'root', x: 280, y: 340, rise: 0.8 },
  { name: 'chest', parent: 'hips', x: 280, y: 300, rise: 2, sway: 0.4 },
  { name: 'head', parent: 'chest', x: 280, y: 160, sway: 0.9, rise: 0.6, late: 0.1 },
  { name: 'armL', parent: 'chest', x: 338, y: 212, sway: 1.1, late: 0.12 },
  { name: 'armR', parent: 'chest', x: 222, y: 212, sway: -1.1, late: 0.12 },
  { name: 'handR', parent: 'armR', x: 210, y: 400, sway: -0.7, late: 0.2 },
  { name: 'sleeve1', parent: 'chest', x: 280, y: 400, sway: 1, late: 0.3 },
  { name: 'hair1', parent: 'head', x: 280, y: 210, sway: 1.6, late: 0.22 },
  { name: 'hair2', parent: 'hair1', x: 280, y: 300, sway: 2.6, late: 0.36 },
  { name: 'lock1', parent: 'head', x: 280, y: 170, sway: 1.8, late: 0.26 },
  { name: 'lock2', parent: 'lock1', x: 280, y: 230, sway: 2.6, late: 0.4 },
  { name: 'cape1', parent: 'chest', x: 280, y: 380, sway: 1.5, late: 0.24 },
  { name: 'cape2', parent: 'cape1', x: 280, y: 520, sway: 3, late: 0.42 },
  { name: 'scarf1', parent: 'chest', x: 280, y: 360, sway: 2.4, late: 0.2 },
  { name: 'scarf2', parent: 'scarf1', x: 280, y: 470, sway: 4.4, late: 0.4 },
  { name: 'robe1', parent: 'hips', x: 280, y: 480, sway: 0.9, late: 0.3 },
  { name: 'robe2', parent: 'hips', x: 300, y: 470, sway: 1.4, late: 0.34 },
  { name: 'robe3', parent: 'hips', x: 260, y: 470, sway: 1.4, late: 0.24 },
  { name: 'skirt1', parent: 'hips', x: 280, y: 450, sway: 0.8, late: 0.28 },
  { name: 'skirt2', parent: 'skirt1', x: 280, y: 560, sway: 1.4, late: 0.42 },
  { name: 'sash1', parent: 'hips', x: 290, y: 380, sway: 2.2, late: 0.3, swings: 2 },
  { name: 'sash2', parent: 'sash1', x: 292, y: 440, sway: 3.4, late: 0.46, swings: 2 },
  { name: 'tassel1', parent: 'handR', x: 230, y: 400, sway: 6, late: 0.2, swings: 2 },
];
