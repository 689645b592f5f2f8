/*
 * Checks that the sprite's local bounds begin at the offsets given to the cut, not at zero, and
 * keep the cut's size.
 */
import { expect, it } from 'vitest';
import { FrameSprite, Texture } from '#engine';

it('has its bounds where its frame lies: filters draw nothing outside of them', () => {
  const picture = Texture.fromImage(document.createElement('canvas'), '');
  const clip = new FrameSprite();
  clip.show(picture.cut(0, 0, 40, 60, '', -20, -60));
  const { x, y, width, height } = clip.view.getLocalBounds();
  expect([x, y, width, height]).toEqual([-20, -60, 40, 60]);
});
