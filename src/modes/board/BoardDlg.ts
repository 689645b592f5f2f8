import { callLater } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { type DialogClass, UILayerManager } from '../../base/UILayerManager';
import { netService } from '../../net/netService';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { LayerId } from '../../shell/UILayer';
import { ui } from '../../shell/ui';

/**
 * A screen in place of the world: the battle is left when it opens, and none runs under it. Whatever closes it
 * without a way into another battle leads back into the world. Open it with `openBoard`.
 */
export class BoardDlg extends BaseDialog {
  private static standing: BoardDlg | null = null;

  protected override onCreate(): void {
    const before = BoardDlg.standing;
    BoardDlg.standing = this;
    before?.close();
    battleEvents.on(BattleEvent.BATTLE_BEGIN, this, this.yieldToBattle);
    eventBus.on(GameEvent.NET_DISCONNECTED, this, () => this.close());
    const { fight } = gameGlobal.manager;
    // A battle that is just coming takes the board's place as soon as it begins.
    if (!fight.isBattleSwitching) fight.exitBattle().catch(() => {});
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    battleEvents.offOwner(this);
    eventBus.offOwner(this);
    super.destroy(destroyChildren);
    if (BoardDlg.standing !== this) return;
    BoardDlg.standing = null;
    // Who closes it for a battle enters that one in the same frame.
    callLater(BoardDlg, returnToWorld);
  }

  /** With the screens that it was opened from: the start of a battle closes only what lies over a board. */
  private yieldToBattle(): void {
    this.close();
    const { manager } = ui;
    manager.removeAll(manager.getLayer(LayerId.main), { until: UILayerManager.until });
  }
}

const coming = new Map<unknown, Promise<BoardDlg>>();

/** What lies below stays open. A second call while the board loads gets the same one. */
export function openBoard<T extends BoardDlg>(type: DialogClass<T>, params: readonly unknown[]): Promise<T> {
  const underWay = coming.get(type) as Promise<T> | undefined;
  if (underWay) return underWay;
  const opening = ui.show(type, { params, popIndex: 0 });
  coming.set(type, opening);
  const settle = (): boolean => coming.delete(type);
  opening.then(settle, settle);
  return opening;
}

/** A lost connection brings the player into a scene by itself when it is back. */
function returnToWorld(): void {
  const { fight } = gameGlobal.manager;
  if (!fight.curBattle && !fight.isBattleSwitching && netService.ws.isConnected) fight.exitCurrentBattle();
}
