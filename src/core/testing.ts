import type { ManagerHub } from '../game/ManagerHub';
import type { ManagerName, Managers } from '../game/managers';
import { gameGlobal } from '../shell/gameGlobal';
import { unbuiltManager } from './unbuiltManager';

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
    get: (_, name: string) => (hub[name] ??= new (unbuiltManager())()),
  }) as unknown as ManagerHub;
}
