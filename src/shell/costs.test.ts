/*
 * Checks how owned amounts are counted and how a shortage is told to the player. Each test starts
 * with the same purse: 100 gold, 5 ingots, 20 diamonds, 3 herbs and 2 runes. Mocks take the place
 * of the item table, the toast and the shop, so the tests see which message and which offer came
 * out.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Data, gameConf } from '#data';
import { setClock } from '#engine';
import { UIFacade } from '../base/UIFacade';
import { installManagers } from '../core/testing';
import {
  CurrencyId,
  checkCostsEnough,
  checkCostWithSubstitute,
  checkItemEnough,
  getOwnedCount,
  isNotMoney,
} from './costs';
import { gameGlobal } from './gameGlobal';
import { MsgStyle } from './messages';
import { installUi } from './ui';

const HERB = 3001;
const RUNE = 4001;
const checkItemCanBuy = vi.fn();
const toastImpl = vi.fn();
/**
 * Never set back between tests, so that each starts later than the last message of the one before.
 */
let timeMs = 1_700_000_000_000;

/** The next message needn't wait behind the last one. */
function passMessage(): void {
  timeMs += 5000;
}

beforeEach(() => {
  vi.clearAllMocks();
  setClock(() => timeMs);
  passMessage();
  const facade = new UIFacade();
  facade.init({ toastImpl });
  installUi(facade);
  vi.spyOn(Data, 'getItem').mockImplementation((id) => {
    const rows: Record<number, object> = {
      [HERB]: { name: '仙草', type: 1 },
      [RUNE]: { name: '符文', type: 121 },
    };
    return rows[Number(id)] as never;
  });
  // Only the herb has a shop to jump to.
  vi.spyOn(Data, 'getStoreJump').mockImplementation((id) => (id === HERB ? ({} as never) : (null as never)));
  gameConf.ingotToDiamond = 10;
  installManagers({ store: { checkItemCanBuy } });
  Object.assign(gameGlobal, {
    me: {
      gold: 100,
      mi: 5,
      diamond: 20,
      items: { get: (id: number) => (id === HERB ? { count: 3 } : undefined) },
      zodiacs: { getInBagCount: () => 2 },
    },
  });
});

it('counts currencies, items and runes where they are kept', () => {
  expect([CurrencyId.GOLD, HERB, RUNE, 9].map(getOwnedCount)).toEqual([100, 3, 2, 0]);
  expect([CurrencyId.INGOT, HERB].map(isNotMoney)).toEqual([false, true]);
});

// 9 has no row in the item table, so its number takes the place of the name.
it.each([
  { id: HERB, told: '道具仙草不足!' },
  { id: CurrencyId.GOLD, told: '金币不足!' },
  { id: 9, told: '道具9不足!' },
])('tells that $id is short', ({ id, told }) => {
  expect(checkItemEnough(id, 1000, { tip: true })).toBe(false);
  expect(toastImpl).toHaveBeenCalledExactlyOnceWith(told, MsgStyle.errorTips);
});

// null is passed over and 100 gold is exactly enough. 4 herbs against 3 stop the check, so the
// runes, short as well, bring no second message.
it('stops at the first cost that is short and offers its shop', () => {
  const costs = [
    null,
    { key: CurrencyId.GOLD, value: 100 },
    { key: HERB, value: 4 },
    { key: RUNE, value: 9 },
  ];
  expect(checkCostsEnough(costs, { tip: true, openStore: true })).toBe(false);
  expect(toastImpl).toHaveBeenCalledExactlyOnceWith(expect.any(String), MsgStyle.errorTips);
  expect(checkItemCanBuy).toHaveBeenCalledExactlyOnceWith(HERB);
  expect(checkCostsEnough([])).toBe(true);
  passMessage();
  checkItemEnough(CurrencyId.DRAGON_COIN, 1, { tip: true });
  expect(toastImpl).toHaveBeenLastCalledWith(expect.any(String), MsgStyle.tips);
});

// 20 diamonds and 5 ingots at 10 each make 70, so 71 fails. A currency can't stand in for itself:
// 5 ingots don't cover 6. Herbs and runes count one for one, 3 + 2 = 5.
it.each([
  { cost: CurrencyId.BOUND_INGOT, substitute: CurrencyId.INGOT, needed: 70, enough: true },
  { cost: CurrencyId.BOUND_INGOT, substitute: CurrencyId.INGOT, needed: 71, enough: false },
  { cost: CurrencyId.INGOT, substitute: CurrencyId.INGOT, needed: 6, enough: false },
  { cost: HERB, substitute: RUNE, needed: 5, enough: true },
  { cost: HERB, substitute: RUNE, needed: 6, enough: false },
])('$needed of $cost can be paid with $substitute: $enough', ({ cost, substitute, needed, enough }) => {
  expect(checkCostWithSubstitute(cost, substitute, needed)).toBe(enough);
});
