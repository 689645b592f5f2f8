/*
 * Keeps the buffs that run on one actor and boils them down to sums and flags. A new record passes
 * `admit`, is started and is followed by `freshBuffs`, which works everything out anew from the
 * running buffs instead of undoing single effects. Buffs that end only clear their `running` mark;
 * `update` drops them from the list and then has the sums made again. Until then the public flags
 * are a cache that may still count a buff which has just ended.
 */
import { Data } from '#data';
import type { pb } from '#pb';
import { AfterImageState } from '../../codes';
import type { BattleActor } from '../BattleActor';
import type { ActiveBuff } from './ActiveBuff';
import { BuffType } from './BuffType';
import { createBuff } from './buffKinds';

const { STUN, FREEZE, ROOT, SLEEP, COMPEL, PETRIFY, SILENCE, UNHURTABLE, IMMUNE } = BuffType;
/**
 * These forbid moving, attacking and skills; ROOT, added below, forbids moving alone.
 */
const helpless = [STUN, FREEZE, SLEEP, PETRIFY, COMPEL];
const rooted = [...helpless, ROOT];
const frozen = [FREEZE, PETRIFY];
const slowMotion = 0.5;

/** The buffs on one actor, and what they come to together. */
export class BuffList {
  /** Oldest first; ended ones stay until the next frame. */
  readonly curRunningBuffs: ActiveBuff[] = [];
  curTauntAttacker: BattleActor | null = null;
  isMoveable = true;
  isAttackable = true;
  canUseSkill = true;
  isUnHurtable = false;
  isImmune = false;

  /** By property: what is added, and by how many parts of 10,000 it is raised. */
  private readonly buffProps = new Map<number, number>();
  private readonly buffPerProps = new Map<number, number>();
  private isFrozen = false;
  private isRed = false;
  private isGreen = false;
  private isSlow = false;
  private hasTrail = false;

  constructor(private readonly holder: BattleActor) {}

  // ---------------------------------------------------------------- changes

  /** The same `idx` begins anew. */
  addBuff(record: pb.BuffInfo): void {
    const row = Data.getBuff(record.buffId);
    if (!row) return;
    // `getBuff` finds running buffs only. A restart therefore skips `admit`, and with it immunity
    // and the limit on copies, while an ended buff with this `idx` is left alone and a new one
    // made.
    (this.getBuff(record.idx) ?? this.admit(row))?.start(record);
    this.freshBuffs();
  }

  /** Null: it is refused, or did its work at once. */
  private admit(row: Data.Buff): ActiveBuff | null {
    if (row.repetibuffTypetion === BuffType.CLEANSE) {
      this.clearAllDeBuff();
      return null;
    }
    if (row.isDeBuff && this.isImmune) return null;
    // At the limit the oldest running copy makes room: with `repetitionNum` 2 and two copies
    // running, the third ends the first and two remain. 0 sets no limit.
    if (row.repetitionNum > 0 && this.getBuffIdNum(row.id) >= row.repetitionNum)
      this.getBuffByBuffId(row.id)?.end();
    const buff = createBuff(row.repetibuffTypetion, this.holder);
    this.curRunningBuffs.push(buff);
    return buff;
  }

  delBuff(idx: number): void {
    this.getBuff(idx)?.end();
    // Only the look changes at once; sums and flags follow when the next `update` finds the ended
    // buff.
    this.showLook();
  }

  clearAllDeBuff(): void {
    for (const buff of this.curRunningBuffs) if (buff.buffData?.isDeBuff) buff.end();
  }

  clearAllBuff(): void {
    // Taken out first, so that `freshBuffs` finds an empty list and the flags go back to their
    // start values.
    for (const buff of this.curRunningBuffs.splice(0)) buff.end();
    this.freshBuffs();
  }

  /** The dead keep their buffs as they are. */
  update(): void {
    const { curRunningBuffs } = this;
    if (!curRunningBuffs.length || this.holder.died) return;
    let kept = 0;
    for (let index = 0; index < curRunningBuffs.length; index++) {
      const buff = curRunningBuffs[index]!;
      if (buff.running) buff.update();
      // Kept buffs move forward over dropped ones in order, so the oldest stays first for `admit`.
      // Of A, B and C with B ended, C moves to index 1 and `kept` is 2.
      if (buff.running) curRunningBuffs[kept++] = buff;
    }
    if (kept === curRunningBuffs.length) return;
    curRunningBuffs.length = kept;
    this.freshBuffs();
  }

