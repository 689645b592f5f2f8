import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { InfrequentShopPackType } from './InfrequentShopPackType';

const badges = [204, 203];
const shownPacks = 4;

/** Packs for money, each of which can be bought a few times. */
export class InfrequentShopManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  /** Blind boxes that cost nothing. */
  freeTimes = 0;
  private remainingTimes: ReadonlyMap<number, number> = new Map();
  private defaultBadge = true;

  getOpenId(): number {
    return openTypeKey.mysteryShop;
  }

  async reqData(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.InfrequentShopLoadReq());
    this.freeTimes = answer.freeTimes;
    this.remainingTimes = answer.remainingTimes;
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    eventBus.event(GameEvent.INFREQUENT_SHOP_NTF);
  }

  /** Takes a free blind box; answers what was in it. */
  async reqBuy(id: number): Promise<pb.Goods | undefined> {
    const answer = await claim(new pb.InfrequentShopBuyReq({ id }));
    if (!answer) return undefined;
    this.freeTimes = Math.max(0, this.freeTimes - 1);
    this.onInfrequentShopBuyAck(answer);
    return answer.goodsChanges;
  }

  /** After a payment it comes by itself. The goods are with the player by then, or come with the fulfilment. */
  onInfrequentShopBuyAck({ goodsChanges, remainingTimes }: pb.InfrequentShopBuyAck): void {
    this.remainingTimes = new Map([...this.remainingTimes, ...remainingTimes]);
    eventBus.event(GameEvent.INFREQUENT_SHOP_NTF, [goodsChanges]);
  }

  // ---------------------------------------------------------------- packs

  getLeftCount(id: number): number {
    return this.remainingTimes.get(id) ?? 0;
  }

  hasDataId(id: number): boolean {
    return (this.remainingTimes.get(id) ?? -1) >= 0;
  }

  /** All packs of a kind that the player may see. */
  getPacks(type: number): Data.InfrequentShop[] {
    return rowsOf(Data.infrequentShops, Data.getInfrequentShop).filter(
      (pack) => pack.type === type && this.hasDataId(pack.id),
    );
  }

  /** Those on the page: of many, the first that can be bought, filled up from the end. */
  getDataByType(type: number): Data.InfrequentShop[] {
    const packs = this.getPacks(type);
    if (type === InfrequentShopPackType.BLIND_BOX || packs.length <= shownPacks) return packs;
    const shown: Data.InfrequentShop[] = [];
    for (const [index, pack] of packs.entries()) {
      const isNeeded = packs.length - index + shown.length <= shownPacks;
      if (this.getLeftCount(pack.id) > 0 || isNeeded) shown.push(pack);
      if (shown.length === shownPacks) break;
    }
    return shown;
  }

  /** Once the daily packs are bought, others take their place. */
  getShopList(): number[] {
    const { BLIND_BOX, DAILY, SECOND_DAILY, STANDING } = InfrequentShopPackType;
    return [BLIND_BOX, this.checkBoughtAll(DAILY) ? SECOND_DAILY : DAILY, STANDING];
  }

  checkBoughtAll(type: number): boolean {
    const packs = this.getPacks(type);
    return packs.length > 0 && packs.every(({ id }) => this.getLeftCount(id) <= 0);
  }

  /** Only whoever has bought nothing of a kind can have all of it at once. */
  checkCanBuyAll(type: number): boolean {
    return this.getPacks(type).every(({ id, buyCount }) => buyCount <= this.getLeftCount(id));
  }

  // ---------------------------------------------------------------- red point

  /** Until the shop is opened for the first time. */
  checkBadge(): boolean {
    return this.defaultBadge;
  }

  cancelDefaultBadge(): void {
    this.defaultBadge = false;
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }
}
