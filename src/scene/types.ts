/** What the map, the figures and the effects of the scene know of each other. Positions are map pixels. */
import type { DisplayNode, Point } from '#engine';

/** Layers of the scene map, from bottom to top. */
export const SceneLayer = {
  /** The scene map itself. */
  ROOT: 0,
  TILES: 1,
  ITEMS: 2,
  ACTORS: 3,
  HP_BARS: 4,
  EFFECTS: 5,
  NAMES: 6,
  TITLES: 7,
  TIPS: 8,
  TOP: 9,
  TEMPORARY_ITEMS: 10,
  TEMPORARY_ACTORS: 11,
  TEMPORARY_TITLES: 12,
} as const;

/** What stands with a figure is as near as that one. */
export interface Companion extends DisplayNode {
  readonly companionOf: DisplayNode | null;
}

/** Something that `addSceneObj` puts on the layer of its `layerType`. */
export interface SceneObj extends DisplayNode {
  /** One of `SceneLayer`. */
  readonly layerType: number;
  /** Before it joins its layer. */
  onAddToScene(): void;
  /** Before it leaves; may run twice, and may take further objects off the map. */
  onRemoveFromScene(): void;
}

/** What stands among the actors: the map offers it the player's taps. */
export interface TappableSceneObj extends SceneObj {
  isClick: boolean;
  /** True takes the tap; "shared" leaves it to the figures behind, but not to the ground. */
  checkClick(x: number, y: number): boolean | 'shared';
}

/** A clip that moves with a figure until the figure ends it. */
export interface AttachedEffect extends DisplayNode {
  readonly effectId: number;
  onStopped(): void;
}

/**
 * A figure as effects, tips and the battle see it. It stands on the top-left corner of its cell; its foot point is
 * half a cell further, its body centre half the model's height above the foot point.
 */
export interface SceneFigure extends TappableSceneObj {
  /** 0 to 7, clockwise from up. */
  dir: number;
  /** A motion id. */
  motion: number;
  readonly modelWidth: number;
  readonly modelHeight: number;
  /** Its position is the foot point within the figure. */
  readonly bodyPart: DisplayNode | null;
  /** On the map, or within the figure when `local`. */
  getBodyCenter(local?: boolean, out?: Point): Point;
  addBuffEffect(effect: DisplayNode): void;
  delBuffEffect(effectId: number): void;
}

/** The map as figures and effects see it. */
export interface SceneStage extends DisplayNode {
  /** Holds the after-images of figures. */
  readonly actorGhostContext: DisplayNode;
  /** One of `SceneLayer`. */
  getLayer(layer: number): DisplayNode | undefined;
  addSceneObj(object: SceneObj): void;
  removeSceneObj(object: SceneObj): void;
  /** Centres the view on a figure's position. */
  centerTo(x: number, y: number, force?: boolean): void;
}
