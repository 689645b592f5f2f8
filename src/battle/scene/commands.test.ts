/*
 * Runs commands through a real battle with fake actors. Making a command queues it and
 * `executeCmds` carries it out; the checks then read the calls logged by the actors, the damage
 * records on the target, or the spies that stand for reports to the server. Hero, wolf and battle
 * are built anew for each test, while the spies are shared and only cleared.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { setErrorReporter } from '#engine';
import { installManagers } from '../../core/testing';
import { tables } from '../../data/tables';
import { BattleClock } from '../../scene/BattleClock';
import { DamageType } from '../../scene/effect/effectCodes';
import { gameGlobal } from '../../shell/gameGlobal';
import { ActorType } from '../codes';
import { AttackCmd } from '../commands/AttackCmd';
import { DelBuffCmd } from '../commands/DelBuffCmd';
import { MoveAction, MoveOrStopCmd } from '../commands/MoveOrStopCmd';
import { OnHitCmd } from '../commands/OnHitCmd';
import { RemoveActorCmd } from '../commands/RemoveActorCmd';
import { type FakeActor, fakeActor, runBattle } from '../testing';
import type { BattleScene } from './BattleScene';

const fight = { reqSceneMoveRpt: vi.fn(), reqAttackRpt: vi.fn(), reqSceneJumpRpt: vi.fn() };
let battle: BattleScene;
let hero: FakeActor;
let wolf: FakeActor;

beforeEach(() => {
  vi.clearAllMocks();
  installManagers({ fight });
  Data.buildData(
    {
      // Three blows, the first at once.
      skill: { 7: skillRow({ idx: 7, hitTime: [0, 200, 400], hitRate: [3000, 3000, 4000] }) },
    },
    { asyncDataGetter: () => Promise.resolve([]) },
  );
  battle = runBattle();
  hero = fakeActor(1, { actorType: ActorType.MAIN_ROLE });
  wolf = fakeActor(2, { teamId: 5 });
  battle.actorTeam.joinTeam(hero, 0);
  battle.actorTeam.joinTeam(wolf, 5);
  // A fixed clock makes landing times exact, and is late enough for the start at 49,900 and for
  // records that are already due.
  BattleClock.tickTime = 50_000;
});
// Stopping clears the battle's listeners and timers, and the reporter is put back because one test
// replaces it.
afterEach(() => {
  battle.stop();
  gameGlobal.curBattle = null;
  setErrorReporter(console.error);
});

/** A row as the tables hold it, with these columns. */
function skillRow(values: Record<string, unknown>): string {
  // Values follow the column order of the table, with null for columns not given. A key that is no
  // column is dropped silently.
  return JSON.stringify(Object.keys(tables.Skill.columns).map((key) => values[key] ?? null));
}

/**
 * Names of the calls in the order made, without their arguments.
 */
const made = (actor: FakeActor): unknown[] => actor.calls.map(([name]) => name);

describe('A command of this client', () => {
  it.each([
    { rule: 'is only executed where nobody else plays', isSend: false, isNetDis: false, reports: 0, runs: 1 },
    { rule: 'is only reported when it is a walk', isSend: true, isNetDis: false, reports: 1, runs: 0 },
    { rule: 'is lost as long as the connection is', isSend: true, isNetDis: true, reports: 0, runs: 0 },
  ])('$rule', ({ isSend, isNetDis, reports, runs }) => {
    Object.assign(battle, { isSend, isNetDis });
    MoveOrStopCmd.create(hero.id, 2, 72, 0, true, true, true);
    battle.executeCmds();
    expect(fight.reqSceneMoveRpt).toHaveBeenCalledTimes(reports);
    expect(made(hero).filter((name) => name === 'startMove')).toHaveLength(runs);
  });

  it('is reported and executed when it is an attack', () => {
    battle.isSend = true;
    AttackCmd.create(hero, 2, 7, [wolf.id], 0, true, true);
    // Checked before `executeCmds`, so the report must go out when the command is made.
    expect(fight.reqAttackRpt).toHaveBeenCalledOnce();
    battle.executeCmds();
    expect(made(hero)).toContain('attack');
  });
});

