import { Data } from '#data';
import type { BaseDialog } from '../../base/BaseDialog';
import { reopenAfter } from '../../core/reopenAfter';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';

const battleScene = 4;
/** A link that makes the role walk to somebody. */
const walk = 9999;

export interface RoadTask {
  row: Data.GrowingRoad;
  status: AwardStatus;
  progress: number;
  needed: number;
}

export async function loadTasks(chapter: number): Promise<RoadTask[]> {
  const { growRoad } = gameGlobal.manager;
  const rows = await growRoad.getTaskRows(chapter);
  return rows.map((row) => ({
    row,
    status: growRoad.getTaskStatus(row.id),
    progress: growRoad.getTaskProgress(row.id),
    needed: neededBy(row.condition),
  }));
}

/** Some conditions count what their details name. */
function neededBy(condition: Data.Condition | null): number {
  const [first = 0, second = 0] = Object.values(condition?.subs ?? {});
  return condition?.value || first || second || 1;
}

export const areClaimed = (tasks: readonly RoadTask[]): boolean =>
  tasks.length > 0 && tasks.every(({ status }) => status === AwardStatus.claimed);

/** Leads to where the task is done. The screen comes back once the player has been there. */
export async function goToTask({ row }: RoadTask, from: BaseDialog, reopen: () => unknown): Promise<void> {
  const { condition, linkTo } = row;
  const target = linkTo.length ? linkTo : (Data.getConditionDesc(condition?.key ?? 0)?.linkTo ?? []);
  const opened = gameGlobal.manager.link.doLinkTo(target);
  if (target[0] === walk) {
    if (!from.destroyed) from.close();
    return;
  }
  void reopenAfter(opened, reopen);
  if (!(await opened.catch(() => null))) queueMessage('功能未开启');
}

/** Whoever has been paid for all tasks of a chapter meets its boss, once. */
export function enterBossFight(): void {
  gameGlobal.manager.fight.tryEnterGrowRoadBattle(battleScene);
}
