import { ConditionValue } from './ConditionValue';

export type ValueSource = () => number | boolean;

/** The client works it out itself, anew when it is asked after its inputs have changed. */
export class LazyCondition extends ConditionValue {
  invalided = true;

  constructor(
    idx: number,
    private readonly source: ValueSource,
  ) {
    super(idx);
  }

  override getValue(): number {
    if (this.invalided) {
      this.setValue(this.source());
      this.invalided = false;
    }
    return this.value;
  }
}
