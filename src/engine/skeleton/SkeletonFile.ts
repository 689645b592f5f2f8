/** What a skeleton file (".sk") holds. Times are ms, angles degrees, y grows downward unless the file says otherwise. */
export interface SkeletonFile {
  /** "Dragon" figures bend their limbs the other way than all others. */
  animationClass: string;
  animations: Animation[];
  regions: Region[];
  /** In an order in which parents come first. */
  bones: Bone[];
  ikConstraints: IkConstraint[];
  transformConstraints?: TransformConstraint[];
  pathConstraints?: PathConstraint[];
  /** Pictures that slot tracks switch between, by number. */
  attachmentNames: string[];
  slots: Slot[];
  skins: Skin[];
  yReversed: boolean;
}

export interface Animation {
  name: string;
  durationMs: number;
  /** Keys hold x, y, rotation (added to the bone at rest), scale x and scale y (multiplied). */
  boneTracks: Track[];
  /** Keys hold the number of an attachment name (-1: nothing) and the alpha. */
  slotTracks: Track[];
  deforms: Deform[];
  drawOrders: DrawOrder[];
  moments?: Moment[];
}

/** How a key goes over into the next one. */
export const Curve = { HOLD: 0, LINEAR: 1, SMOOTH: 2 } as const;

export interface Track {
  /** Number of the bone or slot. */
  target: number;
  times: Float32Array;
  curves: Uint8Array;
  /** Those of all keys, one key after another. */
  values: Float32Array;
}

/** Moves the points of a mesh. */
export interface Deform {
  skin: string;
  slot: number;
  attachment: string;
  keys: { tween: boolean; time: number; vertices: Float32Array }[];
}

export interface DrawOrder {
  time: number;
  slots: number[];
}

/** Something that happens at a time of the animation: a hit lands, a sound starts. */
export interface Moment {
  name: string;
  intValue: number;
  floatValue: number;
  stringValue: string;
  time: number;
}

/** A picture on a page; the frame is what it was before its empty edges were cut off. */
export interface Region {
  page: string;
  name: string;
  x: number;
  y: number;
  width: number;
  height: number;
  frameX: number;
  frameY: number;
  frameWidth: number;
  frameHeight: number;
}

/** Columns a, b and c, d, then the place: the order in which the file has them. */
export type MatrixValues = [a: number, b: number, c: number, d: number, x: number, y: number];

export interface Bone {
  name: string;
  parent: string;
  length: number;
  inheritsRotation: boolean;
  inheritsScale: boolean;
  rest: MatrixValues;
  skewX: number;
  skewY: number;
}

/** Turns one or two bones so that the last one ends at the target. */
export interface IkConstraint {
  name: string;
  bones: number[];
  target: number;
  bendDirection: number;
  mix: number;
}

/** Makes bones take after another one, in each respect by a share and with a difference. */
export interface TransformConstraint {
  name: string;
  bones: number[];
  target: number;
  rotateMix: number;
  translateMix: number;
  scaleMix: number;
  shearMix: number;
  offsetRotation: number;
  /** In the target's own space. */
  offsetX: number;
  offsetY: number;
  offsetScaleX: number;
  offsetScaleY: number;
  offsetShearY: number;
}

/** Strings bones along a path. */
export interface PathConstraint {
  name: string;
  bones: number[];
  /** Name of the slot that shows the path. */
  target: string;
  /** "percent": `position` is a share of the path, otherwise points. */
  positionMode: string;
  /** "percent": `spacing` is a share of the path, "fixed": points, "length": points between one bone and the next. */
  spacingMode: string;
  /** "tangent": as the path runs there, "chain": towards the next bone's place, "chainscale": and as long. */
  rotateMode: string;
  offsetRotation: number;
  position: number;
  spacing: number;
  rotateMix: number;
  translateMix: number;
}

export interface Slot {
  name: string;
  bone: string;
  attachment: string;
  displayIndex: number;
}

export interface Skin {
  name: string;
  slots: { name: string; displays: Display[] }[];
}

export const DisplayType = { IMAGE: 0, MESH: 1, WEIGHTED_MESH: 2, PATH: 3 } as const;

export interface Display {
  name: string;
  attachment: string;
  transform: MatrixValues;
  width: number;
  height: number;
  type: number;
  /** For each point of a mesh that hangs on bones: how many, and which. */
  bones: number[];
  /** Shares of the page. */
  uvs: Float32Array;
  /** Points of a mesh (x, y), or for each bone of each point x, y in the bone's space and its share. */
  weights: Float32Array;
  triangles: number[];
  /** Knots of a path that hangs on its slot's bone: x, y of the handle before, of the knot and of the handle after. */
  path?: Float32Array;
}

export const additivePrefix = '{coloradd}';
