import { ImageView } from '../../base/component/ImageView';
import { ObjectPool } from '../../shell/ObjectPool';
import { TipSprite } from './TipSprite';

/** A word over an actor, around its middle. */
export class TipImage extends TipSprite {
  static create(path: string): TipImage {
    const tip = ObjectPool.get(TipImage);
    tip.image.skin = path;
    return tip;
  }

  private readonly image = this.addChild(Object.assign(new ImageView(), { anchorX: 0.5, anchorY: 0.5 }));

  /** 0 until the picture has come. */
  get imageHeight(): number {
    return this.image.height;
  }
}
