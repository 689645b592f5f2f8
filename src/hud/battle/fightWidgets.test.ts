/*
 * Checks how layered health bars are drawn and which pictures a kill streak gets, mostly at the
 * values where the outcome changes.
 */
import { expect, it } from 'vitest';
import { healthLayers } from './healthLayers';
import { killPictures } from './killPictures';

/**
 * Colour indexes as healthLayers returns them.
 */
const [red, orange, purple, green] = [0, 1, 2, 4];

// In the last row 0.95 of 6 layers is 5.7: five full layers and 0.7 of another. Five colours wrap
// around, so 5 becomes red again, with green below.
it.each([
  { share: 1, layers: 1, color: red, fill: 1, below: null, caption: 'x1' },
  { share: 0.99, layers: 1, color: red, fill: 0.99, below: null, caption: '' },
  { share: 0.5, layers: 3, color: orange, fill: 0.5, below: red, caption: 'x2' },
  { share: 0.7, layers: 3, color: purple, fill: 0.1, below: orange, caption: 'x3' },
  { share: 0.95, layers: 6, color: red, fill: 0.7, below: green, caption: 'x6' },
])('$share of $layers layers', ({ share, layers, color, fill, below, caption }) => {
  const drawn = healthLayers(share, layers);
  // Compared loosely, since 0.7 * 3 - 2 is not exactly 0.1 in floating point.
  expect(drawn.fill).toBeCloseTo(fill);
  expect(drawn).toMatchObject({ color, caption, hasLayerBelow: below !== null });
  if (below !== null) expect(drawn.colorBelow).toBe(below);
});

// The last row shows that an ended streak of 3 outweighs the count; the first, that 2 does not.
it.each([
  [4, 2, { imgKill0: 'liansha_04' }],
  [5, 0, { img_count: 'img_5', imgKill: 'liansha_05' }],
  [11, 0, { imgSuffix: 'img_liansha' }],
  [100, 0, { imgKill0: 'liansha_100' }],
  [101, 0, { imgSuffix: 'img_lianzhan' }],
  [7, 3, { imgKill0: 'img_zhongjie' }],
])('%s in a row against a streak of %s', (count, endedStreak, names) =>
  expect(killPictures(count, endedStreak)).toEqual(
    Object.fromEntries(Object.entries(names).map(([part, name]) => [part, `killEffect.d/${name}.d.png`])),
  ),
);
