/*
 * Plays the growth features through their request handlers against a real game server, without a
 * connection in between. Each test enters a new account at level 80, gives it exactly the goods or
 * deeds it needs, sends requests with ask, and checks the answers, what is left in the bag, the
 * power of a module or the look that others see. Refusals are expected as thrown errors. The
 * server and its clock are shared by the tests, the player is not.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { partId } from '../../tables/content/growth/fashions';
import { soulIds } from '../../tables/content/growth/souls';
import { certificate, systemTitle } from '../../tables/content/growth/titles';
import { trigramId } from '../../tables/content/growth/trigrams';
import { combatOf } from '../../tables/curves';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { displayOf, heroChange } from '../core/hero';
import { count } from '../events/deeds';
import { GameServer } from '../gameServer';
import { refinesOf } from '../items/positions';
import { hasKilledPlayer } from '../modes/wildPk';
import { levelProp, type Player } from '../player';
import { createRole, presets } from '../presets';
import { PlayerActor } from '../scene/actors';
import { passivesOf } from '../scene/passives';
import { growth } from '.';
import { lentLevel } from './legend';

/**
 * One server serves the whole run and is closed at the end; tests keep apart by their accounts,
 * not by servers.
 */
const server = new GameServer({ debug: false });
afterAll(() => server.close());

let player: Player;
let accounts = 0;
/**
 * Merges the handlers of all growth features into one table by request name. If two features
 * answered the same name, the later one in the list would win.
 */
const answers: Record<string, (request: never, player: Player) => unknown> = Object.assign(
  {},
  ...growth.map((feature) => feature.answers),
);
/**
 * Calls the handler directly, so a refusal reaches the test as an exception. The answer type is
 * only asserted by the caller, and an unknown name fails as a call of undefined.
 */
const ask = <Answer>(name: string, request: object = {}): Answer =>
  answers[name]!(request as never, player) as Answer;
/**
 * A module that is missing from the combat map counts as 0, so comparisons also work before
 * anything was raised.
 */
const power = (module: number): number =>
  Number(heroChange(player).heroes[0]!.modulesCombat.get(module) ?? 0);

// The counter gives each test an account name of its own, so goods and levels of one test can't
// leak into the next. Tests about level limits lower the 80 set here.
beforeEach(() => {
  player = server.accounts.enter(`growth${++accounts}`, 1);
  player.props.set(levelProp, 80);
});

