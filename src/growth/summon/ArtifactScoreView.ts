/*
 * Shows the steps of the score activity and lets the player take the rewards of those reached.
 * `load` joins the player's record with the thresholds and rewards of the activity into
 * `ScoreStep` rows, which the cells draw without asking anything further. It runs when the view
 * opens, after a reward has been taken, and when activities have been loaded while the view is
 * visible.
 */
import type { Box, Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { ActivityKind } from '../../core/activity/ActivityKind';
import type { ActivityModel } from '../../core/activity/ActivityModel';
import type { Amount } from '../../items/icons/amount';
import { ItemIcon } from '../../items/icons/ItemIcon';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { TEXT_ACTIVITY_ENDED } from '../../shell/messages';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { isTaken, nextStep } from './scoreSteps';

/**
 * One row of the list; `score` is the player's total and therefore the same in all rows.
 */
interface ScoreStep {
  score: number;
  threshold: number;
  isTaken: boolean;
  rewards: readonly Amount[];
}
type RewardRecords = Readonly<Record<string, number>>[];

/** Rewards for the points of all draws while the activity runs. */
export class ArtifactScoreView extends View {
  override _modelEvents = [GameEvent.AI_ACTIVITY_LOADED];

  declare lstItem: List;
  declare lblTime: Label;

  private readonly latest = new LatestOnly(this);

  /**
   * Looked up on each use and not kept, because the running activity can change or be missing;
   * callers return early when it is undefined.
   */
  private get activity(): ActivityModel | undefined {
    return gameGlobal.manager.aiActivity.getActivityByType(ActivityKind.SUMMON_SCORE);
  }

  protected override onCreate(): void {
    const { activity } = this;
    if (!activity) return;
    // `endTime` is in seconds, the countdown wants milliseconds.
    this.startCountdown(this.lblTime, activity.endTime * MS_PER_SECOND, {
      format: '活动剩余时间 HH:MM:ss',
      end: () => {
        this.lblTime.text = TEXT_ACTIVITY_ENDED;
      },
    });
  }

  awaken(): void {
    this.load(true).catch(ui.reportFailure);
  }

  /** With a new day there may be another one. */
  onAiActivityLoaded(): void {
    // Starts the countdown again with the end time of the activity now loaded, even while the view
    // is hidden.
    this.onCreate();
    if (this.visible) this.awaken();
  }

  protected async onLstItemCellChildClick(_event: unknown, index: number): Promise<void> {
    const { activity } = this;
    if (!activity) return;
    const { activityId } = activity;
    const { aiActivity, artifactSummon } = gameGlobal.manager;
    const { threshold } = this.lstItem.getItem(index) as ScoreStep;
    const type = ActivityKind.SUMMON_SCORE;
    // Steps are numbered from 1 in the request: the first row is sent as 1, together with its
    // threshold. A refusal leaves the list as it is.
    if (!(await aiActivity.reqActivityRedeem(activityId, type, index + 1, true, threshold))) return;
    // Stands before the `destroyed` check because the badges live outside this view and must
    // change even if it has been closed meanwhile.
    artifactSummon.updateBadges();
    if (!this.destroyed) await this.load();
  }

  /** With `force` the server is asked for the points. */
  private async load(force = false): Promise<void> {
    const { activity } = this;
    if (!activity) return;
    const { aiActivity } = gameGlobal.manager;
    const record = await this.latest.of(aiActivity.getMyActivity(activity.activityId, force));
    // Without a record the rows shown so far stay.
    if (!record) return;
    const thresholds = activity.getExValues<number[]>([]);
    const rewards = activity.getItems<RewardRecords[]>([]);
    // The thresholds decide how many rows there are. If rewards run short, the last entry is used
    // again: with 5 thresholds and 3 entries, rows 4 and 5 get the rewards of row 3.
    this.lstItem.data = thresholds.map(
      (threshold, index): ScoreStep => ({
        score: record.total,
        threshold,
        isTaken: isTaken(record, threshold),
        rewards: activity
          .changeItem(rewards[index] ?? rewards.at(-1))
          .map(({ key, value }) => ({ index: key, count: value })),
      }),
    );
    // A negative result of `nextStep` becomes 0, which puts the list at its top.
    this.lstItem.scrollTo(Math.max(0, nextStep(record, thresholds)));
  }
}

export class ArtifactScoreCellView extends CellView {
  declare lblValue: Label;
  declare lblProgress: Label;
  declare btnFunc: Button;
  declare imgGot: ImageView;
  declare boxAward: Box;

  override updateData({ score, threshold, isTaken: taken, rewards }: ScoreStep): void {
    const { lblValue, lblProgress, btnFunc } = this;
    const isReached = score >= threshold;
    lblValue.text = String(score);
    lblProgress.text = ` (${score}/${threshold})`;
    lblProgress.color = isReached ? '#24ff00' : '#8bff62';
    // Follows the points on the same line, so it is placed after their text is set.
    lblProgress.x = lblValue.x + lblValue.textWidth;
    // A taken step has the mark in place of the button. Otherwise 80 points of 100 leave the
    // button disabled, and 100 of 100 enable it with a badge.
    btnFunc.visible = !taken;
    btnFunc.disabled = !isReached;
    btnFunc.badge = isReached && !taken;
    this.imgGot.visible = taken;
    ItemIcon.drawChildsInBox(this.boxAward, rewards);
  }
}
