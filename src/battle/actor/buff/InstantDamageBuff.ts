/*
 * Deals a single blow right inside `start`, where no server runs the battle, and then runs on as a
 * plain buff.
 */
import type { pb } from '#pb';
import { ActiveBuff } from './ActiveBuff';
import { buffDamage, hurtByBuff } from './buffDamage';

/** Hurts once, when it begins. */
export class InstantDamageBuff extends ActiveBuff {
  override start(record: pb.BuffInfo): void {
    super.start(record);
    const caster = this.userActor;
    const share = this.buffData?.buffValue[0]?.key;
    // Without the caster's values nothing is taken, not even the least loss of 1.
    if (this.isServed || share === undefined || !caster?.actorProp || this.holder.died) return;
    hurtByBuff(this.holder, caster, buffDamage(caster, this.holder), share);
  }
}
