/*
 * Shows the steps of one kind of fund, sells the fund and claims single steps. The manager holds
 * what is bought and claimed; its events lead back to `showSteps`, which sets the buttons and
 * refills the list, and each cell then works out its own state from the manager. The price loads
 * separately, and the buy button stays hidden by `showSteps` until it is there.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { RechargeType } from '../pay/RechargeType';

/** The steps of one fund. */
export class FundView extends View {
  override _modelEvents = [GameEvent.FUND_CHANGE, GameEvent.FUND_NTF, GameEvent.FUND_LOADED];
  declare btnBuy: Button;
  declare lblBought: Label;
  declare lstFund: List;
  protected readonly type: number = 0;
  private price: Data.RechargeCz | null = null;

  protected override onCreate(): void {
    // Opening the page clears the news mark of this kind.
    gameGlobal.manager.fund.onOpenUI(this.type);
    keepFresh(this, () => this.showSteps(), GameEvent.CONDITION_CHANGED);
    void this.loadPrice();
  }

  onFundChange(type: number): void {
    // The event names the kind that changed, so pages of other funds skip the redraw.
    if (type === this.type) this.showSteps();
  }

  onFundNtf(): void {
    this.showSteps();
  }

  onFundLoaded(): void {
    this.showSteps();
  }

  protected onBtnBuyClick(): void {
    const { price } = this;
    if (price) void gameGlobal.manager.recharge.pay(price.money, price.id, RechargeType.FUND);
  }

  protected onLstFundCellChildClick(_event: unknown, index: number): void {
    const { id, condition } = this.lstFund.getItem(index) as Data.Fund;
    const { fund, condition: conditions } = gameGlobal.manager;
    // The order decides the message: a missing purchase is reported before an unmet condition.
    if (!fund.getIsRecharge(this.type)) queueErrorMessage('没有购买基金');
    else if (!conditions.checkIsEnough([condition!])) queueErrorMessage('条件不足');
    else void fund.reqFundAwards(this.type, id);
  }

  /** What has been claimed sinks to the end, in its order. */
  private showSteps(): void {
    const { fund } = gameGlobal.manager;
    const claimed = fund.getHaveFundDataByType(this.type);
    const isBought = fund.getIsRecharge(this.type);
    this.lblBought.visible = isBought;
    this.btnBuy.visible = !isBought && this.price !== null;
    // Unclaimed rows have index -1 and come first, in table order because the sort is stable. With
    // 3 and then 1 claimed, rows 1, 2, 3, 4 become 2, 4, 3, 1.
    this.lstFund.data = fund
      .getRows(this.type)
      .sort((one, other) => claimed.indexOf(one.id) - claimed.indexOf(other.id));
  }

  /** Nothing is sold before its price is known. */
  private async loadPrice(): Promise<void> {
    const row = await Data.getRechargeCzAsync(Data.getBuyFundAward(this.type)?.rechargeId ?? 0);
    // The page may have been closed during the load.
    if (!row || this.destroyed) return;
    this.price = row;
    this.btnBuy.label = `￥${row.money}`;
    // Needed to bring up the buy button, which depends on `price`.
    this.showSteps();
  }
}

export class LevelFundCellView extends CellView {
  declare lblCondition: Label;
  declare lstAward: List;
  declare btnGet: Button;
  declare imgTaken: ImageView;
  private shownId = 0;

  override updateData({ id, type, condition, awards }: Data.Fund): void {
    const { fund, condition: conditions } = gameGlobal.manager;
    const isBought = fund.getIsRecharge(type);
    const isClaimed = fund.getHaveFundDataByType(type).includes(id);
    // All three must hold: bought, not yet claimed, and condition met.
    const canClaim = isBought && !isClaimed && conditions.checkIsEnough([condition!]);
    this.lstAward.data = awards;
    this.imgTaken.visible = isClaimed;
    this.btnGet.visible = !isClaimed;
    // It still answers a tap: with what is missing.
    this.btnGet.gray = !canClaim;
    this.btnGet.badge = canClaim;
    // Set before the text is requested, so that `describe` can tell whether the cell still shows
    // this row.
    this.shownId = id;
    void this.describe(id, condition!);
  }

  private async describe(id: number, requirement: Data.Condition): Promise<void> {
    const { condition } = gameGlobal.manager;
    const value = condition.getCondition(requirement.key);
    const text = await condition.getDesc([requirement], false);
    // The cell may have been given another row while the text loaded; a late answer must not
    // overwrite the newer one.
    if (this.destroyed || this.shownId !== id) return;
    // Conditions without a current value show the description alone.
    const now = value ? `(当前：${value.getDescByCurrent()}${value.stateDesc})` : '';
    this.lblCondition.text = `${text}${now}`;
  }
}
