import type { ModelKind } from '../modelTables';

/** Who an actor is, on the map as in a battle. */
export const ActorType = {
  MONSTER: 0,
  MAIN_ROLE: 1,
  /** Another player's role, or a robot. */
  ROLE: 3,
  /** A role in the form of a hero. */
  TRANSFORMED: 4,
  BOSS: 5,
  NPC: 7,
  PARTNER: 8,
  COLLECT_PET: 9,
  DIVIDED: 10,
} as const;

const kinds: Readonly<Record<number, ModelKind | undefined>> = {
  [ActorType.ROLE]: 'roleSp',
  [ActorType.TRANSFORMED]: 'hero',
  [ActorType.NPC]: 'npc',
  [ActorType.COLLECT_PET]: 'pet',
};

/** Kind in the model tables, and folder of the bodies. */
export function modelKindOf(viewType: number): ModelKind {
  return kinds[viewType] ?? 'monster';
}
