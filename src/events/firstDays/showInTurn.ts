import { type Opener, openScreen } from '../../core/link/openScreen';
import { isInCopy } from '../../core/show/isInCopy';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import type { ViewName } from '../../shell/ViewName';

const unlockOrder = 9;

/** Modules that open together show their screens one after another. */
export const showInTurn = (name: ViewName, opener: Opener = 'popup'): void =>
  openInTurn(() => openScreen(name, opener));

/** The same for screens that are reached another way. */
export function openInTurn(open: () => Promise<unknown>): void {
  if (isInCopy()) {
    battleEvents.once(BattleEvent.BATTLE_BEGIN, {}, () => openInTurn(open));
    return;
  }
  void gameGlobal.manager.popQueueTips.addItem({
    order: unlockOrder,
    async open() {
      const dialog = (await open()) as { wait?(): Promise<unknown> } | null | undefined;
      await dialog?.wait?.();
    },
  });
}
