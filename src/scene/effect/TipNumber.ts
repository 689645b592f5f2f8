import { GlyphSprite, type Texture } from '#engine';
import { ImageView } from '../../base/component/ImageView';
import { TipSprite } from './TipSprite';

/** A number with an optional picture before it; stands on its bottom centre. */
export abstract class TipNumber extends TipSprite {
  protected readonly image = new ImageView();
  protected readonly number = this.addChild(new GlyphSprite());
  /** Points that the number is moved, before its scale. */
  protected fontOffsetX = 0;

  protected setScales(fontScale: number, imageScale: number, fontOffsetX: number): void {
    this.number.scaleX = this.number.scaleY = fontScale;
    this.image.scaleX = this.image.scaleY = imageScale;
    this.fontOffsetX = fontOffsetX;
  }

  /** What is not there does not move along. */
  protected showImage(picture: Texture | null): void {
    this.image.setTexture(picture);
    if (picture) this.addChildAt(this.image, 0);
    else this.image.removeSelf();
  }

  protected place(width: number, height: number): void {
    this.width = width;
    this.height = height;
    this.pivotX = width / 2;
    this.pivotY = height;
  }
}
