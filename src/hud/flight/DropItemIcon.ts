import { Data } from '#data';
import { Tween, type UIComponent } from '#engine';
import { ItemIconView } from '../../items/icons/ItemIconView';
import { ItemType } from '../../shell/constants/itemKinds';

export interface DropData {
  idx: number;
  count: number;
  /** Where it fell, in points of the stage. */
  posX: number;
  posY: number;
}

const stepMs = 200;

/** A special drop that springs from where it fell into a row. */
export class DropItemIcon extends ItemIconView {
  data: DropData | null = null;
  container: UIComponent | null = null;

  constructor() {
    super();
    this.pivotX = this.width / 2;
    this.pivotY = this.height / 2;
  }

  updateDropData(data: DropData, container: UIComponent): void {
    this.data = data;
    this.container = container;
    // A tap takes the whole row away.
    this.viewitem.showItemInfo = false;
    this.setData(data.idx, data.count, Data.getItem(data.idx)?.type === ItemType.equipment);
  }

  /** Springs from the drop's place to where the icon stands now. */
  doAnimation(): Promise<void> {
    const { data, container, x, y } = this;
    if (!data || !container) return Promise.resolve();
    const start = container.globalToLocal({ x: data.posX, y: data.posY });
    Object.assign(this, start, { scaleX: 0.1, scaleY: 0.1 });
    return new Promise((complete) => {
      const settle = (): void =>
        void Tween.to<UIComponent>(this, { scaleX: 1, scaleY: 1 }, stepMs, { complete });
      Tween.to<UIComponent>(this, { x, y, scaleX: 1.2, scaleY: 1.2 }, stepMs, {
        complete: settle,
        replace: true,
      });
    });
  }

  /** For the pool. */
  reset(): void {
    Tween.clearAll(this);
    this.scaleX = this.scaleY = 1;
    this.data = this.container = null;
    this.removeSelf();
  }
}
