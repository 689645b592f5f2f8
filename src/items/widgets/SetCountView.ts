/*
 * Lets a count be typed, stepped, run up by holding a button, or set to a bound at once. These
 * ways meet in settle, which keeps the count in range, writes it into the field, updates the flags
 * for the bounds and raises the change. Typing is the exception when it empties the field:
 * settling then waits for more input or for the field to lose focus.
 */
import { NodeEvent, type TextInput } from '#engine';
import type { Button } from '../../base/component/Button';
import { View } from '../../base/View';
import { range } from '../../shell/range';

type Direction = 1 | -1;

/** A button held down steps on by itself, further each time. */
const firstExtra = 10;
const extraGrowth = 5;

/** How many: typed, stepped one by one, faster while a button is held, or all at once. Raises "change". */
export class SetCountView extends View {
  declare iptCount: TextInput;
  declare btnUp: Button;
  declare btnDown: Button;
  declare btnSubCount: Button;
  declare btnAddCount: Button;

  /** Until a held button begins to step on. */
  waitTime = 200;
  interval = 200;
  isMin = false;
  isMax = false;
  min = 0;
  max = 999;

  private _step = 1;
  private _value = 0;
  private readonly extras = { 1: firstExtra, '-1': firstExtra };
  /** The press has stepped already, so its end is no click. */
  private hasHeld = false;

  get step(): number {
    return this._step;
  }
  /**
   * A step below 1 becomes 1, so a button can neither stand still nor count the wrong way.
   */
  set step(step: number) {
    this._step = Math.max(1, step);
  }

  get value(): number {
    return this._value;
  }
  /**
   * Setting the value it already has raises no change.
   */
  set value(value: number) {
    if (value === this._value) return;
    this._value = value;
    this.settle();
  }

  /**
   * Writes the field behind value, since the setter would skip an unchanged value and leave the
   * new bounds without effect.
   */
  setMaxMin(value: number, min: number, max: number): void {
    Object.assign(this, { min, max, _value: value });
    this.settle();
  }

  protected override onCreate(): void {
    this.iptCount.restrict = '0-9';
    this.iptCount.on(NodeEvent.BLUR, this, this.settle);
    this.watchHold(this.btnUp, 1);
    this.watchHold(this.btnDown, -1);
  }

  /** A field that has been emptied waits for what comes next. */
  protected onIptCountChange(): void {
    const { text } = this.iptCount;
    // Emptied, the field counts as 1 until it is settled.
    this._value = text ? Number(text) : 1;
    if (text) this.settle();
  }

  protected onBtnUpClick(): void {
    if (!this.hasHeld && !this.isMax) this.value += this.step;
  }
  protected onBtnDownClick(): void {
    if (!this.hasHeld && !this.isMin) this.value -= this.step;
  }
  protected onBtnAddCountClick(): void {
    if (!this.isMax) this.value = this.max;
  }
  protected onBtnSubCountClick(): void {
    if (!this.isMin) this.value = this.min;
  }

  /**
   * Raises the change even if the count stayed the same. With a maximum of 999, a typed 1500
   * becomes 999 in the field too.
   */
  private settle(): void {
    this._value = range(this._value, this.min, this.max);
    const text = String(this._value);
    if (this.iptCount.text !== text) this.iptCount.text = text;
    this.isMin = this._value <= Math.min(this.min, this.max);
    this.isMax = this._value >= Math.max(this.min, this.max);
    // At a bound a held button has nowhere to go, so its timers end without waiting for the
    // release.
    if (this.isMin || this.isMax) this.stopStepping();
    this.event(NodeEvent.CHANGE);
  }

  private watchHold(button: Button, direction: Direction): void {
    // A release within waitTime clears the pending start and leaves hasHeld false, so the press
    // remains a plain click.
    button.on(NodeEvent.DOWN, this, () => {
      this.hasHeld = false;
      this.timerOnce(this.waitTime, this.startStepping, [direction]);
    });
    const release = (): void => {
      this.stopStepping();
      this.extras[direction] = 0;
    };
    button.on(NodeEvent.UP, this, release).on(NodeEvent.OUT, this, release);
  }

  private startStepping(direction: Direction): void {
    this.timerLoop(this.interval, this.stepOn, [direction]);
  }

  /**
   * Clears both timers, as the release may come before the loop has begun or after.
   */
  private stopStepping(): void {
    this.clearTimer(this.startStepping);
    this.clearTimer(this.stepOn);
  }

  /**
   * The distance grows with each step: with a step of 1 and an extra of 10 it is 11, then 16, then
   * 21. Overshooting is cut back by settle.
   */
  private stepOn(direction: Direction): void {
    this.hasHeld = true;
    const distance = this.step + this.extras[direction];
    this.extras[direction] += extraGrowth;
    this.value += distance * direction;
  }
}
