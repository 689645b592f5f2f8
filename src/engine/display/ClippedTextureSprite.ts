/*
 * Shows a cut-out of a texture by moving the frame of a second Pixi texture over the same image
 * data. Changes of clipRect or of the size put off a call to clip, which rewrites frame, trim and
 * scale together.
 */
import { Texture as PixiTexture, Rectangle } from 'pixi.js';
import type { Texture } from '../resources/Texture';
import { watch } from '../widgets/watch';
import { Picture } from './pictures';
import { UIComponent } from './UIComponent';

/** Shows a part of a picture, unscaled, without any mask: bars grow and shrink with it. */
export class ClippedTextureSprite extends UIComponent {
  /** Shares of the picture. */
  readonly clipRect = watch({ xStart: 0, xEnd: 1, yStart: 0, yEnd: 1 }, () => this.callLater(this.clip));
  renderTexture: Texture | null;
  private readonly part: PixiTexture;
  private readonly sprite: Picture;

  constructor(texture: Texture) {
    super();
    this.renderTexture = texture;
    // Starts with the full frame, which matches the initial clipRect. Being dynamic, it passes
    // later updates on to the sprite.
    this.part = new PixiTexture({
      source: texture.source.source,
      frame: texture.source.frame,
      orig: new Rectangle(0, 0, texture.width, texture.height),
      trim: new Rectangle(0, 0, texture.width, texture.height),
      dynamic: true,
    });
    this.sprite = new Picture(this.part);
    this.addDrawing(this.sprite);
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    this.sprite.destroy();
    // Destroyed without its source, which the given texture still uses.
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
    if (!this.renderTexture) return;
    const { frame } = this.renderTexture.source;
    const { xStart, xEnd, yStart, yEnd } = this.clipRect;
    const { frame: shown, trim } = this.part;
    // With a frame at x = 40, 100 wide, and shares 0.25 to 0.75, the part starts at 65 and is 50
    // wide. At a set width of 200 the trim starts at 25 and the scale is 2, so it is drawn from 50
    // to 150.
    shown.x = frame.x + xStart * frame.width;
    shown.y = frame.y + yStart * frame.height;
    shown.width = trim!.width = (xEnd - xStart) * frame.width;
    shown.height = trim!.height = (yEnd - yStart) * frame.height;
    // Without a size of its own the part stands at the origin.
    trim!.x = this.hasWidth ? xStart * frame.width : 0;
    trim!.y = this.hasHeight ? yStart * frame.height : 0;
    this.sprite.scale.set(this.width / frame.width, this.height / frame.height);
    // Changed frame and trim values take effect only with this call, so it comes last.
    this.part.update();
  }
}
