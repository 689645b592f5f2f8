import { Data } from '#data';
import { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { BezierFlyIcon } from './BezierFlyIcon';

/** An item that flies, framed by its quality. */
export class BezierFlyItem extends BezierFlyIcon {
  readonly imgBg = new ImageView();
  readonly imgQulity = new ImageView();

  constructor() {
    super();
    this.addFilling(this.imgBg);
    this.addFilling(this.imgQulity);
    this.addChild(this.imgIcon); // above both
    this.imgBg.skin = SkinPath.getItemBgSkin();
  }

  /** A row, or the id of one; an unknown id changes nothing. */
  setItem(item: Data.Item | number): void {
    const row = typeof item === 'number' ? Data.getItem(item) : item;
    if (!row) return;
    this.imgQulity.skin = SkinPath.getItemColorSkin(row.color);
    this.setData(SkinPath.getItemSkin(row.iconId));
  }

  override reset(): void {
    super.reset();
    this.imgQulity.skin = '';
  }
}
