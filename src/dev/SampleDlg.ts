/*
 * Runs a small fruit shop: the selected tab picks a list from `stock`, the cells show its records,
 * and a tap on a cell's button starts a purchase in the dialog. The purchase passes a gold check,
 * a question to the player and a request to the server, and stops at the first that fails.
 */
import type { Label } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../base/BaseDialog';
import { CellView } from '../base/component/CellView';
import type { List } from '../base/component/List';
import type { Tab } from '../base/component/Tab';
import { claim } from '../core/claim';
import { CurrencyId, checkItemEnough } from '../shell/costs';
import { playerConfirms } from '../shell/messages';
import { serverTime } from '../shell/time/serverTime';

interface Fruit {
  id: number;
  name: string;
  price: number;
}

const freshFruits: Fruit[] = [
  { id: 1, name: '青梅', price: 20 },
  { id: 2, name: '樱桃', price: 60 },
];
const driedFruits: Fruit[] = [{ id: 3, name: '柿饼', price: 30 }];
/**
 * Indexed by the tab, so it needs one entry per label; the empty last one shows the list's
 * sold-out text.
 */
const stock = [freshFruits, driedFruits, []];

/** The dialog that `src/base/README.md` explains. */
export class SampleDlg extends BaseDialog {
  declare tabKind: Tab;
  declare lstFruit: List;
  declare lblTime: Label;

  protected override onCreate(): void {
    // Fills the list for the tab that the layout has selected, without waiting for a change.
    this.onTabKindChange();
    // One hour in milliseconds, counted on the server's clock.
    const closingTime = serverTime() + 3_600_000;
    this.startCountdown(this.lblTime, closingTime, { format: 'HH:MM:ss 后打烊', end: this.close });
  }
  protected onTabKindChange(): void {
    this.lstFruit.data = stock[this.tabKind.selectedIndex]!;
  }
  protected async onLstFruitCellChildClick(_event: unknown, index: number): Promise<void> {
    const { id, name, price } = this.lstFruit.getItem(index) as Fruit;
    if (!checkItemEnough(CurrencyId.GOLD, price, { tip: true })) return;
    if (!(await playerConfirms(`花费 ${price} 金币购买${name}？`))) return;
    const answer = await claim(new pb.StoreBuyGoodsReq({ id, count: 1 }), { show: 'lines' });
    // The player may have closed the dialog during the question or the request, so the list is
    // touched only while the dialog still stands.
    if (answer && !this.destroyed) this.lstFruit.refresh();
  }
}

export class SampleCellView extends CellView {
  declare lblName: Label;
  declare lblPrice: Label;

  override updateData({ name, price }: Fruit): void {
    this.lblName.text = name;
    this.lblPrice.text = `${price} 金币`;
  }
}
