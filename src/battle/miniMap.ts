import { gameGlobal } from '../shell/gameGlobal';
import type { Actor } from './types';

/** The battle view keeps a dot for every actor. */
export interface MiniMap {
  onAddActor(actor: Actor): void;
  onRemoveActor(id: number): void;
  onMainActorJump(actor: Actor, x: number, y: number): void;
  /** Cell, and how long the step takes. */
  onActorMove(actor: Actor, x: number, y: number, durationMs: number): void;
}

export const miniMap = (): Partial<MiniMap> | null => gameGlobal.fightViewShared;
