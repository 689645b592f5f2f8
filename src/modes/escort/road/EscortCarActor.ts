import { Box } from '#engine';
import { ClipPlayer } from '../../../base/animation/ClipPlayer';
import type { EscortCarInfo } from '../EscortCarInfo';
import { guardClip } from '../guardClip';

/** One cart on the road; its origin is the ground below its middle. */
export class EscortCarActor extends Box {
  private static OBJ_ID = 0;

  readonly objId = ++EscortCarActor.OBJ_ID;
  /** It has come to the end of the road. */
  isFinish = false;

  private readonly sprite = new ClipPlayer();

  constructor(
    public car: EscortCarInfo,
    readonly line: number,
  ) {
    super();
    this.mouseEnabled = false;
    this.addChild(this.sprite);
    void this.showGuard();
  }

  private async showGuard(): Promise<void> {
    const clip = await guardClip(this.car.curEscortId);
    if (!clip || this.destroyed) return;
    this.sprite.clipSource = clip;
    this.sprite.play();
  }
}
