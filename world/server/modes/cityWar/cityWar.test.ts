/*
 * Plays the war for cities through on a real GameServer whose clock the tests move by hand. Before
 * each test a new server gets two equipped players, and the rival's city becomes the usual target.
 * Tests send requests by name through ask and start, or call startFight and endFight where the
 * fight itself doesn't matter, then look at cities, reports, mails and goods. Server, players and
 * city are shared variables, set anew for each test.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { pb } from '#pb';
import { CityAttackType } from '../../../../src/modes/cityWar/cityWarCodes';
import { copyScene } from '../../../tables/content/modes/copies';
import { item } from '../../../tables/itemIds';
import { GameServer } from '../../gameServer';
import type { Player } from '../../player';
import { makeMaster } from '../../presets';
import { RobotActor } from '../../scene/actors';
import { mailsOf } from '../../social/mail';
import { cityWar } from './cityWar';
import { cityScene, endFight, reportsOf, startFight, warOf } from './cityWarFights';
import type { City } from './cityWarMap';

const minute = 60;
const hour = 60 * minute;
const region = 1;

let server: GameServer;
let player: Player;
let rival: Player;
/** Where the rival lives. */
let city: City;

const newMaster = (name: string): Player => {
  const master = server.accounts.enter(name, 1);
  makeMaster(master);
  return master;
};
/**
 * Jumps in a single step, so whatever falls due in between has to be caught up with afterwards.
 */
const pass = (seconds: number) => server.clock.setTime(server.clock.nowMs + seconds * 1000);
const answers = cityWar.answers as unknown as Record<string, (request: object, player: Player) => never>;
/**
 * The default asker is read at each call, so a test that puts someone else into player changes who
 * asks.
 */
const ask = <Answer>(name: string, request: object = {}, asking = player): Answer =>
  answers[name]!(request, asking);
/**
 * Names the current holder as the enemy, so the city must be held when this is called.
 */
const start = (attackType: number, { index: mineIndex, holding } = city, asking = player) =>
  ask<pb.MineStartAck>('MineStartReq', { mineIndex, attackType, enemyId: holding!.holder }, asking);
/**
 * The holder himself or one of his allies: those who may be called on to defend.
 */
const takesSide = (userId: number, { holding }: City) =>
  holding!.holder === userId || warOf(player).areAllies(holding!.holder, userId);
const free = () =>
  [...warOf(player).cities.values()].filter(({ holding, row }) => !holding && row.areaId === region);

beforeEach(() => {
  server = new GameServer({ debug: false });
  server.clock.setChance(() => 0.99); // neither finds nor raids by chance
  // Ten in the morning: the day doesn't turn during a test by itself.
  server.clock.setTime((server.clock.dayStartSeconds + 10 * hour) * 1000);
  player = newMaster('player');
  rival = newMaster('rival');
  city = warOf(rival).cityOf(rival.userId)!;
  // Puts off the robots' raids for good; the test about raids sets a time of its own.
  warOf(player).nextRaidAt = Number.POSITIVE_INFINITY;
});
afterEach(() => server.close());

