/*
 * Drives the platform adapters against the `Tarvo` object that the imported script puts on the
 * page. A test sets `platformConfig`, lets `createPlatformSdk` choose the adapter by it, and
 * steers the outcome through `Tarvo.answers`, while `Tarvo.calls` shows what reached the SDK.
 * These objects are shared by all tests, so the order of resetting, configuring and creating
 * matters.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { settle } from '../../../base/testing';
import '../../../../world/sdk/tarvo-sdk-quickandroid.js';
import { eventBus, GameEvent } from '../../eventBus';
import { platformConfig } from '../platformConfig';
import { createPlatformSdk } from '../platformSdk';
import { loginButtonArea, type MiniGameSdk } from './MiniGameSdk';
import type { PlatformSdkBase } from './PlatformSdkBase';
import { shareLink } from './WebGameSdk';

const page = globalThis as unknown as {
  Tarvo?: { answers: Record<string, unknown>; calls: { name: string; args: unknown[] }[] };
  wx?: object;
};
/**
 * Held separately, because one test takes `Tarvo` off the page and later brings this same object
 * back.
 */
const Tarvo = page.Tarvo!;
const reports = () => Tarvo.calls.filter(({ name }) => name === 'reportGame').map(({ args }) => args[0]);

beforeEach(() => {
  Tarvo.answers = {};
  Tarvo.calls = [];
  // `specialType` and `sq` are not reset here; the login button test sets both itself.
  Object.assign(platformConfig, { env: undefined, quickGame: undefined, mz: undefined, sdkurl: undefined });
});

async function start(env: number, quickGame = false): Promise<PlatformSdkBase> {
  // The settings must be in place before the SDK is created, since they decide which adapter it
  // is.
  Object.assign(platformConfig, { env, quickGame });
  const sdk = createPlatformSdk();
  await sdk.init({ version: '1' });
  return sdk;
}

// Environment 2 is the one where `quickGame` changes the choice. With no environment, or with 4,
// the SDK has an empty name.
it.each([
  { env: undefined, quickGame: false, name: '' },
  { env: 4, quickGame: false, name: '' },
  { env: 1, quickGame: false, name: 'WebTarvoSDK' },
  { env: 2, quickGame: false, name: 'MiniTarvoSDK' },
  { env: 2, quickGame: true, name: 'WebTarvoSDK' },
  { env: 3, quickGame: false, name: 'BaiduTarvoSDK' },
  { env: 5, quickGame: false, name: 'MiniTarvoSDK' },
])('environment $env (quick game: $quickGame) runs on "$name"', ({ env, quickGame, name }) => {
  Object.assign(platformConfig, { env, quickGame });
  expect(createPlatformSdk()._sdkName).toBe(name);
});

