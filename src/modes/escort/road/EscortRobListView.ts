/*
 * Shows the carts that the escort manager lists, and passes a tap in a cell on to the fight
 * manager as an attempt to rob that cart. The list view takes its rows straight from the manager
 * and holds no copy; each cell fills itself from one EscortCarInfo when the list hands it over.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { Button } from '../../../base/component/Button';
import { CellView } from '../../../base/component/CellView';
import type { List } from '../../../base/component/List';
import { LatestOnly } from '../../../base/LatestOnly';
import { View } from '../../../base/View';
import { showLoot } from '../../../items/rewards/showLoot';
import { GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import type { EscortCarInfo } from '../EscortCarInfo';

/** The carts of the others, the best prey first. */
export class EscortRobListView extends View {
  override _modelEvents = [GameEvent.ESCORT_LIST_LOAD];
  declare lstCar: List;

  initView(): void {
    this.lstCar.data = gameGlobal.manager.escort.getAllEscortList();
  }

  onEscortListUp(): void {
    this.initView();
  }

  protected onLstCarCellChildClick(_event: unknown, index: number): void {
    gameGlobal.manager.fight.tryEnterEscortsBattle(this.lstCar.getItem(index) as EscortCarInfo);
  }
}

export class EscortRobCellView extends CellView {
  declare lblName: Label;
  declare lblCargo: Label;
  declare lstReward: List;
  declare btnRob: Button;

  private rewards!: LatestOnly;

  protected override createChildren(): void {
    super.createChildren();
    this.rewards = new LatestOnly(this);
  }

  override updateData(car: EscortCarInfo): void {
    const row = Data.getEscortConf(car.curEscortId);
    this.lblName.text = `${car.name}的镖车`;
    this.lblCargo.text = row ? `镖车货物：${car.cargoLeft}%` : '';
    this.btnRob.disabled = !car.canRob;
    // Emptied before the loot is asked for, so a cell that showed another cart doesn't keep that
    // cart's rewards meanwhile, or when there is no row.
    this.lstReward.data = [];
    // The cargo is a percentage and goes on as a fraction: 80 left becomes 0.8.
    if (row) void showLoot(this.lstReward, this.rewards, row.reward, car.cargoLeft / 100);
  }
}
