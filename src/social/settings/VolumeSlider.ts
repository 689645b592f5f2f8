/*
 * Turns a press and the drag after it into a whole number. The press puts the move and release
 * listeners on the stage, so the drag goes on when the finger leaves the bar. The setter clamps,
 * rounds and places the knob silently; only moveKnob sends CHANGE, and only when the rounded
 * number differs.
 */
import { type Box, NodeEvent, type PointerInput, type ProgressBar, stage } from '#engine';
import { View } from '../../base/View';

/** A bar whose knob follows the finger. `value` is 0 to 100; "change" tells of what the player does. */
export class VolumeSlider extends View {
  declare barValue: ProgressBar;
  declare boxKnob: Box;
  private current = 0;

  protected override onCreate(): void {
    this.on(NodeEvent.DOWN, this, this.onPress);
  }

  get value(): number {
    return this.current;
  }
  set value(value: number) {
    this.current = Math.round(Math.max(0, Math.min(100, value)));
    this.barValue.value = this.current / 100;
    // Centers the knob on the end of the filled part. With the layout's numbers, 50 gives 24 + 172
    // - 24 = 172.
    this.boxKnob.x = this.barValue.x + (this.barValue.width * this.current) / 100 - this.boxKnob.width / 2;
  }

  private onPress(input: PointerInput): void {
    stage.on(NodeEvent.MOVE, this, this.moveKnob);
    stage.on(NodeEvent.UP, this, this.release);
    this.moveKnob(input);
  }

  private moveKnob({ stageX, stageY }: PointerInput): void {
    const { x } = this.barValue.globalToLocal({ x: stageX, y: stageY });
    const before = this.current;
    this.value = (100 * x) / this.barValue.width;
    if (this.current !== before) this.event(NodeEvent.CHANGE, [this.current]);
  }

  private release(): void {
    stage.off(NodeEvent.MOVE, this, this.moveKnob);
    stage.off(NodeEvent.UP, this, this.release);
  }

  override destroy(destroyChildren?: boolean): void {
    // Destroyed in mid-drag, the slider would otherwise leave its listeners on the stage.
    this.release();
    super.destroy(destroyChildren);
  }
}
