import { gameConf } from '#data';
import { ObjectPool } from '../../shell/ObjectPool';
import { ActorPartType } from './ActorPartType';
import { ActorType } from './ActorType';
import { MarkedView } from './MarkedView';
import { NpcMarkState } from './NpcFunctionRegistry';

export class MonsterView extends MarkedView {
  static create(isBoss = false): MonsterView {
    const view = ObjectPool.get(MonsterView);
    view.type = isBoss ? ActorType.BOSS : ActorType.MONSTER;
    view.motion = 0;
    view.play();
    return view;
  }

  constructor() {
    super(ActorType.MONSTER);
    this.isClick = true;
    this.addParts(ActorPartType.BODY);
  }

  /** An arrow for all but NONE. */
  setMark(state: number): void {
    this.showMark(state === NpcMarkState.NONE ? undefined : 'ani.d/biaozhu/jiantou.json');
  }

  override updateHeadPos(): void {
    super.updateHeadPos();
    this.placeMark(this.overHead(gameConf.lifeNumberPointPx) - 12);
  }

  override onRemoveFromScene(): void {
    super.onRemoveFromScene();
    this.showMark(undefined);
    ObjectPool.put(this);
  }
}
