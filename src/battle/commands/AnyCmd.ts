import type { AddActorCmd } from './AddActorCmd';
import type { AddBuffCmd } from './AddBuffCmd';
import type { AttackCmd } from './AttackCmd';
import type { BuffHurtCmd } from './BuffHurtCmd';
import type { DelBuffCmd } from './DelBuffCmd';
import type { JumpCmd } from './JumpCmd';
import type { MoveOrStopCmd } from './MoveOrStopCmd';
import type { OnHitCmd } from './OnHitCmd';
import type { RemoveActorCmd } from './RemoveActorCmd';

/** Its `type` tells the compiler which one it is. */
export type AnyCmd =
  | AddActorCmd
  | AddBuffCmd
  | AttackCmd
  | BuffHurtCmd
  | DelBuffCmd
  | JumpCmd
  | MoveOrStopCmd
  | OnHitCmd
  | RemoveActorCmd;
