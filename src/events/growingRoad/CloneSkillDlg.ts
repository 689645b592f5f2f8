/*
 * Shows the player's current chapter and moves him on when it changes. Creation and a change of
 * chapter both go through showCurrentChapter, which paints the book seen last, burns it if the
 * road is further on, and starts refresh for the tasks and the boss. A badge update runs refresh
 * alone. The click handlers claim, lead away or start the fight without touching the labels: new
 * statuses come back through the events that the manager raises after loading.
 */
import { Data, openTypeKey } from '#data';
import { type Label, reportError, Tween } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { SkinPath } from '../../base/SkinPath';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { ui } from '../../shell/ui';
import { showBossState } from './bossState';
import { findChapter, type GodSkillView } from './GodSkillView';
import { GrowRoadDlg } from './GrowRoadDlg';
import { roadBadge } from './GrowRoadManager';
import { areClaimed, enterBossFight, goToTask, loadTasks, type RoadTask } from './roadTasks';

/**
 * The fade takes 400 ms and the swap comes at 800, so the numbers change while they are invisible.
 */
const newSkillDelayMs = 800;
const fadeMs = 400;

/** The chapter on which the player is: his clone, the tasks, and the boss at the end. */
export class CloneSkillDlg extends BaseDialog {
  override moduleKey = openTypeKey.chengzhangzhilu;
  override _modelEvents = [GameEvent.BADGE_UPDATE, GameEvent.GROWROAD_CHANGE];

  declare viewSkill: GodSkillView;
  declare aniBurn: AniView;
  declare lblChapter: Label;
  declare lstTask: List;
  declare imgBoss: ImageView;
  declare lblBoss: Label;
  declare lblKilled: Label;
  declare btnFight: Button;

  private readonly latest = new LatestOnly(this);
  private chapter = 1;

  constructor() {
    super();
    // onCreate reads the chapters without waiting for them, so the road data is handed over here
    // as a preload.
    this.addPreLoad(gameGlobal.manager.growRoad.prepareData());
  }

  protected override onCreate(): void {
    const { guide } = gameGlobal.manager;
    guide.registCompFun(GuideTargetId.GROW_ROAD_LIST_ITEM, this, (index) => this.lstTask.getCell(index));
    this.showCurrentChapter();
  }

  /** Every load tells of it. */
  onBadgeUpdate(...badges: number[]): void {
    // Other modules report through the same event. The manager sends its two badges together, so
    // looking for one of them is enough.
    if (badges.includes(roadBadge)) this.refresh().catch(reportError);
  }

  onGrowRoadChange(): void {
    // The manager raises this after the badge update of the same load. The refresh begun by the
    // badge still used the old chapter; this one takes the new.
    this.showCurrentChapter();
  }

  private showCurrentChapter(): void {
    const { growRoad } = gameGlobal.manager;
    const { lastChapter, curChapter } = growRoad;
    // Set before anything else starts, because refresh and the delayed swap in showNewSkill read
    // the field and not an argument.
    this.chapter = curChapter;
    this.viewSkill.showChapter(lastChapter).catch(reportError);
    if (lastChapter < curChapter) this.showNewSkill();
    this.refresh().catch(reportError);
  }

  /** The old book burns, and the next one takes its place. */
  private showNewSkill(): void {
    // Brings the mark level at the start, so a further load during the burning does not play it
    // again. The caller has already read the old value: coming from chapter 3 to 4, book 3 is on
    // show, the mark becomes 4, and book 4 follows after the delay.
    gameGlobal.manager.growRoad.clearLvlUpMark();
    void playOnce(this.aniBurn);
    const { boxNumbers } = this.viewSkill;
    Tween.to(boxNumbers, { alpha: 0 }, fadeMs);
    this.timerOnce(newSkillDelayMs, () => {
      this.viewSkill.showChapter(this.chapter).catch(reportError);
      Tween.to(boxNumbers, { alpha: 1 }, fadeMs);
    });
  }

  private async refresh(): Promise<void> {
    const { growRoad } = gameGlobal.manager;
    // The row and the tasks are awaited as one, so the boss and the list are those of the same
    // chapter. An empty result ends the refresh and leaves the screen as it was.
    const found = await this.latest.of(Promise.all([findChapter(this.chapter), loadTasks(this.chapter)]));
    if (!found) return;
    const [row, tasks] = found;
    this.lblChapter.text = `第${toChineseNumber(this.chapter)}章`;
    this.lstTask.data = tasks;
    const status = growRoad.getChapterStatus(this.chapter);
    showBossState(this, status);
    this.btnFight.badge = status === AwardStatus.claimable;
    // The picture needs a second load, so it comes last and the texts do not wait for it. Without
    // a row or a monster the former picture stays.
    const boss = row && (await this.latest.of(Data.getMonsterAsync(row.monsterId)));
    if (boss) this.imgBoss.skin = SkinPath.getPartnerIconSmallSkin(boss.bossIcon);
  }

  protected onLstTaskCellClick(_event: unknown, index: number): void {
    const task = this.lstTask.getItem(index) as RoadTask;
    // A claimed task does nothing. After a claim the list is not changed here; the reload that
    // follows a successful one reports back through onBadgeUpdate.
    if (task.status === AwardStatus.claimable)
      void gameGlobal.manager.growRoad.reqGrowingRoadAward(task.row.id, false);
    else if (task.status === AwardStatus.none) void goToTask(task, this, () => ui.showMain(CloneSkillDlg));
  }

  protected onBtnFightClick(): void {
    // The chapter is asked first: once its boss is beaten, claimed tasks must not start another
    // fight. An empty list does not count as claimed, so it leads to the last message.
    if (gameGlobal.manager.growRoad.getChapterStatus(this.chapter) === AwardStatus.claimed)
      queueMessage('已完成所有章节');
    else if (areClaimed(this.lstTask.data as RoadTask[])) enterBossFight();
    else queueMessage('完成所有任务后可以挑战');
  }

  /** All chapters, and what they bring. */
  protected onImgBossClick(): void {
    void ui.showMain(GrowRoadDlg);
  }
}
