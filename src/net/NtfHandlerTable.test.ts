/*
 * Hands server messages to `NtfHandlerTable` and checks which operations they lead to. The game
 * around the handlers is replaced by recorders: the player, the managers, the battle and the
 * battle commands write each call into `calls`, under a name that tells whose it is. `startBattle`
 * puts a scene of the wanted kind in place, `push` delivers a message, and the expectations
 * compare names, arguments and order. Each test begins with an empty list, no battle, and player 7
 * of guild 3.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { setClock } from '#engine';
import { pb } from '#pb';
import { UIFacade } from '../base/UIFacade';
import { BattleEvent, battleEvents } from '../shell/battleEvents';
import { eventBus, GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';
import { installUi } from '../shell/ui';
import { type BattleKind, battleClasses } from './handlers/battleClasses';
import { NtfHandlerTable } from './NtfHandlerTable';

/** Writes down which operation was called with what; properties can be set first. */
function recorder(calls: unknown[][], path = '', properties: object = {}): object {
  // A property that is null or undefined counts as not set and reads as a recording function, so a
  // `mainActor` of null does not come back as null. Nothing else is trapped: an assignment changes
  // `properties` itself, which lets a test set `guildId` later, and a wrapped `Scene` is still an
  // instance of its class.
  return new Proxy(properties, {
    get: (target, name) =>
      Reflect.get(target, name) ?? ((...args: unknown[]) => void calls.push([path + String(name), ...args])),
  });
}

let calls: unknown[][];
let timeMs = 1_700_000_000_000;
/**
 * The name of the message picks the handler, so `GuildNtf` goes to `onGuildNtf`. Without such an
 * entry the call throws and the test fails.
 */
const push = (message: pb.Message): void => NtfHandlerTable[`on${pb.nameOf(message)}`]!(message, 0);

const commands = [
  'MoveOrStopCmd',
  'AttackCmd',
  'OnHitCmd',
  'RemoveActorCmd',
  'AddBuffCmd',
  'BuffHurtCmd',
  'DelBuffCmd',
];

function startBattle(kind: BattleKind, actors: { id: number }[] = []): void {
  const find = (id: number) => actors.find((actor) => actor.id === id);
  const Scene = class {
    readonly isSend = true;
    readonly getBattleActorById = find;
    /**
     * The first actor is the main one; the others can only be found by their id.
     */
    readonly actorTeam = recorder(calls, 'team.', { findActorById: find, mainActor: actors[0] ?? null });
  };
  // The same class is registered for its kind, so the current battle is an instance of what
  // `battleClasses` holds there.
  Object.assign(battleClasses, { [kind]: Scene });
  Object.assign(gameGlobal, { curBattle: recorder(calls, 'battle.', new Scene()) });
}

beforeEach(() => {
  calls = [];
  const me = recorder(calls, 'me.', { userId: 7, guildId: 3 });
  const player = { me };
  const manager = new Proxy(
    {},
    { get: (_, name) => (name === 'player' ? player : recorder(calls, `${String(name)}.`)) },
  );
  Object.assign(gameGlobal, { manager, me, curBattle: null });
  for (const name of commands) {
    // Creating a command is all that gets recorded; the empty object takes the place of the
    // command.
    const create = (...args: unknown[]) => {
      calls.push([name, ...args]);
      return {};
    };
    Object.assign(battleClasses, { [name]: { create } });
  }
  // Vitest calls a function returned from `beforeEach` after the test.
  return () => Object.assign(gameGlobal, { manager: undefined, me: null, curBattle: null });
});

it('has an entry only for names that the server can push', () => {
  const names = Object.keys(NtfHandlerTable).filter((name) => name !== 'onUnknownPacket');
  // `slice(2)` takes off the `on`, and what is left must be the name of a known message.
  expect(names.filter((name) => !pb.nameMap[name.slice(2)])).toEqual([]);
});

