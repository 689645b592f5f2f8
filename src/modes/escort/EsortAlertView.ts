import { NoticeView } from '../../base/alerts/NoticeView';
import { openScreen } from '../../core/link/openScreen';

/** Says that the player's cart has arrived. There is one at a time. */
export class EsortAlertView extends NoticeView {
  private static current: EsortAlertView | null = null;

  static show(): EsortAlertView {
    const alert = (EsortAlertView.current ??= new EsortAlertView());
    if (!alert.parent)
      alert.show({ title: '押 镖', text: '已完成', face: 'escort/img_shentoutouxiang.d.png' });
    return alert;
  }

  /** The reward has been claimed meanwhile. */
  static dismiss(): void {
    EsortAlertView.current?.close();
  }

  protected override onCreate(): void {
    this.chkPop.visible = false;
  }

  protected act(): void {
    void openScreen('EscortDlg', 'showPop');
  }

  /** Also when the layer below it is cleared. */
  override destroy(destroyChildren?: boolean): void {
    if (EsortAlertView.current === this) EsortAlertView.current = null;
    super.destroy(destroyChildren);
  }
}
