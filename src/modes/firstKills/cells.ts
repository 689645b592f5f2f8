/*
 * Two small cells that get a row with an id and look up what to show: one marks itself when chosen
 * and shows a monster through its base class, the other writes the map name of a scene.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import { BossItem } from '../boss/BossItem';

/** Head of a lord in a strip of tabs. */
export class WildBossTabCellView extends BossItem {
  override updateData(row: { id: number }): void {
    this.setData(row);
  }

  setData({ id }: { id: number }): void {
    this.selected = this.isChosen;
    void this.showMonster(id);
  }
}

/** The name of a place. */
export class WildBossSceneCellView extends CellView {
  declare lblName: Label;

  override updateData(row: { id: number }): void {
    this.setData(row);
  }

  setData({ id }: { id: number }): void {
    const scene = Data.getScene(id);
    if (scene) this.lblName.text = scene.mapName;
  }
}
