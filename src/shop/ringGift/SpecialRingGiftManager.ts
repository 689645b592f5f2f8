import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { conditionKind } from '../../shell/constants/conditionKind';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

const fundBadge = 160;

/** Gifts that wake the special rings and feed them, each sold once and in a fixed order. */
export class SpecialRingGiftManager extends BaseManager {
  private readonly records = new Map<number, pb.ItemInfo>();

  getOpenId(): number {
    return openTypeKey.specialRingGiftHome;
  }

  /** Two modules lead to the gifts. */
  override get isOpen(): boolean {
    return super.isOpen || gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.specialRingGift);
  }

  reqData(): Promise<void> {
    return this.reqLoadSpecialRing();
  }

  async reqLoadSpecialRing(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.SpecialRingGiftLoadReq());
    this.records.clear();
    for (const info of answer.Infos) this.records.set(info.id, info);
    eventBus.event(GameEvent.BADGE_UPDATE, fundBadge);
    gameGlobal.manager.condition.updateConditionByClient(conditionKind.ringGift);
    eventBus.event(GameEvent.SPECIALRING_GIFT_LOAD);
  }

  /** For gifts that are paid with currency. */
  async reqSpecialRingBuy(id: number): Promise<void> {
    const take = ({ info }: pb.SpecialRingGiftBuyAck) => this.note(info);
    const answer = await claim(new pb.SpecialRingGiftBuyReq({ id }), { show: 'dialog', take });
    if (answer) eventBus.event(GameEvent.SPECIALRING_GIFT_BUY);
  }

  /** A gift has been paid with money. */
  onSpecialRingGiftBuyAck({ info, goodsChanges }: pb.SpecialRingGiftBuyAck): void {
    const { player, show } = gameGlobal.manager;
    this.note(info);
    player.me.updateData(goodsChanges);
    void show.popReceiveRewardsDlg(goodsChanges);
    eventBus.event(GameEvent.SPECIALRING_GIFT_RECHARGE);
    if (this.checkIsFinish()) eventBus.event(GameEvent.SPECIALRING_GIFT_BUY); // the way here may close
  }

  // ---------------------------------------------------------------- what has been bought

  getBoughtCount(id: number): number {
    return this.records.get(id)?.num ?? 0;
  }

  /** By ascending id, the order in which they are sold. */
  getGifts(group: number): Data.SpecialRingGift[] {
    return this.rows.filter(({ type }) => type === group);
  }

  checkSpecialRingBuyByType(group: number): boolean {
    return this.getGifts(group).some(({ id }) => this.getBoughtCount(id) > 0);
  }

  /** A gift that asks for nothing else follows the one before it. */
  checkCondition(gift: Data.SpecialRingGift | undefined, position: number): boolean {
    if (!gift) return false;
    if (gift.condition.length) return gameGlobal.manager.condition.checkIsEnough(gift.condition);
    return position <= 0 || this.getBoughtCount(gift.id - 1) > 0;
  }

  checkIsFinish(): boolean {
    return this.rows.every(({ id }) => this.getBoughtCount(id) > 0);
  }

  private get rows(): Data.SpecialRingGift[] {
    return rowsOf(Data.SpecialRingGifts, Data.getSpecialRingGift);
  }

  private note(info: pb.ItemInfo | undefined): void {
    if (info) this.records.set(info.id, info);
    gameGlobal.manager.condition.updateConditionByClient(conditionKind.ringGift);
  }
}