describe.each([
  { env: 1, quickGame: false },
  { env: 2, quickGame: false },
  { env: 2, quickGame: true },
  { env: 3, quickGame: false },
  { env: 5, quickGame: false },
])('environment $env (quick game: $quickGame)', ({ env, quickGame }) => {
  it('hands on the ticket and then knows the features of the account', async () => {
    // The platform name arrives only with this answer, so the check on `isAiqiyi` also proves that
    // `init` waits for it.
    Tarvo.answers.getPlatform = { code: 0, data: { platform: 'pps' } };
    const sdk = await start(env, quickGame);
    expect([sdk.isAiqiyi(), sdk.isXipu()]).toEqual([true, false]);
    await expect(sdk.login()).resolves.toMatchObject({ ticket: 'player' });
    // Login alone opens no feature; the status comes with `onLogin`.
    expect(sdk.getShareIsOpen()).toBe(false);
    await sdk.onLogin({ openId: 'player', srvId: 1 });
    expect(sdk.getShareIsOpen()).toBe(true);
    expect(sdk.getVipService().vipText).toBe('tarvo-vip');
    expect(sdk.getIsBindPhone()).toBe(false);
    // No second status query follows, so the change seen below comes from the adapter's own note
    // of the binding.
    await sdk.bindPhone();
    expect(sdk.getIsBindPhone()).toBe(true);
  });

  it('tells the caller when the player cancels', async () => {
    const sdk = await start(env, quickGame);
    const share = { title: '', message: '', imgUrl: '' };
    // Wrapped in functions so that each can run twice, and named like the SDK's operations because
    // the names also serve as keys of `Tarvo.answers`.
    const operations = { login: () => sdk.login(), pay: () => sdk.pay({}), share: () => sdk.share(share) };
    for (const [name, run] of Object.entries(operations)) {
      Tarvo.answers[name] = { code: -5, message: 'cancelled', showMessage: '已取消' };
      // The text for the player wins over the plain `message`.
      await expect(run()).rejects.toMatchObject({ message: '已取消', code: -5 });
      delete Tarvo.answers[name];
      // With the cancelling answer removed the same operation has to succeed, so a cancelled
      // attempt must leave nothing behind that blocks the next.
      await run();
    }
  });

  it('reports only what the publisher has a name for', async () => {
    const sdk = await start(env, quickGame);
    for (const id of [0, 1, 2, 5]) sdk.report(id, {}, {});
    // Id 5 has no name and is left out. The spelling of the last name has to match the table of
    // report names exactly.
    expect(reports()).toEqual(['enterGame', 'levelUpgrade', 'finsihNew']);
  });
});

it('asks again for an SDK that did not load with the page', async () => {
  // With no `Tarvo` on the page, `startSdk` has to load the script itself, and the missing file
  // makes `init` reject.
  page.Tarvo = undefined;
  platformConfig.sdkurl = 'missing.js';
  await expect(start(1)).rejects.toBeDefined();
  // The script in the blob can reach the kept object only through a global name.
  Object.assign(globalThis, { lateTarvo: Tarvo });
  platformConfig.sdkurl = URL.createObjectURL(new Blob(['window.Tarvo = window.lateTarvo']));
  await expect((await start(1)).login()).resolves.toMatchObject({ ticket: 'player' });
});

// The host draws the button only with `specialType` 1 and no `sq`; just that case reports the
// first login screen.
it.each([
  { settings: { specialType: 1 }, drawnBy: 'the host', reported: ['firstLoginScreen'] },
  { settings: { specialType: 1, sq: true }, drawnBy: 'the SDK', reported: [] },
  { settings: { specialType: 0 }, drawnBy: 'the SDK', reported: [] },
])('with $settings $drawnBy draws the login button', async ({ settings, reported }) => {
  const button = { show: vi.fn(), hide: vi.fn() };
  page.wx = {
    getLaunchOptionsSync: () => ({ query: { a: 1 }, scene: 1001, referrerInfo: {} }),
    createUserInfoButton: () => button,
  };
  Object.assign(platformConfig, { specialType: undefined, sq: undefined }, settings);
  const sdk = (await start(2)) as MiniGameSdk;
  await sdk.login();
  expect([sdk.scene, reports()]).toEqual([1001, reported]);
  // A button drawn by the host is shown once and hidden once by the time login has ended;
  // otherwise it is never touched.
  expect([button.show, button.hide].map(({ mock }) => mock.calls.length)).toEqual(
    reported.length ? [1, 1] : [0, 0],
  );
  // Taken away again so that later tests find no host under this name.
  page.wx = undefined;
});

it('runs scripts of an older client only from our own resources', async () => {
  const sdk = createPlatformSdk(0);
  // Records the addresses without really loading a script.
  const load = vi.spyOn(sdk, 'loadSingleScript').mockResolvedValue(null);
  const listed = vi.spyOn(globalThis, 'fetch');
  for (const path of ['a.js', '../a.js', 'https://evil.com/a.js']) {
    // Every round answers with a list of one path, read from the folder `old/`.
    listed.mockResolvedValueOnce(new Response(JSON.stringify([path])));
    await sdk.loadOldGame('old/');
  }
  // Three lists lead to a single load: `../a.js` leaves the folder and the last path points to
  // another host, so both are passed over.
  expect(load.mock.calls).toEqual([[new URL('old/a.js', document.baseURI).href]]);
  vi.restoreAllMocks();
});

