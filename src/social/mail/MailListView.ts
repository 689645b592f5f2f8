/*
 * Lists the mails that the manager holds and passes clicks on to it. It keeps no copy of its own:
 * requests change the manager's list, and the events named in `_modelEvents` lead to showing that
 * list again.
 */
import { reportError } from '#engine';
import type { pb } from '#pb';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { MailDetailDlg } from './MailDetailDlg';

export class MailListView extends View {
  override _modelEvents = [GameEvent.MAIL_CHANGED, GameEvent.MAIL_ADD];
  declare lstMail: List;

  protected override onCreate(): void {
    this.lstMail.enableElastic = true;
    // Shows what is already known, so that the list need not stay empty until the answer to the
    // request below.
    this.onMailChanged();
    gameGlobal.manager.mail.reqMailLoad().catch(reportError);
  }

  onMailChanged(): void {
    this.lstMail.data = gameGlobal.manager.mail.mailarr;
  }
  onMailAdd(): void {
    this.onMailChanged();
  }

  protected onLstMailCellClick(_event: unknown, index: number): void {
    // The index counts within the list's data, which is the manager's array in its order.
    const mail = this.lstMail.getItem(index) as pb.MailNtf;
    ui.popup(MailDetailDlg, { params: [mail], closeAllOther: true });
  }

  protected onBtnDelAllClick(): void {
    // Nothing is awaited, since the manager shows the messages and announces the change.
    void gameGlobal.manager.mail.reqMailDeleteAll();
  }
  protected onBtnGetAllClick(): void {
    void gameGlobal.manager.mail.reqMailRedeemAll();
  }
}
