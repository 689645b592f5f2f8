import type { BaseDialog } from '../base/BaseDialog';
import type { SoundPlayer } from '../base/sound/SoundPlayer';
import type { SoundShield } from '../base/sound/SoundShield';
import type { DebugConsole } from '../game/DebugConsole';
import type { ManagerHub } from '../game/ManagerHub';

/** The long-lived singletons. Each owner sets its own slot; everybody else reads it at call time. */
export class GameGlobal {
  manager!: ManagerHub;
  sound: SoundPlayer | null = null;
  soundShield: SoundShield | null = null;
  me: object | null = null;
  curBattle: object | null = null;
  fightViewShared: BaseDialog | null = null;
  homeInstance: BaseDialog | null = null;
  debug: DebugConsole | null = null;

  /** The review server shows a reduced game. */
  get isSubmitVersion(): boolean {
    return this.manager?.player?.serverId === 9999;
  }
}

export const gameGlobal = new GameGlobal();
