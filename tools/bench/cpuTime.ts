import type { Page } from 'playwright-core';
import { median } from './median';
import type { BenchPage } from './page';

const rounds = 40;
const warmUp = 8;

/**
 * Milliseconds of processor time that each of these works takes, and of the others for one of the first. The clock of
 * a page counts in coarse steps, and what else the machine does with it; the inspector counts only what the page
 * itself has computed. The works run in turns, so that a slow moment meets all alike.
 */
export async function timeWorks(
  page: Page,
  names: readonly string[],
): Promise<{ ms: number[]; ratio: number }> {
  const inspector = await page.context().newCDPSession(page);
  await inspector.send('Performance.enable', { timeDomain: 'threadTicks' });
  const usedMs = async (): Promise<number> => {
    const { metrics } = await inspector.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'DevToolsCommandDuration')!.value * 1000;
  };
  const times = names.map(() => [] as number[]);
  for (let round = 0; round < warmUp + rounds; round++) {
    for (const [index, name] of names.entries()) {
      await page.evaluate((work) => (globalThis as unknown as BenchPage).bench.prepare(work), name);
      const before = await usedMs();
      const count = await page.evaluate((work) => (globalThis as unknown as BenchPage).bench.run(work), name);
      const time = ((await usedMs()) - before) / count;
      if (round >= warmUp) times[index]!.push(time);
    }
  }
  await inspector.detach();
  const [first, second = first] = times;
  return { ms: times.map(median), ratio: median(first!.map((time, round) => time / second![round]!)) };
}