// Each row is a request that a new level 80 player must not get through. The rows rest on what
// such a player lacks, so a change to the starting goods or levels can turn a refusal into a
// success.
it.each([
  { what: 'a skill of beasts', name: 'SkillUnLockReq', request: { skillId: 1101 } },
  { what: 'a skill not learnt yet', name: 'SkillLvUpReq', request: { skillId: 1003 } },
  { what: 'a title that nobody knows', name: 'MedalLevelUpReq', request: { id: 999 } },
  { what: 'a title not active', name: 'MedalWearReq', request: { id: 1 } },
  { what: 'a beast still locked', name: 'GodBeastActiveReq', request: { beastId: 1 } },
  { what: 'a beast of another sky', name: 'GodBeastUnlockReq', request: { beastId: 5 } },
  { what: 'a pet that nobody knows', name: 'PetStarUpReq', request: { id: 99 } },
  { what: 'a pet not won over', name: 'PetEquipReq', request: { id: 1 } },
  { what: 'a ring still asleep', name: 'RingUpReq', request: { ringType: 1, ringUpType: 1 } },
  { what: 'a ring that nobody knows', name: 'RingUpReq', request: { ringType: 7, ringUpType: 0 } },
  { what: 'a part that its fashion lacks', name: 'FashionActivateReq', request: { id: 1, pos: 9 } },
  { what: 'a part still to be won', name: 'FashionStrengthReq', request: { id: 1, pos: 1 } },
  { what: 'a treasure that nobody knows', name: 'TreasureLvUpReq', request: { type: 5 } },
  { what: 'a treasure of stage 0', name: 'TreasureWakenReq', request: { type: 1 } },
  {
    what: 'a seed, which is no pill',
    name: 'SnowLotusAddExpReq',
    request: { items: [{ index: item.lotusSeed, count: 1n }] },
  },
  { what: 'a hungry lotus', name: 'SnowLotusLevelUpReq', request: {} },
  {
    what: 'more than the player has',
    name: 'DevoteSoulDebrisReq',
    request: { items: [{ index: item.ancientShard, count: 2n }] },
  },
  { what: 'an achievement still open', name: 'GetAchieveRewardReq', request: { index: 3 } },
  { what: 'too few points', name: 'UpgradeAchieveTowerReq', request: {} },
  { what: 'no reward to take', name: 'MilitaryRankUpAllReq', request: {} },
  { what: 'demands still open', name: 'MilitaryRankUpReq', request: {} },
  { what: 'a piece of an unknown set', name: 'UpdateLegendEquipReq', request: { setType: 3, pos: 1 } },
  { what: 'a piece that no set has', name: 'UpdateLegendEquipReq', request: { setType: 1, pos: 9 } },
  { what: 'nothing to pay with', name: 'BloodLineageActiveReq', request: {} },
  { what: 'a piece that nobody has', name: 'GossipChangeReq', request: { id: 99 } },
  { what: 'an empty place', name: 'GossipStrengthenReq', request: { part: 1 } },
  { what: 'no eight pieces', name: 'GossipSetActiveReq', request: {} },
  { what: 'a curiosity not activated', name: 'ArtifactStarReq', request: { artifactId: 2_010_001 } },
  { what: 'a soul that nobody knows', name: 'DemonAtlasMergeReq', request: { targetId: 1 } },
  { what: 'souls still asleep', name: 'DemonAtlasCollectComfirmReq', request: { id: 1 } },
])('refuses $name with $what', ({ name, request }) => {
  // Comparing the belongings before and after checks that a refused request has neither taken
  // payment nor given anything.
  const before = player.belongings;
  expect(() => ask(name, request)).toThrow();
  expect(player.belongings).toEqual(before);
});

it('walks eight steps, a breakthrough, and after nine levels an advance', () => {
  player.give([item.realmPill, 10_000], [item.realmBreakPill, 1], [item.gold, 1_000_000]);
  const { levelConsume, breachConsume } = findRow('hierarchy', 1)!;
  // Pills are measured as a difference from the start, so any that the new role already holds
  // don't disturb the sums.
  const pills = () => player.owned(item.realmPill);
  const [start] = [pills()];
  for (let step = 0; step < 8; step++) ask('HierarchyLevelUpReq');
  expect(start! - pills()).toBe(8 * levelConsume![0]![1]!);
  // The ninth request is the breakthrough: it is paid from breachConsume and moves to level 2 with
  // the index back at 0.
  expect(ask('HierarchyLevelUpReq')).toMatchObject({ layer: 1, level: 2, index: 0 });
  expect(start! - pills()).toBe(8 * levelConsume![0]![1]! + breachConsume![0]![1]!);
  expect(power(moduleId.jingjie)).toBeGreaterThan(0);
  // A level takes nine requests. Seven full levels lead from level 2 to level 9, and eight more
  // steps stop just before its end, so the next request is the 81st and opens layer 2. The single
  // break pill is gone by then.
  for (let step = 0; step < 7 * 9 + 8; step++) ask('HierarchyLevelUpReq');
  expect(ask('HierarchyLevelUpReq')).toMatchObject({ layer: 2, level: 1, index: 0 });
  expect(player.owned(item.realmBreakPill)).toBe(0);
});

