/*
 * Checks AsyncQueue with jobs that write to a log or list, and polls until the queue has worked
 * through them. The first test holds a job open by hand to see what waits behind it; the second
 * holds the whole queue back through autoPlay.
 */
import { expect, it, vi } from 'vitest';
import { setErrorReporter } from '#engine';
import { AsyncQueue } from './AsyncQueue';

it('runs one job at a time, past failures and a clear', async () => {
  const report = vi.fn();
  setErrorReporter(report);
  const queue = new AsyncQueue();
  const log: string[] = [];
  const job = (name: string, end: Promise<unknown> = Promise.resolve()) =>
    queue.addItem(name, async () => {
      log.push(`${name} begins`);
      await end.finally(() => log.push(`${name} ends`));
    });
  let endFirst = (): void => {};
  job('first', new Promise<void>((resolve) => (endFirst = resolve)));
  job('dropped');
  // The first job has already left the list and goes on; only "dropped" is lost.
  queue.clear();
  job('failing', Promise.reject(new Error('no animation')));
  job('last');
  // "failing" and "last" wait, while the running job no longer counts.
  expect(queue.queueLength).toBe(2);
  endFirst();
  // Three jobs run, with two entries each; finally logs the end of the failing one too.
  await expect.poll(() => log).toHaveLength(6);
  expect(log).toEqual(['first', 'failing', 'last'].flatMap((name) => [`${name} begins`, `${name} ends`]));
  expect(report).toHaveBeenCalledOnce();
});

it('waits for autoPlay and takes the jobs in the order of its sort handler', async () => {
  const queue = new AsyncQueue();
  const done: unknown[] = [];
  queue.autoPlay = false;
  queue.sortHandler = (one, other) => Number(one.target) - Number(other.target);
  for (const rank of [3, 1, 2]) queue.addItem(rank, (target) => done.push(target));
  expect(done).toEqual([]);
  // Turning it on starts the run, with no further addItem needed.
  queue.autoPlay = true;
  await expect.poll(() => done).toEqual([1, 2, 3]);
});
