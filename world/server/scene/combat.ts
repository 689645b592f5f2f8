/*
 * Works out what one blow does and only returns it; taking it off the target's hp is left to the
 * caller. The draws come in a fixed order: miss, luck, attack, critical, block, defence. Power,
 * the attack after the skill's share, feeds both the damage, which defence and block lessen, and
 * the cut, which they do not.
 */
import { DamageType } from '../../../src/scene/effect/effectCodes';
import { propId } from '../../../src/shell/constants/propId';
import { beastSkill } from '../../tables/content/skills';
import { findRow } from '../../tables/lookup';
import type { Clock } from '../clock';
import { type Actor, MonsterActor } from './actors';

const attack = [propId.attackLow, propId.attackHigh] as const;
const defence = [propId.defenceLow, propId.defenceHigh] as const;
/** Parts of 1000. */
const { criticalLevel, toughness, block } = propId;
/** Parts of 10,000. */
const { criticalDamage, damageReduction, cuttingShare, criticalRate } = propId;
/** With so much of it, every blow falls as hard as it can. */
const fullLuck = 10;

interface Hit {
  damage: number;
  /** What a monster loses besides, whatever protects it. */
  cut: number;
  type: number;
}

/** One hit of a skill: attack by the skill's share less defence, at least a tenth of the attack. */
export function hit(attacker: Actor, target: Actor, skillLevelId: number, clock: Clock): Hit {
  // Adding 1 keeps an accuracy of 0 from dividing by zero. Equal values give 0.05, and a much
  // greater agility stops at 0.1.
  const missChance =
    0.05 * Math.min(2, (target.prop(propId.agility) + 1) / (attacker.prop(propId.accuracy) + 1));
  if (clock.chance() < missChance) return { damage: 0, cut: 0, type: DamageType.MISS };
  // An upper bound below the lower one is raised to it, so the range is never reversed.
  const draw = ([low, high]: readonly [number, number], actor: Actor): number =>
    clock.between(actor.prop(low), Math.max(actor.prop(low), actor.prop(high)));
  const share = (findRow('skillLvs', skillLevelId)?.damageA ?? 10_000) / 10_000;
  const happens = (chance: number): boolean => chance > 0 && clock.chance() < chance;
  const isLucky = happens(attacker.prop(propId.luck) / fullLuck);
  const power = (isLucky ? attacker.prop(attack[1]) : draw(attack, attacker)) * share;
  const skillId = Math.floor(skillLevelId / 1000);
  const level = attacker.prop(criticalLevel) - target.prop(toughness);
  const critical =
    skillId === beastSkill.tiger || happens(0.05 + level / 1000 + attacker.prop(criticalRate) / 10_000);
  const might = critical ? 1.5 + attacker.prop(criticalDamage) / 10_000 : 1;
  // However much reduction the target has, a tenth gets through.
  const taken = Math.max(0.1, 1 - target.prop(damageReduction) / 10_000);
  const blocked = happens(target.prop(block) / 1000) ? 0.5 : 1;
  // The tenth is a floor against defence alone: power 1000 against 950 gives 100, and a block then
  // halves that to 50.
  const blow = Math.max(power / 10, power - draw(defence, target)) * might * taken * blocked;
  const damage = Math.max(1, Math.round(blow + attacker.bonusDamage(clock, skillId)));
  const isCut = target instanceof MonsterActor;
  const cut = isCut ? attacker.prop(propId.cutting) + (power * attacker.prop(cuttingShare)) / 10_000 : 0;
  return { damage, cut: Math.round(cut), type: critical ? DamageType.CRITICAL : DamageType.NORMAL };
}