describe('who may attack what', () => {
  it.each<{ refuses: string; because: string; attackType?: number; given: () => void }>([
    {
      refuses: 'a city that has just been taken',
      because: '正在保护中',
      // The same lord takes his city once more, which starts its protection anew.
      given: () => warOf(player).hold(city, rival.userId),
    },
    {
      refuses: 'a city whose lord has bought peace',
      because: '正在保护中',
      given: () => ask('MineProtectReq', { mineIndex: city.index }, rival),
    },
    {
      refuses: 'a city in which others fight',
      because: '交战中',
      // An idle robot attacks, so the city is busy without either player being in a fight of his
      // own.
      given: () => startFight(warOf(player), city, CityAttackType.siege, warOf(player).idleRobots()[0]!.id),
    },
    {
      refuses: 'who has to defend his own',
      because: '先回去守城',
      // Here the player's own city is under attack, and he tries to rob elsewhere meanwhile.
      given: () =>
        startFight(warOf(player), warOf(player).cityOf(player.userId)!, CityAttackType.rob, rival.userId),
    },
    {
      refuses: 'the sixth robbery of a day',
      because: '今日掠夺次数已用完',
      // Five lost robberies with 11 minutes after each, long enough for the cooldown, so the sixth
      // can fail only by the daily count. They take 55 minutes and stay within the day.
      given: () => {
        for (let times = 0; times < 5; times++) {
          start(CityAttackType.rob);
          endFight(warOf(player), city, false);
          pass(11 * minute);
        }
      },
    },
    {
      refuses: 'the next robbery at once',
      because: '冷却中',
      // Two minutes are too short for the same cooldown that 11 minutes outlast in the case above.
      given: () => {
        start(CityAttackType.rob);
        endFight(warOf(player), city, false);
        pass(2 * minute);
      },
    },
    {
      refuses: 'a siege by who has just come to his own city',
      because: '冷却中',
      attackType: CityAttackType.siege,
      // Moving into a free city is enough to hold back a siege, without any fight before it.
      given: () => {
        ask('MineSitReq', { mineIndex: free()[0]!.index });
      },
    },
    {
      refuses: 'who is in no guild',
      because: '尚未加入行会',
      // Replaces the shared player by one who hasn't been through makeMaster, and so has no guild.
      given: () => {
        player = server.accounts.enter('loner', 1);
      },
    },
    { refuses: 'any other kind of attack', because: '无法发起攻击', attackType: 3, given: () => {} },
  ])('refuses $refuses', ({ because, attackType = CityAttackType.rob, given }) => {
    given();
    // The text need only be part of the refusal, so each case proves its own reason and not just
    // some failure.
    expect(() => start(attackType)).toThrow(because);
  });

  it('lets the guild defend a city, and nobody attack an ally', () => {
    const war = warOf(player);
    const ally = [...war.cities.values()].find(
      ({ holding }) => holding && war.areAllies(player.userId, holding.holder),
    )!;
    // The same request is refused while the ally has peace and accepted once the rival attacks:
    // against an ally it means defending.
    expect(() => start(CityAttackType.siege, ally)).toThrow('不需要协防');
    startFight(war, ally, CityAttackType.siege, rival.userId);
    start(CityAttackType.siege, ally);
    expect(() => start(CityAttackType.siege, ally, server.accounts.enter('loner', 1))).toThrow();
  });

  it('sells the next robbery', () => {
    // Before the first robbery there is nothing to sell, and the request is refused instead of
    // taking ingots.
    expect(() => ask('MineClearRobCdReq')).toThrow('无需冷却');
    start(CityAttackType.rob);
    endFight(warOf(player), city, false);
    pass(2 * minute);
    const ingots = player.owned(item.ingot);
    ask('MineClearRobCdReq');
    expect(player.owned(item.ingot)).toBe(ingots - 50);
    // The price buys off the wait and not the count: this is the second robbery of the day.
    expect(start(CityAttackType.rob).data).toMatchObject({ robCur: 2 });
  });
});

it('gives robbers a part of what has piled up, and the lord the rest', () => {
  // Both yields are read before the attack, as the robbery changes the pile that they are worked
  // out from.
  const { basicYield, robYield } = ask<pb.MineGetInfoAck>('MineGetInfoReq', { mineIndex: city.index });
  const gold = (goods: pb.Item[]) => Number(goods.find(({ index }) => index === item.gold)?.count ?? 0);
  // A fifth goes to the robber: of 1000 gold he takes 200, and 800 must be left for the lord.
  expect(gold(robYield)).toBe(gold(basicYield) / 5);
  const before = player.owned(item.gold);
  start(CityAttackType.rob);
  endFight(warOf(player), city, true);
  expect(player.owned(item.gold)).toBe(before + gold(robYield));
  const left = ask<pb.MineGetInfoAck>('MineGetInfoReq', { mineIndex: city.index });
  expect(gold(left.basicYield)).toBe(gold(basicYield) - gold(robYield));
  // The report is asked for by the rival, so it tells the fight from his side: lost, with the
  // robbed goods listed.
  expect(ask<pb.AttackedHistoryAck>('AttackedHistoryReq', { type: region }, rival).records[0]).toMatchObject({
    isWin: false,
    enemyUserId: player.userId,
    items: expect.arrayContaining([{ key: item.gold, value: gold(robYield) }]),
  });
});

