/*
 * Sells goods for summon points: the list shows the offers, a click on a cell starts the exchange,
 * and the points are shown anew when items change.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { ExchangeType } from './ExchangeType';
import { exchange, listExchanges } from './exchange';

/** Takes the points of summons. */
export class ArtifactStoreDlg extends BaseDialog {
  declare lstStore: List;
  declare lblScore: Label;

  private pointId = 0;

  protected override onCreate(): void {
    const rows = listExchanges(ExchangeType.SUMMON);
    // The first offer decides which item counts as points for the whole shop; without offers the
    // id is 0. Set before `keepFresh`, as `showPoints` counts by it.
    this.pointId = rows[0]?.cost?.key ?? 0;
    this.lstStore.data = rows;
    keepFresh(this, () => this.showPoints(), GameEvent.ITEM_CHANGED);
  }

  protected async onLstStoreCellClick(_event: unknown, index: number): Promise<void> {
    const row = this.lstStore.getItem(index) as Data.TurnTableExchange;
    const pointName = Data.getItem(this.pointId)?.name ?? '';
    await exchange(row, pointName);
  }

  private showPoints(): void {
    this.lblScore.text = String(getOwnedCount(this.pointId));
  }
}
