import { openTypeKey } from '#data';
import type { OpenTypeKey } from '../../data/settings';
import type { ManagerName, Managers } from '../../game/managers';
import { gameGlobal } from '../../shell/gameGlobal';

/** Whether the red point is on. It may ask the server; when that fails, the point stays as it is. */
export type BadgeCheck = (type: number) => unknown;
export type BadgeChecks = Readonly<Record<number, BadgeCheck>>;

export const never: BadgeCheck = () => false;

/** Off while the module is closed. */
export function whenOpen(module: OpenTypeKey, check: BadgeCheck): BadgeCheck {
  return (type) => gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey[module]) && check(type);
}

export function ask<Name extends ManagerName>(
  name: Name,
  question: (manager: Managers[Name], type: number) => unknown,
): BadgeCheck {
  return (type) => question(gameGlobal.manager[name], type);
}

/** The same for features whose manager knows whether they are open. */
export function askOpen<Name extends ManagerName>(
  name: Name,
  question: (manager: Managers[Name], type: number) => unknown,
): BadgeCheck {
  return ask(name, (manager, type) => (manager as { isOpen?: boolean }).isOpen && question(manager, type));
}
