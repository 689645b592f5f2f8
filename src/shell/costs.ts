import { Data, gameConf } from '#data';
import { ItemType } from './constants/itemKinds';
import { propDefs } from './constants/propDefs';
import { gameGlobal } from './gameGlobal';
import { queueErrorMessage, queueMessage } from './messages';
import type { KeyValue } from './records';

export const CurrencyId = {
  BALANCE: 6,
  GOLD: 16,
  BOUND_INGOT: 17,
  EXP: 18,
  INGOT: 22,
  DRAGON_COIN: 70,
} as const;

/** Where the player's record keeps them. */
const currencyFields: Readonly<Record<number, 'gold' | 'mi' | 'diamond' | 'balance' | 'dragonCoin'>> = {
  [CurrencyId.GOLD]: 'gold',
  [CurrencyId.INGOT]: 'mi',
  [CurrencyId.BOUND_INGOT]: 'diamond',
  [CurrencyId.BALANCE]: 'balance',
  [CurrencyId.DRAGON_COIN]: 'dragonCoin',
};
/** Shortages of these are told without "道具" in front. */
const notCalledItems: readonly number[] = [
  CurrencyId.GOLD,
  CurrencyId.INGOT,
  CurrencyId.BOUND_INGOT,
  CurrencyId.DRAGON_COIN,
  CurrencyId.EXP,
];

export interface ShortageOptions {
  /** Tell the player what is missing. */
  tip?: boolean;
  /** Offer the shop that sells it. */
  openStore?: boolean;
}

export function getOwnedCount(id: number): number {
  const { me } = gameGlobal;
  if (!me) return 0;
  const field = currencyFields[id];
  if (field) return me[field];
  const item = Data.getItem(id);
  if (!item) return 0;
  return (item.type === ItemType.zodiacRune ? me.zodiacs.getInBagCount(id) : me.items.get(id)?.count) ?? 0;
}

/** False for gold and both kinds of ingots. */
export function isNotMoney(id: number): boolean {
  return id !== CurrencyId.GOLD && id !== CurrencyId.INGOT && id !== CurrencyId.BOUND_INGOT;
}

export function checkItemEnough(
  id: number,
  needed: number,
  { tip = false, openStore = false }: ShortageOptions = {},
): boolean {
  if (getOwnedCount(id) >= needed) return true;
  if (tip) tellShortage(id);
  if (openStore && Data.getStoreJump(id)) gameGlobal.manager.store.checkItemCanBuy(id);
  return false;
}

/** Stops at the first cost that the player cannot pay. */
export function checkCostsEnough(
  costs: readonly (KeyValue | null | undefined)[] | null | undefined,
  options: ShortageOptions = {},
): boolean {
  return (costs ?? []).every((cost) => !cost || checkItemEnough(cost.key, cost.value, options));
}

/** Whether `needed` of the first item can be paid when the second may make up for what is missing. */
export function checkCostWithSubstitute(costId: number, substituteId: number, needed: number): boolean {
  const missing = needed - getOwnedCount(costId);
  if (missing <= 0) return true;
  if (costId === substituteId) return false;
  const ingotsForBound = costId === CurrencyId.BOUND_INGOT && substituteId === CurrencyId.INGOT;
  const worth = ingotsForBound ? Math.trunc(Number(gameConf.ingotToDiamond)) : 1;
  return getOwnedCount(substituteId) * worth >= missing;
}

function tellShortage(id: number): void {
  if (id === CurrencyId.DRAGON_COIN) {
    queueMessage('龙币不足，可参与Corvask攻城战获取!');
    return;
  }
  const name = Data.getItem(id)?.name ?? propDefs[id]?.displayName.trim() ?? id;
  queueErrorMessage(`${notCalledItems.includes(id) ? '' : '道具'}${name}不足!`);
}
