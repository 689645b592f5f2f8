/*
 * Keeps the last loaded answer in data and updates it after each action. Loading replaces the
 * whole object, a claim swaps one entry and the points, and an upgrade overwrites level, points
 * and combat. Lists pass through sortForDisplay, so views can show them as they stand. Two
 * questions are answered from the same rows: checkBadge asks whether the red point is due, hasNews
 * whether the loaded list has fallen behind.
 */
import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { grow } from '../shared/grow';

const badge = 151;

/** Achievements, one at a time of each type, and the tower that their points raise. */
export class AchieveManager extends BaseManager {
  override hearsOfChanges = false;
  data: pb.LoadAchieveAck | null = null;

  getOpenId = (): number => openTypeKey.achieve;

  reqData(): Promise<void> {
    // Taken off first, so that a repeated reqData doesn't leave two listeners.
    eventBus.off(GameEvent.CONDITION_CHANGED, this, this.updateBadge);
    eventBus.on(GameEvent.CONDITION_CHANGED, this, this.updateBadge);
    return this.reqLoadAchieve();
  }

  async reqLoadAchieve(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.LoadAchieveReq());
    // Finished types have a negative id and are dropped. The answer is stored only after sorting,
    // so nobody reads a half prepared list.
    answer.achieveList = await sortForDisplay(answer.achieveList.filter(({ achieveId }) => achieveId >= 0));
    this.data = answer;
    this.updateBadge();
  }

  async reqAchieveReward(achieveType: number): Promise<pb.GetAchieveRewardAck | null> {
    // Held across the waits, so that the answer, the sorting and the comparison below concern one
    // object even if a reload has stored another.
    const { data } = this;
    const answer = await claim(new pb.GetAchieveRewardReq({ index: achieveType }), {
      repeats: true,
      show: 'lines',
      take: ({ achieveItem, achievePoint }) => {
        if (!data) return;
        data.achievePoint = achievePoint;
        // The new entry goes to the end for now; its place is found by the sorting after the
        // claim.
        if (achieveItem) data.achieveList = replaceItem(data.achieveList, achieveItem);
      },
    });
    if (!answer || !data) return answer;
    const list = data.achieveList;
    const sorted = await sortForDisplay(list);
    // Another claim may have changed the list meanwhile.
    if (data.achieveList === list) data.achieveList = sorted;
    this.updateBadge();
    return answer;
  }

  reqUpLv(): Promise<pb.UpgradeAchieveTowerAck | null> {
    return grow(new pb.UpgradeAchieveTowerReq(), {
      badges: [badge],
      take: ({ achieveTowerLvl, achievePoint, achieveCombat }) => {
        if (this.data) Object.assign(this.data, { achieveTowerLvl, achievePoint, achieveCombat });
      },
    });
  }

  /** What the tower adds, by property id. */
  async reqAchieveProps(): Promise<ReadonlyMap<number, number>> {
    const request = new pb.GetAchievePropDetailReq();
    return (await netService.sendAndWait(request)).propDetail;
  }

  async checkBadge(): Promise<boolean> {
    if (!this.data) return false;
    const { achievePoint, achieveTowerLvl, achieveList } = this.data;
    // Both levels are asked for together: the present one tells the price, the next one whether
    // there is anything to rise to.
    const [level, next] = await Data.getAchieveTowerAsync([achieveTowerLvl, achieveTowerLvl + 1]);
    // Strictly more is needed: at a price of 50, 50 points give no red point and 51 do.
    if (level && next && achievePoint > level.upCion) return true;
    const { condition } = gameGlobal.manager;
    const rows = await getGoals(achieveList);
    return rows.some((row) => row !== null && condition.checkIsEnough(row.condition));
  }

  /** Something has been achieved since the list was loaded. */
  async hasNews(): Promise<boolean> {
    const list = this.data?.achieveList ?? [];
    const { condition } = gameGlobal.manager;
    const rows = await getGoals(list);
    return rows.some((row, index) => {
      // An entry without a row counts as known, since nothing can be said about it. One loaded at
      // 9 of 10 is news once its condition holds; one loaded at 10 of 10 was already shown as
      // done.
      const isKnown = !row || list[index]!.status >= (row.condition?.value ?? 0);
      return !isKnown && condition.checkIsEnough(row.condition);
    });
  }

  private updateBadge(): void {
    eventBus.event(GameEvent.BADGE_UPDATE, badge);
  }
}

/**
 * The rows stand at the same index as their entries, and both callers that pair them rely on this.
 * An empty list asks for nothing.
 */
async function getGoals(list: readonly pb.AchieveItem[]): Promise<(Data.Achieve | null)[]> {
  return list.length ? Data.getAchieveAsync(list.map(({ achieveId }) => achieveId)) : [];
}

/** An id of -1 says that the type has nothing left. */
function replaceItem(list: readonly pb.AchieveItem[], item: pb.AchieveItem): pb.AchieveItem[] {
  // The old entry goes by its type, since the new one has another id.
  const others = list.filter(({ achieveType }) => achieveType !== item.achieveType);
  return item.achieveId < 0 ? others : [...others, item];
}

/** What can be claimed comes first, what nobody knows last; otherwise they stand by type. */
async function sortForDisplay(list: readonly pb.AchieveItem[]): Promise<pb.AchieveItem[]> {
  const rows = await getGoals(list);
  const rankOf = (row: Data.Achieve | null, { status }: pb.AchieveItem): number => {
    if (!row) return 2;
    return status >= (row.condition?.value ?? 0) ? 0 : 1;
  };
  // Equal ranks give 0, and then the type decides. The first map makes a new array, so the list
  // passed in keeps its order.
  return list
    .map((item, index) => ({ item, rank: rankOf(rows[index] ?? null, item) }))
    .sort((one, other) => one.rank - other.rank || one.item.achieveType - other.item.achieveType)
    .map(({ item }) => item);
}
