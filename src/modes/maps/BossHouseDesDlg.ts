/*
 * Shows one floor of the boss house: its price, the kill tasks with their progress, and the reward
 * for finishing them all. The price is worked out from tables and the player's belongings on
 * opening and decides whether the player may enter. The tasks come from the server and are loaded
 * again on a zero-time refresh and after a reconnect. Each load settles areAllDone and hasGot,
 * which the reward button passes on to the gift dialog.
 */
import { Data } from '#data';
import { type Label, reportError } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { claim } from '../../core/claim';
import { openScreen } from '../../core/link/openScreen';
import { netService } from '../../net/netService';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import type { GiftReward } from '../../shop/vip/GiftRewardDlg';
import type { KillTask } from './KillTaskCellView';
import type { AreaEntry } from './ZoneMapView';

const colors = {
  enough: '#00FF00',
  short: '#FF0000',
  off: '#A9A9A9',
  on: '#FFFFFF',
  done: '#55dc00',
  open: '#e0d495',
} as const;
const boxBadge = 162;
const gap = 6;

/** A floor of the house of bosses: what it costs, and the tasks of the day. */
export class BossHouseDesDlg extends BaseDialog {
  override _modelEvents = [GameEvent.ZERO_TIME_REFRESH, GameEvent.NET_RECONNECTED];
  declare imgTitle: ImageView;
  declare lblNeedDesc1: Label;
  declare lblNeed1: Label;
  declare lblNeedDesc2: Label;
  declare lblNeed2: Label;
  declare lstTask: List;
  declare lblTaskProgress: Label;
  declare btnReward: Button;
  declare boxReward: List;

  private mayEnter = false;
  /**
   * False until the first load has answered, so the gift dialog offers nothing to collect before
   * that.
   */
  private areAllDone = false;
  private hasGot = false;

  constructor(private readonly area: AreaEntry<Data.BossHourse>) {
    super();
  }

  protected override onCreate(): void {
    const { mapAddress, rewardShow } = this.area.data;
    // Drops the four characters of the extension: "house_7.png" becomes "bossHouse/house_7_t.png".
    this.imgTitle.skin = `bossHouse/${mapAddress.slice(0, -4)}_t.png`;
    this.boxReward.data = rewardShow.map((key) => ({ key, value: 1 }));
    this.showPrice();
    this.load().catch(reportError);
  }

  protected onZeroTimeRefresh(): void {
    this.load().catch(reportError);
  }
  protected onNetReconnected(): void {
    this.load().catch(reportError);
  }

  private showPrice(): void {
    const { consume, vipFree } = this.area.data;
    // Only the first entry counts as the price; an empty list means that entering costs nothing.
    const [price] = consume;
    const owned = price ? getOwnedCount(price.key) : 0;
    const isEnough = !price || owned >= price.value;
    const isFree = gameGlobal.manager.player.me.vipLevel >= vipFree;
    // Either way in is enough: a high VIP level makes up for missing items, and the other way
    // round.
    this.mayEnter = isEnough || isFree;
    this.lblNeedDesc1.text = price ? `消耗${Data.getItem(price.key)?.name ?? ''}:` : '';
    setBehind(this.lblNeed1, this.lblNeedDesc1, price ? `${owned}/${price.value}` : '');
    this.lblNeed1.color = isEnough ? colors.enough : colors.short;
    const vip = Data.getVip(vipFree);
    this.lblNeedDesc2.text = vip ? `免消耗${vip.name}会员：` : '';
    setBehind(this.lblNeed2, this.lblNeedDesc2, isFree ? '已激活' : '未激活');
    this.lblNeed2.color = isFree ? colors.on : colors.off;
  }

  private async load(): Promise<void> {
    const request = new pb.LoadBossHourseTaskReq({ sceneId: this.area.data.sceneId });
    const { tasks, hasGot } = await netService.sendAndWait(request);
    // The dialog may have been closed while the request was under way.
    if (this.destroyed) return;
    // Sorts a copy, because sort works in place and would reorder the array of the answer.
    const shown = [...tasks]
      .sort((one, other) => one.taskId - other.taskId)
      .flatMap(({ taskId, progress }): KillTask[] => {
        const row = Data.getBossHourseTask(taskId);
        // A task without a table row drops out of the list and out of both numbers of the
        // progress.
        if (!row) return [];
        const { key: monsterId, value: needed } = row.killCondition;
        return [
          { monsterId, progress, needed, isDone: progress >= needed, rewards: row.award, color: colors.open },
        ];
      });
    const finished = shown.filter(({ isDone }) => isDone).length;
    // Without the check for length an empty list would count as finished, as 0 equals 0.
    this.areAllDone = shown.length > 0 && finished === shown.length;
    this.hasGot = hasGot;
    this.lstTask.data = shown;
    this.lblTaskProgress.text = `${finished}/${shown.length}`;
    this.lblTaskProgress.color = this.areAllDone ? colors.done : colors.short;
    this.btnReward.badge = this.areAllDone && !hasGot;
  }

  protected onBtnRewardClick(): void {
    // The flags are copied at the moment of the tap; a later load does not change a gift dialog
    // that is already open.
    const gift: GiftReward = {
      reward: this.area.data.dailyTaskReward,
      desc: '完成任务奖励',
      canget: this.areAllDone,
      hasgot: this.hasGot,
      getFunc: () => this.takeReward(),
    };
    openScreen('GiftRewardDlg', 'popup', { params: [gift], closeOnClick: true });
  }

  private async takeReward(): Promise<boolean> {
    const request = new pb.BossHourseTakeRewardReq({ sceneId: this.area.data.sceneId });
    // After a failed claim hasGot stays as it was, so the reward can be asked for again.
    if (!(await claim(request, { show: 'lines', badges: [boxBadge] }))) return false;
    this.hasGot = true;
    // The gift dialog can outlast this one, so the button may be gone when the claim succeeds.
    if (!this.destroyed) this.btnReward.badge = false;
    return true;
  }

  protected onBtninClick(): void {
    if (!this.mayEnter) {
      queueMessage('消耗材料不足，无法进入');
      return;
    }
    gameGlobal.manager.fight.tryEnterWildCrowdsBattle(this.area.data.sceneId, true, 0);
    this.close();
  }
}

/**
 * Sets the text right behind its description, which must have its own text by then because its
 * width counts: at x 20 and 100 wide, the label goes to 126.
 */
function setBehind(label: Label, description: Label, text: string): void {
  label.text = text;
  label.x = description.x + description.width + gap;
}