it('raises a treasure star by star, and others see its new look', () => {
  const raise = () => ask<pb.TreasureLvUpAck>('TreasureLvUpReq', { type: 2 }).treasure!;
  expect(raise()).toMatchObject({ type: 2, level: 1, wakenLv: 0 });
  expect(displayOf(player)).toMatchObject({ wingDisplayId: 1001 });
  // The first level came without any feathers being given; the second has a price, so it is
  // refused until the next line pays for it.
  expect(raise).toThrow('不足');
  player.give([item.wingFeather, 10_000]);
  // The body is empty because raise in the condition does the work. Each pass takes one level and
  // the loop ends with the treasure at exactly 21, where the look changes.
  while (raise().level < 21);
  expect(displayOf(player)).toMatchObject({ wingDisplayId: 1002 });
  const before = power(moduleId.wing);
  expect(ask('TreasureWakenReq', { type: 2 })).toMatchObject({ treasure: { level: 21, wakenLv: 1 } });
  // With one digit of precision the ratio may differ from 1.05 by less than 0.05, which leaves
  // room for rounding in the combat values.
  expect(power(moduleId.wing) / before).toBeCloseTo(1.05, 1);
  expect(() => ask('TreasureWakenReq', { type: 2 })).toThrow('需要达到4阶');
});

it('lets a grown role walk faster than a new one', () => {
  // The two presets are taken in order, the new role first. An actor is built for each without
  // placing it in a scene, as only its computed speed is wanted.
  const [novice, master] = presets.map(
    (preset) => new PlayerActor(1, { x: 0, y: 0 }, createRole(server, preset, { preset })).info.speed!,
  );
  expect(master).toBeGreaterThan(novice!);
});

it('asks for a higher role in the middle of a stage of a treasure', () => {
  // At level 44 the first treasure can take five levels but not the sixth, and the second is not
  // open at all. The 1000 shards are there so that a lack of goods isn't what stops the sixth.
  player.props.set(levelProp, 44);
  player.give([item.shieldShard, 1000]);
  for (let level = 1; level <= 5; level++) ask('TreasureLvUpReq', { type: 1 });
  expect(() => ask('TreasureLvUpReq', { type: 1 })).toThrow('未达到升级条件');
  expect(() => ask('TreasureLvUpReq', { type: 2 })).toThrow('功能尚未开放');
});

it('keeps what the lotus has eaten too much for its next level', () => {
  player.give([item.firstPill, 25], [item.lotusSeed, 10]);
  const feed = (count: number) =>
    ask('SnowLotusAddExpReq', { items: [{ index: item.firstPill, count: BigInt(count) }] });
  // 25 pills give 125 points, 5 for each. Levelling takes 100 of them and leaves 25, and it also
  // uses up the ten seeds.
  expect(feed(25)).toMatchObject({ level: 1, exp: 125 });
  expect(() => feed(0)).toThrow();
  expect(ask('SnowLotusLevelUpReq')).toMatchObject({ id: 2, level: 2, exp: 25 });
  expect(player.owned(item.lotusSeed)).toBe(0);
});

it('feeds the lotus the potions that it has made needless', () => {
  // Uses whatever number of potions a new role starts with; each is worth one point.
  const count = player.owned(item.smallHealthPotion);
  const items = [{ index: item.smallHealthPotion, count: BigInt(count) }];
  expect(ask('SnowLotusAddExpReq', { items })).toMatchObject({ exp: count });
  expect(player.owned(item.smallHealthPotion)).toBe(0);
});

it('gives for everything that is poured into the ancient stone', () => {
  player.give([item.ancientShard, 30]);
  const pour = (...counts: bigint[]) =>
    ask('DevoteSoulDebrisReq', { items: counts.map((count) => ({ index: item.ancientShard, count })) });
  const gold = player.owned(item.gold);
  expect(pour(20n)).toMatchObject({ stoneExp: 100 });
  // 20 shards gave 100 points and 20,000 gold, so one shard is worth 5 points and 1000 gold. Ten
  // are left: in the next request each 6 alone would fit, but together they make 12.
  expect([player.owned(item.ancientShard), player.owned(item.gold) - gold]).toEqual([10, 20_000]);
  // The same item twice is no way around the count.
  expect(() => pour(6n, 6n)).toThrow('不足');
  // Still 100, so the refused request has added nothing to the stone.
  expect(ask('LoadAncientStoneReq')).toMatchObject({ stoneExp: 100 });
});

