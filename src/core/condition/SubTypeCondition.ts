import type { pb } from '#pb';
import { ConditionValue, type SubConditions } from './ConditionValue';

/** Sub-key that names the wanted sub-type. */
const wantedKey = 1;

/** The server counts it by sub-types. */
export class SubTypeCondition extends ConditionValue {
  private values: ReadonlyMap<number, number> | null = null;

  constructor(idx: number, record?: pb.ConditionSub) {
    super(idx);
    if (record) this.updateConditionSub(record);
  }

  updateConditionSub({ values }: pb.ConditionSub): void {
    this.values = values;
  }

  /** Of the wanted sub-type, or of all together. */
  override getValue(subs: SubConditions = {}): number {
    if (!this.values) return 0;
    if (Object.keys(subs).length) return this.values.get(subs[wantedKey] ?? 0) ?? 0;
    return [...this.values.values()].reduce((sum, value) => sum + value, 0);
  }
}
