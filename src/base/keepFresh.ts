import { eventBus, GameEvent } from '../shell/eventBus';
import { ui } from '../shell/ui';
import { View } from './View';

/**
 * Loads and shows what a view is about: now, and again whenever a lost connection has come back. Managers answer
 * `prepareData` with new data by then.
 */
export function keepFresh(view: View, show: () => unknown): void {
  const run = async (): Promise<void> => {
    try {
      await show();
    } catch (error) {
      ui.reportFailure(error);
    }
  };
  eventBus.on(GameEvent.NET_RECONNECTED, view, run);
  view.once(View.DESTROYED, view, () => eventBus.off(GameEvent.NET_RECONNECTED, view, run));
  void run();
}
