/** What an NPC has for the player. */
export const NpcMarkState = { NONE: 0, ACCEPT: 1, FINISH: 2, LOCK: 3 } as const;

export const NpcFunctionType = {
  ESCORT: 1,
  REINCARNATION: 2,
  ARENA: 3,
  ANCIENTTACTICS: 4,
  MEDAL: 5,
  TASKHUNT: 6,
  LADDER: 7,
  NPCSTORE: 8,
} as const;

interface NpcFunction {
  npcId: number;
  func: (() => number) | null;
}

/** Through this features tell whether an NPC has something for the player, without knowing the NPC. */
export class NpcFunctionRegistry {
  /** By function type. */
  static readonly checkMap = new Map<number, NpcFunction>();

  static registCheckFunc(type: number, func: () => number): void {
    NpcFunctionRegistry.entry(type).func = func;
  }

  static registNpcId(type: number, npcId: number): void {
    NpcFunctionRegistry.entry(type).npcId = npcId;
  }

  /** One of `NpcMarkState`. */
  static checkState(type: number): number {
    return NpcFunctionRegistry.checkMap.get(type)?.func?.() ?? NpcMarkState.NONE;
  }

  /** 0: nobody offers it. */
  static getNpcIdByType(type: number): number {
    return NpcFunctionRegistry.checkMap.get(type)?.npcId ?? 0;
  }

  private static entry(type: number): NpcFunction {
    let entry = NpcFunctionRegistry.checkMap.get(type);
    if (!entry) NpcFunctionRegistry.checkMap.set(type, (entry = { npcId: 0, func: null }));
    return entry;
  }
}
