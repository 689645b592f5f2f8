import { Ease, Tween } from '#engine';
import { ImageView } from './component/ImageView';
import { View } from './View';

const size = 150;
const turnMs = 1000;

/** Turns over a mask that keeps the player from tapping on what is about to change. */
export class LoadingView extends View {
  private readonly image = new ImageView('common.d/img_jiazai.png');

  constructor(readonly key = '') {
    super();
    this.size(size, size);
    this.centerX = this.centerY = 0;
    Object.assign(this.image, { centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 });
    this.addChild(this.image);
    this.turn();
  }

  private turn(): void {
    this.image.rotation = 0;
    Tween.to(this.image, { rotation: 359 }, turnMs, { ease: Ease.linear, complete: () => this.turn() });
  }
}
