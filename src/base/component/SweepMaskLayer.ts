import type { DisplayNode } from '#engine';
import { SweepMask } from './SweepMask';

/** Lies over its target in the mask colour instead of cutting it: the cool-down of a skill. */
export class SweepMaskLayer extends SweepMask {
  set maskvisible(value: boolean) {
    this.mask.visible = value;
  }

  protected override attach(target: DisplayNode): void {
    target.addChild(this.mask);
  }
  protected override detach(): void {
    this.mask.removeSelf();
  }
}
