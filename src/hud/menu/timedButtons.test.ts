/*
 * Checks the red points of two menu buttons that share one layout. `show` installs the managers,
 * puts a new button on the stage and lets it settle; each test then reads `badge`, which is set on
 * the view itself and not on the button inside it.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { Data } from '#data';
import { stage } from '#engine';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { pass } from '../../base/testing';
import { View } from '../../base/View';
import { BadgeManager } from '../../core/badge/BadgeManager';
import { installManagers } from '../../core/testing';
import { eventBus } from '../../shell/eventBus';
import { CorvaskBtnView } from './CorvaskBtnView';
import layouts from './TimeLabelBaseBtnView.layout';
import { TortoiseRaceBtnView } from './TortoiseRaceBtnView';

const layout = layouts.TimeLabelBaseBtnView;
const donation = 172;
let badge: BadgeManager;
let button: View;

beforeEach(() => {
  registerLoginComponents();
  registerViewClass(CorvaskBtnView, 'CorvaskBtnView');
  registerViewClass(TortoiseRaceBtnView, 'TortoiseRaceBtnView');
  // Neither class has a layout under its own name, so both are given that of the base view.
  View.setSkinMap({ CorvaskBtnView: layout, TortoiseRaceBtnView: layout });
  Data.buildData({}, { asyncDataGetter: async () => [] });
  View.modelEventsDispatcher = eventBus;
  badge = new BadgeManager({});
});
afterEach(() => button.destroy());

async function show(Type: new () => View, race = {}): Promise<void> {
  // `raceInfo` has no `enable`, so the chain of conditions in `update` stops there and asks no
  // further manager. The race button is not shown, yet its red point is set all the same.
  const tortoiseRace = {
    raceInfo: {},
    checkIsBeginBetTime: () => false,
    times: { stage: 'waiting', until: 0, next: 0, ...race },
  };
  // Comes before the button is made, since `update` reads the managers as soon as the view is
  // created.
  installManagers({ badge, tortoiseRace });
  button = stage.addChild(new Type());
  await pass();
}

// The menu looks for red points of the buttons that stand in it, to show them while it is folded.
it('tells the menu that the castle waits for a donation', async () => {
  await show(CorvaskBtnView);
  badge.changeBadge(donation, true);
  expect(button.badge).toBe(true);
});

it.each([
  { stage: 'waiting', isLit: false },
  { stage: 'betting', isLit: true },
  { stage: 'running', isLit: false },
])('tells the menu whether bets are taken: $stage', async ({ stage, isLit }) => {
  await show(TortoiseRaceBtnView, { stage });
  expect(button.badge).toBe(isLit);
});
