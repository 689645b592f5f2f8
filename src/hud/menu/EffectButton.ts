/*
 * Lays a centred animation over a button and decides when it plays. The menu's switch, the
 * caller's wish and the button's own visibility meet in updateAnimation, and the clip runs only
 * while all three hold. A scale that a caller sets is remembered, since it has to be applied again
 * whenever a clip has loaded.
 */
import { NodeEvent } from '#engine';
import { AniView } from '../../base/component/AniView';
import { Button } from '../../base/component/Button';

const usualEffect = 'ani.d/home/tongyong.json';

/** A button with an animation that goes round it. */
export class EffectButton extends Button {
  readonly aniView = new AniView();
  private enabled = true;
  private wanted = true;
  private scales: readonly [number, number] | null = null;

  constructor(effectPath = usualEffect) {
    super();
    const { aniView } = this;
    aniView.floating = true;
    aniView.mouseEnabled = false;
    aniView.anchorX = aniView.anchorY = 0.5;
    aniView.centerX = aniView.centerY = 0;
    // Listens before the skin is set below, so that the first load is not missed.
    aniView.on(NodeEvent.LOADED, this, this.scaleAnimation);
    this.addChild(aniView);
    aniView.skin = effectPath;
  }

  /** False while the menu around it is folded. */
  get aniEnable(): boolean {
    return this.enabled;
  }
  set aniEnable(value: boolean) {
    this.enabled = value;
    this.updateAnimation();
  }
  get aniVisible(): boolean {
    return this.wanted;
  }
  set aniVisible(value: boolean) {
    this.wanted = value;
    this.updateAnimation();
  }

  changeAniRes(path: string): AniView {
    this.aniView.skin = path;
    return this.aniView;
  }

  /** Moves the animation from where it stands. */
  setAniPosOffset(x: number, y: number): void {
    const { aniView } = this;
    // Offsets add up: two calls with x = 5 move the animation by 10.
    aniView.centerX = (aniView.centerX ?? 0) + x;
    aniView.centerY = (aniView.centerY ?? 0) + y;
  }

  setAniScale(scaleX: number, scaleY: number): void {
    this.scales = [scaleX, scaleY];
    this.scaleAnimation();
  }

  /** Each clip brings a scale of its own. */
  private scaleAnimation(): void {
    if (!this.scales) return;
    [this.aniView.scaleX, this.aniView.scaleY] = this.scales;
    this.aniView.resetLayout();
  }

  protected override visibleChanged(): void {
    super.visibleChanged();
    this.updateAnimation();
  }

  protected override _sizeChanged(): void {
    super._sizeChanged();
    // The base constructor may set a size before this class's fields exist.
    this.aniView?.resetLayout();
  }

  private updateAnimation(): void {
    const { aniView } = this;
    if (!aniView) return; // the base shows itself first
    const plays = this.enabled && this.wanted && this.visible;
    // The clip's visibility doubles as the last state, so a change that alters nothing does not
    // call play or stop again.
    if (aniView.visible === plays) return;
    aniView.visible = plays;
    if (plays) aniView.play();
    else aniView.stop();
  }
}
