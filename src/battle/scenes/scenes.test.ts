/*
 * Runs the battles of the server, the city and the race against fake actors and managers, and
 * reads from the calls an actor has noted what a frame made it do. A test first calls run, which
 * makes its scene the current one, readies it and puts other into the team; arrive then sets hero
 * as the main actor, and frame runs the AI once. The actors are new for each test, but battle
 * stays a shared variable that afterEach stops, so a test has to go through run.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { idleManager, installManagers } from '../../core/testing';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi } from '../../shell/ui';
import { ActorType, SceneObjType } from '../codes';
import type { BattleScene } from '../scene/BattleScene';
import { type FakeActor, fakeActor } from '../testing';
import { MainCityBattle } from './MainCityBattle';
import { ServerBattleScene } from './ServerBattleScene';
import { TortoiseRaceBattle } from './TortoiseRaceBattle';

const userId = 7;
const trigger = vi.fn();
/**
 * Shared by the tests. beforeEach resets trigger alone, so a test that sets curRunningGuide has to
 * clear it again.
 */
const guide = { trigger, curRunningGuide: null as object | null };
let battle: BattleScene;
let hero: FakeActor;
let other: FakeActor;

class Arena extends ServerBattleScene {}

function run(scene: BattleScene): void {
  battle = scene;
  gameGlobal.curBattle = battle;
  battle.onReady();
  battle.actorTeam.joinTeam(other, 1);
}

/** As the command of the own role's arrival does. */
function arrive(): void {
  Object.assign(battle.actorTeam, { _mainActor: hero });
}

/** What the frame asks of an actor. */
function frame(actor: FakeActor): unknown[] {
  // Emptied first, so that the answer holds the calls of this one frame; otherwise an earlier
  // startAi would show up again.
  actor.calls.length = 0;
  battle.executeAI();
  return actor.calls.map(([name]) => name);
}

beforeEach(() => {
  trigger.mockReset();
  installManagers({ player: { me: { userId } }, guide });
  hero = fakeActor(1, { actorType: ActorType.MAIN_ROLE, isStartUse: false, hp: 100, maxHp: 100 });
  other = fakeActor(2);
});
afterEach(() => {
  battle.stop();
  gameGlobal.curBattle = null;
});

it('Who comes back to a running race joins in', () => {
  const pref = { autoFight: false };
  const tortoiseRace = Object.assign(idleManager(), { raceInfo: { racing: true } });
  installManagers({ player: { me: { userId } }, pref, tortoiseRace });
  run(new TortoiseRaceBattle(1));
  arrive();
  expect([frame(hero).at(-1), pref.autoFight]).toEqual(['startAi', true]);
});

describe('A battle of the server', () => {
  it('begins with the own role, one frame after it has come', () => {
    run(new Arena(1));
    // The other already stands in the team, yet does nothing while there is no main actor.
    expect(frame(other)).toEqual([]);
    arrive();
    expect(frame(hero)).toEqual(['startAi']);
    // The frame of the arrival went to startAi of the hero; the others act from the next one on.
    expect(frame(other)).toEqual(['executeAI']);
  });

  it('lets nobody act after its end, but lets fall whoever has died', () => {
    run(new Arena(1));
    arrive();
    frame(hero);
    battle.stopAttack();
    expect(frame(other)).toEqual([]);
    other.died = true;
    expect(frame(other)).toEqual(['executeAI']);
  });

  it('shows the others to a watcher until his role joins; a statue of him does not count', () => {
    run(new Arena(1, true));
    const watch = vi.fn();
    battleEvents.on(BattleEvent.CHANGE_WATCH_STATUS, watch, watch);
    expect(frame(other)).toContain('executeAI');
    const enter = (isStatue: boolean): void => {
      // Both objects carry the own userId, 7, so isStatue alone makes the difference.
      const object = { objType: SceneObjType.USER, user: { userId, isStatue } };
      battle.addSceneObjs([new pb.SceneObjInfo(object)]);
    };
    enter(true);
    expect(watch).not.toHaveBeenCalled();
    enter(false);
    expect(watch.mock.calls).toEqual([[false]]);
    arrive();
    frame(hero);
    expect(hero.isStartUse).toBe(true);
    // The mock is its own owner here, and the listener would otherwise outlive this test.
    battleEvents.offOwner(watch);
  });
});

describe('The city', () => {
  it('rests once while the guide shows how to drink, which waits for the player to see it', () => {
    const screen = { isHomeFree: false };
    installUi(screen as never);
    trigger.mockImplementation(() => {
      guide.curRunningGuide = {};
      return true;
    });
    run(new MainCityBattle(1));
    Object.assign(battle, { _isStartAi: true });
    arrive();
    expect(frame(other)).toEqual(['executeAI']);
    // 49 of 100 is just below half, but the home screen is not free yet, so the battle goes on.
    hero.hp = 49;
    frame(other);
    expect(frame(other)).toEqual(['executeAI']);
    screen.isHomeFree = true;
    frame(other);
    // The frame before has started the guide, and while it runs nobody acts.
    expect(frame(other)).toEqual([]);
    guide.curRunningGuide = null;
    expect(frame(other)).toEqual(['executeAI']);
    // The hero still has 49 hit points after the guide has ended, and that does not start it
    // again.
    expect(trigger).toHaveBeenCalledOnce();
  });
});
