/*
 * Shows one field of the world map and sends the player there. What the area row holds (title,
 * level, drops) is filled in at once; the rest comes from a chain that fetches the transfer, then
 * the boss, then the tasks. The scene id taken from the transfer is shared state: both the task
 * request and the enter button use it, so the transfer has to come first. A reconnect runs the
 * whole chain again.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { SkinPath } from '../../base/SkinPath';
import { netService } from '../../net/netService';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import type { KillTask } from './KillTaskCellView';
import type { AreaEntry } from './ZoneMapView';

const done = 1;

/** A field of the world: its lord, what he leaves, and the deeds that pay off while the player is away. */
export class WorldDesDlg extends BaseDialog {
  override _modelEvents = [GameEvent.NET_RECONNECTED];
  declare imgTitle: ImageView;
  declare imgBossHead: ImageView;
  declare lblBossName: Label;
  declare lblLv: Label;
  declare lstAward: List;
  declare lstTask: List;
  declare lblTaskProgress: Label;
  declare btnin: Button;

  private targetScene = 0;

  constructor(private readonly area: AreaEntry<Data.WorldMap>) {
    super();
  }

  protected override onCreate(): void {
    const { mapAddress, awardView, recommendLv } = this.area.data;
    // Stays off until load has stored the scene id; an earlier click would pass scene 0 to the
    // fight manager.
    this.btnin.disabled = true;
    // The last four characters are cut off, so an address of "a12.png" gives "worldmap/a12_x.png".
    this.imgTitle.skin = `worldmap/${mapAddress.slice(0, -4)}_x.png`;
    // Ids without an item row are dropped before the list sees them.
    this.lstAward.data = awardView.filter((id) => Data.getItem(id)).map((key) => ({ key, value: 1 }));
    this.lblLv.text = `${recommendLv}级`;
    this.load().catch(ui.reportFailure);
  }

  onNetReconnected(): void {
    this.load().catch(ui.reportFailure);
  }

  private async load(): Promise<void> {
    const { transferId, bossMonId } = this.area.data;
    const transfer = await Data.getTransferAsync(transferId);
    // The dialog may be closed during any of these waits, hence the check after each. Without a
    // transfer nothing further is loaded.
    if (this.destroyed || !transfer) return;
    this.targetScene = transfer.targetSceneId;
    // Enabled before boss and tasks are fetched, so that a slow or failing answer there does not
    // keep the player from going.
    this.btnin.disabled = false;
    const boss = await Data.getMonsterAsync(bossMonId[0]!);
    if (this.destroyed) return;
    this.lblBossName.text = boss?.name ?? '';
    if (boss) this.imgBossHead.skin = SkinPath.getPartnerIconSmallSkin(boss.bossIcon);
    await this.loadTasks();
  }

  private async loadTasks(): Promise<void> {
    const request = new pb.LeaveBonusTaskReq({ sceneId: this.targetScene });
    const { taskInfo } = await netService.sendAndWait(request);
    // Promise.all keeps the order of taskInfo, which lets the index below pair each task with its
    // row.
    const rows = await Promise.all(taskInfo.map(({ taskId }) => Data.getLeaveBonusTaskAsync(taskId)));
    if (this.destroyed) return;
    this.lstTask.data = taskInfo.flatMap(({ progress, awardStatus }, index): KillTask[] => {
      const row = rows[index];
      // A task without a row or a condition has no target to show and gets no cell.
      if (!row?.condition) return [];
      const { key: monsterId, value: needed } = row.condition;
      const rewards = row.icon.map((key) => ({ key, value: 1 }));
      return [
        {
          monsterId,
          text: row.desc,
          progress,
          needed,
          isDone: awardStatus === done,
          rewards,
          palesWhenDone: true,
        },
      ];
    });
    // Counted over the server's list, not over the cells: two done out of five reads "2/5".
    const finished = taskInfo.filter(({ awardStatus }) => awardStatus === done).length;
    this.lblTaskProgress.text = `${finished}/${taskInfo.length}`;
  }

  protected onBtninClick(): void {
    const { transferId } = this.area.data;
    this.close();
    gameGlobal.manager.fight.tryEnterWildCrowdsBattle(this.targetScene, true, transferId);
  }
}
