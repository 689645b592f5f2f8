/*
 * Turns one server hit into damage records queued on the target, without touching its health here.
 * A miss leaves no record. With a known skill and an attacker in view, the hit is split into timed
 * blows; otherwise a single record carries all of it. Losses are negative numbers, and both ways
 * cut them to the health that the target has left.
 */
import { Data } from '#data';
import { BattleClock } from '../../scene/BattleClock';
import { CombatTips } from '../../scene/effect/CombatTips';
import { DamageType } from '../../scene/effect/effectCodes';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType, SkillType, WHOLE } from '../codes';
import type { OnHitCmd } from '../commands/OnHitCmd';
import { DamageRecord, noteStart } from '../DamageRecord';

const FLYING = 3;
/** Of a hit that waits for nothing. */
const LONG_PAST = 1000;
const atOnce = [0];
/**
 * Without rates the first blow takes everything, and later ones get 0.
 */
const undivided = [WHOLE];

/**
 * A missing or empty list gives undefined, which the callers turn into 0.
 */
const oneOf = <T>(list: readonly T[] | null | undefined): T | undefined =>
  list?.[Math.floor(Math.random() * list.length)];

/**
 * Turns a hit of the server into hits that land when the attacker's skill strikes: one for each of its hit times,
 * counted from the moment when the attack began here.
 */
export function addDamage(target: BattleActor, hit: OnHitCmd, attacker: BattleActor | null): void {
  const skill = Data.getSkill(hit.skillId);
  const isWatched = concernsPlayer(target, attacker);
  if (hit.damageType === DamageType.MISS) {
    // The noted start is taken even though nothing lands, just as a real hit takes it.
    target.takeSkillHitStartTime(hit.skillId);
    if (isWatched) CombatTips.createBmpTips(target, 'tips/text_dodge_d.png', 0.7);
    return;
  }
  if (hit.isPress && isWatched)
    CombatTips.createBmpTips(target, 'tips/text_press_d.png', 0.7, 500, true, true);
  if (skill && attacker?.actorView) addHits(target, hit, attacker, skill);
  else addWhole(target, hit, attacker);
}

function concernsPlayer(target: BattleActor, attacker: BattleActor | null): boolean {
  const isMain = (actor: BattleActor | null): boolean => actor?.actorType === ActorType.MAIN_ROLE;
  return isMain(target) || target.isMyDivided || isMain(attacker);
}

