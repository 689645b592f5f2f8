/*
 * Tests fights in a scene at two depths. The first test plays through a whole world over a client
 * connection; the others build a scene directly around a master role and collect what is pushed to
 * him in an array. There, time moves when a test sets the clock and chance is a fixed number, so
 * outcomes can be named exactly. Blows go either through scene.attack, as a client's report with
 * its checks, or straight through scene.strike when the test wants a certain blow to happen.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { type MessageClass, pb } from '#pb';
import { BuffType } from '../../../src/battle/actor/buff/BuffType';
import { DamageType } from '../../../src/scene/effect/effectCodes';
import { propId } from '../../../src/shell/constants/propId';
import { startWorld, type World } from '../../main';
import { rowsOf } from '../../tables/build';
import { ringKind } from '../../tables/content/growth/rings';
import { leader, lord } from '../../tables/content/monsters';
import { lootOf, monsterOf, regions, sceneOf } from '../../tables/content/regions';
import {
  beastSkill,
  cloneSkill,
  leapSkill,
  learnableSkills,
  monsterSkill,
} from '../../tables/content/skills';
import { mainTasks } from '../../tables/content/tasks';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { Clock } from '../clock';
import { GameServer } from '../gameServer';
import { curiosities } from '../growth/curiosities';
import { realm, realmPlace } from '../growth/realm';
import { ringsOf } from '../growth/ringArts';
import type { Player } from '../player';
import { createRole } from '../presets';
import type { Session } from '../session';
import { paidOf } from '../shop/paid';
import { TestClient } from '../testClient';
import { type Actor, CloneActor, PartnerActor } from './actors';
import { dropsFor } from './drops';
import { Scene } from './Scene';
import { cutOff, whereaboutsOf } from './whereabouts';

const field = sceneOf(regions[0]!);
const burningSkill = 1003;
/**
 * The main task at index 1 names its monster in the third number of its target; the hunter below
 * has to kill that one.
 */
const [prey] = mainTasks[1]!.target.slice(2);

let world: World;
let client: TestClient;
beforeAll(async () => {
  world = await startWorld({ quiet: true });
  client = await TestClient.enter(world.port, 'hunter');
});
afterAll(async () => {
  client.close();
  await world.close();
});
// Also runs after a failed test, so a faked date doesn't leak into the next one.
afterEach(() => void vi.useRealTimers());

