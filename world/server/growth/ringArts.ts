import { ringKind, rings } from '../../tables/content/growth/rings';
import type { Player } from '../player';

export const ringsOf = () => ({
  levels: {} as Record<number, number>,
  stages: {} as Record<number, number>,
});

/** How much the ring's art does at its stage; 0 while the ring sleeps. */
export function ringArt(player: Player, type: number): number {
  const stage = player.part(ringsOf).stages[type];
  return stage ? rings[type - 1]!.amountAt(stage) : 0;
}

const restsOf = (): Record<number, number> => ({});
const rebirthRestMs = 60_000;

/** For arts that rest between two helps. */
export function wakeRing(player: Player, type: number, nowMs: number): boolean {
  const readyAtMs = player.part(restsOf);
  const amount = ringArt(player, type);
  if (!amount || nowMs < (readyAtMs[type] ?? 0)) return false;
  readyAtMs[type] = nowMs + (type === ringKind.guard ? amount * 1000 : rebirthRestMs);
  return true;
}
