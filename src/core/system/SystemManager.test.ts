/*
 * Checks how settings are loaded, saved and read, with a mocked netService playing the server.
 * Each test starts with a new SystemManager, an empty `stored` map and cleared device storage.
 * Saves write to `stored` and are logged in `sent`; loads answer from `stored`. The last test
 * covers the pause of skills and uses PrefManager alone.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { pass } from '../../base/testing';
import { netService } from '../../net/netService';
import { eventBus } from '../../shell/eventBus';
import { installManagers } from '../testing';
import { PrefManager } from './PrefManager';
import { SystemManager } from './SystemManager';

/** Preferences as the server holds them. */
let stored: Map<number, string>;
let fails = false;
const sent: string[] = [];
let system: SystemManager;

beforeEach(() => {
  localStorage.clear();
  stored = new Map();
  sent.length = 0;
  fails = false;
  // Waits before it answers, so that calls can come in while a save is under way. Whatever is not
  // a PreferenceSetReq is answered as a load.
  vi.spyOn(netService, 'sendAndWait').mockImplementation(async (request) => {
    await pass();
    if (fails) throw 'timeout';
    if (!(request instanceof pb.PreferenceSetReq)) {
      const entries = [...stored].map(([key, value]) => ({ key, value }));
      return new pb.PreferenceLoadAck({ entries }) as never;
    }
    sent.push(request.value);
    stored.set(request.key, request.value);
    return new pb.PreferenceSetAck({ entry: { ...request } }) as never;
  });
  system = new SystemManager();
  installManagers({ system });
});
afterEach(() => {
  vi.restoreAllMocks();
  // The constructor of SystemManager listens on the shared bus; without this, managers of earlier
  // tests would still react.
  eventBus.offAll();
});

describe('preferences', () => {
  it('have their defaults, and read what is stored', async () => {
    const read = () => {
      const { systemShowMax, systemIgnoreHpBar, systemAutoFinishTask, medalAutoWear, chatChannelSet } =
        system;
      const { moduleOpenRecord, petConfig } = system;
      return [
        systemShowMax,
        systemIgnoreHpBar,
        systemAutoFinishTask,
        medalAutoWear,
        chatChannelSet,
        moduleOpenRecord,
        petConfig,
      ];
    };
    expect(read()).toEqual([20, false, true, true, ['1', '3', '4', '5'], [], {}]);
    // Stored values win even when they are 0 or empty: 0 replaces the default 20, and the empty
    // list replaces the four default channels. The damaged record reads as {}.
    const values = { 3: '0', 6: '1', 10: '0', 31: '0', 12: '', 16: '12,7', 32: '{damaged' };
    stored = new Map(Object.entries(values).map(([key, value]) => [Number(key), value]));
    await system.reqPreferenceLoad();
    expect(read()).toEqual([0, true, false, false, [], [12, 7], {}]);
  });

  it('are sent only when they change', async () => {
    const callback = vi.fn();
    await system.reqPreferenceSet(3, '7', callback);
    await system.reqPreferenceSet(3, '7', callback);
    expect([sent, callback.mock.calls[0]![0]?.entry?.value, callback.mock.calls[1]]).toEqual([
      ['7'],
      '7',
      [null],
    ]);
  });

  it('keep all modules that open within a moment, and those whose save failed', async () => {
    stored.set(30, ',12');
    await system.reqPreferenceLoad();
    // 12 is already in the list and is skipped. 1 starts a save of ",12,1"; 2 and 3 arrive
    // meanwhile, so the loop goes round again and sends ",12,1,2,3".
    for (const id of [12, 1, 2, 3]) system.updateForceOpend(id);
    await pass(200);
    expect(stored.get(30)).toBe(',12,1,2,3');
    // The failed save is swallowed, but 4 stays in the manager's list, so the save that 5 starts
    // carries both.
    fails = true;
    system.updateForceOpend(4);
    await pass(200);
    fails = false;
    system.updateForceOpend(5);
    await pass(200);
    expect(stored.get(30)).toBe(',12,1,2,3,4,5');
  });
});

describe('sound', () => {
  // A stored "0" has to count as silence, not as a missing value. With musicOpen at 0 the volume
  // is 0, though musicVal is still 40.
  it.each([
    { stored: '{"":{}}', volume: 1 },
    { stored: 'damaged', volume: 1 },
    { stored: '{"musicVal":"0"}', volume: 0 },
    { stored: '{"musicVal":"40"}', volume: 0.4 },
    { stored: '{"musicVal":"40","musicOpen":"0"}', volume: 0 },
  ])('with $stored on the device has music at $volume', ({ stored: text, volume }) => {
    localStorage.setItem('soundSet', text);
    system.getSettingData();
    expect(system.systemMusicValue).toBe(volume);
  });
});

it('lets skills be used by themselves again five seconds after the last pause', async () => {
  const preferences = new PrefManager();
  preferences.autoSkill = false;
  await pass(3000);
  preferences.autoSkill = false;
  await pass(3000);
  // Six seconds after the first pause but only three after the second: each pause starts the five
  // seconds anew.
  expect(preferences.autoSkill).toBe(false);
  await pass(2000);
  expect(preferences.autoSkill).toBe(true);
});
