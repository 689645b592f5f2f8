export interface AmountRange {
  /** 1 unless told otherwise. */
  min?: number;
  /** What the player can have at most; with 0 there is nothing to choose. */
  max?: number;
  /** Way of `more` and `less`. */
  step?: number;
}

/** An amount that the player sets with buttons or types: always a whole number in its range. */
export class AmountPicker {
  private range!: Required<AmountRange>;
  private amount = 0;

  constructor(range: AmountRange) {
    this.reset(range);
  }

  /** Begins at the minimum of another range, for example of what a purchase has left. */
  reset(range: AmountRange): void {
    this.limit(range);
    this.value = this.min;
  }

  /** Another range leaves what the player has chosen as it is where it can. */
  limit({ min = 1, max = Number.MAX_SAFE_INTEGER, step = 1 }: AmountRange): void {
    // What is left may be less than the least that is usually taken.
    this.range = { min: Math.max(0, Math.min(min, max)), max: Math.max(0, max), step };
    this.value = this.amount;
  }

  get min(): number {
    return this.range.min;
  }
  get max(): number {
    return this.range.max;
  }

  get value(): number {
    return this.amount;
  }
  /** Takes what was typed, too; what is no number counts as the minimum. */
  set value(wanted: number | string) {
    const amount = Math.floor(Number(wanted)) || 0;
    this.amount = Math.max(this.min, Math.min(amount, this.max));
  }

  more(): void {
    this.value = this.amount + this.range.step;
  }
  less(): void {
    this.value = this.amount - this.range.step;
  }
}