it.each([
  { who: 'has never come to his attack', comes: false, robCur: 0, reports: 0 },
  { who: 'has come and gone', comes: true, robCur: 1, reports: 1 },
])('counts a robbery of who $who: $robCur', ({ comes, robCur, reports }) => {
  start(CityAttackType.rob);
  if (comes) {
    const scene = cityScene(player, copyScene.cityRaid, city.index);
    scene.join(player);
    scene.leave(player);
  }
  // Counted before time passes, so the check sees only what the end of this attack adds.
  const before = rival.part(reportsOf).length;
  // A minute ends the attack in both cases; whether its player ever joined the scene decides if it
  // counts and is reported.
  pass(minute);
  expect(warOf(player).cities.get(city.index)!.fight).toBeNull();
  expect(ask<pb.MineLoadAck>('MineLoadReq').data).toMatchObject({ robCur });
  expect(rival.part(reportsOf).length - before).toBe(reports);
});

it('ends an attack as soon as its player leaves it, so that he may begin another one', () => {
  start(CityAttackType.rob);
  const scene = cityScene(player, copyScene.cityRaid, city.index);
  scene.join(player);
  scene.leave(player);
  // Calls the rule by hand after leaving. No time passes here, so the end comes from leaving and
  // not from the clock.
  scene.rules.left!(player);
  expect(city.fight).toBeNull();
});

it('gives nobody two cities, and sends home what the loser has gathered', () => {
  // Looked up before the siege, since afterwards the player's city is the conquered one.
  const former = warOf(player).cityOf(player.userId)!;
  start(CityAttackType.siege);
  endFight(warOf(player), city, true);
  expect({ former: former.holding, now: city.holding?.holder }).toEqual({ former: null, now: player.userId });
  expect(warOf(rival).cityOf(rival.userId)).toBeUndefined();
  // Both have lost a city: the player gave up his former one by winning, and the rival was driven
  // out. Each gets his gathered goods by mail.
  for (const who of [player, rival]) expect(mailsOf(who)[0]!.goods.length).toBeGreaterThan(0);
});

it('lets a lord defend his city himself, beside his guards', () => {
  start(CityAttackType.siege);
  expect(() => cityScene(newMaster('stranger'), copyScene.citySiege, city.index)).toThrow('战斗已结束');
  // Both sides ask for the scene by the same city; the first result is used for both.
  const [scene] = [player, rival].map((who) => cityScene(who, copyScene.citySiege, city.index));
  for (const who of [player, rival]) scene!.join(who);
  const [attacker, lord] = [player, rival].map(({ userId }) => scene!.players.get(userId)!);
  const guards = [...scene!.actors.values()].filter((it) => it instanceof RobotActor);
  // Also fixes the number of guards at two, both on the lord's team.
  expect(guards.map(({ teamId }) => teamId)).toEqual([lord!.teamId, lord!.teamId]);
  expect(attacker!.teamId).not.toBe(lord!.teamId);
  // The first argument is who falls and the second who struck. Falling to a guard leaves the siege
  // open, while falling to the lord ends it and he keeps the city.
  scene!.rules.fallen!(attacker!, guards[0]!);
  expect(city.fight).not.toBeNull(); // he may try again
  scene!.rules.fallen!(attacker!, lord!);
  expect(city).toMatchObject({ fight: null, holding: { holder: rival.userId } });
});

