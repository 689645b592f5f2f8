/*
 * Checks the shared pools through the static get and put. Objects used here stay out of the pool
 * unless they are put back, so the first test leaves none behind for the second.
 */
import { expect, it } from 'vitest';
import { ObjectPool } from './ObjectPool';

class Tip {
  destroyed = false;
  resets = 0;
  reset(): void {
    this.resets++;
  }
}
class WideTip extends Tip {}

it('hands out the oldest free object, each once, and never one that was destroyed', () => {
  const [first, gone, last] = [new Tip(), new Tip(), new Tip()];
  // Putting the first one twice resets it twice but stores it once, as the pool is a set.
  for (const tip of [first, first, gone, last]) ObjectPool.put(tip);
  gone.destroyed = true;
  // The second get drops the destroyed object on its way to the last one.
  expect([ObjectPool.get(Tip), ObjectPool.get(Tip), first.resets]).toEqual([first, last, 2]);
  expect([first, gone, last]).not.toContain(ObjectPool.get(Tip));
});

it('keeps the objects of a derived class apart', () => {
  ObjectPool.put(new WideTip());
  expect(ObjectPool.get(Tip)).not.toBeInstanceOf(WideTip);
  expect(ObjectPool.get(WideTip)).toBeInstanceOf(WideTip);
});
