import { DisplayNode, loader } from '#engine';
import { pb } from '#pb';
import { AtlasGraphicsPool } from '../base/animation/AtlasGraphicsPool';
import { AssetGroup } from '../base/component/AssetGroup';
import { netService } from '../net/netService';
import type { SceneMap } from '../scene/map/SceneMap';
import { eventBus, GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';
import { ObjectPool } from '../shell/ObjectPool';
import { PlatformEnv, platformConfig } from '../shell/platform/platformConfig';

/** Switches that the game itself reads; reachable from the page's console as `gameGlobal.debug`. */
export class DebugConsole {
  /** A kick logs the account out; otherwise the client connects again. */
  isLogout = true;
  /** Guides may start by themselves. */
  guide = true;

  /** The server has not answered everything yet. */
  get isWaiting(): boolean {
    return netService.ws.isWaiting;
  }
}

/** The player with his side (1) and the enemies (2). */
const BOTH_TEAMS = 3;
/** Middle of a cell of 72 by 48. */
const CELL_CENTER = { x: 36, y: 24 };
const LARGE_BYTES = 1024 * 1024;

/** Path of a picture to its kind; the first match counts. */
const resourceKinds: [path: RegExp, kind: string][] = [
  [/fight\.d\/mapeffect/, 'mapeffect'],
  [/spine\.d/, 'spine'],
  [/fight\.d\/role/, 'role'],
  [/fight\.d\/monster/, 'monster'],
  [/fight\.d\/npc/, 'npc'],
  [/fight\.d\/hero/, 'hero'],
  [/fight\.d\/weapon/, 'weapon'],
  [/fight\.d\/effect/, 'effect'],
  [/fight\.d\/map/, 'map'],
  [/fight\.d\/shadow/, 'shadow'],
  [/fight\.d\/blade/, 'blade'],
  [/fight\.d\/battle/, 'fightBattle'],
  [/fight\.d\/horse/, 'horse'],
  [/fight\.d\/pet/, 'pet'],
  [/fight\.d\/wings/, 'wing'],
  [/fight\.d/, 'fight'],
  [/ani\.d|char\.d/, 'ani'],
  [/sheets/, 'sheets'],
  [/item\.d/, 'item'],
  [/moduleopen\.d/, 'moduleopen'],
];

export function resourceKind(path: string): string {
  return resourceKinds.find(([pattern]) => pattern.test(path))?.[1] ?? 'other';
}

/** Further operations for who develops the game. */
export class DeveloperConsole extends DebugConsole {
  /** Test servers grant what is asked for. */
  async addGoods(id: number, count: number, args: number[] = []): Promise<void> {
    const answer = await netService.sendAndWait(new pb.DebugAddGoodsReq({ id, count, args }));
    const { me } = gameGlobal;
    if (answer.user) me?.initLoginData(answer.user);
    me?.updateData(answer.added);
    eventBus.dispatch(GameEvent.USER_PROP_CHANGED, GameEvent.HERO_CHANGED, GameEvent.EQUIP_CHANGED);
    if (me) gameGlobal.curBattle?.actorTeam.mainActor?.setSkills(me.major.skills);
  }

  /** Prints and answers the bytes of pictures by kind; large ones are named. */
  showResourceStatInfo(filter = '', maxReferences = Number.MAX_VALUE): Record<string, number> {
    const bytesByKind: Record<string, number> = { total: 0 };
    for (const { url, width, height } of loader.textures()) {
      const references = AssetGroup.resources.get(url)?.refCount ?? 0;
      if (!url.includes(filter) || references > maxReferences) continue;
      const bytes = width * height * 4;
      const kind = resourceKind(url);
      bytesByKind[kind] = (bytesByKind[kind] ?? 0) + bytes;
      bytesByKind.total! += bytes;
      if (bytes >= LARGE_BYTES)
        console.info(`${(bytes / LARGE_BYTES).toFixed(1)} MiB ${url} useNum:${references}`);
    }
    console.table(bytesByKind);
    return bytesByKind;
  }

  drawMap(show = true): void {
    if (show) this.map?.drawGrid();
    else this.map?.clearGrid();
  }

  drawGridCenter(show = true): void {
    if (show) this.map?.drawGridCenter();
    else this.map?.clearGridCenter();
  }

  drawRoleCenter(show = true): void {
    gameGlobal.curBattle?.actorTeam.enumActors(BOTH_TEAMS, ({ actorView }) => {
      if (!(actorView instanceof DisplayNode)) return;
      actorView.graphics.clear();
      if (show) actorView.graphics.circle(CELL_CENTER.x, CELL_CENTER.y, 3, '#ff0000');
    });
  }

  playGuideById(id: number): void {
    gameGlobal.manager.guide.playGuideById(id);
  }

  get gpuMemory(): number {
    return loader.gpuBytes;
  }

  /** Leaves the battle and gives up everything that was kept for the next one. */
  async exit(): Promise<void> {
    await gameGlobal.manager.fight.exitBattle();
    AtlasGraphicsPool.clearAll();
    for (const type of ObjectPool.poolMap.keys()) ObjectPool.dispose(type as new () => object);
    loader.releaseUnused();
  }

  /** Nothing outside of battles. */
  private get map(): SceneMap | undefined {
    return gameGlobal.curBattle ? gameGlobal.fightViewShared?._mapScene : undefined;
  }
}

/** Players get only the switches. */
export function createDebugConsole(): DebugConsole {
  return platformConfig.env === PlatformEnv.DEVELOPMENT ? new DeveloperConsole() : new DebugConsole();
}
