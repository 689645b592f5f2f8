/*
 * Lists the ranking of one day's race and draws its rows. Pages are loaded by a `RankingLoader`,
 * and the answers go to the goal manager, which tells `GoalDlg` about them.
 */
import type { Label } from '#engine';
import type { pb } from '#pb';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { RankingLoader } from '../../core/RankingLoader';
import { gameGlobal } from '../../shell/gameGlobal';
import { truncateByWidth } from '../../shell/text/names';
import type { GoalDay } from './GoalManager';

/** Under which the server keeps the races, one a sub-type. */
export const raceRanking = 37;
const nameWidth = 16;
/**
 * Backgrounds for ranks 0 to 2; from rank 3 on `usualRow` is used.
 */
const podium = ['goal/img_diyi.png', 'goal/img_dier.png', 'goal/img_disan.png'];
const usualRow = 'goal/img_houmian.png';

/** Who has come how far in a day's race. */
export class GoalRankView extends View {
  declare lstRank: List;

  private readonly loader = new RankingLoader();

  showDay(today: GoalDay | null): void {
    // The earlier loader is disposed of before the list is emptied, so that the new day starts
    // from nothing.
    this.loader.dispose();
    this.lstRank.data = [];
    if (!today) return;
    const { day, data } = today;
    // The callback holds on to its own `day`, so an answer is stored under the day it was asked
    // for.
    this.loader.show(this.lstRank, { type: raceRanking, subType: data.conditionId }, (answer) =>
      gameGlobal.manager.goal.setMyRankData(day, answer),
    );
  }
}

export class GoalRankCellView extends CellView {
  declare imgRow: ImageView;
  declare lblRank: Label;
  declare lblName: Label;
  declare lblScore: Label;
  declare lstReward: List;

  override updateData({ rank, name, score }: pb.RankUser): void {
    const { goal } = gameGlobal.manager;
    const today = goal.getCurTabData()?.data;
    const place = rank + 1;
    this.imgRow.skin = podium[rank] ?? usualRow;
    // Ranks 0 to 2 have a picture of their own and no number; rank 3 shows 4.
    this.lblRank.text = rank < podium.length ? '' : String(place);
    this.lblName.text = truncateByWidth(name, nameWidth);
    this.lblScore.text = `${today?.battleUpWord ?? ''}：${score}`;
    // Without a race, or with a place beyond the last limit, the row has no rewards.
    this.lstReward.data = [...((today && goal.getRankRewardByRank(today.id, place))?.rewards ?? [])];
  }
}
