/*
 * Keeps the drops of a scene by object id, with who may take them and how long they lie. A drop is
 * reserved for its owner for 30 seconds, then open to anybody until it is removed after 60. Taking
 * and clearing away answer the ids that are gone and send no word about them to the scene, so the
 * caller has to do that.
 */
import { pb } from '#pb';
import { SceneObjType } from '../../../src/battle/codes';
import type { MessageInit } from '../../../src/net/messageClasses';
import type { Point } from '../../maps/plan';
import type { Clock } from '../clock';
import type { Player, Stack } from '../player';
import { toPixels } from './actors';

const lifeMs = 60_000;
/** The killer has a drop to himself for so long. */
const ownershipSeconds = 30;

interface Lying {
  info: MessageInit<pb.SceneObjInfo>;
  stack: Stack;
  ownerId: number;
  /**
   * In seconds, unlike the end below, which is in milliseconds; each is compared with the clock's
   * value of the same unit.
   */
  freeAtSeconds: number;
  endsAtMs: number;
}

/** What lies on the ground of a scene. */
export class GroundItems {
  private readonly items = new Map<number, Lying>();

  constructor(private readonly clock: Clock) {}

  get infos(): MessageInit<pb.SceneObjInfo>[] {
    return [...this.items.values()].map(({ info }) => info);
  }

  /** What lies there for that player. */
  idsOf({ userId }: Player): number[] {
    // Lists what was dropped for him, not what has become free for all.
    return [...this.items].filter(([, { ownerId }]) => ownerId === userId).map(([id]) => id);
  }

  put(objId: number, at: Point, stack: Stack, owner: Player, targetId: number): MessageInit<pb.SceneObjInfo> {
    const freeAtSeconds = this.clock.nowSeconds + ownershipSeconds;
    const [index, count] = stack;
    const info = {
      objType: SceneObjType.DROP,
      objId,
      ...toPixels(at),
      item: { item: { index, count }, attackerId: owner.userId, controlExpireAt: freeAtSeconds, targetId },
    };
    this.items.set(objId, {
      info,
      stack,
      ownerId: owner.userId,
      freeAtSeconds,
      endsAtMs: this.clock.nowMs + lifeMs,
    });
    return info;
  }

  /** The player gets what he may take; answers the ids that are gone. */
  pickUp(player: Player, objIds: readonly number[]): number[] {
    const now = this.clock.nowSeconds;
    // Ids that are gone already, or still reserved for somebody else, are passed over without an
    // error.
    const taken = objIds.filter((id) => {
      const item = this.items.get(id);
      return item && (item.ownerId === player.userId || item.freeAtSeconds <= now);
    });
    if (taken.length === 0) return [];
    // Given before the drops are deleted: when the bag refuses, they stay on the ground.
    const goods = player.give(...taken.map((id) => this.items.get(id)!.stack));
    player.push(new pb.BagForceNtf({ goods }));
    for (const id of taken) this.items.delete(id);
    return taken;
  }

  /** Ids of what has lain too long. */
  removeOld(): number[] {
    const now = this.clock.nowMs;
    const old = [...this.items].filter(([, { endsAtMs }]) => now >= endsAtMs).map(([id]) => id);
    for (const id of old) this.items.delete(id);
    return old;
  }
}
