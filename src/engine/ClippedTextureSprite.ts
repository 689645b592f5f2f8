/*
 * Draws a chosen part of a texture by narrowing the frame of a private texture that shares the
 * original's pixels. Changes of `clipRect` or of the size do not redraw at once but schedule
 * `clip`, which recomputes the frame, the trim and the scale together. The sprite and the private
 * texture belong to this component and are destroyed with it; the texture passed in is merely let
 * go.
 */
import { Texture as PixiTexture, Rectangle, Sprite } from 'pixi.js';
import type { Texture } from './Texture';
import { UIComponent } from './UIComponent';
import { watch } from './watch';

/** Shows a part of a picture, unscaled, without any mask: bars grow and shrink with it. */
export class ClippedTextureSprite extends UIComponent {
  /** Shares of the picture. */
  readonly clipRect = watch({ xStart: 0, xEnd: 1, yStart: 0, yEnd: 1 }, () => this.callLater(this.clip));
  renderTexture: Texture | null;
  private readonly part: PixiTexture;
  private readonly sprite: Sprite;

  constructor(texture: Texture) {
    super();
    this.renderTexture = texture;
    // `dynamic` lets the sprite follow later changes of the frame, which `clip` announces with
    // `update`.
    this.part = new PixiTexture({
      source: texture.source.source,
      frame: texture.source.frame,
      orig: new Rectangle(0, 0, texture.width, texture.height),
      trim: new Rectangle(0, 0, texture.width, texture.height),
      dynamic: true,
    });
    this.sprite = new Sprite(this.part);
    this.addDrawing(this.sprite);
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    this.sprite.destroy();
    // Called without an argument, this leaves the shared source alive for others that draw from
    // it.
    this.part.destroy();
    this.renderTexture = null;
  }

  protected override measureWidth(): number {
    return this.renderTexture?.width ?? 0;
  }
  protected override measureHeight(): number {
    return this.renderTexture?.height ?? 0;
  }

  protected override _sizeChanged(): void {
    this.callLater(this.clip);
    super._sizeChanged();
  }

  private clip(): void {
    // A scheduled `clip` may still run after `destroy` has cleared the texture.
    if (!this.renderTexture) return;
    const { frame } = this.renderTexture.source;
    const { xStart, xEnd, yStart, yEnd } = this.clipRect;
    const x = xStart * frame.width;
    const y = yStart * frame.height;
    const width = (xEnd - xStart) * frame.width;
    const height = (yEnd - yStart) * frame.height;
    // The frame may lie inside a larger sheet, so its own offset is added: with frame.x 10, a
    // width of 100 and shares 0.25 to 0.75, the part starts at 35 and is 50 wide.
    this.part.frame.copyFrom(new Rectangle(frame.x + x, frame.y + y, width, height));
    // Without a size of its own the part stands at the origin.
    this.part.trim!.copyFrom(new Rectangle(this.hasWidth ? x : 0, this.hasHeight ? y : 0, width, height));
    // Scales by the whole picture, not by the visible part, so clipping does not stretch what
    // remains.
    this.sprite.scale.set(this.width / frame.width, this.height / frame.height);
    this.part.update();
  }
}
