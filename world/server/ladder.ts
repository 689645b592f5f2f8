import type { pb } from '#pb';
import { powerChanged } from './core/hero';
import { Refusal } from './handlers';
import type { Player, Trade } from './player';

/** What a step up takes. Rows of tables have it in columns of different names. */
export interface Rung extends Pick<Trade, 'costs' | 'usedUp'> {
  /** Level that the role needs. */
  roleLevel?: number;
}

/**
 * Raises one number of a feature by one: a level, a star, a rank. All or nothing; `rungTo` has nothing above
 * the top. The role's new power is told before the answer, as screens read it then.
 */
export function climb<Key extends PropertyKey>(
  player: Player,
  levels: { [K in NoInfer<Key>]?: number },
  key: Key,
  rungTo: (level: number) => Rung | undefined,
): { level: number; goods: pb.Goods } {
  const level = (levels[key] ?? 0) + 1;
  const rung = rungTo(level);
  if (!rung) throw new Refusal(1, '已达最高等级');
  const { roleLevel = 0, ...price } = rung;
  if (player.level < roleLevel) throw new Refusal(1, `需要达到${roleLevel}级`);
  const goods = player.trade(price);
  levels[key] = level;
  powerChanged(player);
  return { level, goods };
}
