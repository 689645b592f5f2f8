import { Data } from '#data';
import { Label, type Point, Tween, type UIComponent } from '#engine';
import { BezierFlyItem } from './BezierFlyItem';

export interface DropData {
  idx: number;
  count: number;
  /** Where it fell, in points of the stage. */
  posX: number;
  posY: number;
}

const size = 116;
const equipment = 1;

/** A special drop that springs from where it fell into a row. */
export class DropItemIcon extends BezierFlyItem {
  data: DropData | null = null;
  container: UIComponent | null = null;
  private readonly lblCount = new Label();

  constructor() {
    super();
    this.size(size, size);
    this.pivotX = this.pivotY = size / 2;
    Object.assign(this.lblCount, { color: '#fff7e2', stroke: 3, right: 8, bottom: 6 });
    this.addChild(this.lblCount);
  }

  updateDropData(data: DropData, container: UIComponent): void {
    this.data = data;
    this.container = container;
    this.setItem(data.idx);
    this.lblCount.text = Data.getItem(data.idx)?.type === equipment ? String(data.count) : '';
  }

  /** Springs from the drop's place to where the icon stands now. */
  spring(): Promise<void> {
    const { data, container, x, y } = this;
    if (!data || !container) return Promise.resolve();
    const start: Point = container.globalToLocal({ x: data.posX, y: data.posY });
    Object.assign(this, start, { scaleX: 0.1, scaleY: 0.1 });
    return new Promise((complete) => {
      const settle = (): void =>
        void Tween.to<UIComponent>(this, { scaleX: 1, scaleY: 1 }, 200, { complete });
      Tween.to<UIComponent>(this, { x, y, scaleX: 1.2, scaleY: 1.2 }, 200, {
        complete: settle,
        replace: true,
      });
    });
  }

  override reset(): void {
    super.reset();
    this.data = this.container = null;
    this.lblCount.text = '';
    this.removeSelf();
  }
}
