/*
 * Plays the game modes in two ways. The outer tests start one world with a real port, enter it
 * through test clients and read the messages that the server pushes. They share that world and its
 * clock, so each takes roles and a time that do not disturb the others. The tests under "a fight"
 * build a new server each and call the rules of a scene directly, without a connection, to check
 * when goods are given and when they are not.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { type MessageClass, pb } from '#pb';
import { startWorld, type World } from '../../main';
import { buff } from '../../tables/content/buffs';
import { copyScene } from '../../tables/content/modes/copies';
import { cityScene, regions, sceneOf } from '../../tables/content/regions';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { Clock } from '../clock';
import { GameServer } from '../gameServer';
import { lotus, lotusOf } from '../growth/lotus';
import type { Player } from '../player';
import { createRole } from '../presets';
import { MonsterActor, PartnerActor, RobotActor } from '../scene/actors';
import { Scene } from '../scene/Scene';
import { whereaboutsOf } from '../scene/whereabouts';
import { TestClient } from '../testClient';
import { begin } from './sceneModes';

/**
 * The cast to a tuple tells the compiler that there is a first region, so `region` needs no check
 * for undefined.
 */
const [region] = regions as [(typeof regions)[number]];
const common = 1001;

let world: World;
beforeAll(async () => {
  world = await startWorld({ quiet: true });
  // Neither misses nor critical hits.
  world.control.setChance(() => 0.5);
});
afterAll(() => world.close());

/** No monster stands long before them. */
let masters = 0;
/**
 * The counter gives each call a role of its own, so no test inherits the entries, floors or cities
 * of another. The role has to exist before the client enters under its name.
 */
async function enterAsMaster(serverId = 1): Promise<TestClient> {
  const name = `master${++masters}`;
  world.control.createRole(name, { preset: 'master', serverId });
  const client = await TestClient.enter(world.port, name, serverId);
  await client.ask(new pb.LoadUserInfoReq());
  return client;
}

/**
 * Follows the order of a real client: prepare, ready, wait for the scene, then let the monsters
 * act. Answers the first object of the scene, which is the player's own role; the callers need its
 * objId and teamId.
 */
async function enterScene(client: TestClient, sceneId: number, id = 0, line = 0): Promise<pb.SceneObjInfo> {
  expect((await client.ask(new pb.CopyPrepareReq({ sceneId, id }))).isScuccess).toBe(true);
  await client.ask(new pb.CopyReadyReq({ sceneId, id, line }));
  const { objs } = await client.pushed(pb.SceneEnterNtf);
  client.report(new pb.CopyStartAIRpt());
  return objs[0]!;
}

/** Walks to each foe in turn and strikes, as the client's own role does, until the message comes. */
async function fightUntil<Message extends pb.Message>(
  client: TestClient,
  own: pb.SceneObjInfo,
  end: MessageClass<Message>,
): Promise<Message> {
  // Each turn moves the world on by one second, so a fight gets at most 899 seconds of game time
  // before the test fails.
  for (let second = 1; second < 900; second++) {
    const ended = client.pushes.find((it): it is Message => it instanceof end);
    if (ended) return ended;
    // Built anew each turn from all blows so far, because the entry messages keep listing foes
    // that have since fallen.
    const dead = new Set(
      client.pushes
        .filter((it) => it instanceof pb.AttackEffectNtf)
        .flatMap(({ hurts }) => hurts.filter(({ death }) => death).map(({ objId }) => objId)),
    );
    // Foes may come in several waves, so every entry message counts and not only the first.
    // Whoever shares the role's team, such as a helper, is left out.
    const foes = client.pushes
      .filter((it) => it instanceof pb.SceneEnterNtf)
      .flatMap(({ objs }) => objs)
      .filter(({ objId, teamId, hp }) => teamId !== own.teamId && hp > 0 && !dead.has(objId));
    // Objects that are neither a monster nor a user are no targets.
    const foe = foes.find(({ monster, user }) => monster || user);
    // The clock is set to an absolute time. As `clock` keeps its value between tests, the shared
    // world never runs backwards.
    world.control.setTime(startedAt + (clock += 1000));
    if (foe) {
      // Goes to where the foe stood when it entered; its later moves are not followed.
      client.report(new pb.SceneMoveRpt({ objId: own.objId, x: foe.x, y: foe.y }));
      client.report(new pb.AttackRpt({ attackerId: own.objId, skillId: common, objIds: [foe.objId] }));
    } else if (second % 5 === 0) client.report(new pb.CopyStartAIRpt());
    // Waiting for an answer keeps the loop in step with the server, instead of sending hundreds of
    // blows ahead of it.
    await client.ask(new pb.PingReq());
    // The server moves things on a few times a second, of real time.
    if (!foe) await new Promise((resolve) => setTimeout(resolve, 20));
  }
  throw new Error(`No ${pb.nameOf(new end())}`);
}
/**
 * Taken once, so that the time set in the world is this start plus the milliseconds that the tests
 * have added.
 */