describe('pushes about the player', () => {
  it('set the day totals before the features hear of them', () => {
    push(new pb.RechargDayTotalNtf({ rechargeDay: 30, costDay: 4 }));
    expect(gameGlobal.me).toMatchObject({ dayRecharge: 30, dayCost: 4 });
    expect(calls.map(([name]) => name)).toEqual([
      'dayRecharge.onRechargDayTotalNtf',
      'sevenRecharge.onRechargDayTotalNtf',
      'turntableInvest.onRechargDayTotalNtf',
      'cumulative.onRechargDayTotalNtf',
    ]);
  });

  it('change only the guild labels of others', () => {
    const changeGuild = vi.fn();
    startBattle('MainCityBattle');
    Object.assign(gameGlobal.curBattle!, { findRoleByUserId: () => ({ changeGuild }) });
    const guild = { type: 1, guildInfo: { name: '青云' }, userInfo: { user: { id: 9 }, position: 2 } };
    push(new pb.GuildNtf(guild));
    expect(changeGuild).toHaveBeenCalledWith(expect.objectContaining({ name: '青云' }), 2);
    // User 9 is not the player, so no manager hears of it.
    expect(calls).toEqual([]);
    const look = vi.fn();
    eventBus.on(GameEvent.GUILD_INFO_CHANGED, look, look);
    Object.assign(gameGlobal.me!, { guildId: 3 });
    // The same user is reported for guild 3 and for guild 4; only the first is the player's guild,
    // so the event comes once.
    for (const guildId of [3, 4]) push(new pb.GuildNtf({ type: 2, userInfo: { user: { id: 9, guildId } } }));
    expect(look).toHaveBeenCalledOnce();
    // `look` was registered as its own owner, and is taken off before the next push.
    eventBus.offOwner(look);
    push(new pb.GuildNtf({ ...guild, userInfo: { user: { id: 7 } } }));
    expect(calls.map(([name]) => name)).toEqual(['guild.updataPlayerGuildInfo']);
  });
});

describe('pushes about the player’s own', () => {
  // The player has id 7 and, unless a row says otherwise, guild 3. In the last row both guild ids
  // are 0: they are equal, yet this must not count as membership.
  it.each([
    { who: 'the chairman', corvaskChairmanId: 7, corvaskGuildId: 3, state: 7 },
    { who: 'a member of his guild', corvaskChairmanId: 8, corvaskGuildId: 3, state: 1 },
    { who: 'anybody else', corvaskChairmanId: 8, corvaskGuildId: 4, state: 0 },
    { who: 'one without a guild, before any has won', corvaskGuildId: 0, guildId: 0, state: 0 },
  ])('castle tell $who what he is', ({ corvaskChairmanId = 0, corvaskGuildId, guildId = 3, state }) => {
    Object.assign(gameGlobal.me!, { guildId });
    const message = new pb.CorvaskChangeInfoNtf({ corvaskChairmanId, corvaskGuildId });
    push(message);
    expect(calls).toContainEqual(['me.updateCorvaskInfo', message, state, message.corvaskExpireTime]);
  });

  it('auction items take away those that are used up', () => {
    Object.assign(gameGlobal.me!, { auctionItems: recorder(calls, 'auction.') });
    push(
      new pb.AuctionItemBagNtf({
        items: [
          { index: 5, count: 2n },
          { index: 6, count: 0n },
        ],
      }),
    );
    // The count arrives as a bigint and is passed on as a number. Item 6 has none left and is
    // removed instead of updated.
    expect(calls.slice(0, 2)).toEqual([
      ['auction.updateData', [{ index: 5, count: 2 }]],
      ['auction.remove', 6],
    ]);
  });
});

