import type { CDPSession, Page } from 'playwright-core';
import type * as engine from '#engine';

interface GamePage {
  engine: typeof engine;
  bench: typeof import('./page');
}

interface Leftovers {
  listeners: number;
  timers: number;
  textures: number;
  /** Views and components, in a pool or anywhere else. */
  nodes: number;
  /** What they have drawn, which the renderer may still hold. */
  drawings: number;
  pageListeners: number;
}

const warmUp = 100;

/** What is still there after a dialog has been opened and closed that often: by kind, what has grown. */
export async function findDialogLeaks(page: Page, dialogName: string, times: number): Promise<Leftovers> {
  const inspector = await page.context().newCDPSession(page);
  await inspector.send('Performance.enable');
  const open = (count: number) =>
    page.evaluate(([name, wanted]) => (globalThis as unknown as GamePage).bench.openAndClose(name, wanted), [
      dialogName,
      count,
    ] as const);
  await open(warmUp); // caches and pools fill once
  const before = await countLive(page, inspector);
  await open(times);
  const after = await countLive(page, inspector);
  const kinds = Object.keys(before) as (keyof Leftovers)[];
  return Object.fromEntries(
    kinds.map((kind) => [kind, Math.max(0, after[kind] - before[kind])]),
  ) as unknown as Leftovers;
}

/** Counts what the garbage collector cannot take: whatever somebody still holds. */
export async function countLive(page: Page, inspector: CDPSession): Promise<Leftovers> {
  // What the page has let go last, such as a dialog just closed, only falls to the second collection.
  await inspector.send('HeapProfiler.collectGarbage');
  const count = (prototype: string, measure: string): Promise<number> =>
    countObjects(inspector, prototype, measure);
  const counts = {
    listeners: await count(
      'engine.EventDispatcher.prototype',
      `function () {
        const sizeOf = (table) => [...(table?.values() ?? [])].reduce((sum, list) => sum + list.length, 0);
        return this.reduce((sum, each) => sum + sizeOf(each.listeners) + sizeOf(each.hooks), 0);
      }`,
    ),
    timers: await page.evaluate(() => (globalThis as unknown as GamePage).engine.timers.count),
    textures: await count(
      'Object.getPrototypeOf(engine.Texture.fromImage(new Image(), "").source)',
      'function () { return this.length; }',
    ),
    nodes: await count('engine.DisplayNode.prototype', 'function () { return this.length; }'),
    drawings: await count('Object.getPrototypeOf(engine.stage.view)', 'function () { return this.length; }'),
  };
  const { metrics } = await inspector.send('Performance.getMetrics');
  return { ...counts, pageListeners: metrics.find(({ name }) => name === 'JSEventListeners')?.value ?? 0 };
}

/** The inspector collects garbage before it lists the objects of a prototype. */
async function countObjects(inspector: CDPSession, prototype: string, measure: string): Promise<number> {
  const objectGroup = 'bench';
  const { result } = await inspector.send('Runtime.evaluate', { expression: prototype, objectGroup });
  const { objects } = await inspector.send('Runtime.queryObjects', {
    prototypeObjectId: result.objectId!,
    objectGroup,
  });
  const counted = await inspector.send('Runtime.callFunctionOn', {
    objectId: objects.objectId!,
    functionDeclaration: measure,
    returnByValue: true,
  });
  await inspector.send('Runtime.releaseObjectGroup', { objectGroup });
  return counted.result.value as number;
}
