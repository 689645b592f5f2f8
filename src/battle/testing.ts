import { gameGlobal } from '../shell/gameGlobal';
import type { BattleActor } from './actor/BattleActor';
import type { MainRoleActor } from './actor/role/MainRoleActor';
import { ActorType } from './codes';
import { BattleScene } from './scene/BattleScene';

type Call = [name: string, ...args: unknown[]];
export type FakeActor = MainRoleActor & { readonly calls: Call[] };

/** An actor without a picture: it has what it is given, and notes every other thing that is asked of it. */
export function fakeActor(id: number, values: Partial<MainRoleActor> = {}): FakeActor {
  const calls: Call[] = [];
  const actor = {
    id,
    calls,
    actorType: ActorType.MONSTER,
    teamId: 0,
    hp: 1000,
    x: 0,
    y: 0,
    seeDistance: 10,
    died: false,
    isShow: true,
    isSelfSide: false,
    isMyDivided: false,
    isRobot: false,
    isAttacking: false,
    irremovable: false,
    lockedTarget: null,
    collectPet: null,
    skillDamages: [],
    actorView: { displayed: true, x: 0, y: 0, dir: 4 },
    getDistance: ({ x, y }: BattleActor) => Math.max(Math.abs(x - actor.x!), Math.abs(y - actor.y!)),
    ...values,
  } as unknown as Partial<MainRoleActor>;
  return new Proxy(actor, {
    get: (target, name) =>
      name in target || typeof name === 'symbol'
        ? Reflect.get(target, name)
        : (...args: unknown[]) => void calls.push([name, ...args]),
  }) as FakeActor;
}

/** A battle that runs without a server, a map or a ticker. */
export function runBattle(Scene: new () => BattleScene = class extends BattleScene {}): BattleScene {
  const battle = new Scene();
  gameGlobal.curBattle = battle;
  battle.onReady();
  return battle;
}
