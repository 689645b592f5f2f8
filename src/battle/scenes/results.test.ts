/*
 * Tests how battles end: where a result leads, that it leads there once, and that nothing begins
 * again behind it. Two smaller parts cover the countdown of an experience copy and the requests of
 * the castle siege. The scenes run on fake managers, and each fake dialog lands in one shared
 * variable. So a test ends the battle, awaits pass to let the promises settle, and only then
 * closes or taps the dialog. Game time moves by stepFrame.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { EventDispatcher, runtimeClasses, setClock, stepFrame } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import { pass } from '../../base/testing';
import { installManagers } from '../../core/testing';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi } from '../../shell/ui';
import { ActorType, SceneObjType } from '../codes';
import type { BattleScene } from '../scene/BattleScene';
import { fakeActor } from '../testing';
import { ArenaBattle } from './ArenaBattle';
import { CellarCopyBattle } from './CellarCopyBattle';
import { CityWarBattle } from './CityWarBattle';
import { CopyTravelBattle } from './CopyTravelBattle';
import { EscortBattle } from './EscortBattle';
import { ExpCopyBattle } from './ExpCopyBattle';
import { GrowRoadBattle } from './GrowRoadBattle';
import { GuildAbsorbBattle } from './GuildAbsorbBattle';
import { GuildBigBossBattle } from './GuildBigBossBattle';
import { GuildFightBattle } from './GuildFightBattle';
import { LostTowerBattle } from './LostTowerBattle';
import { MultiBossBattle } from './MultiBossBattle';
import { MultiCopyBattle } from './MultiCopyBattle';
import { PersonalBossBattle } from './PersonalBossBattle';

const mine = { mineName: '', userName: '', mineIndx: 1, isLeaguge: 0 };
const enemy = { monsterId: 1, name: '', combat: 1 };
/**
 * The user id 7 is what marks a scene object as the player's own role in the siege test at the
 * end.
 */
const me = { userId: 7, guildId: 3, updateData: vi.fn() };
/** The dialog that opened last. */
let dialog: EventDispatcher & { btns?: { label: string; click?: () => void }[] };
/**
 * One object for all tests, so its recorded calls have to be reset before each.
 */
const fight = {
  exitCurrentBattle: vi.fn(),
  returnToMainScene: vi.fn(),
  exitCopy: vi.fn(),
  reqCopyReady: vi.fn(),
  reqCopyStartAI: vi.fn(),
  tryEnterPersonalBossBattle: vi.fn(),
  clearShowAllLayer: vi.fn(),
};

/**
 * A bare dispatcher is enough, as the scenes wait for its CLOSE event. The variable changes at
 * once, before the promise settles, and an earlier dialog can then be reached only by who kept it.
 */
function openDialog(btns: typeof dialog.btns): Promise<typeof dialog> {
  dialog = Object.assign(new EventDispatcher(), { btns, destroyed: false });
  return Promise.resolve(dialog);
}
/**
 * The result travels with the event: 1 is a plain close, while 2 is used below for a player who
 * follows a way to grow stronger.
 */
const close = (result = 1): boolean => dialog.event(BaseDialog.CLOSE, result);

/**
 * Runs the scene at once but leaves the end to the caller, so that something can happen in
 * between. The types tie the name to a method that takes just this message.
 */
function ended<Name extends string, End extends pb.Message>(
  scene: BattleScene & Record<Name, (message: End) => void>,
  name: Name,
  message: End,
): [BattleScene, () => void] {
  return [run(scene), () => scene[name](message)];
}

/**
 * The scene becomes the current battle before init, because a result leads out only while its own
 * scene is still the current one.
 */
function run<Scene extends BattleScene>(scene: Scene): Scene {
  gameGlobal.curBattle = scene;
  scene.init();
  return scene;
}

