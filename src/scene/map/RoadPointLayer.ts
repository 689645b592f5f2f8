import { DisplayNode } from '#engine';
import { ClipPlayer } from '../../base/animation/ClipPlayer';

const stepLength = 30;
/** From a figure's position, in pixels. */
const footOffset = 25;

/** The glow that walking figures of the own side leave on the ground; one trail serves them all. */
export class RoadPointLayer extends DisplayNode {
  /** Keeps the frames loaded for all that follow. */
  private readonly pattern = new ClipPlayer();
  private readonly resting: ClipPlayer[] = [];
  private lastX = 0;
  private lastY = 0;

  constructor(private readonly clipPath: string) {
    super();
    this.mouseEnabled = false;
    this.pattern.clipSource = clipPath;
  }

  setRoadPoint(x: number, y: number): void {
    if (Math.hypot(x - this.lastX, y - this.lastY) <= stepLength) return;
    this.lastX = x;
    this.lastY = y;
    if (this.pattern.totalFrames === 0) return;
    const clip = this.resting.pop() ?? this.createClip();
    clip.clipSource = this.clipPath;
    clip.loopCount = 1;
    clip.x = x + footOffset;
    clip.y = y + footOffset;
    this.addChild(clip);
    clip.play();
  }

  clear(): void {
    this.destroy();
  }

  override destroy(destroyChildren = true): void {
    this.pattern.destroy();
    for (const clip of this.resting) clip.destroy();
    super.destroy(destroyChildren);
  }

  private createClip(): ClipPlayer {
    const clip = new ClipPlayer();
    clip.blendMode = 'lighter';
    clip.autoRemove = true;
    clip.pivotX = clip.pivotY = 0.5;
    clip.on(ClipPlayer.END, this, () => this.resting.push(clip));
    return clip;
  }
}
