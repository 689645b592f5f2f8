import { stage } from '#engine';
import { type PropChange, PropChangeTipItem } from '../../base/tips/PropChangeTipItem';
import { ObjectPool } from '../../shell/ObjectPool';
import { type TipMotion, type TipPlace, TipStack } from './TipStack';

/** Of a line with two changes. */
const width = 440;

const motion: TipMotion = {
  x: () => stage.width / 2,
  left: () => (stage.width - width) / 2,
  width,
  bottom: 550,
  step: 32,
  alpha: 0.5,
  appearMs: 80,
  rise: 70,
  riseMs: 100,
  holdMs: 1700,
};

/** Says for a moment how the player's properties have changed. */
export class PropTipManager {
  private readonly stack = new TipStack();

  /** One line, which has room for two changes. */
  showPropTips(changes: readonly PropChange[], place: TipPlace = {}): void {
    const line = ObjectPool.get(PropChangeTipItem);
    line.setText(changes);
    this.stack.show(line, place, motion);
  }
}
