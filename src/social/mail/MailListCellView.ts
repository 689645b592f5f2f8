/*
 * Fills one row of the mail list: title, days left, envelope and the mark for goods still to be
 * taken. All of it is set on each update, so nothing remains from the mail shown before.
 */
import type { ImageBase, Label } from '#engine';
import type { pb } from '#pb';
import { CellView } from '../../base/component/CellView';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_DAY, MS_PER_SECOND } from '../../shell/time/units';
import { waitsForRedeeming } from './MailManager';
import { MailStatus } from './MailStatus';

const colors = { new: { date: '#d0cac7', title: '#ffc74f' }, old: { date: '#80807f', title: '#80807f' } };

export class MailListCellView extends CellView {
  declare lblDate: Label;
  declare lblTitle: Label;
  declare imgMail: ImageBase;
  declare imgOpen: ImageBase;

  override updateData(mail: pb.MailNtf): void {
    const isUnread = mail.status === MailStatus.unread;
    // Bright needs both: a mail that is unread but already redeemed is grey, with the envelope
    // still closed.
    const { date, title } = isUnread && mail.redeemedAt === 0 ? colors.new : colors.old;
    // `expireAt` is in seconds, `serverTime()` in milliseconds.
    this.lblDate.text = expiryText(mail.expireAt * MS_PER_SECOND - serverTime());
    this.lblDate.color = date;
    this.lblTitle.text = mail.title;
    this.lblTitle.color = title;
    this.imgMail.skin = isUnread ? 'mail/img_xinjian.png' : 'mail/img_xinjiankaifeng.png';
    this.imgOpen.visible = waitsForRedeeming(mail);
  }
}

/**
 * Only full days count: 2.9 days left give 2, while 23 hours give 0 and so the text for today, as
 * does a time already past.
 */
function expiryText(leftMs: number): string {
  const days = Math.floor(leftMs / MS_PER_DAY);
  return days > 0 ? `${days}天后过期` : '今天后过期';
}