describe('payment in a mini-game', () => {
  const events: string[] = [];
  // Serves only as an identity, by which `offOwner` removes both listeners after each case.
  const owner = {};
  beforeEach(() => {
    // Emptied in place, because the listeners and the checks share this one array.
    events.length = 0;
    eventBus.on(GameEvent.PAY, owner, () => events.push('PAY'));
    eventBus.on(GameEvent.IOS_RECHARGE, owner, () => events.push('IOS_RECHARGE'));
  });
  afterEach(() => eventBus.offOwner(owner));

  // Code -99 is refused, but raises `IOS_RECHARGE` ahead of `PAY`. Code -9901 counts as paid
  // although it is not 0, and -9903 raises the event while the promise stays unsettled.
  it.each([
    { code: 0, outcome: 'paid', raised: ['PAY'] },
    { code: 5, outcome: 'refused', raised: ['PAY'] },
    { code: -99, outcome: 'refused', raised: ['IOS_RECHARGE', 'PAY'] },
    { code: -9901, outcome: 'paid', raised: ['PAY'] },
    { code: -9903, outcome: 'open', raised: ['PAY'] },
  ])('code $code leaves it $outcome', async ({ code, outcome, raised }) => {
    const sdk = await start(2);
    Tarvo.answers.pay = { code, data: { orderno: 'a1' } };
    let state = 'open';
    // Not awaited, since with code -9903 that would hang; the handlers note the outcome instead.
    sdk.pay({}).then(
      () => (state = 'paid'),
      () => (state = 'refused'),
    );
    // The events show that the answer has arrived, which an unsettled promise could not.
    await expect.poll(() => events).toEqual(raised);
    await settle(); // whoever is told has heard it by now
    expect(state).toBe(outcome);
  });
});

// On the web a good code still needs result 0, and a bad code rejects. In environment 2 the code
// alone decides: 0 passes even with result 1, and 3 gives false without a rejection.
it.each([
  { env: 1, code: 0, result: 0, passes: true },
  { env: 1, code: 0, result: 1, passes: false },
  { env: 1, code: 3, result: 0, passes: 'nobody knows' },
  { env: 2, code: 0, result: 1, passes: true },
  { env: 2, code: 3, result: 0, passes: false },
])(
  'text check in environment $env with code $code and result $result',
  async ({ env, code, result, passes }) => {
    const sdk = await start(env);
    Tarvo.answers.checkUic = { code, data: { result } };
    const text = { content: 'hi', openId: '', group: '1', type: '', method: 'wegame', source: 'chat' };
    // Turns a rejection into a value, so that one comparison covers passed, failed and unchecked
    // texts.
    expect(await sdk.checkUic(text).catch(() => 'nobody knows')).toBe(passes);
  },
);

it('names the inviter in the share link and nothing that is not there', () => {
  const data = { title: '', message: '', imgUrl: '' };
  expect(shareLink('https://game.com/', { ...data, extend: { shareRole: 7 } })).toBe(
    'https://game.com/?shareRole=7',
  );
  // An address that already has a query is continued with "&", and the key stays bare, without a
  // "=".
  expect(shareLink('https://game.com/?a=1', { ...data, shareKey: 'k', extend: { shareRole: 7 } })).toBe(
    'https://game.com/?a=1&k&shareRole=7',
  );
  expect(shareLink('https://game.com/', data)).toBe('https://game.com/');
});

// Pages of 375 and 400 get a button of half their width. At 720 half would be 360, but 280 is
// expected, centred by (720 - 280) / 2 = 220.
it.each([
  [375, 187.5, 93.75],
  [400, 200, 100],
  [720, 280, 220],
])('a page %d wide has a login button %d wide at %d', (pageWidth, width, left) => {
  expect(loginButtonArea(pageWidth, 1000)).toMatchObject({ width, left });
});
