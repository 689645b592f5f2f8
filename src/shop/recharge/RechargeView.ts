/*
 * Lists the amounts of ingots on sale and starts the payment for the one whose button is clicked.
 * The configuration names the rows and their order, and the price table supplies them. Each cell
 * works out its bonus from the player's record of past purchases, so the list is redrawn after a
 * successful purchase.
 */
import { Data, gameConf } from '#data';
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { RechargeType } from '../pay/RechargeType';

/** The shelf where money turns into ingots. */
export class RechargeView extends View {
  override _modelEvents = [GameEvent.ON_RECHARGE_SUCCESS];
  declare lstRecharge: List;

  protected override onCreate(): void {
    keepFresh(this, () => this.showShelf());
  }

  protected onLstRechargeCellChildClick(_event: unknown, index: number): void {
    const { money, id } = this.lstRecharge.getItem(index) as Data.RechargeCz;
    void gameGlobal.manager.recharge.pay(money, id, RechargeType.INGOTS);
  }

  onRechargeSuccess(type: number): void {
    // The rows stay the same, but a cell reads normalRecharge again when drawn and so loses its
    // first-purchase bonus.
    if (type === RechargeType.INGOTS) this.lstRecharge.refresh();
  }

  private async showShelf(): Promise<void> {
    // A text such as "1,2,3" becomes [1, 2, 3]. String also copes with a lone id that is stored as
    // a number.
    const ids = String(gameConf.normalRechargeIds).split(',').map(Number);
    const rows = await Data.getRechargeCzAsync(ids);
    // Ids without a row are dropped, so cells can rely on having one.
    if (!this.destroyed) this.lstRecharge.data = rows.filter((row) => row !== null);
  }
}

export class RechargeCellView extends CellView {
  declare imgIcon: ImageView;
  declare imgBonus: ImageView;
  declare lblAmount: Label;
  declare lblBonus: Label;
  declare btnCharge: Button;

  override updateData({ id, money, award, firstAwards, giftAwards }: Data.RechargeCz): void {
    const isFirst = !gameGlobal.manager.player.me.normalRecharge[id];
    // With 100 as the gift and 600 for the first purchase, the cell promises 700 at first and 100
    // from then on. At 0 the line and its background are hidden.
    const bonus = amountOf(giftAwards) + (isFirst ? amountOf(firstAwards) : 0);
    this.imgIcon.skin = `store/img_yuanbao${id}.png`;
    this.lblAmount.text = `${formatBigNumber(amountOf(award))}元宝`;
    this.lblBonus.text = `${isFirst ? '首购双倍 ' : ''}加赠${formatBigNumber(bonus)}`;
    this.lblBonus.visible = this.imgBonus.visible = bonus > 0;
    this.btnCharge.label = `${money}  元`;
  }
}

/**
 * Counts just the first entry and takes an empty list as 0. It may stand below the classes because
 * it is called only when a cell is drawn, after the module has run.
 */
const amountOf = (awards: readonly Data.ItemInfo[]): number => awards[0]?.value ?? 0;
