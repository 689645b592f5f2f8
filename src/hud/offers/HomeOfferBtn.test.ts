/*
 * Drives offers through the real controller, with a home screen reduced to one row. `start` fills
 * in what an offer leaves out, builds the row and starts the buttons; the tests then answer
 * `find`, raise events or let time pass, and look at what stands in the row.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { runtimeClasses, setClock, stage } from '#engine';
import { HBox } from '../../base/component/HBox';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { click, pass } from '../../base/testing';
import { View } from '../../base/View';
import { installManagers } from '../../core/testing';
import { eventBus } from '../../shell/eventBus';
import { installUi } from '../../shell/ui';
import type { ViewName } from '../../shell/ViewName';
import type { HomeDlg } from '../HomeDlg';
import { TimeLabelBaseBtnView } from '../menu/TimeLabelBaseBtnView';
import layouts from '../menu/TimeLabelBaseBtnView.layout';
import { HomeActivityBtnCtrl } from './HomeActivityBtnCtrl';
import { type HomeOffer, homeOffer } from './HomeOffer';

const changed = 'testOfferChanged';
const showMain = vi.fn(async () => {});
let clockMs = 1_000_000;
let box: HBox;
let buttons: HomeActivityBtnCtrl;

function start(...offers: Partial<HomeOffer>[]): void {
  const usual: HomeOffer = {
    order: 1,
    box: 'boxMenuTop1',
    skin: '',
    events: [changed],
    screen: 'SaleDlg' as ViewName,
    find: () => true,
  };
  // The offers are named by their index: `Sale0HomeBtn`, `Sale1HomeBtn` and so on.
  HomeActivityBtnCtrl.offers = Object.fromEntries(
    offers.map((offer, index) => [`Sale${index}HomeBtn`, homeOffer({ ...usual, ...offer })]),
  );
  box = stage.addChild(new HBox());
  const addMenuBoxButton = (to: HBox, button: View, index = to.numChildren) => to.addChildAt(button, index);
  const home = { boxMenuTop1: box, addMenuBoxButton };
  buttons = new HomeActivityBtnCtrl(home as unknown as HomeDlg);
  buttons.init();
}

beforeEach(() => {
  setClock(() => clockMs);
  registerLoginComponents();
  registerViewClass(TimeLabelBaseBtnView, 'TimeLabelBaseBtnView');
  View.setSkinMap({ ...layouts });
  // Gives the screen name a class, which is what `showMain` is expected to receive in the last
  // test.
  runtimeClasses.set('SaleDlg', View);
  installUi({ showMain } as never);
  installManagers({ badge: { on: vi.fn(), off: vi.fn() } });
});
afterEach(() => {
  buttons.destroy();
  box.destroy();
  runtimeClasses.delete('SaleDlg');
});

it('follows the latest question, whichever is answered last', async () => {
  const answers: ((isOn: boolean) => void)[] = [];
  // Each call of `find` leaves its answer open, so the test decides which question is answered
  // first.
  start({ find: () => new Promise<boolean>((resolve) => answers.push(resolve)) });
  // Asks a second time while the first question is still open.
  eventBus.event(changed);
  answers[1]!(true);
  await pass();
  // The older answer comes last and says no; it must not take the button away.
  answers[0]!(false);
  await pass();
  expect(box.numChildren).toBe(1);
  eventBus.event(changed);
  answers[2]!(false);
  await pass();
  expect(box.numChildren).toBe(0);
});

it('has its place among the others, whichever comes first', async () => {
  const answers: (() => void)[] = [];
  const late = () => new Promise<boolean>((resolve) => answers.push(() => resolve(true)));
  // The width of a button equals its order, so the widths tell who stands where. The fourth offer
  // has no late answer and is there before the others.
  start(...[1, 2, 3].map((order) => ({ order, size: [order, order] as const, find: late })), {
    order: 0,
    size: [9, 9],
    isFirst: true,
  });
  for (const index of [1, 0, 2]) {
    answers[index]!();
    await pass();
  }
  // The row grows from [9, 2] to [9, 2, 1] and then to [9, 3, 2, 1]: a higher order stands further
  // left, but behind the one that is first.
  expect(box.children.map(({ width }) => width)).toEqual([9, 3, 2, 1]);
});

it('goes when its time is over, and comes back for the next offer', async () => {
  let endsAt = clockMs + 2000;
  start({ find: () => endsAt > clockMs, endsAt: () => endsAt, hasCountdown: true });
  await pass();
  expect(box.numChildren).toBe(1);
  // The clock is moved by hand along with the timers. The offer ends after two of the four steps,
  // and the end of the countdown asks `find` again, which now says no.
  for (let second = 0; second < 4; second++) {
    clockMs += 1000;
    await pass(1000);
  }
  expect(box.numChildren).toBe(0);
  endsAt = clockMs + 5000;
  // Nothing looks for a new offer by itself after the end, so an event has to ask.
  eventBus.event(changed);
  await pass();
  expect(box.numChildren).toBe(1);
});

it('has a red point for what its feature knows, whether that came before the button or after', async () => {
  const badgeEvent = 'testOfferBadge';
  let isOn = false;
  const badges = () => box.children.map((button) => (button as View).badge);
  start({ find: () => isOn, badgeEvent });
  // There is no button yet; the value has to be kept for the one that is built later.
  eventBus.event(badgeEvent, true);
  isOn = true;
  eventBus.event(changed);
  await pass();
  expect(badges()).toEqual([true]);
  eventBus.event(badgeEvent, false);
  expect(badges()).toEqual([false]);

  // The second half asks the offer itself through `hasBadge`, which is read again at each check.
  buttons.destroy();
  start({ hasBadge: () => isOn });
  await pass();
  expect(badges()).toEqual([true]);
  isOn = false;
  eventBus.event(changed);
  await pass();
  expect(badges()).toEqual([false]);
});

it.each([false, true])(
  'opens its screen with what is on offer; with a countdown: %s',
  async (hasCountdown) => {
    // The mock is shared by all tests, so earlier calls would be counted too.
    showMain.mockClear();
    start({ find: () => 'half price', params: (offer, hintIndex) => [offer, hintIndex], hasCountdown });
    await pass();
    const button = box.getChildAt(0) as View;
    // With a countdown the button sits inside a view, which passes the tap on as its own click.
    click(button instanceof TimeLabelBaseBtnView ? button.btnFunc : button);
    // -1 stands for no hint, as this offer has none.
    expect(showMain).toHaveBeenCalledExactlyOnceWith(View, { params: ['half price', -1] });
  },
);
