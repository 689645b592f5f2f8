/*
 * Packs the views of both actors and the launch details into a pooled parameter object, hands it
 * to the effect factory together with the table row, and then returns it to the pool. An absent
 * actor becomes a null view.
 */
import type { Data } from '#data';
import { EffectFactory } from '../../scene/effect/EffectFactory';
import { EffectParams } from '../../scene/effect/EffectParams';
import { ObjectPool } from '../../shell/ObjectPool';
import type { BattleActor } from '../actor/BattleActor';

/** Plays a row of the skill-effect table from one actor on another, or from nobody. */
export function playEffect(
  row: Data.SkillEffect | null,
  from: BattleActor | null,
  target: BattleActor | null,
  more: {
    distance?: number;
    effectIndex?: number;
    launcherDir?: number | null;
    targetType?: number;
    playRatio?: number;
    flightMs?: number;
    skillId?: number;
    isHit?: boolean;
  } = {},
): void {
  if (!row) return;
  const { distance, effectIndex, launcherDir, targetType, playRatio, flightMs, skillId, isHit } = more;
  const params = EffectParams.create();
  params.setData(
    from?.actorView ?? null,
    target?.actorView ?? null,
    distance,
    effectIndex,
    launcherDir,
    targetType,
  );
  EffectFactory.playEffect(row, params, playRatio, flightMs, skillId, isHit);
  // The object may be handed out again from here on, so nothing may use it after this line.
  ObjectPool.put(params);
}
