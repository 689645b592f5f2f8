/*
 * Keeps the server's state of the road and answers the screens' questions about it. All of it
 * arrives through load, which replaces both lists, then updates the conditions and the badges;
 * pushes and claims come back to it through reqLoadGrowingRoad. The gap between lastChapter and
 * curChapter tells that a new chapter has not been shown yet, and clearLvlUpMark closes it. Table
 * rows are fetched separately, by chapter, and kept.
 */
import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { succeeds } from '../../shell/succeeds';

const finishedChapters = 301;
export const roadBadge = 155;
const badges = [roadBadge, 154];

/** Chapters of tasks, each of which ends with a boss and makes the role's clone stronger. */
export class GrowRoadManager extends BaseManager {
  override priority = 0;
  override reloadsAfter = [GameEvent.USER_LEVEL_UP];
  override hearsOfChanges = false;
  chapters: pb.GrowingRoadChapter[] = [];
  roads: pb.GrowingRoadTask[] = [];
  /** Whose skill the player has seen last. */
  lastChapter = 0;

  /**
   * Holds promises and not rows, so callers that ask for a chapter at the same time share one
   * request.
   */
  private readonly tasks = new Map<number, Promise<Data.GrowingRoad[]>>();
  private opensInGame = false;

  getOpenId = () => openTypeKey.chengzhangzhilu;

  override onModuleOpen(moduleId: number): void {
    // Set before the call to super, so that a load started from there already finds it. Number()
    // on both sides lets a text id match a numeric one.
    this.opensInGame = Number(moduleId) === Number(this.getOpenId());
    super.onModuleOpen(moduleId);
  }

  async reqData(): Promise<void> {
    await this.load();
    // lastChapter begins at 0, so without this the dialog would burn a book on opening although no
    // chapter had just been passed.
    if (!this.isGetData) this.clearLvlUpMark();
    // The book on the home screen waits for the dialog that teaches its skill.
    if (!this.opensInGame) eventBus.event(GameEvent.GROWROAD_LOADED);
    this.opensInGame = false;
  }

  /** Settles in any case: the next push or claim loads again. */
  async reqLoadGrowingRoad(): Promise<void> {
    if (!this.isOpen) return;
    const isLoaded = await succeeds(this.load());
    // Raised after load's own badge update. The mark stays behind until a screen clears it, so
    // each further load until then raises the event again.
    if (isLoaded && this.curChapter !== this.lastChapter) eventBus.event(GameEvent.GROWROAD_CHANGE);
  }

  /** Of a task, or of a chapter. Answers whether it has come. */
  async reqGrowingRoadAward(id: number, isChapter: boolean): Promise<boolean> {
    const request = new pb.GrowingRoadAwardReq({ id, isChapter });
    const answer = await claim(request, { show: isChapter ? 'dialog' : 'lines' });
    // Reloaded before answering, so whoever waits finds the new statuses. A failed reload does not
    // turn the answer into false.
    if (answer) await this.reqLoadGrowingRoad();
    return answer !== null;
  }

  clearLvlUpMark(): void {
    this.lastChapter = this.curChapter;
  }

  get curChapter(): number {
    // Relies on load having sorted the chapters by id. Before anything is loaded it is 1.
    return this.chapters.at(-1)?.id ?? 1;
  }

  get curCompeletChapter(): number {
    // With chapters 1 to 4 this gives 3 while the fourth is not claimed, and 4 once it is. Fewer
    // than two chapters give 0.
    const [before, last] = this.chapters.slice(-2);
    if (!before || !last) return 0;
    return last.awardStatus === AwardStatus.claimed ? last.id : before.id;
  }

  async checkGrowRoadRedBadge(): Promise<boolean> {
    const { chapters, roads } = this;
    // Either list being empty means no badge, whatever the other one holds.
    if (!chapters.length || !roads.length) return false;
    return [...chapters, ...roads].some(({ awardStatus }) => awardStatus === AwardStatus.claimable);
  }

  // ---------------------------------------------------------------- what the screens show

  getChapterStatus(chapter: number): AwardStatus {
    // A chapter the server has not sent counts as none, the same as one not finished yet.
    const found = this.chapters.find(({ id }) => id === chapter);
    return (found?.awardStatus ?? AwardStatus.none) as AwardStatus;
  }

  getTaskStatus(task: number): AwardStatus {
    return (this.roads.find(({ id }) => id === task)?.awardStatus ?? AwardStatus.none) as AwardStatus;
  }

  getTaskProgress(task: number): number {
    return this.roads.find(({ id }) => id === task)?.progress ?? 0;
  }

  /** In the order of their rows, which the server keeps. */
  getTaskRows(chapter: number): Promise<Data.GrowingRoad[]> {
    let rows = this.tasks.get(chapter);
    if (!rows) {
      rows = loadTaskRows(chapter);
      // Stored before it settles, so a second call joins the request. On failure the entry is
      // removed, while the caller still gets the rejection from the promise returned.
      this.tasks.set(chapter, rows);
      rows.catch(() => this.tasks.delete(chapter)); // asked again next time
    }
    return rows;
  }

  private async load(): Promise<void> {
    const request = new pb.LoadGrowingRoadReq();
    const { chapters, roads } = await netService.sendAndWait(request);
    // The order matters: curChapter takes the last entry and curCompeletChapter the last two.
    this.chapters = chapters.sort(byId);
    this.roads = roads.sort(byId);
    // Comes after both lists are replaced, because those who hear of it read the statuses back at
    // once.
    gameGlobal.manager.condition.updateConditionByClient(finishedChapters);
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }
}

const byId = (one: { id: number }, other: { id: number }): number => one.id - other.id;

async function loadTaskRows(chapter: number): Promise<Data.GrowingRoad[]> {
  const texts = await gameGlobal.manager.reqAsyncData('growingRoads', [chapter], 'growingRoads');
  return texts.map((text) => new Data.GrowingRoad(text));
}
