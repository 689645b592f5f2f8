/*
 * Leads a FightManager through switches between the open world and copies, against a server that
 * is no more than a map of answers. Tests put failing, silent or late answers into `answers`,
 * start a switch, and often clear the map later so that the way back can succeed. `enter` starts a
 * battle and gives it time; `asked` keeps the names of the requests. The manager is new for each
 * test, but the event bus and `gameGlobal` are shared, so `afterEach` has to tidy them.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { setErrorReporter } from '#engine';
import { pb } from '#pb';
import { pass } from '../base/testing';
import { UIFacade } from '../base/UIFacade';
import { claim } from '../core/claim';
import { installManagers } from '../core/testing';
import { tables } from '../data/tables';
import { netService } from '../net/netService';
import { BattleEvent, battleEvents } from '../shell/battleEvents';
import { eventBus, GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';
import { installUi } from '../shell/ui';
import { FightType } from './codes';
import { FightManager } from './FightManager';
import type { BattleScene } from './scene/BattleScene';
import { WildCrowdsBattle } from './scenes/WildCrowdsBattle';

/**
 * The keys of the tables in `beforeEach` repeat these ids as literals, so change both together.
 */
const city = 10;
const field = 20;
const copy = 30;
const otherCopy = 31;
const npc = 7;

type Answer = () => unknown;
/**
 * A function, so that the rejected promise arises only when the request is made; one built in
 * advance would be reported as an unhandled rejection.
 */
const failure: Answer = () => Promise.reject({ code: 1, message: '服务器繁忙' });
/**
 * Never settles: whoever waits for it keeps waiting, which holds a step open for the rest of the
 * test.
 */
const silence: Answer = () => new Promise(() => {});

/** By name of the request; the rest is answered at once. */
const answers = new Map<string, Answer>();
/**
 * Names in the order of asking. Failed and unanswered requests are in it too, as the name is noted
 * before the answer is looked up.
 */
const asked: string[] = [];
let fight: FightManager;
const me = { userId: 1, updateData: vi.fn(), major: {} };

/**
 * Builds a table row as JSON text: an array in the order of the table's columns, with null for
 * each column that is not given. A key that is no column is dropped silently.
 */
function rowText(table: 'Scene' | 'NPC', values: Record<string, unknown>): string {
  return JSON.stringify(Object.keys(tables[table].columns).map((key) => values[key] ?? null));
}

beforeEach(async () => {
  answers.clear();
  asked.length = 0;
  const scene = (idx: number, type: number): string => rowText('Scene', { idx, type, isfight: 1 });
  Data.buildData(
    {
      scenes: {
        10: scene(city, 151),
        20: scene(field, 161),
        30: scene(copy, 153),
        31: scene(otherCopy, 153),
      },
      npcs: { 7: rowText('NPC', { idx: npc, sceneId: field, positionX: 1, positionY: 1, function: [3] }) },
      gameConf: { mainCityId: city, PersonalBoss: 10 },
    },
    { asyncDataGetter: () => Promise.resolve([]) },
  );
  installUi(new UIFacade());
  vi.spyOn(UIFacade.prototype, 'toast').mockReturnValue();
  vi.spyOn(UIFacade.prototype, 'showLoading').mockReturnValue(() => {});
  // Replaced on the prototype, so the manager created below has the spy as well, and tests reach
  // it through `fight.clearShowAllLayer`.
  vi.spyOn(FightManager.prototype, 'clearShowAllLayer').mockReturnValue();
  netService.ws = { isConnected: true } as typeof netService.ws;
  // An entry in `answers` wins. Otherwise preparation succeeds, the last open scene is `field`,
  // and all other requests get an empty object.
  vi.spyOn(netService, 'sendAndWait').mockImplementation(async (request) => {
    const name = pb.nameOf(request as pb.Message)!;
    asked.push(name);
    const answer = answers.get(name);
    if (answer) return (await answer()) as never;
    if (request instanceof pb.CopyPrepareReq) return new pb.CopyPrepareAck({ isScuccess: true }) as never;
    if (request instanceof pb.CopyTransferInfoReq)
      return new pb.CopyTransferInfoAck({ LastMainSceneId: field }) as never;
    return {} as never;
  });
  fight = new FightManager();
  installManagers({ fight, player: { me }, pathFind: { cancel() {}, start() {} } });
  Object.assign(gameGlobal.manager, { reqAsyncData: () => Promise.resolve([]) });
});
afterEach(() => {
  fight.curBattle?.stop();
  gameGlobal.curBattle = null;
  // Also drops listeners that a test registers with `fight` as owner. Without this, managers of
  // earlier tests would go on hearing the shared bus.
  eventBus.offOwner(fight);
  vi.restoreAllMocks();
  setErrorReporter(console.error);
});

