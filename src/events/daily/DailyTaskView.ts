/*
 * Shows what the daily task manager holds and keeps no copy of the tasks or points. Creation
 * starts a load; once it has ended, the chests are built, one is selected, and the lists and bar
 * are filled. From then on the manager's badge event brings each redraw, so claims need no redraw
 * of their own here. Tapping a chest claims it if possible and then selects it, which shows its
 * rewards.
 */
import { Data } from '#data';
import type { Box, Label, ProgressBar } from '#engine';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { systemIcons } from '../../shell/constants/systemIcons';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { DailyTaskBoxCellView } from './DailyTaskBoxCellView';
import { DailyTaskTipsDlg } from './DailyTaskTipsDlg';
import { pickUpOrGo } from './pickUpOrGo';

/** The last box sits a little before the end of the bar. */
const lastBoxShare = 0.92;
/**
 * One of the two numbers that the manager sends after it has counted points and opened boxes.
 */
const dailyBadge = 76;

/** The day's tasks, and the boxes that their points open. */
export class DailyTaskView extends View {
  override _modelEvents = [GameEvent.BADGE_UPDATE]; // follows every load, claim and push
  declare lblActive: Label;
  declare barActive: ProgressBar;
  declare boxChests: Box;
  declare lblReward: Label;
  declare lstReward: List;
  declare lstTask: List;

  private readonly chests: DailyTaskBoxCellView[] = [];
  private selectedBox = 0;

  private get manager() {
    return gameGlobal.manager.dailyTask;
  }

  protected override onCreate(): void {
    super.onCreate();
    void this.load();
  }

  private async load(): Promise<void> {
    await this.manager.prepareData().catch(() => {}); // the request has told the player
    // The view may have been closed during the wait. A failed load still goes on from here, with
    // box 1 selected when no boxes are known.
    if (this.destroyed) return;
    this.buildChests();
    this.selectBox(this.manager.getFirstBoxIdToShow());
    this.refresh();
  }

  onBadgeUpdate(...badges: number[]): void {
    // The load itself sends this event before the chests exist; load() then does the first
    // refresh, so that early one is passed over.
    if (badges.includes(dailyBadge) && this.chests.length) this.refresh();
  }

  private refresh(): void {
    const { nCurActive, nMaxActive } = this.manager;
    this.lstTask.data = this.manager.getDailyTaskItemsIds();
    this.lblActive.text = String(nCurActive);
    // The bar is scaled like the chests, so that its end meets a chest just when its points are
    // reached: with 50 of 100 points it stands at 0.46, with all 100 at 0.92. Without a maximum it
    // stays at 0 instead of dividing by it.
    this.barActive.value = nMaxActive ? (nCurActive / nMaxActive) * lastBoxShare : 0;
    for (const chest of this.chests) chest.status = this.manager.getBoxStatusById(chest.boxId);
  }

  // ---------------------------------------------------------------- boxes

  private buildChests(): void {
    const { nMaxActive } = this.manager;
    for (let id = 1; id <= Data.maxDailyTaskBoxes; id++) {
      const points = Data.getDailyTaskBox(id)?.activePoint ?? 0;
      const chest = this.boxChests.addChild(new DailyTaskBoxCellView());
      const place = nMaxActive ? (points / nMaxActive) * lastBoxShare : 0;
      // Centres the chest on its points. In a box 624 wide with chests of 88, the last one gets
      // 0.92 * 624 - 44, rounded to 530, and ends at 618, still inside the box.
      chest.x = Math.round(place * this.boxChests.width - chest.width / 2);
      chest.show(id, points);
      chest.onTap(this, this.onChestClick);
      this.chests.push(chest);
    }
  }

  private async onChestClick(boxId: number): Promise<void> {
    const { manager } = this;
    if (manager.getBoxStatusById(boxId) === AwardStatus.claimable) {
      // A full bag ends the tap before the request, and the selection stays as it was.
      if (gameGlobal.manager.bag.isFull(true)) return;
      await manager.reqDailyTaskPickupBox(boxId);
    }
    // Comes after the claim so that the rewards are read from the boxes of the answer. Boxes that
    // cannot be claimed are merely selected.
    if (!this.destroyed) this.selectBox(boxId);
  }

  private selectBox(boxId: number): void {
    this.selectedBox = boxId;
    for (const chest of this.chests) chest.isSelected = chest.boxId === this.selectedBox;
    this.lblReward.text = `每日活跃度达到${Data.getDailyTaskBox(boxId)?.activePoint ?? 0}可领取`;
    this.lstReward.data = this.manager.getRewardBoxById(boxId)?.rewards ?? [];
  }

  // ---------------------------------------------------------------- tasks

  protected onLstTaskCellChildClick(_event: unknown, index: number, child: string): void {
    // The list's data are bare task ids, as refresh() sets them, so the item is the id itself.
    const id = this.lstTask.getItem(index) as number;
    if (child === 'btnGet') pickUpOrGo(id);
    else if (child === 'btnIcon') showTips(id);
  }
}

/**
 * The task's id also finds its activity row, and the params follow the order of the dialog's
 * constructor. An icon without an entry gives an empty name.
 */
function showTips(id: number): void {
  const { pic = 0 } = Data.getDailyTask(id) ?? {};
  void ui.popup(DailyTaskTipsDlg, { params: [id, systemIcons[pic]?.name ?? ''] });
}
