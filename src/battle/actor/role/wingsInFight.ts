import { config } from '#app';
import { FightType } from '../../codes';

const { CELLAR_COPY, ARENA, PERSONAL_BOSS, MULTI_BOSS, GUILD_FIGHT, GUILD_BIG_BOSS } = FightType;
/** Few fight here, so that everybody may show his wings. */
const smallFights: readonly number[] = [CELLAR_COPY, ARENA, PERSONAL_BOSS];
const crowdedFights: readonly number[] = [MULTI_BOSS, GUILD_FIGHT, GUILD_BIG_BOSS];
/** The setting for crowded fights. */
const Wings = { COMMON: 2, NONE: 3, ALL: 4 } as const;
const commonWings = 1000;

/** Whether a role shows its wings in a fight, and which it has then. */
export function wingsInFight(
  wingId: number,
  isMain: boolean,
  fightType: number | undefined,
): { isShown: boolean; wingId: number } {
  const type = fightType ?? -1;
  if (isMain || smallFights.includes(type)) return { isShown: true, wingId };
  if (!crowdedFights.includes(type)) return { isShown: false, wingId };
  const { wingUseTypeInBattle: setting } = config;
  if (setting === Wings.ALL) return { isShown: true, wingId };
  if (setting === Wings.COMMON && wingId) return { isShown: false, wingId: commonWings };
  return { isShown: false, wingId: setting === Wings.NONE ? 0 : wingId };
}