beforeEach(() => {
  for (const operation of Object.values(fight)) operation.mockReset();
  // CopyDuringTime gives 60 seconds to each of the copy types 1 and 2; the experience copy below
  // counts down from it.
  Data.buildData(
    { gameConf: { personalBossAgainTime: 10, CopyDuringTime: '1,60;2,60', jjcBattleMap: 1 } },
    { asyncDataGetter: () => Promise.resolve([]) },
  );
  installManagers({
    fight,
    player: { me },
    // Without the board the way leads into the world.
    copyTravel: { openCopyTravelPanel: () => Promise.reject(new Error('No board')) },
    ladder: {},
    cityWar: { exitCityWarBattle: vi.fn() },
    show: {
      checkFunctionAlert: vi.fn(),
      popReceiveRewardsDlg: (_: unknown, { btns }: { btns: typeof dialog.btns }) => openDialog(btns),
    },
  });
  installUi({
    toast: vi.fn(),
    // Here the buttons sit in the first of the params, while the rewards dialog gets them
    // directly. Both ways end in openDialog, so the tests need not know which was taken.
    popup: (_: unknown, { params: [{ btns }] }: { params: [{ btns: typeof dialog.btns }] }) =>
      openDialog(btns),
  } as never);
});
afterEach(() => {
  // A scene left running could still react to the frames that the next test steps.
  gameGlobal.curBattle?.stop();
  gameGlobal.curBattle = null;
  setClock(null);
});