/**
 * 100 ms make six frames of 20 ms, since `pass` counts both 0 and 100; promises settle after each.
 */
async function enter(battle: BattleScene): Promise<void> {
  fight.enterBattle(battle);
  await pass(100);
}

/** As a copy would be, but without its own rules. */
const copyBattle = (sceneId = copy): BattleScene => new WildCrowdsBattle(sceneId);

describe('A player whose next battle fails', () => {
  it.each([
    ['its map', { map: true }],
    ['its preparation, refused', { CopyPrepareReq: () => new pb.CopyPrepareAck() }],
    ['its preparation', { CopyPrepareReq: failure }],
    ['the old one to leave', { CopyEndReq: failure }],
    ['the way back, too', { CopyPrepareReq: failure, CopyTransferInfoReq: failure }],
  ])('gets back into the open world: %s', async (_, faults) => {
    setErrorReporter(() => {});
    fight.enterWildCrowdsBattle(field);
    await pass(100);
    const battle = copyBattle();
    // The map is a fault of the battle object, all others are answers of the server.
    if ('map' in faults) battle.loadMap = () => Promise.reject(new Error('missing'));
    else for (const [name, answer] of Object.entries(faults)) answers.set(name, answer);
    const callback = vi.fn();
    fight.enterBattle(battle, callback);
    // The faults last through the attempt itself; then the server recovers, and the long wait
    // leaves room for the way back.
    await pass(200);
    answers.clear();
    await pass(3000);
    // Exactly one call: the way back must not report to the caller a second time.
    expect(callback.mock.calls).toEqual([[null]]);
    expect([fight.curBattle?.sceneId, fight.isBattleSwitching]).toEqual([field, false]);
  });

  it('has paid for nothing when its map is missing', async () => {
    setErrorReporter(() => {});
    // Holds up the way back, whose own preparation would otherwise appear in `asked`.
    answers.set('CopyTransferInfoReq', silence);
    const battle = copyBattle();
    battle.loadMap = () => Promise.reject(new Error('missing'));
    await enter(battle);
    expect(asked).not.toContain('CopyPrepareReq');
  });

  it('finds the screen open where he tried, also when the way back fails at first', async () => {
    const closeAll = vi.mocked(fight.clearShowAllLayer);
    await enter(new WildCrowdsBattle(field));
    // The open world has to be prepared too, so this failure also hits the first attempt to
    // return.
    answers.set('CopyPrepareReq', failure);
    await enter(copyBattle());
    answers.clear();
    await pass(3000);
    // Neither the failed entry nor the return has closed a screen; the successful entry below
    // closes them once.
    expect([fight.curBattle?.sceneId, closeAll.mock.calls.length]).toEqual([field, 0]);
    await enter(copyBattle());
    expect(closeAll).toHaveBeenCalledOnce();
  });

  it('is not pulled out of the battle into which somebody else led him', async () => {
    answers.set('CopyPrepareReq', failure);
    // The callback runs on the failure and starts another battle at once. The way back for the
    // first one must then give up, even after three seconds.
    fight.enterBattle(copyBattle(), () => {
      answers.clear();
      fight.enterBattle(copyBattle(otherCopy));
    });
    await pass(3000);
    expect(fight.curBattle?.sceneId).toBe(otherCopy);
  });
});

