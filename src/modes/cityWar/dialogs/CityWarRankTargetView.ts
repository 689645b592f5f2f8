/*
 * Shows the player's score, how far the next target is, and a row for each of three targets with
 * its reward. showScores derives it all from the server's answer and the award row. A click only
 * sends a request; the pickup event then runs load, so a row doesn't change its state by itself.
 */
import type { Data } from '#data';
import type { Box, Label, ProgressBar } from '#engine';
import type { pb } from '#pb';
import type { List } from '../../../base/component/List';
import { GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { formatDateTimeCn } from '../../../shell/time/localTime';
import type { TargetRow } from './CityWarRankTargetCellView';
import { ScoreView } from './ScoreView';

/** Scores that are rewarded as soon as the player has reached them. */
export class CityWarRankTargetView extends ScoreView {
  override _modelEvents = [GameEvent.NET_RECONNECTED, GameEvent.CITY_WAR_AWARDSPICKUP];
  declare lblIntegralVal: Label;
  declare lblTime: Label;
  declare boxNext: Box;
  declare lblNext: Label;
  declare lblDone: Label;
  declare barNext: ProgressBar;
  declare lstTarget: List;

  protected override showScores(scores: pb.MineGetAwardsListAck, row: Data.MineScoreAward): void {
    const { score, startTime, targetAwards } = scores;
    // The first target above the score, which is the nearest only while targetParam ascends. With
    // targets 100, 300 and 600 and a score of 300, the 300 counts as reached, next is 600, 300
    // points are missing and the bar stands at 0.5.
    const next = row.targetParam.find((target) => target > score);
    this.boxNext.visible = next !== undefined;
    this.lblDone.visible = next === undefined;
    this.lblNext.text = String((next ?? score) - score);
    this.barNext.value = next === undefined ? 1 : score / next;
    this.lblIntegralVal.text = String(score);
    this.lblTime.text = formatDateTimeCn(startTime);
    const awards = [row.targetReward1, row.targetReward2, row.targetReward3];
    // Reward and target belong together by position; each row gets the full list of states and
    // finds its own by target score.
    this.lstTarget.data = awards.map(
      (award, place): TargetRow => ({
        award,
        atScore: score,
        targetScore: row.targetParam[place] ?? 0,
        awardType: targetAwards,
      }),
    );
  }

  protected onLstTargetCellChildClick(_event: unknown, index: number): void {
    const { cityWar } = gameGlobal.manager;
    const { targetScore } = this.lstTarget.getItem(index) as TargetRow;
    void cityWar.sendAwardsPickupReq(targetScore, cityWar.regionType);
  }

  onCityWarAwardsPickup(): void {
    void this.load();
  }
}
