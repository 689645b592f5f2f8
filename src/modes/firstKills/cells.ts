import { Data } from '#data';
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import { BossItem } from '../boss/BossItem';

/** Head of a lord in a strip of tabs. */
export class WildBossTabCellView extends BossItem {
  override updateData(row: { id: number }, index: number): void {
    this.setData(row, index);
  }

  setData({ id }: { id: number }, index: number): void {
    this.selected = (this.getList() as List | null)?.selectedIndex === index;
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