it('sends a robot against a city now and then, which can be defended or left to its luck', () => {
  const war = warOf(player);
  const attacked = () => [...war.cities.values()].filter(({ fight }) => fight);
  const raid = () => {
    war.nextRaidAt = server.clock.nowSeconds + 1;
    pass(1);
    // Called for its effect: the raid that has fallen due shows up on the cities after it.
    warOf(player);
    return attacked()[0]!;
  };
  const first = raid();
  expect(war.players.some(({ userId }) => takesSide(userId, first))).toBe(true);
  // Nobody comes to defend, and five minutes are enough for the raid to be over.
  pass(5 * minute);
  warOf(player);
  expect(attacked()).toEqual([]);
  // By this draw, perhaps a second ago.
  expect(first.holding!.defendedAt).toBeGreaterThan(server.clock.nowSeconds - minute);
  const second = raid();
  // The raid may strike either player or an ally, so the defender is looked up and not assumed.
  const defender = war.players.find(({ userId }) => takesSide(userId, second))!;
  const { kind, attacker } = second.fight!;
  // The defender uses the robot's own kind of attack, and the scene below has to match that kind
  // too.
  start(kind, second, defender);
  const scene = cityScene(
    defender,
    kind === CityAttackType.rob ? copyScene.cityRaid : copyScene.citySiege,
    second.index,
  );
  scene.join(defender);
  const robot = [...scene.actors.values()].find((it) => it instanceof RobotActor)!;
  expect(robot.info.user!.name).toBe(war.userOf(attacker).name);
  // The robot's fall by the defender's hand ends the attack at once, with no time passing.
  scene.rules.fallen!(robot, scene.players.get(defender.userId)!);
  expect(attacked()).toEqual([]);
});

it('lets who was cut off go on with his attack, which counts once', () => {
  start(CityAttackType.rob);
  pass(35);
  const told: unknown[] = [];
  // Keeps the names of the messages instead of sending them.
  Object.assign(player, { push: (message: pb.Message) => told.push(pb.nameOf(message)) });
  cityWar.entered!(player);
  expect(told).toEqual(['MineFightStatusNtf']);
  // Now 70 seconds after the start, longer than the minute that ends an abandoned robbery. Coming
  // back at second 35 has kept it alive, so the next request continues it and the count stays 1.
  pass(35);
  expect(start(CityAttackType.rob).data).toMatchObject({ robCur: 1 });
  expect(() => start(CityAttackType.siege)).toThrow('交战中');
});

it('ends an attack that the attacker has given up', () => {
  start(CityAttackType.siege);
  pass(41);
  // Nobody has joined the siege, so after 41 seconds it is over and the lord still holds his city.
  expect(warOf(player).cities.get(city.index)).toMatchObject({
    fight: null,
    holding: { holder: rival.userId },
  });
});

it('is no empty land when the machine has slept for a night', () => {
  // From ten in the morning to eight in the evening in one step; the war must still have filled
  // cities meanwhile.
  pass(10 * hour);
  expect(free().length).toBeLessThan(warOf(player).cities.size / 2);
});

it('relieves a garrison after eight hours, and pays for the day at midnight', () => {
  const list = () => ask<pb.MineGetAwardsListAck>('MineGetAwardsListReq', { regionType: region });
  const claim = (id: number) => ask('AwardsPickupReq', { type: region, id });
  // The free city with the highest level, so that eight hours there earn more than the 100 points
  // needed below.
  const best = free().sort((one, other) => other.earning.mineLevel! - one.earning.mineLevel!)[0]!;
  ask('MineSitReq', { mineIndex: best.index });
  expect(() => claim(500)).toThrow('积分不足');
  pass(8 * hour);
  expect(warOf(player).cityOf(player.userId)).toBeUndefined();
  const { score, myRank, targetAwards } = list();
  expect(score).toBeGreaterThan(100);
  // Value 1 stands for a goal reached and not yet claimed; after the claim the same entry shows 2.
  expect(targetAwards[0]).toMatchObject({ key: 100, value: 1 });
  claim(100);
  expect(() => claim(100)).toThrow('已领取');
  expect(() => claim(1)).toThrow('积分不足');
  expect(list().targetAwards[0]).toMatchObject({ value: 2 });

  // Ten o'clock plus 8 and 7 hours is one in the morning, so midnight has passed and the score
  // starts over.
  pass(7 * hour);
  expect(list()).toMatchObject({ score: 0, myRank: 0, targetAwards: [] });
  // Goes by the rank read before midnight, since the list now shows 0. The first ten get the
  // ranking's mail, others the one for their garrison.
  expect(mailsOf(player)[0]!.title).toBe(myRank <= 10 ? '攻城略地排名奖励' : '驻守收益');
});
