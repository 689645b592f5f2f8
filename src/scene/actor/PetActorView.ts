/*
 * Provides a pooled figure with only a body, which returns to the pool as the last step of leaving
 * the scene.
 */
import { ObjectPool } from '../../shell/ObjectPool';
import { ActorPartType } from './ActorPartType';
import { ActorType } from './ActorType';
import { ActorView, takeFigure } from './ActorView';

export class PetActorView extends ActorView {
  static create(): PetActorView {
    return takeFigure(PetActorView);
  }

  constructor() {
    super(ActorType.COLLECT_PET);
    this.addParts(ActorPartType.BODY);
  }

  override onRemoveFromScene(): void {
    super.onRemoveFromScene();
    ObjectPool.put(this);
  }
}
