/*
 * Runs links through LinkManager against a fake UI and fake managers and checks what would have
 * opened. The fakes record opener, screen and options in `opened`, messages in `toast` and walks
 * in `moveToNpc`. Tables, dialog classes and managers are installed once, while the mocks are
 * cleared before every case.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Data, openTypeKey } from '#data';
import { runtimeClasses } from '#engine';
import type { UIFacade } from '../../base/UIFacade';
import { installUi } from '../../shell/ui';
import { installManagers } from '../testing';
import { LinkManager } from './LinkManager';

const closed = 'meirirenwu';
const links = new LinkManager();
const opened = vi.fn();
const toast = vi.fn();
const moveToNpc = vi.fn();

beforeAll(() => {
  const names = ['StoreDlg', 'DailyTaskDlg', 'SpecialRingGiftDlg', 'DemonLockDlg', 'LadderDlg', 'SmeltDlg'];
  // Plain objects stand in for the dialog classes. AchieveDlg is left out, so link 110 finds
  // nothing to open.
  for (const name of names) runtimeClasses.set(name, { screen: name } as never);
  const modules = { meirirenwu: 1, monthCard: 1, specialRingGiftHome: 2 };
  const npcs = { 7: [7, '', 0, 0, 0, 0, 0, 0, 0, 0, [97, 1]] };
  Data.buildData(
    { openTypeKey: modules, npcs, gameConf: { Pkvalue: '0,0,0' } },
    { asyncDataGetter: async () => [] },
  );
  const open = (opener: string) => async (dialog: { screen: string }, options: object) =>
    opened(opener, dialog.screen, options);
  installUi({ showMain: open('main'), popup: open('popup'), toast } as unknown as UIFacade);
  // Modules are compared by id: meirirenwu and monthCard both have id 1 in the table above, so
  // both are closed here.
  const checkModuleOpenByID = (id: number) => id !== openTypeKey[closed];
  installManagers({ mOpen: { checkModuleOpenByID }, fight: { moveToNpc } });
});
beforeEach(() => {
  vi.clearAllMocks();
});

// 78 and 10_078 lead to the same screen, because 10_078 % 10_000 is 78; 10_000, 0 and an empty
// link all come down to target 0, which has no entry.
it.each([
  { link: [78], opens: ['main', 'StoreDlg', { params: [{ tabType: 5 }] }] },
  { link: [10_078], opens: ['popup', 'StoreDlg', { params: [{ tabType: 5 }] }] },
  { link: [21], opens: ['popup', 'SmeltDlg', { closeOnClick: true, popupNoMask: false }] },
  { link: [43], opens: ['main', 'DailyTaskDlg', { params: [] }] },
  { link: [43, 2], opens: ['main', 'DailyTaskDlg', { params: [{ tabType: 2 }] }] },
  { link: [43, 0], opens: null }, // its module is closed
  { link: [91], opens: ['main', 'LadderDlg', { params: [] }] },
  { link: [119, 2, 5], opens: ['main', 'DemonLockDlg', { params: [5] }] },
  {
    link: [127, 3, 7],
    opens: ['main', 'SpecialRingGiftDlg', { params: [{ typeIndex: [3, 7], initdata: 7 }] }],
  },
  { link: [10_000], opens: null },
  { link: [0], opens: null },
  { link: [], opens: null },
])('$link opens $opens', async ({ link, opens }) => {
  const before = [...link];
  await links.doLinkTo(link);
  expect(opened.mock.calls).toEqual(opens ? [opens] : []);
  expect([toast.mock.calls, link]).toEqual([[], before]);
});

it('says so when the game does not have the screen yet', async () => {
  expect(await links.doLinkTo([110])).toBeUndefined();
  expect(toast).toHaveBeenCalledWith('功能暂未开放，敬请期待');
});

it('tells who waits for the month cards that they are closed', async () => {
  await expect(links.doLinkTo([83])).rejects.toMatchObject({ code: -1 });
});

it('walks to an NPC, who then follows his own link', async () => {
  // The link without an id and the one to NPC 8, who is not in the table, do nothing.
  for (const link of [[9999], [9999, 8], [9999, 7]]) await links.doLinkTo(link);
  expect(moveToNpc.mock.calls).toEqual([[7, 0, [97, 1, 7]]]);
});
