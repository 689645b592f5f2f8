import { netService } from '../net/netService';
import { eventBus, GameEvent } from '../shell/eventBus';
import { ui } from '../shell/ui';

/** Enters and leaves battles, and stops them while the connection is lost. */
export class FightManager {
  constructor() {
    eventBus.on(GameEvent.NET_DISCONNECTED, this, this.onNetDisconnected);
    eventBus.on(GameEvent.NET_RESTARTGAME, this, this.onNetRestartGame);
  }

  init(): void {}

  startBattle(_lastSceneCopy: unknown): void {}

  tryEnterWildCrowdsBattle(_sceneId: number): void {}
  tryEnterGuildBigBossBattle(): void {}
  tryEnterMultiBossBattle(_sceneId: number, _copyId: number): void {}

  /** Back to the open world, where `entered` runs. */
  exitCurrentBattle(entered?: () => void): void {
    entered?.();
  }

  /** The reconnection takes the loading mark away. */
  onNetDisconnected(): void {
    ui.showLoading('reconnect');
  }

  onNetRestartGame(): void {
    netService.ws.disconnect(false);
    eventBus.event(GameEvent.START_RECONNECT);
  }
}
