/*
 * Lists the packs and starts their purchase. Opening the view and the purchase event both run
 * `showPacks`, which loads the bought counts before it hands the rows to the list, since the cells
 * read those counts. A click goes to the payment for packs with a `rechargeId`, and otherwise to a
 * request paid in ingots.
 */
import type { Data } from '#data';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { CurrencyId, checkItemEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import type { RechargeType } from '../../shop/pay/RechargeType';

const purchaseType: typeof RechargeType.ARTIFACT_HELP = 11;

/** Packs of draw items, for ingots or for money. */
export class ArtifactHelpBuyView extends View {
  override _modelEvents = [GameEvent.ARTIFACT_HELP_BUY_SUCC];

  declare lstHelp: List;

  awaken(): void {
    this.showPacks().catch(ui.reportFailure);
  }

  onArtifactHelpBuySucc(): void {
    if (this.visible) this.awaken();
  }

  protected async onLstHelpCellChildClick(_event: unknown, index: number): Promise<void> {
    const { id, cost, rechargeId } = this.lstHelp.getItem(index) as Data.ArtifactHelp;
    const { artifactSummon, recharge } = gameGlobal.manager;
    if (rechargeId) {
      void recharge.buyWithMoney(rechargeId, purchaseType, String(id));
      return;
    }
    if (!checkItemEnough(CurrencyId.INGOT, cost, { tip: true })) return;
    // The manager has already raised the bought count by now, so drawing the cells again is enough
    // and no new load is needed.
    if ((await artifactSummon.reqHelpBuy(id)) && !this.destroyed) this.lstHelp.refresh();
  }

  private async showPacks(): Promise<void> {
    const { artifactSummon, recharge } = gameGlobal.manager;
    await artifactSummon.reqHelpLoad();
    if (this.destroyed) return;
    const packs = artifactSummon.getHelpsList();
    // Packs for money are left out where payment is not enabled; those for ingots stay.
    this.lstHelp.data = packs.filter(({ rechargeId }) => !rechargeId || recharge.payEnabled);
  }
}
