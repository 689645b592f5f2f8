import { NodeEvent } from '#engine';
import { ClipPlayer } from '../../base/animation/ClipPlayer';
import { ActorView } from './ActorView';

/** A figure outside of battles: it stands on its own position and moves while it is on display. */
export abstract class SelfMovingView extends ActorView {
  constructor(type: number, ...parts: number[]) {
    super(type);
    this.footX = this.footY = 0;
    this.addParts(...parts);
    this.hook(NodeEvent.DISPLAY, this, this.wake);
    this.hook(NodeEvent.UNDISPLAY, this, this.sleep);
  }

  private wake(): void {
    this.isShowActorParts(true);
    this.timerLoop(1000 / ClipPlayer.SCENE_FRAME, this.update);
  }

  /** Out of sight it holds no pictures. */
  private sleep(): void {
    this.clearTimer(this.update);
    this.isShowActorParts(false);
  }
}
