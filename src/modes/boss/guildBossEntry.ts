/*
 * Builds the one-entry list that shows the guild's boss, joining counters from the guild manager
 * with rows of the data tables. Nothing is kept between calls, so a caller has to ask again to see
 * new counters.
 */
import { Data } from '#data';
import { FightType } from '../../battle/codes';
import { gameGlobal } from '../../shell/gameGlobal';

/** The guild's own boss, as lists of bosses show it. */
export interface GuildBossEntry {
  copyId: number;
  fightType: number;
  dataId: number;
  /**
   * Null when neither cost row exists; `award` is then empty.
   */
  data: Data.GuildBossCost | null;
  award: readonly Data.ItemInfo[];
  isOpen: boolean;
  remainTime: readonly number[];
  /** Entries that are left today. */
  dayTimes: number;
  time: readonly number[];
  /** Seconds until the boss comes back. */
  recoverTime: number;
  canGet: boolean;
}

const costId = 5;

export function getGuildBossData(): GuildBossEntry[] {
  const { guildBigBossLessTimes, guildBigBossCoolTime } = gameGlobal.manager.guild;
  // Row 5 is preferred, and row 4 stands in when it is missing.
  const data = Data.getGuildBossCost(costId) ?? Data.getGuildBossCost(costId - 1);
  return [
    {
      copyId: Data.getGuildBigBoss(1)?.copyId ?? 0,
      fightType: FightType.GUILD_BIG_BOSS,
      dataId: costId,
      data,
      award: data?.showAward ?? [],
      isOpen: true,
      remainTime: [],
      dayTimes: guildBigBossLessTimes,
      time: [],
      recoverTime: guildBigBossCoolTime || 0,
      canGet: false,
    },
  ];
}
