import { Data, gameConf } from '#data';
import { callLater, runCallLater } from '#engine';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { ConditionEval } from '../../core/condition/ConditionEval';
import type { BagItem } from '../../core/player/collections/BagItem';
import type { DiagramItem } from '../../core/player/collections/DiagramItem';
import type { EquipItem } from '../../core/player/collections/EquipItem';
import type { InheritItem } from '../../core/player/collections/InheritItem';
import type { ItemBase } from '../../core/player/collections/ItemBase';
import type { ZodiacItem } from '../../core/player/collections/ZodiacItem';
import { BagTag } from '../../shell/constants/itemKinds';
import { getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { type KeyValue, type OwnedItem, sumByKey, toItemList } from '../../shell/records';
import { fetchItemRows, storeItemRow } from './itemRows';

export const expansionItem = 3218;
/** From this number of free cells on the bag tidies itself. */
const nearlyFull = 10;
const artifactTypes = [82, 86, 90, 94];
const composedTypes = [9, 43];

/** How much room the bag has, what lies in it, and what can be done with it. The goods are those of `MyPlayer`. */
export class BagManager {
  private capacity = 0;
  /** -1 until the capacity is known. */
  private freeCells = -1;
  private changed = false;
  private giftChanges: readonly OwnedItem[] = [];

  constructor() {
    // What is worn takes no cell.
    for (const event of [GameEvent.EQUIP_CHANGED, GameEvent.ZODIACS_CHANGED, GameEvent.INHERIT_CHANGED])
      eventBus.on(event, this, () => {
        this.isChanged = true;
      });
  }

  // ---------------------------------------------------------------- room

  get bagCapacity(): number {
    return this.capacity;
  }
  set bagCapacity(cells: number) {
    this.capacity = Math.min(Number(gameConf.pkgMax), Math.max(Number(gameConf.pkgMin), cells));
    this.isChanged = true;
  }

  /** The free cells are counted again, once for all changes of a frame. */
  get isChanged(): boolean {
    return this.changed;
  }
  set isChanged(changed: boolean) {
    if (changed === this.changed) return;
    this.changed = changed;
    if (changed) callLater(this, this.countCells);
  }

  getLeftCount(): number {
    runCallLater(this, this.countCells);
    return this.freeCells;
  }

  isFull(toast = false): boolean {
    const isFull = this.getLeftCount() <= 0;
    if (isFull && toast) queueMessage('背包空间不足,请清理背包');
    return isFull;
  }

  /** Cells that so many of an item would take. */
  getNeedBagGrid(itemId: number, count: number): number {
    const item = Data.getItem(itemId);
    if (!item?.bagTag) return 0;
    if (!item.count) return count;
    return getOwnedCount(itemId) > 0 ? 0 : 1;
  }

  isCanPutToBag(rewards: readonly KeyValue[] | null | undefined): boolean {
    const needed = sumByKey(rewards ?? []).reduce(
      (sum, { key, value }) => sum + this.getNeedBagGrid(key, value),
      0,
    );
    if (needed === 0 || this.getLeftCount() >= needed) return true;
    queueMessage(`背包空余格子不足${needed}个`);
    return false;
  }

  /** How many of a gift can be opened: pieces in it take a cell each. Tells the player when there is no room. */
  async getOpenableCount(giftId: number, count: number): Promise<number> {
    const contents = (await Data.getGiftAsync(giftId).catch(() => null))?.basicAwards ?? [];
    const pieces = contents.filter(({ key }) => Data.getItem(key)?.count === 0);
    const cells = pieces.reduce((sum, { key, value }) => sum + this.getNeedBagGrid(key, value), 0);
    if (cells === 0) return count;
    return this.isCanPutToBag(pieces) ? Math.min(count, Math.floor(this.getLeftCount() / cells)) : 0;
  }

  /** Leaves room for what a sweep may bring. */
  checkBagCountLimit(count = Number(gameConf.sweepbagcount)): boolean {
    return this.getLeftCount() + count <= this.capacity * Number(gameConf.fullPackageRatio);
  }

  // ---------------------------------------------------------------- contents

  getEquipList(): EquipItem[] {
    return [...this.me.equips.getBagList()];
  }
  getItemList(bagTag: number): BagItem[] {
    return this.me.items.filter((item) => item.bagTag === bagTag);
  }
  getItemListByType(type: number): BagItem[] {
    return this.me.items.filter((item) => item.type === type);
  }
  getInheritList(): InheritItem[] {
    return this.me.inherit.filter(({ owner }) => !owner);
  }
  getDiagramList(): DiagramItem[] {
    return this.me.diagrams.filter(({ owner }) => !owner);
  }
  getGiftList(): BagItem[] {
    const { items, auctionItems } = this.me;
    return [items, auctionItems].flatMap((goods) => goods.filter((item) => this.isCheckBagGift(item)));
  }

  /** Runes of one item lie in one cell: the first of them, with their number. */
  getZodiacsInBag(): ZodiacItem[] {
    const first = new Map<number, ZodiacItem>();
    for (const rune of this.me.zodiacs.filter(({ owner }) => !owner)) {
      const shown = first.get(rune.itemId);
      if (shown) shown.count++;
      else first.set(rune.itemId, Object.assign(rune, { count: 1 }));
    }
    return [...first.values()];
  }

  isCheckBagGift({ bagTag }: Pick<ItemBase, 'bagTag'>): boolean {
    return bagTag === BagTag.gift;
  }
  isCanDeCompose(itemId: number, count: number): boolean {
    return count > 1 && composedTypes.includes(Data.getItem(itemId)?.type ?? 0);
  }
  checkItemIsArtifact(itemId: number): boolean {
    return artifactTypes.includes(Data.getItem(itemId)?.type ?? 0);
  }
  /** The dazzling colours are those of the plain qualities. */
  changeXuanCaiToColor(color: number): number {
    return color >= 8 && color <= 16 ? color - 6 : color;
  }

  // ---------------------------------------------------------------- using

  /** `useAuction` is 1 for what came from an auction. Null when it was not used, as with all requests here. */
  async reqGiftUse(itemId: number, count: number, useAuction = 0): Promise<pb.GiftUseAck | null> {
    const answer = await claim(new pb.GiftUseReq({ itemId, count, useAuction }));
    if (answer) this.giftChanges = toItemList(answer.goodsChanges?.changes);
    return answer;
  }

  /** What the last gift has brought; `giftId` itself was used up. */
  getGiftPackageOpenItems(giftId: number): OwnedItem[] {
    return this.giftChanges.filter(({ idx, count }) => idx !== giftId && count > 0);
  }

  /** In a fight, so without a mark that waits. */
  reqUseItem(itemId: number, count = 1): Promise<pb.GiftUseAck | null> {
    return claim(new pb.GiftUseReq({ itemId, count }), { background: true });
  }

  async reqBagExpandLimit(count: number): Promise<boolean> {
    const answer = await claim(new pb.BagExpandLimitReq({ count }));
    if (!answer) return false;
    const { items } = this.me;
    const left = (items.get(expansionItem)?.count ?? 0) - count;
    if (left > 0) items.updateData({ index: expansionItem, count: left });
    else items.removeItems([expansionItem]);
    this.bagCapacity = answer.total;
    return true;
  }

  reqBagBreak(id: number, count: number): Promise<pb.BagBreakAck | null> {
    return claim(new pb.BagBreakReq({ id, count }), { show: 'dialog' });
  }

  reqGoodsSell(type: number, ids: number[], count = 1): Promise<pb.GoodsSellAck | null> {
    return claim(new pb.GoodsSellReq({ type, ids, count }));
  }

  async reqEquipLock(type: number, equipId: number): Promise<void> {
    if (await claim(new pb.EquipLockReq({ type, equipId }))) eventBus.event(GameEvent.EQUIP_CHANGED);
  }

  reqGetGiftAwardData(id: number): Promise<pb.GetGiftAwardTableAck | null> {
    return claim(new pb.GetGiftAwardTableReq({ id }));
  }

  async giftOpenConditionShowTips(itemId: number): Promise<void> {
    const [condition] = (await Data.getGiftAsync(itemId))?.useConditions ?? [];
    if (!condition) return;
    const requirement = ConditionEval.create();
    requirement.parser(condition);
    queueMessage(`${await requirement.getConditionDesc()}后可打开该礼包`);
  }

  // ---------------------------------------------------------------- rows of new items

  reqItemGiftData(itemIds: readonly number[]): Promise<void> {
    return fetchItemRows(itemIds);
  }

  setItemTableByItemGift(text: string | null | undefined): void {
    storeItemRow(text);
    this.isChanged = true;
  }

  setItemTableByItemChange(items: readonly pb.Item[]): void {
    for (const { itemGiftConf } of items) if (itemGiftConf) this.setItemTableByItemGift(itemGiftConf);
  }

  // ---------------------------------------------------------------- counting

  private get me() {
    return gameGlobal.manager.player.me;
  }

  private countCells(): void {
    this.changed = false;
    const { equips, items, zodiacs } = this.me;
    const taken = equips.getBagList().length + items.bagCost + zodiacs.bagCost + this.getInheritList().length;
    const before = this.freeCells;
    const free = Math.max(0, this.capacity - taken);
    // First of all: whoever hears of it reads the new number.
    this.freeCells = free;
    if (free !== before && (free === 0 || before === 0)) {
      gameGlobal.manager.drop.refresh();
      eventBus.event(GameEvent.BAG_ITEMCOUNT_CHANGE, free);
    }
    if (free <= nearlyFull) gameGlobal.manager.smelt.autoEquipSmelt();
  }
}