it('takes a hunter from the city to the field, from the first kill to its drop, and on along the main line', async () => {
  // Chance 0 hits for the least and makes every drop come; a miss needs less than its chance, so 0.06 it is.
  world.control.setChance(() => 0.06);
  // Blows are a second apart, however long a busy machine takes from one to the next.
  vi.useFakeTimers({ toFake: ['Date'] });
  const start = new Clock().nowMs;
  const { user } = await client.ask(new pb.LoadUserInfoReq());
  expect(user!.taskInfo).toMatchObject({ taskId: 1, status: 0 });
  const { awards } = await client.ask(new pb.TaskDoneReq({ taskId: 1 }));
  expect(awards!.userProps.get(16)).toBeGreaterThan(Number(user!.userProps.get(16)));
  // The second task asks for a kill that hasn't happened yet, so it can't be finished.
  await expect(client.ask(new pb.TaskDoneReq({ taskId: 2 }))).rejects.toThrow('尚未完成');

  expect((await client.ask(new pb.CopyPrepareReq({ sceneId: field }))).isScuccess).toBe(true);
  await client.ask(new pb.CopyReadyReq({ sceneId: field }));
  const { objs } = await client.pushed(pb.SceneEnterNtf);
  const own = objs.find((it) => it.user?.userId === user!.userid)!;
  const target = objs.filter((it) => it.monster?.idx === prey).at(-1)!;

  const strike = new pb.AttackRpt({ attackerId: own.objId, skillId: 1001, objIds: [target.objId] });
  const hits = () =>
    client.pushes.filter((it) => it instanceof pb.AttackEffectNtf && it.attackerId === own.objId);
  client.report(strike);
  // A report has no answer of its own. Once the ping that was sent after it is answered, the
  // strike has been handled, and the absence of a hit means something.
  await client.ask(new pb.PingReq());
  expect(hits(), 'nobody hits from afar').toEqual([]);

  // Moves him onto the monster's own spot, so that distance no longer stands in the way.
  client.report(new pb.SceneMoveRpt({ objId: own.objId, x: target.x, y: target.y }));
  client.report(strike);
  // Sent at the same faked time as the one before, so it falls within the pause between two blows.
  client.report(strike);
  await client.ask(new pb.PingReq());
  expect(hits(), 'nobody strikes twice at once').toHaveLength(1);
  // Eleven more blows, each one second after the last.
  for (let blow = 1; blow < 12; blow++) {
    world.control.setTime(start + blow * 1000);
    client.report(strike);
    await client.ask(new pb.PingReq());
  }
  const killed = await client.pushed(pb.KillMonsterNtf);
  expect(killed.monsterId).toBe(prey);
  expect(killed.awards!.userProps.get(18)).toBeGreaterThan(0n);
  await client.pushed(pb.TaskInfoNtf, (it) => it.taskId === 2 && it.value === 1);

  const drop = await client.pushed(pb.SceneEnterNtf, (it) => it.objs[0]?.objType === 8);
  await client.ask(new pb.PickupDropItemReq({ objIds: [drop.objs[0]!.objId] }));
  const { goods } = await client.pushed(pb.BagForceNtf);
  // What reaches the bag has to be the item that the drop showed on the ground.
  expect(goods!.changes[0]!.index).toBe(drop.objs[0]!.item!.item!.index);
});

