import { gameConf } from '#data';
import { BattleClock } from '../../../scene/BattleClock';
import { MS_PER_SECOND } from '../../../shell/time/units';
import { ActorState, FightType } from '../../codes';
import type { BattleActor } from '../BattleActor';
import { DamageAttackerRecord } from './DamageAttackerRecord';

/** A role that is busy with nothing yet gives its attacker this long to leave. */
const patienceMs = 1500;
const duels: readonly number[] = [FightType.ARENA, FightType.COPY_TRAVEL];

/** Whom a role has to fight back, the latest first. */
export class HurtMemory {
  private readonly records: DamageAttackerRecord[] = [];

  constructor(
    private readonly owner: BattleActor,
    /** Hatred ends by itself. */
    private readonly fades = true,
  ) {}

  /** Further hits within the time of hatred change nothing. */
  add({ id }: BattleActor): void {
    let record = this.records.find(({ attackId }) => attackId === id);
    if (!record) this.records.push((record = DamageAttackerRecord.create(id)));
    if (isForgotten(record)) record.hurtTime = BattleClock.tickTime;
  }

  /** The one to turn on now. */
  find(): BattleActor | null {
    const { battle, state } = this.owner;
    const isBusy = state !== ActorState.IDLE && state !== ActorState.APPROACH;
    const patience = !battle || isBusy || duels.includes(battle.fightType) ? 0 : patienceMs;
    let latest: BattleActor | null = null;
    let latestTime = 0;
    for (let index = this.records.length - 1; index >= 0; index--) {
      const record = this.records[index]!;
      const attacker = battle?.getBattleActorById(record.attackId);
      if (!attacker || attacker.died || (this.fades && isForgotten(record))) {
        this.records.splice(index, 1);
        record.recover();
      } else if (record.hurtTime + patience <= BattleClock.tickTime && record.hurtTime > latestTime) {
        latest = attacker;
        latestTime = record.hurtTime;
      }
    }
    return latest;
  }

  clear(): void {
    for (const record of this.records.splice(0)) record.recover();
  }
}

function isForgotten({ hurtTime }: DamageAttackerRecord): boolean {
  return hurtTime + gameConf.deletHatredTime * MS_PER_SECOND < BattleClock.tickTime;
}
