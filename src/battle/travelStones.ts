import { gameConf } from '#data';
import { pb } from '#pb';
import { netService } from '../net/netService';
import { eventBus, GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';
import { ui } from '../shell/ui';
import { SceneFunction } from './codes';

const returnStoneTransfer = 9998;
const returnSlot = 4;

/** To any place of the scene. */
export function jumpAnywhere(): void {
  const battle = gameGlobal.curBattle;
  if (!battle) return;
  if (battle.isFuncOpen(SceneFunction.RANDOM_JUMP)) battle.actorTeam.mainActor?.tryRandomJump?.();
  else ui.toast('该场景不能随机传送');
}

/** Leads out of every scene, also out of those that one can't walk out of. */
export async function returnToCity(): Promise<void> {
  const battle = gameGlobal.curBattle;
  if (!battle?.isFuncOpen(SceneFunction.RETURN)) {
    ui.toast('该场景不能使用回城石');
    return;
  }
  if (!(await battle.checkComfirm())) return;
  const answer = await netService.sendAndWait(new pb.CopyTransferInfoReq()).catch(() => null); // the request has told the player
  if (!answer) return;
  const coolDown = (entered: unknown): void => {
    if (entered) eventBus.event(GameEvent.MAIN_SET_QUICK_ITEM_CD, [returnSlot, gameConf.recallCD]);
  };
  const { fight } = gameGlobal.manager;
  fight.tryEnterWildCrowdsBattle(answer.LastMainSceneId, true, returnStoneTransfer, coolDown, 0, true);
}
