import { Box, HtmlText, Tween } from '#engine';
import { ObjectPool } from '../../shell/ObjectPool';
import { ImageView } from '../component/ImageView';

/** A line that rises over the screen. Whoever shows it moves and fades its container. */
abstract class TipItem extends Box {
  readonly container = new Box();
  protected readonly html = new HtmlText();

  constructor() {
    super();
    this.size(162, 39);
    this.mouseEnabled = false;
    this.mouseThrough = true;
    this.addChild(this.container);
    this.container.addChild(this.html);
    this.html.x = 22;
    this.html.width = this.width;
    Object.assign(this.html.style, { fontSize: 18, wordWrap: false });
  }

  clear(): void {
    if (this.parent) this.removeSelf();
    else this.recycle();
  }

  /** Back to the pool, however the line has left its parent. */
  protected override parentChanged(): void {
    super.parentChanged();
    if (!this.parent) this.recycle();
  }

  protected recycle(): void {
    Tween.clearAll(this);
    Tween.clearAll(this.container);
    ObjectPool.put(this);
  }
}

/** What the player gains. */
export class GainTipItem extends TipItem {
  static create(labelStyle: object, _backgroundStyle: unknown, text: string): GainTipItem {
    const item = ObjectPool.get(GainTipItem);
    Object.assign(item.html.style, labelStyle);
    item.html.innerHTML = text;
    item.html.y = 4;
    return item;
  }
}

/** What the player pays, on a ground of its own. */
export class CostTipItem extends TipItem {
  private readonly background = new ImageView('common.d/tipbg/img_hdbg.png');

  static create(labelStyle: object, backgroundStyle: object, text: string): CostTipItem {
    const item = ObjectPool.get(CostTipItem);
    Object.assign(item.html.style, labelStyle);
    Object.assign(item.background, backgroundStyle);
    item.html.innerHTML = text;
    return item;
  }

  constructor() {
    super();
    this.container.addChildAt(this.background, 0);
    this.html.y = 12;
    Object.assign(this.html.style, { stroke: 3, strokeColor: '#000000', color: '#FFFFFF' });
  }

  protected override recycle(): void {
    this.background.scaleX = 1;
    super.recycle();
  }
}
