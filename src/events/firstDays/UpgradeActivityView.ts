/*
 * Loads the race's items and lists them by id. A claim goes through the activity manager, whose
 * event comes back here and starts a new load, so the list is never patched in place.
 */
import type { pb } from '#pb';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { levelRace } from './ActivityManager';
import type { UpgradeCellView } from './UpgradeCellView';

/** Levels that bring a reward, and more to those who reach them first. */
export class UpgradeActivityView extends View {
  override _modelEvents = [GameEvent.ACTIVITYUPGRADEDATA_UPDATE, GameEvent.NET_RECONNECTED];

  declare lstLevel: List;

  protected override onCreate(): void {
    const { guide } = gameGlobal.manager;
    // The guide asks for a button by row index and gets null while that row has no cell.
    guide.registCompFun(
      GuideTargetId.UPGRADE_ACTIVITY_LIST,
      this,
      (index) => (this.lstLevel.getCell(index) as UpgradeCellView | null)?.btnGet ?? null,
    );
    void this.load(true);
  }

  onActivityUpgradeDataUpdate(): void {
    void this.load(true);
  }

  /**
   * Loads without scrolling, so that a reconnection does not move the list under the player.
   */
  onNetReconnected(): void {
    void this.load();
  }

  private async load(scrolls = false): Promise<void> {
    const answer = await gameGlobal.manager.activity.reqLoadServiceActivity(levelRace).catch(() => null);
    if (!answer || this.destroyed) return; // the request has told the player
    // Sorts a copy; the indices sought below are those of this order.
    const items = [...answer.activityItems].sort((one, other) => one.id - other.id);
    this.lstLevel.data = items;
    if (!scrolls) return;
    const first = (status: AwardStatus): number => items.findIndex((item) => item.awardStatus === status);
    const claimable = first(AwardStatus.claimable);
    // Goes to the first claimable level, else to the first not yet reached. With claimed, claimed,
    // none that is index 2; when all are claimed the search gives -1, which becomes 0.
    this.lstLevel.scrollTo(Math.max(0, claimable >= 0 ? claimable : first(AwardStatus.none)));
  }

  protected onLstLevelCellChildClick(_event: unknown, index: number): void {
    const { id, awardStatus } = this.lstLevel.getItem(index) as pb.ServiceActivityItem;
    if (awardStatus === AwardStatus.claimable)
      void gameGlobal.manager.activity.reqServiceActivityReward(id, levelRace);
  }
}
