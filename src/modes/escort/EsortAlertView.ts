import { NoticeView } from '../../base/alerts/NoticeView';
import { openScreen } from '../../core/link/openScreen';

/** Says that the player's cart has arrived. There is one at a time. */
export class EsortAlertView extends NoticeView {
  static show(): EsortAlertView {
    const alert = EsortAlertView.getInstance();
    if (!alert.parent)
      alert.show({ title: '押 镖', text: '已完成', face: 'escort/img_shentoutouxiang.d.png' });
    return alert;
  }

  protected override onCreate(): void {
    this.chkPop.visible = false;
  }

  protected act(): void {
    void openScreen('EscortDlg', 'showPop');
  }
}
