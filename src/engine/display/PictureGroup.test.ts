/*
 * Lays two additive lights over an empty group and reads a pixel back, where a repeated drawing
 * would show as a brighter colour.
 */
import { beforeAll, expect, it } from 'vitest';
import { FrameSprite, PictureGroup, stage, stepFrame, Texture } from '#engine';

beforeAll(() => stage.init({ designWidth: 720, designHeight: 1280 }));

function light(color: string): FrameSprite {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 100;
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = color;
  pen.fillRect(0, 0, 100, 100);
  const sprite = new FrameSprite();
  sprite.show(Texture.fromImage(canvas, ''));
  sprite.blendMode = 'lighter';
  return stage.addChild(sprite);
}

function drawnColor(): number[] {
  stepFrame(16);
  const gl = stage.canvas.getContext('webgl2')!;
  const pixel = new Uint8Array(4);
  // WebGL counts rows from the bottom, so this is a pixel near the top left corner, under both
  // lights.
  gl.readPixels(5, gl.drawingBufferHeight - 5, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  return [...pixel.subarray(0, 3)];
}

it('an empty group draws nothing, least of all the lights over it once more', () => {
  light('#400000');
  light('#004000');
  stage.addChildAt(new PictureGroup(), 0);
  // 0x40 is 64: red and green add up to 64, 64, 0, while a second drawing would give 128.
  expect([drawnColor(), drawnColor()]).toEqual([
    [64, 64, 0],
    [64, 64, 0],
  ]);
});