const startedAt = new Clock().nowMs;
let clock = 0;

// `has` names only the fields that matter, and an empty one accepts any message of the type `end`.
// A won fight on floor 31 of the ladder tower, for example, must report floor 32 as the next.
it.each([
  {
    mode: 'ladder tower',
    scene: copyScene.ladderTower,
    id: 31,
    end: pb.LadderTowerFightEndNtf,
    has: { result: 1, floor: 32 },
  },
  { mode: 'lost tower', scene: copyScene.lostTower, id: 1, end: pb.LostTowerFightEndNtf, has: { result: 1 } },
  { mode: 'arena', scene: copyScene.arena, id: 0, end: pb.ChampionFightEndNtf, has: { result: 1 } },
  {
    mode: 'personal boss',
    scene: copyScene.personalBoss(region),
    id: 1,
    end: pb.PersonalBossEndNtf,
    has: { result: 1 },
  },
  {
    mode: 'guild trial',
    scene: copyScene.guildTrial(region),
    id: 1,
    end: pb.GuildPersonalBossEndNtf,
    has: { result: 1 },
  },
  {
    mode: 'many-player boss',
    scene: copyScene.multiBoss(region),
    id: 1,
    end: pb.MultiplayerBossFightEndNtf,
    has: { rank: { rank: 1 } },
  },
  {
    mode: 'board of travels',
    scene: copyScene.trigrams,
    id: 0,
    end: pb.TrigramsCopyEndNtf,
    has: { status: true },
  },
  { mode: 'experience copy', scene: copyScene.resource(1, 1), id: 101, end: pb.ExpCopyFightEndNtf, has: {} },
  { mode: 'gold copy', scene: copyScene.resource(2, 1), id: 201, end: pb.GoldCopyFightEndNtf, has: {} },
  {
    mode: 'material copy',
    scene: copyScene.resource(3, 1),
    id: 301,
    end: pb.ResourceCopyFightEndNtf,
    has: {},
  },
  {
    mode: 'growing road',
    scene: copyScene.growingRoad,
    id: 4,
    end: pb.PersonalBossEndNtf,
    has: { result: 1 },
  },
  { mode: 'guild beast', scene: copyScene.guildBoss, id: 0, end: pb.GuildBigBossEndRewardNtf, has: {} },
])('plays the $mode to its end', async ({ scene, id, end, has }) => {
  const client = await enterAsMaster();
  const own = await enterScene(client, scene, id);
  expect(await fightUntil(client, own, end as MessageClass<pb.Message>)).toMatchObject(has);
  client.close();
});

