/*
 * Draws one boss from two sources: the fixed row of the configuration and the changing detail that
 * the `multiBoss` manager holds. `updateData` picks the parts by the boss's kind: a free one hides
 * the count of tries, a timed one shows its hours instead of its life, and a counted one may show
 * when the next try comes. Rewards follow later, as their rows are loaded. A click checks the
 * state again before it leads into the fight.
 */
import { Data } from '#data';
import type { Box, Label } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, queueMessage } from '../../shell/messages';
import { padZero } from '../../shell/text/numberTexts';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import { MultiBossKind } from './bossCodes';
import { deadBoss } from './MultiBossManager';

const shownReward = 5;
const countColors = { some: '#15b100', none: '#f00000' } as const;

/** Card of a boss that many fight together. */
export class MultiBossCellView extends CellView {
  declare imgBg: ImageView;
  declare lblName: Label;
  declare boxCount: Box;
  declare lblCount: Label;
  /** When the next chance comes. */
  declare lblTip: Label;
  declare lblInfo: Label;
  declare lblInfo2: Label;
  declare lstRewards: List;
  declare btnChallenge: Button;

  private readonly latestRewards = new LatestOnly(this);
  private row: Data.MultiPlayerBoss | null = null;
  private isEnabled = false;

  /**
   * Read from the manager at each use and not kept, so a click judges by the state of that moment.
   */
  private get detail(): pb.MultiplayerBossInfo | undefined {
    return this.row ? gameGlobal.manager.multiBoss.getDetail(this.row.id) : undefined;
  }

  override updateData(bossId: number): void {
    // The list is emptied just for another boss; an update of the same one keeps its rewards in
    // sight until the new rows are there.
    if (this.row?.id !== bossId) this.lstRewards.data = [];
    this.row = Data.getMultiPlayerBoss(bossId);
    const { row, detail } = this;
    // Both countdowns end before anything is written, as the cell may now show another boss or a
    // kind whose labels hold plain text.
    this.stopCountdown(this.lblTip);
    this.stopCountdown(this.lblInfo2);
    if (!row || !detail) return;
    this.imgBg.skin = `multiBoss.d/${row.uiBackground}.png`;
    this.lblName.text = Data.getScene(row.sceneid)?.mapName ?? '';
    const isAlive = detail.bossStatus !== deadBoss;
    // Free bosses can be fought without tries left; the other kinds need at least one.
    this.isEnabled = row.type === MultiBossKind.free || detail.lessTimes > 0;
    this.btnChallenge.gray = !this.isEnabled;
    this.btnChallenge.badge = isAlive && this.isEnabled;
    this.showCount(row, detail);
    if (row.type === MultiBossKind.timed) this.showHours(row);
    else this.showLife(detail);
    void this.showRewards(detail);
  }

  private showCount(
    { type, battleNumMax }: Data.MultiPlayerBoss,
    { lessTimes, countRecover }: pb.MultiplayerBossInfo,
  ): void {
    this.boxCount.visible = type !== MultiBossKind.free;
    this.lblCount.text = `${lessTimes}/${battleNumMax}`;
    this.lblCount.color = lessTimes > 0 ? countColors.some : countColors.none;
    this.lblTip.text = type === MultiBossKind.timed ? '每天5点刷新' : '';
    // `countRecover` is a moment in seconds, not a duration, so it is compared with the server's
    // time. One that has passed starts no countdown.
    const recoversAt = countRecover * MS_PER_SECOND;
    if (type === MultiBossKind.counted && recoversAt > serverTime())
      this.startCountdown(this.lblTip, recoversAt, { format: 'MM:ss后恢复挑战' });
  }

  private showLife({ bossStatus, coolTime }: pb.MultiplayerBossInfo): void {
    const isDead = bossStatus === deadBoss;
    this.lblInfo.visible = isDead;
    this.lblInfo.text = '复活倒计时:';
    // Stands while the boss lives; for a dead one the countdown takes over the same label.
    // `coolTime` is a moment too, so no current time is added.
    this.lblInfo2.text = '可挑战';
    if (isDead) this.startCountdown(this.lblInfo2, coolTime * MS_PER_SECOND);
  }

  private showHours({ fixedRebornTime }: Data.MultiPlayerBoss): void {
    this.lblInfo.visible = true;
    this.lblInfo.text = '开始时间：';
    // Several hours share one line, in the order of the configuration.
    const hours = fixedRebornTime.map(({ hour, minute }) => `${padZero(hour)}:${padZero(minute)}`);
    this.lblInfo2.text = `每天 ${hours.join('、')}`;
  }

  private async showRewards({ rewardConfigIds }: pb.MultiplayerBossInfo): Promise<void> {
    // Without ids nothing is loaded and the list is emptied. A failed load counts as no rows and
    // empties it too, while a missing answer from `latestRewards` leaves it as it is.
    const rows = rewardConfigIds.length
      ? await this.latestRewards.of(Data.getMultiPlayerBossRewardAsync(rewardConfigIds).catch(() => []))
      : [];
    // One row is picked by its type out of those loaded; a gap among them is skipped.
    if (rows) this.lstRewards.data = rows.find((row) => row?.type === shownReward)?.Rewards ?? [];
  }

  protected onBtnChallengeClick(): void {
    const { row, detail } = this;
    // Lacking tries are named before a dead boss. `isEnabled` dates from the last `updateData`,
    // while the life is read anew here.
    if (!this.isEnabled) queueMessage('次数不足', null, MsgStyle.errorTips);
    else if (!row || !detail || detail.bossStatus === deadBoss) queueMessage('BOSS已死亡');
    else gameGlobal.manager.fight.tryEnterMultiBossBattle(row.sceneid, row.id);
  }
}
