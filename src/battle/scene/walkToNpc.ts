/*
 * Brings the main role to an NPC of the current scene, faces it, follows the link and announces
 * the talk. One callback does the talking: it runs at once when the role is near enough, otherwise
 * it is handed to the movement. A target in another scene ends in leaving the current battle.
 */
import { Data } from '#data';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { MainRoleActor } from '../actor/role/MainRoleActor';
import { ActorType } from '../codes';
import type { BattleScene } from './BattleScene';

/** Cells from which one can talk. */
const talkDistance = 3;
const straightPath = 1;

/** The main role goes to an NPC and does there what the link says; out of another scene it only leaves this one. */
export function walkToNpc(
  battle: BattleScene,
  role: MainRoleActor,
  npcId: number,
  link: readonly unknown[],
  showsPathFinding: boolean,
): void {
  const { fight, pref, pathFind } = gameGlobal.manager;
  role.lockedTarget = null;
  const npc = Data.getNPC(npcId);
  if (!npc) return;
  if (npc.sceneId !== battle.sceneId) {
    fight.exitCurrentBattle();
    return;
  }
  pref.autoFight = false;
  // The NPC's actor is looked up only when this runs, because a walk may lie between the request
  // and the talk.
  const talk = (): void => {
    const actor = battle.actorTeam.getNpcActor(npcId);
    if (actor?.actorType !== ActorType.NPC) return;
    role.dir = role.getFaceDir(actor.actorView);
    void gameGlobal.manager.link.doLinkTo(link as number[]);
    eventBus.event(GameEvent.NPC_TALK_TASK_CHECK, npcId);
  };

  if (role.getDistance(npc.positionX, npc.positionY) <= talkDistance) {
    role.stopMove();
    talk();
    return;
  }
  const cells =
    battle.map?.getMovablePosAround4(
      npc.positionX,
      npc.positionY,
      talkDistance,
      talkDistance,
      talkDistance,
    ) ?? [];
  // Squared distance is enough for sorting: from (10, 10) the cell (13, 14) gives 9 + 16 = 25.
  const farness = ({ x, y }: { x: number; y: number }): number => (x - role.x) ** 2 + (y - role.y) ** 2;
  const [nearest] = cells.sort((one, other) => farness(one) - farness(other));
  // Without a map the list is empty, so nothing moves and no path finding is shown.
  if (!nearest || !role.tweenMoveTo(nearest.x, nearest.y, talk, straightPath)) return;
  if (showsPathFinding) pathFind.start();
}
