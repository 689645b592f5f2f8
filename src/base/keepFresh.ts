import { eventBus, GameEvent } from '../shell/eventBus';
import { ui } from '../shell/ui';
import { View } from './View';

/**
 * After these anything on a screen may be different: answers and pushes went with a connection, the counts of a day
 * begin anew, a new level allows what was closed.
 */
export const turningPoints: readonly string[] = [
  GameEvent.NET_RECONNECTED,
  GameEvent.ZERO_TIME_REFRESH,
  GameEvent.FIVE_TIME_REFRESH,
  GameEvent.USER_LEVEL_UP,
  GameEvent.USER_VIP_LEVEL_UP,
];

/**
 * Loads and shows what a view is about: now, after every turning point, and after `events` by which it changes
 * besides. Managers answer `prepareData` with new data by then.
 */
export function keepFresh(view: View, show: () => unknown, ...events: readonly string[]): void {
  const run = async (): Promise<void> => {
    try {
      await show();
    } catch (error) {
      ui.reportFailure(error);
    }
  };
  // Every manager has to know first that its data are old, also one that has started after the view. And in a fight
  // goods come several times a second: one drawing a frame is enough.
  const runSoon = (): void => view.callLater(run);
  const reasons = [...turningPoints, ...events];
  for (const event of reasons) eventBus.on(event, view, runSoon);
  view.once(View.DESTROYED, view, () => {
    for (const event of reasons) eventBus.off(event, view, runSoon);
  });
  void run();
}
