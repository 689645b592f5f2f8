/*
 * Answers overlapping requests by hand, out of order, to check which results LatestOnly lets
 * through.
 */
import { expect, it } from 'vitest';
import { LatestOnly } from './LatestOnly';

it('gives the answer for the latest selection only, and none to a closed view', async () => {
  const view = { destroyed: false };
  const latest = new LatestOnly(view);
  const answers: ((row: string) => void)[] = [];
  const select = () => latest.of(new Promise<string>((resolve) => answers.push(resolve)));

  const [first, second] = [select(), select()];
  // The later request is answered first, so the older answer arrives when it is already outdated.
  answers[1]!('second');
  answers[0]!('first');
  expect(await Promise.all([first, second])).toEqual([undefined, 'second']);

  const failed = latest.of(Promise.reject(new Error('offline')));
  // This call outdates the rejected one before its error is handled, so that error is swallowed.
  const last = select();
  expect(await failed).toBeUndefined();
  view.destroyed = true;
  answers[2]!('last');
  expect(await last).toBeUndefined();
});
