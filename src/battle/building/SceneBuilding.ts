import { Data } from '#data';
import { DisplayNode, type Point } from '#engine';
import { ClipPlayer } from '../../base/animation/ClipPlayer';
import { ImageView } from '../../base/component/ImageView';
import { CELL_HEIGHT, CELL_WIDTH } from '../../scene/map/cells';
import { SceneLayer, type SceneObj } from '../../scene/types';
import { isInZone, isRectangle, type Zone } from './zones';

const folder = 'fight.d/buildings/';

/** Zones of cells on the map, which the player sees where their row says so. */
export abstract class SceneBuilding extends DisplayNode implements SceneObj {
  readonly layerType = SceneLayer.ACTORS;
  protected readonly row: Data.ObjectBuilding | null;

  constructor(
    readonly id: number,
    buildingId: number,
  ) {
    super();
    this.mouseEnabled = false;
    this.row = Data.getObjectBuilding(buildingId);
    if (this.row?.display) for (const zone of this.zones) this.drawZone(zone, this.row.display);
  }

  protected abstract drawZone(zone: Zone, display: string): void;

  /** One of `BuildingType`. */
  get buildType(): number {
    return this.row?.type ?? 0;
  }
  get zones(): readonly Zone[] {
    return this.row?.zones ?? [];
  }
  get buildingParam(): number {
    return this.row?.buildingParam ?? 0;
  }

  containsXY(x: number, y: number): boolean {
    return this.zones.some((zone) => isInZone(zone, x, y));
  }

  /** Middle cell of a rectangle; a polygon leaves the point as it is. */
  getZonePos(point: Point): void {
    const [zone] = this.zones;
    if (!zone || !isRectangle(zone)) return;
    point.x = zone[0]!;
    point.y = zone[1]!;
  }

  onAddToScene(): void {}
  onRemoveFromScene(): void {}
}

/** What stands on a cell: a still picture where the name has an extension, else a clip. */
export function createPiece({ x, y }: Point, display: string): ClipPlayer | ImageView {
  const isStill = display.endsWith('.png');
  const piece = isStill
    ? Object.assign(new ImageView(folder + display), { anchorX: 0.5, anchorY: 0.5 })
    : new ClipPlayer();
  piece.x = (x + 0.5) * CELL_WIDTH;
  piece.y = (y + 0.5) * CELL_HEIGHT;
  if (piece instanceof ClipPlayer) {
    piece.clipSource = folder + display;
    piece.play();
  }
  return piece;
}
