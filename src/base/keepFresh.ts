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
  // Every manager has to know first that its data are old, also one that has started after the view.
  const runSoon = (): void => view.callLater(run);
  eventBus.on(GameEvent.NET_RECONNECTED, view, runSoon);
  view.once(View.DESTROYED, view, () => eventBus.off(GameEvent.NET_RECONNECTED, view, runSoon));
  void run();
}
