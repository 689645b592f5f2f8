/*
 * Puts the same ways to end a fight to each mode of play: won, lost, left, cut off or out of time.
 * The table kinds says how to get into a mode, which message tells its end and where it differs,
 * and the cases read its flags. Requests go in through ask, and the stubbed session gathers what
 * the server pushes, so a case can count the end messages. A last test, outside the table, is
 * about falling in the field.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { pb } from '#pb';
import { copyScene } from '../../tables/content/modes/copies';
import { regions, sceneOf } from '../../tables/content/regions';
import { item } from '../../tables/itemIds';
import { GameServer } from '../gameServer';
import type { Player } from '../player';
import { createRole } from '../presets';
import { MonsterActor, PartnerActor, RobotActor } from '../scene/actors';
import { lastSceneOf } from '../scene/enterScene';
import type { Scene } from '../scene/Scene';
import { cutOff, whereaboutsOf } from '../scene/whereabouts';
import { requestsOf } from '../shop/testRequests';

const [region] = regions as [(typeof regions)[number]];
const common = 1001;

let server: GameServer;
let player: Player;
let pushes: pb.Message[];
/**
 * Takes a function because player is replaced before each test.
 */
const { ask } = requestsOf(() => player);
/**
 * Lets promises that are already settled run on first, so that enter finds the scene which
 * CopyReadyReq leads to.
 */
const nextTask = (): Promise<void> => new Promise((resolve) => setImmediate(resolve));

beforeEach(() => {
  server = new GameServer({ debug: false });
  // Every blow hits, and much falls to the ground.
  server.clock.setChance(() => 0.11);
  player = createRole(server, 'fighter', { preset: 'master' });
  pushes = [];
  // Stands in for a connection and has only what is needed here: each push lands in the list.
  player.session = { knowsPlayer: true, push: (message: pb.Message) => pushes.push(message) } as never;
  return () => server.close();
});

interface Kind {
  fight: string;
  scene: number;
  id?: number;
  end: new () => pb.Message;
  /** Opens the way there and answers its line. */
  open?(): number;
  /** Entries that are left; none is counted without it. */
  entries?(): number;
  /** Ends by itself. */
  isTimed?: true;
  /** Goes on when the player has fallen. */
  isShared?: true;
  /** Whoever is cut off comes back to it. */
  waits?: true;
}
/**
 * Negated because this number goes up with each entry. A spent entry then reads as one less, as it
 * does for the other kinds: 2 used becoming 3 turns −2 into −3.
 */
const copiesLeft = (kind: number) => (): number =>
  -ask<pb.ResourceCopyLoadAck>('ResourceCopyLoadReq').copyInfos.get(kind)!.challengeTimes;