it('moves a kind of achievements on, and spends the points on the tower', () => {
  const current = () =>
    ask<pb.LoadAchieveAck>('LoadAchieveReq').achieveList.find(({ achieveType }) => achieveType === 1)!;
  expect(current()).toMatchObject({ achieveId: 101, status: 80 });
  // Each reward opens the next achievement of the same kind, so eight of them lead from 101 to
  // 109. They bring 360 points in all, of which the first floor of the tower costs 20.
  for (let step = 1; step <= 8; step++) ask('GetAchieveRewardReq', { index: 1 });
  expect(current()).toMatchObject({ achieveId: 109, status: 80 });
  expect(ask('UpgradeAchieveTowerReq')).toMatchObject({ achieveTowerLvl: 1, achievePoint: 360 - 20 });
  expect(power(moduleId.achieve)).toBeGreaterThan(0);
});

it('counts players who were beaten in the wild', () => {
  // The kind is read from the table, so that the request follows the row of achievement 1101.
  const kind = findRow('achieve', 1101)!.type!;
  expect(() => ask('GetAchieveRewardReq', { index: kind })).toThrow('成就尚未达成');
  const newcomer = server.accounts.enter('newcomer', 1);
  hasKilledPlayer(player, newcomer);
  // The first victim was still at the level of a new account and doesn't count. Once raised to the
  // player's own level, the same victim does.
  expect(() => ask('GetAchieveRewardReq', { index: kind })).toThrow('成就尚未达成');
  newcomer.props.set(levelProp, player.level);
  hasKilledPlayer(player, newcomer);
  expect(ask('GetAchieveRewardReq', { index: kind })).toMatchObject({ achieveItem: { achieveId: 1102 } });
});

it('promotes a soldier who has shown all that his rank demands', () => {
  // The first two demands of rank 1 are taken from the table by their system. The test then meets
  // the first through a refine level of 30 and the second through 30 realm steps.
  const [refining, realm] = findRow('Militarys', 1)!.limit!.map(([system]) => system!);
  const statusOf = ({ status }: pb.MilitaryRankLoadAck, system?: number) =>
    status!.militaryStatus.get(system!)!.status;
  expect(statusOf(ask('MilitaryRankLoadReq'), realm)).toBe(0);
  player.part(refinesOf)[1] = 30;
  player.give([item.realmPill, 1000], [item.gold, 1_000_000]);
  for (let step = 0; step < 30; step++) ask('HierarchyLevelUpReq');
  expect(statusOf(ask('MilitaryRankUpOneReq', { militaryType: refining }), refining)).toBe(1);
  // A demand can be claimed once only. The remaining ones are taken together, and the rank can
  // rise after that.
  expect(() => ask('MilitaryRankUpOneReq', { militaryType: refining })).toThrow();
  ask('MilitaryRankUpAllReq');
  expect(ask('MilitaryRankUpReq')).toMatchObject({ currRank: 2, status: { lvl: 2, totalLvl: 5 } });
  // Rank 2 sets its demands anew, so the claim made for rank 1 no longer shows.
  expect(statusOf(ask('MilitaryRankLoadReq'), refining)).not.toBe(1);
});

it('shows a title to others until its days are over', () => {
  player.give(certificate(8));
  ask('MedalLevelUpReq', { id: 8 });
  expect(displayOf(player)).toMatchObject({ medalId: 8, medalLvl: 1 });
  const now = player.clock.nowSeconds;
  const title = () => ask<pb.MedalEnterListAck>('MedalEnterListReq').medalList.find(({ id }) => id === 8)!;
  // The title lasts seven days, which is 604,800 seconds from now.
  expect([title().level, title().expireAt - now]).toEqual([1, 7 * 86_400]);
  // The clock takes milliseconds while now is in seconds. Eight days on, the seven-day title has
  // run out. Nothing here sets the clock back, so later tests start from the moved time.
  server.clock.setTime((now + 8 * 86_400) * 1000);
  // The spy is set before the first look at the expired title, so it catches the notice whichever
  // of the two reads below brings it about.
  const push = vi.spyOn(player, 'push');
  expect([title().level, displayOf(player).medalId]).toEqual([0, undefined]);
  expect(push.mock.calls.map(([message]) => pb.nameOf(message))).toContain('DisplayNtf');
});

