import type { AddBuffCmd } from '../../battle/commands/AddBuffCmd';
import type { AttackCmd } from '../../battle/commands/AttackCmd';
import type { BuffHurtCmd } from '../../battle/commands/BuffHurtCmd';
import type { DelBuffCmd } from '../../battle/commands/DelBuffCmd';
import type { MoveOrStopCmd } from '../../battle/commands/MoveOrStopCmd';
import type { OnHitCmd } from '../../battle/commands/OnHitCmd';
import type { RemoveActorCmd } from '../../battle/commands/RemoveActorCmd';
import type { BattleKinds } from '../../battle/scenes/battleKinds';
import type { BattleClock } from '../../scene/BattleClock';

/** What pushes make in a battle. None of it is reported back to the server. */
export interface BattleClasses {
  BattleClock: typeof BattleClock;
  MoveOrStopCmd: typeof MoveOrStopCmd;
  AttackCmd: typeof AttackCmd;
  OnHitCmd: typeof OnHitCmd;
  RemoveActorCmd: typeof RemoveActorCmd;
  AddBuffCmd: typeof AddBuffCmd;
  BuffHurtCmd: typeof BuffHurtCmd;
  DelBuffCmd: typeof DelBuffCmd;
}

/** Scenes that show their own results; a derived kind is also of the kind it derives from. */
export type BattleKind = keyof BattleKinds;

/**
 * The battle stands above the network and puts its classes here when the game starts, under the names by
 * which pushes ask for them.
 */
export const battleClasses = {} as BattleClasses & { [Kind in BattleKind]?: BattleKinds[Kind] };
