/*
 * Fills one row of the first-kill list from its record: reward icon, name of the lord, and either
 * a button or the claimed mark. The record is kept because the button decides by its state at the
 * time of the tap. The name arrives later than the rest, so latestName guards against answers for
 * a record that the row no longer shows.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { LatestOnly } from '../../base/LatestOnly';
import type { NewItemIcon } from '../../items/icons/NewItemIcon';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { FirstKillState } from './FirstKillState';

/** Position of the tab where the lords are fought. */
const bossTab = 1;

/** One lord, and the way to him or to the reward. */
export class WildBossFirstKillCellView extends CellView {
  declare lblName: Label;
  declare imgRewardBg: ImageView;
  declare firstKillRewardView: NewItemIcon;
  declare imgClaimed: ImageView;
  declare btnFunction: Button;

  private readonly latestName = new LatestOnly(this);
  private record: pb.FirstKillInfo | null = null;

  override updateData(record: pb.FirstKillInfo): void {
    this.setData(record);
  }

  setData(record: pb.FirstKillInfo): void {
    this.record = record;
    this.showState(record);
    // Undefined both when the lord has no row in the table and when his list of rewards is empty;
    // the icon is hidden then.
    const reward = Data.getWildBossList(record.monsterId)?.firstKillRewardView[0];
    this.firstKillRewardView.visible = reward !== undefined;
    if (!reward) return;
    this.firstKillRewardView.setData(reward.key, reward.value);
    void this.showName(record.monsterId);
  }

  private showState({ rewardStat }: pb.FirstKillInfo): void {
    const isClaimable = rewardStat === FirstKillState.claimable;
    this.imgClaimed.visible = rewardStat === FirstKillState.claimed;
    // Button and mark share the right side of the row, so one shows exactly when the other
    // doesn't.
    this.btnFunction.visible = !this.imgClaimed.visible;
    this.btnFunction.label = isClaimable ? '领取' : '立即前往';
    this.btnFunction.badge = isClaimable;
  }

  private async showName(monsterId: number): Promise<void> {
    const monster = await this.latestName.of(Data.getMonsterAsync(monsterId));
    // Undefined leaves the label alone. Null means that there is no such monster, and the id
    // stands in for the name, as in BossID:12.
    if (monster !== undefined) this.lblName.text = monster?.name ?? `BossID:${monsterId}`;
  }

  protected onBtnFunctionClick(): void {
    const { record } = this;
    if (!record) return;
    // A living lord is selected in the boss list. Otherwise the reward is requested, which means a
    // claimable one, as the button is hidden after claiming.
    if (record.rewardStat === FirstKillState.alive)
      eventBus.event(GameEvent.BOSSLIST_SELECTBOSS, [bossTab, record.monsterId]);
    else void gameGlobal.manager.wildBoss.reqWildBossFirstKillReward(record.monsterId);
  }
}
