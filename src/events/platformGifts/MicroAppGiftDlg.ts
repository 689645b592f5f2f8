/*
 * Shows the gift for the publisher's client, with one button that either starts the download or
 * claims the gift. Which of the two applies is asked of the platform each time, for the look of
 * the button as well as for the click.
 */
import { gameConf } from '#data';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import type { SpineView } from '../../base/component/SpineView';
import { gameGlobal } from '../../shell/gameGlobal';
import { showInMiddle } from '../../shell/listLayout';
import { queueMessage } from '../../shell/messages';
import { DotKey, dotKey, reportDot, reportMicroAppClick } from '../../shell/platform/dotReporter';
import { platformSdk } from '../../shell/platform/platformSdk';
import { parseItemInfos } from '../../shell/text/parseItemInfos';

const opened = 1;

/** A gift for those who play in the publisher's own client. */
export class MicroAppGiftDlg extends BaseDialog {
  declare aniPocket: SpineView;
  declare lstReward: List;
  declare btnDownload: Button;

  /**
   * True outside the client, provided the platform offers one; otherwise the button claims.
   */
  private get offersDownload(): boolean {
    return !platformSdk.getIsClient() && platformSdk.getClientIsOpen();
  }

  protected override onCreate(): void {
    reportDot(dotKey(DotKey.MICRO_APP, opened), `打开微端界面，time:${new Date().toLocaleString()}`);
    showInMiddle(this.lstReward, parseItemInfos(String(gameConf.microAppGift)));
    this.showButton();
  }

  /**
   * The skin for the download gets an empty label, while the other one needs a caption.
   */
  private showButton(): void {
    const { btnDownload, offersDownload } = this;
    const caption = gameGlobal.manager.platformGift.isGetGift_microApp ? '已领取' : '立即领取';
    btnDownload.skin = offersDownload ? 'microAppGift/anniu_hongbao_s.png' : 'common/btn_chongzhiann.png';
    btnDownload.label = offersDownload ? '' : caption;
  }

  protected async onBtnDownloadClick(): Promise<void> {
    // Ends here without a claim: the gift is requested by a click where no download is offered.
    if (this.offersDownload) {
      void platformSdk.getApp();
      reportMicroAppClick();
      gameGlobal.manager.player.reportClickMicro('2', 'downLoadBtn');
      queueMessage('开始下载');
      return;
    }
    await gameGlobal.manager.platformGift.reqGetGift_MicroAPP();
    // The dialog may have been closed during the request; if not, the caption has to follow the
    // new state.
    if (!this.destroyed) this.showButton();
  }
}
