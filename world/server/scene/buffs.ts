/*
 * Keeps timed states on actors, takes health through those that hurt, and sends messages about
 * both. Giving a state puts it in the target's own buff list, where its properties and checks see
 * it at once; updates first drop what has run out, then let the rest tick. Removal goes through
 * one helper, whose result names the ended states by target and idx for the message.
 */
import { pb } from '#pb';
import { BuffType } from '../../../src/battle/actor/buff/BuffType';
import { propId } from '../../../src/shell/constants/propId';
import { findRow } from '../../tables/lookup';
import type { Clock } from '../clock';
import type { Actor, RunningBuff } from './actors';

const hurting: readonly number[] = [BuffType.BURN, BuffType.POISON, BuffType.HIT];
export const binding: readonly number[] = [
  BuffType.STUN,
  BuffType.FREEZE,
  BuffType.ROOT,
  BuffType.SLEEP,
  BuffType.PETRIFY,
];
export const sheltering: readonly number[] = [BuffType.UNHURTABLE];
const hardening: readonly number[] = [BuffType.IMMUNE];
/**
 * Milliseconds. Longer than the shock's delay, so a brief shock isn't over before its blow: it
 * falls due after 700 and ends after 1000.
 */
const shortest = 1000;
/** Until the blow has landed that brings a shock: it comes from a beast that has to appear first. */
const shockMs = 700;

type Send = (message: pb.Message) => void;
/** Told of a fall by fire or poison. */
type Fell = (victim: Actor, by: Actor) => void;

/** States on the actors of one scene: the server starts and ends them and lets them hurt. */
export class Buffs {
  private nextIdx = 1;

  constructor(
    private readonly clock: Clock,
    private readonly send: Send,
    private readonly fell: Fell,
  ) {}

  give(target: Actor, buffId: number, caster: Actor): void {
    const row = findRow('buffs', buffId);
    if (!row || !target.isAlive || (row.isDeBuff && target.has(hardening))) return;
    // Such a buff names a skill in its first value; a target that doesn't know the skill gets
    // nothing.
    const changeNextSkillId = row.repetibuffTypetion === BuffType.NEXT_SKILL ? row.buffValue![0]![0] : 0;
    if (changeNextSkillId && !target.levelOf(changeNextSkillId)) return;
    const now = this.clock.nowMs;
    const cleanses = row.repetibuffTypetion === BuffType.CLEANSE;
    // Ending the same buff first renews it instead of stacking it. This must precede the push, or
    // the new one would go too.
    const deleteBuffInfos = this.end(
      target,
      ({ row: { id, isDeBuff } }) => id === buffId || (cleanses && isDeBuff === 1),
    );
    const info = {
      id: caster.objId,
      buffId,
      idx: this.nextIdx++,
      ts: now,
      targetId: target.objId,
      changeNextSkillId,
    };
    const endsAtMs = now + Math.max(shortest, row.buffTime!);
    const nextTickAtMs = now + (row.repetibuffTypetion === BuffType.HIT ? shockMs : 0);
    target.buffs.push({ info, row, caster, endsAtMs, nextTickAtMs });
    this.send(new pb.ChangeBuffNtf({ deleteBuffInfos, buff: info }));
  }

  /** A blow ends his sleep. */
  wake(target: Actor): void {
    const deleteBuffInfos = this.end(target, ({ row }) => row.repetibuffTypetion === BuffType.SLEEP);
    if (deleteBuffInfos.length > 0) this.send(new pb.ChangeBuffNtf({ deleteBuffInfos }));
  }

  update(actors: Iterable<Actor>): void {
    const now = this.clock.nowMs;
    for (const actor of actors) {
      if (actor.buffs.length === 0) continue;
      const deleteBuffInfos = this.end(actor, ({ endsAtMs }) => endsAtMs <= now);
      if (deleteBuffInfos.length > 0) this.send(new pb.ChangeBuffNtf({ deleteBuffInfos }));
      // Runs over a copy, since a fall reported during a tick may change the list.
      for (const buff of [...actor.buffs]) if (buff.nextTickAtMs <= now) this.tick(actor, buff);
    }
  }

  private tick(actor: Actor, buff: RunningBuff): void {
    if (!hurting.includes(buff.row.repetibuffTypetion!) || !actor.isAlive) return;
    // A share of the caster's attack, in parts of 10,000; without a period it hurts once.
    const [share, periodMs] = buff.row.buffValue![0]!;
    // Counted from the planned time, so late updates don't shift the rhythm. It moves on before
    // the shelter check: a sheltered tick is lost, not postponed.
    buff.nextTickAtMs += periodMs || Number.POSITIVE_INFINITY;
    if (actor.has(sheltering)) return;
    // With attack 2500 and share 300 this is 75; anything that rounds to 0 still hurts by 1.
    const pain = Math.max(1, Math.round((buff.caster.prop(propId.attackHigh) * share) / 10_000));
    // May be less than the pain, as a player's rings can soften the blow.
    const damage = actor.suffer(pain, this.clock.nowMs);
    const change = {
      targetId: actor.objId,
      idx: buff.info.idx!,
      death: actor.isAlive ? 0 : 1,
      changeHp: -damage,
      showChangeHp: -damage,
    };
    this.send(new pb.BuffHpChangeNtf({ buffHpChangeInfos: [change] }));
    if (!actor.isAlive) this.fell(actor, buff.caster);
  }

  private end(actor: Actor, ends: (buff: RunningBuff) => boolean) {
    const over = actor.buffs.filter(ends);
    actor.buffs = actor.buffs.filter((buff) => !over.includes(buff));
    return over.map(({ info }) => ({ targetId: actor.objId, idx: info.idx! }));
  }
}
