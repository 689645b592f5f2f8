import { Data } from '#data';
import type { pb } from '#pb';
import { serverTime } from '../../../shell/time/serverTime';
import { playEffect } from '../../skill/playEffect';
import type { BattleActor } from '../BattleActor';
import { BuffType } from './BuffType';

/** How often an effect grows with the steps of its buff. */
const stepsOfEffect = 5;

/** A buff that runs on an actor. What buffs do together is worked out by their list. */
export class ActiveBuff {
  running = false;
  buffData: Data.Buff | null = null;
  /** Names this copy on its holder. */
  idx = 0;
  /** The caster; he may have left. */
  userId = 0;
  userActor: BattleActor | null = null;
  startTime = 0;
  private buffStep = 0;

  /** Only where no server runs the battle do buffs hurt by themselves. */
  protected readonly isServed: boolean;

  constructor(protected readonly holder: BattleActor) {
    this.isServed = holder.battle?.isSend ?? true;
  }

  get type(): number {
    return this.buffData?.repetibuffTypetion ?? -1;
  }

  /** Also for a running buff that begins anew, maybe with another row. */
  start(record: pb.BuffInfo): void {
    const { holder } = this;
    if (this.running) this.stopLoop();
    this.buffData = Data.getBuff(record.buffId);
    this.userId = record.id;
    this.userActor = holder.battle?.getBattleActorById(record.id) ?? null;
    this.idx = record.idx;
    this.startTime = Number(record.ts);
    this.buffStep = record.step;
    this.running = true;
    this.play(this.buffData?.buffEffect);
    this.play(this.buffData?.buffStartEffect);
    if (this.type === BuffType.NEXT_SKILL) holder.triggerSkillId = record.changeNextSkillId;
  }

  update(): void {
    const { buffTime = 0 } = this.buffData ?? {};
    if (buffTime > 0 && this.startTime + buffTime < serverTime()) this.end();
  }

  end(): void {
    if (!this.running) return;
    this.running = false;
    if (this.buffData?.buffEffect) this.stopLoop();
    else this.play(this.buffData?.buffEndEffect);
    this.userActor = null;
  }

  /** 0 shows nothing. */
  private play(effect: number | undefined): void {
    if (!effect || !this.holder.actorView) return;
    playEffect(Data.getSkillEffect(this.getSkillEffectId(effect)), this.userActor, this.holder);
  }

  private stopLoop(): void {
    const effect = this.buffData?.buffEffect;
    if (effect) this.holder.actorView?.delBuffEffect(this.getSkillEffectId(effect));
  }

  private getSkillEffectId(effect: number): number {
    return effect + Math.ceil(Math.max(0, this.buffStep) / stepsOfEffect);
  }
}