// Both attacks take the same path and differ in what they leave behind: after type 1 the city
// still belongs to its holder, after type 2 to the attacker.
it.each([
  { attack: 'robs', attackType: 1, scene: copyScene.cityRaid },
  { attack: 'takes', attackType: 2, scene: copyScene.citySiege },
])('$attack the city of another player', async ({ attackType, scene }) => {
  // Elsewhere the masters of the other tests hold all cities.
  const holder = await enterAsMaster(2);
  const client = await enterAsMaster(2);
  // A city of his own would keep the attacker for a while.
  const { myAreaId } = await holder.ask(new pb.MineSummaryReq());
  // The index found through the holder's own area serves as the key from here on: for the attack,
  // for the line of the scene and for the look at the city afterwards.
  const { mineIndex } = await holder.ask(new pb.MineListReq({ areaId: myAreaId }));
  const { miner } = await client.ask(new pb.MineGetInfoReq({ mineIndex }));
  await client.ask(new pb.MineStartReq({ mineIndex, attackType, enemyId: miner!.id }));
  // The holder hears of the attack before the attacker has entered the scene.
  expect(await holder.pushed(pb.MineFightStatusNtf)).toMatchObject({ mineIndex, attackType, isLeaguge: 0 });
  const own = await enterScene(client, scene, 0, mineIndex);
  expect(await fightUntil(client, own, pb.MineEndNtf)).toMatchObject({ win: 1, isLeaguge: 0 });
  const { records } = await holder.ask(new pb.AttackedHistoryReq({ type: myAreaId }));
  // The record is written from the holder's side, so the attacker's win stands there as `isWin:
  // false`.
  expect(records[0]).toMatchObject({ isWin: false, subType: attackType, enemyUserId: own.user!.userId });
  const after = await client.ask(new pb.MineGetInfoReq({ mineIndex }));
  expect(after.miner!.id).toBe(attackType === 2 ? own.user!.userId : miner!.id);
  for (const it of [holder, client]) it.close();
});

it('lets a role fall, drink and get up again, and shows what it puts on', async () => {
  const client = await TestClient.enter(world.port, 'novice');
  const { goods } = await client.ask(new pb.NewRoleGuideReq());
  const own = await enterScene(client, sceneOf(region));
  const sword = goods!.equips[0]!;
  // The same sword is refused at position 2 and accepted at position 1, so it is the place that is
  // refused and not the sword.
  await expect(client.ask(new pb.EquipChangeReq({ id: sword.id, pos: 2 }))).rejects.toThrow('不能穿在这里');
  const { equips, heroes } = await client.ask(new pb.EquipChangeReq({ id: sword.id, pos: 1, ownerType: 1 }));
  expect(equips).toMatchObject([{ id: sword.id, pos: 1, owner: 1 }]);
  // Properties arrive as bigint, hence the comparison with 0n.
  expect(heroes[0]!.props.get(100050)).toBeGreaterThan(0n);
  expect((await client.pushed(pb.DisplayNtf)).weaponDisplayId).toBe(3001);

  // Tried in three states: at full health and after the fall it is refused, and in between, when
  // wounded, it works.
  const drink = () => client.ask(new pb.GiftUseReq({ itemId: 2001, count: 1 }));
  await expect(drink()).rejects.toThrow('生命已满');

  // A novice has to be hurt first, so he walks up to this monster and lets it strike.
  const leader = client.pushes
    .filter((it) => it instanceof pb.SceneEnterNtf)
    .flatMap(({ objs }) => objs)
    .find(({ monster }) => monster?.idx === 30_104)!;
  client.report(new pb.SceneMoveRpt({ objId: own.objId, x: leader.x, y: leader.y }));
  const isStruck = ({ hurts }: pb.AttackEffectNtf) =>
    hurts.some(({ objId, hp }) => objId === own.objId && hp < 0);
  const fell = ({ hurts }: pb.AttackEffectNtf) =>
    hurts.some(({ objId, death }) => objId === own.objId && death === 1);
  // Nothing else moves the time while the test waits for blows. Every 50 ms of real time count as
  // 5 seconds, so the game runs about a hundred times as fast.
  const blows = setInterval(() => world.control.setTime(startedAt + (clock += 5000)), 50);
  // The first wound has to come before the drink, which would otherwise be refused for full
  // health.
  await client.pushed(pb.AttackEffectNtf, isStruck);
  await drink();
  expect(await client.pushed(pb.NotifyPlayerHpNowNtf)).toMatchObject({ objId: own.objId, addHp: 400 });
  await client.pushed(pb.AttackEffectNtf, fell);
  // Stops once the role is down; a timer left running would push the shared clock on through the
  // tests that follow.
  clearInterval(blows);
  await expect(drink()).rejects.toThrow('无法使用药品');
  // Drops the messages so far, so that the scene entry read below is the one after the revival and
  // not the first.
  client.pushes.length = 0;
  // Type 2 only names the city as the scene to go to; type 3 then brings the role in, with full
  // health.
  expect((await client.ask(new pb.SceneJoinFightReq({ reviveType: 2 }))).sceneId).toBe(cityScene);
  await client.ask(new pb.SceneJoinFightReq({ reviveType: 3 }));
  const { objs } = await client.pushed(pb.SceneEnterNtf);
  expect(objs[0]).toMatchObject({ hp: objs[0]!.hpMax, user: { userId: own.user!.userId } });
  // Asked again by a role that already stands, it changes no goods.
  expect((await client.ask(new pb.SceneJoinFightReq({ reviveType: 3 }))).goodsChanges).toBeUndefined();
  client.close();
});

