/*
 * Checks how file paths become pictures and how pictures are packed into sheets. The first group
 * looks at single drawings: which painter a path leads to, whether the known things have symbols,
 * and whether two cuts of one map agree where they meet. The second group loads finished sheets
 * and looks at the names and places of their frames.
 */
import { describe, expect, it } from 'vitest';
import { mapPlan } from '../maps/plan';
import { sheetFor } from './index';
import { drawingFor } from './names/index';
import { thingSymbols } from './names/things';
import { hasSymbol } from './paint/basics/symbols';
import { type Drawing, paint } from './paint/index';

describe('pictures', () => {
  it('have a symbol for every known thing', () => {
    // Comparing the names without a symbol to an empty list makes a failure print those names.
    expect(thingSymbols().filter((name) => !hasSymbol(name))).toEqual([]);
  });

  it.each([
    { name: 'the twin of a button', path: 'common/btn_anniu3$lock.png', painter: 'button' },
    { name: 'a title by its pinyin', path: 'common.d/title/img_bailianta.png', painter: 'lettering' },
    { name: 'an item by its row', path: 'item.d/2201.png', painter: 'icon' },
    { name: 'a tile of a map', path: 'fight.d/map/1101/2_3.jpg', painter: 'ground' },
    { name: 'a caption made of known words', path: 'someday/img_baoshihecheng.png', painter: 'lettering' },
    { name: 'a name that nobody knows', path: 'someday/xyz.png', painter: 'emblem' },
  ])('know $name', ({ path, painter }) => {
    expect(drawingFor(path).painter).toBe(painter);
  });

  it('of neighbouring map tiles join without a seam', () => {
    // Paints a strip of the map that starts at the given left and returns its last eight columns
    // as RGBA bytes, 8 * 256 * 4 = 8192 values.
    const part = (left: number, width: number): Buffer => {
      const options = { ...mapPlan(1101)!, left, top: 640, scale: 1 };
      const drawing: Drawing = { painter: 'ground', width, height: 256, options };
      const canvas = paint(drawing);
      return Buffer.from(canvas.getContext('2d').getImageData(width - 8, 0, 8, 256).data);
    };
    // The same eight columns, once inside a picture and once at the edge of the next one.
    const [inside, edge] = [part(512 - 64, 72), part(512, 8)];
    // The first strip starts at 448, so its last eight columns begin at 448 + 64 = 512, where the
    // second strip starts. Up to 81 of the 8192 values may differ by more than 4.
    const differing = inside.filter((value, i) => Math.abs(value - edge[i]!) > 4);
    // Edges of single flowers may be smoothed differently.
    expect(differing.length / inside.length).toBeLessThan(0.01);
  });
});

describe('sheets', () => {
  it('hold the states of buttons, and no two pictures in one place', async () => {
    const { frames } = (await sheetFor('sheets/common.st')) as {
      frames: Record<string, { x: number; y: number; w: number; h: number }>;
    };
    expect(Object.keys(frames)).toEqual(
      expect.arrayContaining(['btn_anniu3', 'btn_anniu3$down', 'redpoint.e']),
    );
    const all = Object.entries(frames);
    // Each frame is compared with later ones only, so a pair is reported once. The strict
    // comparisons let frames touch.
    const overlapping = all.flatMap(([name, a], i) =>
      all
        .slice(i + 1)
        .filter(([, b]) => a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h)
        .map(([other]) => `${name} ${other}`),
    );
    expect(overlapping).toEqual([]);
  });

  it('give each number font its figures and signs', async () => {
    const { frames } = (await sheetFor('tips/crit.fnt')) as { frames: object };
    expect(Object.keys(frames)).toEqual(expect.arrayContaining([...'0123456789+-万亿']));
  });
});
