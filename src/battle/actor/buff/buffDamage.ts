import { CombatTips } from '../../../scene/effect/CombatTips';
import { propId } from '../../../shell/constants/propId';
import { WHOLE } from '../../codes';
import type { BattleActor } from '../BattleActor';

/** What a buff of the caster takes from its holder, before the share that its row names. */
export function buffDamage(caster: BattleActor | null, holder: BattleActor): number {
  const from = caster?.actorProp;
  const to = holder.actorProp;
  if (!caster || !from || !to || from.attack + to.defence === 0) return 0;
  const more = from.damageIncrease + caster.buffs.getPorpByID(propId.damageIncrease);
  const less = to.damageDecrease + holder.buffs.getPorpByID(propId.damageReduction);
  return (from.attack ** 2 / (from.attack + to.defence)) * (1 + (more - less) / WHOLE);
}

/** `share` is in parts of 10,000; every blow takes something. */
export function hurtByBuff(
  holder: BattleActor,
  caster: BattleActor | null,
  damage: number,
  share: number,
): void {
  const lost = Math.max(1, Math.floor((damage * share) / WHOLE));
  holder.changeHp(-lost);
  if (holder.isMain || caster?.isMain) CombatTips.blood(holder, null, -lost);
  if (holder.hp <= 0) holder.died = true;
}
