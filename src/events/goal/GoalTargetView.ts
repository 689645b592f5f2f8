/*
 * Lists the targets of a day with their rewards and what the player can do about them. `showDay`
 * sets the day, and both events build the rows anew from the goal manager, so a claimed reward
 * moves to the end without further work here.
 */
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { AwardStatus, awardStatusOf } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { type TargetRow, TargetRowView } from '../targets/TargetRowView';

/**
 * The pictures are numbered 1 to 10 and repeat: id 312 gives 2, while 310 leaves 0 and therefore
 * takes 10.
 */
const pictures = 10;

export class GoalTargetCellView extends TargetRowView {}

/** What a day's race pays everybody who comes far enough. */
export class GoalTargetView extends View {
  override _modelEvents = [GameEvent.GOAL_TAEGET_INFO_LOADED, GameEvent.CONDITION_CHANGED];

  declare lstTarget: List;

  private dayId = 0;

  showDay(dayId: number): void {
    // Remembered because the events that redraw the list don't name a day. `GoalDlg` passes 0 when
    // there is no race.
    this.dayId = dayId;
    this.onGoalTargetInfoLoaded();
  }

  onConditionChanged(): void {
    this.onGoalTargetInfoLoaded();
  }

  onGoalTargetInfoLoaded(): void {
    const { goal, recharge } = gameGlobal.manager;
    const targets = goal.dailyRewardSort(goal.getDailyAwardByType(this.dayId), this.dayId);
    this.lstTarget.data = targets.map((target): TargetRow => {
      const { id, battleTarget, rewards } = target;
      const isMet = goal.checkIsFinish(target, this.dayId);
      return {
        id,
        condition: battleTarget,
        rewards,
        status: awardStatusOf(isMet, goal.isGotReward(id)),
        picture: `goal/img_${id % pictures || pictures}.png`,
        todo: recharge.payEnabled ? '前往' : undefined,
      };
    });
  }

  protected onLstTargetCellChildClick(_event: unknown, index: number): void {
    const { id, status } = this.lstTarget.getItem(index) as TargetRow;
    const { goal, recharge } = gameGlobal.manager;
    // A met target that isn't taken is claimed. A click in any other row leads to the packs,
    // provided that paying is enabled.
    if (status === AwardStatus.claimable) void goal.reqGoalAward(id);
    else if (recharge.payEnabled) void openScreen('GoalHelpDlg', 'popup');
  }
}