describe('pushes about the scene', () => {
  it('leave own companions and objects that stay, and take drops off the map', () => {
    startBattle('MainCityBattle', [{ id: 1, isMyPartner: true }, { id: 2 }, { id: 3 }] as never);
    push(
      new pb.SceneLeaveNtf({
        leaveObjs: [
          { objId: 1, leaveSceneType: 2 },
          { objId: 2, leaveSceneType: 2 },
          { objId: 3, leaveSceneType: 1 },
          { objId: 4, objType: 8, leaveSceneType: 1 },
        ],
      }),
    );
    // Object 1 is the player's partner and 3 has the other `leaveSceneType`, so neither is
    // removed. Object 4 has that type too, but goes as a drop because of its `objType`. The last
    // recorded call is left out of the comparison.
    expect(calls.slice(0, -1)).toEqual([
      ['RemoveActorCmd', 2, false, true, true],
      ['drop.removeDropItem', 4],
    ]);
  });

  it('move racers through the race, which the player also takes part in', () => {
    startBattle('TortoiseRaceBattle', [{ id: 1 }]);
    const moves = [1, 2].map((objId) => new pb.SceneMoveNtf({ objId, dir: 3, x: 144, y: 48, moveAction: 2 }));
    for (const move of moves) push(move);
    // Actor 1 is the main actor, whose move goes to the race and also becomes a command; racer 2
    // is left to the race alone.
    expect(calls).toEqual([
      ['tortoiseRace.disposeMyMove', moves[0]],
      ['MoveOrStopCmd', 1, 3, 144, 48, true, false],
      ['tortoiseRace.disposeMoveOrStopCmd', moves[1]],
    ]);
  });

  it('replay the attacks of others', () => {
    const robot = { id: 2, actorType: 3, isRobot: true, isControl: false };
    startBattle('MainCityBattle', [robot]);
    push(new pb.AttackNtf({ attackerId: 2, skillId: 5, objIds: [1] }));
    // No actor has id 9, so this attack leads to nothing.
    push(new pb.AttackNtf({ attackerId: 9, skillId: 5 }));
    expect(calls).toEqual([['AttackCmd', robot, 0, 5, [1], 0, false, false, []]]);
  });

  it.each([
    { state: 'attacks', isAttacking: true, effects: [['own.addEffectTimes', 8, 700]], waiting: [3] },
    { state: 'still waits', isAttacking: false, effects: [], waiting: [8] },
  ])('only add passive skills to an own actor that $state', ({ isAttacking, effects, waiting }) => {
    const attack = { type: 2, skillId: 5, psvSkillIds: [3] };
    const own = recorder(calls, 'own.', {
      id: 1,
      actorType: 1,
      isAttacking,
      cmdList: [{ type: 1 }, { ...attack, skillId: 6 }, attack],
      getSkillForId: () => ({ lastAttackTime: 700 }),
    }) as { id: number };
    startBattle('MainCityBattle', [own]);
    push(new pb.AttackNtf({ attackerId: 1, skillId: 5 }));
    // A push without passive skills leaves the waiting ones alone.
    expect(attack.psvSkillIds).toEqual([3]);
    push(new pb.AttackNtf({ attackerId: 1, skillId: 5, psvSkillIds: [8] }));
    // An actor in the middle of its attack gets skill 8 at once, with the 700 of `lastAttackTime`,
    // and the queued command keeps 3. One that still waits gets no effect, but its command now has
    // 8. The second argument of `addEffectTimes` is not compared.
    expect(calls.map(([name, skillId, , time]) => [name, skillId, time])).toEqual(effects);
    expect(attack.psvSkillIds).toEqual(waiting);
  });

  it('queue hits in their order and tell the battle bus once', () => {
    const told = vi.fn();
    battleEvents.on(BattleEvent.BATTLE_SKILL_EFFECT, calls, told);
    const attack = new pb.AttackEffectNtf({
      attackerId: 1,
      skillId: 4,
      suckBlood: 9,
      hurts: [
        { objId: 2, hp: -5, shield: -1, cutDamage: 2, showHp: 6, type: 1, death: 1, triggerSkills: [7] },
        { objId: 3, hp: -6, fightBackDamage: 8, isPress: true },
      ],
    });
    // The 9 of `suckBlood` go to the attacker as a heal, ahead of the hits.
    const heal = ['BuffHurtCmd', 1, -1, false, 9, 9, 0, 0, false, false];
    startBattle('MainCityBattle');
    push(attack);
    // Only the creation of commands counts here; other calls on the recorders are filtered out.
    // Fields that a hurt doesn't set arrive as 0, false or an empty list, and a `death` of 1
    // becomes true.
    expect(calls.filter(([name]) => String(name).endsWith('Cmd'))).toEqual([
      heal,
      ['OnHitCmd', 2, 4, -5, -1, 2, 6, 0, 1, 1, true, [7], false, 0, false],
      ['OnHitCmd', 3, 4, -6, 0, 0, 0, 0, 0, 1, false, [], false, 8, true],
    ]);
    expect(told).toHaveBeenCalledExactlyOnceWith({ attackerId: 1, skillId: 4, hurts: [-5, -6] });

    // Emptied in place, because recorders hold this very array, and it is also the owner under
    // which `told` is registered.
    calls.length = 0;
    startBattle('TortoiseRaceBattle');
    push(attack);
    // In the race the same push brings only the heal: no hits, and no second word on the battle
    // bus.
    expect(calls).toEqual([heal]);
    expect(told).toHaveBeenCalledOnce();
    battleEvents.off(BattleEvent.BATTLE_SKILL_EFFECT, calls, told);
  });

  it('apply changes of health only beside a new buff', () => {
    startBattle('MainCityBattle');
    const change = {
      deleteBuffInfos: [{ targetId: 4, idx: 1 }],
      buffHpChangeInfos: [{ targetId: 4, idx: 2, changeHp: -3, showChangeHp: 3, shield: -1 }],
    };
    push(new pb.ChangeBuffNtf(change));
    // Without a buff in the message its health change is ignored, while the deletion still
    // happens.
    expect(calls).toEqual([['DelBuffCmd', 4, 1, false]]);
    const { buff } = new pb.ChangeBuffNtf({ buff: { buffId: 2 } });
    push(new pb.ChangeBuffNtf({ ...change, buff }));
    push(new pb.BuffHpChangeNtf({ buffHpChangeInfos: change.buffHpChangeInfos }));
    push(
      new pb.NotifyPlayerHpNowNtf({ objId: 4, addHp: 5, showHp: 5, addMp: 1, addShieldHp: 2, shieldHp: 30 }),
    );
    // Skips the deletions of both `ChangeBuffNtf` pushes. The same change keeps its shield of -1
    // beside a buff, but has 0 there when it comes in a `BuffHpChangeNtf`.
    expect(calls.slice(2)).toEqual([
      ['AddBuffCmd', buff],
      ['BuffHurtCmd', 4, 2, false, -3, 3, 0, -1, false],
      ['BuffHurtCmd', 4, 2, false, -3, 3, 0, 0, false],
      ['BuffHurtCmd', 4, -1, false, 5, 5, 1, 2, false, true, 30],
    ]);
  });
});

