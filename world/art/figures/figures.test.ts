import { createCanvas } from '@napi-rs/canvas';
import { expect, it } from 'vitest';
import { readSkeleton } from '../../../src/engine/skeleton/readSkeleton';
import { ModelSizeTable } from '../../../src/scene/modelTables';
import { citizenNames, fighterFigures, monsterNames } from './catalog';
import { clipFile, clipPage } from './clips/clips';
import { effectClip } from './clips/effectClips';
import { modelSizes } from './modelTables';
import { citizenFigures } from './rows/citizens';
import { namedEffects, skillEffects } from './rows/effects';
import { skeletonFor } from './skeleton/skeletonFor';

/** Of 255: what the eye sees end in a straight line. */
const strongAlpha = 60;

it('has a figure for everybody whom the tables name', () => {
  const missing = [
    ...[...monsterNames.values()].filter((name) => !fighterFigures[name]),
    ...[...citizenNames.values()].filter((name) => !citizenFigures[name]),
  ];
  expect(missing).toEqual([]);
});

it('agrees with the client on the sizes of models: otherwise run "npx tsx tools/models.ts"', () => {
  expect(ModelSizeTable).toEqual(modelSizes());
});

it('places all frames of a clip on its page, seen from the foot point', () => {
  const page = clipPage('fight.d/monster/3051/2_run')!;
  expect(page.frames).toHaveLength(8);
  for (const { x, y, left, top, width, height } of page.frames) {
    expect(left + width).toBeLessThanOrEqual(page.width);
    expect(top + height).toBeLessThanOrEqual(page.height);
    // The figure stands on its origin.
    expect([x < 0, x + width > 0, y < -40, y + height >= 0]).toEqual([true, true, true, true]);
  }
  expect(clipFile(page)).toMatchObject({ mc: { clip: { frameRate: 14 } }, res: { 0: { x: 0, y: 0 } } });
  expect(clipPage('item.d/101')).toBeNull();
});

it('cuts no effect off at the edges of its frames', () => {
  const rows = [...Object.entries(skillEffects), ...Object.entries(namedEffects)];
  // Air that streams past comes from beyond.
  const ones = new Map(rows.filter(([, { kind }]) => kind !== 'rush').map(([name, row]) => [row.kind, name]));
  const cutOff = [...ones].filter(([, name]) => {
    const clip = effectClip(Number(name) ? `fight.d/effect/${name}/0` : name)!;
    return clip.frames.some(({ x, y, width, height }, frame) => {
      const canvas = createCanvas(width, height);
      const context = canvas.getContext('2d');
      context.translate(-x, -y);
      clip.paint(context, frame);
      const edges = [
        context.getImageData(0, 0, width, 1),
        context.getImageData(0, height - 1, width, 1),
        context.getImageData(0, 0, 1, height),
        context.getImageData(width - 1, 0, 1, height),
      ];
      return edges.some(({ data }) => data.some((value, at) => at % 4 === 3 && value > strongAlpha));
    });
  });
  expect(cutOff).toEqual([]);
});

it('draws whatever a role may wear or ride', () => {
  const parts = ['weapon/3005/2_attack', 'wings/7/0_stand', 'shield/1/show', 'blade/1002/2_skill'];
  const paths = [...parts, 'horse/100000/4_run', 'flyWheel/3/1', 'shadow/1/0', 'Phalanx/2/0'];
  expect(paths.filter((path) => !clipPage(`fight.d/${path}`))).toEqual([]);
});

it('keeps the weapon in step with the body that holds it', () => {
  for (const motion of ['stand', 'run', 'attack', 'battack', 'dead']) {
    const frames = ['roleSp/1001', 'weapon/3001'].map(
      (folder) => clipPage(`fight.d/${folder}/2_${motion}`)!.frames.length,
    );
    expect(frames[0]).toBe(frames[1]);
  }
});

it.each(['spine.d/hero/zhanshi_nan.sk', 'spine.d/hero/zhanshi_nv.sk', 'ani.d/chenggong.sk'])(
  'writes %s so that the client can read it, and only whole',
  (path) => {
    const bytes = skeletonFor(path)!;
    const { animations, slots, skins } = readSkeleton(bytes.buffer);
    expect(animations[0]!.durationMs).toBeGreaterThan(500);
    expect(skins[0]!.slots).toHaveLength(slots.length);
    for (const share of [0.01, 0.3, 0.6, 0.99]) {
      expect(() => readSkeleton(bytes.buffer.slice(0, Math.floor(bytes.length * share)))).toThrow();
    }
  },
);
