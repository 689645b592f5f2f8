/** What the endurance run needs in the page: time that passes at once, and an eye on everybody. */
import { now, runtimeClasses, setClock, stepFrame } from '#engine';
import type { UIFacade } from '../../src/base/UIFacade';
import { plannedFault } from './plannedFault';

interface Figure {
  id: number;
  configId: number;
  actorType: number;
  state: number;
  hp: number;
  died: boolean;
  isMoving: boolean;
  isAttacking: boolean;
  actorView: { x: number; y: number } | null;
  update(): void;
}

interface Battle {
  sceneId: number;
  fightType: number;
  stopped: boolean;
  _paused: boolean;
  actorTeam: { mainActor: Figure | null; enumAllActors(visit: (actor: Figure) => void): void };
}

interface GamePage {
  gameGlobal: { curBattle: Battle | null; manager: { fight: { isBattleSwitching: boolean } } };
  ui: UIFacade;
}
const page = globalThis as unknown as GamePage;

const frameMs = 1000 / 30;
/** They stand in place of the world, as long as the player looks at them. */
const boards = ['CopyTravelDlg', 'CityWarDetailMapDlg'];
/** Nobody walks on one spot for so long. */
const patienceMs = 20_000;

let skippedMs = 0;
setClock(() => Date.now() + skippedMs);

/** Drawing is what takes longest, so little is drawn. */
const drawnMs = 2000;
const drawSoon = requestAnimationFrame.bind(globalThis);
globalThis.requestAnimationFrame = (draw) => setTimeout(drawSoon, drawnMs, draw) as unknown as number;

/** Lives through that much time at once, in frames that nobody sees. */
export function live(ms: number): Sight {
  for (let left = ms; left > 0.1; left -= frameMs) {
    skippedMs += frameMs;
    stepFrame(frameMs, false);
  }
  watch();
  return look();
}

/** Since when each actor has done one and the same thing in one and the same place. */
const seen = new Map<Figure, { sign: string; sinceMs: number }>();
const frozen = new Set<string>();

function watch(): void {
  const { curBattle } = page.gameGlobal;
  const present = new Set<Figure>();
  if (curBattle && !curBattle.stopped && !curBattle._paused)
    curBattle.actorTeam.enumAllActors((actor) => {
      if (actor.died || !(actor.isMoving || actor.isAttacking)) return;
      present.add(actor);
      const { x, y } = actor.actorView ?? { x: 0, y: 0 };
      const sign = `${Math.round(x)},${Math.round(y)} ${actor.state} ${actor.isMoving ? 'walks' : 'strikes'}`;
      const before = seen.get(actor);
      if (before?.sign !== sign) seen.set(actor, { sign, sinceMs: now() });
      else if (actor.isMoving && now() - before.sinceMs > patienceMs)
        frozen.add(
          `actor ${actor.configId} of type ${actor.actorType} in scene ${curBattle.sceneId}: ${sign}`,
        );
    });
  for (const actor of seen.keys()) if (!present.has(actor)) seen.delete(actor);
}

export interface Sight {
  nowMs: number;
  /** 0 between two battles. */
  sceneId: number;
  fightType: number;
  /** The player's role is there, alive, and in a battle that goes on: a lost connection lets it rest. */
  isAlive: boolean;
  /** Changes with whatever the role does or suffers. */
  sign: string;
  hasDialog: boolean;
  frozen: string[];
}

function look(): Sight {
  const { curBattle: battle, manager } = page.gameGlobal;
  const role = battle?.actorTeam.mainActor;
  const isThere = battle !== null && !battle.stopped && !manager.fight.isBattleSwitching && !!role;
  const sight: Sight = {
    nowMs: now(),
    sceneId: isThere ? battle.sceneId : 0,
    fightType: isThere ? battle.fightType : 0,
    isAlive: isThere && !battle._paused && !role.died,
    sign: role ? [role.actorView?.x, role.actorView?.y, role.hp, role.isAttacking].join() : '',
    hasDialog: page.ui.manager.popupLayer.numChildren > 0,
    frozen: [...frozen],
  };
  frozen.clear();
  return sight;
}

/** A stray tap has opened one. */
export function closeBoards(): void {
  for (const name of boards) {
    const type = runtimeClasses.get(name) as Parameters<UIFacade['closeDialog']>[0] | undefined;
    if (type && page.ui.isDialogOpen(type)) void page.ui.closeDialog(type);
  }
}

/** One actor fails in its next frame. It alone may suffer for it. */
export function breakActor(): void {
  const others: Figure[] = [];
  const team = page.gameGlobal.curBattle?.actorTeam;
  team?.enumAllActors((actor) => actor !== team.mainActor && others.push(actor));
  const [victim] = others;
  if (!victim) return;
  victim.update = () => {
    // Its class's own again: actors are used anew.
    delete (victim as Partial<Figure>).update;
    throw new Error(plannedFault);
  };
}
