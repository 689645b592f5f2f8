import type { BaseDialog } from '../base/BaseDialog';
import type { DebugConsole } from '../core/DebugConsole';
import type { ManagerHub } from '../core/ManagerHub';

/** What others ask of the sound player. */
export interface SoundPlayer {
  /** Takes the id of a common sound, not its key; answers the sound that was drawn for it. */
  playCommonSound(commonId: number): number;
  stopSound(soundId: number): void;
  /** The player has changed a volume in the settings. */
  updateSystemMusicVolumeChange(): void;
  updateSystemSoundVolumeChange(): void;
}

/** Turns the game's sounds down while full-screen dialogs are open. */
export interface SoundShield {
  setUiShield(on: boolean): void;
  filterUiShield(on: boolean): void;
  playButtonSound(key?: string): void;
}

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
