import { pb } from '#pb';
import type { Point } from '../../maps/plan';
import { gameConf } from '../../tables/content/settings/gameConf';
import { sceneType } from '../../tables/content/world';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { type Handlers, Refusal } from '../handlers';
import type { Player } from '../player';
import { Scene } from './Scene';

const reviveInPlace = 3;
const paidRevival = 20;
const shared: ReadonlySet<number> = new Set([sceneType.city, sceneType.field, sceneType.lair]);

/** Where a player is, and where he comes back to. */
export interface Whereabouts {
  scene: Scene | null;
  /** City or field that he was in last. */
  lastOpenScene: number;
}
export const whereaboutsOf = (): Whereabouts => ({ scene: null, lastOpenScene: gameConf.mainCityId });

export const enterScene: Handlers = {
  CopyPrepareReq({ sceneId }) {
    return new pb.CopyPrepareAck({ isScuccess: findRow('scenes', sceneId) !== undefined });
  },

  CopyReadyReq({ sceneId, transferId }, player) {
    const row = findRow('scenes', sceneId);
    if (!row) throw new Refusal(1, '此地无路可去');
    const whereabouts = player.part(whereaboutsOf);
    leaveScene(player);
    whereabouts.scene = shared.has(row.type!) ? openScene(player, sceneId) : new Scene(row, player.clock);
    if (shared.has(row.type!)) whereabouts.lastOpenScene = sceneId;
    const transfer = findRow('transfer', transferId);
    const at: Point | undefined =
      transfer?.targetSceneId === sceneId ? { x: transfer.posX!, y: transfer.posY! } : undefined;
    // The client builds its scene when this answer has come; what is pushed earlier finds nobody.
    setImmediate(() => whereabouts.scene?.join(player, at));
    return new pb.CopyReadyAck({ fightId: 1 });
  },

  CopyEndReq(_, player) {
    leaveScene(player);
  },

  CopyTransferInfoReq(_, player) {
    return new pb.CopyTransferInfoAck({ LastMainSceneId: player.part(whereaboutsOf).lastOpenScene });
  },

  CopyUserJumpReq(_, player) {
    const { scene } = player.part(whereaboutsOf);
    if (scene) setImmediate(() => scene.jump(player, scene.randomPoint()));
    return new pb.CopyUserJumpAck({ resultFlag: 1 });
  },

  SceneMoveRpt(report, player) {
    player.part(whereaboutsOf).scene?.move(player, report);
  },

  AttackRpt(report, player) {
    player.part(whereaboutsOf).scene?.attack(player, report);
  },

  SceneJoinFightReq({ reviveType }, player) {
    const { scene } = player.part(whereaboutsOf);
    const inPlace = reviveType === reviveInPlace;
    const goodsChanges = inPlace ? player.take([item.ingot, paidRevival]) : undefined;
    setImmediate(() => scene?.revive(player, inPlace));
    return new pb.SceneJoinFightAck({ goodsChanges });
  },

  PickupDropItemReq({ objIds }, player) {
    player.part(whereaboutsOf).scene?.pickUp(player, objIds);
  },
};

export function leaveScene(player: Player): void {
  const whereabouts = player.part(whereaboutsOf);
  whereabouts.scene?.leave(player);
  whereabouts.scene = null;
}

/** Cities and fields are one place for all players of a server. */
function openScene({ server, serverId, clock }: Player, sceneId: number): Scene {
  const key = `${serverId}:${sceneId}`;
  const scene = server.openScenes.get(key) ?? new Scene(findRow('scenes', sceneId)!, clock);
  server.openScenes.set(key, scene);
  return scene;
}
