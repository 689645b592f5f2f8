import type { ModelKind } from '../modelTables';

/** Whose figure it is; the numbers of the battle's actor types. */
export const ViewType = {
  MONSTER: 0,
  ROLE: 3,
  HERO: 4,
  BOSS: 5,
  NPC: 7,
  PARTNER: 8,
  PET: 9,
} as const;

const kinds: Readonly<Record<number, ModelKind | undefined>> = {
  [ViewType.ROLE]: 'roleSp',
  [ViewType.HERO]: 'hero',
  [ViewType.NPC]: 'npc',
  [ViewType.PET]: 'pet',
};

/** Kind in the model tables, and folder of the bodies. */
export function modelKindOf(viewType: number): ModelKind {
  return kinds[viewType] ?? 'monster';
}