function addHits(target: BattleActor, hit: OnHitCmd, attacker: BattleActor, skill: Data.Skill): void {
  const times = skill.hitTime?.length ? skill.hitTime : atOnce;
  const rates = skill.hitRate?.length ? skill.hitRate : undivided;
  const start = target.takeSkillHitStartTime(hit.skillId) ?? BattleClock.tickTime;
  const showsEffect =
    hit.damageType === DamageType.CRITICAL ||
    attacker.actorType === ActorType.MAIN_ROLE ||
    (attacker.actorType === ActorType.PARTNER && attacker.isSelfSide);
  let delay = 0;
  let hpLeft = target.hp;
  let damageLeft = hit.damage;
  let cutLeft = hit.cutDamage;
  let shieldLeft = hit.hurtShield;
  let shownLeft = hit.showHp;

  times.forEach((time, index) => {
    // Times are gaps between blows, so they add up: 0, 200, 400 land after 0, 200 and 600. A
    // negative time marks a flight, with its size as the fallback.
    delay += (time < 0 ? flightTime(-time, skill, target, attacker, delay) : time) || 0;
    const isLast = index === times.length - 1;
    // The last blow takes what remains, so rounding loses nothing. Shares round down, for losses
    // away from zero: -5 at 30, 30 and 40 percent gives -2, -2 and -1.
    const share = (left: number, whole: number): number =>
      isLast ? left : Math.floor((whole * (rates[index] ?? 0)) / WHOLE);
    const record = DamageRecord.create();
    const damage = share(damageLeft, hit.damage);
    record.cutDamage = share(cutLeft, hit.cutDamage);
    record.damageShield = record.showHurtShield = share(shieldLeft, hit.hurtShield);
    record.showHurt = share(shownLeft, hit.showHp);
    damageLeft -= damage;
    cutLeft -= record.cutDamage;
    shieldLeft -= record.damageShield;
    shownLeft -= record.showHurt;
    // Limits the loss to the health left after the earlier blows: with 450 health, shares of -300,
    // -300 and -400 become -300, -150 and 0. The shown number is not cut.
    record.damage = Math.max(damage, -hpLeft);
    hpLeft += record.damage;

    record.time = start + delay;
    record.skillId = hit.skillId;
    record.skillConfig = skill;
    record.type = skill.type;
    record.skillType = skill.skillType;
    record.skillCrashType = skill.skillClashType;
    record.effectId = (showsEffect && oneOf(skill.targetEffect)) || 0;
    record.critEffectId = oneOf(skill.targetEffect2) ?? 0;
    // Has to run before `addTo` pushes this record, because it counts back from the end of the
    // list.
    record.effectCount = countEffect(target, record.effectId, index);
    noteStart(record.attackerStartInfo, attacker.actorView);
    noteStart(record.targetStartInfo, target.actorView);
    if (attacker.actorType === ActorType.MAIN_ROLE) {
      // Blows count from 1. A common skill takes its number from the hit's link, so link 2 is blow
      // 3 for all its hit times; other skills use the index.
      const blow = 1 + (skill.skillType === SkillType.COMMON ? hit.linkNum : index);
      record.isStrongHit = blow === skill.thumpTime;
      record.isVibrate = !!skill.vibrateTime?.includes(blow);
    }
    record.buff = index === 0;
    addTo(target, record, hit, attacker, isLast && hit.isDead);
  });
}

/** Hits of a flying effect land when it arrives: `speed` is in cells a second. */
function flightTime(
  time: number,
  skill: Data.Skill,
  target: BattleActor,
  attacker: BattleActor,
  elapsed: number,
): number {
  // Elapsed time is subtracted because the caller adds it again. Value 100, distance 6, speed 12
  // and 200 elapsed give 100 + 500 - 200 = 400, so the blow lands at 600. Without a flying effect
  // of positive speed the given time stays; of several, the last counts.
  let delay = time;
  for (const { key, value } of skill.casterEffect ?? []) {
    const effect = Data.getSkillEffect(key);
    if (effect?.type === FLYING && effect.speed > 0)
      delay = value + (target.getDistance(attacker) / effect.speed) * 1000 - elapsed;
  }
  return delay;
}

/** How many of the attack's hits before this one, which are the latest on the target, have the same effect. */
function countEffect({ skillDamages }: BattleActor, effectId: number, hits: number): number {
  let count = 0;
  for (let back = 1; back <= hits; back++) if (skillDamages.at(-back)?.effectId === effectId) count++;
  return count;
}

/** Of an attacker that has gone, or without a skill: the health still changes. */
function addWhole(target: BattleActor, hit: OnHitCmd, attacker: BattleActor | null): void {
  const record = DamageRecord.create();
  record.showHurt = hit.showHp;
  record.cutDamage = hit.cutDamage;
  record.damage = Math.max(hit.damage, -target.hp);
  record.showHurtShield = record.damageShield = hit.hurtShield;
  // Lies behind the battle clock, so the record is due as soon as it is queued.
  record.time = LONG_PAST;
  record.buff = true;
  addTo(target, record, hit, attacker, hit.isDead);
}

function addTo(
  target: BattleActor,
  record: DamageRecord,
  hit: OnHitCmd,
  attacker: BattleActor | null,
  isDead: boolean,
): void {
  record.damageType = hit.damageType;
  record.attacker = attacker;
  record.isDead = isDead;
  record.triggerSkills = hit.triggerSkills;
  record.linkNum = hit.linkNum;
  target.skillDamages.push(record);
}
