import { pb } from '#pb';
import { rowsOf } from '../../../tables/build';
import type { Row } from '../../../tables/rows';
import { meets } from '../../events/meets';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';

const status = { locked: -2, neverFought: -1, fought: 0, killed: 1 } as const;

interface Feat {
  hasKilled: boolean;
  /** The reward of the first kill still waits. */
  awardWaits: boolean;
}

/** A row of bosses that a player meets alone; each opens when the one before has fallen. */
export class SoloBosses {
  private readonly featsOf = (): Map<number, Feat> => new Map();

  constructor(private readonly table: 'personalBoss' | 'guildPersonalBoss') {}

  /** The boss who lives in a scene. */
  idIn(sceneId: number): number | undefined {
    return this.rows.find((row) => row.sceneId === sceneId)?.id;
  }

  infos(player: Player): pb.PersonalBossInfo[] {
    const feats = player.part(this.featsOf);
    let isNext = true;
    return this.rows.map((row) => {
      const bossId = row.id!;
      const feat = feats.get(bossId);
      const state = feat?.hasKilled
        ? status.killed
        : !isNext || !meets(player, row.condition)
          ? status.locked
          : feat
            ? status.fought
            : status.neverFought;
      isNext = state === status.killed;
      return new pb.PersonalBossInfo({ bossId, status: state, firstKillAward: feat?.awardWaits ?? false });
    });
  }

  /** Whether a fight would be the first one with this boss. Refuses one that isn't open yet. */
  isFirstFight(player: Player, id: number): boolean {
    const state = this.stateOf(player, id);
    if (state === status.locked) throw new Refusal(1, '首领尚未解锁');
    return state === status.neverFought;
  }

  checkKilled(player: Player, id: number): void {
    if (this.stateOf(player, id) !== status.killed) throw new Refusal(1, '尚未击败该首领');
  }

  fought(player: Player, id: number): void {
    const feats = player.part(this.featsOf);
    if (!feats.has(id)) feats.set(id, { hasKilled: false, awardWaits: false });
  }

  /** That fight doesn't count. */
  forget(player: Player, id: number): void {
    player.part(this.featsOf).delete(id);
  }

  killed(player: Player, id: number): void {
    const feats = player.part(this.featsOf);
    if (!feats.get(id)?.hasKilled) feats.set(id, { hasKilled: true, awardWaits: true });
  }

  takeFirstKill(player: Player, id: number): pb.Goods {
    const feat = player.part(this.featsOf).get(id);
    if (!feat?.awardWaits) throw new Refusal(1, '没有可领取的首杀奖励');
    const goods = player.give(...this.rows.find((row) => row.id === id)!.firstdropitem!);
    feat.awardWaits = false;
    return goods;
  }

  private stateOf(player: Player, id: number): number {
    return this.infos(player).find(({ bossId }) => bossId === id)?.status ?? status.locked;
  }

  private get rows(): Row<'personalBoss'>[] {
    return [...rowsOf(this.table).values()];
  }
}