describe('The result of a battle', () => {
  const won = new pb.PersonalBossEndNtf({ result: 1, awards: [{ index: 5, count: 1n }] });

  it('leads out once, when its dialog has closed', async () => {
    run(new PersonalBossBattle(1, 0)).openFightResult(won);
    await pass();
    // The dialog is open by now, so this shows that leaving hangs on the closing and not on the
    // opening.
    expect(fight.exitCurrentBattle).not.toHaveBeenCalled();
    close();
    expect(fight.exitCurrentBattle).toHaveBeenCalledOnce();
  });

  it('leads nowhere when the player is elsewhere by then', async () => {
    run(new PersonalBossBattle(1, 0)).openFightResult(won);
    await pass();
    // Another scene becomes the current one while the dialog of the first is still open.
    run(new PersonalBossBattle(2, 0));
    close();
    expect(fight.exitCurrentBattle).not.toHaveBeenCalled();
  });

  it('waits until a treasure that was found has been shown and explained', async () => {
    // Returning true tells the scene that a guide has begun, and that it has to wait for its end.
    const showTriggerGuide = vi.fn(() => true);
    runtimeClasses.set('TreasureOpenItemDlg', BaseDialog);
    // In this setting 5 is the item picked up below, and 177 the guide that must be triggered for
    // it.
    Data.buildData({ gameConf: { treasureOpenItem: '5,1,177' } }, { asyncDataGetter: async () => [] });
    const popReceiveRewardsDlg = vi.fn(() => openDialog([]));
    installManagers({
      fight,
      guide: { showTriggerGuide },
      growRoad: { reqLoadGrowingRoad: async () => {} },
      player: { me: { ...me, treasures: new Map() } },
      show: { popReceiveRewardsDlg },
    });
    const battle = run(new GrowRoadBattle(4));
    battle.onMainPickItem([5]);
    battle.openFightResult(won);
    await pass();
    expect(showTriggerGuide).not.toHaveBeenCalled();
    // Two things hold the rewards back, one after the other: the open treasure dialog, and then
    // the guide that its closing triggers. Only GUIDE_FINISH lets them appear.
    close();
    expect(showTriggerGuide).toHaveBeenCalledWith(177);
    expect(popReceiveRewardsDlg).not.toHaveBeenCalled();
    eventBus.event(GameEvent.GUIDE_FINISH);
    expect(popReceiveRewardsDlg).toHaveBeenCalledOnce();
  });

  it('stays when the last blow lands after it', () => {
    const battle = run(new PersonalBossBattle(1, 0));
    // The scene is given a way to revive, so that the silence after the death comes from the
    // result and not from a lack of choices.
    Object.defineProperty(battle, 'sceneCfg', { value: { reviveType: [2] } });
    battle.openFightResult(new pb.PersonalBossEndNtf());
    battle.onMainPlayerDead(fakeActor(1));
    expect(fight.clearShowAllLayer).not.toHaveBeenCalled();
  });

  // The rows hold functions because the table is read before beforeEach has run; a scene built
  // right here would find no managers.
  it.each<[string, () => [BattleScene, () => void]]>([
    [
      'boss of many',
      () => ended(new MultiBossBattle(1), 'openFightResult', new pb.MultiplayerBossFightEndNtf()),
    ],
    [
      'guild boss',
      () => ended(new GuildBigBossBattle(1), 'openFightResult', new pb.GuildBigBossEndRewardNtf()),
    ],
    ['castle siege', () => ended(new GuildFightBattle(1), 'openGuildFightResult', new pb.GuildFightEndNtf())],
    [
      'war of two guilds',
      () => ended(new GuildAbsorbBattle(1), 'openFightResult', new pb.GuildMergeFightEndNtf()),
    ],
    [
      'copy for friends',
      () => ended(new MultiCopyBattle(1), 'openFightResult', new pb.MultiplayerCopyFightEndNtf()),
    ],
    ['city war', () => ended(new CityWarBattle(1, mine, 2), 'endFromServer', new pb.MineEndNtf())],
  ])('takes the choice from who lies dead when a %s ends: it leads out', async (_, start) => {
    runtimeClasses.set('RebirthDlg', BaseDialog);
    const [battle, end] = start();
    Object.defineProperty(battle, 'sceneCfg', { value: { reviveType: [2] } });
    battle.onMainPlayerDead(fakeActor(1));
    await pass();
    // Kept under its own name, since the end of the battle may open a result that takes over the
    // shared variable. dismiss is added to the very object that the scene holds.
    const revival = Object.assign(dialog, { dismiss: vi.fn() });
    end();
    await pass();
    expect(revival.dismiss).toHaveBeenCalledOnce();
  });

  it('offers another try after a defeat', async () => {
    run(new PersonalBossBattle(4, 2)).openFightResult(new pb.PersonalBossEndNtf());
    await pass();
    dialog.btns!.find(({ label }) => label === '再次挑战')!.click!();
    // 4 and 2 are the values the scene was built with, so the new try goes to the same fight.
    expect(fight.tryEnterPersonalBossBattle).toHaveBeenCalledWith(4, 2, true);
  });

  describe.each<[string, () => void]>([
    ['an arena', () => run(new ArenaBattle({})).openFightResult(new pb.ChampionFightEndNtf())],
    ['the ladder tower', () => run(new CellarCopyBattle(1)).openFightResult(new pb.LadderTowerFightEndNtf())],
    ['the lost tower', () => run(new LostTowerBattle(1, 5)).openFightResult(new pb.LostTowerFightEndNtf())],
    ['a boss', () => run(new PersonalBossBattle(1, 0)).openFightResult(new pb.PersonalBossEndNtf())],
    ['friends', () => run(new MultiCopyBattle(1)).openFightResult(new pb.MultiplayerCopyFightEndNtf())],
    ['a robbery', () => run(new EscortBattle(1, 1)).openFightResult(new pb.EscortFightEndNtf())],
    [
      'the board of travels',
      () => run(new CopyTravelBattle(1, enemy)).endBattle(new pb.TrigramsCopyEndNtf()),
    ],
  ])('after a lost fight of %s', (_, lose) => {
    // Runs after the outer beforeEach, so each lost fight starts on fresh managers.
    beforeEach(async () => {
      lose();
      // Time moves on before the promises settle, so that a result shown after a pause is open as
      // well.
      stepFrame(1600);
      await pass();
    });

    it('leaves those alone whom a way to grow stronger leads out', async () => {
      close(2);
      await pass();
      expect(fight.exitCurrentBattle).not.toHaveBeenCalled();
    });

    it('leads out once, however the dialog closes', async () => {
      // Taps the button that is not the new try, if there is one, and then closes the dialog too:
      // both together may lead out only once.
      dialog.btns!.find(({ label }) => label !== '再次挑战')?.click?.();
      close();
      await pass();
      expect(fight.exitCurrentBattle).toHaveBeenCalledOnce();
    });
  });

  it.each([
    () => {
      const battle = run(new MultiBossBattle(1));
      return { battle, end: () => battle.openFightResult(new pb.MultiplayerBossFightEndNtf()) };
    },
    () => {
      const battle = run(new GuildBigBossBattle(1));
      return { battle, end: () => battle.openFightResult(new pb.GuildBigBossEndRewardNtf()) };
    },
  ])('lets nobody begin again behind it, not even who rises from the dead', (start) => {
    const { battle, end } = start();
    const hero = fakeActor(1, { actorType: ActorType.MAIN_ROLE });
    // No server puts a role into this scene, so the hero is set straight into the team.
    Object.assign(battle.actorTeam, { _mainActor: hero });
    battle.executeAI();
    hero.died = true;
    battle.executeAI();
    end();
    // Alive again after the result is the state in which a scene could take him for a newcomer.
    // The calls are emptied next, so that only what happens behind the result counts.
    hero.died = false;
    hero.calls.length = 0;
    battle.executeAI();
    expect([hero.calls, battle.isSend]).toEqual([[], false]);
  });
});