  /** A hit has reached the holder. */
  onAttacked(): void {
    if (this.curRunningBuffs.length && this.holder.battle?.isSend === false) this.getBuffByType(SLEEP)?.end();
  }

  // ---------------------------------------------------------------- questions

  getBuff(idx: number): ActiveBuff | undefined {
    return this.curRunningBuffs.find((buff) => buff.running && buff.idx === idx);
  }
  getBuffByBuffId(id: number): ActiveBuff | undefined {
    return this.curRunningBuffs.find((buff) => buff.running && buff.buffData?.id === id);
  }
  getBuffByType(type: number): ActiveBuff | undefined {
    return this.curRunningBuffs.find((buff) => buff.running && buff.type === type);
  }
  getBuffIdNum(id: number): number {
    return this.curRunningBuffs.filter((buff) => buff.running && buff.buffData?.id === id).length;
  }
  hasBuffByTypes(types: readonly number[]): boolean {
    return this.curRunningBuffs.some((buff) => buff.running && types.includes(buff.type));
  }
  getPorpByID(id: number): number {
    return this.buffProps.get(id) ?? 0;
  }
  getPorpPercentByID(id: number): number {
    return this.buffPerProps.get(id) ?? 0;
  }

  // ---------------------------------------------------------------- what they come to

  freshBuffs(): void {
    this.buffProps.clear();
    this.buffPerProps.clear();
    this.curTauntAttacker = null;
    // With several taunts the last living caster in the list wins, as each one replaces the one
    // before.
    for (const buff of this.curRunningBuffs) {
      if (!buff.running) continue;
      if (buff.type === BuffType.ADD_PROPS) sumUp(this.buffProps, buff);
      else if (buff.type === BuffType.RAISE_PROPS) sumUp(this.buffPerProps, buff);
      else if (buff.type === BuffType.TAUNT && buff.userActor?.died === false)
        this.curTauntAttacker = buff.userActor;
    }
    this.isMoveable = !this.hasBuffByTypes(rooted);
    this.isAttackable = !this.hasBuffByTypes(helpless);
    // Has to come after the values it builds on: a taunted actor may still attack, but not use
    // skills.
    this.canUseSkill = this.isAttackable && !this.curTauntAttacker && !this.hasBuffByTypes([SILENCE]);
    this.isUnHurtable = this.hasBuffByTypes([UNHURTABLE]);
    this.isImmune = this.hasBuffByTypes([IMMUNE]);
    this.showLook();
    this.holder.flushBuffIcons();
  }

  /** The look of all that run, so that the end of one does not undo another's. The dead fall as others do. */
  showLook(): void {
    const { holder } = this;
    // For the dead every look counts as gone, which also lets a paused view play again.
    const has = (...types: number[]): boolean => !holder.died && this.hasBuffByTypes(types);
    const [isFrozen, isRed, isGreen] = [has(...frozen), has(BuffType.BURN), has(BuffType.POISON)];
    const [isSlow, hasTrail] = [has(BuffType.SLOW_MOTION), has(BuffType.TRAIL)];
    // Each look is compared with the last one set, so `pause` and `play` are called on a change
    // and not at every refresh.
    if (isFrozen !== this.isFrozen) {
      this.isFrozen = holder.isGrayColor = isFrozen;
      if (isFrozen) holder.actorView?.pause();
      else holder.actorView?.play();
    }
    if (isRed !== this.isRed) this.isRed = holder.isRedColor = isRed;
    if (isGreen !== this.isGreen) this.isGreen = holder.isGreenColor = isGreen;
    if (isSlow !== this.isSlow) {
      this.isSlow = isSlow;
      if (holder.actorView) holder.actorView.frameRateMuty = isSlow ? slowMotion : 1;
    }
    if (hasTrail !== this.hasTrail) {
      this.hasTrail = hasTrail;
      if (hasTrail) holder.battle?.map?.resetActorGhostIndex(holder.dir);
      holder.afterImageState = hasTrail ? AfterImageState.ALWAYS_ON : AfterImageState.ALWAYS_OFF;
    }
  }
}

function sumUp(sums: Map<number, number>, { buffData }: ActiveBuff): void {
  // Equal keys add up, within a buff and across buffs: two buffs with 100 for one key make 200.
  for (const { key, value } of buffData?.buffValue ?? []) sums.set(key, (sums.get(key) ?? 0) + value);
}
