import { pb } from '#pb';
import { SceneType } from '../../../src/battle/codes';
import { ReviveType } from '../../../src/hud/revive/ReviveType';
import type { Point } from '../../maps/plan';
import { copyScene } from '../../tables/content/modes/copies';
import { gameConf } from '../../tables/content/settings/gameConf';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { goesToScene } from '../core/entry';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import { payForFloor } from '../modes/boss/bossHouse';
import { cityScene } from '../modes/cityWar/cityWarFights';
import { mayReturnToMerge } from '../modes/guildWar/guildWars';
import { mayReturnToSiege } from '../modes/guildWar/siegeFight';
import { partyScene } from '../modes/partyCopies';
import { mayReturnToRace } from '../modes/race/races';
import { begin, checkEntry } from '../modes/sceneModes';
import type { Player } from '../player';
import { guildOf } from '../social/guild/guilds';
import { stacksIn } from '../stacks';
import type { PlayerActor } from './actors';
import { Scene } from './Scene';
import { leaveScene, whereaboutsOf } from './whereabouts';

/** After that a fallen player gets up by himself, if he neither pays nor chooses. */
const riseMs = gameConf.wildAutomaticReviveCd;
const paidRevival = stacksIn(gameConf.wildCrowdsReviveCost);
/** Lives on when a player leaves; he comes back there after copies. */
const open: ReadonlySet<number> = new Set([
  SceneType.MAIN_CITY,
  SceneType.FIELD,
  SceneType.BOSS_FIELD,
  SceneType.GUARDED_FIELD,
]);
/** Copies that players of a server share while somebody is in them. */
const shared: ReadonlySet<number> = new Set([
  SceneType.GUILD_BEAST,
  SceneType.GUILD_FIGHT,
  SceneType.GUILD_ABSORB,
  SceneType.RACE,
]);
/** Scenes of what somebody has begun elsewhere; `line` tells which. */
const opened: Readonly<Record<number, (player: Player, sceneId: number, line: number) => Scene>> = {
  [SceneType.MULTI_COPY]: partyScene,
  [SceneType.CITY_WAR]: cityScene,
};

export const enterScene: Feature = {
  answers: {
    CopyPrepareReq({ sceneId, line, id }, player) {
      checkEntry(player, sceneId, line || id);
      const sceneCopyInfo = waitingScene(player, sceneId, id)?.rules.progress?.();
      return new pb.CopyPrepareAck({ isScuccess: findRow('scenes', sceneId) !== undefined, sceneCopyInfo });
    },

    CopyReadyReq({ sceneId, line, transferId, id }, player) {
      const row = findRow('scenes', sceneId);
      if (!row) throw new Refusal(1, '此地无路可去');
      checkEntry(player, sceneId, line || id);
      goesToScene(player);
      const whereabouts = player.part(whereaboutsOf);
      // Whoever was cut off from a fight of many goes on as he was.
      const wasCutOff = whereabouts.entered === sceneId;
      const isHere = (wasCutOff && sceneId in takesBack) || whereabouts.scene?.row.idx === sceneId;
      leaveScene(player);
      const before = goesOnAs(player, row, wasCutOff, isHere);
      const scene =
        opened[row.type!]?.(player, sceneId, line) ??
        waitingScene(player, sceneId, id) ??
        findScene(player, sceneId, id);
      scene.rules.admits?.(player);
      // Who was cut off or comes back from a copy has paid already.
      const goods = whereabouts.lastOpenScene === sceneId ? undefined : payForFloor(player, sceneId);
      whereabouts.scene = scene;
      Object.assign(whereabouts, { entered: sceneId, id, waiting: null });
      if (open.has(row.type!)) whereabouts.lastOpenScene = sceneId;
      const transfer = findRow('transfer', transferId);
      const at: Point | undefined =
        transfer?.targetSceneId === sceneId ? { x: transfer.posX!, y: transfer.posY! } : undefined;
      // The client builds its scene when this answer has come; what is pushed earlier finds nobody.
      scene.awaited.add(player);
      setImmediate(() => {
        if (!scene.awaited.delete(player) || whereabouts.scene !== scene) return;
        scene.join(player, before && (isHere || !before.isAlive) ? before.at : at, before);
      });
      return new pb.CopyReadyAck({ fightId: 1, goods });
    },

    CopyStartAIRpt(_, player) {
      const { scene } = player.part(whereaboutsOf);
      if (!scene) return;
      scene.asleep = false;
      scene.rules.started?.(player);
    },

    CopyEndReq(_, player) {
      // Who has come back after an outage only clears away what he saw. His role may still be held in a fight.
      if (player.session?.knowsPlayer === false) return;
      const { scene } = player.part(whereaboutsOf);
      leaveScene(player);
      scene?.rules.left?.(player);
      player.part(whereaboutsOf).entered = 0;
    },

    CopyTransferInfoReq(_, player) {
      const { scene, lastOpenScene } = player.part(whereaboutsOf);
      // Copies lead back to the field, the field leads home.
      const isThere = scene?.row.idx === lastOpenScene;
      return new pb.CopyTransferInfoAck({ LastMainSceneId: isThere ? gameConf.mainCityId : lastOpenScene });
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
      // The client goes there by itself, and the role enters alive.
      if (reviveType === ReviveType.CITY && scene?.row.type !== SceneType.MAIN_CITY)
        return new pb.SceneJoinFightAck({ sceneId: gameConf.mainCityId });
      if (scene?.players.get(player.userId)?.isAlive) return new pb.SceneJoinFightAck();
      if (!scene?.row.reviveType?.length) throw new Refusal(1, '此地无法复活');
      const inPlace = reviveType === ReviveType.IDLE;
      const goodsChanges = inPlace ? player.take(...paidRevival) : undefined;
      setImmediate(() => scene.revive(player, inPlace));
      return new pb.SceneJoinFightAck({ goodsChanges });
    },

    PickupDropItemReq({ objIds }, player) {
      player.part(whereaboutsOf).scene?.pickUp(player, objIds);
    },
  },

  login: (player) => ({
    lastSceneCopy: { ...lastSceneOf(player), lastMainCityId: gameConf.mainCityId },
  }),
};

