import type { Data as DataNamespace, Row } from './Data';

/** What rows answer beyond their columns. */
export interface DerivedMembers {
  Scene: {
    /** Ids of the NPCs that stand in the scene; missing where there are none. */
    npcs?: number[];
    /** Bit n - 1 is set when function n is switched off. */
    readonly offFunction: number;
    hasOffFunction(functionNumber: number): boolean;
  };
  Skill: {
    /** Bit n is set for target type n; 0 means every type. */
    readonly skillTargetType: number;
    hasSkillTargetType(targetType: number): boolean;
  };
}

type Members<Name extends 'Item' | 'Scene' | 'Skill'> = PropertyDescriptorMap & ThisType<Row<Name>>;

const bitSets = new WeakMap<object, number>();

export function derivedMembers(
  data: typeof DataNamespace,
): Record<string, PropertyDescriptorMap | undefined> {
  const item: Members<'Item'> = {
    /** Equipment has the colour of its grade. */
    color: {
      get() {
        const equipment = Number(this.type) === 1 ? data.getEquipment(this.idx) : null;
        return equipment?.grade ?? this.obj?.[5];
      },
    },
    /** The column holds the text itself or the id of one. */
    note: {
      get() {
        const note = this.obj?.[2] as string;
        return data.getGameText(note)?.note ?? note;
      },
    },
  };
  const scene: Members<'Scene'> = {
    offFunction: {
      get() {
        const known = bitSets.get(this);
        if (known !== undefined) return known;
        const set = bitSet(this.offFunctions, 1);
        bitSets.set(this, set);
        if (this.obj) this.obj[11] = null;
        return set;
      },
    },
    hasOffFunction: {
      value(functionNumber: number) {
        return (this.offFunction & (1 << (functionNumber - 1))) !== 0;
      },
    },
  };
  const skill: Members<'Skill'> = {
    skillTargetType: {
      get() {
        let set = bitSets.get(this);
        if (set === undefined) bitSets.set(this, (set = bitSet(this.skillTargetTypes, 0)));
        return set;
      },
    },
    hasSkillTargetType: {
      value(targetType: number) {
        return this.skillTargetType === 0 || (this.skillTargetType & (1 << targetType)) !== 0;
      },
    },
  };
  return { Item: item, Scene: scene, Skill: skill };
}

/** Numbers count from `first`. */
function bitSet(numbers: number[] | null | undefined, first: number): number {
  return Array.isArray(numbers) ? numbers.reduce((set, each) => set | (1 << (each - first)), 0) : 0;
}
