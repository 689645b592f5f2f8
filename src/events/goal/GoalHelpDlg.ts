/*
 * Sells the packs that belong to the day's race and counts how many of each were bought. The
 * counts come from the server into `infos`, and `showPacks` joins them with the configured rows to
 * fill the list. A pack with a `rechargeId` is bought with money, and its new count arrives with
 * GOAL_HELP_RECHARGE. Other packs are paid for with an item, and `buy` raises the count itself
 * once the server has agreed.
 */
import { Data, rowsOf } from '#data';
import { type Label, reportError } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { claim } from '../../core/claim';
import type { ListPrice } from '../../items/rewards/ListPrice';
import { netService } from '../../net/netService';
import { checkItemEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { succeeds } from '../../shell/succeeds';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import type { RechargeType } from '../../shop/pay/RechargeType';

/**
 * Item that pays for packs without a `rechargeId`. The layout draws the icon of the same id next
 * to the cost, so a change has to be made in both places.
 */
const DEFAULT_COST_ITEMID = 22;
/**
 * Only the type comes from `RechargeType`, so this import loads nothing at run time.
 */
const purchaseType: typeof RechargeType.GOAL_HELP = 9;
/** Discounts are tenths of the price: 8 is 80 %. */
const wholePrice = 10;

/**
 * What the list holds for a cell: the configured row and how many of it the player has bought.
 */
interface Pack {
  row: Data.SevenGoalHelp;
  bought: number;
}

/** Packs that help in today's race, each a few times. */
export class GoalHelpDlg extends BaseDialog {
  override _modelEvents = [
    GameEvent.GOAL_HELP_RECHARGE,
    GameEvent.ZERO_TIME_REFRESH,
    GameEvent.NET_RECONNECTED,
  ];

  declare lblTime: Label;
  declare lstPack: List;

  /**
   * Counts by pack id. A pack without an entry counts as bought 0 times.
   */
  private infos: pb.ItemInfo[] = [];

  constructor() {
    super();
    // `onCreate` draws from `infos` without waiting for them, so the request is handed over for
    // preloading here.
    this.addPreLoad(this.load());
  }

  private async load(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.SevenGoalHelpLoadReq());
    this.infos = answer.infos;
  }

  protected override onCreate(): void {
    this.showDay();
  }

  onZeroTimeRefresh(): void {
    this.showDay();
  }

  async onNetReconnected(): Promise<void> {
    // Counts may have changed while the connection was down. If loading fails, the old ones stay,
    // as `load` assigns after the answer; the dialog may also have been closed meanwhile.
    if ((await succeeds(this.load())) && !this.destroyed) this.showPacks();
  }

  private showDay(): void {
    const { goal } = gameGlobal.manager;
    const today = goal.getCurTabData();
    this.lblTime.visible = today !== null;
    if (today)
      this.startCountdown(this.lblTime, goal.getEndTime(today.day), {
        format: '剩余时间：HH:MM:ss',
        end: () => this.showDay(),
      });
    else this.stopCountdown(this.lblTime);
    // Without a race no row matches, so the list becomes empty and shows the text that the layout
    // has for this.
    this.showPacks();
  }

  private showPacks(): void {
    const today = gameGlobal.manager.goal.getCurTabData();
    const rows = rowsOf(Data.SevenGoalHelps, Data.getSevenGoalHelp);
    this.lstPack.data = rows
      .filter(({ moldType }) => moldType === today?.data.id)
      .map((row): Pack => ({ row, bought: this.infos.find(({ id }) => id === row.id)?.num ?? 0 }));
  }

  onGoalHelpRecharge({ info }: pb.SevenGoalHelpNtf): void {
    if (!info) return;
    // Replaces the entry of this pack instead of adding a second one, because `showPacks` takes
    // the first that it finds.
    this.infos = [...this.infos.filter(({ id }) => id !== info.id), info];
    this.showPacks();
  }

  protected onLstPackCellChildClick(_event: unknown, index: number): void {
    const { row } = this.lstPack.getItem(index) as Pack;
    const { recharge } = gameGlobal.manager;
    // A row with a `rechargeId` goes the way of money, even if it has a `cost` too. The rest need
    // enough of the item before anything is sent.
    if (row.rechargeId) void recharge.buyWithMoney(row.rechargeId, purchaseType, String(row.id));
    else if (checkItemEnough(DEFAULT_COST_ITEMID, row.cost, { tip: true })) void this.buy(row.id);
  }

  private async buy(id: number): Promise<void> {
    const answer = await claim(new pb.SevenGoalHelpBuyReq({ id }), { show: 'dialog' });
    if (!answer || this.destroyed) return;
    const info = this.infos.find((it) => it.id === id);
    // The answer isn't read for a count, so the purchase is added here: 1 becomes 2, and a first
    // purchase gets an entry with 1.
    if (info) info.num++;
    else this.infos.push(new pb.ItemInfo({ id, num: 1 }));
    this.showPacks();
  }
}

export class GoalHelpPackView extends CellView {
  declare lblPlace: Label;
  declare lblLeft: Label;
  declare lstReward: List;
  declare viewPrice: ListPrice;
  declare btnBuy: Button;
  declare imgIngot: ImageView;
  declare lblCost: Label;
  declare imgSoldOut: ImageView;

  /**
   * Prices in money load asynchronously, and the cell may be given another pack before they
   * arrive.
   */
  private readonly latest = new LatestOnly(this);

  override updateData({ row, bought }: Pack, index: number): void {
    const { purchaseLimit, item, rechargeId, cost, discount } = row;
    const isSoldOut = bought >= purchaseLimit;
    this.lblPlace.text = `礼包${toChineseNumber(index + 1)}`;
    // Limit 3 with 1 bought shows 2/3. More purchases than the limit still show 0, not a negative
    // number.
    this.lblLeft.text = `剩余：${Math.max(0, purchaseLimit - bought)}/${purchaseLimit}`;
    this.lstReward.data = [...item];
    this.imgSoldOut.visible = isSoldOut;
    this.btnBuy.visible = !isSoldOut;
    // Emptied for both kinds: `showMoney` fills it later, while a price in items stands in
    // `lblCost` over the button.
    this.btnBuy.label = '';
    this.imgIngot.visible = this.lblCost.visible = !isSoldOut && !rechargeId;
    this.lblCost.text = String(cost);
    this.viewPrice.show(isSoldOut || rechargeId ? null : priceBefore(cost, discount, DEFAULT_COST_ITEMID));
    if (rechargeId && !isSoldOut) this.showMoney(row).catch(reportError);
    else this.latest.cancel(); // another pack's price may be on its way
  }

  private async showMoney({ rechargeId, discount }: Data.SevenGoalHelp): Promise<void> {
    const price = await this.latest.of(Data.getRechargeCzAsync(rechargeId));
    // Nothing is drawn without a price, so the button keeps its empty label.
    if (!price) return;
    this.btnBuy.label = `${price.money}元`;
    this.viewPrice.show(priceBefore(price.money, discount));
  }
}

function priceBefore(price: number, discount: number, itemId?: number) {
  // Computes the price before the discount, rounded up: 80 at 8 gives 800 / 8 = 100, and 50 at 7
  // gives 72 for 71.4. Discount 0 means none and also avoids dividing by zero.
  const value = discount ? Math.ceil((price * wholePrice) / discount) : price;
  return { value, itemId, discount: discount ? `${discount}折` : '' };
}