it('raises the cultivated title by the price of its next level', () => {
  // 20 tokens are exactly the price of the next level, so none may be left. Raising the title also
  // puts it on, as the wearId shows.
  player.give([item.titleToken, 20], [item.gold, 20_000]);
  expect(ask('MedalLevelUpReq', { id: systemTitle })).toMatchObject({ wearId: systemTitle });
  expect(player.owned(item.titleToken)).toBe(0);
});

it('closes a stage of a beast with its sixth node', () => {
  player.give([item.beastBlood, 1000]);
  ask('GodBeastUnlockReq', { beastId: 2 });
  // The six requests run one after another, and each lights the next node. The stage stays 0 for
  // nodes 25 to 29 and becomes 1 with node 30.
  const lit = Array.from({ length: 6 }, () => ask<pb.GodBeastActiveAck>('GodBeastActiveReq', { beastId: 2 }));
  expect(lit.map(({ nodeId, beastStage }) => [nodeId, beastStage])).toEqual([
    [25, 0],
    [26, 0],
    [27, 0],
    [28, 0],
    [29, 0],
    [30, 1],
  ]);
});

it('asks for the level that a new life needs', () => {
  player.give([item.reincarnationPill, 100], [item.gold, 10_000_000]);
  // Level 53 is enough for the first new life, and the second asks for 54. Pills and gold are
  // plentiful, so the level decides.
  player.props.set(levelProp, 53);
  expect(ask('ReincarnationLevelUpReq')).toMatchObject({ level: 1 });
  expect(() => ask('ReincarnationLevelUpReq')).toThrow('54级');
});

it('lets a pet go beside the role, and adds what all stars give together', () => {
  player.give([item.petFood, 1]);
  expect(ask('PetStarUpReq', { id: 1 })).toMatchObject({ totalStar: 1, equipId: 0 });
  ask('PetEquipReq', { id: 1 });
  expect(displayOf(player)).toMatchObject({ petInfo: { petId: 1, petStar: 1, totalStar: 1 } });
  player.give([item.petFood, 10_000]);
  // Brings pet 1 to nine stars, so the first star of pet 2 makes ten in total. The power then
  // grows by more than the properties of row 201, pet 2 at star 1, because the total gives
  // something of its own.
  for (let star = 2; star <= 9; star++) ask('PetStarUpReq', { id: 1 });
  const before = power(moduleId.pet);
  ask('PetStarUpReq', { id: 2 });
  expect(power(moduleId.pet) - before).toBeGreaterThan(combatOf(findRow('petStars', 201)!.properties!));
  ask('PetStarUpReq', { id: 1 });
  expect(() => ask('PetStarUpReq', { id: 1 })).toThrow('已达最高等级');
});

it('knows the rows of stars by pet and star only', () => {
  // Rows are keyed by 100 times the pet plus the star. Pet 1 with star 101 would land on 201, the
  // row of pet 2 at star 1, so it must come back empty and not as another pet's row.
  const pets = [
    { id: 1, star: 10 },
    { id: 1, star: 101 },
    { id: 99, star: 1 },
  ];
  const { data } = ask<pb.GetPetLevelTableAck>('GetPetLevelTableReq', { pets });
  expect(data.map((row) => row !== '')).toEqual([true, false, false]);
});

