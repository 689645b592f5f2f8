/*
 * Sets bitmap characters side by side, one sprite each, and hides the sprites that a shorter text
 * leaves over.
 */
import { Container, Sprite, Texture } from 'pixi.js';
import type { BitmapFont } from '../BitmapFont';

/** A line of bitmap characters; its sprites are used again for the next text. */
export class GlyphRow extends Container {
  private readonly sprites: Sprite[] = [];

  show(text: string, font: BitmapFont): void {
    let x = 0;
    let count = 0;
    for (const character of text) {
      const texture = font.getCharTexture(character);
      if (texture) {
        let sprite = this.sprites[count];
        if (!sprite) this.sprites.push((sprite = this.addChild(new Sprite())));
        sprite.texture = texture;
        sprite.x = x;
        sprite.visible = true;
        count++;
      }
      // A character without a picture, such as a blank, still takes up its width.
      x += font.getCharWidth(character);
    }
    for (; count < this.sprites.length; count++) {
      this.sprites[count]!.visible = false;
      // A hidden sprite lets go of its font picture, so that it does not hold on to it.
      this.sprites[count]!.texture = Texture.EMPTY;
    }
  }
}
