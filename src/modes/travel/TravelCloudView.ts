/*
 * Animates a cloud with two endless timelines, one moving it sideways and fading it, the other
 * moving it up and down. startAnimation takes the current position as home, so the cloud must be
 * placed before the call. doLeave ends both loops, sends the cloud off and destroys it.
 */
import { NodeEvent, Timeline, Tween } from '#engine';
import { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';

const leaveMs = 1000;
const leaveWay = 200;

/** Drifts over a sight, away and back. */
export class TravelCloudView extends ImageView {
  static readonly REFRESH_CLOUD_ALPHA = 1;
  static readonly START_CLOUD_ALPHA = 0.6;
  static readonly END_CLOUD_ALPHA = 0;

  private readonly drift = new Timeline();
  private readonly bob = new Timeline();

  constructor() {
    super(SkinPath.getTravelClound());
    this.anchorX = this.anchorY = 0.5;
    this.mouseEnabled = false;
    // Six sizes in steps of a tenth: the random part is 0 to 5, which gives a scale of 0.5 to 1.
    this.scaleX = this.scaleY = (5 + Math.floor(Math.random() * 6)) / 10;
    for (const timeline of [this.drift, this.bob])
      timeline.on(NodeEvent.COMPLETE, timeline, () => timeline.play());
  }

  startAnimation(): void {
    const { x, y } = this;
    const { START_CLOUD_ALPHA, END_CLOUD_ALPHA } = TravelCloudView;
    // Drawn once per start, so a cloud keeps to its side through all rounds.
    const side = Math.random() < 0.5 ? -1 : 1;
    const at = (distance: number): number => x + side * distance;
    this.drift.reset();
    // A round covers 100 pixels in 6 seconds on average, 400 out and 400 back, 48 seconds in all.
    // The random offset before the return leg, under 6 seconds, keeps clouds from moving in step.
    // The cloud is invisible at the far end, and comes home with alpha 0.6 whatever it began with.
    this.drift
      .to<TravelCloudView>(this, { x: at(100) }, 6000)
      .to<TravelCloudView>(this, { x: at(300) }, 12_000)
      .to<TravelCloudView>(this, { x: at(400), alpha: END_CLOUD_ALPHA }, 6000)
      .to<TravelCloudView>(
        this,
        { x: at(300), alpha: START_CLOUD_ALPHA },
        6000,
        undefined,
        6000 * Math.random(),
      )
      .to<TravelCloudView>(this, { x: at(100) }, 12_000)
      .to<TravelCloudView>(this, { x }, 6000)
      .play();
    this.bob.reset();
    this.bob
      .to<TravelCloudView>(this, { y: y - 10 }, 4000, undefined, 2000 * Math.random())
      .to<TravelCloudView>(this, { y: y + 10 }, 8000)
      .to<TravelCloudView>(this, { y }, 4000)
      .play();
  }

  /** Straight away from a point; one that lies right on it rises. */
  doLeave(fromX: number, fromY: number): void {
    // Both timelines write the position too and would fight the tween below.
    this.stopAnimation();
    const wayX = this.x - fromX;
    const wayY = this.y - fromY;
    const distance = Math.hypot(wayX, wayY);
    // Scales the way from the point to 200 pixels. From (0, 0), a cloud at (30, 40) is 50 away and
    // moves by (120, 160) to (150, 200). The zero check avoids a division by zero.
    const x = this.x + (distance ? (wayX / distance) * leaveWay : 0);
    const y = this.y + (distance ? (wayY / distance) * leaveWay : -leaveWay);
    Tween.to(this as TravelCloudView, { x, y, alpha: 0 }, leaveMs, { complete: () => this.destroy() });
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.stopAnimation();
    super.destroy(destroyChildren);
  }

  private stopAnimation(): void {
    this.drift.reset();
    this.bob.reset();
    // Drops a leaving tween as well, so it can't go on moving a destroyed cloud.
    Tween.clearAll(this);
  }
}
