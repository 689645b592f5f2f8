/*
 * Drives PagedListLoader with a bare list and a replaced netService whose requests wait until the
 * test answers them. Scroll events, frames and answers are then played in a chosen order, and the
 * rows and the requests sent are compared. This shows when a page is asked for, repeated or
 * dropped.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { EventDispatcher, type ListBase, NodeEvent, stepFrame } from '#engine';
import { netService } from '../net/netService';
import { PagedListLoader } from './PagedListLoader';

// The spy sits on the shared netService and would otherwise carry over into the next test.
afterEach(() => vi.restoreAllMocks());

/** The parts of a list that paging touches, at the end of its scroll way. */
function createList(): ListBase {
  // The value equals the maximum, which puts the list at its end, so a CHANGE event can call for
  // the next page.
  const scrollBar = Object.assign(new EventDispatcher(), { value: 100, max: 100 });
  return Object.assign(new EventDispatcher(), { scrollBar, array: [] }) as unknown as ListBase;
}

class RankReq {
  startCount?: number[];
}

/** Keeps the requests, to be answered by hand. */
function serve() {
  // In the order of sending, so an index picks the request to answer; null makes it fail.
  const requests: { startCount?: number[]; answer(data: unknown[] | null): Promise<void> }[] = [];
  vi.spyOn(netService, 'sendAndWait').mockImplementation((request) => {
    return new Promise((resolve, reject) => {
      const { startCount } = request as RankReq;
      const answer = (data: unknown[] | null): Promise<void> => {
        if (data) resolve({ data } as never);
        else reject(new Error('late'));
        // Waits for a timer, which runs after pending promise callbacks: the loader has dealt with
        // the answer before the test goes on.
        return new Promise((received) => setTimeout(received));
      };
      requests.push({ startCount, answer });
    });
  });
  return requests;
}

it('loads the next page at the end of the list, until one comes short', async () => {
  const requests = serve();
  const list = createList();
  const loader = new PagedListLoader();
  loader.bindTarget(list, 2, RankReq, null);
  const scroll = () => list.scrollBar!.event(NodeEvent.CHANGE);

  loader.dataReset();
  // The first page is still on its way, so this must send nothing.
  scroll(); // one page at a time
  await requests[0]!.answer([1, 2]);
  scroll();
  // The failed page adds no rows, so the next scroll asks for the same start, 2, again.
  await requests[1]!.answer(null);
  scroll();
  // One row where two were asked for marks the end: the scroll after it sends no fourth request.
  await requests[2]!.answer([3]);
  scroll();
  expect(list.array).toEqual([1, 2, 3]);
  expect(requests.map(({ startCount }) => startCount)).toEqual([
    [0, 2],
    [2, 2],
    [2, 2],
  ]);
});

it('loads on by itself while the rows do not fill the list', async () => {
  const requests = serve();
  const list = createList();
  // Nothing to scroll yet, so no scroll event could ask for more; the next frame has to do it.
  Object.assign(list.scrollBar!, { value: 0, max: 0 });
  const loader = new PagedListLoader();
  loader.bindTarget(list, 2, RankReq, null);
  loader.dataReset();
  await requests[0]!.answer([1, 2]);
  stepFrame(16);
  expect(requests).toHaveLength(2);
  // Now there is a way to scroll and the list stands at its top, so loading must pause after the
  // second page.
  Object.assign(list.scrollBar!, { max: 30 });
  await requests[1]!.answer([3, 4]);
  stepFrame(16);
  expect(requests).toHaveLength(2);
});

it('asks again for a first page that failed, and calls the list empty only when the server has said so', async () => {
  const requests = serve();
  const list = createList();
  const emptyView = { visible: true };
  // Shows the empty view whenever an array without rows is assigned, so the test can tell whether
  // the loader did that too early.
  Object.defineProperty(list, 'array', { set: (rows: unknown[]) => (emptyView.visible = !rows.length) });
  Object.assign(list, { emptyView });
  const loader = new PagedListLoader();
  loader.bindTarget(list, 2, RankReq, null);
  loader.dataReset();
  await requests[0]!.answer(null);
  // Noted before the retry: a failure says nothing about whether there are rows.
  const isCalledEmpty = [emptyView.visible];
  // Six seconds of frames give the loader time to repeat the request by itself.
  for (let second = 0; second < 6; second++) stepFrame(1000);
  await requests[1]!.answer([]);
  expect([...isCalledEmpty, emptyView.visible]).toEqual([false, true]);
});

it('drops answers that belong to what the list showed before', async () => {
  const requests = serve();
  const list = createList();
  const loader = new PagedListLoader();
  loader.bindTarget(list, 2, RankReq, null);
  loader.dataReset();
  // The second reset outdates the first request, whose two rows must not appear.
  loader.dataReset();
  await requests[0]!.answer(['old', 'old']);
  await requests[1]!.answer(['new']);
  expect(list.array).toEqual(['new']);

  loader.dataReset();
  // Leaving the display outdates the open request too; the list stays as empty as the reset left
  // it.
  list.event(NodeEvent.UNDISPLAY);
  await requests[2]!.answer(['too late']);
  expect(list.array).toEqual([]);
});
