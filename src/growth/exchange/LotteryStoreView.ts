/*
 * Shows the lottery shop as a page: offers are listed once on creation, clicks go to `exchange`,
 * and the score follows the player's items.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { scoreItemId } from '../summon/drawSettings';
import { ExchangeType } from './ExchangeType';
import { exchange, listExchanges } from './exchange';

/** Takes the points that draws leave behind. */
export class LotteryStoreView extends View {
  declare lstStore: List;
  declare lblScore: Label;

  protected override onCreate(): void {
    this.lstStore.data = listExchanges(ExchangeType.LOTTERY);
    // Counts anew on item changes from elsewhere too, such as draws that add points.
    keepFresh(this, () => this.showScore(), GameEvent.ITEM_CHANGED);
  }

  private showScore(): void {
    this.lblScore.text = String(getOwnedCount(scoreItemId()));
  }

  protected async onLstStoreCellClick(_event: unknown, index: number): Promise<void> {
    const row = this.lstStore.getItem(index) as Data.TurnTableExchange;
    // The result can be ignored, because the score is refreshed through the item event.
    await exchange(row, '积分');
  }
}