describe('Commands', () => {
  it('of the server wait with the attacker when they are attacks', () => {
    AttackCmd.create(wolf, 2, 7, [hero.id], 0, false);
    battle.executeCmds();
    // The exact list shows that the attacker was only told to check its commands; no `attack` was
    // called on it yet.
    expect(made(wolf)).toEqual(['checkCMD']);
  });

  it('go on after one that fails', () => {
    const report = vi.fn();
    setErrorReporter(report);
    const broken = fakeActor(3, {
      delBuff() {
        throw new Error('no such buff');
      },
    });
    battle.actorTeam.joinTeam(broken, 5);
    // The failing command goes first; otherwise the wolf's would run even if an error ended the
    // queue.
    DelBuffCmd.create(broken.id, 1);
    DelBuffCmd.create(wolf.id, 1);
    battle.executeCmds();
    expect(made(wolf)).toEqual(['delBuff']);
    expect(report).toHaveBeenCalledOnce();
  });

  it('wait while the battle rests, and are forgotten when it ends', () => {
    battle.pause();
    DelBuffCmd.create(wolf.id, 1);
    battle.executeCmds();
    expect(made(wolf)).not.toContain('delBuff');
    battle.resume();
    battle.executeCmds();
    expect(made(wolf)).toContain('delBuff');
    // Queued while the battle still runs, so only `stop` can be the reason that it never reaches
    // the hero.
    DelBuffCmd.create(hero.id, 1);
    battle.stop();
    battle.executeCmds();
    expect(made(hero)).not.toContain('delBuff');
  });

  it('start anew when they are used again', () => {
    // The action is set on the returned command before it runs. If it survived reuse, the second
    // move would be compelled too and `startMove` would be missing; the single entry also shows
    // that the compelled move did not call it.
    MoveOrStopCmd.create(wolf.id, 0, 72, 48, true, false).moveAction = MoveAction.COMPELLED;
    battle.executeCmds();
    expect(wolf.compelPos).toEqual({ x: 72, y: 48 });
    MoveOrStopCmd.create(wolf.id, 0, 0, 0, true, false);
    battle.executeCmds();
    expect(made(wolf)).toEqual(['startMove']);
  });

  it('leave the dead to fade, and take others away at once', () => {
    // The flag marks a death: the wolf is halted and disabled but can still be found. Without it
    // the same command removes him.
    RemoveActorCmd.create(wolf.id, true);
    battle.executeCmds();
    expect(made(wolf)).toEqual(['stopMove', 'setIsDisable']);
    expect(battle.getBattleActorById(wolf.id)).toBe(wolf);
    RemoveActorCmd.create(wolf.id, false);
    battle.executeCmds();
    expect(battle.getBattleActorById(wolf.id)).toBeNull();
  });
});

describe('A hit', () => {
  const hit = (
    damage: number,
    isDead = false,
    type: number = DamageType.NORMAL,
    attackerId = hero.id,
  ): void => {
    // The damage is passed twice, as the real and as the shown loss, so both should split alike.
    OnHitCmd.create(wolf.id, 7, damage, 0, 0, damage, 0, type, attackerId, isDead, null, false);
    battle.executeCmds();
  };

  it('lands in the blows of its skill, counted from the start of the attack', () => {
    wolf.takeSkillHitStartTime = () => 49_900;
    hit(-1000, true);
    const blows = wolf.skillDamages.map(({ damage, showHurt, time, isDead }) => [
      damage,
      showHurt,
      time,
      isDead,
    ]);
    // The gaps 0, 200 and 400 add up from 49,900, and only the last blow carries the death.
    expect(blows).toEqual([
      [-300, -300, 49_900, false],
      [-300, -300, 50_100, false],
      [-400, -400, 50_500, true],
    ]);
  });

  it('takes no more than the target has', () => {
    wolf.hp = 450;
    hit(-1000);
    // The blows take 300, 150 and 0, which is the wolf's whole health.
    expect(wolf.skillDamages.reduce((sum, { damage }) => sum + damage, 0)).toBe(-450);
  });

  it('counts at once when its attacker has gone', () => {
    // No actor has id 99, so the hit stays in one piece although skill 7 has three blows.
    hit(-1000, false, DamageType.NORMAL, 99);
    expect(wolf.skillDamages).toHaveLength(1);
    expect(wolf.skillDamages[0]!.time).toBeLessThan(BattleClock.tickTime);
  });

  it('that misses takes its start time with it', () => {
    hit(0, false, DamageType.MISS, 99);
    // The start time is used up even without an attacker, and no damage record follows.
    expect(made(wolf)).toEqual(['takeSkillHitStartTime']);
    expect(wolf.skillDamages).toEqual([]);
  });
});
