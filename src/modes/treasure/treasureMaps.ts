import type { Data } from '#data';
import { gameGlobal } from '../../shell/gameGlobal';

/** The scene tells the server which map it was entered by. */
export function enterTreasureMap({ id, sceneId }: Data.TreasureBossMap): void {
  gameGlobal.manager.fight.tryEnterWildCrowdsBattle(sceneId, true, 0, null, id);
}
