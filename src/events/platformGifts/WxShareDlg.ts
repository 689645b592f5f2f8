import { CommonTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { WxInviteView } from './WxInviteView';
import { WxShareView } from './WxShareView';

const look = { skin: 'wgt/btn_yeqian.png', title: 'wxshare/img_share.png' };

/** What chat platforms reward: a share a day, and friends who come. */
export class WxShareDlg extends CommonTabbarDlg {
  protected override getTabData(): TabItem[] {
    return [
      { ...look, type: 1, image: 'wxshare/img_fxyx.png', view: WxShareView },
      { ...look, type: 2, image: 'wxshare/img_yqhy.png', view: WxInviteView },
    ];
  }
}