/**
 * His role as it left the last scene, where it is still so in the next one. The way home heals nobody: there the player
 * is shown how to drink.
 */
function goesOnAs(
  player: Player,
  { type, reviveType }: Row<'scenes'>,
  wasCutOff: boolean,
  isHere: boolean,
): PlayerActor | undefined {
  const { left } = player.part(whereaboutsOf);
  if (!left) return undefined;
  const lies = wasCutOff && Boolean(reviveType?.length) && player.clock.nowMs < left.fellAtMs + riseMs;
  const isAsBefore = left.isAlive ? isHere || type === SceneType.MAIN_CITY : lies;
  return isAsBefore ? left : undefined;
}

/** Fights of many do not wait for those whom they have lost, but take them back. */
const takesBack: Readonly<Record<number, (player: Player) => boolean>> = {
  [copyScene.race]: mayReturnToRace,
  [copyScene.guildFight]: mayReturnToSiege,
  [copyScene.guildMerge]: mayReturnToMerge,
};

/** Where a client that starts or comes back goes on. */
export function lastSceneOf(player: Player): { sceneId: number; id?: number } {
  const { entered, id, lastOpenScene, waiting } = player.part(whereaboutsOf);
  if (waiting) return { sceneId: waiting.row.idx!, id };
  return { sceneId: takesBack[entered]?.(player) ? entered : lastOpenScene };
}

/** The copy that the player was cut off from, if he goes back there. */
function waitingScene(player: Player, sceneId: number, id: number): Scene | undefined {
  const { waiting, id: waitingId } = player.part(whereaboutsOf);
  return waiting?.row.idx === sceneId && waitingId === id ? waiting : undefined;
}

/** Open places and shared copies are one for all players of a server; whoever enters anything else is alone. */
function findScene(player: Player, sceneId: number, id: number): Scene {
  const { server, serverId, clock } = player;
  const row = findRow('scenes', sceneId)!;
  const guildId = sceneId === copyScene.guildBoss ? guildOf(player)?.id : undefined;
  const key = [serverId, sceneId, guildId].join(':');
  const known = server.scenes.get(key);
  if (known && (open.has(row.type!) || !known.isEmpty)) return known;
  const scene = new Scene(row, clock);
  begin(scene, player, id);
  if (open.has(row.type!) || shared.has(row.type!)) server.scenes.set(key, scene);
  return scene;
}
