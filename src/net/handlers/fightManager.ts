import type { pb } from '#pb';
import type { FightManager } from '../../battle/FightManager';
import { gameGlobal } from '../../shell/gameGlobal';

/** What pushes tell the fight manager. */
interface PushedState {
  corvaskGuildId: number;
  corvaskChairmanId: number;
  multiStartData: pb.MultiplayerCopyStartTimeNtf;
  meMultiStartData: pb.MultiplayerCopyStartTimeNtf;
  meMultiStartEndTime: number;
  meMultiCopyDayTimes: number;
  onEquipChange(): void;
  onFightTimeout(): void;
  setCorvaskGainDragonCoin(added: number, todayTotal: number): void;
}

export const fightManager = (): FightManager & Partial<PushedState> => gameGlobal.manager.fight;
