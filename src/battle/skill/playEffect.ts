import type { Data } from '#data';
import { EffectFactory } from '../../scene/effect/EffectFactory';
import { EffectParams } from '../../scene/effect/EffectParams';
import type { SceneFigure } from '../../scene/types';
import { ObjectPool } from '../../shell/ObjectPool';
import type { Actor } from '../types';

type Figured = Pick<Actor, 'actorView'>;

/** Battles know less of a figure than effects and tips do. */
export function figureOf(actor: Figured | null | undefined): SceneFigure | null {
  return (actor?.actorView ?? null) as SceneFigure | null;
}

/** Plays a row of the skill-effect table from one actor on another, or from nobody. */
export function playEffect(
  row: Data.SkillEffect | null,
  from: Figured | null,
  target: Figured | null,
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
  params.setData(figureOf(from), figureOf(target), distance, effectIndex, launcherDir, targetType);
  EffectFactory.playEffect(row, params, playRatio, flightMs, skillId, isHit);
  ObjectPool.put(params);
}
