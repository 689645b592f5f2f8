/*
 * Runs an ActorTeam inside a started battle whose scene settings the cases control, and fills it
 * with fake actors through joinTeam. The cases cover the choice of a side, visits by mask and
 * removal by the battle, and then how the battle picks an enemy from the teams. No main role is
 * added, so the actors that are visited or found come from the team maps alone.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { installManagers } from '../../core/testing';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import type { MainRoleActor } from '../actor/role/MainRoleActor';
import { ActorType, TeamMask } from '../codes';
import { BattleScene } from '../scene/BattleScene';
import { fakeActor, runBattle } from '../testing';
import type { ActorTeam } from './ActorTeam';

const ownTeam = 5;
/**
 * Read by the getter below at each access, so a case can still change it after the battle has
 * started.
 */
let isfight: number;
let battle: BattleScene;
let team: ActorTeam;

beforeEach(() => {
  isfight = 1;
  installManagers({});
  battle = runBattle(
    class extends BattleScene {
      override get sceneCfg() {
        return { type: 161, isfight } as never;
      }
    },
  );
  team = battle.actorTeam;
});
afterEach(() => {
  battle.stop();
  gameGlobal.curBattle = null;
});

function join(id: number, teamId: number, values: Partial<MainRoleActor> = {}) {
  const actor = fakeActor(id, values);
  team.joinTeam(actor, teamId);
  return actor;
}

describe('Sides', () => {
  const role = { actorType: ActorType.ROLE } as const;

  it('are found anew when the own role arrives after its friends', () => {
    const friend = join(1, ownTeam, role);
    const stranger = join(2, 0, role);
    // The own team id is still 0, so the actor that joined with 0 counts as a friend until the id
    // becomes 5.
    expect([friend.isSelfSide, stranger.isSelfSide]).toEqual([false, true]);
    team.selfTeamId = ownTeam;
    expect([friend.isSelfSide, stranger.isSelfSide]).toEqual([true, false]);
    expect([...team.enemyTeam.keys()]).toEqual([2]);
    battle.onActorRemove(friend);
    expect(team.findActorById(1)).toBeNull();
  });

  it('leave only monsters as enemies where nobody fights', () => {
    isfight = 0;
    const others = [ActorType.ROLE, ActorType.PARTNER, ActorType.MONSTER, ActorType.BOSS, ActorType.NPC];
    // The index serves as id, and team 9 is not the own one, so the kind of actor alone decides.
    expect(others.map((actorType, id) => join(id, 9, { actorType }).isSelfSide)).toEqual([
      true,
      true,
      false,
      false,
      false,
    ]);
  });
});

describe('The actors', () => {
  it('are visited by side, without the dead', () => {
    join(1, 0);
    join(2, 9);
    join(3, 9, { died: true });
    join(4, 9, { actorType: ActorType.NPC });
    const visited = (mask: number): number[] => {
      const ids: number[] = [];
      team.enumActors(mask, ({ id }) => ids.push(id));
      return ids;
    };
    expect([visited(TeamMask.FIGHTERS), visited(TeamMask.ENEMY), visited(TeamMask.ALL)]).toEqual([
      [1, 2],
      [2],
      [1, 2, 4],
    ]);
    expect(team.isNoEnemy()).toBe(false);
  });

  it('tell when the last clone of the player has gone, but not of those of others', () => {
    const gone = vi.fn();
    // The function is passed as its own owner, which lets offOwner take the listener off at the
    // end.
    battleEvents.on(BattleEvent.MY_DIVIDED_REMOVED, gone, gone);
    const clone = { actorType: ActorType.DIVIDED, userId: 7 } as const;
    const [mine, second, other] = [
      join(1, 0, { ...clone, isMyDivided: true }),
      join(2, 0, { ...clone, isMyDivided: true }),
      join(3, 9, clone),
    ];
    expect(team.findRoleByUserId(7)).toBeNull();
    // One clone of the player is still there after this loop, so the event has to wait for the
    // second.
    for (const actor of [mine, other]) battle.onActorRemove(actor);
    expect(gone).not.toHaveBeenCalled();
    battle.onActorRemove(second);
    expect(gone).toHaveBeenCalledOnce();
    battleEvents.offOwner(gone);
  });
});

describe('An enemy is found', () => {
  const hunter = () =>
    fakeActor(9, {
      x: 10,
      y: 10,
      getEnemySideValue: () => TeamMask.ENEMY,
      // The weight falls with the longer of the two axis distances: actor 1 gets 251, while 2 and
      // 3 would get 253 and 4 even 254. Those three would win if they were not ruled out.
      calEnemyWeight: (enemy) => 255 - Math.max(Math.abs(enemy.x - 10), Math.abs(enemy.y - 10)),
    });

  it('by weight, unless it is dead, hidden, in the safe zone or out of sight', () => {
    battle.dmzBuild = { containsXY: (x: number) => x === 11 } as never;
    join(1, 9, { x: 14, y: 10 });
    join(2, 9, { x: 12, y: 10, hp: 0 });
    join(3, 9, { x: 12, y: 10, isShow: false });
    join(4, 9, { x: 11, y: 10, actorType: ActorType.ROLE });
    join(5, 9, { x: 30, y: 10 });
    expect(battle.findEnemy(hunter())).toMatchObject({ id: 1 });
    // With 1 gone, 5 is the only one left that is alive, shown and outside the safe zone, but it
    // stands 20 cells away.
    battle.onActorRemove(team.findActorById(1));
    expect(battle.findEnemy(hunter())).toBeNull();
  });

  it('at the next place where the quarry appears when none is in sight', () => {
    const points = new Map([
      [
        33,
        [
          { x: 11, y: 11 },
          { x: 40, y: 40 },
        ],
      ],
    ]);
    installManagers({ fight: { getMonsterRefreshSync: () => points } });
    const role = hunter();
    role.getDistance = ((x: number, y: number) => Math.max(Math.abs(x - 10), Math.abs(y - 10))) as never;
    // The point at (11, 11) is 1 away and is passed over for the one that is 30 away; quarry 34
    // has no points at all.
    expect(battle.findEnemy(role, 33)).toEqual({ x: 40, y: 40 });
    expect(battle.findEnemy(role, 34)).toBeNull();
  });
});
