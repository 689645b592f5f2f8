/*
 * Shows the goods won from a beaten enemy together with his head, level and name, and closes
 * itself after a countdown. The goods come from the result handed in and are listed at once, while
 * the enemy's looks wait for monster data that loads asynchronously. The two parts don't depend on
 * each other.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { SkinPath } from '../../base/SkinPath';
import type { ItemIconView } from '../../items/icons/ItemIconView';
import { getDropRewards, type Reward } from '../../shell/dropRewards';
import { showInMiddle } from '../../shell/listLayout';
import { serverTime } from '../../shell/time/serverTime';

const shownMs = 10_000;
/** Comes with every victory, and is told elsewhere. */
const untold = 44;

/** A beaten enemy and what he leaves. */
export class CopyTravelVictoryResultDlg extends BaseDialog {
  declare imgHead: ImageView;
  declare lblLevel: Label;
  declare lblName: Label;
  declare lstItem: List;
  declare lblTips: Label;

  constructor(
    private readonly result: Pick<pb.TrigramsCopyEndNtf, 'goodsChanges'>,
    private readonly enemy: pb.TrigramsEnemyInfo,
  ) {
    super();
  }

  protected override onCreate(): void {
    // The end is a point in server time, ten seconds from now, not a duration.
    this.startCountdown(this.lblTips, serverTime() + shownMs, { format: 'S秒后自动关闭', end: this.close });
    const rewards = getDropRewards(this.result.goodsChanges);
    showInMiddle(
      this.lstItem,
      rewards.filter(({ idx }) => idx !== untold),
    );
    // Not awaited, so slow monster data doesn't hold up the rewards.
    void this.showEnemy();
  }

  private async showEnemy(): Promise<void> {
    // A failed load becomes null, and the head, level and name then stay as they were.
    const monster = await Data.getMonsterAsync(this.enemy.monsterId).catch(() => null);
    // The dialog may have been closed during the wait, and its parts must not be touched after
    // that.
    if (!monster || this.destroyed) return;
    this.imgHead.skin = SkinPath.getPartnerIconSmallSkin(monster.bossIcon);
    this.lblLevel.text = `Lv.${this.enemy.level}`;
    this.lblName.text = monster.name;
  }

  protected onLstItemRender({ viewitem }: ItemIconView, index: number): void {
    // Read from the list, not from the result: filtering has shifted the positions.
    const { idx, count } = this.lstItem.getItem(index) as Reward;
    viewitem.showItem(idx);
    viewitem.count = count;
  }
}
