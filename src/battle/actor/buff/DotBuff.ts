/*
 * Takes health from the holder at the pace its row names, where no server runs the battle. The
 * damage is worked out once at the start, so later changes of either actor's values don't count.
 */
import type { pb } from '#pb';
import { serverTime } from '../../../shell/time/serverTime';
import { ActiveBuff } from './ActiveBuff';
import { buffDamage, hurtByBuff } from './buffDamage';

/** Hurts again and again. */
export class DotBuff extends ActiveBuff {
  private lastHurtTime = 0;
  private damage = 0;

  override start(record: pb.BuffInfo): void {
    super.start(record);
    this.damage = buffDamage(this.userActor, this.holder);
  }

  override update(): void {
    super.update();
    const pair = this.buffData?.buffValue[0];
    if (!this.running || this.isServed || !pair) return;
    const { key: share, value: periodMs } = pair;
    const time = serverTime();
    // `lastHurtTime` starts at 0, so the first blow falls on the first update; a restart keeps it.
    if (this.lastHurtTime + periodMs >= time) return;
    this.lastHurtTime = time;
    hurtByBuff(this.holder, this.userActor, this.damage, share);
  }
}
