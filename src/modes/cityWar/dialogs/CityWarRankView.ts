/*
 * Shows the player's score and place above a table of fixed length, filled from the server's ranks
 * and the award row.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import type { List } from '../../../base/component/List';
import type { KeyValue } from '../../../shell/records';
import { formatDateTimeCn } from '../../../shell/time/localTime';
import type { RankRow } from './CityWarRankCellView';
import { ScoreView } from './ScoreView';

const places = 10;

/** The ten best of the region, and what their places bring. */
export class CityWarRankView extends ScoreView {
  declare lblTime: Label;
  declare lblScore: Label;
  declare lblRank: Label;
  declare lstRank: List;

  protected override showScores(scores: pb.MineGetAwardsListAck, row: Data.MineScoreAward): void {
    const { score, endTime, myRank, ranks } = scores;
    this.lblTime.text = formatDateTimeCn(endTime);
    this.lblScore.text = String(score);
    // A place of 0 or none reads as not ranked.
    this.lblRank.text = myRank ? String(myRank) : '未上榜';
    const awards = row as unknown as Record<string, readonly KeyValue[]>;
    // Rows are made by position, so ranks must come best first: place 2 becomes ranking 3 with
    // ranks[2] and rankReward3. With fewer ranks userData is undefined and the row is still there.
    this.lstRank.data = Array.from({ length: places }, (_, place): RankRow => {
      const ranking = place + 1;
      return { ranking, userData: ranks[place], award: awards[`rankReward${ranking}`] ?? [] };
    });
  }
}
