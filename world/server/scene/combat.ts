import { findRow } from '../../tables/lookup';
import type { Clock } from '../clock';
import type { Actor } from './actors';

/** How a hit shows: the client's kinds of damage. */
export const hitType = { normal: 0, critical: 1, miss: 2 } as const;

const attack = [100040, 100050] as const;
const defence = [100060, 100070] as const;
const criticalLevel = 100160;
const accuracy = 100080;
const agility = 100090;
/** Parts of 10,000. */
const damageReduction = 100210;

interface Hit {
  damage: number;
  type: number;
}

/** One hit of a skill: attack by the skill's share less defence, at least a tenth of the attack. */
export function hit(attacker: Actor, target: Actor, skillLevelId: number, clock: Clock): Hit {
  const missChance = 0.05 * Math.min(2, (target.prop(agility) + 1) / (attacker.prop(accuracy) + 1));
  if (clock.chance() < missChance) return { damage: 0, type: hitType.miss };
  const draw = ([low, high]: readonly [number, number], actor: Actor): number =>
    clock.between(actor.prop(low), Math.max(actor.prop(low), actor.prop(high)));
  const share = (findRow('skillLvs', skillLevelId)?.damageA ?? 10_000) / 10_000;
  const power = draw(attack, attacker) * share;
  const critical = clock.chance() < 0.05 + attacker.prop(criticalLevel) / 1000;
  const taken = Math.max(0.1, 1 - target.prop(damageReduction) / 10_000);
  const blow = Math.max(power / 10, power - draw(defence, target)) * (critical ? 1.5 : 1) * taken;
  const damage = blow + attacker.bonusDamage(clock);
  return { damage: Math.max(1, Math.round(damage)), type: critical ? hitType.critical : hitType.normal };
}