it.each([
  { place: 'a treasure', sceneId: copyScene.treasure(region), refusal: '尚未满足寻宝条件' },
  { place: 'a field', sceneId: sceneOf(regions[1]!), refusal: '等级不足' },
  { place: 'a lair', sceneId: copyScene.lair(regions[1]!), refusal: '等级不足' },
])('leads only those to $place who are ready for it', async ({ sceneId, refusal }) => {
  const novice = await TestClient.enter(world.port, 'seeker');
  // Both steps must refuse by themselves, since a client could send the second without the first.
  for (const request of [new pb.CopyPrepareReq({ sceneId }), new pb.CopyReadyReq({ sceneId })])
    await expect(novice.ask<pb.Message>(request)).rejects.toThrow(refusal);
  // A master gets into the same scene, which shows that the refusal came from the novice's state
  // and not from a closed place.
  const master = await enterAsMaster();
  await enterScene(master, sceneId);
  for (const it of [novice, master]) it.close();
});

describe('a fight', () => {
  let server: GameServer;
  let player: Player;
  beforeEach(() => {
    server = new GameServer({ debug: false });
    player = createRole(server, 'fighter', { preset: 'master' });
    // Vitest runs the returned function after each test, so every server is closed again.
    return () => server.close();
  });

  // Puts the player into a scene as the server would, in this order: `begin` gives the scene the
  // rules of its mode, and only then does the player join, so that the rules already apply to him.
  function fight(sceneId: number, id: number) {
    const scene = new Scene(findRow('scenes', sceneId)!, server.clock);
    begin(scene, player, id);
    // Code that starts from the player, such as an answer to a request, finds his scene through
    // this part.
    player.part(whereaboutsOf).scene = scene;
    scene.join(player);
    const own = scene.players.get(player.userId)!;
    // A function and not a list, because the actors change as foes fall; each call looks at those
    // who are left.
    const foes = () =>
      [...scene.actors.values()].filter((it) => it instanceof MonsterActor || it instanceof RobotActor);
    // Calls the hooks of a kill by hand, without any real damage. The foe leaves the scene before
    // `fallen` is called, because rules may count who is left to see whether the fight is won. The
    // loop runs over a copy, so deleting does not disturb it.
    const strikeDown = () => {
      for (const foe of foes()) {
        scene.rules.hurt?.(foe, own, 1);
        if (foe instanceof MonsterActor) scene.rules.reward?.(foe, player);
        scene.actors.delete(foe.objId);
        scene.rules.fallen?.(foe, own);
      }
    };
    return { scene, own, foes, strikeDown };
  }
  // A string keeps the state of this moment, whatever happens to the player later. The spreads are
  // needed because JSON would write a Map as {}.
  const belongings = () => JSON.stringify([[...player.items], [...player.props]]);

  it.each([
    { mode: 'arena', scene: copyScene.arena, id: 0 },
    { mode: 'ladder tower', scene: copyScene.ladderTower, id: 31 },
    { mode: 'board of travels', scene: copyScene.trigrams, id: 0 },
    { mode: 'experience copy', scene: copyScene.resource(1, 1), id: 101 },
    { mode: 'gold copy', scene: copyScene.resource(2, 1), id: 201 },
    { mode: 'material copy', scene: copyScene.resource(3, 1), id: 301 },
  ])('brings nothing more once it is lost: $mode', (row) => {
    const { scene, own, foes, strikeDown } = fight(row.scene, row.id);
    scene.rules.started?.(player);
    // Without foes the test would pass and prove nothing.
    expect(foes()).not.toHaveLength(0);
    scene.rules.fallen!(own, foes()[0]!);
    // Taken after the first fall, so whatever the loss itself brings is allowed. Only a second
    // fall and the kills after it must add nothing.
    const before = belongings();
    scene.rules.fallen!(own, foes()[0]!);
    strikeDown();
    expect(belongings()).toBe(before);
  });

  // Unlike the test above, this one leaves out `started`, so the kills come before the copy has
  // begun to count.
  it('brings nothing before the time of a copy runs', () => {
    const { strikeDown } = fight(copyScene.resource(2, 1), 201);
    const before = belongings();
    strikeDown();
    expect(belongings()).toBe(before);
  });

  it.each([
    { tower: 'ladder tower', scene: copyScene.ladderTower, floor: 20 },
    { tower: 'lost tower', scene: copyScene.lostTower, floor: 14 },
  ])('brings nothing on a floor of the $tower that was cleared before', (row) => {
    // A draw of 0.5 gives neither a miss nor a critical hit. This server has its own clock, so the
    // setting made for the shared world does not reach it.
    server.clock.setChance(() => 0.5);
    const { scene, own, foes } = fight(row.scene, row.floor);
    const before = belongings();
    for (const foe of foes()) {
      // With one point of health left a single blow fells the foe. It goes through `strike`, so
      // the scene itself handles the death and marks the floor as cleared.
      foe.hp = 1;
      scene.strike(own, [foe], common, 0);
    }
    expect(foes()).toHaveLength(0);
    // Compared as a pair: the floor must count as cleared and still bring nothing.
    expect([belongings(), scene.isCleared]).toEqual([before, true]);
  });

  it('goes on when only a helper has fallen', () => {
    const { scene, foes, strikeDown } = fight(copyScene.arena, 0);
    const helper = [...scene.actors.values()].find((it) => it instanceof PartnerActor)!;
    const before = belongings();
    // The fall of a helper must neither pay out nor end the fight. That the kills below still
    // bring something proves that it was open.
    scene.rules.fallen!(helper, foes()[0]!);
    expect(belongings()).toBe(before);
    strikeDown();
    expect(belongings()).not.toBe(before);
  });

  it('lets the snow lotus rest after it has healed', () => {
    const { own } = fight(copyScene.arena, 0);
    // Sets health to 1 before each use, so an answer of exactly 1 means that the lotus did
    // nothing. It raises no error while it rests.
    const heal = (): number => {
      own.hp = 1;
      lotus.answers!.SnowLotusUseRpt!(new pb.SnowLotusUseRpt(), player);
      return own.hp;
    };
    expect(heal()).toBeGreaterThan(1);
    expect(heal()).toBe(1);
    server.clock.setTime(server.clock.nowMs + 20_000);
    expect(heal()).toBeGreaterThan(1);
  });

  it('heals with a young snow lotus nearly as well as with the potions that it replaces', () => {
    const { own } = fight(copyScene.arena, 0);
    player.part(lotusOf).level = 1;
    let healed = 0;
    for (let second = 0; second < 60; second++) {
      // Health goes back to a quarter every second, so each use finds the same wound and `healed`
      // adds up only the shares above 0.25. A sum over 2 means more than twice the full health in
      // a minute.
      own.hp = 0.25 * own.maxHp;
      lotus.answers!.SnowLotusUseRpt!(new pb.SnowLotusUseRpt(), player);
      healed += own.hp / own.maxHp - 0.25;
      server.clock.setTime(server.clock.nowMs + 1000);
    }
    expect(healed).toBeGreaterThan(2);
  });
});