it('wakes rings for items or for deeds, and raises their stage by their level', () => {
  // An up type of 0 wakes the ring, 1 raises its level and 2 its stage.
  const raise = (ringType: number, ringUpType: number): pb.Ring =>
    ask<pb.RingUpAck>('RingUpReq', { ringType, ringUpType }).ring!;
  expect(() => raise(1, 0)).toThrow();
  player.give([item.ringDust, 50], [item.ringCore, 100]);
  expect(ask('RingLoadReq')).toMatchObject({ rings: [], hasUnlocked: true });
  expect(raise(1, 0)).toMatchObject({ level: 1, stage: 1 });
  expect(player.owned(item.ringDust)).toBe(0);
  // All deeds are asked for, not only the first.
  expect(() => raise(2, 0)).toThrow('未达到激活条件');
  for (let boss = 0; boss < 10; boss++) count(player, 'personalBosses');
  expect(raise(2, 0).level).toBe(1);
  // At level 1 the stage can't rise; after four more levels, at 5, it can.
  expect(() => raise(1, 2)).toThrow('未达到升阶条件');
  player.give([item.ringDust, 1000]);
  for (let level = 2; level <= 5; level++) raise(1, 1);
  expect(raise(1, 2)).toMatchObject({ level: 5, stage: 2 });
});

it('lets a fashion be worn once all of its parts are there, and seen if the player likes', () => {
  const parts = [1, 2, 3, 4, 5, 6, 7, 8];
  player.give(...parts.map((part): [number, number] => [partId(1, part), 2]));
  // Leaves out part 1 on purpose, so that seven of eight parts are shown to be too few.
  for (const pos of parts.slice(1)) ask('FashionActivateReq', { id: 1, pos });
  expect(() => ask('FashionChangeReq', { id: 1 })).toThrow('请先激活该时装');
  expect(ask('FashionActivateReq', { id: 1, pos: 1 })).toMatchObject({ level: 1 });
  expect(() => ask('FashionActivateReq', { id: 1, pos: 1 })).toThrow('已激活');
  expect(passivesOf(player)).toEqual([]);
  ask('FashionChangeReq', { id: 1 });
  expect(passivesOf(player)).toMatchObject([{ skillId: findRow('fashions', 1)!.specialEffect }]);
  // Worn but not shown: the skill already works while others see no fashion yet.
  expect(displayOf(player)).not.toHaveProperty('fashionId');
  ask('FashionSetShowReq', { type: 1, isShow: true });
  expect(displayOf(player)).toMatchObject({ fashionId: 1 });
  const before = power(moduleId.fashion);
  // Four pieces of cloth pay for exactly one strengthening, so none may remain.
  player.give([item.fashionCloth, 4]);
  ask('FashionStrengthReq', { id: 1, pos: 3 });
  expect([player.owned(item.fashionCloth), power(moduleId.fashion) > before]).toEqual([0, true]);
});

it('wears trigrams grade by grade, and takes back only what is below', () => {
  const parts = [1, 2, 3, 4, 5, 6, 7, 8];
  const pieces = (grade: number) =>
    [...player.pieces.gossips.values()].filter(({ index }) =>
      parts.some((p) => index === trigramId(p, grade)),
    );
  // Two pieces of each part at grade 1, one to wear and one to spare, and a single piece of grade
  // 2 for part 1. That one is refused at first because nothing of grade 1 is worn below it.
  player.give(...parts.map((part) => [trigramId(part, 1), 2] as const), [trigramId(1, 2), 1]);
  const [next] = pieces(2);
  expect(() => ask('GossipChangeReq', { id: next!.id })).toThrow('品阶');
  const worn = parts.map((part) => pieces(1).find(({ index }) => index === trigramId(part, 1))!);
  for (const { id } of worn) ask('GossipChangeReq', { id });
  const spare = pieces(1).filter(({ owner }) => !owner);
  // The spare pieces can't be smelted before the set is active. Afterwards they can, but neither
  // the same piece twice in one request nor a worn one.
  expect(() => ask('GossipSmeltReq', { ids: [spare[0]!.id] })).toThrow('不可分解');

  const before = power(moduleId.bagua);
  expect(ask('GossipSetActiveReq')).toMatchObject({ activeId: 1 });
  expect(power(moduleId.bagua)).toBeGreaterThan(before);
  expect(() => ask('GossipSetActiveReq')).toThrow();
  expect(() => ask('GossipSmeltReq', { ids: [spare[0]!.id, spare[0]!.id] })).toThrow();
  expect(() => ask('GossipSmeltReq', { ids: [worn[0]!.id] })).toThrow();
  ask('GossipSmeltReq', { ids: spare.map(({ id }) => id) });
  // Eight spare pieces give 5 sand each. Two strengthenings at 10 later leave 20 of the 40.
  expect(player.owned(item.trigramSand)).toBe(8 * 5);
  ask('GossipChangeReq', { id: next!.id });
  // The object found earlier is the one the player holds, so its owner shows that the better piece
  // has pushed it out.
  expect(worn[0]!.owner).toBe(0);

  // The first step has no row of its own.
  ask('GossipStrengthenReq', { part: 1 });
  expect(ask('GossipStrengthenReq', { part: 1 })).toMatchObject({ gossipSlot: { part: 1, Level: 2 } });
  expect(player.owned(item.trigramSand)).toBe(8 * 5 - 2 * 10);
});

