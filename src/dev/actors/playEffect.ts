/*
 * Plays a skill effect by its id from one figure to another, with parameters borrowed from the
 * object pool for the length of the call.
 */
import { Data } from '#data';
import type { ActorView } from '../../scene/actor/ActorView';
import { EffectFactory } from '../../scene/effect/EffectFactory';
import { EffectParams } from '../../scene/effect/EffectParams';
import { ObjectPool } from '../../shell/ObjectPool';

export function playEffect(id: number, from: ActorView, to: ActorView | null, flightMs = 700): void {
  const params = ObjectPool.get(EffectParams).setData(from, to);
  EffectFactory.playEffect(Data.getSkillEffect(id), params, 1, flightMs);
  // From here on the pool may hand the object to another caller, so it must not be used after
  // this.
  ObjectPool.put(params);
}
