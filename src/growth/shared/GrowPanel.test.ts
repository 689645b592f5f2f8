/*
 * Checks what GrowPanel shows and what a tap on its button does, on a panel built from the real
 * layouts. `createPanel` registers classes, layouts and the event bus before it constructs the
 * panel, and gives each test a new bag with 10 gold, so that gold added in one test doesn't reach
 * the next.
 */
import { expect, it, vi } from 'vitest';
import { Data } from '#data';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { click, pass } from '../../base/testing';
import { View } from '../../base/View';
import { CurrencyId } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi } from '../../shell/ui';
import { CostRow } from './CostRow';
import { GrowPanel, type Step } from './GrowPanel';
import layouts from './shared.layout';

/**
 * Prices of `owned` and `owned + 1` lie on either side of what can be paid.
 */
const owned = 10;
const price = (gold: number) => [new Data.ItemInfo([CurrencyId.GOLD, gold])];

async function createPanel(): Promise<GrowPanel> {
  registerLoginComponents();
  registerViewClass(CostRow, 'CostRow');
  registerViewClass(GrowPanel, 'GrowPanel');
  View.setSkinMap(layouts);
  View.modelEventsDispatcher = eventBus;
  installUi({ toast() {} } as never);
  gameGlobal.me = { gold: owned } as typeof gameGlobal.me;
  const panel = new GrowPanel();
  await pass();
  // Readiness is worked out from the step's costs and not from this row, so drawing nothing here
  // leaves the results the same.
  panel.viewCosts.show = () => {};
  return panel;
}

// `clear` and `show(null)` both take the button away, but only `show(null)` puts up the mark for
// the top.
it('offers nothing before it knows a step, at the top, and while another choice loads', async () => {
  const panel = await createPanel();
  const { btnGrow, lblTop } = panel;
  const seen = () => [btnGrow.visible, lblTop.visible];
  expect(seen()).toEqual([false, false]);
  panel.show({ label: '升级', take() {} });
  expect(seen()).toEqual([true, false]);
  panel.clear();
  expect(seen()).toEqual([false, false]);
  panel.show(null);
  expect(seen()).toEqual([false, true]);
});

// Each step is spread over the defaults, so a row names just what matters to its rule. The free
// step is taken at a price of 99 with 10 owned, yet has no red point, because `isReady` leaves
// free steps out.
it.each<{ rule: string; step: Partial<Step>; does: string; badge: boolean }>([
  { rule: 'takes what can be paid', step: { costs: price(owned) }, does: 'take', badge: true },
  { rule: 'helps to what is short', step: { costs: price(owned + 1) }, does: 'lack', badge: false },
  { rule: 'takes no unmet condition', step: { condition: '需要达到50级' }, does: '', badge: false },
  {
    rule: 'only tells what is not paid now',
    step: { costs: price(99), isFree: true },
    does: 'take',
    badge: false,
  },
  { rule: 'has the red point that it is given', step: { badge: false }, does: 'take', badge: false },
])('$rule', async ({ step, does, badge }) => {
  const panel = await createPanel();
  const done = vi.fn();
  panel.show({ label: '升级', take: () => done('take'), lack: () => done('lack'), ...step });
  expect(panel.btnGrow.badge).toBe(badge);
  click(panel.btnGrow);
  // No call joins to an empty string, and a second one would give "take,take", so this also checks
  // that a tap acts once.
  expect(done.mock.calls.join()).toBe(does);
});

it('follows the bag', async () => {
  const panel = await createPanel();
  panel.show({ label: '升级', costs: price(owned + 1), isGrayWhenShort: true, take() {} });
  expect([panel.btnGrow.badge, panel.btnGrow.gray]).toEqual([false, true]);
  // The 11th gold meets the price, but the panel looks again only when the event arrives.
  gameGlobal.me!.gold++;
  eventBus.event(GameEvent.ITEM_CHANGED, []);
  expect([panel.btnGrow.badge, panel.btnGrow.gray]).toEqual([true, false]);
});
