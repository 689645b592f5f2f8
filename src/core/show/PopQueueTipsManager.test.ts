/*
 * Drives the pop-up queue with fake pop-ups whose opening is a promise that the test itself
 * settles. `add` queues one and `shown` records each opening, so a name that was taken away and
 * opened again stands there twice. `end` settles the promise of the open pop-up and then lets the
 * queue react before the expectations read `shown`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { settle } from '../../base/testing';
import { installManagers } from '../testing';
import { PopQueueTipsManager } from './PopQueueTipsManager';

const guide = { speech: null as Promise<void> | null };
let queue: PopQueueTipsManager;
/** What was opened, in this order. */
let shown: string[];
/** Ends the pop-up of a name. */
const finish = new Map<string, (failed?: boolean) => void>();

beforeEach(() => {
  installManagers({ guide });
  queue = new PopQueueTipsManager();
  shown = [];
});

function add(name: string, order: number, closes = false): void {
  const open = () =>
    new Promise<void>((resolve, reject) => {
      shown.push(name);
      // Opening a name again replaces its entry, so `end('returns')` settles the second opening
      // and not the one that `close` has already settled.
      finish.set(name, (failed) => (failed ? reject('refused') : resolve()));
    });
  // Closing settles the promise of `open` too, so the queue's `run` wakes up for an item that is
  // no longer the current one and must not start the next.
  const close = closes ? vi.fn(async () => finish.get(name)!()) : undefined;
  queue.addItem({ order, open, close });
}

async function end(name: string, failed = false): Promise<void> {
  finish.get(name)!(failed);
  await settle();
}

it('shows one at a time, the most important first, and goes on after a failure', async () => {
  // Nothing is open yet, so this one starts at once despite its low order; the other three are
  // sorted when it ends: 9, 8, 1.
  add('first', 1);
  add('gift', 8);
  add('tip', 1);
  add('sign-in', 9);
  await end('first', true);
  await end('sign-in');
  await end('gift');
  expect(shown).toEqual(['first', 'sign-in', 'gift', 'tip']);
});

it('shows again what was taken away, but not what the player closed while it was held', async () => {
  add('stays', 5);
  await queue.stopItem();
  await end('stays');
  expect(shown).toEqual(['stays']);
  queue.pause = true;
  add('returns', 5, true);
  add('last', 1);
  await queue.stopItem();
  await settle();
  expect(shown).toEqual(['stays', 'returns']);
  queue.pause = true;
  await end('returns');
  expect(shown).toEqual(['stays', 'returns', 'returns', 'last']);
});

it('is held by an urgent one, which comes first afterwards', async () => {
  add('gift', 8);
  add('urgent', 999);
  add('other', 9);
  await end('gift');
  expect(shown).toEqual(['gift']);
  // Letting the queue go opens the urgent one synchronously, so no `settle` is needed before the
  // check.
  queue.pause = true;
  expect(shown).toEqual(['gift', 'urgent']);
});

it('lets nobody be interrupted who is speaking', async () => {
  let fallSilent!: () => void;
  guide.speech = new Promise((resolve) => {
    fallSilent = resolve;
  });
  add('gift', 8);
  await settle();
  expect(shown).toEqual([]);
  // The queue has already picked up the promise and waits for it, so clearing the field does not
  // release the gift; `fallSilent` does.
  guide.speech = null;
  fallSilent();
  await settle();
  expect(shown).toEqual(['gift']);
});
