import { type Opener, openScreen } from '../../core/link/openScreen';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import type { ViewName } from '../../shell/ViewName';

const unlockOrder = 9;

/** Fights with a scene of their own must not be covered. */
function isInCopy(): boolean {
  const { curBattle, exceptscene } = gameGlobal.manager.fight;
  const type = curBattle?.sceneCfg?.type;
  return type !== undefined && !exceptscene.includes(type);
}

/** Modules that open together show their screens one after another. */
export function showInTurn(name: ViewName, opener: Opener = 'popup'): void {
  if (isInCopy()) {
    battleEvents.once(BattleEvent.BATTLE_BEGIN, {}, () => showInTurn(name, opener));
    return;
  }
  void gameGlobal.manager.popQueueTips.addItem({
    order: unlockOrder,
    async open() {
      const dialog = await openScreen(name, opener, { closeOnClick: true });
      await dialog?.wait();
    },
  });
}
