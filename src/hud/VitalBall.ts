import { type Box, ClippedTextureSprite, type Label, loader, Texture } from '#engine';

/** A glass ball in which health or mana stands as high as there is of it. */
export class VitalBall {
  private readonly liquid: ClippedTextureSprite | null = null;

  constructor(
    ball: Box,
    skin: string,
    private readonly label: Label,
  ) {
    const texture = loader.get(skin);
    if (!(texture instanceof Texture)) return; // the number tells it, too
    this.liquid = new ClippedTextureSprite(texture);
    this.liquid.mouseEnabled = false;
    this.liquid.size(ball.width, ball.height);
    ball.addChildAt(this.liquid, ball.getChildIndex(label));
  }

  show(value: number, max: number): void {
    const share = max > 0 ? Math.max(0, Math.min(value / max, 1)) : 0;
    this.label.text = `${Math.round(share * 100)}%`;
    if (this.liquid) this.liquid.clipRect.yStart = 1 - share;
  }
}
