/*
 * Feeds the loader two pages through a mocked request and lets a bare event dispatcher play the
 * list, so that one row arrives twice.
 */
import { expect, it, vi } from 'vitest';
import { EventDispatcher, type ListBase, NodeEvent } from '#engine';
import { netService } from '../net/netService';
import { RankingLoader } from './RankingLoader';

it('shows who was overtaken between two pages once, at his new place', async () => {
  const pages = [
    [1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
    [9, 11],
  ];
  vi.spyOn(netService, 'sendAndWait').mockImplementation(
    async () => ({ data: pages.shift()!.map((id) => ({ id })) }) as never,
  );
  const scrollBar = Object.assign(new EventDispatcher(), { value: 100, max: 100 });
  const list = Object.assign(new EventDispatcher(), { scrollBar, array: [] }) as unknown as ListBase;
  new RankingLoader().show(list, { type: 1 }, () => {});
  await vi.waitFor(() => expect(list.array).toHaveLength(10));
  // The bar stands at its maximum, so this change brings the second page.
  scrollBar.event(NodeEvent.CHANGE);
  // Id 9 loses its old place before 10 and comes back at the head of the second page.
  await vi.waitFor(() =>
    expect(list.array).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 10, 9, 11].map((id) => ({ id }))),
  );
});
