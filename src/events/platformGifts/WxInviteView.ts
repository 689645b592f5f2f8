/*
 * Loads how many friends were invited and which rewards were taken, joins both to the rows of the
 * invitation table and lists them. Each cell draws itself from its joined row alone. A claim adds
 * to the taken ids held by the view, and the rows are then built anew without another load.
 */
import { Data, rowsOf } from '#data';
import type { Label } from '#engine';
import { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import { claim } from '../../core/claim';
import { showClaim } from '../../items/rewards/showClaim';
import { netService } from '../../net/netService';
import { awardStatusOf } from '../../shell/constants/awardStatus';
import { shareGame } from './shareGame';

interface Invitation {
  row: Data.UserInvitation;
  invited: number;
  isTaken: boolean;
}

/** Rewards for friends who have come. */
export class WxInviteView extends View {
  declare lstInvite: List;

  private invited = 0;
  private taken: number[] = [];

  protected override onCreate(): void {
    keepFresh(this, () => this.load());
  }

  private async load(): Promise<void> {
    const request = new pb.UserInvitationLoadReq();
    const answer = await netService.sendAndWait(request).catch(() => null);
    if (!answer || this.destroyed) return; // the request has told the player
    this.invited = answer.invitationCount;
    this.taken = answer.pickupRewardIds;
    this.showRows();
  }

  /** What has been taken sinks to the end. */
  private showRows(): void {
    const rows = rowsOf(Data.userInvitations, Data.getUserInvitation);
    // Untaken rows come first, each group by id: with 1 taken out of 1, 2 and 3, the list reads 2,
    // 3, 1.
    this.lstInvite.data = rows
      .map((row): Invitation => ({ row, invited: this.invited, isTaken: this.taken.includes(row.id) }))
      .sort((one, other) => Number(one.isTaken) - Number(other.isTaken) || one.row.id - other.row.id);
  }

  protected onBtnShareClick(): void {
    void shareGame();
  }

  protected async onLstInviteCellChildClick(_event: unknown, index: number): Promise<void> {
    // The index counts in the sorted list, not in the table, and a load during the claim may
    // reorder it, so the id is read before the wait.
    const { id } = (this.lstInvite.getItem(index) as Invitation).row;
    await claim(new pb.UserInvitationPickupRewardReq({ id }), {
      show: 'lines',
      take: () => this.taken.push(id),
    });
    if (!this.destroyed) this.showRows();
  }
}

export class WxInviteCellView extends CellView {
  declare lblTask: Label;
  declare lstReward: List;
  declare btnGet: Button;
  declare imgTaken: ImageView;

  override updateData({ row, invited, isTaken }: Invitation): void {
    // The count stops at the goal: 7 friends for a goal of 5 read as 5/5.
    this.lblTask.text = `邀请${row.count}名好友（${Math.min(invited, row.count)}/${row.count}）`;
    this.lstReward.data = row.rewards;
    showClaim(this, awardStatusOf(invited >= row.count, isTaken), '领取');
    // Taken or not, the button can be pressed only once enough friends have come.
    this.btnGet.disabled = invited < row.count;
  }
}
