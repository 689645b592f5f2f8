import type { UIFacade } from '../base/UIFacade';

/** Opens, finds and closes every dialog. Set once at boot, before anything runs that uses it. */
export let ui: UIFacade;

export function installUi(facade: UIFacade): void {
  ui = facade;
  (globalThis as { ui?: UIFacade }).ui = facade;
}
