import { type Box, NodeEvent, type UIComponent } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { SpineView } from '../../base/component/SpineView';
import { openScreen } from '../../core/link/openScreen';
import { gameGlobal } from '../../shell/gameGlobal';

const [arrival, rest] = ['jiangluo', 'xunhuan'] as const;
const once = 1;
const endless = 0;
/** The player gets his screen back by then, whatever has become of the figure. */
const limitMs = 5000;

/** The god of wealth comes down, and waits for a tap. */
export class GodGiftAniDlg extends BaseDialog {
  override autoHideBackground = false;
  declare boxAni: Box;
  declare imgClick: UIComponent;
  private readonly figure = new SpineView();
  private isWaiting = false;

  protected override onCreate(): void {
    const { figure } = this;
    this.on(NodeEvent.CLICK, this, this.onTap);
    this.timerOnce(limitMs, () => this.invite());
    figure.autoPlay = false;
    figure.on(SpineView.LOADED, this, this.arrive);
    figure.on(NodeEvent.ERROR, this, this.invite);
    this.boxAni.addChild(figure);
    figure.source = 'spine.d/godGift/caishenhl.sk';
  }

  private arrive(): void {
    this.figure.armature?.showSkinByName('default');
    this.play(arrival, () => this.play(rest, () => this.invite()));
  }

  private play(animation: string, end: () => void): void {
    this.figure.play(animation, once, true, 0, 0, end);
  }

  private invite(): void {
    if (this.isWaiting) return;
    this.isWaiting = true;
    this.imgClick.visible = true;
    this.figure.play(rest, endless);
  }

  private onTap(): void {
    if (!this.isWaiting) return;
    this.figure.destroy();
    if (!gameGlobal.manager.godGift.isTimeLimit()) void openScreen('GodGiftDlg', 'popup');
    this.close();
  }
}
