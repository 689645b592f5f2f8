import type { ManagerHub } from '../game/ManagerHub';
import type { ManagerName, Managers } from '../game/managers';
import { gameGlobal } from '../shell/gameGlobal';

type Operation = (...args: never[]) => unknown;
/** Only what the manager has, and operations where it has operations. */
type StandIn<Manager> = {
  [Member in keyof Manager]?: Manager[Member] extends Operation ? Operation : unknown;
};
type StandIns = { [Name in ManagerName]?: StandIn<Managers[Name]> };

/** Puts managers in place for a test; all others are there too and do nothing. */
export function installManagers(managers: StandIns): void {
  const hub: Record<string, unknown> = { ...managers };
  gameGlobal.manager = new Proxy(hub, {
    get: (_, name: string) => (hub[name] ??= idleManager()),
  }) as unknown as ManagerHub;
}

/** Closed, without data, and deaf to calls: requests, named "req…", resolve with nothing. */
export function idleManager(): object {
  const members: Record<string | symbol, unknown> = { isOpen: false, isGetData: false };
  return new Proxy(members, {
    get(target, name) {
      if (typeof name === 'symbol' || name in target) return target[name];
      if (name === 'then') return undefined; // who awaits a manager must not hang
      return name.startsWith('req') ? async () => {} : () => {};
    },
  });
}
