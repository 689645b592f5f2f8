/*
 * Tracks how far a player has come along a row of bosses, for either of two tables. What is stored
 * is just an entry per boss met, with its kill and its waiting reward; the states that clients see
 * are worked out from these by infos on each call. The checks go through the same calculation, so
 * what is shown and what is allowed agree.
 */
import { pb } from '#pb';
import { PersonalBossState } from '../../../../src/modes/boss/bossCodes';
import { rowsOf } from '../../../tables/build';
import type { Row } from '../../../tables/rows';
import { meets } from '../../events/meets';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';

interface Feat {
  hasKilled: boolean;
  /** The reward of the first kill still waits. */
  awardWaits: boolean;
}

/** A row of bosses that a player meets alone; each opens when the one before has fallen. */
export class SoloBosses {
  /**
   * A field and not a shared function, so each instance hands player.part a function of its own.
   */
  private readonly featsOf = (): Map<number, Feat> => new Map();

  constructor(private readonly table: 'personalBoss' | 'guildPersonalBoss') {}

  /** The boss who lives in a scene. */
  idIn(sceneId: number): number | undefined {
    return this.rows.find((row) => row.sceneId === sceneId)?.id;
  }

  infos(player: Player): pb.PersonalBossInfo[] {
    const feats = player.part(this.featsOf);
    // Carries the chain along: with boss 1 killed and boss 2 only fought, 2 is FIGHTING and 3 is
    // LOCKING. The order of the table's rows therefore matters.
    let isNext = true;
    return this.rows.map((row) => {
      const bossId = row.id!;
      const feat = feats.get(bossId);
      // A kill is looked at first, so a beaten boss stays beaten even if its condition is no
      // longer met.
      const state = feat?.hasKilled
        ? PersonalBossState.HAS_KILLED
        : !isNext || !meets(player, row.condition)
          ? PersonalBossState.LOCKING
          : feat
            ? PersonalBossState.FIGHTING
            : PersonalBossState.NEVER_FIGHT;
      isNext = state === PersonalBossState.HAS_KILLED;
      return new pb.PersonalBossInfo({ bossId, status: state, firstKillAward: feat?.awardWaits ?? false });
    });
  }

  /** Whether a fight would be the first one with this boss. Refuses one that isn't open yet. */
  isFirstFight(player: Player, id: number): boolean {
    const state = this.stateOf(player, id);
    if (state === PersonalBossState.LOCKING) throw new Refusal(1, '首领尚未解锁');
    return state === PersonalBossState.NEVER_FIGHT;
  }

  checkKilled(player: Player, id: number): void {
    if (this.stateOf(player, id) !== PersonalBossState.HAS_KILLED) throw new Refusal(1, '尚未击败该首领');
  }

  fought(player: Player, id: number): void {
    const feats = player.part(this.featsOf);
    // An existing entry is left alone, or a new fight would wipe out a kill and its reward.
    if (!feats.has(id)) feats.set(id, { hasKilled: false, awardWaits: false });
  }

  /** That fight doesn't count. */
  forget(player: Player, id: number): void {
    player.part(this.featsOf).delete(id);
  }

  killed(player: Player, id: number): void {
    const feats = player.part(this.featsOf);
    // Later kills change nothing, so a reward that was taken doesn't wait again.
    if (!feats.get(id)?.hasKilled) feats.set(id, { hasKilled: true, awardWaits: true });
  }

  takeFirstKill(player: Player, id: number): pb.Goods {
    const feat = player.part(this.featsOf).get(id);
    if (!feat?.awardWaits) throw new Refusal(1, '没有可领取的首杀奖励');
    const goods = player.give(...this.rows.find((row) => row.id === id)!.firstdropitem!);
    // Cleared after giving, so a failure while giving leaves the reward waiting.
    feat.awardWaits = false;
    return goods;
  }

  private stateOf(player: Player, id: number): number {
    // An id that isn't in the table counts as locked, and both checks refuse it.
    return this.infos(player).find(({ bossId }) => bossId === id)?.status ?? PersonalBossState.LOCKING;
  }

  private get rows(): Row<'personalBoss'>[] {
    return [...rowsOf(this.table).values()];
  }
}
