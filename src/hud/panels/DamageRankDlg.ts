/*
 * Keeps a damage ranking beside the boss's health. A push of ranks goes through the subclass's
 * toEntries, which settles order and ranks; the result fills the list, and the player's own entry,
 * if there is one, goes to showOwn. The list gets its rows drawn through onLstRankRender.
 */
import type { Label } from '#engine';
import type { pb } from '#pb';
import type { List } from '../../base/component/List';
import { BattleEvent } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { BossFightDlg } from './BossFightDlg';
import { type RankEntry, type RankRow, showRankRow } from './rankRows';

const damageKey = 1;

/**
 * A fighter with nothing under the key counts as 0.
 */
export const damageOf = ({ score }: pb.FightRankInfo): number => Number(score.get(damageKey) ?? 0);

/** Who has hurt the boss how much. */
export abstract class DamageRankDlg extends BossFightDlg {
  declare lstRank: List;
  declare lblMyRank: Label;
  declare lblMyHurt: Label;

  constructor(...events: string[]) {
    super(BattleEvent.UPDATE_FIGHTING_DAMAGE_RANK, ...events);
  }

  /** The server tells only of those who have hurt him. */
  protected override onCreate(): void {
    super.onCreate();
    this.lstRank.data = [];
  }

  /**
   * Has to give every entry its rank, since both the rows and the player's own label rely on it.
   */
  protected abstract toEntries(ranks: readonly pb.FightRankInfo[]): RankEntry[];

  onUpdateFightingDamageRank({ ranks }: { ranks: readonly pb.FightRankInfo[] }): void {
    const entries = this.toEntries(ranks);
    this.lstRank.data = entries;
    const own = entries.find(({ id }) => id === gameGlobal.manager.player.me.userId);
    // Without an own entry the two labels keep what they showed before.
    if (own) this.showOwn(own.rank, own.score);
  }

  protected showOwn(rank: number, damage: number): void {
    this.lblMyRank.text = String(rank);
    this.lblMyHurt.text = formatBigNumber(damage);
  }

  protected onLstRankRender(row: RankRow, index: number): void {
    const entry = this.lstRank.getItem(index) as RankEntry;
    showRankRow(row, entry, `伤害:${formatBigNumber(entry.score)}`);
  }
}