it('lets a curiosity grow by itself, and wears one of a kind', () => {
  const [lamp, flute] = [2_010_001, 2_010_002];
  player.give([lamp, 3], [flute, 1], [item.ringDust, 100]);
  ask('ArtifactActivationReq', { artifactId: lamp });
  expect(() => ask('ArtifactActivationReq', { artifactId: lamp })).toThrow();
  for (const name of ['ArtifactStarReq', 'ArtifactGradeReq', 'ArtifactStrengthReq'])
    expect(ask(name, { artifactId: lamp })).toMatchObject({ artifactItem: { id: lamp, wear: 0 } });
  // Three lamps and 25 dust pay for activation, star, grade and strength together.
  expect([player.owned(lamp), player.owned(item.ringDust)]).toEqual([0, 100 - 20 - 5]);
  ask('ArtifactActivationReq', { artifactId: flute });
  for (const artifactId of [lamp, flute]) ask('ArtifactWearReq', { artifactId });
  const { artifactItems } = ask<pb.ArtifactLoaderAck>('ArtifactLoaderReq');
  // Both were put on in turn, and the flute has taken the lamp off; the lamp keeps its strength.
  expect(artifactItems.map(({ id, wear, strength }) => [id, wear, strength])).toEqual([
    [lamp, 0, 1],
    [flute, 1, 0],
  ]);
});

it('lends the skill of a legend set as soon as its last piece is forged', () => {
  player.give([item.legendIron, 100]);
  const skill = 1009;
  // Forges the pieces one by one and notes the lent level after each, so the result shows that
  // seven pieces lend nothing and the eighth brings level 1.
  const levels = [1, 2, 3, 4, 5, 6, 7, 8].map((pos) => {
    ask('UpdateLegendEquipReq', { setType: 1, pos });
    return lentLevel(player, skill);
  });
  expect(levels).toEqual([0, 0, 0, 0, 0, 0, 0, 1]);
});

it('activates a soul before its stars, and takes no other goods for souls', () => {
  const [soul = 0] = soulIds;
  player.give([soul, 10], [item.refineStone, 5]);
  expect(ask('DemonAtlasStarUpReq', { atlasId: soul })).toMatchObject({ atlasStar: 0 });
  expect(ask('DemonAtlasStarUpReq', { atlasId: soul })).toMatchObject({ atlasStar: 1 });
  // The first request only activates the soul for one piece, and the second takes two for the
  // first star, so 7 of 10 are left.
  expect(player.owned(soul)).toBe(10 - 1 - 2);
  // Wrong goods, a negative count, a fraction, and one more than the 7 that are left are each
  // refused; selling exactly 7 then works.
  for (const [index, count] of [
    [item.refineStone, 1],
    [soul, -1],
    [soul, 0.5],
    [soul, 8],
  ])
    expect(() => ask('DemonAtlasSellReq', { items: [{ index, count }] })).toThrow();
  const gold = player.owned(item.gold);
  ask('DemonAtlasSellReq', { items: [{ index: soul, count: 7 }] });
  expect([player.owned(soul), player.owned(item.gold) > gold]).toEqual([0, true]);
});