describe('a scene with a grown role', () => {
  let server: GameServer;
  let scene: Scene;
  let player: Player;
  // Shared by all tests of this block and emptied before each, after the role has joined, so that
  // messages of the joining don't count.
  const pushes: pb.Message[] = [];
  const all = <Message extends pb.Message>(type: MessageClass<Message>): Message[] =>
    pushes.filter((it): it is Message => it instanceof type);
  const partners = (): PartnerActor[] =>
    [...scene.actors.values()].filter((it) => it instanceof PartnerActor);

  beforeEach(() => {
    server = new GameServer({ debug: false });
    server.clock.setChance(() => 0.5);
    player = createRole(server, 'general', { preset: 'master' });
    // The player uses nothing of a session here but push, so this much is enough.
    player.session = { push: (message: pb.Message) => pushes.push(message) } as unknown as Session;
    scene = new Scene(findRow('scenes', field)!, server.clock);
    scene.join(player);
    pushes.length = 0;
  });
  afterEach(() => server.close());

  it('keeps one partner beside the role, after his own fall and after hers', () => {
    scene.asleep = true;
    const monster = scene.addMonster({ x: 0, y: 0 }, findRow('monsters', monsterOf(regions[0]!, 1))!);
    const [first] = partners();
    // With one health point left, the next hit that lands is the last.
    first!.hp = 1;
    scene.strike(monster, [first!], monster.row.skillIds![0]!, 0);
    expect(partners()).toEqual([]);
    // After 16 seconds a single update is enough to bring a new partner, with full health.
    server.clock.setTime(server.clock.nowMs + 16_000);
    scene.update();
    const [second] = partners();
    expect(second).toMatchObject({ hp: second!.maxHp });

    pushes.length = 0;
    // Reviving the role replaces his partner as well. One is there afterwards, and the only object
    // that left is the one from before.
    scene.revive(player, true);
    expect(partners()).toHaveLength(1);
    const gone = all(pb.SceneLeaveNtf).flatMap((it) => it.leaveObjs);
    expect(gone.map(({ objId }) => objId)).toEqual([second!.objId]);
  });

  it('calls as many shadows as the chapter of his road lends, and lets them call none themselves', () => {
    const shadows = () => [...scene.actors.values()].filter((it) => it instanceof CloneActor);
    // Takes any actor as the attacker, so a shadow can be made to try the same skill.
    const call = ({ objId: attackerId }: Actor) =>
      scene.attack(player, new pb.AttackRpt({ attackerId, skillId: cloneSkill }));
    const role = scene.players.get(player.userId)!;
    call(role);
    // He is in the fourth chapter.
    expect(shadows().map(({ maxHp }) => maxHp)).toEqual(Array(2).fill(Math.round(role.maxHp * 0.5)));
    call(shadows()[0]!);
    expect(shadows()).toHaveLength(2);
    // The shadows don't outlast this; the update takes them away.
    server.clock.setTime(server.clock.nowMs + 19_000);
    scene.update();
    expect(shadows()).toEqual([]);
  });

  it('carries a leaping role to his target', () => {
    const role = scene.players.get(player.userId)!;
    const { x, y } = role.at;
    const monster = scene.addMonster({ x: x + 4, y }, findRow('monsters', monsterOf(regions[0]!, 1))!);
    const { objId: attackerId } = role;
    scene.attack(player, new pb.AttackRpt({ attackerId, skillId: leapSkill, objIds: [monster.objId] }));
    // He lands one cell short of the monster, which stands four cells away.
    expect(role.at).toEqual({ x: x + 3, y });
    expect(all(pb.SceneMoveNtf)).toMatchObject([{ objId: attackerId, moveAction: 2 }]);
  });

  it('burns whom the phoenix hits for five seconds, but not whom it misses', () => {
    scene.asleep = true;
    const role = scene.players.get(player.userId)!;
    const monster = scene.addMonster({ ...role.at }, findRow('monsters', monsterOf(regions[0]!, 1))!);
    // So much health that neither the blow nor the fire ends the monster before the count is done.
    monster.hp = 1e9;
    const burns = (chance: number): number => {
      pushes.length = 0;
      server.clock.setChance(() => chance);
      scene.strike(role, [monster], beastSkill.phoenix, 0);
      const start = server.clock.nowMs;
      // Goes on for eight seconds in steps of 250 ms, longer than the fire lasts, so a sixth loss
      // would be noticed. Five losses in five seconds are one per second.
      for (let ms = 0; ms < 8000; ms += 250) {
        server.clock.setTime(start + ms);
        scene.update();
      }
      return all(pb.BuffHpChangeNtf).length;
    };
    // The miss is tried first, so no fire from the other blow can be counted for it.
    expect([burns(0), burns(0.5)]).toEqual([0, 5]);
  });

  it.each([
    ['nobody where newcomers hunt', regions[0]!, false],
    ['elsewhere whom one aims at, not who stands beside a monster', regions[1]!, true],
  ])('lets players hurt %s', (_, region, isHurt) => {
    scene = new Scene(findRow('scenes', sceneOf(region))!, server.clock);
    scene.rules = { isHuntingGround: true };
    scene.join(player);
    const other = createRole(server, 'bystander', { preset: 'master' });
    scene.join(other);
    const [own, victim] = [player, other].map(({ userId }) => scene.players.get(userId)!);
    const monster = scene.addMonster({ ...own!.at }, findRow('monsters', monsterOf(regions[0]!, 1))!);
    // Both players and the monster are put on one spot, so reach plays no part and the order of
    // the targets alone makes the difference.
    victim!.at = own!.at = { x: 30, y: 30 };
    monster.at = { ...own!.at };
    const sweep = (...targets: Actor[]) => {
      const objIds = targets.map(({ objId }) => objId);
      scene.attack(player, new pb.AttackRpt({ attackerId: own!.objId, skillId: 1002, objIds }));
      // A minute passes after a sweep, so the next one isn't held back by the pause between blows.
      server.clock.setTime(server.clock.nowMs + 60_000);
      // Health isn't restored between the sweeps. The order that must do no harm therefore has to
      // come first: the monster is aimed at, and the player merely stands beside it.
      return victim!.hp < victim!.maxHp;
    };
    expect([sweep(monster, victim!), sweep(victim!, monster)]).toEqual([false, isHurt]);
  });

  it('keeps who is cut off in a fight with another player, until that one lets him be', () => {
    scene.rules = { isHuntingGround: true };
    const other = createRole(server, 'loser', { preset: 'master' });
    const isHeldAfter = (blow: () => void): boolean => {
      // Joins anew each time, because being cut off without a fight has removed him from the
      // scene.
      scene.join(other);
      other.part(whereaboutsOf).scene = scene;
      blow();
      cutOff(other);
      return scene.players.has(other.userId);
    };
    const strike = (): void => {
      const [own, victim] = [player, other].map(({ userId }) => scene.players.get(userId)!);
      scene.strike(own!, [victim!], 1001, 0);
    };
    expect([isHeldAfter(() => {}), isHeldAfter(strike)]).toEqual([false, true]);
    // Sixteen seconds without another blow, and the update lets him go.
    server.clock.setTime(server.clock.nowMs + 16_000);
    scene.update();
    expect(scene.players.has(other.userId)).toBe(false);
  });

  it('leaves a lord to who struck him first, until that one falls', () => {
    scene.rules = { isHuntingGround: true };
    const other = createRole(server, 'rival', { preset: 'master' });
    scene.join(other);
    const [first, second] = [player, other].map(({ userId }) => scene.players.get(userId)!);
    const row = findRow('monsters', monsterOf(regions[0]!, lord))!;
    const owners = () => all(pb.FSMonsterOwnerNtf).flatMap(({ monsterOwner }) => [...monsterOwner.values()]);
    const spoilsOf = (killed: Actor, ...strikers: Actor[]) => {
      for (const striker of strikers) {
        // Only the last striker meets a monster with one health point, so the order of the
        // arguments decides who strikes first and who kills.
        killed.hp = striker === strikers.at(-1) ? 1 : 1e9;
        scene.strike(striker, [killed], 1001, 0);
      }
      // Counts the kills reported to the first player since the test began; the number isn't reset
      // between the two lords.
      return all(pb.KillMonsterNtf).length;
    };
    // The second player strikes the last blow, yet the kill is reported to the first, whose lord
    // it was.
    expect(spoilsOf(scene.addMonster({ ...first!.at }, row), first!, second!)).toBe(1);

    const next = scene.addMonster({ ...first!.at }, row);
    next.hp = 1e9;
    // Both strike this one: the first becomes the owner, and the second is known as one who did
    // harm, without which he couldn't inherit the lord.
    for (const striker of [first!, second!]) scene.strike(striker, [next], 1001, 0);
    first!.hp = 1;
    scene.strike(next, [first!], row.skillIds![0]!, 0);
    expect(first!.hp, 'his ring keeps him up once').toBe(1);
    scene.strike(next, [first!], row.skillIds![0]!, 0);
    // One owner for the first lord, the same for the second, and then the heir once the first
    // player has fallen.
    expect(owners()).toEqual([player, player, other].map(({ nickName }) => nickName));
    // Still 1: the second lord falls to the heir, so no further kill is reported to the first
    // player.
    expect(spoilsOf(next, second!)).toBe(1);
  });

  it('tells others, and once, how high somebody has risen', () => {
    const other = createRole(server, 'climber', { preset: 'master' });
    scene.join(other);
    pushes.length = 0;
    other.part(whereaboutsOf).scene = scene;
    // Enough attempts for several changes; the messages of his arrival have been cleared, so what
    // follows comes from rising.
    for (let step = 0; step < 12; step++)
      realm.answers!.HierarchyLevelUpReq!(new pb.HierarchyLevelUpReq(), other);
    const told = all(pb.SceneEnterNtf).map(({ objs }) => objs[0]!.user!.hierarchyLvl);
    // A set drops repeated values, so the lists are equal only if no height was told twice.
    expect(told).toEqual([...new Set(told)]);
    expect(told.at(-1)).toBe(realmPlace(other).level);
  });

  it('lets lords whirl for a while and drag somebody along', () => {
    const role = scene.players.get(player.userId)!;
    const boss = scene.addMonster({ ...role.at }, findRow('monsters', monsterOf(regions[0]!, lord))!);
    const start = server.clock.nowMs;
    // Twenty seconds in steps of 250 ms, in which the lord acts by himself.
    for (let ms = 0; ms < 20_000; ms += 250) {
      server.clock.setTime(start + ms);
      scene.update();
    }
    const whirls = all(pb.AttackEffectNtf).filter((it) => it.skillId === monsterSkill.whirl);
    expect(whirls.length).toBeGreaterThan(3);
    // The array has to match in length too, so the whirl ends exactly once in this time, although
    // it strikes more than three times.
    expect(all(pb.AttackEndNtf)).toMatchObject([{ attackerId: boss.objId, skillId: monsterSkill.whirl }]);
    const [leaper, seized] = all(pb.SceneMoveNtf).filter(({ moveAction }) => moveAction === 2);
    expect(leaper!.objId).toBe(boss.objId);
    // Whoever is dragged along ends on the same spot as the lord that leapt.
    expect(seized).toMatchObject({ x: leaper!.x, y: leaper!.y });
  });

  it('lets leaders strike once more as they fall', () => {
    const role = scene.players.get(player.userId)!;
    const boss = scene.addMonster({ ...role.at }, findRow('monsters', monsterOf(regions[0]!, leader))!);
    boss.hp = 1;
    scene.strike(role, [boss], 1001, 0);
    // Reversed, the newest message comes first: the final strike, and before it the blow that
    // killed.
    const [last, first] = all(pb.AttackEffectNtf).reverse();
    // The killing blow itself names the skill that it sets off.
    expect(first!.hurts).toMatchObject([{ death: 1, triggerSkills: [monsterSkill.lastBlow] }]);
    expect(last).toMatchObject({ attackerId: boss.objId, skillId: monsterSkill.lastBlow });
  });

  it('lets leaders roar: the others have to fight them, and no fire burns them for a while', () => {
    const role = scene.players.get(player.userId)!;
    const boss = scene.addMonster({ ...role.at }, findRow('monsters', monsterOf(regions[0]!, leader))!);
    boss.hp = 1e9;
    server.clock.setChance(() => 0.1);
    const burns = () => boss.has([BuffType.BURN]);
    scene.strike(role, [boss], burningSkill, 0);
    expect(burns()).toBe(true);
    scene.strike(boss, [role], monsterSkill.roar, 0);
    // The same skill that set him on fire before. No burn afterwards means that the roar ended the
    // old one and kept off a new one.
    scene.strike(role, [boss], burningSkill, 0);
    expect(burns()).toBe(false);
    expect(role.has([BuffType.TAUNT])).toBe(true);
  });

  it('offers after a leap a blow that the role does not use by itself anyway', () => {
    const role = scene.players.get(player.userId)!;
    const foe = scene.addMonster({ ...role.at }, findRow('monsters', monsterOf(regions[0]!, lord))!);
    scene.strike(role, [foe], leapSkill, 0);
    const { changeNextSkillId } = all(pb.ChangeBuffNtf).at(-1)!.buff!;
    // A level above 0 means that the role has learnt the skill he is offered.
    expect(role.levelOf(changeNextSkillId)).toBeGreaterThan(0);
    expect(findRow('skill', changeNextSkillId)!.launchType).toBe(2);
  });

  it('lets a general tend his own side, and nobody else', () => {
    const [general] = partners();
    const role = scene.players.get(player.userId)!;
    const foe = scene.addMonster({ ...role.at }, findRow('monsters', monsterOf(regions[0]!, lord))!);
    const [healing, guarding] = [1203, 1204];
    // One health point each, so any healing shows, whichever side receives it.
    role.hp = foe.hp = 1;
    for (const skillId of [healing, guarding]) {
      // The foe is named first, on purpose: the general has to pass over him and still reach the
      // role.
      const objIds = [foe.objId, role.objId];
      scene.attack(player, new pb.AttackRpt({ attackerId: general!.objId, skillId, objIds }));
    }
    const hurts = all(pb.AttackEffectNtf).map((it) => it.hurts);
    // One message with one entry: healing reports the amount gained, here all health above 1.
    // Guarding sends no such message and shows in the role's damage reduction below.
    expect(hurts).toMatchObject([[{ objId: role.objId, hp: role.hp - 1, showHp: role.hp - 1 }]]);
    expect([role.hp > 1, role.prop(propId.damageReduction) > 0, foe.hp]).toEqual([true, true, 1]);
  });

  it('lets a blow end the sleep that a lord has brought', () => {
    const role = scene.players.get(player.userId)!;
    const boss = scene.addMonster({ ...role.at }, findRow('monsters', monsterOf(regions[2]!, lord))!);
    expect(boss.levelOf(monsterSkill.drowse)).toBe(1);
    scene.strike(boss, [role], monsterSkill.drowse, 0);
    expect(role.has([BuffType.SLEEP])).toBe(true);
    // The lord's first skill, an ordinary blow here, is what wakes the role.
    scene.strike(boss, [role], boss.row.skillIds![0]!, 0);
    expect(role.has([BuffType.SLEEP])).toBe(false);
    expect(all(pb.ChangeBuffNtf).at(-1)!.deleteBuffInfos).toMatchObject([{ targetId: role.objId }]);
  });

  it('lets rings, curiosities and clothes act', () => {
    const role = scene.players.get(player.userId)!;
    const monster = scene.addMonster({ ...role.at }, findRow('monsters', monsterOf(regions[0]!, 1))!);
    // One within reach of the blow that spreads, at three cells, and one beyond it, at nine.
    const beside = [3, 9].map((cells) =>
      scene.addMonster({ x: role.at.x + cells, y: role.at.y }, monster.row),
    );
    Object.assign(player.part(ringsOf).stages, { [ringKind.rebirth]: 1, [ringKind.blood]: 4 });
    // The last curiosity in the table that has a psvId, so that wearing it brings a skill into the
    // fight.
    const [id] = [...rowsOf('ArtifactCuriositiess')].findLast(([, { psvId }]) => psvId)!;
    player.give([id, 1]);
    curiosities.answers!.ArtifactActivationReq!(new pb.ArtifactActivationReq({ artifactId: id }), player);
    curiosities.answers!.ArtifactWearReq!(new pb.ArtifactWearReq({ artifactId: id }), player);
    // The role stood in the scene before his rings and curiosity changed, so his figure has to
    // take over the new values.
    role.refresh();

    server.clock.setChance(() => 0.09);
    // The monster must outlast three blows, and the role needs room to be healed.
    [monster.hp, role.hp] = [1e9, 1];
    scene.attack(
      player,
      new pb.AttackRpt({ attackerId: role.objId, skillId: 1001, objIds: [monster.objId] }),
    );
    const blows = all(pb.AttackEffectNtf);
    // Starting from 1, his health is the sum of what the blows drew, so nothing else has healed
    // him.
    expect(role.hp).toBe(blows.reduce((health, { suckBlood }) => health + suckBlood, 1));
    expect(blows[0]!.suckBlood).toBeGreaterThan(0);
    // One attack brings three blows in this order; the second also hits a neighbour.
    expect(blows.map(({ skillId, hurts }) => [skillId, hurts.length])).toEqual([
      [1001, 1],
      [1009, 2],
      [1002, 1],
    ]);
    expect(blows[1]!.hurts[1]!.objId, 'whoever stands near').toBe(beside[0]!.objId);

    server.clock.setChance(() => 0.5);
    // The same deadly blow three times, with health set back to 1 before each. First the guard
    // holds him at 1, then he rises again, and the third time nothing is left to save him.
    const after = Array.from({ length: 3 }, () => {
      role.hp = 1;
      scene.strike(monster, [role], monster.row.skillIds![0]!, 0);
      return role.hp;
    });
    // With a full health of 1000, 28 percent are 280, times 1.02 and rounded 286, and with the 1
    // he had that makes 287.
    expect(after, 'guarded, risen, fallen').toEqual([
      1,
      1 + Math.round(Math.round(role.maxHp * 0.28) * 1.02),
      0,
    ]);
  });

  it('lets the guarding ring raise what he has learnt, as far as the skill goes', () => {
    const role = scene.players.get(player.userId)!;
    const levels = (stage: number): number[] => {
      // The stage is read whenever a level is asked for, so no refresh is needed between the two
      // calls.
      player.part(ringsOf).stages[ringKind.guard] = stage;
      return [1003, cloneSkill, learnableSkills.at(-1)!].map((skillId) => role.levelOf(skillId));
    };
    // Stage 9 lifts the first skill from 5 to 14; the second stops at 10, and a skill that was
    // never learnt stays at 0.
    expect([levels(0), levels(9)]).toEqual([
      [5, 5, 0],
      [14, 10, 0],
    ]);
  });

  it('lets god beasts strike once all of them have woken', () => {
    const role = scene.players.get(player.userId)!;
    const monster = scene.addMonster({ ...role.at }, findRow('monsters', monsterOf(regions[0]!, 1))!);
    const strike = (skillId: number) => {
      monster.hp = 1e9;
      // Set back before each strike, so the health checked at the end comes from the last one, the
      // tortoise.
      role.hp = 1;
      const objIds = [monster.objId];
      scene.attack(player, new pb.AttackRpt({ attackerId: role.objId, skillId, objIds }));
    };
    for (const skillId of [beastSkill.tiger, beastSkill.tortoise]) strike(skillId);
    const blows = all(pb.AttackEffectNtf).map(({ skillId, hurts }) => [skillId, hurts[0]!.type]);
    expect(blows).toEqual([
      [beastSkill.tiger, DamageType.CRITICAL],
      [beastSkill.tortoise, DamageType.NORMAL],
    ]);
    expect(role.hp).toBeGreaterThan(role.maxHp / 5);

    // A new role without the preset has not woken the beasts, so the skill has no level for him.
    const other = createRole(server, 'tamer');
    scene.join(other);
    expect(scene.players.get(other.userId)!.levelOf(beastSkill.tiger)).toBe(0);
  });

  it('teaches members more by a kill', () => {
    const row = findRow('monsters', monsterOf(regions[0]!, 1))!;
    const kill = (): number => {
      const monster = scene.addMonster({ x: 0, y: 0 }, row);
      monster.hp = 1;
      scene.strike(scene.players.get(player.userId)!, [monster], 1001, 0);
      const { awards } = all(pb.KillMonsterNtf).at(-1)!;
      // The changes hold what this kill brought, whereas the totals would include what he had
      // before.
      return Number(awards!.changes.find(({ index }) => index === item.experience)!.count);
    };
    const [, usual = 0] = row.awardItems!.find(([id]) => id === item.experience)!;
    player.part(paidOf).vipScore = 0;
    expect(kill()).toBe(usual);
    player.part(paidOf).vipScore = 200_000;
    // At this score a kill brings half as much again, rounded: 15 would become 23.
    expect(kill()).toBe(Math.round(usual * 1.5));
  });

  it('leaves a scroll that is read once to whoever has none', () => {
    server.clock.setChance(() => 0.99); // nothing but what always comes
    const drops = () => dropsFor(player, lootOf(regions[0]!, lord));
    // Removed first, so that the test starts without a scroll whatever the role was given.
    player.items.delete(item.cloneScroll);
    expect(drops()).toEqual([[item.cloneScroll, 1]]);
    player.give([item.cloneScroll, 1]);
    // The same lord and the same chance, but now he owns one, and the drop stays away.
    expect(drops()).toEqual([]);
  });
});
