/*
 * Shows what a free city yields and lets the player move in. Moving in passes two checks before
 * the request goes out, and the answer is sent over the event bus before the dialog closes. When
 * the holders of cities change meanwhile, the dialog asks about its own city and closes if
 * somebody is in it.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../../base/BaseDialog';
import type { List } from '../../../base/component/List';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { showInMiddle } from '../../../shell/listLayout';
import type { CityWarRewardCellView } from './CityWarRewardCellView';
import { mustStay } from './mustStay';
import { tell } from './tell';

/** A free city: what it yields, and the way in. */
export class CityWarCityInfoDlg extends BaseDialog {
  override _modelEvents = [GameEvent.CITY_WAR_OCCUPIED_CHNAGE];
  declare lblCity: Label;
  declare lstReward: List;

  constructor(
    private readonly mineIndex: number,
    private readonly basicYield: readonly pb.Item[],
  ) {
    super();
  }

  protected override onCreate(): void {
    this.lblCity.text = Data.getMineMap(this.mineIndex)?.mineName ?? '';
    showInMiddle(this.lstReward, this.basicYield);
  }

  protected onLstRewardRender(cell: CityWarRewardCellView, index: number): void {
    const { index: itemId } = this.lstReward.getItem(index) as pb.Item;
    // The count of 0 and the false flag show the kind of item without an amount.
    cell.setData({ index: itemId, count: 0 }, false);
  }

  protected async onBtnDefendClick(): Promise<void> {
    const { cityWar } = gameGlobal.manager;
    if (cityWar.checkMyCityInFightBattle()) {
      tell('NOMINEBACKYARDFIRE');
      return;
    }
    if (mustStay(cityWar)) return;
    const answer = await cityWar.sendMineSitReq(this.mineIndex);
    // Without an answer the dialog stays open and no change is announced.
    if (!answer) return;
    eventBus.event(GameEvent.MINE_CITYCHANGE, answer);
    this.close();
  }

  /** Somebody was faster. */
  async onCityWarOccupiedChnage(): Promise<void> {
    // The event is taken without looking at its city, so the server is asked about this one; a
    // failed request counts as no holder and leaves the dialog open.
    const { cityWar } = gameGlobal.manager;
    const city = await cityWar.sendMineGetInfoReq(this.mineIndex).catch(() => null);
    if (city?.miner && !this.destroyed) this.close();
  }
}
