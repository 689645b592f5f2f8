import { closeScreen } from '../../core/link/openScreen';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { gameGlobal } from '../../shell/gameGlobal';

/** What the button of a daily task does, wherever the task is listed. */
export function pickUpOrGo(id: number): void {
  const { dailyTask } = gameGlobal.manager;
  if (dailyTask.getTaskDataById(id)?.finalRewardStatus === AwardStatus.claimable) {
    void dailyTask.reqDailyTaskPickup(id);
    return;
  }
  closeScreen('DailyTaskDlg');
  dailyTask.jumpTo(id);
}
