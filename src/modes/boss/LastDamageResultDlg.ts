/*
 * Shows who struck the last blow and the rewards for it. Both are handed to the constructor, and
 * the dialog asks for nothing itself.
 */
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import type { NewItemIcon } from '../../items/icons/NewItemIcon';
import type { Reward } from '../../shell/dropRewards';
import { showInMiddle } from '../../shell/listLayout';

const shownRewards = 5;

/** Whose blow was the last one, and what it has brought. */
export class LastDamageResultDlg extends BaseDialog {
  declare imgHead: ImageView;
  declare lblName: Label;
  declare lstReward: List;

  private readonly rewards: readonly Reward[];

  constructor(
    rewards: readonly Reward[] = [],
    private readonly killer?: { name: string; avatar: string } | null,
  ) {
    super();
    // Entries without an item id are left out here, once, so the list and `onLstRewardRender`
    // count by the same indices.
    this.rewards = rewards.filter(({ idx }) => idx);
  }

  protected override onCreate(): void {
    const { killer } = this;
    // Without a killer, name and head stay empty and the rewards are shown all the same.
    this.lblName.text = killer?.name ?? '';
    this.imgHead.skin = killer?.avatar ?? '';
    showInMiddle(this.lstReward, this.rewards, shownRewards);
  }

  protected onLstRewardRender(cell: NewItemIcon, index: number): void {
    const { idx, count } = this.rewards[index]!;
    cell.setData(idx, count);
  }

  protected onBtnGetClick(): void {
    this.close();
  }
}
