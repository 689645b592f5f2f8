/*
 * Lets the player page through the chapters, claim task rewards and challenge the boss. Everything
 * on show goes through showChapter, which settles the chapter and its rewards and then has
 * showTasks paint the statuses, the arrows and the task rows. The fields chapter, tasks and
 * rewardCount keep what was shown, and askForFight relies on them later. Claims change nothing
 * here directly; the manager's events bring the new state.
 */
import { openTypeKey } from '#data';
import { type Label, reportError } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { type RewardRow, RewardRowView } from '../../items/rewards/RewardRowView';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { TEXT_COLOR_GREEN } from '../../shell/constants/colors';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { playerConfirms, queueMessage } from '../../shell/messages';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { ui } from '../../shell/ui';
import { showBossState } from './bossState';
import { findChapter } from './GodSkillView';
import { roadBadge } from './GrowRoadManager';
import { areClaimed, enterBossFight, goToTask, loadTasks, type RoadTask } from './roadTasks';

/**
 * The list is as wide as its rewards, up to three: two give 208, five give 312.
 */
const rewardsAtOnce = 3;
const rewardStep = 104;
const [firstButton, secondButton] = [1, 2];
/**
 * A status's place in this array is its rank in the task list, so what can be claimed stands on
 * top and what is done at the bottom.
 */
const order: readonly AwardStatus[] = [AwardStatus.claimable, AwardStatus.none, AwardStatus.claimed];

/**
 * Adds nothing to the reward row, but gives this list's cells a class of their own for the views
 * record.
 */
export class GrowRoadTaskCellView extends RewardRowView {}

/**
 * Carries the task along with its row, so a click finds the right one although the list is sorted
 * differently from the loaded tasks.
 */
type TaskRow = RewardRow & { task: RoadTask };

/** The chapters so far, one at a time: what they ask for and what they bring. */
export class GrowRoadDlg extends BaseDialog {
  override moduleKey = openTypeKey.chengzhangzhilu;
  override _modelEvents = [GameEvent.BADGE_UPDATE, GameEvent.GROWROAD_CHANGE];

  declare imgChapter: ImageView;
  declare lblChapter: Label;
  declare lblBoss: Label;
  declare lblKilled: Label;
  declare btnLeft: Button;
  declare btnRight: Button;
  declare lstReward: List;
  declare btnChest: Button;
  declare aniChest: AniView;
  declare lstTask: List;
  declare btnFight: Button;

  private readonly latest = new LatestOnly(this);
  private chapter = 1;
  /**
   * In loaded order, not in that of the list. The fight dialog counts the claimed ones from here.
   */
  private tasks: RoadTask[] = [];
  private rewardCount = 0;

  constructor() {
    super();
    this.addPreLoad(gameGlobal.manager.growRoad.prepareData());
  }

  protected override onCreate(): void {
    const { guide, growRoad } = gameGlobal.manager;
    // The guide gets the cell's button and not the whole cell, or null while there is no such
    // cell. The index is the place in the sorted list.
    guide.registCompFun(
      GuideTargetId.GROW_ROAD_LIST_ITEM,
      this,
      (index) => (this.lstTask.getCell(index) as GrowRoadTaskCellView | null)?.btnGet ?? null,
    );
    this.showChapter(growRoad.curChapter).catch(reportError);
  }

  onBadgeUpdate(...badges: number[]): void {
    // Stays on the chapter being looked at, which need not be the current one.
    if (badges.includes(roadBadge)) this.showChapter(this.chapter).catch(reportError);
  }

  onGrowRoadChange(): void {
    // A new chapter takes the player to it, even if he was paging through earlier ones.
    this.showChapter(gameGlobal.manager.growRoad.curChapter).catch(reportError);
  }

  private async showChapter(chapter: number): Promise<void> {
    const row = await this.latest.of(findChapter(chapter));
    if (!row) return;
    // The ids differ when findChapter had to step back: if chapter 11 is asked for and the rows
    // end at 10, the message appears and 10 is shown. Keeping row.id below means that the next
    // badge update asks for 10 and does not repeat the message.
    if (row.id !== chapter) queueMessage('已完成所有章节');
    this.chapter = row.id;
    this.rewardCount = row.chapterReward.length;
    this.lstReward.width = Math.min(this.rewardCount, rewardsAtOnce) * rewardStep;
    // The list gets a copy, so it does not hold the array of the table row itself.
    this.lstReward.data = [...row.chapterReward];
    this.imgChapter.skin = `growRoad.d/${row.chapterPicture}.png`;
    this.lblChapter.text = `第${toChineseNumber(row.id)}章`;
    // Awaited so that a failure in loading the tasks reaches the catch of whoever called
    // showChapter.
    await this.showTasks();
  }

