/*
 * Provides the pooled figure of a role with weapon, blade, wings, horse and wheel. It differs from
 * other figures mainly in how a motion becomes a file name, which depends on the part and on
 * whether a wheel is worn.
 */
import { ObjectPool } from '../../shell/ObjectPool';
import { ActorPartType } from './ActorPartType';
import { ActorType } from './ActorType';
import { ActorView, takeFigure } from './ActorView';
import { type MotionName, MotionNames, PartMotionNames } from './motions';

const { BODY, WEAPON, BLADE, WINGS, HORSE, FLY_WHEEL } = ActorPartType;

export class RoleView extends ActorView {
  static create(): RoleView {
    return takeFigure(RoleView);
  }

  constructor() {
    super(ActorType.ROLE);
    this.isClick = true;
    this.addParts(BODY, WEAPON, BLADE, WINGS, HORSE, FLY_WHEEL);
  }

  override getMotionName(partType = 0): MotionName {
    const names = PartMotionNames[partType];
    // Parts without a table of their own use the common names. On a wheel the legs rest: the
    // body's run becomes "stand".
    return (names ? (this.flyWheelId ? names.onWheel : names.walking) : MotionNames)[this.motion]!;
  }

  override onRemoveFromScene(): void {
    super.onRemoveFromScene();
    ObjectPool.put(this);
  }
}
