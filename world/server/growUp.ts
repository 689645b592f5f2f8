/*
 * Brings a role to a level by walking the main tasks in order, simulating their kills and handing
 * each task in through the same handler that serves requests. The walk stops once the level is
 * reached; old equipment is then used up, and high roles get the features' master state.
 */
import { TaskType } from '../../src/core/task/TaskType';
import { mainTasks } from '../tables/content/tasks';
import { findRow, itemRow } from '../tables/lookup';
import { partner } from './growth/partner';
import { realm } from './growth/realm';
import { skills } from './growth/skills';
import { positions } from './items/positions';
import { isPiece } from './pieces';
import type { Player as Role } from './player';
import { dropsFor } from './scene/drops';

const levelsOfStage = 10;
/** Such a role has long since trained what there is to train. */
const trainedFrom = 50;

/** Does the main line up to a level at once: with its kills, what they drop and what the tasks pay. */
export function growUp(role: Role, level: number): void {
  const { features } = role.server;
  const { TaskDoneReq } = features.find(({ answers }) => answers && 'TaskDoneReq' in answers)!.answers!;
  const kill = (sceneId: number, monsterId: number): void => {
    const { awardItems, dropId } = findRow('monsters', monsterId)!;
    const goods = dropsFor(role, dropId!).filter(([id]) => !isPiece(id) && itemRow(id));
    role.give(...awardItems!, ...goods);
    for (const { killed } of features) killed?.(role, monsterId, sceneId);
  };
  for (const { id, type, count, target, isLevelGoal, outgrownAt = Infinity } of mainTasks) {
    if (role.level >= level) break;
    if (role.level >= outgrownAt) continue;
    const [sceneId, , monsterId] = target as [number, number, number];
    // A level goal has no fixed number of kills: it goes on until what they give has raised
    // role.level to count, and would never end if they gave no experience.
    if (isLevelGoal) while (role.level < count) kill(sceneId, monsterId);
    else if (type === TaskType.MONSTER) for (let i = 0; i < count; i++) kill(sceneId, monsterId);
    TaskDoneReq!({ taskId: id }, role);
  }
  // At level 35 the bound is 4, so pieces of stages 1 to 3 go.
  const outgrown = [...role.pieces.equips.values()].filter(
    ({ index }) => findRow('equipments', index)!.stage! < Math.ceil(role.level / levelsOfStage),
  );
  role.trade({ usedUp: outgrown.map(({ id }) => id) });
  if (role.level >= trainedFrom) for (const { master } of [skills, positions, partner, realm]) master?.(role);
}
