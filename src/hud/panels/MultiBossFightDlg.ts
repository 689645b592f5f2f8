/*
 * Turns the pushed damage into rows without sorting them: the place in the push is the rank, so
 * index 0 becomes rank 1.
 */
import type { pb } from '#pb';
import { DamageRankDlg, damageOf } from './DamageRankDlg';
import type { RankEntry } from './rankRows';

/** The server has already put them in order. */
export class MultiBossFightDlg extends DamageRankDlg {
  protected toEntries(ranks: readonly pb.FightRankInfo[]): RankEntry[] {
    return ranks.map((info, index) => ({
      id: info.userId,
      name: info.name,
      score: damageOf(info),
      rank: index + 1,
    }));
  }
}
