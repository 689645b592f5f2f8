/*
 * Shows today's awards for online time as a list and lets the player claim them. showRewards asks
 * the manager for the state of each row and marks at most one as ticking; it runs at creation,
 * when a cell's countdown ends and when the online badge changes. scrollToNext reads the rows last
 * given to the list, so it has to follow showRewards.
 */
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { OnlineRewardCellView, type OnlineRewardEntry } from './OnlineRewardCellView';
import { onlineBadge } from './OnlineRewardManager';

const scrollMs = 100;

/** What the player gets for the time that he has been online today. */
export class OnlineRewardDlg extends BaseDialog {
  override _modelEvents = [GameEvent.BADGE_UPDATE]; // follows every load, claim and new day

  declare lstReward: List;

  constructor() {
    super();
    this.addPreLoad(gameGlobal.manager.online.prepareData());
  }

  protected override onCreate(): void {
    const { guide } = gameGlobal.manager;
    guide.registCompFun(
      GuideTargetId.ONLINE_REWARD_LIST,
      this,
      (index) => (this.lstReward.getCell(index) as OnlineRewardCellView | null)?.btnGet ?? null,
    );
    this.lstReward.on(OnlineRewardCellView.TICK_END, this, this.showRewards);
    this.showRewards();
    this.callLater(this.scrollToNext);
  }

  onBadgeUpdate(...badges: (number | number[])[]): void {
    // A badge may come alone or inside an array; flat makes one list of both.
    if (badges.flat().includes(onlineBadge)) this.showRewards();
  }

  private showRewards(): void {
    const { online } = gameGlobal.manager;
    const states = online.dayReward.map((row) => ({ row, state: online.getAwardState(row) }));
    // The first award with a known time ahead ticks. Time 0 stands for a claimable, claimed or
    // unknown one, so with times 0, 0, 5000, 9000 it is index 2; with no match, -1 equals no index
    // and nothing ticks.
    const next = states.findIndex(({ state }) => state.status === AwardStatus.none && state.time > 0);
    this.lstReward.data = states.map(
      (entry, index): OnlineRewardEntry => ({ ...entry, isTicking: index === next }),
    );
  }

  /** To what can be claimed, else to what comes next. */
  private scrollToNext(): void {
    const entries = this.lstReward.data as OnlineRewardEntry[];
    const claimable = entries.findIndex(({ state }) => state.status === AwardStatus.claimable);
    const target = claimable >= 0 ? claimable : entries.findIndex(({ isTicking }) => isTicking);
    // Neither -1, when nothing was found, nor the first row moves the list.
    if (target > 0) this.lstReward.reveal(target, scrollMs);
  }

  protected async onLstRewardCellChildClick(_event: unknown, index: number): Promise<void> {
    const { row } = this.lstReward.getItem(index) as OnlineRewardEntry;
    const isTaken = await gameGlobal.manager.online.reqGetReward(row.id);
    // The dialog may be gone by the time the answer arrives.
    if (isTaken && !this.destroyed) this.scrollToNext();
  }
}
