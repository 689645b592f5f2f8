import { Data, gameConf, openTypeKey } from '#data';
import type { Box, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { SceneType } from '../../battle/codes';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitRepeatListWidth } from '../../shell/listLayout';
import { serverTime } from '../../shell/time/serverTime';

/** Opens a copy for several players with a ticket, or leads back into the one that is still running. */
export class MultiCopyDlg extends BaseDialog {
  override _modelEvents = [GameEvent.ITEM_CHANGED, GameEvent.MULTI_COPY_CHANGED];
  override moduleKey = openTypeKey.luopan;
  declare lstItem: List;
  declare lstReward: List;
  declare lblTodayCount: Label;
  /** What is chosen from while no copy is running. */
  declare boxSelInfo: Box;
  declare boxTime: Box;
  declare lblTime: Label;
  declare btnEnter: Button;

  protected override onCreate(): void {
    const kinds = Object.keys(Data.multiPlayerCopyRandomScenes).map((id) =>
      Data.getMultiPlayerCopyRandomScene(id),
    );
    this.lstItem.data = kinds;
    fitRepeatListWidth(kinds, this.lstItem, this.lstItem.cellWidth);
    this.lstItem.selectedIndex = kinds.length ? 0 : -1;
    this.onMultiCopyChanged();
  }

  /** He has opened one, it has ended, or a new day has begun. */
  protected onMultiCopyChanged(): void {
    const perDay = Number(gameConf.multiplayerCopyDayEnterTimes);
    const left = Math.max(0, perDay - gameGlobal.manager.fight.meMultiCopyDayTimes);
    this.lblTodayCount.text = `今日可进次数：${left}/${perDay}`;
    this.showRunning();
  }

  protected onLstItemSelect(): void {
    this.lstItem.refresh();
    const rewards = (this.lstItem.selectedItem as Data.MultiPlayerCopyRandomScene | undefined)?.rewards ?? [];
    this.lstReward.data = rewards;
    fitRepeatListWidth(rewards, this.lstReward, this.lstReward.cellWidth);
  }

  onItemChanged(): void {
    this.lstItem.refresh();
  }

  private showRunning(): void {
    const isRunning = runningScene() > 0;
    this.boxSelInfo.visible = this.lstItem.visible = this.lblTodayCount.visible = !isRunning;
    this.boxTime.visible = isRunning;
    if (!isRunning) return;
    const endsAt = gameGlobal.manager.fight.meMultiStartEndTime;
    this.startCountdown(this.lblTime, endsAt, { format: 'HH:MM:ss', end: this.showRunning });
  }

  protected onBtnEnterClick(): void {
    const { fight } = gameGlobal.manager;
    const kind = this.lstItem.selectedItem as Data.MultiPlayerCopyRandomScene | undefined;
    // No ticket is taken while the screen still tells of a copy that runs.
    if (this.boxTime.visible) fight.tryEnterMultiCopyBattle(runningScene());
    else if (kind) fight.onceArrived(() => void this.useTicket(kind));
  }

  private async useTicket({ itemId }: Data.MultiPlayerCopyRandomScene): Promise<void> {
    const { bag, fight } = gameGlobal.manager;
    // Where no way leads there, the ticket stays in the bag.
    if (!fight.tryEnterSceneCheck(anyCopy())) return;
    const answer = await bag.reqGiftUse(itemId, 1);
    if (!answer?.sceneId) return;
    const stayHere = (battle: unknown): void => {
      if (!battle && !this.destroyed) this.showRunning();
    };
    fight.tryEnterMultiCopyBattle(answer.sceneId, 0, stayHere, true);
  }
}

/** The player's own copy, as long as it is open. */
function runningScene(): number {
  const { meMultiStartData, meMultiStartEndTime } = gameGlobal.manager.fight;
  return meMultiStartEndTime > serverTime() ? (meMultiStartData?.sceneId ?? 0) : 0;
}

/** The server chooses the scene only when the ticket is gone, but all of them are entered alike. */
const anyCopy = (): number =>
  Number(Object.keys(Data.scenes).find((id) => Data.getScene(id)?.type === SceneType.MULTI_COPY));