const kinds: Kind[] = [
  { fight: 'ladder tower', scene: copyScene.ladderTower, id: 31, end: pb.LadderTowerFightEndNtf },
  { fight: 'lost tower', scene: copyScene.lostTower, id: 15, end: pb.LostTowerFightEndNtf, isTimed: true },
  { fight: 'board of travels', scene: copyScene.trigrams, end: pb.TrigramsCopyEndNtf, isTimed: true },
  { fight: 'growing road', scene: copyScene.growingRoad, id: 4, end: pb.PersonalBossEndNtf, isTimed: true },
  {
    fight: 'arena',
    scene: copyScene.arena,
    end: pb.ChampionFightEndNtf,
    entries: () => ask<pb.ChampionLoadAck>('ChampionLoadReq').remainTimes,
  },
  {
    fight: 'personal boss',
    scene: copyScene.personalBoss(region),
    id: 1,
    end: pb.PersonalBossEndNtf,
    entries: () => ask<pb.PersonalBossLoadAck>('PersonalBossLoadReq').times,
    isTimed: true,
  },
  {
    fight: 'guild trial',
    scene: copyScene.guildTrial(region),
    id: 1,
    end: pb.GuildPersonalBossEndNtf,
    entries: () => ask<pb.GuildPersonalBossLoadAck>('GuildPersonalBossLoadReq').times,
    isTimed: true,
  },
  {
    fight: 'robbery',
    scene: copyScene.escort(1),
    end: pb.EscortFightEndNtf,
    // Needs a cart of this kind that nobody is robbing at the moment; its owner's id takes the
    // part of the line.
    open() {
      const { data } = ask<pb.EscortListInfoAck>('EscortListInfoReq');
      return data.find(({ curEscortId, robberNumber }) => curEscortId === 1 && !robberNumber)!.userId;
    },
    entries: () => -ask<pb.EscortInfoAck>('EscortInfoReq').userEscortInfo!.robNumber,
    isTimed: true,
  },
  {
    fight: 'experience copy',
    scene: copyScene.resource(1, 1),
    id: 101,
    end: pb.ExpCopyFightEndNtf,
    entries: copiesLeft(1),
    isTimed: true,
    waits: true,
  },
  {
    fight: 'gold copy',
    scene: copyScene.resource(2, 1),
    id: 201,
    end: pb.GoldCopyFightEndNtf,
    entries: copiesLeft(2),
    isTimed: true,
    waits: true,
  },
  {
    fight: 'copy of waves',
    scene: copyScene.resource(3, 1),
    id: 301,
    end: pb.ResourceCopyFightEndNtf,
    entries: copiesLeft(3),
    waits: true,
  },
  {
    fight: 'copy of several players',
    scene: copyScene.party(2),
    end: pb.MultiplayerCopyFightEndNtf,
    open() {
      ask('GiftUseReq', { itemId: item.tombTicket, count: 1 });
      return 0;
    },
    isTimed: true,
    isShared: true,
  },
  {
    fight: 'boss of many',
    scene: copyScene.multiBoss(region),
    id: 1,
    end: pb.MultiplayerBossFightEndNtf,
    isShared: true,
  },
  { fight: 'beast of a guild', scene: copyScene.guildBoss, end: pb.GuildBigBossEndRewardNtf, isShared: true },
];

