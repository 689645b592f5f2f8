/*
 * Gives the mail dialog one main tab with one tab below it. The outer entry has the picture, the
 * inner one the label, the title and the view class to show.
 */
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { MailTab } from '../../shell/constants/dialogTabs';
import { MailListView } from './MailListView';

export class MailDlg extends CommonDoubleTabDlg {
  protected override getTabData(): TabItem[] {
    const title = 'common.d/title/img_youjian.png';
    return [
      {
        type: MailTab.MAIL,
        image: 'tabbar.d/btn_youjian.png',
        data: [{ type: MailTab.MAILLIST, label: '邮件', title, data: MailListView }],
      },
    ];
  }
}
