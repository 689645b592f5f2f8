/*
 * Lays out a number from a strip of characters, with an optional picture beside it. `setFontData`
 * hides the number and starts loading without making the caller wait. A text set meanwhile is only
 * stored, and `load` lays it out once the files are there.
 */
import { ObjectPool } from '../../shell/ObjectPool';
import { TipNumber } from './TipNumber';
import { loadClipFont, loadTipImage } from './tipFiles';

const usualCharacters = '亿+0123456789.万兆';

/** A number whose characters are cut from a strip. It shows once strip and picture are there. */
export class ClipFontNumber extends TipNumber {
  static readonly SPRITE_OFFSET = 15;

  static create(characters = usualCharacters): ClipFontNumber {
    const tip = ObjectPool.get(ClipFontNumber);
    tip.characters = characters;
    return tip;
  }

  private characters = '';
  private _text = '';
  /** Files that come for an earlier play are not waited for any more. */
  private play = 0;

  setFontData(strip: string, fontScale = 1, image = '', imageScale = 1, fontOffsetX = 0): void {
    this.setScales(fontScale, imageScale, fontOffsetX);
    this.visible = false;
    void this.load(strip, image, this.play);
  }

  set text(text: string) {
    if (!text) return;
    this._text = text;
    if (this.visible) this.layOut();
  }

  override reset(): void {
    super.reset();
    this.play++;
    this._text = '';
    this.visible = true;
  }

  private async load(strip: string, image: string, play: number): Promise<void> {
    const [font, picture] = await Promise.all([loadClipFont(strip, this.characters), loadTipImage(image)]);
    // `reset` raises `play`, so a load begun before it no longer matches and cannot put its font
    // or picture on a number that is already in use for something else.
    if (play !== this.play || this.destroyed) return;
    this.number.font = font;
    this.showImage(picture);
    this.visible = true;
    if (this._text) this.layOut();
  }

  private layOut(): void {
    const { image, number } = this;
    number.text = this._text;
    const numberHeight = number.textHeight * number.scaleY;
    const imageHeight = image.parent ? image.height * image.scaleY : 0;
    const imageWidth = image.parent ? image.width * image.scaleX : 0;
    const height = Math.max(numberHeight, imageHeight);
    const width = image.parent ? imageWidth + ClipFontNumber.SPRITE_OFFSET : 0;
    // Picture and number overlap on purpose of the factors: a picture 100 wide after scaling gives
    // a width of 115, stands at -30, and the number begins at 0.8 * 115 - 30 = 62, before
    // `fontOffsetX`.
    image.x = -0.3 * imageWidth;
    image.y = (height - imageHeight) / 2;
    number.x = 0.8 * width + image.x + this.fontOffsetX * number.scaleX;
    number.y = (height - numberHeight) / 2;
    this.place(width + number.textWidth * number.scaleX, height);
  }
}
