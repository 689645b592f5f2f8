/*
 * Renders pies as masks over a rectangle and asks WebGL for errors, with angles from nothing to
 * one degree.
 */
import { beforeAll, expect, it } from 'vitest';
import { Box, stage, stepFrame } from '#engine';

beforeAll(() => stage.init({ designWidth: 720, designHeight: 1280 }));

it.each([0, 0.001, 1])('a pie of %f degrees draws itself alone', (degrees) => {
  const [before, masked, mask] = [new Box(), new Box(), new Box()];
  for (const { graphics } of [before, masked]) graphics.rect(0, 0, 100, 100, '#ff0000');
  mask.graphics.pie(50, 50, 40, 90, 90 + degrees, '#000000');
  masked.mask = mask;
  stage.removeChildren();
  for (const node of [before, masked]) stage.addChild(node);
  stepFrame(16);
  // Zero is WebGL's NO_ERROR.
  expect(stage.canvas.getContext('webgl2')!.getError()).toBe(0);
});
