import { beforeEach, describe, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { BattleEvent, battleEvents } from '../base/battleEvents';
import { gameGlobal } from '../shell/gameGlobal';
import type { BattleKind } from './handlers/PushedBattle';
import { NtfHandlerTable } from './NtfHandlerTable';

/** Writes down which operation was called with what; properties can be set first. */
function recorder(calls: unknown[][], path = '', properties: object = {}): object {
  return new Proxy(properties, {
    get: (target, name) =>
      Reflect.get(target, name) ?? ((...args: unknown[]) => void calls.push([path + String(name), ...args])),
  });
}

let calls: unknown[][];
const push = (message: pb.Message): void => NtfHandlerTable[`on${pb.nameOf(message)}`]!(message, 0);

function startBattle(kind: BattleKind, actors: { id: number }[] = []): void {
  const find = (id: number) => actors.find((actor) => actor.id === id);
  gameGlobal.curBattle = recorder(calls, 'battle.', {
    isSend: true,
    isKind: (other: BattleKind) => other === kind,
    getBattleActorById: find,
    actorTeam: recorder(calls, 'team.', { getActorById: find, mainActor: actors[0] ?? null }),
    commands: recorder(calls, 'commands.'),
  });
}

beforeEach(() => {
  calls = [];
  const hub = new Proxy({}, { get: (_, name) => recorder(calls, `${String(name)}.`) });
  gameGlobal.manager = hub as typeof gameGlobal.manager;
  gameGlobal.me = recorder(calls, 'me.', { userId: 7, guildId: 3 });
  gameGlobal.curBattle = null;
  return () => Object.assign(gameGlobal, { manager: undefined, me: null, curBattle: null });
});

it('has an entry only for names that the server can push', () => {
  const names = Object.keys(NtfHandlerTable).filter((name) => name !== 'onUnknownPacket');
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
    const label = vi.fn();
    startBattle('MainCityBattle');
    Object.assign((gameGlobal.curBattle as { actorTeam: object }).actorTeam, {
      getRoleByUserId: () => ({ setGuildName: label }),
    });
    const guild = { type: 1, guildInfo: { name: '青云' }, userInfo: { user: { id: 9 }, position: 2 } };
    push(new pb.GuildNtf(guild));
    expect(label).toHaveBeenCalledWith('青云 副会长');
    expect(calls).toEqual([]);
    push(new pb.GuildNtf({ ...guild, userInfo: { user: { id: 7 } } }));
    expect(calls.map(([name]) => name)).toEqual(['guild.updataPlayerGuildInfo']);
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
    expect(calls.slice(0, -1)).toEqual([
      ['commands.removeActor', 2],
      ['drop.removeDropItem', 4],
    ]);
  });

  it('replay the attacks of others; own attacks only take passive skills', () => {
    const own = recorder(calls, 'own.', { id: 1, actorType: 1, isAttacking: false }) as { id: number };
    const other = { id: 2, actorType: 3, isRobot: true, isControl: false };
    startBattle('MainCityBattle', [own, other]);
    push(new pb.AttackNtf({ attackerId: 1, skillId: 5 }));
    push(new pb.AttackNtf({ attackerId: 1, skillId: 5, psvSkillIds: [8] }));
    push(new pb.AttackNtf({ attackerId: 2, skillId: 5, objIds: [1] }));
    push(new pb.AttackNtf({ attackerId: 9, skillId: 5 }));
    expect(calls).toEqual([
      ['own.queuePassiveSkills', 5, [8]],
      ['commands.attack', expect.objectContaining({ attacker: other, skillId: 5, targetIds: [1] })],
    ]);
  });

  it('queue hits in their order and tell the battle bus once', () => {
    const told = vi.fn();
    battleEvents.on(BattleEvent.BATTLE_SKILL_EFFECT, calls, told);
    const attack = new pb.AttackEffectNtf({ attackerId: 1, suckBlood: 9, hurts: [{ hp: -5 }, { hp: -6 }] });
    startBattle('MainCityBattle');
    push(attack);
    const commands = calls.map(([name]) => name).filter((name) => String(name).startsWith('commands.'));
    expect(commands).toEqual(['commands.changeHealth', 'commands.hit', 'commands.hit']);
    expect(told).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ hurts: [-5, -6] }));

    calls.length = 0;
    startBattle('TortoiseRaceBattle');
    push(attack);
    expect(calls.map(([name]) => name)).toEqual(['commands.changeHealth']);
    expect(told).toHaveBeenCalledOnce();
    battleEvents.off(BattleEvent.BATTLE_SKILL_EFFECT, calls, told);
  });

  it('apply changes of health only beside a new buff', () => {
    startBattle('MainCityBattle');
    const change = { deleteBuffInfos: [{ idx: 1 }], buffHpChangeInfos: [{ changeHp: -3 }] };
    push(new pb.ChangeBuffNtf(change));
    expect(calls.map(([name]) => name)).toEqual(['commands.deleteBuff']);
    push(new pb.ChangeBuffNtf({ ...change, buff: { buffId: 2 } }));
    expect(calls.slice(1).map(([name]) => name)).toEqual([
      'commands.deleteBuff',
      'commands.addBuff',
      'commands.changeHealth',
    ]);
  });
});

describe('results of battles', () => {
  it('show in their own kind of battle only; their goods count in any', () => {
    const end = new pb.MultiplayerBossFightEndNtf({ goodsChanges: {} });
    push(end);
    startBattle('ArenaBattle');
    push(end);
    startBattle('MultiBossBattle');
    push(end);
    expect(calls.map(([name]) => name)).toEqual([
      'me.updateData',
      'me.updateData',
      'battle.openFightResult',
      'me.updateData',
    ]);
  });
});
