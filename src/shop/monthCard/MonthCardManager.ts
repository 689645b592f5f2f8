import { openTypeKey } from '#data';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { MonthCardType } from '../../shell/constants/offers';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { MS_PER_SECOND } from '../../shell/time/units';

/** A privilege: more room in the bag. */
const bagCells = 1;
const allBadge = 105;
/** Badge of a card, less its kind. */
const cardBadge = 106;
const cardBadges = [107, 108, 109, 110, 111, 112];
/** Some card, the month card and the card for good are active. */
const cardConditions = [345, 376, 377];

const names: Readonly<Record<number, string>> = {
  [MonthCardType.FREE]: '免费卡',
  [MonthCardType.DAILY]: '日卡',
  [MonthCardType.WEEK]: '周卡',
  [MonthCardType.SUPER]: '超级福利',
  [MonthCardType.MONTH]: '月卡',
  [MonthCardType.FOREVER]: '永久卡',
};

/** Cards that give something each day and privileges as long as they are active. */
export class MonthCardManager {
  /** By kind; the server tells all of them anew whenever one changes, and each day. */
  monthCardData: Record<number, pb.MonthCardState> = {};
  private readonly expiries = new Map<number, number>();
  private isLoaded = false;
  private loading: Promise<void> | null = null;

  get isOpen(): boolean {
    return gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.monthCard);
  }

  // ---------------------------------------------------------------- state

  prepareData(): Promise<void> {
    if (this.isLoaded) return Promise.resolve();
    return this.loading ?? this.getData();
  }

  getData(): Promise<void> {
    this.loading = this.loadData().finally(() => {
      this.loading = null;
    });
    return this.loading;
  }

  async loadData(): Promise<void> {
    this.onMonthCardNtf(await netService.sendAndWait(new pb.ActivityMonthCardReq()));
  }

  onMonthCardNtf({ badgeDataMap }: pb.ActivityMonthCardStateNtf): void {
    const cellsBefore = this.getMonthCardPrivilege(bagCells);
    this.monthCardData = {};
    for (const [kind, card] of badgeDataMap) {
      this.monthCardData[kind] = card;
      this.watchExpiry(kind, card);
    }
    // What the first ones bring has come with the player.
    if (this.isLoaded) this.fitBag(cellsBefore);
    this.isLoaded = true;
    this.announce([...cardBadges, allBadge]);
  }

  private watchExpiry(kind: number, card: pb.MonthCardState): void {
    const scheduler = TimeEventScheduler.instance;
    scheduler.removeTimeByKey(this.expiries.get(kind) ?? 0);
    this.expiries.delete(kind);
    if (!card.activated || card.expiredAt <= 0) return;
    const endsAt = card.expiredAt * MS_PER_SECOND;
    if (serverTime() >= endsAt) card.activated = false;
    else this.expiries.set(kind, scheduler.addTimeEvent(endsAt, this, this.onExpired, kind));
  }

  private onExpired(kind: number): void {
    this.expiries.delete(kind);
    const card = this.monthCardData[kind];
    if (!card) return;
    const cellsBefore = this.getMonthCardPrivilege(bagCells);
    card.activated = false;
    this.fitBag(cellsBefore);
    this.announce([allBadge, kind + cardBadge]);
    // Another card may have lasted only as long as this one.
    this.getData().catch(() => {}); // else the next day tells
  }

  private fitBag(cellsBefore: number): void {
    gameGlobal.manager.bag.bagCapacity += this.getMonthCardPrivilege(bagCells) - cellsBefore;
  }

  private announce(badges: number[]): void {
    eventBus.event(GameEvent.RECHARE_MONTHCARD_NTF);
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    gameGlobal.manager.condition.updateConditionByClient(...cardConditions);
  }

  // ---------------------------------------------------------------- requests

  /** Free cards need no payment. False when the card has stayed as it was. */
  async reqActivityMonthCard(kind: number): Promise<boolean> {
    const answer = await claim(new pb.ActivityMonthCardActivateReq({ badgeId: kind }));
    if (answer) this.onMonthCardNtf(answer);
    return answer !== null;
  }

  async reqGetMonthCardReward(kind: number): Promise<boolean> {
    const request = new pb.ActivityMonthCardClaimRewardReq({ badgeId: kind });
    const answer = await claim(request, { show: 'dialog' });
    if (!answer) return false;
    const card = this.monthCardData[answer.badgeId];
    if (card) card.claimed = true;
    eventBus.event(GameEvent.BADGE_UPDATE, [allBadge, ...cardBadges]);
    return true;
  }

  // ---------------------------------------------------------------- questions

  checkMonthCardBadge(): boolean {
    for (let kind: number = MonthCardType.FREE; kind <= MonthCardType.MAX; kind++)
      if (this.canClaim(kind)) return true;
    return false;
  }

  /** Today's gift waits, or the free card for its activation. */
  canClaim(kind: number): boolean {
    const card = this.monthCardData[kind];
    return !!card && (card.activated ? !card.claimed : kind === MonthCardType.FREE);
  }

  checkMonthCardActive(kind: number): boolean {
    return this.monthCardData[kind]?.activated ?? false;
  }

  getMonthCardPrivilege(key: number): number {
    let sum = 0;
    for (const card of Object.values(this.monthCardData))
      if (card.activated) sum += card.function.find((privilege) => privilege.key === key)?.value ?? 0;
    return sum;
  }

  getMonthCardName(kind: number): string {
    return names[kind] ?? '';
  }
}
