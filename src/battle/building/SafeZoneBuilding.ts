/*
 * Draws the rim of each zone and shows just the pieces near the player. They hang on the
 * building's parent, not on the building, so they are added and destroyed separately from it.
 */
import type { Point } from '#engine';
import { ClipPlayer } from '../../base/animation/ClipPlayer';
import type { ImageView } from '../../base/component/ImageView';
import { createPiece, SceneBuilding } from './SceneBuilding';
import { isRectangle, rimOf, type Zone } from './zones';

interface RimPiece {
  cell: Point;
  view: ClipPlayer | ImageView;
}

/** Nobody attacks players or partners in there. Its rim stands among the actors. */
export class SafeZoneBuilding extends SceneBuilding {
  private rim!: RimPiece[];

  protected drawZone(zone: Zone, display: string): void {
    // The base constructor calls this before an initializer of this class could run, and such an
    // initializer would then replace the filled list.
    this.rim ??= [];
    const name = isRectangle(zone) ? `${display}.png` : display;
    for (const cell of rimOf(zone)) {
      const view = createPiece(cell, name);
      view.zOrder = -1;
      this.rim.push({ cell, view });
    }
  }

  /** Only the rim near the player is seen and moves. */
  checkShow(x: number, y: number, radius: number): void {
    for (const { cell, view } of this.rim ?? []) {
      // The larger of both distances counts: with radius 5, a cell 3 across and 5 down is still
      // near.
      const isNear = Math.max(Math.abs(cell.x - x), Math.abs(cell.y - y)) <= radius;
      if (view.visible === isNear) continue;
      view.visible = isNear;
      if (!(view instanceof ClipPlayer)) continue;
      if (isNear) view.play();
      else view.stop();
    }
  }

  protected override parentChanged(): void {
    if (this.parent) for (const { view } of this.rim ?? []) this.parent.addChild(view);
  }

  override onRemoveFromScene(): void {
    for (const { view } of this.rim?.splice(0) ?? []) view.destroy();
  }
}