  private async showTasks(): Promise<void> {
    const { growRoad } = gameGlobal.manager;
    const { chapter } = this;
    const status = growRoad.getChapterStatus(chapter);
    const isReady = status === AwardStatus.claimable;
    showBossState(this, status);
    this.aniChest.visible = this.btnChest.badge = this.btnFight.badge = isReady;
    // The arrows follow the chapters the server has sent, not the table. With 1 to 4 sent and 4 on
    // show, only the left one is visible.
    const ids = growRoad.chapters.map(({ id }) => id);
    this.btnLeft.visible = ids.includes(chapter - 1);
    this.btnRight.visible = ids.includes(chapter + 1);
    const rows = await this.latest.of(loadTasks(chapter).then(describeTasks));
    if (!rows) return;
    // Taken before the next line, where sort rearranges the rows in place.
    this.tasks = rows.map(({ task }) => task);
    // Statuses none, claimed, claimable become claimable, none, claimed. Tasks of equal status
    // keep their loaded order.
    this.lstTask.data = rows.sort((one, other) => order.indexOf(one.status) - order.indexOf(other.status));
  }

  protected onBtnLeftClick(): void {
    this.showChapter(this.chapter - 1).catch(reportError);
  }
  protected onBtnRightClick(): void {
    this.showChapter(this.chapter + 1).catch(reportError);
  }

  protected onLstTaskCellChildClick(_event: unknown, index: number): void {
    const { task } = this.lstTask.getItem(index) as TaskRow;
    if (task.status === AwardStatus.claimable) {
      void gameGlobal.manager.growRoad.reqGrowingRoadAward(task.row.id, false);
      return;
    }
    // Closed before the link is followed. goToTask closes the screen itself for a walk, but checks
    // first whether it is already destroyed; for other links its callback opens this dialog again.
    this.close();
    void goToTask(task, this, () => ui.showMain(GrowRoadDlg));
  }

  /** What a chapter brings comes with the victory over its boss. */
  protected onBtnChestClick(): void {
    // Only an unbeaten chapter is answered here. A claimed one goes on to askForFight, which has
    // its own message for it.
    if (gameGlobal.manager.growRoad.getChapterStatus(this.chapter) === AwardStatus.none)
      queueMessage('击败本章首领后即可获得');
    else void this.askForFight();
  }

  protected onBtnFightClick(): void {
    void this.askForFight();
  }

  private async askForFight(): Promise<void> {
    const { growRoad, bag } = gameGlobal.manager;
    if (growRoad.getChapterStatus(this.chapter) === AwardStatus.claimed) {
      queueMessage('本章首领已被击败');
      return;
    }
    // Counts one free slot for each reward entry, whatever its amount: five rewards and three free
    // slots leave two missing. Zero or less lets the player go on.
    const missing = this.rewardCount - bag.getLeftCount();
    if (missing > 0) {
      queueMessage(`背包空余格子不足${missing}个，无法进入`);
      return;
    }
    const isWanted = await playerConfirms(describeFight(this.tasks), {
      title: 'common.d/title/img_tiaozhanxinmo.png',
      msgAlign: 'center',
      buttons: areClaimed(this.tasks) ? firstButton : secondButton,
      buttonSkins: [{ label: '挑战' }],
    });
    // The dialog may have been destroyed while the question was open; a late yes then starts no
    // fight.
    if (!isWanted || this.destroyed) return;
    this.close();
    enterBossFight();
  }
}

/**
 * The descriptions are fetched side by side, yet the rows keep the order of the tasks. If one of
 * them fails, the whole list fails.
 */
function describeTasks(tasks: readonly RoadTask[]): Promise<TaskRow[]> {
  const { condition } = gameGlobal.manager;
  return Promise.all(
    tasks.map(async (task) => ({
      task,
      text: await condition.getDesc(task.row.condition, false),
      progress: [task.progress, task.needed] as const,
      rewards: task.row.reward,
      status: task.status,
      todo: '前往',
    })),
  );
}

/**
 * Three of five claimed gives a red (3/5), five of five a green one. Without tasks it is a red
 * (0/0), since areClaimed refuses an empty list.
 */
function describeFight(tasks: readonly RoadTask[]): string {
  const claimed = tasks.filter(({ status }) => status === AwardStatus.claimed).length;
  const color = areClaimed(tasks) ? TEXT_COLOR_GREEN : '#ff0000';
  const count = `<font color='${color}'>(${claimed}/${tasks.length})</font>`;
  return `<span>领取当前章节所有奖励后可挑战</span><br/><span>奖励领取${count}</span>`;
}
