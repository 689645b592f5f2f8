/*
 * Runs `FunctionAlertView` with its real layout against stubbed managers and a clock moved by
 * hand. `alert` opens a view, `wait` moves clock and frames together, and the checks read which
 * fights were entered and which views still stand or can be seen. The clock runs on from test to
 * test, while the record of fights is emptied before each.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Data } from '#data';
import { NodeEvent, setClock, stage, type UIComponent } from '#engine';
import { installManagers } from '../../core/testing';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi, ui } from '../../shell/ui';
import { registerLoginComponents } from '../components';
import { registerViewClass } from '../registerViewClass';
import { click, pass } from '../testing';
import { UIFacade } from '../UIFacade';
import { View } from '../View';
import { FunctionAlertView } from './FunctionAlertView';
import layouts from './FunctionAlertView.layout';

let time = 1_000_000;
const entered: unknown[] = [];
const fight = {
  isBattleSwitching: false,
  tryEnterGuildBigBossBattle: () => entered.push('guild boss'),
  tryEnterMultiBossBattle: (...ids: number[]) => entered.push(ids),
};
const show = { aryFunctionAlertViews: [] as FunctionAlertView[] };

beforeAll(() => {
  stage.size(720, 1280);
  registerLoginComponents();
  registerViewClass(FunctionAlertView, 'FunctionAlertView');
  View.setSkinMap(layouts);
  // Alert 6 leads to scene 40, which boss 7 has and boss 8 has not, so its button must enter [40,
  // 7] alone.
  Data.buildData(
    {
      gameConf: { functionNoticeTime: 15_000 },
      functionAlerts: { 1: [1, 1, '行会首领', [], 0, 0], 6: [6, 6, '多人首领', [], 40, 0] },
      MultiPlayerBosses: { 7: [7, 0, 40], 8: [8, 0, 41] },
    },
    { asyncDataGetter: async () => [] },
  );
  const vip = { getMyPrivilege: () => 1 };
  const guild = { getLoadedGuildBigBossData: async () => ({ lessTimes: 1 }) };
  installManagers({ fight, show, vip, guild });
});
beforeEach(() => {
  // Emptied in place, because `fight` pushes to this same array.
  entered.length = 0;
  setClock(() => time);
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
  return () => setClock(null);
});

/** Seconds of the clock and of the frames. */
async function wait(seconds: number): Promise<void> {
  for (; seconds > 0; seconds--) {
    // The clock moves first, so that code run in the following frames reads the new time.
    time += 1000;
    await pass(1000);
  }
}

function alert(id: number): FunctionAlertView {
  const view = new FunctionAlertView();
  // A view takes itself off this list when destroyed but never adds itself.
  show.aryFunctionAlertViews.push(view);
  view.setData(id);
  return view;
}

it.each([
  { rule: 'enters the fight of the guild by itself', closesAfter: null, fights: ['guild boss'] },
  { rule: 'lets a player alone who is on his way elsewhere', closesAfter: null, travels: true, fights: [] },
  { rule: 'lets a player alone who closes it at once', closesAfter: 0, fights: [] },
  { rule: 'lets a player alone who closes it while it counts', closesAfter: 3, fights: [] },
])('$rule', async ({ closesAfter, travels = false, fights }) => {
  fight.isBattleSwitching = travels;
  const view = alert(1);
  // 0 skips the wait but still closes, before the guild's answer is in; null leaves the view to
  // end by itself.
  if (closesAfter) await wait(closesAfter);
  if (closesAfter !== null) view.close();
  // Beyond the 10 s until automatic entry but within the 15 s a notice lasts, so an untouched view
  // is closed by its countdown.
  await wait(12);
  expect([entered, view.destroyed, show.aryFunctionAlertViews.length]).toEqual([fights, true, 0]);
});

it('leads to the boss, and remembers that it shall not come again', () => {
  const view = alert(6);
  view.chkPop.selected = true;
  view.chkPop.event(NodeEvent.CHANGE);
  click((view as unknown as { btnFunc: UIComponent }).btnFunc);
  expect([entered, FunctionAlertView.isNoPop(6), FunctionAlertView.isNoPop(1)]).toEqual([
    [[40, 7]],
    true,
    false,
  ]);
});

it('waits out of sight while a fight hides notices', async () => {
  Object.assign(gameGlobal, { curBattle: { hidesNotices: true } });
  const view = alert(6);
  expect(view.visible).toBe(false);
  gameGlobal.curBattle = null;
  await pass(200);
  expect(view.visible).toBe(true);
  view.close();
});

it('waits for its turn, and makes room for one that will act by itself', async () => {
  const [first, second] = [alert(6), alert(6)];
  const seen = () => [first, second].map(({ visible }) => visible);
  expect(seen()).toEqual([true, false]);
  // Uses up 14 of the first alert's 15 s. Its time begins anew once it is seen again, so it still
  // stands 10 s after the guild's alert closes.
  await wait(14);
  const guildBoss = alert(1);
  await pass(200);
  expect([...seen(), guildBoss.visible]).toEqual([false, false, true]);
  guildBoss.close();
  await wait(10);
  expect(seen()).toEqual([true, false]);
  first.close();
  await pass(200);
  expect(second.visible).toBe(true);
  second.close();
});
