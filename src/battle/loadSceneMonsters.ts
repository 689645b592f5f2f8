import { Data } from '#data';
import { gameGlobal } from '../shell/gameGlobal';

/** The rows of every monster that has a refresh point in the scene. */
export async function loadSceneMonsters(sceneId: number): Promise<void> {
  const points = await gameGlobal.manager.fight.getMonsterRefreshAsync(sceneId);
  if (points.size) await Data.getMonsterAsync([...points.keys()]);
}
