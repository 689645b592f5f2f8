import { config } from '#app';
import { Data } from '#data';
import { loader, now, timers } from '#engine';
import { AtlasGraphicsPool } from '../../base/animation/AtlasGraphicsPool';

export const ActorResourceKind = {
  EFFECT: 0,
  MONSTER: 1,
  HERO: 2,
  ROLE: 3,
  WEAPON: 4,
  SHADOW: 5,
  NPC: 6,
  WINGS: 7,
  HORSE: 8,
  PET: 9,
  FLY_WHEEL: 10,
} as const;

/** Motions that a part of a role may have files for. */
export const ResourceMotionList: readonly string[] = [
  ...['run', 'stand', 'attack', 'attack_1', 'attack_2', 'onhit', 'magic', 'battack', 'cattack', 'show'],
  ...['jump', 'dead', 'ready', 'dattack', 'eattack', 'gattack', 'hattack', 'iattack', 'jattack', 'idle'],
];

interface Usage {
  useCount: number;
  /** Ms; 0: never. */
  lastReleaseTime: number;
}

const directions = [0, 1, 2, 3, 4];
const idleMs = 30_000;
const passMs = 1300;
const spreadDirection = 1;
const fanType = 2;

const clips = (folder: string, motions: readonly string[]) => (id: number) =>
  motions.flatMap((motion) => ActorResourceCache.getDirectionUrls(`fight.d/${folder}/${id}/`, motion));

/** Files of one resource id, by kind. */
const resouceFuns: readonly ((id: number) => string[])[] = [
  (id) => {
    const { type, direction } = Data.getSkillEffect(id) ?? {};
    const drawn = type === fanType && direction === spreadDirection ? directions : [0];
    return drawn.map((dir) => `fight.d/effect/${id}/${dir}.json`);
  },
  clips('monster', ['stand', 'run', 'attack', 'dead', 'onhit']),
  clips('hero', ['stand', 'run', 'attack', 'dead', 'battack']),
  clips('roleSp', ResourceMotionList),
  clips('weapon', ResourceMotionList),
  clips('shadow', ResourceMotionList),
  clips('npc', ['stand']),
  clips('wings', ResourceMotionList),
  clips('horse', ResourceMotionList),
  clips('pet', ResourceMotionList),
  (id) => directions.map((dir) => `fight.d/flyWheel/${id}/${dir}.json`),
];

/**
 * Frees the clips that no figure has worn for a while. It counts only while `useLRU` is off; usually the engine's
 * collector looks after the memory.
 */
export class ActorResourceCache {
  static readonly CLEAN_CD = 2000;
  static readonly MAX_DELETE_ONECE = 5;
  /** By kind, then by resource id. */
  static readonly infos = new Map<number, Map<number, Usage>>();
  private static lastReleaseTime = 0;

  static useResource(kind: number, id: number): void {
    if (config.useLRU) return;
    let usages = ActorResourceCache.infos.get(kind);
    if (!usages) ActorResourceCache.infos.set(kind, (usages = new Map()));
    const usage = usages.get(id);
    if (usage) usage.useCount++;
    else usages.set(id, { useCount: 1, lastReleaseTime: 0 });
  }

  static releaseResource(kind: number, id: number): void {
    const usage = config.useLRU ? undefined : ActorResourceCache.infos.get(kind)?.get(id);
    if (!usage) return;
    usage.useCount = Math.max(0, usage.useCount - 1);
    usage.lastReleaseTime = now();
    if (kind === ActorResourceKind.WINGS) ActorResourceCache.checkAndReleaseAt(kind);
  }

  /** The first one of the kind that nobody uses, however short ago. */
  static checkAndReleaseAt(kind: number): void {
    for (const [id, { useCount }] of ActorResourceCache.infos.get(kind) ?? []) {
      if (useCount > 0) continue;
      ActorResourceCache.free(kind, id);
      return;
    }
  }

  static checkAndRelease(): void {
    const time = now();
    if (ActorResourceCache.lastReleaseTime + ActorResourceCache.CLEAN_CD > time) return;
    ActorResourceCache.lastReleaseTime = time;
    let released = 0;
    for (const [kind, usages] of ActorResourceCache.infos) {
      for (const [id, { useCount, lastReleaseTime }] of usages) {
        if (useCount > 0 || lastReleaseTime + idleMs >= time) continue;
        ActorResourceCache.free(kind, id);
        if (++released === ActorResourceCache.MAX_DELETE_ONECE) return;
      }
    }
  }

  static start(): void {
    const { checkAndRelease } = ActorResourceCache;
    if (!timers.has(ActorResourceCache, checkAndRelease))
      timers.loop(passMs, ActorResourceCache, checkAndRelease);
  }

  /** Everything that is not worn any more goes with the next pass. */
  static clearAllResources(): void {
    if (config.useLRU) return;
    for (const usages of ActorResourceCache.infos.values()) {
      for (const usage of usages.values()) usage.useCount = usage.lastReleaseTime = 0;
    }
  }

  /** A clip that somebody still shows stays, whatever the counts say. */
  static releaseResourceTextures(files: readonly string[]): void {
    for (const file of files) {
      if (!AtlasGraphicsPool.pool.get(file)?.referenceCount) loader.clear(file);
    }
  }

  /** Frees the pictures and keeps what describes them. */
  static clearTextureRes(): void {
    for (const [kind, usages] of ActorResourceCache.infos) {
      for (const id of usages.keys()) for (const file of resouceFuns[kind]!(id)) loader.clearTextures(file);
    }
  }

  static getDirectionUrls(folder: string, motion: string): string[] {
    return directions.map((direction) => `${folder}${direction}_${motion}.json`);
  }

  private static free(kind: number, id: number): void {
    ActorResourceCache.releaseResourceTextures(resouceFuns[kind]!(id));
    ActorResourceCache.infos.get(kind)!.delete(id);
  }
}
