import { createPiece, SceneBuilding } from './SceneBuilding';
import { isRectangle, type Zone } from './zones';

/** A place that leads elsewhere, with an effect in its middle. */
export class EffectZoneBuilding extends SceneBuilding {
  protected drawZone(zone: Zone, display: string): void {
    if (isRectangle(zone)) this.addChild(createPiece({ x: zone[0]!, y: zone[1]! }, display));
  }

  override onRemoveFromScene(): void {
    for (const child of [...this.children]) child.destroy();
  }
}
