/*
 * Picks the class that runs a buff of a given type, so that `BuffList` can treat all alike through
 * the methods of `ActiveBuff`.
 */
import type { BattleActor } from '../BattleActor';
import { ActiveBuff } from './ActiveBuff';
import { BuffType } from './BuffType';
import { CompelBuff } from './CompelBuff';
import { DotBuff } from './DotBuff';
import { InstantDamageBuff } from './InstantDamageBuff';
import { RepelBuff } from './RepelBuff';
import { StaticBuff } from './StaticBuff';
import { TauntBuff } from './TauntBuff';

/** Buffs that act on their own. */
const kinds: Readonly<Record<number, typeof ActiveBuff | undefined>> = {
  [BuffType.BURN]: DotBuff,
  [BuffType.POISON]: DotBuff,
  [BuffType.TAUNT]: TauntBuff,
  [BuffType.COMPEL]: CompelBuff,
  [BuffType.HIT]: InstantDamageBuff,
  [BuffType.REPEL]: RepelBuff,
  [BuffType.PERMANENT]: StaticBuff,
};

export function createBuff(type: number, holder: BattleActor): ActiveBuff {
  // Types without an entry, such as STUN, need no class of their own: `BuffList` reads their type
  // and `ActiveBuff` ends them in time.
  return new (kinds[type] ?? ActiveBuff)(holder);
}
