/*
 * Plays an entrance animation and then leads on a tap to GodGiftDlg. The constructor starts
 * loading the figure and holds the dialog back until it has loaded, failed or taken five seconds.
 * onCreate then plays the arrival, or goes straight to the waiting state if there is no figure
 * yet. Taps count only from invite on, which the end of the animation or a timer brings about.
 */
import { type Box, NodeEvent, timers, type UIComponent } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { SpineView } from '../../base/component/SpineView';
import { openScreen } from '../../core/link/openScreen';
import { gameGlobal } from '../../shell/gameGlobal';

const [arrival, rest] = ['jiangluo', 'xunhuan'] as const;
const once = 1;
const endless = 0;
/** So long the screen waits for the figure, and then the player for his screen, whatever has become of it. */
const limitMs = 5000;

/** The god of wealth comes down, and waits for a tap. */
export class GodGiftAniDlg extends BaseDialog {
  override autoHideBackground = false;
  override isShowLoading = false; // it comes by itself
  declare boxAni: Box;
  declare imgClick: UIComponent;
  private readonly figure = new SpineView();
  private isWaiting = false;

  constructor() {
    super();
    const { figure } = this;
    figure.autoPlay = false;
    // Whichever comes first resolves it; later calls of resolve do nothing. A failure resolves it
    // too, so a missing figure can't keep the dialog from opening.
    const figureOrPatience = new Promise<void>((resolve) => {
      for (const event of [SpineView.LOADED, NodeEvent.ERROR]) figure.once(event, this, resolve);
      timers.once(limitMs, {}, resolve);
    });
    this.addPreLoad(figureOrPatience);
    // Set last, when the listeners are in place, so that no event of the load is missed.
    figure.source = 'spine.d/godGift/caishenhl.sk';
  }

  protected override onCreate(): void {
    const { figure } = this;
    this.on(NodeEvent.CLICK, this, this.onTap);
    this.timerOnce(limitMs, () => this.invite());
    this.boxAni.addChild(figure);
    if (figure.isLoaded) this.arrive();
    else {
      this.invite();
      figure.on(SpineView.LOADED, this, this.showAtRest);
    }
  }

  override destroy(destroyChildren?: boolean): void {
    this.figure.destroy(); // it may have no place yet
    super.destroy(destroyChildren);
  }

  private arrive(): void {
    this.figure.armature?.showSkinByName('default');
    this.play(arrival, () => this.play(rest, () => this.invite()));
  }

  private play(animation: string, end: () => void): void {
    this.figure.play(animation, once, true, 0, 0, end);
  }

  /**
   * Takes effect once, as the timer of onCreate and the end of the animation may both call it.
   */
  private invite(): void {
    if (this.isWaiting) return;
    this.isWaiting = true;
    this.imgClick.visible = true;
    this.showAtRest();
  }

  private showAtRest(): void {
    this.figure.armature?.showSkinByName('default');
    this.figure.play(rest, endless);
  }

  private onTap(): void {
    if (!this.isWaiting) return;
    this.figure.destroy();
    // The gift may have run out during the animation; then the dialog just closes.
    if (!gameGlobal.manager.godGift.isTimeLimit()) void openScreen('GodGiftDlg', 'popup');
    this.close();
  }
}
