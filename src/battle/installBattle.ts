/*
 * Fills the shared `battleClasses` with the battle clock, seven commands and the kinds of battle,
 * and sets the clock's driver. Both happen only when `installBattle` is called, not on import.
 */
import { battleClasses } from '../net/handlers/battleClasses';
import { BattleClock } from '../scene/BattleClock';
import { battleTicker } from './BattleTicker';
import { AddBuffCmd } from './commands/AddBuffCmd';
import { AttackCmd } from './commands/AttackCmd';
import { BuffHurtCmd } from './commands/BuffHurtCmd';
import { DelBuffCmd } from './commands/DelBuffCmd';
import { MoveOrStopCmd } from './commands/MoveOrStopCmd';
import { OnHitCmd } from './commands/OnHitCmd';
import { RemoveActorCmd } from './commands/RemoveActorCmd';
import { battleKinds } from './scenes/battleKinds';

/** Gives the network what its pushes make in a battle, and the battle clock its driver. */
export function installBattle(): void {
  // The shorthand makes each class name its key in `battleClasses`, so renaming a class here
  // changes the key too.
  const commands = {
    AddBuffCmd,
    AttackCmd,
    BuffHurtCmd,
    DelBuffCmd,
    MoveOrStopCmd,
    OnHitCmd,
    RemoveActorCmd,
  };
  BattleClock.driver = battleTicker;
  Object.assign(battleClasses, { BattleClock, ...commands, ...battleKinds });
}
