import { pb } from '#pb';
import { copyScene } from '../../tables/content/modes/copies';
import { gameConf } from '../../tables/content/settings/gameConf';
import { findRow, rowWith } from '../../tables/lookup';
import { combat } from '../core/hero';
import type { Feature } from '../feature';
import type { GameServer } from '../gameServer';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { allies, MonsterActor } from '../scene/actors';
import { Scene, type SceneRules } from '../scene/Scene';
import { whereaboutsOf } from '../scene/whereabouts';
import { announce } from '../social/chat';
import { sendMail } from '../social/mail';
import { lost, won } from './prize';

const copySeconds = 300;

/** A copy that somebody has opened with his ticket. It waits for him and his friends until its time is up. */
interface Party {
  owner: Player;
  /** Of the ticket: 1 to 3. */
  kind: number;
  endsAtMs: number;
  /** When others were called last. */
  calledAt: number;
  scene?: Scene;
}
/** By the owner's id. */
const runningParties = () => new Map<number, Party>();

function runningParty(server: GameServer, ownerId: number): Party | undefined {
  const party = server.part(runningParties).get(ownerId);
  return party && party.endsAtMs > server.clock.nowMs ? party : undefined;
}

const entriesOf = () => ({ used: 0 });
const today = (player: Player) => player.part(entriesOf, player.clock.fiveOClockSeconds);

/** One ticket at a time, and only some a day: asked before the ticket is taken. */
export function checkNoParty(player: Player): void {
  if (runningParty(player.server, player.userId)) throw new Refusal(1, '已开启的秘境尚未结束');
  if (today(player).used >= gameConf.multiplayerCopyDayEnterTimes) throw new Refusal(1, '今日次数已用完');
}

/** Answers the scene that the ticket leads to. */
export function openParty(player: Player, ticketId: number): number {
  const { clock, server, userId } = player;
  const kind = rowWith('multiPlayerCopyRandomScenes', 'itemId', ticketId)!.id!;
  const party = { owner: player, kind, endsAtMs: clock.nowMs + copySeconds * 1000, calledAt: 0 };
  server.part(runningParties).set(userId, party);
  today(player).used++;
  tellEntries(player);
  tellTime(player, party);
  return copyScene.party(kind);
}

const tellEntries = (player: Player): void =>
  player.push(new pb.MultiplayerCopyNtf({ dayTimes: today(player).used }));

function tellTime(player: Player, { owner, kind, endsAtMs, calledAt }: Party): void {
  const leftTime = Math.max(0, Math.ceil((endsAtMs - player.clock.nowMs) / 1000));
  const { userId } = owner;
  player.push(
    new pb.MultiplayerCopyStartTimeNtf({
      userId,
      leftTime,
      lastMassTime: calledAt,
      sceneId: copyScene.party(kind),
    }),
  );
}

/** Without an owner it is the player's own copy. */
export function checkParty(player: Player, ownerId: number, sceneId: number): Party {
  const party = runningParty(player.server, ownerId || player.userId);
  if (!party || copyScene.party(party.kind) !== sceneId) throw new Refusal(1, '秘境已关闭');
  return party;
}

/** `line` is the owner's id. */
export function partyScene(player: Player, sceneId: number, line: number): Scene {
  const party = checkParty(player, line, sceneId);
  if (!party.scene) {
    party.scene = new Scene(findRow('scenes', sceneId)!, player.clock);
    party.scene.rules = rulesOf(party, party.scene);
  }
  return party.scene;
}

/** Won when nobody is left of those who dwell there, lost when the time is up. */
function rulesOf(party: Party, scene: Scene): SceneRules {
  scene.match = { power: combat(party.owner), players: 3 };
  scene.populate();
  const rewards = findRow('multiPlayerCopyRandomScenes', party.kind)!.rewards!;
  let isOver = false;
  const end = (result: number): void => {
    if (isOver) return;
    isOver = true;
    party.endsAtMs = Math.min(party.endsAtMs, scene.clock.nowMs);
    tellTime(party.owner, party);
    for (const { player } of scene.players.values())
      scene.endFor(player, () => {
        const goodsChanges = result ? player.give(...rewards) : undefined;
        player.push(new pb.MultiplayerCopyFightEndNtf({ result, goodsChanges }));
      });
    // He has paid for it, and may have lost his connection.
    if (result && !scene.players.has(party.owner.userId))
      sendMail(party.owner, '秘境奖励', '您开启的秘境已被同伴攻克，您的奖励请查收。', rewards);
  };
  return {
    teamOf: () => allies,
    joined: (player) => tellTime(player, party),
    called: (player) => callFriends(player, party),
    fallen(victim) {
      if (victim instanceof MonsterActor && scene.monsters.length === 0) end(won);
    },
    update(now) {
      if (now >= party.endsAtMs) end(lost);
    },
  };
}

/** Of the chat: a tap on such a line leads into the copy. */
const invitation = 7;
const calledEvent = 105;

function callFriends(player: Player, party: Party): void {
  const { nowMs, nowSeconds } = player.clock;
  if (party.endsAtMs <= nowMs || nowSeconds < party.calledAt + gameConf.multiplayerCopyMassMemberCD) return;
  party.calledAt = nowSeconds;
  // The others have to wait as long before they call.
  for (const member of party.scene!.players.values()) tellTime(member.player, party);
  const scene = copyScene.party(party.kind);
  const param = [party.owner.userId, scene].map(String);
  const place = findRow('scenes', scene)!.mapName!;
  announce(player, calledEvent, [player.nickName, place], { modelId: invitation, param });
}

export const partyCopies: Feature = {
  answers: {
    MassMemberReq(_, player) {
      player.part(whereaboutsOf).scene?.rules.called?.(player);
      return new pb.MassMemberAck();
    },
  },

  fiveOClock: tellEntries,

  entered(player) {
    tellEntries(player);
    const party = runningParty(player.server, player.userId);
    if (party) tellTime(player, party);
  },
};