// Flags that are not named here stay together in kind. id falls back to 0, and enter then sends
// the line in its place.
describe.each(kinds)('$fight', ({ scene: sceneId, id = 0, end, open, entries, ...kind }) => {
  let scene: Scene;
  let before: number | undefined;
  const own = () => scene.players.get(player.userId)!;
  const foes = () =>
    [...scene.actors.values()].filter((it) => it instanceof MonsterActor || it instanceof RobotActor);
  const ends = () => pushes.filter((push) => push instanceof end).length;
  const loot = () => scene.lootOf(player);

  async function enter(line = 0): Promise<void> {
    ask('CopyReadyReq', { sceneId, id: id || line, line, transferId: 0 });
    await nextTask();
    scene = player.part(whereaboutsOf).scene!;
    ask('CopyStartAIRpt');
  }
  // One point of health is left, so a single blow is enough, and the fall goes through strike as
  // it does in play. foes() is read once: those who come during the loop are left for the next
  // round.
  const fell = (by = own()): void => {
    for (const foe of foes()) {
      foe.hp = 1;
      scene.strike(by, [foe], common, 0);
    }
  };
  /** Copies whose foes come again end with their time. */
  function win(by = own()): void {
    // The copy of waves has to be asked on after each round; elsewhere further rounds strike
    // whoever has come since, if anybody.
    for (let wave = 0; wave < 3; wave++) {
      fell(by);
      if (sceneId === copyScene.resource(3, 1)) ask('CopyStartAIRpt');
    }
    if (kind.waits && sceneId !== copyScene.resource(3, 1)) passMinutes(3);
  }
  function passMinutes(minutes: number): void {
    server.clock.setTime(server.clock.nowMs + minutes * 60_000);
    scene.update();
  }

  beforeEach(async () => {
    // The order matters: open may change what there is to enter, and before has to be read ahead
    // of the entry that the cases count.
    const line = open?.() ?? 0;
    before = entries?.();
    await enter(line);
  });

  it('won: the end is told when the winner has gathered what lies there, once', () => {
    win();
    // Only a fight that dropped something holds the end back until it is picked up.
    if (loot().length > 0) {
      expect(ends()).toBe(0);
      ask('PickupDropItemReq', { objIds: loot() });
    }
    scene.update();
    expect([ends(), loot()]).toEqual([1, []]);
    // More foes fall after the end, if there are any, and no second message may follow.
    fell();
    scene.update();
    expect(ends()).toBe(1);
  });

  it('won and left at once, or dead: what lies there is his', () => {
    // In a shared fight the player is dead and his partner strikes the last blows, yet the end is
    // still told to him and no loot stays behind.
    const partner = [...scene.actors.values()].find((it) => it instanceof PartnerActor);
    if (kind.isShared) {
      own().hp = 0;
      win(partner as never);
    } else {
      win();
      ask('CopyEndReq');
    }
    expect([ends(), loot()]).toEqual([1, []]);
  });

  it('lost: the end is told at once, or others fight on', () => {
    const [foe] = foes();
    // Calls the rule directly, as a blow might not kill him: the rings in the last test show why.
    own().hp = 0;
    scene.rules.fallen!(own(), foe!);
    expect(ends()).toBe(kind.isShared ? 0 : 1);
  });

  it('left in the middle: the entry is spent, and nothing waits', () => {
    ask('CopyEndReq');
    expect([ends(), lastSceneOf(player).sceneId === sceneId]).toEqual([0, false]);
    if (entries) expect(entries()).toBe(before! - 1);
  });

  it('cut off: costs no entry', async () => {
    cutOff(player);
    const last = lastSceneOf(player);
    expect(last.sceneId === sceneId).toBe(kind.waits === true);
    if (!kind.waits) expect(entries?.()).toBe(before);
    else {
      ask('CopyEndReq');
      expect(ask<pb.CopyPrepareAck>('CopyPrepareReq', last).sceneCopyInfo).toBeDefined();
      await enter();
      // Both visits together cost one entry.
      expect(entries!()).toBe(before! - 1);
      win();
      scene.update();
      scene.leave(player);
      expect(ends()).toBe(1);
    }
  });

  it('cut off by who is losing: counts, so that nobody reloads the page out of a defeat', () => {
    if (kind.waits || !entries) return;
    // With one point left his share of health is below that of the foes, which makes him the one
    // who is losing.
    own().hp = 1;
    cutOff(player);
    expect(entries()).toBe(before! - 1);
  });

  it('time over: lost where there is a limit', () => {
    // An hour is longer than the limit of each timed kind.
    passMinutes(60);
    expect(ends()).toBe(kind.isTimed ? 1 : 0);
  });
});

it.each([
  { seconds: 5, rises: false },
  { seconds: 25, rises: true },
])(
  'whoever has fallen in the field and is back after $seconds s has risen: $rises',
  async ({ seconds, rises }) => {
    const enter = async () => {
      ask('CopyReadyReq', { sceneId: sceneOf(region), id: 0, line: 0, transferId: 0 });
      await nextTask();
      const scene = player.part(whereaboutsOf).scene!;
      return { scene, own: scene.players.get(player.userId)! };
    };
    const { scene, own } = await enter();
    const foe = scene.monsters[0]!;
    // The rings that a grown role wears save him for a while.
    for (let blow = 0; own.isAlive && blow < 9; blow++) {
      own.hp = 1;
      scene.strike(foe, [own], common, 0);
    }
    cutOff(player);
    // The two rows lie on either side of the limit: 5 seconds leave him fallen, 25 are enough.
    server.clock.setTime(server.clock.nowMs + seconds * 1000);
    expect((await enter()).own.isAlive).toBe(rises);
  },
);
