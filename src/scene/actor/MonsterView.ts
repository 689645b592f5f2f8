/*
 * Provides the pooled figure of monsters and bosses, made of a body alone. It is taken with
 * create() and goes back to the pool when it leaves the scene, so whatever was set for one actor
 * has to be undone there.
 */
import { gameConf } from '#data';
import { ObjectPool } from '../../shell/ObjectPool';
import { ActorPartType } from './ActorPartType';
import { ActorType } from './ActorType';
import { takeFigure } from './ActorView';
import { MarkedView } from './MarkedView';
import { NpcMarkState } from './NpcFunctionRegistry';

export class MonsterView extends MarkedView {
  static create(isBoss = false): MonsterView {
    const view = takeFigure(MonsterView);
    // Set on every take, because a pooled view may have been the other kind before.
    view.type = isBoss ? ActorType.BOSS : ActorType.MONSTER;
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
    if (this.mark) this.placeMark(this.overHead(gameConf.lifeNumberPointPx) - 12);
  }

  override onRemoveFromScene(): void {
    super.onRemoveFromScene();
    this.showMark(undefined);
    // Comes last: from here on create() may hand this view to another actor.
    ObjectPool.put(this);
  }
}
