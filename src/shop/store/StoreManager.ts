/*
 * Keeps the goods of each shop as the server last sent them, and works out how many can still be
 * bought. `reqTableData` fills the map that the getters read, so these are empty until the first
 * load; `afterBuy` then counts purchases in the same objects without another request. A separate
 * part tells whether the player carries something that the merchant buys, which is announced again
 * whenever items change.
 */
import { Data, rowsOf } from '#data';
import { callLater } from '#engine';
import { pb } from '#pb';
import { openScreen } from '../../core/link/openScreen';
import { netService } from '../../net/netService';
import { NpcFunctionRegistry, NpcFunctionType, NpcMarkState } from '../../scene/actor/NpcFunctionRegistry';
import { StoreTabType } from '../../shell/constants/dialogTabs';
import { NpcSellItemType } from '../../shell/constants/itemKinds';
import { StoreLimitType, StoreType } from '../../shell/constants/offers';
import { Privilege } from '../../shell/constants/Privilege';
import { getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

export interface StoreGoods {
  data: Data.Store;
  /** How often the player has bought it since the limit began anew. */
  buyCnt: number;
}

/**
 * Item types that count for the merchant's mark.
 */
const boughtBack: readonly number[] = Object.values(NpcSellItemType);

/** Member privileges that raise the limits of a tab. */
const privileges: Readonly<Record<number, number>> = {
  [StoreTabType.GOLD]: Privilege.goldStore,
  [StoreTabType.MI]: Privilege.ingotStore,
  [StoreTabType.DIAMOND]: Privilege.boundIngotStore,
};

/** What the shops have, and the merchant's part in buying back. */
export class StoreManager {
  /**
   * Goods by shop type. A load replaces the whole list, so a list fetched earlier no longer
   * follows the purchases counted by `afterBuy`.
   */
  private readonly shops = new Map<number, StoreGoods[]>();

  constructor() {
    NpcFunctionRegistry.registCheckFunc(NpcFunctionType.NPCSTORE, () => this.checkNpcMarkState());
    // The update is put off with `callLater` instead of running inside the item event.
    eventBus.on(GameEvent.ITEM_CHANGED, this, () => callLater(this, this.updateNpcMark));
  }

  /**
   * Loads one shop, stores it under `type` and returns the same array. When the request or the
   * parsing fails, the promise rejects and the stored list stays.
   */
  async reqTableData(type: number, subType = 0): Promise<StoreGoods[]> {
    const answer = await netService.sendAndWait(new pb.StoreLoadReq({ type, subType }));
    // Each row comes as JSON text, and its purchase count stands at the same index in `infos`; a
    // missing count means 0.
    const goods = answer.data.map(
      (text, index): StoreGoods => ({
        data: new Data.Store(JSON.parse(text)),
        buyCnt: answer.infos[index]?.num ?? 0,
      }),
    );
    this.shops.set(type, goods);
    return goods;
  }

  /** Goods of the main store; the other shops keep theirs apart. */
  get storeItem(): readonly StoreGoods[] {
    return this.shops.get(StoreType.MAIN) ?? [];
  }

  /**
   * The array is new but the goods in it are the stored ones, which `afterBuy` relies on to change
   * `buyCnt`.
   */
  getStoreItems(shopItemType: number): StoreGoods[] {
    return this.storeItem.filter(({ data }) => data.shopItemType === shopItemType);
  }

  /**
   * Adds to the count of matching goods in the main store; an unknown id changes nothing.
   */
  afterBuy(id: number, count: number, shopItemType: number): void {
    for (const goods of this.getStoreItems(shopItemType)) if (goods.data.id === id) goods.buyCnt += count;
  }

  /**
   * Extra purchases that the player's membership gives in this tab; a tab without an entry in
   * `privileges` asks for privilege 0.
   */
  getPrivilegeCount(shopItemType: number): number {
    return gameGlobal.manager.vip.getMyPrivilege(privileges[shopItemType] ?? 0);
  }

  /** How often it can still be bought; without a limit for ever. */
  getLeft({ data, buyCnt }: StoreGoods): number {
    if (data.limitType === StoreLimitType.NO_LIMIT) return Number.POSITIVE_INFINITY;
    // With limit 5, 2 extra and 3 bought, 4 are left; with 8 bought the sum is -1, which becomes
    // 0.
    return Math.max(0, data.limit + this.getPrivilegeCount(data.shopItemType) - buyCnt);
  }

  /** Opens the store where it sells an item that the player lacks. */
  async checkItemCanBuy(itemId: number): Promise<void> {
    const storeId = Data.getStoreJump(itemId)?.storeId ?? [];
    // Several numbers are followed as a link, a single one is the id of a store row, and an empty
    // list ends the method at the next line.
    if (storeId.length > 1) gameGlobal.manager.link.doLinkTo(storeId);
    if (storeId.length !== 1) return;
    const row = await Data.getStoreAsync(storeId[0]!);
    if (!row) return;
    // Loaded anew, so that the check below uses current purchase counts.
    const goods = await this.reqTableData(row.type);
    const ids = goods
      .filter((it) => storeId.includes(it.data.id) && this.getLeft(it) > 0)
      .map(({ data }) => data.id);
    // The article is sold out or no longer on offer, so the store isn't opened.
    if (!ids.length) return;
    await openScreen('StoreDlg', 'popup', {
      params: [{ tabType: row.shopItemType, initdata: ids }],
    });
  }

  // ---------------------------------------------------------------- the merchant

  /** Everything that he pays for; what the player has most of comes first. */
  getNpcStoreItemsForSell(itemType: number): Data.Item[] {
    // Compares owned counts in falling order, so 5 comes before 2; equal counts go by rising
    // `idx`, which keeps the order steady. Items the player has none of are listed too, at the
    // end.
    return rowsOf(Data.items, Data.getItem)
      .filter(({ type, sellGet }) => type === itemType && sellGet.length > 0)
      .sort((one, other) => getOwnedCount(other.idx) - getOwnedCount(one.idx) || one.idx - other.idx);
  }

  checkNpcMarkState(): number {
    const { zodiacs, items } = gameGlobal.manager.player.me;
    // An item counts when its row exists, its type is among `boughtBack` and it has something in
    // `sellGet`.
    const isBought = (id: number): boolean => {
      const row = Data.getItem(id);
      return !!row && boughtBack.includes(row.type) && row.sellGet.length > 0;
    };
    // The keys of `itembagMap` are item ids as text, hence `Number`; there a key is enough, while
    // an ordinary item needs a count above 0.
    const canSell =
      Object.keys(zodiacs.itembagMap).some((id) => isBought(Number(id))) ||
      items.find(({ itemId, count }) => count > 0 && isBought(itemId)) !== undefined;
    return canSell ? NpcMarkState.ACCEPT : NpcMarkState.NONE;
  }

  /**
   * Sends just the function type; the state itself comes from `checkNpcMarkState`, registered in
   * the constructor.
   */
  updateNpcMark(): void {
    eventBus.event(GameEvent.UPDATE_NPC_MARK, NpcFunctionType.NPCSTORE);
  }
}
