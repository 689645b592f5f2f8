/*
 * Drives the proposal popup through a real `QuickUseManager` against faked requests. `find` and
 * `receive` change the player's collections and let the manager know, `wait` moves time on, and
 * `proposed` and `worn` read what is shown and what was sent. `beforeEach` builds small tables,
 * the views and the managers, which must be in place before a test adds anything. The player is
 * shared by all tests, so `afterEach` empties the collections and takes the manager off the event
 * bus; otherwise it would still hear the events of the next test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { setClock, stage, UIComponent } from '#engine';
import { pb } from '#pb';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { SkinPath } from '../../base/SkinPath';
import { click, pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { tableRows } from '../../battle/actor/testing';
import { EquipmentCollection } from '../../core/player/collections/EquipmentCollection';
import { ItemCollection } from '../../core/player/collections/ItemCollection';
import { installManagers } from '../../core/testing';
import { QuickUseKind } from '../../shell/constants/itemKinds';
import { CurrencyId } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { LayerId } from '../../shell/UILayer';
import { installUi, ui } from '../../shell/ui';
import { BagItemCellView } from '../bag/BagItemCellView';
import bagLayouts from '../bag/bag.layout';
import { ItemIcon } from '../icons/ItemIcon';
import iconLayouts from '../icons/icons.layout';
import { QuickFuncView } from './QuickFuncView';
import { QuickUseManager } from './QuickUseManager';
import layouts from './quickUse.layout';

const [sword, helmet, gift, certificate] = [1, 2, 21, 30];
let clockMs: number;
let quickUse: QuickUseManager;
/**
 * The gold equals the price of title 4 in the tables below, while title 7 costs a certificate.
 */
const me = { level: 10, gold: 100, equips: new EquipmentCollection(), items: new ItemCollection() };

/** The server wears the piece at the place of its part, unless it refuses. */
let refuses: boolean;
/**
 * A refusal changes nothing and raises no event. Success writes the piece again with its owner and
 * place and then raises the event, by which the popup can notice the change.
 */
const reqEquipChange = vi.fn(async (_owner: number, id: number, pos: number) => {
  if (refuses) return false;
  const { index, grade } = me.equips.get(id)!;
  me.equips.updateData(new pb.Equip({ id, index, grade, owner: 1, pos }));
  eventBus.event(GameEvent.EQUIP_CHANGED);
  return true;
});
const reqGiftUse = vi.fn(async () => null);
/**
 * Ids in the order they were sent, refused ones included, because the mock records a call before
 * it answers.
 */
const worn = (): number[] => reqEquipChange.mock.calls.map(([, id]) => id);
/**
 * Undefined both without a popup and with a popup that has no entry.
 */
const proposed = (): number | undefined => quickUse.funcView?.entry?.itemData.id;

/**
 * No event is raised here, so the manager has to be called directly.
 */
function find(id: number, index: number, grade: number): void {
  me.equips.updateData(new pb.Equip({ id, index, grade }));
  quickUse.checkShowQuickFuncView();
}
/**
 * `count` is the new total, not an addition: 1 followed by 4 leaves 4.
 */
function receive(itemId: number, count: number): void {
  me.items.updateData({ index: itemId, count });
  eventBus.event(GameEvent.ITEM_CHANGED, [[{ idx: itemId, count, group: 0 }]]);
}
/**
 * Moves the clock first and then lets the timers run, in steps of 500 ms, so that code comparing
 * times sees them grow bit by bit. 1500 takes three steps; 700 would be rounded up to two.
 */
async function wait(ms: number): Promise<void> {
  for (let passed = 0; passed < ms; passed += 500) {
    clockMs += 500;
    await pass(480);
  }
}

beforeEach(() => {
  clockMs = 1_700_000_000_000;
  setClock(() => clockMs);
  refuses = false;
  // Forgets the recorded calls but keeps the implementations, so `worn` starts empty in each test.
  vi.clearAllMocks();
  for (const path of ['getItemSkin', 'getItemColorSkin'] as const)
    vi.spyOn(SkinPath, path).mockReturnValue('');
  Data.buildData(
    {
      items: tableRows('Item', {
        [sword]: { idx: sword, type: 1, bagTag: 1 },
        [helmet]: { idx: helmet, type: 1, bagTag: 1 },
        [gift]: { idx: gift, type: 21, bagTag: 4, useType: 2 },
        [certificate]: { idx: certificate, type: 2, usefor: [8] },
      }),
      medals: tableRows('Medal', {
        4: { id: 4, levelUpItems: [[CurrencyId.GOLD, 100]] },
        7: { id: 7, levelUpItems: [[certificate, 1]] },
      }),
      equipments: tableRows('Equipment', {
        [sword]: { id: sword, type: 1, levelNeed: 1 },
        [helmet]: { id: helmet, type: 2, levelNeed: 1 },
      }),
    },
    { asyncDataGetter: async () => [] },
  );
  registerLoginComponents();
  for (const [name, type] of Object.entries({ ItemIcon, BagItemCellView, QuickFuncView }))
    registerViewClass(type as never, name);
  View.setSkinMap({ ...iconLayouts, ...bagLayouts, ...layouts });
  stage.size(720, 1280);
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
  quickUse = new QuickUseManager();
  installManagers({
    quickUse,
    player: { me },
    equip: { reqEquipChange, getEmptyPosByType: (part: number) => part },
    bag: { reqGiftUse, getOpenableCount: async (_gift: number, count: number) => count },
    mOpen: { checkModuleOpenByID: () => true },
  });
  // The same object as in `manager.player`, so both ways to the player lead to one state.
  Object.assign(gameGlobal, { me });
});
afterEach(() => {
  quickUse.funcView?.close();
  eventBus.offOwner(quickUse);
  me.equips.clear();
  me.items.clear();
  setClock(null);
  stage.removeChildren();
});

