/*
 * Shows one mail with its text and goods, and lets the player redeem or delete it. The fixed parts
 * are filled once on creation; what depends on redeeming is filled then too, and again when the
 * mails change. Requests go to the mail manager, which alters the mail and announces it, so the
 * button turns from redeeming to deleting without being set by the click itself.
 */
import { type Box, type ButtonBase, formatText, type HtmlText, type Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import type { ItemIconView } from '../../items/icons/ItemIconView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { escapeBareSigns } from '../../shell/text/html';
import { formatDate } from '../../shell/time/formatDate';
import { MS_PER_SECOND } from '../../shell/time/units';

/**
 * Result with which the dialog closes after a deletion.
 */
const deleted = 2;
const bodyStyle = { color: '#bda57b', fontSize: 26, lineHeight: 32, width: 519 };

export class MailDetailDlg extends BaseDialog {
  override _modelEvents = [GameEvent.MAIL_CHANGED];
  declare lblDate: Label;
  declare lblPoster: Label;
  declare lblTitle: Label;
  declare hlblMail: HtmlText;
  declare imgItems: Box;
  declare lstItems: List;
  declare btnFunc: ButtonBase;
  declare btnSure: ButtonBase;

  constructor(private mail: pb.MailNtf) {
    super();
  }

  protected override onCreate(): void {
    const { id, createdAt, sender, title, Content, args, items } = this.mail;
    this.lblDate.text = formatDate(createdAt * MS_PER_SECOND, 'yyyy-mm-dd HH:MM');
    this.lblPoster.text = sender;
    this.lblTitle.text = title;
    Object.assign(this.hlblMail.style, bodyStyle);
    // Only the arguments pass through `escapeBareSigns`, before they are put in, so the markup of
    // `Content` itself is left as it is.
    this.hlblMail.innerHTML = formatText(Content, args.map(escapeBareSigns));
    // Exactly one of the two buttons shows: with 2 items it is `btnFunc`, with none `btnSure`,
    // which deletes at once.
    this.imgItems.visible = this.btnFunc.visible = items.length > 0;
    this.btnSure.visible = items.length === 0;
    this.onMailChanged();
    gameGlobal.manager.mail.mailRead(id);
  }

  /**
   * Keeps the mail at hand if the manager no longer has its id, so the fields can still be filled.
   */
  onMailChanged(): void {
    // The list may have been loaded anew.
    this.mail = gameGlobal.manager.mail.find(this.mail.id) ?? this.mail;
    this.btnFunc.label = this.isRedeemed ? '删除' : '领取';
    // Each entry carries the flag along, since an item does not know whether its mail has been
    // redeemed.
    this.lstItems.data = this.mail.items.map((item) => ({ item, isTaken: this.isRedeemed }));
  }

  private get isRedeemed(): boolean {
    // 0 stands for not yet redeemed; otherwise it is a time in seconds.
    return this.mail.redeemedAt > 0;
  }

  protected async onBtnFuncClick(): Promise<void> {
    if (this.isRedeemed) await this.delete();
    else await gameGlobal.manager.mail.reqMailRedeem(this.mail.id);
  }
  protected onBtnSureClick(): Promise<void> {
    return this.delete();
  }

  private async delete(): Promise<void> {
    // A refused deletion leaves the dialog open and says nothing here.
    if (!(await gameGlobal.manager.mail.reqMailDelete(this.mail.id))) return;
    queueMessage('删除成功');
    // The dialog may have been closed while the answer was on its way.
    if (!this.destroyed) this.close(deleted);
  }
}

export class MailItemCellView extends CellView {
  declare viewIcon: ItemIconView;
  declare imgGet: Box;

  override updateData({ item, isTaken }: { item: pb.Item; isTaken: boolean }): void {
    this.setData(item, isTaken);
  }

  setData({ index, count }: pb.Item, received: boolean): void {
    this.viewIcon.setData(index, Number(count));
    this.imgGet.visible = received;
  }
}
