/*
 * Lays out a number in a registered bitmap font with an optional picture to its left. `create`
 * takes a pooled object and sets its font, and `setFontData` loads font and picture. `text` comes
 * after that has settled, because the layout measures both.
 */
import { ObjectPool } from '../../shell/ObjectPool';
import { TipNumber } from './TipNumber';
import { loadTipFont, loadTipImage } from './tipFiles';

const imageGap = 20;

/** A damage or healing number in one of the registered bitmap fonts. */
export class BitmapFontNumber extends TipNumber {
  static create(font: string): BitmapFontNumber {
    const tip = ObjectPool.get(BitmapFontNumber);
    tip.font = font;
    return tip;
  }

  private font = '';

  /** Settles when font and picture are there, or cannot be had. */
  async setFontData(fontScale = 1, image = '', imageScale = 1, fontOffsetX = 0): Promise<void> {
    this.setScales(fontScale, imageScale, fontOffsetX);
    const [picture] = await Promise.all([loadTipImage(image), loadTipFont(this.font)]);
    this.showImage(picture);
    this.number.font = this.font;
  }

  set text(text: string) {
    if (!text) return;
    const { image, number } = this;
    number.text = text;
    const numberHeight = number.textHeight * number.scaleY;
    const imageHeight = image.parent ? image.height * image.scaleY : 0;
    // The gap scales with the picture, the last 5 pixels do not: a picture 40 wide at scale 0.5
    // takes (40 + 20) * 0.5 + 5 = 35.
    const imageWidth = image.parent ? (image.width + imageGap) * image.scaleX + 5 : 0;
    const height = Math.max(numberHeight, imageHeight);
    image.y = (height - imageHeight) / 2;
    number.x = imageWidth + this.fontOffsetX * number.scaleX;
    number.y = (height - numberHeight) / 2;
    this.place(imageWidth + number.textWidth * number.scaleX, height);
  }
}