// Nothing is sent after 5000 ms, but by 6500 ms piece 1 has been worn by itself and piece 2
// follows. The click wears that one at once. Piece 3 has grade 10 against 30 for the other helmet,
// so nothing is left to propose.
it('wears better pieces one after the other when the player does not mind', async () => {
  find(1, sword, 50);
  find(2, helmet, 30);
  find(3, helmet, 10);
  expect(proposed()).toBe(1);
  await wait(5000);
  expect(worn()).toEqual([]);
  await wait(1500);
  expect([worn(), proposed()]).toEqual([[1], 2]);
  click(quickUse.funcView!.btnFunc);
  await pass(100);
  expect([worn(), proposed()]).toEqual([[1, 2], undefined]);
});

// Both pieces are for the same part, and the second takes the place of the first in a popup that
// is already open.
it('proposes the better one of two', () => {
  find(1, sword, 50);
  find(2, sword, 90);
  expect(proposed()).toBe(2);
});

// Two clicks and another 7000 ms make a single request. The refused piece still lies in the bag,
// yet it is not proposed again.
it('asks once, and goes when the server refuses', async () => {
  refuses = true;
  find(1, sword, 50);
  await pass();
  click(quickUse.funcView!.btnFunc);
  click(quickUse.funcView!.btnFunc);
  await wait(7000);
  expect([worn(), proposed()]).toEqual([[1], undefined]);
});

// The direct request plays a change made outside the popup. Its event ends the proposal of piece
// 1, and piece 2 comes up.
it('goes when the piece is worn in another way, and looks on', async () => {
  find(1, sword, 50);
  find(2, helmet, 30);
  await reqEquipChange(1, 1, 1);
  await pass(100);
  expect(proposed()).toBe(2);
});

// 7000 ms would be enough to wear the piece if the popup were visible, as the first test shows.
// Time behind the dialog does not count: 1000 ms after closing, the piece is still not worn, and
// 6000 ms later it is.
it('leaves its place to a dialog, and asks again when that has gone', async () => {
  find(1, sword, 50);
  const dialog = Object.assign(new UIComponent(), { mouseEnabled: true }).size(720, 1280);
  ui.manager.show(dialog, LayerId.popup);
  await wait(7000);
  expect([quickUse.funcView?.visible, worn()]).toEqual([false, []]);
  ui.manager.close(dialog);
  await wait(1000);
  expect([quickUse.funcView?.visible, worn()]).toEqual([true, []]);
  await wait(6000);
  expect(worn()).toEqual([1]);
});

// The second delivery changes the count on the popup from 1 to 4. Left alone, the popup goes
// without a request. After the third, the click sends 5, because the faked `getOpenableCount`
// returns the count it is given.
it('leaves gifts closed unless the player opens them, and knows how many there are', async () => {
  receive(gift, 1);
  receive(gift, 4);
  await pass();
  expect(quickUse.funcView!.viewItem.viewIcon.count).toBe(4);
  await wait(7000);
  expect([proposed(), reqGiftUse.mock.calls.length]).toEqual([undefined, 0]);
  receive(gift, 5);
  await pass();
  click(quickUse.funcView!.btnFunc);
  await pass();
  expect(reqGiftUse).toHaveBeenCalledWith(gift, 5);
});

// The list is undefined at first, so the search yields nothing and starts the request, which fills
// in both titles at level 0. The repeated search passes over title 4, though it comes first and
// its price is covered, because it costs gold.
it('proposes the title of a certificate, not one for money, as soon as the titles are known', async () => {
  const medal = {
    titles: undefined as { id: number; level: number }[] | undefined,
    getMedalList: () => medal.titles,
    reqMedalEnterList: async () => {
      medal.titles = [4, 7].map((id) => ({ id, level: 0 }));
    },
  };
  Object.assign(gameGlobal.manager, { medal });
  receive(certificate, 1);
  expect(quickUse.funcView).toBeNull();
  await pass(60);
  expect(quickUse.funcView?.entry).toMatchObject({ useType: QuickUseKind.title, medalId: 7 });
});
