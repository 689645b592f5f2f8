import { ObjectPool } from '../../shell/ObjectPool';
import { ActorPartType } from './ActorPartType';
import { ActorType } from './ActorType';
import { ActorView } from './ActorView';

export class PetActorView extends ActorView {
  static create(): PetActorView {
    const view = ObjectPool.get(PetActorView);
    view.motion = 0;
    view.play();
    return view;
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