it('gives what waits on the way up the lost tower, once', async () => {
  const client = await enterAsMaster();
  const { rewards } = await client.ask(new pb.LostTowerLoadReq());
  const pick = (slot: number) => client.ask(new pb.LostTowerPickupRewardReq({ index: rewards[slot]!.index }));
  const picked = await pick(0);
  expect(picked.changeGoods).toBeDefined();
  // Status 1 marks what has been picked up. The first slot is then refused as taken, and the third
  // is refused too, although its status is still 0.
  expect(picked.rewards.map(({ status }) => status)).toEqual([1, 0, 0, 0, 0]);
  await expect(pick(0)).rejects.toThrow('不可领取');
  await expect(pick(2)).rejects.toThrow('不可领取');
});

it('lets a player into a resource copy as often as his entries allow, and sells some more', async () => {
  const client = await enterAsMaster();
  const kind = 2;
  const { copyInfos } = await client.ask(new pb.ResourceCopyLoadReq());
  const { resourceCopyId: id, challengeTimes } = copyInfos.get(kind)!;
  const { sceneId } = findRow('ResourceCopys', id)!;
  const enter = () => client.ask(new pb.CopyReadyReq({ sceneId, id }));
  // Counts the entries that succeed: after two of them the third try is refused and the answer is
  // 2. A refusal for any other reason fails the test, and the limit of 50 ends the loop if no
  // refusal comes.
  const enterUntilRefused = async (): Promise<number> => {
    for (let entries = 0; ; entries++) {
      const refusal = await enter().then(
        () => '',
        (reason: unknown) => String(reason),
      );
      if (refusal) expect(refusal).toContain('今日挑战次数已用完');
      if (refusal || entries > 50) return entries;
    }
  };
  const entries = await enterUntilRefused();
  expect(entries).toBeGreaterThanOrEqual(2);

  const buy = () => client.ask(new pb.ResourceCopyBuyTimesReq({ resourceCopyType: kind }));
  // `challengeTimes` counts entries made, so it stays the same over all three purchases while
  // `dayBuyTimes` rises from 1 to 3.
  for (const dayBuyTimes of [1, 2, 3])
    expect((await buy()).copyInfo).toMatchObject({ challengeTimes: challengeTimes + entries, dayBuyTimes });
  await expect(buy()).rejects.toThrow('今日购买次数已达上限');
  // Exactly the three bought entries are left, as the free ones were used up before.
  expect(await enterUntilRefused()).toBe(3);
  client.close();
});

it('lets whoever pays strike faster in a resource copy, once', async () => {
  const client = await enterAsMaster();
  const buy = () => client.ask(new pb.FightBuyBuffReq());
  // Outside a copy there is nothing to buy, so this is tried before entering.
  await expect(buy()).rejects.toThrow('此处不可购买');
  const { copyInfos } = await client.ask(new pb.ResourceCopyLoadReq());
  const { resourceCopyId: id } = copyInfos.get(1)!;
  await enterScene(client, findRow('ResourceCopys', id)!.sceneId!, id);
  await buy();
  const { goods } = await client.pushed(pb.BagForceNtf);
  // The price shows as a negative change of the ingots, in bigint.
  expect(goods!.changes).toMatchObject([{ index: item.ingot, count: -20n }]);
  await client.pushed(pb.ChangeBuffNtf, ({ buff: given }) => given?.buffId === buff.frenzy);
  await expect(buy()).rejects.toThrow('只能购买一次');
  client.close();
});
