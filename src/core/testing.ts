import type { ManagerHub } from '../game/ManagerHub';
import { gameGlobal } from '../shell/gameGlobal';
import { unbuiltManager } from './unbuiltManager';

/** Puts managers in place for a test; all others are there too and do nothing. */
export function installManagers(managers: Record<string, object>): void {
  const hub = { ...managers };
  gameGlobal.manager = new Proxy(hub, {
    get: (_, name: string) => (hub[name] ??= new (unbuiltManager())()),
  }) as unknown as ManagerHub;
}
