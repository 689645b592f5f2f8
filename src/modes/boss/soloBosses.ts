import type { Data } from '#data';
import type { pb } from '#pb';
import { conditionKind } from '../../shell/constants/conditionKind';
import { PersonalBossState } from './bossCodes';

export type SoloBossRow = Data.PersonalBoss | Data.GuildPersonalBoss;

/** What a row of bosses is made of, and what may be asked of the manager behind it. */
export interface SoloBosses {
  /** `PersonalBossKind` of the fight. */
  readonly kind: number;
  /** Number under which the guide finds the boss at an index. */
  readonly listGuide: number;
  /** The first fight with a boss costs no chance, so it needs none either. */
  readonly isFirstFree: boolean;
  readonly records: readonly pb.PersonalBossInfo[];
  readonly chances: number;
  readonly chancesOfDay: { most: number; isRaised: boolean };
  load(): Promise<unknown>;
  rowOf(bossId: number): SoloBossRow | null;
  /** Takes the reward of the first kill. False when it was refused. */
  takeFirstKill(bossId: number): Promise<boolean>;
}

/** The boss that is next, and the one with which the strip should begin so that it is seen. */
export function chooseBoss(statuses: readonly number[]): { selected: number; first: number } {
  const next = statuses.findIndex((status) => status !== PersonalBossState.HAS_KILLED);
  const isLocked = statuses[next] === PersonalBossState.LOCKING;
  const selected = Math.max(0, isLocked ? next - 1 : next);
  return { selected, first: Math.max(0, selected - 1) };
}

/** Whether something waits with a boss on the left of the chosen one, and on the right: the strip shows only a few. */
export function newsBeside(news: readonly boolean[], chosen: number): { left: boolean; right: boolean } {
  return { left: news.slice(0, Math.max(0, chosen)).includes(true), right: news.includes(true, chosen + 1) };
}

/** The player's level that the boss asks for, if it does. */
export const levelOf = ({ condition }: SoloBossRow): number | undefined =>
  condition.find(({ key }) => key === conditionKind.level)?.value;
