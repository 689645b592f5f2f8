import { Data } from '#data';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import { LatestOnly } from '../../base/LatestOnly';

/** A cell whose button tells what its goods cost. */
export abstract class PricedCellView extends CellView {
  declare btnGet: Button;
  private readonly latest = new LatestOnly(this);

  /** Prices come from the server. With 0 the button keeps its label, whatever the cell has asked for before. */
  protected async showPrice(rechargeId: number): Promise<void> {
    const row = await this.latest.of(
      rechargeId ? Data.getRechargeCzAsync(rechargeId) : Promise.resolve(null),
    );
    if (row) this.btnGet.label = `${row.money}元`;
  }
}
