import { item } from '../tables/itemIds';
import { topLevel } from '../tables/lookup';
import type { GameServer } from './gameServer';
import { growUp } from './growUp';
import { levelProp, type Player, portraitOf } from './player';

/** A new role, or one that has everything, so that every screen opens and is full. */
export type Preset = 'novice' | 'master';
export const presets: readonly Preset[] = ['novice', 'master'];

export interface RoleOptions {
  preset?: Preset;
  /** A new role that has played up to this level. */
  level?: number;
  /** The higher, the younger: 1 is months old, the last one opened today. */
  serverId?: number;
}

/** A role that need not be made on the screen. It bears the account's name. */
export function createRole(
  server: GameServer,
  openId: string,
  { preset = 'novice', level = 1, serverId = 1 }: RoleOptions = {},
): Player {
  const player = server.accounts.enter(openId, serverId);
  player.nickName ||= openId;
  player.avatar ||= portraitOf(player.sex);
  if (preset === 'master') makeMaster(player);
  if (player.level < level) {
    player.isNew = false;
    growUp(player, level);
  }
  return player;
}

export function makeMaster(player: Player): void {
  player.isNew = false;
  player.props.set(levelProp, topLevel);
  player.give(
    [item.gold, 50_000_000],
    [item.ingot, 200_000],
    [item.boundIngot, 100_000],
    [item.dragonCoin, 50_000],
  );
  for (const { master } of player.server.features) master?.(player);
}
