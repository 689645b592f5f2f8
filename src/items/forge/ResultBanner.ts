/*
 * Shows a picture at the middle of a page: it grows in, holds, then lifts and fades. The image and
 * its timeline are built once in the constructor and reused by each show, until destroy ends both.
 */
import { Timeline } from '#engine';
import { ImageView } from '../../base/component/ImageView';
import type { View } from '../../base/View';

const rise = 50;

/** The word that rises over a page and fades: how an attempt went. */
export class ResultBanner {
  private readonly image = new ImageView();
  private readonly timeline = new Timeline();

  constructor(private readonly page: View) {
    const { image, timeline } = this;
    Object.assign(image, { anchorX: 0.5, anchorY: 0.5, mouseThrough: true });
    page.addChild(image);
    timeline.to<ImageView>(image, { scaleX: 1, scaleY: 1, alpha: 1 }, 100);
    timeline.to<ImageView>(image, {}, 200);
    timeline.to<ImageView>(image, { y: page.height / 2 - rise, alpha: 0 }, 400);
  }

  show(skin: string): void {
    const { image, page } = this;
    const { width, height } = page;
    // On a page 1000 high it starts at y 550 and ends at 450.
    Object.assign(image, { skin, x: width / 2, y: height / 2 + rise, scaleX: 0, scaleY: 0, alpha: 0 });
    this.timeline.play();
  }

  destroy(): void {
    this.timeline.reset();
    this.image.destroy();
  }
}
