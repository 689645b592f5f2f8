/*
 * Shows the wallet's balance, spending allowance and total cost, and leads on to the places that
 * change them. One method fills all three labels, so they come from the same state of the wallet.
 * It is handed to keepFresh together with the event for changed player properties.
 */
import { openTypeKey } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { keepFresh } from '../../base/keepFresh';
import { openScreen } from '../../core/link/openScreen';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { toYuan } from '../pay/toYuan';

/** The player's cash, and how much of it may still be spent. */
export class WalletDlg extends BaseDialog {
  declare lblBalance: Label;
  declare lblLimit: Label;
  declare lblCost: Label;

  protected override onCreate(): void {
    keepFresh(this, () => this.showMoney(), GameEvent.USER_PROP_CHANGED);
  }

  private showMoney(): void {
    const { totalBalance, allowance, totalCost } = gameGlobal.manager.wallet;
    this.lblBalance.text = toYuan(totalBalance);
    this.lblLimit.text = `可用额度：${toYuan(allowance)}元`;
    this.lblCost.text = `您已白嫖：${toYuan(totalCost)}元`;
  }

  /** Member levels raise it. */
  protected onBtnLimitClick(): void {
    // Opens the member dialog only if the check of its module passes.
    if (gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.vip, true)) void openScreen('VipDlg');
  }

  protected onBtnFreeClick(): void {
    gameGlobal.manager.link.goToRecharge();
  }

  protected override onBtnHelpClick(): void {
    BaseDialog.showHelp(openTypeKey.qianbao, true);
  }
}
