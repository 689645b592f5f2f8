import { Data } from '#data';
import { StoreLimitType } from '../../shell/constants/offers';
import { gameGlobal } from '../../shell/gameGlobal';
import type { StoreGoods } from '../../shop/store/StoreManager';
import { getGuildBuildId } from './GuildBuildingItem';
import { BuildingType } from './guildCodes';

const whole = 10_000;

/** In parts of 10,000 of the full price; a higher shop sells cheaper. */
export function shopDiscount(): number {
  const level = gameGlobal.manager.guild.getBuildLv(BuildingType.SHOP);
  return Data.getGuildBuilding(getGuildBuildId(BuildingType.SHOP, level))?.bBuysale || whole;
}

/** Multiplied before it is divided: a fraction would lose a coin. */
export const discounted = (price: number, discount: number): number => Math.floor((price * discount) / whole);
export const isDiscount = (discount: number): boolean => discount < whole;

/** How often it can still be bought today. */
export const leftOf = ({ data, buyCnt }: StoreGoods): number =>
  data.limitType === StoreLimitType.NO_LIMIT ? Number.POSITIVE_INFINITY : Math.max(0, data.limit - buyCnt);

export const isUnlocked = ({ data }: StoreGoods): boolean =>
  gameGlobal.manager.condition.checkIsEnough(data.condition, false);

export function canAfford(goods: StoreGoods, discount: number): boolean {
  return discounted(goods.data.price, discount) <= gameGlobal.manager.guild.guildGX && leftOf(goods) > 0;
}
