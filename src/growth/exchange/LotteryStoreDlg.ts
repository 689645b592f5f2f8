/*
 * Runs the lottery shop as a dialog that keeps its own count of points, updates it after each
 * successful exchange and hands it over on closing.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { getOwnedCount } from '../../shell/costs';
import { scoreItemId } from '../summon/drawSettings';
import { ExchangeType } from './ExchangeType';
import { exchange, listExchanges } from './exchange';

/** The shop of the wheel on its own. Whoever has opened it gets the points that are left. */
export class LotteryStoreDlg extends BaseDialog {
  declare lstStore: List;
  declare lblScore: Label;

  /**
   * The default is worked out at each opening, so it is the count of that moment.
   */
  constructor(private score = getOwnedCount(scoreItemId())) {
    super();
  }

  protected override onCreate(): void {
    this.lstStore.data = listExchanges(ExchangeType.LOTTERY);
    this.lblScore.text = String(this.score);
  }

  /**
   * `this.score` is read at the time of closing and so includes earlier exchanges.
   */
  override close(result = 1, data: unknown = this.score): void {
    super.close(result, data);
  }

  protected async onLstStoreCellClick(_event: unknown, index: number): Promise<void> {
    const row = this.lstStore.getItem(index) as Data.TurnTableExchange;
    // The dialog may be closed while the exchange runs; its label must not be touched then.
    if (!(await exchange(row, '积分')) || this.destroyed) return;
    this.score = getOwnedCount(scoreItemId());
    this.lblScore.text = String(this.score);
  }
}
