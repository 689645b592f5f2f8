/*
 * Pushes the holder the way its caster looks, once per period, where no server runs the battle.
 */
import { serverTime } from '../../../shell/time/serverTime';
import { ActiveBuff } from './ActiveBuff';

/** Throws its holder back again and again. */
export class RepelBuff extends ActiveBuff {
  private lastHurtTime = 0;

  override update(): void {
    super.update();
    const { buffData, userActor, holder } = this;
    const pair = buffData?.buffValue[0];
    if (!this.running || this.isServed || !pair) return;
    // The pair is read the other way round than in `DotBuff`: here the key is the period.
    const { key: periodMs, value: cells } = pair;
    const time = serverTime();
    if (this.lastHurtTime + periodMs >= time) return;
    this.lastHurtTime = time;
    if (userActor) holder.onRepel(userActor.dir, cells, buffData!.buffTime);
  }
}
