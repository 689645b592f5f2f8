/*
 * Tests which revival the dialog asks for, when, and how often. die() builds the tables for one
 * scene, opens the dialog and returns it; wait() then moves the clock and the frames, and asked()
 * lists the kinds requested so far. The fight stub gives the answers, so a test can make them come
 * late or refuse. beforeEach sets up the dialog's class, layout and managers, which must be there
 * before die() is called.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { setClock, stage } from '#engine';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { click, pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { tableRows } from '../../battle/actor/testing';
import { installManagers } from '../../core/testing';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi, ui } from '../../shell/ui';
import { RebirthDlg } from './RebirthDlg';
import layouts from './RebirthDlg.layout';
import { ReviveType } from './ReviveType';

const { AUTO, CITY, IDLE, AUTO_ORIGIN } = ReviveType;
const ingot = 22;
/**
 * Type of the test scene and also the one entry of autoPayReviveScene, so the privileged cases can
 * pay there.
 */
const fieldType = 161;
const [here, city] = [9, 1];

let clockMs: number;
let privilege: number;
const fight = {
  scenceId: here,
  isBattleSwitching: false,
  reqSceneJoinFight: vi.fn(async (_kind: number) => ({ sceneId: 0 })),
  tryEnterWildCrowdsBattle: vi.fn(),
};
const asked = (): number[] => fight.reqSceneJoinFight.mock.calls.map(([kind]) => kind);

/** Frames and the clock go together. */
async function wait(ms: number): Promise<void> {
  for (let passed = 0; passed < ms; passed += 500) {
    clockMs += 500;
    await pass(480);
  }
}

/**
 * A revival on the spot costs 20 ingots in these tables; the default of 100 covers it, 19 does
 * not.
 */
async function die(reviveType: number[], ingots = 100): Promise<RebirthDlg> {
  Data.buildData(
    {
      gameConf: {
        wildAutomaticReviveCd: 20_000,
        autoPayReviveCd: 3000,
        wildCrowdsReviveCost: `${ingot},20`,
        autoPayReviveScene: `${fieldType}`,
      },
      scenes: tableRows('Scene', { [here]: { idx: here, type: fieldType, reviveType } }),
      items: tableRows('Item', { [ingot]: { idx: ingot, iconId: ingot } }),
    },
    { asyncDataGetter: async () => [] },
  );
  Object.assign(gameGlobal, { me: { mi: ingots } });
  const opening = ui.popup(RebirthDlg, { params: [here], closeOnClick: false });
  await pass(300);
  return opening;
}

beforeEach(() => {
  vi.clearAllMocks();
  clockMs = 1_000_000;
  setClock(() => clockMs);
  privilege = 0;
  stage.size(720, 1280);
  registerLoginComponents();
  registerViewClass(RebirthDlg, 'RebirthDlg');
  View.setSkinMap({ ...layouts });
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
  installManagers({ fight, vip: { getMyPrivilege: () => privilege }, system: { autoRevive: true } });
});
afterEach(() => {
  for (const dialog of [...(ui.manager.getDialogs(RebirthDlg) ?? [])]) dialog.destroy();
  setClock(null);
});

describe('Who chooses nothing', () => {
  // Without the privilege a free kind follows after 20 seconds. With it, IDLE is taken after 3,
  // provided that the scene offers it and the 20 ingots are there; with 19 it falls back to CITY
  // and 20 seconds.
  it.each([
    { rule: 'rises anywhere', kinds: [AUTO, CITY], kind: AUTO, says: '随机', hasCity: true },
    { rule: 'rises at the entry', kinds: [AUTO_ORIGIN], kind: AUTO_ORIGIN, says: '出生' },
    { rule: 'goes home', kinds: [CITY, IDLE], kind: CITY, says: '返回主城', hasCity: true },
    { rule: 'pays', vip: 1, kinds: [CITY, IDLE], kind: IDLE, says: '原地', hasCity: true, seconds: 3 },
    { rule: 'does not pay where nobody can', vip: 1, kinds: [AUTO], kind: AUTO, says: '随机' },
    {
      rule: 'goes home without money',
      vip: 1,
      money: 19,
      kinds: [CITY, IDLE],
      kind: CITY,
      says: '主城',
      hasCity: true,
    },
  ])('$rule: $kinds', async ({ kinds, kind, says, hasCity = false, vip = 0, money, seconds = 20 }) => {
    privilege = vip;
    const dialog = await die(kinds, money);
    expect(dialog.lblAuto.text).toBe(`${seconds}S`);
    expect(dialog.lblDesc.text).toContain(says);
    expect(dialog.btnCity.visible).toBe(hasCity);
    // One second before the end nothing may have been asked; two seconds after it exactly one
    // request stands.
    await wait(seconds * 1000 - 1000);
    expect(asked()).toEqual([]);
    await wait(3000);
    expect([asked(), dialog.destroyed]).toEqual([[kind], true]);
  });
});

it('One choice is one revival, whatever is tapped and however long the answer takes', async () => {
  const dialog = await die([CITY, IDLE]);
  expect(dialog.btnIdle.disabled).toBe(true);
  await wait(2000);
  expect(dialog.btnIdle.disabled).toBe(false);
  let answer = (_: { sceneId: number }): void => {};
  fight.reqSceneJoinFight.mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  for (const button of [dialog.btnCity, dialog.btnIdle]) click(button);
  // Longer than the countdown of 20 seconds, which must not add a second request while the first
  // is open.
  await wait(25_000);
  answer({ sceneId: city });
  await pass(300);
  expect([asked(), dialog.destroyed]).toEqual([[CITY], true]);
  expect(fight.tryEnterWildCrowdsBattle.mock.calls).toEqual([[city, true, 0, null, 0, true]]);
});

it('A refusal leaves a way that costs nothing, and a closed dialog still leads home', async () => {
  fight.reqSceneJoinFight.mockRejectedValue({ message: '元宝不足' });
  privilege = 1;
  const dialog = await die([AUTO_ORIGIN, IDLE]);
  await wait(10_000);
  // Paying is tried first and refused, then the free kind follows. Only the first two are
  // compared, as further tries may come within the ten seconds.
  expect(asked().slice(0, 2)).toEqual([IDLE, AUTO_ORIGIN]);
  // Drops the refusal and the recorded calls, so that the next check sees only what closing asks
  // for.
  fight.reqSceneJoinFight.mockReset().mockResolvedValue({ sceneId: here });
  dialog.close();
  await pass(300);
  // CITY is asked for although the scene does not list it. The answer names the scene the role is
  // in, so no other is entered.
  expect(asked()).toEqual([CITY]);
  expect(fight.tryEnterWildCrowdsBattle).not.toHaveBeenCalled();
});

it('Nobody rises in a fight that is over', async () => {
  const dialog = await die([CITY, IDLE]);
  // Unlike close(), dismiss() must send no request, and the countdown must end with the dialog.
  dialog.dismiss();
  await wait(25_000);
  expect([asked(), dialog.destroyed]).toEqual([[], true]);
});
