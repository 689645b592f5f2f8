import type { SoundPlayer } from '../base/sound/SoundPlayer';
import type { SoundShield } from '../base/sound/SoundShield';
import type { BattleScene } from '../battle/scene/BattleScene';
import type { MyPlayer } from '../core/player/MyPlayer';
import type { DebugConsole } from '../game/DebugConsole';
import type { ManagerHub } from '../game/ManagerHub';
import type { FightView } from '../hud/battle/FightView';
import type { HomeDlg } from '../hud/HomeDlg';

/** The long-lived singletons. Each owner sets its own slot; everybody else reads it at call time. */
export class GameGlobal {
  manager!: ManagerHub;
  sound: SoundPlayer | null = null;
  soundShield: SoundShield | null = null;
  me: MyPlayer | null = null;
  curBattle: BattleScene | null = null;
  fightViewShared: FightView | null = null;
  homeInstance: HomeDlg | null = null;
  debug: DebugConsole | null = null;

  /** The review server shows a reduced game. */
  get isSubmitVersion(): boolean {
    return this.manager?.player?.serverId === 9999;
  }
}

export const gameGlobal = new GameGlobal();