describe('results of battles', () => {
  it.each([
    { death: { count: 30 }, told: ['壮烈牺牲，奖励30元宝'] },
    { death: { count: 30, isFull: true }, told: ['今日元宝掉落已经达到上限！'] },
    { death: { count: 0 }, told: [] },
  ])('name the reward of a death with $death', ({ death, told }) => {
    const toasts: string[] = [];
    const facade = new UIFacade();
    facade.init({ toastImpl: (text) => toasts.push(text) });
    installUi(facade);
    setClock(() => (timeMs += 5000)); // no message waits behind the last one
    push(new pb.FightUserDieNtf(death));
    startBattle('GuildAbsorbBattle');
    push(new pb.FightUserDieNtf(death));
    // The message is pushed twice, once outside any battle and once in `GuildAbsorbBattle`, yet at
    // most one toast may appear.
    expect(toasts).toEqual(told);
    setClock(null);
  });

  it('show in their own kind of battle only; their goods count in any', () => {
    const end = new pb.MultiplayerBossFightEndNtf({ goodsChanges: {} });
    push(end);
    startBattle('ArenaBattle');
    push(end);
    startBattle('MultiBossBattle');
    push(end);
    // Each of the three pushes updates the goods, without a battle and in the wrong one too; only
    // `MultiBossBattle` opens the result.
    expect(calls.map(([name]) => name)).toEqual([
      'me.updateData',
      'me.updateData',
      'me.updateData',
      'battle.openFightResult',
    ]);
  });
});
