/*
 * Drives ViewStack with pages whose arrival the tests decide, so that they can look at the time
 * between asking for a page and having it. `slowPage` gives a class for `setItems` and an `arrive`
 * that answers the waiting `create` calls. Making, showing and hiding go to the shared `log`,
 * where their order can be compared. Because the stack works in promise steps, `arrive` ends with
 * `settle`.
 */
import { describe, expect, it } from 'vitest';
import { Box, createComp, setErrorReporter, type UIComponent } from '#engine';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { pass, settle } from '../testing';
import { type Page, type PageCreator, ViewStack } from './ViewStack';

const log: string[] = [];

/** A page class that comes when `arrive` is called. */
function slowPage(name: string) {
  // One entry for each `create` call that has no answer yet; `arrive` answers them together and
  // empties the list.
  let waiting: ((page: Page | null) => void)[] = [];
  class SlowPage extends Box {
    static create = (): Promise<Page | null> => {
      log.push(`make ${name}`);
      return new Promise((resolve, reject) => {
        // Null stands for a failed load here: it rejects and does not resolve with null.
        waiting.push((page) => (page ? resolve(page) : reject(new Error('lost'))));
      });
    };
    awaken(): void {
      log.push(`show ${name}`);
    }
    sleep(): void {
      log.push(`hide ${name}`);
    }
  }
  const arrive = async (page: Page | null = new SlowPage()): Promise<Page | null> => {
    for (const resolve of waiting) resolve(page);
    waiting = [];
    await settle();
    return page;
  };
  return { creator: SlowPage as unknown as PageCreator, arrive };
}

describe('a view stack', () => {
  it('makes each page once, when it is needed, and shows only the selected one', async () => {
    log.length = 0;
    const [first, second] = [slowPage('first'), slowPage('second')];
    const stack = new ViewStack();
    stack.setItems([first.creator, second.creator], false);
    expect(log).toEqual([]);
    stack.selectedIndex = 0;
    // Both calls come before the page does and share the promise in `defer`, so 'make second' is
    // logged once.
    const views = [stack.getView(1), stack.getView(1)];
    const [shown, kept] = [await first.arrive(), await second.arrive()];
    expect(await Promise.all(views)).toEqual([kept, kept]);
    expect([shown?.visible, kept?.visible, await stack.getIndexByInstance(kept!)]).toEqual([true, false, 1]);
    stack.selectedIndex = 1;
    // Even a finished page is shown after an await, so `visible` changes only after some promise
    // steps.
    await settle();
    expect([shown?.visible, kept?.visible]).toEqual([false, true]);
    expect(log).toEqual(['make first', 'make second', 'show first', 'hide first', 'show second']);
  });

  it('has the page before the player look again when what it shows may be old', async () => {
    eventBus.offAll(); // the stacks of earlier tests
    const [hidden, shown] = [slowPage('hidden'), slowPage('shown')];
    const stack = new ViewStack();
    stack.setItems([hidden.creator, shown.creator], false);
    for (const [index, { arrive }] of [hidden, shown].entries()) {
      stack.selectedIndex = index;
      await arrive();
    }
    log.length = 0;
    for (const event of [GameEvent.NET_RECONNECTED, GameEvent.USER_LEVEL_UP]) eventBus.event(event);
    await pass();
    stack.destroy();
    // The stack has left the bus by now, so this adds no second 'show shown'.
    eventBus.event(GameEvent.NET_RECONNECTED);
    await pass();
    expect(log).toEqual(['show shown']);
  });

  it('tells a page its position while others are still on their way', async () => {
    const [first, second] = [slowPage('first'), slowPage('second')];
    const stack = new ViewStack();
    stack.setItems([first.creator, second.creator], false);
    void stack.getView(0);
    void stack.getView(1);
    const page = new Box();
    // Neither page has an instance yet, so the search must wait for the promises. The second
    // settles it alone, while the first is still pending.
    const position = stack.getIndexByInstance(page);
    await second.arrive(page);
    expect(await position).toBe(1);
    await first.arrive();
  });

  it('tries a page again that failed', async () => {
    setErrorReporter(() => {});
    const page = slowPage('page');
    const stack = new ViewStack();
    stack.setItems([page.creator], false);
    stack.selectedIndex = 0;
    await page.arrive(null);
    // Selecting 0 again at once would do nothing, as the setter returns early for an equal index.
    // The way over -1 makes it a change.
    stack.selectedIndex = -1;
    stack.selectedIndex = 0;
    const made = await page.arrive();
    expect(made?.visible).toBe(true);
  });

  it('throws away what arrives after its end', async () => {
    const page = slowPage('page');
    const stack = new ViewStack();
    stack.setItems([page.creator], false);
    const view = stack.getView(0);
    // The page is still being made. When it comes, `createPage` finds the stack destroyed,
    // destroys the page too and answers null.
    stack.destroy();
    const late = await page.arrive();
    expect([await view, late?.destroyed]).toEqual([null, true]);
    await expect(stack.getView(0)).rejects.toThrow();
  });

  it('of a layout builds its pages from their layouts, for the owner of the names', async () => {
    const stack = new ViewStack();
    const page = {
      type: 'Box',
      name: 'item0',
      child: [{ type: 'Label', props: { var: 'lblName', text: '页' } }],
    };
    // No dialog is around the stack, so the stack itself becomes owner of the names and gets
    // `lblName`.
    createComp({ type: 'ViewStack', props: { selectedIndex: 0 }, child: [page] }, stack);
    await settle();
    const [child] = stack.children as UIComponent[];
    expect([stack.numChildren, child?.visible]).toEqual([1, true]);
    expect((stack as unknown as { lblName: { text: string } }).lblName.text).toBe('页');
  });
});
