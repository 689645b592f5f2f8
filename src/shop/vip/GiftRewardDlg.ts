/*
 * Shows the goods of one gift with a button to take them, or a mark if they are taken already. The
 * caller supplies texts, state and the function that does the taking, so the dialog itself knows
 * nothing of where the gift comes from.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { gameGlobal } from '../../shell/gameGlobal';

export interface GiftReward {
  /** Picture on the title plate. */
  title?: string;
  reward: readonly Data.ItemInfo[];
  desc: string;
  canget: boolean;
  hasgot: boolean;
  /** Resolves with false when nothing was taken. */
  getFunc?: () => Promise<unknown>;
}

const cellPitch = 128;
const [margin, roomWidth] = [20, 560];

/** Shows what a gift holds, and hands it over. */
export class GiftRewardDlg extends BaseDialog {
  declare imgTitle: ImageView;
  declare imgTaken: ImageView;
  declare lblDesc: Label;
  declare lstReward: List;
  declare btnGet: Button;

  constructor(private readonly gift: GiftReward) {
    super();
  }

  protected override onCreate(): void {
    const { title, desc, reward, canget, hasgot } = this.gift;
    if (title) this.imgTitle.skin = title;
    this.lblDesc.text = desc;
    // The list grows with the goods up to a limit: three give 3 * 128 + 20 = 404, while five would
    // give 660 and are held at 540.
    this.lstReward.width = Math.min(reward.length * cellPitch + margin, roomWidth - margin);
    this.lstReward.data = [...reward];
    this.btnGet.disabled = !canget;
    this.showTaken(hasgot);
  }

  protected async onBtnGetClick(): Promise<void> {
    // A full bag stops the claim before the caller's function runs.
    if (gameGlobal.manager.bag.isFull(true)) return;
    const taken = await this.gift.getFunc?.();
    // Only an exact false keeps the button. A function that resolves with nothing, or no function
    // at all, counts as taken.
    if (taken !== false && !this.destroyed) this.showTaken(true);
  }

  private showTaken(isTaken: boolean): void {
    this.btnGet.visible = !isTaken;
    this.imgTaken.visible = isTaken;
  }
}