it('tells the guides when the curtain opens on a personal boss', async () => {
  const heard = vi.fn();
  Object.assign(gameGlobal.manager.task, { mainlineTask: { id: 5 } });
  eventBus.on(GameEvent.GUIDE_FIGHT, fight, heard);
  await enter(copyBattle());
  eventBus.event(GameEvent.SWITCH_DLG_OPEN_END);
  await enter(Object.assign(copyBattle(otherCopy), { fightType: FightType.PERSONAL_BOSS }));
  eventBus.event(GameEvent.SWITCH_DLG_OPEN_END);
  // The curtain opens twice but is heard once, for the battle with the matching `fightType`; the 5
  // is the id of the task set above.
  expect(heard.mock.calls).toEqual([[10, 5]]);
});

describe('A switch', () => {
  it('into a fight is not disturbed by a second tap', async () => {
    const refused = vi.fn();
    fight.enterBattle(copyBattle());
    // Asked for in the same turn, while the first switch is under way: the newcomer gets null and
    // the first goes on.
    fight.enterBattle(copyBattle(otherCopy), refused);
    await pass(100);
    expect(refused).toHaveBeenCalledWith(null);
    expect(fight.curBattle?.sceneId).toBe(copy);
  });

  it('into the open world goes on into the fight that was asked for last', async () => {
    fight.enterBattle(new WildCrowdsBattle(field));
    fight.enterBattle(copyBattle());
    fight.enterBattle(copyBattle(otherCopy));
    await pass(200);
    expect(fight.curBattle?.sceneId).toBe(otherCopy);
    // Three battles are asked for, but only two are prepared: the last wish replaces the one in
    // the middle before the server hears of it.
    expect(asked.filter((name) => name === 'CopyPrepareReq')).toHaveLength(2);
  });

  it('ends with its connection, and the next one enters the scene of the server', async () => {
    // Replaced by the promise's `resolve` once the request is made, so the test decides when the
    // answer arrives.
    let answerLate = (_: pb.CopyPrepareAck): void => {};
    answers.set('CopyPrepareReq', () => new Promise((resolve) => (answerLate = resolve)));
    await enter(copyBattle());
    eventBus.event(GameEvent.NET_DISCONNECTED);
    answers.clear();
    eventBus.event(GameEvent.NET_RECONNECTED, new pb.LastSceneCopy({ sceneId: field }));
    await pass(100);
    // The answer to the question from before the disconnection; it must not pull the player out of
    // `field`.
    answerLate(new pb.CopyPrepareAck({ isScuccess: true }));
    await pass(100);
    expect([fight.curBattle?.sceneId, fight.isBattleSwitching]).toEqual([field, false]);
  });

  it('closes what is open, but not what the player has opened while he is led away unasked', async () => {
    const closeAll = vi.mocked(fight.clearShowAllLayer);
    await enter(new WildCrowdsBattle(field));
    for (const [isUnasked, times] of [
      [true, 0],
      [false, 1],
    ] as const) {
      fight.enterBattle(copyBattle());
      // Set when the switch has already begun, so it must still count at the moment when screens
      // are closed. The spy is not cleared between the rounds: 0 calls, then 1 in total.
      fight.isUnasked = isUnasked;
      await pass(100);
      expect(closeAll).toHaveBeenCalledTimes(times);
    }
  });

  it('closes nothing when the player is only put back into the field where he stood', async () => {
    const closeAll = vi.mocked(fight.clearShowAllLayer);
    // Back into the same field nothing closes, unless a claim still waits for its answer: then
    // screens close at once on reconnecting. Coming from a copy they close too, but only during
    // the switch.
    for (const [battle, isWaiting, timesAtOnce, times] of [
      [new WildCrowdsBattle(field), false, 0, 0],
      [new WildCrowdsBattle(field), true, 1, 1],
      [copyBattle(), false, 0, 1],
    ] as const) {
      await enter(battle);
      // Entering the battle may have closed screens itself; only calls from the reconnection on
      // count.
      closeAll.mockClear();
      answers.set('GiftUseReq', silence);
      if (isWaiting) void claim(new pb.GiftUseReq());
      eventBus.event(GameEvent.NET_DISCONNECTED);
      eventBus.event(GameEvent.NET_RECONNECTED, new pb.LastSceneCopy({ sceneId: field }));
      expect(closeAll).toHaveBeenCalledTimes(timesAtOnce); // what is opened from now on stays
      await pass(100);
      expect([fight.curBattle?.sceneId, closeAll.mock.calls.length]).toEqual([field, times]);
    }
  });

  it('from copy to copy leads through the open world', async () => {
    await enter(copyBattle());
    expect(fight.tryEnterSceneCheck(otherCopy, false)).toBe(false);
    expect(fight.tryEnterSceneCheck(field, false)).toBe(true);
    // Both kinds of open scene must let the player into a copy.
    for (const open of [field, city]) {
      await enter(new WildCrowdsBattle(open));
      expect(fight.tryEnterSceneCheck(otherCopy, false)).toBe(true);
    }
  });
});

