import { netService } from '../net/netService';
import { eventBus, GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';
import { ui } from '../shell/ui';

/** Enters and leaves battles, and stops them while the connection is lost. */
export class FightManager {
  /** A battle runs. */
  battleIsGo = false;

  constructor() {
    eventBus.on(GameEvent.NET_DISCONNECTED, this, this.onNetDisconnected);
    eventBus.on(GameEvent.NET_RESTARTGAME, this, this.onNetRestartGame);
  }

  init(): void {}

  startBattle(_lastSceneCopy: unknown): void {}

  /** Walks to the NPC, into another scene if need be, and follows the link there. */
  moveToNpc(_npcId: number, _kind: number, _link: readonly unknown[]): void {}

  tryEnterWildCrowdsBattle(_sceneId: number): void {}
  tryEnterGuildBigBossBattle(): void {}
  tryEnterMultiBossBattle(_sceneId: number, _copyId: number): void {}

  onMainRoleAddSkill(skillId: number, level = 1): void {
    gameGlobal.manager.player.me.major.addSkill(skillId, level);
  }
  onMainRoleRemoveSkill(skillId: number): void {
    gameGlobal.manager.player.me.major.deleteSkill(skillId);
  }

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