it('Whoever has won the fifth floor of the lost tower comes back to the world, and climbs later', () => {
  // The sixth floor is next and the tower has not ended, so the return to the world comes from the
  // floor just won.
  const lostTower = { isMaxFloor: () => false, addFloor: vi.fn(), curFloor: 6 };
  installManagers({ fight, lostTower, player: { me } });
  run(new LostTowerBattle(5, 5)).openFightResult(new pb.LostTowerFightEndNtf({ result: 1 }));
  expect(fight.returnToMainScene).toHaveBeenCalledOnce();
});

it('An experience copy begins five seconds after the role has come, and keeps its clone back until then', () => {
  const reqUseDividedSkill = vi.fn();
  installManagers({
    fight,
    player: { me },
    skill: { reqUseDividedSkill },
    rescopy: { addUseTimes: vi.fn() },
  });
  const battle = run(new ExpCopyBattle(1, 1));
  // Without copy info this is a fresh entry, which is why the fake above needs addUseTimes.
  battle.initData(undefined);
  Object.assign(battle.actorTeam, { _mainActor: fakeActor(1, { actorType: ActorType.MAIN_ROLE }) });
  // This frame finds the role and starts the countdown.
  battle.executeAI();
  const seconds = (count: number): void => {
    // One frame for each second gives every tick of the countdown its own frame.
    for (let second = 0; second < count; second++) stepFrame(1000);
  };
  // The countdown of 6 loses one as soon as the role comes, so after 4 seconds 1 is left and the
  // clone is refused.
  seconds(4);
  battle.reqUseDividedSkill();
  expect([fight.reqCopyStartAI.mock.calls.length, reqUseDividedSkill.mock.calls.length]).toEqual([0, 0]);
  seconds(1);
  battle.reqUseDividedSkill();
  seconds(10);
  // The fifth second brought the countdown to 0 and started the fight once; the 10 seconds after
  // it took the copy's time from 60 to 50.
  expect([
    fight.reqCopyStartAI.mock.calls.length,
    reqUseDividedSkill.mock.calls.length,
    battle.remaintime,
  ]).toEqual([1, 1, 50]);
});

describe('The castle siege', () => {
  it('asks for its number until it has one, ever more seldom', () => {
    run(new GuildFightBattle(1));
    // Answers the latest request through its second argument, the callback.
    const answer = (fightId: number): void =>
      fight.reqCopyReady.mock.calls.at(-1)![1](new pb.CopyReadyAck({ fightId }));
    // A number of 0 means there is none yet. The second request comes within 50 ms, but the third
    // needs more than 50 and at most 100. The 9 then ends the asking, and 2000 ms bring no fourth.
    answer(0);
    stepFrame(50);
    answer(0);
    stepFrame(50);
    expect(fight.reqCopyReady).toHaveBeenCalledTimes(2);
    stepFrame(50);
    answer(9);
    stepFrame(2000);
    expect(fight.reqCopyReady).toHaveBeenCalledTimes(3);
  });

  it('shows the others only when it knows the side of the player', () => {
    const battle = run(new GuildFightBattle(1));
    const user = (userId: number, teamId: number, isStatue = false) =>
      new pb.SceneObjInfo({ objType: SceneObjType.USER, objId: userId, teamId, user: { userId, isStatue } });
    battle._addSceneObj(user(8, 2));
    // The player's own statue carries his user id but must not settle his side, so user 8 stays
    // hidden.
    battle._addSceneObj(user(7, 2, true));
    expect(battle.getAttackActor(8)).toBeUndefined();
    battle._addSceneObj(user(7, 1));
    // The real role, on team 1, settles the side, and user 8, who came earlier, is now made known
    // as well.
    expect([battle.getAttackActor(8)?.id, battle.actorTeam.selfTeamId]).toEqual([8, 1]);
  });
});