describe('The ready answer', () => {
  it('counts only for the battle that asked', async () => {
    // Keeps the battle's own ready request unanswered, so that only the one made by hand below can
    // call `started`.
    answers.set('CopyReadyReq', silence);
    await enter(new WildCrowdsBattle(field));
    const started = vi.fn();
    let answer = (_: pb.CopyReadyAck): void => {};
    answers.set('CopyReadyReq', () => new Promise((resolve) => (answer = resolve)));
    fight.reqCopyReady(field, started);
    fight.curBattle!.stop();
    answer(new pb.CopyReadyAck());
    await pass();
    expect(started).not.toHaveBeenCalled();
  });

  it('that fails leads back to where he may be, unless the player is elsewhere by then', async () => {
    await enter(new WildCrowdsBattle(field));
    answers.set('CopyReadyReq', failure);
    await enter(copyBattle());
    answers.clear();
    // Begins before the way back from the failed copy is due, and must outlast it.
    await enter(copyBattle(otherCopy));
    await pass(2500);
    expect(fight.curBattle?.sceneId).toBe(otherCopy);
    answers.set('CopyReadyReq', failure);
    answers.set('CopyTransferInfoReq', () => new pb.CopyTransferInfoAck({ LastMainSceneId: city }));
    fight.enterWildCrowdsBattle(field);
    await pass(100);
    // Only this answer goes; the other must stay, as it names `city` and thereby shows that the
    // server's word counts, not the scene that was asked for.
    answers.delete('CopyReadyReq');
    await pass(2500);
    expect(fight.curBattle?.sceneId).toBe(city);
  });

  it('that fails leads back also when the way is not known at first', async () => {
    answers.set('CopyReadyReq', failure);
    answers.set('CopyTransferInfoReq', failure);
    await enter(copyBattle());
    await pass(2500);
    answers.clear();
    await pass(3000);
    // The player has not been in the open world before, so he lands in `city`, the `mainCityId` of
    // the data, although the server would by now name `field`.
    expect(fight.curBattle?.sceneId).toBe(city);
  });
});

it('The way to an NPC of another scene ends where that scene is refused', async () => {
  await enter(new WildCrowdsBattle(city));
  answers.set('CopyPrepareReq', () => new pb.CopyPrepareAck());
  fight.moveToNpc(npc);
  await pass(100);
  answers.clear();
  await pass(1500);
  // Counted only now, because the way back may need preparations of its own.
  const prepared = asked.filter((name) => name === 'CopyPrepareReq').length;
  // The arrival of the main role would resume a journey that is still pending; no new preparation
  // means that it was dropped.
  battleEvents.event(BattleEvent.MAIN_ROLE_ADD);
  await pass(1500);
  expect(asked.filter((name) => name === 'CopyPrepareReq')).toHaveLength(prepared);
});

it('Who travels for a monster hunts it as soon as he is there, and only there', async () => {
  const hunt = vi.spyOn(fight, 'onMoveToAttackMonster').mockReturnValue();
  fight.moveToHunt(field, 501);
  await pass(100);
  // The scene has been entered by now, but the hunt waits for the player's figure.
  expect(hunt).not.toHaveBeenCalled();
  battleEvents.event(BattleEvent.MAIN_ROLE_ADD);
  // A second arrival must not start the hunt again.
  battleEvents.event(BattleEvent.MAIN_ROLE_ADD);
  expect(hunt.mock.calls).toEqual([[501]]);
});
